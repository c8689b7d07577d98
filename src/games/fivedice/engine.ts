/*
 * Holds the rules and scoring of the dice game, with no access to the page. Faces are not drawn
 * from a running generator but computed from seed, round, roll and die, so the same seed replays
 * the same game. The shared dice rounds handle rolling and holding; place then writes the score
 * into the sheet, moves to the next round and reports what happened. Bonus and total are worked
 * out from the sheet each time and are never stored.
 */
import { fieldsOf, isWhole } from "../../game-kit/rules/checks";
import {
  DICE,
  type DiceRounds,
  makeDiceRounds,
  noDice,
  ROLLS,
} from "../../game-kit/rules/dice-rounds";

/**
 * The order matters: the first six rows must follow the faces 1 to 6, because score and canHold
 * derive the face from the index, and the view splits its columns at UPPER.
 */
const CATS = [
  "ones",
  "twos",
  "threes",
  "fours",
  "fives",
  "sixes",
  "three",
  "four",
  "full",
  "small",
  "large",
  "yacht",
  "chance",
] as const;
const UPPER = 6; // number of upper rows, which count one face each
const ROUNDS = CATS.length;
/**
 * Three of each face reach this exactly: 3 * (1 + 2 + 3 + 4 + 5 + 6) = 63.
 */
const BONUS_AT = 63;
const BONUS = 35;
const FACES = [1, 2, 3, 4, 5, 6];

export type Cat = (typeof CATS)[number];
/** Points by row, or null if the row is still open. */
export type Sheet = Record<Cat, number | null>;

export interface FiveDice extends DiceRounds {
  sheet: Sheet;
}

export interface Placement {
  cat: Cat;
  points: number;
  bonus: boolean; // whether this row earned the bonus
  over: boolean;
}

/** The rows with a fixed score. */
const FIXED: Partial<Record<Cat, number>> = { full: 25, small: 30, large: 40, yacht: 50 };

/**
 * Open rows are null and count as 0.
 */
const sum = (values: (number | null)[]) => values.reduce<number>((all, v) => all + (v ?? 0), 0);

function sheetOf(value: (cat: Cat) => number | null): Sheet {
  const sheet = {} as Sheet;
  for (const cat of CATS) sheet[cat] = value(cat);
  return sheet;
}

/**
 * Math.imul keeps each product within 32 bits. The final `>>> 0` makes the result non-negative;
 * without it die could return faces below 1.
 */
function fmix32(value: number): number {
  let h = Math.imul(value ^ (value >>> 16), 0x85ebca6b);
  h = Math.imul(h ^ (h >>> 13), 0xc2b2ae35);
  return (h ^ (h >>> 16)) >>> 0;
}

/** The face of a die. Saved games and dailies depend on these numbers: never change them. */
function die(seed: number, round: number, roll: number, i: number): number {
  // Gives every die of a game its own number as long as `roll` stays below 4 and `i` below 8.
  // Round 0, roll 2, die 4 gives 21, and round 1, roll 0, die 0 gives 33.
  const place = Math.imul((round * 4 + roll) * 8 + i + 1, 0x9e3779b1);
  const hash = fmix32(fmix32((fmix32(seed ^ 0x5f3759df) + place) | 0));
  // The hash is below 2 ** 32, so the quotient stays below 6 and the face lies between 1 and 6.
  return 1 + Math.floor((hash * 6) / 2 ** 32);
}

/**
 * Counts neighbouring faces that occur at least once: 13456 has the counts 1 0 1 1 1 1 and a run
 * of 4, 12456 only reaches 3.
 */
function longestRun(counts: number[]): number {
  let run = 0;
  let longest = 0;
  for (const count of counts) {
    run = count > 0 ? run + 1 : 0;
    longest = Math.max(longest, run);
  }
  return longest;
}

