import { makeHand, type Press } from "./double-tap";
import { pressedBy } from "./seen-things";

/** Whether the page answers a key that repeats itself because it is held down. */
export const isRepeat = (): boolean =>
  typeof window !== "undefined" && window.event instanceof KeyboardEvent && window.event.repeat;

/**
 * Space and Enter press a button once, however long they are held, and only the one that had the
 * focus when they went down: not that of a dialog which has opened since. On a button the second half of a
 * double press counts where that of a double tap would; a game's own keys count each time.
 */
export function pressOnce(): void {
  if (typeof document === "undefined") return;
  const isSecondHalf = makeHand();
  let downOn: EventTarget | null = null;
  let last: (Press & { key: string }) | null = null;

  function down(event: KeyboardEvent): void {
    const { key, target, timeStamp: at } = event;
    const met = pressedBy(event);
    if (isSecondHalf(met, at, last?.key === key ? last : null)) {
      downOn = null;
      event.preventDefault();
      event.stopImmediatePropagation();
    } else {
      downOn = target;
      last = { key, met, at };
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
      if (isPress(event)) (event.repeat ? keepOff : down)(event);
      else last = null; // what comes now is another thought
    },
    true,
  );
  document.addEventListener("pointerdown", () => (last = null), true);
  document.addEventListener("keyup", (event) => isPress(event) && keepOff(event), true);
}
