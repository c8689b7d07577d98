/*
 * Measures the bot inside the real page: its search speed in one fixed position, and its longest
 * thinking time while it plays both sides of a whole game. The callbacks given to `page.evaluate`
 * run in the page, so they use the page's globals and take other values as arguments.
 */
import { measurePage } from "../../../tools/bench/rows";
import type { ChessBotFactory as BotFactory, ChessEngineFactory as EngineFactory } from "./engine";

// the page's engine script publishes them
declare const ChessBotFactory: typeof BotFactory;
declare const ChessEngineFactory: typeof EngineFactory;

const PAGE = "games/chess/index.html";
const MIDDLE_GAME = "r1bq1rk1/pp2bppp/2n1pn2/2pp4/2PP4/1PN1PN2/PB3PPP/R2QKB1R w KQ - 0 8";

measurePage("chess: 500,000 nodes of the hard bot", { limit: 1400 }, async (page) => {
  await page.goto(PAGE);
  return page.evaluate((fen) => {
    // With 8 or more earlier positions the opening noise is off, so the hard bot searches without
    // random scores.
    const earlier = Array(14).fill(ChessEngineFactory().START);
    const answer = ChessBotFactory().think(fen, earlier, { level: "hard" });
    return answer ? (answer.ms / answer.nodes) * 500_000 : Number.NaN;
  }, MIDDLE_GAME);
});

measurePage("chess: slowest move of the medium bot in a game", { worst: 400 }, async (page) => {
  await page.goto(PAGE);
  return page.evaluate(() => {
    const engine = ChessEngineFactory();
    const bot = ChessBotFactory();
    let line = engine.newLine();
    let slowest = 0;
    while (!engine.status(line.fens).over) {
      const position = engine.current(line);
      const answer = bot.think(engine.fen(position), line.fens.slice(0, -1), { level: "medium" });
      const moves = engine.legal(position);
      // Compares squares but not the promotion, so the first listed promotion is played.
      const move = moves.find(({ from, to }) => from === answer?.from && to === answer.to);
      slowest = Math.max(slowest, answer?.ms ?? 0);
      line = engine.withMove(line, move ?? moves[0]);
    }
    return slowest;
  });
});
