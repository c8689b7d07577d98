import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";

interface Flight {
  card: number;
  from: Point;
  to: Point;
  start: number; // timestamp of `performance.now`
  ms: number;
}

/** The cards that are flying over the table. */
export function makeFlights() {
  const { cards, clamp, ui } = Tavrin;
  let flights: Flight[] = []; // bottom card first

  /** Starts flights. Cards further down a column, or higher on a foundation, are drawn on top. */
  function launch(next: Flight[]): void {
    const order = (a: Flight, b: Flight) => a.to.y - b.to.y || a.start - b.start || a.card - b.card;
    flights = ui.reduceMotion() ? [] : next.sort(order);
  }

  function pointOf({ from, to, start, ms }: Flight, now: number): Point {
    const progress = 1 - (1 - clamp((now - start) / ms, 0, 1)) ** 3;
    return { x: from.x + (to.x - from.x) * progress, y: from.y + (to.y - from.y) * progress };
  }

  return {
    /** Slides every card whose place has changed. */
    slide(before: Point[], after: Point[]): void {
      const start = performance.now();
      const ms = cards.pace(170);
      const all = after.map((to, card) => ({ card, from: before[card], to, start, ms }));
      launch(all.filter(({ from, to }) => from.x !== to.x || from.y !== to.y));
    },
    /** Deals cards from a pile, one after another. */
    deal(order: number[], from: Point, places: Point[]): void {
      const now = performance.now();
      const gap = cards.pace(16);
      const ms = cards.pace(240);
      launch(order.map((card, n) => ({ card, from, to: places[card], start: now + n * gap, ms })));
    },
    stop: () => launch([]),
    /** Where the flying cards are now, bottom card first. */
    now(): Map<number, Point> {
      const now = performance.now();
      flights = flights.filter(({ start, ms }) => now < start + ms);
      return new Map(flights.map((flight) => [flight.card, pointOf(flight, now)]));
    },
  };
}
