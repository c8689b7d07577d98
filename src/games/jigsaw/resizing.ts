import { makeTimer } from "../../game-kit/time/timer";

const SETTLE_MS = 150;
/** Smaller changes are a phone's address bar, which comes and goes. */
const LEAST = { width: 2, height: 60 };

/**
 * Calls `refit` when the window has come to rest at another size. It tells whether it could act, and is
 * asked again until it could.
 */
export function followWindow(refit: () => boolean): void {
  const settling = makeTimer();
  let [width, height] = [innerWidth, innerHeight];

  function settle(): void {
    const isSame =
      Math.abs(innerWidth - width) < LEAST.width && Math.abs(innerHeight - height) < LEAST.height;
    if (isSame) return;
    if (refit()) [width, height] = [innerWidth, innerHeight];
    else settling.after(SETTLE_MS, settle);
  }

  addEventListener("resize", () => settling.after(SETTLE_MS, settle));
}
