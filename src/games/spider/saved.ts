/*
 * Turns unknown saved data into a game that can be played on and undone. The table is checked
 * first, then the shape of each step, and last whether the steps really lead to that table. A
 * missing history counts as empty, and an unusable `undos` as 0.
 */
import { fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { SpiderEngine } from "./engine";
import { COLS, type Completion, type Spider, type Step } from "./position";

/** Reads a saved game; null if it is damaged. */
export function readGame(engine: SpiderEngine, saved: unknown): Spider | null {
  const { hist: stored, undos } = fieldsOf(saved) ?? {};
  const hist = stored ?? [];
  if (!engine.validState(saved) || !isWholes(saved.down, COLS, 0)) return null;
  if (!isList(hist, isStep)) return null;
  const game = engine.clone({ ...saved, hist, undos: isWhole(undos, 0) ? undos : 0 });
  return historyFits(engine, game) ? game : null;
}

/** Undo trusts the history, so undoing all of it and replaying it must lead to this very game. */
function historyFits(engine: SpiderEngine, game: Spider): boolean {
  const replay = engine.clone(game);
  while (replay.hist.length) engine.undo(replay);
  if (!engine.validState(replay)) return false;
  for (const step of game.hist) {
    if (step.t === "deal") engine.dealRow(replay);
    else engine.move(replay, { col: step.from, i: replay.tab[step.from].length - step.n }, step.to);
  }
  // `isStep` ignores `flip`, but the replay works it out anew, and an illegal move adds no step,
  // so either mismatch shows here. The text also depends on the order of keys, so the engine must
  // keep building steps in the order that saved games have.
  return JSON.stringify({ ...replay, undos: game.undos }) === JSON.stringify(game);
}

const isColumn = (value: unknown) => isWhole(value, 0, COLS - 1);

const isCompletion = (value: unknown): value is Completion => isColumn(fieldsOf(value)?.col);

function isStep(value: unknown): value is Step {
  const { t, from, to, n, done } = fieldsOf(value) ?? {};
  if (t === "deal") return isList(done, isCompletion);
  return (
    t === "mv" && isColumn(from) && isColumn(to) && isWhole(n, 1) && (!done || isCompletion(done))
  );
}
