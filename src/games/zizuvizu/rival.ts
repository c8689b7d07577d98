import { readLevel } from "../../game-kit/rules/levels";
import type { Ride } from "./ride";
import { gas, steer } from "./riding";
import { BIKE_L, BOTS, DT } from "./road";

const GAS_PERIOD = 600; // steps; the gas is held for a fraction of each period

/** Steers the rival and its gas for one step. It takes a while to react to a new row. */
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
