/*
 * Holds the rules of a game and gathers the board, path, rating and bot functions into one object.
 * newGame makes a state, which play changes in place and valid checks after loading. Whoever needs
 * the earlier state must clone it before calling play.
 */
import { fieldsOf, isWhole, isWholes, oneOf } from "../../game-kit/rules/checks";
import { LEVELS } from "../../game-kit/rules/levels";
import { FREE, free, geom, type LinkUpState, SIZE_KEYS, SIZES, TEAMS, team } from "./board";
import { think } from "./bot";
import { resistance, score } from "./resistance";
import { chain, need } from "./routes";

export function LinkUpEngineFactory() {
  function newGame(name?: unknown, seats?: unknown): LinkUpState {
    const size = oneOf(SIZE_KEYS, name, "m");
    const n = SIZES[size];
    const own = geom(n).cells.map(() => FREE);
    return { size, n, seats: seats === 4 ? 4 : 2, own, turn: 0, winner: -1, plies: 0, last: -1 };
  }

  // own is the only field that isn't a plain value, so it alone needs its own copy.
  const clone = (state: LinkUpState): LinkUpState => ({ ...state, own: state.own.slice() });

  // A cell off the board reads as undefined, not FREE, so the -1 of think is refused as well.
  const legal = (state: LinkUpState, cell: number): boolean =>
    state.winner < 0 && state.own[cell] === FREE;

  /** Lays a link for the seat to move; false if that isn't legal. */
  function play(state: LinkUpState, cell: number): boolean {
    if (!legal(state, cell)) return false;
    const side = team(state.turn);
    state.own[cell] = side;
    state.last = cell;
    state.plies++;
    if (chain(state, side)) state.winner = side;
    // The turn also passes on after a winning link, which keeps it in step with the link counts
    // that valid compares.
    state.turn = (state.turn + 1) % state.seats;
    return true;
  }

  /** How many links each team has laid. */
  const linksOf = (own: number[]): number[] =>
    TEAMS.map((side) => own.filter((holder) => holder === side).length);

  /** Whether a stored state can be resumed. */
  function valid(saved: unknown): saved is LinkUpState {
    const { size, n, seats, own, turn, plies } = fieldsOf(saved) ?? {};
    const empty = newGame(size, seats);
    if (size !== empty.size || n !== empty.n || seats !== empty.seats) return false;
    if (!isWholes(own, empty.own.length, FREE, 1) || !isWhole(turn, 0, empty.seats - 1)) {
      return false;
    }
    const [orange, blue] = linksOf(own);
    // Orange starts and the teams alternate, so orange is one link ahead exactly when blue is to
    // move: after five links, 3 - 2 = 1 and the turn is seat 1.
    return orange - blue === team(turn) && plies === orange + blue;
  }

  return {
    SIZES,
    LEVELS,
    geom,
    team,
    newGame,
    clone,
    chain,
    need,
    legal,
    play,
    resistance,
    score,
    free,
    linksOf,
    think,
    valid,
  };
}
