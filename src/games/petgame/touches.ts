import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas, Point } from "../../game-kit/boards/canvas";
import { capture } from "../../game-kit/input/pointers";

/** Follows every finger and paw in the game area. `poke` is called with each point they touch. */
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
    Tavrin.audio.unlock(); // so that the very first pop can be heard
    touch(event);
  });
  area.addEventListener("pointermove", (event) => {
    if (touches.has(event.pointerId)) touch(event);
  });
  for (const end of ["pointerup", "pointercancel", "lostpointercapture"] as const) {
    area.addEventListener(end, ({ pointerId }) => touches.delete(pointerId));
  }

  return {
    /** All current touches. Those in the margin, such as in a screen corner, count as on the edge. */
    points: (): Point[] =>
      Array.from(touches.values(), ({ x, y }) => ({
        x: Tavrin.clamp(x, 0, board.width),
        y: Tavrin.clamp(y, 0, board.height),
      })),
    /** Ignores all current touches until they are lifted and put down again. */
    release: () => touches.clear(),
  };
}
