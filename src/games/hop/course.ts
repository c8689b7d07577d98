import { clamp } from "../../core/random";

/** The world is `W` wide and wraps round at the sides. Heights count upwards, ten units per metre. */
export const W = 360;
export const VIEW = 640; // height of the visible part
export const PW = 64; // a platform's width
export const GRAV = 1400; // units per second squared
export const JUMP = 820; // upward speed after a landing
export const RUN = 300; // top sideways speed
export const REACH = JUMP ** 2 / (2 * GRAV); // height of a jump

export const KINDS = ["base", "normal", "moving", "spring", "crumble", "summit"] as const;

export interface Platform {
  x: number; // of its centre
  y: number; // of its top
  w: number;
  kind: (typeof KINDS)[number];
  vx: number;
  broken: boolean; // whether this is a crumbling platform that has been used
}

export interface Climb {
  x: number;
  y: number; // of the feet
  vx: number;
  vy: number;
  cam: number; // height of the view's lower edge, which never goes down
  best: number; // greatest height so far
  over: boolean; // fallen
  won: boolean; // reached the summit
  t: number; // seconds
  plats: Platform[];
  top: number; // height up to which the course is laid
  summit: number; // height of the summit; 0 for an endless climb
  squash: number; // 1 at a landing, then down to 0
  face: number; // 1 right, -1 left
  landed: number; // landings so far
  floor: number; // height of the last landing
  floorPlat: Platform | null; // platform of the last landing; null if it broke
  draws: number; // random numbers drawn so far
  rnd(): number; // draws a random number and counts it
}

export const platform = (kind: Platform["kind"], x: number, y: number, w = PW): Platform => ({
  x,
  y,
  w,
  kind,
  vx: 0,
  broken: false,
});

/** Height of the view's lower edge once Hop has reached a height. The summit never leaves the view. */
export function cameraAt({ cam, summit }: Climb, y: number): number {
  const risen = Math.max(cam, y - 0.45 * VIEW);
  return summit ? Math.min(risen, summit - 80) : risen;
}

/** A sideways distance, taken the short way round. */
export function shortWay(dx: number): number {
  if (dx > W / 2) return dx - W;
  return dx < -W / 2 ? dx + W : dx;
}

/** 0 on the ground, 1 from 1500 m up. */
const hardness = (height: number): number => clamp(height / 15_000, 0, 1);

/** The smallest and largest gap above a platform at this height. A plain jump always clears it. */
export function gapRange(height: number): [least: number, greatest: number] {
  const hard = hardness(height);
  return [40 + 50 * hard, Math.min(0.85 * REACH, 90 + 110 * hard)];
}

/** Lays the course up to a height. The order of the draws is part of every daily: never change it. */
export function grow(S: Climb, to: number): void {
  while (S.top < to) {
    const [least, greatest] = gapRange(S.top);
    const y = S.top + least + S.rnd() * (greatest - least);
    if (!S.summit || y < S.summit - 60) layStep(S, y);
    else if (S.summit - S.top > greatest) {
      S.top = (S.top + S.summit) / 2;
      S.plats.push(platform("normal", anyX(S), S.top));
    } else {
      laySummit(S);
      return;
    }
  }
}

const anyX = (S: Climb): number => PW / 2 + S.rnd() * (W - PW);

/** Lays the next firm platform, and maybe a crumbling one below it. */
function layStep(S: Climb, y: number): void {
  const hard = hardness(y);
  const movingShare = 0.1 + 0.3 * hard;
  const lot = S.rnd();
  if (lot < movingShare) {
    const vx = (S.rnd() < 0.5 ? -1 : 1) * (40 + 80 * hard);
    S.plats.push({ ...platform("moving", anyX(S), y), vx });
  } else {
    S.plats.push(
      platform(lot < movingShare + 0.08 - 0.04 * hard ? "spring" : "normal", anyX(S), y),
    );
  }
  if (S.rnd() < 0.15 + 0.2 * hard) {
    S.plats.push(platform("crumble", anyX(S), S.top + (y - S.top) * (0.3 + 0.4 * S.rnd())));
  }
  S.top = y;
}

function laySummit(S: Climb): void {
  if (!S.plats.some(({ kind }) => kind === "summit")) {
    S.plats.push(platform("summit", W / 2, S.summit, 0.7 * W));
  }
  S.top = S.summit + 2 * VIEW; // higher than the view ever asks for
}
