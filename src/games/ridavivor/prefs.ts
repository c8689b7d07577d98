/*
 * Gives makeChoices the rules for the player's choices: lists with a fallback, or functions that
 * turn a stored value into one the game accepts.
 */
import type { GameContext } from "../../core/game/game-shell";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import type { Level } from "../../game-kit/rules/levels";
import type { Owned } from "../../game-kit/rules/owned";
import { type CarId, carOf, type SceneId, sceneOf } from "./choices";
import { SPEED_UNITS, type SpeedUnit } from "./dials";

const MODES = ["solo", "race"] as const;
export type Mode = (typeof MODES)[number];

/** What the player has chosen. */
export interface Prefs {
  speed: SpeedUnit;
  scene: SceneId;
  car: CarId;
  mode: Mode;
  level: Level;
}

export const makePrefs = (ctx: GameContext, owned: Owned<CarId>) =>
  makeChoices<Prefs>(ctx, {
    speed: { allowed: SPEED_UNITS, fallback: "kmh" },
    scene: sceneOf,
    // Ownership is checked on what carOf returns, not on the raw value, so a stored car that isn't
    // owned becomes the buggy.
    car(stored) {
      const car = carOf(stored);
      return owned.has(car) ? car : "buggy";
    },
    mode: { allowed: MODES, fallback: "solo" },
    level: LEVEL_OPTION,
  });
