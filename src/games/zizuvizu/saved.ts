/*
 * Turns rides into plain data for storage and builds them again from it. `snapshot` drops the
 * pending events; `restore` treats its input as unknown, refuses it if an essential field is
 * wrong, and fills in the fields that can be derived or have a usual value. A race holds a second
 * ride, its rival, which goes through the same reading and must also match the race and have a
 * bot.
 */
import { type Fields, fieldsOf, isNumber, isWhole } from "../../game-kit/rules/checks";
import { readLevel } from "../../game-kit/rules/levels";
import { pickNumbers } from "../../game-kit/rules/numbers";
import type { Bot, Ride, RideEvent } from "./ride";
import { target } from "./riding";
import { DIFF, isLevel, LANES, LEN, levelAt, readBike, readScene } from "./road";

/**
 * A ride without any one of these is refused. Other numbers, such as `v`, `top` or `lvl`, get a
 * replacement in `readRide`.
 */
const NUMBERS = "r p d x tl bar boostT combo comboT score tick ny nf".split(" ");
const COUNTS = ["bestCombo", "nears", "picks"] as const;

/** Far more than any bike reaches, in m/s. */
const TOO_FAST = 100;
/** This much road, in metres, can be generated without a noticeable delay. */
const QUICK_ROAD = 12_000;

/**
 * Going through JSON leaves no object shared with the original, but drops fields that are
 * undefined.
 */
const copyOf = <T>(value: T): T => JSON.parse(JSON.stringify(value));

const has = (fields: Fields, names: string[]): boolean =>
  names.every((name) => isNumber(fields[name]));

const isMissingOr = (value: unknown, is: (value: unknown) => boolean): boolean =>
  value === undefined || is(value);

/** A copy to be stored, without the latest events. */
export function snapshot(S: Ride): Omit<Ride, "ev"> {
  const { ev, ...copy } = copyOf(S);
  // The rival has its own list of events, which has to go as well.
  if (copy.rival) copy.rival = snapshot(copy.rival) as Ride;
  return copy;
}

/** A complete copy, including the latest events. */
export const clone = (S: Ride): Ride => copyOf(S);

function isVehicle(car: unknown): boolean {
  const fields = fieldsOf(car);
  if (!fields || !has(fields, ["o", "len", "lane"])) return false;
  const { kind, lane, x, to } = fields;
  if (!Object.keys(LEN).some((known) => known === kind)) return false;
  if (!isMissingOr(x, (lanes) => isNumber(lanes, 0, LANES - 1))) return false;
  // A car may only move to a neighbouring lane, so from lane 2 to 1 or 3, and then its phase, step
  // count and warning distance must be there too.
  return isMissingOr(
    to,
    (aim) =>
      isNumber(aim, 0, LANES - 1) &&
      Math.abs(aim - Number(lane)) === 1 &&
      has(fields, ["ph", "k", "at"]),
  );
}

function isWave(wave: unknown): boolean {
  const fields = fieldsOf(wave);
  return (
    fields !== null &&
    has(fields, ["y", "span"]) &&
    Array.isArray(fields.cars) &&
    fields.cars.every(isVehicle)
  );
}

/** Whether the ride can have come this far, and its road can continue from there. */
function isInReach(fields: Fields): boolean {
  const { p, d, ny, tick, v } = fields as Record<string, number>;
  // After 600 steps, or 10 s, the limit is 10 × 100 + 12,000 = 13,000 m.
  const reach = (Math.max(0, tick) / 60) * TOO_FAST + QUICK_ROAD;
  return (
    isNumber(p, 0, reach) &&
    isNumber(d, 0, reach) &&
    isNumber(ny, p - QUICK_ROAD) &&
    !(v > TOO_FAST)
  );
}

/**
 * The order matters: `isInReach` calculates with fields that `has` must have checked first. `x`
 * may lie up to half a lane outside, since on snow the bike slides to 3.24 when it steers to lane
 * 3.
 */
const isRide = (stored: Fields | null): stored is Fields =>
  stored !== null &&
  has(stored, NUMBERS) &&
  Array.isArray(stored.waves) &&
  stored.waves.every(isWave) &&
  Array.isArray(stored.items) &&
  stored.items.every((can) => fieldsOf(can) !== null) &&
  isWhole(stored.tl, 0, LANES - 1) &&
  isNumber(stored.x, -0.5, LANES - 0.5) &&
  isWhole(stored.nf, 0, LANES - 1) &&
  isMissingOr(stored.ox, (ox) => isNumber(ox, -0.5, 0.5)) &&
  isInReach(stored);

/** Reads a single ride. A rival in it is copied without a check. */
function readRide(stored: unknown): Ride | null {
  const fields = fieldsOf(stored);
  if (!isRide(fields)) return null;
  // Repairs are made on a copy, so the stored value stays as it was.
  const S: Ride = copyOf(fields) as unknown as Ride;
  const daily = Boolean(S.daily);
  const number = (value: unknown, usual: number) => (isNumber(value) ? value : usual);
  // A daily has fixed conditions, whatever was stored. This must come before the level and speed
  // below, which are worked out from the repaired `diff` and `bike`.
  Object.assign(S, {
    ev: [] as RideEvent[],
    daily,
    over: Boolean(S.over),
    won: Boolean(S.won),
    gas: false,
    diff: daily ? "medium" : readLevel(S.diff),
    scene: daily ? "sunny" : readScene(S.scene),
    bike: daily ? "courier" : readBike(S.bike),
    ox: number(S.ox, 0),
    sd: number(S.sd, S.r >>> 0),
    top: number(S.top, DIFF.medium.v0),
    hit: fieldsOf(S.hit) as Ride["hit"],
  } satisfies Partial<Ride>);
  for (const key of COUNTS) S[key] = number(S[key], 0);
  for (const car of S.waves.flatMap(({ cars }) => cars)) car.x = number(car.x, car.lane);
  S.lvl = number(S.lvl, levelAt(S.p, S.diff));
  // Without a usable speed, the ride continues at the one it was approaching: 38 m/s at 4000 m on
  // medium, with no nitro burning.
  S.v = isNumber(S.v) && S.v > 0 ? S.v : target(S);
  return S;
}

/** Rebuilds a ride from its snapshot; null if that is damaged. The gas is released. */
export function restore(stored: unknown): Ride | null {
  const S = readRide(stored);
  // A ride with a bot is a rival's own, and one with neither rival nor race is complete as it is.
  if (!S || S.bot || !(S.rival || S.race)) return S;
  const rival = readRide(S.rival);
  const bot = readBot(rival?.bot);
  // Rivals can't be nested, and a daily is never a race.
  if (!rival || !bot || rival.rival || S.daily) return null;
  if (!isLevel(S.race) || rival.race !== S.race) return null;
  return { ...S, rival: { ...rival, bot }, lost: Boolean(S.lost) };
}

function readBot(stored: unknown): Bot | null {
  const fields = fieldsOf(stored);
  const keys = ["cur", "f", "wait"] as const;
  return fields && has(fields, [...keys]) ? pickNumbers(fields as unknown as Bot, keys) : null;
}
