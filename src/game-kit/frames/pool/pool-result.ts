/*
 * Turns a finished frame into what the page shows and pays. The mode picks the path: a daily table
 * is scored against its par and recorded under its day, while a match gets its verdict from the
 * seats and its worth from the game's own `end`. Both paths return the same shape, to which the
 * caller adds a board painter and a replay action.
 */
import { Tavrin } from "../../../core/tavrin";
import type { PageResult } from "../../page/finish";
import type { GamePage } from "../../page/page";
import { botPay, LOWER_COINS, recordPlainDaily, shareText } from "../../page/results";
import { facts } from "../../panels/facts";
import type { PoolFrame } from "../../rules/shots/pool-frame";
import type { PoolGame } from "./pool-parts";
import { seatsOf } from "./pool-seats";
import type { PoolText } from "./pool-texts";

const PEOPLE_COINS = 8;

type Ending<Frame extends PoolFrame> = Pick<PoolGame<Frame, unknown, object>, "end" | "daily">;

/** Records a finished frame, and returns its pay and the contents of its result sheet. */
export const recordFrame = <Frame extends PoolFrame>(
  page: GamePage<PoolText>,
  game: Ending<Frame>,
  F: Frame,
): PageResult => (F.mode === "daily" ? recordTable(page, game, F) : recordMatch(page, game, F));

function recordMatch<Frame extends PoolFrame>(
  { about, t }: GamePage<PoolText>,
  game: Ending<Frame>,
  F: Frame,
): PageResult {
  // A frame with no winner set is judged as seat 0's here, whereas `recordTable` counts it as not
  // won.
  const winner = F.winner ?? 0;
  const { won, title } = seatsOf(t, F).verdict(winner);
  const { lines, shared, worth } = game.end(F);
  // A null verdict starts from 8 coins whatever the level, so a worth of 1.5 gives 12.
  const base = Math.round((won === null ? PEOPLE_COINS : LOWER_COINS[F.level]) * worth);
  return {
    won,
    title,
    ...botPay(base, won === true, 0.35),
    lines,
    shareText: shareText(about.name.fa, null, title, ...shared),
  };
}

function recordTable<Frame extends PoolFrame>(
  { about, t }: GamePage<PoolText>,
  { daily }: Ending<Frame>,
  F: Frame,
): PageResult {
  const { num, stats } = Tavrin;
  const won = F.winner === 0;
  const [fouls] = F.fouls;
  const score = F.shots + fouls;
  // With par 12, nine shots and one foul score 10 and spare 2, which pays 12 coins and 29 points.
  // A score over par spares 0, so a win still pays 10 and 25.
  const spared = Math.max(0, daily.par - score);
  const pay = won ? { coins: 10 + spared, points: 25 + 2 * spared } : { coins: 3, points: 8 };
  const shotsText = t(F.shots === 1 ? "oneShot" : "nShots", { n: num(F.shots) });
  const foulsText = t(fouls === 1 ? "oneFoul" : "nFouls", { n: num(fouls) });
  const label = won ? facts(shotsText, foulsText) : t("outOfShots");
  // A lost table is left out, since its score does not measure a cleared one.
  if (won) stats.best(about.id, "dailyShots", score, true);
  return {
    won,
    title: t(won ? "cleared" : "outOfShots"),
    ...recordPlainDaily(about.id, F.daily, pay, { label, win: won }),
    lines: [
      { label: t("shots"), value: num(F.shots) },
      { label: t("fouls"), value: num(fouls) },
      ...daily.lines(F),
    ],
    shareText: shareText(about.name.fa, F.daily, shotsText),
  };
}
