import { makeTimer } from "../../game-kit/time/timer";
import type { Board, Sown } from "./board";

const STEP_MS = 95;
const LONG_STEP_MS = 55; // for a move of more than `LONG_MOVE` seeds
const LONG_MOVE = 14;
const CAPTURE_MS = 320; // how long the two pits of a capture are shown

/** A move while it is being animated. */
export interface Sowing {
  board: Board; // with the seeds that have fallen so far
  sown: Sown;
  fallen: number;
  isCapturing: boolean; // all have fallen, and the two pits are about to be emptied
}

/** Animates one move at a time, seed by seed. `onStep` is called after each seed and at a capture. */
export function makeSowing(onStep: (sowing: Sowing) => void) {
  const timer = makeTimer();
  let current: (Sowing & { end(): void }) | null = null;

  function step(): void {
    if (!current) return;
    const { board, sown, fallen, isCapturing } = current;
    const isFalling = fallen < sown.path.length;
    if (!isFalling && (sown.capture === 0 || isCapturing)) {
      finish();
      return;
    }
    if (isFalling) {
      board[sown.path[fallen]]++;
      current.fallen++;
    } else current.isCapturing = true;
    onStep(current);
    timer.after(isFalling ? pace(sown) : CAPTURE_MS, step);
  }

  /** Cancels the move. The promise of its end is never resolved. */
  function drop(): void {
    timer.stop();
    current = null;
  }

  /** Skips to the end of the move. */
  function finish(): void {
    const ended = current;
    drop();
    ended?.end();
  }

  return {
    current: (): Sowing | null => current,
    /** Animates a move, starting from the board before it. Resolves when the move has ended. */
    start(before: Board, sown: Sown): Promise<void> {
      const board = before.slice();
      board[sown.pit] = 0;
      timer.after(pace(sown), step);
      return new Promise((end) => {
        current = { board, sown, fallen: 0, isCapturing: false, end };
      });
    },
    drop,
    finish,
  };
}

/** Time from one seed to the next, in ms. */
export const pace = ({ path }: Sown): number => (path.length > LONG_MOVE ? LONG_STEP_MS : STEP_MS);
