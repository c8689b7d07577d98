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

/** Starts the home page. Nothing is drawn until the catalogue has been read or has failed to load. */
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
  let lastRecords = ""; // what `records` returned when the player left the page
  Tavrin.onPause(() => {
    lastRecords = records(shownDay());
    keepPlace();
  });
  Tavrin.onRestore = (fromCache) => {
    applyPalette();
    if (isStarting()) return;
    // Safari leaves parts undrawn when a page scrolls before it is fully shown
    if (fromCache) Tavrin.ui.afterFrame(resume);
    // a field in which the player was writing must stay as it is
    else if (
      records(Tavrin.dateKey()) !== lastRecords &&
      !document.activeElement?.matches("#app input")
    ) {
      render(true);
    }
  };
  if (Tavrin.store.get("welcomeSeen") === true) playMenuMusic();
  else openWelcome();
  history.scrollRestoration = "manual"; // the browser would scroll before the games are there
  const draw = recallPlace() ? resume : render;
  loadCatalogue().then(() => draw());
}

/** Everything stored that the page may show, and the day. Another tab may change it. */
function records(day: string): string {
  try {
    return day + JSON.stringify(localStorage);
  } catch {
    return day; // storage is blocked, and no other page can have changed anything
  }
}

start();
