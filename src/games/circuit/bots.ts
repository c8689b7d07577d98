import { clamp } from "../../core/random";
import { type Car, type Input, progress, type Race, VMAX } from "./race";
import { along, at, wrapAng } from "./track";

const LOOK_AHEAD = 32; // how far away a bot notices a car that it has to pass
const MIN_GAP = 9; // between the lanes of two cars side by side
const PASSING_GAP = 11; // between the lanes of a bot and the car that it passes
const MAX_LANE = 9; // distance from the centre line

/** Returns a bot's input for the next step. */
export function botInput(S: Race, idx: number): Input {
  const car = S.cars[idx];
  if (car.done) {
    const { steer } = drive(S, car, car.d < 0 ? -MAX_LANE : MAX_LANE, car.pace);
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
    if (ahead <= 0 || ahead >= LOOK_AHEAD || Math.abs(other.d - lane) >= MIN_GAP) return;
    const right = Math.min(MAX_LANE, other.d + PASSING_GAP);
    const left = Math.max(-MAX_LANE, other.d - PASSING_GAP);
    if (car.d >= other.d) lane = right - other.d < MIN_GAP ? left : right;
    else lane = other.d - left < MIN_GAP ? right : left;
  });
  return lane;
}

/**
 * Returns the input that keeps a car at a distance `lane` to the right of the centre line. `pace` is
 * its share of the top speed.
 */
export function drive({ T }: Race, car: Car, lane: number, pace: number): Input {
  const ahead = Math.max(14, 0.3 * car.v);
  const target = at(T, T.pts[car.i].s + along(T, car.i, car.x, car.y) + ahead, lane);
  const turn = wrapAng(Math.atan2(target.y - car.y, target.x - car.x) - car.ang);
  return { steer: clamp(3 * turn, -1, 1), brake: car.v > VMAX * pace + 0.5 };
}
