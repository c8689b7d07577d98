import { Tavrin } from "../../../core/tavrin";
import type { BoardCanvas } from "../../boards/canvas";
import { makeMatchScreen } from "../../panels/match-screen";

/**
 * The screen of a duel: the board, and beside it badges, the two players and a line that speaks.
 * Its style is `duel.css`.
 */
export function makeDuelScreen(prefix: string, board: BoardCanvas) {
  const { el } = Tavrin;
  const message = el("span");
  const status = el("p", { class: `tv-duelstatus ${prefix}-status`, role: "status" }, message);
  const screen = makeMatchScreen(prefix, board.box, status);
  screen.root.classList.add("tv-duel");

  return {
    ...screen,
    /** `longest` is a text that there has to be room for. */
    say(text: string, longest: string): void {
      message.textContent = text;
      status.dataset.room = longest;
    },
  };
}
