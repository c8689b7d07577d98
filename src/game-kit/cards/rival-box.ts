import { Tavrin } from "../../core/tavrin";

/** What a rival's box shows. */
export interface RivalSight {
  name: string;
  backs: number; // in its fan
  /** A line under the fan, such as the number of cards and the score. */
  count?: string;
  isOn: boolean; // it is the rival's turn
}

/** A rival's place at the table: its name above a fan of card backs. `prefix` is the game's. */
function makeRivalBox(prefix: string, seat: number) {
  const { cards, el, ui } = Tavrin;
  const name = el("div", { class: "tv-rival__name" });
  const fan = el("div", { class: `tv-fan ${prefix}-fan`, "aria-hidden": "true" });
  const count = el("div", { class: `tv-rival__count ${prefix}-count` });
  const root = el("div", { class: `tv-rival ${prefix}-bot`, dataset: { p: seat } }, [
    name,
    fan,
    count,
  ]);

  function show(sight: RivalSight): void {
    name.textContent = sight.name;
    count.textContent = sight.count ?? "";
    root.classList.toggle(`${prefix}-bot--on`, sight.isOn);
    while (fan.children.length > sight.backs) fan.lastChild?.remove();
    while (fan.children.length < sight.backs) {
      const back = cards.back();
      back.style.setProperty("--place", String(fan.children.length));
      fan.append(back);
    }
    fan.style.setProperty("--middle", String((sight.backs - 1) / 2));
  }

  /** Makes the last backs of the fan fly in: the rival has drawn `drawn` cards. */
  function flyIn(from: Element, drawn = 1): void {
    const backs = Tavrin.$$(".tv-pback", fan);
    backs.slice(Math.max(0, backs.length - drawn)).forEach((back, i) => {
      ui.fly(back, from, { ms: 220, delay: 90 * i });
    });
  }

  return {
    root,
    show,
    flyIn,
    /** Where a card flies from when the rival plays it. Call it before the redraw. */
    placeOf: (): DOMRect => (fan.lastElementChild ?? fan).getBoundingClientRect(),
  };
}

export type RivalBox = ReturnType<typeof makeRivalBox>;

/** The boxes of all rivals side by side, from seat 1 on. */
export function makeRivalRow(prefix: string) {
  const root = Tavrin.el("div", { class: `tv-rivals ${prefix}-bots` });
  const boxes: RivalBox[] = [];

  function show(sights: RivalSight[]): void {
    for (const box of boxes.splice(sights.length)) box.root.remove();
    sights.forEach((sight, i) => {
      boxes[i] ??= makeRivalBox(prefix, i + 1);
      if (!boxes[i].root.parentNode) root.append(boxes[i].root);
      boxes[i].show(sight);
    });
  }

  return { root, show, boxOf: (seat: number): RivalBox => boxes[seat - 1] };
}
