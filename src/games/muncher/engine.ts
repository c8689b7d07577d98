/*
 * Runs the rules of the game in fixed steps on a run that the caller holds; the functions keep no
 * state between calls. step either counts down a pause or plays, where the muncher moves first and
 * the beetles after it. What happens is pushed to S.ev for the caller to drain. snapshot and
 * restore carry a run over without its positions.
 */
import { withDraws } from "../../core/random";
import { isWhole } from "../../game-kit/rules/checks";
import { drain } from "../../game-kit/rules/events";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import { pickNumbers, readNumbers } from "../../game-kit/rules/numbers";
import { CORNERS, freshBeetles, frighten, moveBeetle, target } from "./beetles";
import {
  advance,
  ahead,
  cell,
  DIRS,
  H,
  indexOf,
  LEFT,
  MAZE_NUMBERS,
  type Maze,
  mazeOf,
  NAMES,
  opposite,
  pos,
  reverse,
  W,
  walk,
  walkable,
} from "./maze";
import { type Beetle, DT, draw, KINDS, LEVELS, type MuncherRun, stepsOf } from "./run";

const LIVES = 3;
const STAGES = 5;
// Pauses, in steps: before a life, while the muncher falls, and after a maze.
const READY = 108;
const DYING = 84;
const CLEAR = 96;

const FOOD_SIGNS = " .o"; // a tile's sign in the maze, indexed by its value in `food`
const BERRY = 2;

/**
 * stageDeaths is among these so that a maze finished after a restore still counts earlier deaths
 * in it.
 */
const SAVED_NUMBERS = [
  "seed",
  "rs",
  "lives",
  "score",
  "stage",
  "cleared",
  "deaths",
  "bugs",
  "stageDeaths",
] as const;

/**
 * Assigned over a run after a fall. It leaves out food, score and stageDeaths, which therefore
 * survive. A direction of -1 means standing still, and a want of -1 means no request.
 */
const freshLife = (M: Maze, level: Level) => ({
  p: { ...M.start, d: -1, t: 0, face: LEFT },
  want: -1,
  fright: 0,
  chain: 0,
  ready: READY,
  dying: 0,
  clear: 0,
  ch: freshBeetles(M, level),
});

