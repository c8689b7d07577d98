import { withDraws } from "../../core/random";
import { deepest, solve, sorted } from "./search";
import { type Level, reach, type Size } from "./warehouse";

/**
 * `min`: a level that needs at least this many pushes is accepted at once. `cap`: once a search has
 * found this many states, it goes no deeper.
 */
export const SIZES = {
  small: { cols: 5, rows: 6, boxes: 2, walls: 4, min: 8, cap: 6000 },
  medium: { cols: 6, rows: 7, boxes: 3, walls: 6, min: 14, cap: 16000 },
  large: { cols: 7, rows: 8, boxes: 3, walls: 9, min: 18, cap: 14000 },
};

const floorOf = (m: string[]): number[] => m.flatMap((cell, i) => (cell === "#" ? [] : i));

function isConnected(m: string[], w: number): boolean {
  const floor = floorOf(m);
  const plan = { w, h: m.length / w, map: m.join(""), goals: [] };
  return reach(plan, [], floor[0]).cells.length === floor.length;
}

const hasDeadEnd = (m: string[], w: number): boolean =>
  floorOf(m).some((cell) => [-w, 1, w, -1].filter((by) => m[cell + by] !== "#").length < 2);

/** Builds a connected room without dead ends. Uses one random shuffle. */
export function room({ cols, rows, walls }: (typeof SIZES)[Size], random: () => number) {
  const w = cols + 2;
  const h = rows + 2;
  const m = Array.from("#".repeat(w) + `#${" ".repeat(cols)}#`.repeat(rows) + "#".repeat(w));
  let placed = 0;
  for (const cell of withDraws(random).shuffle(floorOf(m))) {
    if (placed === walls) break;
    m[cell] = "#";
    if (!hasDeadEnd(m, w) && isConnected(m, w)) placed++;
    else m[cell] = " ";
  }
  return { w, h, m };
}

function attempt(size: Size, random: () => number): Level | null {
  const entry = SIZES[size];
  const { w, h, m } = room(entry, random);
  const isOpen = (cell: number, by: number) => m[cell - by] !== "#" || m[cell + by] !== "#";
  const spots = floorOf(m).filter((cell) => isOpen(cell, 1) && isOpen(cell, w));
  const goals = sorted(withDraws(random).shuffle(spots).slice(0, entry.boxes));
  if (goals.length < entry.boxes) return null;
  const plan = { w, h, map: m.map((cell, i) => (goals.includes(i) ? "." : cell)).join(""), goals };
  const pick = deepest(plan, entry, random);
  return pick && { size, ...plan, boxes: pick.s.b, player: pick.s.p, best: pick.depth };
}

/**
 * Returns the first level that needs enough pushes, else the longest of 40. Dailies depend on the
 * order of the random draws.
 */
export function generate(size: Size, random: () => number): Level | null {
  let best: Level | null = null;
  for (let i = 0; i < 40; i++) {
    const level = attempt(size, random);
    if (!level) continue;
    if (level.best >= SIZES[size].min) return level;
    if (!best || level.best > best.best) best = level;
  }
  return best;
}

/** Returns a level whose fewest pushes the solver confirms; null if eight tries find none. */
export function build(size: Size, random: () => number): Level | null {
  for (let i = 0; i < 8; i++) {
    const level = generate(size, random);
    if (level && solve(level, level.boxes, level.player, 60000)?.pushes === level.best) {
      return level;
    }
  }
  return null;
}
