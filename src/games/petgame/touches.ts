import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas, Point } from "../../game-kit/boards/canvas";
import { capture } from "../../game-kit/input/pointers";

/** Follows every finger and paw in the game area. `poke` gets each place that one of them touches. */
export function followTouches(area: HTMLElement, board: BoardCanvas, poke: (at: Point) => void) {
  const touches = new Map<number, Point>(); // by pointer id

  function touch(event: PointerEvent): void {
    const point = board.pointAt(event);
    touches.set(event.pointerId, point);
    poke(point);
  }

  area.addEventListener("pointerdown", (event) => {
    event.preventDefault();
    capture(area, event);
    Tavrin.audio.unlock(); // the very first pop is to be heard
    touch(event);
  });
  area.addEventListener("pointermove", (event) => {
    if (touches.has(event.pointerId)) touch(event);
  });
  for (const end of ["pointerup", "pointercancel", "lostpointercapture"] as const) {
    area.addEventListener(end, ({ pointerId }) => touches.delete(pointerId));
  }

  return {
    /** Where they are. One in the margin, as in a corner of the screen, counts as on the edge. */
    points: (): Point[] =>
      Array.from(touches.values(), ({ x, y }) => ({
        x: Tavrin.clamp(x, 0, board.width),
        y: Tavrin.clamp(y, 0, board.height),
      })),
    /** Forgets whatever is down, until it comes down anew. */
    release: () => touches.clear(),
  };
}
