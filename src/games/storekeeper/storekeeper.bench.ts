/*
 * Times the making of storekeeper levels: large ones from seeds that count up from 1, and medium
 * ones from the daily draws.
 */
import { dailyDraws, measure } from "../../../tools/bench/rows";
import { rng } from "../../core/random";
import { StorekeeperEngineFactory } from "./engine";

const { build } = StorekeeperEngineFactory();

let seed = 0;
measure("storekeeper: large, made and checked", { limit: 120, worst: 400, runs: 100 }, () =>
  build("large", rng(++seed)),
);

const nextDay = dailyDraws("storekeeper");
measure("storekeeper: a daily", { limit: 40, worst: 150, runs: 100 }, () =>
  build("medium", nextDay()),
);
