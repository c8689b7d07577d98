import { Tavrin } from "../../core/tavrin";
import { refill } from "../input/focus";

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
