import type { BarButtonOptions } from "../../../core/game/bar";
import type { GameResult } from "../../../core/game/finish";
import type { SavedGame } from "../../../core/game/game-shell";
import { Tavrin } from "../../../core/tavrin";
import { type PageLife, type PageParts, startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import type { Fields } from "../../rules/checks";
import { makeWallClock } from "../../time/play-clock";

/** What the frame adds to a saved puzzle. */
export interface Stamp {
  daily: string | null; // its day
  elapsed: number; // ms
}

/** The result of a puzzle. The frame adds the time and, but on a daily, the way to the next one. */
export interface Ending extends GameResult {
  /** From the last move to the result sheet, in ms. */
  delay: number;
  /** A new puzzle may begin during the delay; otherwise none does before the sheet has opened. */
  isSkippable?: boolean;
}

/** What a game brings to the page of a solo puzzle. `P` is what it keeps of a puzzle under way. */
export interface PuzzleRules<P> {
  /** Names the button for a new puzzle, and the question before one. */
  newTitle: string;
  /** Measures the time played; without it a hidden page's time counts. */
  clock?: { start(played: number): void; played(): number };
  /** Makes a puzzle; null when the generator gave up, which is then asked again. */
  create(random: () => number): P | null;
  /** The record to store, with the stamp in it; false while there is nothing to come back to. */
  snapshot(puzzle: P, stamp: Stamp): object | false;
  /** The field of that record that holds the stamp; without it the record itself does. */
  savedAs?: string;
  /** Reads a saved puzzle from that field, or from the record; null when it is damaged. */
  resume(fields: Fields, saved: SavedGame): P | null;

  /** Whether the player has done something that a new puzzle would throw away. */
  atStake(puzzle: P): boolean;
  isOver(puzzle: P): boolean;
  /** Records what a puzzle has earned: awards, bests, the day's result. Runs once, in its last move. */
  end(puzzle: P, timeMs: number): Ending;

  /** Sets the board up for another puzzle, new or resumed. `draw` follows. */
  show(puzzle: P): void;
  draw(puzzle: P, isOver: boolean): void;
}

/**
 * The flow of a puzzle for one player: resume or start, the daily, the question before a new one,
 * saving, the end. The game changes its puzzle and then calls `changed`. `picker.ts` adds sizes
 * or levels, and `star-ending.ts` the end of a puzzle graded in stars.
 */
export function makePuzzle<P>(game: GamePage, rules: PuzzleRules<P>) {
  const { about, ctx, day } = game;
  const clock = rules.clock ?? makeWallClock();
  let puzzle: P;
  let finalTime: number | null = null; // ms; null while the puzzle runs
  let awaitsSheet = false;

  const isOver = () => finalTime !== null;
  const played = () => finalTime ?? clock.played();
  const atStake = () => !isOver() && rules.atStake(puzzle);
  const draw = () => rules.draw(puzzle, isOver());

  function show(next: P, elapsed: number): void {
    puzzle = next;
    finalTime = null;
    clock.start(elapsed);
    rules.show(puzzle);
    draw();
  }

  function newPuzzle(): void {
    const random = day === null ? Math.random : Tavrin.daily(about.id, day).rng;
    let next = rules.create(random);
    while (!next) next = rules.create(random);
    ctx.begin();
    show(next, 0);
    ctx.save();
  }

  function resume(fields: Fields, elapsed: number, saved: SavedGame): boolean {
    const resumed = rules.resume(fields, saved);
    if (!resumed || rules.isOver(resumed)) return false;
    show(resumed, elapsed);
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
    if (rules.isOver(puzzle)) end();
    else {
      draw();
      ctx.save();
    }
  }

  function end(): void {
    const timeMs = clock.played();
    finalTime = timeMs;
    const { delay, isSkippable, ...result } = rules.end(puzzle, timeMs);
    awaitsSheet = !isSkippable;
    draw();
    const onAgain = day === null ? newPuzzle : null;
    void ctx.finishAfter(delay, { timeMs, onAgain, ...result }).then(() => {
      awaitsSheet = false;
      draw();
    });
  }

  /** Builds the page, then resumes the saved puzzle or makes a new one. */
  function start(parts: PageParts & Pick<PageLife, "showEmpty" | "greet">): void {
    const snapshot = () => !isOver() && rules.snapshot(puzzle, { daily: day, elapsed: played() });
    startPage(game, { ...parts, snapshot, savedAs: rules.savedAs, resume, fresh: newPuzzle });
  }

  /** For the bar. */
  const newButton: BarButtonOptions = {
    icon: "refresh",
    label: rules.newTitle,
    onClick: () => askNew(),
  };

  return {
    start,
    puzzle: () => puzzle,
    isOver,
    /** Whether the puzzle is over and its result still to be shown. */
    awaitsSheet: () => awaitsSheet,
    atStake,
    /** In ms; stands still from the last move on. */
    played,
    draw,
    changed,
    askNew,
    newPuzzle,
    newButton,
  };
}

export type PuzzlePage<P> = ReturnType<typeof makePuzzle<P>>;
