import { Tavrin } from "../../core/tavrin";
import { arrowTarget, isArrow } from "../../game-kit/input/arrows";
import { dropFocus } from "../../game-kit/input/focus";
import { isPress } from "../../game-kit/input/press-key";
import type { TextOf } from "../../game-kit/page/page";
import type { Table } from "./engine";
import { pictureMarkup } from "./pictures";
import type { texts } from "./texts";

/** Lets the second card of a pair turn over before the pair pops. */
const POP_DELAY_MS = 300;

/** A table's cards and the keyboard cursor. The cards are created once, then only updated. */
export function makeView(t: TextOf<typeof texts>, onTap: (place: number) => void) {
  const { el, ui } = Tavrin;
  const root = el("div", {
    class: "pr-board",
    role: "group",
    "aria-label": t("board"),
    dir: "ltr",
    "data-once": true,
  });
  let table: Table;
  let buttons: HTMLElement[] = [];
  let cursor = -1; // -1 while hidden
  let lastTapped = -1;

  function makeCard(picture: number, place: number): HTMLElement {
    const face = `<svg viewBox="0 0 100 100" aria-hidden="true">${pictureMarkup(picture)}</svg>`;
    return el("button", {
      class: "pr-card",
      type: "button",
      tabindex: "-1",
      html: `<span class="pr-turn"><span class="pr-back"></span><span class="pr-face">${face}</span></span>`,
      onclick() {
        lastTapped = place;
        setCursor(-1);
        onTap(place);
      },
    });
  }

  function setCursor(place: number): void {
    buttons[cursor]?.classList.remove("pr-card--cursor");
    if (place < 0 && cursor >= 0) dropFocus();
    cursor = place;
    buttons[cursor]?.classList.add("pr-card--cursor");
    buttons[cursor]?.focus(); // so that a screen reader names the card
  }

  function show(next: Table): void {
    table = next;
    cursor = -1;
    buttons = table.cards.map(makeCard);
    draw(); // before they are on the page, or found cards would visibly turn over
    root.textContent = "";
    root.append(...buttons);
    root.parentElement?.style.setProperty("--fit-ar", String(table.cols / table.rows));
    root.style.setProperty("--cols", String(table.cols));
    root.style.setProperty("--rows", String(table.rows));
  }

  function draw(): void {
    if (table.done) setCursor(-1);
    buttons.forEach((button, place) => {
      const isFound = table.found[place];
      const isOpen = table.open.includes(place);
      const s = Tavrin.t(`s${table.cards[place]}`);
      button.classList.toggle("pr-card--up", isFound || isOpen);
      button.classList.toggle("pr-card--found", isFound);
      button.setAttribute(
        "aria-label",
        t(isFound ? "cardFound" : isOpen ? "cardUp" : "cardDown", { s }),
      );
    });
  }

  /** Celebrates the pair that the card at a place belongs to. `onSeen` is called as it begins. */
  function pop(place: number, onSeen: () => void): void {
    const pair = buttons.filter((_, i) => table.cards[i] === table.cards[place]);
    const cheer = () => {
      onSeen();
      Tavrin.audio.sfx("pop");
      Tavrin.haptic("tap");
      for (const card of pair) {
        card.classList.add("pr-card--pop");
        if (card.isConnected) ui.burst(card);
      }
    };
    setTimeout(cheer, ui.reduceMotion() ? 0 : POP_DELAY_MS);
  }

  /** Returns whether the key was for the cursor. The first arrow key only shows it. */
  function useKey(event: KeyboardEvent): boolean {
    if (isPress(event) && cursor >= 0) onTap(cursor);
    else if (!isArrow(event)) return false;
    else if (cursor < 0) setCursor(lastTapped in buttons ? lastTapped : 0);
    else setCursor(arrowTarget(event, cursor, table.cols, { height: table.rows }));
    return true;
  }

  for (const name of ["mousedown", "contextmenu"]) {
    root.addEventListener(name, (event) => event.preventDefault());
  }
  return { root, show, draw, pop, useKey };
}
