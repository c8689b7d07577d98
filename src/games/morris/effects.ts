import { Tavrin } from "../../core/tavrin";
import { type Board, closedMills } from "./board";
import type { Effects } from "./picture";

/** Something that plays for `ms` on a clock of its own; the next of its kind takes its place. */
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

/** What follows a move on the board. Nothing waits for it. */
export function makeEffects() {
  const move = makeEffect<{ from: number; to: number }>(200);
  const flash = makeEffect<{ mills: number[][] }>(600);
  const gone = makeEffect<{ point: number; side: number }>(260);

  return {
    /** A piece slides or drops in, and the mills flash that it closes on `board`. */
    step(board: Board, from: number, to: number): void {
      const mills = closedMills(board).filter((mill) => mill.includes(to));
      move.start({ from, to });
      if (mills.length > 0) flash.start({ mills });
    },
    /** A piece is taken. */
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
