/*
 * Builds one button for each kind of tower and reports presses to the caller. The dock doesn't
 * remember which kind is armed or how much gold there is: the caller must pass both to `show`
 * whenever either changes.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import type { Battle } from "./battle";
import { emblem } from "./emblems";
import type { texts } from "./texts";
import { KINDS, type Kind, TOWERS } from "./towers";

/** The buttons for the four kinds of tower, with their prices. */
export function makeDock(t: TextOf<typeof texts>, onPress: (kind: Kind) => void) {
  const { el, num } = Tavrin;
  const buys = KINDS.map((kind) => {
    // Left-to-right even on pages in Arabic or Persian, so that "30 / 50" keeps its order.
    const price = el("span", { class: "td-price", dir: "ltr" });
    const button = el("button", {
      class: "td-buy",
      type: "button",
      title: t(`${kind}D`),
      onclick: () => onPress(kind),
    });
    button.style.setProperty("--tc", TOWERS[kind].color);
    const head = el("span", { class: "td-kind" });
    head.innerHTML = `<svg class="td-mark" viewBox="0 0 24 24" aria-hidden="true">${emblem(kind)}</svg>`;
    head.append(el("b", { text: t(kind) }));
    button.append(head, price);
    return { kind, button, price };
  });

  return {
    root: el(
      "div",
      { class: "td-dock" },
      buys.map(({ button }) => button),
    ),
    // With 30 gold, a tower for 50 shows "30 / 50" and is disabled. Having exactly 50 is enough.
    // Once the battle is over, every button is disabled and shows just its price.
    show({ money, over }: Battle, armed: Kind | null): void {
      for (const { kind, button, price } of buys) {
        const { cost } = TOWERS[kind];
        button.disabled = over || money < cost;
        button.setAttribute("aria-pressed", String(kind === armed));
        price.textContent = money < cost && !over ? `${num(money)} / ${num(cost)}` : num(cost);
      }
    },
  };
}
