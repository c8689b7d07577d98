import { makeAudio } from "./audio/audio";
import { daily, dateKey, keyToDate } from "./days";
import { $, $$, el } from "./dom";
import { makeFormat } from "./format";
import { makeHaptics } from "./haptics";
import { clamp, hash32, rng } from "./random";
import { makeShell, type ShellGlobals } from "./shell";
import { makeAppStore } from "./state";
import { makeStorage } from "./storage";
import { makeText } from "./text";
import { STR } from "./texts";
import { makeTheme } from "./theme";
import { makeDialogs } from "./ui/dialogs";
import { makeGuides } from "./ui/guides";
import { makeNotices } from "./ui/notices";

/** Functions that a page may set and the core calls. */
export interface PageHooks {
  /** Gives the document's title. */
  pageTitle?: () => string;
  /** The language changed: draw the page again. */
  onLangChange?: () => void;
  /** The page came back from the back/forward cache; the records are read anew. */
  onRestore?: () => void;
}

const page = (typeof window === "undefined" ? globalThis : window) as ShellGlobals;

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
  };
  const core = base as typeof base & Services & PageHooks;

  const services = {
    ...makeText(core, app, STR, shell.plus),
    ...makeFormat(core, app),
    ...makeTheme(app, shell),
    audio: makeAudio(app),
    ...makeHaptics(core, app),
    ui: { ...makeNotices(), ...makeDialogs(core), ...makeGuides(core) },
  };
  return Object.assign(core, services);
}

/** What the factories above make, by the names under which pages find it. */
type Services = ReturnType<typeof makeText> &
  ReturnType<typeof makeFormat> &
  ReturnType<typeof makeTheme> &
  ReturnType<typeof makeHaptics> & { audio: ReturnType<typeof makeAudio>; ui: Ui };

type Ui = ReturnType<typeof makeNotices> &
  ReturnType<typeof makeDialogs> &
  ReturnType<typeof makeGuides>;

export const Tavrin = makeTavrin();
export type Tavrin = typeof Tavrin;
