/*
 * Holds the vector shapes of the tower kinds and turns one into SVG markup: a base filled in the
 * tower's colour under a white line mark.
 */
import { type Kind, TOWERS } from "./towers";

/**
 * Drawn as two half circles of radius 2.5, since an SVG arc that ends where it began draws
 * nothing.
 */
const ball = (x: number, y: number): string =>
  `M${x - 2.5} ${y}a2.5 2.5 0 1 0 5 0 2.5 2.5 0 1 0-5 0`;

/** A shape and a white mark in a 24 x 24 box, used for both a tower and its button. */
export const ICON: Record<Kind, { base: string; mark: string }> = {
  archer: { base: "M12 2 22.5 21h-21z", mark: "M12 18.5v-9M8.6 13 12 9.5l3.4 3.5" },
  cannon: {
    base: "M1.5 12a10.5 10.5 0 1 0 21 0 10.5 10.5 0 1 0-21 0",
    mark: ball(8.6, 14.8) + ball(15.4, 14.8) + ball(12, 8.9),
  },
  frost: {
    base: "M12 1.5l9.1 5.25v10.5L12 22.5l-9.1-5.25V6.75z",
    mark: "M12 5v14M5.9 8.5l12.2 7M5.9 15.5l12.2-7",
  },
  tesla: {
    base: "M5.5 1.5h13a2 2 0 0 1 2 2v17a2 2 0 0 1-2 2h-13a2 2 0 0 1-2-2v-17a2 2 0 0 1 2-2",
    mark: "M13.5 4 7 13h4.5l-1 7 6.5-9h-4.5z",
  },
};

export const MARK_WIDTH = 2.2;

/**
 * Returns bare paths, so the caller has to supply an svg element with a 24 x 24 view box.
 */
export const emblem = (kind: Kind): string => `
  <path d="${ICON[kind].base}" fill="${TOWERS[kind].color}"/>
  <path d="${ICON[kind].mark}" fill="none" stroke="#FFF" stroke-width="${MARK_WIDTH}" stroke-linecap="round" stroke-linejoin="round"/>`;
