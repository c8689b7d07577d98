/** A filled path in a box of 100 units; with a width, a line with round ends instead. */
export type Layer = [color: string, path: string, width?: number];

/**
 * For details laid over the coloured shape, as in pictures 11 and 17.
 */
const IVORY = "#FBF6EC";

/**
 * A circle as two half arcs, since an arc that ends where it starts draws nothing. For example,
 * `disc(50, 50, 34)` goes from (16, 50) to (84, 50) and back.
 */
const disc = (x: number, y: number, r: number): string =>
  `M${x - r} ${y}a${r} ${r} 0 1 0 ${2 * r} 0a${r} ${r} 0 1 0 ${-2 * r} 0`;

/**
 * Five circles with centres about 24 units from (50, 52), 72 degrees apart. Neighbours overlap,
 * and as all run in the same direction, the overlaps stay filled when they are joined into one
 * path.
 */
const PETALS = [
  disc(50, 28, 16),
  disc(73, 44.6, 16),
  disc(64, 71.4, 16),
  disc(36, 71.4, 16),
  disc(27, 44.6, 16),
];
/**
 * Eight separate lines, to be stroked rather than filled. The upright and level ones start 30
 * units from the centre, which leaves a gap around the disc of radius 20.
 */
const RAYS = "M50 9v11M50 80v11M9 50h11M80 50h11M21 21l8 8M71 71l8 8M79 21l-8 8M29 71l-8 8";

/** Indexed by id. Any two differ in shape, not only in colour. */
const PICTURES: Layer[][] = [
  [["#D9362B", disc(50, 50, 34)]],
  [["#2563C9", "M24 18h52a6 6 0 0 1 6 6v52a6 6 0 0 1-6 6H24a6 6 0 0 1-6-6V24a6 6 0 0 1 6-6"]],
  [["#22924F", "M50 14 88 82H12Z"]],
  [["#A57600", "M50 10 86 50 50 90 14 50Z"]],
  [
    [
      "#8E3FBF",
      "M50 11 61.2 37.6 90 40 68.1 58.9 74.7 87 50 72 25.3 87 31.9 58.9 10 40 38.8 37.6Z",
    ],
  ],
  [["#D6336C", "M50 86C33 73 12 57 12 36a19 19 0 0 1 38-3 19 19 0 0 1 38 3C88 57 67 73 50 86Z"]],
  [["#0A7C86", "M10 50 30 15H70L90 50 70 85H30Z"]],
  [["#7A5230", "M38 12H62V38H88V62H62V88H38V62H12V38H38Z"]],
  [["#2C3E8F", "M46 12.2A38 38 0 1 0 87.8 54 30 30 0 0 1 46 12.2Z"]],
  [
    ["#C25E08", disc(50, 50, 20)],
    ["#C25E08", RAYS, 7],
  ],
  [["#1A6FC0", "M50 9C58 24 78 43 78 62a28 28 0 0 1-56 0C22 43 42 24 50 9Z"]],
  [
    ["#5B8C22", "M20 80C4 40 36 12 87 13 88 64 60 96 20 80Z"],
    ["#5B8C22", "M22 78 12 88", 6],
    [IVORY, "M29 71 66 34", 5],
  ],
  [
    ["#B5179E", PETALS.join("") + disc(50, 52, 16)],
    ["#F2C200", disc(50, 52, 11)],
  ],
  [["#2E2A26", "M62 7 21 57H45L38 93 79 42H55Z"]],
  [["#0B8F7E", disc(50, 50, 31), 16]],
  [["#55626F", "M50 10 86 48H64V88H36V48H14Z"]],
  [["#A64B2A", "M50 11 92 49H79V87H59V61H41V87H21V49H8Z"]],
  [
    ["#6D3FD8", "M6 50C20 22 54 20 72 44L93 29Q87 50 93 71L72 56C54 80 20 78 6 50Z"],
    [IVORY, disc(26, 45, 4.5)],
  ],
];

/** The SVG markup of a picture, in a box of 100 units. */
export const pictureMarkup = (id: number): string =>
  PICTURES[id]
    .map(([color, path, width]) =>
      width
        ? `<path d="${path}" fill="none" stroke="${color}" stroke-width="${width}" stroke-linecap="round"/>`
        : `<path d="${path}" fill="${color}"/>`,
    )
    .join("");

/** Paints the same picture on a canvas. */
export function paintPicture(pen: CanvasRenderingContext2D, id: number): void {
  // Matches the round line ends in the markup. The pen's styles are not put back afterwards, so a
  // caller that needs them wraps the call in `save()` and `restore()`, as the share card does.
  pen.lineCap = "round";
  // Layers are painted in list order, so later ones cover earlier ones. The id must be from 0 to
  // 17, or the lookup gives nothing to loop over.
  for (const [color, path, width] of PICTURES[id]) {
    pen.fillStyle = color;
    pen.strokeStyle = color;
    pen.lineWidth = width ?? 1;
    if (width) pen.stroke(new Path2D(path));
    else pen.fill(new Path2D(path));
  }
}
