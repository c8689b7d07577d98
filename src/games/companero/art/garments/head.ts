/*
 * Draws what is worn on the head as SVG markup, one function per garment id. Each stacks its
 * shapes from back to front, with shading over the base shape and knots, bands or jewels last to
 * hide joins. Small helpers at the end supply the repeated ornaments.
 */
import { both, cut, disc, fill, full, line, oval, round, strewn } from "../pen";
import { flowers } from "./flower";

/** The origin is the top of the head. */
export const HEAD = {
  // The peak points right, so the cap is not mirrored. It comes after the dome and covers its
  // lower edge; the button covers the point where the seams meet.
  gorra: () =>
    full("M-21 7C-22-9-13-18 0-18S22-9 21 7C12 10-12 10-21 7z", "#5C93D1", "#33629B") +
    line("M0-18C-9-12-12-3-11.5 8M0-18C8-12 11-3 10.5 7", "#33629B", 0.9, 0.7) +
    line("M-17-3C-16-9-13-12-9-14", "#FFFFFF", 2, 0.45) +
    paw("#FDF3E3") +
    cut(
      "M-21.3 3C-12 7.5 6 8 16 4 23 2 28.5 4.5 29.5 9 29.8 11.5 27.5 12 25 11.2 15 9 4 13.5-9 12-14 11.5-18 10.3-20 8.7-21.8 7.2-22 5-21.3 3z",
      "#3B6FB0",
      "#2A5288",
    ) +
    line("M-17 8C-6 11 6 10.5 15 7.5 20 6 24.5 6.5 26.5 9", "#A9CBEF", 0.8, 0.8) +
    oval(0, -18.4, 3, 1.8, "#2F5E9B"),

  // The knobs cover the three tips at (-18.5, -9), (0, -14) and (18.5, -9), so a moved tip needs
  // its knob moved too. The side jewels sit higher than the middle one because the band sags.
  corona: () =>
    // the far side, visible between the points
    fill("M-16.5 1L-17-7Q0-13 17-7L16.5 1Q0-6-16.5 1z", "#A86F17") +
    cut(
      "M-17 4L-18.5-9C-15-5-12-3.5-9.5-3-6.5-5-2.5-9 0-14 2.5-9 6.5-5 9.5-3 12-3.5 15-5 18.5-9L17 4C10 8-10 8-17 4z",
      "#F7CB4D",
      "#A86F17",
    ) +
    fill("M9.5-3C12-3.5 15-5 18.5-9L17 4C14 5.7 11 6.4 8 6.8z", "#A86F17", 0.25) +
    fill("M0-14C-2.5-9-6.5-5-9.5-3L-8 6.8C-5 7.2-2 7.3 0 7.3z", "#FFF3C4", 0.28) +
    line("M-15.3-4L-14.8 1.5", "#FFF8DC", 1.5, 0.9) +
    cut(
      "M-17.3 2.3C-10 6.3 10 6.3 17.3 2.3 18 4 17.8 6.2 16.8 7.5 10 11-10 11-16.8 7.5-17.8 6.2-18 4-17.3 2.3z",
      "#DB9E2B",
      "#95620F",
    ) +
    jewel(-10.5, 6.7, 2, "#4E8FD6", "#24578F") +
    jewel(10.5, 6.7, 2, "#4E8FD6", "#24578F") +
    jewel(0, 7.4, 2.9, "#DD4B48", "#8C1F2B") +
    knob(-18.5, -9.7, 2.2) +
    knob(18.5, -9.7, 2.2) +
    knob(0, -14.5, 2.6),

  // garments.ts recognises this key by name and places the garment on the eyes; under another name
  // it would hang from the top of the head.
  lentes: () =>
    both(
      `<circle cx="14" cy="0" r="8.5" fill="#FFFFFF" fill-opacity="0.18" stroke="#2B2B33" stroke-width="2.5"/>`,
    ),

  // The leaves come before the flower, which hides their inner ends.
  diadema: () =>
    fill("M-26 15.5C-17 .5 17 .5 26 15.5 17 6.5-17 6.5-26 15.5z", "#4B2A3C", 0.16) +
    cut("M-26.5 14.5C-18-4.5 18-4.5 26.5 14.5 17 3.5-17 3.5-26.5 14.5z", "#DE5450", "#9E2F33", 1) +
    line("M-6 1.6C3 .6 12 2 18 6", "#FFFFFF", 1, 0.5) +
    cut(
      "M-19 4C-24 3-27 5.5-28 9-24 10-20 8-19 4zM-9-1.5C-6-5-2.5-5-.5-3-3-.5-6 .5-9-1.5z",
      "#7DBE6B",
      "#3F7F3A",
      0.8,
    ) +
    flowers("#F9AFC9", "#C95F8B", 4, [-14.5, 1.5]),

  // Tails and loops are mirrored, but the white highlights are drawn separately for each side, so
  // the light doesn't flip with the shape. The knot hides the loops' inner ends.
  mono: () =>
    both(
      cut("M1 2C5 4 9 7 11 11.5 8.3 11.3 6.7 11.8 5.2 13 4 9.5 2 7-1 4z", "#DB6496", "#A83F6C") +
        full(
          "M2-2C7-10 13-14.5 17-14 19.5-8 19.5 3 17.3 9.5 12 9 7 6 2 2.5z",
          "#F58DB8",
          "#B84B7A",
        ) +
        fill("M2 2C8 3 13 3.5 18.7 1.5 18.7 5 18.2 7.5 17.3 9.5 12 9 7 6 2 2.5z", "#A83F6C", 0.25) +
        line("M5-2C9-4 12-6 14.5-8.5M5 1.2C9 1.2 12 2 14.5 3.8", "#B84B7A", 1.2),
    ) +
    line("M-15.5-11.5C-12-11-9-8.5-7-6M8-8C10-10.3 12.5-11.7 15-12", "#FFFFFF", 1.3, 0.5) +
    cut(
      "M-4.2-4C-2-5.8 2-5.8 4.2-4 5.2-1 5.2 2 4.2 5 2 6.6-2 6.6-4.2 5-5.2 2-5.2-1-4.2-4z",
      "#DB6496",
      "#A83F6C",
    ) +
    line("M-1.8-3C-2.3-1-2.3 1-1.8 3", "#FFFFFF", 1.1, 0.6),
};

function jewel(x: number, y: number, r: number, color: string, edge: string): string {
  const stone = `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}" stroke="${edge}" stroke-width="0.7"/>`;
  // The glint scales with the stone and stays inside it: for r = 2 it has radius 0.6 and lies 0.6
  // left and 0.7 up.
  return stone + disc(x - 0.3 * r, y - 0.35 * r, 0.3 * r, "#FFFFFF", 0.9);
}

function knob(x: number, y: number, r: number): string {
  return jewel(x, y, r, "#FFE9A8", "#A86F17");
}

/**
 * The position is fixed to suit the cap: the pad ends at y = 0, above the peak.
 */
function paw(color: string): string {
  // `round` first steps left by its radius, so each pair is the centre of a toe.
  const toes = strewn(round(1.05), [-3.2, -4.7], [-1.2, -6.5], [1.2, -6.5], [3.2, -4.7]);
  return oval(0, -2.1, 2.6, 2.1, color) + fill(toes, color);
}
