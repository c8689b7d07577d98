/*
 * Times the search for large boards that need no guessing, with seeds counting up from 1.
 */
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { MinesEngineFactory } from "./engine";

const { generate } = MinesEngineFactory();

let seed = 0;
measure("minesweeper: 16 x 30 without guessing", { worst: 100, runs: 100 }, () => {
  const rnd = rng(++seed);
  const safe = rnd.int(16 * 30);
  const { failed } = generate({
    rows: 16,
    cols: 30,
    mines: 99,
    rnd,
    safe,
    budgetMs: 1500,
    maxTries: 500,
  });
  // A failed search returns its first layout, which would otherwise pass as a result.
  if (failed) throw new Error(`seed ${seed}: no board`);
});
