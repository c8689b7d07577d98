import { Tavrin } from "../../core/tavrin";
import { makeCanvas, type Size } from "../../game-kit/boards/canvas";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowTarget } from "../../game-kit/input/arrows";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { idx, midOf } from "./board";
import { cellAt, type Picture, paintBoard } from "./picture";

const DROP_MS = 180; // for a stone to drop in
const LINE_MS = 450; // to draw the winning line
/** How long the last stone and the winning line need to appear. */
export const END_MS = DROP_MS + LINE_MS;

interface Shown extends Picture {
  isOver: boolean;
  mayMove: boolean; // whether a person may move now
}

/** The largest square that fits. The drawing unit is the CSS pixel, because thin lines depend on it. */
function squareOf({ width, height }: Size): Size {
  const side = Math.max(1, Math.floor(Math.min(width, height || width)));
  return { width: side, height: side };
}

/** Shows the board, animates new stones, and handles taps and keys on empty crossings. */
export function makeBoardView(label: string, onPlace: (i: number) => void) {
  let shown: Shown | null = null;
  let cursorAt = 0;
  let stone: { i: number; since: number } | null = null; // the stone being animated

  const canvas = makeCanvas({
    prefix: "gk",
    label,
    onTap(point) {
      if (!shown?.mayMove) return;
      const i = cellAt(canvas.width, shown.size, point);
      if (shown.board[i] !== 0) return;
      cursor.hide();
      onPlace(i);
    },
    shape: squareOf,
    redraw: () => paint(performance.now()),
  });
  const draw = makeDrawLoop(paint);
  const cursor = makeArrowCursor({
    move(event) {
      if (shown) cursorAt = arrowTarget(event, cursorAt, shown.size);
    },
    onTap: () => onPlace(cursorAt),
    redraw: draw,
  });

  /** Draws a frame. Returns whether anything is still moving. */
  function paint(now: number): boolean {
    if (!shown || !canvas.isFitted()) return false;
    const passed = stone ? Math.max(0, now - stone.since) : LINE_MS;
    const eased = (ms: number) => 1 - (1 - Math.min(1, passed / ms)) ** 3;
    const pen = canvas.begin();
    pen.clearRect(0, 0, canvas.width, canvas.height);
    paintBoard(pen, canvas.width, {
      ...shown,
      cursor: cursor.isShown() && !shown.isOver ? cursorAt : null,
      dropped: eased(DROP_MS),
      grown: eased(LINE_MS),
    });
    return passed < (shown.line ? LINE_MS : DROP_MS);
  }

  return {
    root: canvas.box,
    useKey: cursor.useKey,
    show(next: Shown): void {
      shown = next;
      if (stone?.i !== next.last) stone = null; // it was taken back
      draw();
    },
    /** Animates a new stone. Call it before showing the new position. */
    drop(i: number): void {
      stone = Tavrin.ui.reduceMotion() ? null : { i, since: performance.now() };
    },
    reset(size: number): void {
      cursorAt = idx(size, midOf(size), midOf(size));
    },
  };
}
