import type { BarButtonOptions } from "../../../core/game/bar";
import type { SavedGame } from "../../../core/game/game-shell";
import type { PageResult } from "../../page/finish";
import { type PageLife, type PageParts, startPage } from "../../page/life";
import { askFirst, dayDraws, type GamePage } from "../../page/page";
import type { Fields } from "../../rules/checks";

/** The result of a puzzle. The frame adds, but on a daily, the way to the next one. */
export interface Ending extends PageResult {
  /** From the last move to the result sheet, in ms. */
  delay: number;
  /** A new puzzle may begin during the delay; otherwise none does before the sheet has opened. */
  isSkippable?: boolean;
}

/** What a game brings to the page of a solo puzzle. `P` is what it keeps of a puzzle under way. */
export interface PuzzleRules<P> {
  /** Names the button for a new puzzle, and the question before one. */
  newTitle: string;
  /** Makes a puzzle; null when the generator gave up, which is then asked again. */
  create(random: () => number): P | null;
  /** What is stored of a puzzle; false while there is nothing to come back to. */
  snapshot(game: P): object | false;
  /** The field of the stored record that holds it; without it that is the record. */
  savedAs?: string;
  /** What the record holds beside it. */
  savedBeside?(game: P): object;
  /** Reads a saved puzzle; null when it is damaged. */
  resume(fields: Fields, saved: SavedGame): P | null;

  /** Whether the player has done something that a new puzzle would throw away. */
  atStake(game: P): boolean;
  isOver(game: P): boolean;
  /** Records what a puzzle has earned: awards, bests, the day's result. Runs once, in its last move. */
  end(game: P, timeMs: number): Ending;
}

/** What the player sees and touches of it. */
export interface PuzzleView<P> extends PageParts, Pick<PageLife, "showEmpty" | "greet"> {
  /** Sets the board up for another puzzle, new or resumed. `draw` follows. */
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
  let awaitsSheet = false;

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

  /** Begins a new puzzle, if the player can spare the old one. `prepare` runs just before. */
  function askNew(prepare?: () => void): void {
    if (awaitsSheet) return;
    askFirst(atStake(), rules.newTitle, () => {
      prepare?.();
      newPuzzle();
    });
  }

  /** The puzzle has changed: draws it, and saves or ends it. */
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
    awaitsSheet = !isSkippable;
    draw();
    void page.finish({ onAgain: newPuzzle, ...result }, delay).then(() => {
      awaitsSheet = false;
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

  /** For the bar. */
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
    /** Whether the puzzle is over and its result still to be shown. */
    awaitsSheet: () => awaitsSheet,
    atStake,
    draw,
    changed,
    askNew,
    newPuzzle,
    newButton,
  };
}
