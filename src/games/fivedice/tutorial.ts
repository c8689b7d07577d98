/*
 * Draws the five tutorial pictures: rows of dice from the shared dice art, two of them with lines
 * of a score sheet below. The points are written by hand and not computed by the engine, so they
 * have to be kept in line with its rules.
 */
import { Tavrin } from "../../core/tavrin";
import { diceArt } from "../../game-kit/frames/dice/dice-row";
import { symbol } from "./view";

/** Line `k` of a score sheet. A bar of the width `stub` stands for its name. */
function row(k: number, stub: number, points: number, isMarked = false): string {
  // Lines are 15 high and start 19 apart: 60, 79, 98.
  const top = 60 + 19 * k;
  const paper = isMarked
    ? 'fill="var(--game-soft)" stroke="var(--game-text)" stroke-width="1.2"'
    : 'fill="var(--c-surface)" stroke="var(--c-line)" stroke-width=".6"';
  return (
    `<rect x="20" y="${top}" width="160" height="15" rx="4" ${paper}/>` +
    `<rect x="28" y="${top + 5}" width="${stub}" height="5" rx="2.5" fill="var(--c-text-dim)"/>` +
    `<text x="168" y="${top + 11}" font-size="10" font-weight="800" text-anchor="end" ` +
    `fill="var(${isMarked ? "--game-text" : "--c-text"})">${Tavrin.num(points)}</text>`
  );
}

/**
 * The indices 0, 1 and 3 pick out the three equal dice. In the third picture 5 5 2 5 5 is worth 20
 * as fives and 22 as a sum.
 */
export const drawings = (): string[] => [
  diceArt(symbol, [5, 5, 2, 5, 6], [0, 1, 3]),
  diceArt(symbol, [4, 4, 2, 4, 6], [0, 1, 3]),
  diceArt(symbol, [5, 5, 2, 5, 5], [], row(0, 50, 20, true) + row(1, 70, 22) + row(2, 40, 0)),
  diceArt(symbol, [2, 2, 3, 3, 3], []),
  diceArt(symbol, [3, 3, 3, 4, 4], [], row(0, 60, 63) + row(1, 44, 35, true)),
];
