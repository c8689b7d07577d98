import { NAMES } from "../../core/language/names";
import type { CardLine } from "../../core/look/share-card";
import type { Store } from "../../core/player/storage";
import { Tavrin } from "../../core/tavrin";
import { fieldsOf, isWhole } from "../rules/checks";
import type { Level } from "../rules/levels";

/** What a finished game earns: coins for the wallet, points for the week's league. */
export interface Pay {
  coins: number;
  points: number;
}

const scale = ({ coins, points }: Pay, by: number): Pay => ({
  coins: Math.round(coins * by),
  points: Math.round(points * by),
});

/** Raises a pay to at least one coin and one point. */
export const atLeastOne = ({ coins, points }: Pay): Pay => ({
  coins: Math.max(1, coins),
  points: Math.max(1, points),
});

/** The pay of a puzzle graded in stars; three stars earn all of it. */
export const starPay = (full: Pay, stars: number): Pay =>
  atLeastOne(scale(full, stars === 3 ? 1 : stars === 2 ? 0.7 : 0.4));

/** The two pay scales that games share: coins for beating the bot, by its level. */
export const LOWER_COINS: Record<Level, number> = { easy: 5, medium: 10, hard: 18 };
export const HIGHER_COINS: Record<Level, number> = { easy: 6, medium: 12, hard: 20 };

/** The pay of a match against a bot: `base` coins for a win, `lossShare` of them otherwise. */
export const botPay = (base: number, won: boolean, lossShare: number): Pay => ({
  coins: Math.max(2, Math.round(won ? base : lossShare * base)),
  points: Math.max(3, Math.round((won ? 4 : 1.2) * base)),
});

/**
 * The pay of a puzzle solved against the clock: the base pay times a factor that starts at `most`,
 * loses 1 for each par time that passes, and never falls below 0.6.
 */
export function speedPay(coins: number, ms: number, parSeconds: number, most: number): Pay {
  const speed = Math.max(0.6, most - Math.round(ms / 1000) / parSeconds);
  return scale({ coins, points: 4 * coins }, speed);
}

/** A repeated daily pays a fifth, but at least `least` coins and points. */
function repeatPay(pay: Pay, least = 0): Pay {
  const { coins, points } = scale(pay, 0.2);
  return { coins: Math.max(least, coins), points: Math.max(least, points) };
}

/** What is stored of a finished daily; `label` is its short result. */
export interface DailyResult {
  label: string;
  [field: string]: unknown;
}

/**
 * Records the result of a daily that pays no more than an ordinary game. Returns the pay: all of it
 * the first time, less for a repeat. Without a day it only returns `pay`.
 */
export function recordPlainDaily(
  id: string,
  day: string | null,
  pay: Pay,
  result: DailyResult,
  least = 0,
): Pay {
  return day === null || Tavrin.stats.daily(id, day, result) ? pay : repeatPay(pay, least);
}

/** The same for a daily that pays a bonus. */
export function recordDaily(
  id: string,
  day: string | null,
  pay: Pay,
  result: DailyResult,
  least = 0,
): Pay {
  if (day === null) return pay;
  return recordPlainDaily(
    id,
    day,
    { coins: pay.coins + 8, points: pay.points + 25 },
    result,
    least,
  );
}

/** Unlocks awards by id. Empty entries are skipped. */
export function unlockAll(awards: (string | false | null | undefined)[]): void {
  for (const award of awards) if (award) Tavrin.achievements.unlock(award);
}

export interface BestOptions {
  /** The label of the line that shows the best in the result. */
  label: string;
  /** The note under the title for a new best. `shown` is the value as text. */
  note(shown: string): string;
  /** Turns a value into text; by default as a plain number. */
  show?(value: number): string;
  /** Lower is better, as with times and moves. */
  isLower?: boolean;
}

/**
 * Records a value if it is a new best. Returns the result's line for the best, and a note if it is
 * new and above 0.
 */
export function recordBest(
  id: string,
  key: string,
  value: number,
  { label, note, show = Tavrin.num, isLower = false }: BestOptions,
): { note: string | null; line: CardLine } {
  const isNew = Tavrin.stats.best(id, key, value, isLower);
  return {
    note: isNew && value > 0 ? note(show(value)) : null,
    line: { label, value: show(Tavrin.stats.getBest(id, key) ?? value) },
  };
}

/** The best of all tries at a daily, stored as `field` of `dailyBest`. Only one day is kept. */
export function makeDayBest(store: Store, day: string | null, field: string) {
  function get(): number {
    const stored = fieldsOf(store.get("dailyBest"));
    const best = stored?.date === day && stored[field];
    return isWhole(best, 0) ? best : 0;
  }

  return {
    get,
    /** Stores a try if it is the best so far. Returns whether it beat an earlier one. */
    record(value: number): boolean {
      const before = get();
      if (day === null || value <= before) return false;
      store.set("dailyBest", { date: day, [field]: value });
      return before > 0;
    },
  };
}

/** The line that names a daily in its result; null for an ordinary game. */
export const dayLine = (day: string | null): CardLine | null =>
  day === null ? null : { label: Tavrin.t("dailyLine"), value: Tavrin.num(day) };

/** The stars of a shared result. */
export const starsText = (stars: number): string => "★".repeat(stars);

/**
 * The text sent along with a shared result. The first line names the app and the game; on a daily,
 * the second gives the day. Both are in Persian, whatever the page's language.
 */
export function shareText(name: string, day: string | null, ...lines: string[]): string {
  return [`${NAMES.appPersian} · ${name}`, day === null ? "" : `روزانه ${day}`, ...lines]
    .filter(Boolean)
    .join("\n");
}

/** The same with the day on the first line. */
export const shareTextInLine = (name: string, day: string | null, ...lines: string[]): string =>
  shareText(day === null ? name : `${name} · روزانه ${day}`, null, ...lines);
