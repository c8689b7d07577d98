/** What runs can differ in besides the road: the weather and the car. */

export const SCENE_IDS = ["sun", "snow", "rain", "night"] as const;
export type SceneId = (typeof SCENE_IDS)[number];

export const CAR_IDS = ["buggy", "jeep", "truck", "racer"] as const;
export type CarId = (typeof CAR_IDS)[number];

export interface Car {
  id: CarId;
  price: number; // coins, once
  motor: number; // acceleration of a wheel with the gas pressed, m/s²
  vmax: number; // top speed of a wheel, m/s
  burn: number; // seconds of gas in a full tank
  grip: number; // factor for the road's grip
  air: number; // how strongly gas and brake turn the car in the air, rad/s²
}

/** The grip of a dry road. */
export const MU = 1.15;
const GRIP: Record<SceneId, number> = { sun: MU, snow: 0.2, rain: 0.34, night: MU };

const CARS: Record<CarId, Omit<Car, "id">> = {
  buggy: { price: 0, motor: 28, vmax: 15, burn: 30, grip: 1, air: 5.5 },
  jeep: { price: 300, motor: 30, vmax: 15.5, burn: 38, grip: 1.15, air: 5.5 },
  truck: { price: 800, motor: 32, vmax: 16.5, burn: 46, grip: 1.3, air: 6 },
  racer: { price: 2000, motor: 35, vmax: 18, burn: 56, grip: 1.45, air: 6.5 },
};

/** Reads the id of a scene; anything unknown is sunny. */
export const sceneOf = (id: unknown): SceneId => SCENE_IDS.find((known) => known === id) ?? "sun";
export const grip = (scene?: unknown): number => GRIP[sceneOf(scene)];

/** Reads the id of a car; anything unknown is the buggy. */
export const carOf = (id: unknown): CarId => CAR_IDS.find((known) => known === id) ?? "buggy";

export function car(id?: unknown): Car {
  const known = carOf(id);
  return { id: known, ...CARS[known] };
}
