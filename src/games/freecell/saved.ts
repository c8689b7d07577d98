import { fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { FreecellEngine } from "./engine";
import type { Freecell, Step } from "./position";

/** Reads a saved game, or returns null if it is damaged. */
export function readGame(engine: FreecellEngine, saved: unknown): Freecell | null {
  const { hist: stored, undos } = fieldsOf(saved) ?? {};
  const hist = stored ?? [];
  if (!engine.validState(saved) || !isList(hist, isStep)) return null;
  const moves = hist.filter(([, , , auto]) => !auto).length;
  const game = engine.clone({ ...saved, hist, moves, undos: isWhole(undos, 0) ? undos : 0 });
  return historyFits(engine, game) ? game : null;
}

/**
 * Whether the history matches the game, since undo relies on it. Takes all moves back and plays
 * them again by the rules, which must lead to the same position.
 */
function historyFits(engine: FreecellEngine, game: Freecell): boolean {
  const replay = engine.clone(game);
  while (engine.userMoves(replay)) engine.undo(replay);
  if (!engine.validState(replay)) return false;
  for (const [from, to, n, auto] of game.hist.slice(replay.hist.length)) {
    engine.move(replay, from, n, to, auto === 1);
  }
  return JSON.stringify({ ...replay, undos: game.undos }) === JSON.stringify(game);
}

const isStep = (value: unknown): value is Step => isWholes(value, 4, 0, 15);
