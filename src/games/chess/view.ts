import { Tavrin } from "../../core/tavrin";
import type { Box } from "../../core/ui/flights";
import type { ChessEngine } from "./engine";
import type { Move } from "./moves";
import { pieceSvg } from "./pieces";
import type { Scene } from "./play";
import { colorOf, columnOf, isDark, letterOf, rowOf, sqName } from "./position";

export const SLIDE_MS = 200;
const PIECE_SIZE = 0.88; // as a fraction of its square

/** Where the keyboard cursor starts on the screen: e2, seen from white's side. */
export const FIRST_PLACE = 52;

/** What the player is about to do. */
export interface Marks {
  sel: number; // the selected square; -1 for none
  targets: Move[];
  cur: number; // the keyboard cursor's place on the screen; -1 for none
}

/** The board. Its 64 buttons stay in place; turning the board changes which squares they show. */
export function makeBoardView(engine: ChessEngine, name: string) {
  const { el, ui } = Tavrin;
  const squares = Array.from({ length: 64 }, (_, v) =>
    el("button", { class: "cs-sq", type: "button", role: "gridcell", dataset: { v, once: "" } }),
  );
  const rows = Array.from({ length: 8 }, (_, row) =>
    el("div", { class: "cs-rank", role: "row" }, squares.slice(row * 8, row * 8 + 8)),
  );
  const root = el("div", { class: "cs-board", role: "grid", "aria-label": name, dir: "ltr" }, rows);
  const contents: string[] = [];
  let shown: Scene | null = null;

  /** Converts a place on the screen to its square, or a square to its place. */
  const sqAt = (v: number) => (shown?.flipped ? 63 - v : v);
  const drawing = (letter: string) =>
    pieceSvg(letter, shown?.faceToFace && colorOf(letter) === "b");

  function contentOf(v: number, letter: string, targets: Move[]): string {
    const square = sqAt(v);
    const [file, rank] = sqName(square);
    const target = targets.find(({ to }) => to === square);
    return [
      letter && `<span class="cs-piece">${drawing(letter)}</span>`,
      target && `<i class="${target.captured ? "cs-ring" : "cs-dot"}"></i>`,
      columnOf(v) === 7 && `<i class="cs-coord cs-coord--r">${rank}</i>`,
      rowOf(v) === 7 && `<i class="cs-coord cs-coord--f">${file}</i>`,
    ]
      .filter(Boolean)
      .join("");
  }

  function paint(scene: Scene, { sel, targets, cur }: Marks): void {
    const { position, lastMove } = scene;
    const before = shown;
    shown = scene;
    if (before?.flipped !== scene.flipped) contents.length = 0; // what still moved was elsewhere
    const isChecked = scene.showsCheck && engine.inCheck(position);
    const checked = isChecked ? position.board.indexOf(letterOf("k", position.turn)) : -1;
    squares.forEach((button, v) => {
      const square = sqAt(v);
      const letter = position.board[square];
      const { classList } = button;
      classList.toggle("cs-sq--d", isDark(square));
      classList.toggle("cs-sq--last", square === lastMove?.from || square === lastMove?.to);
      classList.toggle("cs-sq--sel", square === sel);
      classList.toggle("cs-sq--check", square === checked);
      classList.toggle("cs-sq--cur", v === cur);
      button.tabIndex = v === (cur < 0 ? FIRST_PLACE : cur) ? 0 : -1;
      button.setAttribute("aria-label", `${sqName(square)} ${letter}`.trim());
      const content = contentOf(v, letter, targets);
      if (content !== contents[v]) button.innerHTML = content;
      contents[v] = content;
    });
    if (lastMove && before?.sans.length === scene.sans.length - 1) slide(before, lastMove);
  }

  /** Returns the box of a square's piece in the window. */
  function innerBox(square: number): Box {
    const { left, top, width, height } = squares[sqAt(square)].getBoundingClientRect();
    const rim = (1 - PIECE_SIZE) / 2;
    return {
      left: left + width * rim,
      top: top + height * rim,
      width: width * PIECE_SIZE,
      height: height * PIECE_SIZE,
    };
  }

  function slide({ position: { board } }: Scene, move: Pick<Move, "from" | "to">): void {
    if (ui.reduceMotion()) return;
    if (board[move.to]) fade(move.to, board[move.to]);
    const isCastling =
      board[move.from].toLowerCase() === "k" && Math.abs(move.to - move.from) === 2;
    for (const { from, to } of isCastling ? [move, engine.castlingRook(move)] : [move]) {
      const piece = Tavrin.$(".cs-piece", squares[sqAt(to)]);
      piece?.classList.add("cs-piece--moved");
      ui.fly(piece, innerBox(from), { ms: SLIDE_MS });
    }
  }

  /** Fades out a captured piece under the one that takes its place. */
  function fade(square: number, letter: string): void {
    const copy = el("span", { class: "cs-gone", html: drawing(letter) });
    copy.addEventListener("animationend", () => copy.remove());
    squares[sqAt(square)].append(copy);
  }

  /** Returns the square that an element belongs to; -1 for none. */
  function squareOf(node: EventTarget | null): number {
    const v = node instanceof Node ? squares.findIndex((button) => button.contains(node)) : -1;
    return v < 0 ? -1 : sqAt(v);
  }

  return { root, paint, sqAt, squareOf, focus: (v: number) => squares[v].focus() };
}

export type BoardView = ReturnType<typeof makeBoardView>;
