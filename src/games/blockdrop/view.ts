/*
 * Draws the board, the column beside it and the short effects after a clear. Each draw paints
 * everything anew from the game's state, from the ground up to the waiting band; only the colours
 * and the running flashes are kept between draws. The page adds flashes, draw removes those that
 * are over, and isFlashing tells the page whether any are left to animate. All sizes are in the
 * canvas's own units, with CELL as the side of a block.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { replay } from "../../game-kit/boards/replay";
import { beginLine, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import { writeBand, writePlain } from "../../game-kit/boards/writing";
import { sceneCard } from "../../game-kit/frames/run/scene-card";
import type { TextOf } from "../../game-kit/page/page";
import type { BlockDropEngine } from "./engine";
import { brightness, collapseLeft, type Flash, flashOf } from "./flashes";
import type { texts } from "./texts";
import { block, mini, PIECE } from "./tiles";
import { cellAt, cells, H, HIDDEN, W, type Well } from "./well";

export const CELL = 24;
export const BW = W * CELL; // the board, without the column beside it
const BH = (H - HIDDEN) * CELL;
const SIDE_X = BW + 10;
const SIDE = 84;
const SIDE_MIDDLE = SIDE_X + SIDE / 2;
const FW = SIDE_X + SIDE;

/**
 * Hidden rows get negative positions: the last of them starts at -24, just above the canvas.
 */
const topOf = (row: number): number => (row - HIDDEN) * CELL;

function readColors() {
  const read = colorReader();
  return {
    field: read("--c-surface-2") || "#F3ECE2",
    line: read("--c-line") || "#E7DACA",
    dim: read("--c-text-dim") || "#7C7063",
  };
}

