import type { Can, Ride, Vehicle } from "./ride";
import {
  ACC,
  approach,
  BIKE_L,
  base,
  bikeOf,
  COMBO_MAX,
  COMBO_T,
  DEC,
  DT,
  GAS_MULT,
  HIT_X,
  LANES,
  laneSpeed,
  levelAt,
  NEAR_X,
  NITRO_CLEAR,
  pickAdd,
  round,
  SCENES,
  TV,
} from "./road";
import { changers, ensure, goalOf } from "./traffic";

const NEAR_PTS = 25;
const BOOST_MULT = 2;
const PICK_X = 0.6; // lanes

/** The speed that the bike is approaching. */
export function target({ p, diff, bike, gas, boostT }: Ride): number {
  const { gas: byGas, boost } = bikeOf(bike);
  return base(p, diff) + (gas ? byGas : 0) + (boostT > 0 ? boost : 0);
}

/** Steers a lane to the right if `direction` is above 0, else to the left; false at the edge. */
export function steer(S: Ride, direction: number): boolean {
  const way = direction > 0 ? 1 : -1;
  const lane = S.tl + way;
  if (S.over || lane < 0 || lane >= LANES) return false;
  S.tl = lane;
  S.ox = way * SCENES[S.scene].ov;
  return true;
}

export function gas(S: Ride, isOn: unknown): void {
  if (!S.over) S.gas = Boolean(isOn);
}

const multiplier = (combo: number): number => 1 + 0.25 * Math.min(combo, COMBO_MAX);

/** Takes one step with a single bike. */
export function ride(S: Ride): void {
  S.tick++;
  changers(S);
  S.top = Math.max(S.top, S.v);
  slide(S);
  S.p += (S.v - TV) * DT;
  S.d += S.v * DT;
  const factor = (S.boostT > 0 ? BOOST_MULT : 1) * (S.gas ? GAS_MULT : 1);
  S.score += S.v * DT * 0.1 * multiplier(S.combo) * factor;
  if (S.boostT > 0) S.boostT--;
  reachLevel(S);
  if (S.comboT > 0 && --S.comboT === 0) S.combo = 0;

  pass(S);
  if (S.over) return;
  for (const can of S.items) pick(S, can);
  S.v = round(approach(S.v, target(S), ACC * DT, DEC * DT), 9);
  if (S.p < goalOf(S)) {
    ensure(S);
    return;
  }
  S.over = true;
  S.won = true;
  S.ev.push({ t: "finish" });
}

/** Moves the bike sideways. On slippery ground, it slides past its lane and back. */
function slide(S: Ride): void {
  const aim = round(S.tl + S.ox, 6);
  S.x = round(approach(S.x, aim, laneSpeed(S.scene, S.bike) * DT), 6);
  if (S.x === aim) S.ox = 0;
}

function reachLevel(S: Ride): void {
  const n = levelAt(S.p, S.diff);
  if (n <= S.lvl) return;
  S.lvl = n;
  S.ev.push({ t: "level", n });
}

/** Handles the traffic that the bike has reached, until there is a crash. */
function pass(S: Ride): void {
  for (const { y, cars } of S.waves) {
    if (y > S.p) return;
    for (const car of cars) {
      if (!car.done) meet(S, car, y + car.o);
      if (S.over) return;
    }
  }
}

function meet(S: Ride, car: Vehicle, back: number): void {
  const rear = S.p - BIKE_L;
  if (rear >= back + car.len) {
    car.done = true;
    if (car.md < NEAR_X) countNear(S, car);
  } else if (S.p > back) {
    const apart = Math.abs(S.x - car.x);
    if (apart < HIT_X) crash(S, car);
    else car.md = Math.min(car.md, apart);
  }
}

function crash(S: Ride, { x, kind }: Vehicle): void {
  S.over = true;
  S.hit = { lane: x, kind };
  S.ev.push({ t: "crash", lane: x });
}

function countNear(S: Ride, { x }: Vehicle): void {
  S.combo++;
  S.comboT = COMBO_T;
  S.nears++;
  S.bestCombo = Math.max(S.bestCombo, S.combo);
  const pts = NEAR_PTS * multiplier(S.combo);
  S.score += pts;
  S.ev.push({ t: "near", combo: S.combo, pts, lane: x });
}

/** Takes a can if the bike rides over it. While nitro is burning, this adds nothing to the bar. */
function pick(S: Ride, can: Can): void {
  const isReached = can.y <= S.p && can.y >= S.p - BIKE_L;
  if (can.got || !isReached || Math.abs(S.x - can.lane) >= PICK_X) return;
  can.got = true;
  S.picks++;
  const { cans, boostT } = bikeOf(S.bike);
  const event = { t: "pick" as const, n: 0, m: cans, lane: can.lane };
  S.ev.push(event);
  if (S.boostT > 0) return;
  const share = pickAdd(S.bike);
  S.bar = round(S.bar + share, 2);
  event.n = Math.min(cans, Math.round(S.bar / share));
  if (S.bar < 1) return;
  S.bar = 0;
  S.boostT = boostT;
  S.ev.push({ t: "boost" });
}

/**
 * A refill is for sale while no nitro is burning, the bar is empty, and no traffic is near, but never on
 * a daily.
 */
export function nitroOffered({ over, won, daily, boostT, bar, waves, p }: Ride): boolean {
  if (over || won || daily || boostT > 0 || bar !== 0) return false;
  return !waves.some(({ y, span }) => y + span > p - BIKE_L && y < p + NITRO_CLEAR);
}

/** Starts a refill that has been paid for; returns false if none is offered. */
export function buyNitro(S: Ride): boolean {
  if (!nitroOffered(S)) return false;
  S.boostT = bikeOf(S.bike).boostT;
  S.ev.push({ t: "boost", bought: true });
  return true;
}
