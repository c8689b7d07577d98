import { makeTimer } from "../../game-kit/time/timer";

const SETTLE_MS = 150;
/** A game area that grows less has got the room of the address bar, which will come back. */
const LEAST = { width: 2, height: 60 };

/**
 * Calls `refit` when the window has come to rest and the game area has `grown` or shrunk. It tells
 * whether it could act, and is asked again until it could.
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
