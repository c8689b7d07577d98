/*
 * Turns a solved puzzle into a best time, achievements, coins and the data for the result. It
 * reads the game as it stands, so the elapsed time must be final before the call.
 */
import { Tavrin } from "../../core/tavrin";
import type { PageResult } from "../../game-kit/page/finish";
import type { TextOf } from "../../game-kit/page/page";
import { recordDaily, shareText, speedPay } from "../../game-kit/page/results";
import { sizeText } from "../../game-kit/panels/elements";
import { about } from "./about";
import { cardPaint } from "./card";
import type { IslandGraph } from "./engine";
import type { BridgesGame } from "./saved";
import type { texts } from "./texts";

const PAR_SECONDS = 900;
/** Base pay in coins, by board size. The time taken scales it. */
const COINS: Record<number, number> = { 7: 6, 9: 12, 11: 20 };

/** Records a solved puzzle and returns its result. */
export function solvedResult(
  t: TextOf<typeof texts>,
  game: BridgesGame,
  graph: IslandGraph,
): PageResult {
  const { size, daily, undos, elapsed } = game;
  const { achievements, num, stats } = Tavrin;
  const time = Tavrin.time(elapsed);

  stats.best(about.id, `time-${size}`, elapsed, true);
  achievements.unlock("br-win");
  if (size === 11) achievements.unlock("br-large");
  // Only the undo command counts here: a bridge that was taken away by further taps leaves undos
  // at 0.
  if (undos === 0) achievements.unlock("br-clean");

  // Each size that the engine offers needs an entry in COINS: 7, 9 and 11 have 6, 12 and 20, all
  // measured against the same 15 minutes.
  const pay = speedPay(COINS[size], elapsed, PAR_SECONDS, 1.6);
  return {
    won: true,
    ...recordDaily(about.id, daily, pay, { label: time, win: true }),
    lines: [
      { label: t("size"), value: sizeText(size) },
      { label: t("islands"), value: num(graph.islands.length) },
      { label: t("time"), value: time },
    ],
    shareText: shareText(`${about.name.fa} ${sizeText(size)}`, daily, time),
    paint: cardPaint(graph, game.bridges),
  };
}
