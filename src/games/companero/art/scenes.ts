import { lazily } from "../markup";
import { FOODS } from "./foods";

/** What the care scenes need, in the units of the animals' drawings. */
export interface SceneSet {
  /** A point beside each animal's mouth. */
  bocas: Record<string, [x: number, y: number]>;
  burbujas: [x: number, y: number, r: number][];
  pelota: [x: number, y: number, r: number];
  /** The drawing of each consumable. */
  comidas: Record<string, string>;
}

export const SCENES: SceneSet = {
  bocas: {
    fox: [60, 83],
    owl: [60, 70],
    cat: [60, 81],
    bear: [60, 83],
    vossamer: [60, 85],
    conejo: [60, 86],
    panda: [60, 83],
    nutria: [60, 86],
  },
  burbujas: [
    [22, 104, 8],
    [98, 100, 7],
    [16, 138, 6],
    [103, 134, 9],
    [24, 84, 4.5],
    [86, 156, 6],
    [62, 110, 4],
    [30, 160, 5],
    [96, 80, 5],
  ],
  pelota: [100, 149, 12],
  comidas: lazily(FOODS),
};
