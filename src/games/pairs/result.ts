/*
 * Turns a finished table into its result: it unlocks awards, works out the pay, records the game
 * and returns the texts and numbers to show. The caller decides whether the game was sharp and
 * passes that in. The returned `paint` draws the table for sharing.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import type { GamePage } from "../../game-kit/page/page";
import { dayLine, recordDaily, shareText } from "../../game-kit/page/results";
import { cardPaint } from "./card";
import type { Table } from "./engine";
import type { texts } from "./texts";

/** Coins by the number of cards; points are four times as many. */
const COINS: Record<number, number> = { 16: 6, 24: 10, 36: 16 };
/**
 * Added to the coins only, not to the points: a sharp game with 36 cards pays 16 + 3 = 19 coins
 * but 4 * 16 = 64 points.
 */
const SHARP_COINS = 3;

export const sizeLabel = (cols: number, rows: number): string => Tavrin.pair([cols, rows], "×");

/** Records a finished table and returns its result. */
export function ending(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  table: Table,
  isSharp: boolean,
  ms: number,
): Ending {
  const { achievements, num, stats } = Tavrin;
  const { n, moves } = table;
  const size = sizeLabel(table.cols, table.rows);
  const label = t("movesN", { n: num(moves) });
  achievements.unlock("pr-win");
  if (n === 36) achievements.unlock("pr-big");
  if (isSharp) achievements.unlock("pr-sharp");
  const pay = { coins: COINS[n] + (isSharp ? SHARP_COINS : 0), points: 4 * COINS[n] };
  // On a daily table `stats.best` isn't called at all, so daily games don't touch the records for
  // each size, and their result has no note.
  const isBest = day === null && stats.best(about.id, `moves${n}`, moves, true);
  Tavrin.feedback("good");

  return {
    won: true,
    title: t("allPairs"),
    note: isBest ? t("fewestN", { n: num(moves) }) : null,
    ...recordDaily(about.id, day, pay, { label, moves, ms }),
    lines: [
      dayLine(day) ?? { label: t("size"), value: size },
      { label: t("moves"), value: num(moves) },
      { label: t("slips"), value: num(table.misses) },
      { label: t("time"), value: Tavrin.time(ms) },
    ],
    shareText: shareText(about.name.fa, day, day === null ? size : "", label),
    paint: cardPaint(table),
    againLabel: t("newDeal"),
    delay: Tavrin.ui.reduceMotion() ? 0 : 700,
  };
}
