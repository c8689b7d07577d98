/*
 * Checks that when two phones compare their matches, at most one gives way, so they end up with
 * the same match and don't swap.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { shouldReplace } from "./two-phones";

test("two phones that meet again agree on one match", () => {
  // The last two values are the expected answers of host and guest. Where they played apart, the
  // guest has more moves, but the first squares differ (19 and 26), so length is ignored and the
  // host's match stays. A higher match number wins even with no moves.
  const cases: [string, number, number[], number, number[], host: boolean, guest: boolean][] = [
    // the match on each phone, and which of them replaces its own
    ["the same", 1, [19, 18], 1, [19, 18], false, false],
    ["the guest missed a move", 1, [19, 18, 17], 1, [19, 18], false, true],
    ["the host missed a move", 1, [19], 1, [19, 18], true, false],
    ["they played apart", 1, [19, 18], 1, [26, 18, 17], false, true],
    ["the guest began a new match", 1, [19, 18], 2, [], true, false],
    ["the host began a new match", 3, [], 2, [19, 18], false, true],
  ];
  for (const [what, hostG, hostMoves, guestG, guestMoves, ...expected] of cases) {
    const host = { g: hostG, moves: hostMoves };
    const guest = { g: guestG, moves: guestMoves };
    // Each phone passes its own match first, so the arguments swap along with the guest flag.
    assert.deepEqual(
      [shouldReplace(host, guest, false), shouldReplace(guest, host, true)],
      expected,
      what,
    );
  }
});
