/** How lines and boxes hang together. Horizontal lines come first, then vertical ones, row by row. */
export interface Board {
  R: number; // rows of boxes
  C: number; // columns of boxes
  HC: number; // horizontal lines
  E: number; // all lines
  boxes: number;
  boxEdges: number[][]; // of each box: top, bottom, left, right
  edgeBoxes: number[][]; // of each line: one box on the rim, else two
}

export type Edges = number[]; // 1 where a line is drawn
export type Owners = number[]; // the seat that closed each box; 0 for nobody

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

/** Draws a line, and gives the seat the boxes that it closes. Tells how many. */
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

/** The boxes that one more line closes. */
export const freeBoxes = (board: Board, edges: Edges, owner: Owners): number[] =>
  upTo(board.boxes).filter((box) => !owner[box] && sides(board, edges, box) === 3);

/** The first undrawn line of a box; -1 for none. */
export const freeEdgeOf = (board: Board, edges: Edges, box: number): number =>
  board.boxEdges[box].find((line) => !edges[line]) ?? -1;

/** The lines that hand no box to the other seat. */
export const safeMoves = (board: Board, edges: Edges): number[] =>
  legalMoves(board, edges).filter((line) =>
    board.edgeBoxes[line].every((box) => sides(board, edges, box) !== 2),
  );
