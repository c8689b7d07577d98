import type { BarButtonOptions } from "../../../core/game/bar";
import type { SavedGame } from "../../../core/game/game-shell";
import type { CellGrid, CellGridOptions } from "../../boards/cell-grid";
import type { KeyRow } from "../../page/help";
import type { Pay } from "../../page/results";
import type { StarResult } from "./star-ending";
import type { StarSideText } from "./star-side";

// What a game brings to the page of a star puzzle. Lights Off is the shortest example.

/** What a game keeps of a puzzle under way; it adds fields of its own. */
export interface StarPuzzle {
  n: number; // cells a side
}

/** The rules of a solo puzzle on a square board that grades its solver with one to three stars. */
export interface StarRules<P extends StarPuzzle> {
  sizes: readonly number[];
  defaultSize: number;
  dailySize: number;
  /** What three stars pay, by size. */
  pay: Record<number, Pay>;
  /** Makes a puzzle; null when the generator gave up, which is then asked again. */
  create(n: number, random: () => number): P | null;
  /** Making a puzzle takes a while: a page that starts shows its empty board first. */
  isSlow?: boolean;
  /** Reads a saved puzzle; null when it is damaged. */
  resume(saved: SavedGame): P | null;
  /** What is saved of a puzzle; all of it when not given. */
  snapshot?(puzzle: P): object;
  firstFocus(n: number): number;

  /** The player taps a cell. False when it refuses, so that there is nothing new to save. */
  tap(puzzle: P, cell: number): boolean;
  /** A long press or a right click on a cell. */
  hold?(puzzle: P, cell: number): void;
  /** Takes the last move back. Gives the cell where the focus goes, null when there is no move. */
  undo?(puzzle: P, focus: number): number | null;
  /** Clears the board of all that is at stake. */
  reset?(puzzle: P): void;
  /** Whether a reset throws away so much that it asks first. */
  asksToReset?(puzzle: P): boolean;

  /** Whether the player has done something that a new puzzle would throw away. */
  atStake(puzzle: P): boolean;
  solved(puzzle: P): boolean;
  /** The stars for the puzzle as it stands. */
  stars(puzzle: P): number;
  /** `share` stands before the stars in the shared text. */
  result(puzzle: P, stars: number): StarResult & { share?: string };
}

/** The texts that every star puzzle has under these keys. */
export type StarText =
  | "board" // the board's name
  | "cellN" // a cell's
  | "rules"
  | "kMove"
  | `tut${"Title" | "Text"}${1 | 2 | 3}`;

/** What the player sees and touches of it. */
export interface StarView<P extends StarPuzzle> {
  prefix: string; // of the game's own classes
  text: StarSideText & { daily: string };
  /** Where the board differs from a plain grid. */
  grid?: Partial<Pick<CellGridOptions, "cellName" | "makeHead" | "dir">>;
  /** Draws the three pages of the tutorial, which most starts of the page don't show. */
  tutorial(): string[];
  /** Keys besides the arrows, and the one for a new puzzle. */
  keys: KeyRow[];
  /** A key of the game's own; tells whether it was used. */
  useKey?(event: KeyboardEvent): boolean;
  /** Stands in the row of the size picker. */
  topButton?: HTMLElement;
  /** Stands under the status. */
  tools?: HTMLElement;
  /** Stand in the bar, before the button for a new puzzle. */
  buttons?: BarButtonOptions[];
  /** Facts that stand side by side under the board. */
  status(puzzle: P): string[];
  /** The board's cells were made anew for this puzzle. */
  build?(puzzle: P, grid: CellGrid): void;
  /** Brings the cells up to date and describes them. */
  draw(puzzle: P, grid: CellGrid, isSolved: boolean): void;
}
