/*
 * Times the generation of 8 x 8 puzzles, with seeds counting up from 1 so that runs are
 * repeatable.
 */
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { TerritoriesEngineFactory } from "./engine";

const { generate } = TerritoriesEngineFactory();

let seed = 0;
measure("territories: a puzzle of 8 x 8", { limit: 15, worst: 100, runs: 200 }, () =>
  generate(8, rng(++seed)),
);
