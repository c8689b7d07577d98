import { Tavrin } from "../core/tavrin";

const STEPS: Record<string, [columns: number, rows: number]> = {
  ArrowUp: [0, -1],
  ArrowDown: [0, 1],
  ArrowLeft: [-1, 0],
  ArrowRight: [1, 0],
};

export const isArrow = (event: KeyboardEvent): boolean => event.key in STEPS;

export interface CellGridOptions {
  /** Class of the board; its cells carry it with `__cell` behind it. */
  className: string;
  /** The board's accessible name. */
  label: string;
  onTap(cell: number): void;
  /** The focus went to another cell. */
  onFocus?(cell: number): void;
}

/**
 * A square board of buttons. One cell, the focus cell, is in the Tab order, and the arrow keys go
 * from there, always as the board looks on screen: it lies from left to right in every language.
 */
export function makeCellGrid({ className, label, onTap, onFocus }: CellGridOptions) {
  const { el } = Tavrin;
  const root = el("div", { class: className, role: "group", "aria-label": label, dir: "ltr" });
  let side = 0;
  let focus = 0;
  let cells: HTMLButtonElement[] = [];

  /** Makes the cells anew. */
  function build(n: number, focusCell: number): void {
    side = n;
    root.textContent = "";
    root.style.setProperty("--n", String(n));
    cells = Array.from({ length: n * n }, (_, i) =>
      root.appendChild(
        el("button", { class: `${className}__cell`, type: "button", onclick: () => onTap(i) }),
      ),
    );
    setFocus(focusCell);
  }

  /** Makes a cell the focus cell; the page's focus stays where it is. */
  function setFocus(cell: number): void {
    focus = cell;
    cells.forEach((node, i) => {
      node.tabIndex = i === cell ? 0 : -1;
    });
  }

  /** Puts the page's focus on the focus cell. */
  const takeFocus = () => cells[focus]?.focus();

  function move(event: KeyboardEvent): void {
    const [columns, rows] = STEPS[event.key];
    const column = Tavrin.clamp((focus % side) + columns, 0, side - 1);
    const row = Tavrin.clamp(Math.floor(focus / side) + rows, 0, side - 1);
    setFocus(row * side + column);
    takeFocus();
    onFocus?.(focus);
  }

  root.addEventListener("keydown", (event) => {
    if (!isArrow(event) || event.ctrlKey || event.metaKey || event.altKey) return;
    event.preventDefault();
    move(event);
  });

  return {
    root,
    build,
    setFocus,
    takeFocus,
    /** The cells, row by row. */
    cells: () => cells,
    /** A cell's row and column as texts name them. */
    place: (cell: number) => ({
      r: Tavrin.num(Math.floor(cell / side) + 1),
      c: Tavrin.num((cell % side) + 1),
    }),
    focusCell: () => focus,
    hasFocus: () => root.contains(document.activeElement),
  };
}

export type CellGrid = ReturnType<typeof makeCellGrid>;
