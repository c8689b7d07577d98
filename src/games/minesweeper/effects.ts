import { Tavrin } from "../../core/tavrin";
import type { Board } from "./board";
import type { MinesGame } from "./game";

const MOST_POPS = 48; // the cells beyond them only change colour
const MOST_SPARKS = 10;
const COLORS = ["#F2B84B", "#E07A5F", "#6B5A4E", "#FFF1C9"];

/** Rows and columns from one cell to another. */
function distance({ spec }: MinesGame, from: number, to: number): [rows: number, cols: number] {
  const rows = Math.floor(to / spec.cols) - Math.floor(from / spec.cols);
  return [Math.abs(rows), Math.abs((to % spec.cols) - (from % spec.cols))];
}

/** Lets cells pop open one after another. */
export function popOpen(board: Board, opened: number[]): void {
  if (opened.length < 2 || Tavrin.ui.reduceMotion()) return;
  opened.slice(0, MOST_POPS).forEach((cell, i) => {
    board.move(cell, "pop", 9 * i);
  });
}

/** The mines go off, first the one that was hit, then the nearest. Tells how long it takes, in ms. */
export function blowUp(board: Board, game: MinesGame, hit: number): number {
  const { ui } = Tavrin;
  board.cell(hit).dataset.hit = "";
  ui.burst(board.cell(hit), { colors: COLORS, count: 28, speed: 320, ring: 28 });
  if (ui.reduceMotion()) return 0;

  const far = (cell: number) => distance(game, hit, cell).reduce((sum, way) => sum + way * way, 0);
  const others = game.mine
    .flatMap((isMine, cell) => (isMine && cell !== hit ? [cell] : []))
    .sort((a, b) => far(a) - far(b));
  const gap = Math.min(70, 900 / others.length);
  const turn = (i: number) => Math.round(160 + i * gap);
  const isSeen = board.seen();
  others.forEach((cell, i) => {
    if (!isSeen[cell]) return;
    board.move(cell, "blow", turn(i));
    if (i >= MOST_SPARKS) return;
    const node = board.cell(cell);
    setTimeout(() => {
      if (node.isConnected) ui.burst(node, { colors: COLORS, count: 8, speed: 170, size: 2.5 });
    }, turn(i));
  });
  return turn(others.length);
}

/** A wave runs over the cleared board, and the flags drop in. Tells how long it takes, in ms. */
export function sweep(board: Board, game: MinesGame, from: number): number {
  if (Tavrin.ui.reduceMotion()) return 0;
  const isSeen = board.seen();
  const delays = game.mine.map((isMine, cell) => {
    const delay = 40 * Math.min(16, Math.max(...distance(game, from, cell)));
    if (isSeen[cell]) board.move(cell, isMine ? "drop" : "wave", delay);
    return delay;
  });
  return Math.max(...delays) + 420;
}
