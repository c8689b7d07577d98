import { barPower, FINE_STEP, onStick, pullsBack, TURN_SPEEDS, turnStep } from "./handling";
import { clone, DT, MAX_TICKS, simulate, speedOf, start, tick } from "./run";
import { aim, clear, free } from "./sight";
import { SINK_MS, sinkAt, sinksOf } from "./sinks";
import { nearestPocket, table, walls } from "./table";

/**
 * Simulates round bodies on a table, in fixed steps. It uses no clock, no random numbers and no state
 * of its own, so the same shot always ends the same way: what a bot predicts and the rules judge is
 * what the player sees.
 */
export const TavrinCue = {
  DT,
  MAX_TICKS,
  SINK_MS,
  FINE_STEP,
  TURN_SPEEDS,
  table,
  walls,
  clone,
  speedOf,
  start,
  tick,
  simulate,
  aim,
  free,
  clear,
  nearestPocket,
  sinksOf,
  sinkAt,
  pullsBack,
  onStick,
  turnStep,
  barPower,
};

export type CueLibrary = typeof TavrinCue;
