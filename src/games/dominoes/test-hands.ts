import { DominoesEngineFactory } from "./engine";
import type { Hand, Side } from "./hand";
import { keyOf, type Tile } from "./tiles";

const engine = DominoesEngineFactory();

/** Tiles from a text such as "1-2 5-5". */
export const tiles = (names: string): Tile[] =>
  names
    .split(" ")
    .filter(Boolean)
    .map((name) => name.split("-").map(Number) as Tile);

export interface Table {
  mine: string;
  theirs: string;
  /** The tiles played so far, in order: "5-5 l:4-5 r:5-6". */
  played?: string;
  turn?: number;
  /** Puts the remaining tiles in the bot's hand instead of the boneyard. */
  isYardEmpty?: boolean;
}

/** A hand in progress. Tiles not mentioned are in the boneyard. */
export function handOf({ mine, theirs, played = "", turn = 0, isYardEmpty }: Table): Hand {
  const H = engine.deal(() => 0, turn);
  const hands = [tiles(mine), tiles(theirs)];
  H.hands = hands.map(() => []);
  for (const play of played.split(" ").filter(Boolean)) {
    const [name, side = "root"] = play.split(":").reverse();
    H.hands[H.turn] = [...tiles(name), [0, 0]]; // an extra tile, because the hand would end otherwise
    if (engine.play(H, 0, side as Side, true) < 0) throw new Error(`${play} does not fit`);
  }
  const known = [...hands.flat(), ...engine.boardTiles(H)].map(keyOf);
  const rest = engine.set().filter((t) => !known.includes(keyOf(t)));
  if (isYardEmpty) hands[1].push(...rest);
  return { ...H, hands, yard: isYardEmpty ? [] : rest, turn };
}
