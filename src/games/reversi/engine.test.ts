/*
 * Checks the rules, undo, saving and the bots through the object that the engine factory returns.
 * Fixed move lists cover passes and early endings, and seeded random games cover the rest. The
 * hard bot is compared with a plain search written here, which shares its `evaluate` but not its
 * pruning. The last test pins a whole game, so a change in the order of random draws shows up too.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { type Rng, rng } from "../../core/random";
import type { Board, Player } from "./board";
import { ReversiEngineFactory, type ReversiState } from "./engine";

const engine = ReversiEngineFactory();
const { applyMove, takeBack, legalMoves, flipsFor, newState } = engine;

// Short games with situations that are rare in long ones.
const BLACK_PASSES = [19, 18, 44, 11, 3, 4, 9, 2];
const WHITE_PASSES = [19, 34, 44, 11, 10, 9, 1, 21, 3, 52, 8];
/**
 * The last move, 60, flips 52, 44 and 36 up to the black disc on 28. That leaves 13 black discs
 * and no white one, so the game ends with most squares empty.
 */
const ALL_BLACK = [44, 45, 46, 43, 26, 34, 42, 52, 60];

function play(mode: string, moves: number[]) {
  const state = newState(mode);
  return { state, results: moves.map((square) => applyMove(state, square)) };
}

test("a move flips the lines that it traps, and no others", () => {
  // to the right, the white discs reach the edge; up and to the right, they end at an empty square
  const rows = ["b  b    ", " w w w  ", "  www   ", "bww wwww"];
  const text = rows.join("").padEnd(64);
  const board: Board = Array.from(text, (disc) => (disc === "b" ? 1 : disc === "w" ? 2 : 0));
  // The order counts as well: lines go from up-left to down-right, nearest square first, so 18 and
  // 9 come before 19 and 11.
  assert.deepEqual(flipsFor(board, 27, 1), [18, 9, 19, 11, 26, 25]);
  assert.deepEqual(flipsFor(board, 27, 2), []);
  // Square 64 is off the board, where `board[64]` is undefined and not 0, so `canPlay` refuses it.
  assert.deepEqual(flipsFor(board, 64, 1), []);
  assert.equal(applyMove(newState(), 27), null);
});

test("a player who can't move passes, and the game ends when nobody can", () => {
  const last = (moves: number[]) => {
    const { state, results } = play("ai", moves);
    const { passed, over } = results[results.length - 1] ?? {};
    return [passed, over, state.turn];
  };
  assert.deepEqual(last(BLACK_PASSES), [1, false, 2]);
  assert.deepEqual(last(WHITE_PASSES), [2, false, 1]);
  // The end of the game isn't reported as a pass, and the turn still moves on to white.
  assert.deepEqual(last(ALL_BLACK), [0, true, 2]);
});

test("undo goes back to the human player's last turn", () => {
  const back = (mode: string, moves: number[]) => takeBack(play(mode, moves).state);
  const [next] = legalMoves(play("ai", BLACK_PASSES).state.board, 2);
  assert.equal(back("ai", ALL_BLACK.slice(0, 4)), 2);
  assert.equal(back("ai", WHITE_PASSES), 1);
  // Undone are white's two moves and the black one before them, as undo stops when black is to
  // move.
  assert.equal(back("ai", [...BLACK_PASSES, next]), 3, "the bot moved twice");
  assert.equal(back("2p", [...BLACK_PASSES, next]), 1);
  assert.equal(back("ai", []), 0);
});

test("random games end when nobody can move, and can be undone to the start", () => {
  for (let seed = 1; seed <= 100; seed++) {
    const random = rng(seed);
    const state = newState("2p");
    for (let over = false; !over; ) {
      const move = applyMove(state, random.pick(legalMoves(state.board, state.turn)));
      // A refused move counts as the end, so the next line fails instead of the loop running on.
      over = move?.over ?? true;
      assert.equal(over, engine.isOver(state.board));
    }
    const again = engine.replay(state.history.map(({ i }) => i));
    // `replay` creates its state in "2p" mode, so this comparison needs the game above to use that
    // mode too.
    assert.deepEqual(again, state);
    assert(engine.valid(JSON.parse(JSON.stringify(state))));
    while (takeBack(state));
    assert.deepEqual(state, newState("2p"));
  }
});

