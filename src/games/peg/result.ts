/*
 * Turns a finished game into awards, statistics, a reward and the data for the result panel. The
 * engine judges the board, and the texts, the share card and the daily record all build on that
 * verdict.
 */
import { Tavrin } from "../../core/tavrin";
import type { Ending } from "../../game-kit/frames/puzzle/puzzle";
import { resultDelay } from "../../game-kit/page/finish";
import type { GamePage } from "../../game-kit/page/page";
import { recordDaily, shareText } from "../../game-kit/page/results";
import { cardPaint } from "./card";
import type { PegEngine, PegGame } from "./engine";
import type { texts } from "./texts";

/**
 * Matches the shrinking peg in the view's playJump, which waits 90 ms and then runs for 220 ms.
 */
const HOP_MS = 310; // until the peg that was jumped over has disappeared

export interface Game extends PegGame {
  undos: number; // number of jumps that were undone
}

/** Records a game with no jump left and returns its result. */
export function ending(
  { about, t, day }: GamePage<keyof typeof texts.en>,
  engine: PegEngine,
  { board, history, undos }: Game,
): Ending {
  const { achievements, num, stats } = Tavrin;
  const { pegs, won, centre } = engine.result(board);
  if (won) achievements.unlock("pg-win");
  if (centre) achievements.unlock("pg-centre");
  if (won && undos === 0) achievements.unlock("pg-clean");
  stats.best(about.id, "pegs", pegs, true);
  // The centre is tested first because it implies a win, so the other order would never reach
  // "perfect".
  const title = t(centre ? "perfect" : won ? "onePeg" : "pegsLeftN", { n: num(pegs) });
  // This text is in Persian whatever the page's language, like the game name it is shared with.
  const shared = centre ? "بی‌نقص، یک میخ در مرکز" : `${num(pegs)} میخ ماند`;

  return {
    won,
    title,
    ...recordDaily(about.id, day, engine.reward(pegs, centre), { label: title, win: won, pegs }),
    lines: [
      { label: t("pegsLeft"), value: num(pegs) },
      { label: t("moves"), value: num(history.length) },
      { label: t("undos"), value: num(undos) },
    ],
    shareText: shareText(about.name.fa, day, shared),
    paint: cardPaint(board),
    delay: resultDelay(HOP_MS),
  };
}
