import { NAMES } from "../../core/language/names";
import { Tavrin } from "../../core/tavrin";

/** What a finished game earns: coins for the wallet, points for the week's league. */
export interface Pay {
  coins: number;
  points: number;
}

const scale = ({ coins, points }: Pay, by: number): Pay => ({
  coins: Math.round(coins * by),
  points: Math.round(points * by),
});

/** At least one coin and one point. */
const atLeastOne = ({ coins, points }: Pay): Pay => ({
  coins: Math.max(1, coins),
  points: Math.max(1, points),
});

/** The pay of a puzzle graded in stars; three earn all of it. */
export const starPay = (full: Pay, stars: number): Pay =>
  atLeastOne(scale(full, stars === 3 ? 1 : stars === 2 ? 0.7 : 0.4));

/** The pay of a match against a bot: `base` coins for a win, `lossShare` of them otherwise. */
export const botPay = (base: number, won: boolean, lossShare: number): Pay => ({
  coins: Math.max(2, Math.round(won ? base : lossShare * base)),
  points: Math.max(3, Math.round((won ? 4 : 1.2) * base)),
});

/**
 * The pay of a puzzle solved against the clock: its base times `most` for an instant, less by the
 * share of the par that passed, and never less than 0.6 times.
 */
export function speedPay(coins: number, ms: number, parSeconds: number, most: number): Pay {
  const speed = Math.max(0.6, most - Math.round(ms / 1000) / parSeconds);
  return scale({ coins, points: 4 * coins }, speed);
}

/** A daily that was already played pays a fifth. */
export const repeatPay = (pay: Pay): Pay => scale(pay, 0.2);

/** The pay of a daily: more than that of an ordinary game, but only the first time. */
function dailyPay({ coins, points }: Pay, isFirst: boolean): Pay {
  const pay = { coins: coins + 8, points: points + 25 };
  return isFirst ? pay : repeatPay(pay);
}

/** Records the result of a daily and gives its pay. Without a day nothing changes. */
export function recordDaily(
  id: string,
  day: string | null,
  pay: Pay,
  result: { label: string; [field: string]: unknown },
): Pay {
  return day === null ? pay : dailyPay(pay, Tavrin.stats.daily(id, day, result));
}

/** The stars of a shared result. */
export const starsText = (stars: number): string => "★".repeat(stars);

/**
 * The text that goes out with a shared result, in Persian whatever the page speaks. The first line
 * names the app and the game, on a daily the second gives the day.
 */
export function shareText(name: string, day: string | null, ...lines: string[]): string {
  return [`${NAMES.appPersian} · ${name}`, day === null ? "" : `روزانه ${day}`, ...lines]
    .filter(Boolean)
    .join("\n");
}
