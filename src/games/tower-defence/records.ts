import type { Store } from "../../core/player/storage";
import { fieldsOf, isWhole, oneOf } from "../../game-kit/rules/checks";
import { MAP_IDS, type MapId } from "./maps";

export interface Prefs {
  map: MapId;
  speed: number; // steps in a frame
  auto: boolean; // waves start by themselves
}

/** The player's choices and the stars of the maps. */
export function makeRecords(store: Store) {
  const stored = fieldsOf(store.get("prefs"));
  const prefs: Prefs = {
    map: oneOf(MAP_IDS, stored?.map, "m1"),
    speed: oneOf([1, 2], stored?.speed, 1),
    auto: stored?.auto === true,
  };
  const book = () => fieldsOf(store.get("stars"));

  function starsOf(map: string): number {
    const stars = book()?.[map];
    return isWhole(stars, 0, 3) ? stars : 0;
  }

  return {
    prefs,
    choose: (change: Partial<Prefs>): void => void store.set("prefs", Object.assign(prefs, change)),
    starsOf,
    raiseStars(map: string, stars: number): void {
      if (stars > starsOf(map)) store.set("stars", { ...book(), [map]: stars });
    },
  };
}

export type Records = ReturnType<typeof makeRecords>;
