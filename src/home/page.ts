import { Tavrin } from "../core/tavrin";
import { viewAchievements } from "./awards-tab";
import { loadCatalogue } from "./catalogue";
import { viewDaily } from "./daily-tab";
import { listenForFocus } from "./focus";
import { isStarting, render, resume, setTabs, shownDay } from "./frame";
import { viewHome } from "./games-tab";
import { listenForKeys } from "./keys";
import { viewLeague } from "./league-tab";
import { keepPlace, recallPlace } from "./place";
import { viewProfile } from "./profile-tab";
import { HOME } from "./texts";
import { applyPalette } from "./unlocks";
import { openWelcome, playMenuMusic } from "./welcome";

/** Starts the home page. Nothing is drawn before the catalogue is read or has failed. */
function start(): void {
  Tavrin.strings(HOME);
  setTabs([
    { id: "home", icon: "home", label: "home", view: viewHome },
    { id: "daily", icon: "calendar", label: "daily", view: viewDaily },
    { id: "league", icon: "trophy", label: "league", view: viewLeague },
    { id: "ach", icon: "medal", label: "achievements", view: viewAchievements },
    { id: "profile", icon: "user", label: "profile", view: viewProfile },
  ]);
  listenForKeys();
  listenForFocus();
  Tavrin.boot({ sw: true });
  applyPalette();
  Tavrin.onLangChange = applyPalette;
  let left = ""; // what the page showed when the player left
  Tavrin.onPause(() => {
    left = records(shownDay());
    keepPlace();
  });
  Tavrin.onRestore = (fromCache) => {
    applyPalette();
    if (isStarting()) return;
    // Safari leaves parts undrawn when a page scrolls before it is fully shown
    if (fromCache) Tavrin.ui.afterFrame(resume);
    // a player who comes back to a field in which they were writing finds it as it was
    else if (records(Tavrin.dateKey()) !== left && !document.activeElement?.matches("#app input")) {
      render(true);
    }
  };
  if (Tavrin.store.get("welcomeSeen") === true) playMenuMusic();
  else openWelcome();
  history.scrollRestoration = "manual"; // the browser's own guess comes before the games
  const draw = recallPlace() ? resume : render;
  loadCatalogue().then(() => draw());
}

/** All that the page may show on a day; another tab may change it. */
function records(day: string): string {
  try {
    return day + JSON.stringify(localStorage);
  } catch {
    return day; // storage is blocked, and no other page can have changed anything
  }
}

start();
