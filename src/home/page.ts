import { Tavrin } from "../core/tavrin";
import { gamesLoaded, loadCatalogue } from "./catalogue";
import { viewDaily } from "./daily-tab";
import { render, setTabs } from "./frame";
import { viewHome } from "./games-tab";
import { listenForKeys } from "./keys";
import { HOME } from "./texts";
import { applyPalette } from "./unlocks";

/** Starts the home page. Nothing is drawn before the catalogue is read or has failed. */
function start(): void {
  Tavrin.strings(HOME);
  setTabs([
    { id: "home", icon: "home", label: "home", view: viewHome },
    { id: "daily", icon: "calendar", label: "daily", view: viewDaily },
  ]);
  listenForKeys();
  Tavrin.boot({ sw: true });
  applyPalette();
  Tavrin.onLangChange = applyPalette;
  Tavrin.onRestore = () => {
    applyPalette();
    if (gamesLoaded) render();
  };
  loadCatalogue().then(() => render());
}

start();
