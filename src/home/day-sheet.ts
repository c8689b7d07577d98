/*
 * Shows one day's challenges in a dialog. The day key ties the parts together: it selects the
 * results, goes into the game's address, and is kept in `place` while the sheet is open, so that
 * the Daily tab can open it again.
 */
import type { DailyRecord } from "../core/player/state";
import { Tavrin } from "../core/tavrin";
import { dailyGames, type GameEntry, gameName } from "./catalogue";
import { goGame } from "./frame";
import { gameColors, gameIcon } from "./pieces";
import { place } from "./place";

/** Opens the list of a day's challenges, each with its result or a button that plays it. */
export function dayModal(key: string): void {
  const { el, t } = Tavrin;
  const list = el("div", { class: "tv-list" });
  function fill(): void {
    const results = Tavrin.stats.dailyOf(key);
    list.textContent = "";
    for (const game of dailyGames()) list.appendChild(row(game, key, results[game.id]));
  }
  fill();
  place.day = key;
  window.addEventListener("pageshow", fill); // back from a game, there may be a new result
  Tavrin.ui.modal({
    title: t("dailyOf", { d: dayName(key) }),
    body: list,
    actions: [{ label: t("close"), kind: "primary" }],
    // Clearing the day keeps the Daily tab from reopening a sheet that the player closed. Without
    // the removal, each sheet ever opened would go on refilling its detached list.
    onClose() {
      place.day = "";
      window.removeEventListener("pageshow", fill);
    },
  });
}

function dayName(key: string): string {
  try {
    const parts = { day: "numeric", month: "long" } as const;
    const name = Tavrin.keyToDate(key).toLocaleDateString(Tavrin.dateLocale(), parts);
    // French writes the first of a month as an ordinal: "1 mai" becomes "1er mai". The word
    // boundary leaves "10 mai" and "11 mai" alone.
    return Tavrin.dateLocale() === "fr-FR" ? name.replace(/^1\b/, "1er") : name;
  } catch {
    return key;
  }
}

function row(game: GameEntry, day: string, result: DailyRecord | undefined): HTMLElement {
  const { el, t } = Tavrin;
  const icon = gameIcon(game, 34);
  icon.style.borderRadius = "10px";
  // A result without a label still counts as done and gets the general text.
  const hint = result ? result.label || t("dailyDone") : t("dailyOpen");
  const play = () =>
    el("button", {
      class: "tv-btn tv-btn--soft tv-btn--sm",
      style: gameColors(game),
      text: t("play"),
      onclick: () => goGame(game, day),
    });
  return el("div", { class: "tv-item" }, [
    icon,
    el("div", { class: "tv-item__label" }, [
      gameName(game),
      el("div", { class: "tv-item__hint" }, Tavrin.figure(hint)),
    ]),
    result ? Tavrin.icon("check", 22) : play(),
  ]);
}
