import { trackKeys } from "../../game-kit/input/held-keys";

const DAS = 0.17; // seconds that a direction is held before it repeats
const ARR = 0.05; // seconds between repeats

export type Action = "left" | "right" | "cw" | "ccw" | "hold" | "drop";

/** Actions that continue as long as their key or button is held down. */
export type Held = "left" | "right" | "soft";

/** What the controls can do to the game. */
export interface Controls {
  /** Returns whether input may act now. If the game was waiting, the input only resumes it. */
  wake(): boolean;
  act(action: Action): void;
}

const ARROWS: Record<string, Held> = { ArrowLeft: "left", ArrowRight: "right", ArrowDown: "soft" };

/** Handles moves and soft drops that are held down, with the game's own key repeat. */
export function makeSteering({ wake, act }: Controls) {
  const keys = trackKeys(Object.keys(ARROWS), (key) => begin(ARROWS[key]));
  const buttons = new Set<Held>();
  let newest = 0; // the direction pressed last, which wins while both are held
  let since = 0; // seconds since that press
  let gathered = 0; // seconds accumulated towards the next repeat
  let canSoftDrop = false; // false if the press only resumed the game

  function begin(held: Held): void {
    if (held === "soft") {
      canSoftDrop = wake();
      return;
    }
    act(held);
    newest = held === "left" ? -1 : 1;
    since = 0;
    gathered = 0;
  }

  /** Advances the key repeat and makes the moves that are due. */
  function repeat(seconds: number, shift: (dx: number) => void): void {
    const isLeft = buttons.has("left") || keys.isHeld("ArrowLeft");
    const isRight = buttons.has("right") || keys.isHeld("ArrowRight");
    const direction = isLeft && isRight ? newest : Number(isRight) - Number(isLeft);
    if (direction === 0) return;
    since += seconds;
    if (since < DAS) return;
    for (gathered += seconds; gathered >= ARR; gathered -= ARR) shift(direction);
  }

  window.addEventListener("blur", () => buttons.clear());

  return {
    repeat,
    isSoft: (): boolean => canSoftDrop && (buttons.has("soft") || keys.isHeld("ArrowDown")),
    press(held: Held): void {
      buttons.add(held);
      begin(held);
    },
    lift: (held: Held): void => void buttons.delete(held),
    release(): void {
      buttons.clear();
      keys.release();
    },
  };
}

export type Steering = ReturnType<typeof makeSteering>;
