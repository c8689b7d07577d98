import { rollDie } from "../../game-kit/rules/dice";
import type { Random } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import { cell, HOME, isSafe, LAST, SAFE, SEATS, square, TRACK } from "./track";

export interface LudoState {
  colours: number[]; // by seat: 0 red, 1 green, 2 yellow, 3 blue
  tokens: number; // per seat
  /**
   * By seat and token, the steps from the seat's start: -1 in the base, 0 to 50 on the loop, 51 to 55
   * in the seat's own column, 56 at home.
   */
  pos: number[][];
  turn: number;
  sixes: number; // sixes played in a row in this turn
  winner: number; // -1 while the game is running
  rolls: number; // rolls played or passed, by all seats
}

export interface LudoMove {
  state: LudoState;
  steps: number[]; // the positions that the token goes through, up to its new one
  captured: { seat: number; k: number }[];
  home: boolean;
  again: boolean; // the same seat rolls again
}

export function LudoEngineFactory() {
  function newGame(players: number, tokens: number): LudoState {
    const colours = [...SEATS[players]];
    const pos = colours.map(() => new Array<number>(tokens).fill(-1));
    return { colours, tokens, pos, turn: 0, sixes: 0, winner: -1, rolls: 0 };
  }

  function copy({ colours, tokens, pos, turn, sixes, winner, rolls }: LudoState): LudoState {
    const places = pos.map((own) => [...own]);
    return { colours: [...colours], tokens, pos: places, turn, sixes, winner, rolls };
  }

  function canMove(S: LudoState, k: number, roll: number): boolean {
    const from = S.pos[S.turn][k];
    return from < 0 ? roll === 6 : from + roll <= HOME;
  }

  /** The tokens that can move. Of several in one place, only the first is listed. */
  const moves = (S: LudoState, roll: number): number[] =>
    S.pos[S.turn]
      .map((_, k) => k)
      .filter((k) => canMove(S, k, roll) && S.pos[S.turn].indexOf(S.pos[S.turn][k]) === k);

  const isThirdSix = (S: LudoState, roll: number) => roll === 6 && S.sixes === 2;

  /** Why a roll can't be played; null if it has to be. */
  function dead(S: LudoState, roll: number): "sixes" | "none" | null {
    if (isThirdSix(S, roll)) return "sixes";
    return moves(S, roll).length === 0 ? "none" : null;
  }

  const pass = (S: LudoState): LudoState => ({
    ...copy(S),
    turn: (S.turn + 1) % S.pos.length,
    sixes: 0,
    rolls: S.rolls + 1,
  });

  /** The tokens of other seats that are on the loop. */
  function rivals(S: LudoState, me: number) {
    const found: { seat: number; k: number; p: number; sq: number }[] = [];
    for (const [seat, own] of S.pos.entries()) {
      for (const [k, p] of own.entries()) {
        found.push({ seat, k, p, sq: square(S.colours[seat], p) });
      }
    }
    return found.filter(({ seat, sq }) => seat !== me && sq >= 0);
  }

  function play(S: LudoState, k: number, roll: number): LudoMove | null {
    if (S.winner >= 0 || !canMove(S, k, roll) || isThirdSix(S, roll)) return null;
    const me = S.turn;
    const from = S.pos[me][k];
    const steps = from < 0 ? [0] : Array.from({ length: roll }, (_, i) => from + i + 1);
    const to = steps[steps.length - 1];
    const landing = square(S.colours[me], to);
    const captured = rivals(S, me)
      .filter(({ sq }) => sq === landing && !isSafe(sq))
      .map((token) => ({ seat: token.seat, k: token.k }));

    const state = pass(S);
    state.pos[me][k] = to;
    for (const token of captured) state.pos[token.seat][token.k] = -1;
    if (state.pos[me].every((p) => p === HOME)) state.winner = me;
    const home = to === HOME;
    const again = state.winner < 0 && (roll === 6 || captured.length > 0 || home);
    if (again) {
      state.turn = me;
      state.sixes = roll === 6 ? S.sixes + 1 : 0;
    }
    return { state, steps, captured, home, again };
  }

  /** How many tokens of other seats could capture a token on this square with one roll. */
  function threats(S: LudoState, me: number, sq: number): number {
    if (sq < 0 || isSafe(sq)) return 0;
    return rivals(S, me).filter((rival) => {
      const behind = (sq - rival.sq + TRACK.length) % TRACK.length;
      return behind >= 1 && behind <= 6 && rival.p + behind <= LAST;
    }).length;
  }

  function score(S: LudoState, k: number, roll: number, level: Level): number {
    const move = play(S, k, roll);
    if (!move) return Number.NEGATIVE_INFINITY;
    const me = S.turn;
    const from = S.pos[me][k];
    const to = move.state.pos[me][k];
    const landing = square(S.colours[me], to);
    let worth = 0.4 * to;
    if (move.captured.length > 0) worth += 60 + 5 * move.captured.length;
    if (move.home) worth += 50;
    if (from < 0) worth += 35;
    if (to > LAST) worth += 18;
    if (level !== "hard") return worth + (isSafe(landing) ? 8 : 0);
    worth -= 22 * threats(move.state, me, landing);
    worth += 16 * threats(S, me, square(S.colours[me], from));
    return worth + (isSafe(landing) ? 12 : 0) + (move.again ? 6 : 0);
  }

  /** The token that a bot moves; -1 if none can. */
  function think(S: LudoState, roll: number, level: Level, rnd: Random = Math.random): number {
    const tokens = moves(S, roll);
    if (tokens.length === 0) return -1;
    if (level === "easy") {
      const decisive = tokens.find((k) => {
        const move = play(S, k, roll);
        return move && (move.captured.length > 0 || move.home);
      });
      return decisive ?? tokens[Math.floor(rnd() * tokens.length)];
    }
    const worths = tokens.map((k) => score(S, k, roll, level) + rnd() * 0.01);
    return tokens[worths.indexOf(Math.max(...worths))];
  }

  const board = { TRACK, SAFE, SEATS, LAST, HOME, square, isSafe, cell };
  return {
    ...board,
    newGame,
    copy,
    canMove,
    moves,
    dead,
    pass,
    play,
    threats,
    think,
    roll: rollDie,
  };
}

export type LudoEngine = ReturnType<typeof LudoEngineFactory>;
