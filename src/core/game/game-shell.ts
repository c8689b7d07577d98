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

/** A game's configuration. */
export interface GameConfig {
  /** Lower-case letters and hyphens. The game's data and statistics are stored under it. */
  id: string;
  name: ByLang<string>;
  /** The game's colour, `#rrggbb`. */
  accent: string;
  /** A soft variant of the colour; by default, the accent at low opacity. */
  accentSoft?: string;
  /** The music. By default the game starts none. */
  mood?: MoodName;
  /** The page's texts, which take precedence over the core's. */
  strings?: ByLang<Record<string, string>>;
  /** Lets the game area scroll. By default the page fits its view into it. */
  scroll?: boolean;
  /** Makes card animations follow the player's card speed. */
  cardSpeed?: boolean;
}

/** Everything needed to resume a game in progress. `inProgress: false` means there is none. */
export type Snapshot = object & { inProgress?: boolean };

/** A stored game. Check every field before use: it may come from an older version. */
export type SavedGame = Record<string, unknown>;

/** The shell of a game page. The page uses it to show itself, and to save and end its game. */
export interface GameContext {
  id: string;
  /** The game's storage, for `prefs` and anything else that the page stores. */
  store: Store;
  /** The whole page: the bar and the game area. */
  root: HTMLElement;
  bar: HTMLElement;
  /** The game area. Build the view in it before calling `mount`. */
  main: HTMLElement;
  t(key: string, vars?: Record<string, unknown>): string;
  num(value: unknown): string;

  /** Shows the page. Call it once, after adding the view and the bar's buttons. */
  mount(): GameContext;
  /** Replaces the game's name in the bar. */
  setTitle(text: string): void;
  /** Adds a counter to the bar. */
  stat(key: string, label: string): HTMLElement;
  /** Sets a counter to a number, or to a formatted text such as a time. `animate` counts up to it. */
  setStat(key: string, value: number | string, animate?: boolean): void;
  /** The element that shows a counter's number. */
  statNode(key: string): HTMLElement | null;
  /** Adds a button to the bar. */
  button(options: BarButtonOptions): HTMLButtonElement;

  /**
   * Registers the function that returns the game to save. It returns nothing if there is no game, or
   * if the game is finished or has no moves yet. It is called for every save, and whenever the player
   * leaves or hides the page.
   */
  autosave(snapshot: () => Snapshot | null | undefined | false): void;
  /** Saves the current game. Call it after every move and when a new game starts. */
  save(): void;
  loadSave(): SavedGame | null;
  clearSave(): void;
  /** Opens a slot for a second game that the page saves besides its own. */
  openSlot(key: string): SaveSlot;

  /**
   * Shows the tutorial unless the player has already seen it, and returns whether it did. `onDone` is
   * called when the tutorial closes.
   */
  tutorialIfNew(pages: TutorialPage[], onDone?: () => void): boolean;
  showTutorial(pages: TutorialPage[]): void;
  showHelp(rows: HelpRow[]): void;

  /**
   * Ends a game: counts it, pays it, and opens the result sheet at once. If an animation should finish
   * first, use `finishAfter`.
   */
  finish(result: GameResult): DialogHandle;
  /**
   * Ends a game whose last animation is still running. Call it as soon as the game is over, right after
   * storing the page's own records (bests, the daily's result, awards). The call itself counts and pays
   * the game, so nothing is lost if the player leaves now. Only the result sheet waits: for `wait`, in
   * milliseconds or as a promise, and until the page is visible.
   *
   * The returned promise resolves to the sheet when it opens. If the player starts a new game first, it
   * never resolves.
   */
  finishAfter(wait: number | Promise<unknown>, result: GameResult): Promise<DialogHandle>;
  /**
   * Starts a new game: removes the result of the last one, even if it hasn't been shown yet. Saving a
   * new game does the same, so only pages that don't save at the start of a game need this.
   */
  begin(): void;
  /** The last result on this page. */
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
  reloadWithoutSaving(): void;
  achievements: ResultNeeds["achievements"] & { announceAwardsBriefly(): void };
  ui: BarNeeds["ui"] &
    ResultNeeds["ui"] & {
      help(title: string, rows: HelpRow[]): DialogHandle;
      tutorial(pages: TutorialPage[], onDone: () => void): DialogHandle;
      fitFallback(area: HTMLElement): unknown;
    };
}

export function makeGame(core: GameNeeds) {
  /** Builds the shell of a game page. Call it once, after `boot`. Nothing is visible until `mount`. */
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

    /** The game to save now; null if there is none. */
    function underWay(): Snapshot | null {
      let game: Snapshot | null | undefined | false = null;
      try {
        game = snapshot?.();
      } catch (error) {
        // treated as if there were no game, but the error is still reported
        setTimeout(() => {
          throw error;
        });
      }
      return game && game.inProgress !== false ? game : null;
    }

    const clearSave = () => slot.write(null);

    /** Saves the current game. Returns whether there is one. */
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
        core.achievements.announceAwardsBriefly();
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
