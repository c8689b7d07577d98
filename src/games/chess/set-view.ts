/*
 * Turns the state of a puzzle set into what the player sees: the header over the board while
 * solving, and the result sheet at the end. Both read the same `results` list, in which a 1 is a
 * solved puzzle and the position matches that of the item. Only `settleSet` has an effect beyond
 * its return value, as it records a daily.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import { shareTextInLine } from "../../game-kit/page/results";
import { facts } from "../../game-kit/panels/facts";
import { smallPiece } from "./controls";
import { type Row, sideName, type Table } from "./play";
import { letterOf, type Side } from "./position";
import { isOwnList, type PuzzleList, type PuzzleRow, type PuzzleSet } from "./puzzle-set";

const solvedOf = ({ results }: PuzzleSet) => results.filter(Boolean).length;

/** Returns the key of the text that says where a list's puzzles come from. */
export const creditKey = (list: PuzzleList) => (isOwnList(list) ? "pzCreditOwn" : "pzCredit");

export const scoreText = ({ t }: Table, set: PuzzleSet): string =>
  t("pzSet", { s: Tavrin.num(solvedOf(set)), n: Tavrin.num(set.items.length) });

const placeText = ({ t }: Table, set: PuzzleSet, k: number): string =>
  t("pzOf", { i: Tavrin.num(k + 1), n: Tavrin.num(set.items.length) });

function dotLook({ results, k }: PuzzleSet, item: number): string {
  // Results are checked before `k`, because a finished puzzle has its result while it is still the
  // current one. With `k` 1 and results [1, 0], the dots are good, bad and plain.
  if (item < results.length) return results[item] ? " cs-step--good" : " cs-step--bad";
  return item === k ? " cs-step--now" : "";
}

/** Creates the row above a puzzle, with the task, the progress in the set and the rating. */
export function puzzleHeader(table: Table, set: PuzzleSet, row: PuzzleRow, solver: Side): Row {
  const { el, num } = Tavrin;
  const { t } = table;
  const [, , , rating, tag] = row;
  // "m2" gives the number 2; an empty tag stays empty and adds no mate text.
  const mate = tag && t("pzMateIn", { n: num(tag.slice(1)) });
  const dots = set.items.map((_, item) => el("i", { class: `cs-step${dotLook(set, item)}` }));
  const place = placeText(table, set, set.k);
  return {
    isOn: true,
    parts: [
      smallPiece(letterOf("k", solver), 22),
      el("span", { class: "cs-task", text: facts(t("toMove", { c: sideName(solver) }), mate) }),
      el("span", { class: "cs-steps", role: "img", "aria-label": place }, dots),
      el("span", { class: "cs-player__diff", title: t("pzRating"), text: num(rating) }),
    ],
  };
}

/** Records a finished set if it is a daily's, and returns what the result sheet shows. */
export function settleSet(table: Table, list: PuzzleList, set: PuzzleSet): PageResult {
  const { items, results, daily } = set;
  const solved = solvedOf(set);
  const label = `${solved}/${items.length}`;
  // For an ordinary set the check stops before the call, so nothing is recorded and no daily bonus
  // is paid.
  const isFirst = daily !== null && Tavrin.stats.daily(table.about.id, daily, { label, solved });
  const marks = results.map((result) => (result ? "🟩" : "🟥")).join("");
  // At least half must be solved to win: 3 of 5 is enough (6 >= 5), 2 of 5 is not. Those 3 earn 6
  // coins and 24 points, to which the daily bonus adds 8 and 25.
  return {
    won: solved * 2 >= items.length,
    title: scoreText(table, set),
    coins: 2 * solved + (isFirst ? 8 : 0),
    points: 8 * solved + (isFirst ? 25 : 0),
    lines: items.map(([tier, index], k) => ({
      label: facts(placeText(table, set, k), table.t(tier)),
      value: `${results[k] ? "✓" : "✗"} ${Tavrin.num(list[tier][index][3])}`,
    })),
    shareText: shareTextInLine("معمای شطرنج", daily, marks),
  };
}
