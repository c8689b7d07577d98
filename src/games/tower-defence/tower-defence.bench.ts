import { measureFrames } from "../../../tools/bench/frames";
import { TdEngineFactory } from "./engine";
import { fortified, savedBattle } from "./test-battles";

const engine = TdEngineFactory();

/** Eight seconds into the wave, when the swarm is on the board. */
const S = { ...fortified(29, 40, 2), lives: 200, maxLives: 200 };
engine.startWave(S, () => 0);
while (S.time < 8) engine.step(S, 1 / 60);

measureFrames("tower-defence", "one frame of wave 29, 40 towers, double speed", {
  limit: 16,
  count: 120,
  stored: { ...savedBattle(S), "tower-defence.prefs": { speed: 2 } },
});
