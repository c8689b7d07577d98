/*
 * Shows the board on a canvas and turns taps and arrow keys into cell numbers for `onTap`. `show`
 * and `reset` replace the state to draw, while `animate` sets a motion that takes precedence over
 * it until the last wave is done. `paint` draws one frame and tells the draw loop whether another
 * is needed.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowTarget } from "../../game-kit/input/arrows";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { type Board, type ChainState, newGame, type Wave } from "./board";
import { CELL, hasCritical, paintBoard, sizeOf } from "./picture";
import { makeWaves } from "./waves";

/** The board on the screen. `onTap` handles taps and keys; it returns whether an orb was added. */
export function makeBoardView(label: string, onTap: (cell: number) => boolean) {
  // A one-cell board stands in until the first `reset`, so that the canvas can ask for a shape at
  // any time.
  let shown = { state: newGame(1, 1, 2), last: -1, mayMove: false };
  let motion: ReturnType<typeof makeWaves> | null = null;
  let cursorAt = 0;

  const canvas = makeCanvas({
    prefix: "cr",
    label,
    onTap({ x, y }) {
      if (!shown.mayMove) return;
      cursor.hide();
      const { cols, rows } = shown.state;
      // A tap right on the far edge would give a column equal to `cols`; clamping keeps it in the
      // last one.
      const column = Tavrin.clamp(Math.floor(x / CELL), 0, cols - 1);
      const row = Tavrin.clamp(Math.floor(y / CELL), 0, rows - 1);
      if (!onTap(row * cols + column)) Tavrin.ui.shake(canvas.canvas);
    },
    shape: () => sizeOf(shown.state),
    // Paints at once and starts the loop only if something still moves. `draw` is declared further
    // down, so this must not run while the canvas is being made.
    redraw: () => paint(performance.now()) && draw(),
  });
  const draw = makeDrawLoop(paint);
  const cursor = makeArrowCursor({
    move(event) {
      cursorAt = arrowTarget(event, cursorAt, shown.state.cols, { height: shown.state.rows });
    },
    onTap: () => onTap(cursorAt),
    redraw: draw,
  });

  /** Returns whether anything is still moving. */
  function paint(now: number): boolean {
    // Without a fitted canvas there is nothing to draw on, and false lets the loop stop.
    if (!canvas.isFitted()) return false;
    const { state, last, mayMove } = shown;
    const canTremble = !Tavrin.ui.reduceMotion();
    const picture = motion?.pictureAt(now) ?? {
      board: state,
      turn: state.turn,
      last,
      cursor: mayMove && cursor.isShown() ? cursorAt : -1,
    };
    const pen = canvas.begin();
    pen.clearRect(0, 0, canvas.width, canvas.height);
    paintBoard(pen, canTremble ? { ...picture, now } : picture);
    // Trembling cells keep the loop running even without a motion, unless the user asked for
    // reduced motion.
    return motion !== null || (canTremble && hasCritical(state));
  }

  /** Animates the bursts of a move on `cell`; resolves after the last one. */
  function animate(before: ChainState, cell: number, waves: Wave[]): Promise<void> {
    // The spread alone would share both lists with `before`, which the undo history also holds, so
    // they are copied before the new orb is added.
    const first: Board = { ...before, owner: before.owner.slice(), orbs: before.orbs.slice() };
    first.owner[cell] = before.turn;
    first.orbs[cell]++;
    return new Promise((resolve) => {
      motion = makeWaves(first, waves, before.turn, () => {
        // Cleared before resolving, so that whoever waits for the promise finds no mover and gets
        // the resting board.
        motion = null;
        resolve();
      });
    });
  }

  return {
    root: canvas.box,
    useKey: cursor.useKey,
    animate,
    /** Returns the colour whose move is being animated. */
    mover: (): number | undefined => motion?.turn,
    show(next: typeof shown): void {
      shown = next;
      draw();
    },
    reset(state: ChainState): void {
      shown = { state, last: -1, mayMove: false };
      motion = null;
      // The cursor starts in the middle: on 6 by 9 cells that is 4 * 6 + 3 = 27.
      cursorAt = Math.floor(state.rows / 2) * state.cols + Math.floor(state.cols / 2);
      // Must follow the change of `shown`, from which the canvas takes its shape.
      canvas.reshape();
    },
  };
}
