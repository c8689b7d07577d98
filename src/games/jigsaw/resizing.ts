import { makeTimer } from "../../game-kit/time/timer";

const SETTLE_MS = 150;
/** A window that grows less has lost its address bar, which will come back. */
const LEAST = { width: 2, height: 60 };

/**
 * Calls `refit` when the window has come to rest at another size. It tells whether it could act, and is
 * asked again until it could.
 */
export function followWindow(refit: () => boolean): void {
  const settling = makeTimer();
  let [width, height] = [innerWidth, innerHeight];

  function settle(): void {
    const [wider, higher] = [innerWidth - width, innerHeight - height];
    if (Math.abs(wider) < LEAST.width && higher >= 0 && higher < LEAST.height) return;
    if (refit()) [width, height] = [innerWidth, innerHeight];
    else settling.after(SETTLE_MS, settle);
  }

  addEventListener("resize", () => settling.after(SETTLE_MS, settle));
}
