import { Tavrin } from "../core/tavrin";
import { GAMES, type GameEntry, gname } from "./catalogue";
import { bestLine } from "./game-card";
import { gameSheet } from "./game-sheet";
import { gameIcon } from "./pieces";

/** Every game with the player's numbers; each row opens the game's sheet. */
export const gameRows = (): HTMLElement =>
  Tavrin.el("div", { class: "tv-card" }, [
    Tavrin.el("div", { class: "tv-pergame" }, GAMES.map(gameRow)),
  ]);

function gameRow(game: GameEntry): HTMLElement {
  const { el, t, num } = Tavrin;
  const record = Tavrin.stats.get().byGame[game.id];
  const icon = gameIcon(game, 30);
  icon.className = "tv-pergame__icon";
  const open = () => {
    Tavrin.feedback("tap");
    gameSheet(game);
  };
  return el("button", { class: "tv-pergame__row", "aria-haspopup": "dialog", onclick: open }, [
    icon,
    el("span", { class: "tv-grow" }, [
      el("b", { text: gname(game) }),
      el("div", {
        class: "tv-item__hint",
        text: record ? t("playedTimes", { n: num(record.plays) }) : t("noneYet"),
      }),
    ]),
    el("span", { class: "tv-badge", text: bestLine(game) ?? "—" }),
    Tavrin.icon(Tavrin.isRtl() ? "back" : "forward", 18),
  ]);
}
