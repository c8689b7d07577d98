/*
 * Builds the jack's figure as SVG markup for the court cards' 40 by 44 picture. Small helpers
 * return strings of paths, and sarbaz() joins them from back to front, because later shapes cover
 * earlier ones: the coat lies over the robe, the hat over the face.
 */
import { both, face, hand, jewel, patternRows, robe } from "./figure";
import { area, discs, INK, line, type Point, repeated } from "./ink";

const BRAID: Point[] = [
  [15.2, 33.2],
  [15, 36],
  [14.8, 38.8],
];

/**
 * The sash is drawn twice along one path, 2.8 wide in dark gold and then 2.1 in gold, which leaves
 * a dark edge of 0.35 on either side.
 */
const coat = () =>
  line(INK.gold, 0.7, repeated(BRAID, "h10")) +
  both(discs(INK.gold, 0.75, BRAID)) +
  line(INK.darkGold, 2.8, "M12.4 31.4l14 9.6") +
  line(INK.gold, 2.1, "M12.4 31.4l14 9.6") +
  area(INK.ink, "M3.4 40.4h33.2l.4 2.2H3z") +
  line(INK.gold, 0.7, "M18 40.3h4v2.4h-4z") +
  both(
    line(INK.gold, 0.55, "M6.2 34v2.8m1.4-3.2v3.1M9 33.2v3.2m1.4-3.6v3.2") +
      area(INK.gold, "M5.2 34.6c.8-2.8 3.6-4.2 6.6-4 .6 1.8-3 3.8-6.6 4z"),
  );

const HAT =
  "M13.4 15.2c-.2-5.2.2-9.2 1.4-11.6 2.2-1.8 8.2-1.8 10.4 0 1.2 2.4 1.6 6.4 1.4 11.6-4-1.6-9.2-1.6-13.2 0z";

/** A lambskin hat with a star on the front. */
function hat(): string {
  // Odd rows start 0.9 further left, half of the 1.8 step, so the curls interlock.
  const wool: Point[] = [];
  for (let row = 0, y = 4.2; y < 14; row++, y += 1.7) {
    for (let x = 15.6 - (row % 2) * 0.9; x < 24.3; x += 1.8) wool.push([x, y]);
  }
  return (
    line(INK.cream, 0.7, HAT) +
    area(INK.ink, HAT) +
    line(INK.curl, 0.38, repeated(wool, "a.45.45 0 0 1 .9 0")) +
    area(
      INK.gold,
      repeated([[20, 5.9]], "l.9 2 2.1.2-1.6 1.4.5 2.1-1.9-1.1-1.9 1.1.5-2.1L17 8.1l2.1-.2z"),
    ) +
    jewel(INK.ruby, 0.5, 20, 8.9)
  );
}

const spear = () =>
  line(INK.wood, 1, "M32 44V12") +
  area(INK.gold, "M32 4.4c1.8 3 2 5.2.8 7.6h-1.6c-1.2-2.4-1-4.6.8-7.6z") +
  line(INK.darkGold, 0.3, "M32 6v5.6") +
  line(INK.ruby, 0.8, "M31.2 12.6h1.6") +
  hand(32, 34.6);

/** The jack, a soldier. */
export function sarbaz(): string {
  // Leaves out x from 13.5 to 26.5, where the braids lie.
  const sides = patternRows()
    .flat()
    .filter(([x]) => Math.abs(x - 20) > 6.5);
  return (
    robe(discs(INK.gold, 0.45, sides)) +
    coat() +
    face() +
    area(INK.lips, "M18.7 24.4h2.6c-.4 1-2.2 1-2.6 0z") +
    both(area(INK.ink, "M20 22.7c-1.6-.7-3 .1-4.8-.3.8 2 3.4 2.4 4.8 1.4z")) +
    hat() +
    spear()
  );
}
