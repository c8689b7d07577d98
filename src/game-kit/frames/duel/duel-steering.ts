import type { BoardCanvas, Point } from "../../boards/canvas";
import { trackFingers } from "../../input/fingers";
import { trackKeys } from "../../input/held-keys";

export type Axis = "x" | "y";
type Pair = [back: string, forth: string];
const ARROWS: Record<Axis, Pair> = {
  x: ["ArrowLeft", "ArrowRight"],
  y: ["ArrowUp", "ArrowDown"],
};
const LETTERS: Record<Axis, Pair> = { x: ["a", "d"], y: ["w", "s"] };

export interface DuelSteeringOptions {
  area: HTMLElement;
  board: BoardCanvas;
  /** Whether a person sits at the top end too. */
  forTwo(): boolean;
  /** Along which keys move a piece. */
  axes: readonly Axis[];
  /** A finger came down. */
  onTouch(): void;
  /** A key that steers went down. */
  onSteer(): void;
}

/** The fingers, the mouse and the keys of the people at the two ends of a board. */
export function makeDuelSteering(options: DuelSteeringOptions) {
  const { area, board, forTwo, axes, onTouch, onSteer } = options;
  const fingers = trackFingers({
    area,
    pointAt: board.pointAt,
    seatAt: ({ y }) => (forTwo() && y < board.height / 2 ? 1 : 0),
    hovers: () => !forTwo(),
    onDown: onTouch,
  });
  const names = axes.flatMap((axis) => [...ARROWS[axis], ...LETTERS[axis]]);
  const keys = trackKeys(names, () => {
    fingers.rest();
    onSteer();
  });

  // the letters are the top end's, or the bottom end's too where nobody sits at the top
  function heldWay(seat: number, axis: Axis): number {
    const arrows = seat === 0 ? keys.axis(...ARROWS[axis]) : 0;
    const letters = seat === (forTwo() ? 1 : 0) ? keys.axis(...LETTERS[axis]) : 0;
    return Math.sign(arrows + letters);
  }

  const led: (Point | null)[] = [null, null]; // where keys lead the pieces

  return {
    /** Leads a seat's piece on by `stride`, the ways of the keys that are held. */
    lead(seat: number, piece: Point, stride: number): void {
      const x = heldWay(seat, "x");
      const y = heldWay(seat, "y");
      const isLed = x !== 0 || y !== 0;
      led[seat] = isLed ? { x: piece.x + stride * x, y: piece.y + stride * y } : null;
    },
    /** The point that a seat makes for; null for none. */
    aim: (seat: number): Point | null => led[seat] ?? fingers.at(seat),
    /** Lets go of everything. */
    release(): void {
      fingers.release();
      keys.release();
      led.fill(null);
    },
  };
}
