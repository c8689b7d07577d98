import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import { type Pay, shareText } from "../../game-kit/page/results";
import { facts } from "../../game-kit/panels/facts";
import { type Fields, fieldsOf, isWhole, oneOf } from "../../game-kit/rules/checks";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import type { ChessEngine } from "./engine";
import type { Line } from "./line";
import { sideName, type Table } from "./play";
import { otherSide, type Side } from "./position";
import type { Ending } from "./status";

export interface Result extends Omit<Ending, "reason"> {
  reason: Ending["reason"] | "resigned" | "agreed";
}

/** A game against the bot or between two people. */
export interface Game {
  mode: "ai" | "two";
  level: Level;
  human: Side; // the player's side against the bot
  line: Line;
  result: Result | null;
  /** What it has paid so far. It can end more than once, as an undo reopens a finished game. */
  paid: Pay;
}

const AI_PRIZE: Record<Level, Pay> = {
  easy: { coins: 6, points: 20 },
  medium: { coins: 10, points: 40 },
  hard: { coins: 16, points: 70 },
};

/** Older saves only say that a game was paid, not how much. */
function readPaid({ paid, isPaid }: Fields): Pay {
  const { coins, points } = fieldsOf(paid) ?? (isPaid === true ? { ...AI_PRIZE.hard } : {});
  return { coins: isWhole(coins, 0) ? coins : 0, points: isWhole(points, 0) ? points : 0 };
}

/** Reads a saved game; null if it is damaged. The oldest saves have no mode and are for two people. */
export function readGame(engine: ChessEngine, saved: Fields): Game | null {
  const { fens, sans } = saved;
  if (!Array.isArray(fens) || !Array.isArray(sans)) return null;
  const line = sans.length > 0 && fens.length === sans.length + 1 && engine.replay(fens);
  if (!line || engine.status(line.fens).over) return null;
  return {
    mode: saved.mode === "ai" ? "ai" : "two",
    level: oneOf(LEVELS, saved.level, "easy"),
    human: saved.human === "b" ? "b" : "w",
    line,
    result: null,
    paid: readPaid(saved),
  };
}

function titleKey({ mode, human }: Game, { winner }: Result) {
  if (!winner) return "draw";
  if (mode === "ai") return winner === human ? "youWin" : "lost";
  return winner === "w" ? "whiteWins" : "blackWins";
}

export function resultText({ t }: Table, game: Game, result: Result): string {
  const { reason, winner } = result;
  if (!winner) return t(reason);
  const how = reason === "resigned" && game.mode === "ai" ? "resign" : reason;
  return facts(t(how, { c: sideName(otherSide(winner)) }), t(titleKey(game, result)));
}

function payOf({ mode, level, human }: Game, { winner, reason }: Result): Pay {
  if (mode === "ai" && winner) return winner === human ? AI_PRIZE[level] : { coins: 1, points: 3 };
  return reason === "mate" ? { coins: 8, points: 30 } : { coins: 3, points: 10 };
}

/** Returns what this ending pays beyond the earlier endings of the same game. */
function payRest(game: Game, result: Result): Pay {
  const { paid } = game;
  const { coins, points } = payOf(game, result);
  game.paid = { coins: Math.max(paid.coins, coins), points: Math.max(paid.points, points) };
  return { coins: game.paid.coins - paid.coins, points: game.paid.points - paid.points };
}

/** Unlocks the awards of a finished game, and returns what its result sheet shows. */
export function settle(table: Table, game: Game, result: Result): PageResult {
  const { t, about } = table;
  const { mode, level, line } = game;
  const won = mode === "ai" ? result.winner === game.human : result.winner !== null;
  if (won && result.reason === "mate") Tavrin.achievements.unlock("cs-mate");
  if (won && mode === "ai" && level === "hard") Tavrin.achievements.unlock("cs-bot");
  const pay = payRest(game, result);
  const rival = mode === "ai" ? ` · ${t("bot")} ${t(level)}` : "";
  return {
    won,
    continued: pay.coins === 0,
    title: t(titleKey(game, result)),
    ...pay,
    lines: [
      { label: resultText(table, game, result), value: "" },
      { label: t("moves"), value: Tavrin.num(Math.ceil(line.sans.length / 2)) },
    ],
    shareText: shareText(about.name.fa + rival, null, line.sans.join(" ")),
  };
}
