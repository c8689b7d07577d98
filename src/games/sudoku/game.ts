import type { Cage } from "./cages";
import type { SudokuEngine } from "./engine";
import { arePeers, digitsOf, type Grid } from "./grid";

/** The board before a change. Saved games contain many of these, so most of it is kept as text. */
export interface UndoStep {
  grid: Grid;
  notes: string; // JSON
  hinted: string; // JSON
  mistakes: number;
}

/** A game of Sudoku, as it is played and saved. */
export interface SudokuGame {
  difficulty: string;
  daily: string | null; // the day of a daily puzzle
  puzzle: Grid; // the givens
  solution: Grid;
  grid: Grid; // the board now, givens included
  notes: number[][]; // the player's pencil marks by cell, in the order they were written
  hinted: Record<string, 1>; // cells that a hint filled
  undo: UndoStep[]; // oldest first
  elapsed: number; // ms played
  mistakes: number;
  hints: number;
  started: number; // ms since the epoch
  done: boolean;
  mode?: "killer";
  cages?: Cage[]; // of a killer game
}

export type Mode = "classic" | "killer";

const MAX_UNDO = 400;

export const modeOf = (game: SudokuGame): Mode =>
  game.mode === "killer" && game.cages ? "killer" : "classic";

export const isSolved = ({ grid, solution }: SudokuGame): boolean =>
  grid.every((digit, cell) => digit === solution[cell]);

/** Makes a new game. `day` is the date of a daily, which is always classic. */
export function newGame(
  engine: Pick<SudokuEngine, "makePuzzle" | "makeKiller">,
  random: () => number,
  difficulty: string,
  mode: Mode,
  day: string | null,
): SudokuGame {
  let made: { puzzle: Grid; solution: Grid; cages?: Cage[] } | null = null;
  // very rarely no killer puzzle is found: the next try then continues with the same `random`
  while (!made) {
    made =
      mode === "killer"
        ? engine.makeKiller(random, difficulty)
        : engine.makePuzzle(random, difficulty);
  }
  const { puzzle, solution, cages } = made;
  return {
    difficulty,
    daily: day,
    puzzle,
    solution,
    grid: puzzle.slice(),
    notes: puzzle.map(() => []),
    hinted: {},
    undo: [],
    elapsed: 0,
    mistakes: 0,
    hints: 0,
    started: Date.now(),
    done: false,
    ...(cages && { mode: "killer", cages }),
  };
}

/** Saves the board for undo. Call it before every change. */
export function remember(game: SudokuGame): void {
  const { grid, notes, hinted, mistakes } = game;
  game.undo.push({
    grid: grid.slice(),
    notes: JSON.stringify(notes),
    hinted: JSON.stringify(hinted),
    mistakes,
  });
  if (game.undo.length > MAX_UNDO) game.undo.shift();
}

/** Undoes the last change; returns false if there is none. A hint is not refunded. */
export function takeBack(game: SudokuGame): boolean {
  const step = game.undo.pop();
  if (!step) return false;
  game.grid = step.grid;
  game.notes = JSON.parse(step.notes);
  game.hinted = JSON.parse(step.hinted);
  game.mistakes = step.mistakes;
  return true;
}

/** Whether a cell has this digit, or none for 0, and no notes. */
export const holds = ({ grid, notes }: SudokuGame, cell: number, digit: number): boolean =>
  grid[cell] === digit && notes[cell].length === 0;

/** Puts a digit into a cell, right or wrong; 0 empties it. */
export function setDigit(game: SudokuGame, cell: number, digit: number): void {
  game.grid[cell] = digit;
  game.notes[cell] = [];
  delete game.hinted[cell];
  if (digit === 0) return;
  if (digit !== game.solution[cell]) game.mistakes++;
  else {
    game.notes = game.notes.map((notes, other) =>
      arePeers(cell, other) ? without(notes, digit) : notes,
    );
  }
}

const without = (notes: number[], digit: number) => notes.filter((note) => note !== digit);

/** Adds a pencil mark to a cell, or removes it. */
export function toggleNote(game: SudokuGame, cell: number, digit: number): void {
  const notes = game.notes[cell];
  game.grid[cell] = 0;
  delete game.hinted[cell];
  game.notes[cell] = notes.includes(digit) ? without(notes, digit) : [...notes, digit];
}

/** Fills an open cell with the correct digit. */
export function fillHint(game: SudokuGame, cell: number): void {
  setDigit(game, cell, game.solution[cell]);
  game.hinted[cell] = 1;
  game.hints++;
}

/** The digits that an empty cell can still take, given its peers and its cage. */
export function possibleDigits(
  engine: Pick<SudokuEngine, "candidates" | "cageMask">,
  { grid, cages = [] }: SudokuGame,
  cell: number,
): number[] {
  const mine = cages.filter(({ cells }) => cells.includes(cell));
  const digits = mine.reduce(
    (left, cage) => left & engine.cageMask(grid, cage),
    engine.candidates(grid, cell),
  );
  return digitsOf(digits);
}

/** The cells that are empty or wrong. */
export const openCells = ({ grid, solution }: SudokuGame): number[] =>
  grid.flatMap((digit, cell) => (digit === solution[cell] ? [] : [cell]));

export const hasNotes = (game: SudokuGame): boolean => game.notes.some((notes) => notes.length > 0);
