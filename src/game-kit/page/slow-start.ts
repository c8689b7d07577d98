import { Tavrin } from "../../core/tavrin";

const INPUT = ["pointerdown", "click", "contextmenu", "keydown"];

/**
 * Runs `begin` right after the page's first frame, which shows an empty board: for a first game
 * that takes a while to make. Input that arrives earlier runs it at once, so no handler ever finds
 * the page without a game. Save nothing before `begin` has run.
 */
export function slowStart(begin: () => void): void {
  let isBegun = false;

  function run(): void {
    if (isBegun) return;
    isBegun = true;
    for (const name of INPUT) removeEventListener(name, run, true);
    begin();
  }

  for (const name of INPUT) addEventListener(name, run, true);
  Tavrin.ui.afterFrame(run);
}
