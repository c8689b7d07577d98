import { type ChainState, copy, legal, neighbours, type Wave } from "./board";

/** The most waves in a move, as a nearly full board may never settle. */
export const MAX_WAVES = 400;

/** Bursts these cells together; returns the cells that are full afterwards. */
function burst({ owner, orbs, turn }: ChainState, around: number[][], cells: number[]): number[] {
  for (const cell of cells) {
    orbs[cell] -= around[cell].length;
    if (orbs[cell] === 0) owner[cell] = 0;
  }
  for (const cell of cells) {
    for (const next of around[cell]) {
      orbs[next]++;
      owner[next] = turn;
    }
  }
  const full: number[] = [];
  const note = (cell: number) => {
    if (orbs[cell] >= around[cell].length && !full.includes(cell)) full.push(cell);
  };
  for (const cell of cells) {
    note(cell);
    for (const next of around[cell]) note(next);
  }
  return full;
}

const allHaveStarted = ({ moves, players }: ChainState) => moves >= players;

/** Knocks out colours without a cell, then passes the turn or sets the winner. */
function endTurn(state: ChainState): void {
  const { players, owner, out, turn } = state;
  for (let color = 1; allHaveStarted(state) && color <= players; color++) {
    if (!owner.includes(color)) out[color] = true;
  }
  do state.turn = (state.turn % players) + 1;
  while (out[state.turn]);
  if (state.turn === turn) state.winner = turn;
}

/** Returns the state after a legal move. Adds the move's waves to `waves` if it is given. */
export function after(before: ChainState, cell: number, waves?: Wave[]): ChainState {
  const state = copy(before);
  const { owner, orbs, turn } = state;
  const around = neighbours(state.cols, state.rows);
  const isRivals = (color: number) => color !== 0 && color !== turn;
  owner[cell] = turn;
  state.moves++;
  let full = ++orbs[cell] >= around[cell].length ? [cell] : [];
  for (let count = 0; full.length > 0 && count < MAX_WAVES; count++) {
    if (allHaveStarted(state) && !owner.some(isRivals)) break;
    const cells = full;
    full = burst(state, around, cells);
    waves?.push({ burst: cells, owner: owner.slice(), orbs: orbs.slice() });
  }
  endTurn(state);
  return state;
}

/** Adds an orb for the colour to move; null if it isn't allowed there. */
export function play(before: ChainState, cell: number) {
  if (!legal(before, cell)) return null;
  const waves: Wave[] = [];
  const state = after(before, cell, waves);
  return { state, waves, bursts: waves.reduce((sum, wave) => sum + wave.burst.length, 0) };
}
