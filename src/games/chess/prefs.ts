import type { Options } from "../../game-kit/page/choices";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import type { Side } from "./position";

export const MODES = ["ai", "two", "puzzle"] as const;
export type Mode = (typeof MODES)[number];

export interface Prefs {
  flip: boolean; // with two players: whether the board turns to the side to move
  face: boolean; // with two players: whether black's pieces face the far side of the table
  mode: Mode;
  level: Level;
  human: Side | "r"; // "r" for a random side in every game
  tier: Level; // of the next set of puzzles
}

export const PREFS: Options<Prefs> = {
  flip: { allowed: [true, false], fallback: true },
  face: { allowed: [false, true], fallback: false },
  mode: { allowed: MODES, fallback: "ai" },
  level: { allowed: LEVELS, fallback: "easy" },
  human: { allowed: ["w", "b", "r"], fallback: "w" },
  tier: { allowed: LEVELS, fallback: "easy" },
};

export function sideFor(choice: Prefs["human"], random: () => number): Side {
  if (choice !== "r") return choice;
  return random() < 0.5 ? "w" : "b";
}
