/*
 * Draws three tutorial pictures as SVG text: a path with an enemy between two towers, the kinds of
 * tower in a row, and three stars. All share a view box of 200 by 120.
 */
import { emblem } from "./emblems";
import { KINDS, type Kind } from "./towers";
import { TYPES } from "./waves";

const STAR = "M0-10 2.9-4 9.5-3.1 4.8 1.5 5.9 8.1 0 5-5.9 8.1-4.8 1.5-9.5-3.1-2.9-4z";

/**
 * Transforms apply from right to left: the emblem's point (12, 12) goes to the origin, is scaled
 * there and then moves to (x, y). That point therefore lands on the given position at any scale.
 */
const tower = (kind: Kind, x: number, y: number, scale: number): string =>
  `<g transform="translate(${x} ${y}) scale(${scale}) translate(-12 -12)">${emblem(kind)}</g>`;

const star = (x: number, y: number, scale: number): string =>
  `<path d="${STAR}" transform="translate(${x} ${y}) scale(${scale})" fill="var(--c-gold)" stroke="var(--c-gold)"/>`;

/**
 * In the second picture the four emblems stand at x = 31, 77, 123 and 169, evenly around the
 * middle at 100.
 */
export const tutorialDrawings = (): string[] =>
  [
    `<rect x="20" y="10" width="160" height="100" rx="10" fill="var(--c-surface-2)"/>
     <path d="M60 10v40h80v40H60v20" fill="none" stroke="var(--td-path)" stroke-width="20"/>
     <circle cx="60" cy="28" r="8" fill="${TYPES.grunt.color}"/>
     <path d="M57.4 27h0m5.2 0h0" stroke="#2C2620" stroke-width="2.6" stroke-linecap="round"/>
     ${tower("archer", 35, 42, 1)}${tower("archer", 165, 82, 1)}`,
    KINDS.map((kind, i) => tower(kind, 31 + 46 * i, 60, 1.7)).join(""),
    star(46, 72, 2.2) + star(100, 54, 3.2) + star(154, 72, 2.2),
  ].map(
    (scene) =>
      `<svg viewBox="0 0 200 120" width="100%" stroke-linejoin="round" aria-hidden="true">${scene}</svg>`,
  );
