import { Tavrin } from "../../core/tavrin";
import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { takePress } from "../../game-kit/frames/run/run-screen";
import { SIDE_KEYS, trackKeys } from "../../game-kit/input/held-keys";
import { capture } from "../../game-kit/input/pointers";
import { EDGE, type Input, W } from "./raid";

const FIRE_KEYS = [" ", "Enter"];

export interface Pilot {
  shipX(): number;
  /** Called when a finger, the mouse or a key goes down. A press that fires also ends a wait. */
  onPress(fires: boolean): void;
}

/** Fingers steer by how far they slide, the mouse by where it points. Both fire while pressed. */
export function makeControls(area: HTMLElement, board: BoardCanvas, { shipX, onPress }: Pilot) {
  const fingers: { id: number; x: number }[] = []; // newest first; the newest steers
  let targetX = 0; // where the steering finger wants the ship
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
    targetX = shipX();
    capture(area, event);
  });
  area.addEventListener("pointermove", (event) => {
    const { x } = board.pointAt(event);
    const finger = fingers.find(({ id }) => id === event.pointerId);
    if (finger) {
      // clamped at the walls, so that the ship turns back as soon as the finger does
      if (finger === fingers[0]) targetX = Tavrin.clamp(targetX + x - finger.x, EDGE, W - EDGE);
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
      x: fingers.length > 0 ? targetX : mouseX,
      dir: keys.sideways(),
      fire: fingers.length > 0 || isMouseDown || FIRE_KEYS.some(keys.isHeld),
    }),
  };
}
