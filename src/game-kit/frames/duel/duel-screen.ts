import type { BoardCanvas } from "../../boards/canvas";
import { makeMatchScreen } from "../../panels/match-screen";
import { makeStatusLine } from "../../panels/status-line";

/**
 * The screen of a duel: the board, and beside it badges, the two players and the status line.
 * Its style is `duel.css`.
 */
export function makeDuelScreen(prefix: string, board: BoardCanvas) {
  const status = makeStatusLine(prefix);
  const screen = makeMatchScreen(prefix, board.box, status.root);
  screen.root.classList.add("tv-duel", "tv-facing");
  return { ...screen, say: status.say };
}
