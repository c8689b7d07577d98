/*
 * Chooses shots for a computer player by playing them out on the real rules and rating the frames
 * that result. The planner gathers candidates (pots, touches, safeties and random shots) and hands
 * them over together with `score`, which sets up a shot, shoots it and turns the verdict into a
 * number. With the cue ball in hand, the places in the D are worked out first, because the
 * candidates start from them. The level sets how many shots are tried and whether position and
 * safety count.
 */
import type { Point } from "../../cue/records";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import { angleTo, distance, nearestFirst } from "../../game-kit/rules/shots/points";
import {
  makePlanner,
  type PlannedShot,
  type Planner,
  type PoolLevel,
  potShots,
  randomShots,
  setUp,
  thinkThrough,
} from "../../game-kit/rules/shots/pool-planner";
import { makePotting } from "../../game-kit/rules/shots/pool-pots";
import type { Frame } from "./frame";
import type { Rules } from "./rules";
import type { SnookerTable } from "./table";

// biome-ignore format: a table
const LEVELS: Record<Level, PoolLevel & { thin?: number }> = { // thin: balls to try safety shots on
  easy: { cands: 14, rand: 4, noiseA: 0.02, noiseP: 0.2, verify: 0, pick: 4, position: false, safety: false },
  medium: { cands: 36, rand: 6, noiseA: 0.006, noiseP: 0.07, verify: 3, pick: 1, position: true, safety: false },
  hard: { cands: 80, rand: 6, noiseA: 0.0018, noiseP: 0.03, verify: 6, pick: 1, position: true, safety: true, thin: 5 },
};

export function makeBot(table: SnookerTable, { targets, shoot }: Rules) {
  const { Cue, T, R, BAULK, DR, CUE_HOME, legalPlace, freeSpot, placeCue } = table;
  const MID = T.W / 2;
  const potting = makePotting(Cue, T, { middle: 0.6, thinnest: 0.3, reach: 220 });
  const { pots } = potting;

  const quality = (F: Frame) => potting.quality(F, targets(F));
  const aimDefault = (F: Frame) => potting.aimAt(F, targets(F));

  function score(F: Frame, shot: PlannedShot, level: PoolLevel): number {
    const { F: after, res } = shoot(setUp(F, shot, placeCue), shot);
    if (after.over) return after.winner === F.turn ? 100000 : -100000;
    // A foul ranks below a plain miss, and a dear one below a cheap one: a penalty of 4 gives
    // -490, one of 7 gives -670.
    if (res.foul) return -(250 + 60 * res.penalty);
    // One red gives 45 + 300 = 345 and the black 615, before the position left for the next shot
    // is added.
    if (res.continues) return 45 * res.points + 300 + (level.position ? 200 * quality(after) : 0);
    // After a miss the turn passes outside the daily game, so good chances left on the table count
    // against the shot.
    return level.safety ? -180 * quality(after) : 0;
  }

  /** Places in the D from which to try the cue ball. */
  function dSpots(F: Frame, ids: number[]): Point[] {
    const isLegal = ({ x, y }: Point) => legalPlace(F, x, y);
    const straight = potting.spotsBehind(F, pots(F, BAULK, MID, ids), [18, 34], isLegal);
    const usual = [
      { x: BAULK - 2, y: MID + (DR - 4) },
      { x: BAULK - 2, y: MID - (DR - 4) },
      { x: BAULK - 4, y: MID + 5 },
      { x: BAULK - 4, y: MID - 5 },
    ];
    // Order matters here: the planner uses the first three places for touches and the first alone
    // for safeties and random shots. At most four places behind pots leave room for two usual
    // ones.
    const spots = [...straight.slice(0, 4), ...usual.filter(isLegal)].slice(0, 6);
    const { x, y, inPlay } = F.balls[0];
    if (inPlay && isLegal({ x, y })) spots.push({ x, y });
    return spots.length > 0 ? spots : [freeSpot(F, CUE_HOME.x, CUE_HOME.y)];
  }

  /** Returns the distance and angle from the cue ball to the nearest balls on. */
  function nearest(F: Frame, place: Point | null, count: number) {
    // A null place means that the cue ball stays where it lies.
    const from = place ?? F.balls[0];
    return nearestFirst(potting.ballsOf(F, targets(F)), from)
      .slice(0, count)
      .map((target) => ({ far: distance(from, target), angle: angleTo(from, target) }));
  }

  const touches = (F: Frame, place: Point | null, random: () => number) =>
    nearest(F, place, 3).flatMap(({ angle }) => [
      { place, angle, power: 0.22 },
      { place, angle: angle + (random() - 0.5) * 0.04, power: 0.4 },
    ]);

  /** Soft shots that hit a ball off centre. */
  const safeties = (F: Frame, place: Point | null, count: number) =>
    nearest(F, place, count).flatMap(({ far, angle }) => {
      // The angle between a full hit and a bare graze, where the centres pass 2R apart. With R = 2
      // and a ball 8 away it is asin(0.5), about 0.52, so an offset of 0.8 turns the shot by about
      // 0.42. Taking `far` as at least 2R keeps the quotient within what asin accepts.
      const edge = Math.asin(Math.min(1, (2 * R) / Math.max(far, 2 * R)));
      return [-0.8, -0.4, 0.4, 0.8].flatMap((off) =>
        [0.18, 0.32].map((power) => ({ place, angle: angle + off * edge, power })),
      );
    });

  function planner(F: Frame, levelName: string, random: () => number = Math.random): Planner {
    const level = LEVELS[readLevel(levelName)];
    const ids = targets(F);
    const spots: (Point | null)[] = F.inHand ? dSpots(F, ids) : [null];
    // Touches and random shots join at each level, so there is something to choose from even when
    // no pot is found. Without `thin` the count is 0 and no safeties are added.
    const candidates = [
      ...potShots(potting, F, ids, spots, level),
      ...spots.slice(0, 3).flatMap((place) => touches(F, place, random)),
      ...safeties(F, spots[0], level.thin ?? 0),
      ...randomShots(spots[0], level, random),
    ];
    return makePlanner(candidates, (shot) => score(F, shot, level), level, random);
  }

  const think = (F: Frame, level: string, random?: () => number) =>
    thinkThrough(planner(F, level, random));

  return { LEVELS, pots, quality, planner, think, aimDefault };
}
