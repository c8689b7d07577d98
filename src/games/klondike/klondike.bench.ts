import { measure } from "../../../tools/bench/rows";
import { daily } from "../../core/days";
import { KlondikeEngineFactory } from "./engine";

const engine = KlondikeEngineFactory();

let day = 0;
measure("klondike: daily deal, 100 days", { limit: 30, worst: 250, runs: 100 }, () =>
  engine.dailyDeal(daily("klondike", `2026-11-01 and ${day++} days`).rng),
);
