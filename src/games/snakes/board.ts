/*
 * Paints the snakes board and its tokens in units of squares, and tells other code where squares
 * and jumps lie. The engine supplies the layout and the jumps, so the picture can't disagree with
 * the rules. Board and tokens are painted separately, which lets the page keep the board in a
 * cache and repaint only the tokens. The page also builds a token's route from `centre` and
 * `lineFrom`.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { fillRounded, type Pen } from "../../game-kit/boards/shapes";
import {
  type BoardColors,
  paintToken,
  spreadTokens,
  writeNumber,
} from "../../game-kit/frames/race/race-art";
import { about } from "./about";
import { paintLadder, paintSnake } from "./art";
import type { SnakesEngine, SnakesState } from "./engine";
import { ladderLine, snakeLine } from "./lines";

/** In squares, like all sizes here. The strip below the grid is for tokens that haven't started. */
export const SIZE = { width: 10, height: 10.9 };

export function makePainter({ cell, END, LADDERS, SNAKES, JUMP }: SnakesEngine) {
  function centre(n: number): Point {
    // Square 0 has no cell in the grid. Its centre lies in the strip between y 10 and 10.9.
    if (n === 0) return { x: 0.5, y: 10.45 };
    const [column, row] = cell(n);
    return { x: column + 0.5, y: row + 0.5 };
  }

  /** The ladder or snake that begins on a square. */
  const lineFrom = (n: number) =>
    (n in LADDERS ? ladderLine : snakeLine)(centre(n), centre(JUMP[n]));

  function paintSquare(pen: Pen, n: number, colors: BoardColors, pixel: number): void {
    const [x, y] = cell(n);
    const checker = (x + y) % 2 === 1 ? Tavrin.alpha(about.color, 0.16) : colors.cell;
    pen.fillStyle = n === END ? about.color : checker;
    pen.fillRect(x, y, 1, 1);
    // Numbers are at least 8 CSS pixels high. With squares 25 pixels wide, `pixel` is 0.04 and the
    // size rises from 0.24 to 0.32; with `pixel` at 0 the plain sizes apply.
    const size = Math.max(8 * pixel, n === END ? 0.34 : 0.24);
    if (n === END) writeNumber(pen, n, centre(n), { size, color: "#FFFFFF", anchor: "middle" });
    else {
      const corner = { x: x + 0.08, y: y + 0.06 };
      writeNumber(pen, n, corner, { size, color: colors.dim, anchor: "corner" });
    }
  }

  /** Paints the board without tokens. `pixel` is the size of a CSS pixel, to keep numbers legible. */
  function paintBoard(pen: Pen, colors: BoardColors, pixel = 0): void {
    fillRounded(pen, colors.background, 0, 0, SIZE.width, SIZE.height, 0.3);
    // The order matters: squares, then the grid's border, then ladders, with snakes on top.
    for (let n = 1; n <= END; n++) paintSquare(pen, n, colors, pixel);
    pen.strokeStyle = colors.line;
    pen.lineWidth = Math.max(pixel, 1 / 30);
    pen.strokeRect(0, 0, 10, 10);
    for (const foot of Object.keys(LADDERS)) paintLadder(pen, lineFrom(Number(foot)));
    // Number-like keys come in ascending order, so the snake with the lowest head gets skin 0,
    // whatever order the engine lists them in.
    for (const [skin, head] of Object.keys(SNAKES).entries()) {
      paintSnake(pen, lineFrom(Number(head)), skin);
    }
  }

  /** `walker` is the position of the current seat's token while it is moving. */
  function paintTokens(pen: Pen, s: SnakesState, colors: BoardColors, walker?: Point): void {
    let waiting = 0;
    const resting = s.pos
      .map((n, seat) => ({ n, seat }))
      .filter(({ seat }) => !walker || seat !== s.turn)
      .map(({ n, seat }) => {
        // Waiting tokens stand side by side at x 0.5, 1.3, 2.1 and so on. The moving seat was
        // filtered out before this count, so it takes up no place in the strip.
        const { x, y } = centre(n);
        return { seat, square: n || null, x: n === 0 ? x + 0.8 * waiting++ : x, y };
      });
    for (const token of spreadTokens(resting, -45)) {
      paintToken(pen, colors.seats[token.seat], token, token.isSmall ? 0.24 : 0.32);
    }
    // Painted last, so the moving token passes over the resting ones.
    if (walker) paintToken(pen, colors.seats[s.turn], walker, 0.32);
  }

  return { centre, lineFrom, paintBoard, paintTokens };
}

export type Painter = ReturnType<typeof makePainter>;
