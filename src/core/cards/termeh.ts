import { area, discs, INK, line, type Point, short } from "./ink";
import { borderPlaces, carpetOf, ellipse, rows, steps } from "./weave";

/** The curves of a paisley drop, with its round end at the bottom and its tip bent to the side. */
const BOTEH: Point[] = [
  [0, 3.2],
  [-1.7, 3.2],
  [-2.7, 2],
  [-2.6, 0.4],
  [-2.4, -2],
  [-0.8, -3.9],
  [2.2, -4],
  [1, -3.3],
  [0.8, -2.5],
  [1.3, -1.7],
  [2, -0.7],
  [2.6, 0.2],
  [2.5, 1.3],
  [2.3, 2.6],
  [1.2, 3.2],
  [0, 3.2],
];

interface Place {
  at: Point;
  scale: number;
  angle: number; // degrees, clockwise
}

/** Moves points from the drop's own coordinates to its place on the carpet. */
function placed({ at, scale, angle }: Place, points: Point[]): Point[] {
  const turn = (angle * Math.PI) / 180;
  const cos = Math.cos(turn) * scale;
  const sin = Math.sin(turn) * scale;
  return points.map(([x, y]) => [at[0] + x * cos - y * sin, at[1] + x * sin + y * cos]);
}

/** The drop's outline, scaled by `size` towards its round end. */
function outline(place: Place, size: number): string {
  const shrunk = BOTEH.map(([x, y]): Point => [x * size, y * size + (1 - size) * 0.7]);
  const [start, ...curve] = placed(place, shrunk).map(([x, y]) => `${short(x)} ${short(y)}`);
  return `M${start}C${curve.join(" ")}z`;
}

/** Draws drops in three layers, with a dot in the round end. */
function drops(places: Place[], outside: string, inside: string): string {
  const layer = (size: number) => places.map((place) => outline(place, size)).join("");
  return (
    area(outside, layer(1)) +
    area(INK.maroon, layer(0.62)) +
    area(inside, layer(0.38)) +
    discs(
      INK.maroon,
      0.25 * places[0].scale,
      places.flatMap((place) => placed(place, [[0, 1.2]])),
    )
  );
}

function field(): string {
  const lines = rows(10.2, 13.3, 7.4, 6.2).map((row, i) =>
    row
      .filter(([x, y]) => ((x - 25) / 10.4) ** 2 + ((y - 35) / 13.4) ** 2 >= 1)
      .map((at): Place => {
        const tilt = at[0] < 25 ? -12 : 12;
        return { at, scale: 0.78, angle: i % 2 ? 180 + tilt : tilt };
      }),
  );
  const even = lines.filter((_, i) => i % 2 === 0).flat();
  const odd = lines.filter((_, i) => i % 2 === 1).flat();
  const beside = [...even, ...odd].flatMap((place) => placed(place, [[-3.4, -1.8]]));
  return (
    drops(even, INK.gold, INK.cream) +
    drops(odd, INK.cream, INK.gold) +
    discs(INK.gold, 0.4, beside)
  );
}

/** Two rows of teeth, along the top and the bottom edge of the field. */
const zigzag = () =>
  `M6.2 6.2${"l1.57 2.6 1.57-2.6".repeat(12)}zM43.8 63.8${"l-1.57-2.6-1.57 2.6".repeat(12)}z`;

function middle(): string {
  const dots = steps(0, 23, 1).map((i): Point => {
    const angle = (Math.PI * i) / 12;
    return [25 + 7 * Math.cos(angle), 35 + 9.8 * Math.sin(angle)];
  });
  return (
    area(INK.green, ellipse(9, 12)) +
    line(INK.gold, 0.7, ellipse(9, 12)) +
    area(INK.maroon, ellipse(7, 9.8)) +
    discs(INK.gold, 0.35, dots) +
    drops(
      [
        { at: [22.4, 36.6], scale: 1.25, angle: -10 },
        { at: [27.6, 33.4], scale: 1.25, angle: 170 },
      ],
      INK.gold,
      INK.cream,
    ) +
    discs(INK.cream, 0.6, [[25, 35]])
  );
}

/** Rows of paisley drops on maroon, like the woven shawls of Yazd and Kerman. */
export function termeh(): string {
  const border = borderPlaces();
  return carpetOf(
    INK.green,
    discs(INK.gold, 1.1, border) + discs(INK.maroon, 0.45, border),
    INK.maroon,
    area(INK.gold, zigzag()) + field() + middle(),
  );
}
