import { Tavrin } from "../../core/tavrin";
import { pieceSvg } from "./pieces";

export function smallButton(label: (Node | string)[], onclick: () => void, more: object = {}) {
  const props = { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", onclick, ...more };
  return Tavrin.el("button", props, label);
}

/** Creates a piece to show in a line of text, `size` pixels wide. */
export const smallPiece = (letter: string, size: number): HTMLElement =>
  Tavrin.el("span", { class: "cs-small", html: pieceSvg(letter), style: { width: `${size}px` } });
