import { withDraws } from "../../core/random";
import type { Random } from "../../game-kit/rules/draws";
import { freeIn, type Place } from "./layouts";

/** Two places, or two faces. */
export type Pair = [number, number];

// Faces 0 to 26 are the three suits, 27 to 33 the winds and dragons.
export const FLOWERS = 34;
const SEASONS = 38;
export const FACES = 42;

const TRIES = 60;

/** All flowers count as one kind, and so do all seasons. */
const kindOf = (face: number) => (face >= SEASONS ? SEASONS : Math.min(face, FLOWERS));

export const matches = (a: number, b: number): boolean => kindOf(a) === kindOf(b);

/** The 72 pairs of a full set, shuffled. */
export function pairPool(rnd: Random): Pair[] {
  const pairs: Pair[] = [];
  for (let face = 0; face < FLOWERS; face++) pairs.push([face, face], [face, face]);
  for (let face = FLOWERS; face < FACES; face += 2) pairs.push([face, face + 1]);
  return withDraws(rnd).shuffle(pairs);
}

/** Sorts faces into matching pairs; null if any is left over. */
export function pairUp(faces: number[]): Pair[] | null {
  const sorted = faces.slice().sort((a, b) => a - b);
  const pairs = sorted.flatMap((face, i): Pair[] => (i % 2 ? [[sorted[i - 1], face]] : []));
  return 2 * pairs.length === faces.length && pairs.every((pair) => matches(...pair))
    ? pairs
    : null;
}

export interface Assignment {
  faces: number[]; // by place, for the places that were filled
  order: Pair[]; // an order in which the tiles can be removed
}

/**
 * Assigns faces to some places while removing free tiles two at a time, so that there is a way to
 * clear them. Null if every try gets stuck.
 */
export function assign(places: Place[], indices: number[], pairs: Pair[], rnd: Random) {
  function attempt(): Assignment | null {
    const present = places.map(() => false);
    for (const i of indices) present[i] = true;
    const faces = places.map(() => 0);
    const order: Pair[] = [];
    for (const [first, second] of pairs) {
      const free = indices.filter((i) => present[i] && freeIn(places, present, i));
      if (free.length < 2) return null;
      const [a, b] = [0, 1].map(() => free.splice(Math.floor(rnd() * free.length), 1)[0]);
      [faces[a], faces[b]] = rnd() < 0.5 ? [second, first] : [first, second];
      present[a] = false;
      present[b] = false;
      order.push([a, b]);
    }
    return { faces, order };
  }

  let found: Assignment | null = null;
  for (let tries = 0; tries < TRIES && !found; tries++) found = attempt();
  return found;
}

/** As many ground floor places as `indices`, nearest to their centre; null if there are too few. */
export function groundSpots(places: Place[], indices: number[], rnd: Random): number[] | null {
  const mean = (axis: 0 | 1) =>
    indices.reduce((sum, i) => sum + places[i][axis], 0) / indices.length;
  const middleX = mean(0);
  const middleY = mean(1);
  const ground = places.flatMap(([x, y, z], i) =>
    z === 0 ? { i, far: Math.abs(x - middleX) + Math.abs(y - middleY) + 0.5 * rnd() } : [],
  );
  if (ground.length < indices.length) return null;
  const nearest = ground.sort((a, b) => a.far - b.far).slice(0, indices.length);
  return nearest.map(({ i }) => i).sort((a, b) => a - b);
}
