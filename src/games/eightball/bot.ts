/*
 * Chooses the computer's shots by trying them out. Candidates are likely pots, random shots and
 * soft touches of target balls; each is played through the rules, and `score` turns the outcome
 * into a number for the planner. A break skips the search and gets a single strong shot.
 */
import type { Point } from "../../cue/records";
import { gauss } from "../../game-kit/rules/draws";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import { angleTo } from "../../game-kit/rules/shots/points";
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

// biome-ignore format: a table
const LEVELS: Record<Level, PoolLevel> = {
  easy: { cands: 18, rand: 4, noiseA: 0.022, noiseP: 0.2, verify: 0, pick: 4, position: false, safety: false },
  medium: { cands: 50, rand: 8, noiseA: 0.007, noiseP: 0.07, verify: 3, pick: 1, position: true, safety: false },
  hard: { cands: 110, rand: 12, noiseA: 0.002, noiseP: 0.03, verify: 6, pick: 1, position: true, safety: true },
};

export function makeBot({ Cue, T, HOME, targets, legalPlace, placeCue, shoot }: Rules) {
  const potting = makePotting(Cue, T, { middle: 0.55, thinnest: 0.26, reach: 250 });
  const { pots, rollDist, speedFor } = potting;

  const quality = (F: Frame, seat: number) => potting.quality(F, targets(F, seat));
  const aimDefault = (F: Frame) => potting.aimAt(F, targets(F, F.turn));

  // Rates a shot by its result. Potting two own balls and one of the opponent's gives 200 - 25 =
  // 175, which a foul lowers to -225 and another turn raises to 475. Winning or losing outweighs
  // all of this.
  function score(F: Frame, shot: PlannedShot, level: PoolLevel): number {
    const { F: after, res } = shoot(setUp(F, shot, placeCue), shot);
    if (res.win || res.lose) return res.win ? 100000 : -100000;
    const balls = 100 * res.own - 25 * res.opp;
    if (res.foul) return balls - 400;
    if (res.continues) return balls + 300 + (level.position ? 200 * quality(after, F.turn) : 0);
    // The turn passes here, so a careful level subtracts how good the table is for the other seat.
    return balls - (level.safety ? 150 * quality(after, 1 - F.turn) : 0);
  }

  // Looks for pots from the middle of the table and from where the cue ball is, then for legal
  // spots behind them. At most six are kept, plus the present spot if the ball is in play.
  function cueSpots(F: Frame, ids: number[]): Point[] {
    const { x, y, inPlay } = F.balls[0];
    const options = [...pots(F, T.L / 2, T.W / 2, ids), ...pots(F, x, y, ids)];
    const isLegal = (spot: Point) => legalPlace(F, spot.x, spot.y);
    const spots = potting.spotsBehind(F, options, [22, 40], isLegal).slice(0, 6);
    return inPlay ? [...spots, { x, y }] : spots;
  }

  function planBreak(F: Frame, random: () => number): Planner {
    const place = { x: HOME.x, y: HOME.y + (random() - 0.5) * 16 };
    const angle = angleTo(place, F.balls[1]) + gauss(random) * 0.003;
    const shot = { place, angle, power: 0.92 + random() * 0.08 };
    // There is nothing to search, so the first step already reports that it is done.
    return { total: 1, step: () => true, result: () => shot };
  }

  function planner(F: Frame, levelName: string, random: () => number = Math.random): Planner {
    if (F.isBreak) return planBreak(F, random);
    const level = LEVELS[readLevel(levelName)];
    const ids = targets(F, F.turn);
    // A null spot means that the cue ball is played from where it lies.
    const spots = F.inHand ? cueSpots(F, ids) : [null];
    const place = spots[0] ?? null;
    // Quarter-power shots straight at up to four targets, so there is something to try even when
    // no pot is found.
    const touches = potting
      .ballsOf(F, ids.slice(0, 4))
      .map((target) => ({ place, angle: angleTo(place ?? F.balls[0], target), power: 0.25 }));
    const candidates = [
      ...potShots(potting, F, ids, spots, level),
      ...randomShots(place, level, random),
      ...touches,
    ];
    return makePlanner(candidates, (shot) => score(F, shot, level), level, random);
  }

  const think = (F: Frame, level: string, random?: () => number) =>
    thinkThrough(planner(F, level, random));

  return { LEVELS, pots, quality, planner, think, aimDefault, speedFor, rollDist };
}
