import { Tavrin } from "../../core/tavrin";
import type { CardMatchResult } from "../../game-kit/frames/card-match/card-match";
import { seatName, winnerText } from "../../game-kit/frames/card-match/seats";
import type { TextOf } from "../../game-kit/page/page";
import { type RoundSheet, scoreList } from "../../game-kit/panels/round-sheet";
import type { Match } from "./match";
import type { texts } from "./texts";

type Text = TextOf<typeof texts>;

const signed = (count: number): string => (count < 0 ? "−" : "") + Tavrin.num(Math.abs(count));

/** A number of tokens whose minus stays on the left, even among right-to-left words. */
export const tokensFigure = (count: number): string =>
  count < 0 ? Tavrin.pair([signed(count)]) : signed(count);

export const outText = (t: Text, seat: number): string =>
  seat === 0 ? t("youWentOut") : t("wentOut", { n: seatName(seat) });

/** The sheet after a deal. `changes` are the tokens that each seat has won or lost in it. */
export function dealSheet(t: Text, { R: deal, tokens }: Match, changes: number[]): RoundSheet {
  const rows = changes.map((change, seat): [string, string] => [
    seatName(seat),
    `${change > 0 ? "+" : ""}${signed(change)} → ${signed(tokens[seat])}`,
  ]);
  return { title: outText(t, deal.winner), body: scoreList(rows), action: t("nextDeal") };
}

/** The player wins only with more tokens than every rival. */
export function matchResult({ tokens, level, daily }: Match): CardMatchResult {
  const winner = Math.max(0, tokens.indexOf(Math.max(...tokens), 1));
  const won = winner === 0;
  return {
    won,
    title: winnerText(winner),
    lines: tokens.map((count, seat) => ({ label: seatName(seat), value: signed(count) })),
    shared: tokens.map(tokensFigure).join(" - "),
    awards: [won && "nj-win", won && level === "hard" && daily === null && "nj-hard"],
  };
}
