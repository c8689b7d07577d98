import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { makeBoardCursor } from "../../game-kit/input/board-cursor";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { N } from "./board";
import { duration, type Motion } from "./motion";
import { type Picture, paintBoard, squareAt } from "./picture";

const WIDTH = 360; // of the board, in canvas units

/** The board on the screen: draws it, animates its discs, and handles taps and keys. */
export function makeBoardView(label: string, onTap: (square: number) => void) {
  let shown: Picture | null = null;
  let motion: Motion | null = null;

  const canvas = makeCanvas({
    prefix: "rv",
    label,
    onTap(point) {
      const square = squareAt(WIDTH, point);
      if (square < 0) return;
      cursor.hide();
      onTap(square);
    },
    width: WIDTH,
    height: WIDTH,
    redraw: () => paint(performance.now()),
  });
  const draw = makeDrawLoop(paint);
  const cursor = makeBoardCursor({ side: N, cell: 19, redraw: draw, onTap });

  /** Returns whether something is still moving. */
  function paint(now: number): boolean {
    if (!shown || !canvas.isFitted()) return false;
    if (motion && now - motion.startedAt >= duration(motion)) motion = null;
    const pen = canvas.begin();
    pen.clearRect(0, 0, WIDTH, WIDTH);
    paintBoard(pen, WIDTH, { ...shown, cursor: shown.open && cursor.cell(), motion, now });
    return motion !== null;
  }

  return {
    root: canvas.box,
    show(picture: Picture): void {
      shown = picture;
      if (motion?.square !== shown.last) motion = null; // the move was undone
      draw();
    },
    /** Starts animating a new move, which is shown next. The game doesn't wait for the animation. */
    turn(square: number, flips: number[]): void {
      const isStill = Tavrin.ui.reduceMotion();
      motion = isStill ? null : { square, flips, startedAt: performance.now() };
    },
    useKey: cursor.useKey,
  };
}
