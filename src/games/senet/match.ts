import type { Fields } from "../../game-kit/rules/checks";
import type { Level } from "../../game-kit/rules/levels";
import { type SenetState, valid } from "./rules";

/** Who plays dark: the bot, or a second person. */
export interface Choice {
  mode: "bot" | "two";
  level: Level; // remembered while two people play
}

export interface Match extends Choice {
  daily: string | null;
  S: SenetState;
  sticks: number[] | null; // of the last throw
}

export const DAILY_CHOICE: Choice = { mode: "bot", level: "medium" };

export const isOver = ({ S }: Match): boolean => S.winner >= 0;
export const isUnderWay = (match: Match): boolean => !isOver(match) && match.S.throws > 0;
export const isBotsTurn = (match: Match): boolean =>
  !isOver(match) && match.mode === "bot" && match.S.turn === 1;
export const mayAct = (match: Match): boolean => !isOver(match) && !isBotsTurn(match);

/** Reads a saved game. Returns null if it is damaged or over. */
export function readMatch(
  saved: Fields,
  choice: Choice | null,
  daily: string | null,
): Match | null {
  const { S, sticks } = saved;
  if (!choice || !valid(S) || S.winner >= 0) return null;
  const isThrow = Array.isArray(sticks) && sticks.length === 4;
  return { ...choice, daily, S, sticks: isThrow ? sticks.map((stick) => (stick ? 1 : 0)) : null };
}
