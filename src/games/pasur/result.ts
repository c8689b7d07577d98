/*
 * Turns a finished game into the result that the page shows, and records its awards on the way.
 * Calling it has lasting effects, so it must run once for each game. Scores come in by player, the
 * human first, and each line shows them as a pair.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import type { TextOf } from "../../game-kit/page/page";
import { botPay, LOWER_COINS, recordDaily, shareText } from "../../game-kit/page/results";
import { paintScore } from "../../game-kit/page/share-score";
import { about } from "./about";
import type { Game } from "./game";
import type { Score } from "./rules";
import type { texts } from "./texts";
import { playerName } from "./view";

const LOSS_SHARE = 0.35;

/** Records a finished game and its awards, and returns its result. A draw pays the same as a loss. */
export function recordGame(t: TextOf<typeof texts>, game: Game, scores: Score[]): PageResult {
  const { achievements, stats } = Tavrin;
  const { level, daily } = game;
  const pair = (of: (score: Score) => number) => Tavrin.pair(scores.map(of), " - ");
  const label = pair(({ total }) => total);
  // Seen from the human's side: 12 to 8 gives 4, a win. A margin of 0 is a draw, which counts as
  // not won but keeps its own title.
  const margin = scores[0].total - scores[1].total;
  const won = margin > 0;
  if (won) {
    achievements.unlock("ps-win");
    if (level === "hard") achievements.unlock("ps-hard");
    // Inside the win branch, so a draw or a loss never enters the best margin.
    stats.best(about.id, "margin", margin);
  }
  const pay = botPay(LOWER_COINS[level], won, LOSS_SHARE);
  return {
    won,
    title: t(won ? "won" : margin < 0 ? "lost" : "draw"),
    ...recordDaily(about.id, daily, pay, { label, win: won, diff: margin }),
    lines: [
      {
        label: Tavrin.pair(
          [0, 1].map((seat) => playerName(t, game, seat)),
          " - ",
        ),
        value: label,
      },
      { label: t("clubsPts"), value: pair(({ clubPts }) => clubPts) },
      { label: t("tenD"), value: pair(({ ten }) => ten) },
      { label: t("twoC"), value: pair(({ two }) => two) },
      { label: t("acesJacks"), value: pair(({ aces, jacks }) => aces + jacks) },
      { label: t("surs"), value: pair(({ surPts }) => surPts) },
    ],
    shareText: shareText(about.name.fa, daily, label),
    paint: paintScore(label),
  };
}
