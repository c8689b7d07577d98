import { fieldsOf, oneOf } from "../../game-kit/rules/checks";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import type { Side } from "./position";

export const MODES = ["ai", "two", "puzzle"] as const;
export type Mode = (typeof MODES)[number];

export interface Prefs {
  flip: boolean; // two players: the board turns to the side to move
  face: boolean; // two players: black's pieces face the far side of the table
  mode: Mode;
  level: Level;
  human: Side | "r"; // "r": drawn anew for every game
  tier: Level; // of the next set of puzzles
}

export function readPrefs(stored: unknown): Prefs {
  const { flip, face, mode, level, human, tier } = fieldsOf(stored) ?? {};
  return {
    flip: flip !== false,
    face: face === true,
    mode: oneOf(MODES, mode, "ai"),
    level: oneOf(LEVELS, level, "easy"),
    human: oneOf(["w", "b", "r"] as const, human, "w"),
    tier: oneOf(LEVELS, tier, "easy"),
  };
}

export function sideFor(choice: Prefs["human"], random: () => number): Side {
  if (choice !== "r") return choice;
  return random() < 0.5 ? "w" : "b";
}
