import { diceLeft, openingRoll, rollFor } from "./dice";
import {
  applyStep,
  CHECKERS,
  copy,
  initial,
  other,
  type Player,
  type Position,
  rearmost,
  type Step,
} from "./position";
import { legalSteps, without } from "./turns";

/** The part of the state that a step changes. */
export interface Moment extends Position {
  left: number[]; // dice still to play
  moves: number; // steps played in the whole game
}

export interface GameState extends Moment {
  seed: number; // for all rolls and the bot's random choices
  turnNo: number; // from 1
  turn: Player;
  opening: number[]; // player 1's die, then player 2's
  dice: number[];
  hist: Moment[]; // the state before each step of this turn
  winner: Player | 0;
}

export function newGame(seed: number): GameState {
  const opening = openingRoll(seed >>> 0);
  return {
    seed: seed >>> 0,
    turnNo: 1,
    turn: opening[0] > opening[1] ? 1 : 2,
    opening,
    dice: opening.slice(),
    left: opening.slice(),
    ...initial(),
    hist: [],
    moves: 0,
    winner: 0,
  };
}

export const legal = (state: GameState): Step[] =>
  state.winner ? [] : legalSteps(state, state.turn, state.left);

/** Plays a step and returns it with `hit` filled in; null if it isn't legal. */
export function play(state: GameState, { from, to, die }: Omit<Step, "hit">): Step | null {
  const step = legal(state).find((s) => s.from === from && s.to === to && s.die === die);
  if (!step) return null;
  state.hist.push({ ...copy(state), left: state.left.slice(), moves: state.moves });
  applyStep(state, state.turn, step);
  state.left = without(state.left, die);
  state.moves++;
  if (state.off[state.turn] === CHECKERS) state.winner = state.turn;
  return step;
}

/** Takes back the last step of this turn. */
export function undo(state: GameState): boolean {
  const before = !state.winner && state.hist.pop();
  if (!before) return false;
  Object.assign(state, copy(before), {
    left: before.left,
    moves: before.moves,
  } satisfies Partial<GameState>);
  return true;
}

export const canEnd = (state: GameState): boolean => !state.winner && legal(state).length === 0;

/** Passes the turn and rolls for the next player, unless a step can still be played. */
export function endTurn(state: GameState): boolean {
  if (!canEnd(state)) return false;
  state.turn = other(state.turn);
  state.turnNo++;
  state.dice = rollFor(state.seed, state.turnNo);
  state.left = diceLeft(state.dice);
  state.hist = [];
  return true;
}

/** Returns 1 for a single game, 2 for a gammon, 3 for a backgammon; 0 while the game is running. */
export function result(state: GameState): number {
  if (!state.winner) return 0;
  const loser = other(state.winner);
  if (state.off[loser] > 0) return 1;
  return rearmost(state, loser) >= 19 ? 3 : 2;
}
