import { Tavrin } from "../../core/tavrin";
import { coinsReach } from "../page/paid-hint";

export interface FuelButtonOptions {
  /** Begins the name of its class, `<prefix>-refill`, which gives it its colours. */
  prefix: string;
  /** What it says, with the price. */
  label: string;
  price: number;
  /** Whether one is for sale now. */
  isOffered(): boolean;
  /** It is paid: fills the tank. */
  fill(): void;
}

/**
 * A button that lies over a canvas and sells a refill for coins. Add its `button` to the canvas's box;
 * its style is `fuel-button.css`.
 */
export function makeFuelButton({ prefix, label, price, isOffered, fill }: FuelButtonOptions) {
  const button = Tavrin.el(
    "button",
    { class: `tv-refill ${prefix}-refill`, type: "button", hidden: true, onclick: buy },
    [Tavrin.icon("coin", 16), label],
  );
  let place = "";

  function buy(): void {
    // a spend may be refused: the coins went away on another page
    if (isOffered() && coinsReach(price) && Tavrin.coins.spend(price)) fill();
  }

  /** Shows it at a place in the box, in the page's pixels; null hides it. Call it with every drawing. */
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
