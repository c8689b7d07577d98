/*
 * Checks the engine through its public factory, mostly with small positions written as codes by
 * square and moves written as names like "49-35-21". Most tests set up a state, play or tap named
 * moves, and compare the outcome with a fixed expectation. The bot is instead compared with a
 * simpler search written here, which has to reach the same choice. The number of lines by depth
 * and a fixed daily opening pin down the move generator as a whole, including its order.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { daily } from "../../core/days";
import { rng } from "../../core/random";
import {
  type Board,
  type Move,
  opponent,
  play,
  RULE_SETS,
  type Rules,
  type Side,
  SQUARES,
} from "./board";
import { CheckersEngineFactory } from "./engine";
import type { Pick } from "./picker";
import type { CheckersState } from "./state";

const engine = CheckersEngineFactory();

type Pieces = Record<number, number>; // codes by square

const boardOf = (pieces: Pieces): Board => SQUARES.map((square) => pieces[square] ?? 0);
const nameOf = ({ from, path }: Move) => [from, ...path].join("-");

function after(board: Board, move: Move): Board {
  // `play` changes the board it is given, so the copy keeps the caller's position intact for the
  // next move tried from it.
  const next = board.slice();
  play(next, move);
  return next;
}

/**
 * Builds a two-player game in the middle of play. `more` is spread last, so a case can start with
 * counters that would otherwise take many moves to reach.
 */
const stateOf = (
  rules: Rules,
  pieces: Pieces,
  more: Partial<CheckersState> = {},
): CheckersState => ({
  ...engine.newState("2p", rules),
  board: boardOf(pieces),
  ...more,
});

function playAll(state: CheckersState, ...names: string[]): void {
  for (const name of names) {
    // Looks the name up among the legal moves, so a misspelt or illegal move fails the test under
    // that name.
    const move = engine.legalMoves(state).find((legal) => nameOf(legal) === name);
    assert.ok(move && engine.applyMove(state, move), name);
  }
}

test("the classic rules have the published number of lines at each depth", () => {
  // Zero plies make one line, and a side without moves adds none. From the start there are 7 first
  // moves, and three plies make 302 lines.
  const lines = (board: Board, side: Side, plies: number): number =>
    plies === 0
      ? 1
      : engine
          .moves(board, side)
          .reduce((sum, move) => sum + lines(after(board, move), opponent(side), plies - 1), 0);
  assert.deepEqual(
    [1, 3, 5, 7].map((plies) => lines(engine.initial(), 1, plies)),
    [7, 302, 7361, 179_740],
  );
});

test("each rule set has its own captures", () => {
  // The man on 49 jumps 42 to land on 35, then 28 to land on 21. With optional captures the step
  // to 40 is added, and tolvar also lists the stop on 35.
  const men = { 49: 1, 42: 2, 28: 2 };
  // The king on 56 flies up to 35 and takes it, landing on 28. Under tolvar it then hops like a
  // man, to 10 or 14; under spanish it can fly on to 1 or 7 as well.
  const king = { 56: 3, 35: 2, 19: 2, 21: 2 };
  const cases: [Rules, free: boolean, Pieces, string][] = [
    ["classic", false, men, "49-35-21"],
    ["classic", true, men, "49-35-21 49-40"],
    ["tolvar", true, men, "49-35 49-35-21 49-40"],
    ["classic", false, { 17: 1, 10: 2, 12: 2 }, "17-3"], // the crown ends the move
    ["tolvar", true, king, "56-28 56-28-10 56-28-14 56-49 56-42"],
    ["spanish", false, king, "56-28-10 56-28-1 56-28-14 56-28-7"],
    ["spanish", false, { 51: 1, 42: 2, 44: 4 }, "51-37"], // a king before a man
    ["tolvar", true, { 56: 3, 49: 2, 28: 2 }, "56-42"],
    ["tolvar", true, { 56: 7, 49: 2, 28: 2 }, "56-42 56-42-21"], // an Empress flies on every hop
  ];
  for (const [rules, free, pieces, expected] of cases) {
    // Compares the joined names, so the order of the moves is tested too.
    assert.equal(engine.moves(boardOf(pieces), 1, rules, free).map(nameOf).join(" "), expected);
  }
});

