import { isSame, type Met, pressedBy } from "./seen-things";

/** Two presses of a key belong together when so little time lies between them, in ms. */
const SOON = 400;

/** Whether the page answers a key that repeats itself because it is held down. */
export const isRepeat = (): boolean =>
  typeof window !== "undefined" && window.event instanceof KeyboardEvent && window.event.repeat;

/**
 * Space and Enter press a button once, however long they are held, and only the one that had the
 * focus when they went down: not that of a dialog which has opened since. The second of two quick
 * presses counts only if it meets what the first one met: not the button that has taken its place.
 */
export function pressOnce(): void {
  if (typeof document === "undefined") return;
  let downOn: EventTarget | null = null;
  let last: { key: string; met: Met; at: number } | null = null;

  function isSecondHalf(event: KeyboardEvent): boolean {
    if (last?.key !== event.key || event.timeStamp - last.at > SOON) return false;
    const met = pressedBy(event);
    return !isSame(last.met, met) || last.met.isOnce || met.isOnce;
  }

  function down(event: KeyboardEvent): void {
    const { key, target, timeStamp: at } = event;
    if (event.repeat) keepOff(event);
    else if (isSecondHalf(event)) {
      downOn = null;
      event.preventDefault();
      event.stopImmediatePropagation();
    } else {
      downOn = target;
      last = { key, met: pressedBy(event), at };
    }
  }

  /** Keeps a press from a button on which it did not begin, or which has had it. */
  function keepOff(event: KeyboardEvent): void {
    const { target, repeat } = event;
    if (target instanceof HTMLButtonElement && (repeat || target !== downOn)) {
      event.preventDefault();
    }
  }

  const isPress = ({ key }: KeyboardEvent) => key === " " || key === "Enter";
  document.addEventListener(
    "keydown",
    (event) => {
      if (isPress(event)) down(event);
      else last = null; // what comes now is another thought
    },
    true,
  );
  document.addEventListener("pointerdown", () => (last = null), true);
  document.addEventListener("keyup", (event) => isPress(event) && keepOff(event), true);
}
