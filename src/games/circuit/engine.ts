/*
 * Joins the circuit game's modules into one engine object and plays a race in fixed steps. The
 * engine keeps nothing between calls: the cars, the clock and the queued events are in the Race
 * that the caller passes in.
 */
import { seeded } from "../../game-kit/rules/draws";
import { drain } from "../../game-kit/rules/events";
import { botInput, drive } from "./bots";
import { bump, moveCar, TURN } from "./driving";
import {
  CARS,
  CR,
  DT,
  GO,
  type Input,
  LAPS,
  order,
  PACE,
  placeOf,
  progress,
  type Race,
  race,
  VMAX,
} from "./race";
import { restore, snapshot } from "./saved";
import {
  at,
  build,
  check,
  HW,
  lateral,
  nearest,
  RMIN,
  SP,
  surface,
  VERGE,
  VH,
  VW,
  WALL,
} from "./track";
import { generate, TRACKS } from "./tracks";

const STEPS_PER_COUNT = 50; // of the countdown
const IDLE: Input = { steer: 0, brake: false };

export function CircuitEngineFactory() {
  /** Plays one step: the countdown, then the race until the player has finished. */
  function step(S: Race, input = IDLE): void {
    if (S.over) return;
    if (S.cd > 0) {
      countDown(S);
      return;
    }
    S.t++;
    moveCar(S, 0, input);
    // Bots move in index order and each sees the cars before it already moved, so another order
    // would change how a race ends.
    for (let idx = 1; idx < CARS; idx++) moveCar(S, idx, botInput(S, idx));
    bump(S);
  }

  function countDown(S: Race): void {
    S.cd--;
    // cd falls before this test, so a countdown from 150 reports 2 at 100, 1 at 50 and "go" at 0,
    // but no 3.
    if (S.cd % STEPS_PER_COUNT === 0) {
      S.ev.push({ t: S.cd ? "count" : "go", n: S.cd / STEPS_PER_COUNT });
    }
  }

  return {
    VW,
    VH,
    SP,
    HW,
    VERGE,
    WALL,
    RMIN,
    TRACKS,
    build,
    check,
    generate,
    nearest,
    lateral,
    at,
    surface,
    mulberry: seeded,
    DT,
    VMAX,
    TURN,
    CR,
    LAPS,
    GO,
    CARS,
    PACE,
    race,
    step,
    botInput,
    drive,
    progress,
    order,
    placeOf,
    drain,
    snapshot,
    restore,
  };
}
