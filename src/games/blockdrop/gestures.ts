import type { BoardCanvas, Point } from "../../game-kit/boards/canvas";
import { takePress } from "../../game-kit/frames/run/run-screen";
import { capture } from "../../game-kit/input/pointers";
import type { Controls } from "./steering";
import { BW, CELL } from "./view";

const TAP_MS = 350;
const TAP_TRAVEL = 10; // px
const FLICK_MS = 120; // the speed of a flick is measured over this last part of it
const FLICK_SPEED = 0.6; // px per ms

interface Sample {
  y: number;
  at: number; // ms
}

/** The finger on the board, with positions in the page's pixels. */
interface Touch {
  id: number;
  start: Point & Sample;
  from: Point; // where the drag towards the next cell is measured from
  hasMoved: boolean;
  samples: Sample[];
}

/** A tap rotates the piece, a drag moves it, a flick drops or holds it. `pull` lowers it by a row. */
export function readGestures(board: BoardCanvas, { wake, act }: Controls, pull: () => void) {
  const { canvas } = board;
  const cellPx = () => CELL * board.scale();
  let touch: Touch | null = null;

  function track({ samples }: Touch, y: number): void {
    const at = performance.now();
    samples.push({ y, at });
    while (samples.length > 2 && at - samples[0].at > FLICK_MS) samples.shift();
  }

  function drag(finger: Touch, x: number, y: number): void {
    const { from, start } = finger;
    const cell = cellPx();
    track(finger, y);
    for (; x - from.x >= cell; from.x += cell) act("right");
    for (; from.x - x >= cell; from.x -= cell) act("left");
    for (; y - from.y >= cell; from.y += cell) pull();
    const travel = Math.abs(x - start.x) + Math.abs(y - start.y);
    if (travel > TAP_TRAVEL || from.x !== start.x || from.y !== start.y) finger.hasMoved = true;
  }

  function lift(finger: Touch, event: PointerEvent): void {
    const { start, samples, hasMoved } = finger;
    const now = performance.now();
    track(finger, event.clientY);
    const speed = (event.clientY - samples[0].y) / Math.max(1, now - samples[0].at);
    const down = event.clientY - start.y;
    const isLong = Math.abs(down) > Math.max(2 * cellPx(), 1.5 * Math.abs(event.clientX - start.x));
    if (isLong && Math.sign(down) * speed > FLICK_SPEED) act(down > 0 ? "drop" : "hold");
    else if (!hasMoved && now - start.at < TAP_MS) {
      act(board.pointAt(event).x < BW / 3 ? "ccw" : "cw");
    }
  }

  canvas.addEventListener("pointerdown", (event) => {
    if (touch || !takePress(event)) return;
    if (!wake()) return;
    const { pointerId: id, clientX: x, clientY: y } = event;
    const start = { x, y, at: performance.now() };
    touch = { id, start, from: { x, y }, hasMoved: false, samples: [start] };
    capture(canvas, event);
  });
  canvas.addEventListener("pointermove", (event) => {
    if (touch?.id === event.pointerId) drag(touch, event.clientX, event.clientY);
  });
  for (const end of ["pointerup", "pointercancel"] as const) {
    window.addEventListener(end, (event) => {
      if (touch?.id !== event.pointerId) return;
      const finger = touch;
      touch = null;
      if (end === "pointerup") lift(finger, event);
    });
  }

  return {
    release(): void {
      touch = null;
    },
  };
}
