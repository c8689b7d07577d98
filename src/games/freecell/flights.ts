import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";

interface Flight {
  card: number;
  from: Point;
  to: Point;
  start: number; // ms, as `performance.now` counts
  ms: number;
}

/** The cards that are on their way over the table. */
export function makeFlights() {
  const { cards, clamp, ui } = Tavrin;
  let flights: Flight[] = []; // the lowest first

  /** Of two cards in a column the one further down lies on top, on a foundation the higher one. */
  function launch(next: Flight[]): void {
    const order = (a: Flight, b: Flight) => a.to.y - b.to.y || a.start - b.start || a.card - b.card;
    flights = ui.reduceMotion() ? [] : next.sort(order);
  }

  function pointOf({ from, to, start, ms }: Flight, now: number): Point {
    const way = 1 - (1 - clamp((now - start) / ms, 0, 1)) ** 3;
    return { x: from.x + (to.x - from.x) * way, y: from.y + (to.y - from.y) * way };
  }

  return {
    /** Lets every card whose place has changed slide there. */
    slide(before: Point[], after: Point[]): void {
      const start = performance.now();
      const ms = cards.pace(170);
      const all = after.map((to, card) => ({ card, from: before[card], to, start, ms }));
      launch(all.filter(({ from, to }) => from.x !== to.x || from.y !== to.y));
    },
    /** Lets cards leave a pile one after another. */
    deal(order: number[], from: Point, places: Point[]): void {
      const now = performance.now();
      const gap = cards.pace(16);
      const ms = cards.pace(240);
      launch(order.map((card, n) => ({ card, from, to: places[card], start: now + n * gap, ms })));
    },
    stop: () => launch([]),
    /** Where the flying cards are now, the lowest first. */
    now(): Map<number, Point> {
      const now = performance.now();
      flights = flights.filter(({ start, ms }) => now < start + ms);
      return new Map(flights.map((flight) => [flight.card, pointOf(flight, now)]));
    },
  };
}
