/*
 * Converts a battle to the data that is stored, and back. `snapshot` drops the fields that can be
 * rebuilt. `restore` takes unknown data and goes on only if it passes `isSaved` and
 * `validatePath`; it then gets the dropped map data from `createGame` and starts with no effects.
 * Data that fails gives null instead of a battle.
 */
import { type Fields, fieldsOf, isNumber, isWhole } from "../../game-kit/rules/checks";
import { readNumbers } from "../../game-kit/rules/numbers";
import { type Battle, createGame } from "./battle";
import { GH, GW, validatePath } from "./path";
import { KINDS, MAX_LEVEL } from "./towers";
import { TYPES } from "./waves";

const MAX_WAVES = 1000; // far more than any towers can withstand: a larger number means damaged data

/** Leaves out effects, what follows from the path, and the outcome: a finished battle isn't saved. */
export const snapshot = ({ blocked, geo, effects, over, won, ...saved }: Battle) => saved;

type Saved = ReturnType<typeof snapshot>;

function allAre(list: unknown, is: (entry: Fields) => boolean): boolean {
  // An entry for which `fieldsOf` gives null fails before `is` can read it. An empty list passes,
  // as a battle may have no towers or enemies yet.
  return Array.isArray(list) && list.map(fieldsOf).every((entry) => entry !== null && is(entry));
}

/**
 * Compares with the table's own keys, so an inherited name such as "toString" doesn't pass for a
 * type, as it would with `in`.
 */
const isType = (type: unknown): boolean => Object.keys(TYPES).some((known) => known === type);
const isCell = ({ r, c }: Fields): boolean => isWhole(r, 0, GH - 1) && isWhole(c, 0, GW - 1);

const isTower = (o: Fields): boolean =>
  isCell(o) &&
  KINDS.some((kind) => kind === o.kind) &&
  isWhole(o.level, 0, MAX_LEVEL) &&
  isWhole(o.kills, 0) &&
  isNumber(o.cd);

const isEnemy = (o: Fields): boolean =>
  isType(o.type) &&
  [o.t, o.hp, o.max, o.ar].every((figure) => isNumber(figure, 0)) &&
  isNumber(o.sp, 1) &&
  isNumber(o.slow, 0, 1) &&
  isNumber(o.slowT);

/**
 * The limit on `left` leaves room for the largest group: a swarm in wave 999 has 8 + 1998 = 2006
 * enemies. The speed factor must be at least 1, which `waveScale` gives from wave 1 on. Without a
 * readable scale, `Number(undefined)` is NaN, and the comparison fails as well.
 */
const isSpawner = (o: Fields): boolean =>
  isType(o.type) &&
  isWhole(o.left, 0, 3 * MAX_WAVES) &&
  isNumber(o.gap, 0) &&
  isNumber(o.next) &&
  Number(readNumbers(o.scale, ["hp", "speed", "armor"])?.speed) >= 1;

function isSaved(stored: unknown): stored is Saved {
  const o = fieldsOf(stored);
  return (
    o !== null &&
    allAre(o.path, isCell) &&
    allAre(o.towers, isTower) &&
    allAre(o.enemies, isEnemy) &&
    allAre(o.queue, isSpawner) &&
    [o.money, o.nextId, o.kills, o.leaked, o.spent].every((count) => isWhole(count, 0)) &&
    isWhole(o.maxLives, 1) &&
    isWhole(o.lives, 1, o.maxLives) &&
    isWhole(o.wave, 0, MAX_WAVES) &&
    isWhole(o.lastWave, 1) &&
    isNumber(o.time, 0) &&
    [o.waveActive, o.endless].every((flag) => typeof flag === "boolean")
  );
}

export function restore(stored: unknown): Battle | null {
  // The order matters: `validatePath` only gets a list that `isSaved` has found to consist of
  // cells on the board.
  if (!isSaved(stored) || validatePath(stored.path) !== null) return null;
  const { blocked, geo } = createGame({ path: stored.path });
  return { ...stored, blocked, geo, effects: [], over: false, won: false };
}