test("a game ends for the right reason, and undo restores everything", () => {
  const both = { 62: 5, 1: 6, 44: 1, 14: 2 };
  // The quiet counters start one move short of the draw. In the two "lone" cases a side left with
  // just its Queen has one more turn: stepping to 10 loses, but taking the last man from 21 draws.
  // In the "timer" case the Queen's only way off the edge, 49, is held by her own man when her
  // clock runs out.
  const cases: [CheckersState, string[], winner: number, string][] = [
    [stateOf("classic", { 42: 1, 35: 2 }), ["42-28"], 1, "stuck"],
    [stateOf("spanish", { 62: 3, 1: 4 }, { quiet: 39 }), ["62-53"], 0, "quiet"],
    [stateOf("tolvar", both, { quiet: 59 }), ["62-53"], 0, "quiet"],
    [stateOf("tolvar", { 62: 5, 42: 1, 35: 6, 1: 2 }), ["42-28"], 1, "queen"],
    [stateOf("tolvar", { 62: 5, 42: 1, 35: 2, 1: 6 }), ["42-28", "1-10"], 1, "lone"],
    [stateOf("tolvar", { 62: 5, 42: 1, 35: 2, 21: 6 }), ["42-28", "21-35"], 0, "lone"],
    [
      stateOf("tolvar", { 56: 5, 49: 1, 46: 1, 1: 6, 14: 2 }, { qt: [0, 1, 15] }),
      ["46-37", "14-21"],
      2,
      "timer",
    ],
    [stateOf("tolvar", { 44: 5, 62: 1, 53: 1, 10: 6, 55: 2 }), ["44-35"], 1, "count"],
  ];
  for (const [state, names, winner, reason] of cases) {
    const before = structuredClone(state);
    playAll(state, ...names);
    assert.deepEqual([state.winner, state.reason], [winner, reason]);
    // These are two-player games, where one call undoes one move.
    for (const _ of names) engine.takeBack(state);
    assert.deepEqual(state, before);
  }
});

test("the edge clock starts the turn after the Queen arrives, and forces her off the edge", () => {
  const state = stateOf("tolvar", { 46: 5, 42: 1, 10: 6, 1: 2 });
  playAll(state, "46-55", "10-19");
  assert.deepEqual(state.qt, [0, 15, 15]);
  // Jumps ahead to the last turn on the edge. Going from 55 to 62 uses it up, because the Queen
  // stays on the edge.
  state.qt = [0, 1, 15];
  playAll(state, "55-62", "19-10");
  // At 0 the man on 42 may not move, and 55 is an edge square, which leaves 53.
  assert.deepEqual(engine.legalMoves(state).map(nameOf), ["62-53"]);
  playAll(state, "62-53");
  assert.deepEqual(state.qt, [0, 15, 15]);
});

test("taps enter a chain of captures, which under tolvar can stop anywhere", () => {
  const men = { 49: 1, 42: 2, 28: 2 };
  // The four men form a ring around which the Queen can travel either way, back to 51. She can
  // reach 19 by way of 33 or 37, so a tap on 19 leaves the route open, and a tap on 37 then
  // settles it as 51-37-19.
  const ring = { 51: 5, 42: 2, 44: 2, 26: 2, 28: 2 };
  const cases: [Rules, Pieces, taps: number[], dotsOrMove: string][] = [
    ["classic", men, [49, 35], "21"],
    ["classic", men, [49, 35, 21], "49-35-21"],
    ["tolvar", men, [49, 35], "49-35"],
    ["tolvar", ring, [51], "33,19,37,51,58,60"],
    ["tolvar", ring, [51, 51], "51-33-19-37-51"],
    ["tolvar", ring, [51, 19], "33,37"],
    ["tolvar", ring, [51, 19, 37], "51-37-19"],
  ];
  for (const [rules, pieces, [from, ...taps], expected] of cases) {
    const moves = engine.moves(boardOf(pieces), 1, rules);
    let tapped: { sel: Pick } | { move: Move } | null = { sel: { from, steps: [] } };
    for (const square of taps) {
      // Once a tap is refused or a move is complete, a further tap gives null, which fails the
      // assertion below.
      tapped =
        tapped && "sel" in tapped
          ? engine.tapPick(moves, tapped.sel, square, rules === "tolvar")
          : null;
    }
    assert.ok(tapped);
    const dots = (pick: Pick) => String(engine.pickOf(moves, pick, rules === "tolvar").targets);
    assert.equal("move" in tapped ? nameOf(tapped.move) : dots(tapped.sel), expected);
  }
});

