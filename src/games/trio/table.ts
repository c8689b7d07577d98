import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { glideFrom } from "../../game-kit/boards/glide";
import { replay } from "../../game-kit/boards/replay";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import type { TextOf } from "../../game-kit/page/page";
import { symbol } from "./drawing";
import type { Card, TrioEngine } from "./engine";
import { fitCards } from "./fit";
import type { texts } from "./texts";

const COLORS = ["col0", "col1", "col2"] as const;
const COUNTS = ["one", "two", "three"] as const;
const FILLS = ["f0", "f1", "f2"] as const;
const SHAPES = ["s0", "s1", "s2"] as const;

/** The cards as buttons, as large as their box allows. Only one at a time is in the Tab order. */
export function makeTable(
  engine: TrioEngine,
  t: TextOf<typeof texts>,
  onPick: (place: number) => void,
) {
  const { clamp, el, num } = Tavrin;
  const board = el("div", {
    class: "tr-board",
    role: "group",
    "aria-label": t("board"),
    dir: "ltr",
    "data-once": true, // a second tap on the third card of a wrong pick would select it again
  });
  const root = el("div", { class: "tr-box" }, board);
  let buttons: HTMLButtonElement[] = [];
  let columns = 3;
  let focus = 0;

  function makeCard(card: Card, place: number): HTMLButtonElement {
    const [color, shape, count, fill] = [0, 1, 2, 3].map((k) => engine.feat(card, k));
    const symbols = COUNTS.slice(0, count + 1).map((_, i) =>
      symbol(shape, fill, `tr-${card}-${i}`),
    );
    const name = t("cardN", {
      i: num(place + 1),
      n: t(COUNTS[count]),
      f: t(FILLS[fill]),
      c: t(COLORS[color]),
      s: t(count > 0 ? `${SHAPES[shape]}s` : SHAPES[shape]),
    });
    return el("button", {
      class: "tr-card",
      type: "button",
      "aria-label": name,
      style: { color: `var(--tr-c${color})` },
      html: symbols.join(""),
      onfocus: () => setFocus(place),
      onclick() {
        setFocus(place);
        onPick(place);
      },
    });
  }

  function setFocus(place: number): void {
    focus = clamp(place, 0, buttons.length - 1);
    buttons.forEach((button, i) => {
      button.tabIndex = i === focus ? 0 : -1;
    });
  }

  const hasFocus = () => board.contains(document.activeElement);

  function fit(): void {
    const grid = fitCards(buttons.length, root.clientWidth, root.clientHeight);
    columns = grid.columns;
    board.style.gridTemplateColumns = `repeat(${columns}, ${grid.width}px)`;
    board.style.gridAutoRows = `${grid.height}px`;
    board.style.setProperty("--gap", `${grid.gap}px`);
  }

  /** Keeps a card that was taken at its spot, until it has faded out. */
  function fadeOut(button: HTMLButtonElement, spot: DOMRect): void {
    const { left, top } = board.getBoundingClientRect();
    const { style } = button;
    style.left = `${spot.left - left}px`;
    style.top = `${spot.top - top}px`;
    style.width = `${spot.width}px`;
    style.height = `${spot.height}px`;
    button.className = "tr-card tr-card--out";
    button.tabIndex = -1;
    button.setAttribute("aria-hidden", "true");
    button.onanimationend = () => button.remove();
    board.append(button);
  }

  /**
   * Shows a table. Cards that weren't on it `before` grow in, those that are gone fade out, and the
   * others slide to their places.
   */
  function build(cards: Card[], before: Card[]): void {
    const hadFocus = hasFocus() && Tavrin.ui.usesKeys();
    const old = buttons;
    const spots = old.map((button) => button.getBoundingClientRect());
    buttons = cards.map(makeCard);
    for (const button of old) button.remove(); // but none that still fades out
    board.prepend(...buttons);
    fit();
    buttons.forEach((button, place) => {
      const spot = spots[before.indexOf(cards[place])];
      if (spot) glideFrom(button, spot);
      else button.classList.add("tr-card--in");
    });
    before.forEach((card, place) => {
      if (!cards.includes(card)) fadeOut(old[place], spots[place]);
    });
    setFocus(before.length > 0 ? focus : 0);
    if (hadFocus) buttons[focus]?.focus();
  }

  function mark(picked: number[], revealed: number[]): void {
    buttons.forEach((button, place) => {
      button.setAttribute("aria-pressed", String(picked.includes(place)));
      button.classList.toggle("tr-card--hint", revealed.includes(place) && !picked.includes(place));
    });
  }

  function shake(places: number[]): void {
    for (const place of places) replay(buttons[place], "tr-card--bad");
  }

  /** Returns whether the key was an arrow. The first press only moves the focus to the table. */
  function useKey(event: KeyboardEvent): boolean {
    if (!isArrow(event)) return false;
    const [across, down] = arrowStep(event);
    if (hasFocus()) setFocus(focus + across + down * columns);
    buttons[focus]?.focus();
    return true;
  }

  followSize(root, fit);
  return { root, build, mark, shake, useKey };
}
