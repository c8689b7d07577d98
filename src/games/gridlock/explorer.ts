import { type Lot, laneCell, laneLength, MAXV } from "./lot";

/** The most positions that a board in play may have. */
export const CAP = 40000;
const SLOTS = 65536;
/**
 * With `probe`, an exploration gives up if it has found more than PROBE_MAX[i] positions by the time it
 * has handled PROBE_AT[i] of them.
 */
const PROBE_AT = [500, 1000, 1500, 2500, 4000];
const PROBE_MAX = [1600, 2550, 3400, 4700, 6800];
/** Cells below this number are bits of the low mask, the others of the high mask. */
const LOW_MASK_CELLS = 25;

/** All positions reachable from one, numbered in breadth-first order, and the slides between them. */
export interface Space {
  count: number;
  slots: Int32Array; // hash table of position numbers + 1; 0 is an empty slot
  words: Int32Array; // three words per position, ten cars per word, three bits per car
  firstEdge: Int32Array; // by position; its edges end where the next position's begin
  targets: Int32Array; // by edge: the position it leads to
  slides: Uint8Array; // by edge: car * 8 + the car's new place
  distances: Int16Array; // moves to the nearest solved position; -1 for none
}

/** The slot that holds a position, or the empty one where it belongs. */
function slotOf({ slots, words }: Space, lo: number, md: number, hi: number): number {
  const x =
    Math.imul(lo, 0x9e3779b1) ^
    Math.imul(md + 0x7f4a7c15, 0x85ebca6b) ^
    Math.imul(hi + 0x165667b1, 0xc2b2ae35);
  let slot = (x ^ (x >>> 15)) & (SLOTS - 1);
  for (; slots[slot] !== 0; slot = (slot + 1) & (SLOTS - 1)) {
    const at = 3 * slots[slot] - 3;
    if (words[at] === lo && words[at + 1] === md && words[at + 2] === hi) break;
  }
  return slot;
}

function pack({ cars }: Lot): [number, number, number] {
  const words: [number, number, number] = [0, 0, 0];
  cars.forEach(({ p }, v) => {
    words[Math.floor(v / 10)] |= p << (3 * (v % 10));
  });
  return words;
}

/** The number of a car park's position; -1 if it isn't in the space. */
export const find = (space: Space, lot: Lot): number =>
  space.slots[slotOf(space, ...pack(lot))] - 1;

/** The places of the cars in a numbered position. */
export const decode = ({ words }: Space, { cars }: Lot, position: number): number[] =>
  cars.map((_, v) => (words[3 * position + Math.floor(v / 10)] >> (3 * (v % 10))) & 7);

/** A copy that stays valid after the next exploration. */
export const keep = (space: Space): Space => ({
  count: space.count,
  slots: space.slots.slice(),
  words: space.words.slice(0, 3 * space.count),
  firstEdge: space.firstEdge.slice(0, space.count + 1),
  targets: space.targets.slice(0, space.firstEdge[space.count]),
  slides: space.slides.slice(0, space.firstEdge[space.count]),
  distances: space.distances.slice(0, space.count),
});

