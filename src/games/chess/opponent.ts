import type { Level } from "../../game-kit/rules/levels";
import { makeSeenTimer } from "../../game-kit/time/timer";
import { makeWorkerBot } from "../../game-kit/time/worker-bot";
import { ChessBotFactory, type ChessEngine } from "./engine";
import type { Line } from "./line";
import type { Move } from "./moves";

/** From the question to the move at least, ms: an instant answer feels abrupt. */
const LEAST_THOUGHT = 450;

/** The bot as the player meets it. It only proposes: what it plays is a move of the rules. */
export function makeOpponent(engine: ChessEngine) {
  const bot = makeWorkerBot(ChessBotFactory, "think");
  const timer = makeSeenTimer();

  function think(line: Line, level: Level, commit: (move: Move) => void): void {
    const askedAt = performance.now();
    const { fens } = line;
    bot.ask([fens[fens.length - 1], fens.slice(0, -1), { level }], (answer) => {
      const moves = engine.legal(engine.current(line));
      const move = moves.find(
        ({ from, to, promo = "" }) =>
          from === answer?.from && to === answer.to && promo === (answer.promo ?? ""),
      );
      timer.after(Math.max(0, LEAST_THOUGHT - (performance.now() - askedAt)), () =>
        commit(move ?? moves[0]),
      );
    });
  }

  function cancel(): void {
    bot.cancel();
    timer.stop();
  }

  return { think, cancel };
}

export type Opponent = ReturnType<typeof makeOpponent>;
