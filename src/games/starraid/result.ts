/*
 * Turns a finished raid into pay, achievements and the lines of the result sheet. The waves
 * cleared set the pay of a lost run and appear on the sheet, while the stage's best score comes
 * from `camp`. Lines about the campaign are left out of a daily run.
 */
import { Tavrin } from "../../core/tavrin";
import type { RunResult } from "../../game-kit/frames/run/run-game";
import { type Pay, recordPlainDaily, shareText } from "../../game-kit/page/results";
import { facts } from "../../game-kit/panels/facts";
import type { Campaign } from "./campaign";
import { cleared, type Raid, STAGES, WAVES } from "./raid";
import { type Page, STAGE_KEYS, stageName } from "./stage-names";
import { texts } from "./texts";

const { num, achievements } = Tavrin;

function payOf(S: Raid): Pay {
  // A lost run pays by waves cleared, with a floor: none gives 2 coins and 3 points, three give
  // round(4.8) = 5 coins and 18 points.
  if (!S.won) {
    return {
      coins: Math.max(2, Math.round(1.6 * cleared(S))),
      points: Math.max(3, 6 * cleared(S)),
    };
  }
  return S.daily ? { coins: 20, points: 70 } : { coins: 8 + 2 * S.stage, points: 25 + 8 * S.stage };
}

/** Records a finished run and returns its result. `camp` must already contain the run. */
export function recordResult({ about, t, day }: Page, S: Raid, camp: Campaign): RunResult {
  const { won, score, stage, daily } = S;
  const waves = cleared(S);
  const n = num(score);
  // `shots` counts every barrel, so a volley from three barrels with one hit gives 33. A run
  // without shots gives 0 instead of dividing by zero.
  const accuracy = S.shots > 0 ? Math.round((100 * S.hits) / S.shots) : 0;
  if (won && stage === STAGES) achievements.unlock("sr-win");
  if (S.top >= 3) achievements.unlock("sr-clean");
  if (daily && waves >= 4) achievements.unlock("sr-daily");
  // In the campaign, `best` is called even for a score of 0, but such a run gets no note.
  const isBest = !daily && Tavrin.stats.best(about.id, "score", score) && score > 0;
  const inCampaign = (label: string, value: string) => (daily ? [] : [{ label, value }]);
  return {
    ...recordPlainDaily(about.id, day, payOf(S), { label: t("scoreN", { n }), win: won }, 1),
    after: [1200, 250],
    won,
    title: won
      ? t(daily || stage === STAGES ? "victory" : "stageDone", { n: num(stage) })
      : t("shotDown"),
    note: isBest ? t("bestN", { n }) : null,
    lines: [
      { label: t("score"), value: n },
      ...inCampaign(t("srStage"), facts(num(stage), stageName(t, stage))),
      { label: t("wavesDone"), value: Tavrin.pair([waves, WAVES]) },
      { label: t("downed"), value: num(S.kills) },
      { label: t("accuracy"), value: num(accuracy) + (Tavrin.isRtl() ? "٪" : "%") },
      ...inCampaign(t("stageBest"), num(camp.best[stage - 1])),
    ],
    shareText: shareText(
      about.name.fa,
      day,
      daily ? "" : `مرحله‌ی ${stage} · ${texts.fa[STAGE_KEYS[stage - 1]]}`,
      `امتیاز ${score} · موج ${waves} از ${WAVES}`,
    ),
  };
}
