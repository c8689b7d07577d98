/*
 * Measures frames of a stored four-player game where a six lets all four tokens of seat 0 move, so
 * all glow.
 */
import { measureFrames } from "../../../tools/bench/frames";
import { LudoEngineFactory } from "./engine";

const pos = [0, 1, 2, 3].map(() => [-1, 3, 17, 30]);
const s = { ...LudoEngineFactory().newGame(4, 4), pos, rolls: 80 };
const g = { players: 4, mode: "bots", level: "medium", tokens: 4, s, roll: 6 };

measureFrames("ludo", "one frame of the pulse", {
  limit: 3,
  count: 60,
  stored: { "ludo.session": { inProgress: true, g } },
});
