import type { GameResult } from "../../core/game/finish";
import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";
import type { DialogHandle } from "../../core/ui/dialogs";
import { byMotion } from "../time/bot-turn";
import type { PlayClock } from "../time/play-clock";

/** A result as a game tells it. The page adds the time played. */
export interface PageResult extends Omit<GameResult, "timeMs"> {
  /** Begins the next game. A daily has none. */
  onAgain?: (() => void) | null;
  /** The day whose challenge it was, for a page that also plays ordinary games on a daily's address. */
  day?: string | null;
  /** Begins another try, in place of that; a daily allows it, too. */
  onRetry?: (() => void) | null;
}

/** For a look at the last move before the result covers it, in ms. */
const BREATH_MS = 400;

/** The wait for the result after a last move that is shown for some ms; with reduced motion the least. */
export const seenAfter = (ms = 0, least = 0): number => byMotion(ms + BREATH_MS, least);

/**
 * Makes the function that ends a page's games. It counts and pays a game at once, and opens its result
 * when the last move has been seen: after so many ms, or when the promise is kept.
 */
export const makeFinish =
  (ctx: GameContext, clock: PlayClock, pageDay: string | null) =>
  async (
    { onAgain, onRetry, day = pageDay, ...ending }: PageResult,
    seen: number | Promise<unknown> = seenAfter(),
  ): Promise<DialogHandle> => {
    const result = {
      ...ending,
      timeMs: clock.count(),
      onAgain: onRetry ?? (day === null ? onAgain : null),
    };
    const isNow = seen === 0 && !Tavrin.ui.dialogOpen();
    return isNow ? ctx.finish(result) : ctx.finishAfter(seen, result);
  };
