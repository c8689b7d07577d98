import { drawFrom } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";

export const DT = 1 / 60;
export const R = 1500; // the arena's radius
export const SP = 6; // distance between the points of a body
export const MIN = 10; // the least length
export const MAXSEG = 240; // most points of a body
export const FOOD_CAP = 1500;
export const COLOURS = 8;
const FOOD_LIFE = 40 * 60; // steps

/**
 * The bots: how many there are, the steps between two decisions, how far they look for danger and for
 * food, the chance that they look for danger at all, whether they hunt the player, and the greatest
 * length they start with.
 */
export const LEVELS = {
  easy: { bots: 6, think: 10, look: 50, sense: 180, react: 0.55, hunt: false, startMax: 30 },
  medium: { bots: 10, think: 6, look: 90, sense: 280, react: 0.9, hunt: false, startMax: 45 },
  hard: { bots: 14, think: 4, look: 130, sense: 380, react: 1, hunt: true, startMax: 70 },
};

export interface Steering {
  aim: number | null; // the heading to turn to
  turn: number; // only without an aim; from -1 for left to 1 for right
  boost: boolean;
}

export interface Snake {
  id: number;
  bot: boolean;
  pts: number[]; // x, y, x, y from the head to the tail
  ang: number; // radians, clockwise from the right
  len: number;
  boost: boolean; // whether it boosted in the last step
  alive: boolean;
  col: number; // -1 for the player
  wander: number; // a bot's heading when it has nothing better to do
  kills: number;
  drop: number; // length spent on boosting that hasn't been dropped as food yet
  wait: number; // steps until a dead bot returns
  ctl: Steering & { aim: number };
}

export const PELLET = 0;
export const REMAINS = 1;
export const BOOST_DROP = 2;

export interface Food {
  x: number;
  y: number;
  v: number; // the length that it adds; 0 once it is gone
  k: number; // its kind; only pellets never fade
  c: number; // colour
  t: number; // steps until it fades
}

export interface Arena {
  v: 1;
  rs: number; // the generator's state, unsigned
  level: Level;
  t: number; // steps
  snakes: Snake[]; // the player's first; a bot that returns keeps its index
  food: Food[];
  nextId: number;
  over: boolean;
  peak: number; // the player's greatest length
  kills: number;
  baseFood: number; // pellets among the food
}

export type ArenaEvent = "eat" | "die" | "botdie" | "kill";

export function rnd(S: Arena): number {
  const number = drawFrom(S);
  S.rs >>>= 0;
  return number;
}

/** The same angle, greater than -π and at most π. */
export const wrapAngle = (angle: number): number =>
  angle - 2 * Math.PI * Math.ceil((angle - Math.PI) / (2 * Math.PI));

export const squared = (dx: number, dy: number): number => dx * dx + dy * dy;
export const segs = (len: number): number => Math.min(MAXSEG, Math.round(4 + 0.6 * len));
export const radius = (len: number): number => 7 + Math.min(9, 0.5 * Math.sqrt(len));
export const score = (S: Arena): number => Math.floor(S.peak);

/** Draws a place within a distance of the centre, all equally likely. */
export function drawPlace(S: Arena, within: number): [x: number, y: number] {
  const distance = within * Math.sqrt(rnd(S));
  const angle = 2 * Math.PI * rnd(S);
  return [distance * Math.cos(angle), distance * Math.sin(angle)];
}

export function makeSnake(
  S: Arena,
  x: number,
  y: number,
  ang: number,
  len: number,
  bot: boolean,
): Snake {
  const pts: number[] = [];
  for (let i = 0; i < segs(len); i++) {
    pts.push(x - i * SP * Math.cos(ang), y - i * SP * Math.sin(ang));
  }
  return {
    id: S.nextId++,
    bot,
    pts,
    ang,
    len,
    boost: false,
    alive: true,
    col: bot ? Math.floor(COLOURS * rnd(S)) : -1,
    wander: ang,
    kills: 0,
    drop: 0,
    wait: 0,
    ctl: { aim: ang, turn: 0, boost: false },
  };
}

/** Adjusts the number of points to the length of a body. New points start at the tail. */
export function fit({ pts, len }: Snake): void {
  const count = 2 * segs(len);
  while (pts.length < count) pts.push(pts[pts.length - 2]);
  if (pts.length > count) pts.length = count;
}

export function addFood(S: Arena, x: number, y: number, v: number, k: number): Food | null {
  if (S.food.length >= FOOD_CAP) return null;
  const food = { x, y, v, k, c: Math.floor(COLOURS * rnd(S)), t: k === PELLET ? 0 : FOOD_LIFE };
  S.food.push(food);
  if (k === PELLET) S.baseFood++;
  return food;
}
