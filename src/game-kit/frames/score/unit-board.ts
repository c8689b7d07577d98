import { Tavrin } from "../../../core/tavrin";
import type { Spot } from "../../../core/ui/seen-things";
import type { Point } from "../../boards/canvas";
import { followSize } from "../../boards/follow-size";

/**
 * A board of elements that are sized in units: hundredths of its shorter side. The unit is measured
 * here, because older web views don't support container units. Its style is in `score.css`.
 */
export function makeUnitBoard(look: string, ...parts: HTMLElement[]) {
  const root = Tavrin.el("div", { class: `tv-unitboard ${look}` }, parts);
  let unit = 3.6; // px

  const isLandscape = () => root.clientWidth > root.clientHeight;

  followSize(root, () => {
    unit = Math.min(root.clientWidth, root.clientHeight) / 100 || unit;
    root.style.setProperty("--u", `${unit.toFixed(3)}px`);
    root.classList.toggle("is-lying", isLandscape());
  });

  /** The position of a pointer in units; it may be outside the board. */
  function units({ clientX, clientY }: Spot): Point {
    const { left, top, width, height } = root.getBoundingClientRect();
    const side = Math.min(width, height);
    return { x: ((clientX - left) * 100) / side, y: ((clientY - top) * 100) / side };
  }

  return { root, units, unit: () => unit, isLandscape };
}

/** A layer over such a board, which takes no input and is hidden from screen readers. */
export const boardLayer = (...nodes: HTMLElement[]): HTMLElement =>
  Tavrin.el("div", { class: "tv-unitboard__layer", "aria-hidden": "true" }, nodes);

/** Passes an element's row and column on to the style sheet. */
export function setCell(node: HTMLElement, row: number, column: number): HTMLElement {
  node.style.setProperty("--row", String(row));
  node.style.setProperty("--column", String(column));
  return node;
}

/** Plays an element's last animation, then removes it. */
export function playOut(node: HTMLElement, frames: Keyframe[], timing: KeyframeAnimationOptions) {
  node.animate(frames, { fill: "both", ...timing }).onfinish = () => node.remove();
}
