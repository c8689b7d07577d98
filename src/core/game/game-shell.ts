import type { MoodName } from "../audio/moods";
import { $$, el } from "../dom";
import type { ByLang, Lang } from "../language/locale";
import type { Store } from "../player/storage";
import type { DialogHandle } from "../ui/dialogs";
import type { HelpRow, TutorialPage } from "../ui/guides";
import { markMoreBelow } from "../ui/more-below";
import { type BarButtonOptions, makeBar } from "./bar";
import { type GameResult, makeResults } from "./finish";
import { onBackKey } from "./keys";
import { isStandalone } from "./lifecycle";
import { makeResultSheet, type SheetNeeds } from "./result-sheet";
import { makeSaveSlot, type SaveSlot } from "./save-slot";

/** What a page says of its game. */
export interface GameConfig {
  /** Lower-case letters and hyphens; names the game's stored data and its statistics. */
  id: string;
  name: ByLang<string>;
  /** The game's colour, `#rrggbb`. */
  accent: string;
  /** A soft form of it; a thin veil of the accent when not given. */
  accentSoft?: string;
  /** The music; without it the game starts none. */
  mood?: MoodName;
  /** The page's texts, looked up before the core's. */
  strings?: ByLang<Record<string, string>>;
  /** The game area scrolls; otherwise the page fits its view into it. */
  scroll?: boolean;
  /** Card flights follow the player's card pace. */
  cardSpeed?: boolean;
}

/** A game under way, complete enough to go on from it. `inProgress: false` says there is none. */
export type Snapshot = object & { inProgress?: boolean };

/** What a page finds stored. Check every field before you use it: an older version may have saved. */
export type SavedGame = Record<string, unknown>;

/** The frame of one game page. Through it the page is shown, saves its game and ends it. */
export interface GameContext {
  id: string;
  /** The game's own storage: `prefs` and whatever else the page keeps. */
  store: Store;
  /** The whole page: the bar and the game area. */
  root: HTMLElement;
  bar: HTMLElement;
  /** The game area; build the view into it before `mount`. */
  main: HTMLElement;
  t(key: string, vars?: Record<string, unknown>): string;
  num(value: unknown): string;

  /** Shows the page. Call it once, when the view and the bar's buttons are there. */
  mount(): GameContext;
  /** Replaces the game's name in the bar. */
  setTitle(text: string): void;
  /** Adds a counter to the bar. */
  stat(key: string, label: string): HTMLElement;
  /** Shows a number, or a finished text such as a time; `animate` counts up to it. */
  setStat(key: string, value: number | string, animate?: boolean): void;
  /** The element that holds a counter's number. */
  statNode(key: string): HTMLElement | null;
  /** Adds a button to the bar. */
  button(options: BarButtonOptions): HTMLButtonElement;

  /**
   * Registers what is saved. `snapshot` gives the game under way, or nothing when there is none: no
   * game, a finished one, or one without a move. It is asked at every save, and whenever the player
   * leaves or hides the page.
   */
  autosave(snapshot: () => Snapshot | null | undefined | false): void;
  /** Saves the game under way. Call it after every move and when a new game starts. */
  save(): void;
  loadSave(): SavedGame | null;
  clearSave(): void;
  /** Opens a slot for a second game that the page saves besides its own. */
  openSlot(key: string): SaveSlot;

  /**
   * Shows the tutorial until the player has seen it once; false when they have. `onDone` runs when it
   * closes.
   */
  tutorialIfNew(pages: TutorialPage[], onDone?: () => void): boolean;
  showTutorial(pages: TutorialPage[]): void;
  showHelp(rows: HelpRow[]): void;

  /**
   * Ends a game: counts and pays it, and opens its result sheet at once. Where an animation comes
   * first, use `finishAfter`.
   */
  finish(result: GameResult): DialogHandle;
  /**
   * Ends a game whose last animation still runs. Call it in the moment in which the game is over,
   * right after the page's own records of it (bests, the daily's result, awards). The game is counted
   * and paid in this call, once, so nothing is lost when the player leaves now; only the sheet
   * waits, for some milliseconds or for a promise, and until the page can be seen.
   *
   * The promise gives the sheet when it opens. It never does when the player starts a new game
   * first.
   */
  finishAfter(wait: number | Promise<unknown>, result: GameResult): Promise<DialogHandle>;
  /**
   * A new game begins: takes away the last one's result, also one that is still to be shown. Saving
   * a new game does the same, so only a page that doesn't save at the start of a game calls it.
   */
  begin(): void;
  /** The last result given on this page. */
  lastResult(): GameResult | null;
}

type BarNeeds = Parameters<typeof makeBar>[0];
type ResultNeeds = Parameters<typeof makeResults>[0] & SheetNeeds;

