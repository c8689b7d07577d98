/*
 * Builds the three tutorial pages, each with a text and an SVG drawing made from strings. Small
 * helpers place the parts in a space 200 wide and 110 high, and the finished drawing is then
 * rotated about its centre to match the player's board. After an odd number of quarter turns the
 * board stands upright, from y -24 to 134, so the view box becomes taller. The turns are read
 * again whenever a text or the drawings are requested.
 */
import { tutorialPages } from "../../game-kit/page/tutorial";
import { PC } from "./pieces";
import type { Player } from "./position";
import type { Text } from "./sayings";

/**
 * The heights of the rows' centres. The gap between 35 and 75 leaves room for the bar, a band from
 * 46 to 64.
 */
const ROWS = [16, 35, 75, 94];

/**
 * Each row has a triangle from either side, with its tip at the row's centre. The opacities are
 * swapped between the sides and from row to row, so neighbours differ.
 */
const points = () =>
  ROWS.map(
    (y, i) =>
      `<path d="M22 ${y - 8.5}l70 8.5l-70 8.5z" opacity="${i % 2 ? 0.4 : 0.85}"/>` +
      `<path d="M178 ${y - 8.5}l-70 8.5l70 8.5z" opacity="${i % 2 ? 0.85 : 0.4}"/>`,
  ).join("");

const board = (...parts: string[]) =>
  `<rect x="21" y="4" width="158" height="102" rx="7" stroke-width="2.5" style="fill:var(--c-surface-2);stroke:var(--game)"/>` +
  `<rect x="22.3" y="46" width="155.4" height="18" style="fill:var(--c-surface-3)"/>` +
  `<g style="fill:var(--game)">${points()}</g>${parts.join("")}`;

const checker = (player: Player, x: number, y: number) =>
  `<g stroke="${PC[player].edge}" fill="${PC[player].fill}"><circle cx="${x}" cy="${y}" r="7.6" stroke-width="1.4"/>` +
  `<circle cx="${x}" cy="${y}" r="4" opacity=".4"/></g>`;

/** Draws checkers on the point of a row, starting from the left or right edge. */
const stack = (player: Player, side: "left" | "right", row: number, checkers: number) =>
  Array.from({ length: checkers }, (_, k) =>
    checker(player, side === "left" ? 31 + 16 * k : 169 - 16 * k, ROWS[row]),
  ).join("");

/**
 * Draws an arrow as two paths, because only the line is dashed and the head must stay solid.
 */
const way = (line: string, head: string) =>
  `<g fill="none" stroke-width="2.6" stroke-linecap="round" stroke-linejoin="round" style="stroke:var(--c-good)">` +
  `<path d="${line}" stroke-dasharray="4 5"/><path d="${head}"/></g>`;

/**
 * The order must match the pages 1 to 3. The second drawing shows a hit: the arrow leads from the
 * light checker to a single dark one at y 75, and another dark checker lies on the bar at y 55. In
 * the third, the arrow starts at x 180, just past the board's edge at 179.
 */
const drawings = () => [
  board(
    stack(1, "left", 3, 2),
    stack(2, "right", 3, 2),
    way("M54 83V34Q54 16 72 16H128Q146 16 146 34V78", "M140 73l6 7l6-7"),
  ),
  board(
    stack(2, "right", 0, 2),
    stack(2, "right", 2, 1),
    stack(1, "left", 1, 1),
    checker(2, 169, 55),
    way("M42 35C100 30 100 75 154 75", "M150 69l7 6l-7 6"),
  ),
  board(stack(1, "right", 2, 4), stack(1, "right", 3, 3), way("M180 94h14", "M191 88l6 6l-6 6")),
];

/** Rotates a drawing like the player's board, so that home is in the same corner. */
const turned = (drawing: string, turns: number) =>
  `<svg viewBox="${turns % 2 ? "0 -28 200 166" : "0 0 200 110"}" direction="ltr">` +
  `<g transform="rotate(${90 * turns} 100 55)">${drawing}</g></svg>`;

/**
 * Indexed by the number of quarter turns, which must therefore be from 0 to 3.
 */
const CORNERS = ["corner0", "corner1", "corner2", "corner3"] as const;

/** `turns` returns how far the board is rotated, in quarter turns clockwise. */
export const tutorial = (t: Text, turns: () => number) =>
  tutorialPages(
    (key) => t(key, { corner: t(CORNERS[turns()]) }),
    [1, 2, 3],
    () => drawings().map((drawing) => turned(drawing, turns())),
  );
