import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { NonogramEngineFactory } from "./engine";

const { generate } = NonogramEngineFactory();

for (const n of [5, 10, 15]) {
  const random = rng(n); // shared by all puzzles of a size
  measure(`nonogram: puzzle of ${n} x ${n}`, { worst: 20, runs: 200 }, () => generate(random, n));
}
