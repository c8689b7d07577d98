import type { BarButtonOptions } from "../../../core/game/bar";
import type { SavedGame } from "../../../core/game/game-shell";
import type { CellGrid, CellGridOptions } from "../../boards/cell-grid";
import type { KeyRow } from "../../page/help";
import type { Pay } from "../../page/results";
import type { StarResult } from "./star-ending";
import type { StarSideText } from "./star-side";

// What a game passes to the page of a star puzzle. Lights Off is the shortest example.

/** The state of a puzzle under way; a game adds its own fields. */
export interface StarPuzzle {
  n: number; // cells per side
}

/** The rules of a solo puzzle on a square board that is graded with one to three stars. */
export interface StarRules<P extends StarPuzzle> {
  sizes: readonly number[];
  defaultSize: number;
  dailySize: number;
  /** The pay for three stars, by size. */
  pay: Record<number, Pay>;
  /** Makes a puzzle. Returns null when the generator gave up; it is then called again. */
  create(n: number, random: () => number): P | null;
  /** Whether making a puzzle takes so long that the page starts with an empty board. */
  isSlow?: boolean;
  /** Reads a saved puzzle; null when it is damaged. */
  resume(saved: SavedGame): P | null;
  /** What to save of a puzzle; all of it by default. */
  snapshot?(puzzle: P): object;
  firstFocus(n: number): number;

  /** Called when the player taps a cell. Returns false when that changes nothing. */
  tap(puzzle: P, cell: number): boolean;
  /** Called on a long press or a right click on a cell. */
  hold?(puzzle: P, cell: number): void;
  /** Undoes the last move. Returns the cell to focus, or null when there is no move. */
  undo?(puzzle: P, focus: number): number | null;
  /** Undoes everything that is at stake. */
  reset?(puzzle: P): void;
  /** Whether a reset would lose enough to ask first. */
  asksToReset?(puzzle: P): boolean;

  /** Whether the player has done something that a new puzzle would throw away. */
  atStake(puzzle: P): boolean;
  solved(puzzle: P): boolean;
  /** The stars for the puzzle in its present state. */
  stars(puzzle: P): number;
  /** `share` is put before the stars in the shared text. */
  result(puzzle: P, stars: number): StarResult & { share?: string };
}

/** Keys of the texts that every star puzzle has. */
export type StarText =
  | "board" // the board's name
  | "cellN" // a cell's name
  | "rules"
  | "kMove"
  | `tut${"Title" | "Text"}${1 | 2 | 3}`;

/** What the player sees and uses. */
export interface StarView<P extends StarPuzzle> {
  prefix: string; // of the game's CSS classes
  text: StarSideText & { daily: string };
  /** Where the board differs from a plain grid. */
  grid?: Partial<Pick<CellGridOptions, "cellName" | "makeHead" | "dir">>;
  /** Draws the tutorial's three pictures; a function, because the page mostly starts without them. */
  tutorial(): string[];
  /** Keys for the help, besides the arrows and the one for a new puzzle. */
  keys: KeyRow[];
  /** Handles the game's own keys. Returns whether it used this one. */
  useKey?(event: KeyboardEvent): boolean;
  /** A button in the row of the size picker. */
  topButton?: HTMLElement;
  /** Controls below the status. */
  tools?: HTMLElement;
  /** Bar buttons before the one for a new puzzle. */
  buttons?: BarButtonOptions[];
  /** Facts to show side by side below the board. */
  status(puzzle: P): string[];
  /** Called when the board's cells have been rebuilt for this puzzle. */
  build?(puzzle: P, grid: CellGrid): void;
  /** Updates the cells and their descriptions. */
  draw(puzzle: P, grid: CellGrid, isSolved: boolean): void;
}
