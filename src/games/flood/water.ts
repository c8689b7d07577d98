import type { Head, Level } from "./level";
import { axis, exitOf, nb, opp } from "./pieces";

/** Seconds per cell once the tap is open. */
export const HURRY_T = 0.12;
/** Points per cell up to the goal, per further cell, and for a second pass through a cross. */
export const P_CELL = 10;
export const P_EXTRA = 20;
export const P_CROSS = 50;

/** Summing the steps of a whole second gives a rounding error smaller than this. */
const SLACK = 1e-9;

export const clearBonus = (number: number): number => 50 + 10 * number;

/** The seconds that the countdown shows. */
export const secondsLeft = ({ cd }: Level): number => Math.ceil(cd - SLACK);

/** Whether water can enter a cell. It flows through pieces once, and through a cross once per axis. */
export function canEnter({ grid, segs }: Level, cell: number, inSide: number): boolean {
  if (!exitOf(grid[cell], inSide)) return false;
  return segs[cell].every(([side]) => grid[cell] === "x" && axis(side) !== axis(inSide));
}

function startWater(level: Level): Head {
  level.cd = 0;
  level.head = { i: level.src, from: 0, to: level.srcDir, p: 0.5 };
  level.segs[level.src] = [[0, level.srcDir]];
  level.ev.push({ t: "go" });
  return level.head;
}

function fill(level: Level, cell: number): void {
  const pts = ++level.filled > level.goal ? P_EXTRA : P_CELL;
  level.score += pts;
  level.ev.push({ t: "fill", i: cell, n: level.filled, pts });
  if (level.filled === level.goal) level.ev.push({ t: "goal" });
}

function spill(level: Level, head: Head, into: number): void {
  level.over = true;
  level.passed = level.filled >= level.goal;
  head.p = 1;
  level.spill = { i: head.i, side: head.to, into };
  if (level.passed) level.score += clearBonus(level.level);
  level.ev.push({ t: "over", passed: level.passed, filled: level.filled });
}

function enter(level: Level, head: Head, cell: number): void {
  const from = opp(head.to);
  const to = exitOf(level.grid[cell], from);
  if (level.segs[cell].push([from, to]) > 1) {
    level.crosses++;
    level.score += P_CROSS;
    level.ev.push({ t: "cross", i: cell });
  }
  Object.assign(head, { i: cell, from, to, p: head.p - 1 } satisfies Head);
}

function flow(level: Level, head: Head, seconds: number): void {
  head.p += seconds / (level.hurry ? HURRY_T : level.cellT);
  while (head.p >= 1 && !level.over) {
    if (head.i !== level.src) fill(level, head.i);
    const next = nb(head.i, head.to);
    if (canEnter(level, next, opp(head.to))) enter(level, head, next);
    else spill(level, head, next);
  }
}

function countDown(level: Level, seconds: number): void {
  const before = secondsLeft(level);
  level.cd -= seconds;
  const { cd } = level;
  const n = secondsLeft(level);
  if (cd <= SLACK) flow(level, startWater(level), -cd);
  else if (n !== before && n <= 3) level.ev.push({ t: "count", n });
}

export function step(level: Level, seconds: number): void {
  if (level.over) return;
  level.t += seconds;
  level.busy = Math.max(0, level.busy - seconds);
  if (level.head) flow(level, level.head, seconds);
  else countDown(level, seconds);
}

/** Opens the tap permanently. Returns false if it is already open or the level is over. */
export function hurry(level: Level): boolean {
  if (level.over || level.hurry) return false;
  level.hurry = true;
  if (!level.head) startWater(level);
  level.ev.push({ t: "hurry" });
  return true;
}
