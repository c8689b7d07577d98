/*
 * Plays the home page's update cycle in a simulated browser and compares what happened, in order,
 * with an expected log. Opening a page registers a fake worker; the returned functions then act as
 * the browser or the player. Session storage is shared by all pages opened here, so that one page
 * can leave a mark for the next, and the tests depend on it being cleared again.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import type { AppStore } from "../player/state";
import type { Shell } from "./phone-shell";
import { makeUpdates } from "./updates";
import { makeWebApp } from "./web-app";

const flush = () => new Promise((done) => setImmediate(done));

const tab = new Map<string, string>();
Object.assign(globalThis, {
  sessionStorage: {
    getItem: (key: string) => tab.get(key) ?? null,
    setItem: (key: string, value: string) => tab.set(key, value),
    removeItem: (key: string) => tab.delete(key),
  },
});

/**
 * Opens the home page in a simulated browser. `controller` is the worker that already serves the
 * page; with `hasUpdate`, a newer one is waiting.
 */
async function openHome(controller: object | null, hasUpdate = false) {
  const log: string[] = [];
  const makeWorker = () => {
    const made = Object.assign(new EventTarget(), {
      state: "installed",
      // Logs a message only while the worker is still waiting, so telling a replaced worker to
      // take over leaves no trace and fails the test.
      postMessage: ({ type }: { type: string }) => made.state === "installed" && log.push(type),
    });
    return made;
  };
  let worker = makeWorker(); // the newest
  const registration = Object.assign(new EventTarget(), {
    waiting: hasUpdate ? worker : null,
    installing: null as EventTarget | null,
    update: async () => void log.push("check"),
  });
  const workers = Object.assign(new EventTarget(), {
    controller,
    register: async () => registration,
  });
  const document = Object.assign(new EventTarget(), { readyState: "complete", hidden: false });
  const location = { protocol: "https:", reload: () => void log.push("reload") };
  const navigator = { serviceWorker: workers };
  const win = Object.assign(new EventTarget(), { navigator, document, location });

  let update = () => {};
  const ui = {
    updateBar(onGo: () => void) {
      log.push("bar");
      update = onGo;
    },
    updateWait: () => log.push("wait"),
    installBar: Object.assign(() => {}, { close() {} }),
  };
  const core = { ui, updates: makeUpdates() };
  makeWebApp(core, {} as AppStore, { native: false } as Shell).keepOffline(
    win as unknown as Window,
  );
  // Registration runs through several promises before the page listens for anything.
  // `setImmediate` isn't mocked, so this wait also ends under the fake timers.
  await flush();

  return {
    log,
    /** The new version takes over. */
    takeOver() {
      worker.state = "activating";
      workers.controller = worker;
      workers.dispatchEvent(new Event("controllerchange"));
    },
    /** A new version has been installed, and replaces one that is still waiting. */
    publish() {
      // The order matters: the page reads `installing` when `updatefound` arrives, and only then
      // listens for the `statechange` that reports the new worker as installed.
      worker.state = "redundant";
      worker = makeWorker();
      registration.installing = worker;
      registration.dispatchEvent(new Event("updatefound"));
      worker.dispatchEvent(new Event("statechange"));
    },
    /** The player went back in the browser's history, and now returns to the cached page. */
    restore: () => win.dispatchEvent(new Event("pageshow")),
    comeBack: () => document.dispatchEvent(new Event("visibilitychange")),
    update: () => update(),
  };
}

test("the page checks for a new version when the player returns, and offers and loads it once", async (t) => {
  // Must precede `openHome`, so that the page's first check is timed by the fake clock.
  t.mock.timers.enable({ apis: ["Date", "setTimeout"] });
  const home = await openHome({});
  for (const minutes of [4, 2]) {
    t.mock.timers.tick(minutes * 60_000);
    home.comeBack();
  }
  // One check comes from opening the page. The return after 4 minutes is within the 5-minute
  // pause; the one after 6 minutes checks again.
  assert.deepEqual(home.log.splice(0), ["check", "check"]);

  home.publish();
  home.publish();
  t.mock.timers.tick(600_000);
  home.comeBack();
  assert.deepEqual(home.log.splice(0), ["bar"]);

  // The bar was offered for the first worker, but the tap must reach the second. The takeover
  // reloads the page, so the timer at 2500 ms finds a reload under way and adds none.
  home.update();
  home.takeOver();
  t.mock.timers.tick(2500);
  assert.deepEqual(home.log.splice(0), ["wait", "skipWaiting", "reload"]);
  home.restore();
  assert.deepEqual(home.log, ["reload"], "otherwise the page would wait forever");
  assert.deepEqual((await openHome({})).log, ["check"]);
});

test("an update is completed even if the old version has served the page again", async (t) => {
  t.mock.timers.enable({ apis: ["Date", "setTimeout"] });
  const load = async (hasUpdate: boolean, taps = false) => {
    const home = await openHome({}, hasUpdate);
    if (taps) home.update();
    t.mock.timers.tick(2500);
    return home.log.filter((entry) => entry !== "check").join();
  };
  // The worker still waits after 2500 ms, so the page stores a count of 1 before reloading. The
  // next load reads it and carries on without a bar.
  assert.equal(await load(true, true), "bar,wait,skipWaiting,reload");
  assert.equal(await load(true), "wait,skipWaiting,reload");
  assert.equal(await load(false), "reload", "it took over while the page was loading");
  assert.equal(await load(false), "");

  await load(true, true);
  // The tap stores 1, and these three loads raise it to 4, the limit. The next load then clears
  // the count and asks again.
  for (let i = 0; i < 3; i++) await load(true);
  assert.equal(await load(true), "bar", "no endless reloading");
});

test("the first install neither offers nor reloads anything", async () => {
  const home = await openHome(null);
  home.publish();
  // The page noted at its start that it had no controller, so gaining one now doesn't reload it.
  home.takeOver();
  assert.deepEqual(home.log, ["check"]);
});
