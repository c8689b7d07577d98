import type { BarButtonOptions } from "../../../core/game/bar";
import type { SavedGame } from "../../../core/game/game-shell";
import type { PageResult } from "../../page/finish";
import { type PageLife, type PageParts, startPage } from "../../page/life";
import { askFirst, dayDraws, type GamePage } from "../../page/page";
import type { Fields } from "../../rules/checks";

/** The result of a puzzle. Except on a daily, the frame adds the button for the next one. */
export interface Ending extends PageResult {
  /** Time from the last move to the result sheet, in ms. */
  delay: number;
  /** Whether a new puzzle may start during the delay, and not only once the sheet has opened. */
  isSkippable?: boolean;
}

/** The rules of a solo puzzle. `P` is the state of a puzzle under way. */
export interface PuzzleRules<P> {
  /** Label of the button for a new puzzle, and title of the question before one. */
  newTitle: string;
  /** Makes a puzzle. Returns null when the generator gave up; it is then called again. */
  create(random: () => number): P | null;
  /** Returns what to save of a puzzle; false while there is nothing worth saving. */
  snapshot(game: P): object | false;
  /** The field of the saved record that holds the puzzle; by default the puzzle is the record. */
  savedAs?: string;
  /** Further fields of the saved record. */
  savedBeside?(game: P): object;
  /** Reads a saved puzzle; null when it is damaged. */
  resume(fields: Fields, saved: SavedGame): P | null;

  /** Whether the player has done something that a new puzzle would throw away. */
  atStake(game: P): boolean;
  isOver(game: P): boolean;
  /** Records what a puzzle has earned: awards, bests, the day's result. Called once, at the end. */
  end(game: P, timeMs: number): Ending;
}

/** What the player sees and uses. */
export interface PuzzleView<P> extends PageParts, Pick<PageLife, "showEmpty" | "greet"> {
  /** Sets the board up for another puzzle, new or resumed; `draw` is called next. */
  show(game: P): void;
  draw(game: P, isOver: boolean): void;
}

/**
 * The flow of a puzzle for one player: resume or start, the daily, the question before a new one,
 * saving, the end. The game changes its puzzle and then calls `changed`. `picker.ts` adds sizes
 * or levels, and `star-ending.ts` the end of a puzzle graded in stars.
 */
export function makePuzzle<P>(page: GamePage, rules: PuzzleRules<P>) {
  const { ctx, clock } = page;
  let view: PuzzleView<P>;
  let game: P;
  let isEnded = false;
  let isSheetPending = false;

  const isOver = () => isEnded;
  const atStake = () => !isOver() && rules.atStake(game);
  const draw = () => view.draw(game, isOver());

  function show(next: P): void {
    game = next;
    isEnded = false;
    view.show(game);
    draw();
  }

  function newPuzzle(): void {
    const random = dayDraws(page);
    let next = rules.create(random);
    while (!next) next = rules.create(random);
    page.begin();
    show(next);
    ctx.save();
  }

  function resume(fields: Fields, saved: SavedGame): boolean {
    const resumed = rules.resume(fields, saved);
    if (!resumed || rules.isOver(resumed)) return false;
    show(resumed);
    return true;
  }

  /** Starts a new puzzle, after asking if progress would be lost. `prepare` runs just before. */
  function askNew(prepare?: () => void): void {
    if (isSheetPending) return;
    askFirst(atStake(), rules.newTitle, () => {
      prepare?.();
      newPuzzle();
    });
  }

  /** Called after every change: draws the puzzle, and saves or ends it. */
  function changed(): void {
    if (isOver()) return;
    if (rules.isOver(game)) end();
    else {
      draw();
      ctx.save();
    }
  }

  function end(): void {
    isEnded = true;
    const { delay, isSkippable, ...result } = rules.end(game, clock.stop());
    isSheetPending = !isSkippable;
    draw();
    void page.finish({ onAgain: newPuzzle, ...result }, delay).then(() => {
      isSheetPending = false;
      draw();
    });
  }

  /** Builds the page, then resumes the saved puzzle or makes a new one. */
  function start(shown: PuzzleView<P>): void {
    view = shown;
    const { savedAs } = rules;
    const savedBeside = () => rules.savedBeside?.(game) ?? {};
    const snapshot = () => !isOver() && rules.snapshot(game);
    startPage(page, { ...view, savedAs, savedBeside, snapshot, resume, fresh: newPuzzle });
  }

  /** The bar's button for a new puzzle. */
  const newButton: BarButtonOptions = {
    icon: "refresh",
    label: rules.newTitle,
    onClick: () => askNew(),
  };

  return {
    start,
    /** The puzzle on the board. */
    current: () => game,
    isOver,
    /** Whether a new puzzle has to wait for the result sheet; never true if `isSkippable` is set. */
    isSheetPending: () => isSheetPending,
    atStake,
    draw,
    changed,
    askNew,
    newPuzzle,
    newButton,
  };
}
