/*
 * Times the dealing of fair cities over 200 fixed seeds, and the frames painted while a banana
 * flies.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { measureFrames } from "../../../tools/bench/frames";
import { rng } from "../../core/random";
import { GorillasEngineFactory } from "./engine";

const { fairCity } = GorillasEngineFactory();

measureEach("gorillas: dealing a fair city", { limit: 5, worst: 30 }, (timed) => {
  for (let seed = 1; seed <= 200; seed++) timed(() => fairCity(rng(seed)));
});

measureFrames("gorillas", "one frame of a flight", {
  limit: 3,
  count: 40,
  // Space throws, so a flight is under way.
  begin: (page) => page.keyboard.press("Space"),
});
