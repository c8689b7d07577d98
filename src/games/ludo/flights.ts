/*
 * Remembers where captured tokens stood before a move and computes, for any later time, where they
 * are on an arc to their bases, until the flight time is over and the list is empty.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { tokenAt } from "./board";
import type { LudoMove, LudoState } from "./engine";

const FLY_MS = 480;

/** Animates captured tokens as they fly back to their bases. */
export function makeFlights() {
  let flights: { seat: number; k: number; from: Point; to: Point }[] = [];
  let since = 0;

  return {
    start(before: LudoState, { captured, state }: LudoMove): void {
      if (Tavrin.ui.reduceMotion()) return;
      since = performance.now();
      flights = captured.map(({ seat, k }) => ({
        seat,
        k,
        from: tokenAt(before, seat, k, before.pos[seat][k]),
        to: tokenAt(state, seat, k, -1),
      }));
    },
    drop(): void {
      flights = [];
    },
    /** Where the tokens are; empty once they have landed. */
    at(now: number) {
      // A frame's time can be slightly earlier than the start, hence the lower limit of 0.
      const time = Math.max(0, (now - since) / FLY_MS);
      if (time >= 1) return [];
      // Fast at first, then slowing: halfway through the time, 0.875 of the way is done.
      const way = 1 - (1 - time) ** 3;
      return flights.map(({ seat, k, from, to }) => ({
        seat,
        k,
        x: from.x + (to.x - from.x) * way,
        y: from.y + (to.y - from.y) * way - 1.6 * Math.sin(Math.PI * time),
      }));
    },
  };
}
