import type { Direction } from "../../core/ui/controls";
import { keepMoves } from "./pointers";

export interface SwipeOptions {
  /** Where a swipe may begin; it is followed beyond. Give it `touch-action: none`. */
  area: HTMLElement;
  /** How far a pointer travels until it has swiped, in the page's pixels. */
  distance: number | (() => number);
  /** Measures that way; along the nearer axis when not given. */
  measure?(dx: number, dy: number): number;
  /**
   * When a swipe acts: `once` as soon as it is long enough, `again` whenever the pointer has come
   * that far anew, `lifted` when it ends.
   */
  acts: "once" | "again" | "lifted";
  /** A pointer came down; false leaves it alone. */
  onDown?(event: PointerEvent): boolean;
  /** `from` is the event with which the swipe began, `to` the one that made it long enough. */
  onSwipe(direction: Direction, from: PointerEvent, to: PointerEvent): void;
  /** The pointer lifted without a swipe. */
  onTap?(down: PointerEvent): void;
}

/**
 * Tells taps from swipes; a diagonal is up or down. It follows the pointer that came down last: thumbs
 * that tap in turn may overlap, and the next one ends the tap of the one before.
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
