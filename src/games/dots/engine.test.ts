import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { type Choice, emptyPosition, engine, type Position } from "./position";

/**
 * The seats draw in turn, starting with seat 1, and a seat that closes a box draws again, so the
 * order of `lines` decides who owns what and who moves next.
 */
function after(size: number, lines: number[], mode: Choice["mode"] = "ai"): Position {
  const state = emptyPosition({ mode, level: "hard", size }, 1);
  for (const line of lines) engine.applyEdge(state.board, state, line);
  return state;
}

const think = ({ board, edges, owner }: Position, level: Level, random = () => 0) =>
  engine.aiMove(board, edges, owner, level, random);

test("a line may close two boxes; undo reopens them, and against the bot goes back to the player's turn", () => {
  const around = [0, 1, 3, 4, 12, 14];
  const state = after(3, [...around, 13], "2p");
  assert.deepEqual([state.scores, state.turn, state.turnBoxes], [[0, 2, 0], 1, 2]);
  assert.equal(engine.takeBack(state.board, state), 1);
  assert.deepEqual(state, after(3, around, "2p"));

  // Seat 1 draws 23, then seat 2 closes two boxes with 13 and has to go on with 11. Undo removes
  // all three, back to where seat 1 was to move.
  const withBot = after(3, [...around, 23, 13, 11]);
  assert.deepEqual(withBot.scores, [0, 0, 2]);
  assert.equal(engine.takeBack(withBot.board, withBot), 3);
  assert.deepEqual(withBot, after(3, around));
});

test("the endgame search agrees with trying out every line", () => {
  function value(state: Position): number {
    const values = engine.legalMoves(state.board, state.edges).map((line) => {
      const closed = engine.applyEdge(state.board, state, line);
      const rest = value(state);
      // This takes back a single line because the position is in "2p" mode; against the bot it
      // could remove several and spoil the search.
      engine.takeBack(state.board, state);
      // With `-rest`, a zero would become -0, which the strict `equal` tells apart from 0.
      return closed ? closed + rest : 0 - rest;
    });
    return values.length ? Math.max(...values) : 0;
  }
  // Of the 24 lines, 17 are drawn and 7 are left: within the limit of 16, but above the limit of
  // 6, for which the result is null.
  for (let seed = 1; seed <= 12; seed++) {
    const state = after(
      3,
      rng(seed)
        .shuffle([...Array(24).keys()])
        .slice(7),
      "2p",
    );
    assert.equal(engine.endgame(state.board, state.edges, state.owner, 16)?.diff, value(state));
    assert.equal(engine.endgame(state.board, state.edges, state.owner, 6), null);
  }
});

test("only the hard bot gives away the last two boxes of a chain, and it takes such a pair itself", () => {
  const chain = [0, 1, 2, 3, 4, 5, 12]; // the top row, open to the right
  assert.equal(think(after(3, chain), "hard"), 13);
  const wide = [0, 1, 2, 5, 6, 7, 30, 31];
  assert.equal(think(after(5, wide), "hard"), 33);
  assert.equal(think(after(5, wide), "medium"), 32);
  assert.equal(think(after(5, [...wide, 33]), "hard"), 32);
  assert.equal(
    think(after(3, chain), "easy", () => 0.9),
    22,
  );
});

test("of a chain and a loop of equal length, the chain is opened first", () => {
  // Both groups have four boxes, so their size can't decide the choice.
  const open = [4, 5, 21, 26, 35, 36, 37, 38, 39]; // a loop at the top left, and the bottom row
  const state = after(
    4,
    [...Array(40).keys()].filter((line) => !open.includes(line)),
  );
  assert.equal(think(state, "medium"), 35);
});

test("the bots play the same game from the same random numbers, and the better one wins", () => {
  const play = (levels: Level[], seed: number) => {
    const random = rng(seed);
    const state = after(5, []);
    while (state.edges.includes(0)) {
      engine.applyEdge(state.board, state, think(state, levels[state.turn - 1], random));
    }
    return state.scores[1];
  };
  const boxes = (levels: Level[]) => [1, 2, 3, 4].map((seed) => play(levels, seed));
  // The board has 25 boxes, so 13 or more means a win.
  assert(boxes(["medium", "easy"]).every((count) => count > 12));
  // Exact scores pin down each choice of the bots, including how many random numbers they use and
  // in which order.
  assert.deepEqual(boxes(["hard", "medium"]), [17, 18, 16, 18]);
});
