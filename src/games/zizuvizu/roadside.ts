import { levelAt, round } from "./road";

export const BIOMES = ["fields", "forest", "pass", "desert"] as const;
export type Biome = (typeof BIOMES)[number];

/** What is beside the road in each land. Kinds that are listed several times are more common. */
export const KINDS = {
  fields: ["tree", "tree", "bush", "house", "animal", "sign", "pole"],
  forest: ["pine", "pine", "pine", "tree", "animal", "sign", "bush"],
  pass: ["rock", "pine", "rock", "animal", "sign", "pole", "pine"],
  desert: ["cactus", "rock", "cactus", "house", "animal", "sign", "bush"],
} as const;
export type PropKind = (typeof KINDS)[Biome][number];

/** The roadside is divided into slots of this many metres, each with a thing on either side. */
export const SIDE_STEP = 16;
/** Only this many metres of a slot can have things in them. */
const SLOT_ROOM = 11.2;
/** Least distance of a thing from the centre of the road, in metres. */
export const SIDE_MIN = 8.6;
const SIDE_SPAN = 9;

export interface Prop {
  k: number; // its slot
  y: number; // distance from the start of the ride, m
  side: -1 | 1;
  X: number; // metres from the centre of the road, negative on the left
  kind: PropKind;
  biome: Biome;
  v: number; // 0 to 1, to vary the drawing
}

export const biomeAt = (p: number, diff: string): Biome =>
  BIOMES[(levelAt(p, diff) - 1) % BIOMES.length];

/** A hash of two numbers, from 0 to below 1. */
function mix(a: number, b: number): number {
  let t = Math.imul(a ^ Math.imul(b + 0x9e3779b9, 0x85ebca6b), 0xc2b2ae35);
  t = Math.imul(t ^ (t >>> 15), 0x27d4eb2f);
  return ((t ^ (t >>> 13)) >>> 0) / 2 ** 32;
}

/** How far beyond `SIDE_MIN` a thing is: houses have a garden, signs are at the verge. */
function distance(kind: PropKind, share: number): number {
  if (kind === "house") return 2.5 + share * 6.5;
  if (kind === "sign" || kind === "pole") return 0.4 + share * 0.8;
  return share * SIDE_SPAN;
}

/** The two things of a slot. The roadside isn't stored, as a seed always gives the same things. */
export function props(sd: number, k: number, biome: string): Prop[] {
  const land = BIOMES.find((known) => known === biome) ?? "fields";
  return ([-1, 1] as const).map((side, s) => {
    const share = (j: number) => mix(sd, 8 * k + 4 * s + j);
    const kind = KINDS[land][Math.floor(share(1) * KINDS[land].length)];
    return {
      k,
      y: round(k * SIDE_STEP + share(0) * SLOT_ROOM, 2),
      side,
      X: round(side * (SIDE_MIN + distance(kind, share(2))), 2),
      kind,
      biome: land,
      v: share(3),
    };
  });
}
