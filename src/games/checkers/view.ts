import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { makeBoardCursor } from "../../game-kit/input/board-cursor";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { type Board, type Move, N } from "./board";
import { slideEnd, trailEnd } from "./motion";
import { type Marks, paintBoard, squareAt, WIDTH } from "./picture";
import type { Entry } from "./state";

interface Shown {
  board: Board;
  last: Move | null;
  marks: Omit<Marks, "cursor"> | null; // null while no person can move
}

/** The board on the screen. It animates moves, and handles taps and keys. */
export function makeBoardView(label: string, onTap: (square: number) => void) {
  let shown: Shown | null = null;
  let moving: { entry: Entry; since: number } | null = null;

  const canvas = makeCanvas({
    prefix: "ck",
    label,
    onTap(point) {
      const square = squareAt(point);
      cursor.hide();
      if (square >= 0) onTap(square);
    },
    width: WIDTH,
    height: WIDTH,
    redraw: () => paint(performance.now()),
  });
  const draw = makeDrawLoop(paint);
  const cursor = makeBoardCursor({ side: N, cell: 5 * N, redraw: draw, onTap });

  /** Returns whether anything is still moving. */
  function paint(now: number): boolean {
    if (!shown || !canvas.isFitted()) return false;
    const motion = moving && { ...moving.entry, passed: Math.max(0, now - moving.since) };
    if (motion && motion.passed >= trailEnd(motion)) moving = null;
    const pen = canvas.begin();
    pen.clearRect(0, 0, WIDTH, WIDTH);
    const marks = shown.marks && { ...shown.marks, cursor: cursor.cell() };
    paintBoard(pen, { ...shown, marks, motion });
    return moving !== null;
  }

  return {
    root: canvas.box,
    useKey: cursor.useKey,
    show(next: Shown): void {
      shown = next;
      if (moving?.entry.m !== next.last) moving = null; // the move was undone
      draw();
    },
    /** Animates a new move. Resolves when the piece has arrived; undefined if motion is reduced. */
    slide(entry: Entry): Promise<void> | undefined {
      if (Tavrin.ui.reduceMotion()) return;
      moving = { entry, since: performance.now() };
      return new Promise((arrive) => setTimeout(arrive, slideEnd(entry)));
    },
  };
}
