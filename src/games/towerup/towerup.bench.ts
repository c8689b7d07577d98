/*
 * Measures a frame of a resumed game with 40 perfect floors, more than the 35 that the view paints
 * at once.
 */
import { measureFrames } from "../../../tools/bench/frames";
import { TowerUpEngineFactory } from "./engine";
import { perfectTower } from "./test-towers";

const s = TowerUpEngineFactory().snapshot(perfectTower(40));

measureFrames("towerup", "one frame at height 40", {
  limit: 5,
  stored: { "towerup.session": { inProgress: true, s, seed: 1, daily: null } },
  begin: (page) => page.keyboard.press("Space"),
});
