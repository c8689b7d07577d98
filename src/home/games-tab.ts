/*
 * Assembles the Home tab from top to bottom. Sections with nothing to show return null and leave
 * no gap, and with an empty catalogue a message takes the place of everything below the streak.
 */
import { Tavrin } from "../core/tavrin";
import { GAMES, loadError } from "./catalogue";
import { dailyCard } from "./daily-card";
import { isStarting } from "./frame";
import { gameCard } from "./game-card";
import { gamesGrid } from "./games-box";
import { gamesSection } from "./games-list";
import { sectionHead, streakDays, tabHead, tabPage } from "./pieces";
import { pinHint } from "./pins";
import { chosenMascot } from "./unlocks";

/** The Home tab: today's challenge, the pinned games and the list of all games. */
export function viewHome(): HTMLElement {
  const { t } = Tavrin;
  pinHint();
  const head = tabHead(t("appName"), t("slogan"), [Tavrin.fullscreen.button()]);
  if (GAMES.length === 0) return tabPage(head, [streakBadge(), noGames()]);
  return tabPage(head, [streakBadge(), dailyCard(), pinnedSection(), gamesSection(), friend()]);
}

/** The player's character, below the games. It is out of sight at first, and so drawn later. */
function friend(): HTMLElement {
  const node = Tavrin.el("div", { class: "tv-friend" });
  const draw = () => {
    node.innerHTML = Tavrin.mascot(chosenMascot(), 74);
  };
  // In the first drawing the character waits for a later frame, which leaves its work out of the
  // first one. Later redraws fill it in at once, so it doesn't pop in.
  if (isStarting()) Tavrin.ui.afterFrame(draw);
  else draw();
  return node;
}

function streakBadge(): HTMLElement | null {
  const { el, t, num } = Tavrin;
  const count = streakDays();
  if (count <= 0) return null;
  return el("div", {}, [
    el("span", { class: "tv-badge tv-badge--warn" }, [
      Tavrin.icon("flame", 15),
      t("dayStreak", { n: num(count) }),
    ]),
  ]);
}

function noGames(): HTMLElement {
  const { el, t } = Tavrin;
  // An empty catalogue has two causes, told apart by `loadError`: the games failed to load, or
  // there are none.
  return el("div", { class: "tv-empty" }, [
    el("div", { html: Tavrin.mascot(chosenMascot(), 92) }),
    el("h3", { text: t(loadError ? "loadFailed" : "noGames") }),
    el("p", { class: "tv-sm", text: t(loadError ? "loadFailedSub" : "noGamesSub") }),
  ]);
}

function pinnedSection(): HTMLElement | null {
  // Cards follow the order of the pins, not of the catalogue. A pinned id that matches no game is
  // dropped, and if none is left the whole section goes.
  const games = Tavrin.pins
    .list()
    .map((id) => GAMES.find((game) => game.id === id))
    .filter((game) => game !== undefined);
  if (games.length === 0) return null;
  const grid = gamesGrid();
  games.forEach((game, i) => {
    // A pinned game gets a second card of its own here, because an element can't be in this grid
    // and in the full list at once.
    grid.appendChild(gameCard(game, i));
  });
  return Tavrin.el("section", { class: "tv-section tv-section--pinned" }, [
    sectionHead(Tavrin.t("pinned")),
    grid,
  ]);
}
