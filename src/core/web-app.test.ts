/*
 * Tests how the web app finds, offers and loads a new version of itself. A fake window, made of
 * plain event targets, stands in for the browser, and the test sends the events that a service
 * worker would cause. Whatever the app does in response ends up in one log, whose order the tests
 * compare.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { Shell } from "./shell";
import type { AppStore } from "./state";
import { makeUpdates } from "./updates";
import { makeWebApp } from "./web-app";

/**
 * Pending promise callbacks run before setImmediate does, so the fake registration has been handed
 * over by then.
 */
const flush = () => new Promise((done) => setImmediate(done));

/** The home page in a browser; `controller` is the worker that serves it already. */
async function openHome(controller: object | null) {
  const log: string[] = [];
  const registration = Object.assign(new EventTarget(), {
    waiting: null,
    installing: null as EventTarget | null,
    update: async () => void log.push("check"),
  });
  const workers = Object.assign(new EventTarget(), {
    controller,
    register: async () => registration,
  });
  const document = Object.assign(new EventTarget(), { readyState: "complete", hidden: false });
  const location = { protocol: "https:", reload: () => void log.push("reload") };
  const win = { navigator: { serviceWorker: workers }, document, location };

  let update = () => {};
  const ui = {
    updateBar(onGo: () => void) {
      log.push("bar");
      update = onGo;
    },
    installBar: Object.assign(() => {}, { close() {} }),
  };
  const core = { ui, updates: makeUpdates() };
  makeWebApp(core, {} as AppStore, { native: false } as Shell).keepOffline(
    win as unknown as Window,
  );
  await flush();

  return {
    log,
    workers,
    /** A new version arrives whole. */
    publish() {
      const worker = Object.assign(new EventTarget(), {
        state: "installed",
        postMessage: ({ type }: { type: string }) => void log.push(type),
      });
      registration.installing = worker;
      registration.dispatchEvent(new Event("updatefound"));
      worker.dispatchEvent(new Event("statechange"));
    },
    comeBack: () => document.dispatchEvent(new Event("visibilitychange")),
    // Looks the variable up when called, because the bar replaces the empty function only later.
    update: () => update(),
  };
}

test("a new version is looked for on return, offered once, and loaded once", async (t) => {
  // setImmediate stays real, or the flush in openHome would never finish.
  t.mock.timers.enable({ apis: ["Date", "setTimeout"] });
  const home = await openHome({});
  // The page is opened at 0 and returned to after 4 and 6 minutes. These three moments must give
  // two checks in all.
  for (const minutes of [4, 2]) {
    t.mock.timers.tick(minutes * 60_000);
    home.comeBack();
  }
  // splice(0) also empties the log, so the next comparison sees only new entries.
  assert.deepEqual(home.log.splice(0), ["check", "check"]);

  home.publish();
  home.publish();
  // Even a return ten minutes later must add neither a second bar nor another check.
  t.mock.timers.tick(600_000);
  home.comeBack();
  assert.deepEqual(home.log.splice(0), ["bar"]);

  home.update();
  home.workers.dispatchEvent(new Event("controllerchange"));
  // Time runs on, so that a delayed second reload would show up in the log.
  t.mock.timers.tick(2500);
  assert.deepEqual(home.log, ["skipWaiting", "reload"]);
});

test("the first install neither offers nor reloads anything", async () => {
  // Without a controller, no worker has served this page, so there is no older version to replace.
  const home = await openHome(null);
  home.publish();
  home.workers.controller = {};
  home.workers.dispatchEvent(new Event("controllerchange"));
  assert.deepEqual(home.log, ["check"]);
});
