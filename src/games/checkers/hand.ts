import { Tavrin } from "../../core/tavrin";
import type { Move } from "./board";
import type { CheckersEngine } from "./engine";
import type { Pick } from "./picker";
import type { CheckersState } from "./state";

/** The move that a person enters tap by tap. `onRefused`: they tapped a piece of theirs that is stuck. */
export function makeHand(engine: CheckersEngine, onRefused: () => void) {
  let pick: Pick | null = null;

  const movesFrom = (state: CheckersState, square: number) =>
    engine.legalMoves(state).filter(({ from }) => from === square);

  /** Gives the move that the tap completes. */
  function tap(state: CheckersState, square: number): Move | null {
    const next =
      pick && engine.tapPick(movesFrom(state, pick.from), pick, square, state.rules === "tolvar");
    const isBegun = Boolean(pick?.steps.length);
    pick = null;
    if (next && "move" in next) return next.move;
    if (next) {
      pick = next.sel;
      Tavrin.feedback("tap");
    } else if (!isBegun && movesFrom(state, square).length > 0) {
      pick = { from: square, steps: [] };
      Tavrin.haptic("tap");
    } else if (engine.owner(state.board[square]) === state.turn) onRefused();
    return null;
  }

  /** The pieces that can move, or the one that is picked and where it can go. */
  function marks(state: CheckersState) {
    if (!pick) {
      const movable = Array.from(new Set(engine.legalMoves(state).map(({ from }) => from)));
      return { movable, picked: null, targets: [] };
    }
    const { targets } = engine.pickOf(movesFrom(state, pick.from), pick, state.rules === "tolvar");
    return { movable: [], picked: pick.steps[pick.steps.length - 1] ?? pick.from, targets };
  }

  /** Tells whether there was a pick. */
  function drop(): boolean {
    const wasHeld = pick !== null;
    pick = null;
    return wasHeld;
  }

  return { tap, marks, drop };
}
