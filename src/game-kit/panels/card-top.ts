import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { refill } from "../input/focus";
import type { Level } from "../rules/levels";
import { levelOptions } from "./choice-rows";

/** The row over a card table: what is played, then the picker of card backs and a gear. */
export function makeCardTop(className: string, gear: HTMLElement) {
  const { el } = Tavrin;
  const told = el("div", { class: "tv-cardtop__told" });
  const root = el("div", { class: `tv-cardtop ${className}` }, [
    told,
    Tavrin.cards.backPicker(),
    gear,
  ]);

  /** A text becomes a plain badge. */
  function show(parts: (string | HTMLElement)[]): void {
    const badge = (text: string) => el("span", { class: "tv-badge", text });
    refill(
      told,
      parts.map((part) => (typeof part === "string" ? badge(part) : part)),
    );
  }

  return { root, show };
}

/** A picker whose mark stays on what is played: after a tap the player may still think better of it. */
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

/** Such a picker of the bots' level. */
export function levelPicker(played: Level, onOther: (level: Level) => void): HTMLElement {
  return quietPicker(levelOptions(), played, onOther, Tavrin.t("difficulty"));
}
