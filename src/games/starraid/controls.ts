import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { takePress } from "../../game-kit/frames/run/run-screen";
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
  const fingers: { id: number; x: number }[] = []; // that are down; the first one, the newest, steers
  let want = 0; // where it wants the ship
  let mouseX: number | null = null;
  let isMouseDown = false;

  const keys = trackKeys([...SIDE_KEYS, ...FIRE_KEYS], (key) => {
    mouseX = null;
    Tavrin.audio.unlock();
    onPress(FIRE_KEYS.includes(key));
  });

  function release(): void {
    keys.release();
    fingers.length = 0;
    isMouseDown = false;
  }

  area.addEventListener("pointerdown", (event) => {
    if (
      (event.target instanceof Element && event.target.closest(".tv-badge")) ||
      !takePress(event)
    ) {
      return;
    }
    onPress(true);
    const { x } = board.pointAt(event);
    isMouseDown = event.pointerType === "mouse";
    mouseX = isMouseDown ? x : null;
    if (isMouseDown) return;
    fingers.unshift({ id: event.pointerId, x });
    want = shipX();
    capture(area, event);
  });
  area.addEventListener("pointermove", (event) => {
    const { x } = board.pointAt(event);
    const finger = fingers.find(({ id }) => id === event.pointerId);
    if (finger) {
      // what the finger slides past a wall is dropped: the ship turns as soon as the finger does
      if (finger === fingers[0]) want = Tavrin.clamp(want + x - finger.x, EDGE, W - EDGE);
      finger.x = x;
    } else if (event.pointerType === "mouse") mouseX = x;
  });
  for (const end of ["pointerup", "pointercancel"] as const) {
    window.addEventListener(end, ({ pointerId, pointerType }) => {
      const place = fingers.findIndex(({ id }) => id === pointerId);
      if (place >= 0) fingers.splice(place, 1);
      if (pointerType === "mouse") isMouseDown = false;
    });
  }
  window.addEventListener("blur", release);

  return {
    release,
    input: (): Input => ({
      x: fingers.length > 0 ? want : mouseX,
      dir: keys.sideways(),
      fire: fingers.length > 0 || isMouseDown || FIRE_KEYS.some(keys.isHeld),
    }),
  };
}
