/*
 * Times the making of puzzles for each board size, with seeds counted up from 1.
 */
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { PipesEngineFactory } from "./engine";

const { SIZES, generate } = PipesEngineFactory();

for (const n of SIZES) {
  let seed = 0;
  measure(`pipes: a puzzle of ${n} x ${n}`, { worst: 20, runs: 100 }, () =>
    generate(n, rng(++seed)),
  );
}
