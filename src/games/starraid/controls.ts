import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { takePress } from "../../game-kit/frames/run/run-screen";
import { dropFocus } from "../../game-kit/input/focus";
import { SIDE_KEYS, trackKeys } from "../../game-kit/input/held-keys";
import { capture } from "../../game-kit/input/pointers";
import { EDGE, type Input, W } from "./raid";

const FIRE_KEYS = [" ", "Enter"];

export interface Pilot {
  shipX(): number;
  /** A finger, the mouse or a key came down; one that fires also ends a wait. */
  onPress(fires: boolean): void;
}

/** A finger steers by how far it slides, the mouse by where it points. Both fire while they are down. */
export function makeControls(area: HTMLElement, board: BoardCanvas, { shipX, onPress }: Pilot) {
  let drag: { id: number; x: number; want: number } | null = null;
  let mouseX: number | null = null;
  let isMouseDown = false;

  const keys = trackKeys([...SIDE_KEYS, ...FIRE_KEYS], (key) => {
    mouseX = null;
    Tavrin.audio.unlock();
    onPress(FIRE_KEYS.includes(key));
  });

  function release(): void {
    keys.release();
    drag = null;
    isMouseDown = false;
  }

  area.addEventListener("pointerdown", (event) => {
    if ((event.target instanceof Element && event.target.closest(".tv-badge")) || !takePress(event))
      return;
    dropFocus();
    onPress(true);
    const { x } = board.pointAt(event);
    isMouseDown = event.pointerType === "mouse";
    mouseX = isMouseDown ? x : null;
    if (isMouseDown) return;
    drag = { id: event.pointerId, x, want: shipX() };
    capture(area, event);
  });
  area.addEventListener("pointermove", (event) => {
    const { x } = board.pointAt(event);
    if (drag?.id === event.pointerId) {
      // what the finger slides past a wall is dropped: the ship turns as soon as the finger does
      drag.want = Tavrin.clamp(drag.want + x - drag.x, EDGE, W - EDGE);
      drag.x = x;
    } else if (event.pointerType === "mouse") mouseX = x;
  });
  for (const end of ["pointerup", "pointercancel"] as const) {
    window.addEventListener(end, ({ pointerId, pointerType }) => {
      if (drag?.id === pointerId) drag = null;
      if (pointerType === "mouse") isMouseDown = false;
    });
  }
  window.addEventListener("blur", release);

  return {
    release,
    input: (): Input => ({
      x: drag ? drag.want : mouseX,
      dir: keys.sideways(),
      fire: drag !== null || isMouseDown || FIRE_KEYS.some(keys.isHeld),
    }),
  };
}
