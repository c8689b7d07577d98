import { withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import {
  type Board,
  type Edges,
  freeBoxes,
  freeEdgeOf,
  legalMoves,
  type Owners,
  safeMoves,
  sides,
} from "./board";
import { captureCascade, isLoop, openGroups } from "./chains";
import { endgame } from "./endgame";

const EXACT_LINES = 16; // with this many undrawn lines or fewer, the hard bot plays perfectly
const EASY_TAKE_CHANCE = 0.85; // that the easy bot notices a free box

const withLine = (edges: Edges, line: number): Edges => edges.map((is, i) => (i === line ? 1 : is));

/** The line with the highest value; the first one in a tie. */
function bestOf(lines: number[], rate: (line: number) => number): number {
  const values = lines.map(rate);
  return lines[values.indexOf(Math.max(...values))];
}

/** The line that closes no box and leaves the rest of a run to the other seat, or -1. */
const doubleCross = (board: Board, edges: Edges, run: number[]): number =>
  run
    .flatMap((box) => board.boxEdges[box])
    .find(
      (line) =>
        !edges[line] && board.edgeBoxes[line].every((box) => sides(board, edges, box) !== 3),
    ) ?? -1;

/** The line that gives away the fewest boxes. Loops are opened last. */
function openShortest(board: Board, edges: Edges, owner: Owners): number {
  const loopLines = openGroups(board, edges, owner)
    .filter((group) => isLoop(board, edges, group))
    .flatMap((group) => group.flatMap((box) => board.boxEdges[box]));
  const cost = (line: number) =>
    captureCascade(board, withLine(edges, line), owner).length + (loopLines.includes(line) ? 2 : 0);
  return bestOf(legalMoves(board, edges), (line) => -cost(line));
}

/**
 * The line that gives the end of a run to the other seat, so that it must open the next group; -1
 * if it is better to keep taking boxes.
 */
function handOver(board: Board, edges: Edges, owner: Owners): number {
  const run = captureCascade(board, edges, owner);
  const keepBack = isLoop(board, edges, run) ? 4 : 2;
  const isDue =
    run.length >= 2 && run.length <= keepBack && openGroups(board, edges, owner).length > 0;
  return isDue ? doubleCross(board, edges, run) : -1;
}

/** Rates a position for the seat that has just drawn a safe line. */
function parity(board: Board, edges: Edges, owner: Owners): number {
  const groups = openGroups(board, edges, owner);
  const chains = groups.filter((group) => !isLoop(board, edges, group));
  const long = chains.filter((chain) => chain.length >= 3).length;
  const isEven = safeMoves(board, edges).length % 2 === 0;
  return (isEven ? 3 : 0) + (long % 2) * 1.5 - 0.3 * (groups.length - chains.length);
}

/** The bot's line, or -1 if the board is full. */
export function aiMove(
  board: Board,
  edges: Edges,
  owner: Owners,
  level: Level,
  random: () => number = Math.random,
): number {
  const legal = legalMoves(board, edges);
  if (legal.length === 0) return -1;
  const { pick } = withDraws(random);
  const free = freeBoxes(board, edges, owner);
  const taking = free.length > 0 ? freeEdgeOf(board, edges, free[0]) : -1;
  if (level === "easy") return taking >= 0 && random() < EASY_TAKE_CHANCE ? taking : pick(legal);

  const isHard = level !== "medium";
  const ending = isHard && endgame(board, edges, EXACT_LINES);
  if (ending) return ending.move;
  if (taking >= 0) {
    const crossing = isHard ? handOver(board, edges, owner) : -1;
    return crossing >= 0 ? crossing : taking;
  }
  const safe = safeMoves(board, edges);
  if (safe.length === 0) return openShortest(board, edges, owner);
  if (!isHard) return pick(safe);
  return bestOf(safe, (line) => parity(board, withLine(edges, line), owner) + random() * 0.05);
}
