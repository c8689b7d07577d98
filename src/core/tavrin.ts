/*
 * Builds the one object through which pages reach the core. Storage feeds the app store, and both
 * are handed to the factories together with `core`, an object that starts with plain helpers and
 * receives the finished services at the end. Where there is a document, two startup jobs follow:
 * clearing old dailies and, if there is a cloud, keeping the player's data in it. All this runs as
 * soon as the module is imported, so storage must be in place before that.
 */
import { AWARD_ORDER } from "../games/award-order";
import { AWARDS } from "../games/awards";
import { makeAudio } from "./audio/audio";
import { makeCards } from "./cards/cards";
import { daily, dateKey, keyToDate } from "./days";
import { ADDRESSES } from "./device/addresses";
import { type Cloud, keepInCloud, makeCloud } from "./device/cloud";
import { makeFullscreen } from "./device/fullscreen";
import { makeHaptics } from "./device/haptics";
import { makeLink, nativeTransport } from "./device/link";
import { makeShell, type ShellGlobals } from "./device/phone-shell";
import { makeSharing } from "./device/sharing";
import { makeUpdates } from "./device/updates";
import { readVersion, type VersionStamp } from "./device/version";
import { makeWebApp } from "./device/web-app";
import { $, $$, el } from "./dom";
import { makeBoot } from "./game/boot";
import { makeGame } from "./game/game-shell";
import { keyIs, undoKey } from "./game/keys";
import { makeLifecycle } from "./game/lifecycle";
import { makeCountries } from "./language/countries";
import { figure } from "./language/figure";
import { makeFormat } from "./language/format";
import { makeText } from "./language/text";
import { STR } from "./language/texts";
import { icon, iconMarkup } from "./look/icons";
import { mascot, mascotNames } from "./look/mascots";
import { rrect } from "./look/rrect";
import { cardFont } from "./look/share-card";
import { makeTheme } from "./look/theme";
import { makeAchievements } from "./player/achievements";
import { awards } from "./player/awards";
import { makeCoins } from "./player/coins";
import { makeErase } from "./player/erase";
import { makeLeague } from "./player/league";
import { dropOldDailies } from "./player/old-dailies";
import { makeRecent } from "./player/recent";
import { makeAppStore } from "./player/state";
import { makeStats } from "./player/stats";
import { makeStorage } from "./player/storage";
import { clamp, hash32, rng } from "./random";
import { makeBars } from "./ui/bars";
import { makeCoinViews } from "./ui/coin-views";
import { makeControls } from "./ui/controls";
import { makeDialogs } from "./ui/dialogs";
import { makeEffects } from "./ui/effects";
import { fitFallback, fitRatio, fitScale, hasContainerQueries, zoomFit } from "./ui/fit";
import { makeFlights } from "./ui/flights";
import { holdTab } from "./ui/focus";
import { afterFrame, afterStart } from "./ui/frames";
import { makeGuides } from "./ui/guides";
import { makeNotices } from "./ui/notices";
import { pinch } from "./ui/pinch";

/** Functions that a page can set and the core calls. */
export interface PageHooks {
  /** Returns the document's title. */
  pageTitle?: () => string;
  /** Called after a change of language, to redraw the page. */
  onLangChange?: () => void;
  /**
   * Called when the stored records have been read again, because the page is visible again, has come
   * back from the back/forward cache, or another tab has changed them.
   */
  onRestore?: (fromCache: boolean) => void;
}

/**
 * `typeof` doesn't throw for a missing name, so the module also loads where there is no window, as
 * in tests. The cast changes only the type: properties of the shell or version may be absent at
 * run time.
 */
const page = (typeof window === "undefined" ? globalThis : window) as ShellGlobals & VersionStamp;

/**
 * Wires the core's services together. Each one is passed the namespace while it is still being
 * filled, and reads from it only when it is used, so their order hardly matters. But storage comes
 * first: it checks whether the app has anything stored, before a service writes something.
 */
