import { Tavrin } from "../../core/tavrin";

export interface BotTurnOptions {
  /** From the beginning of its turn to its move, in ms: the player wants to see their own first. */
  delay: number;
  /** Whether the bot is to move. */
  isDue(): boolean;
  move(): void;
}

/** Plans the bot's moves, one at a time. While the page is hidden it does not play. */
export function makeBotTurn({ delay, isDue, move }: BotTurnOptions) {
  let timer = 0;

  const stop = () => clearTimeout(timer);

  /** The position has changed: the bot moves after the delay if it is its turn. */
  function plan(): void {
    stop();
    if (isDue()) timer = window.setTimeout(() => isDue() && move(), delay);
  }

  Tavrin.onPause(stop);
  Tavrin.onResume(plan);
  return { plan, stop };
}
