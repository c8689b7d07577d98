/*
 * Draws the tutorial's three pictures as SVG strings: a partly opened board, a flag on a closed
 * cell, and a check mark. Small helpers make the parts, all placed in one frame of 200 by 110.
 */
import { Tavrin } from "../../core/tavrin";

const drawing = (...parts: string[]): string =>
  `<svg viewBox="0 0 200 110" fill="none" stroke-linecap="round" stroke-linejoin="round">${parts.join("")}</svg>`;

/**
 * The corner radius grows with the cell: a side of 34 gives 6.8.
 */
const cell = (x: number, y: number, side: number, isOpen: boolean): string =>
  `<rect x="${x}" y="${y}" width="${side}" height="${side}" rx="${side / 5}" fill="var(--c-surface-${isOpen ? 2 : 3})"/>`;

const number = (x: number, y: number, value: number, color: string): string =>
  `<text x="${x}" y="${y}" text-anchor="middle" dominant-baseline="central" font-size="21" font-weight="800" fill="${color}">${Tavrin.num(value)}</text>`;

function goal(): string {
  const opened = [
    [true, false, false],
    [true, true, false],
  ];
  // Cells of 34 lie 38 apart, which leaves gaps of 4. The middle cell below starts at 83, 57, so
  // its centre is 100, 74, and the 2 sits half a unit lower.
  return drawing(
    ...opened.flatMap((row, r) =>
      row.map((isOpen, c) => cell(45 + 38 * c, 19 + 38 * r, 34, isOpen)),
    ),
    number(62, 36.5, 1, "#4C7DBE"),
    number(100, 74.5, 2, "#4A8A5C"),
  );
}

const flag = () =>
  drawing(
    cell(70, 25, 60, false),
    '<path d="M91 74V37" stroke="var(--c-bad)" stroke-width="5"/>',
    '<path d="M92 38l22 9-22 10z" fill="var(--c-bad)" stroke="var(--c-bad)" stroke-width="4"/>',
  );

const check = () =>
  drawing(
    '<circle cx="100" cy="55" r="42" fill="var(--c-good-soft)"/>',
    '<path d="M80 57l14 14 28-31" stroke="var(--c-good)" stroke-width="8"/>',
  );

export const drawings = () => [goal(), flag(), check()];
