import { measureFrames } from "../../../tools/bench/frames";
import { GooseEngineFactory } from "./engine";

// a throw of 9 from here moves on from goose to goose
const s = { ...GooseEngineFactory().newGame(2), pos: [14, 3], moved: [true, true], rolls: 2 };
const g = { players: 2, seats: ["person", "person"], s, roll: [4, 5] };

measureFrames("goose", "one frame of a walk", {
  limit: 3,
  count: 60,
  stored: { "goose.session": { inProgress: true, g } },
});
