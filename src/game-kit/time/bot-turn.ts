import { Tavrin } from "../../core/tavrin";
import { makeSeenTimer } from "./timer";

export interface BotTurnOptions {
  /**
   * From the start of the bot's turn to its move, in ms: players want to see their own move first.
   */
  delay: number | (() => number);
  /** Whether the bot is to move. */
  isDue(): boolean;
  move(): void;
}

/**
 * Schedules the bot's moves, one at a time. The bot doesn't move while the page is hidden or a
 * dialog covers the board: the player would miss it.
 */
export function makeBotTurn({ delay, isDue, move }: BotTurnOptions) {
  const timer = makeSeenTimer();
  let isAway = false;

  /** Call it when the position has changed. If it is the bot's turn, it moves after the delay. */
  function plan(): void {
    timer.stop();
    if (isAway || !isDue()) return;
    timer.after(typeof delay === "number" ? delay : delay(), () => isDue() && move());
  }

  Tavrin.onPause(() => {
    isAway = true;
    timer.stop();
  });
  Tavrin.onResume(() => {
    isAway = false;
    plan();
  });
  return { plan, stop: timer.stop };
}

/** Returns `ms`, or `reduced` for players who prefer reduced motion. */
export const byMotion = (ms: number, reduced: number): number =>
  Tavrin.ui.reduceMotion() ? reduced : ms;

/** The same, adjusted to the card speed that the player has chosen. */
export const byPace = (ms: number, reduced = ms): number =>
  Tavrin.cards.pace(byMotion(ms, reduced));
