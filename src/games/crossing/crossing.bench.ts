/*
 * Runs the shared frame benchmark on this game, with limit 6.
 */
import { measureFrames } from "../../../tools/bench/frames";

measureFrames("crossing", "one frame of stepping and drawing", { limit: 6 });
