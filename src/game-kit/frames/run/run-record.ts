import type { CardLine } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import type { GamePage } from "../../page/page";
import { type DailyResult, type Pay, recordBest, recordPlainDaily } from "../../page/results";

export interface RunRecord {
  pay: Pay;
  tries: number;
  /** What is kept of a daily, besides the tries. */
  daily: DailyResult;
  /** The best that an ordinary run counts for; more is better. */
  best: [key: string, value: number];
}

/**
 * Records a run as the day's result or for a best. Gives its pay, at least 1 for a repeated daily, its
 * note, and the last of its lines: the tries or the best.
 */
export function recordRun(
  { about, t, day }: GamePage<"tries" | "bestN">,
  { pay, tries, daily, best }: RunRecord,
): Pay & { note: string | null; line: CardLine } {
  if (day === null) {
    const note = (n: string) => t("bestN", { n });
    return { ...pay, ...recordBest(about.id, ...best, { label: t("best"), note }) };
  }
  return {
    ...recordPlainDaily(about.id, day, pay, { ...daily, tries }, 1),
    note: null,
    line: { label: t("tries"), value: Tavrin.num(tries) },
  };
}

/** Whether a run under way is better than any before: who gives it up is asked first. */
export const beatsBest = ({ about, day }: GamePage, key: string, value: number): boolean =>
  day === null && value > (Tavrin.stats.getBest(about.id, key) ?? Number.POSITIVE_INFINITY);

/** The text of the badge of a best; false on a daily, and while there is none to beat. */
export function bestBadge({ about, t, day }: GamePage<"bestN">, key: string): string | false {
  const best = day === null && Tavrin.stats.getBest(about.id, key);
  return best ? t("bestN", { n: Tavrin.num(best) }) : false;
}
