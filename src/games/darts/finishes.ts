import { type Hit, mk, THROWS } from "./board";

/** The beds that can end a game, most preferred first. */
const DOUBLES = [20, 16, 18, 12, 10, 8, 14, 6, 4, 2, 19, 17, 15, 13, 11, 9, 7, 5, 3, 1, 25].map(
  (n) => mk(n, 2),
);

/** The scores that the bot prefers to leave, best first. */
const LEAVES = [32, 40, 16, 36, 24, 20, 8, 12, 28, 4];

/** Exactly `darts` darts that score `need`, or null. */
function setUp(need: number, darts: number): string[] | null {
  if (darts === 0) return need === 0 ? [] : null;
  if (need <= 0 || need > 60 * darts) return null;
  for (const bed of THROWS) {
    const rest = setUp(need - bed.score, darts - 1);
    if (rest) return [bed.label, ...rest];
  }
  return null;
}

/** The shortest way to finish with at most `darts` darts, or null. */
export function checkout(rem: number, darts: number): string[] | null {
  for (let before = 0; before < darts; before++) {
    for (const double of DOUBLES) {
      const way = setUp(rem - double.score, before);
      if (way) return [...way, double.label];
    }
  }
  return null;
}

function rateLeave(leave: number): number {
  if (LEAVES.includes(leave)) return 20 - LEAVES.indexOf(leave);
  if (checkout(leave, 1)) return 5;
  return checkout(leave, 2) ? 2 : 0;
}

/** The bed for the bot to aim at. */
export function target(rem: number, darts: number): string {
  const finish = checkout(rem, darts);
  if (finish) return finish[0];
  if (rem >= 102) return "T20";
  const rate = ({ score, m }: Hit) => rateLeave(rem - score) + (m === 1 ? 0.5 : 0);
  let best = { label: "T20", rating: -1 };
  for (const bed of THROWS) {
    const rating = bed.m === 2 || rem - bed.score < 2 ? -1 : rate(bed);
    if (rating > best.rating) best = { label: bed.label, rating };
  }
  return best.label;
}
