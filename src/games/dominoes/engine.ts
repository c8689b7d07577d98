/*
 * Gathers the rules, the bot and the table geometry in one object, which other modules can take as
 * a parameter, as match.ts does. The check of a stored hand covers only its shape and its set of
 * tiles; whether they match where they lie is tested afterwards by `isSound` in match.ts.
 */
import { fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";
import { think } from "./bot";
import * as hand from "./hand";
import { layout, overlaps } from "./layout";
import { handPips, isDouble, isTile, keyOf, pips, set, tileOf } from "./tiles";

/** Whether a stored hand has the right shape and contains each of the 28 tiles once. */
function valid(stored: unknown): stored is hand.Hand {
  const { hands, yard, arms, root, turn } = fieldsOf(stored) ?? {};
  if (!isList(hands, Array.isArray) || hands.length !== 2 || !Array.isArray(yard)) return false;
  const lines = hand.ARMS.map((side) => fieldsOf(arms)?.[side]);
  if (!isWhole(turn, 0, 1) || !isList(lines, Array.isArray)) return false;
  const laid = lines.flat();
  const tiles = [...hands.flat(), ...yard, ...(root ? [root] : []), ...laid.map(tileOf)];
  // `isTile` must accept the entries before `keyOf` reads them. A new hand gives 7 + 7 + 14 = 28;
  // a duplicate would leave fewer than 28 keys.
  return (
    tiles.length === 28 &&
    isList(tiles, isTile) &&
    new Set(tiles.map(keyOf)).size === 28 &&
    (Boolean(root) || laid.length === 0)
  );
}

export function DominoesEngineFactory() {
  const { deal, spinner, sides, open, moves, legal, count, scoreOf } = hand;
  const { play, draw, pass, round5, bonusPts, boardTiles, clone } = hand;
  return {
    set,
    pips,
    isDouble,
    handPips,
    deal,
    spinner,
    sides,
    open,
    moves,
    legal,
    count,
    scoreOf,
    play,
    draw,
    pass,
    round5,
    bonusPts,
    think,
    boardTiles,
    clone,
    valid,
    layout,
    overlaps,
  };
}

export type DominoesEngine = ReturnType<typeof DominoesEngineFactory>;
