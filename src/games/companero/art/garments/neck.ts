/*
 * Draws what is worn at the neck as SVG markup, with the throat as origin. The bow and the scarf
 * are layered so that a knot or band drawn late covers the edges beneath it. The pearls are
 * computed from a curve instead of being drawn by hand.
 */
import { rounded } from "../../markup";
import { both, cut, fill, full, line, round, strewn } from "../pen";

/** The origin is the throat, right below the chin. */
export const NECK = {
  // The mirrored loops start at x = 1 and -1; the knot, 4.3 to each side, covers the gap.
  lazo: () =>
    both(
      full("M1 3C6-3 11-5 14.5-4 16 0 16 7 14.5 12 10 12 6 9 1 6z", "#DD4B48", "#9E2A2C") +
        fill("M1 6C6 6.5 11 7 15.5 6 15.4 9 15 11 14.5 12 10 12 6 9 1 6z", "#7E1C22", 0.22) +
        line("M4 3.5C7 2 9 .5 11-1M4 5C7 5 9 5.5 11 7", "#9E2A2C", 1),
    ) +
    cut(
      "M-3.5 1C-1.5 0 1.5 0 3.5 1 4.3 3 4.3 6 3.5 8 1.5 9-1.5 9-3.5 8-4.3 6-4.3 3-3.5 1z",
      "#B93336",
      "#86222A",
    ) +
    line("M-1.5 2.5C-1.9 4-1.9 5-1.5 6.3", "#FFFFFF", 0.9, 0.5),

  // The band comes after the cloth, because it must cover the cloth's upper edge.
  panuelo: () =>
    full(
      "M-19 0C-12 6 12 6 19 0 16 8 8 14 1.5 17 .5 17.5-.5 17.5-1.5 17-8 14-16 8-19 0z",
      "#35A7A0",
      "#1B6C67",
    ) +
    fill("M19 0C16 8 8 14 1.5 17L0 17.3C3 13 5 9 6 4.5 11 4 16 2 19 0z", "#0F5450", 0.2) +
    fill(strewn(round(1.5), [-8.5, 7.5], [0, 11.8], [8.5, 7.5]), "#FFFFFF") +
    cut(
      "M-20.5-5C-12 1.5 12 1.5 20.5-5 22-3 22 .5 20 2.3 12 7.5-12 7.5-20 2.3-22 .5-22-3-20.5-5z",
      "#23827C",
      "#135A55",
    ) +
    line("M-18-1.5C-12 2.5-5 3.3 1 3.3M18.5-2C15 .5 11 1.8 7 2.3", "#7CCFC8", 0.9, 0.8),

  perlas: () => pearls(),
};

/** Nine pearls on a sagging thread. */
function pearls(): string {
  // A parabola gives the height: x = 0 yields 11.5, x = 8 yields 9.25 and x = 16 yields 2.5, where
  // the thread's end pieces join.
  const on = (...thread: number[]) =>
    thread.map((x): [number, number] => [x, rounded(11.5 - 9 * (x / 16) ** 2)]);
  // One path paints all its fills before its outlines, so overlapping pearls need separate calls.
  const discs = (places: [number, number][]) =>
    cut(strewn(round(2.5), ...places), "#FFFFFF", "#8D90A8", 0.9);
  // every other pearl overlaps its neighbours
  const under = on(-12, -4, 4, 12);
  const over = on(-16, -8, 0, 8, 16);
  // Shade and gleam come after both layers; the small `m` step before each circle shifts its
  // centre.
  const all = [...under, ...over];
  return (
    // their shadow on the fur sets them off from a white chest
    line("M-13.5 7Q0 22 13.5 7", "#4B2A3C", 6.5, 0.3) +
    line("M-20-2.6Q-18.6.4-16 2.5M20-2.6Q18.6.4 16 2.5", "#8D90A8", 1.2) +
    discs(under) +
    discs(over) +
    fill(strewn(`m.2.9${round(1.2)}`, ...all), "#D9C8DC") +
    fill(strewn(`m-.6-.7${round(0.7)}`, ...all), "#FFFFFF")
  );
}
