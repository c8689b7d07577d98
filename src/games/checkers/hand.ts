import { Tavrin } from "../../core/tavrin";
import type { Move } from "./board";
import type { CheckersEngine } from "./engine";
import type { Pick } from "./picker";
import type { CheckersState } from "./state";

/**
 * Collects the move that a person enters tap by tap. `onRefused` is called when they tap one of
 * their pieces that can't be picked, or any of them in the middle of a move.
 */
export function makeHand(engine: CheckersEngine, onRefused: () => void) {
  let pick: Pick | null = null;

  const movesFrom = (state: CheckersState, square: number) =>
    engine.legalMoves(state).filter(({ from }) => from === square);

  /** Handles a tap; returns the move if the tap completes it. */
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

  /** Returns the pieces that can move, or the picked piece and where it can go. */
  function marks(state: CheckersState) {
    if (!pick) {
      const movable = Array.from(new Set(engine.legalMoves(state).map(({ from }) => from)));
      return { movable, picked: null, targets: [] };
    }
    const { targets } = engine.pickOf(movesFrom(state, pick.from), pick, state.rules === "tolvar");
    return { movable: [], picked: pick.steps[pick.steps.length - 1] ?? pick.from, targets };
  }

  /** Cancels the pick; returns whether there was one. */
  function drop(): boolean {
    const wasPicked = pick !== null;
    pick = null;
    return wasPicked;
  }

  return { tap, marks, drop };
}
