/*
 * Draws the three tutorial pictures as SVG strings, in the order of the tutorial's pages. Small
 * helpers return single shapes, and `board` puts them on a shared background; later shapes cover
 * earlier ones, so the striker comes last.
 */
import { about } from "./about";
import { coinLook, FACE, INK, RED, WOOD } from "./art";
import { QUEEN } from "./board";

/**
 * Ids that serve only to pick a coin's look.
 */
const WHITE = 2;
const BLACK = 11;

const disc = (x: number, y: number, r: number, color: string) =>
  `<circle cx="${x}" cy="${y}" r="${r}" fill="${color}"/>`;

const coin = (id: number, x: number, y: number) =>
  disc(x, y, 4, coinLook(id).ring) + disc(x, y, 3.2, coinLook(id).fill);

const striker = (x: number) => disc(x, 86, 5.5, about.color) + disc(x, 86, 4.4, FACE);

const way = (path: string) =>
  `<path d="${path}" stroke="#D9480F" stroke-width="1.5" stroke-dasharray="3 2.5"/>`;

const board = (...play: string[]) => `
  <svg viewBox="0 0 200 110" width="100%" style="direction: ltr" aria-hidden="true">
    <rect width="200" height="110" rx="10" fill="${WOOD.dark}"/>
    <rect x="45" y="5" width="110" height="100" rx="4" fill="${WOOD.frame}"/>
    <rect x="52" y="10" width="96" height="90" fill="${WOOD.surface}"/>
    ${[58, 142].flatMap((x) => [16, 94].map((y) => disc(x, y, 5, WOOD.hole))).join("")}
    <path d="M72 82h56M72 90h56" stroke="${INK}" stroke-width=".7"/>
    ${disc(72, 86, 3.5, RED)}${disc(128, 86, 3.5, RED)}${play.join("")}
  </svg>`;

export function drawings(): string[] {
  // Six coins in alternating colours, 60 degrees apart around the queen at (100, 52). Neighbours
  // are 8.2 apart and each has a radius of 4, which leaves a gap of 0.2.
  const rack = [0, 1, 2, 3, 4, 5].map((i) => {
    const angle = (i * Math.PI) / 3;
    return coin(i % 2 ? BLACK : WHITE, 100 + 8.2 * Math.cos(angle), 52 + 8.2 * Math.sin(angle));
  });
  // Runs down and to the right, opposite to the shot's path in the second picture.
  const pull = `<path d="M100 86l11 17" stroke="${INK}" stroke-width="1.3" stroke-dasharray="1.2 2"/>`;
  const arrows = `<path d="M89 83l-5 3 5 3zM111 83l5 3-5 3z" fill="${about.color}"/>`;
  return [
    board(...rack, coin(QUEEN, 100, 52), way("M126 32l12-12"), coin(WHITE, 124, 34), striker(100)),
    board(
      pull,
      way("M100 86L77 50"),
      arrows,
      coin(WHITE, 74, 45),
      coin(BLACK, 120, 42),
      striker(100),
    ),
    board(
      way("M76 34L62 20M124 34l14-14"),
      coin(QUEEN, 78, 36),
      coin(WHITE, 122, 36),
      striker(100),
    ),
  ];
}
