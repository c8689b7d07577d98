import { Tavrin } from "../../core/tavrin";
import type { CardTable } from "./card-table";

export interface SpotsOptions {
  count: number;
  /** What lies on a spot: its top card or its empty slot. */
  nodeAt(spot: number): HTMLElement;
  /** Does what a tap on the spot would do. */
  act(spot: number): void;
}

/** The piles of a card table as the keyboard walks them; a ring shows the chosen one. */
export function makeSpots(table: CardTable, { count, nodeAt, act }: SpotsOptions) {
  const ring = Tavrin.el("div", { class: `${table.prefix}-hint`, hidden: true });
  table.board.appendChild(ring);
  let spot = -1; // none was ever chosen
  let shown = false;

  function draw(): void {
    ring.hidden = !shown;
    if (shown) ring.style.transform = nodeAt(spot).style.transform;
  }

  function show(next: number): void {
    spot = next;
    shown = true;
    draw();
  }

  return {
    /** Puts the ring where its spot is now. */
    draw,
    hide(): void {
      shown = false;
      draw();
    },
    /** Whether it used the key. The board lies from left to right in every language. */
    useKey({ key }: KeyboardEvent): boolean {
      if (key !== "ArrowLeft" && key !== "ArrowRight" && key !== "Enter") return false;
      if (spot < 0) show(0);
      else if (key === "Enter") act(spot);
      else show((spot + (key === "ArrowRight" ? 1 : count - 1)) % count);
      return true;
    },
  };
}
