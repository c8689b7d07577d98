import { Tavrin } from "../core/tavrin";
import { viewAchievements } from "./awards-tab";
import { gamesLoaded, loadCatalogue } from "./catalogue";
import { viewDaily } from "./daily-tab";
import { render, setTabs } from "./frame";
import { viewHome } from "./games-tab";
import { listenForKeys } from "./keys";
import { viewLeague } from "./league-tab";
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
  Tavrin.boot({ sw: true });
  applyPalette();
  Tavrin.onLangChange = applyPalette;
  Tavrin.onRestore = (fromCache) => {
    applyPalette();
    // a player who comes back to a field in which they were writing finds it as it was
    const isWriting = !fromCache && document.activeElement?.matches("#app input");
    if (gamesLoaded && !isWriting) render(!fromCache);
  };
  if (Tavrin.store.get("welcomeSeen") === true) playMenuMusic();
  else openWelcome();
  loadCatalogue().then(() => render());
}

start();
