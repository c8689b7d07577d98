import type { GameContext } from "../../core/game/game-shell";
import { copyOfPrefs } from "../../game-kit/page/choices";
import { isList, isWhole } from "../../game-kit/rules/checks";
import type { Cage } from "./cages";
import { type Mode, modeOf, type SudokuGame, type UndoStep } from "./game";
import { CELLS, type Grid } from "./grid";

export type BothGames = Record<Mode, SudokuGame | null>;

/**
 * A player can have one game of each mode in progress. The classic game, or the day's puzzle on a daily,
 * is saved in the page's own slot. The killer game has a separate slot, which dailies don't touch.
 */
export function makeSaves(ctx: GameContext, day: string | null) {
  const killerSlot = day === null ? ctx.openSlot("killer") : null;

  /** Returns the saved games that can be resumed. */
  function load(): BothGames {
    const classic = readGame(ctx.loadSave()?.s);
    const killer = readGame(killerSlot?.read()?.s);
    return {
      classic: classic && classic.daily === day && modeOf(classic) === "classic" ? classic : null,
      killer: killer && modeOf(killer) === "killer" ? killer : null,
    };
  }

  /** Stores the killer game, and returns what the page's own slot saves. Finished games aren't kept. */
  function keep(games: (SudokuGame | null)[]) {
    const find = (mode: Mode) => games.find((game) => game && !game.done && modeOf(game) === mode);
    const killer = find("killer");
    const classic = find("classic");
    killerSlot?.write(killer ? { s: killer, at: Date.now() } : null);
    return classic ? { s: classic, ...copyOfPrefs(ctx)() } : null;
  }

  return { load, keep };
}

const isDigit = (value: unknown): value is number => isWhole(value, 1, 9);
const isDigitOrNone = (value: unknown): value is number => isWhole(value, 0, 9);
const isCell = (value: unknown): value is number => isWhole(value, 0, CELLS - 1);
const isGrid = (value: unknown): value is Grid =>
  isList(value, isDigitOrNone) && value.length === CELLS;
const isNotes = (value: unknown): value is number[][] =>
  isList(value, (notes): notes is number[] => isList(notes, isDigit)) && value.length === CELLS;
const isCage = (value: unknown): value is Cage => {
  const { cells, sum } = (value ?? {}) as Partial<Cage>;
  return isList(cells, isCell) && isWhole(cells.length, 1, 9) && isWhole(sum, 1, 45);
};

function isUndoStep(value: unknown): value is UndoStep {
  const { grid, notes, hinted, mistakes } = (value ?? {}) as Partial<UndoStep>;
  try {
    const marks: unknown = JSON.parse(String(hinted));
    return (
      isGrid(grid) &&
      isNotes(JSON.parse(String(notes))) &&
      typeof marks === "object" &&
      marks !== null &&
      isWhole(mistakes, 0)
    );
  } catch {
    return false;
  }
}

/** Reads a saved game; null if it is damaged or finished. */
export function readGame(saved: unknown): SudokuGame | null {
  const stored = (saved ?? {}) as Partial<SudokuGame>;
  const { puzzle, solution, grid, notes, hinted, undo, cages } = stored;
  if (stored.done || !isGrid(puzzle) || !isGrid(grid)) return null;
  if (!isGrid(solution) || !solution.every(isDigit)) return null;
  const isKiller = stored.mode === "killer";
  if (isKiller && !isList(cages, isCage)) return null;
  const count = (value: unknown) => (isWhole(value, 0) ? value : 0);
  return {
    difficulty: String(stored.difficulty),
    daily: stored.daily ?? null,
    puzzle,
    solution,
    grid,
    notes: isNotes(notes) ? notes : puzzle.map(() => []),
    hinted: typeof hinted === "object" && hinted !== null ? hinted : {},
    undo: isList(undo, isUndoStep) ? undo : [],
    elapsed: count(stored.elapsed),
    mistakes: count(stored.mistakes),
    hints: count(stored.hints),
    started: count(stored.started),
    done: false,
    ...(isKiller && { mode: "killer", cages }),
  };
}
