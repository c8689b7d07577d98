/*
 * Joins the canvas, the arrow-key cursor and the board painter into one view. The caller passes
 * each new picture to show, which keeps it and draws it. A press or the cursor's own tap ends in
 * onTap with a cell number.
 */
import { makeCanvas } from "../../game-kit/boards/canvas";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowStep } from "../../game-kit/input/arrows";
import { readTap, SIDE, stepCursor } from "./layout";
import { type Picture, paintBoard } from "./picture";

interface Shown extends Picture {
  side: number; // the team to move
  mayMove: boolean; // whether it is a person's turn
}

/** The board on the screen. Handles presses and keys. */
export function makeBoardView(label: string, onTap: (cell: number) => void) {
  let shown: Shown | null = null;
  let cursorAt = 0;

  const canvas = makeCanvas({
    prefix: "lu",
    label,
    width: SIDE,
    height: SIDE,
    onTap(point) {
      // Nothing is accepted before the first show or while no person is to move.
      if (!shown?.mayMove) return;
      const cell = readTap(shown.board, point);
      cursor.hide();
      if (cell >= 0) onTap(cell);
    },
    redraw: draw,
  });
  const cursor = makeArrowCursor({
    move(event, wasHidden) {
      // The key press that reveals a hidden cursor doesn't move it too.
      if (shown && !wasHidden) cursorAt = stepCursor(shown.board, cursorAt, arrowStep(event));
    },
    onTap: () => onTap(cursorAt),
    redraw: draw,
  });

  function draw(): void {
    // A redraw may be asked for before there is a picture or a fitted canvas.
    if (!shown || !canvas.isFitted()) return;
    const { mayMove, side } = shown;
    const pen = canvas.begin();
    pen.clearRect(0, 0, SIDE, SIDE);
    paintBoard(pen, {
      ...shown,
      hints: mayMove,
      cursor: mayMove && cursor.isShown() ? { cell: cursorAt, side } : null,
    });
  }

  return {
    root: canvas.box,
    useKey: cursor.useKey,
    show(next: Shown): void {
      shown = next;
      draw();
    },
    /** Puts the cursor on the middle crossing of a new board. */
    reset(crossings: number): void {
      // With 13 crossings this is 6, the middle of 0 to 12.
      cursorAt = Math.floor(crossings / 2);
    },
  };
}
