/** How lines and boxes are connected. Horizontal lines come first, then vertical ones, row by row. */
export interface Board {
  R: number; // rows of boxes
  C: number; // columns of boxes
  HC: number; // horizontal lines
  E: number; // all lines
  boxes: number;
  boxEdges: number[][]; // by box: its top, bottom, left and right lines
  edgeBoxes: number[][]; // by line: its two boxes, or one at the board's edge
}

export type Edges = number[]; // by line: 1 if drawn
export type Owners = number[]; // by box: the seat that closed it, or 0

const upTo = (count: number): number[] => Array.from({ length: count }, (_, i) => i);

export function makeBoard(R: number, C: number): Board {
  const HC = (R + 1) * C;
  const E = HC + R * (C + 1);
  const boxEdges = upTo(R * C).map((box) => {
    const left = HC + box + Math.floor(box / C);
    return [box, box + C, left, left + 1];
  });
  const edgeBoxes = upTo(E).map((): number[] => []);
  boxEdges.forEach((lines, box) => {
    for (const line of lines) edgeBoxes[line].push(box);
  });
  return { R, C, HC, E, boxes: R * C, boxEdges, edgeBoxes };
}

/** How many lines of a box are drawn. */
export function sides(board: Board, edges: Edges, box: number): number {
  const lines = board.boxEdges[box];
  return edges[lines[0]] + edges[lines[1]] + edges[lines[2]] + edges[lines[3]];
}

export const legalMoves = (board: Board, edges: Edges): number[] =>
  upTo(board.E).filter((line) => !edges[line]);

/** Draws a line for a seat, which gets the boxes that it closes. Returns how many. */
export function play(
  board: Board,
  edges: Edges,
  owner: Owners,
  line: number,
  seat: number,
): number {
  edges[line] = 1;
  const closed = board.edgeBoxes[line].filter(
    (box) => !owner[box] && sides(board, edges, box) === 4,
  );
  for (const box of closed) owner[box] = seat;
  return closed.length;
}

/** The boxes that one more line would close. */
export const freeBoxes = (board: Board, edges: Edges, owner: Owners): number[] =>
  upTo(board.boxes).filter((box) => !owner[box] && sides(board, edges, box) === 3);

/** The first undrawn line of a box, or -1. */
export const freeEdgeOf = (board: Board, edges: Edges, box: number): number =>
  board.boxEdges[box].find((line) => !edges[line]) ?? -1;

/** The lines that don't give the other seat a box. */
export const safeMoves = (board: Board, edges: Edges): number[] =>
  legalMoves(board, edges).filter((line) =>
    board.edgeBoxes[line].every((box) => sides(board, edges, box) !== 2),
  );
