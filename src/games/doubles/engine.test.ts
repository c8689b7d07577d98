/*
 * Tests sliding, the goal, the check of saved games and the daily game on boards of 16 cells,
 * stored row by row. Boards are written as their first cells and filled up with zeros.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { drawSeed } from "../../game-kit/rules/draws";
import { type Doubles, DoublesEngineFactory } from "./engine";

const engine = DoublesEngineFactory();
const board = (...cells: number[]) => [...cells, ...Array<number>(16 - cells.length).fill(0)];
const game = (b: number[]): Doubles => ({ b, score: 0, moves: 0, seed: 0, won: false });
/**
 * A full board without equal neighbours, so no slide can change it.
 */
const STUCK = [2, 4, 2, 4, 4, 2, 4, 2, 2, 4, 2, 4, 4, 2, 4, 2];

test("tiles nearest the wall merge first, and each merges only once per move", () => {
  // In the second case, the 4 made from 2 + 2 doesn't merge with the next 4, so the gain is 4.
  const cases = [
    ["left", [2, 2, 2, 2], [4, 4, 0, 0], 8],
    ["left", [2, 2, 4, 0], [4, 4, 0, 0], 4],
    ["left", [4, 0, 4, 4], [8, 4, 0, 0], 8],
    ["right", [2, 0, 0, 2], [0, 0, 0, 4], 4],
    ["right", [2, 2, 2, 0], [0, 0, 2, 4], 4],
    ["up", [0, 2, 0, 0, 0, 0, 0, 0, 0, 2], [0, 4], 4],
  ] as const;
  for (const [dir, before, after, gain] of cases) {
    const slid = engine.slide(board(...before), dir);
    assert.deepEqual([slid.b, slid.gain], [board(...after), gain], `${before} ${dir}`);
    // Tiles that stay in place are counted too.
    assert.equal(slid.moves.length, before.filter(Boolean).length, "every tile is listed");
  }
});

test("a slide that changes nothing adds no tile, and only the first 2048 is the goal", () => {
  const S = game(board(2, 4, 8, 16));
  assert.equal(engine.move(S, "left"), null);
  assert.deepEqual(S, game(board(2, 4, 8, 16)));
  assert.equal(engine.move(game(board(1024, 1024)), "left")?.reached, true);
  // `won` is false here, so the 2048 already on the board must be what rules out a second goal.
  assert.equal(engine.move(game(board(1024, 1024, 2048)), "left")?.reached, false);
});

test("only a valid game with a move left is resumed", () => {
  // Changing the first cell to 4 makes it equal to its right neighbour, which allows one merge.
  assert.ok(engine.valid(game([4, ...STUCK.slice(1)])));
  // In order: no move left, no tiles, a value that isn't a power of two, too large a tile, and 17
  // cells.
  const boards = [STUCK, board(), board(3), board(2 ** 18), [...board(2), 0]];
  const damage = [...boards.map((b) => ({ b })), { score: -1 }, { moves: 0.5 }, { seed: "1" }];
  for (const more of damage) assert.ok(!engine.valid({ ...game(board(2)), ...more }));
});

test("the day's game never changes", () => {
  const S = engine.newGame(drawSeed(daily("doubles", "2026-11-20").rng));
  // Going through all the directions avoids getting stuck on one that changes nothing while
  // another still works.
  for (let i = 0; engine.canMove(S.b); i++) engine.move(S, engine.DIRS[i % 4]);
  assert.deepEqual([S.score, S.moves, S.seed], [516, 75, 55280623]);
});
