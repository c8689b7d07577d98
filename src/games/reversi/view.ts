import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { makeBoardCursor } from "../../game-kit/input/board-cursor";
import { N } from "./board";
import { duration, type Motion } from "./motion";
import { type Picture, paintBoard, squareAt } from "./picture";

const WIDTH = 360; // of the board, in units of its own

/** The board on the screen: draws it, lets its discs turn, and takes taps and keys. */
export function makeBoardView(label: string, onTap: (square: number) => void) {
  let shown: Picture | null = null;
  let motion: Motion | null = null;
  let isAsked = false; // whether a frame is to come

  const canvas = makeCanvas({
    prefix: "rv",
    label,
    width: WIDTH,
    height: WIDTH,
    redraw: () => paint(performance.now()),
  });
  const cursor = makeBoardCursor({ side: N, cell: 19, redraw: draw, onTap });

  canvas.box.addEventListener("click", (event) => {
    const square = squareAt(WIDTH, canvas.pointAt(event));
    if (square < 0) return;
    cursor.hide();
    onTap(square);
  });

  function paint(now: number): void {
    if (!canvas.isFitted()) return;
    const pen = canvas.begin();
    pen.clearRect(0, 0, WIDTH, WIDTH);
    if (!shown) return;
    paintBoard(pen, WIDTH, { ...shown, cursor: shown.open && cursor.cell(), motion, now });
  }

  /** Draws the board with the next frame, however much changes until then. */
  function draw(): void {
    if (!isAsked) requestAnimationFrame(tick);
    isAsked = true;
  }

  function tick(now: number): void {
    isAsked = false;
    if (motion && now - motion.startedAt >= duration(motion)) motion = null;
    paint(now);
    if (motion) draw();
  }

  return {
    root: canvas.box,
    show(picture: Picture): void {
      shown = picture;
      if (motion?.square !== shown.last) motion = null; // the move was taken back
      draw();
    },
    /** Lets the discs of a new move turn, which is shown next. Nothing waits for them. */
    turn(square: number, flips: number[]): void {
      const isStill = Tavrin.ui.reduceMotion();
      motion = isStill ? null : { square, flips, startedAt: performance.now() };
    },
    useKey: cursor.useKey,
  };
}
