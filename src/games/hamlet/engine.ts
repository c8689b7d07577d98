/*
 * Holds the rules and scoring of a dice game in which matching faces pay for buildings in four
 * rows. A shared helper supplies rolling, holding and the round counter; the factory adds payment,
 * building and validation, all working on a state object that the caller passes in. Building and
 * ending a round are both refused until the round's first roll. A build changes the state in
 * place, while points are worked out afresh from the row counts.
 */
import { fieldsOf, isWhole } from "../../game-kit/rules/checks";
import {
  DICE,
  type DiceRounds,
  isDiceFlags,
  makeDiceRounds,
  noDice,
  ROLLS,
} from "../../game-kit/rules/dice-rounds";

/**
 * Faces count from 1, as die returns them. The page's face names and the drawings are lists read
 * at face - 1, so they must keep this order.
 */
const TIMBER = 1;
const STONE = 2;
const REED = 3;
const WATER = 4;
const SEED = 5;
const SUN = 6;
const ROUNDS = 12;
/**
 * The order also sets the order of the rows on the page and which of the keys 6 to 9 builds what.
 */
const KINDS = ["path", "hut", "well", "field"] as const;
const BALANCE = 5; // points for having BALANCE_AT buildings of every kind
const BALANCE_AT = 2;

export type Kind = (typeof KINDS)[number];

/** The faces that a building costs, the points for each slot in its row, and the full row's bonus. */
const PLAN: Record<Kind, { cost: number[]; pts: number[]; bonus: number }> = {
  path: { cost: [TIMBER, TIMBER, STONE], pts: [1, 1, 1, 2, 2, 3], bonus: 4 },
  hut: { cost: [TIMBER, REED, REED, SEED], pts: [2, 3, 4, 5], bonus: 6 },
  well: { cost: [STONE, STONE, WATER, WATER], pts: [3, 4, 5], bonus: 5 },
  field: { cost: [SEED, SEED, WATER, REED], pts: [2, 2, 3, 3], bonus: 4 },
};

export interface Hamlet extends DiceRounds {
  used: boolean[];
  built: Record<Kind, number>; // buildings in each row, which fills from the left
}

export interface Building {
  kind: Kind;
  slot: number;
  points: number;
  dice: number[]; // the positions of the dice spent, in order of payment
  rowDone: boolean;
  /**
   * Stays true for later buildings too, so a caller that wants the moment it was reached must
   * compare with the state before.
   */
  balanced: boolean;
}

const sum = (values: number[]) => values.reduce((all, value) => all + value, 0);

function mix(a: number, b: number): number {
  let h = a ^ 0x9e3779b9;
  // Math.imul keeps the low 32 bits of a product exactly, where plain multiplication would round
  // large ones.
  h = (Math.imul(h ^ (h >>> 15), 0x2c1b3c6d) + Math.imul(b, 0x297a2d39)) | 0;
  h = Math.imul(h ^ (h >>> 12), 0x7feb352d);
  h = Math.imul(h ^ (h >>> 15), 0x846ca68b);
  // Unsigned, so that the remainder in die can't be negative.
  return (h ^ (h >>> 16)) >>> 0;
}

/** Saved games and dailies depend on these faces: never change them. */
const die = (seed: number, round: number, roll: number, i: number): number =>
  (mix(mix(seed, 0x68e31da4), (round * ROLLS + roll) * DICE + i + 1) % 6) + 1;

