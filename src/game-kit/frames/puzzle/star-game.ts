import type { SavedGame } from "../../../core/game/game-shell";
import type { CellGrid } from "../../boards/cell-grid";
import type { KeyRow } from "../../page/help";
import type { Pay } from "../../page/results";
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

  /** Whether the player has done something that a new puzzle would throw away. */
  atStake(puzzle: P): boolean;
  solved(puzzle: P): boolean;
  /** The stars for the puzzle as it stands. */
  stars(puzzle: P): number;
  result(puzzle: P, stars: number): StarResult;
}

/** What a game says of a solved puzzle. */
export interface StarResult {
  title: string;
  note?: string;
  /** Lines of the result between its size or day and its time. */
  lines: { label: string; value: string }[];
  /** Stands before the stars in the shared text. */
  share?: string;
  /** The short result that the calendar shows of a daily, and further fields of its record. */
  daily: { label: string; [field: string]: unknown };
  /** A count whose lowest value is kept, but for dailies; `note` tells of a new one. */
  best?: { key: string; value: number; note: string };
  awards: string[];
  /** Awards that every solve of a daily can earn. */
  dailyAwards: string[];
  /** From the solving move to the result sheet, in ms. */
  delay: number;
}

/** The texts that every star puzzle has under these keys. */
export type StarText =
  | "board" // the board's name
  | "cellN" // a cell's
  | "sizeN"
  | "rules"
  | "kMove"
  | "kNew"
  | `tut${"Title" | "Text"}${1 | 2 | 3}`;

/** What the player sees and touches of it. */
export interface StarView<P extends StarPuzzle> {
  prefix: string; // of the game's own classes
  text: StarSideText;
  /** Draws the three pages of the tutorial, which most starts of the page don't show. */
  tutorial(): string[];
  /** Keys besides the arrows, and the one for a new puzzle. */
  keys: KeyRow[];
  /** A key of the game's own; tells whether it was used. */
  useKey?(event: KeyboardEvent): boolean;
  /** Stands in the row of the size picker. */
  topButton?: HTMLElement;
  status(puzzle: P): string;
  /** The board's cells were made anew for this puzzle. */
  build?(puzzle: P, grid: CellGrid): void;
  /** Brings the cells up to date and describes them. */
  draw(puzzle: P, grid: CellGrid, isSolved: boolean): void;
}
