/*
 * Turns a solved game into its result screen: the stars and the level decide the pay, the note and
 * the awards, and `starEnding` receives them all in one call.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import { starEnding } from "../../game-kit/frames/puzzle/star-ending";
import type { GamePage } from "../../game-kit/page/page";
import { starsText } from "../../game-kit/page/results";
import type { Puzzle } from "./engine";
import type { texts } from "./texts";

const PAY = {
  easy: { coins: 3, points: 10 },
  medium: { coins: 6, points: 25 },
  hard: { coins: 10, points: 45 },
};

/** Records a solved puzzle and returns its result. */
export function ending(
  game: GamePage<keyof typeof texts.en>,
  { level, moves, min, extra }: Puzzle,
  stars: number,
  timeMs: number,
): Ending {
  const { t } = game;
  const isPerfect = stars === 3;
  const label = Tavrin.pair([moves, min]);
  // Three stars on hard without the extra tube earn both awards; with the extra tube only
  // `ws-perfect` is left. Easy earns neither, however few the pours.
  const awards = isPerfect && level !== "easy" ? ["ws-perfect"] : [];
  if (level === "hard" && !extra) awards.push("ws-hard");
  return starEnding(game, {
    title: t("sorted"),
    note: isPerfect ? t("perfect") : undefined,
    stars,
    pay: PAY[level],
    timeMs,
    played: t(level),
    lines: [{ label: `${t("movesL")} / ${t("target")}`, value: label }],
    daily: { label },
    awards,
    dailyAwards: isPerfect ? ["ws-daily"] : [],
    shareLines: [`${moves} / ${min} ${starsText(stars)}`],
    againLabel: t("newPuzzle"),
    delay: 800,
    calmDelay: 150,
    isSkippable: true,
  });
}
