/*
 * Times puzzle generation for each board size, giving every run its own seed so that different
 * puzzles are measured.
 */
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { BridgesEngineFactory } from "./engine";

const engine = BridgesEngineFactory();

for (const size of Object.keys(engine.SIZES).map(Number)) {
  let seed = 0;
  measure(`bridges: a puzzle of ${size} x ${size}, 200 seeds`, { worst: 20, runs: 200 }, () =>
    engine.generate(rng(++seed), size),
  );
}
