import { makeSecondHalfCheck, type Press } from "./double-tap";
import { hitByKey } from "./seen-things";

/** Whether the event being handled is the automatic repeat of a key that is held down. */
export const isRepeat = (): boolean =>
  typeof window !== "undefined" && window.event instanceof KeyboardEvent && window.event.repeat;

/**
 * Makes Space and Enter press a button only once, however long they are held, and only the button
 * that had the focus when the key went down, not one in a dialog that has opened since. The second
 * half of a double press on a button is treated like that of a double tap; in a game without a
 * focused button, every press counts.
 */
export function pressOnce(): void {
  if (typeof document === "undefined") return;
  const isSecondHalf = makeSecondHalfCheck();
  let downOn: EventTarget | null = null;
  let last: (Press & { key: string }) | null = null;

  function down(event: KeyboardEvent): void {
    const { key, target, timeStamp: at } = event;
    const hit = hitByKey(event);
    if (isSecondHalf(hit, at, last?.key === key ? last : null)) {
      downOn = null;
      event.preventDefault();
      event.stopImmediatePropagation();
    } else {
      downOn = target;
      last = { key, hit, at };
    }
  }

  /** Stops a key from pressing a button on which it didn't go down, or which it already pressed. */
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
      else last = null; // after another key, the next press is meant
    },
    true,
  );
  document.addEventListener("pointerdown", () => (last = null), true);
  document.addEventListener("keyup", (event) => isPress(event) && keepOff(event), true);
}
