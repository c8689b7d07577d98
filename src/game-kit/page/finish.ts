import type { GameResult } from "../../core/game/finish";
import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";
import type { DialogHandle } from "../../core/ui/dialogs";
import { byMotion } from "../time/bot-turn";
import type { PlayClock } from "../time/play-clock";

/** A result as the game passes it in. The page adds the time played. */
export interface PageResult extends Omit<GameResult, "timeMs"> {
  /** Starts the next game. Not offered on a daily. */
  onAgain?: (() => void) | null;
  /**
   * The day whose challenge this was, if it can differ from the page's: some pages that were opened
   * for a daily go on to ordinary games.
   */
  day?: string | null;
  /** Starts another try, in place of `onAgain`. Offered on a daily, too. */
  onRetry?: (() => void) | null;
}

/** Time to look at the last move before the result covers it. */
const LAST_LOOK_MS = 400;

/**
 * How long the result waits, in ms, after a last move whose animation takes `ms`. Only `least` with
 * reduced motion.
 */
export const resultDelay = (ms = 0, least = 0): number => byMotion(ms + LAST_LOOK_MS, least);

/**
 * Makes the function that ends a page's games. It counts and pays a game at once, and opens the
 * result when the last move has been seen: after `seen` ms, or when that promise resolves.
 */
export const makeFinish =
  (ctx: GameContext, clock: PlayClock, pageDay: string | null) =>
  async (
    { onAgain, onRetry, day = pageDay, ...ending }: PageResult,
    seen: number | Promise<unknown> = resultDelay(),
  ): Promise<DialogHandle> => {
    const result = {
      ...ending,
      timeMs: clock.count(),
      onAgain: onRetry ?? (day === null ? onAgain : null),
    };
    const isNow = seen === 0 && !Tavrin.ui.dialogOpen();
    return isNow ? ctx.finish(result) : ctx.finishAfter(seen, result);
  };
