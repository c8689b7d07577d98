import { clamp } from "../../core/random";
import { KIND, type Raid, type Raider, STAGES, WAVES } from "./raid";

/** The difficulty, from 0 in the campaign's first wave to 1 in its last. */
export const diff = (stage: number, wave: number): number =>
  clamp(((stage - 1) * WAVES + clamp(wave, 1, WAVES) - 1) / (STAGES * WAVES - 1), 0, 1);

/** How a wave attacks. Gaps are in seconds, speeds in units per second. */
export function knobs(stage: number, wave: number) {
  const d = diff(stage, wave);
  const x = -0.35 + 1.5 * d;
  return {
    x,
    diveGap: 3.2 - 1.7 * x,
    divers: Math.max(1, 1 + Math.floor(2.5 * x)), // at the same time
    fireGap: 1.7 - 0.85 * x,
    volley: x > 0.85 ? 2 : 1, // number of raiders that fire together
    shotV: 210 + 90 * x,
    diveV: 190 + 110 * x,
    diveShots: x < 0.3 ? 1 : x < 1 ? 2 : 3,
    weight: 10 + 24 * d, // of the formation to look for
  };
}

export type Knobs = ReturnType<typeof knobs>;

export const bossHp = (stage: number): number => 10 + 4 * stage;
export const bossR = (stage: number): number => 24 + stage;
export const bossPts = (stage: number): number => 300 + 100 * stage;
export const bossGap = (stage: number): number => 2.3 - 0.12 * stage;
export const bossFan = (stage: number): number => [1, 1, 3, 3, 5, 5, 5, 7, 7][stage - 1];
export const bossSweep = (stage: number): number => (stage >= 8 ? 10 : stage >= 6 ? 7 : 0);

/** The radius within which a raider is hit. */
export const rad = ({ stage }: Raid, { k }: Raider): number =>
  k === "k" ? bossR(stage) : KIND[k].r;
