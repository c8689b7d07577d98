import { Tavrin } from "../core/tavrin";
import { type GameEntry, gname, gsum } from "./catalogue";
import { goGame, render } from "./frame";
import { bestLine } from "./game-card";
import { gameColors, gameIcon, statBox } from "./pieces";

/** A game's numbers, ways to play it, and erasing all that it stored. */
export function gameSheet(game: GameEntry): void {
  const { el, t, num } = Tavrin;
  const { plays = 0, timeMs = 0 } = Tavrin.stats.get().byGame[game.id] ?? {};
  const erase = el("button", { class: "tv-btn tv-btn--danger tv-btn--sm", text: t("eraseGame") });
  const sheet = Tavrin.ui.modal({
    title: gname(game),
    closeButton: true,
    body: [
      el("div", { class: "tv-sheet__head", style: gameColors(game) }, [
        gameIcon(game, 56),
        el("p", { class: "tv-dim tv-sm", text: gsum(game) }),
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
          Tavrin.storage(game.id).remove("tutSeen"); // the game then explains itself again
          goGame(game);
        },
      },
      { label: t("play"), kind: "primary", onClick: () => goGame(game) },
    ],
  });
  erase.addEventListener("click", () => askErase(game, sheet.close));
}

/** The game's record, or its wins when it keeps none. */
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
    body: `${gname(game)} — ${t("resetWarn")}`,
    danger: true,
    onOk() {
      eraseGame(game.id);
      onErased();
      Tavrin.ui.toast({ icon: "check", title: t("resetDone") });
      render(true);
    },
  });
}

/** Coins, awards, the league, the totals and the results of challenges stay. */
function eraseGame(id: string): void {
  Tavrin.storage(id).wipe();
  const stats = Tavrin.stats.get();
  delete stats.byGame[id];
  Tavrin.store.set("stats", stats);
}
