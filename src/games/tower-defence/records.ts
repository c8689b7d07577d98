/*
 * Gives the game the player's last choices through `makeChoices`, and a book of stars by map id
 * under the store key "stars". Each read of a map's stars is checked, so absent or damaged data
 * counts as no stars.
 */
import type { GameContext } from "../../core/game/game-shell";
import { makeChoices } from "../../game-kit/page/choices";
import { fieldsOf, isWhole } from "../../game-kit/rules/checks";
import { MAP_IDS, type MapId } from "./maps";

export interface Prefs {
  map: MapId;
  speed: number; // steps per frame
  auto: boolean; // whether waves start by themselves
}

/** The player's choices and the stars of the maps. */
export function makeRecords(ctx: GameContext) {
  const { store } = ctx;
  const choices = makeChoices<Prefs>(ctx, {
    map: { allowed: MAP_IDS, fallback: "m1" },
    speed: { allowed: [1, 2], fallback: 1 },
    auto: { allowed: [false, true], fallback: false },
  });
  const book = () => fieldsOf(store.get("stars"));

  function starsOf(map: string): number {
    const stars = book()?.[map];
    return isWhole(stars, 0, 3) ? stars : 0;
  }

  return {
    prefs: choices.last,
    choose: choices.keep,
    starsOf,
    raiseStars(map: string, stars: number): void {
      // Only a better result is written: with 2 stars stored, another 2 changes nothing and a 3
      // replaces it. The spread keeps the stars of the other maps.
      if (stars > starsOf(map)) store.set("stars", { ...book(), [map]: stars });
    },
  };
}

export type Records = ReturnType<typeof makeRecords>;