export function HamletEngineFactory() {
  const { over, roll, toggle, nextRound, hasDice } = makeDiceRounds(ROUNDS, die);
  // Full rows give 14 + 20 + 17 + 14, and the balance 5: 70 in all.
  const MAX = BALANCE + sum(KINDS.map((kind) => sum(PLAN[kind].pts) + PLAN[kind].bonus));

  const newGame = (seed: number): Hamlet => ({
    dice: [1, 1, 1, 1, 1],
    held: noDice(),
    used: noDice(),
    rolls: 0,
    round: 0,
    built: { path: 0, hut: 0, well: 0, field: 0 },
    seed: seed | 0,
  });

  const unlocked = (S: Hamlet, kind: Kind) => kind !== "hut" || S.built.hut < S.built.path;
  const room = (S: Hamlet, kind: Kind) => S.built[kind] < PLAN[kind].pts.length;
  const rowDone = (S: Hamlet, kind: Kind) => !room(S, kind);
  const balanced = (S: Hamlet) => KINDS.every((kind) => S.built[kind] >= BALANCE_AT);
  const rowPoints = (S: Hamlet, kind: Kind) => sum(PLAN[kind].pts.slice(0, S.built[kind]));
  const rowBonuses = (S: Hamlet) =>
    sum(KINDS.map((kind) => (room(S, kind) ? 0 : PLAN[kind].bonus)));
  const count = (S: Hamlet) => sum(KINDS.map((kind) => S.built[kind]));
  const total = (S: Hamlet) =>
    sum(KINDS.map((kind) => rowPoints(S, kind))) + rowBonuses(S) + (balanced(S) ? BALANCE : 0);

  /** The positions of the dice that would pay: the exact faces first, then suns for what is missing. */
  function pay(S: Hamlet, kind: Kind): number[] | null {
    const taken: number[] = [];

    function take(face: number): boolean {
      // S.used doesn't change while a payment is worked out, so taken is what keeps one die from
      // paying twice.
      const at = S.dice.findIndex((shown, i) => shown === face && !S.used[i] && !taken.includes(i));
      if (at >= 0) taken.push(at);
      return at >= 0;
    }

    // take claims a die as it tests a face, so only the faces without a die are left. Dice 1, 3,
    // 6, 5, 2 for a hut lack one 3; the sun pays for it, which gives [0, 1, 3, 2].
    const missing = PLAN[kind].cost.filter((face) => !take(face));
    return missing.every(() => take(SUN)) ? taken : null;
  }

  function canBuild(S: Hamlet, kind: Kind): boolean {
    // An unknown kind must be turned away here, before it is used to look up PLAN.
    if (over(S) || S.rolls === 0 || !KINDS.includes(kind)) return false;
    return room(S, kind) && unlocked(S, kind) && pay(S, kind) !== null;
  }

  function build(S: Hamlet, kind: Kind): Building | null {
    const dice = canBuild(S, kind) && pay(S, kind);
    if (!dice) return null;
    for (const i of dice) {
      S.used[i] = true;
      // A spent die can't stay held: valid refuses a state with both flags on one die.
      S.held[i] = false;
    }
    // The count rises before rowDone and balanced read it, so both include this building. The
    // sixth path gets slot 5, earns 3 points and completes its row.
    const slot = S.built[kind]++;
    const points = PLAN[kind].pts[slot];
    return { kind, slot, points, dice, rowDone: rowDone(S, kind), balanced: balanced(S) };
  }

  function endRound(S: Hamlet): { over: boolean } | null {
    if (over(S) || S.rolls === 0) return null;
    nextRound(S);
    return { over: over(S) };
  }

  function isBuilt(stored: unknown): stored is Hamlet["built"] {
    const built = fieldsOf(stored);
    // The number of keys rules out extra fields; the check of each kind rules out missing ones.
    if (!built || Object.keys(built).length !== KINDS.length) return false;
    return KINDS.every((kind) => isWhole(built[kind], 0, PLAN[kind].pts.length));
  }

  function valid(stored: unknown): stored is Hamlet {
    const s = fieldsOf(stored);
    if (!s || !hasDice(s) || !isDiceFlags(s.used) || !isBuilt(s.built)) return false;
    const S = { ...s, used: s.used, built: s.built };
    // Before a round's first roll no die may be held or used. After it a die may be either, but
    // not both.
    const clashes = (held: boolean, i: number) =>
      S.rolls === 0 ? held || S.used[i] : held && S.used[i];
    // Five dice for each finished round, and five more once the present one has a roll. Round 1
    // without a roll gives 5, too few for two buildings.
    const diceSeen = DICE * (S.round + Math.min(1, S.rolls));
    // the cheapest building takes three dice
    return !S.held.some(clashes) && S.built.hut <= S.built.path && 3 * count(S) <= diceSeen;
  }

  return {
    SUN,
    DICE,
    ROLLS,
    ROUNDS,
    KINDS,
    PLAN,
    BALANCE,
    BALANCE_AT,
    MAX,
    newGame,
    die,
    over,
    roll,
    toggle,
    pay,
    canBuild,
    build,
    endRound,
    valid,
    unlocked,
    room,
    rowDone,
    balanced,
    rowPoints,
    rowBonuses,
    total,
    count,
  };
}

export type HamletEngine = ReturnType<typeof HamletEngineFactory>;
