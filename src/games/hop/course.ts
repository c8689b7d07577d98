import { clamp } from "../../core/random";

/** The world is `W` wide and joins at its sides; heights grow upward, ten units to the metre. */
export const W = 360;
export const VIEW = 640; // the height that is seen
export const PW = 64; // a platform's width
export const GRAV = 1400; // units a second, every second
export const JUMP = 820; // the speed that a landing gives
export const RUN = 300; // the greatest speed sideways
export const REACH = JUMP ** 2 / (2 * GRAV); // how high a jump goes

export const KINDS = ["base", "normal", "moving", "spring", "crumble", "summit"] as const;

export interface Platform {
  x: number; // its middle
  y: number; // its top
  w: number;
  kind: (typeof KINDS)[number];
  vx: number;
  broken: boolean; // a crumbling one that has carried its jump
}

export interface Climb {
  x: number;
  y: number; // of the feet
  vx: number;
  vy: number;
  cam: number; // the height of the view's lower edge; it never sinks
  best: number; // the greatest height so far
  over: boolean; // fallen
  won: boolean; // on the summit
  t: number; // seconds
  plats: Platform[];
  top: number; // how far the course is laid
  summit: number; // its height; 0 for a climb without end
  squash: number; // 1 at a landing, then down to 0
  face: number; // 1 right, -1 left
  landed: number; // landings so far
  floor: number; // the height of the last one
  floorPlat: Platform | null; // its platform, unless that broke
  draws: number; // taken from the generator so far
  rnd(): number; // draws and counts
}

export const platform = (kind: Platform["kind"], x: number, y: number, w = PW): Platform => ({
  x,
  y,
  w,
  kind,
  vx: 0,
  broken: false,
});

/** Where the view's lower edge is once Hop has been at a height. The summit stays in sight. */
export function cameraAt({ cam, summit }: Climb, y: number): number {
  const risen = Math.max(cam, y - 0.45 * VIEW);
  return summit ? Math.min(risen, summit - 80) : risen;
}

/** A distance sideways, taken the short way round. */
export function shortWay(dx: number): number {
  if (dx > W / 2) return dx - W;
  return dx < -W / 2 ? dx + W : dx;
}

/** 0 on the ground, 1 from 1500 m up. */
const hardness = (height: number): number => clamp(height / 15_000, 0, 1);

/** The least and the greatest gap above a height. A plain jump always clears it. */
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

/** The next platform that the climb can rely on, and maybe one that crumbles below it. */
function layStep(S: Climb, y: number): void {
  const hard = hardness(y);
  const moving = 0.1 + 0.3 * hard; // the share of such platforms
  const lot = S.rnd();
  if (lot < moving) {
    const vx = (S.rnd() < 0.5 ? -1 : 1) * (40 + 80 * hard);
    S.plats.push({ ...platform("moving", anyX(S), y), vx });
  } else {
    S.plats.push(platform(lot < moving + 0.08 - 0.04 * hard ? "spring" : "normal", anyX(S), y));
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
