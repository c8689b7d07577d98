import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import type { TextOf } from "../../game-kit/page/page";
import { recordDaily, shareText, speedPay } from "../../game-kit/page/results";
import { sizeText } from "../../game-kit/panels/elements";
import { about } from "./about";
import type { NonogramGame } from "./saved";
import type { texts } from "./texts";

const FAST_MS = 180_000;
/** For each size, the par time and the coins that the pay is based on. */
const PAR: Record<number, { seconds: number; coins: number }> = {
  5: { seconds: 120, coins: 4 },
  10: { seconds: 600, coins: 12 },
  15: { seconds: 1500, coins: 24 },
};

/** Records a solved puzzle and returns its result. `picture` is the name of its picture, if any. */
export function solvedResult(
  t: TextOf<typeof texts>,
  { n, daily, elapsed }: NonogramGame,
  picture?: string,
): PageResult {
  const { achievements, stats } = Tavrin;
  const time = Tavrin.time(elapsed);

  const isBest = stats.best(about.id, `time-${n}`, elapsed, true);
  achievements.unlock("ng-win");
  if (n === 15) achievements.unlock("ng-large");
  if (n === 10 && elapsed < FAST_MS) achievements.unlock("ng-fast");

  const { seconds, coins } = PAR[n];
  const pay = speedPay(coins, elapsed, seconds, 1.7);
  const name = [about.name.fa, picture, sizeText(n)].filter(Boolean).join(" ");
  return {
    won: true,
    title: picture ?? t("solved"),
    ...recordDaily(about.id, daily, pay, { label: time, ms: elapsed, size: n }),
    note: isBest ? `${t("best")}!` : null,
    lines: [
      { label: t("time"), value: time },
      { label: t("size"), value: sizeText(n) },
    ],
    shareText: shareText(name, daily, `زمان ${time}`),
  };
}
