import { rollDie } from "../../game-kit/rules/dice";

export interface SnakesState {
  pos: number[]; // the square of each seat's token; 0 before it enters the board
  exact: boolean; // whether a roll past the end bounces back
  turn: number;
  winner: number; // -1 while the game is running
  rolls: number; // moves made by all seats
}

export interface SnakesMove {
  state: SnakesState;
  steps: number[]; // the squares walked, not including a ladder or snake
  jump: { from: number; to: number; kind: "ladder" | "snake" } | null;
  bounced: boolean;
  again: boolean; // the same seat rolls again
}

/** Maps the square where a jump begins to the square where it ends. */
export type Jumps = Record<number, number>;

export function SnakesEngineFactory() {
  const END = 100;
  const LADDERS: Jumps = { 4: 45, 15: 35, 18: 38, 32: 70, 40: 59, 72: 91, 75: 97 };
  const SNAKES: Jumps = { 30: 10, 47: 8, 77: 55, 81: 61, 87: 68, 99: 63 };
  const JUMP: Jumps = { ...LADDERS, ...SNAKES };

  /** Where a square is: they run back and forth from the bottom left, and row 0 is at the top. */
  function cell(n: number): [column: number, row: number] {
    const up = Math.floor((n - 1) / 10);
    const along = (n - 1) % 10;
    return [up % 2 === 0 ? along : 9 - along, 9 - up];
  }

  function newGame(players: number, exact: unknown): SnakesState {
    const pos = new Array<number>(players).fill(0);
    return { pos, exact: Boolean(exact), turn: 0, winner: -1, rolls: 0 };
  }

  const copy = (S: SnakesState): SnakesState => ({ ...S, pos: [...S.pos] });

  function play(S: SnakesState, roll: number): SnakesMove | null {
    if (S.winner >= 0 || roll < 1 || roll > 6) return null;
    const from = S.pos[S.turn];
    const count = S.exact ? roll : Math.min(roll, END - from);
    const steps = Array.from({ length: count }, (_, i) => END - Math.abs(END - (from + i + 1)));
    const landing = steps[count - 1];
    const to = JUMP[landing] ?? landing;
    const kind = landing in LADDERS ? "ladder" : "snake";
    const again = roll === 6 && to !== END;

    const state = copy(S);
    state.pos[S.turn] = to;
    state.rolls++;
    if (to === END) state.winner = S.turn;
    if (!again) state.turn = (S.turn + 1) % S.pos.length;
    const jump: SnakesMove["jump"] = to === landing ? null : { from: landing, to, kind };
    return { state, steps, jump, bounced: from + count > END, again };
  }

  return { LADDERS, SNAKES, JUMP, END, cell, newGame, copy, play, roll: rollDie };
}

export type SnakesEngine = ReturnType<typeof SnakesEngineFactory>;
