import { barPower, FINE_STEP, onStick, pullsBack, TURN_SPEEDS, turnStep } from "./handling";
import { clone, DT, MAX_TICKS, simulate, speedOf, start, tick } from "./run";
import { aim, clear, free } from "./sight";
import { SINK_MS, sinkAt, sinksOf } from "./sinks";
import { nearestPocket, table, walls } from "./table";

/**
 * Round bodies on a table, in fixed steps. It has no clock, no chance and no memory, so a shot that
 * is run twice ends the same way: what a bot foresees and the rules judge is what the player sees.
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
