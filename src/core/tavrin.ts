import { AWARD_ORDER } from "../games/award-order";
import { AWARDS } from "../games/awards";
import { makeAchievements } from "./achievements";
import { ADDRESSES } from "./addresses";
import { makeAudio } from "./audio/audio";
import { awards } from "./awards";
import { makeCards } from "./cards/cards";
import { type Cloud, keepInCloud, makeCloud } from "./cloud";
import { makeCoins } from "./coins";
import { makeCountries } from "./countries";
import { daily, dateKey, keyToDate } from "./days";
import { $, $$, el } from "./dom";
import { makeErase } from "./erase";
import { figure } from "./figure";
import { makeFormat } from "./format";
import { makeFullscreen } from "./fullscreen";
import { makeBoot } from "./game/boot";
import { keyIs, undoKey } from "./game/keys";
import { makeLifecycle } from "./game/lifecycle";
import { makeGame } from "./game/shell";
import { makeHaptics } from "./haptics";
import { icon, iconMarkup } from "./icons";
import { makeLeague } from "./league";
import { makeLink, nativeTransport } from "./link";
import { mascot, mascotNames } from "./mascots";
import { clamp, hash32, rng } from "./random";
import { makeRecent } from "./recent";
import { rrect } from "./rrect";
import { makeSharing } from "./sharing";
import { makeShell, type ShellGlobals } from "./shell";
import { makeAppStore } from "./state";
import { makeStats } from "./stats";
import { makeStorage } from "./storage";
import { makeText } from "./text";
import { STR } from "./texts";
import { makeTheme } from "./theme";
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
import { makeUpdates } from "./updates";
import { readVersion, type VersionStamp } from "./version";
import { makeWebApp } from "./web-app";

/** Functions that a page may set and the core calls. */
export interface PageHooks {
  /** Gives the document's title. */
  pageTitle?: () => string;
  /** The language changed: draw the page again. */
  onLangChange?: () => void;
  /** The page came back from the back/forward cache; the records are read anew. */
  onRestore?: () => void;
}

const page = (typeof window === "undefined" ? globalThis : window) as ShellGlobals & VersionStamp;

/**
 * Puts the core together. Each service gets the growing namespace and reads from it only when it
 * runs, so the order matters for nothing but storage: it comes first, before anything is written.
 */
function makeTavrin() {
  const shell = makeShell(page);
  const raw = makeStorage();
  const app = makeAppStore(raw);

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
    keyIs,
    undoKey,
    ...readVersion(page),
    native: shell.native,
    addresses: ADDRESSES,
  };
  const core = base as typeof base & Services & PageHooks;

  const games = shell.plus ? shell.plugin("TavrinGames") : null;
  const reload = () => location.reload();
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
  Object.assign(core, services);
  if (core.cloud && typeof document !== "undefined") {
    keepInCloud(core.cloud, () => core.league.state().points);
  }
  return core;
}

/** What the kit holds that needs no service. */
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

/** What the factories above make, by the names under which pages find it. */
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
    cards: ReturnType<typeof makeCards>;
    audio: ReturnType<typeof makeAudio>;
    league: ReturnType<typeof makeLeague>;
    stats: ReturnType<typeof makeStats>;
    updates: ReturnType<typeof makeUpdates>;
    link: ReturnType<typeof makeLink>;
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

export const Tavrin = makeTavrin();
export type Tavrin = typeof Tavrin;
