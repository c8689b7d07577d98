import { clamp } from "../../core/random";
import { type Aim, drawWind, facing, isAim } from "../../game-kit/rules/ballistics";
import { fieldsOf, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";
import { type Ground, groundY, H, terrain, W } from "./ground";

// a tank's size
export const TW = 26;
export const TH = 12;
/** The strongest wind. */
export const WIND = 30;
// per player in a match
export const SHOTS = 10;
export const MOVES = 4;

const STEP = 24;
const MAX_CLIMB = 40; // in one step

export const ORDER = ["shell", "heavy", "triple", "roller", "dirt"] as const;
export type Arm = (typeof ORDER)[number];

/** Each weapon's blast radius, greatest damage, and number per player. */
export const ARMS: Record<Arm, { r: number; dmg: number; n: number }> = {
  shell: { r: 26, dmg: 35, n: Number.POSITIVE_INFINITY },
  heavy: { r: 44, dmg: 50, n: 2 },
  triple: { r: 18, dmg: 22, n: 2 },
  roller: { r: 28, dmg: 38, n: 2 },
  dirt: { r: 34, dmg: 0, n: 1 },
};

type Ammo = Record<Arm, number>; // -1 for the shell, which never runs out

/** Every list except the ground has one entry per seat. All numbers are whole, except in the aims. */
export interface Match {
  h: Ground;
  tanks: { x: number }[];
  score: number[];
  shots: number[]; // left
  moves: number[]; // left
  ammo: Ammo[];
  turn: number;
  wind: number; // positive to the right
  n: number; // shots fired
  last: Aim[];
}

const fullAmmo = (): Ammo => ({
  shell: -1,
  heavy: ARMS.heavy.n,
  triple: ARMS.triple.n,
  roller: ARMS.roller.n,
  dirt: ARMS.dirt.n,
});

export const match = (random: Random): Match => ({
  h: terrain(random),
  tanks: [{ x: 70 + Math.round(random() * 70) }, { x: W - 70 - Math.round(random() * 70) }],
  score: [0, 0],
  shots: [SHOTS, SHOTS],
  moves: [MOVES, MOVES],
  ammo: [fullAmmo(), fullAmmo()],
  turn: 0,
  wind: drawWind(random, WIND),
  n: 0,
  last: [0, 1].map(() => ({ angle: 45, power: 55 })),
});

export const tankY = (M: Match, seat: number): number => groundY(M.h, M.tanks[seat].x);

/** Where shots start: the muzzle. */
export const hand = (M: Match, seat: number) => ({
  x: M.tanks[seat].x + 6 * facing(seat),
  y: tankY(M, seat) - TH - 4,
});

/** How many more times a seat can fire a weapon. */
export const left = (M: Match, seat: number, arm: Arm): number =>
  arm === "shell" ? M.shots[seat] : Math.min(M.shots[seat], M.ammo[seat][arm]);

/** Moves a tank one step left (-1) or right (1); returns false if it can't. */
export function move(M: Match, seat: number, way: number): boolean {
  const from = M.tanks[seat].x;
  const to = clamp(from + way * STEP, 20, W - 20);
  const other = M.tanks[1 - seat].x;
  const isBlocked = Math.abs(to - other) < TW + 6 || to < other !== from < other;
  if (M.moves[seat] <= 0 || to === from || isBlocked || M.h[to] - M.h[from] > MAX_CLIMB) {
    return false;
  }
  M.tanks[seat].x = to;
  M.moves[seat]--;
  return true;
}

export const over = (M: Match): boolean => M.shots.every((shots) => shots === 0);

/** The seat that has won; -1 for a draw. */
export const winner = ({ score: [a, b] }: Match): number => (a === b ? -1 : Number(b > a));

const isPair = (stored: unknown, is: (entry: unknown) => boolean) =>
  Array.isArray(stored) && stored.length === 2 && stored.every(is);

function isAmmo(stored: unknown): boolean {
  const ammo = fieldsOf(stored) ?? {};
  return ORDER.every((arm) =>
    arm === "shell" ? ammo[arm] === -1 : isWhole(ammo[arm], 0, ARMS[arm].n),
  );
}

/** Checks a match from storage or from the other phone. With `ended`, it may be over. */
export function validMatch(stored: unknown, ended = false): stored is Match {
  const M = fieldsOf(stored) ?? {};
  return (
    isWholes(M.h, W + 1, 0, H) &&
    isPair(M.tanks, (tank) => isWhole(fieldsOf(tank)?.x, 0, W)) &&
    isWholes(M.score, 2, 0, 9999) &&
    isWholes(M.shots, 2, 0, SHOTS) &&
    isWholes(M.moves, 2, 0, MOVES) &&
    isPair(M.ammo, isAmmo) &&
    isWhole(M.turn, 0, 1) &&
    isWhole(M.wind, -WIND, WIND) &&
    isWhole(M.n, 0, 2 * SHOTS) &&
    isPair(M.last, isAim) &&
    (ended || M.shots.some((shots) => shots > 0))
  );
}
