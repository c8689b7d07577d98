/*
 * Draws the tiles and animates the turn that led to them. `draw` puts each tile in its final cell
 * first, and the animations only show where it came from, so the board is right even if an
 * animation is skipped or cut short.
 */
import { Tavrin } from "../../core/tavrin";
import { showNumber } from "../../game-kit/frames/score/number-tile";
import {
  boardLayer,
  makeUnitBoard,
  playOut,
  setCell,
} from "../../game-kit/frames/score/unit-board";
import type { TileMove, Turn } from "./engine";

const PITCH = 24.3; // distance from cell to cell, in board units
const SLIDE = { duration: 110, easing: "ease-in-out" };
/**
 * Starts when the slide ends, after 110 ms. The backwards fill holds the first keyframe during
 * that delay, or new tiles would show at full size before the sliding ones arrive.
 */
const POP = {
  duration: 170,
  delay: SLIDE.duration,
  easing: "ease-out",
  fill: "backwards",
} as const;

const SPAWNING = [
  { transform: "scale(0)", opacity: 0 },
  { transform: "scale(1)", opacity: 1 },
];
const MERGING = [
  { transform: "scale(0.4)", opacity: 0 },
  { transform: "scale(1.14)", opacity: 1, offset: 0.6 },
  { transform: "scale(1)", opacity: 1 },
];

export function makeDoublesView(size: number) {
  const { el } = Tavrin;
  const rowOf = (cell: number) => Math.floor(cell / size);
  const onCell = (node: HTMLElement, cell: number) => setCell(node, rowOf(cell), cell % size);
  const cells = Array.from({ length: size * size }, (_, i) =>
    onCell(el("i", { class: "db-cell" }), i),
  );
  const tiles = boardLayer();
  const board = makeUnitBoard("db-board", ...cells, tiles);

  const tile = (cell: number, value: number) => onCell(showNumber(el("div"), "db", value), cell);

  // The node already lies in its final cell, so it starts at an offset back to the old one. From
  // column 3 to column 0 that is 3 * 24.3 = 72.9 board units to the right, turned into pixels by
  // `board.unit()`.
  function slideOf({ from, to }: TileMove): Keyframe[] {
    const pitch = PITCH * board.unit();
    const across = (from % size) - (to % size);
    const down = rowOf(from) - rowOf(to);
    return [
      { transform: `translate(${across * pitch}px, ${down * pitch}px)` },
      { transform: "none" },
    ];
  }

  /** Shows a board, and animates the turn that led to it. Cancels the previous turn's animation. */
  function draw(b: number[], turn?: Turn): void {
    tiles.textContent = "";
    const nodes = b.map((value, cell) => (value ? tiles.appendChild(tile(cell, value)) : null));
    if (!turn || Tavrin.ui.reduceMotion()) return;

    if (turn.spawn) nodes[turn.spawn.i]?.animate(SPAWNING, POP);
    for (const cell of turn.merged) nodes[cell]?.animate(MERGING, POP);
    for (const move of turn.moves) {
      // Covers both tiles of a merge, also the one that got there first and has `merge` unset,
      // because the node in that cell already shows the sum.
      if (turn.merged.includes(move.to)) slideHalf(move);
      else if (move.from !== move.to) nodes[move.to]?.animate(slideOf(move), SLIDE);
    }
  }

  /** Slides one half of a merge in below the new tile, and removes it once the new tile covers it. */
  function slideHalf(move: TileMove): void {
    const ghost = tile(move.to, move.v);
    tiles.prepend(ghost);
    // The ghost stays 85 ms after its slide, until the new tile is halfway through its pop.
    playOut(ghost, slideOf(move), { ...SLIDE, endDelay: POP.duration / 2 });
  }

  return { board: board.root, draw };
}
