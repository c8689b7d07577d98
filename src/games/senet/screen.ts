/*
 * Builds what surrounds the board: the dialog for a new game, the top row, the two player cards
 * and the status lines. makeScreen keeps no match. Its caller passes one to showTop when a match
 * begins and to render after each change, and the texts are worked out afresh from it.
 */
import { Tavrin } from "../../core/tavrin";
import { askChoice } from "../../game-kit/panels/choice-dialog";
import { captionedRow, companyText, levelOptions } from "../../game-kit/panels/choice-rows";
import { choiceBadge, dailyBadge } from "../../game-kit/panels/elements";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import type { PlayerCard } from "../../game-kit/panels/players";
import type { Seats } from "../../game-kit/panels/seats";
import { settingsButton } from "../../game-kit/panels/settings";
import { type Choice, isBotsTurn, isOver, isUnderWay, type Match } from "./match";
import { PIECES } from "./rules";
import { prompt, type Text } from "./sayings";
import { pieceNode } from "./view";

/** Asks who plays the next game. */
export function askPlayers(t: Text, match: Match, onStart: (choice: Choice) => void): void {
  const modes: { value: Choice["mode"]; label: string }[] = [
    { value: "bot", label: t("vsBot") },
    { value: "two", label: t("twoPlayers") },
  ];
  // The dialog starts from a fresh object with the current mode and level, so changing it leaves
  // the running match alone.
  askChoice<Choice>({
    title: t("newMatch"),
    choice: { mode: match.mode, level: match.level },
    atStake: isUnderWay(match),
    onStart,
    // Only the mode row gets rebuild, since the level row comes and goes with the mode.
    rows: (choice, rebuild) => [
      ...captionedRow(t("modeT"), choice, "mode", modes, rebuild),
      ...(choice.mode === "bot" ? captionedRow(t("levelT"), choice, "level", levelOptions()) : []),
    ],
  });
}

/** The board with the top row, the two sides, the dock and the status. */
export function makeScreen(
  t: Text,
  seats: Seats,
  board: HTMLElement,
  dock: HTMLElement,
  onChoose: () => void,
) {
  const { el, num } = Tavrin;
  const noteLine = el("small", { class: "sn-note" });
  const promptLine = el("span", { class: "sn-prompt" });
  // The status role lets screen readers announce new notes and prompts without moving the focus.
  const status = el("div", { class: "sn-status", role: "status" }, [noteLine, promptLine]);
  const screen = makeMatchScreen("sn", board, dock, status);

  function topRow({ mode, level, daily }: Match): HTMLElement[] {
    // A daily game offers no way to change the opponent, so its badges are plain labels.
    if (daily !== null) {
      return [
        dailyBadge(t("dailySn"), daily),
        el("span", { class: "tv-badge", text: t("vsMedium") }),
      ];
    }
    const text = companyText(mode === "two", level);
    return [choiceBadge(text, onChoose), settingsButton(onChoose)];
  }

  const card = (match: Match, side: number): PlayerCard => ({
    name: seats.cardName(side),
    piece: pieceNode(side),
    note: `${t("offL")} ${num(match.S.off[side])}/${num(PIECES)}`,
    isOn: !isOver(match) && match.S.turn === side,
    isThinking: side === 1 && isBotsTurn(match),
  });

  return {
    root: screen.root,
    showTop: (match: Match) => screen.showTop(topRow(match)),
    render(match: Match, notes: string[]): void {
      screen.showPlayers([card(match, 0), card(match, 1)]);
      // Empty notes are dropped first, so a single note leaves no blank line.
      noteLine.textContent = notes.filter(Boolean).join("\n");
      promptLine.textContent = prompt(t, match, seats);
    },
  };
}
