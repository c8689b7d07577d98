import type { Direction } from "../../core/ui/controls";
import { isList, isNumber, isWhole } from "../../game-kit/rules/checks";
import { drawSeed } from "../../game-kit/rules/draws";
import { drain } from "../../game-kit/rules/events";
import { pickNumbers, readNumbers } from "../../game-kit/rules/numbers";
import type { Lane } from "./lanes";
import {
  COLS,
  DT,
  depthOf,
  HOME,
  isRiver,
  isRoad,
  isUp,
  leftEdge,
  MID,
  makeLevel,
  ROWS,
  START,
} from "./lanes";

const CAUSES = ["car", "water", "swept", "time"] as const;
export type Cause = (typeof CAUSES)[number];

interface Place {
  row: number;
  px: number; // column: whole on land, fractional on the river
}

export type CrossingEvent =
  | { t: "hop"; dir: Direction }
  | { t: "home"; b: number; from: Place }
  | { t: "level"; lv: number; clean: boolean }
  | { t: "die"; cause: Cause }
  | { t: "win" }
  | { t: "over" };

/** A run: five levels with three lives. Times are in ticks. */
export interface Crossing extends Place {
  seeds: number[]; // one per level
  lv: number; // starts at 1
  lanes: Lane[]; // by row; the hedge and the verges have none
  tick: number; // since the level began; determines where everything in the lanes is
  cd: number; // time until the current hop ends
  from: Place | null; // where the last hop started
  time: number; // time left in this life
  reach: number; // the furthest row reached in this life
  dying: number; // time left in the pause after losing a life
  cause: Cause | null;
  lives: number;
  score: number;
  homes: number; // burrows filled during the run
  deaths: number;
  lvDeaths: number;
  filled: number[]; // by burrow: 0 or 1
  over: boolean;
  won: boolean;
  ev: CrossingEvent[]; // events since the last `drain`
}

const START_X = 5;
const BURROWS = [1, 3, 5, 7, 9]; // the columns that have one
const LEVELS = 5;
const LIVES = 3;
const HOP = 8; // ticks for a hop
const LIFE = 3600; // ticks before time is up
const DYING = 54; // ticks of pause after losing a life

const WAYS = new Map<string, [columns: number, rows: number]>([
  ["up", [0, -1]],
  ["down", [0, 1]],
  ["left", [-1, 0]],
  ["right", [1, 0]],
]);

const KEYS = [
  "lv",
  "tick",
  "row",
  "px",
  "cd",
  "time",
  "reach",
  "dying",
  "lives",
  "score",
  "homes",
  "deaths",
  "lvDeaths",
] as const;

const isSeed = (seed: unknown): seed is number => isNumber(seed);

const freshLife = () =>
  ({
    row: START,
    px: START_X,
    cd: 0,
    from: null,
    time: LIFE,
    reach: START,
    dying: 0,
    cause: null,
  }) satisfies Partial<Crossing>;

const freshLevel = (seeds: readonly number[], lv: number) =>
  ({
    lv,
    lanes: makeLevel(lv, seeds[lv - 1]),
    tick: 0,
    filled: BURROWS.map(() => 0),
    lvDeaths: 0,
    ...freshLife(),
  }) satisfies Partial<Crossing>;