/** The bot's choice by a plain search: full windows at the root, no move ordering, no table. */
function plainChoice(state: CheckersState, level: "medium" | "hard", random: () => number): Move {
  const { rules, free } = state;
  const isTolvar = rules === "tolvar";
  const takesRoyal = (board: Board, move: Move) => move.caps.some((square) => board[square] >= 5);

  function search(
    board: Board,
    side: Side,
    depth: number,
    alpha: number,
    beta: number,
    ply: number,
  ): number {
    let list = engine.moves(board, side, rules, free);
    // Wins found nearer the root score higher: 99,999 at ply 1 against 99,997 at ply 3.
    const win = 100_000 - ply;
    // `every` also holds for an empty list, so a side that can't move at all is judged by the
    // number of pieces here, not by the next check.
    if (isTolvar && list.every(({ from }) => board[from] >= 5)) {
      const { all } = engine.count(board);
      return Math.sign(all[side] - all[3 - side]) * win;
    }
    if (list.length === 0) return -win;
    if (list.some((move) => takesRoyal(board, move))) return win;
    let best = -Infinity;
    if (depth <= 0) {
      // Past the full depth only captures are followed, and under tolvar just for a few plies
      // more.
      list = isTolvar && depth < -2 ? [] : list.filter(({ caps }) => caps.length > 0);
      // The static value counts if the side may decline to capture or has nothing to capture. With
      // forced captures, the value must come from the captures themselves.
      if (free || list.length === 0) best = engine.evaluate(board, side);
    }
    for (const move of list) {
      if (best >= beta) break;
      best = Math.max(
        best,
        -search(
          after(board, move),
          opponent(side),
          depth - 1,
          -beta,
          -Math.max(alpha, best),
          ply + 1,
        ),
      );
    }
    return best;
  }

  const { d, noise } = engine.LEVELS[level];
  // The root move uses up one ply. The caps have to agree with the depths that the bot searches.
  const depth = Math.min(d, isTolvar ? 6 : 7) - 1;
  const legal = engine.legalMoves(state);
  const scores = legal.map(
    (move) =>
      (takesRoyal(state.board, move)
        ? 100_000
        : -search(after(state.board, move), opponent(state.turn), depth, -Infinity, Infinity, 1)) +
      random() * noise,
  );
  // Equal scores go to the earliest move, as in the bot, which replaces its choice only for a
  // strictly better one.
  return legal[scores.indexOf(Math.max(...scores))];
}

test("the bot's optimisations don't change its choices", () => {
  for (const rules of RULE_SETS) {
    const state = engine.newState("2p", rules, rules === "spanish");
    for (let ply = 1; ply < 70 && state.winner < 0; ply++) {
      // Hard is compared at plies 3, 9, 15 and so on in classic, and at 3 and 38 in the other rule
      // sets.
      const level = ply % (rules === "classic" ? 6 : 35) === 3 ? "hard" : "medium";
      const move = plainChoice(state, level, rng(ply));
      // Both sides start a generator from the same seed, so they add the same noise to the same
      // moves.
      assert.deepEqual(
        engine.aiMove(state.board, state.turn, level, rng(ply), rules, state.free, state),
        move,
      );
      engine.applyMove(state, move);
    }
  }
});

test("a daily's opening never changes", () => {
  const { board, turn, last } = engine.dailyOpening(daily("checkers", "2026-11-20").rng, 4);
  // The string holds the 32 dark squares from the top. A change in the order of the generated
  // moves can alter it.
  assert.deepEqual(
    [board.filter((_, square) => engine.dark(square)).join(""), turn, last && nameOf(last)],
    ["22222202202202000000101111111111", 1, "12-26"],
  );
});
