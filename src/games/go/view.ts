import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowTarget } from "../../game-kit/input/arrows";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { CELLS, N } from "./board";
import { cellAt, type Picture, paintBoard, WIDTH } from "./picture";

const DROP_MS = 180; // for a stone to drop in
const FADE_MS = 300; // for captured stones to fade

interface Shown extends Picture {
  mayMove: boolean; // whether a person may move now
}

/** Shows the board, animates new and captured stones, and handles taps and keys on empty points. */
export function makeBoardView(label: string, onPlace: (point: number) => void) {
  let shown: Shown | null = null;
  let cursorAt = (CELLS - 1) / 2;
  let move: { point: number; before: number[]; since: number } | null = null; // the move being animated

  const canvas = makeCanvas({
    prefix: "go",
    label,
    onTap(at) {
      const point = cellAt(at);
      if (!isOpen(point)) return;
      cursor.hide();
      onPlace(point);
    },
    width: WIDTH,
    height: WIDTH,
    redraw: () => paint(performance.now()),
  });
  const draw = makeDrawLoop(paint);
  const cursor = makeArrowCursor({
    move(event) {
      cursorAt = arrowTarget(event, cursorAt, N);
    },
    onTap: () => isOpen(cursorAt) && onPlace(cursorAt),
    redraw: draw,
  });

  const isOpen = (point: number) => shown?.mayMove && shown.board[point] === 0;

  /** Draws a frame. Returns whether anything is still moving. */
  function paint(now: number): boolean {
    if (!shown || !canvas.isFitted()) return false;
    const passed = move ? Math.max(0, now - move.since) : FADE_MS;
    if (passed >= FADE_MS) move = null;
    const pen = canvas.begin();
    pen.clearRect(0, 0, WIDTH, WIDTH);
    paintBoard(pen, {
      ...shown,
      cursor: cursor.isShown() ? cursorAt : null,
      dropped: 1 - (1 - Math.min(1, passed / DROP_MS)) ** 3,
      gone: move && { before: move.before, faded: passed / FADE_MS },
    });
    return move !== null;
  }

  return {
    root: canvas.box,
    useKey: cursor.useKey,
    show(next: Shown): void {
      shown = next;
      if (move?.point !== next.last) move = null; // it was taken back
      draw();
    },
    /** Animates a new stone. Call it before showing the position. `before` is the board without it. */
    drop(point: number, before: number[]): void {
      move = Tavrin.ui.reduceMotion() ? null : { point, before, since: performance.now() };
    },
  };
}
