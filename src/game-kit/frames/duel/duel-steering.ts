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
  /** Whether there is also a person at the top end. */
  forTwo(): boolean;
  /** The axes along which keys move a piece. */
  axes: readonly Axis[];
  /** Called when a finger touches the screen. */
  onTouch(): void;
  /** Called when a steering key is pressed. */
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

  // letters steer the top piece or, if nobody sits there, the bottom one, as arrows do
  function heldDirection(seat: number, axis: Axis): number {
    const arrows = seat === 0 ? keys.axis(...ARROWS[axis]) : 0;
    const letters = seat === (forTwo() ? 1 : 0) ? keys.axis(...LETTERS[axis]) : 0;
    return Math.sign(arrows + letters);
  }

  const led: (Point | null)[] = [null, null]; // the points that keys steer to, by seat

  return {
    /** Makes a seat steer to a point `stride` from its piece, in the direction of the held keys. */
    lead(seat: number, piece: Point, stride: number): void {
      const x = heldDirection(seat, "x");
      const y = heldDirection(seat, "y");
      const isLed = x !== 0 || y !== 0;
      led[seat] = isLed ? { x: piece.x + stride * x, y: piece.y + stride * y } : null;
    },
    /** The point that a seat steers to; null for none. */
    aim: (seat: number): Point | null => led[seat] ?? fingers.at(seat),
    /** Releases all fingers and keys. */
    release(): void {
      fingers.release();
      keys.release();
      led.fill(null);
    },
  };
}
