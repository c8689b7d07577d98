/** How long a finger or a key is held before it counts as a long press. */
export const LONG_PRESS_MS = 420;

/** How long ago a press began, in ms: one that might have been a second tap is reported late. */
export const heldFor = ({ timeStamp }: Event): number => Math.max(0, performance.now() - timeStamp);

let gestures = 0; // number of gestures that have cancelled presses

/** Cancels the presses under way, because another gesture has begun, such as a pinch. */
export function disarmPresses(): void {
  gestures++;
}

/**
 * Distinguishes a tap on a button from a long press or a right click. One press does one thing: the
 * click and the system's menu that may follow a long press are ignored.
 */
export function onPress(button: HTMLElement, tap: () => void, hold: () => void): void {
  let timer = 0; // runs while a finger is held down
  let isLong = false; // the press has become a long one
  let begunAt: number | null = null; // `gestures` when it began; null for a click by key

  const isArmed = () => begunAt === null || begunAt === gestures;

  function stop(): void {
    clearTimeout(timer);
    timer = 0;
  }

  function longPress(): void {
    stop();
    isLong = true;
    if (isArmed()) hold();
  }

  button.addEventListener("pointerdown", (event) => {
    stop();
    isLong = false;
    begunAt = gestures;
    if (event.pointerType !== "mouse") {
      timer = window.setTimeout(longPress, LONG_PRESS_MS - heldFor(event));
    }
  });
  for (const end of ["pointerup", "pointercancel", "pointerleave"]) {
    button.addEventListener(end, stop);
  }
  button.addEventListener("contextmenu", (event) => {
    event.preventDefault();
    if (isLong) return;
    if (timer) longPress();
    else if (isArmed()) hold();
  });
  button.addEventListener("click", () => {
    const counts = !isLong && isArmed();
    isLong = false;
    begunAt = null;
    if (counts) tap();
  });
}
