import { Tavrin } from "../../core/tavrin";
import type { Drag } from "../../game-kit/input/drag";
import type { Board, GridlockEngine } from "./engine";
import type { View } from "./view";

const DRAG_PX = 8;
/**
 * A flick moves at `FLING` cells a second or more, measured over the last `TRAIL_MS`, and the finger
 * lifts within `FLING_MS` of its last move.
 */
const FLING = 5;
const TRAIL_MS = 140;
const FLING_MS = 100;

/** Drags a car between its neighbours. `onDrop` is called with its new place, if that has changed. */
export function dragCar(
  engine: GridlockEngine,
  view: View,
  board: Board,
  v: number,
  press: PointerEvent,
  onDrop: (to: number) => void,
): Drag {
  const { h, p } = board.cars[v];
  const { lo, hi } = engine.range(board, v);
  const along = (event: PointerEvent) => view.pointAt(event)?.[h ? "x" : "y"] ?? 0;
  const grip = along(press) - p;
  const trail: { time: number; at: number }[] = []; // empty until the drag has begun

  function move(event: PointerEvent): void {
    if (trail.length === 0) {
      if (Math.hypot(event.clientX - press.clientX, event.clientY - press.clientY) < DRAG_PX) {
        return;
      }
      view.raise(v);
      Tavrin.haptic("tap");
    }
    const time = event.timeStamp;
    const at = Tavrin.clamp(along(event) - grip, lo, hi);
    trail.push({ time, at });
    while (trail.length > 2 && time - trail[0].time > TRAIL_MS) trail.shift();
    view.put(v, at, true);
  }

  function end({ type, timeStamp }: PointerEvent): void {
    if (trail.length === 0) return;
    const first = trail[0];
    const last = trail[trail.length - 1];
    const speed =
      last.time > first.time ? (1000 * (last.at - first.at)) / (last.time - first.time) : 0;
    const isFlick =
      v === 0 && engine.clear(board) && timeStamp - last.time <= FLING_MS && speed >= FLING;
    const to = isFlick ? hi : Math.round(last.at);
    if (type === "pointerup" && to !== p) onDrop(to);
    else view.put(v, p);
    if (type !== "pointerup" || lo !== hi) return;
    // a car that has no room to move must not feel like a missed drag
    Tavrin.feedback("bad");
    view.shake(v);
  }

  return { move, end };
}
