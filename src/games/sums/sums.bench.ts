/*
 * Times the generation of 7 x 7 puzzles, with a new seed for each call.
 */
import { measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { SumsEngineFactory } from "./engine";

const { generate } = SumsEngineFactory();

let seed = 0;
measure("sums: a puzzle of 7 x 7", { worst: 20, runs: 200 }, () => generate(7, rng(++seed)));
