import { Tavrin } from "../../core/tavrin";
import { heading } from "../../game-kit/page/help";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import type { Level } from "../../game-kit/rules/levels";
import { pieceSvg } from "./pieces";

export function smallButton(label: (Node | string)[], onclick: () => void, more: object = {}) {
  const props = { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", onclick, ...more };
  return Tavrin.el("button", props, label);
}

/** A piece in a line of text, so many pixels large. */
export const smallPiece = (letter: string, size: number): HTMLElement =>
  Tavrin.el("span", { class: "cs-small", html: pieceSvg(letter), style: { width: `${size}px` } });

/** The rows of a dialog that choose a bot's level or a tier of puzzles. */
export function difficultyRows(chosen: Level, onChoose: (level: Level) => void): HTMLElement[] {
  const { t, ui } = Tavrin;
  const options = levelOptions();
  return [heading(t("difficulty")), ui.segmented(options, chosen, onChoose, t("difficulty"))];
}
