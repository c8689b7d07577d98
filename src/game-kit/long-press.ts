/** How long a finger rests before it means something else than a tap, in ms. */
const LONG_MS = 420;

/**
 * Tells a tap on a button from a long press or a right click. One press does one thing: neither the
 * click nor the system's menu that may follow a long press counts again.
 */
export function onPress(button: HTMLElement, tap: () => void, hold: () => void): void {
  let timer = 0;
  let isHeld = false; // the long press has done its work

  const stop = () => clearTimeout(timer);

  button.addEventListener("pointerdown", ({ pointerType }) => {
    stop();
    isHeld = false;
    if (pointerType === "mouse") return;
    timer = window.setTimeout(() => {
      isHeld = true;
      hold();
    }, LONG_MS);
  });
  for (const end of ["pointerup", "pointercancel", "pointerleave"]) {
    button.addEventListener(end, stop);
  }
  button.addEventListener("contextmenu", (event) => {
    event.preventDefault();
    stop();
    if (!isHeld) hold();
  });
  button.addEventListener("click", () => {
    if (!isHeld) tap();
    isHeld = false;
  });
}
