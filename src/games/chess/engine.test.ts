/*
 * Tests the rules and the bot through their two factories, often against each other. Games are
 * written as UCI moves and played into a line, whose positions are then fed to the function under
 * test. A fixed clock and a seeded random source make the bot's answers repeatable.
 */
import assert from "node:assert/strict";
import { test } from "node:test";
import { rng } from "../../core/random";
import type { ThinkOptions } from "./bot/think";
import { ChessBotFactory, ChessEngineFactory } from "./engine";

const engine = ChessEngineFactory();
const { START, parse } = engine;

/**
 * Plays the moves in order and fails at the first illegal one, so a typo can't pass as a result.
 */
const played = (moves: string, first = START) =>
  moves.split(" ").reduce((line, uci) => {
    const move = engine.moveOf(engine.current(line), uci);
    return engine.withMove(line, move ?? assert.fail(`${uci} is illegal`));
  }, engine.newLine(first));

/** Returns the bot's move in UCI. Time stands still unless the options have another clock. */
function answer(fen: string, earlier: string[], options: ThinkOptions): string | null {
  // The options are spread last, so a test can replace the clock or the random source.
  const move = ChessBotFactory().think(fen, earlier, { now: () => 0, rand: rng(1), ...options });
  return move && engine.sqName(move.from) + engine.sqName(move.to) + move.promo;
}

test("the rules and the bot both find the published number of lines", () => {
  const cases: [string, number, number][] = [
    [START, 3, 8902],
    ["r3k2r/p1ppqpb1/bn2pnp1/3PN3/1p2P3/2N2Q1p/PPPBBPPP/R3K2R w KQkq -", 3, 97862],
    ["8/2p5/3p4/KP5r/1R3p1k/8/4P1P1/8 w - -", 4, 43238],
    ["r3k2r/Pppp1ppp/1b3nbN/nP6/BBP1P3/q4N2/Pp1P2PP/R2Q1RK1 w kq - 0 1", 3, 9467],
    ["rnbq1k1r/pp1Pbppp/2p5/8/2B5/8/PPP1NnPP/RNBQK2R w KQ - 1 8", 3, 62379],
  ];
  const bot = ChessBotFactory();
  for (const [fen, depth, leaves] of cases) {
    // Comparing pairs shows at once which of the two generators is wrong.
    assert.deepEqual([engine.perft(parse(fen), depth), bot.perft(fen, depth)], [leaves, leaves]);
  }
});

test("a move's notation is as short as it can be without being ambiguous", () => {
  // The h4 queen needs both file and rank: another queen that reaches e1 shares its file, and a
  // third its rank.
  const cases = [
    ["4k3/8/8/8/8/2N5/8/4K1N1 w", "g1e2", "Nge2"],
    ["4k3/8/8/b7/8/2N5/8/4K1N1 w", "g1e2", "Ne2"], // the other one is pinned
    ["4k3/8/8/R7/8/8/8/R3K3 w", "a1a3", "R1a3"],
    ["1k6/8/8/8/4Q2Q/8/8/K6Q w", "h4e1", "Qh4e1"],
    ["3r2k1/4Pppp/8/8/8/8/8/4K3 w", "e7d8r", "exd8=R#"],
    ["4k3/8/8/3pP3/8/8/8/4K3 w - d6", "e5d6", "exd6"],
    ["r3k3/8/8/8/8/8/8/3K4 b q", "e8c8", "O-O-O+"],
  ];
  for (const [fen, move, name] of cases) assert.deepEqual(played(move, fen).sans, [name]);
});

