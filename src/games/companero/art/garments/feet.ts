/*
 * Draws the shoes as SVG markup around the point midway between the feet. Each entry returns a
 * pair, either by shifting one shoe to both feet with `pair` or by mirroring a right shoe with
 * `both`. Within a shoe, soles or straps that come later hide the edges of what lies beneath. The
 * rounding from `full` needs the gradient in the animal's drawing.
 */
import { both, cut, disc, fill, full, line, place } from "../pen";

/** Distance of each foot from the origin, which is midway between them. A foot is an oval, 20 by 12. */
const APART = 14;

/** The same shoe on both feet. */
const pair = (shoe: string) => place(shoe, -APART, 0) + place(shoe, APART, 0);

/**
 * The keys serve as garment ids, and their order is that of the shop cards.
 */
export const FEET = {
  // the toes point outwards
  zapatillas: () =>
    both(
      full(
        "M3 5C2.3 0 2.8-5.5 4.5-10.3 8-11.8 12-11.8 15-10.8 17-8 20-7 22.8-5.6 26-4 26.6 1 26 5z",
        "#5C93D1",
        "#2E5583",
      ) +
        fill("M19.5 4.5C19.5-.5 21-4 23.5-5 26-3.5 26.3 1 25.8 4.5z", "#FFFFFF") +
        fill("M3.3 4C3-1 3.5-5 4.7-9.8L8-10.8C7-5 7-1 8 4z", "#1F3F74", 0.25) +
        line("M12.5-8.5L16.5-10.3M14.5-6L18.5-8.3M16.5-3.3L20.3-6.3", "#FFFFFF", 1.3) +
        fill("M13 2.2C9.7 0 11.7-2.1 13-.6 14.3-2.1 16.3 0 13 2.2z", "#FFFFFF") +
        cut(
          "M2.7 3.8C10 5 19 5 26.3 3.8 27.3 6 26.5 8.3 25 8.5H4.5C2.5 8.5 1.8 6 2.7 3.8z",
          "#FFFFFF",
          "#A9B4C2",
          0.9,
        ),
    ),

  // Drawn around x = 0 and shifted by 14 each way, so both boots point the same way and keep their
  // light on the left. The cuff covers the top edge at -13, and the sole, from 4.5 down, covers
  // the bottom edge at 6.
  botas: () =>
    pair(
      full(
        "M-8.5-13C-8.5-8-9-6-10.3-3-11.3 0-11.3 3-11 6H11.5C12.3 0 10.5-5 6-6.3 4.8-7 4.5-9 4.8-13z",
        "#A56A3C",
        "#633A1C",
      ) +
        fill(
          "M4.8-13C4.5-9 4.8-7 6-6.3 10.5-5 12.3 0 11.5 6H6C7 1 3-3 1.5-5 .5-7 .5-10 1-13z",
          "#4A260E",
          0.2,
        ) +
        line("M-6-9C-6-6-7-4-7.8-1.5", "#E3B483", 1.3, 0.7) +
        cut(
          "M-9.8-16.5Q-2-14.5 6-16.5 7-14 6.2-11Q-2-9-9.8-11-10.8-14-9.8-16.5z",
          "#DDB07C",
          "#7F4E28",
          0.9,
        ) +
        cut(
          "M-11.5 4.5H12C12.5 6.5 12.3 8.5 11.5 8.8H-3L-4 7.5-5 8.8H-11C-12 8.5-12 6.5-11.5 4.5z",
          "#4A2C1A",
          "#2F1A0E",
          0.7,
        ),
    ),

  // The strap is the same path twice: 3.6 wide in dark, then 2.4 in red, which leaves a rim of 0.6
  // on each side. Change both together. The buckle sits at (0, -4.5), where the strap's two curves
  // meet.
  sandalias: () =>
    pair(
      cut("M-10.8-1C-8 4.5 8 4.5 10.8-1 13 4 9 8.5 0 8.5S-13 4-10.8-1z", "#DDB07C", "#94662F") +
        line("M-9.5 6C-5 7.5 5 7.5 9.5 6", "#94662F", 0.9, 0.6) +
        line("M-9.8 2C-9.5-4-4-6 0-4.5 4-6 9.5-4 9.8 2", "#9E2A2C", 3.6) +
        line("M-9.8 2C-9.5-4-4-6 0-4.5 4-6 9.5-4 9.8 2", "#E2574C", 2.4) +
        `<circle cx="0" cy="-4.5" r="2.3" fill="#F8CF4D" stroke="#A8781A" stroke-width="0.8"/>` +
        disc(-0.7, -5.2, 0.6, "#FFFFFF", 0.9),
    ),
};
