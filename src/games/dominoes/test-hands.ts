import { DominoesEngineFactory } from "./engine";
import type { Hand, Side } from "./hand";
import { keyOf, type Tile } from "./tiles";

const engine = DominoesEngineFactory();

/** Tiles by their names, for tests: "1-2 5-5". */
export const tiles = (names: string): Tile[] =>
  names
    .split(" ")
    .filter(Boolean)
    .map((name) => name.split("-").map(Number) as Tile);

export interface Table {
  mine: string;
  theirs: string;
  /** What was played, in its order: "5-5 l:4-5 r:5-6". */
  played?: string;
  turn?: number;
  /** Whether the bot holds what is left, and not the boneyard. */
  isYardEmpty?: boolean;
}

/** A hand in play; the tiles that aren't named lie in the boneyard. */
export function handOf({ mine, theirs, played = "", turn = 0, isYardEmpty }: Table): Hand {
  const H = engine.deal(() => 0, turn);
  const hands = [tiles(mine), tiles(theirs)];
  H.hands = hands.map(() => []);
  for (const play of played.split(" ").filter(Boolean)) {
    const [name, side = "root"] = play.split(":").reverse();
    H.hands[H.turn] = [...tiles(name), [0, 0]]; // one more, or the hand would be over
    if (engine.play(H, 0, side as Side, true) < 0) throw new Error(`${play} does not fit`);
  }
  const known = [...hands.flat(), ...engine.boardTiles(H)].map(keyOf);
  const rest = engine.set().filter((t) => !known.includes(keyOf(t)));
  if (isYardEmpty) hands[1].push(...rest);
  return { ...H, hands, yard: isYardEmpty ? [] : rest, turn };
}
