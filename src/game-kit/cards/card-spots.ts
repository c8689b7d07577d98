import { Tavrin } from "../../core/tavrin";
import type { CardTable } from "./card-table";

export interface SpotsOptions {
  count: number;
  /** The element on a spot: its top card or its empty slot. */
  nodeAt(spot: number): HTMLElement;
  /** Does what a tap on the spot would do. */
  act(spot: number): void;
}

/** Lets keyboard players move through the piles of a card table. A ring marks the selected one. */
export function makeSpots(table: CardTable, { count, nodeAt, act }: SpotsOptions) {
  const ring = Tavrin.el("div", { class: `${table.prefix}-hint`, hidden: true });
  table.board.appendChild(ring);
  let spot = 0;
  let isShown = false;

  function draw(): void {
    ring.hidden = !isShown;
    if (isShown) ring.style.transform = nodeAt(spot).style.transform;
  }

  return {
    /** Moves the ring to where its spot is now. */
    draw,
    hide(): void {
      isShown = false;
      draw();
    },
    /**
     * Returns whether it used the key. While the ring is hidden, an arrow only brings it back. The
     * board runs from left to right in every language.
     */
    useKey({ key }: KeyboardEvent): boolean {
      if (key === "Enter" && isShown) {
        act(spot);
        return true;
      }
      if (key !== "ArrowLeft" && key !== "ArrowRight") return false;
      if (isShown) spot = (spot + (key === "ArrowRight" ? 1 : count - 1)) % count;
      isShown = true;
      draw();
      return true;
    },
  };
}
