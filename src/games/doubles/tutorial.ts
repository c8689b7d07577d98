import { numberArt } from "../../game-kit/frames/score/number-tile";

const ARROW =
  '<path d="M190 62h-40m14-14-14 14 14 14" fill="none" stroke="var(--c-accent)" stroke-width="6" ' +
  'stroke-linecap="round" stroke-linejoin="round"/>';

/** A board with these tiles, by cell. With an arrow the board is further left, to make room for it. */
function board(tiles: Record<number, number>, arrow = ""): string {
  const left = arrow ? 10 : 39;
  const cells = Array.from({ length: 16 }, (_, i) =>
    numberArt("db", tiles[i] ?? 0, left + 4.5 + 29 * (i % 4), 5.5 + 29 * Math.floor(i / 4), 26),
  );
  return (
    `<svg viewBox="0 0 200 124"><rect x="${left}" y="1" width="122" height="122" rx="8" ` +
    `fill="var(--c-surface-3)"/>${cells.join("")}${arrow}</svg>`
  );
}

export const drawings = (): string[] => [
  board({ 2: 2, 7: 4, 13: 2 }, ARROW),
  board({ 4: 4, 8: 4, 12: 8 }, ARROW),
  board({ 0: 2048, 1: 8, 4: 4, 5: 2 }),
];
