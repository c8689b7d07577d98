import {
  drawWind,
  flyStep,
  launched,
  type Missile,
  type Path,
} from "../../game-kit/rules/ballistics";
import type { Random } from "../../game-kit/rules/draws";
import { build, dig, type Ground, groundY, H, heightAt, W } from "./ground";
import { ARMS, type Arm, hand, left, type Match, TH, TW, tankY, WIND } from "./match";

const SPEED = 4.4; // per point of power
const MAX_STEPS = 700;
const MARGIN = 40; // on either side of the field: the wind may blow a shell back from there
const OWN_STEPS = 11; // during which a shell passes through the tank that fired it
const LONGEST_ROLL = 220;

export interface Blast {
  x: number;
  y: number;
  r: number;
  arm: Arm;
  dmg: number[]; // to each seat
}

/** The complete course of a shot. */
export interface Sim {
  paths: Path[];
  blasts: Blast[];
  h: Ground; // the ground after the shot
}

/** The seat of the tank at a point; -1 for none. */
function tankAt(M: Match, x: number, y: number): number {
  for (let seat = 0; seat < 2; seat++) {
    if (Math.abs(x - M.tanks[seat].x) > TW / 2) continue;
    const base = tankY(M, seat);
    if (y >= base - TH - 4 && y <= base + 2) return seat;
  }
  return -1;
}

/** The distance of a point from the centre of a tank. */
export function fromTank(M: Match, seat: number, x: number, y: number): number {
  const dx = x - M.tanks[seat].x;
  const dy = y - (tankY(M, seat) - TH / 2);
  return Math.sqrt(dx * dx + dy * dy);
}

function hurt(M: Match, arm: Arm, x: number, y: number): number[] {
  const reach = ARMS[arm].r + TW / 2;
  return [0, 1].map((seat) =>
    Math.round(ARMS[arm].dmg * Math.max(0, 1 - fromTank(M, seat, x, y) / reach)),
  );
}

/** Flies a shell to its end. `h` is the ground, with the craters that this shot has already made. */
function fly(M: Match, h: Ground, seat: number, shell: Missile, path: Path) {
  for (let step = 0; step < MAX_STEPS; step++) {
    flyStep(shell, M.wind);
    const { x, y } = shell;
    path.push([x, y]);
    if (x < -MARGIN || x > W + MARGIN || y > H) break;
    if (y < 0) continue;
    const struck = tankAt(M, x, y);
    if (struck >= 0 && (struck !== seat || step >= OWN_STEPS)) return "tank";
    if (x >= 0 && x <= W && y >= groundY(h, x)) return "ground";
  }
  return "out";
}

/** Rolls on from the end of a path: downhill, or in the firing direction on level ground. */
function roll(M: Match, h: Ground, path: Path, firedWay: number): void {
  let [x] = path[path.length - 1];
  const column = Math.round(x);
  const way = Math.sign(heightAt(h, column - 1) - heightAt(h, column + 1)) || firedWay;
  for (let step = 0; step < LONGEST_ROLL; step++) {
    const next = x + way;
    if (next < 1 || next > W - 1 || heightAt(h, next) > heightAt(h, x) + 1) return;
    x = next;
    path.push([x, groundY(h, x)]);
    if (tankAt(M, x, groundY(h, x) - 3) >= 0) return;
  }
}

/** Simulates a shot without changing the match. */
export function simulate(M: Match, seat: number, arm: Arm, angle: number, power: number): Sim {
  const sim: Sim = { paths: [], blasts: [], h: M.h.slice() };
  const { r } = ARMS[arm];
  for (const degrees of arm === "triple" ? [angle - 5, angle, angle + 5] : [angle]) {
    const shell = launched(hand(M, seat), seat, degrees, power * SPEED);
    const firedWay = shell.vx >= 0 ? 1 : -1;
    const path: Path = [[shell.x, shell.y]];
    const end = fly(M, sim.h, seat, shell, path);
    sim.paths.push(path);
    if (end === "out") continue;
    if (arm === "roller" && end === "ground") roll(M, sim.h, path, firedWay);
    const [x, y] = path[path.length - 1];
    (arm === "dirt" ? build : dig)(sim.h, x, y, r);
    sim.blasts.push({ x, y, r, arm, dmg: hurt(M, arm, x, y) });
  }
  return sim;
}

export const damageTo = ({ blasts }: Sim, seat: number): number =>
  blasts.reduce((sum, { dmg }) => sum + dmg[seat], 0);

/** Applies a shot to the match and draws the next wind; returns null if the seat can't fire it. */
export function fire(
  M: Match,
  seat: number,
  arm: Arm,
  angle: number,
  power: number,
  shown: Sim | null,
  random: Random,
) {
  if (left(M, seat, arm) <= 0) return null;
  const sim = shown ?? simulate(M, seat, arm, angle, power);
  const dealt = damageTo(sim, 1 - seat);
  M.h = sim.h;
  M.score[seat] += dealt;
  M.score[1 - seat] += damageTo(sim, seat);
  M.shots[seat]--;
  if (arm !== "shell") M.ammo[seat][arm]--;
  M.last[seat] = { angle, power };
  M.n++;
  M.turn = 1 - seat;
  M.wind = drawWind(random, WIND);
  return { sim, dealt };
}
