import { clamp } from "../../core/random";
import { type Car, type Input, progress, type Race, VMAX } from "./race";
import { along, at, wrapAng } from "./track";

const SIGHT = 32; // how far ahead a bot looks for cars to pass
const ROOM = 9; // least distance between the lanes of two cars side by side
const PASS = 11; // distance to the side at which a bot passes another car
const ROADSIDE = 9; // distance of the outermost lanes from the centre line

/** Returns a bot's input for the next step. */
export function botInput(S: Race, idx: number): Input {
  const car = S.cars[idx];
  if (car.done) {
    const { steer } = drive(S, car, car.d < 0 ? -ROADSIDE : ROADSIDE, car.pace);
    return { steer, brake: true };
  }
  return drive(S, car, chooseLane(S, idx), car.pace);
}

/** Returns a bot's own lane, or one beside the cars in its way, on the side where it already is. */
function chooseLane(S: Race, idx: number): number {
  const car = S.cars[idx];
  const way = progress(S, car);
  let { lane } = car;
  S.cars.forEach((other, i) => {
    const ahead = i === idx ? 0 : progress(S, other) - way;
    if (ahead <= 0 || ahead >= SIGHT || Math.abs(other.d - lane) >= ROOM) return;
    const right = Math.min(ROADSIDE, other.d + PASS);
    const left = Math.max(-ROADSIDE, other.d - PASS);
    if (car.d >= other.d) lane = right - other.d < ROOM ? left : right;
    else lane = other.d - left < ROOM ? right : left;
  });
  return lane;
}

/**
 * Returns the input that keeps a car at a distance `lane` to the right of the centre line. `pace` is its
 * share of the top speed.
 */
export function drive({ T }: Race, car: Car, lane: number, pace: number): Input {
  const ahead = Math.max(14, 0.3 * car.v);
  const target = at(T, T.pts[car.i].s + along(T, car.i, car.x, car.y) + ahead, lane);
  const turn = wrapAng(Math.atan2(target.y - car.y, target.x - car.x) - car.ang);
  return { steer: clamp(3 * turn, -1, 1), brake: car.v > VMAX * pace + 0.5 };
}
