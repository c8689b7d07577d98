/*
 * Sets how long a timed deal may take and what a cleared one pays. The countdown on the page and
 * the reward both rely on `timeLeft`, so the time a player sees left is the time that is paid for.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import type { TextOf } from "../../game-kit/page/page";
import { recordDaily, shareText } from "../../game-kit/page/results";
import { about } from "./about";
import type { Deal } from "./saved";
import type { texts } from "./texts";

const MINUTE_MS = 60_000;
const TIME_LIMIT_MS = { small: 5 * MINUTE_MS, medium: 9 * MINUTE_MS, turtle: 15 * MINUTE_MS };
const BASE_COINS = { small: 8, medium: 14, turtle: 22 };

/** How many ms a timed deal has left after `played` ms. */
export const timeLeft = ({ layout }: Deal, played: number): number =>
  Math.max(0, TIME_LIMIT_MS[layout] - played);

/** Records a cleared deal (awards, the best time, the day) and returns its result. */
export function recordDeal(S: Deal, ms: number, t: TextOf<typeof texts>): PageResult {
  const { num, achievements } = Tavrin;
  const time = Tavrin.time(ms);
  const isClean = S.hints + S.undos + S.shuffles === 0;
  const spare = S.timed ? timeLeft(S, ms) : 0;
  // One point for every 6 seconds left. A timed small deal cleared without aids in 2:30 has 150
  // seconds left: 25 bonus points make 57 in all, and the coins are 8 + 4 + 2 = 14.
  const bonus = Math.round(spare / 6000);
  const pay = {
    coins: BASE_COINS[S.layout] + (isClean ? 4 : 0) + Math.floor(spare / MINUTE_MS),
    points: 4 * BASE_COINS[S.layout] + bonus,
  };

  achievements.unlock("mj-win");
  if (S.layout === "turtle") achievements.unlock("mj-turtle");
  if (isClean) achievements.unlock("mj-clean");
  Tavrin.stats.best(about.id, `time-${S.layout}`, ms, true);

  // Less than 3 seconds left also rounds to no bonus, and then reads as time up.
  const speed = { label: t("speedBonus"), value: bonus ? `+${num(bonus)}` : t("timeUp") };
  return {
    ...recordDaily(about.id, S.daily, pay, { label: time, ms }),
    won: true,
    lines: [
      { label: t("time"), value: time },
      { label: t("hints"), value: num(S.hints) },
      { label: t("shuffle"), value: num(S.shuffles) },
      ...(S.timed ? [speed] : []),
    ],
    shareText: shareText(about.name.fa, S.daily, time),
  };
}
