/*
 * Paints one frame of the board on a canvas, from the geometry and a description of what to show.
 * The clue areas and clues use the coordinates of the whole board; after that the origin moves to
 * the grid's corner, and the remaining painters count from there. They run from back to front:
 * ground, cells, flashes, lines, cursor. No state is kept between calls, and animations follow
 * from the current time, so a moving picture needs repeated calls.
 */
import { Tavrin } from "../../core/tavrin";
import { colorReader } from "../../game-kit/boards/page-colors";
import type { Clue } from "./clues";
import { type Effects, FLASH_MS, POP_MS, popScale } from "./effects";
import type { LinesDone, NonogramState } from "./engine";
import { type Geometry, shownClue } from "./geometry";
import { FILL, MARK } from "./strokes";

type Pen = CanvasRenderingContext2D;

export interface BoardPicture {
  game: NonogramState;
  done: LinesDone;
  /** The colour of a cell in the finished picture; null while the puzzle is played. */
  solvedColour: ((cell: number) => string) | null;
  cursor: number | null; // its cell; null if hidden
  /**
   * The start times of the animations, measured on the clock of `performance.now()`.
   */
  effects: Pick<Effects, "pops" | "flashes">;
}

/** The page's colours, which depend on the theme. */
function readColors() {
  const read = colorReader();
  return {
    surface: read("--c-surface"),
    surface2: read("--c-surface-2"),
    line: read("--c-line"),
    text: read("--c-text"),
    faint: read("--c-text-faint"),
    dim: read("--c-text-dim"),
    game: read("--game") || "#4FA3A5",
    soft: read("--game-soft") || "#DDF0F0",
  };
}

type Colors = ReturnType<typeof readColors>;

/** The font of the clue numbers. */
export const clueFont = (f: number): string =>
  `bold ${f}px ${getComputedStyle(document.body).fontFamily || "system-ui, sans-serif"}`;

/** Draws the whole board, with its top left corner at the origin. */
export function paintBoard(pen: Pen, board: Geometry, picture: BoardPicture): void {
  // Read again for each frame, so a change of theme shows in the next one.
  const colors = readColors();
  pen.clearRect(0, 0, board.W, board.H);
  paintClueAreas(pen, board, picture, colors);
  paintClues(pen, board, picture, colors);
  // Paired with the `restore` at the end. Without it, the shift of the origin would add up from
  // frame to frame.
  pen.save();
  pen.translate(board.gx, board.gy);
  paintGround(pen, board, picture, colors);
  picture.game.cells.forEach((code, cell) => {
    if (code === FILL) paintFilled(pen, board, cell, picture, colors);
    else if (code === MARK && !picture.solvedColour) paintCross(pen, board, cell, colors);
  });
  paintFlashes(pen, board, picture, colors);
  paintLines(pen, board, colors);
  if (picture.cursor !== null) paintCursor(pen, board, picture.cursor, colors);
  pen.restore();
}

function paintClueAreas(
  pen: Pen,
  { n, s, gx, gy }: Geometry,
  { cursor }: BoardPicture,
  { surface2, soft }: Colors,
): void {
  pen.fillStyle = surface2;
  Tavrin.rrect(pen, 0, gy, gx - 2, n * s, 8);
  pen.fill();
  Tavrin.rrect(pen, gx, 0, n * s, gy - 2, 8);
  pen.fill();
  // The cursor's row and column are also tinted beside their clues. With `n` = 10, cell 23 tints
  // the strip of row 2 on the left and that of column 3 at the top.
  if (cursor === null) return;
  pen.fillStyle = soft;
  pen.fillRect(0, gy + Math.floor(cursor / n) * s, gx - 2, s);
  pen.fillRect(gx + (cursor % n) * s, 0, s, gy - 2);
}

function paintClues(
  pen: Pen,
  { s, f, gap, lineH, gx, gy }: Geometry,
  { game, done }: BoardPicture,
  { text, faint }: Colors,
): void {
  /** Writes a clue from its last number, the one nearest the grid, to its first. */
  const write = (clue: Clue, isDone: boolean, put: (number: string, k: number) => void) => {
    pen.fillStyle = isDone ? faint : text;
    // For the clue 3, 1 this puts "1" with `k` = 0, then "3" with `k` = 1. Clues of any length
    // thus line up at the grid and grow away from it.
    const runs = shownClue(clue);
    for (let k = 0; k < runs.length; k++) put(Tavrin.num(runs[runs.length - 1 - k]), k);
  };
  pen.font = clueFont(f);
  pen.textBaseline = "middle";

  pen.textAlign = "right";
  game.rows.forEach((clue, r) => {
    // The right edge of the next number. It moves left by the measured width and the gap, so a
    // number of two digits takes the room it needs. The font must be set by then, as the
    // measurement depends on it.
    let x = gx - Math.round(0.45 * f);
    write(clue, done.rows[r], (number) => {
      pen.fillText(number, x, gy + (r + 0.5) * s + 1);
      x -= pen.measureText(number).width + gap;
    });
  });

  pen.textAlign = "center";
  // The middle of the lowest number. With `gy` = 100, `f` = 16 and `lineH` = 20 it is 100 - 4 - 10
  // + 1 = 87, and the number above it is at 67.
  const last = gy - Math.round(0.25 * f) - lineH / 2 + 1;
  game.cols.forEach((clue, c) => {
    write(clue, done.cols[c], (number, k) => {
      pen.fillText(number, gx + (c + 0.5) * s, last - k * lineH);
    });
  });
}

