import { Tavrin } from "../core/tavrin";
import type { BoardCanvas } from "./canvas";
import { middleRow } from "./page";
import { type PlayerCard, showPlayers } from "./players";

/**
 * The screen of a duel: the board, and beside it badges, the two players and a line that speaks.
 * Its style is `duel.css`.
 */
export function makeDuelScreen(prefix: string, board: BoardCanvas) {
  const { el } = Tavrin;
  const top = middleRow();
  top.classList.add(`${prefix}-top`, "tv-above");
  const players = el("div", { class: `tv-players ${prefix}-players tv-above`, dir: "ltr" });
  const message = el("span");
  const status = el("p", { class: `tv-duelstatus ${prefix}-status`, role: "status" }, message);
  const root = el("div", { class: `tv-split tv-duel ${prefix}-wrap` }, [
    el("div", { class: "tv-fit" }, board.box),
    el("div", { class: "tv-side" }, [top, players, status]),
  ]);

  return {
    root,
    showBadges(badges: HTMLElement[]): void {
      top.textContent = "";
      top.append(...badges);
    },
    /** Seat 0 stands at the left in every language. */
    showPlayers: (both: PlayerCard[]): void => showPlayers(players, prefix, both),
    /** `longest` is a text that there has to be room for. */
    say(text: string, longest: string): void {
      message.textContent = text;
      status.dataset.room = longest;
    },
  };
}
