import { Tavrin } from "../../core/tavrin";
import type { Board } from "./board";
import type { MinesGame } from "./game";

const MAX_POPS = 48; // any further cells only change colour
const MAX_SPARKS = 10;
const COLORS = ["#F2B84B", "#E07A5F", "#6B5A4E", "#FFF1C9"];

/** The distance between two cells, in rows and columns. */
function distance({ spec }: MinesGame, from: number, to: number): [rows: number, cols: number] {
  const rows = Math.floor(to / spec.cols) - Math.floor(from / spec.cols);
  return [Math.abs(rows), Math.abs((to % spec.cols) - (from % spec.cols))];
}

/** Makes cells pop open one after another. */
export function popOpen(board: Board, opened: number[]): void {
  if (opened.length < 2 || Tavrin.ui.reduceMotion()) return;
  opened.slice(0, MAX_POPS).forEach((cell, i) => {
    board.move(cell, "pop", 9 * i);
  });
}

/** Makes the mines go off, starting from the one that was hit. Returns how long that takes, in ms. */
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
    if (i >= MAX_SPARKS) return;
    const node = board.cell(cell);
    setTimeout(() => {
      if (node.isConnected) ui.burst(node, { colors: COLORS, count: 8, speed: 170, size: 2.5 });
    }, turn(i));
  });
  return turn(others.length);
}

/** Runs a wave over the cleared board while flags drop in. Returns how long that takes, in ms. */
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
