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
  /** The home page's: offers to install the app and keeps its files for offline play. */
  sw?: boolean;
  /** An accent for a page that is no game. */
  accent?: string;
  accentSoft?: string;
}

const GESTURES = ["pointerdown", "pointerup", "click", "keydown"];
/** Where the system's menu is of use: pasting into a field, what to do with a link. */
const HAS_MENU = "input, textarea, [contenteditable]:not([contenteditable=false]), a[href]";

export function makeBoot(core: BootNeeds) {
  let touched = false; // whether the player's first gesture came
  const waiting: (() => void)[] = [];

  /**
   * Not every gesture lets a page sound: the beginning of a touch does not. So the page goes on
   * asking until the device plays.
   */
  function armSound(): void {
    const onGesture = () => {
      core.audio.unlock();
      touched = true;
      runHooks(waiting.splice(0));
      if (!core.audio.running()) return;
      for (const name of GESTURES) document.removeEventListener(name, onGesture);
    };
    for (const name of GESTURES) document.addEventListener(name, onGesture, { passive: true });
  }

  /** Runs `fn` once the player's first gesture has unlocked the sound; at once when it has. */
  function afterUnlock(fn: () => void): void {
    if (touched) fn();
    else waiting.push(fn);
  }

  /** Brings a page up; called once, before anything is shown. */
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
      if (!(event.target instanceof Element && event.target.closest(HAS_MENU))) {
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

/** Calls back whenever the device turns dark or light; older web views know only `addListener`. */
function followDarkMode(apply: () => void): void {
  const dark = typeof matchMedia === "function" ? matchMedia("(prefers-color-scheme: dark)") : null;
  if (dark?.addEventListener) dark.addEventListener("change", () => apply());
  else dark?.addListener?.(() => apply());
}
