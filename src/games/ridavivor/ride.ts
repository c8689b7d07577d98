import type { Fields } from "../../game-kit/rules/checks";
import { drawSeed, type Random } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import type { Run } from "./drive";
import type { Plan } from "./driver";
import type { RidavivorEngine } from "./engine";
import type { Prefs } from "./prefs";

/** The distance to the flag in a daily. */
export const FINISH = 1000;

/** One run on the page. */
export interface Ride {
  S: Run; // the player's
  B: Run | null; // the bot's, in a race
  level: Level; // of that bot
  /**
   * Searches for a road on which the bot reaches the flag, for up to `steps` steps at a time. Returns
   * true once the ride is on that road. Null if there is nothing to search for.
   */
  search: ((steps: number) => boolean) | null;
  isFlipping: boolean; // whether a full turn in the air is waiting to count, on landing
}

/** Creates, saves and restores the rides of a page. */
export function makeRides(engine: RidavivorEngine, isDaily: boolean, prefs: () => Readonly<Prefs>) {
  let dailySeed: number | null = null; // found once, then used for every try

  function planOf(): Plan {
    if (isDaily) return { finish: FINISH };
    const { scene, car, mode, level } = prefs();
    return mode === "race" ? { finish: engine.RACE, scene, car, level } : { finish: 0, scene, car };
  }

  function create(random: Random): Ride {
    const plan = planOf();
    const seed = dailySeed ?? drawSeed(random);
    const ride: Ride = {
      ...start(seed, plan),
      level: prefs().level,
      search: null,
      isFlipping: false,
    };
    if (plan.finish > 0 && dailySeed === null) ride.search = makeSearch(ride, seed, plan);
    return ride;
  }

  function start(seed: number, { finish, scene, car, level }: Plan): Pick<Ride, "S" | "B"> {
    const onStart = () => engine.newGame(seed, finish, scene, car);
    return { S: onStart(), B: level ? onStart() : null };
  }

  function makeSearch(ride: Ride, first: number, plan: Plan) {
    const { drive } = engine.searchRoad(first, plan);
    return (steps: number): boolean => {
      const seed = drive(steps);
      if (seed === null) return false;
      if (seed !== first) Object.assign(ride, start(seed, plan));
      if (isDaily) dailySeed = seed;
      ride.search = null;
      return true;
    };
  }

  /** A run that has only just begun isn't saved. */
  function snapshot({ S, B, level }: Ride): object | false {
    if (S.t < 1) return false;
    return { s: engine.snapshot(S), b: B && engine.snapshot(B), lv: level };
  }

  function restore({ s, b, lv }: Fields): Ride | null {
    const S = engine.restore(s);
    const isRace = Boolean(b) && !isDaily;
    const B = isRace ? engine.restore(b) : null;
    if (!S || (isRace && !B)) return null;
    return { S, B, level: engine.levelOf(lv), search: null, isFlipping: false };
  }

  return { create, snapshot, restore };
}
