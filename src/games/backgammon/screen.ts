import { Tavrin } from "../../core/tavrin";
import { dropFocus } from "../../game-kit/input/focus";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { setText } from "../../game-kit/panels/elements";
import { type PlayerCard, showPlayers } from "../../game-kit/panels/players";
import type { Seats } from "../../game-kit/panels/seats";
import { boardWithSide } from "../../game-kit/panels/side";
import { makeTopRow } from "../../game-kit/panels/top-row";
import type { Level } from "../../game-kit/rules/levels";
import { isBotsTurn, type Match, mayAct } from "./match";
import { PC } from "./pieces";
import { type Player, pips } from "./position";
import type { Standing, Text } from "./sayings";

/** Levels and the two-player mode share one picker, as a second row would shrink the board. */
export type Pick = Level | "2p";

export const pickOf = ({ mode, level }: Match): Pick => (mode === "2p" ? mode : level);

export interface Actions {
  pick(pick: Pick): void;
  /** Returns what a tap on a player's card does; null for nothing. */
  onCard(player: Player): (() => void) | null;
  undo(): void;
  endTurn(): void;
}

/** The board with the picker, the players, and a row with Undo, the status and Done. */
export function makeScreen(t: Text, seats: Seats, board: HTMLElement, actions: Actions) {
  const { el, num } = Tavrin;
  const top = makeTopRow<Pick>({
    choices: [...levelOptions(), { value: "2p", label: t("twoPlayers") }],
    label: t("difficulty"),
    daily: t("dailyBg"),
    onChoose: actions.pick,
  });
  const players = el("div", { class: "tv-players bg-players tv-above" });
  const undo = button("tv-btn--soft bg-undo", Tavrin.icon("undo", 20), actions.undo);
  const done = button("tv-btn--primary bg-done", t("endTurn"), actions.endTurn);
  const status = el("p", { class: "bg-status", role: "status" });
  const row = el("div", { class: "bg-actions tv-ingame" }, [undo, status, done]);
  const root = boardWithSide(board, [top.root, players, row]);
  root.classList.add("bg-wrap");
  top.root.classList.add("bg-top");
  undo.setAttribute("aria-label", t("undoMove"));
  // no double taps: the next player may have no move, which makes Done available again immediately
  done.toggleAttribute("data-once", true);

  /** Creates a button that gives up the focus when clicked, so that Space and Enter still play. */
  function button(look: string, content: string | Node, act: () => void) {
    const onclick = () => {
      dropFocus();
      act();
    };
    return el("button", { class: `tv-btn ${look}`, type: "button", onclick }, content);
  }

  function card(match: Match, player: Player): PlayerCard {
    const { fill, edge } = PC[player];
    return {
      name: seats.cardName(player),
      piece: el("i", { class: "bg-dot", style: { background: fill, "border-color": edge } }),
      mark: el("span", { class: "bg-pips" }, [
        el("b", { text: num(pips(match, player)) }),
        el("small", { text: t("pips") }),
      ]),
      isOn: !match.winner && match.turn === player,
      onTap: actions.onCard(player),
    };
  }

  return {
    root,
    turn: (turns: number) => void root.classList.toggle("bg-wrap--across", turns % 2 === 1),
    showTop(match: Match): void {
      const rival = el("span", { class: "tv-badge", text: t("vsHard") });
      top.show(match.daily, pickOf(match), ...(match.daily === null ? [] : [rival]));
    },
    show(match: Match, standing: Standing, text: string): void {
      showPlayers(players, "bg", [card(match, 1), card(match, 2)]);
      undo.disabled = !mayAct(match) || match.hist.length === 0;
      done.disabled = !mayAct(match) || !standing.canEnd;
      setText(status, text);
      status.classList.toggle("tv-thinking", isBotsTurn(match) && !standing.isPassing);
    },
  };
}
