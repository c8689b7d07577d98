/*
 * Finds the texts for a car or a kind of weather: a table turns the id into text keys, and the
 * caller's `t` turns a key into words.
 */
import type { TextOf } from "../../game-kit/page/page";
import type { CarId, SceneId } from "./choices";
import type { texts } from "./texts";

export type Text = TextOf<typeof texts>;

const CARS = {
  buggy: { name: "carBuggy", about: "dBuggy" },
  jeep: { name: "carJeep", about: "dJeep" },
  truck: { name: "carTruck", about: "dTruck" },
  racer: { name: "carRacer", about: "dRacer" },
} as const;

/**
 * The keys are listed because they can't be built from the ids: `rain` uses `gripWet`.
 */
const SCENES = {
  sun: { name: "scSun", grip: "gripSun" },
  snow: { name: "scSnow", grip: "gripSnow" },
  rain: { name: "scRain", grip: "gripWet" },
  night: { name: "scNight", grip: "gripNight" },
} as const;

export const carName = (t: Text, id: CarId): string => t(CARS[id].name);
export const carAbout = (t: Text, id: CarId): string => t(CARS[id].about);
export const sceneName = (t: Text, id: SceneId): string => t(SCENES[id].name);
/** Describes the road in this weather. */
export const gripText = (t: Text, id: SceneId): string => t(SCENES[id].grip);
