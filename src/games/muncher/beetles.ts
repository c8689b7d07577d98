import type { Level } from "../../game-kit/rules/levels";
import type { Maze, Tile } from "./maze";
import { advance, ahead, DIRS, indexOf, LEFT, opposite, RIGHT, reverse, UP, walk } from "./maze";
import { type Beetle, DT, draw, KINDS, LEVELS, type MuncherRun, stepsOf } from "./run";

/** The patrolling beetle visits these in turn. */
export const CORNERS: readonly Tile[] = [
  { x: 1, y: 1 },
  { x: 17, y: 1 },
  { x: 17, y: 19 },
  { x: 1, y: 19 },
];

const REST_STEPS = 60; // in the den, after being caught

/** The four beetles at the start of a life: one outside the gate, three in the den. */
export function freshBeetles({ exit, den }: Maze, level: Level): Beetle[] {
  return [exit, den[1], den[0], den[2]].map((tile, i) => {
    const wait = stepsOf(LEVELS[level].out[i]);
    const st = i === 0 && wait === 0 ? "out" : "home";
    return { kind: KINDS[i], i, ...tile, d: LEFT, t: 0, st, fr: false, wait, k: 2 };
  });
}

/** Frightens a beetle that is out of the den and turns it round. */
export function frighten(M: Maze, beetle: Beetle): void {
  if (beetle.st !== "out") return;
  beetle.fr = true;
  if (beetle.t > 0) reverse(beetle);
  else if (walk(M, beetle.x, beetle.y, opposite(beetle.d))) beetle.d = opposite(beetle.d);
}

export function moveBeetle(S: MuncherRun, beetle: Beetle): void {
  const { exit, den } = S.M;
  if (beetle.st === "home") {
    if (beetle.wait > 0) {
      beetle.wait--;
      return;
    }
    Object.assign(beetle, exit, {
      t: 0,
      d: beetle.i % 2 ? RIGHT : LEFT,
      st: "out",
      fr: false,
    } satisfies Partial<Beetle>);
  }
  if (!advance(beetle, speedOf(S, beetle) * DT)) return;
  if (beetle.st === "eyes" && beetle.x === exit.x && beetle.y === exit.y) {
    Object.assign(beetle, den[1], {
      t: 0,
      d: UP,
      st: "home",
      wait: REST_STEPS,
    } satisfies Partial<Beetle>);
  } else beetle.d = choose(S, beetle);
}

/** A beetle's speed in tiles per second. */
export function speedOf({ level, stage }: MuncherRun, beetle: Beetle): number {
  const pace = LEVELS[level];
  if (beetle.st === "eyes") return pace.eyes;
  return beetle.fr ? pace.fr : pace.bug * (1 + 0.025 * stage);
}

/** The direction in which a beetle leaves a tile. Only a caught one turns back of its own accord. */
function choose(S: MuncherRun, beetle: Beetle): number {
  const { x, y } = beetle;
  const back = opposite(beetle.d);
  const isCaught = beetle.st === "eyes";
  const ways = [0, 1, 2, 3].filter((d) => (isCaught || d !== back) && walk(S.M, x, y, d));
  if (ways.length === 0) return back;

  /** The direction whose next tile costs least; the first of them on a tie. */
  const cheapest = (cost: (tile: Tile) => number) =>
    ways.reduce((best, d) => (cost(ahead(x, y, d)) < cost(ahead(x, y, best)) ? d : best));

  if (isCaught) return cheapest((tile) => S.M.home[indexOf(tile)]);
  if (beetle.kind === "patrol") {
    const corner = CORNERS[beetle.k];
    if (Math.abs(corner.x - x) + Math.abs(corner.y - y) <= 3) beetle.k = (beetle.k + 1) % 4;
  }
  const aim = beetle.fr ? null : target(S, beetle);
  if (!aim) return ways[Math.floor(draw(S) * ways.length)];
  return cheapest((tile) => (tile.x - aim.x) ** 2 + (tile.y - aim.y) ** 2);
}

/** The tile a beetle is heading for, maybe outside the maze; null for one that moves at random. */
export function target({ p }: MuncherRun, { kind, k }: Beetle): Tile | null {
  if (kind === "direct") return { x: p.x, y: p.y };
  if (kind === "ambush") return { x: p.x + 4 * DIRS[p.face][0], y: p.y + 4 * DIRS[p.face][1] };
  return kind === "patrol" ? CORNERS[k] : null;
}
