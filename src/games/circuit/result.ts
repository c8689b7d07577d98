/*
 * Turns a finished race into achievements, a recorded result and the texts that present it. Place,
 * total time and best lap come from the player's car, the first in the list, and the place selects
 * the pay. `raceDay` separates the daily from races on a chosen track and decides which extra line
 * can appear.
 */
import { Tavrin } from "../../core/tavrin";
import type { Run, RunResult } from "../../game-kit/frames/run/run-game";
import type { GamePage, TextOf } from "../../game-kit/page/page";
import { type Pay, recordPlainDaily, shareText } from "../../game-kit/page/results";
import { facts } from "../../game-kit/panels/facts";
import { fromMs, plainSeconds, seconds } from "./clock";
import type { Heat } from "./heat";
import { CARS } from "./race";
import type { texts } from "./texts";

type Page = GamePage<keyof (typeof texts)["en"]>;

/** By place. */
const PAY: readonly Pay[] = [
  { coins: 30, points: 120 },
  { coins: 18, points: 80 },
  { coins: 10, points: 50 },
  { coins: 5, points: 25 },
];

export const placeText = (t: TextOf<typeof texts>, place: number): string =>
  t("placeN", { n: Tavrin.num(place), m: Tavrin.num(CARS) });

/**
 * Best laps are kept by track and not by level: the hook uses `lap_hook` on easy and hard alike.
 */
export const recordKey = ({ track }: Heat): string => `lap_${track}`;

/** Records a finished race and returns its result. */
export function recordResult({ about, t, day }: Page, { state, tries }: Run<Heat>): RunResult {
  const { num, achievements, stats } = Tavrin;
  const { S, track, isClean, isRecord } = state;
  // The car must have finished: second place reads `PAY[1]`, 18 coins and 80 points, but the 0 of
  // a car still racing would select no entry.
  const { place, done, best } = S.cars[0];
  const won = place === 1;
  const raceDay = track === "daily" ? day : null;
  if (won) achievements.unlock("ci-win");
  if (won && S.level === "hard") achievements.unlock("ci-hard");
  if (isClean) achievements.unlock("ci-clean");
  if (won && raceDay !== null) achievements.unlock("ci-daily");

  // False for the daily, which therefore shows no track record; a chosen track without a stored
  // best lap leaves the line out as well.
  const record = raceDay === null && stats.getBest(about.id, recordKey(state));
  const label = facts(placeText(t, place), seconds(done));
  return {
    ...recordPlainDaily(about.id, raceDay, PAY[place - 1], { label, win: won, tries }, 1),
    after: [1300, 300],
    won,
    title: won ? t("youWon") : placeText(t, place),
    note: isRecord ? t("bestLap") : null,
    lines: [
      { label: t("placeL"), value: Tavrin.pair([place, CARS]) },
      { label: t("raceTime"), value: seconds(done) },
      { label: t("bestLapL"), value: seconds(best) },
      ...(raceDay === null ? [] : [{ label: t("tries"), value: num(tries) }]),
      ...(record ? [{ label: t("trackBestL"), value: seconds(fromMs(record)) }] : []),
    ],
    shareText: shareText(about.name.fa, raceDay, `نفر ${place} · ${plainSeconds(done)}`),
  };
}
