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
  marks: Omit<Marks, "cursor"> | null; // null while no person may move
}

/** The board on the screen: draws it, lets its pieces hop, and takes taps and keys. */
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

  /** Tells whether something still moves. */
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
      if (moving?.entry.m !== next.last) moving = null; // it was taken back
      draw();
    },
    /** Lets the piece of a new move hop. Gives the end of its slide; nothing when it stands at once. */
    slide(entry: Entry): Promise<void> | undefined {
      if (Tavrin.ui.reduceMotion()) return;
      moving = { entry, since: performance.now() };
      return new Promise((arrive) => setTimeout(arrive, slideEnd(entry)));
    },
  };
}
