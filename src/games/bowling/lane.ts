// Lengths are in lane widths: x from the middle to the bowler's right, y from the foul line.
export const BALL_R = 0.1;
export const PIN_R = 0.057;
export const HEAD = 17; // y of the head pin
export const PIT = HEAD + 1.25; // y where the pit begins
export const EDGE = 0.5; // x of the wood's edge, where the gutter begins
export const WALL = 0.72; // x of the walls beside the pins

/** The spots of pins 1 to 10. */
export const PINS: [x: number, y: number][] = [0, 1, 2, 3].flatMap((row) =>
  Array.from({ length: row + 1 }, (_, i): [number, number] => [
    (i - row / 2) * 0.286,
    HEAD + 0.247 * row,
  ]),
);

/** Returns how much a spinning ball curves at `y`, from 0 to 1: the front of the lane is oiled. */
export const grip = (y: number): number => Math.min(1, Math.max(0, (y - 9) / 4));

export interface Throw {
  x: number; // on the foul line
  angle: number; // radians from straight ahead, to the right
  speed: number; // lane widths per second
  spin: number; // -1 to 1; positive values curve to the left
}
