import { Tavrin } from "../../core/tavrin";
import type { PageText } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import { CENTRE } from "./arrows";
import { type CagePiece, cageLines } from "./cage-lines";
import type { Cage } from "./cages";
import type { SudokuGame } from "./game";
import { arePeers, boxOf, CELLS, type Clashes, columnOf, rowOf } from "./grid";
import type { texts } from "./texts";

export type Text = PageText<keyof (typeof texts)["en"]>;

/** How to show the board. */
export interface BoardLook {
  selected: number; // a cell, -1 for none
  shadesPeers: boolean; // whether to shade the row, column and box of the selected cell
  clashes: Clashes; // cells shown as errors
  notesOf(cell: number): number[];
}

const RIPPLE_MS = 900;
const RIPPLE_STEP_MS = 35; // from one ring of cells to the next

/** The board of 81 cells. Its columns follow the direction of the page's language. */
export function makeBoard(t: Text, onPick: (cell: number) => void) {
  const { el, num } = Tavrin;
  const cells = Array.from({ length: CELLS }, (_, cell) =>
    el("button", { class: "sd-cell", type: "button", onclick: () => onPick(cell) }),
  );
  const lines = ["down-1", "down-2", "across-1", "across-2"].map((name) =>
    el("i", { class: `sd-line sd-line--${name}` }),
  );
  const root = el("div", { class: "sd-board", role: "group", "aria-label": "جدول سودوکو" }, [
    ...cells,
    ...lines,
  ]);
  const shown: string[] = []; // the current markup of each cell
  let painted: SudokuGame | null = null;
  let cages: Cage[] | undefined;
  let cageMarkup: string[] = [];

  function followCages(next: Cage[] | undefined): void {
    if (next === cages) return;
    cages = next;
    cageMarkup = next ? markCages(next) : [];
    root.classList.toggle("sd-board--killer", next !== undefined);
  }

  function markCages(list: Cage[]): string[] {
    const markup = cageLines(list).map((pieces) => pieces.map(pieceMarkup).join(""));
    for (const { cells, sum } of list) markup[cells[0]] += `<i class="sd-sum">${num(sum)}</i>`;
    return markup;
  }

  function notesMarkup(notes: number[], value: number): string {
    const places = Array.from({ length: 9 }, (_, i) => {
      const digit = i + 1;
      if (!notes.includes(digit)) return "<i></i>";
      return `<i${digit === value ? ' class="sd-note--on"' : ""}>${num(digit)}</i>`;
    });
    return `<span class="sd-notes">${places.join("")}</span>`;
  }

  function paint(game: SudokuGame, look: BoardLook): void {
    followCages(game.cages);
    const { selected } = look;
    const value = game.grid[selected] ?? 0;
    const tabStop = selected < 0 ? CENTRE : selected;
    const shadesPeers = look.shadesPeers && selected >= 0;
    const isSame = game === painted;
    painted = game;
    cells.forEach((node, cell) => {
      const digit = game.grid[cell];
      const notes = digit ? [] : look.notesOf(cell);
      let classes = "sd-cell";
      if (game.puzzle[cell]) classes += " sd-cell--given";
      else if (game.hinted[cell]) classes += " sd-cell--hint";
      if (shadesPeers && arePeers(cell, selected)) classes += " sd-cell--peer";
      if (value && digit === value && cell !== selected) classes += " sd-cell--same";
      if (cell === selected) classes += " sd-cell--on";
      if (look.clashes[cell]) classes += " sd-cell--bad";
      // keeps the game's running animations
      if (isSame && node.className.includes("sd-cell--done")) classes += " sd-cell--done";
      if (isSame && node.className.includes("tv-shake")) classes += " tv-shake";
      node.className = classes;
      node.tabIndex = cell === tabStop ? 0 : -1;
      const text = digit ? num(digit) : notes.length && notesMarkup(notes, value);
      const markup = `${cageMarkup[cell] ?? ""}${text || ""}`;
      if (shown[cell] === markup) return;
      if (markup.includes("<")) node.innerHTML = markup;
      else node.textContent = markup; // enough for most cells, and far faster
      shown[cell] = markup;
      const place = t("cellN", { r: num(rowOf(cell) + 1), c: num(columnOf(cell) + 1) });
      node.setAttribute("aria-label", facts(place, digit > 0 && num(digit)));
    });
  }

  /**
   * Runs a wave from a cell over the row, column and box that its digit has completed, if any. Returns
   * how long that takes, in ms.
   */
  function ripple({ grid, solution }: SudokuGame, from: number): number {
    if (Tavrin.ui.reduceMotion()) return 0;
    const complete = [rowOf, columnOf, boxOf].filter((unitOf) =>
      grid.every((digit, cell) => unitOf(cell) !== unitOf(from) || digit === solution[cell]),
    );
    if (complete.length === 0) return 0;
    const wave = cells
      .map((node, cell) => ({ node, cell }))
      .filter(({ cell }) => complete.some((unitOf) => unitOf(cell) === unitOf(from)));
    for (const { node } of wave) node.classList.remove("sd-cell--done");
    void root.offsetWidth; // forces a layout, or cells still in the last wave wouldn't restart
    for (const { node, cell } of wave) {
      const rings = Math.abs(rowOf(cell) - rowOf(from)) + Math.abs(columnOf(cell) - columnOf(from));
      node.style.setProperty("--wait", `${rings * RIPPLE_STEP_MS}ms`);
      node.classList.add("sd-cell--done");
    }
    return RIPPLE_MS;
  }

  root.addEventListener("animationend", ({ target }) => {
    if (target instanceof Element) target.classList.remove("sd-cell--done");
  });

  /** Moves the page's focus too if it is on the board, as Space and Enter press the focused cell. */
  function moveFocus(cell: number): void {
    if (root.contains(document.activeElement)) cells[cell].focus();
  }

  const shake = (cell: number) => Tavrin.ui.shake(cells[cell]);

  return { root, paint, ripple, shake, moveFocus };
}

/** A dotted line on one side of a cell. Old web views only support left and right, not start. */
function pieceMarkup({ side, from, to }: CagePiece): string {
  const [start, end] = Tavrin.isRtl() ? ["right", "left"] : ["left", "right"];
  const isAcross = side === "top" || side === "bottom";
  const place = { top: "top", bottom: "bottom", start, end }[side];
  const [first, last] = isAcross ? [start, end] : ["top", "bottom"];
  const look = isAcross ? "sd-cage" : "sd-cage sd-cage--down";
  return `<i class="${look}" style="${place}:3px;${first}:${from}px;${last}:${to}px"></i>`;
}
