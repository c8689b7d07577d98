// Lengths are in lane widths: x from the middle to the bowler's right, y from the foul line on.
export const BALL_R = 0.1;
export const PIN_R = 0.057;
export const HEAD = 17; // where the head pin stands
export const PIT = HEAD + 1.25;
export const EDGE = 0.5; // of the wood
export const WALL = 0.72; // the plates beside the pins

/** The spots of pins 1 to 10. */
export const PINS: [x: number, y: number][] = [0, 1, 2, 3].flatMap((row) =>
  Array.from({ length: row + 1 }, (_, i): [number, number] => [
    (i - row / 2) * 0.286,
    HEAD + 0.247 * row,
  ]),
);

/** How much a spinning ball bends there: the front of the lane is oiled. */
export const grip = (y: number): number => Math.min(1, Math.max(0, (y - 9) / 4));

export interface Throw {
  x: number; // on the foul line
  angle: number; // radians from straight ahead, to the right
  speed: number;
  spin: number; // -1 to 1; more than 0 bends to the left
}