test("how games end", () => {
  // Both knights go out and back in four plies, so dancing twice makes the starting position occur
  // three times.
  const dance = "g1f3 g8f6 f3g1 f6g8";
  // Mate counts before the fifty-move rule, though both come with the same move. After d7d5 White
  // could take en passant, so that first position differs from the later two and there is no
  // threefold repetition.
  const cases: [string, string, string | null][] = [
    ["6k1/5ppp/8/8/8/8/8/R3K3 w - - 99 80", "a1a8", "mate"],
    ["6k1/5ppp/8/8/8/8/8/R3K3 w - - 99 80", "a1a7", "fifty"],
    ["7k/8/5K2/8/8/8/8/6Q1 w", "g1g6", "stalemate"],
    [START, `${dance} ${dance}`, "repetition"],
    [START, `e2e4 e7e5 ${dance} ${dance}`, "repetition"], // nobody could take en passant
    [START, `e2e4 a7a6 e4e5 d7d5 ${dance} ${dance}`, null],
    ["2b1k3/8/8/8/8/8/8/4KB2 w", "e1e2", "material"],
    ["2b1k3/8/8/8/8/8/8/2B1K3 w", "e1e2", null],
    ["4k3/8/8/8/8/8/8/1N2K1N1 w", "e1e2", null],
  ];
  for (const [fen, moves, reason] of cases) {
    const status = engine.status(played(moves, fen).fens);
    assert.equal(status.over ? status.reason : null, reason, `${fen} ${moves}`);
  }
});

test("a game is rebuilt from its positions, but only if it is legal", () => {
  const line = played("e2e4 a7a6 e4e5 d7d5 e5d6 a6a5 d6c7 a5a4 c7b8n");
  assert.deepEqual(engine.replay(line.fens), line);
  assert.deepEqual(engine.popMove(played("e2e4 e7e5")), played("e2e4"));
  // In turn: the start is missing, a ply is skipped, an entry isn't a string, and a string isn't a
  // position.
  for (const fens of [line.fens.slice(1), [START, line.fens[2]], [START, 7], [START, "?"]]) {
    assert.equal(engine.replay(fens), null);
  }
});

test("every level plays a mate in one, and has no move when it is mated", () => {
  for (const level of ["easy", "medium", "hard"]) {
    // The promotion letter is cut off because a queen and a rook both mate. Even one ply is
    // enough, as a position in check is searched a ply deeper and mate scores get no noise.
    assert.equal(answer("8/8/8/8/8/1k6/5p2/K7 b", [], { level })?.slice(0, 4), "f2f1");
    assert.equal(answer("R5k1/5ppp/8/8/8/8/8/4K3 b", [], { level }), null);
  }
  assert.equal(answer("6nr/5Ppk/6pp/8/8/8/8/K7 w", [], { level: "easy" }), "f7f8N");
});

test("the bot goes for a repetition when behind, and answers when its time is up", () => {
  const { fens } = played("g8f6 d1d2 f6g8 d2d1", "1n2k1n1/8/8/8/8/8/PPP5/1K1Q3R b");
  assert.equal(answer(fens[4], fens.slice(0, 4), { level: "medium" }), "g8f6");

  let time = 0;
  // The clock starts at 400 and passes 2200 at the fifth read after that. It is read every 1024
  // nodes and after each depth, so at most 5 * 1024 = 5120 nodes are counted.
  const hurried = ChessBotFactory().think(START, [], { level: "hard", now: () => (time += 400) });
  assert(hurried && hurried.nodes < 6000 && hurried.depth >= 1);
});

test("the evaluation is the same for both colours, and the search's result never changes", () => {
  const bot = ChessBotFactory();
  assert.equal(bot.evaluate(START), 10);
  // by hand: material, places, a passed and two isolated, doubled pawns, and a rook's open file
  assert.equal(bot.evaluate("4k3/8/8/4P3/4P3/8/8/R3K3 w"), 869);
  // The same position with ranks mirrored, colours swapped and Black to move must score the same.
  assert.equal(bot.evaluate("r3k3/8/8/4p3/4p3/8/8/4K3 b"), 869);

  const fen = "r1bq1rk1/pp2bppp/2n1pn2/2pp4/2PP4/1PN1PN2/PB3PPP/R2QKB1R w KQ - 0 8";
  // Eight earlier positions switch the opening noise off, which would otherwise draw on
  // Math.random.
  const found = bot.think(fen, Array(8).fill(START), { level: "hard", maxDepth: 6, now: () => 0 });
  // The exact node count also reveals changes in move order or pruning that leave the chosen move
  // alone.
  assert.deepEqual(found, { from: 61, to: 52, promo: "", score: 6, depth: 6, nodes: 69371, ms: 0 });
});
