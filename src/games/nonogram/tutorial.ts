/*
 * Builds the tutorial's three SVG pictures as strings, without touching the DOM. Small helpers
 * each return one piece of markup in a shared 200 by 110 space, and `drawing` joins them, so a
 * later piece is painted over an earlier one. Colours come from CSS variables and so follow the
 * page that shows the picture.
 */
import { Tavrin } from "../../core/tavrin";

/**
 * The direction is fixed so that text doesn't inherit that of a right-to-left page.
 */
const drawing = (...parts: string[]): string =>
  `<svg viewBox="0 0 200 110" direction="ltr">${parts.join("")}</svg>`;

/** A filled cell with its top left corner at x, y. */
const filled = (x: number, y: number, side: number, opacity = 1): string =>
  `<rect x="${x}" y="${y}" width="${side}" height="${side}" rx="${side / 7}" fill="var(--game)" opacity="${opacity}"/>`;

/**
 * x, y is the top left corner of a 10 by 10 cross. To centre it, take 5 off the cell's centre:
 * 132.4, 43 gives 127.4, 38.
 */
const crossed = (x: number, y: number): string =>
  `<path d="M${x} ${y}l10 10m0-10l-10 10" stroke="var(--c-text-faint)" stroke-width="3" stroke-linecap="round"/>`;

/**
 * x is the middle of the number, and the baseline at 62 suits only the row in `numbers`.
 */
const number = (x: number, value: number): string =>
  `<text x="${x}" y="62" text-anchor="middle" font-size="20" font-weight="800" fill="var(--c-text)">${Tavrin.num(value)}</text>`;

/** The clue 2 1 beside its row. */
const numbers = () =>
  drawing(
    '<rect x="8" y="37" width="46" height="36" rx="8" fill="var(--c-surface-2)"/>',
    number(21, 2),
    number(41, 1),
    '<rect x="59" y="40" width="132" height="30" rx="4" fill="var(--c-surface)" stroke="var(--c-text-faint)" stroke-width="2"/>',
    '<path d="M85.4 41v28M111.8 41v28M138.2 41v28M164.6 41v28" stroke="var(--c-line)" stroke-width="1.5"/>',
    ...[0, 1, 3].map((i) => filled(61.7 + 26.4 * i, 44, 21)),
  );

/** A run being painted with a drag, followed by two crosses. */
const painting = () =>
  drawing(
    '<rect x="19" y="26" width="162" height="34" rx="4" fill="var(--c-surface)" stroke="var(--c-text-faint)" stroke-width="2"/>',
    '<path d="M51.4 27v32M83.8 27v32M116.2 27v32M148.6 27v32" stroke="var(--c-line)" stroke-width="1.5"/>',
    ...[1, 1, 0.5].map((opacity, i) => filled(22.2 + 32.4 * i, 30, 26, opacity)),
    crossed(127.4, 38),
    crossed(159.8, 38),
    '<path d="M35 80h62" stroke="var(--game)" stroke-width="4" stroke-linecap="round" stroke-dasharray="1 9"/>',
    '<path d="M96 72l10 8-10 8" fill="none" stroke="var(--game)" stroke-width="4" stroke-linecap="round" stroke-linejoin="round"/>',
  );

/** A small tree. */
const picture = () =>
  drawing(
    ...[
      [2, 3],
      [1, 2, 3, 4],
      [2, 3],
    ].flatMap((row, r) => row.map((c) => filled(47 + 18 * c, 12 + 18 * r, 16))),
    ...[0, 1].map((r) => filled(92, 66 + 18 * r, 16)),
  );

/**
 * A function, so that `Tavrin.num` runs when the pictures are wanted and not while the module
 * loads.
 */
export const drawings = () => [numbers(), painting(), picture()];
