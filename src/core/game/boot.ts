import { runHooks } from "./lifecycle";

interface BootNeeds {
  pageTitle?: () => string;
  t(key: string): string;
  applyLang(): void;
  applyColors(): void;
  applyTheme(): void;
  applyMotion(): void;
  setAccent(color: string, soft?: string): void;
  cards: { markBack(): void };
  league: { state(): unknown };
  audio: { unlock(): void; running(): boolean };
  installOffer(win: Window): void;
  keepOffline(win: Window): void;
}

export interface BootOptions {
  /** For the home page: offers to install the app, and stores its files for offline play. */
  sw?: boolean;
  /** The accent colour of a page that is not a game. */
  accent?: string;
  accentSoft?: string;
}

const GESTURES = ["pointerdown", "pointerup", "click", "keydown"];
/** Where the system's context menu is useful: on text fields, for pasting, and on links. */
const KEEPS_MENU = "input, textarea, [contenteditable]:not([contenteditable=false]), a[href]";

export function makeBoot(core: BootNeeds) {
  let hasGesture = false; // whether the player has made a gesture on this page
  const waiting: (() => void)[] = [];

  /**
   * Unlocks the sound at the player's first gestures. Not every gesture allows a page to play (the
   * start of a touch doesn't), so each one tries again until the device really plays.
   */
  function armSound(): void {
    const onGesture = () => {
      core.audio.unlock();
      hasGesture = true;
      runHooks(waiting.splice(0));
      if (!core.audio.running()) return;
      for (const name of GESTURES) document.removeEventListener(name, onGesture);
    };
    for (const name of GESTURES) document.addEventListener(name, onGesture, { passive: true });
  }

  /** Runs `fn` after the player's first gesture, or at once if there has been one. */
  function afterUnlock(fn: () => void): void {
    if (hasGesture) fn();
    else waiting.push(fn);
  }

  /** Sets up a page. Call it once, before anything is shown. */
  function boot(options: BootOptions): BootNeeds {
    core.pageTitle ??= () => core.t("appName");
    core.applyLang();
    core.applyColors(); // before the theme, which reads the page's colour
    core.applyTheme();
    core.applyMotion();
    core.cards.markBack();
    core.league.state(); // closes a season that has ended
    if (options.accent) core.setAccent(options.accent, options.accentSoft);
    armSound();
    document.addEventListener("contextmenu", (event) => {
      if (!(event.target instanceof Element && event.target.closest(KEEPS_MENU))) {
        event.preventDefault();
      }
    });
    followDarkMode(core.applyTheme);
    if (options.sw) {
      core.installOffer(window);
      core.keepOffline(window);
    }
    return core;
  }

  return { boot, afterUnlock };
}

/** Calls `apply` when the device turns dark or light. Older web views only have `addListener`. */
function followDarkMode(apply: () => void): void {
  const dark = typeof matchMedia === "function" ? matchMedia("(prefers-color-scheme: dark)") : null;
  if (dark?.addEventListener) dark.addEventListener("change", () => apply());
  else dark?.addListener?.(() => apply());
}
