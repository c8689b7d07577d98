/** The most dice that a region can hold. */
export const MAXD = 8;

/** The chance of each sum of this many dice, indexed by the sum. */
function sumsOf(dice: number): number[] {
  if (dice === 0) return [1];
  const sums: number[] = new Array(6 * dice + 1).fill(0);
  sumsOf(dice - 1).forEach((chance, sum) => {
    for (let face = 1; face <= 6; face++) sums[sum + face] += chance / 6;
  });
  return sums;
}

function beats(attackers: number[], defenders: number[]): number {
  let lower = 0; // the chance that the defenders' sum is lower
  return attackers.reduce((total, chance, sum) => {
    const won = total + chance * lower;
    lower += defenders[sum] ?? 0;
    return won;
  }, 0);
}

let table: number[][] | null = null;

function makeTable(): number[][] {
  const sums = Array.from({ length: MAXD + 1 }, (_, dice) => sumsOf(dice));
  return sums.map((mine, a) =>
    sums.map((theirs, b) => (a < 2 ? 0 : b === 0 ? 1 : beats(mine, theirs))),
  );
}

const inTable = (dice: number) => Math.max(0, Math.min(MAXD, dice));

/** The chance that `a` dice roll more than `b` dice. It is 0 for a single die, which can't attack. */
export function pwin(a: number, b: number): number {
  table ??= makeTable();
  return table[inTable(a)][inTable(b)];
}
