import { Tavrin } from "../../core/tavrin";
import { makeSeenTimer } from "./timer";

export interface BotTurnOptions {
  /** From the beginning of its turn to its move, in ms: the player wants to see their own first. */
  delay: number | (() => number);
  /** Whether the bot is to move. */
  isDue(): boolean;
  move(): void;
}

/**
 * Plans the bot's moves, one at a time. It does not play while the page is hidden or a dialog stands
 * over the board: the player would miss the move.
 */
export function makeBotTurn({ delay, isDue, move }: BotTurnOptions) {
  const timer = makeSeenTimer();
  let isAway = false;

  /** The position has changed: the bot moves after the delay if it is its turn. */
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

/** A wait in ms, and the shorter one of a player who wants little motion. */
export const byMotion = (ms: number, reduced: number): number =>
  Tavrin.ui.reduceMotion() ? reduced : ms;

/** Such a wait at the player's card pace. */
export const byPace = (ms: number, reduced = ms): number =>
  Tavrin.cards.pace(byMotion(ms, reduced));
