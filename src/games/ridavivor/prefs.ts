import type { Store } from "../../core/player/storage";
import { fieldsOf, oneOf } from "../../game-kit/rules/checks";
import { type Level, readLevel } from "../../game-kit/rules/levels";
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

export function readPrefs(store: Store, owned: Owned<CarId>): Prefs {
  const stored = fieldsOf(store.get("prefs")) ?? {};
  const car = carOf(stored.car);
  return {
    ...stored,
    speed: oneOf(SPEED_UNITS, stored.speed, "kmh"),
    scene: sceneOf(stored.scene),
    car: owned.has(car) ? car : "buggy",
    mode: oneOf(MODES, stored.mode, "solo"),
    level: readLevel(stored.level),
  };
}
