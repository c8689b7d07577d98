import { fieldsOf, isWholes } from "../../game-kit/rules/checks";
import { type CornersState, hasMove, lay, legal, type Placement } from "./board";
import { CELLS } from "./grid";
import { PIECES } from "./pieces";

export const newGame = (): CornersState => ({
  cells: new Array(CELLS).fill(-1),
  turn: 0,
  used: [0, 1].map(() => PIECES.map(() => 0)),
  passed: [false, false],
  plies: 0,
  over: false,
  log: [],
  last: [],
});

export const clone = (state: CornersState): CornersState => ({
  last: [],
  ...JSON.parse(JSON.stringify(state)),
});

/** Places a piece for the side to move. Returns false and changes nothing if the move is illegal. */
export function play(state: CornersState, placement?: Placement | null): boolean {
  if (!placement) return false;
  const { p, o, r, c } = placement;
  const mover = state.turn;
  const other = 1 - mover;
  if (!legal(state, mover, p, o, r, c)) return false;
  state.last = lay(state, mover, placement);
  state.log.push([mover, p, o, r, c]);
  state.plies++;
  state.passed[other] ||= !hasMove(state, other);
  state.over = state.passed[other] && !hasMove(state, mover);
  state.passed[mover] = state.over;
  if (state.over || !state.passed[other]) state.turn = other;
  return true;
}

/** How many squares each side covers. */
export const score = ({ cells }: CornersState): number[] =>
  [0, 1].map((side) => cells.filter((owner) => owner === side).length);

/** The side that has won; -1 during the game, 2 for a draw. */
export function winner(state: CornersState): number {
  const [first, second] = score(state);
  if (!state.over) return -1;
  return first === second ? 2 : first > second ? 0 : 1;
}

/** Whether replaying a stored record's log leads to the same position. Its `last` is ignored. */
export function valid(stored: unknown): stored is CornersState {
  const fields = fieldsOf(stored);
  if (!fields || !Array.isArray(fields.log)) return false;
  const replay = newGame();
  for (const entry of fields.log) {
    if (!isWholes(entry, 5, 0)) return false;
    const [side, p, o, r, c] = entry;
    if (side !== replay.turn || !play(replay, { p, o, r, c })) return false;
  }
  return (["cells", "turn", "used", "passed", "plies", "over"] as const).every(
    (key) => JSON.stringify(fields[key]) === JSON.stringify(replay[key]),
  );
}
