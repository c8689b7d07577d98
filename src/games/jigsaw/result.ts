/*
 * Turns a finished jigsaw into the data for its result page and the painter for its share card.
 * `finishedResult` unlocks achievements, works out the pay, then merges what `recordDaily` returns
 * into the result; `day` is null for a game that isn't a daily. `cardPaint` shares no state with
 * it.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import type { TextOf } from "../../game-kit/page/page";
import { dayLine, recordDaily, shareText } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { about } from "./about";
import type { JigsawState } from "./engine";
import type { PictureSet } from "./pictures";
import type { texts } from "./texts";

/** By number of pieces. */
const BASE_COINS: Record<number, number> = { 12: 4, 24: 9, 48: 16, 96: 30, 150: 45 };
const CLEAN_BONUS = 3;

/** Records a jigsaw that was finished in `ms`, and returns its result. */
export function finishedResult(
  t: TextOf<typeof texts>,
  { count, misses }: JigsawState,
  day: string | null,
  ms: number,
): PageResult {
  const { achievements, num, stats } = Tavrin;
  const time = Tavrin.time(ms);
  const isClean = misses === 0;

  achievements.unlock("jg-win");
  if (count === 48) achievements.unlock("jg-48");
  if (count >= 24 && isClean) achievements.unlock("jg-clean");

  // 24 pieces without a miss give 9 + 3 = 12 coins and 4 * 9 = 36 points. A count that
  // `BASE_COINS` lacks would make both NaN.
  const pay = {
    coins: BASE_COINS[count] + (isClean ? CLEAN_BONUS : 0),
    points: 4 * BASE_COINS[count],
  };
  // For a daily, `&&` stops before `stats.best` is called. Each count has its own key, such as
  // `ms24`.
  const isBest = day === null && stats.best(about.id, `ms${count}`, ms, true);
  const praise = isClean ? t("noWrong") : null;
  return {
    won: true,
    title: t("doneIt"),
    note: isBest ? t("bestN", { t: time }) : praise,
    ...recordDaily(about.id, day, pay, { label: time, ms, misses }),
    lines: [
      dayLine(day) ?? { label: t("pieces"), value: num(count) },
      { label: t("wrongs"), value: num(misses) },
      { label: t("time"), value: time },
    ],
    shareText: shareText(
      about.name.fa,
      day,
      day === null ? t("piecesN", { n: num(count) }) : "",
      time,
    ),
  };
}

const CARD = { width: 300, height: 400 };

/** Returns the painter that draws the finished picture on the share card. */
export const cardPaint = (pictures: PictureSet, id: string): BoardPainter =>
  fittedBoard(CARD, (pen) => {
    pen.save();
    Tavrin.rrect(pen, 0, 0, CARD.width, CARD.height, 0.04 * CARD.width);
    // A clip can only be narrowed, so without `restore` the rounded corners would also cut off
    // whatever is drawn later.
    pen.clip();
    pictures.draw(id, pen, CARD.width, CARD.height);
    pen.restore();
  });
