/*
 * Builds the row of tool buttons and switches them on and off. What a click does comes from the
 * caller, which also charges the prices exported here, so the price on a button and the one paid
 * can't differ.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import type { Puzzle } from "./engine";
import type { texts } from "./texts";

export const HINT_COST = 10;
export const EXTRA_COST = 20;

/** The buttons below the tubes. */
export function makeTools(
  t: TextOf<typeof texts>,
  on: Record<"restart" | "hint" | "addTube", () => void>,
) {
  const { el, num } = Tavrin;

  function tool(icon: "rotate" | "bulb" | "plus", text: string, onclick: () => void, price = 0) {
    // The visible price is a bare number, so the spoken name adds the unit. Without a price, both
    // places get false instead of text.
    const name = facts(text, price > 0 && `${num(price)} ${t("coins")}`);
    return el(
      "button",
      { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", "aria-label": name, onclick },
      [Tavrin.icon(icon, 16), text, price > 0 && el("b", { text: num(price) })],
    );
  }

  const restart = tool("rotate", t("restart"), on.restart);
  const hint = tool("bulb", t("hint"), on.hint, HINT_COST);
  const extra = tool("plus", t("extraTube"), on.addTube, EXTRA_COST);

  return {
    root: el("div", { class: "ws-tools tv-row tv-center tv-wrap" }, [restart, hint, extra]),
    draw(puzzle: Puzzle, isOver: boolean): void {
      restart.disabled = isOver || puzzle.moves === 0;
      hint.disabled = isOver;
      extra.disabled = isOver || puzzle.extra;
    },
  };
}
