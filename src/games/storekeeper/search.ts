import { DIRECTIONS } from "../../game-kit/rules/compass";
import { isFloor, isGoal, off, type Plan, won } from "./warehouse";

const SOLID = -1;

/** Where the crates are, and in which of the areas between them the keeper is. */
interface State {
  b: number[]; // the crates, ascending
  p: number; // the keeper's cell
  areas: Int16Array; // by cell: SOLID, 0 if no state has reached it, else that state's `p`
  parent?: State;
  push?: Push;
}

type Push = [box: number, direction: number];

export const sorted = (cells: number[]): number[] => cells.slice().sort((a, b) => a - b);

/** Moves one crate and keeps the list ascending. */
function withMoved(boxes: number[], slot: number, to: number): number[] {
  const moved = boxes.slice();
  let at = slot;
  for (; at > 0 && moved[at - 1] > to; at--) moved[at] = moved[at - 1];
  for (; at < moved.length - 1 && moved[at + 1] < to; at++) moved[at] = moved[at + 1];
  moved[at] = to;
  return moved;
}

/**
 * Returns a function that adds a state, or returns null if it is already known. States with the same
 * crates share one map of areas, so a known state costs one look-up, and only a new one a flood fill.
 */
function makeStates(plan: Plan) {
  const empty = Int16Array.from(plan.map, (cell) => (cell === "#" ? SOLID : 0));
  const steps = DIRECTIONS.map((direction) => off(plan, direction));
  const maps = new Map<number, Int16Array>();
  const stack = new Int16Array(empty.length);

  function areasOf(boxes: number[]): Int16Array {
    const key = boxes.reduce((sum, box) => sum * empty.length + box, 0);
    let areas = maps.get(key);
    if (areas) return areas;
    areas = empty.slice();
    for (const box of boxes) areas[box] = SOLID;
    maps.set(key, areas);
    return areas;
  }

  return (b: number[], p: number, parent?: State, push?: Push): State | null => {
    const areas = areasOf(b);
    if (areas[p] !== 0) return null;
    areas[p] = p;
    stack[0] = p;
    for (let open = 1; open > 0; ) {
      const cell = stack[--open];
      for (let i = 0; i < 4; i++) {
        const next = cell + steps[i];
        if (areas[next] !== 0) continue;
        areas[next] = p;
        stack[open++] = next;
      }
    }
    return { b, p, areas, parent, push };
  };
}

/** Marks with 1 every cell from which a lone crate can still be pushed onto a goal. */
export function live(plan: Plan): Uint8Array {
  const cells = new Set(plan.goals);
  for (const cell of cells) {
    for (const direction of DIRECTIONS) {
      const by = off(plan, direction);
      if (isFloor(plan, cell + by) && isFloor(plan, cell + 2 * by)) cells.add(cell + by);
    }
  }
  return Uint8Array.from(plan.map, (_, cell) => Number(cells.has(cell)));
}

const pathTo = ({ parent, push }: State): Push[] =>
  parent && push ? [...pathTo(parent), push] : [];

/** Finds a solution with the fewest pushes, breadth first; null if there is none in `cap` states. */
export function solve(
  plan: Plan,
  boxes: number[],
  player: number,
  cap = 0,
): { pushes: number; path: Push[] } | null {
  if (won(plan, { boxes })) return { pushes: 0, path: [] };
  const isLive = live(plan);
  const addState = makeStates(plan);
  const first = addState(sorted(boxes), player);
  const queue = first ? [first] : [];
  for (const state of queue) {
    const { b, p, areas } = state;
    for (let i = 0; i < 4 * b.length; i++) {
      const box = b[i >> 2];
      const by = off(plan, i & 3);
      if (areas[box - by] !== p || areas[box + by] === SOLID || !isLive[box + by]) continue;
      const next = addState(withMoved(b, i >> 2, box + by), box, state, [box, i & 3]);
      if (!next) continue;
      if (won(plan, { boxes: next.b })) {
        const path = pathTo(next);
        return { pushes: path.length, path };
      }
      if (queue.push(next) - 1 > (cap || 200000)) return null;
    }
  }
  return null;
}

/**
 * Pulls the crates off their goals, breadth first, so that a state's depth is the fewest pushes that
 * solve it. Picks one of the deepest states with no crate on a goal. Every layer with such states
 * takes one random number.
 */
export function deepest(plan: Plan, { cap }: { cap: number }, random: () => number) {
  const addState = makeStates(plan);
  let layer = Array.from(plan.map).flatMap((_, cell) => addState(plan.goals, cell) ?? []);
  let pick: { s: { b: number[]; p: number }; depth: number } | null = null;

  function pullAll(states: State[]): State[] {
    const pulled: State[] = [];
    for (const { b, p, areas } of states) {
      for (let i = 0; i < 4 * b.length; i++) {
        const by = off(plan, i & 3);
        const to = b[i >> 2] + by;
        if (areas[to] !== p || areas[to + by] === SOLID) continue;
        const next = addState(withMoved(b, i >> 2, to), to + by);
        if (next) pulled.push(next);
      }
    }
    return pulled;
  }

  for (let depth = 1, made = layer.length; layer.length > 0 && made < cap; depth++) {
    layer = pullAll(layer);
    made += layer.length;
    const candidates = layer.filter(({ b }) => !b.some((box) => isGoal(plan, box)));
    if (candidates.length === 0) continue;
    const { b, p } = candidates[Math.floor(random() * candidates.length)];
    pick = { s: { b, p }, depth };
  }
  return pick;
}
