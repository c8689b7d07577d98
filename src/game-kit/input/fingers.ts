import type { Point } from "../boards/canvas";
import { capture } from "./pointers";

export interface FingersOptions {
  /** Where fingers may come down. */
  area: HTMLElement;
  /** Where a pointer stands on the board. */
  pointAt(event: PointerEvent): Point;
  /** The seat for which a finger comes down at a point. */
  seatAt(point: Point): number;
  /** Whether a mouse leads seat 0 without a pressed button. */
  hovers(): boolean;
  /** A finger came down. */
  onDown(): void;
}

interface Finger {
  seat: number;
  point: Point;
}

/**
 * Follows the fingers of everyone who plays on one screen. A finger keeps its seat until it lifts,
 * wherever it moves.
 */
export function trackFingers({ area, pointAt, seatAt, hovers, onDown }: FingersOptions) {
  let fingers: Record<number, Finger> = {}; // by pointer id
  let wanted: (Point | null)[] = []; // by seat

  /** Of several fingers at one seat the one with the highest id leads: it came last. */
  function lead(): void {
    wanted = [];
    for (const { seat, point } of Object.values(fingers)) wanted[seat] = point;
  }

  area.addEventListener("pointerdown", (event) => {
    if (event.target instanceof Element && event.target.closest("button, .tv-badge")) return;
    event.preventDefault();
    onDown();
    const point = pointAt(event);
    fingers[event.pointerId] = { seat: seatAt(point), point };
    lead();
    capture(area, event);
  });

  area.addEventListener("pointermove", (event) => {
    const finger = fingers[event.pointerId];
    if (finger) {
      finger.point = pointAt(event);
      lead();
    } else if (event.pointerType === "mouse" && event.buttons === 0 && hovers()) {
      wanted[0] = pointAt(event);
    }
  });

  function lift(event: PointerEvent): void {
    delete fingers[event.pointerId];
    lead();
  }
  area.addEventListener("pointerup", lift);
  area.addEventListener("pointercancel", lift);
  area.addEventListener("contextmenu", (event) => event.preventDefault());

  return {
    /** The point to which a seat's finger leads; null without one. */
    at: (seat: number): Point | null => wanted[seat] ?? null,
    /** Something else leads now, until a finger moves again. */
    rest(): void {
      wanted = [];
    },
    /** Forgets the fingers that are down. */
    release(): void {
      fingers = {};
      wanted = [];
    },
  };
}
