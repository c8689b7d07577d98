/*
 * Measures the circuit game's costly work: painting a background, generating a daily track and
 * running a frame.
 */
import { measureFrames } from "../../../tools/bench/frames";
import { dailyDraws, measure } from "../../../tools/bench/rows";
import { paintLand } from "./land";
import { LIGHT } from "./palette";
import { mapPixels } from "./pixels";
import { generate, layTrack } from "./tracks";

/**
 * Laid outside the measured callback, so building the track isn't counted with mapping and
 * painting it.
 */
const hook = layTrack("hook", Math.random);
const draws = dailyDraws("circuit");

measure("circuit: pixel map and background of the hook", { limit: 60, runs: 20 }, () =>
  paintLand(mapPixels(hook), LIGHT),
);

measure("circuit: the daily's track", { limit: 5, worst: 30, runs: 100 }, () => generate(draws()));

measureFrames("circuit", "one frame of stepping and drawing", { limit: 3 });
