import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { arrowStep } from "../../game-kit/input/arrows";
import { typedDigit } from "../../game-kit/input/keys";
import { isPress } from "../../game-kit/input/press-key";
import { isWhole } from "../../game-kit/rules/checks";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { CENTRE, type FourRowState, H, W } from "./board";
import { columnAt, fallTime, HEIGHT, paintBoard, WIDTH } from "./picture";

const LINE_MS = 420; // to draw a winning line

interface Shown {
  state: FourRowState;
  lines: number[][]; // winning runs
  mayMove: boolean; // whether a person may move now
}

/** Shows the board, animates falling discs, and handles taps and keys. `onDrop` may get -1. */
export function makeBoardView(label: string, onDrop: (column: number) => void) {
  let shown: Shown | null = null;
  let cursor = CENTRE; // its column
  let isCursorShown = false;
  let hover = -1; // the column under the mouse
  const dropped = new Map<number, number>(); // start time of each falling disc, by cell
  let lineStart: number | null = null; // when drawing the winning lines began

  const canvas = makeCanvas({
    prefix: "fr",
    label,
    onTap({ x }) {
      if (!shown?.mayMove) return;
      isCursorShown = false;
      hover = -1;
      draw();
      onDrop(columnAt(x));
    },
    width: WIDTH,
    height: HEIGHT,
    redraw: () => paint(performance.now()),
  });
  const draw = makeDrawLoop(paint);

  canvas.canvas.addEventListener("pointermove", (event) => {
    if (event.pointerType === "mouse") setHover(columnAt(canvas.pointAt(event).x));
  });
  canvas.canvas.addEventListener("pointerleave", () => setHover(-1));

  function setHover(column: number): void {
    if (column !== hover) draw();
    hover = column;
  }

  /** The progress of each falling disc, from 0 to 1. Forgets discs that have landed. */
  function fallingAt(now: number): Map<number, number> {
    const falling = new Map<number, number>();
    for (const [cell, since] of dropped) {
      const part = Math.max(0, now - since) / fallTime(cell);
      if (part < 1) falling.set(cell, part);
      else dropped.delete(cell);
    }
    return falling;
  }

  /** How much of the winning lines to draw, from 0 to 1. Starts once the last disc has landed. */
  function grownAt(now: number): number {
    if (dropped.size > 0) return 0;
    lineStart ??= now;
    return Tavrin.ui.reduceMotion() ? 1 : Math.min(1, (now - lineStart) / LINE_MS);
  }

  /** Draws a frame. Returns whether anything is still moving. */
  function paint(now: number): boolean {
    if (!shown || !canvas.isFitted()) return false;
    const { state, lines, mayMove } = shown;
    const falling = fallingAt(now);
    const grown = lines.length > 0 ? grownAt(now) : 1;
    const column = isCursorShown ? cursor : hover;
    const pen = canvas.begin();
    pen.clearRect(0, 0, WIDTH, HEIGHT);
    paintBoard(pen, {
      board: state.b,
      waiting: mayMove && state.h[column] < H ? { column, seat: state.turn } : null,
      falling,
      cursor: mayMove && isCursorShown ? cursor : null,
      ringed: lines.length > 0 || falling.has(state.last) ? -1 : state.last,
      lines,
      grown,
    });
    return falling.size > 0 || grown < 1;
  }

  /** The first arrow key or Enter only shows the cursor. A digit drops a disc at once. */
  function useKey(event: KeyboardEvent): boolean {
    const digit = typedDigit(event);
    const isDrop = isPress(event) || event.key === "ArrowDown";
    if (isWhole(digit, 1, W)) {
      cursor = digit - 1;
      onDrop(cursor);
    } else if (isDrop) {
      if (isCursorShown && !event.repeat) onDrop(cursor);
    } else if (event.key === "ArrowLeft" || event.key === "ArrowRight") {
      if (isCursorShown) cursor = Tavrin.clamp(cursor + arrowStep(event)[0], 0, W - 1);
    } else return false;
    isCursorShown = true;
    draw();
    return true;
  }

  return {
    root: canvas.box,
    useKey,
    show(next: Shown): void {
      shown = next;
      for (const cell of dropped.keys()) if (next.state.b[cell] < 0) dropped.delete(cell); // taken back
      draw();
    },
    /** Animates the disc of a new move. Call it before showing the new position. */
    letFall(cell: number): void {
      if (!Tavrin.ui.reduceMotion()) dropped.set(cell, performance.now());
    },
    reset(): void {
      cursor = CENTRE;
      lineStart = null;
    },
  };
}