/** What a position is worth, found by a full search without pruning or sorting. */
function worth(board: Board, player: Player, depth: number, passed = false): number {
  const rival = player === 1 ? 2 : 1;
  const moves = legalMoves(board, player);
  const discs = engine.count(board);
  if (!moves.length && (passed || !legalMoves(board, rival).length)) {
    return 1000 * (discs[player] - discs[rival]);
  }
  if (!moves.length) return -worth(board, rival, depth, true);
  // This comes after the pass, whereas `negamax` rates a position with no depth left at once. The
  // two agree because `evaluate` for one player is exactly minus `evaluate` for the other.
  if (depth === 0) return engine.evaluate(board, player);
  return Math.max(...moves.map((square) => -worth(after(board, square, player), rival, depth - 1)));
}

function after(board: Board, square: number, player: Player): Board {
  const next = board.slice();
  for (const flip of [square, ...flipsFor(board, square, player)]) next[flip] = player;
  return next;
}

test("the hard bot always finds a best move", () => {
  const random = rng("bot");
  // The depths must follow `DEPTH` and `ENDGAME_SQUARES` in `bot.ts`: 5 in a long game, but the
  // number of empty squares once there are 10 or fewer.
  for (const [empty, depth] of [
    [57, 5],
    [50, 5],
    [8, 8],
    [6, 6],
    [4, 4],
  ]) {
    const state = randomPosition(random, empty);
    const { board, turn } = state;
    const values = legalMoves(board, turn).map((square) => ({
      square,
      value: -worth(after(board, square, turn), turn === 1 ? 2 : 1, depth - 1),
    }));
    const best = Math.max(...values.map(({ value }) => value));
    // Different draws break ties differently, so this also catches a move that is wrongly rated as
    // equal to the best.
    for (let draw = 0; draw < 8; draw++) {
      const choice = engine.aiMove(board, turn, "hard", random);
      assert.equal(values.find(({ square }) => square === choice)?.value, best, `${empty} empty`);
    }
  }
});

/** A game of random moves, played until there are `empty` empty squares. */
function randomPosition(random: Rng, empty: number): ReversiState {
  for (;;) {
    const state = newState("2p");
    let over = false;
    while (!over && engine.count(state.board)[0] > empty) {
      over = applyMove(state, random.pick(legalMoves(state.board, state.turn)))?.over ?? true;
    }
    // A game that ended early has no move to choose, so another one is played.
    if (!over) return state;
  }
}

const PINNED =
  "26 18 44 34 19 37 45 21 30 20 10 54 53 2 1 0 63 12 25 16 5 17 43 52 9 23 32 24 8 38 " +
  "29 40 33 22 61 11 13 60 51 3 59 4 47 58 42 6 31 41 46 39 50 49 15 55 62 7 57 48 56 14";

// The opening and the bots draw from one random stream, so a single extra draw shifts the later
// choices.
test("a day's opening and the bots' choices never change", () => {
  const { rng: random } = daily("reversi", "2026-12-26");
  const { moves } = engine.dailyOpening(random, 4);
  const state = engine.replay(moves) ?? newState();
  const levels = ["hard", "medium", "easy"] as const;
  for (let over = false; !over; ) {
    // The opening counts too: with 4 moves in the history, medium plays first, then easy, then
    // hard.
    const level = levels[state.history.length % 3];
    over = applyMove(state, engine.aiMove(state.board, state.turn, level, random))?.over ?? true;
  }
  assert.equal(state.history.map(({ i }) => i).join(" "), PINNED);
});
