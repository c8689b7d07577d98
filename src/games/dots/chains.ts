import { type Board, type Edges, freeEdgeOf, type Owners, play, sides } from "./board";

/** Groups of boxes with at most two sides that are connected across undrawn lines. */
export function openGroups(board: Board, edges: Edges, owner: Owners): number[][] {
  const isLeft = owner.map((seat, box) => !seat && sides(board, edges, box) <= 2);
  const groups: number[][] = [];

  function join(group: number[], box: number): void {
    if (!isLeft[box]) return;
    isLeft[box] = false;
    group.push(box);
    for (const line of board.boxEdges[box]) {
      if (!edges[line]) for (const next of board.edgeBoxes[line]) join(group, next);
    }
  }

  for (let box = 0; box < board.boxes; box++) {
    if (!isLeft[box]) continue;
    const group: number[] = [];
    join(group, box);
    groups.push(group);
  }
  return groups;
}

/** Whether a group has at least four boxes and no undrawn line that leads out of it. */
export function isLoop(board: Board, edges: Edges, group: number[]): boolean {
  const staysInside = (line: number) =>
    board.edgeBoxes[line].length === 2 && board.edgeBoxes[line].every((box) => group.includes(box));
  return (
    group.length >= 4 &&
    group.every((box) => board.boxEdges[box].every((line) => edges[line] || staysInside(line)))
  );
}

/** The boxes that the seat to move can take one after another, in that order. */
export function captureCascade(board: Board, edges: Edges, owner: Owners): number[] {
  const drawn = edges.slice();
  const owned = owner.slice();
  const taken: number[] = [];
  const firstFree = () => owned.findIndex((seat, box) => !seat && sides(board, drawn, box) === 3);
  for (let box = firstFree(); box >= 0; box = firstFree()) {
    const line = freeEdgeOf(board, drawn, box);
    play(board, drawn, owned, line, 1);
    taken.push(...board.edgeBoxes[line].filter((beside) => owned[beside]));
  }
  return taken;
}
