/*
 * Tests how local progress and the one save of a games service are reconciled, using a service
 * held in memory. A test plays through several app starts by calling openPage() repeatedly: the
 * pages share the device's storage and the service, but each has its own cloud object. newDevice()
 * begins a fresh install, so tests that loop over cases call it again for each case. Awaiting
 * `ready` gives the outcome of a start, and push() tells whether the save was written.
 */
import assert from "node:assert/strict";
import { beforeEach, test } from "node:test";
import { makeStorage } from "../player/storage";
import { newDevice } from "../test-page";
import { makeCloud } from "./cloud";
import type { GamesPlugin } from "./phone-shell";

beforeEach(() => void newDevice());

/**
 * Values are the stored JSON text, not parsed data, so the session has quotes inside quotes. The
 * 900 plays are what the cases below are measured against.
 */
const OLD_SAVE = snapshot({ "tavrin.app.stats": '{"plays":900}', "tavrin.go.session": '"old"' });

function snapshot(keys: Record<string, unknown>, v = 1): string {
  return JSON.stringify({ v, keys });
}

/** A games service that stores one save. */
function makeService(save: string | null) {
  // The plugin reads these fields at each call, so a test can change them between pages or while
  // one is open.
  const service = { save, signedIn: true, works: true, board: {} as unknown };
  // Takes a function so that the value is read at the time of the call. As this is async, the
  // throw reaches the caller as a rejected promise.
  const answer = async <T>(value: () => T) => {
    if (!service.works) throw new Error("out of reach");
    return value();
  };
  const player = () => ({ authenticated: service.signedIn });
  const plugin: GamesPlugin = {
    status: () => answer(player),
    signIn: () => {
      service.signedIn = true;
      return answer(player);
    },
    load: () => answer(() => (service.save === null ? null : { data: service.save })),
    save: ({ data }) => answer(() => Object.assign(service, { save: data })),
    loadScores: () => answer(() => service.board),
  };
  // Object.assign returns the same `service` object. A copy would break the tests, because the
  // plugin would not see fields that they change later.
  return Object.assign(service, { plugin });
}

/** A page of the app on the current device. */
function openPage({ plugin }: { plugin: GamesPlugin }) {
  const raw = makeStorage();
  // The callback only counts reloads, so a test has to open the next page itself. It refers to
  // `page`, which exists only once makeCloud() has returned.
  const page = { raw, cloud: makeCloud(plugin, raw, () => page.reloads++), reloads: 0 };
  return page;
}

test("a new install restores the save, and the old page can't overwrite it", async () => {
  const service = makeService(OLD_SAVE);
  const first = openPage(service);
  assert.equal(await first.cloud.ready, "restored");
  first.raw.open("go").set("session", "new"); // as a pause hook does before the page reloads
  // The restored data is already in storage, but this page still holds the state from before, so
  // its push has to be refused.
  assert.deepEqual([await first.cloud.push(), first.reloads, service.save], [false, 1, OLD_SAVE]);

  const second = openPage(service);
  assert.equal(await second.cloud.ready, "kept");
  assert.equal(second.raw.open("go").get("session"), "old");
  second.raw.open("go").set("session", "next");
  // The second push returns false because nothing has changed since the first.
  assert.deepEqual([await second.cloud.push(), await second.cloud.push()], [true, false]);
  assert.equal(JSON.parse(service.save ?? "").keys["tavrin.go.session"], '"next"');
});

test("an install pushes nothing until it has read the cloud, however many pages that takes", async () => {
  const service = makeService(OLD_SAVE);
  service.works = false;
  assert.equal(await openPage(service).cloud.ready, "failed");
  service.works = true;

  // This promise stays pending for good, so the test must not await `ready` on that page.
  const silent = { ...service.plugin, status: () => new Promise(() => {}) };
  const left = openPage({ plugin: silent }); // the player opens a game before the service answers
  left.raw.open("app").set("stats", { plays: 1 });
  assert.equal(await left.cloud.push(), false);

  service.signedIn = false;
  const later = openPage(service);
  // The service answers now, but the player is signed out. "kept" therefore doesn't mean that the
  // cloud was read, and pushing stays blocked.
  assert.equal(await later.cloud.ready, "kept");
  assert.deepEqual([await later.cloud.push(), service.save], [false, OLD_SAVE]);
  await later.cloud.signIn();
  // Signing in finally reads the save, and its 900 plays replace the single local one.
  assert.deepEqual([later.reloads, later.raw.open("app").get("stats")], [1, { plays: 900 }]);
});

