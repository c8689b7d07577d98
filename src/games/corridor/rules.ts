import { fieldsOf, isList, isWhole, isWholes, oneOf } from "../../game-kit/rules/checks";
import {
  blockedSet,
  type CorridorState,
  clashes,
  FLAG_KEYS,
  FLAGS,
  type Move,
  N,
  START,
  WALLS,
  type Wall,
} from "./board";
import { isGoal, path, pawnMoves } from "./ways";

const MAX_PLIES = 300; // after this many the game is a draw
export const DRAW = 2;

export function newGame(variant?: unknown): CorridorState {
  const flag = oneOf(FLAG_KEYS, variant, "none");
  return {
    pos: START.slice(),
    walls: [],
    left: [WALLS, WALLS],
    turn: 0,
    winner: -1,
    plies: 0,
    flag,
    flags: FLAGS[flag].slice(),
  };
}

export const clone = (state: CorridorState): CorridorState => ({
  ...state,
  pos: state.pos.slice(),
  walls: state.walls.map(({ o, r, c }) => ({ o, r, c })),
  left: state.left.slice(),
  flags: state.flags.slice(),
});

function isWall(value: unknown): value is Wall {
  const { o, r, c } = fieldsOf(value) ?? {};
  return (o === "h" || o === "v") && isWhole(r, 0, N - 2) && isWhole(c, 0, N - 2);
}

/** Whether the seat to move may place this wall. */
export function wallOk(state: CorridorState, wall: Wall | null): boolean {
  if (!isWall(wall) || state.left[state.turn] === 0 || clashes(state.walls, wall)) return false;
  const closed = blockedSet([...state.walls, wall]);
  return path(state, 0, closed) !== null && path(state, 1, closed) !== null;
}

export function legal(state: CorridorState, move: Move | null): boolean {
  if (state.winner >= 0 || !move) return false;
  if (move.t === "m") return pawnMoves(state, state.turn).includes(move.to);
  return move.t === "w" && wallOk(state, move);
}

/** Plays a move without checking that it is legal. */
export function apply(state: CorridorState, move: Move): void {
  const seat = state.turn;
  if (move.t === "m") {
    state.pos[seat] = move.to;
    if (isGoal(state, seat, move.to)) state.winner = seat;
  } else {
    state.walls.push({ o: move.o, r: move.r, c: move.c });
    state.left[seat]--;
  }
  if (++state.plies >= MAX_PLIES && state.winner < 0) state.winner = DRAW;
  state.turn = 1 - seat;
}

/** Plays a move for the seat to move. Returns false if it is illegal. */
export function play(state: CorridorState, move: Move | null): boolean {
  if (!move || !legal(state, move)) return false;
  apply(state, move);
  return true;
}

/** How many times each seat has moved its pawn: all of its moves that weren't walls. */
export const stepsOf = ({ plies, left }: CorridorState): number[] =>
  left.map((held, seat) => Math.ceil((plies - seat) / 2) - (WALLS - held));

/** Whether a stored state can be resumed. Ignores `flags`, since they follow from `flag`. */
export function valid(saved: unknown): saved is CorridorState {
  const { pos, walls, left, turn, plies, flag } = fieldsOf(saved) ?? {};
  return (
    isWholes(pos, 2, 0, N * N - 1) &&
    pos[0] !== pos[1] &&
    isWholes(left, 2, 0, WALLS) &&
    isWhole(turn, 0, 1) &&
    isWhole(plies, 0) &&
    FLAG_KEYS.some((known) => known === flag) &&
    isList(walls, isWall) &&
    walls.length === 2 * WALLS - left[0] - left[1] &&
    walls.every((wall, i) => !clashes(walls.slice(0, i), wall))
  );
}
