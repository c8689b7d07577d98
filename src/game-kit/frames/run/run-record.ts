import type { CardLine } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import type { GamePage } from "../../page/page";
import { type DailyResult, type Pay, recordBest, recordPlainDaily } from "../../page/results";

export interface RunRecord {
  pay: Pay;
  tries: number;
  /** The record of a daily, without the tries. */
  daily: DailyResult;
  /** The best that an ordinary run may set; higher is better. */
  best: [key: string, value: number];
}

/**
 * Records a run, as the result of a daily or as a possible best. Returns its pay (at least 1 for a
 * repeated daily), its note, and the last line of its result sheet: the tries or the best.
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

/** Whether a run under way beats the best so far, so that players are asked before giving it up. */
export const beatsBest = ({ about, day }: GamePage, key: string, value: number): boolean =>
  day === null && value > (Tavrin.stats.getBest(about.id, key) ?? Number.POSITIVE_INFINITY);

/** The text of the badge that shows the best; false on a daily, and while there is none yet. */
export function bestBadge({ about, t, day }: GamePage<"bestN">, key: string): string | false {
  const best = day === null && Tavrin.stats.getBest(about.id, key);
  return best ? t("bestN", { n: Tavrin.num(best) }) : false;
}
