import type { BarButtonOptions } from "../../core/game/bar";
import type { SavedGame, Snapshot } from "../../core/game/game-shell";
import type { TutorialPage } from "../../core/ui/guides";
import { type KeyOptions, onKey } from "../input/keys";
import { type Fields, fieldsOf, isNumber } from "../rules/checks";
import { type Help, showRules } from "./help";
import { type GamePage, tellAlreadyDone } from "./page";
import { slowStart } from "./slow-start";

/** What a page shows, and the keys it takes. */
export interface PageParts {
  /** Everything under the bar. */
  view: HTMLElement;
  tutorial: TutorialPage[];
  /** The current contents of the help sheet. */
  help(): Help;
  /** The buttons after the help button in the bar; `false` entries are skipped. */
  buttons?: (BarButtonOptions | false)[];
  /** Returns whether it used the key. */
  useKey?(event: KeyboardEvent): boolean;
  /** Which keys repeat while they are held, and whether the game takes Tab, Space and Enter. */
  keyOptions?: KeyOptions;
}

/** How a page's game is saved, resumed and started. */
export interface PageLife extends PageParts {
  /**
   * The game to store, or a falsy value when none is under way. The page adds the day as `daily`
   * and the time played as `elapsed`.
   */
  snapshot(): object | null | undefined | false;
  /** The field of the stored record that holds the game. By default the record is the game. */
  savedAs?: string;
  /** What else the record holds, such as the preferences. */
  savedBeside?(): object;
  /** The day of a saved game that doesn't store it as `daily`; null for an ordinary game. */
  dayOf?(game: Fields): unknown;
  /**
   * Resumes a saved game of this page's day, or returns false if it is damaged: none of its fields
   * has been checked yet. The clock already continues from the time played.
   */
  resume(game: Fields, saved: SavedGame): boolean;
  /** Starts the page's first game, or the day's challenge. */
  fresh(): void;
  /** Shows an empty board while `fresh` makes the first game, where that takes a while. */
  showEmpty?(): void;
  /** Replaces the function `greet`, for a page that says something else once its game is shown. */
  greet?(isResumed: boolean): void;
}

/** Shows a page: the bar's buttons, the view, the keys. */
export function mountPage({ ctx, t }: GamePage, parts: PageParts): void {
  function showHelp(): void {
    const { rules, keys } = parts.help();
    showRules(rules, keys, () => ctx.showTutorial(parts.tutorial));
  }

  ctx.button({ icon: "help", label: t("help"), onClick: showHelp });
  for (const button of parts.buttons ?? []) if (button) ctx.button(button);
  ctx.main.append(parts.view);
  ctx.mount();
  if (parts.useKey) onKey(parts.useKey, parts.keyOptions);
}

/** Shows a page, resumes its saved game or starts a new one, and greets the player. */
export function startPage(page: GamePage, life: PageLife): void {
  let isEmpty = false;

  function welcome(isResumed: boolean): void {
    if (isResumed && tutorialIfAsked(page, life.tutorial)) return;
    if (life.greet) life.greet(isResumed);
    else greet(page, life.tutorial);
  }

  function begin(): void {
    isEmpty = false;
    life.fresh();
    welcome(false);
  }

  mountPage(page, life);
  page.ctx.autosave(() => !isEmpty && record(page, life));
  if (resume(page, life)) welcome(true);
  else if (!life.showEmpty) begin();
  else {
    isEmpty = true;
    life.showEmpty();
    slowStart(begin);
  }
}

/** Says if the day's challenge is already recorded, and shows newcomers the tutorial. */
export function greet({ about, ctx, day }: GamePage, tutorial: TutorialPage[]): void {
  tellAlreadyDone(about.id, day);
  ctx.tutorialIfNew(tutorial);
}

/**
 * Shows the tutorial if the player has just asked for it on the home page, and returns whether it did.
 * Most games don't greet a player who resumes one.
 */
export const tutorialIfAsked = ({ ctx }: GamePage, tutorial: TutorialPage[]): boolean =>
  ctx.store.get("tutSeen") === false && ctx.tutorialIfNew(tutorial);

/** A `greet` that doesn't call a daily done when the player resumes another try at it. */
export const greetUnlessResumed =
  (page: GamePage, tutorial: TutorialPage[]) =>
  (isResumed: boolean): void => {
    if (isResumed) page.ctx.tutorialIfNew(tutorial);
    else greet(page, tutorial);
  };

/** A `greet` that says nothing to players who resume an ordinary game. */
export const greetNewGames =
  (page: GamePage, tutorial: TutorialPage[]) =>
  (isResumed: boolean): void => {
    if (!isResumed || page.day !== null) greet(page, tutorial);
  };

/** Returns the record to store, including the game's day and time played. */
function record({ day, clock }: GamePage, life: PageLife): Snapshot | null {
  const { savedAs, savedBeside, dayOf } = life;
  const own = life.snapshot();
  if (!own) return null;
  // a game may set `daily` itself: ordinary games can run on a page that was opened for a daily
  const game = { ...(dayOf ? null : { daily: day }), ...own, elapsed: clock.uncounted() };
  return { ...(savedAs ? { [savedAs]: game } : game), ...savedBeside?.() };
}

function resume({ ctx, day, clock }: GamePage, life: PageLife): boolean {
  const saved = fieldsOf(ctx.loadSave());
  const game = saved && (life.savedAs ? fieldsOf(saved[life.savedAs]) : saved);
  if (!saved || !game) return false;
  if (((life.dayOf ? life.dayOf(game) : game.daily) ?? null) !== day) return false;
  try {
    clock.start(readElapsed(game.elapsed));
    return life.resume(game, saved);
  } catch (error) {
    // damage that the checks missed must not lock the player out; the error is still reported
    setTimeout(() => {
      throw error;
    });
    return false;
  }
}

/** Reads the stored time played, in ms. */
export const readElapsed = (stored: unknown): number =>
  typeof stored === "number" && stored > 0 ? stored : 0;

/** When a saved game was started, in ms since the epoch; now if that isn't stored. */
export const readStart = ({ startedAt }: Fields): number =>
  isNumber(startedAt) ? startedAt : Date.now();
