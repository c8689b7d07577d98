/*
 * Measures frames with Space held down, from a stored run that already faces the flagship of stage
 * 9.
 */
import { measureFrames } from "../../../tools/bench/frames";
import { facingFlagship } from "./test-raids";

measureFrames("starraid", "one frame of stage 9 while firing", {
  limit: 4,
  stored: {
    "starraid.camp": { v: 1, unlocked: 9 },
    "starraid.session": { inProgress: true, s: facingFlagship(9), daily: null },
  },
  begin: (page) => page.keyboard.down("Space"),
});
