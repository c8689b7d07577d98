import { type Board, type Edges, legalMoves } from "./board";

export interface Ending {
  diff: number; // the mover's boxes less the other's, of those still open
  move: number;
}

const MOST_BITS = 30;
const NO_BOX = -1; // beyond the rim

/**
 * Best play by both from a position with at most `maxEdges` undrawn lines; else null. A set of
 * undrawn lines is a number, and its value follows from those of smaller numbers.
 */
export function endgame(board: Board, edges: Edges, maxEdges: number): Ending | null {
  const left = legalMoves(board, edges);
  if (left.length === 0 || left.length > Math.min(maxEdges, MOST_BITS)) return null;

  const bitsOf = (box: number) =>
    left.reduce(
      (bits, line, i) => (board.boxEdges[box].includes(line) ? bits | (1 << i) : bits),
      0,
    );
  // of each line: the lines that the box on either side of it waits for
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
