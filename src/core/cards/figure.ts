import { area, discs, group, INK, line, type Point, repeated, short } from "./ink";

/** The court figures are shown from the chest up, in an arch. Their pictures are 40 wide and 44 high. */
const CENTRE = 20;

/** The shapes of the left half, and their mirror image on the right. */
export const both = (left: string): string =>
  left + group(`matrix(-1 0 0 1 ${2 * CENTRE} 0)`, left);

const ARCH = "M5 44V17C5 9 11 3.5 20 3.5S35 9 35 17V44";

export const arch = (): string =>
  area(INK.gold, ARCH, 0.16) +
  line(INK.gold, 0.7, ARCH) +
  line(INK.gold, 0.3, "M6.4 44V17.4C6.4 10 12 5 20 5s13.6 5 13.6 12.4V44");

const ROBE = "M2.8 44C3.4 36.5 7.6 31.6 15 30h10c7.4 1.6 11.6 6.5 12.2 14z";

/** Places for the robe's pattern, below the neckline: the even rows, then the odd ones. */
export function patternRows(): [Point[], Point[]] {
  const rows: [Point[], Point[]] = [[], []];
  for (let row = 0; row < 4; row++) {
    const y = 33 + row * 2.6;
    for (let x = 6 + (row % 2) * 1.6; x <= 35; x += 3.2) {
      const neckline = 30 + 14 * ((x - CENTRE) / 16) ** 2;
      if (y > neckline + 1.6) rows[row % 2 ? 1 : 0].push([x, y]);
    }
  }
  return rows;
}

/** The robe has the colour of the card's suit. */
export const robe = (pattern: string): string =>
  area("currentColor", ROBE) +
  pattern +
  area("#000", "M25 30c7.4 1.6 11.6 6.5 12.2 14h-7.7c1-6-.5-11-4.5-14z", 0.16) +
  line(INK.gold, 0.6, ROBE) +
  line(INK.gold, 1.5, "M3.4 43.3h33.2") +
  line(INK.ink, 0.3, "M3 43.3h34", "1 1");

export const face = (): string =>
  area(INK.skinShade, "M17 24h6v5.6c-1 2-5 2-6 0z") +
  area(INK.skin, "M14.1 19.5a5.9 6.8 0 1 0 11.8 0 5.9 6.8 0 1 0-11.8 0z") +
  area(INK.skinShade, "M22.2 13.2a5.9 6.8 0 0 1-.6 12.9c3.4-3.7 3.4-9.3.6-12.9z") +
  both(
    line(INK.ink, 0.6, "M15 17.4c.8-1.6 3-1.7 4.3-.5") +
      area(INK.ink, "M15.1 19.5c.8-1.8 2.9-1.9 3.9-.1-.8 1.1-2.8 1.3-3.9.1z"),
  ) +
  discs(INK.white, 0.32, [
    [16.8, 18.9],
    [22.6, 18.9],
  ]) +
  line(INK.skinShade, 0.5, "M20.2 18.4c-.2 1.6-.6 2.8-.8 3.5.4.5 1 .5 1.4.2");

/**
 * Hair or a beard: curls with a scalloped cream rim. The `solid` shape fills the gaps between the
 * curls, which would look like bubbles.
 */
export function curls(points: Point[], r: number, solid: string): string {
  const half = short(r / 2);
  const swirl = (sweep: 0 | 1) => {
    const turned = points.filter((_, i) => i % 2 === sweep);
    return repeated(turned, `m-${half} 0a${half} ${half} 0 0 ${sweep} ${short(r)} 0`);
  };
  return (
    discs(INK.cream, r + 0.55, points) +
    area(INK.ink, solid) +
    discs(INK.ink, r, points) +
    line(INK.curl, 0.38, swirl(0) + swirl(1))
  );
}

export const jewel = (color: string, r: number, x: number, y: number): string =>
  discs(INK.darkGold, r + 0.3, [[x, y]]) +
  discs(color, r, [[x, y]]) +
  discs(INK.white, r / 4, [[x - r / 3, y - r / 3]]);

/** `n` points on an arc across the centre line. Its middle is `depth` lower than its ends. */
export const bow = (half: number, y: number, depth: number, n: number): Point[] =>
  Array.from({ length: n }, (_, i) => {
    const t = (2 * i) / (n - 1) - 1;
    return [CENTRE + half * t, y + depth * (1 - t * t)];
  });

/** Four fingers around a shaft. */
export const hand = (x: number, y: number): string => {
  const fingers = [0, 1.1, 2.2, 3.3].map((down): Point => [x, y + down]);
  return (
    line(INK.skinShade, 2.3, `M${x + 0.3} ${y + 0.3}v3`) +
    discs(INK.skin, 0.95, fingers) +
    line(INK.skinShade, 0.25, `M${x - 0.7} ${short(y + 0.55)}h1.5m0 1.1h-1.5m0 1.1h1.5`)
  );
};
