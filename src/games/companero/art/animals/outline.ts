/** A cubic curve: two handles and the end point. */
export type Curve = readonly [number, number, number, number, number, number];

/** The x of the drawings' centre line. */
const MIDDLE = 60;

/**
 * A closed, symmetric path. The right half runs from the top down to the bottom, both on the centre
 * line; the left half mirrors it back up.
 */
export function symmetric(top: number, right: readonly Curve[]): string {
  const starts = [[MIDDLE, top], ...right.map(([, , , , x, y]) => [x, y])];
  const left = right.map(([x1, y1, x2, y2], i) => {
    const [x = 0, y = 0] = starts[i] ?? [];
    return [2 * MIDDLE - x2, y2, 2 * MIDDLE - x1, y1, 2 * MIDDLE - x, y];
  });
  const curves = [...right, ...left.reverse()].map((curve) => `C${curve.map(short).join(" ")}`);
  return `M${MIDDLE} ${top}${curves.join("")}Z`;
}

const short = (value: number) => String(Math.round(value * 100) / 100);
