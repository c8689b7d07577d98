import { Tavrin } from "../../core/tavrin";
import type { Run, RunResult } from "../../game-kit/frames/run/run-game";
import { type Pay, recordBest, recordPlainDaily, shareText } from "../../game-kit/page/results";
import { facts } from "../../game-kit/panels/facts";
import type { Page } from "./choices";
import type { Ride } from "./ride";

const { num, stats } = Tavrin;
const FULL_PAY: Pay = { coins: 30, points: 120 };

/** Records on medium have plain keys; on other levels, the key ends with the difficulty. */
export const recordKey = (key: "score" | "dist", { diff }: Ride): string =>
  diff === "medium" ? key : `${key}-${diff}`;

/** The text for a combo. The sign is always before the number, as it is on the road. */
export const times = (combo: number): string => Tavrin.pair([`×${combo}`]);

/** Records a finished ride and returns its result. */
export function recordRide(page: Page, { state: S, tries }: Run<Ride>): RunResult {
  const { about, t, day } = page;
  const score = Math.floor(S.score);
  const km = S.d / 1000;
  const pay = S.won
    ? FULL_PAY
    : {
        coins: Math.min(30, 1 + Math.floor(S.d / 400)),
        points: Math.min(120, 4 + Math.floor(S.d / 100)),
      };
  const level = facts(num(S.lvl), day === null && t(S.diff));
  const { line, ...recorded } = S.daily
    ? daily(page, S, tries, pay)
    : S.race
      ? { won: S.won, ...pay, line: { label: t("modeRace"), value: t(S.race) } }
      : endless(page, S, pay);
  return {
    ...recorded,
    after: S.won || S.lost ? [1000, 300] : [1400, 400],
    title: t(S.lost ? "raceLose" : !S.won ? "crash" : S.race ? "raceWin" : "finishLine"),
    lines: [
      { label: t("score"), value: num(score) },
      { label: t("distL"), value: t("kmN", { n: Tavrin.decimal(km, 1) }) },
      { label: t("topL"), value: `${num(Math.round(3.6 * S.top))} ${t("kmh")}` },
      { label: t("lvlL"), value: level },
      ...(S.bestCombo > 1 ? [{ label: t("comboL"), value: times(S.bestCombo) }] : []),
      line,
    ],
    shareText: shareText(about.name.fa, day, `امتیاز ${score} · ${km.toFixed(1)} km`),
  };
}

function daily({ about, t, day }: Page, S: Ride, tries: number, pay: Pay) {
  if (S.won) Tavrin.achievements.unlock("mo-daily");
  const label = t("ptsN", { n: num(Math.floor(S.score)) });
  const record = { label, win: S.won, tries };
  return {
    won: S.won,
    ...recordPlainDaily(about.id, day, pay, record, 1),
    line: { label: t("tries"), value: num(tries) },
  };
}

/** This always ends in a crash, so a new best counts as a win. New full kilometres pay extra. */
function endless({ about, t }: Page, S: Ride, pay: Pay) {
  const best = recordBest(about.id, recordKey("score", S), Math.floor(S.score), {
    label: t("best"),
    note: (n) => t("bestN", { n }),
  });
  const key = recordKey("dist", S);
  const metres = Math.floor(S.d);
  const before = stats.getBest(about.id, key) ?? 0;
  stats.best(about.id, key, metres);
  const coins = pay.coins + stats.milestoneCoins(before, metres, 1000);
  return { won: best.note !== null, ...pay, coins, ...best };
}
