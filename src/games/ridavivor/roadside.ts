import { hash } from "./course";

const SCENERY_GAP = 6;
const ANIMAL_GAP = 40;

export type SceneryKind = "tree" | "bush" | "stone" | "sign" | "fence";

export interface Scenery {
  kind: SceneryKind;
  x: number;
  s: number; // its size, 0.75 to 1.25
  v: number; // variation within its kind, 0 to 1
}

const ANIMALS = ["rabbit", "bird", "deer"] as const;
export type AnimalKind = (typeof ANIMALS)[number];

export interface Animal {
  kind: AnimalKind;
  x: number; // its home
  ph: number; // phase of its movement, in radians
}

/** Where an animal is. */
export interface AnimalPose {
  x: number;
  up: number; // above the ground
  dir: 1 | -1; // 1 if it faces forwards along the road
}

/** How fast the animals move to and fro, and how far from home. */
const ROAMING = {
  rabbit: { rate: 0.6, range: 3 },
  bird: { rate: 0.9, range: 6 },
  deer: { rate: 0.25, range: 2.5 },
};

function kindOf(chance: number): SceneryKind | null {
  if (chance < 0.3) return "tree";
  if (chance < 0.45) return "bush";
  if (chance < 0.55) return "stone";
  if (chance < 0.6) return "sign";
  return chance < 0.72 ? "fence" : null;
}

/** The scenery beside the road between two positions, and up to 3 m beyond them. */
export function scenery(seed: number, x0: number, x1: number): Scenery[] {
  const found: Scenery[] = [];
  const first = Math.max(1, Math.floor(x0 / SCENERY_GAP) - 1);
  for (let i = first; SCENERY_GAP * i <= x1 + 6; i++) {
    const kind = kindOf(hash(seed + 101, i));
    const x = SCENERY_GAP * i + 5 * hash(seed + 102, i);
    if (!kind || x < x0 - 3 || x > x1 + 3) continue;
    found.push({ kind, x, s: 0.75 + 0.5 * hash(seed + 103, i), v: hash(seed + 104, i) });
  }
  return found;
}

/** The animals that live between two positions, and up to 8 m beyond them. */
export function animals(seed: number, x0: number, x1: number): Animal[] {
  const found: Animal[] = [];
  const first = Math.max(1, Math.floor(x0 / ANIMAL_GAP) - 1);
  for (let i = first; ANIMAL_GAP * i <= x1 + 40; i++) {
    const x = ANIMAL_GAP * i + 30 * hash(seed + 112, i);
    if (hash(seed + 111, i) > 0.45 || x < x0 - 8 || x > x1 + 8) continue;
    const kind = ANIMALS[Math.floor(3 * hash(seed + 113, i))];
    found.push({ kind, x, ph: 6.283 * hash(seed + 114, i) });
  }
  return found;
}

/** Where an animal is at time `t`, in seconds. */
export function animalAt({ kind, x, ph }: Animal, t: number): AnimalPose {
  const { rate, range } = ROAMING[kind];
  const phase = t * rate + ph;
  const flight = kind === "bird" ? 3.2 + 0.6 * Math.sin(2.3 * phase) : 0;
  const hop = kind === "rabbit" ? 0.35 * Math.abs(Math.sin(5 * t + ph)) : 0;
  return { x: x + range * Math.sin(phase), up: flight + hop, dir: Math.cos(phase) >= 0 ? 1 : -1 };
}
