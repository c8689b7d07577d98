import type { BoardCanvas } from "../../game-kit/boards/canvas";
import { trackKeys } from "../../game-kit/input/held-keys";
import { trackZones } from "../../game-kit/input/held-zones";

export type Zone = "left" | "right" | "engine";
/** The half of the screen that fires the engine. */
export type Side = "left" | "right";

/** From left to right in every language, as shares of the picture's width. */
const ZONES: Record<Side, { zone: Zone; from: number; to: number }[]> = {
  right: [
    { zone: "left", from: 0, to: 0.25 },
    { zone: "right", from: 0.25, to: 0.5 },
    { zone: "engine", from: 0.5, to: 1 },
  ],
  left: [
    { zone: "engine", from: 0, to: 0.5 },
    { zone: "left", from: 0.5, to: 0.75 },
    { zone: "right", from: 0.75, to: 1 },
  ],
};

const KEYS: Record<Zone, string[]> = {
  left: ["ArrowLeft", "a"],
  right: ["ArrowRight", "d"],
  engine: ["ArrowUp", "w", " "],
};

export interface ControlsOptions {
  area: HTMLElement;
  board: BoardCanvas;
  side(): Side;
  /** Called when a finger or a key goes down. Returns false if this finger must not steer. */
  onPress(): boolean;
}

/** Tracks the fingers and keys that fly the ship. */
export function makeControls({ area, board, side, onPress }: ControlsOptions) {
  const zones = () => ZONES[side()];

  function zoneAt(event: PointerEvent): Zone {
    const share = board.pointAt(event).x / board.width;
    return (zones().find(({ to }) => share < to) ?? zones()[2]).zone;
  }

  const fingers = trackZones({ area, zoneAt, onDown: onPress });
  // Space fires the engine even while a button in the bar has the focus
  const keys = trackKeys(Object.values(KEYS).flat(), onPress, ({ key }) => key === " ");
  const isHeld = (zone: Zone) => fingers.isHeld(zone) || KEYS[zone].some(keys.isHeld);

  return {
    zones,
    isHeld,
    turn: () => Number(isHeld("right")) - Number(isHeld("left")),
    release(): void {
      fingers.release();
      keys.release();
    },
  };
}

export type Controls = ReturnType<typeof makeControls>;