/** Explores state spaces. Building a level takes dozens, so they all share one set of arrays. */
export function makeExplorer() {
  const space: Space = {
    count: 0,
    slots: new Int32Array(SLOTS),
    words: new Int32Array(3 * CAP),
    firstEdge: new Int32Array(CAP + 1),
    targets: new Int32Array(1 << 18),
    slides: new Uint8Array(1 << 18),
    distances: new Int16Array(CAP),
  };
  const queue = new Int32Array(CAP);
  const places = new Int32Array(MAXV);
  // indexed by car * 8 + place: masks of the cells that the car covers there
  const lowMasks = new Int32Array(8 * MAXV);
  const highMasks = new Int32Array(8 * MAXV);
  const lastPlaces = new Int32Array(MAXV);
  let lowWalls = 0;
  let highWalls = 0;
  let edges = 0;
  let movers = 0; // one bit for each car that can move
  let spent = 0;

  function prepare(lot: Lot): void {
    const low = (cell: number) => (cell < LOW_MASK_CELLS ? 1 << cell : 0);
    const high = (cell: number) => (cell < LOW_MASK_CELLS ? 0 : 1 << (cell - LOW_MASK_CELLS));
    lowWalls = lot.walls.reduce((mask, cell) => mask | low(cell), 0);
    highWalls = lot.walls.reduce((mask, cell) => mask | high(cell), 0);
    lowMasks.fill(0);
    highMasks.fill(0);
    lot.cars.forEach((car, v) => {
      lastPlaces[v] = laneLength(lot, car) - car.n;
      for (let p = 0; p <= lastPlaces[v]; p++) {
        for (let i = 0; i < car.n; i++) {
          lowMasks[8 * v + p] |= low(laneCell(lot, car, p + i));
          highMasks[8 * v + p] |= high(laneCell(lot, car, p + i));
        }
      }
    });
    space.slots.fill(0);
    space.count = 0;
    edges = 0;
    movers = 0;
  }

  /** Returns a position's number, adding the position if it is new; -1 if the space is full. */
  function findOrAdd(lo: number, md: number, hi: number, cap: number): number {
    const { slots, words, count } = space;
    const slot = slotOf(space, lo, md, hi);
    if (slots[slot] !== 0) return slots[slot] - 1;
    if (count >= cap) return -1;
    words[3 * count] = lo;
    words[3 * count + 1] = md;
    words[3 * count + 2] = hi;
    slots[slot] = ++space.count;
    return count;
  }

  function doubleEdges(): void {
    const { targets, slides } = space;
    space.targets = new Int32Array(2 * targets.length);
    space.slides = new Uint8Array(2 * slides.length);
    space.targets.set(targets);
    space.slides.set(slides);
  }

  /**
   * Lists a position's slides car by car: first towards lower places, then higher, shortest first.
   * Returns false if that takes more than `cap` positions.
   */
  function expand(position: number, cars: number, cap: number): boolean {
    if (edges + 8 * cars > space.targets.length) doubleEdges();
    const { words, targets, slides } = space;
    const lo = words[3 * position];
    const md = words[3 * position + 1];
    const hi = words[3 * position + 2];
    let low = lowWalls;
    let high = highWalls;
    for (let v = 0; v < cars; v++) {
      places[v] = (v < 10 ? lo >> (3 * v) : v < 20 ? md >> (3 * v - 30) : hi >> (3 * v - 60)) & 7;
      low |= lowMasks[8 * v + places[v]];
      high |= highMasks[8 * v + places[v]];
    }
    for (let v = 0; v < cars; v++) {
      const from = places[v];
      const lowOthers = low ^ lowMasks[8 * v + from];
      const highOthers = high ^ highMasks[8 * v + from];
      for (let by = -1; by <= 1; by += 2) {
        for (let to = from + by; to >= 0 && to <= lastPlaces[v]; to += by) {
          if ((lowMasks[8 * v + to] & lowOthers) | (highMasks[8 * v + to] & highOthers)) break;
          const flip = (from ^ to) << (3 * (v % 10));
          const next = findOrAdd(
            v < 10 ? lo ^ flip : lo,
            v >= 10 && v < 20 ? md ^ flip : md,
            v >= 20 ? hi ^ flip : hi,
            cap,
          );
          if (next < 0) return false;
          targets[edges] = next;
          slides[edges++] = 8 * v + to;
          movers |= 1 << v;
        }
      }
    }
    return true;
  }

  /**
   * Fills in the distances and returns the largest. Every slide can be reversed, so the search starts
   * from the solved positions.
   */
  function measure(exit: number): number {
    const { count, words, firstEdge, targets, distances } = space;
    let queued = 0;
    for (let position = 0; position < count; position++) {
      const isSolved = (words[3 * position] & 7) === exit;
      distances[position] = isSolved ? 0 : -1;
      if (isSolved) queue[queued++] = position;
    }
    for (let i = 0; i < queued; i++) {
      const position = queue[i];
      for (let edge = firstEdge[position]; edge < firstEdge[position + 1]; edge++) {
        if (distances[targets[edge]] >= 0) continue;
        distances[targets[edge]] = distances[position] + 1;
        queue[queued++] = targets[edge];
      }
    }
    return queued > 0 ? distances[queue[queued - 1]] : -1;
  }

  /**
   * Returns the space (valid until the next call), its largest distance, and the number of cars that
   * can never move. Null if it has more than `cap` positions or, with `probe`, is clearly going to.
   */
  function explore(lot: Lot, cap: number, probe: boolean) {
    const cars = lot.cars.length;
    let check = probe ? 0 : PROBE_AT.length;
    prepare(lot);
    findOrAdd(...pack(lot), cap);
    for (spent = 0; spent < space.count; spent++) {
      const isChecked = check < PROBE_AT.length && spent === PROBE_AT[check];
      if (isChecked && space.count > PROBE_MAX[check++]) return null;
      space.firstEdge[spent] = edges;
      if (!expand(spent, cars, cap)) return null;
    }
    space.firstEdge[spent] = edges;
    const stuck = lot.cars.filter((_, v) => !(movers & (1 << v))).length;
    return { space, depth: measure(lot.cols - 2), stuck };
  }

  /** `spent` returns the number of positions that the last exploration handled. */
  return { explore, spent: () => spent };
}
