import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { arrowNumber, clockwise } from "../../game-kit/input/directions";
import { dropFocus } from "../../game-kit/input/focus";
import { isPress } from "../../game-kit/input/press-key";
import { readSwipes } from "../../game-kit/input/swipe";
import type { TextOf } from "../../game-kit/page/page";
import type { Tray } from "./engine";
import type { texts } from "./texts";

/** Time from the winning move to the result, and how long each tile shines during it. */
export const WIN_MS = 700;
const SHINE_MS = 420;
const SWIPE_PX = 24;

interface Moves {
  tap(cell: number): void;
  step(direction: number): void;
}

/** The tray and the arrow pad. The tiles are created once, then only moved. */
export function makeView(t: TextOf<typeof texts>, moves: Moves) {
  const { el, num, ui } = Tavrin;
  const well = el("div", { class: "sp-well" });
  const root = el(
    "div",
    { class: "sp-tray", role: "group", "aria-label": t("board"), dir: "ltr" },
    well,
  );
  const pad = ui.arrowPad(
    { up: t("mvUp"), down: t("mvDown"), left: t("mvLeft"), right: t("mvRight") },
    (direction) => moves.step(clockwise(direction)),
  );
  let tray: Tray;
  let buttons: HTMLElement[] = []; // indexed by the cell where each tile belongs

  function makeTile(home: number): HTMLElement {
    const { n } = tray;
    const wait = (((home % n) + Math.floor(home / n)) * (WIN_MS - SHINE_MS)) / (2 * n - 2);
    // a screen reader clicks without a pointer
    const onclick = ({ detail }: MouseEvent) =>
      detail === 0 && moves.tap(tray.tiles.indexOf(home + 1));
    return el(
      "button",
      {
        class: "sp-tile",
        type: "button",
        tabindex: "-1",
        style: { "--wait": `${Math.round(wait)}ms` },
        onclick,
      },
      el("span", { class: "sp-face", text: num(home + 1) }),
    );
  }

  function show(next: Tray): void {
    tray = next;
    buttons = tray.tiles.slice(1).map((_, home) => makeTile(home));
    root.style.setProperty("--n", String(tray.n));
    draw(); // before they are on the page, or they would visibly slide to their cells
    well.textContent = "";
    well.append(...buttons);
  }

  function draw(): void {
    const { n, tiles, done } = tray;
    if (done) dropFocus();
    root.classList.toggle("sp-tray--done", done);
    root.classList.toggle("sp-tray--shine", done && !ui.reduceMotion());
    buttons.forEach((button, home) => {
      const cell = tiles.indexOf(home + 1);
      button.style.transform = `translate(${(cell % n) * 100}%, ${Math.floor(cell / n) * 100}%)`;
      button.classList.toggle("sp-tile--home", cell === home);
      button.setAttribute(
        "aria-label",
        t(cell === home ? "tileHome" : "tileN", { n: num(home + 1) }),
      );
    });
  }

  /** Selects the next tile by focusing it, so that a screen reader names it. */
  function pickAfter(tile: number): void {
    const order = tray.tiles.filter(Boolean);
    buttons[order[(order.indexOf(tile) + 1) % order.length] - 1].focus();
  }

  function step(direction: number): void {
    dropFocus();
    moves.step(direction);
  }

  function tap(cell: number): void {
    dropFocus();
    if (tray.tiles[cell]) moves.tap(cell);
  }

  function cellUnder({ clientX, clientY }: PointerEvent): number {
    const { n } = tray;
    const { left, top, width } = well.getBoundingClientRect();
    const [x, y] = [clientX - left, clientY - top].map((px) => Math.floor((px * n) / width));
    return Math.min(x, y) < 0 || Math.max(x, y) >= n ? -1 : y * n + x;
  }

  function useKey(event: KeyboardEvent): boolean {
    const picked = buttons.indexOf(event.target as HTMLElement) + 1; // 0 for none
    if (arrowNumber(event) >= 0) step(arrowNumber(event));
    else if (event.key === "Tab") pickAfter(picked);
    else if (isPress(event) && picked) moves.tap(tray.tiles.indexOf(picked));
    else return false;
    return true;
  }

  const swipes = readSwipes({
    area: root,
    distance: SWIPE_PX,
    measure: Math.hypot,
    acts: "lifted",
    // a primary pointer is the only one down: if another seems held, its release was missed
    onDown: ({ isPrimary }): boolean => isPrimary || !swipes.isHeld(),
    onSwipe: (direction) => step(clockwise(direction)),
    onTap: (down) => tap(cellUnder(down)),
  });
  for (const name of ["mousedown", "contextmenu"]) {
    root.addEventListener(name, (event) => event.preventDefault());
  }
  followSize(well, () => root.style.setProperty("--side", `${well.clientWidth}px`));
  return { root, pad, show, draw, useKey };
}
