import { Tavrin } from "../core/tavrin";
import { dailyGames, type GameEntry, gameName } from "./catalogue";
import { goGame } from "./frame";
import { gameIcon } from "./pieces";

/** The featured game of a day, the same for all players; undefined if no game has a challenge. */
function featuredGame(day: string): GameEntry | undefined {
  const games = dailyGames();
  return games[Tavrin.hash32(day) % games.length];
}

/** A "#rrggbb" colour moved towards white by the fraction k. */
function lighten(color: string, k: number): string {
  const value = Number.parseInt(color.slice(1), 16);
  const channels = [value >> 16, (value >> 8) & 255, value & 255];
  return `rgb(${channels.map((c) => Math.round(c + (255 - c) * k)).join(",")})`;
}

/** The card of today's challenge, which opens its game; null if there is no challenge. */
export function dailyCard(): HTMLElement | null {
  const { el, t, icon, alpha } = Tavrin;
  const today = Tavrin.dateKey();
  const game = featuredGame(today);
  if (!game) return null;
  const isDone = Tavrin.stats.dailyDone(game.id, today);
  const { color } = game;
  const art = gameIcon(game, 112);
  art.className = "tv-today__art";
  const props = {
    class: "tv-card tv-today tv-tap tv-enter tv-kbnav",
    tabindex: 0,
    role: "link",
    "aria-label": `${t("todayChallenge")} — ${gameName(game)}`,
    style: {
      "--game": color,
      background: `linear-gradient(135deg, ${alpha(color, 1)} 0%, ${lighten(color, 0.38)} 100%) ${color}`,
    },
    onclick: () => goGame(game, today),
  };
  return el("div", props, [
    el("div", { class: "tv-row" }, [
      el("div", { class: "tv-grow" }, [
        el("div", { class: "tv-row tv-sm", style: { gap: "6px" } }, [
          icon("calendar", 18),
          el("b", { text: t("todayChallenge") }),
        ]),
        el("h2", { text: gameName(game) }),
        el("div", {
          class: "tv-sm",
          style: { opacity: 0.88 },
          text: t(isDone ? "dailyDone" : "todayChallengeSub"),
        }),
      ]),
      el("div", { class: "tv-today__go" }, [isDone ? icon("check", 30) : icon("play", 28)]),
    ]),
    art,
  ]);
}
