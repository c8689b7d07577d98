/*
 * Lists the games with their play count and record, whether or not they were ever played. A tap
 * opens the game's sheet instead of the game.
 */
import { Tavrin } from "../core/tavrin";
import { GAMES, type GameEntry, gameName } from "./catalogue";
import { bestLine } from "./game-card";
import { gameSheet } from "./game-sheet";
import { gameIcon } from "./pieces";

/** Every game with the player's statistics; each row opens the game's sheet. */
export const gameRows = (): HTMLElement =>
  Tavrin.el("div", { class: "tv-card" }, [
    Tavrin.el("div", { class: "tv-pergame" }, GAMES.map(gameRow)),
  ]);

function gameRow(game: GameEntry): HTMLElement {
  const { el } = Tavrin;
  const icon = gameIcon(game, 30);
  // Assigning `className` replaces whatever classes the icon came with, unlike `classList.add`.
  icon.className = "tv-pergame__icon";
  const open = () => {
    Tavrin.feedback("tap");
    gameSheet(game);
  };
  return el("button", { class: "tv-pergame__row", "aria-haspopup": "dialog", onclick: open }, [
    icon,
    el("span", { class: "tv-grow" }, [
      el("b", { text: gameName(game) }),
      el("div", { class: "tv-item__hint", text: timesPlayed(game) }),
    ]),
    el("span", { class: "tv-badge", text: bestLine(game) ?? "—" }),
    Tavrin.icon(Tavrin.isRtl() ? "back" : "forward", 18),
  ]);
}

function timesPlayed(game: GameEntry): string {
  const { t, num } = Tavrin;
  const plays = Tavrin.stats.get().byGame[game.id]?.plays;
  // A game without an entry, such as one whose data was just erased, gets its own text instead of
  // a count.
  if (plays === undefined) return t("noneYet");
  return plays === 1 ? t("playedOnce") : t("playedTimes", { n: num(plays) });
}
