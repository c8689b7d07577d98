/*
 * Turns a finished game into what the result page shows: title, lines, share text, card and
 * rewards. Wins and losses share one base. A win also records the best time, achievements and the
 * daily result, so `winResult` should run once per won board, after the elapsed time is set.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import { recordDaily, shareText, speedPay } from "../../game-kit/page/results";
import { about } from "./about";
import type { Text } from "./board";
import { cardPaint } from "./card";
import type { MinesGame } from "./game";

const PAR_SECONDS = 420;
const FAST_MS = 30_000;
/** The coins for winning a board, by its size. */
const COINS: Record<string, number> = { small: 8, medium: 16, large: 28, custom: 12 };
/**
 * For a size key without an entry above, which a saved game may hold, as it is read back as any
 * string.
 */
const OTHER_COINS = 10;

/** The part that the results of won and lost boards have in common. */
function resultOf(t: Text, game: MinesGame, share: string): PageResult {
  const { won, elapsed, sizeKey, daily } = game;
  const size = t(sizeKey as "small"); // an unknown size is shown as it is
  return {
    won,
    lines: [
      { label: t("time"), value: Tavrin.time(elapsed) },
      { label: t("difficulty"), value: size },
    ],
    shareText: shareText(`${about.name.fa} ${size}`, daily, share),
    paint: cardPaint(game),
  };
}

export function lossResult(t: Text, game: MinesGame): PageResult {
  const share = `روی مین رفتم · زمان ${Tavrin.time(game.elapsed)}`;
  return { ...resultOf(t, game, share), title: t("boom"), coins: 2, points: 4 };
}

/** Records a won board and returns its result. */
export function winResult(t: Text, game: MinesGame): PageResult {
  const { elapsed, sizeKey, daily } = game;
  const { achievements, num, stats } = Tavrin;
  const time = Tavrin.time(elapsed);
  const hints = num(game.hints);

  // Each size has its own record, so a small board doesn't compete with a large one.
  const isBest = stats.best(about.id, `time-${sizeKey}`, elapsed, true);
  achievements.unlock("ms-win");
  if (sizeKey === "large") achievements.unlock("ms-large");
  // Exactly 30 seconds is not enough.
  if (sizeKey === "small" && elapsed < FAST_MS) achievements.unlock("ms-fast");

  const pay = speedPay(COINS[sizeKey] ?? OTHER_COINS, elapsed, PAR_SECONDS, 1.7);
  const result = resultOf(t, game, `زمان ${time} · راهنمایی ${hints}`);
  // Later entries win: the daily fields override the common ones, and `lines` is rebuilt to keep
  // the shared lines before the hints.
  return {
    ...result,
    ...recordDaily(about.id, daily, pay, { label: time, ms: elapsed, size: sizeKey }),
    note: isBest ? `${t("best")}!` : null,
    lines: [...(result.lines ?? []), { label: t("hints"), value: hints }],
  };
}
