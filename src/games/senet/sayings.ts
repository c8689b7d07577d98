/*
 * Chooses the words for the status line: prompt says what is awaited now, moveNote what the last
 * move led to.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import type { Seats } from "../../game-kit/panels/seats";
import { isBotsTurn, isOver, type Match } from "./match";
import type { MoveReport } from "./rules";
import type { texts } from "./texts";

export type Text = TextOf<typeof texts>;

export const colorName = (t: Text, side: number): string => t(side === 0 ? "sideL" : "sideD");

export function prompt(t: Text, match: Match, seats: Seats): string {
  if (isOver(match)) return "";
  if (isBotsTurn(match)) return t("thinking");
  const { turn, roll } = match.S;
  const r = Tavrin.num(roll);
  // A roll of 0 means that the throw is still to come. Against the bot the player needs no name.
  if (match.mode === "bot") return t(roll ? "pickMove" : "yourThrow", { r });
  return t(roll ? "turnPick" : "turnThrow", {
    n: seats.label(turn),
    c: colorName(t, turn),
    r,
  });
}

export function moveNote(t: Text, seats: Seats, { kind, side, extra }: MoveReport): string {
  const n = seats.label(side);
  // Comes before the extra throw: only a 1 leads into the water, so both would apply.
  if (kind === "water") return t("wetMsg", { n });
  return extra ? t("extraThrow", { n }) : "";
}
