import { Tavrin } from "../../core/tavrin";
import { refill } from "../../game-kit/input/focus";
import { followPieces, type PieceBoard } from "../../game-kit/input/piece-press";
import { EMPTY, FILES, file, RANKS, rank, sideOf } from "./board";
import { glyphSvg, linesSvg } from "./drawings";
import type { XiangqiState } from "./state";

/** A press farther than this from every intersection, in cells, hits none. */
const REACH = 0.66;
const FADE_MS = 220;

/** What the player is about to do. */
export interface Marks {
  sel: number; // the selected cell, or -1
  targets: number[];
  cursor: number;
  kbOn: boolean; // whether the cursor is shown
}

/** The board. Everything on it is sized relative to a cell, so it adapts to any size. */
export function makeBoardView(name: string, hand: Omit<PieceBoard, "cellAt">) {
  const { el } = Tavrin;
  const pieces = el("div", { class: "xq-pieces" });
  const marks = el("div", { class: "xq-marks" });
  const grid = el("div", { class: "xq-grid", "aria-hidden": "true", html: linesSvg() }, [
    pieces,
    marks,
  ]);
  const root = el(
    "div",
    { class: "xq-board", role: "application", tabindex: "0", "aria-label": name, dir: "ltr" },
    grid,
  );
  const nodes = new Map<string, HTMLElement>(); // by piece id: a move slides the same element

  function place(node: HTMLElement, cell: number): HTMLElement {
    node.style.transform = `translate(${file(cell) * 100}%, ${rank(cell) * 100}%)`;
    return node;
  }

  function makePiece(id: string, letter: string): HTMLElement {
    const look = `xq-spot xq-piece xq-piece--${sideOf(letter)}`;
    const disc = el("div", { class: "xq-disc", html: glyphSvg(letter) });
    const node = pieces.appendChild(el("div", { class: look, dataset: { id } }, disc));
    nodes.set(id, node);
    return node;
  }

  function renderBoard({ board, u, hist }: XiangqiState, sel: number): void {
    u.forEach((id, cell) => {
      if (!id) return;
      const node = place(nodes.get(id) ?? makePiece(id, board[cell]), cell);
      node.classList.toggle("xq-piece--sel", cell === sel);
      node.classList.toggle("xq-piece--moved", cell === hist[hist.length - 1]?.to);
    });
    for (const [id, node] of nodes) {
      if (u.includes(id)) continue;
      nodes.delete(id);
      node.classList.add("xq-gone");
      setTimeout(() => node.remove(), FADE_MS);
    }
  }

  function renderMarks({ board, hist }: XiangqiState, { sel, targets, cursor, kbOn }: Marks): void {
    const mark = (look: string, cell: number) =>
      place(
        el("div", { class: `xq-spot ${look}${board[cell] === EMPTY ? "" : " xq-around"}` }),
        cell,
      );
    const last = hist.slice(-1).flatMap(({ from, to }) => [from, to]);
    const dashed = [sel, ...last].filter((cell) => cell >= 0 && !targets.includes(cell));
    refill(marks, [
      ...dashed.map((cell) => mark("xq-lastmark", cell)),
      ...targets.map((cell) => mark(board[cell] === EMPTY ? "xq-dot" : "xq-dot xq-dot--cap", cell)),
      kbOn && mark("xq-cursor", cursor),
    ]);
  }

  /** The cell under a pointer, or -1. */
  function cellAt({ clientX, clientY }: MouseEvent): number {
    const { left, top, width, height } = grid.getBoundingClientRect();
    const x = ((clientX - left) / width) * (FILES - 1);
    const y = ((clientY - top) / height) * (RANKS - 1);
    const f = Math.round(x);
    const r = Math.round(y);
    const isInside = f >= 0 && f < FILES && r >= 0 && r < RANKS;
    return isInside && Math.hypot(x - f, y - r) <= REACH ? r * FILES + f : -1;
  }

  followPieces(root, { cellAt, ...hand });

  return {
    root,
    render(state: XiangqiState, shown: Marks, isFaceToFace: boolean): void {
      root.classList.toggle("xq-face", isFaceToFace);
      renderBoard(state, shown.sel);
      renderMarks(state, shown);
    },
    /** Must be called before another game is shown, so that its pieces don't slide into place. */
    clear(): void {
      pieces.textContent = "";
      nodes.clear();
    },
  };
}
