import type { Point } from "../boards/canvas";
import { capture } from "./pointers";

export interface FingersOptions {
  /** Where fingers can touch down. */
  area: HTMLElement;
  /** A pointer's position on the board. */
  pointAt(event: PointerEvent): Point;
  /** The seat that a finger plays for when it touches down at a point. */
  seatAt(point: Point): number;
  /** Whether a mouse moves seat 0 without a pressed button. */
  hovers(): boolean;
  /** Called when a finger touches down. */
  onDown(): void;
}

interface Finger {
  seat: number;
  point: Point;
}

/**
 * Follows the fingers of everyone playing on one screen. A finger keeps its seat until it lifts,
 * wherever it moves.
 */
export function trackFingers({ area, pointAt, seatAt, hovers, onDown }: FingersOptions) {
  let fingers: Record<number, Finger> = {}; // by pointer id
  let wanted: (Point | null)[] = []; // by seat

  /** If a seat has several fingers, the one with the highest id counts: it came last. */
  function updateWanted(): void {
    wanted = [];
    for (const { seat, point } of Object.values(fingers)) wanted[seat] = point;
  }

  area.addEventListener("pointerdown", (event) => {
    if (event.target instanceof Element && event.target.closest("button, .tv-badge")) return;
    event.preventDefault();
    onDown();
    const point = pointAt(event);
    fingers[event.pointerId] = { seat: seatAt(point), point };
    updateWanted();
    capture(area, event);
  });

  area.addEventListener("pointermove", (event) => {
    const finger = fingers[event.pointerId];
    if (finger) {
      finger.point = pointAt(event);
      updateWanted();
    } else if (event.pointerType === "mouse" && event.buttons === 0 && hovers()) {
      wanted[0] = pointAt(event);
    }
  });

  function lift(event: PointerEvent): void {
    delete fingers[event.pointerId];
    updateWanted();
  }
  area.addEventListener("pointerup", lift);
  area.addEventListener("pointercancel", lift);
  area.addEventListener("contextmenu", (event) => event.preventDefault());

  return {
    /** The point under a seat's finger; null if it has none. */
    at: (seat: number): Point | null => wanted[seat] ?? null,
    /** Ignores the fingers until one moves again: something else took over, such as a key. */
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