function makeTavrin() {
  const shell = makeShell(page);
  const raw = makeStorage();
  // The factories that are passed `app` all work on this one store and state.
  const app = makeAppStore(raw);

  // Only `raw.open` goes in here, as `storage`, so callers get stores bound to a namespace.
  // `app.state` is read once, at this point: a later change is visible through `core.state` only
  // if it is made within that same object.
  const base = {
    el,
    $,
    $$,
    figure,
    clamp,
    hash32,
    rng,
    dateKey,
    keyToDate,
    daily,
    storage: raw.open,
    store: app.store,
    state: app.state,
    reloadState: app.reloadState,
    mutate: app.mutate,
    icon,
    iconMarkup,
    mascot,
    mascotNames,
    rrect,
    cardFont,
    keyIs,
    undoKey,
    ...readVersion(page),
    native: shell.native,
    addresses: ADDRESSES,
  };
  // This is `base` itself, not a copy. The cast promises services that are only added further
  // down, so a factory may keep `core`, but reading something like `core.ui` directly in its body
  // would give undefined. Reading it inside a function that runs later works.
  const core = base as typeof base & Services & PageHooks;

  // Without `shell.plus` this is null, and `cloud` below becomes null with it.
  const games = shell.plus ? shell.plugin("TavrinGames") : null;
  // Wrapped in a function so that `location` is looked up only when a reload is wanted. The cloud
  // and erase services share it.
  const reload = () => location.reload();
  // A spread factory puts its functions directly on the core, while a named one, such as `audio`,
  // gets a property of its own. If two entries use the same name, the later one silently replaces
  // the earlier, and a service also replaces a helper in `base`.
  const services = {
    ...makeText(core, app, STR, shell.plus),
    ...makeFormat(core, app),
    ...makeTheme(app, shell),
    audio: makeAudio(app),
    ...makeHaptics(core, app),
    ...makeCoins(core, app),
    ...makeAchievements(core, app, { app: awards, games: AWARDS, order: AWARD_ORDER }),
    league: makeLeague(core, app),
    stats: makeStats(core, app),
    ...makeRecent(app),
    ...makeCountries(app),
    updates: makeUpdates(),
    link: makeLink(() => nativeTransport(shell)),
    cloud: games && makeCloud(games, raw, reload),
    ...makeErase(core, raw, reload),
    fullscreen: makeFullscreen(core, shell),
    ui: {
      ...makeNotices(),
      ...makeDialogs(core),
      ...makeGuides(core),
      ...makeCoinViews(core),
      ...makeEffects(core),
      ...makeFlights(core),
      ...makeControls(core),
      ...makeBars(core),
      ...PLAIN_UI,
    },
    ...makeWebApp(core, app, shell),
    ...makeLifecycle(core, app),
    ...makeGame(core),
    ...makeBoot(core),
    cards: makeCards(core, app),
    ...makeSharing(core, shell),
  };
  // Fills the object that the factories already hold. Building a new merged object instead would
  // leave them with one that has no services.
  Object.assign(core, services);
  if (typeof document !== "undefined") {
    afterStart(() => dropOldDailies(raw));
    // `core.cloud` exists only since the assignment above. The points are passed as a function, so
    // that each call reads the current number instead of the one at startup.
    if (core.cloud) keepInCloud(core.cloud, () => core.league.state().points);
  }
  return core;
}

/** Functions for `ui` that need no service. */
const PLAIN_UI = {
  pinch,
  zoomFit,
  fitScale,
  fitRatio,
  hasContainerQueries,
  fitFallback,
  holdTab,
  afterFrame,
  afterStart,
};

/** What the factories above create, under the names that pages use. */
type Services = ReturnType<typeof makeText> &
  ReturnType<typeof makeFormat> &
  ReturnType<typeof makeTheme> &
  ReturnType<typeof makeHaptics> &
  ReturnType<typeof makeCoins> &
  ReturnType<typeof makeAchievements> &
  ReturnType<typeof makeRecent> &
  ReturnType<typeof makeSharing> &
  ReturnType<typeof makeCountries> &
  ReturnType<typeof makeWebApp> &
  ReturnType<typeof makeLifecycle> &
  ReturnType<typeof makeGame> &
  ReturnType<typeof makeBoot> &
  ReturnType<typeof makeErase> & {
    /**
     * Services with a property of their own are listed by hand. The compiler doesn't compare this
     * type with the object built in `makeTavrin`, so a factory that is added or removed there must
     * be added or removed here too.
     */
    cards: ReturnType<typeof makeCards>;
    audio: ReturnType<typeof makeAudio>;
    league: ReturnType<typeof makeLeague>;
    stats: ReturnType<typeof makeStats>;
    updates: ReturnType<typeof makeUpdates>;
    link: ReturnType<typeof makeLink>;
    /**
     * Null unless the shell has `plus`, so callers must check it.
     */
    cloud: Cloud | null;
    fullscreen: ReturnType<typeof makeFullscreen>;
    ui: Ui;
  };

type Ui = ReturnType<typeof makeNotices> &
  ReturnType<typeof makeDialogs> &
  ReturnType<typeof makeGuides> &
  ReturnType<typeof makeCoinViews> &
  ReturnType<typeof makeEffects> &
  ReturnType<typeof makeFlights> &
  ReturnType<typeof makeControls> &
  ReturnType<typeof makeBars> &
  typeof PLAIN_UI;

/**
 * Must stay below `PLAIN_UI`, because a `const` can't be read before its declaration has run. Each
 * evaluation of the module makes a separate core, which `openPage` uses to imitate several pages.
 */
export const Tavrin = makeTavrin();
export type Tavrin = typeof Tavrin;
