import { Tavrin } from "../../core/tavrin";
import { onPress } from "../../game-kit/input/long-press";
import type { PageText } from "../../game-kit/page/page";
import type { MinesGame } from "./game";
import type { texts } from "./texts";

export type Text = PageText<keyof (typeof texts)["en"]>;

export interface BoardOptions {
  t: Text;
  name: string;
  onTap(cell: number): void;
  /** Called on a long press or a right click. */
  onHold(cell: number): void;
}

/** A cell's animation: it opens, its flag drops in, its mine goes off, or the winning wave passes. */
type Motion = "pop" | "drop" | "blow" | "wave";

/** What a cell shows: its number if it is open, or else one of these. */
type Content = number | keyof typeof NAMES;

const NAMES = { closed: "stClosed", flag: "stFlag", mine: "stMine" } as const;
const RING_MS = 1400;

/**
 * The board: rows of buttons, in the reading direction of the page. A cell keeps its button for the
 * whole game, so that updates never replace the button under a finger.
 */
export function makeBoard({ t, name, onTap, onHold }: BoardOptions) {
  const { el, icon, num } = Tavrin;
  const root = el("div", { class: "ms-board", role: "grid", "aria-label": name });
  // the second tap of a double tap would remove the flag again, or open the cells around the one that
  // the first tap has opened
  root.toggleAttribute("data-once", true);
  const ringed = new Set<number>();
  let game: MinesGame;
  let cells: HTMLButtonElement[] = [];
  let shown: { look: string; content: Content }[] = [];
  let cursor = 0;
  let isChosen = false; // whether the player has tapped the cursor's cell or moved onto it

  /** Shows a game from its start or from where it was left. */
  function show(next: MinesGame): void {
    game = next;
    const { rows, cols } = game.spec;
    cells = game.mine.map((_, cell) => makeCell(cell));
    shown = [];
    cursor = 0;
    isChosen = false;
    ringed.clear();
    root.textContent = "";
    root.style.setProperty("--cols", String(cols));
    for (let row = 0; row < rows; row++) {
      const line = cells.slice(row * cols, (row + 1) * cols);
      root.append(el("div", { class: "ms-row", role: "row" }, line));
    }
    paint();
  }

  function makeCell(cell: number): HTMLButtonElement {
    const node = el("button", { type: "button", role: "gridcell" });
    const tap = () => onTap(cell);
    const hold = () => onHold(cell);
    onPress(node, tap, hold);
    return node;
  }

  /** The class names for a cell's state, and its content. */
  function stateOf(cell: number): [classes: string, content: Content] {
    const { mine, num, revealed, flagged, done } = game;
    if (revealed[cell] && mine[cell]) return ["ms-cell--open ms-cell--mine", "mine"];
    if (revealed[cell]) return [`ms-cell--open ms-n${num[cell]}`, num[cell]];
    if (!flagged[cell]) return ["", "closed"];
    return [`ms-cell--flag${done && !mine[cell] ? " ms-cell--wrong" : ""}`, "flag"];
  }

  /** Updates a cell's button where it has changed. */
  function update(cell: number): void {
    const node = cells[cell];
    const old = shown[cell];
    const [classes, content] = stateOf(cell);
    const look = [
      "ms-cell",
      classes,
      ringed.has(cell) && "ms-cell--hint",
      cell === cursor && "ms-cell--cursor",
    ]
      .filter(Boolean)
      .join(" ");
    if (look !== old?.look) {
      node.className = look;
      node.tabIndex = cell === cursor ? 0 : -1;
    }
    if (content !== old?.content) fill(node, content);
    shown[cell] = { look, content };
  }

  function paint(): void {
    for (let cell = 0; cell < cells.length; cell++) update(cell);
  }

  function fill(node: HTMLElement, content: Content): void {
    if (typeof content === "number") {
      node.textContent = content ? num(content) : "";
      node.removeAttribute("aria-label");
      return;
    }
    node.textContent = "";
    node.setAttribute("aria-label", t(NAMES[content]));
    if (content !== "closed") node.append(icon(content));
  }

  /** Sets the cell that keys act on. It is the only one in the Tab order. */
  function setCursor(cell: number): void {
    const old = cursor;
    cursor = cell;
    isChosen = true;
    update(old);
    update(cell);
  }

  root.addEventListener("focusin", ({ target }) => {
    const cell = cells.indexOf(target as HTMLButtonElement);
    if (cell >= 0) setCursor(cell);
  });

  root.addEventListener("animationend", ({ target }) => {
    if (!(target instanceof Element)) return;
    target.closest("[data-move]")?.removeAttribute("data-move");
  });

  return {
    root,
    show,
    paint,
    setCursor,
    cursor: () => cursor,
    isChosen: () => isChosen,

    /** Gives a cell the focus, which also scrolls it into view. */
    focus: (cell: number): void => cells[cell].focus(),

    bringIntoView(cell: number): void {
      const behavior = Tavrin.ui.reduceMotion() ? "auto" : "smooth";
      cells[cell].scrollIntoView({ block: "nearest", inline: "nearest", behavior });
    },

    cell: (cell: number): HTMLElement => cells[cell],

    /** Returns for each cell whether it is visible in the frame now. */
    seen(): boolean[] {
      const frame = (root.parentElement ?? root).getBoundingClientRect();
      return cells.map((node) => {
        const { left, right, top, bottom } = node.getBoundingClientRect();
        const isBeside = right < frame.left || left > frame.right;
        return !isBeside && bottom > frame.top && top < frame.bottom;
      });
    },

    /** Animates a cell after a delay, in ms. */
    move(cell: number, motion: Motion, delay: number): void {
      cells[cell].dataset.move = motion;
      cells[cell].style.setProperty("--wait", `${delay}ms`);
    },

    /** Draws a ring around a cell for a moment. */
    ring(cell: number): void {
      const node = cells[cell];
      ringed.add(cell);
      update(cell);
      setTimeout(() => {
        if (cells[cell] !== node) return;
        ringed.delete(cell);
        update(cell);
      }, RING_MS);
    },
  };
}

export type Board = ReturnType<typeof makeBoard>;
