import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { isBotsTurn, isOver, type Match } from "./match";
import type { MoveReport } from "./rules";
import type { texts } from "./texts";

export type Text = TextOf<typeof texts>;

export const colorName = (t: Text, side: number): string => t(side === 0 ? "sideL" : "sideD");

export function sideName(t: Text, { mode, level }: Match, side: number): string {
  if (mode === "two") return t("playerN", { n: Tavrin.num(side + 1) });
  return side === 0 ? Tavrin.state.profile.name || t("you") : `${t("bot")} · ${t(level)}`;
}

export function prompt(t: Text, match: Match): string {
  if (isOver(match)) return "";
  if (isBotsTurn(match)) return t("thinking");
  const { turn, roll } = match.S;
  const r = Tavrin.num(roll);
  if (match.mode === "bot") return t(roll ? "pickMove" : "yourThrow", { r });
  return t(roll ? "turnPick" : "turnThrow", {
    n: sideName(t, match, turn),
    c: colorName(t, turn),
    r,
  });
}

export function moveNote(t: Text, match: Match, { kind, side, extra }: MoveReport): string {
  const n = sideName(t, match, side);
  if (kind === "water") return t("wetMsg", { n });
  return extra ? t("extraThrow", { n }) : "";
}
