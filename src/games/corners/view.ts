import { makeCanvas } from "../../game-kit/boards/canvas";
import { followDrags } from "../../game-kit/input/drag";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { cellUnder, onBoard, type Picture, paintBoard, WIDTH } from "./picture";
import type { Cell } from "./pieces";

/** How far a pointer may move and still count as a tap, in CSS pixels. */
export const TAP_SLACK = 8;
/** How many squares above the finger the dragged ghost is, so that the finger doesn't hide it. */
const FINGER_LIFT = 1.6;

export interface BoardListener {
  mayMove(): boolean;
  onTap(square: Cell): void;
  /** The square may be off the board. */
  onDrag(square: Cell): void;
}

/** Shows the board, and tells taps from drags. */
export function makeBoardView(label: string, { mayMove, onTap, onDrag }: BoardListener) {
  let shown: Picture | null = null;

  const canvas = makeCanvas({
    prefix: "cn",
    label,
    width: WIDTH,
    height: WIDTH,
    redraw: paint,
  });
  canvas.canvas.toggleAttribute("data-once", true); // a double tap would place the piece
  const draw = makeDrawLoop(paint);

  /** The square at a point in the window, or null if it is off the board. */
  function squareAt(point: { clientX: number; clientY: number }): Cell | null {
    const square = cellUnder(canvas.pointAt(point));
    return onBoard(square) ? square : null;
  }

  followDrags(canvas.canvas, (down) => {
    if (!mayMove()) return null;
    const lift = down.pointerType === "touch" ? FINGER_LIFT : 0;
    let isDrag = false;
    return {
      move(event) {
        isDrag ||=
          Math.hypot(event.clientX - down.clientX, event.clientY - down.clientY) >= TAP_SLACK;
        if (isDrag && mayMove()) onDrag(cellUnder(canvas.pointAt(event), lift));
      },
      end(event) {
        const square = squareAt(event);
        if (event.type === "pointerup" && !isDrag && square && mayMove()) onTap(square);
      },
    };
  });

  /** Returns false because there is no animation to continue. */
  function paint(): false {
    if (!shown || !canvas.isFitted()) return false;
    const pen = canvas.begin();
    pen.clearRect(0, 0, WIDTH, WIDTH);
    paintBoard(pen, shown);
    return false;
  }

  return {
    root: canvas.box,
    squareAt,
    show(picture: Picture): void {
      shown = picture;
      draw();
    },
  };
}
