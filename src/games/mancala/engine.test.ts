/*
 * Checks the engine in four ways: hand-laid boards with known results, random matches that are
 * saved and taken back, a short match taken back in both modes, and a recorded daily match. Moves
 * change the board in place, so each case lays or creates its own. Randomness comes from seeded
 * generators, which makes a failure repeatable.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import type { Board, Sown } from "./board";
import { MancalaEngineFactory } from "./engine";
import { type Choice, readMatch } from "./position";

const engine = MancalaEngineFactory();
const { aiMove, applyMove, legalMoves, newBoard, newState, sow, takeBack, total } = engine;

/**
 * Splits on any run of spaces, so the wide gaps around the stores in the strings below are just
 * for reading.
 */
const lay = (seeds: string): Board => seeds.trim().split(/\s+/).map(Number);

/**
 * Each row holds a title, the player and pit, the board before, the board after, and the fields of
 * the result that matter to that case.
 */
const SOWINGS: [
  what: string,
  move: [player: number, pit: number],
  string,
  string,
  Partial<Sown>,
][] = [
  [
    "thirteen seeds come back to their pit and capture",
    [0, 4],
    "1 1 1 1 13 1   0   1 1 1 1 1 1   0",
    "2 2 2 2 0 2    4   2 0 2 2 2 2   0",
    { last: 4, capture: 3, captureFrom: 8, next: 1 },
  ],
  [
    "fourteen seeds reach their last pit twice, and capture nothing",
    [0, 4],
    "1 1 1 1 14 1   0   1 1 1 1 1 1   0",
    "2 2 2 2 1 3    1   2 2 2 2 2 2   0",
    { last: 5, capture: 0, captureFrom: -1, next: 1 },
  ],
  [
    "the rival's store is passed over",
    [1, 12],
    "1 1 1 1 1 1    0   0 0 1 1 1 9   0",
    "2 2 2 2 0 2    0   1 0 1 1 1 0   4",
    { capture: 3, captureFrom: 4, next: 0 },
  ],
  [
    "a lone seed that faces an empty pit stays",
    [1, 7],
    "1 1 1 1 0 1    0   1 0 1 1 1 1   0",
    "1 1 1 1 0 1    0   0 1 1 1 1 1   0",
    { last: 8, capture: 0, next: 0 },
  ],
  [
    "an empty pit of the rival captures nothing",
    [0, 5],
    "0 0 0 0 1 2    0   0 1 1 1 1 1   0",
    "0 0 0 0 1 0    1   1 1 1 1 1 1   0",
    { last: 7, extra: false, capture: 0, next: 1 },
  ],
  [
    "the last seed of a row earns a turn and ends the game",
    [0, 5],
    "0 0 0 0 0 1   20   0 1 0 2 0 3  21",
    "0 0 0 0 0 0   21   0 0 0 0 0 0  27",
    { extra: true, over: true, sweep: [0, 6] },
  ],
  [
    "a capture that empties the rival's row ends it too",
    [0, 0],
    "1 0 0 0 0 2   20   0 0 0 0 4 0  21",
    "0 0 0 0 0 0   27   0 0 0 0 0 0  21",
    { capture: 5, captureFrom: 11, over: true, sweep: [2, 0] },
  ],
];

test("the results of a move", () => {
  for (const [what, move, before, after, outcome] of SOWINGS) {
    const board = lay(before);
    const sown = sow(board, ...move);
    assert.deepEqual(board, lay(after), what);
    // Laying the expected fields over the result changes nothing if they agree, so fields that a
    // case leaves out aren't checked.
    assert.deepEqual({ ...sown, ...outcome }, sown, what);
  }
});

// Odd seeds play in the mode "ai" and even ones in "2p", but random picks move both sides, so no
// bot is involved.
test("random matches lose no seeds, end, can be resumed anywhere and taken back to the start", () => {
  for (let seed = 1; seed <= 100; seed++) {
    const random = rng(seed);
    const choice: Choice = { mode: seed % 2 ? "ai" : "2p", level: "easy" };
    const state = newState(choice.mode, choice.level, newBoard(4));
    while (!state.done) {
      const { board, turn } = state;
      assert(applyMove(state, random.pick(legalMoves(board, turn))));
      assert.equal(total(state.board), 48);
      // The round trip through JSON gives a copy that shares nothing with the running match, as a
      // stored one would.
      const saved = JSON.parse(JSON.stringify(state));
      const { history } = state;
      assert.deepEqual(
        readMatch(engine, saved, choice),
        state.done ? null : { board: state.board, turn: state.turn, history },
      );
      // The same save with the wrong player to move must be refused.
      assert.equal(readMatch(engine, { ...saved, turn: 1 - state.turn }, choice), null);
    }
    // In the mode "ai" each step must stop at a turn of player 0. An empty history returns 0,
    // which ends the loop.
    while (takeBack(state)) assert(choice.mode === "2p" || state.turn === 0);
    assert.deepEqual(state, newState(choice.mode, choice.level, newBoard(4)));
  }
});

test("against the bot, taking back a move also takes back the bot's answers", () => {
  const moves = [1, 9, 12]; // the bot's first one ends in its store
  const back = (mode: Choice["mode"]) => {
    const state = newState(mode, "hard", newBoard(4));
    // Pit 1 ends in pit 5, pit 9 drops its fourth seed into store 13 and earns a turn, and pit 12
    // hands the turn back to player 0.
    for (const pit of moves) assert(applyMove(state, pit));
    return takeBack(state);
  };
  assert.deepEqual([back("ai"), back("2p")], [3, 1]);
});

const START = "3 2 3 5 6 5 0 3 2 3 5 6 5 0";
const MOVES =
  "3 10 2 7 4 7 5 10 7 0 8 3 11 1 9 3 4 10 11 8 1 12 12 8 0 9 12 11 7 3 10 9 4 12 5 8 0 9";
/**
 * The sum of positions searched over the whole match. It reveals a change in the search even where
 * the chosen moves stay the same.
 */
const NODES = 443_829;

test("a day's start and the bots' choices never change", () => {
  // One generator serves the layout and then the bots, so an additional draw anywhere shifts all
  // later ones.
  const { rng: random } = daily("mancala", "2026-12-26");
  const start = engine.dailyLayout(random);
  const state = newState("2p", "hard", start);
  const levels = ["hard", "medium", "easy"] as const;
  let nodes = 0;
  while (!state.done) {
    const { board, turn, history } = state;
    // This search has its own small budget and leaves the board alone; its move is ignored and
    // just its count is kept.
    nodes += engine.searchBest(board, turn, 20_000, 30).nodes;
    // The levels rotate with the number of moves played: move 0 is hard, 1 medium, 2 easy, 3 hard
    // again.
    applyMove(state, aiMove(board, turn, levels[history.length % 3], random));
  }
  const moves = state.history.map(({ pit }) => pit).join(" ");
  assert.deepEqual([start.join(" "), moves, nodes], [START, MOVES, NODES]);
});
