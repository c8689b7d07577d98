import { makeTimer } from "../../game-kit/time/timer";

const SETTLE_MS = 150;
/** A smaller growth only means that the address bar is hidden, and that will come back. */
const LEAST = { width: 2, height: 60 };

/**
 * Calls `refit` when the window has stopped changing and the game area has `grown` or shrunk. `refit`
 * returns whether it could do its work, and is called again until it could.
 */
export function followWindow(grown: () => number[], refit: () => boolean): void {
  const settling = makeTimer();

  function settle(): void {
    const [wider, higher] = grown();
    if (Math.abs(wider) < LEAST.width && higher >= 0 && higher < LEAST.height) return;
    if (!refit()) settling.after(SETTLE_MS, settle);
  }

  addEventListener("resize", () => settling.after(SETTLE_MS, settle));
}
