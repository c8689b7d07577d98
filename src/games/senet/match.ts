import { type Fields, fieldsOf, oneOf } from "../../game-kit/rules/checks";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import { type SenetState, valid } from "./rules";

/** Who plays dark: the bot, or a second person. */
export interface Choice {
  mode: "bot" | "two";
  level: Level; // kept while two people play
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

export function readChoice(stored: unknown): Choice {
  const { mode, level } = fieldsOf(stored) ?? {};
  return { mode: oneOf<Choice["mode"]>(["bot", "two"], mode, "bot"), level: readLevel(level) };
}

/** A saved game under way; null when it is damaged. */
export function readMatch(saved: Fields, daily: string | null): Match | null {
  const { S, sticks } = saved;
  const choice = readChoice(saved);
  if (choice.mode !== saved.mode || choice.level !== saved.level) return null;
  if (!valid(S) || S.winner >= 0) return null;
  const isThrow = Array.isArray(sticks) && sticks.length === 4;
  return { ...choice, daily, S, sticks: isThrow ? sticks.map((stick) => (stick ? 1 : 0)) : null };
}