function paintGround(
  pen: Pen,
  { n, s }: Geometry,
  { cursor }: BoardPicture,
  { surface, soft }: Colors,
): void {
  pen.fillStyle = surface;
  pen.fillRect(0, 0, n * s, n * s);
  if (cursor === null) return;
  // The two bands overlap at the cursor, where the tint is applied twice and so looks stronger.
  // The alpha must return to 1, or the cells would be painted translucent too.
  pen.globalAlpha = 0.55;
  pen.fillStyle = soft;
  pen.fillRect(0, Math.floor(cursor / n) * s, n * s, s);
  pen.fillRect((cursor % n) * s, 0, s, n * s);
  pen.globalAlpha = 1;
}

function paintFilled(
  pen: Pen,
  { n, s }: Geometry,
  cell: number,
  { solvedColour, effects }: BoardPicture,
  { game }: Colors,
): void {
  // With `s` = 30, the padding is 2 and the full side 26. If `popScale` gives 0.5, the side is 13
  // and the edge 2 + 6.5 = 8.5, which keeps the square centred while it grows.
  const pad = Math.max(1, Math.round(0.06 * s));
  const full = s - 2 * pad;
  const t0 = effects.pops.get(cell);
  // A cell without a pop counts as finished. An entry whose time is up also draws at full size, so
  // it needn't be removed first.
  const k = t0 === undefined ? 1 : (performance.now() - t0) / POP_MS;
  const side = k < 1 ? full * popScale(k) : full;
  const edge = pad + (full - side) / 2;
  const x = (cell % n) * s + edge;
  const y = Math.floor(cell / n) * s + edge;
  Tavrin.rrect(pen, x, y, side, side, Math.max(1, 0.12 * s));
  pen.fillStyle = solvedColour ? solvedColour(cell) : game;
  pen.fill();
}

function paintCross(pen: Pen, { n, s }: Geometry, cell: number, { faint }: Colors): void {
  // The arms span the middle 40% of the cell. With `n` = 10 and `s` = 30, cell 23 gets x from 99
  // to 111 and y from 69 to 81.
  const [left, right] = [0.3, 0.7].map((part) => ((cell % n) + part) * s);
  const [top, bottom] = [0.3, 0.7].map((part) => (Math.floor(cell / n) + part) * s);
  pen.beginPath();
  pen.moveTo(left, top);
  pen.lineTo(right, bottom);
  pen.moveTo(right, top);
  pen.lineTo(left, bottom);
  pen.strokeStyle = faint;
  pen.lineWidth = Math.max(1.4, 0.08 * s);
  pen.lineCap = "round";
  pen.stroke();
}

function paintFlashes(
  pen: Pen,
  { n, s }: Geometry,
  { effects }: BoardPicture,
  { game }: Colors,
): void {
  pen.fillStyle = game;
  for (const { kind, i, t0 } of effects.flashes()) {
    const k = (performance.now() - t0) / FLASH_MS;
    // Past the end the sine would turn negative. A canvas ignores a negative alpha and would keep
    // the previous one.
    if (k >= 1) continue;
    // Rises from 0 to 0.3 halfway through and falls back to 0, so a flash neither starts nor ends
    // abruptly.
    pen.globalAlpha = 0.3 * Math.sin(Math.PI * k);
    if (kind === "r") pen.fillRect(0, i * s, n * s, s);
    else pen.fillRect(i * s, 0, s, n * s);
  }
  pen.globalAlpha = 1;
}

/** Draws the grid lines. Every fifth one is stronger, which makes counting easier. */
function paintLines(pen: Pen, { n, s }: Geometry, { line, dim }: Colors): void {
  // Collects the wanted lines in one path. As it is stroked once, crossings don't get darker when
  // the alpha is below 1. Counting up to and including `n` adds the far edges.
  const draw = (isWanted: (i: number) => boolean) => {
    pen.beginPath();
    for (let i = 0; i <= n; i++) {
      if (!isWanted(i)) continue;
      pen.moveTo(i * s, 0);
      pen.lineTo(i * s, n * s);
      pen.moveTo(0, i * s);
      pen.lineTo(n * s, i * s);
    }
    pen.stroke();
  };
  // `paintCross` may have left round caps, which would make the lines stick out of the grid.
  pen.lineCap = "butt";
  pen.lineWidth = 1;
  pen.strokeStyle = line;
  draw((i) => i % 5 !== 0);
  pen.lineWidth = 1.6;
  pen.strokeStyle = dim;
  pen.globalAlpha = 0.6;
  draw((i) => i % 5 === 0);
  pen.globalAlpha = 1;
}

function paintCursor(pen: Pen, { n, s }: Geometry, cell: number, { game }: Colors): void {
  pen.strokeStyle = game;
  pen.lineWidth = 2.5;
  pen.strokeRect((cell % n) * s + 1.5, Math.floor(cell / n) * s + 1.5, s - 3, s - 3);
}
