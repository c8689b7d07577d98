import { Tavrin } from "../../core/tavrin";
import { refill } from "../input/focus";
import { middleRow } from "./elements";
import { type PlayerCard, showPlayers } from "./players";

/**
 * The screen of a game for two: the board, and beside it a row of choices or badges, the players,
 * and what the game adds. Its style is `players.css`.
 */
export function makeMatchScreen(prefix: string, board: HTMLElement, ...more: HTMLElement[]) {
  const { el } = Tavrin;
  const top = middleRow();
  top.classList.add(`${prefix}-top`, "tv-above");
  const players = el("div", { class: `tv-players ${prefix}-players tv-above` });
  const root = el("div", { class: `tv-split ${prefix}-wrap` }, [
    el("div", { class: "tv-fit" }, board),
    el("div", { class: "tv-side" }, [top, players, ...more]),
  ]);

  return {
    root,
    showTop: (nodes: HTMLElement[]): void => refill(top, nodes),
    showPlayers: (cards: PlayerCard[]): void => showPlayers(players, prefix, cards),
  };
}
