/** How long a finger or a key rests before it means something else than a tap, in ms. */
export const LONG_MS = 420;

/** How long a press has rested already, in ms: one that might have been a second tap is heard late. */
export const restOf = ({ timeStamp }: Event): number => Math.max(0, performance.now() - timeStamp);

let gestures = 0; // that took presses over

/** Another gesture has begun, such as a pinch: the presses under way count for nothing. */
export function disarmPresses(): void {
  gestures++;
}

/**
 * Tells a tap on a button from a long press or a right click. One press does one thing: neither the
 * click nor the system's menu that may come with a long press counts again.
 */
export function onPress(button: HTMLElement, tap: () => void, hold: () => void): void {
  let timer = 0; // runs while a finger rests
  let isHeld = false; // the long press has done its work
  let begunAt: number | null = null; // the gestures before the press; null for a click without one

  const isArmed = () => begunAt === null || begunAt === gestures;

  function stop(): void {
    clearTimeout(timer);
    timer = 0;
  }

  function longPress(): void {
    stop();
    isHeld = true;
    if (isArmed()) hold();
  }

  button.addEventListener("pointerdown", (event) => {
    stop();
    isHeld = false;
    begunAt = gestures;
    if (event.pointerType !== "mouse") {
      timer = window.setTimeout(longPress, LONG_MS - restOf(event));
    }
  });
  for (const end of ["pointerup", "pointercancel", "pointerleave"]) {
    button.addEventListener(end, stop);
  }
  button.addEventListener("contextmenu", (event) => {
    event.preventDefault();
    if (isHeld) return;
    if (timer) longPress();
    else if (isArmed()) hold();
  });
  button.addEventListener("click", () => {
    const counts = !isHeld && isArmed();
    isHeld = false;
    begunAt = null;
    if (counts) tap();
  });
}
