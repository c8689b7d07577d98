/*
 * Checks the dice game's rules through the engine's own functions: the faces a seed gives,
 * payment, scoring, and the test for stored games. The helpers complete a mid-game state around
 * the few fields that a case is about, so the rest of the position stays legal.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { type Hamlet, HamletEngineFactory } from "./engine";

const engine = HamletEngineFactory();
const game = (fields: Partial<Hamlet>) => ({ ...engine.newGame(0), round: 9, rolls: 1, ...fields });
const built = (path: number, hut: number, well = 0, field = 0) => ({ path, hut, well, field });

test("the seed fixes every face", () => {
  const faces = (seed: number, round: number, roll: number) =>
    [0, 1, 2, 3, 4].map((i) => engine.die(seed, round, roll, i)).join("");
  assert.deepEqual(
    [faces(0, 0, 0), faces(0, 0, 2), faces(0, 1, 0), faces(12345, 0, 0)],
    ["65653", "65243", "43621", "33155"],
  );
});

test("suns pay last, spent dice stay put, and each hut needs its own path", () => {
  const S = game({ dice: [5, 6, 4, 3, 6], held: [true, false, false, false, false] });
  // A field costs 5, 5, 4, 3. Positions 0, 2 and 3 pay exactly, and the sun at 1 stands in for the
  // second 5.
  assert.deepEqual(engine.build(S, "field")?.dice, [0, 2, 3, 1]);
  assert.deepEqual([S.held[0], engine.toggle(S, 0), engine.pay(S, "path")], [false, false, null]);
  assert.deepEqual(engine.roll(S), [4]);
  const hut = (rows: Hamlet["built"]) =>
    engine.canBuild(game({ dice: [6, 6, 6, 6, 6], built: rows }), "hut");
  // The last case has paths to spare, but four huts already fill their row.
  assert.deepEqual([built(1, 1), built(2, 1), built(5, 4)].map(hut), [false, true, false]);
});

test("full rows and the balance add their bonuses", () => {
  const totals = [built(0, 4), built(2, 2, 2, 2)].map((rows) =>
    engine.total(game({ built: rows })),
  );
  // Four huts give 14 + 6; two of each kind give 18 + 5.
  assert.deepEqual([...totals, engine.MAX], [20, 23, 70]);
});

test("a stored game that play can't reach is refused", () => {
  const first = [true, false, false, false, false];
  assert(engine.valid(game({ held: first, built: built(2, 2) })));
  // In the last case two paths need six dice, and only five have been rolled.
  const cases = [
    { rolls: 0, held: first },
    { held: first, used: first },
    { built: built(1, 2) },
    { round: 12 },
    { round: 1, rolls: 0, built: built(2, 0) },
  ];
  for (const fields of cases) assert(!engine.valid(game(fields)), JSON.stringify(fields));
});
