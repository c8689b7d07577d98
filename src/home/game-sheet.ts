import { Tavrin } from "../core/tavrin";
import { type GameEntry, gameName, gameSummary } from "./catalogue";
import { goGame, render } from "./frame";
import { bestLine } from "./game-card";
import { gameColors, gameIcon, statBox } from "./pieces";

/** Opens a game's sheet, with its statistics and buttons to play it or to erase its data. */
export function gameSheet(game: GameEntry): void {
  const { el, t, num } = Tavrin;
  const { plays = 0, timeMs = 0 } = Tavrin.stats.get().byGame[game.id] ?? {};
  const erase = el("button", { class: "tv-btn tv-btn--danger tv-btn--sm", text: t("eraseGame") });
  const sheet = Tavrin.ui.modal({
    title: gameName(game),
    closeButton: true,
    body: [
      el("div", { class: "tv-sheet__head", style: gameColors(game) }, [
        gameIcon(game, 56),
        el("p", { class: "tv-dim tv-sm", text: gameSummary(game) }),
      ]),
      el("div", { class: "tv-sheet__stats" }, [
        statBox(num(plays), t("totalPlays")),
        statBox(Tavrin.duration(timeMs), t("playTime")),
        bestBox(game),
      ]),
      el("div", { class: "tv-sheet__erase" }, [
        el("p", { class: "tv-dim tv-xs", text: t("eraseWhat") }),
        erase,
      ]),
    ],
    actions: [
      {
        label: t("howToPlay"),
        onClick() {
          Tavrin.storage(game.id).set("tutSeen", false); // asks the game for its tutorial
          goGame(game);
        },
      },
      { label: t("play"), kind: "primary", onClick: () => goGame(game) },
    ],
  });
  erase.addEventListener("click", () => askErase(game, sheet.close));
}

/** The game's record, or the number of wins if it has no record. */
function bestBox(game: GameEntry): HTMLElement {
  const { t, num } = Tavrin;
  const best = t("best");
  const line = bestLine(game);
  if (line?.startsWith(best)) {
    return statBox(line.slice(best.length).replace(/^\s*:?\s*/, ""), best);
  }
  return statBox(num(Tavrin.stats.get().byGame[game.id]?.wins ?? 0), t("wins"));
}

function askErase(game: GameEntry, onErased: () => void): void {
  const { t } = Tavrin;
  Tavrin.ui.confirm({
    title: t("resetAsk"),
    body: `${gameName(game)} — ${t("resetWarn")}`,
    danger: true,
    onOk() {
      eraseGame(game.id);
      onErased();
      Tavrin.ui.toast({ icon: "check", title: t("resetDone") });
      render(true);
    },
  });
}

/** Erases a game's data. Coins, awards, the league, the totals and the results of dailies stay. */
function eraseGame(id: string): void {
  Tavrin.storage(id).wipe();
  const stats = Tavrin.stats.get();
  delete stats.byGame[id];
  Tavrin.store.set("stats", stats);
}
