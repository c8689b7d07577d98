/*
 * Turns a finished match into the data of its result page. `settle` asks `sides` for the verdict,
 * works out the pay from mode and level, unlocks achievements on a win and records the daily
 * result before it returns. The region counts of the living sides supply the summary lines. Since
 * it has these side effects, it should run once per game.
 */
import type { BoardPainter } from "../../core/look/share-card";
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import { botPay, HIGHER_COINS, recordDaily, shareText } from "../../game-kit/page/results";
import type { Seats } from "../../game-kit/panels/seats";
import { about } from "./about";
import { layOut } from "./layout";
import type { Match } from "./match";
import { paintMap } from "./picture";
import { clone, living, ROUND_CAP, regionsOf, type War } from "./rules";
import type { Text } from "./sayings";

// coins for a win
const COINS_PER_BOT = 3; // for each bot beyond the first
const PEOPLE_COINS = 8;
const LOSS_SHARE = 0.3;

/**
 * The painter holds on to `S`, so `settle` passes a clone that later changes to the match can't
 * reach.
 */
const cardPaint =
  (S: War): BoardPainter =>
  (pen, width, height) => {
    const size = { width, height };
    paintMap(pen, { S, sel: -1, showsTargets: false, cursor: -1 }, layOut(S, size));
  };

/** Records a game that has just ended and returns its result. */
export function settle(t: Text, match: Match, sides: Seats): PageResult {
  const { achievements, num } = Tavrin;
  const { mode, level, daily, S } = match;
  const bots = S.sides - 1;
  const { won, title } = sides.verdict(S.winner);
  // Three bots add 3 * 2 = 6 coins to the level's amount; a single bot adds none.
  const base = mode === "bot" ? HIGHER_COINS[level] + COINS_PER_BOT * (bots - 1) : PEOPLE_COINS;
  const pay = botPay(base, won ?? true, LOSS_SHARE);
  if (won) {
    achievements.unlock("dl-win");
    if (level === "hard") achievements.unlock("dl-hard");
    if (bots === 3) achievements.unlock("dl-crowd");
  }
  const regions = living(S).map((side) => regionsOf(S, side).length);
  const most = Math.max(...regions);
  // With counts of 12, 12 and 8, the first and last index of 12 are 0 and 1, so the lead is
  // shared.
  const isLevel = regions.indexOf(most) !== regions.lastIndexOf(most);
  // A null `won` means there is no single owner to report on, so the winner's regions count
  // instead of side 0's.
  const mine = regionsOf(S, won === null ? S.winner : 0).length;
  return {
    won,
    title,
    ...recordDaily(about.id, daily, pay, { label: title, win: won }),
    lines: [
      { label: t("regionsL"), value: Tavrin.pair([mine, S.n]) },
      { label: t("rounds"), value: num(Math.min(ROUND_CAP, S.round)) },
      ...(S.capped ? [{ label: t(isLevel ? "capLevel" : "capNote"), value: "" }] : []),
    ],
    shareText: shareText(about.name.fa, daily, title),
    paint: cardPaint(clone(S)),
  };
}
