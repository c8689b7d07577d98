/*
 * Turns a solved warehouse into its result: awards, pay, the lines to show and the text to share.
 * The stars are worked out by the caller, and three of them count as perfect, meaning no more
 * pushes than the level's best. `ending` also raises a stored count, so it should run once per
 * solved game.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import { starEnding } from "../../game-kit/frames/puzzle/star-ending";
import type { GamePage } from "../../game-kit/page/page";
import { starsText } from "../../game-kit/page/results";
import { isWhole } from "../../game-kit/rules/checks";
import type { Puzzle } from "./engine";
import type { texts } from "./texts";
import { STEP_MS } from "./walker";

export const SIZE_TEXT = { small: "skSmall", medium: "skMedium", large: "skLarge" } as const;

/**
 * Coins and points by size; neither depends on the stars here.
 */
const PAY = {
  small: { coins: 3, points: 10 },
  medium: { coins: 5, points: 20 },
  large: { coins: 8, points: 32 },
};

function countPerfect({ about, ctx }: GamePage): void {
  const before = ctx.store.get("perfect");
  // A missing or damaged count starts again from 0, so this game makes it 1.
  const count = (isWhole(before, 0) ? before : 0) + 1;
  ctx.store.set("perfect", count);
  Tavrin.stats.best(about.id, "perfect", count, false);
}

/** Records a solved warehouse and returns its result. */
export function ending(
  game: GamePage<keyof typeof texts.en>,
  { lv, st }: Puzzle,
  stars: number,
  timeMs: number,
): Ending {
  const { t } = game;
  const { num } = Tavrin;
  const isPerfect = stars === 3;
  // A perfect small warehouse doesn't earn this award, though it still raises the perfect count.
  const awards = isPerfect && lv.size !== "small" ? ["sk-best"] : [];
  if (lv.size === "large") awards.push("sk-big");
  if (isPerfect) countPerfect(game);
  return starEnding(game, {
    title: t("skSolved"),
    note: isPerfect ? t("skPerfect") : undefined,
    stars,
    pay: PAY[lv.size],
    timeMs,
    played: t(SIZE_TEXT[lv.size]),
    lines: [
      { label: t("skPushesL"), value: num(st.pushes) },
      { label: t("skFewestL"), value: num(lv.best) },
      { label: t("moves"), value: num(st.moves) },
    ],
    daily: { label: t("skPushes", { n: num(st.pushes) }) },
    awards,
    dailyAwards: isPerfect ? ["sk-daily"] : [],
    shareLines: [`${st.pushes} / ${lv.best}`, starsText(stars)],
    againLabel: t("skNew"),
    delay: STEP_MS + 700,
    isSkippable: true,
  });
}
