/*
 * Builds the king's figure as SVG markup from layers that shah() joins from back to front. The
 * order matters: the beard hangs over the collar and face, and the lips and moustache follow it
 * because its top curls would cover part of them.
 */
import { both, bow, curls, face, hand, jewel, patternRows, robe } from "./figure";
import { area, discs, INK, line, type Point, repeated } from "./ink";

/** A paisley drop, and the same one upside down. */
const BOTEH = "m0 .9c-.9 0-.9-1.1-.2-1.5.4-.3.4-.5.2-.7.9.2 1.1 2.2 0 2.2z";
/**
 * Both signs are reversed throughout, which makes this a half turn and not a mirror image.
 */
const BOTEH_TURNED = "m0-.9c.9 0 .9 1.1.2 1.5-.4.3-.4.5-.2.7-.9-.2-1.1-2.2 0-2.2z";

/** Rows of curls that narrow from the cheeks down to a point, and leave the face free. */
function beard(): Point[] {
  const points: Point[] = [];
  for (let row = 0, y = 21.4; y < 38.6; row++, y += 1.55) {
    // The half width is 5.7 down to y 27 and then shrinks evenly. Row 8, at y 33.8, gets 5.7 * (1
    // - 6.8 / 12), about 2.47, so it has curls at x 0 and 1.6.
    const half = y <= 27 ? 5.7 : Math.max(0.4, 5.7 * (1 - (y - 27) / 12));
    for (let x = (row % 2) * 0.8; x <= half; x += 1.6) {
      // Skips what lies above a curve that runs from 25.9 at the centre up to 19.9 at 6 to the
      // side. Row 1, at y 22.95, keeps only the curls 5.6 from the centre.
      if (y < 19.9 + 6 * (1 - (x / 6) ** 2)) continue;
      points.push([20 + x, y]);
      // The centre curl has no twin. curls() picks the sweep by even or odd index, so pushing a
      // pair in succession gives its two sides opposite swirls.
      if (x > 0) points.push([20 - x, y]);
    }
  }
  return points;
}

const sceptre = () =>
  line(INK.darkGold, 1.1, "M7.4 44V24") +
  discs(INK.gold, 0.6, [[7.4, 20.1]]) +
  discs(INK.gold, 1.9, [[7.4, 22.6]]) +
  jewel(INK.ruby, 0.9, 7.4, 22.6) +
  hand(7.4, 34.6);

const collar = () =>
  area(INK.gold, "M17 30h6v12.6h-6z") +
  line(INK.darkGold, 0.3, "M17.7 30v12.6m4.6 0V30") +
  jewel(INK.ruby, 0.75, 20, 39.9) +
  jewel(INK.emerald, 0.55, 20, 41.9) +
  line(INK.gold, 2.4, "M11.8 31.8c3.2 4.6 13.2 4.6 16.4 0") +
  discs(INK.pearl, 0.42, bow(8.9, 32.9, 3.9, 17));

const PLUME =
  "M19.6 7.4C17.6 4 19 .9 22 .4c1.6-.2 2.7.6 2.7 1.7-1.5-.7-2.6.1-2.9 1.5-.3 1.5-.4 2.7-1.4 3.8z";

/**
 * The plume comes first so that the gold covers its foot. The negative depth for bow() lifts the
 * middle pearl 1.25 above the outer ones, along the curved rim.
 */
const crown = () =>
  line(INK.cream, 0.6, PLUME) +
  area(INK.ink, PLUME) +
  line(INK.curl, 0.3, "M20.2 6C19.6 3.6 20.6 1.8 22.4 1.2") +
  area(
    INK.gold,
    "M13.9 15l-1.7-8c1.4 1 2.6.6 3.4-1 1.2 1.4 3 1 4.4-1 1.4 2 3.2 2.4 4.4 1 .8 1.6 2 2 3.4 1l-1.7 8c-3.5-1.6-8.7-1.6-12.2 0z",
  ) +
  line(
    INK.darkGold,
    0.35,
    "M15.7 10.6l-.6-2.6m2.9 2.1l-.2-2.5m4.2 2.5l.2-2.5m2.1 3l.6-2.6M20 9V6.9",
  ) +
  line(INK.darkGold, 0.4, "M13.2 11.6c3.8-1.5 9.8-1.5 13.6 0") +
  discs(INK.pearl, 0.4, bow(5.9, 14.3, -1.25, 11)) +
  jewel(INK.ruby, 0.95, 20, 11.2) +
  jewel(INK.emerald, 0.65, 16.7, 11.7) +
  jewel(INK.emerald, 0.65, 23.3, 11.7) +
  discs(INK.gold, 0.7, [[20, 5]]);

/** The king. */
export function shah(): string {
  const [upright, turned] = patternRows();
  return (
    robe(area(INK.gold, repeated(upright, BOTEH) + repeated(turned, BOTEH_TURNED))) +
    collar() +
    sceptre() +
    face() +
    curls(beard(), 0.82, "M14.3 21.4c.5 5.2 10.9 5.2 11.4 0v6.1L20.4 38h-.8l-5.3-10.5z") +
    both(area(INK.ink, "M13.8 14c-.7 3-.7 6 0 8.6l1.1-.4c-.6-2.8-.5-5.4.1-8.2z")) +
    area(INK.lips, "M18.4 24.3c1-.5 2.2-.5 3.2 0-.8 1.2-2.4 1.2-3.2 0z") +
    both(area(INK.ink, "M20 22.6c-1.8-.8-3.6 0-4.6 2 2 .3 3.6-.2 4.6-1z")) +
    crown()
  );
}
