import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { refill } from "../input/focus";
import type { Level } from "../rules/levels";
import { levelOptions } from "./choice-rows";

/** The row above a card table: what is being played, the picker for card backs, and the gear. */
export function makeCardTop(className: string, gear: HTMLElement) {
  const { el } = Tavrin;
  const info = el("div", { class: "tv-cardtop__told" });
  const root = el("div", { class: `tv-cardtop ${className}` }, [
    info,
    Tavrin.cards.backPicker(),
    gear,
  ]);

  /** Shows what is being played. Strings become plain badges. */
  function show(parts: (string | HTMLElement)[]): void {
    const badge = (text: string) => el("span", { class: "tv-badge", text });
    refill(
      info,
      parts.map((part) => (typeof part === "string" ? badge(part) : part)),
    );
  }

  return { root, show };
}

/** A picker that keeps marking what is being played: after a tap the player may still cancel. */
export function quietPicker<Value>(
  options: SegmentOption<Value>[],
  played: Value,
  onOther: (value: Value) => void,
  label: string,
): HTMLElement {
  const picker = Tavrin.ui.segmented(options, played, choose, label);

  function choose(value: Value): void {
    options.forEach((option, i) => {
      picker.children[i].setAttribute("aria-selected", String(option.value === played));
    });
    if (value !== played) onOther(value);
  }

  return picker;
}

/** The same for the bots' level. */
export function levelPicker(played: Level, onOther: (level: Level) => void): HTMLElement {
  return quietPicker(levelOptions(), played, onOther, Tavrin.t("difficulty"));
}
