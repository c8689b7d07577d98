import { Tavrin } from "../../core/tavrin";
import { type Board, closedMills } from "./board";
import type { Effects } from "./picture";

/** An animation that lasts `ms`. Starting it again replaces the one that is playing. */
function makeEffect<Fields>(ms: number) {
  let playing: { fields: Fields; since: number } | null = null;
  return {
    start(fields: Fields): void {
      if (!Tavrin.ui.reduceMotion()) playing = { fields, since: performance.now() };
    },
    stop(): void {
      playing = null;
    },
    at(now: number) {
      if (!playing || now - playing.since >= ms) return undefined;
      return { ...playing.fields, k: Math.max(0, now - playing.since) / ms };
    },
  };
}

/** The animations of a move. The game doesn't wait for them. */
export function makeEffects() {
  const move = makeEffect<{ from: number; to: number }>(200);
  const flash = makeEffect<{ mills: number[][] }>(600);
  const gone = makeEffect<{ point: number; side: number }>(260);

  return {
    /** Makes a piece slide or drop in, and flashes the mills that it closes on `board`. */
    step(board: Board, from: number, to: number): void {
      const mills = closedMills(board).filter((mill) => mill.includes(to));
      move.start({ from, to });
      if (mills.length > 0) flash.start({ mills });
    },
    /** Makes a taken piece disappear. */
    take: (point: number, side: number): void => gone.start({ point, side }),
    stop(): void {
      for (const effect of [move, flash, gone]) effect.stop();
    },
    at: (now: number): Effects => ({
      move: move.at(now),
      flash: flash.at(now),
      gone: gone.at(now),
    }),
  };
}
