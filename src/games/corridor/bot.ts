import { withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { blockedSet, type CorridorState, type Move, N, rc, type Wall } from "./board";
import { apply, clone, wallOk } from "./rules";
import { dist, isGoal, path, pawnMoves } from "./ways";

const WIN = 1000;
const NEAR_STEPS = 6; // walls are considered only across this many steps of the opponent's path
const TOLERANCE = 1e-9;

/** Rates a position from a seat's point of view. */
export function score(state: CorridorState, seat: number): number {
  const other = 1 - seat;
  if (state.winner === seat) return WIN;
  if (state.winner === other) return -WIN;
  const closed = blockedSet(state.walls);
  const lead = dist(state, other, closed) - dist(state, seat, closed);
  return 10 * lead + 3 * (state.left[seat] - state.left[other]) + (state.turn === seat ? 5 : 0);
}

/** The two walls that would close the passage between two cells. They may be off the board. */
function wallsBetween(one: number, other: number): Wall[] {
  const [r, c] = rc(Math.min(one, other));
  const o = Math.abs(one - other) === N ? "h" : "v";
  return [o === "h" ? { o, r, c: c - 1 } : { o, r: r - 1, c }, { o, r, c }];
}

function wallsOnPath(state: CorridorState): Wall[] {
  const way = path(state, 1 - state.turn) ?? [];
  const walls = way.slice(1, NEAR_STEPS + 1).flatMap((cell, i) => wallsBetween(way[i], cell));
  const firstOf = (wall: Wall) =>
    walls.find(({ o, r, c }) => o === wall.o && r === wall.r && c === wall.c);
  return walls.filter((wall) => firstOf(wall) === wall && wallOk(state, wall));
}

/** The moves that the bot considers: its pawn's moves, then walls across the opponent's path. */
export const candidates = (state: CorridorState): Move[] => [
  ...pawnMoves(state, state.turn).map((to): Move => ({ t: "m", to })),
  ...wallsOnPath(state).map((wall): Move => ({ t: "w", ...wall })),
];

function after(state: CorridorState, move: Move): CorridorState {
  const next = clone(state);
  apply(next, move);
  return next;
}

/** Mostly follows the shortest path, but sometimes places a wall or takes a random step. */
function wander(state: CorridorState, moves: Move[], random: () => number): Move | null {
  const { pick } = withDraws(random);
  const next = path(state, state.turn)?.[1];
  const walk = moves.find((move) => move.t === "m" && move.to === next);
  const walls = moves.filter(({ t }) => t === "w");
  const steps = moves.filter(({ t }) => t === "m");
  const mood = random();
  if (walls.length > 0 && mood < 0.18) return pick(walls);
  if (walk && mood < 0.85) return walk;
  return pick(walk ? [...steps, walk] : steps) ?? null;
}

/** Rates a position for a seat after the opponent's best reply. */
function afterReply(state: CorridorState, seat: number): number {
  const replies = state.winner < 0 ? candidates(state) : [];
  if (replies.length === 0) return score(state, seat);
  return Math.min(...replies.map((reply) => score(after(state, reply), seat)));
}

export function think(state: CorridorState, level: Level, random: () => number): Move | null {
  const seat = state.turn;
  const moves = candidates(state);
  if (moves.length === 0) return null;
  const winning = moves.find((move) => move.t === "m" && isGoal(state, seat, move.to));
  if (winning) return winning;
  if (level === "easy") return wander(state, moves, random);

  const values = moves.map((move) => {
    const next = after(state, move);
    return level === "hard" ? afterReply(next, seat) : score(next, seat) + 6 * random();
  });
  const best = Math.max(...values);
  return withDraws(random).pick(moves.filter((_, i) => values[i] >= best - TOLERANCE));
}
