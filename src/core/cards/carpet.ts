import { area, discs, group, INK, line, type Point, repeated, short } from "./ink";
import { borderPlaces, carpetOf, opposite, petals, rows } from "./weave";

/** A diamond with curved sides around the centre. */
function lozenge(w: number, h: number): string {
  const side = (x: number, y: number, bulge: [number, number]) =>
    `q${short(x * bulge[0])} ${short(y * bulge[1])} ${short(x)} ${short(y)}`;
  const out: [number, number] = [0.58, 0.55];
  const back: [number, number] = [0.42, 0.45];
  return `M25 ${short(35 - h)}${side(w, h, out)}${side(-w, h, back)}${side(-w, -h, out)}${side(w, -h, back)}z`;
}

/** `n` points on a diamond with straight sides. `w` and `h` are half its width and height. */
const scallops = (w: number, h: number, n: number): Point[] =>
  Array.from({ length: n }, (_, i) => {
    const angle = (2 * Math.PI * i) / n;
    const x = Math.cos(angle);
    const y = Math.sin(angle);
    const reach = 1 / (Math.abs(x) + Math.abs(y));
    return [25 + w * x * reach, 35 + h * y * reach];
  });

/** A star with eight points: a square, and another one that stands on its corner. */
const star = (r: number): string => {
  const half = short(r * Math.SQRT2);
  return `M${25 - r} ${35 - r}h${2 * r}v${2 * r}h-${2 * r}zM25 ${short(35 - r * Math.SQRT2)}l${half} ${half}-${half} ${half}-${half}-${half}z`;
};

/** The flowers on the right half, clear of the medallion, its pendants and the corners. */
function field(): string {
  const sown = rows(11, 10, 7, 5)
    .flat()
    .filter(([x, y]) => {
      const right = x - 25;
      const down = Math.abs(y - 35);
      const toCorner = Math.hypot(18.8 - right, 28.8 - down);
      return right > 4 && right / 13 + down / 19 >= 1.05 && toCorner > 14;
    });
  const beside: Point[] = [...sown, [28.7, 9.2], [28.7, 60.8]]; // two more at the pendants
  return (
    line(INK.ivory, 0.35, repeated(sown, "m1.7-.8c.4-1.5 2.1-1.5 2.2-.4.1.8-.9.9-1 .2")) +
    petals(INK.gold, 1.6, beside) +
    discs(INK.navy, 0.5, beside)
  );
}

function corner(): string {
  const beads = [0, 1, 2, 3, 4, 5, 6, 7, 8].map((i): Point => {
    const angle = (Math.PI * i) / 16;
    return [6.2 + 11.8 * Math.cos(angle), 6.2 + 11.8 * Math.sin(angle)];
  });
  const small: Point[] = [
    [14.6, 8.4],
    [8.4, 14.6],
  ];
  return (
    discs(INK.gold, 1, beads) +
    area(INK.navy, "M6.2 6.2H18A11.8 11.8 0 0 1 6.2 18z") +
    line(INK.gold, 0.4, "M16.9 6.2A10.7 10.7 0 0 1 6.2 16.9") +
    petals(INK.gold, 3, [[10.2, 10.2]]) +
    petals(INK.gold, 1.7, small) +
    discs(INK.ruby, 0.9, [[10.2, 10.2]]) +
    discs(INK.ruby, 0.5, small)
  );
}

/** These add a mirror image: left and right, or top and bottom. */
const both = (half: string) => half + group("matrix(-1 0 0 1 50 0)", half);
const upDown = (half: string) => half + group("matrix(1 0 0 -1 0 70)", half);

function medallion(): string {
  const above: Point = [25, 14.6];
  const pendants = [above, opposite(above)];
  const inside: Point[] = [
    [25, 21.8],
    [25, 48.2],
    [15.4, 35],
    [34.6, 35],
  ];
  return (
    area(
      INK.gold,
      repeated(
        pendants,
        "m0-3.4c2 1.4 2.6 3 2.6 3.8s-1 2.2-2.6 3.6c-1.6-1.4-2.6-2.8-2.6-3.6s.6-2.4 2.6-3.8z",
      ),
    ) +
    discs(INK.ruby, 0.9, pendants) +
    discs(INK.gold, 1, scallops(12.4, 17, 28)) +
    area(INK.navy, lozenge(12, 16.6)) +
    line(INK.gold, 0.5, lozenge(12, 16.6)) +
    petals(INK.ivory, 1.6, inside) +
    discs(INK.ruby, 0.5, inside) +
    discs(INK.ivory, 0.7, scallops(7.4, 10.3, 20)) +
    area(INK.deepRed, lozenge(7.2, 10)) +
    area(INK.gold, star(3)) +
    area(INK.navy, star(2.2)) +
    petals(INK.turquoise, 2.7, [[25, 35]]) +
    discs(INK.gold, 0.8, [[25, 35]])
  );
}

/** A medallion carpet: a lobed medallion in the middle and a quarter of one in each corner. */
export function carpet(): string {
  const border = borderPlaces();
  return carpetOf(
    INK.navy,
    petals(INK.ivory, 1.9, border) + discs(INK.ruby, 0.57, border),
    INK.red,
    both(field() + upDown(corner())) + medallion(),
  );
}
