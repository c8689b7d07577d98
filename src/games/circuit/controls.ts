import { trackKeys } from "../../game-kit/input/held-keys";
import { trackZones } from "../../game-kit/input/held-zones";
import type { Input } from "./race";

const LEFT_KEYS = ["ArrowLeft", "a"];
const RIGHT_KEYS = ["ArrowRight", "d"];
const BRAKE_KEYS = ["ArrowDown", "s", " "];

/**
 * Reads the controls of the player's car: the two halves of the window, and keys. `onPress` is
 * called for every press, and returns whether that may drive the car.
 */
export function makeControls(area: HTMLElement, onPress: () => boolean) {
  const halves = trackZones({
    area,
    zoneAt: ({ clientX }) => (clientX < innerWidth / 2 ? "left" : "right"),
    onDown: onPress,
  });
  const keys = trackKeys([...LEFT_KEYS, ...RIGHT_KEYS, ...BRAKE_KEYS], () => {
    if (!onPress()) keys.release();
  });

  window.addEventListener("blur", halves.release);

  return {
    input(): Input {
      if (halves.isHeld("left") && halves.isHeld("right")) return { steer: 0, brake: true };
      const isLeft = halves.isHeld("left") || LEFT_KEYS.some(keys.isHeld);
      const isRight = halves.isHeld("right") || RIGHT_KEYS.some(keys.isHeld);
      const steer = Number(isRight) - Number(isLeft);
      return { steer, brake: BRAKE_KEYS.some(keys.isHeld) };
    },
    release(): void {
      halves.release();
      keys.release();
    },
  };
}
