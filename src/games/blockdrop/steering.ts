import { trackKeys } from "../../game-kit/input/held-keys";

const DAS = 0.17; // seconds for which a shift is held before it repeats
const ARR = 0.05; // seconds between its repeats

export type Action = "left" | "right" | "cw" | "ccw" | "hold" | "drop";

/** What goes on for as long as its key or button is down. */
export type Held = "left" | "right" | "soft";

/** The game, as its controls see it. */
export interface Hands {
  /** Whether input may act now. When the game waited, the input is spent on ending that. */
  wake(): boolean;
  act(action: Action): void;
}

const ARROWS: Record<string, Held> = { ArrowLeft: "left", ArrowRight: "right", ArrowDown: "soft" };

/** The shifts and the soft drop that are held, by keys or on the pad, and the game's own key repeat. */
export function makeSteering({ wake, act }: Hands) {
  const keys = trackKeys(Object.keys(ARROWS), (key) => begin(ARROWS[key]));
  const buttons = new Set<Held>();
  let newest = 0; // the direction that was pressed last: it leads while both are down
  let since = 0; // seconds since then
  let gathered = 0; // seconds towards the next repeat
  let maySoften = false; // false after a press that only woke the game

  function begin(held: Held): void {
    if (held === "soft") {
      maySoften = wake();
      return;
    }
    act(held);
    newest = held === "left" ? -1 : 1;
    since = 0;
    gathered = 0;
  }

  /** Lets time pass, and makes the shifts that it brings. */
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
    isSoft: (): boolean => maySoften && (buttons.has("soft") || keys.isHeld("ArrowDown")),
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
