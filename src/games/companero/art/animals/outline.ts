/** A cubic curve: two handles and the end. */
export type Curve = readonly [number, number, number, number, number, number];

/** The drawings' middle line. */
const MIDDLE = 60;

/**
 * A closed path of two equal halves: the right one runs from its top, on the middle line, down to
 * its end on that line, and the left one back up.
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
