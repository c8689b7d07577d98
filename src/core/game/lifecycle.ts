import { readTab, writeTab } from "../device/tab";
import type { AppStore } from "../player/state";
import type { Store } from "../player/storage";

interface LifecycleNeeds {
  storage(namespace: string): Store;
  audio: { ready(): boolean; music(): void; stopMusic(fade: number): void };
  startAnew(): void;
  applyColors(): void;
  applyTheme(): void;
  applyMotion(): void;
  onRestore?: (fromCache: boolean) => void;
}

type Hook = () => void;

/** Says that the home page opened the first game of this tab, so that going back leads home. */
const NAV = "tavrin.nav";
/** The id of the game that a shortcut of the launcher opened in this tab. */
const SHORTCUT = "tavrin.shortcut";
/** Where the player was in the home page when they left it, as JSON. */
const PLACE = "tavrin.place";

/** Runs hooks of the page in their order. One that fails shows as an error and stops no other. */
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
 * Whether the game stands alone in its tab: a shortcut of the launcher opened it, and the home page
 * has opened no game since.
 */
export function isStandalone(gameId: string, query: URLSearchParams): boolean {
  if (query.get("from") === "shortcut") writeTab(SHORTCUT, gameId);
  return readTab(SHORTCUT) === gameId;
}

/** What happens when pages are hidden, shown again, left and come back to. */
export function makeLifecycle(core: LifecycleNeeds, app: AppStore) {
  const pauseHooks: Hook[] = [];
  const resumeHooks: Hook[] = [];

  let isCached = false; // left for the back/forward cache, and not yet back
  let isGoingBack = false;

  /** Takes up what other pages have stored; this page would overwrite it with what it remembers. */
  function takeUp(): void {
    const fromCache = isCached;
    isCached = false;
    const { settings, profile } = app.state;
    app.reloadState();
    // all was erased, this page's game too; or the page speaks another language than the player
    if (app.state.profile.uid !== profile.uid || app.state.settings.lang !== settings.lang) {
      if (app.state.profile.uid === profile.uid) runHooks(pauseHooks);
      core.startAnew();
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
    takeUp();
    runHooks(resumeHooks);
    if (app.state.settings.music && core.audio.ready()) core.audio.music();
  }

  function onHide({ persisted }: PageTransitionEvent): void {
    isCached = persisted;
    isGoingBack = false;
    runHooks(pauseHooks);
  }

  function onStorage({ key }: StorageEvent): void {
    if (key === null || key.startsWith(app.store.prefix)) takeUp();
  }

  if (typeof document !== "undefined") {
    document.addEventListener("visibilitychange", onVisibility);
    window.addEventListener("pagehide", onHide);
    // browsers differ in whether this or the change of visibility comes first
    window.addEventListener("pageshow", () => isCached && takeUp());
    window.addEventListener("storage", onStorage);
  }

  return {
    /** The home page is about to open a game. */
    markNav(): void {
      writeTab(NAV, "menu");
      writeTab(SHORTCUT, "");
    },

    /** Notes where the player is in the home page: most phones drop it as soon as a game opens. */
    keepPlace: (place: object): void => writeTab(PLACE, JSON.stringify(place)),

    /** What was noted, when the player comes back and the page had to load anew; else null. */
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

    /** Leaves a game for the home page, which the browser may still hold as it was. */
    back(): void {
      core.audio.stopMusic(0.2);
      if (readTab(NAV) !== "menu" || history.length < 2) location.href = "../../index.html";
      else if (!isGoingBack) {
        isGoingBack = true; // a second tap on a busy page would go on, out of the app
        history.back();
      }
    },

    /**
     * Runs `hook` whenever the page is hidden or left, which may be twice in a row. Hooks run in the
     * order of their registration; the game's save comes first.
     */
    onPause: (hook: Hook): void => void pauseHooks.push(hook),

    /** Runs `hook` whenever the page is shown again. */
    onResume: (hook: Hook): void => void resumeHooks.push(hook),

    /** Whether an ordinary game, not a daily, waits to be resumed. */
    hasResume: (gameId: string): boolean =>
      core.storage(gameId).get<{ inProgress?: unknown } | null>("session")?.inProgress === true,
  };
}
