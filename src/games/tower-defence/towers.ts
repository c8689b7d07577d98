/** `rate`: seconds between shots; `slow`: fraction of speed lost; `chain`: enemies hit by one shot. */
export const TOWERS = {
  archer: {
    cost: 60,
    range: 2.6,
    dps: 15,
    rate: 0.55,
    splash: 0,
    slow: 0,
    chain: 0,
    color: "#E07A5F",
  },
  cannon: {
    cost: 115,
    range: 2.3,
    dps: 34,
    rate: 1.5,
    splash: 1,
    slow: 0,
    chain: 0,
    color: "#C8783C",
  },
  frost: {
    cost: 95,
    range: 2.2,
    dps: 8,
    rate: 0.9,
    splash: 0.9,
    slow: 0.45,
    chain: 0,
    color: "#6BB6C4",
  },
  tesla: {
    cost: 155,
    range: 2.5,
    dps: 26,
    rate: 0.85,
    splash: 0,
    slow: 0,
    chain: 3,
    color: "#A57BD1",
  },
};
export type Kind = keyof typeof TOWERS;
export const KINDS = Object.keys(TOWERS) as Kind[];

export const MAX_LEVEL = 4; // from 0
const RANGE_FACTOR = [1, 1.12, 1.26, 1.33, 1.4];
const DPS_FACTOR = [1, 1.65, 2.6, 3.7, 5];
const UPGRADE_TENTHS = [9, 17, 28, 42]; // of the tower's cost; whole numbers, so that halves round up

export function towerStats(kind: Kind, level: number) {
  const { range, dps, rate, splash, slow, chain, color } = TOWERS[kind];
  return {
    range: range * RANGE_FACTOR[level],
    dps: dps * DPS_FACTOR[level],
    rate: rate / (1 + 0.14 * level),
    splash: splash * (1 + 0.14 * level),
    slow: Math.min(0.68, slow * (1 + 0.2 * level)),
    chain: chain > 0 ? chain + level : 0,
    color,
  };
}

export type TowerStats = ReturnType<typeof towerStats>;

/** The price of an upgrade from this level to the next. */
export const upgradeCost = (kind: Kind, level: number): number =>
  Math.round((TOWERS[kind].cost * UPGRADE_TENTHS[level]) / 10);

/** The total price of a tower and its upgrades. */
export const goldPaid = (kind: Kind, level: number): number =>
  level === 0 ? TOWERS[kind].cost : goldPaid(kind, level - 1) + upgradeCost(kind, level - 1);
