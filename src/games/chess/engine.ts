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

/** The rules of chess. All functions are pure. */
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

/** The bot. It has its own, faster board, and caches positions between calls. */
export function ChessBotFactory() {
  const search = makeSearch();
  const loaded = (text: string) => {
    load(search.board, text);
    return search.board;
  };

  return {
    LEVELS,
    /** Proposes a move; null if there is none. `earlier` has the game's previous positions. */
    think: (text: string, earlier: string[] = [], options: ThinkOptions = {}) =>
      think(search, text, earlier, options),
    perft: (text: string, depth: number) => countLeaves(loaded(text), depth),
    evaluate: (text: string) => evaluate(loaded(text)),
  };
}

export type ChessEngine = ReturnType<typeof ChessEngineFactory>;
