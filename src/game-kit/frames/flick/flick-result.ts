import type { GameResult } from "../../../core/game/finish";
import { Tavrin } from "../../../core/tavrin";
import type { Run } from "../../../cue/records";
import type { GamePage } from "../../page/page";
import { recordPlainDaily, shareText } from "../../page/results";
import { sideName, sidesPay } from "../../panels/two-sides";
import type { FlickGame, Flicking, FlickState } from "./flick-game";
import type { FlickText } from "./flick-texts";

/** Records a game that is over, and says what it pays and what its sheet shows. */
export function recordGame<State extends FlickState, Move extends Run, Outcome>(
  { about, t, day }: GamePage<FlickText>,
  game: FlickGame<State, Move, Outcome>,
  play: Flicking<State>,
): GameResult {
  const { M } = play;
  const won = play.mode === "people" || M.winner < 0 ? null : M.winner === 0;
  const score = game.score(M).join("–");
  const label = Tavrin.pair(game.score(M), "–");
  for (const award of won ? game.awards(play) : []) if (award) Tavrin.achievements.unlock(award);

  function title(): string {
    if (won !== null) return t(won ? "won" : "lost");
    return M.winner < 0 ? t("draw") : t("playerWon", { n: sideName(t, play, M.winner) });
  }

  return {
    won,
    title: title(),
    ...recordPlainDaily(about.id, day, sidesPay(play, won), { label, win: won === true }),
    lines: game.lines(M, label),
    shareText: shareText(about.name.fa, day, score),
    paint: game.view.cardPaint(M),
  };
}
