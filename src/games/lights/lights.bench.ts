/*
 * Times the making of a puzzle at each board size, with a new seed for every run.
 */
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { LightsEngineFactory } from "./engine";

const { SIZES, generate } = LightsEngineFactory();

for (const n of SIZES) {
  let seed = 0;
  measure(`lights: a puzzle of ${n} x ${n}`, { worst: 20, runs: 100 }, () =>
    generate(n, rng(++seed)),
  );
}
