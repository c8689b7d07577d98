/*
 * Runs the player's update check against simulated workers and compares both its answer and the
 * workers it offers with a table. Each case gets a fresh updates object, whose fields are then
 * overwritten the way a page would fill them in. Short time limits let the cases that never finish
 * end within milliseconds.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { makeUpdates } from "./updates";

/** A worker whose state can be changed by the test. */
function makeWorker(state: string) {
  const worker = Object.assign(new EventTarget(), {
    state,
    // The state must change before the event, because the listener looks only at the worker's
    // state.
    become(next: string) {
      worker.state = next;
      worker.dispatchEvent(new Event("statechange"));
    },
  });
  return worker;
}

const never = () => new Promise(() => {});

test("a check has one of four results", async () => {
  const cases = [
    { finds: null, answer: "latest" },
    { finds: makeWorker("installed"), answer: "new" },
    { finds: makeWorker("installing"), later: "installed", answer: "new" },
    { finds: makeWorker("installing"), later: "redundant", answer: "failed" },
    { finds: makeWorker("installing"), answer: "downloading" },
    { finds: makeWorker("installed"), first: true, answer: "latest" },
    { finds: null, update: never, answer: "failed" },
    { finds: null, update: () => Promise.reject(new Error("offline")), answer: "failed" },
  ];
  for (const { finds, later, first, update = async () => {}, answer } of cases) {
    const updates = makeUpdates();
    assert.equal(await updates.check(), "failed"); // no worker is registered yet
    const offered: unknown[] = [];
    // With `first` there is no controller, so `found` refuses the installed worker and the answer
    // becomes `latest`.
    Object.assign(updates, {
      supported: true,
      ready: Promise.resolve({ update, installing: finds, waiting: null }),
      sw: { controller: first ? null : {} },
      onFound: (worker: unknown) => offered.push(worker),
      updateLimitMs: 20,
      installLimitMs: later ? 1000 : 20, // on a busy machine, `later` comes late
    });
    const check = updates.check();
    if (later) setTimeout(() => finds?.become(later), 5);
    assert.equal(await check, answer);
    // Only `new` may offer a worker, and exactly once.
    assert.deepEqual(offered, answer === "new" ? [finds] : []);
  }
});
