/*
 * Measures what stepping and drawing one frame of the game costs.
 */
import { measureFrames } from "../../../tools/bench/frames";

measureFrames("airhockey", "one frame of stepping and drawing", { limit: 2 });