export function MuncherEngineFactory() {
  function freshStage(order: readonly number[], stage: number, level: Level) {
    const M = mazeOf(order[stage]);
    // Seeds become 1 and berries 2. A hedge isn't found, and its -1 is raised to 0.
    const food = [...M.rows.join("")].map((sign) => Math.max(0, FOOD_SIGNS.indexOf(sign)));
    return { stage, M, food, left: M.seeds, stageDeaths: 0, ...freshLife(M, level) };
  }

  function newGame(anySeed: number, anyLevel?: string): MuncherRun {
    const seed = anySeed >>> 0;
    const level = readLevel(anyLevel);
    // The shuffle advances this generator, and the run goes on from where it stopped. Storing the
    // bare seed as rs would repeat the same draws during play.
    const generator = { rs: seed };
    const order = withDraws(() => draw(generator)).shuffle(MAZE_NUMBERS);
    return {
      seed,
      rs: generator.rs,
      level,
      order,
      ...freshStage(order, 0, level),
      lives: LIVES,
      score: 0,
      cleared: 0,
      deaths: 0,
      bugs: 0,
      over: false,
      won: false,
      ev: [],
      tick: 0,
    };
  }

  /** Requests a direction, by number or name. The muncher turns as soon as the way there is open. */
  function setWant(S: MuncherRun, direction: number | string): boolean {
    // An unknown direction leaves the earlier request in place. A request also stays after the
    // turn, until another replaces it.
    const d = NAMES.findIndex((name, number) => name === direction || number === direction);
    if (d >= 0) S.want = d;
    return d >= 0;
  }

  function step(S: MuncherRun): void {
    if (S.over) return;
    S.tick++;
    // The pauses exclude one another, and nothing moves during them, though tick goes on counting.
    if (S.dying > 0) {
      if (--S.dying === 0) afterFall(S);
    } else if (S.clear > 0) {
      if (--S.clear === 0) afterMaze(S);
    } else if (S.ready > 0) S.ready--;
    else play(S);
  }

  function afterFall(S: MuncherRun): void {
    if (S.lives > 0) {
      Object.assign(S, freshLife(S.M, S.level));
      return;
    }
    S.over = true;
    S.ev.push({ t: "over" });
  }

  function afterMaze(S: MuncherRun): void {
    // Stages count from 0, so the maze after stage 4 doesn't exist and the run is won.
    if (S.stage + 1 < STAGES) {
      Object.assign(S, freshStage(S.order, S.stage + 1, S.level));
      S.ev.push({ t: "stage", stage: S.stage });
      return;
    }
    S.score += 300 * S.lives;
    S.over = true;
    S.won = true;
    S.ev.push({ t: "win" });
  }

  /** Checks for collisions twice, or the muncher and a beetle could pass through each other. */
  function play(S: MuncherRun): void {
    moveMuncher(S);
    // Clearing the maze comes before the collision check, so a beetle on the last seed's tile
    // can't take a life.
    if (S.left === 0 || collide(S)) return;
    if (S.fright > 0 && --S.fright === 0) {
      S.chain = 0;
      calm(S);
    }
    for (const beetle of S.ch) moveBeetle(S, beetle);
    collide(S);
  }

  function moveMuncher(S: MuncherRun): void {
    const { p } = S;
    // Between tiles only turning back is possible; other requests wait for a centre.
    if (p.d >= 0 && p.t > 0 && S.want === opposite(p.d)) {
      reverse(p);
      p.face = p.d;
    }
    if (p.t === 0) turn(S);
    if (p.d < 0 || !advance(p, LEVELS[S.level].me * DT)) return;
    eat(S);
    if (S.left > 0) turn(S);
    // Drops any distance left over, so that a stopped muncher stands exactly on the centre.
    if (S.left === 0 || p.d < 0) p.t = 0;
  }

  function turn({ M, p, want }: MuncherRun): void {
    // The request goes first, then the present direction, and with both blocked the muncher stops.
    // face is kept, since figures and the ambushing beetle need a direction even then.
    if (want >= 0 && walk(M, p.x, p.y, want)) {
      p.d = want;
      p.face = want;
    } else if (p.d >= 0 && !walk(M, p.x, p.y, p.d)) p.d = -1;
  }

  function eat(S: MuncherRun): void {
    const food = S.food[indexOf(S.p)];
    if (!food) return;
    S.food[indexOf(S.p)] = 0;
    S.left--;
    S.score += food === BERRY ? 50 : 10;
    S.ev.push({ t: food === BERRY ? "berry" : "seed" });
    if (food === BERRY) {
      // A new berry restarts the time instead of adding to it, and the next beetle is worth 200
      // again.
      S.fright = stepsOf(LEVELS[S.level].frS);
      S.chain = 0;
      for (const beetle of S.ch) frighten(S.M, beetle);
    }
    if (S.left > 0) return;
    S.score += 500;
    S.cleared++;
    S.clear = CLEAR;
    // If the last food was a berry, this also undoes the fright it has just caused.
    calm(S);
    S.ev.push({ t: "clear", stage: S.stage, clean: S.stageDeaths === 0 });
  }

  function calm(S: MuncherRun): void {
    S.fright = 0;
    for (const beetle of S.ch) beetle.fr = false;
  }

  /** Handles collisions of the muncher with beetles. Returns true if it is caught. */
  function collide(S: MuncherRun): boolean {
    const muncher = pos(S.p);
    for (const beetle of S.ch) {
      if (beetle.st !== "out") continue;
      const { x, y } = pos(beetle);
      // The tunnel joins the sides, so the shorter way round counts: in a maze 19 wide, x of 0 and
      // 18 are 1 apart, not 18.
      const across = Math.abs(x - muncher.x);
      if (Math.min(across, W - across) + Math.abs(y - muncher.y) >= 0.6) continue;
      if (!beetle.fr) {
        die(S, beetle);
        return true;
      }
      // The loop goes on after this, so several frightened beetles can be caught in one step.
      sendHome(S, beetle);
    }
    return false;
  }

  function sendHome(S: MuncherRun, beetle: Beetle): void {
    beetle.st = "eyes";
    beetle.fr = false;
    S.chain++;
    S.bugs++;
    // The chain has already been raised, so the four beetles give 200, 400, 800 and 1600.
    const pts = 100 * 2 ** S.chain;
    S.score += pts;
    S.ev.push({ t: "bug", pts, ...pos(beetle), kind: beetle.kind });
    if (S.chain === KINDS.length) S.ev.push({ t: "feast" });
  }

  function die(S: MuncherRun, by: Beetle): void {
    S.lives--;
    S.deaths++;
    S.stageDeaths++;
    S.dying = DYING;
    calm(S);
    S.ev.push({ t: "die", by: by.kind });
  }

  /** Positions are not saved: a restored run starts a new life in its maze. */
  const snapshot = (S: MuncherRun) => ({
    level: S.level,
    order: S.order.slice(),
    food: S.food.join(""),
    ...pickNumbers(S, SAVED_NUMBERS),
  });

  // With the length fixed, asking for every maze number also rules out repeats: 0, 1, 2, 3, 3
  // fails for want of 4.
  const isOrder = (order: unknown): order is number[] =>
    Array.isArray(order) && order.length === STAGES && MAZE_NUMBERS.every((i) => order.includes(i));

  function restore(saved: unknown): MuncherRun | null {
    const numbers = readNumbers(saved, SAVED_NUMBERS);
    if (!numbers) return null;
    const { level: anyLevel, order, food: digits } = saved as Record<string, unknown>;
    const { stage, lives } = numbers;
    const level = readLevel(anyLevel);
    // Comparing with what readLevel gives back refuses an unknown level instead of replacing it.
    if (level !== anyLevel || !isOrder(order)) return null;
    if (!isWhole(stage, 0, STAGES - 1) || !isWhole(lives, 1, LIVES)) return null;
    if (typeof digits !== "string" || !/^[012]+$/.test(digits) || digits.length !== W * H) {
      return null;
    }

    const fresh = freshStage(order, stage, level);
    const food = [...digits].map(Number);
    const left = food.filter(Boolean).length;
    // Only eating the last food clears a maze, so a run with none left could never go on, nor
    // could one with food out of reach be finished.
    if (left === 0 || food.some((held, tile) => held && fresh.M.home[tile] < 0)) return null;
    // The order matters: the saved numbers must override the fresh stage's zero in stageDeaths,
    // and the saved food its full maze.
    return {
      level,
      order: order.slice(),
      ...fresh,
      ...numbers,
      food,
      left,
      over: false,
      won: false,
      ev: [],
      tick: 0,
    };
  }

  return {
    W,
    H,
    DT,
    LIVES,
    STAGES,
    READY,
    DYING,
    CLEAR,
    DIRS,
    NAMES,
    KINDS,
    CORNERS,
    LEVELS,
    newGame,
    step,
    setWant,
    drain,
    snapshot,
    restore,
    cell,
    walkable,
    ahead,
    walk,
    pos,
    target,
    get MAZES(): Maze[] {
      return MAZE_NUMBERS.map(mazeOf);
    },
  };
}

export type MuncherEngine = ReturnType<typeof MuncherEngineFactory>;
