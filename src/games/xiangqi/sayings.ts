/*
 * Picks the text for levels, modes, move counts, results and the status line, and translates it
 * with `t`. Once a game is over, the status line uses `resultText`, so it reads the same as the
 * result's title.
 */
import { Tavrin } from "../../core/tavrin";
import type { TextOf } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import type { Side } from "./board";
import type { BotLevel, Mode, Status, XiangqiState } from "./state";
import type { texts } from "./texts";

type Text = TextOf<typeof texts>;

export const levelName = (t: Text, level: BotLevel) =>
  t(({ 1: "easy", 2: "normal", 3: "hard" } as const)[level]);

export const modeName = (t: Text, mode: Mode) => t(mode === "ai" ? "vsAi" : "twoPlayers");

/**
 * Only 1 takes the singular text; 0 takes the same one as 2.
 */
export const movesText = (t: Text, n: number) =>
  t(n === 1 ? "oneMove" : "movesN", { n: Tavrin.num(n) });

export function resultText(t: Text, mode: Mode, winner: Side | null): string {
  if (!winner) return t("draw");
  if (mode === "ai") return t(winner === "r" ? "youWin" : "youLose");
  return t(winner === "r" ? "redWins" : "blackWins");
}

/**
 * The end of the game is tested first, so a finished game never shows whose turn it is. Against
 * the bot, "check" replaces "your move"; two players see both facts.
 */
export function statusText(t: Text, { mode, turn }: XiangqiState, status: Status): string {
  if (status.over) return resultText(t, mode, status.winner);
  if (mode === "ai" && turn === "b") return t("aiThinking");
  if (mode === "ai") return t(status.check ? "check" : "yourMove");
  const toMove = t(turn === "r" ? "redToMove" : "blackToMove");
  return facts(toMove, status.check && t("check"));
}
