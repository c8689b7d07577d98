/*
 * Builds the page's match screen once and hands back its root with two functions that refresh it.
 * One rebuilds the badges and player cards from the game in play, the other writes the status
 * line. Neither keeps a copy of the game, so the caller must call them again after each change.
 */
import type { Run } from "../../../cue/records";
import type { GamePage } from "../../page/page";
import { dailyBadge } from "../../panels/elements";
import { makeMatchScreen } from "../../panels/match-screen";
import type { Seats } from "../../panels/seats";
import { makeStatusLine } from "../../panels/status-line";
import { sidesBadge } from "../../panels/two-sides";
import type { FlickGame, Flicking, FlickState } from "./flick-parts";
import type { FlickText } from "./flick-texts";

/** The board, and beside it badges, the players and the status line. Its style is `flick.css`. */
export function makeFlickScreen<State extends FlickState, Move extends Run, Outcome>(
  { t, day }: GamePage<FlickText>,
  game: FlickGame<State, Move, Outcome>,
  seats: Seats,
  askNew: () => void,
) {
  const status = makeStatusLine(game.prefix);
  const screen = makeMatchScreen(game.prefix, game.view.board.box, status.root);
  screen.root.classList.add("tv-flick", "tv-facing");

  function showRows(play: Flicking<State>): void {
    const { M } = play;
    const first = day === null ? sidesBadge(play, askNew) : dailyBadge(game.text.daily, day);
    // A false badge becomes an empty array, which flatMap drops: badge, false, badge puts two
    // after the first one.
    screen.showTop([first, ...game.badges(M).flatMap((badge) => badge || [])]);
    // Once the game is over neither seat is marked as on, whatever `turn` still says.
    screen.showPlayers(
      [0, 1].map((seat) => ({
        name: seats.cardName(seat),
        isOn: M.turn === seat && !game.rules.isOver(M),
        ...game.card(M, seat),
      })),
    );
  }

  // Against the bot the person has seat 0, so turn 0 is "yourTurn". In other modes the prompt
  // names the seat.
  function promptOf(play: Flicking<State>): string {
    if (play.mode === "bot") return t(play.M.turn === 0 ? "yourTurn" : "botTurn");
    return t("turnOf", { n: seats.name(play.M.turn) });
  }

  /** Shows the last message and, while a shot is awaited, whose turn it is. */
  const say = (play: Flicking<State>, message: string, isAwaited: boolean) =>
    status.say(game.status(message, isAwaited ? promptOf(play) : ""), t("yourTurn"));

  return { root: screen.root, showRows, say };
}
