/*
 * Turns a finished match into what the result page needs: it unlocks achievements, records the
 * result with its pay, and returns the title, lines, share text and a painter for the share card.
 * The pay grows with the level and the goal for a win, and is a small fixed amount for a loss.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import type { GamePage } from "../../game-kit/page/page";
import { dayLine, type Pay, recordPlainDaily, shareText } from "../../game-kit/page/results";
import type { DominoesEngine } from "./engine";
import type { Match } from "./match";
import { paintHand } from "./picture";
import type { texts } from "./texts";

const FACTORS = { easy: 1, medium: 1.6, hard: 2.4 };
const LOST: Pay = { coins: 2, points: 5 };

function payFor({ level, goal }: Match): Pay {
  // A goal of 100 gives a factor of 1 on easy and 2.4 on hard, so a hard win there pays 24 coins
  // and 72 points; a goal of 200 multiplies by 1.5 instead.
  const factor = FACTORS[level] * (goal / 200 + 0.5);
  return { coins: Math.round(10 * factor), points: Math.round(30 * factor) };
}

/** Records a finished match. Returns its pay and the content of the result sheet. */
export function recordMatch(
  { about, day, t }: GamePage<keyof (typeof texts)["en"]>,
  engine: DominoesEngine,
  match: Match,
  timeMs: number,
): PageResult {
  const { num } = Tavrin;
  const { level, hands, score } = match;
  const won = score[0] > score[1];
  const label = Tavrin.pair(score, " – ");
  // `paint` runs later, after this function has returned, so it draws from a clone made now and
  // not from the match's own hand.
  const table = engine.clone(match.H);
  if (won) Tavrin.achievements.unlock("dom-win");
  if (won && level === "hard") Tavrin.achievements.unlock("dom-hard");
  return {
    won,
    title: t(won ? "matchWon" : "matchLost"),
    ...recordPlainDaily(about.id, day, won ? payFor(match) : LOST, { label, win: won }),
    lines: [
      dayLine(day) ?? { label: t("bot"), value: t(level) },
      { label: t("score"), value: label },
      { label: t("handsL"), value: num(hands) },
      { label: t("time"), value: Tavrin.time(timeMs) },
    ],
    shareText: shareText(about.name.fa, day, score.join(" – ")),
    paint: (pen, width, height) => paintHand(pen, engine, table, { width, height }),
  };
}
