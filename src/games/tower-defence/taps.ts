import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { makeTimer } from "../../game-kit/time/timer";
import type { Cell } from "./path";
import type { MapView } from "./view";

const HOLD_MS = 320;
const HOLD_SLACK = 12; // px

export interface BoardTaps {
  isArmed(): boolean;
  /** Called with the cell on which to show the armed kind's range, or null to hide it. */
  onPreview(cell: Cell | null): void;
  onTap(cell: Cell): void;
}

/** Previews a tower where the mouse hovers or a finger is held. Lifting a held finger buys nothing. */
export function readTaps(
  { board: { canvas }, cellAt }: MapView,
  { isArmed, onPreview, onTap }: BoardTaps,
): void {
  const hold = makeTimer();
  canvas.toggleAttribute("data-once", true); // a second tap would open the new tower's panel
  let from: Point = { x: 0, y: 0 };
  let isHeld = false;

  function stop(): void {
    hold.stop();
    onPreview(null);
  }

  canvas.addEventListener("pointerdown", (event) => {
    const cell = cellAt(event);
    isHeld = false; // a hold may have ended without a click
    if (event.pointerType === "mouse" || !isArmed() || !cell) return;
    from = { x: event.clientX, y: event.clientY };
    hold.after(HOLD_MS, () => {
      isHeld = true;
      Tavrin.haptic("tap");
      onPreview(cell);
    });
  });
  canvas.addEventListener("pointermove", (event) => {
    if (event.pointerType === "mouse" || isHeld) onPreview(cellAt(event));
    else if (Math.abs(event.clientX - from.x) + Math.abs(event.clientY - from.y) > HOLD_SLACK) {
      hold.stop();
    }
  });
  canvas.addEventListener("pointerup", hold.stop);
  canvas.addEventListener("pointerleave", stop);
  canvas.addEventListener("pointercancel", stop);
  canvas.addEventListener("click", (event) => {
    const cell = cellAt(event);
    if (isHeld) stop();
    else if (cell) onTap(cell);
    isHeld = false;
  });
}
