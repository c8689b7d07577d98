import { clamp } from "../../core/random";

/** What a board should be like, and how much work the builder may put into finding it. */
export interface Plan {
  level: number; // 0 for a daily
  rows: number;
  cols: number;
  walls: number;
  lo: number; // range for the length of the shortest solution
  hi: number;
  nlo: number; // range for the number of cars
  nhi: number;
  stuck: number; // most cars that can never move
  climb: number; // most single-car changes in a row that bring no improvement
  cap: number; // most positions in one exploration
  probe: boolean;
  work: number; // most positions in all explorations together
}

/** Keeps the seeds of these levels apart from those of other games. */
export const SALT = 0x6e1d;

const BUDGET = { cap: 16000, probe: true, work: 700000 };

/** By number of cells: the fewest and most cars in a loose car park, then in a packed one. */
const CROWDS: Record<number, number[]> = {
  36: [8, 10, 13, 15],
  42: [11, 13, 17, 18],
  49: [14, 16, 21, 22],
};

/** The hash that varies the levels. They all depend on it: never change it. */
function mix(a: number, b: number): number {
  const sum = Math.imul(a, 374761393) + Math.imul(b, 668265263);
  const x = Math.imul(sum ^ (sum >>> 13), 1274126177);
  return (x ^ (x >>> 16)) >>> 0;
}

function sizeOf(level: number): [rows: number, cols: number] {
  if (level <= 3) return [level === 3 ? 6 : 5, 5];
  if (level <= 30) return [level > 10 && level % 3 === 0 ? 7 : 6, 6];
  const wideShare = level <= 80 ? 20 + ((level - 31) * 70) / 49 : level <= 200 ? 85 : 100;
  return [7, mix(level, 3) % 100 < wideShare ? 7 : 6];
}

/** The solution length to aim for. From level 11 on, it goes up and down around the trend. */
function targetOf(level: number): number {
  if (level <= 3) return level === 3 ? 3 : 2;
  if (level <= 10) return 3 + Math.floor((level - 4) / 2);
  const swing = (mix(level, 1) % 3) - 1 + (level % 10 === 0 ? 1 : level % 5 === 0 ? -2 : 0);
  if (level <= 30) return clamp(6 + Math.round(((level - 11) * 4) / 19) + swing, 5, 10);
  if (level <= 80) return clamp(9 + Math.round(((level - 31) * 5) / 49) + swing, 8, 14);
  if (level <= 200) return clamp(12 + Math.round(((level - 81) * 5) / 119) + swing, 11, 18);
  return clamp(14 + swing + (mix(level, 5) % 4), 13, 20);
}

function crowdOf(level: number, cells: number, target: number): number[] {
  if (level <= 10) return level === 1 ? [4, 5] : level <= 3 ? [5, 7] : [7, 10];
  const crowd = CROWDS[cells];
  const packed = clamp((target - 5) / 8, 0, 1);
  return [0, 1].map((i) => Math.round(crowd[i] + (crowd[i + 2] - crowd[i]) * packed));
}

export function plan(asked: number): Plan {
  const level = Math.max(1, Math.floor(asked) || 1);
  const past = (...levels: number[]) => levels.filter((bound) => level > bound).length;
  const [rows, cols] = sizeOf(level);
  const hi = Math.min(targetOf(level), rows * cols === 42 ? 15 : 20);
  const lo = Math.max(2, hi - past(1, 10, 30));
  const [nlo, nhi] = crowdOf(level, rows * cols, hi);
  const walls = level < 12 || level % 4 !== 0 ? 0 : level > 80 && mix(level, 2) % 3 === 0 ? 2 : 1;
  return {
    level,
    rows,
    cols,
    walls,
    lo,
    hi,
    nlo,
    nhi,
    stuck: past(30, 80),
    climb: hi >= 14 ? 6 : 0,
    ...BUDGET,
  };
}

/** Calls `random` exactly once. */
export function dailyPlan(random: () => number): Plan {
  const size =
    random() < 0.5
      ? { rows: 7, cols: 7, walls: 1, nlo: 21, nhi: 22 }
      : { rows: 6, cols: 6, walls: 0, nlo: 13, nhi: 15 };
  return { level: 0, ...size, lo: 12, hi: 16, stuck: 1, climb: 6, ...BUDGET };
}
