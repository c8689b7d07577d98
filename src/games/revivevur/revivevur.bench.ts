/*
 * Measures two costs: making a new map for four sides, and drawing a frame while a bot attacks on
 * a crowded one. Fixed seeds give `newGame` the same random input on every run.
 */
import { measureEach } from "../../../tools/bench/decisions";
import { measureFrames } from "../../../tools/bench/frames";
import { rng } from "../../core/random";
import { RevivevurEngineFactory } from "./engine";
import type { War } from "./rules";

const engine = RevivevurEngineFactory();

measureEach("revivevur: newGame for four sides, over 100 seeds", { worst: 40 }, (timed) => {
  for (let seed = 1; seed <= 100; seed++) timed(() => engine.newGame(4, rng(seed)));
});

/** A map of 32 regions, full of dice, on which a bot attacks again and again. */
function crowdedWar(): War {
  // The loop has no upper limit: it ends only when a seed gives 32 regions.
  for (let seed = 1; ; seed++) {
    const S = engine.newGame(4, rng(seed));
    // Dice run from 5 to 8, so region 6 gets 5 + 2 = 7. Turn 1 belongs to a bot, as side 0 is the
    // person.
    if (S.n === 32) return { ...S, dice: S.dice.map((_, region) => 5 + (region % 4)), turn: 1 };
  }
}

const g = { mode: "bot", level: "hard", daily: null, S: { ...crowdedWar(), moves: 1 } };

measureFrames("revivevur", "one frame of an attack on 32 regions", {
  limit: 4,
  stored: { "revivevur.session": { inProgress: true, g } },
});
