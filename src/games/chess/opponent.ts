import type { Level } from "../../game-kit/rules/levels";
import { makeSeenTimer } from "../../game-kit/time/timer";
import { makeWorkerBot } from "../../game-kit/time/worker-bot";
import { ChessBotFactory, type ChessEngine } from "./engine";
import type { Line } from "./line";
import type { Move } from "./moves";

/** The bot takes at least this long, as an instant reply feels abrupt. */
const MIN_THINK_MS = 450;

/** Plays the bot's moves. The bot only proposes: a move is looked up among the legal ones. */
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
      timer.after(Math.max(0, MIN_THINK_MS - (performance.now() - askedAt)), () =>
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
