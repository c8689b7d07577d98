import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { takePress } from "../../game-kit/frames/run/run-screen";
import { trackKeys } from "../../game-kit/input/held-keys";
import { readSwipes } from "../../game-kit/input/swipe";
import { isOnPedal } from "./hud";

const SWIPE = 22; // pixels to the side per lane
const GAS_KEYS = ["ArrowUp", "w"];

export interface Rider {
  /**
   * Called when a finger or a gas key goes down. Starts a waiting ride and returns whether it did: such
   * a press doesn't steer.
   */
  onPress(): boolean;
  isEnded(): boolean;
  steer(way: -1 | 1): void;
}

/** One finger steers by swipes and taps, while another can hold the pedal. */
export function makeControls(area: HTMLElement, board: BoardCanvas, rider: Rider) {
  let pedal: number | null = null; // the id of the pointer that holds it
  const keys = trackKeys(GAS_KEYS, () => void rider.onPress());

  const swipes = readSwipes({
    area,
    distance: SWIPE,
    measure: (dx) => Math.abs(dx),
    acts: "again",
    onDown(event) {
      if (!takePress(event) || rider.isEnded()) return false;
      const isGas = pedal === null && isOnPedal(board.pointAt(event));
      if (isGas) pedal = event.pointerId;
      return !rider.onPress() && !isGas;
    },
    onSwipe: (_, from, to) => rider.steer(to.clientX < from.clientX ? -1 : 1),
    onTap: (down) => rider.steer(board.pointAt(down).x < board.width / 2 ? -1 : 1),
  });

  for (const end of ["pointerup", "pointercancel"] as const) {
    window.addEventListener(end, ({ pointerId }) => {
      if (pedal === pointerId) pedal = null;
    });
  }
  window.addEventListener("blur", () => {
    pedal = null;
  });

  return {
    holdsGas: (): boolean => pedal !== null || GAS_KEYS.some(keys.isHeld),
    release(): void {
      pedal = null;
      keys.release();
      swipes.release();
    },
  };
}
