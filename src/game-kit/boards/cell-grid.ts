import { Tavrin } from "../../core/tavrin";
import { arrowTarget, isArrow } from "../input/arrows";
import { onPress } from "../input/long-press";
import { isPress } from "../input/press-key";
import { facts } from "../panels/facts";

export interface CellGridOptions {
  /** The prefix of the game's own classes, `<prefix>-board` and `<prefix>-cell`. */
  prefix: string;
  /** The board's accessible name. */
  name: string;
  /** A cell's accessible name. Its row and column are passed as text. */
  cellName(place: { r: string; c: string }, cell: number): string;
  /** The direction of its rows, "ltr" by default. Some boards follow the page's direction. */
  dir?: string;
  /** Makes the head of a row or column. `line` counts the rows first, then the columns. */
  makeHead?(line: number): HTMLElement;
  onTap(cell: number): void;
  /** A long press or a right click. */
  onHold?(cell: number): void;
}

/**
 * A square board of buttons. Only one cell, the focus cell, is in the Tab order. The arrow keys
 * move it, in the directions that the player sees.
 */
export function makeCellGrid(options: CellGridOptions) {
  const { el, num } = Tavrin;
  const { prefix, onTap, onHold, makeHead, dir = "ltr" } = options;
  const root = el("div", {
    class: `tv-cells ${prefix}-board`,
    role: "group",
    "aria-label": options.name,
    dir,
  });
  let side = 0;
  let focus = 0;
  let cells: HTMLButtonElement[] = [];
  let heads: HTMLElement[] = [];

  /** Replaces all cells. */
  function build(n: number, focusCell: number): void {
    side = n;
    root.textContent = "";
    root.dataset.n = String(n);
    root.style.setProperty("--n", String(makeHead ? n + 1 : n));
    cells = Array.from({ length: n * n }, (_, i) => makeCell(i));
    heads = makeHead ? Array.from({ length: 2 * n }, (_, line) => makeHead(line)) : [];
    if (makeHead) root.append(el("span"), ...heads.slice(n));
    for (let row = 0; row < n; row++) {
      if (makeHead) root.append(heads[row]);
      root.append(...cells.slice(row * n, (row + 1) * n));
    }
    setFocus(focusCell);
  }

  function makeCell(i: number): HTMLButtonElement {
    const cell = el("button", { class: `tv-cell ${prefix}-cell`, type: "button", tabindex: "-1" });
    const press = () => onTap(i);
    if (onHold) onPress(cell, press, () => onHold(i));
    else cell.addEventListener("click", press);
    return cell;
  }

  const hasFocus = () => root.contains(document.activeElement);

  /** Moves the page's focus to the focus cell. */
  const takeFocus = () => cells[focus]?.focus();

  /** Makes a cell the focus cell. If the page's focus is on the board, it moves there, too. */
  function setFocus(cell: number): void {
    if (cells[focus]) cells[focus].tabIndex = -1;
    focus = cell;
    cells[focus].tabIndex = 0;
    if (hasFocus()) takeFocus();
  }

  root.addEventListener("focusin", ({ target }) => {
    const cell = cells.indexOf(target as HTMLButtonElement);
    if (cell >= 0) setFocus(cell);
  });
  root.addEventListener("keydown", (event) => {
    if (event.ctrlKey || event.metaKey || event.altKey) return;
    if (isArrow(event)) setFocus(arrowTarget(event, focus, side, { dir }));
    else if (!isPress(event)) return;
    else if (!event.repeat) onTap(focus); // a held key presses once
    event.preventDefault();
  });
  // some browsers click when the key is released
  root.addEventListener("keyup", (event) => isPress(event) && event.preventDefault());

  return {
    root,
    build,
    setFocus,
    takeFocus,
    /** The cells, row by row. */
    cells: () => cells,
    /** The heads of the rows, then those of the columns. */
    heads: () => heads,
    /** Tells screen readers where a cell is and what it contains. */
    describe(cell: number, ...state: string[]): void {
      const r = num(Math.floor(cell / side) + 1);
      const c = num((cell % side) + 1);
      cells[cell].setAttribute("aria-label", facts(options.cellName({ r, c }, cell), ...state));
    },
    focusCell: () => focus,
    hasFocus,
  };
}

export type CellGrid = ReturnType<typeof makeCellGrid>;
