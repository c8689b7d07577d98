/*
 * Describes a game as the page keeps it, and decides whether stored data can be resumed. isSound
 * applies the same position check to the saved game and to each parsed log entry, so undo can't
 * lead to an invalid position.
 */
import { type Fields, fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { Level } from "../../game-kit/rules/levels";
import { isPile, isWholePack } from "../../game-kit/rules/pack";
import type { Pasur } from "./rules";

/** The human is player 0, the bot player 1. */
export interface Game extends Pasur {
  level: Level;
  daily: string | null;
  startedAt: number; // ms
}

const isTwoPiles = (value: unknown): value is number[][] =>
  isList(value, isPile) && value.length === 2;

function isPosition(stored: unknown, first: number): boolean {
  // Data without fields gives undefined values, which the checks below refuse. These come first
  // because the later ones index `hands` by `turn`.
  const { deck, table, hands, caps, surs, turn, lastCap, done } = fieldsOf(stored) ?? {};
  if (!isPile(deck) || !isPile(table) || !isTwoPiles(hands) || !isTwoPiles(caps)) return false;
  if (!isWhole(turn, 0, 1) || !isWhole(lastCap, -1, 1) || !isWholes(surs, 2, 0)) return false;
  // Eight cards are dealt at a time, from 40 after the first deal. Hands are equal when the leader
  // is to move; after the leader's card they are 4 and 3, a difference of 1.
  return (
    done === false &&
    isWholePack([deck, table, ...hands, ...caps]) &&
    deck.length % 8 === 0 &&
    isWhole(hands[turn].length, 1, 4) &&
    hands[turn].length - hands[1 - turn].length === Number(turn !== first)
  );
}

function parsed(text: unknown): unknown {
  try {
    return typeof text === "string" ? JSON.parse(text) : null;
  } catch {
    return null;
  }
}

/** Whether a saved game is in progress, and every position in its undo log is valid too. */
export function isSound(saved: Fields): saved is Fields & Pasur {
  const { first, log } = saved;
  if (!isWhole(first, 0, 1) || !Array.isArray(log) || !log.length) return false;
  return [saved, ...log.map(parsed)].every((position) => isPosition(position, first));
}
