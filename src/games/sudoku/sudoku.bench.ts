/*
 * Times puzzle generation for each classic level and for expert killer games.
 */
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { SudokuEngineFactory } from "./engine";

const engine = SudokuEngineFactory();

for (const difficulty of Object.keys(engine.TARGET)) {
  // Restarts for each level, so the first call always gets seed 1 and results stay comparable.
  let seed = 0;
  measure(`sudoku: classic ${difficulty}, 100 seeds`, { worst: 30, runs: 100 }, () =>
    engine.makePuzzle(rng(++seed), difficulty),
  );
}

let seed = 0;
measure("sudoku: killer expert, 100 seeds", { limit: 120, worst: 400, runs: 100 }, () =>
  engine.makeKiller(rng(++seed), "expert"),
);
