/*
 * Draws the tutorial's three pictures as SVG text: a sliding block with a tap, a block being cut,
 * and a perfect drop. Each scene is laid over the same tower of two floors, and `box` turns the
 * faces of a block into coloured polygons.
 */
import { about } from "./about";
import { faces } from "./blocks";

// colours of a box: left face, right face and top
const VIOLET = ["#6A43C4", "#8763DF", "#B198F0"];
const PINK = ["#C4488A", "#E067A5", "#F49CC8"];
const GREEN = ["#35946A", "#4DB585", "#86D8B0"];

/**
 * Positions further down depend on this: the tower's boxes stand at 92 and 78 and the perfect
 * block at 64, each 14 above the last.
 */
const THICK = 14;

/** A box with the centre of its bottom at x, y. */
const box = (x: number, y: number, colors: string[], w = 44): string =>
  faces({ x: 0, z: 0, w, d: 44 }, x, y - THICK, THICK)
    .map((face, i) => `<polygon points="${face.map((n) => n.toFixed(1))}" fill="${colors[i]}"/>`)
    .join("");

/**
 * Later shapes cover earlier ones, so the floors go from the bottom up and the scene comes last.
 */
const onTower = (scene: string): string => `
  <svg viewBox="0 0 200 120" width="100%" style="direction: ltr" aria-hidden="true"
    stroke-linecap="round" stroke-linejoin="round">
    <rect width="200" height="120" rx="10" fill="${about.soft}"/>
    ${box(100, 92, GREEN)}${box(100, 78, VIOLET)}${scene}
  </svg>`;

const arrow = (path: string, color: string): string =>
  `<path d="${path}" fill="none" stroke="${color}" stroke-width="3"/>`;

export function tutorialDrawings(): string[] {
  const drop = `${box(132, 46, PINK)}${arrow("M186 54l-26 15m3-8-3 8 8 1.5", about.color)}
    <circle cx="32" cy="32" r="13" fill="none" stroke="${about.color}" stroke-width="2" opacity=".5"/>
    <circle cx="32" cy="32" r="6" fill="${about.color}"/>`;
  // The two widths, 36 and 8, add up to the 44 of an uncut block.
  const cut = `${box(103.5, 66, PINK, 36)}${box(142, 88, PINK, 8)}${arrow("M178 66v28m-6-6 6 6 6-6", "#D9362B")}`;
  const perfect = `${box(100, 64, PINK)}
    <path d="m100 4 3.2 7 7.6.9-5.6 5.2 1.5 7.5-6.7-3.8-6.7 3.8 1.5-7.5-5.6-5.2 7.6-.9z" fill="#F2B33D"/>`;
  return [drop, cut, perfect].map(onTower);
}
