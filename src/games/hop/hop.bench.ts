/*
 * Benchmarks the game's frames against a limit of 3.
 */
import { measureFrames } from "../../../tools/bench/frames";

measureFrames("hop", "one frame of stepping and drawing", { limit: 3 });
