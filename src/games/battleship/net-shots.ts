import { fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";
import { isCell, N, type Ship } from "./fleet";
import { RESULTS, type Result } from "./sea";

// The messages that two phones exchange about their shots, and the checks on them.

export interface Shot {
  i: number; // the cell
  r: Result | null; // null until the other phone has replied
  cells?: number[]; // of the ship it sank
}

/** All shots of a battle, as one phone knows them. */
export interface ShotLists {
  out: Shot[]; // its own
  inn: Shot[]; // the other phone's
}

/** `n` is the shot's index in the shooter's list. */
export type ShotMessage =
  { t: "shot"; n: number; i: number } | ({ t: "reply"; n: number; fleet?: Ship[] } & Shot);

export const isShotNumber = (value: unknown): value is number => isWhole(value, 0, N * N - 1);

export function isShot(value: unknown): value is Shot {
  const { i, r, cells } = fieldsOf(value) ?? {};
  const isResult = r === null || RESULTS.some((result) => result === r);
  return isCell(i) && isResult && (cells === undefined || isList(cells, isCell));
}

/** Reads the lists; a missing one counts as empty. Null if they are damaged. */
export function readLists(value: unknown): ShotLists | null {
  const fields = fieldsOf(value);
  const { out = [], inn = [] } = fields ?? {};
  return fields && isList(out, isShot) && isList(inn, isShot) ? { out, inn } : null;
}

/** Whether the other phone knows of a shot or a reply that this one never sent. */
export const isForeign = (mine: ShotLists, theirs: ShotLists): boolean =>
  theirs.inn.some(({ i }, n) => mine.out[n]?.i !== i) ||
  theirs.out.some(({ i, r }, n) => r !== null && (mine.inn[n]?.i !== i || mine.inn[n].r !== r));
