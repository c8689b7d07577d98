import { type AimGrid, scatter, searchAim } from "../../game-kit/rules/ballistics";
import type { Random } from "../../game-kit/rules/draws";
import { readLevel } from "../../game-kit/rules/levels";
import { type Arm, left, type Match } from "./match";
import { damageTo, fromTank, simulate } from "./shot";

/** The standard deviations of the bot's errors in angle and power. */
export const SPREAD = { easy: { a: 6, p: 8 }, medium: { a: 3.2, p: 4 }, hard: { a: 1.8, p: 2.2 } };

const GRID: AimGrid = {
  angles: [15, 81, 6],
  powers: [22, 100, 6],
  fine: { angle: 3, power: 3, powerStep: 1 },
};

/** Weapons by preference. A later one must promise over `MARGIN` points more damage to be chosen. */
const FAVOURITES: Arm[] = ["heavy", "roller", "triple", "shell"];
const MARGIN = 2;

/** Finds the aim that does the most damage with a weapon, or else comes closest. */
export const aim = (M: Match, seat: number, arm: Arm) =>
  searchAim(GRID, (angle, power) => {
    const sim = simulate(M, seat, arm, angle, power);
    const dmg = damageTo(sim, 1 - seat) - 1.5 * damageTo(sim, seat);
    const near = Math.min(1e9, ...sim.blasts.map(({ x, y }) => fromTank(M, 1 - seat, x, y)));
    return { score: dmg * 100 - near, dmg };
  });

export function botPlan(M: Match, seat: number, level: string, random: Random) {
  const chosen = FAVOURITES.filter((arm) => arm === "shell" || left(M, seat, arm) > 0)
    .map((arm) => ({ arm, ...aim(M, seat, arm) }))
    .reduce((best, next) => (next.dmg > best.dmg + MARGIN ? next : best));
  return { arm: chosen.arm, ...scatter(chosen, SPREAD[readLevel(level)], random) };
}
