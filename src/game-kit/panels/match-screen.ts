import { Tavrin } from "../../core/tavrin";
import { refill } from "../input/focus";
import { middleRow } from "./elements";
import { type PlayerCards, showPlayers } from "./players";
import { boardWithSide } from "./side";

/**
 * The screen of a game for two to four: the board, and beside it a row of choices or badges, the players,
 * and anything the game adds. Its style is `players.css`.
 */
export function makeMatchScreen(prefix: string, board: HTMLElement, ...more: HTMLElement[]) {
  const { el } = Tavrin;
  const top = middleRow();
  top.classList.add(`${prefix}-top`, "tv-above");
  const players = el("div", { class: `tv-players ${prefix}-players tv-above` });
  const root = boardWithSide(board, [top, players, ...more], `${prefix}-wrap`);

  return {
    root,
    showTop: (nodes: HTMLElement[]): void => refill(top, nodes),
    showPlayers: (cards: PlayerCards): void => showPlayers(players, prefix, cards),
  };
}

export type MatchScreen = ReturnType<typeof makeMatchScreen>;

/** The same with the players facing each other: the first card is below the board. */
export function makeFacingScreen(
  prefix: string,
  board: HTMLElement,
  ...more: HTMLElement[]
): MatchScreen {
  const near = Tavrin.el("div", { class: `tv-players ${prefix}-players` });
  const screen = makeMatchScreen(prefix, board, near, ...more);

  return {
    ...screen,
    showPlayers([first, ...others]) {
      screen.showPlayers(others);
      showPlayers(near, prefix, [first]);
    },
  };
}
