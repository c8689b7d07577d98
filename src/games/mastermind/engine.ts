import { isList, isWhole } from "../../game-kit/rules/checks";

export type LevelId = "easy" | "normal" | "hard";

export interface Level {
  pegs: number; // slots in a row
  colors: number;
  repeats: boolean; // whether the secret code may use a colour twice; a guess always may
  rows: number; // guesses allowed
}

/** A colour for each slot. */
export type Code = number[];

export interface Pins {
  b: number; // right colours in the right slot
  w: number; // right colours in another slot
}

export interface GuessRow extends Pins {
  g: Code;
}

export interface CodeGame {
  level: LevelId;
  secret: Code;
  rows: GuessRow[];
  cur: number[]; // the row being composed; -1 is an empty slot
  done: boolean;
  won: boolean;
}

export function CodebreakerEngineFactory() {
  const LEVELS: Record<LevelId, Level> = {
    easy: { pegs: 4, colors: 6, repeats: false, rows: 10 },
    normal: { pegs: 4, colors: 6, repeats: true, rows: 10 },
    hard: { pegs: 5, colors: 8, repeats: true, rows: 10 },
  };
  const LEVEL_IDS: LevelId[] = ["easy", "normal", "hard"];

  const levelOf = (id: unknown): Level | null =>
    LEVEL_IDS.includes(id as LevelId) ? LEVELS[id as LevelId] : null;

  /** Calls `random` once for each slot, from first to last. */
  function makeSecret(random: () => number, id: LevelId): Code {
    const { pegs, colors, repeats } = LEVELS[id];
    if (repeats) return Array.from({ length: pegs }, () => Math.floor(random() * colors));
    const pool = Array.from({ length: colors }, (_, color) => color);
    for (let i = 0; i < pegs; i++) {
      const j = i + Math.floor(random() * (colors - i));
      [pool[i], pool[j]] = [pool[j], pool[i]];
    }
    return pool.slice(0, pegs);
  }

  /** The code whose slots are the digits of `n` in base `colors`. */
  const codeAt = ({ pegs, colors }: Level, n: number): Code =>
    Array.from({ length: pegs }, (_, i) => Math.floor(n / colors ** (pegs - 1 - i)) % colors);

  function feedback(secret: Code, guess: Code): Pins {
    const b = secret.filter((color, i) => color === guess[i]).length;
    const unmatched = guess.slice();
    for (const color of secret) {
      const at = unmatched.indexOf(color);
      if (at >= 0) unmatched.splice(at, 1);
    }
    return { b, w: guess.length - unmatched.length - b };
  }

  const isRow = (level: Level, row: unknown, least: number): row is number[] =>
    isList(row, (color): color is number => isWhole(color, least, level.colors - 1)) &&
    row.length === level.pegs;

  const validCode = (level: Level, code: unknown, forSecret: boolean): code is Code =>
    isRow(level, code, 0) && (!forSecret || level.repeats || new Set(code).size === code.length);

  const emptyRow = (level: Level): number[] => new Array(level.pegs).fill(-1);

  const newState = (level: LevelId, secret: Code): CodeGame => ({
    level,
    secret: secret.slice(),
    rows: [],
    cur: emptyRow(LEVELS[level]),
    done: false,
    won: false,
  });

  /** Scores a guess; null if it is refused. */
  function submit(game: CodeGame, guess: Code): GuessRow | null {
    const level = levelOf(game.level);
    if (!level || game.done || !validCode(level, guess, false)) return null;
    const row = { g: guess.slice(), ...feedback(game.secret, guess) };
    game.rows.push(row);
    game.cur = emptyRow(level);
    game.won = row.b === level.pegs;
    game.done = game.won || game.rows.length >= level.rows;
    return row;
  }

  /** Whether all rows would have the same pins if this were the secret code. */
  const consistent = (code: Code, rows: GuessRow[]): boolean =>
    rows.every((row) => {
      const { b, w } = feedback(code, row.g);
      return b === row.b && w === row.w;
    });

  /** Whether a stored game is valid and not over yet. */
  function validState(saved: unknown): saved is Omit<CodeGame, "done" | "won"> {
    const { level: id, secret, rows, cur } = (saved ?? {}) as Record<string, unknown>;
    const level = levelOf(id);
    if (!level || !validCode(level, secret, true) || !isRow(level, cur, -1)) return false;
    const isMiss = (row: unknown): row is GuessRow => {
      const { g, b } = (row ?? {}) as Record<string, unknown>;
      return validCode(level, g, false) && b !== level.pegs;
    };
    return isList(rows, isMiss) && rows.length < level.rows && consistent(secret, rows);
  }

  /**
   * Plays a game by always guessing the first code that fits all answers so far. Returns the guesses;
   * null if no code fits.
   */
  function solve(id: LevelId, secret: Code, maxGuesses?: number): Code[] | null {
    const level = LEVELS[id];
    const rows: GuessRow[] = [];
    for (let n = 0; n < level.colors ** level.pegs; n++) {
      const g = codeAt(level, n);
      if (!validCode(level, g, true) || !consistent(g, rows)) continue;
      const pins = feedback(secret, g);
      rows.push({ g, ...pins });
      if (pins.b === level.pegs || rows.length >= (maxGuesses || 50)) return rows.map(({ g }) => g);
    }
    return null;
  }

  return {
    LEVELS,
    LEVEL_IDS,
    makeSecret,
    codeAt,
    feedback,
    validCode,
    emptyRow,
    newState,
    submit,
    validState,
    consistent,
    solve,
  };
}
