type Pip = readonly [across: number, down: number];

const MIDDLE: Pip[] = [[0, 0]];
const TWO: Pip[] = [
  [-1, -1],
  [1, 1],
];
const FOUR: Pip[] = [...TWO, [1, -1], [-1, 1]];

/** The pips of the faces 0 to 6, each -1, 0 or 1 steps from the face's centre. */
const PIPS: readonly (readonly Pip[])[] = [
  [],
  MIDDLE,
  TWO,
  [...TWO, ...MIDDLE],
  FOUR,
  [...FOUR, ...MIDDLE],
  [...FOUR, [-1, 0], [1, 0]],
];

/** Where a face's pips are: centred on x, y and `step` apart. */
export interface PipsPlace {
  x: number;
  y: number;
  step: number;
  radius: number;
}

/** Paints a face's pips in the pen's fill colour. */
export function paintPips(pen: CanvasRenderingContext2D, face: number, place: PipsPlace): void {
  const { x, y, step, radius } = place;
  pen.beginPath();
  for (const [across, down] of PIPS[face]) {
    pen.moveTo(x + across * step + radius, y + down * step);
    pen.arc(x + across * step, y + down * step, radius, 0, 2 * Math.PI);
  }
  pen.fill();
}

/** A face's pips as SVG circles, which inherit the drawing's fill. */
export const svgPips = (face: number, { x, y, step, radius }: PipsPlace): string =>
  PIPS[face]
    .map(
      ([across, down]) =>
        `<circle cx="${x + across * step}" cy="${y + down * step}" r="${radius}"/>`,
    )
    .join("");
