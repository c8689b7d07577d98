import { readLevel } from "../../game-kit/rules/levels";
import type { Ride } from "./ride";
import { gas, steer } from "./riding";
import { BIKE_L, BOTS, DT } from "./road";

const GAS_PERIOD = 600; // steps, for a share of which the gas is held

/** The rival steers and holds the gas for one step. It looks at a new row for a while before it acts. */
export function botDrive(S: Ride): void {
  const { react, gas: share } = BOTS[readLevel(S.race)];
  const { bot, p, tick } = S;
  const wave = S.waves.find(({ y, span }) => y + span > p - BIKE_L);
  if (bot && wave) {
    if (wave.y !== bot.cur) {
      if (bot.cur !== -1) bot.wait = Math.ceil(react / DT);
      bot.cur = wave.y;
      bot.f = wave.f;
    }
    if (bot.wait > 0) bot.wait--;
    else if (S.tl !== bot.f) steer(S, bot.f - S.tl);
  }
  gas(S, share >= 1 || tick % GAS_PERIOD < share * GAS_PERIOD);
}
