import { withDraws } from "../../core/random";
import { oneOf } from "../../game-kit/rules/checks";
import { type Random, seeded } from "../../game-kit/rules/draws";
import { type Level, nextPiece, QUEUE, SPEED_NAMES, SPEEDS } from "./level";
import { COLS, DIRS, NN, nb } from "./pieces";

const ATTEMPTS = 80;
/** From this attempt on, only half as many rocks are placed. */
const FEWER_ROCKS_FROM = 50;
const ROCK_DRAWS = 200;
/** Every level has room for a pipe that is this many cells longer than the goal. */
const SPARE_CELLS = 4;

export function params(number: number, speed: string) {
  const climbed = Math.max(0, number - 1);
  // whole numbers keep halves exact, so that they are always rounded up
  const tenfold = Math.round(10 * SPEEDS[oneOf(SPEED_NAMES, speed, "normal")]);
  const scaled = (units: number) => Math.round((units * tenfold) / 10);
  return {
    goal: Math.min(28, 8 + 2 * climbed),
    cd: scaled(Math.max(120, 260 - 15 * climbed)) / 10,
    cellT: scaled(Math.max(100, 300 - 18 * climbed)) / 100,
    rocks: Math.min(10, climbed),
  };
}

/**
 * A path of `length` free cells from `start` that never crosses itself, or null if none is found
 * within the budget. Uses random numbers to shuffle the four directions at every cell that it
 * continues from.
 */
export function findPath(
  rock: boolean[],
  src: number,
  start: number,
  length: number,
  random: Random,
  limit?: number,
): number[] | null {
  const { shuffle } = withDraws(random);
  const taken = rock.map((isRock, cell) => isRock || cell === src);
  const walk: number[] = [];
  let budget = limit || 6000;

  function visit(cell: number): boolean {
    if (cell < 0 || taken[cell]) return false;
    walk.push(cell);
    taken[cell] = true;
    if (walk.length >= length) return true;
    if (--budget >= 0 && shuffle(DIRS).some((side) => visit(nb(cell, side)))) return true;
    walk.pop();
    taken[cell] = false;
    return false;
  }

  return visit(start) ? walk : null;
}

/**
 * A random board, or null if no path for the pipe is found. The order of the random numbers is fixed:
 * the source's row, column and outlet, then the rocks, then the path.
 */
function tryBoard(rocks: number, goal: number, random: Random) {
  const draw = withDraws(random);
  const src = draw.range(1, 6) * COLS + draw.range(1, 6);
  const srcDir = draw.pick(DIRS);
  const outlet = nb(src, srcDir);
  const rock: boolean[] = new Array(NN).fill(false);
  for (let draws = 0, laid = 0; laid < rocks && draws < ROCK_DRAWS; draws++) {
    const cell = draw.int(NN);
    if (cell === src || cell === outlet || rock[cell]) continue;
    rock[cell] = true;
    laid++;
  }
  return findPath(rock, src, outlet, goal + SPARE_CELLS, random) && { rock, src, srcDir };
}

/** Builds a level that can be won, or returns null if the seed has none. `base` is the score so far. */
export function level(number: number, seed: number, speed: string, base = 0): Level | null {
  const { goal, cd, cellT, rocks } = params(number, speed);
  const random = seeded(seed);
  for (let attempt = 0; attempt < ATTEMPTS; attempt++) {
    const board = tryBoard(attempt < FEWER_ROCKS_FROM ? rocks : rocks >> 1, goal, random);
    if (!board) continue;
    const built: Level = {
      v: 1,
      level: number,
      seed: seed | 0,
      speed: oneOf(SPEED_NAMES, speed, "normal"),
      goal,
      cd,
      cd0: cd,
      cellT,
      grid: board.rock.map(() => ""),
      ...board,
      segs: board.rock.map(() => []),
      qs: seed ^ 0x5bd1e995,
      queue: [],
      busy: 0,
      hurry: false,
      head: null,
      filled: 0,
      score: Math.max(0, Math.trunc(base)),
      crosses: 0,
      replaced: 0,
      placed: 0,
      over: false,
      passed: false,
      spill: null,
      t: 0,
      ev: [],
    };
    while (built.queue.length < QUEUE) built.queue.push(nextPiece(built));
    return built;
  }
  return null;
}
