import type { Point, Shot } from "../../../cue/records";
import { gauss } from "../draws";
import { sortedBy } from "./points";
import type { PoolFrame } from "./pool-frame";
import type { Potting } from "./pool-pots";

/** A shot, and where to put the cue ball first; null plays it from where it lies. */
export interface PlannedShot extends Shot {
  place: Point | null;
}

/** How well a bot plays on a pool table. */
export interface PoolLevel {
  cands: number; // the most candidates that come from pots
  rand: number; // candidates at random
  noiseA: number; // spread of the angle, radians
  noiseP: number; // of the power, as a share
  verify: number; // so many of the best are tried again, slightly off
  pick: number; // the choice is drawn from so many of the best
  position: boolean; // minds its own next pot
  safety: boolean; // minds the pot that it leaves
}

/** A search in slices. The frame must stay as it is meanwhile. */
export interface Planner {
  total: number; // shots to be tried
  /** Does so many units of work, each a whole shot at most; true when the choice is made. */
  step(units: number): boolean;
  result(): PlannedShot | null;
}

/** The best pots from each spot, each followed by a firmer twin. */
export function potShots(
  { pots }: Potting,
  F: PoolFrame,
  ids: number[],
  spots: (Point | null)[],
  level: PoolLevel,
): PlannedShot[] {
  const each = Math.max(4, Math.ceil(level.cands / spots.length));
  const fromSpot = (place: Point | null) => {
    const { x, y } = place ?? F.balls[0];
    return pots(F, x, y, ids)
      .slice(0, each)
      .flatMap(({ angle, power }) => [
        { place, angle, power },
        { place, angle, power: Math.min(1, 1.35 * power + 0.05) },
      ]);
  };
  return spots.flatMap(fromSpot).slice(0, level.cands);
}

export const randomShots = (place: Point | null, level: PoolLevel, random: () => number) =>
  Array.from({ length: level.rand }, () => ({
    place,
    angle: random() * 2 * Math.PI,
    power: 0.2 + random() * 0.45,
  }));

/** The frame as it stands for a shot: a copy with the cue ball placed, where the shot asks for it. */
export function setUp<Frame extends PoolFrame>(
  F: Frame,
  { place }: PlannedShot,
  placeCue: (F: Frame, x: number, y: number) => boolean,
): Frame {
  if (!place) return F;
  const placed = { ...F, balls: F.balls.map((ball) => ({ ...ball })) };
  placeCue(placed, place.x, place.y);
  return placed;
}

/** Scores every candidate, tries the best ones again, and plays one with the level's unsteady hand. */
export function makePlanner(
  candidates: PlannedShot[],
  score: (shot: PlannedShot) => number,
  level: PoolLevel,
  random: () => number,
): Planner {
  let chosen: PlannedShot | null = null;
  const work = search();

  function* search() {
    const scored: { shot: PlannedShot; value: number }[] = [];
    for (const shot of candidates) {
      scored.push({ shot, value: score(shot) });
      yield;
    }
    const bestFirst = (list: typeof scored) => sortedBy(list, ({ value }) => -value);
    const kept = bestFirst(scored).slice(0, Math.max(level.verify, level.pick, 1));
    yield;

    if (level.verify > 0) {
      // a shot that works only when it is hit perfectly loses to a safer one
      for (const entry of kept) {
        for (const off of [-1.2, 1.2]) {
          entry.value += score({ ...entry.shot, angle: entry.shot.angle + off * level.noiseA });
          yield;
        }
      }
      yield;
    }

    const drawn = level.pick > 1 ? Math.floor(random() * Math.min(level.pick, kept.length)) : 0;
    const { place, angle, power } = bestFirst(kept)[drawn].shot;
    chosen = {
      place,
      angle: angle + gauss(random) * level.noiseA,
      power: Math.max(0.05, Math.min(1, power * (1 + gauss(random) * level.noiseP))),
    };
  }

  return {
    total: candidates.length + 2 * level.verify,
    step(units) {
      for (let i = 0; i < units && !chosen; i++) work.next();
      return chosen !== null;
    },
    result: () => chosen,
  };
}

/** Lets a planner work until it has chosen. */
export function thinkThrough(planner: Planner): PlannedShot {
  for (;;) {
    planner.step(50);
    const shot = planner.result();
    if (shot) return shot;
  }
}