test("the save in the cloud is restored, left alone or replaced, depending on its content", async () => {
  // The save with more plays wins: 899 local plays give way to the cloud's 900, while 901 are kept
  // and pushed. A save without a usable entry counts as empty and may be overwritten, but one with
  // a higher format number must survive.
  const cases = [
    // save, plays before the player signed in, outcome, replaced by the next push
    [null, 0, "empty", true],
    ["no json", 0, "empty", true],
    [snapshot({ "other.app.stats": "{}", "tavrin.app.coins": 5 }), 0, "empty", true],
    [snapshot({ "tavrin.app.coins": "5" }, 2), 0, "empty", false], // from a newer version of the app
    [OLD_SAVE, 899, "restored", false],
    [OLD_SAVE, 901, "kept", true],
  ] as const;
  for (const [save, plays, outcome, replaced] of cases) {
    newDevice();
    const service = makeService(save);
    service.signedIn = false;
    // This signed-out page only puts local plays on the device before the cloud is first read.
    const before = openPage(service);
    await before.cloud.ready;
    before.raw.open("app").set("stats", { plays });
    service.signedIn = true;
    const page = openPage(service);
    assert.equal(await page.cloud.ready, outcome, `${save}`);
    // Checks both what push() reports and whether the stored save really changed.
    assert.deepEqual([await page.cloud.push(), service.save !== save], [replaced, replaced]);
  }
});

test("erased progress only comes back if the player signs in to get it", async () => {
  const cases = [
    // signed in when erasing, at the next start, signs in then, outcome of that start, restored
    [true, true, false, "kept", false],
    [false, false, true, "kept", true],
    [false, true, false, "kept", false], // the service was only unavailable for a while
  ] as const;
  for (const [before, after, signsIn, outcome, restored] of cases) {
    newDevice();
    const service = makeService(OLD_SAVE);
    await openPage(service).cloud.ready; // restored
    // The page that restored can't push any more, so a second one starts from the restored data.
    await openPage(service).cloud.ready;
    service.signedIn = before;
    const last = openPage(service);
    await last.cloud.ready;
    last.cloud.wipe();
    last.raw.seal();
    // Even when signed in, the page that erased must not push; that is left to the next start.
    assert.equal(await last.cloud.push(), false);

    service.signedIn = after;
    const next = openPage(service);
    assert.equal(await next.cloud.ready, outcome);
    if (signsIn) await next.cloud.signIn();
    assert.equal(next.raw.open("go").has("session"), restored);
    await next.cloud.push();
    // Without a restore, the push has replaced the old save with the erased state.
    assert.equal(service.save === OLD_SAVE, restored);
  }
});

// Differs from the last case above only in that no page had read the cloud before the wipe.
test("an install that has never read the cloud still restores its save after erasing", async () => {
  const service = makeService(OLD_SAVE);
  service.signedIn = false;
  const first = openPage(service);
  await first.cloud.ready;
  first.cloud.wipe();
  service.signedIn = true;
  assert.equal(await openPage(service).cloud.ready, "restored");
});

test("with blocked storage the cloud is left alone", async () => {
  // `configurable` lets a later test define the property again.
  Object.defineProperty(globalThis, "localStorage", { value: undefined, configurable: true });
  const service = makeService(OLD_SAVE);
  const page = openPage(service);
  assert.deepEqual([await page.cloud.ready, await page.cloud.push()], ["kept", false]);
  assert.deepEqual([page.reloads, service.save], [0, OLD_SAVE]);
});

test("the leaderboard leaves out broken rows and corrects odd values", async () => {
  const service = makeService(null);
  const { cloud } = openPage(service);
  await cloud.ready;
  // The rank is cut to 57, the name becomes empty as it isn't text, and the score is converted to
  // 12.
  const me = { rank: 57.9, name: 5, score: "12" };
  const first = { rank: 1, name: ` ${"x".repeat(50)} `, score: 900 };
  // The rows are out of order on purpose. Rank 0 and null are dropped, while a missing name is
  // tolerated. The long name is trimmed before it is cut to 40 characters.
  service.board = { rows: [{ rank: 3, score: 1 }, first, { rank: 0, score: 9 }, null], me };
  assert.deepEqual(await cloud.top(), [
    { rank: 1, name: "x".repeat(40), score: 900, me: false },
    { rank: 3, name: "", score: 1, me: false },
    { rank: 57, name: "", score: 12, me: true },
  ]);
  service.works = false;
  // A failed request gives null, not an empty list.
  assert.equal(await cloud.top(), null);
});
