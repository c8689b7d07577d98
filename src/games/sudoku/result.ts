/*
 * Turns a solved game into the data for its result page. The time is first entered as a possible
 * record, then the achievements are unlocked, and the pay is worked out and handed to
 * `recordDaily`, whose fields become part of the result. Each call repeats these effects, so call
 * it once per solved game.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import { recordDaily, shareText, speedPay } from "../../game-kit/page/results";
import { about } from "./about";
import type { Text } from "./board";
import { cardPaint } from "./card";
import { modeOf, type SudokuGame } from "./game";

/**
 * In seconds, while `elapsed` and `FAST_MS` are in milliseconds.
 */
const PAR_SECONDS = 900;
const FAST_MS = 300_000;
/** Base pay in coins, by difficulty. `speedPay` adjusts it to the time taken. */
const COINS: Record<string, number> = { easy: 6, medium: 12, hard: 20, expert: 30 };

/** Records a solved game and returns its result. */
export function solvedResult(t: Text, game: SudokuGame): PageResult {
  const { difficulty, elapsed, mistakes, hints, daily } = game;
  const { achievements, num, stats } = Tavrin;
  const isKiller = modeOf(game) === "killer";
  const time = Tavrin.time(elapsed);
  const level = t(difficulty as "easy"); // an unknown level is shown as it is

  // Each mode and level has its own record: a hard killer game uses "killer-time-hard", a hard
  // classic one "time-hard".
  const isBest = stats.best(
    about.id,
    `${isKiller ? "killer-time" : "time"}-${difficulty}`,
    elapsed,
    true,
  );
  achievements.unlock("sd-win");
  if (isKiller) achievements.unlock("sd-killer");
  if (difficulty === "expert") achievements.unlock("sd-expert");
  // Neither count is negative, so the sum is 0 only if both are.
  if (hints + mistakes === 0) achievements.unlock("sd-clean");
  if (!isKiller && difficulty === "medium" && elapsed < FAST_MS) achievements.unlock("sd-fast");

  // An unknown level is paid like medium, from a base of 12 coins.
  const pay = speedPay(COINS[difficulty] ?? COINS.medium, elapsed, PAR_SECONDS, 1.6);
  const name = [about.name.fa, isKiller && t("kKiller"), level].filter(Boolean).join(" ");
  // Order matters here: `note` and the fields after it win over any of the same name from
  // `recordDaily`.
  return {
    won: true,
    title: t("won"),
    ...recordDaily(about.id, daily, pay, { label: time, ms: elapsed, difficulty }),
    note: isBest ? `${t("best")}!` : null,
    lines: [
      { label: t("time"), value: time },
      { label: t("mistakes"), value: num(mistakes) },
      { label: t("hints"), value: num(hints) },
      { label: t("difficulty"), value: level },
      ...(isKiller ? [{ label: t("mode"), value: t("kKiller") }] : []),
    ],
    shareText: shareText(
      name,
      daily,
      `زمان ${time} · خطا ${num(mistakes)} · راهنمایی ${num(hints)}`,
    ),
    paint: cardPaint(game),
  };
}