function score(cat: Cat, dice: number[]): number {
  const counts = FACES.map((face) => dice.filter((shown) => shown === face).length);
  const row = CATS.indexOf(cat);
  if (row < 0) return 0;
  if (row < UPPER) return FACES[row] * counts[row];
  const most = Math.max(...counts);
  // A full house needs a count of exactly 3 and one of exactly 2, so five alike don't qualify. The
  // other patterns may overlap: 44442 fits both three and four.
  const fits: Partial<Record<Cat, boolean>> = {
    three: most >= 3,
    four: most >= 4,
    full: counts.includes(3) && counts.includes(2),
    small: longestRun(counts) >= 4,
    large: longestRun(counts) >= 5,
    yacht: most === DICE,
    chance: true,
  };
  // A fitting row gives its fixed score if it has one, otherwise the sum of all five dice.
  return fits[cat] ? (FIXED[cat] ?? sum(dice)) : 0;
}

function canHold(cat: Cat, points: unknown): boolean {
  const face = CATS.indexOf(cat) + 1;
  // Fours, for example, accept 0, 4, 8, 12, 16 and 20.
  if (face <= UPPER) return isWhole(points, 0, DICE * face) && points % face === 0;
  // Rows without a fixed score hold a sum of five dice, which lies between 5 and 30.
  return points === 0 || (FIXED[cat] ? points === FIXED[cat] : isWhole(points, 5, 30));
}

export function FiveDiceEngineFactory() {
  const { over, roll, toggle, nextRound, hasDice } = makeDiceRounds(ROUNDS, die);

  // The dice show 1 to 5 before the first roll, but with `rolls` at 0 isOpen keeps every row
  // closed, so they can't be scored.
  const newGame = (seed: number): FiveDice => ({
    dice: [1, 2, 3, 4, 5],
    held: noDice(),
    rolls: 0,
    round: 0,
    sheet: sheetOf(() => null),
    seed: seed | 0,
  });

  const upper = (sheet: Sheet) => sum(CATS.slice(0, UPPER).map((cat) => sheet[cat]));
  const bonus = (sheet: Sheet) => (upper(sheet) >= BONUS_AT ? BONUS : 0);
  const total = (sheet: Sheet) => sum(CATS.map((cat) => sheet[cat])) + bonus(sheet);
  const isOpen = (S: FiveDice, cat: Cat) => S.rolls > 0 && S.sheet[cat] === null;

  /** What each open row would score with the current dice. */
  const potentials = (S: FiveDice): Sheet =>
    sheetOf((cat) => (isOpen(S, cat) ? score(cat, S.dice) : null));

  function place(S: FiveDice, cat: Cat): Placement | null {
    if (over(S) || !isOpen(S, cat)) return null;
    // The bonus before and after writing is compared, so the flag is true just for the row that
    // crosses the limit: from 54, two sixes lead to 66.
    const before = bonus(S.sheet);
    const points = score(cat, S.dice);
    // A score of 0 also closes the row, since only null means open.
    S.sheet[cat] = points;
    nextRound(S);
    return { cat, points, bonus: bonus(S.sheet) > before, over: over(S) };
  }

  function valid(stored: unknown): stored is FiveDice {
    const s = fieldsOf(stored);
    const sheet = fieldsOf(s?.sheet);
    // The number of keys rules out additional names, which the loop over CATS below would not
    // notice.
    if (!s || !sheet || !hasDice(s) || Object.keys(sheet).length !== CATS.length) return false;
    const filled = CATS.filter((cat) => sheet[cat] !== null);
    return filled.length === s.round && filled.every((cat) => canHold(cat, sheet[cat]));
  }

  return {
    CATS,
    UPPER,
    ROUNDS,
    ROLLS,
    BONUS_AT,
    BONUS,
    score,
    die,
    newGame,
    over,
    roll,
    toggle,
    place,
    upper,
    bonus,
    total,
    potentials,
    valid,
  };
}

export type FiveDiceEngine = ReturnType<typeof FiveDiceEngineFactory>;
