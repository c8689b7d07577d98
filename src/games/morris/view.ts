/*
 * Joins the canvas, the effects and the input into one board view. The caller hands over a picture
 * with show, and taps or key presses come back as point numbers through onTap. Both kinds of input
 * share one cursor, so the arrows carry on from the last point tapped.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { XY } from "./board";
import { makeEffects } from "./effects";
import { type Picture, paintBoard, pointAt, WIDTH } from "./picture";

interface Shown extends Picture {
  isOver: boolean;
}

/** The nearest point in a direction. Going sideways counts three times, so that lines are followed. */
function pointTowards(point: number, [right, down]: [number, number]): number {
  // Going right, a point 3 columns away in the same row costs 3, while one a column right and a
  // row down costs 1 + 3 = 4, so the row wins. Points behind or level, including the start itself,
  // cost infinity.
  const distances = XY.map(([x, y]) => {
    const dx = x - XY[point][0];
    const dy = y - XY[point][1];
    const along = dx * right + dy * down;
    return along > 0 ? along + 3 * Math.abs(dx * down - dy * right) : Number.POSITIVE_INFINITY;
  });
  const least = Math.min(...distances);
  // With nothing in that direction the cursor stays put.
  return Number.isFinite(least) ? distances.indexOf(least) : point;
}

/** The board on the screen: draws it with its animations, and handles taps and keys. */
export function makeBoardView(label: string, onTap: (point: number) => void) {
  let shown: Shown | null = null;
  let cursor = 7;
  let isCursorShown = false;

  const effects = makeEffects();
  const canvas = makeCanvas({
    prefix: "mr",
    label,
    onTap(at) {
      const point = pointAt(at);
      if (point < 0) return;
      cursor = point;
      isCursorShown = false;
      draw();
      onTap(point);
    },
    width: WIDTH,
    height: WIDTH,
    redraw: () => paint(performance.now()),
  });
  const draw = makeDrawLoop(paint);

  function useKey(event: KeyboardEvent): boolean {
    if (!isArrow(event) && !isPress(event)) return false;
    isCursorShown = true;
    draw();
    if (isPress(event)) onTap(cursor);
    else cursor = pointTowards(cursor, arrowStep(event));
    return true;
  }

  /** Returns whether anything is still moving. */
  function paint(now: number): boolean {
    // Until the first show there is nothing to paint, and false asks for no further frame.
    if (!shown || !canvas.isFitted()) return false;
    const playing = effects.at(now);
    const isPulsing = shown.prey !== undefined && !Tavrin.ui.reduceMotion();
    const pen = canvas.begin();
    pen.clearRect(0, 0, WIDTH, WIDTH);
    // Later spreads win, so running effects override the resting picture. The pulse swings between
    // 0 and 1 about every 1.1 seconds.
    paintBoard(pen, {
      ...shown,
      ...playing,
      pulse: isPulsing ? 0.5 + 0.5 * Math.sin(now / 180) : 1,
      cursor: isCursorShown && !shown.isOver ? cursor : null,
    });
    return isPulsing || Object.values(playing).some(Boolean);
  }

  return {
    root: canvas.box,
    effects,
    useKey,
    show(next: Shown): void {
      shown = next;
      draw();
    },
  };
}
