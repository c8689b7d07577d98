import { makeTimer } from "../../game-kit/time/timer";

const SETTLE_MS = 150;
/** If the game area grows by less, the address bar has been hidden, and will come back. */
const MIN_GROWTH = { width: 2, height: 60 };

/**
 * Calls `refit` when the window has stopped changing and the game area has `grown` or shrunk. `refit`
 * returns whether it could do its work, and is called again until it could.
 */
export function followWindow(grown: () => number[], refit: () => boolean): void {
  const settling = makeTimer();

  function settle(): void {
    const [wider, higher] = grown();
    if (Math.abs(wider) < MIN_GROWTH.width && higher >= 0 && higher < MIN_GROWTH.height) return;
    if (!refit()) settling.after(SETTLE_MS, settle);
  }

  addEventListener("resize", () => settling.after(SETTLE_MS, settle));
}
