import type { Direction } from "../../core/ui/controls";
import { keepMoves } from "./pointers";

export interface SwipeOptions {
  /** Where a swipe can start; it may leave this area. Give it `touch-action: none`. */
  area: HTMLElement;
  /** How far a pointer has to move to make a swipe, in CSS pixels. */
  distance: number | (() => number);
  /** Measures that distance; by default along the longer axis. */
  measure?(dx: number, dy: number): number;
  /**
   * When a swipe acts: `once` as soon as it is long enough, `again` each time the pointer has moved
   * that far again, `lifted` when it ends.
   */
  acts: "once" | "again" | "lifted";
  /** Called when a pointer is pressed. Returning false ignores it. */
  onDown?(event: PointerEvent): boolean;
  /** `from` is the event that began the swipe, `to` the one that made it long enough. */
  onSwipe(direction: Direction, from: PointerEvent, to: PointerEvent): void;
  /** Called when the pointer was lifted without a swipe. */
  onTap?(down: PointerEvent): void;
}

/**
 * Distinguishes taps from swipes; a diagonal counts as up or down. Only the latest pointer is
 * followed: thumbs that tap in turn may overlap, and the next press completes the previous tap.
 */
export function readSwipes(options: SwipeOptions) {
  const { area, distance, measure = alongAxis, acts, onDown, onSwipe, onTap } = options;
  let from: PointerEvent | null = null;
  let hasSwiped = false;

  function follow(event: PointerEvent, isLifted: boolean): void {
    if (!from || (hasSwiped && acts !== "again") || (acts === "lifted" && !isLifted)) return;
    const dx = event.clientX - from.clientX;
    const dy = event.clientY - from.clientY;
    const least = typeof distance === "number" ? distance : distance();
    if (measure(dx, dy) < least) return;
    const began = from;
    from = event;
    hasSwiped = true;
    onSwipe(directionOf(dx, dy), began, event);
  }

  function release(): void {
    from = null;
  }

  const isFollowed = (event: PointerEvent) => event.pointerId === from?.pointerId;

  area.addEventListener("pointerdown", (event) => {
    if (event.button > 0 || onDown?.(event) === false) return;
    const before = hasSwiped ? null : from;
    from = event;
    hasSwiped = false;
    if (before) onTap?.(before);
  });
  addEventListener("pointermove", (event) => isFollowed(event) && follow(event, false));
  addEventListener("pointerup", (event) => {
    if (!isFollowed(event)) return;
    follow(event, true);
    const tap = hasSwiped ? null : from;
    release();
    if (tap) onTap?.(tap);
  });
  addEventListener("pointercancel", (event) => isFollowed(event) && release());
  keepMoves(area, () => from !== null);

  return { release, isHeld: () => from !== null };
}

const alongAxis = (dx: number, dy: number) => Math.max(Math.abs(dx), Math.abs(dy));

function directionOf(dx: number, dy: number): Direction {
  if (Math.abs(dx) > Math.abs(dy)) return dx > 0 ? "right" : "left";
  return dy > 0 ? "down" : "up";
}
