/*
 * Converts an arena to plain data for saving and builds it up again from data that may be damaged.
 * Reading checks from the inside out: each wriggler and each piece of food is read by itself, one
 * failure discards its whole list, and a discarded list discards the arena. Minor fields get a
 * default instead, so only values that the run can't do without lead to null.
 */
import { fieldsOf, isList, isNumber } from "../../game-kit/rules/checks";
import { readLevel } from "../../game-kit/rules/levels";
import { type Arena, FOOD_CAP, type Food, fit, LEVELS, MIN, PELLET, type Snake } from "./arena";

const toTenths = (value: number): number => Math.round(10 * value) / 10;
/**
 * Passes on the value alone, so that an index handed over by a list check can't be taken for the
 * lower limit of isNumber.
 */
const isNumeric = (value: unknown): value is number => isNumber(value);
/**
 * Drops the fraction, so 2.7 becomes 2 and -2.7 becomes -2; anything that isn't a number becomes
 * 0.
 */
const whole = (value: unknown): number => Math.trunc(isNumber(value) ? value : 0);

/** Positions and angles are rounded, so a resumed run is close to the original, but not identical. */
export const snapshot = (S: Arena) => ({
  ...S,
  peak: toTenths(S.peak),
  snakes: S.snakes.map(({ boost: _, ...snake }) => ({
    ...snake,
    pts: snake.pts.map(toTenths),
    ang: Math.round(1000 * snake.ang) / 1000,
    len: toTenths(snake.len),
    wander: toTenths(snake.wander),
    drop: toTenths(snake.drop),
    ctl: { ...snake.ctl, aim: toTenths(snake.ctl.aim) },
  })),
  food: S.food.map(({ x, y, v, k, c, t }) => [toTenths(x), toTenths(y), toTenths(v), k, c, t]),
});

function readSnake(stored: unknown): Snake | null {
  const o = fieldsOf(stored);
  // Coordinates alternate between x and y, so an odd count would leave half a point. At least two
  // points are required.
  if (!o || !isList(o.pts, isNumeric) || o.pts.length < 4 || o.pts.length % 2 === 1) return null;
  const { ang, len } = o;
  if (!isNumber(ang) || !isNumber(len, MIN)) return null;
  const ctl = fieldsOf(o.ctl);
  // Fields are picked one by one, so unknown stored ones don't get in. The boost state isn't saved
  // and starts as false. A missing aim or wander falls back to the current angle.
  const snake: Snake = {
    id: whole(o.id),
    bot: Boolean(o.bot),
    pts: [...o.pts],
    ang,
    len,
    boost: false,
    alive: Boolean(o.alive),
    col: whole(o.col),
    wander: isNumber(o.wander) ? o.wander : ang,
    kills: whole(o.kills),
    drop: isNumber(o.drop) ? o.drop : 0,
    wait: whole(o.wait),
    ctl: { aim: isNumber(ctl?.aim) ? ctl.aim : ang, turn: 0, boost: Boolean(ctl?.boost) },
  };
  fit(snake);
  return snake;
}

function readFood(stored: unknown): Food | null {
  // The order must match the list that snapshot writes, as the entries have no names.
  const [x, y, v, k, c, t]: unknown[] = Array.isArray(stored) ? stored : [];
  if (!isNumber(x) || !isNumber(y) || !isNumber(v, 0)) return null;
  return { x, y, v, k: whole(k), c: whole(c), t: whole(t) };
}

/** Reads every entry of a stored list; null if any of them is damaged. */
function readAll<T>(stored: unknown, read: (entry: unknown) => T | null): T[] | null {
  const entries = Array.isArray(stored) ? stored.map(read) : null;
  return isList(entries, (entry): entry is T => entry !== null) ? entries : null;
}

export function readArena(stored: unknown): Arena | null {
  const o = fieldsOf(stored);
  const level = readLevel(o?.level);
  // A level that readLevel replaced differs from the stored one, so it is rejected and not
  // silently played as another.
  if (o?.v !== 1 || o.level !== level || !isNumber(o.rs) || !isNumber(o.peak)) return null;
  const snakes = readAll(o.snakes, readSnake);
  const food = readAll(o.food, readFood);
  // The player must come first, as other code takes the first wriggler for the player. If the list
  // was damaged, its length is undefined and fails the same comparison.
  if (snakes?.length !== 1 + LEVELS[level].bots || snakes[0].bot) return null;
  if (!food || food.length > FOOD_CAP) return null;
  // The shift makes the number an unsigned 32-bit one, so -1 becomes 4294967295. A dead player
  // ends the run whatever the stored flag says, and the pellets are counted again so that their
  // number fits the food.
  return {
    v: 1,
    rs: o.rs >>> 0,
    level,
    t: whole(o.t),
    snakes,
    food,
    nextId: whole(o.nextId),
    over: Boolean(o.over) || !snakes[0].alive,
    peak: o.peak,
    kills: whole(o.kills),
    baseFood: food.filter(({ k }) => k === PELLET).length,
  };
}
