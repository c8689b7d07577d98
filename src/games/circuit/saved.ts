import { fieldsOf, isNumber, isWhole } from "../../game-kit/rules/checks";
import { LEVELS } from "../../game-kit/rules/levels";
import { pickNumbers, readNumbers } from "../../game-kit/rules/numbers";
import { CARS, type Car, DT, GO, LAPS, type Race, race, VMAX } from "./race";
import { HW, type Track, VH, VW } from "./track";

const CAR_NUMBERS = [
  ...(["x", "y", "ang", "v", "st", "i", "k", "d", "pace", "lane"] as const),
  ...(["lapAt", "best", "wall", "done", "place"] as const),
];

/** Returns what is stored of a race. The track isn't part of it. */
export const snapshot = ({ level, cd, t, over, finished, cars }: Race) => ({
  level,
  cd,
  t,
  over,
  finished,
  cars: cars.map((car) => ({
    ...pickNumbers(car, CAR_NUMBERS),
    laps: car.laps.slice(),
    off: car.off,
  })),
});

/** Restores a stored race on its track; null if it is damaged. */
export function restore(stored: unknown, track: Track | null | undefined): Race | null {
  const { level, cd, t, finished, over, cars } = fieldsOf(stored) ?? {};
  if (!track || !LEVELS.some((known) => known === level)) return null;
  if (!isWhole(cd, 0, GO) || !isWhole(t, 0) || !isWhole(finished, 0, CARS)) return null;
  if (!Array.isArray(cars) || cars.length !== CARS) return null;
  const S = race(track, level);
  const read = cars.map((car) => readCar(car, track, t));
  if (!read.every((car) => car !== null)) return null;
  const placed = read.filter(({ place }) => place > 0).length;
  // otherwise the player could finish fifth, or never
  if (placed !== finished || Boolean(over) !== read[0].place > 0) return null;
  return Object.assign(S, {
    cd,
    t,
    finished,
    over: Boolean(over),
    cars: read,
  } satisfies Partial<Race>);
}

/** Reads a car; null if no race could have led to it, as it might never get back to the road. */
function readCar(stored: unknown, track: Track, t: number): Car | null {
  const numbers = readNumbers(stored, CAR_NUMBERS);
  const { laps, off } = fieldsOf(stored) ?? {};
  if (!numbers || !Array.isArray(laps) || laps.length > LAPS) return null;
  const { x, y, v, st, i, k, pace, lane, lapAt, best, wall, done, place } = numbers;
  if (![...laps, lapAt, best, wall, done].every((time) => isNumber(time, 0, t))) return null;
  const maxLapsBack = 1 + Math.ceil((t * DT * VMAX) / track.L); // driven in the wrong direction
  const isPossible =
    isNumber(x, 0, VW) &&
    isNumber(y, 0, VH) &&
    isNumber(v, 0, VMAX) &&
    isNumber(st, -1, 1) &&
    isNumber(pace, 0, 1) &&
    isNumber(lane, -HW, HW) &&
    isWhole(place, 0, CARS) &&
    isWhole(i, 0, track.n - 1) &&
    isWhole(k, -maxLapsBack, LAPS);
  return isPossible ? { ...numbers, laps: laps.slice(), off: Boolean(off) } : null;
}
