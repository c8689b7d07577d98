/*
 * Times the board generator on a fixed run of levels and on dailies, so its speed can be compared
 * between changes.
 */
import { dailyDraws, measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { levelSeed } from "../../game-kit/rules/hint-stock";
import { GridlockEngineFactory } from "./engine";
import { SALT } from "./plan";

const { generate } = GridlockEngineFactory();

let level = -1; // level 0 is the warm-up run, which isn't counted
// The increment is evaluated first, so board and seed use the same level.
measure("gridlock: levels 1 to 300", { limit: 50, worst: 300, runs: 300 }, () =>
  generate(++level, rng(levelSeed(level, SALT))),
);

const nextDay = dailyDraws("gridlock");
measure("gridlock: a daily", { limit: 60, worst: 500, runs: 100 }, () =>
  generate(0, nextDay(), true),
);
