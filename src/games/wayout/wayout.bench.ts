/*
 * Times the generator of levels, with a different level in each run.
 */
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { levelSeed } from "../../game-kit/rules/hint-stock";
import { WayOutEngineFactory } from "./engine";
import { SALT } from "./plan";

const { generate } = WayOutEngineFactory();

let level = -1; // the first run, which doesn't count, is level 0
// Arguments are evaluated from left to right, so the seed already uses the raised number.
measure("wayout: levels 1 to 300", { limit: 30, worst: 30, runs: 300 }, () =>
  generate(++level, rng(levelSeed(level, SALT))),
);
