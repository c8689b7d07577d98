/*
 * Gathers the board, burst and bot functions into one object, so that callers need a single
 * import. It holds no state of its own: positions go in as arguments and come back as results.
 */
import { type ChainState, copy, legal, legalMoves, neighbours, newGame, SIZES } from "./board";
import { evaluate, think } from "./bot";
import { MAX_WAVES, play } from "./bursts";

export function ChainEngineFactory() {
  const sizeOf = (id: unknown) => SIZES.find((size) => size.id === id);

  const cellsOf = ({ owner }: ChainState, color: number): number =>
    owner.filter((one) => one === color).length;

  /** Gives two colours two orbs each, mirrored through the centre. Both count as having started. */
  function dailyStart(random: () => number, cols: number, rows: number): ChainState {
    const state = newGame(cols, rows, 2);
    const { owner, orbs } = state;
    while (state.moves < 2) {
      const cell = Math.floor(random() * owner.length);
      const mirror = owner.length - 1 - cell;
      // The middle cell of an odd board mirrors itself (17 of 35) and can't serve both colours.
      // Testing one cell of the pair is enough, because pairs are filled together.
      if (cell === mirror || orbs[cell]) continue;
      [owner[cell], owner[mirror]] = [1, 2];
      [orbs[cell], orbs[mirror]] = [1, 1];
      state.moves++;
    }
    return state;
  }

  return {
    SIZES,
    sizeOf,
    neighbours,
    newGame,
    copy,
    legal,
    legalMoves,
    cellsOf,
    play,
    evaluate,
    think,
    dailyStart,
    MAX_WAVES,
  };
}
