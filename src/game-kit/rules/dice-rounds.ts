import { type Fields, isList, isWhole, isWholes } from "./checks";

export const DICE = 5;
/** Throws allowed in a round. */
export const ROLLS = 3;

/** Five dice that are thrown up to three times a round. */
export interface DiceRounds {
  dice: number[]; // faces 1 to 6, from the left; meaningless before a round's first throw
  held: boolean[];
  used?: boolean[]; // used up in this round; only in games that use up dice
  rolls: number; // throws made in this round
  round: number; // rounds finished
  seed: number; // determines every throw of the game
}

/** Returns the face of the die at position `i`. Throws and rounds count from 0. */
export type DieFace = (seed: number, round: number, roll: number, i: number) => number;

export const noDice = (): boolean[] => Array<boolean>(DICE).fill(false);

export const isDiceFlags = (value: unknown): value is boolean[] =>
  isList(value, (flag): flag is boolean => typeof flag === "boolean") && value.length === DICE;

/** Throwing and holding dice in a game of `rounds` rounds. A refused action changes nothing. */
export function makeDiceRounds(rounds: number, die: DieFace) {
  const over = (S: DiceRounds): boolean => S.round >= rounds;

  function freeDice(S: DiceRounds): void {
    S.held = noDice();
    if (S.used) S.used = noDice();
  }

  /** Throws the free dice and returns their positions; null if there is nothing to throw. */
  function roll(S: DiceRounds): number[] | null {
    if (over(S) || S.rolls >= ROLLS) return null;
    if (S.rolls === 0) freeDice(S);
    const thrown = S.dice.map((_, i) => i).filter((i) => !S.held[i] && !S.used?.[i]);
    if (thrown.length === 0) return null;
    for (const i of thrown) S.dice[i] = die(S.seed, S.round, S.rolls, i);
    S.rolls++;
    return thrown;
  }

  function toggle(S: DiceRounds, i: number): boolean {
    if (over(S) || !isWhole(S.rolls, 1, ROLLS - 1)) return false;
    if (!isWhole(i, 0, DICE - 1) || S.used?.[i]) return false;
    S.held[i] = !S.held[i];
    return true;
  }

  function nextRound(S: DiceRounds): void {
    S.round++;
    S.rolls = 0;
    freeDice(S);
  }

  /** Whether a stored record has valid dice of a game under way. */
  const hasDice = (s: Fields): s is Fields & DiceRounds =>
    isWholes(s.dice, DICE, 1, 6) &&
    isDiceFlags(s.held) &&
    isWhole(s.round, 0, rounds - 1) &&
    isWhole(s.rolls, 0, ROLLS) &&
    Number.isInteger(s.seed);

  return { over, roll, toggle, nextRound, hasDice };
}
