import type { CueLibrary } from "../../../cue/cue";
import type { Ball, Point, Run, Shot, ShotEvents, Table } from "../../../cue/records";
import { fieldsOf, isList, isWhole } from "../checks";
import { LEVELS, type Level } from "../levels";
import { ahead, distance } from "./points";

export type PoolMode = "ai" | "2p" | "daily";
export type Pair<T = number> = [T, T]; // by seat

/** The part of a frame that all games on a pool table share. The bot plays in seat 1. */
export interface PoolFrame {
  mode: PoolMode;
  level: Level;
  balls: Ball[]; // the cue ball first
  turn: number;
  inHand: boolean; // the shooter may place the cue ball
  isBreak: boolean;
  over: boolean;
  winner: number | null; // null also when a daily ran out of shots
  shots: number; // by both seats
  fouls: Pair;
  daily: string | null;
}

export interface FrameOptions {
  mode?: PoolMode;
  level?: Level;
  first?: number; // the seat that breaks
}

/** A shot, and what the rules made of it. */
export interface Judged<Frame, Verdict> {
  F: Frame; // the frame after the shot
  res: Verdict;
  sim: Run;
}

export const freshFrame = (options: FrameOptions, balls: Ball[]): PoolFrame => ({
  mode: options.mode || "ai",
  level: options.level || "medium",
  balls,
  turn: options.first || 0,
  inHand: true,
  isBreak: true,
  over: false,
  winner: null,
  shots: 0,
  fouls: [0, 0],
  daily: null,
});

export const ballAt = (id: number, { x, y }: Point): Ball => ({
  id,
  x,
  y,
  vx: 0,
  vy: 0,
  inPlay: true,
});

export const ball = (F: PoolFrame, id: number): Ball | null =>
  F.balls.find((one) => one.id === id) ?? null;

/** The ids of the balls on the table that `fits` accepts. */
export const idsInPlay = (F: PoolFrame, fits: (id: number) => boolean): number[] =>
  F.balls.filter(({ id, inPlay }) => inPlay && fits(id)).map(({ id }) => id);

export const copy = <Frame extends PoolFrame>(F: Frame): Frame => JSON.parse(JSON.stringify(F));

/** Puts a ball of the frame on the table, at rest. */
export function putBall(F: PoolFrame, id: number, at: Point): void {
  Object.assign(ball(F, id) ?? {}, ballAt(id, at));
}

/** The places of a triangle of balls, row by row from its apex. */
export function triangle(apex: Point, radius: number, count: number): Point[] {
  const across = 2 * radius + 0.02;
  const along = (across * Math.sqrt(3)) / 2;
  const places: Point[] = [];
  for (let row = 0; places.length < count; row++) {
    for (let slot = 0; slot <= row && places.length < count; slot++) {
      places.push({ x: apex.x + row * along, y: apex.y + (slot - row / 2) * across });
    }
  }
  return places;
}

/**
 * Adds balls at random places to those on the table, with x from `fromX` on and more than
 * `offPockets` away from any pocket.
 */
export function scatter(
  { L, W, r, pockets }: Table,
  lying: Ball[],
  ids: number[],
  { fromX, offPockets }: { fromX: number; offPockets: number },
  random: () => number,
): Ball[] {
  const balls = [...lying];
  for (let tries = 0, laid = 0; tries < 5000 && laid < ids.length; tries++) {
    const x = fromX + random() * (L - fromX - 5 * r);
    const at = { x, y: 5 * r + random() * (W - 10 * r) };
    const hasRoom =
      balls.every((other) => distance(other, at) > 5 * r) &&
      pockets.every((pocket) => distance(pocket, at) > offPockets);
    if (hasRoom) balls.push(ballAt(ids[laid++], at));
  }
  return balls;
}

/** Functions to place the cue ball in hand, where `legalPlace` allows it. */
export function makePlacing<Frame extends PoolFrame>(
  legalPlace: (F: Frame, x: number, y: number) => boolean,
  search: { gap: number; below: number; directions: number; otherwise: Point },
) {
  /** Returns the given point if it is legal, else one on rings around it, else `otherwise`. */
  function freeSpot(F: Frame, x: number, y: number): Point {
    if (legalPlace(F, x, y)) return { x, y };
    for (let radius = search.gap; radius < search.below; radius += search.gap) {
      for (let i = 0; i < search.directions; i++) {
        const spot = ahead({ x, y }, (i * 2 * Math.PI) / search.directions, radius);
        if (legalPlace(F, spot.x, spot.y)) return spot;
      }
    }
    return { ...search.otherwise };
  }

  function placeCue(F: Frame, x: number, y: number): boolean {
    if (!F.inHand || !legalPlace(F, x, y)) return false;
    putBall(F, 0, { x, y });
    return true;
  }

  return { legalPlace, freeSpot, placeCue };
}

/**
 * Returns the frame with the balls where a run left them and one more shot counted. The rules do
 * the rest.
 */
export const afterRun = <Frame extends PoolFrame>(Cue: CueLibrary, F: Frame, run: Run): Frame => ({
  ...copy({ ...F, balls: [] }),
  balls: Cue.clone(run.balls),
  shots: F.shots + 1,
  isBreak: false,
});

/**
 * Makes the function that plays a shot until the balls rest, and applies the rules to it. The frame
 * passed in doesn't change.
 */
export const makeShoot =
  <Frame extends PoolFrame, Verdict>(
    Cue: CueLibrary,
    T: Table,
    judge: (F: Frame, events: ShotEvents) => Verdict,
    apply: (F: Frame, run: Run, verdict: Verdict) => Frame,
  ) =>
  (F: Frame, shot: Shot): Judged<Frame, Verdict> => {
    const sim = Cue.simulate(T, F.balls, shot, 0);
    const res = judge(F, sim.ev);
    return { F: apply(F, sim, res), res, sim };
  };

export const isCounts = (value: unknown): value is Pair =>
  isList(value, (count) => isWhole(count, 0)) && value.length === 2;

/** Whether stored data is a frame under way. This checks only what all pool games share. */
export function isOpenFrame(
  { L, W }: Table,
  isBallId: (id: number) => boolean,
  stored: unknown,
): stored is PoolFrame & Record<string, unknown> {
  const isBall = (value: unknown): value is Ball => {
    const { id, x, y, vx, vy, inPlay, r, m } = fieldsOf(value) ?? {};
    if (!isWhole(id, 0) || (id !== 0 && !isBallId(id)) || vx || vy || r || m) return false;
    if (typeof x !== "number" || typeof y !== "number") return false;
    return inPlay === false || (inPlay === true && x >= 0 && x <= L && y >= 0 && y <= W);
  };
  const F = fieldsOf(stored) ?? {};
  const { balls } = F;
  if (!isList(balls, isBall) || balls.length < 2 || balls[0].id !== 0) return false;
  return (
    balls[0].inPlay &&
    balls.slice(1).some(({ inPlay }) => inPlay) &&
    new Set(balls.map(({ id }) => id)).size === balls.length &&
    (F.mode === "daily" ? F.turn === 0 : F.mode === "ai" || F.mode === "2p") &&
    LEVELS.some((level) => level === F.level) &&
    isWhole(F.turn, 0, 1) &&
    isWhole(F.shots, 0) &&
    isCounts(F.fouls) &&
    F.winner === null &&
    !F.over
  );
}
