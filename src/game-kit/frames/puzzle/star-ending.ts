import type { CardLine } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import type { GamePage } from "../../page/page";
import {
  type DailyResult,
  dayLine,
  type Pay,
  recordPlainDaily,
  shareText,
  starPay,
} from "../../page/results";
import type { Ending } from "./puzzle";

/** What a game reports about a solved puzzle. */
export interface StarResult {
  title: string;
  note?: string;
  /** Lines of the result sheet, between the size or day and the time. */
  lines: CardLine[];
  /** A daily's record, with the short result that the calendar shows. */
  daily: DailyResult;
  /** A count whose lowest value is recorded, except on dailies; `note` announces a new record. */
  best?: { key: string; value: number; note: string };
  awards: string[];
  /** Awards that every solve of a daily can earn. */
  dailyAwards: string[];
  /** Time from the solving move to the result sheet, in ms. */
  delay: number;
  /** The same with reduced motion; 200 by default. */
  calmDelay?: number;
  /** Whether a new puzzle may start during the delay. */
  isSkippable?: boolean;
}

export interface Graded extends StarResult {
  stars: number;
  /** The pay for three stars. */
  pay: Pay;
  timeMs: number;
  /** The name of the size or level that was played. */
  played: string;
  /** Lines of the shared text below the game's name and the day. */
  shareLines: string[];
  againLabel: string;
}

/** Records a puzzle that is graded with one to three stars, and returns its result. */
export function starEnding({ about, t, day }: GamePage, graded: Graded): Ending {
  const { achievements, stats, ui } = Tavrin;
  const { title, stars, best, againLabel, isSkippable } = graded;
  graded.awards.forEach(achievements.unlock);
  const daily = { ...graded.daily, win: true, stars };
  const pay = recordPlainDaily(about.id, day, starPay(graded.pay, stars), daily);
  if (day !== null) graded.dailyAwards.forEach(achievements.unlock);
  const isBest = day === null && best && stats.best(about.id, best.key, best.value, true);
  Tavrin.feedback("good");
  return {
    won: true,
    title,
    note: graded.note ?? (isBest ? best.note : undefined),
    stars,
    ...pay,
    lines: [
      dayLine(day) ?? { label: graded.played, value: "" },
      ...graded.lines,
      { label: t("time"), value: Tavrin.time(graded.timeMs) },
    ],
    shareText: shareText(about.name.fa, day, ...graded.shareLines),
    againLabel,
    delay: ui.reduceMotion() ? (graded.calmDelay ?? 200) : graded.delay,
    isSkippable,
  };
}
