/*
 * Makes the card that stands for a game on the Home tab, along with the short text of its record,
 * which the statistics rows and the game's sheet use too. The list view adds the summary and the
 * record to a card, so its content depends on the view setting at the moment it is made.
 */
import { Tavrin } from "../core/tavrin";
import { type GameEntry, gameName, gameSummary } from "./catalogue";
import { LINK } from "./filters";
import { goGame } from "./frame";
import { gameColors, gameIcon } from "./pieces";
import { holdToPin } from "./pins";

export const listView = (): boolean => Tavrin.state.settings.gameView === "list";

/** A game's record in a few words; null if there is none yet. */
export function bestLine(game: GameEntry): string | null {
  const { t, num, time, stats } = Tavrin;
  const record = stats.get().byGame[game.id];
  // Covers both a missing record and one with zero plays.
  if (!record?.plays) return null;
  const { wave, "time-medium": fastest } = record.best;
  const wins = { n: num(record.wins || 0) };
  // Here a wave is the only record: without one the result is null, even after many plays.
  if (game.id === "tower-defence") return wave ? t("bestWave", { n: num(wave) }) : null;
  if (game.id !== "sudoku" && game.id !== "minesweeper") {
    return t(record.wins === 1 ? "oneWin" : "winsN", wins);
  }
  // `bestBox` in `game-sheet.ts` recognises a record by the word "best" at its start and cuts it
  // off, so that word has to stay in front.
  if (fastest) return `${t("best")} ${time(fastest)}`;
  return t(game.id === "sudoku" ? "solvedN" : "clearedN", wins);
}

/** Delays the entrance of a grid's card by its index: from the thirteenth on, they enter together. */
export const enterAt = (card: HTMLElement, i: number): void => {
  // Index 0 waits 60 ms, index 1 waits 115 ms, and index 12 and above 720 ms.
  card.style.animationDelay = `${60 + 55 * Math.min(i, 12)}ms`;
};

/** The card of a game; `i` is its index in the grid. */
export function gameCard(game: GameEntry, i: number): HTMLElement {
  const { el } = Tavrin;
  const name = gameName(game);
  // `tv-kbnav` lets the arrow keys reach the card. As it isn't a button, Enter and Space work only
  // through the click made in `keys.ts`.
  const props = {
    class: "tv-card tv-game tv-tap tv-enter tv-kbnav",
    tabindex: 0,
    role: "link",
    "aria-label": name,
    style: gameColors(game),
    onclick: () => goGame(game),
  };
  const card = el("div", props, [
    el("div", { class: "tv-game__icon" }, [gameIcon(game, 62)]),
    el("div", { class: "tv-game__body" }, [
      el("div", { class: "tv-game__name", text: name }),
      listView() && el("div", { class: "tv-game__sum", text: gameSummary(game) }),
      el("div", { class: "tv-game__meta" }, badges(game)),
    ]),
  ]);
  enterAt(card, i);
  holdToPin(card, game);
  return card;
}

function badges(game: GameEntry): (HTMLElement | null)[] {
  const { el, t } = Tavrin;
  const best = listView() && bestLine(game);
  return [
    Tavrin.hasResume(game.id)
      ? el("span", { class: "tv-badge tv-badge--good", text: t("continueBadge") })
      : null,
    LINK && game.link
      ? el("span", { class: "tv-badge tv-badge--link" }, [Tavrin.icon("link", 11), t("peopleLink")])
      : null,
    best ? el("span", { class: "tv-badge", text: best }) : null,
  ];
}
