/*
 * Turns a finished game into its pay, its records and the content of the result screen. The order
 * matters: the pay is recorded first, then the achievement and the best, and only then is the best
 * read back, so that it includes this game.
 */
import { Tavrin } from "../../core/tavrin";
import type { RunResult } from "../../game-kit/frames/run/run-game";
import type { GamePage } from "../../game-kit/page/page";
import { type Pay, recordDaily, shareTextInLine } from "../../game-kit/page/results";
import type { texts } from "./texts";
import type { Well } from "./well";

const { num, time, stats, achievements } = Tavrin;

function payOf({ mode, won, lines }: Well): Pay {
  // A lost sprint with 23 lines gives 1 + 2 = 3 coins and 4 + 23 = 27 points; a lost marathon with
  // 34 gives 4 coins and 39 points.
  const coins = 1 + Math.floor(lines / 10);
  if (mode === "sprint") return won ? { coins: 6, points: 30 } : { coins, points: 4 + lines };
  return { coins: coins + (won ? 6 : 0), points: 5 + lines + (won ? 30 : 0) };
}

function sharedLine(S: Well): string {
  if (S.mode === "marathon") return `ماراتن · ${num(S.lines)} خط · امتیاز ${num(S.score)}`;
  // The 40 is part of the text and doesn't follow the goal that recordResult is given.
  return S.won ? `۴۰ خط در ${time(S.time)}` : `۴۰ خط · ${num(S.lines)} خط`;
}

/** Records a finished game and returns its result. */
export function recordResult(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  S: Well,
  goal: number,
): RunResult {
  const { won, mode } = S;
  const timeMs = Math.floor(S.time); // rounded up, the best could show a second more than the run itself
  const label = won ? time(S.time) : Tavrin.pair([S.lines, goal]);
  const pay = recordDaily(about.id, day, payOf(S), { label, win: won });
  if (won) achievements.unlock(`bd-${mode}`);
  // A marathon's score counts even if it was lost, but a sprint's time means something only once
  // the goal is reached.
  if (mode === "marathon") stats.best(about.id, mode, S.score, false);
  else if (won) stats.best(about.id, mode, timeMs, true);
  // A daily still counts towards the best but doesn't show it. A missing best or one of 0 also
  // drops the line.
  const best = day === null && stats.getBest(about.id, mode);
  const bestText = best && (mode === "sprint" ? time(best) : num(best));

  const figures =
    mode === "sprint"
      ? [{ label: t("time"), value: time(S.time) }]
      : [
          { label: t("score"), value: num(S.score) },
          { label: t("level"), value: num(S.level) },
        ];
  return {
    ...pay,
    won,
    title: t(won ? `${mode}Done` : "toppedOut"),
    lines: [
      { label: t("lines"), value: Tavrin.pair([S.lines, goal], "/") },
      ...figures,
      { label: t("pieces"), value: num(S.pieces) },
      ...(bestText ? [{ label: t("best"), value: bestText }] : []),
    ],
    shareText: shareTextInLine(about.name.fa, day, sharedLine(S)),
    againLabel: t("again"),
  };
}
