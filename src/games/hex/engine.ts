import { isList, isWhole } from "../../game-kit/rules/checks";
import { LEVELS } from "../../game-kit/rules/levels";
import { ALL, at, CELLS, canSwap, free, type HexState, N, NB, other, rc, rim } from "./board";
import { SWAP, think, wantsSwap } from "./bot";
import { BRIDGES, bridgeSave } from "./bridges";
import { resistance, score } from "./resistance";
import { connected, distances, need, path, winningCells } from "./routes";

const isCell = (value: unknown): value is number => isWhole(value, -1, 1);

export function HexEngineFactory() {
  const newGame = (swapRule?: unknown): HexState => ({
    n: N,
    cells: new Array(CELLS).fill(-1),
    turn: 0,
    plies: 0,
    winner: -1,
    last: -1,
    swap: Boolean(swapRule),
    swapped: false,
  });

  const clone = (state: HexState): HexState => ({ ...state, cells: state.cells.slice() });

  const legal = (state: HexState, cell: number): boolean =>
    state.winner === -1 && isWhole(cell, 0) && state.cells[cell] === -1;

  /** Places a stone for the side to move; false if that isn't legal. */
  function play(state: HexState, cell: number): boolean {
    if (!legal(state, cell)) return false;
    state.cells[cell] = state.turn;
    state.last = cell;
    state.plies++;
    if (connected(state.cells, state.turn)) state.winner = state.turn;
    state.turn = other(state.turn);
    return true;
  }

  /** Blue takes over red's first stone, mirrored so that it is worth to blue what it was to red. */
  function swap(state: HexState): boolean {
    if (!canSwap(state)) return false;
    const [row, column] = rc(state.cells.indexOf(0));
    state.cells[at(row, column)] = -1;
    state.swapped = true;
    return play(state, at(column, row));
  }

  /** Draws, once, the cell of a daily's first stone, on the second or third ring. */
  function dailyOpening(random: () => number): number {
    const cells = ALL.filter((cell) => isWhole(rim(cell), 1, 2));
    return cells[Math.floor(random() * cells.length)];
  }

  /** Whether a stored state can be reached by the rules. */
  function valid(saved: unknown): saved is HexState {
    const state = (saved ?? {}) as Record<string, unknown>;
    const { cells, turn, last } = state;
    if (state.n !== N || !isList(cells, isCell) || cells.length !== CELLS) return false;
    if (state.swapped && !state.swap) return false;
    const [stones, blues] = [0, 1].map((side) => cells.filter((cell) => cell === side).length);
    const reds = state.swapped ? stones + 1 : stones; // stones that red has placed
    if (!isWhole(turn, 0, 1) || reds - blues !== turn || state.plies !== reds + blues) return false;
    if (last !== -1 && !(isWhole(last, 0) && cells[last] >= 0)) return false;
    return state.winner === [connected(cells, 0), connected(cells, 1)].indexOf(true);
  }

  return {
    N,
    CELLS,
    LEVELS,
    SWAP,
    NB,
    BRIDGES,
    rc,
    at,
    newGame,
    clone,
    connected,
    path,
    legal,
    play,
    canSwap,
    swap,
    need,
    distances,
    resistance,
    score,
    winningCells,
    bridgeSave,
    free,
    rim,
    wantsSwap,
    think,
    dailyOpening,
    valid,
  };
}
