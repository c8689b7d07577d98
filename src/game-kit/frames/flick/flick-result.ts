/*
 * Turns a game that is over into the data for its result sheet. The verdict on the winner feeds
 * the awards, the pay and the daily's entry, while the game's scores become both a plain string
 * for sharing and a label for the sheet.
 */
import { Tavrin } from "../../../core/tavrin";
import type { Run } from "../../../cue/records";
import type { PageResult } from "../../page/finish";
import type { GamePage } from "../../page/page";
import { recordPlainDaily, shareText, unlockAll } from "../../page/results";
import type { Seats } from "../../panels/seats";
import { sidesPay } from "../../panels/two-sides";
import type { FlickGame, Flicking, FlickState } from "./flick-parts";
import type { FlickText } from "./flick-texts";

/** Records a finished game, and returns its pay and the contents of its result sheet. */
export function recordGame<State extends FlickState, Move extends Run, Outcome>(
  { about, day }: GamePage<FlickText>,
  game: FlickGame<State, Move, Outcome>,
  play: Flicking<State>,
  seats: Seats,
): PageResult {
  const { M } = play;
  // A negative winner stands for none and is passed as null. Seat 0 is a real winner, so a plain
  // truth test would lose it.
  const { won, title } = seats.verdict(M.winner < 0 ? null : M.winner);
  const score = game.score(M).join("–");
  const label = Tavrin.pair(game.score(M), "–");
  if (won) unlockAll(game.awards(play));

  return {
    won,
    title,
    ...recordPlainDaily(about.id, day, sidesPay(play, won), { label, win: won === true }),
    lines: game.lines(M, label),
    shareText: shareText(about.name.fa, day, score),
    paint: game.view.cardPaint(M),
  };
}
