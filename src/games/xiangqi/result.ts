/*
 * Turns a finished game into coins, points, awards, best values and the result that the page
 * shows. `settle` writes to the player's records as it goes, so it must run once for each finished
 * game; `play` calls it when a move ends the game. Red stands for the player throughout, and a
 * null winner is a draw.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import type { TextOf } from "../../game-kit/page/page";
import { type Pay, recordDaily, recordPlainDaily, shareText } from "../../game-kit/page/results";
import { about } from "./about";
import type { Side } from "./board";
import { cardPaint } from "./card";
import { levelName, modeName, movesText, resultText } from "./sayings";
import type { XiangqiState } from "./state";
import type { texts } from "./texts";

const FAST_MS = 5 * 60_000;

/**
 * A draw pays the same in both modes and at every level. A win over the bot at level 3 pays 14 + 4
 * coins and 50 + 20 points; a loss there pays 8 and 32.
 */
function payOf({ mode, level }: XiangqiState, winner: Side | null): Pay {
  if (!winner) return { coins: 6, points: 16 };
  const pay = winner === "r" ? { coins: 14, points: 50 } : { coins: 4, points: 12 };
  if (mode === "two") pay.coins = 8;
  return level === 3 ? { coins: pay.coins + 4, points: pay.points + 20 } : pay;
}

/** Records a finished game and returns its result. */
export function settle(
  t: TextOf<typeof texts>,
  state: XiangqiState,
  winner: Side | null,
  timeMs: number,
): PageResult {
  const { num, stats, achievements } = Tavrin;
  const { mode, level, moves, daily } = state;
  // With two players this means that Red won, so Black's win counts as not won.
  const won = winner === "r";
  const title = resultText(t, mode, winner);

  const record = winner ? recordDaily : recordPlainDaily; // a draw earns no bonus
  const pay = record(
    about.id,
    daily,
    payOf(state, winner),
    { label: movesText(t, moves), win: won },
    1,
  );
  if (won && mode === "ai") {
    achievements.unlock("xq-win");
    if (timeMs < FAST_MS) achievements.unlock("xq-fast");
    if (state.undos === 0) achievements.unlock("xq-clean");
  }
  if (won || mode === "ai") {
    stats.best(about.id, `timeMs${level}`, timeMs, true);
    stats.best(about.id, `moves${level}`, moves, true);
  }
  return {
    won,
    title,
    ...pay,
    lines: [
      { label: t("level"), value: levelName(t, level) },
      { label: t("mode"), value: modeName(t, mode) },
      { label: t("moves"), value: num(moves) },
      { label: t("time"), value: Tavrin.time(timeMs) },
    ],
    shareText: shareText(`${about.name.fa} — ${title} · ${num(moves)} حرکت`, null),
    paint: cardPaint,
  };
}
