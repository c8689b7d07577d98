/** A stone's column and row. */
type At = [column: number, row: number];

/**
 * Columns are 22 units apart from x = 55 and rows 16 apart from y = 15, so [4, 1] lands at 143,
 * 31.
 */
const stones = (color: string, places: At[]) =>
  places
    .map(
      ([c, r]) =>
        `<circle cx="${55 + 22 * c}" cy="${15 + 16 * r}" r="7" fill="var(--gk-${color})"/>`,
    )
    .join("");

/**
 * Draws six lines each way. The extra markup comes last, so it lies on top of the stones.
 */
function drawing(black: At[], white: At[], over = ""): string {
  const grid = [0, 1, 2, 3, 4, 5]
    .map((k) => `M${55 + 22 * k} 15v80M55 ${15 + 16 * k}h110`)
    .join("");
  return (
    '<svg viewBox="0 0 220 110"><rect x="45" y="5" width="130" height="100" rx="8" fill="var(--gk-wood)"/>' +
    `<path d="${grid}" stroke="var(--gk-line)"/>` +
    `<g stroke="#000" stroke-opacity=".3">${stones("black", black)}${stones("white", white)}</g>${over}</svg>`
  );
}

/**
 * Runs through the first drawing's black stones, from [0, 5] at 55, 95 to [4, 1] at 143, 31. It
 * has to change with them.
 */
const WINNING_LINE =
  '<path d="M55 95 143 31" stroke="var(--c-gold)" stroke-width="5" stroke-linecap="round"/>';

// biome-ignore format: one drawing per line
export const drawings = (): string[] => [
  drawing([[0, 5], [1, 4], [2, 3], [3, 2], [4, 1]], [[1, 1], [3, 4], [2, 2]], WINNING_LINE),
  drawing([[4, 2], [2, 3]], [[1, 2], [2, 2], [3, 2]]),
  drawing([[2, 2], [2, 3]], [[3, 3]]),
];
