import { readTab, writeTab } from "../device/tab";
import type { AppStore } from "../player/state";
import type { Store } from "../player/storage";

interface LifecycleNeeds {
  storage(namespace: string): Store;
  audio: { ready(): boolean; music(): void; stopMusic(fade: number): void };
  reloadWithoutSaving(): void;
  applyColors(): void;
  applyTheme(): void;
  applyMotion(): void;
  onRestore?: (fromCache: boolean) => void;
}

type Hook = () => void;

/** Set once the home page has opened a game in this tab: going back in history then leads home. */
const NAV = "tavrin.nav";
/** The id of the game that a launcher shortcut opened in this tab. */
const SHORTCUT = "tavrin.shortcut";
/** Where the player was on the home page when they left it, as JSON. */
const PLACE = "tavrin.place";

/** Runs hooks in order. If one throws, the error is still reported, and the others run. */
export function runHooks(hooks: Hook[]): void {
  for (const hook of hooks) {
    try {
      hook();
    } catch (error) {
      setTimeout(() => {
        throw error;
      });
    }
  }
}

/**
 * Whether the game has no home page to go back to: a launcher shortcut opened it, and the home page
 * has opened no game in this tab since.
 */
export function isStandalone(gameId: string, query: URLSearchParams): boolean {
  if (query.get("from") === "shortcut") writeTab(SHORTCUT, gameId);
  return readTab(SHORTCUT) === gameId;
}

/** What happens when pages are hidden, shown again, left and returned to. */
export function makeLifecycle(core: LifecycleNeeds, app: AppStore) {
  const pauseHooks: Hook[] = [];
  const resumeHooks: Hook[] = [];

  let isCached = false; // left for the back/forward cache, and not yet back
  let isGoingBack = false;

  /** Reloads what other pages have stored, or this page would overwrite it with old values. */
  function reloadStored(): void {
    const fromCache = isCached;
    isCached = false;
    const { settings, profile } = app.state;
    app.reloadState();
    // all data was erased, including this page's game; or the player has chosen another language
    if (app.state.profile.uid !== profile.uid || app.state.settings.lang !== settings.lang) {
      if (app.state.profile.uid === profile.uid) runHooks(pauseHooks);
      core.reloadWithoutSaving();
      return;
    }
    if (!app.state.settings.music) core.audio.stopMusic(0.25);
    core.applyColors();
    core.applyTheme();
    core.applyMotion();
    if (!document.hidden) core.onRestore?.(fromCache);
  }

  function onVisibility(): void {
    if (document.hidden) {
      runHooks(pauseHooks);
      core.audio.stopMusic(0.25);
      return;
    }
    reloadStored();
    runHooks(resumeHooks);
    if (app.state.settings.music && core.audio.ready()) core.audio.music();
  }

  function onHide({ persisted }: PageTransitionEvent): void {
    isCached = persisted;
    isGoingBack = false;
    runHooks(pauseHooks);
  }

  function onStorage({ key }: StorageEvent): void {
    if (key === null || key.startsWith(app.store.prefix)) reloadStored();
  }

  if (typeof document !== "undefined") {
    document.addEventListener("visibilitychange", onVisibility);
    window.addEventListener("pagehide", onHide);
    // browsers differ in whether this event or `visibilitychange` comes first
    window.addEventListener("pageshow", () => isCached && reloadStored());
    window.addEventListener("storage", onStorage);
  }

  return {
    /** Called when the home page is about to open a game. */
    markNav(): void {
      writeTab(NAV, "menu");
      writeTab(SHORTCUT, "");
    },

    /** Stores where the player is on the home page. Most phones unload it when a game opens. */
    keepPlace: (place: object): void => writeTab(PLACE, JSON.stringify(place)),

    /**
     * Returns that place if the player has gone back to the home page and it had to load again;
     * otherwise false or null.
     */
    recallPlace(): unknown {
      const place = readTab(PLACE);
      writeTab(PLACE, null);
      const [load] = performance.getEntriesByType("navigation");
      const isBack = (load as PerformanceNavigationTiming | undefined)?.type === "back_forward";
      try {
        return isBack && JSON.parse(place ?? "null");
      } catch {
        return null;
      }
    },

    /** Leaves a game for the home page: back in history if possible, as that page may be cached. */
    back(): void {
      core.audio.stopMusic(0.2);
      if (readTab(NAV) !== "menu" || history.length < 2) location.href = "../../index.html";
      else if (!isGoingBack) {
        isGoingBack = true; // a second tap on a busy page would go back too far, out of the app
        history.back();
      }
    },

    /**
     * Runs `hook` whenever the page is hidden or left; both can happen in a row. Hooks run in the
     * order in which they were added, and the one that saves the game comes first.
     */
    onPause: (hook: Hook): void => void pauseHooks.push(hook),

    /** Runs `hook` whenever the page is shown again. */
    onResume: (hook: Hook): void => void resumeHooks.push(hook),

    /** Whether there is an unfinished ordinary game, not a daily, to resume. */
    hasResume: (gameId: string): boolean =>
      core.storage(gameId).get<{ inProgress?: unknown } | null>("session")?.inProgress === true,
  };
}
