/*
 * Draws three small wells as SVG strings: a block about to fall, one about to land on its equal,
 * and a board that has reached 2048.
 */
import { numberArt } from "../../game-kit/frames/score/number-tile";

const SIDE = 20;
const PITCH = 23;

const block = (value: number, column: number, y: number) =>
  numberArt("nd", value, 44 + PITCH * column, y, SIDE);

/** The bottom four rows of a well, with columns listed from the bottom up, and a falling block. */
function well(columns: number[][], falling?: number): string {
  // Level 0 lies at y 106 and level 3 at 37; a missing level is drawn as 0.
  const cells = columns.flatMap((stack, column) =>
    [0, 1, 2, 3].map((level) => block(stack[level] ?? 0, column, 106 - PITCH * level)),
  );
  const arrow =
    '<path d="M100 25v18m-5-5 5 5 5-5" fill="none" stroke="var(--game)" stroke-width="3" ' +
    'stroke-linecap="round" stroke-linejoin="round"/>';
  // Without a falling block the view starts 15 lower, which trims the empty space above the well.
  return (
    `<svg viewBox="0 ${falling ? 0 : 15} 200 130"><rect x="41" y="34" width="118" height="95" ` +
    `rx="6" fill="var(--c-surface-3)"/>${cells.join("")}` +
    `${falling ? block(falling, 2, 1) + arrow : ""}</svg>`
  );
}

export const drawings = (): string[] => [
  well([[4], [8], [], [2, 16], []], 4),
  well([[], [8], [4, 8], [8], []], 8),
  well([[2048, 4], [64, 2], [8], [], []]),
];