interface GameNeeds extends Omit<BarNeeds & ResultNeeds, "ui"> {
  state: { settings: { lang: Lang } };
  storage(namespace: string): Store;
  recent: { touch(gameId: string): void };
  strings(table: ByLang<Record<string, string>>): void;
  cards: { paced: boolean };
  pageTitle?: () => string;
  applyLang(): void;
  setAccent(color: string, soft?: string): void;
  fullscreen: { button(className: string): HTMLElement | null };
  audio: ResultNeeds["audio"] & { music(mood: MoodName): void };
  afterUnlock(fn: () => void): void;
  onPause(hook: () => void): void;
  onResume(hook: () => void): void;
  startAnew(): void;
  achievements: ResultNeeds["achievements"] & { tellInShort(): void };
  ui: BarNeeds["ui"] &
    ResultNeeds["ui"] & {
      help(title: string, rows: HelpRow[]): DialogHandle;
      tutorial(pages: TutorialPage[], onDone: () => void): DialogHandle;
      fitFallback(area: HTMLElement): unknown;
    };
}

export function makeGame(core: GameNeeds) {
  /** Builds the frame of a game page; called once, after `boot`. Nothing shows before `mount`. */
  function game(config: GameConfig): GameContext {
    const { id, mood } = config;
    const store = core.storage(id);
    const query = pageQuery();
    const openSlot = (key: string) => makeSaveSlot(core, store, key);
    const day = query.get("daily"); // every day has its own slot, separate from the ordinary game's
    const slot = openSlot(day ? `session.daily.${day}` : "session");
    const standalone = isStandalone(id, query);
    const name = () => config.name[core.state.settings.lang] ?? config.name.en;

    core.recent.touch(id);
    if (config.strings) core.strings(config.strings);
    if (config.cardSpeed) core.cards.paced = true;
    core.pageTitle = () => `${name()} — ${core.t("appName")}`;
    core.applyLang();

    const leave = () => {
      save();
      core.back();
    };
    const bar = makeBar(core, name(), standalone ? null : leave);
    if (bar.back) onBackKey(() => bar.back?.click());
    const fullscreen = core.fullscreen.button("tv-iconbtn--plain");
    const main = el("main", { class: `tv-gamemain${config.scroll ? " tv-gamemain--scroll" : ""}` });
    const root = el("div", { class: "tv-gameroot" }, [bar.node, main]);

    let snapshot: Parameters<GameContext["autosave"]>[0] | null = null;

    /** The game that the page would save now; null when there is none. */
    function underWay(): Snapshot | null {
      let game: Snapshot | null | undefined | false = null;
      try {
        game = snapshot?.();
      } catch (error) {
        // no game, as far as the save goes; the fault still shows
        setTimeout(() => {
          throw error;
        });
      }
      return game && game.inProgress !== false ? game : null;
    }

    const clearSave = () => slot.write(null);

    /** Stores the game under way, and tells whether there is one. */
    function keep(): boolean {
      if (!snapshot) return false;
      const game = underWay();
      slot.write(game && { inProgress: true, at: Date.now(), ...game });
      return game !== null;
    }

    function save(): void {
      if (keep()) results.onSaved();
    }

    const results = makeResults(core, {
      id,
      bar: bar.node,
      root,
      sheet: makeResultSheet(core, { name, standalone }),
      standalone,
      playing: () => underWay() !== null,
      clearSave,
      button: bar.button,
    });

    const showTutorial = (pages: TutorialPage[], onDone?: () => void) =>
      void core.ui.tutorial(pages, () => {
        store.set("tutSeen", true);
        onDone?.();
      });

    core.onPause(keep);
    if (mood) core.afterUnlock(() => core.audio.music(mood));

    const context: GameContext = {
      id,
      store,
      root,
      bar: bar.node,
      main,
      t: core.t,
      num: core.num,
      mount() {
        if (fullscreen) bar.node.appendChild(fullscreen);
        document.body.className = "tv-noscroll";
        document.body.appendChild(root);
        core.setAccent(config.accent, config.accentSoft);
        core.ui.fitFallback(main);
        for (const box of [main, ...$$(".tv-split > .tv-side", main)]) markMoreBelow(box);
        core.achievements.tellInShort();
        return context;
      },
      setTitle: bar.setTitle,
      stat: bar.stat,
      setStat: bar.setStat,
      statNode: bar.statNode,
      button: bar.button,
      autosave(fn) {
        snapshot = fn;
      },
      save,
      loadSave: slot.read,
      openSlot,
      clearSave,
      tutorialIfNew(pages, onDone) {
        if (store.get("tutSeen") === true) return false;
        showTutorial(pages, onDone);
        return true;
      },
      showTutorial: (pages) => showTutorial(pages),
      showHelp: (rows) => void core.ui.help(core.t("help"), rows),
      finish: results.finish,
      finishAfter: results.finishAfter,
      begin: results.begin,
      lastResult: results.lastResult,
    };
    return context;
  }

  return { game };
}

function pageQuery(): URLSearchParams {
  try {
    return new URLSearchParams(location.search);
  } catch {
    return new URLSearchParams();
  }
}
