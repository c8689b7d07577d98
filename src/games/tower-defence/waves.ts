import type { Random } from "../../game-kit/rules/draws";

/** Values in the first wave. `armor` is the fraction of damage blocked, `r` the radius in cells. */
export const TYPES = {
  grunt: { hp: 22, speed: 1, armor: 0, bounty: 6, r: 0.3, color: "#7BAE7F" },
  runner: { hp: 15, speed: 1.85, armor: 0, bounty: 7, r: 0.25, color: "#6BB6C4" },
  armor: { hp: 55, speed: 0.72, armor: 0.35, bounty: 12, r: 0.34, color: "#9AA3AB" },
  swarm: { hp: 9, speed: 1.3, armor: 0, bounty: 3, r: 0.2, color: "#E4A853" },
  boss: { hp: 520, speed: 0.55, armor: 0.3, bounty: 90, r: 0.46, color: "#A57BD1" },
};
export type EnemyType = keyof typeof TYPES;

export interface Group {
  type: EnemyType;
  count: number;
  gap: number; // seconds between two of them
  delay: number; // seconds from the start of the wave
}

/**
 * The groups of a wave. Only the swarm is random: it takes one random number from wave 7 on, except in
 * waves with a boss, which never have a swarm.
 */
export function waveComposition(wave: number, random: Random = Math.random): Group[] {
  const groups: Group[] = [];
  const add = (type: EnemyType, count: number, gap: number, delay: number) =>
    groups.push({ type, count: Math.floor(count), gap, delay });
  if (wave % 10 === 0) {
    add("boss", 1 + wave / 20, 1.4, 0);
    add("grunt", 6 + wave, 0.5, 2.5);
    return groups;
  }
  add("grunt", 5 + 1.15 * wave, 0.62, 0);
  if (wave >= 3) add("runner", 2 + 0.5 * wave, 0.42, 1.6);
  if (wave >= 5) add("armor", 1 + 0.42 * wave, 0.9, 3);
  if (wave >= 7 && random() < 0.65) add("swarm", 8 + 2 * wave, 0.16, 5);
  return groups;
}

/** How a wave changes the values of a type: by these factors, except that `armor` is added. */
export const waveScale = (wave: number) => ({
  hp: 1.185 ** (wave - 1),
  speed: 1 + Math.min(0.4, 0.016 * (wave - 1)),
  armor: Math.min(0.34, 0.085 * Math.floor((wave - 1) / 5)),
  bounty: 1 + 0.03 * (wave - 1),
});

export type WaveScale = ReturnType<typeof waveScale>;

/** The gold for a kill, calculated in hundredths so that halves round up. */
export const bountyOf = (type: EnemyType, wave: number): number =>
  Math.round((TYPES[type].bounty * (100 + 3 * (wave - 1))) / 100);

/** The total health and number of enemies in a wave, including its swarm. */
export function waveBudget(wave: number) {
  const groups = waveComposition(wave, () => 0.5);
  const health = groups.reduce((sum, { type, count }) => sum + TYPES[type].hp * count, 0);
  return {
    hp: Math.round(health * waveScale(wave).hp),
    count: groups.reduce((sum, { count }) => sum + count, 0),
  };
}