export function CrossingEngineFactory() {
  const newGame = (random: () => number): Crossing =>
    fromSeeds(Array.from({ length: LEVELS }, () => drawSeed(random)));

  const fromSeeds = (seeds: readonly number[]): Crossing => ({
    seeds: seeds.slice(0, LEVELS),
    ...freshLevel(seeds, 1),
    lives: LIVES,
    score: 0,
    homes: 0,
    deaths: 0,
    over: false,
    won: false,
    ev: [],
  });

  function step(S: Crossing): void {
    if (S.over) return;
    S.tick++;
    if (S.dying > 0) {
      S.dying = Math.max(0, S.dying - 1);
      if (S.dying === 0) recover(S);
      return;
    }
    S.cd = Math.max(0, S.cd - 1);
    if (isRiver(S.row)) S.px += S.lanes[S.row].dir * S.lanes[S.row].v * DT;
    S.time = Math.max(0, S.time - 1);
    if (S.time === 0) die(S, "time");
    else check(S);
  }

  function recover(S: Crossing): void {
    if (S.lives > 0) {
      Object.assign(S, freshLife());
      return;
    }
    S.over = true;
    S.ev.push({ t: "over" });
  }

  const canHop = (S: Crossing): boolean => !S.over && S.dying <= 0 && S.cd <= 0;

  /** Hops, or returns false and changes nothing if that isn't possible. */
  function hop(S: Crossing, dir: Direction): boolean {
    const way = WAYS.get(dir);
    if (!way || !canHop(S)) return false;
    const row = S.row + way[1];
    if (row > START) return false;
    if (row <= HOME) return enter(S);
    const px = isRiver(row) ? S.px + way[0] : Math.floor(S.px + way[0] + 0.5);
    if (px < -0.001 || px > COLS - 1 + 0.001) return false;

    Object.assign(S, {
      from: { row: S.row, px: S.px },
      row,
      px,
      cd: HOP,
    } satisfies Partial<Crossing>);
    if (row < S.reach) {
      S.reach = row;
      S.score += 10;
    }
    S.ev.push({ t: "hop", dir });
    check(S);
    return true;
  }

  /** Hops into the empty burrow ahead. Burrows are too far apart for two to be within reach. */
  function enter(S: Crossing): boolean {
    const b = BURROWS.findIndex((column, i) => !S.filled[i] && Math.abs(column - S.px) <= 0.65);
    if (b < 0) return false;
    S.filled[b] = 1;
    S.homes++;
    S.score += 60 + 2 * Math.floor(S.time * DT);
    S.ev.push({ t: "home", b, from: { row: S.row, px: S.px } });
    if (S.filled.includes(0)) Object.assign(S, freshLife());
    else clearLevel(S, BURROWS[b]);
    return true;
  }

  function clearLevel(S: Crossing, column: number): void {
    S.score += 100 * S.lv;
    S.ev.push({ t: "level", lv: S.lv, clean: S.lvDeaths === 0 });
    if (S.lv < LEVELS) {
      Object.assign(S, freshLevel(S.seeds, S.lv + 1));
      return;
    }
    S.score += 200 * S.lives;
    Object.assign(S, {
      over: true,
      won: true,
      row: HOME,
      px: column,
      cd: 0,
    } satisfies Partial<Crossing>);
    S.ev.push({ t: "win" });
  }

  /** Only the central 70% of the hedgehog's cell can be hit. */
  function hitByTraffic({ lanes, row, px, tick }: Crossing): boolean {
    if (!isRoad(row)) return false;
    return lanes[row].objs.some((vehicle) => {
      const x = leftEdge(lanes[row], vehicle, tick);
      return x < px + 0.85 && x + vehicle.len > px + 0.15;
    });
  }

  function onPlatform({ lanes, row, px, tick }: Crossing): boolean {
    if (!isRiver(row)) return false;
    return lanes[row].objs.some((float) => {
      const x = leftEdge(lanes[row], float, tick);
      return x - 0.05 <= px + 0.5 && px + 0.5 <= x + float.len + 0.05 && isUp(float, tick);
    });
  }

  function check(S: Crossing): void {
    if (hitByTraffic(S)) die(S, "car");
    if (!isRiver(S.row)) return;
    if (S.px + 0.5 < 0 || S.px + 0.5 > COLS) die(S, "swept");
    else if (!onPlatform(S)) die(S, "water");
  }

  function die(S: Crossing, cause: Cause): void {
    S.lives--;
    S.deaths++;
    S.lvDeaths++;
    S.dying = DYING;
    S.cause = cause;
    S.ev.push({ t: "die", cause });
  }

  /** What is in a row at the moment. */
  function objects({ lanes, tick }: Crossing, row: number) {
    const lane: Lane | undefined = lanes[row];
    if (!lane) return [];
    return lane.objs.map((thing) => ({
      x: leftEdge(lane, thing, tick),
      len: thing.len,
      depth: depthOf(thing, tick),
      up: isUp(thing, tick),
    }));
  }

  const snapshot = (S: Crossing) => ({
    seeds: S.seeds.slice(),
    filled: S.filled.slice(),
    cause: S.cause,
    over: S.over,
    won: S.won,
    ...pickNumbers(S, KEYS),
  });

  function restore(saved: unknown): Crossing | null {
    const numbers = readNumbers(saved, KEYS);
    if (!numbers) return null;
    const { seeds, filled, cause, over, won } = saved as Record<string, unknown>;
    const { lv, row, lives } = numbers;
    if (!isList(seeds, isSeed) || seeds.length !== LEVELS) return null;
    if (!Array.isArray(filled) || filled.length !== BURROWS.length) return null;
    if (!isWhole(lv, 1, LEVELS) || !isWhole(row, 0, START) || !isWhole(lives, 0, LIVES)) {
      return null;
    }
    return {
      seeds: seeds.slice(),
      ...freshLevel(seeds, lv),
      ...numbers,
      filled: filled.map((burrow) => (burrow ? 1 : 0)),
      cause: CAUSES.find((known) => known === cause) ?? null,
      over: Boolean(over),
      won: Boolean(won),
      ev: [],
    };
  }

  const clone = (S: Crossing): Crossing => ({
    ...S,
    filled: S.filled.slice(),
    from: S.from && { ...S.from },
    ev: [],
  });

  return {
    COLS,
    ROWS,
    DT,
    HOME,
    MID,
    START,
    START_X,
    BURROWS,
    LEVELS,
    LIVES,
    HOP,
    LIFE,
    DYING,
    newGame,
    fromSeeds,
    makeLevel,
    step,
    hop,
    canHop,
    drain,
    objects,
    snapshot,
    restore,
    clone,
    isRiver,
    isRoad,
    onPlatform,
    hitByTraffic,
  };
}

export type CrossingEngine = ReturnType<typeof CrossingEngineFactory>;
