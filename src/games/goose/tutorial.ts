/*
 * Sketches the three tutorial pictures: a throw of two dice, a few special squares and the goal.
 */
import { sketch, sketchDie, sketchGoal } from "../../game-kit/frames/race/race-art";
import { sketchTile, TILES } from "./glyphs";
import { END } from "./spiral";

const MINE = "var(--gs-c0)";
const SHOWN = ["goose", "bridge", "well", "death"] as const;

/**
 * The tiles are 48 wide and start 54 apart, leaving gaps of 6.
 */
export const drawings = (): string[] => [
  sketch(sketchDie(MINE, 4, 74, 62, -10), sketchDie(MINE, 5, 146, 58, 8)),
  sketch(...SHOWN.map((kind, i) => sketchTile(kind, 5 + 54 * i, 36))),
  sketch(sketchGoal(TILES.goal, END, MINE)),
];
