import type { CueLibrary } from "../../../cue/cue";
import type { Ball, Point, Shot, Table } from "../../../cue/records";
import { lowestValueFor, rollOut } from "./library";
import { angleTo, distance, nearestFirst, sortedBy } from "./points";
import { ball, type PoolFrame } from "./pool-frame";

/** A way to pot a ball. The ghost point (gx, gy) is where the cue ball is when it hits the ball. */
interface Line {
  id: number;
  pocket: number;
  angle: number;
  cos: number; // of the cut angle
  d1: number; // distance from the cue ball to the ghost point
  d2: number; // distance from the ball to the pocket
  gx: number;
  gy: number;
  ux: number; // unit direction from the ball to the pocket
  uy: number;
  prio: number; // how promising the pot is, 0 to 1
}

export type PotOption = Line & Shot;

/** Which pots are possible on a table. */
export interface Tolerance {
  middle: number; // the lowest |uy| of a pot into a middle pocket
  thinnest: number; // the lowest cosine of a cut angle
  reach: number; // the total of `d1` and `d2` that halves a pot's `prio`
}

/** Finds the pots on a table by geometry alone. */
export function makePotting(Cue: CueLibrary, T: Table, { middle, thinnest, reach }: Tolerance) {
  const rollDist = (speed: number) => rollOut(T, speed);
  const speedFor = (way: number) => lowestValueFor(rollDist, way, 1.5 * T.maxSpeed, 24);

  const ballsOf = (F: PoolFrame, ids: number[]) => ids.flatMap((id) => ball(F, id) ?? []);

  function lineOf(F: PoolFrame, from: Point, target: Ball, pocket: number): Line | null {
    const { id, x, y } = target;
    const hole = T.pockets[pocket];
    const d2 = distance(target, hole);
    if (d2 < 1e-6) return null;
    const ux = (hole.x - x) / d2;
    const uy = (hole.y - y) / d2;
    if (pocket >= 4 && Math.abs(uy) < middle) return null;
    const ghost = { x: x - 2 * T.r * ux, y: y - 2 * T.r * uy };
    const d1 = distance(from, ghost);
    if (d1 < 1e-6) return null;
    const cos = ((ghost.x - from.x) * ux + (ghost.y - from.y) * uy) / d1;
    if (cos < thinnest) return null;
    const there = Cue.clear(T, F.balls, from.x, from.y, ghost.x, ghost.y, 0, id) ? 1 : 0.1;
    const down = Cue.clear(T, F.balls, x, y, hole.x, hole.y, id) ? 1 : 0.1;
    const prio = (cos * cos * there * down) / (1 + (d1 + d2) / reach);
    const angle = angleTo(from, ghost);
    return { id, pocket, angle, cos, d1, d2, gx: ghost.x, gy: ghost.y, ux, uy, prio };
  }

  /** Returns all possible pots, the most promising first. */
  function lines(F: PoolFrame, from: Point, ids: number[]): Line[] {
    const found: Line[] = [];
    for (const target of ballsOf(F, ids)) {
      for (let pocket = 0; pocket < T.pockets.length; pocket++) {
        const line = lineOf(F, from, target, pocket);
        if (line) found.push(line);
      }
    }
    return sortedBy(found, ({ prio }) => -prio);
  }

  /** The power that carries the ball a little past the pocket's centre. */
  function powerOf({ cos, d1, d2 }: Line): number {
    const atContact = speedFor(d2 + 6) / ((cos * (1 + T.ball)) / 2);
    const atStart = speedFor(rollDist(atContact) + d1);
    return Math.max(0.05, Math.min(1, (atStart - 15) / (T.maxSpeed - 15)));
  }

  const pots = (F: PoolFrame, x: number, y: number, ids: number[]): PotOption[] =>
    lines(F, { x, y }, ids).map((line) => ({ ...line, power: powerOf(line) }));

  /** How good the best pot of these balls is, 0 to 1; 1 if the cue ball is off the table. */
  function quality(F: PoolFrame, ids: number[]): number {
    const cue = ball(F, 0);
    if (!cue?.inPlay) return 1;
    return Math.min(1, 1.4 * (lines(F, cue, ids)[0]?.prio ?? 0));
  }

  /** The angle to start aiming from: at a decent pot, else at the nearest of these balls. */
  function aimAt(F: PoolFrame, ids: number[]): number {
    const cue = ball(F, 0);
    if (!cue || ids.length === 0) return 0;
    const [best] = lines(F, cue, ids);
    return best?.prio > 0.05 ? best.angle : angleTo(cue, nearestFirst(ballsOf(F, ids), cue)[0]);
  }

  /**
   * Places for the cue ball in hand from which these pots are straight: at the distances `backs`
   * behind their ghost points.
   */
  function spotsBehind(
    F: PoolFrame,
    options: PotOption[],
    backs: number[],
    isLegal: (spot: Point) => boolean,
  ): Point[] {
    return options.flatMap(({ id, gx, gy, ux, uy }) =>
      backs
        .map((back) => ({ x: gx - ux * back, y: gy - uy * back }))
        .filter((spot) => isLegal(spot) && Cue.clear(T, F.balls, spot.x, spot.y, gx, gy, 0, id)),
    );
  }

  return { rollDist, speedFor, ballsOf, pots, quality, aimAt, spotsBehind };
}

export type Potting = ReturnType<typeof makePotting>;
