/*
 * Times the dealing of medium puzzles, with seeds counting up from 1 for varied but repeatable
 * deals.
 */
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { WaterSortEngineFactory } from "./engine";

const { generate } = WaterSortEngineFactory();

let seed = 0;
measure("watersort: a medium deal", { limit: 20, worst: 250, runs: 200 }, () =>
  generate("medium", rng(++seed)),
);
