import { type Board, type Edges, legalMoves } from "./board";

export interface Ending {
  diff: number; // of the open boxes, how many more the seat to move will get than the other
  move: number;
}

const MAX_BITS = 30;
const NO_BOX = -1; // off the board

/**
 * The result of perfect play by both seats, or null if more than `maxEdges` lines are undrawn. Each
 * set of undrawn lines is stored as the bits of a number, so its value follows from the values of
 * smaller numbers.
 */
export function endgame(board: Board, edges: Edges, maxEdges: number): Ending | null {
  const left = legalMoves(board, edges);
  if (left.length === 0 || left.length > Math.min(maxEdges, MAX_BITS)) return null;

  const bitsOf = (box: number) =>
    left.reduce(
      (bits, line, i) => (board.boxEdges[box].includes(line) ? bits | (1 << i) : bits),
      0,
    );
  // by line: the undrawn lines of the box on each side of it
  const [near, far] = [0, 1].map((side) =>
    Int32Array.from(left, (line) => {
      const boxes = board.edgeBoxes[line];
      return side < boxes.length ? bitsOf(boxes[side]) : NO_BOX;
    }),
  );
  const values = new Int8Array(2 ** left.length);
  let move = -1;
  for (let set = 1; set < values.length; set++) {
    let best = -board.boxes - 1;
    for (let untried = set; untried; untried &= untried - 1) {
      const bit = untried & -untried;
      const i = 31 - Math.clz32(bit);
      const rest = set ^ bit;
      const closed = (near[i] & rest ? 0 : 1) + (far[i] === NO_BOX || far[i] & rest ? 0 : 1);
      const value = closed ? closed + values[rest] : -values[rest];
      if (value <= best) continue;
      best = value;
      move = i;
    }
    values[set] = best;
  }
  return { diff: values[values.length - 1], move: left[move] };
}
