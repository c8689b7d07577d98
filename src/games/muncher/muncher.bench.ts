/*
 * Runs the shared frame benchmark on the muncher, with a limit of 3.
 */
import { measureFrames } from "../../../tools/bench/frames";

measureFrames("muncher", "one frame in a full maze", { limit: 3 });
