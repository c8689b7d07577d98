import { ZizuVizuEngineFactory } from "./engine";
import type { Ride } from "./ride";

const engine = ZizuVizuEngineFactory();

/** Rides one step like a careful rider: past a row, then over to the free lane of the next. */
export function rideOn(S: Ride): void {
  const wave = S.waves.find(({ y, span }) => y + span > S.p - engine.BIKE_L);
  if (wave && S.tl !== wave.f) engine.steer(S, wave.f - S.tl);
  engine.step(S);
}

/** A race at night in the forest, in which the player needn't steer for this many steps. */
export function racingAtNight(steps: number): Ride {
  const S = engine.fromSeed(1, false, "medium", "night", "thunder", true);
  for (;;) {
    rideOn(S);
    const ahead = engine.clone(S);
    while (S.lvl === 2 && !ahead.over && ahead.tick < S.tick + steps) engine.step(ahead);
    if (S.lvl === 2 && !ahead.over) return S;
    if (S.over) throw new Error("no quiet stretch in this forest");
  }
}
