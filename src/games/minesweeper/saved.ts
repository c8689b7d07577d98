import type { Options } from "../../game-kit/page/choices";
import { isWhole, isWholes } from "../../game-kit/rules/checks";
import type { BoardSize, MinesGame } from "./game";

/** The player's choices, as they are stored. */
export interface Prefs {
  size: string; // for new boards: a key of `SIZES`, or "custom"
  custom: BoardSize;
}

// The limits of a custom board.
export const ROWS = [5, 24] as const;
export const COLS = [5, 30] as const;
export const MIN_MINES = 3;
/** The first opening takes up to nine cells without mines. One more leaves something to play for. */
export const maxMines = (rows: number, cols: number): number => rows * cols - 10;

const isSize = (value: unknown): value is BoardSize => {
  const { rows, cols, mines } = (value ?? {}) as Partial<BoardSize>;
  return (
    isWhole(rows, ...ROWS) &&
    isWhole(cols, ...COLS) &&
    isWhole(mines, MIN_MINES, maxMines(rows, cols))
  );
};

export const PREFS: Options<Prefs> = {
  size: (stored) => String(stored || "small"),
  custom: readCustom,
};

export function readCustom(stored: unknown): BoardSize {
  return isSize(stored) ? stored : { rows: 12, cols: 12, mines: 24 };
}

/** A game as it is stored. The added fields belong to the stored form, but aren't read here. */
export const storedGame = (game: MinesGame) => ({
  ...game,
  seed: null,
  nbRows: game.spec.rows,
  nbCols: game.spec.cols,
  ...(game.daily === null && { pendingRng: null }),
});

/** Reads a saved game; null if it can't be resumed. */
export function readGame(saved: unknown): MinesGame | null {
  const stored = (saved ?? {}) as Partial<MinesGame>;
  const { spec, mine, num, revealed, flagged } = stored;
  if (stored.started !== true || stored.done || !isSize(spec)) return null;

  const cells = spec.rows * spec.cols;
  if (!isWholes(mine, cells, 0, 1) || !isWholes(num, cells, 0, 9)) return null;
  if (!isWholes(revealed, cells, 0, 1) || !isWholes(flagged, cells, 0, 1)) return null;

  const count = (value: unknown) => (isWhole(value, 0) ? value : 0);
  return {
    sizeKey: String(stored.sizeKey),
    spec,
    daily: stored.daily ?? null,
    started: true,
    done: false,
    won: false,
    elapsed: count(stored.elapsed),
    flags: flagged.filter(Boolean).length,
    hints: count(stored.hints),
    noGuess: stored.noGuess === true,
    mine,
    num,
    revealed,
    flagged,
    startedAt: count(stored.startedAt),
  };
}
