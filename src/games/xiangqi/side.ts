/*
 * Builds the column beside the board once and refreshes its contents on request. makeSide creates
 * fixed containers and hands back the root element with render, which takes the current state and
 * its standing and keeps neither. Captured pieces and listed moves are both read from the history,
 * so a move that was taken back disappears from them at the next render.
 */
import { Tavrin } from "../../core/tavrin";
import { refill } from "../../game-kit/input/focus";
import type { TextOf } from "../../game-kit/page/page";
import { dailyBadge, scrollToEnd, setText } from "../../game-kit/panels/elements";
import { settingsButton } from "../../game-kit/panels/settings";
import { EMPTY, file, RANKS, rank, sideOf } from "./board";
import { glyphSvg } from "./drawings";
import { levelName, modeName, movesText, statusText } from "./sayings";
import type { Entry, Status, XiangqiState } from "./state";
import type { texts } from "./texts";

const LISTED_MOVES = 10;

/** A cell's name for players: its file from the left and its rank from Red's side, both from 1. */
const cellText = (cell: number) => `${file(cell) + 1},${RANKS - rank(cell)}`;

/** The column beside the board: badges, status, captured pieces and the last moves. */
export function makeSide(t: TextOf<typeof texts>, showSettings: () => void) {
  const { el } = Tavrin;
  const badges = el("div", { class: "xq-badges" });
  const gear = settingsButton(showSettings);
  gear.classList.add("xq-gear");
  const status = el("div", { class: "xq-status", "aria-live": "polite" });
  const caps = el("div", { class: "xq-caps" });
  const moves = el("div", { class: "xq-moves", dir: "ltr" });
  const top = el("div", { class: "xq-top" }, [badges, gear]);

  const badge = (text: string) => el("span", { class: "tv-badge", text });

  // Both sides share one translated name per kind of piece: "R" and "r" both look up pR. The side
  // shows only in the class and in the drawing.
  function smallPiece(letter: string): HTMLElement {
    const name = Tavrin.t(`p${letter.toUpperCase()}`);
    const look = `xq-cap xq-cap--${sideOf(letter)}`;
    return el("span", {
      class: look,
      role: "img",
      title: name,
      "aria-label": name,
      html: glyphSvg(letter),
    });
  }

  const chip = ({ piece, from, to }: Entry) =>
    el("span", { class: "xq-move" }, [smallPiece(piece), ` ${cellText(from)} → ${cellText(to)}`]);

  function render(state: XiangqiState, standing: Status): void {
    const { hist, daily } = state;
    refill(badges, [
      badge(t("labelled", { label: t("mode"), value: modeName(t, state.mode) })),
      badge(t("labelled", { label: t("level"), value: levelName(t, state.level) })),
      daily !== null && dailyBadge(t("dailyXq"), daily),
      badge(movesText(t, state.moves)),
    ]);
    setText(status, statusText(t, state, standing));
    // The test of over must come first, because a standing has a check field only while the game
    // goes on. A finished game therefore loses the warning look.
    status.classList.toggle("xq-status--bad", !standing.over && standing.check);
    refill(
      caps,
      hist.filter(({ cap }) => cap !== EMPTY).map(({ cap }) => smallPiece(cap)),
    );
    // With fewer than ten entries the slice is the whole history. The scrolling follows the
    // refill, since the end of the list depends on the new rows.
    refill(moves, hist.slice(-LISTED_MOVES).map(chip));
    scrollToEnd(moves);
  }

  return { root: el("div", { class: "tv-side" }, [top, status, caps, moves]), render };
}
