import { load } from "./bot/board";
import { evaluate } from "./bot/evaluation";
import { countLeaves } from "./bot/moves";
import { makeSearch } from "./bot/search";
import { LEVELS, type ThinkOptions, think } from "./bot/think";
import { current, newLine, popMove, replay, withMove } from "./line";
import { attacked, castlingRook, inCheck, legal, make, perft } from "./moves";
import { moveOf, san, uciOf } from "./notation";
import { colorOf, FILES, fen, material, parse, START, sqIdx, sqName, VALUE } from "./position";
import { insufficient, key, status } from "./status";

/** The referee. Its functions change no argument and keep nothing. */
export function ChessEngineFactory() {
  return {
    START,
    FILES,
    VALUE,
    parse,
    fen,
    legal,
    make,
    inCheck,
    attacked,
    status,
    san,
    key,
    insufficient,
    material,
    perft,
    sqName,
    sqIdx,
    colorOf,
    castlingRook,
    uciOf,
    moveOf,
    newLine,
    current,
    withMove,
    popMove,
    replay,
  };
}

/** The opponent. It has a quicker board of its own, and remembers positions from call to call. */
export function ChessBotFactory() {
  const search = makeSearch();
  const loaded = (text: string) => {
    load(search.board, text);
    return search.board;
  };

  return {
    LEVELS,
    /** Proposes a move, given the game's earlier positions too; null when there is none. */
    think: (text: string, earlier: string[] = [], options: ThinkOptions = {}) =>
      think(search, text, earlier, options),
    perft: (text: string, depth: number) => countLeaves(loaded(text), depth),
    evaluate: (text: string) => evaluate(loaded(text)),
  };
}

export type ChessEngine = ReturnType<typeof ChessEngineFactory>;
