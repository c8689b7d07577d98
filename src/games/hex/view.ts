/*
 * Shows a hex position on a canvas and turns taps and arrow keys into cell numbers for the caller.
 * A position comes in through show and is kept, so a later redraw of the canvas or the cursor can
 * paint it again without the caller. Canvas and cursor share one draw, which paints nothing until
 * there is a position and the canvas is fitted.
 */
import { makeCanvas } from "../../game-kit/boards/canvas";
import { makeArrowCursor } from "../../game-kit/input/arrow-cursor";
import { arrowStep } from "../../game-kit/input/arrows";
import { at, FAR, type HexState } from "./board";
import { geo, neighbourToward, readTap } from "./layout";
import { paintBoard } from "./picture";

const CENTRE = at(FAR / 2, FAR / 2);

interface Shown {
  state: HexState;
  chain: number[]; // the winning stones
  mayMove: boolean; // whether a person may move now
}

/** The board on the screen, in landscape or portrait to suit its box. Handles presses and keys. */
export function makeBoardView(label: string, onTap: (cell: number) => void) {
  let shown: Shown | null = null;
  let cursorAt = CENTRE;

  const canvas = makeCanvas({
    prefix: "hx",
    label,
    onTap(point) {
      // Taps before the first show are dropped too, as shown is still null.
      if (!shown?.mayMove) return;
      const cell = readTap(geo(canvas), point);
      cursor.hide();
      if (cell >= 0) onTap(cell);
    },
    // Keeps both sides above zero: 0 by 0 becomes 1 by 1, and 300 by 0 becomes 300 by 300.
    shape: ({ width, height }) => ({ width: width || 1, height: height || width || 1 }),
    redraw: draw,
  });
  const cursor = makeArrowCursor({
    move(event, wasHidden) {
      // The key that brings back a hidden cursor leaves it on its cell; later ones step it.
      if (!wasHidden) cursorAt = neighbourToward(geo(canvas), cursorAt, arrowStep(event));
    },
    onTap: () => onTap(cursorAt),
    redraw: draw,
  });

  function draw(): void {
    if (!shown || !canvas.isFitted()) return;
    const { state, chain, mayMove } = shown;
    const pen = canvas.begin();
    pen.clearRect(0, 0, canvas.width, canvas.height);
    paintBoard(pen, geo(canvas), {
      cells: state.cells,
      chain,
      last: state.last,
      cursor: mayMove && cursor.isShown() ? { cell: cursorAt, side: state.turn } : null,
    });
  }

  return {
    root: canvas.box,
    useKey: cursor.useKey,
    show(next: Shown): void {
      shown = next;
      draw();
    },
    // Doesn't redraw, so the centred cursor appears with the next draw.
    reset(): void {
      cursorAt = CENTRE;
    },
  };
}
