/*
 * Times how long the engine takes to deal daily games, using the next day's deal on each call.
 */
import { measure } from "../../../tools/bench/rows";
import { daily } from "../../core/days";
import { KlondikeEngineFactory } from "./engine";

const engine = KlondikeEngineFactory();

/**
 * Raised before use, so the first call deals 1 November 2026 (month 10 counts from 0). Day 31
 * becomes 1 December, as Date carries extra days over into the next month.
 */
let days = 0;
measure("klondike: daily deal, over 100 days", { limit: 30, worst: 250, runs: 100 }, () =>
  engine.dailyDeal(daily("klondike", new Date(2026, 10, ++days)).rng),
);
