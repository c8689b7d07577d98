import { Tavrin } from "../../core/tavrin";
import { coinsReach } from "../page/paid-hint";

export interface FuelButtonOptions {
  /** The prefix of its class, `<prefix>-refill`, which sets its colours. */
  prefix: string;
  /** Its text, including the price. */
  label: string;
  price: number;
  /** Whether a refill is for sale now. */
  isOffered(): boolean;
  /** Fills the tank. Called when the refill is paid. */
  fill(): void;
}

/**
 * A button over a canvas that sells a refill for coins. Add its `button` to the canvas's box; its
 * style is `fuel-button.css`.
 */
export function makeFuelButton({ prefix, label, price, isOffered, fill }: FuelButtonOptions) {
  const button = Tavrin.el(
    "button",
    { class: `tv-refill ${prefix}-refill`, type: "button", hidden: true, onclick: buy },
    [Tavrin.icon("coin", 16), label],
  );
  let place = "";

  function buy(): void {
    // paying may still fail: the coins may have been spent on another page
    if (isOffered() && coinsReach(price) && Tavrin.coins.spend(price)) fill();
  }

  /** Shows it at a position in the box, in CSS pixels; null hides it. Call it on every drawing. */
  function show(at: { x: number; y: number; h: number; w?: number } | null): void {
    if (button.hidden !== !at) button.hidden = !at;
    if (!at) return;
    const [x, y, h, w] = [at.x, at.y, at.h, at.w ?? 0].map(Math.round);
    const next = `left:${x}px;top:${y}px;height:${h}px;min-width:${w}px`;
    if (next === place) return;
    place = next;
    button.style.cssText = next;
  }

  return { button, buy, show };
}
