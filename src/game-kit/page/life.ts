import type { BarButtonOptions } from "../../core/game/bar";
import type { SavedGame, Snapshot } from "../../core/game/game-shell";
import type { TutorialPage } from "../../core/ui/guides";
import { type KeyOptions, onKey } from "../input/keys";
import { type Fields, fieldsOf, isNumber } from "../rules/checks";
import { type Help, showRules } from "./help";
import { type GamePage, tellAlreadyDone } from "./page";
import { slowStart } from "./slow-start";

/** What stands on a page. */
export interface PageParts {
  /** Everything under the bar. */
  view: HTMLElement;
  tutorial: TutorialPage[];
  /** What the help sheet says now. */
  help(): Help;
  /** The bar's buttons behind that of the help; false leaves one out. */
  buttons?: (BarButtonOptions | false)[];
  /** Tells whether it used the key. */
  useKey?(event: KeyboardEvent): boolean;
  /** Which keys act again while they are held, and whether the game takes Tab, Space and Enter. */
  keyOptions?: KeyOptions;
}

/** How a page's game is kept, taken up again and begun. */
export interface PageLife extends PageParts {
  /**
   * The game to store; nothing when none is under way. The page adds its day, as `daily`, and the time
   * played, as `elapsed`.
   */
  snapshot(): object | null | undefined | false;
  /** The field of the stored record that holds the game; without it the record is the game. */
  savedAs?: string;
  /** What that record holds beside the game, such as the preferences. */
  savedBeside?(): object;
  /** The day of a game that keeps it elsewhere than under `daily`; null for an ordinary game. */
  dayOf?(game: Fields): unknown;
  /**
   * Goes on with a saved game of this page's day. False when it is damaged: none of its fields has
   * been checked. The clock has taken up the time played.
   */
  resume(game: Fields, saved: SavedGame): boolean;
  /** Begins the page's first game, or the day's. */
  fresh(): void;
  /** For a first game that takes a while to make: shows the empty board, behind which it is made. */
  showEmpty?(): void;
  /** In place of `greet`, for a page that says something else once its game stands. */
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

/** Shows a page, resumes its saved game or begins one, and greets the player. */
export function startPage(page: GamePage, life: PageLife): void {
  let isEmpty = false;

  function welcome(isResumed: boolean): void {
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

/** Tells of a daily that is already recorded, and shows a newcomer the tutorial. */
export function greet({ about, ctx, day }: GamePage, tutorial: TutorialPage[]): void {
  tellAlreadyDone(about.id, day);
  ctx.tutorialIfNew(tutorial);
}

/** A `greet` for a page that doesn't call a daily done while a try at it is under way. */
export const greetUnlessResumed =
  (page: GamePage, tutorial: TutorialPage[]) =>
  (isResumed: boolean): void => {
    if (isResumed) page.ctx.tutorialIfNew(tutorial);
    else greet(page, tutorial);
  };

/** A `greet` that leaves the player alone who comes back to an ordinary game. */
export const greetNewGames =
  (page: GamePage, tutorial: TutorialPage[]) =>
  (isResumed: boolean): void => {
    if (!isResumed || page.day !== null) greet(page, tutorial);
  };

/** The record to store, with the game's day and time in it. */
function record({ day, clock }: GamePage, life: PageLife): Snapshot | null {
  const { savedAs, savedBeside, dayOf } = life;
  const own = life.snapshot();
  if (!own) return null;
  // a game may say itself that it is none of the day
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
    // damage that the checks missed must not shut the game for good; the fault still shows
    setTimeout(() => {
      throw error;
    });
    return false;
  }
}

/** Reads a stored time of play, in ms. */
export const readElapsed = (stored: unknown): number =>
  typeof stored === "number" && stored > 0 ? stored : 0;

/** When a saved game was begun, in ms since the epoch: now, if it doesn't tell. */
export const readStart = ({ startedAt }: Fields): number =>
  isNumber(startedAt) ? startedAt : Date.now();
