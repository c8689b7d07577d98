/*
 * Gathers the functions and constants of the game's modules into one object, through which the
 * page and the tests reach the rules. It adds no logic and keeps no state: the functions work on
 * the run that is passed to them. A few members get new names here, such as `levelOf` for
 * `readLevel`.
 */
import { LEVELS, readLevel } from "../../game-kit/rules/levels";
import { CAR_IDS, car, carOf, grip, SCENE_IDS, sceneOf } from "./choices";
import * as course from "./course";
import { dialFrac, hudLayout, speedOf } from "./dials";
import * as drive from "./drive";
import { botControl, courseSeed, driveOn, RACE, searchRoad } from "./driver";
import { look } from "./looks";
import { animalAt, animals, scenery } from "./roadside";
import { restore, snapshot } from "./saved-runs";

export function RidavivorEngineFactory() {
  const { START, BUMP_GAP, BUMP_FLAT, BUMP_CAN } = course;
  const { hard, maxSlope, ground, height, fuelAt, pickups, bumps } = course;
  const { DT, WR, HEAD, HEAD_R, ANCH, FUEL_PRICE, FUEL_BUY, FUEL_LOW } = drive;
  const { newGame, step, world, headPos, metres, fuelOffered, refuel } = drive;

  return {
    START,
    BUMP_GAP,
    BUMP_FLAT,
    BUMP_CAN,
    hard,
    maxSlope,
    ground,
    height,
    fuelAt,
    pickups,
    bumps,
    scenery,
    animals,
    animalAt,
    SCENE_IDS,
    sceneOf,
    grip,
    CAR_IDS,
    carOf,
    car,
    look,
    DT,
    WR,
    HEAD,
    HEAD_R,
    ANCH,
    FUEL_PRICE,
    FUEL_BUY,
    FUEL_LOW,
    newGame,
    step,
    world,
    headPos,
    metres,
    fuelOffered,
    refuel,
    LEVEL_IDS: LEVELS,
    levelOf: readLevel,
    RACE,
    botControl,
    courseSeed,
    searchRoad,
    driveOn,
    stop: drive.stop,
    snapshot,
    restore,
    hudLayout,
    dialFrac,
    speedOf,
  };
}

/**
 * Derived from the returned object, so a member added or removed above changes this type too, and
 * code that uses a missing one stops compiling.
 */
export type RidavivorEngine = ReturnType<typeof RidavivorEngineFactory>;