/** The field on the page. Calls `redraw` when its size or colours have changed. */
export function makeFieldView(
  engine: BlockDropEngine,
  t: TextOf<typeof texts>,
  redraw: () => void,
) {
  let colors = readColors();
  let flashes: Flash[] = [];
  const board = makeCanvas({
    prefix: "bd",
    label: t("scene"),
    width: FW,
    height: BH,
    redraw() {
      // The colours must be read before the page draws again, or that drawing would still use the
      // old ones.
      colors = readColors();
      redraw();
    },
  });
  const ground = board.stamp(FW, BH, (pen) => {
    // The stamp is placed by its middle, as draw does below, while paintGround counts from the top
    // left corner.
    pen.translate(-FW / 2, -BH / 2);
    paintGround(pen);
  });

  /** Paints a box with a rim, without which it would hardly show on a light page. */
  function paintBox(pen: Pen, x: number, y: number, w: number, h: number, radius: number): void {
    fillRounded(pen, colors.line, x, y, w, h, radius);
    // The inner radius is smaller by the width of the rim, which keeps the rim even around the
    // corners.
    fillRounded(pen, colors.field, x + 1.5, y + 1.5, w - 3, h - 3, radius - 1.5);
  }

  function paintGround(pen: Pen): void {
    paintBox(pen, 0, 0, BW, BH, 10);
    // The pieces in drawSide are placed to fit these boxes: this one spans 20 to 76, so the held
    // piece is centred at 48.
    paintBox(pen, SIDE_X, 20, SIDE, 56, 8);
    paintBox(pen, SIDE_X, 110, SIDE, 170, 8);
    beginLine(pen, colors.line, 1);
    // The half unit lets a line one unit wide fill a single unit instead of straddling two.
    for (let x = CELL + 0.5; x < BW; x += CELL) through(pen, x, 0.5, x, BH - 0.5);
    for (let y = CELL + 0.5; y < BH; y += CELL) through(pen, 0.5, y, BW - 0.5, y);
    pen.stroke();
    const ink = { size: 12, weight: 700, fill: colors.dim };
    writePlain(pen, t("holdLbl"), SIDE_MIDDLE, 2, ink);
    writePlain(pen, t("nextLbl"), SIDE_MIDDLE, 92, ink);
  }

  /** Draws the blocks. Rows above the latest clear may still be falling. */
  function drawBlocks(pen: Pen, S: Well, clear?: Flash): void {
    const left = clear ? CELL * collapseLeft(clear, performance.now()) : 0;
    for (let y = HIDDEN; y < H; y++) {
      // The grid already holds the rows where they end up, so falling rows are lifted back up.
      // With a quarter of the fall left, left is 6, and a row that fell two rows is drawn 12 above
      // its place.
      const top = topOf(y) - (clear?.drop[y] ?? 0) * left;
      for (let x = 0; x < W; x++) {
        const value = cellAt(S, x, y);
        // A filled cell holds the piece's type plus one, because 0 means empty.
        if (value > 0) block(pen, x * CELL, top, CELL, PIECE[value - 1]);
      }
    }
  }

  /** Draws the falling piece and its landing place. Cells in hidden rows are outside the canvas. */
  function drawPiece(pen: Pen, S: Well): void {
    const { t: type, r, x, y } = S.cur;
    const landing = engine.ghostY(S);
    // The landing place is drawn first, so that the piece covers it where they overlap.
    for (const [dx, dy] of cells(type, r)) {
      block(pen, (x + dx) * CELL, topOf(landing + dy), CELL, PIECE[type], 0.18);
      beginLine(pen, PIECE[type], 2);
      Tavrin.rrect(pen, (x + dx) * CELL + 2, topOf(landing + dy) + 2, CELL - 4, CELL - 4, 4);
      pen.stroke();
    }
    for (const [dx, dy] of cells(type, r)) {
      block(pen, (x + dx) * CELL, topOf(y + dy), CELL, PIECE[type]);
    }
  }

  function drawSide(pen: Pen, S: Well): void {
    mini(pen, S.hold, SIDE_MIDDLE, 48, 16, S.holdUsed);
    // An empty place in the queue becomes -1, for which mini draws nothing, as it does for a
    // negative hold. The next piece is drawn a little larger than the two after it.
    for (let i = 0; i < 3; i++) mini(pen, S.queue[i] ?? -1, SIDE_MIDDLE, 140 + 52 * i, i ? 14 : 16);
  }

  function draw(S: Well, isWaiting: boolean): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const now = performance.now();
    // Flashes end only here. If this step were left out, isFlashing would stay true after the
    // first clear, and the page would go on animating until the next reset.
    flashes = flashes.filter((flash) => brightness(flash, now) > 0);
    pen.clearRect(0, 0, FW, BH);
    ground(FW / 2, BH / 2);
    // Only the latest clear moves the rows, since its drop describes the grid as it is now.
    drawBlocks(pen, S, flashes[flashes.length - 1]);
    if (!engine.hasEnded(S)) drawPiece(pen, S);
    for (const flash of flashes) {
      pen.fillStyle = `rgba(255,255,255,${brightness(flash, now).toFixed(3)})`;
      // These are the row numbers from before the clear, so the strips mark where the full rows
      // were, on top of whatever is there now.
      for (const row of flash.rows) pen.fillRect(0, topOf(row), BW, CELL);
    }
    drawSide(pen, S);
    if (isWaiting) {
      // The band is as wide as the board alone and leaves the side column readable.
      writeBand(pen, { width: BW, height: BH }, t(S.started ? "tapResume" : "tapStart"));
    }
  }

  return {
    board,
    draw,
    // The start has to come from performance.now(), the clock that draw measures against.
    flash: (rows: number[]): void => void flashes.push(flashOf(rows, performance.now())),
    isFlashing: (): boolean => flashes.length > 0,
    clear: (): void => void flashes.splice(0),
    /** Jolts the board for a hard drop. */
    thud(): void {
      replay(board.canvas, "bd-thud");
    },
    /** The finished board on the share card. */
    paint: (S: Well) =>
      sceneCard(
        board,
        () => "transparent",
        (pen) => {
          paintGround(pen);
          // No clear is passed, so the card shows the rows at rest even if a flash is still
          // running.
          drawBlocks(pen, S);
          drawSide(pen, S);
        },
      ),
  };
}
