import type { Point, Shot } from "../../../cue/records";
import { gauss } from "../draws";
import { sortedBy } from "./points";
import type { PoolFrame } from "./pool-frame";
import type { Potting } from "./pool-pots";

/** A shot, and where to place the cue ball first; null to play it from where it is. */
export interface PlannedShot extends Shot {
  place: Point | null;
}

/** How well a bot plays on a pool table. */
export interface PoolLevel {
  cands: number; // maximum number of candidates from pots
  rand: number; // number of random candidates
  noiseA: number; // spread of the angle, radians
  noiseP: number; // spread of the power, as a fraction
  verify: number; // how many of the best are tried again, slightly off
  pick: number; // how many of the best the choice is drawn from
  position: boolean; // considers its own next pot
  safety: boolean; // considers the pot that it leaves to the rival
}

/** A search in slices. The frame must not change until it has finished. */
export interface Planner {
  total: number; // shots to try
  /**
   * Does `units` pieces of work, each at most one whole shot. Returns true once a shot is chosen.
   */
  step(units: number): boolean;
  result(): PlannedShot | null;
}

/** The best pots from each spot, each followed by the same shot played harder. */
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

/** Returns the frame to play a shot on: a copy with the cue ball in place, if the shot moves it. */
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

/**
 * Scores every candidate, tries the best ones again, and chooses one, with the random error of the
 * level.
 */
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

/** Runs a planner until it has chosen. */
export function thinkThrough(planner: Planner): PlannedShot {
  for (;;) {
    planner.step(50);
    const shot = planner.result();
    if (shot) return shot;
  }
}
