import { withDraws } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";
import {
  type Assignment,
  assign,
  groundSpots,
  matches,
  type Pair,
  pairPool,
  pairUp,
} from "./dealing";
import { freeIn, LAYOUTS, type Layout } from "./layouts";

export interface Tiles {
  faces: number[]; // by place; kept after the tile is gone
  gone: boolean[];
}

/** A pair that was removed, or the tiles as they were before a shuffle. */
export type Step = { pair: Pair } | Tiles;

export interface Mahjong extends Tiles {
  layout: Layout;
  history: Step[]; // oldest first
  shuffles: number; // not counting undone ones
  hints: number; // counted by the page
  undos: number;
  done: boolean;
}

export function MahjongEngineFactory() {
  const onTable = (S: Mahjong): number[] => S.gone.flatMap((isGone, i) => (isGone ? [] : i));
  const left = (S: Mahjong): number => onTable(S).length;

  /** Deals tiles that can be cleared in the order of `solution`. */
  function deal(layout: Layout, rnd: Random = Math.random): Mahjong & { solution: Pair[] } {
    const places = LAYOUTS[layout];
    const pairs = pairPool(rnd).slice(0, places.length / 2);
    let dealt: Assignment | null = null;
    while (!dealt) dealt = assign(places, [...places.keys()], pairs, rnd);
    return {
      layout,
      faces: dealt.faces,
      gone: places.map(() => false),
      history: [],
      shuffles: 0,
      hints: 0,
      undos: 0,
      done: false,
      solution: dealt.order,
    };
  }

  function freeTiles(S: Mahjong): number[] {
    const present = S.gone.map((isGone) => !isGone);
    return onTable(S).filter((i) => freeIn(LAYOUTS[S.layout], present, i));
  }

  const isFree = (S: Mahjong, i: number): boolean => freeTiles(S).includes(i);

  function freePairs(S: Mahjong): Pair[] {
    const free = freeTiles(S);
    return free.flatMap((i) =>
      free.filter((j) => j > i && matches(S.faces[i], S.faces[j])).map((j): Pair => [i, j]),
    );
  }

  function remove(S: Mahjong, i: number, j: number): boolean {
    if (i === j || !isFree(S, i) || !isFree(S, j) || !matches(S.faces[i], S.faces[j])) return false;
    S.gone[i] = true;
    S.gone[j] = true;
    S.history.push({ pair: [i, j] });
    S.done = left(S) === 0;
    return true;
  }

  function undo(S: Mahjong): boolean {
    const step = S.history.pop();
    if (!step) return false;
    if ("pair" in step) for (const i of step.pair) S.gone[i] = false;
    else {
      S.faces = step.faces;
      S.gone = step.gone;
      S.shuffles--;
    }
    S.done = false;
    S.undos++;
    return true;
  }

  /**
   * Deals the tiles on the table again, and returns an order that clears them. If there is none in
   * their present places, they move to the ground floor.
   */
  function reshuffle(S: Mahjong, rnd: Random = Math.random): Pair[] | false {
    const places = LAYOUTS[S.layout];
    const held = onTable(S);
    const sorted = pairUp(held.map((i) => S.faces[i]));
    if (!sorted?.length) return false;
    const pairs = withDraws(rnd).shuffle(sorted);
    const inPlace = assign(places, held, pairs, rnd);
    const spots = inPlace ? held : groundSpots(places, held, rnd);
    const dealt = inPlace ?? (spots && assign(places, spots, pairs, rnd));
    if (!spots || !dealt) return false;

    S.history.push({ faces: S.faces, gone: S.gone });
    S.gone = places.map((_, i) => !spots.includes(i));
    S.faces = S.faces.map((face, i) => (S.gone[i] ? face : dealt.faces[i]));
    S.shuffles++;
    return dealt.order;
  }

  /** The bounds of the tiles on the table; all 0 if there are none. */
  function bounds(S: Mahjong) {
    const held = S.gone.includes(false) ? onTable(S).map((i) => LAYOUTS[S.layout][i]) : [[0, 0, 0]];
    const [xs, ys, zs] = [0, 1, 2].map((axis) => held.map((place) => place[axis]));
    const { min, max } = Math;
    return {
      minX: min(...xs),
      maxX: max(...xs),
      minY: min(...ys),
      maxY: max(...ys),
      maxZ: max(...zs),
    };
  }

  return {
    LAYOUTS,
    matches,
    deal,
    isFree,
    freeTiles,
    freePairs,
    left,
    remove,
    undo,
    reshuffle,
    freeIn,
    bounds,
  };
}

export type MahjongEngine = ReturnType<typeof MahjongEngineFactory>;
