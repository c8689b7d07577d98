import { Tavrin } from "../../core/tavrin";

const INPUT = ["pointerdown", "click", "contextmenu", "keydown"];

/**
 * For a first game that takes a while to make: the page shows its empty board, and `begin` runs behind
 * that frame. Input that comes sooner makes it run at once, so no handler ever finds the page without
 * its game. Save nothing before `begin` has run.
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
