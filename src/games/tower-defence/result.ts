/*
 * Turns a finished battle into achievements, a payment, a best wave and the data of the result
 * page. The payment is recorded before the result is put together, because what it returns is
 * spread into that result, where the fields listed after it win over any of the same name.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import type { GamePage } from "../../game-kit/page/page";
import { recordPlainDaily, shareText } from "../../game-kit/page/results";
import type { Battle } from "./battle";
import type { texts } from "./texts";

const { num, achievements } = Tavrin;

/** Records a finished battle and returns its result. An endless one can only end in defeat. */
export function recordResult(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  S: Battle,
  stars: number,
): PageResult {
  const { won, wave, lives } = S;
  if (won) achievements.unlock("td-win");
  if (won && lives === S.maxLives) achievements.unlock("td-perfect");
  if (stars === 3) achievements.unlock("td-stars");
  if (wave >= 30) achievements.unlock("td-endless");
  // A win at wave 20 with 3 stars pays 24 + 30 + 20 = 74 coins and 90 + 75 + 60 = 225 points. A
  // defeat at wave 10 pays 16 and 50, and one at wave 1 still gets the minimum of 3 and 5.
  const pay = won
    ? { coins: 24 + 10 * stars + wave, points: 90 + 25 * stars + 3 * wave }
    : { coins: Math.max(3, Math.round(1.6 * wave)), points: Math.max(5, 5 * wave) };
  const label = `${t("wave")} ${num(wave)}${won ? ` ★${num(stars)}` : ""}`;
  const paid = recordPlainDaily(about.id, day, pay, { label, wave, won });
  Tavrin.stats.best(about.id, "wave", wave, false);
  return {
    ...paid,
    won,
    continued: S.endless,
    title: t(won ? "mapDone" : "gameOver"),
    stars: won ? stars : null,
    lines: (["wave", "lives", "kills", "leaked"] as const).map((key) => ({
      label: t(key),
      value: num(S[key]),
    })),
    shareText: shareText(
      about.name.fa,
      null,
      day === null ? "" : `نقشه‌ی روزانه ${day}`,
      `موج ${num(wave)}${won ? ` · ${num(stars)} ستاره` : ""} · جان ${num(lives)}`,
    ),
  };
}
