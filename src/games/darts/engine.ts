import { fieldsOf, isWhole, isWholes } from "../../game-kit/rules/checks";
import { gauss, type Random } from "../../game-kit/rules/draws";
import { aimPoint, bedOf, type Hit, hit, mk, ORDER, R } from "./board";
import { checkout, target } from "./finishes";

/** One player's turn of up to three darts. */
export interface Visit {
  seat: number;
  darts: string[];
  bust: boolean;
  total: number; // 0 for a bust
}

export interface Darts {
  start: number;
  rem: number[]; // points left, by seat
  thrown: number[]; // darts, by seat
  turn: number;
  darts: string[]; // of the current visit
  turnStart: number; // points left when this visit began
  winner: number; // -1 until somebody has won
  turns: number; // completed visits, except a winning one
  last: Visit | null;
}

/** Where a dart lands, in board radii. */
export interface Landing {
  x: number;
  y: number;
  hit: Hit;
}

/** Standard deviation of the bot's throws, in board radii. */
const SPREAD = { easy: 0.2, medium: 0.11, hard: 0.07 };

/** Measurements of a dart's drawing, in board radii. */
const DART = { barrel: 0.2, shaft: 0.1, width: 0.06, fin: 0.17 };

export function DartsEngineFactory() {
  const newGame = (players: number, start: number): Darts => ({
    start,
    rem: Array(players).fill(start),
    thrown: Array(players).fill(0),
    turn: 0,
    darts: [],
    turnStart: start,
    winner: -1,
    turns: 0,
    last: null,
  });

  const copy = (S: Darts): Darts => ({
    ...S,
    rem: [...S.rem],
    thrown: [...S.thrown],
    darts: [...S.darts],
  });

  /** The state after a dart, or null if the game is already won. `over`: the visit has ended. */
  function throwDart(S: Darts, dart: Hit) {
    if (S.winner >= 0) return null;
    const state = copy(S);
    const seat = S.turn;
    const left = S.rem[seat] - dart.score;
    const won = left === 0 && dart.m === 2;
    const bust = left < 2 && !won;
    state.thrown[seat]++;
    state.darts.push(dart.label);
    state.rem[seat] = bust ? S.turnStart : left;
    const over = bust || won || state.darts.length === 3;
    if (over) state.last = { seat, darts: state.darts, bust, total: S.turnStart - state.rem[seat] };
    if (won) state.winner = seat;
    else if (over) passTurn(state);
    return { state, bust, won, over };
  }

  function passTurn(S: Darts): void {
    S.turn = (S.turn + 1) % S.rem.length;
    S.darts = [];
    S.turnStart = S.rem[S.turn];
    S.turns++;
  }

  const think = (S: Darts): string => target(S.rem[S.turn], 3 - S.darts.length);

  function land(aimX: number, aimY: number, sigma: number, random: Random): Landing {
    const x = aimX + sigma * gauss(random);
    const y = aimY + sigma * gauss(random);
    return { x, y, hit: hit(x, y) };
  }

  /** A dart's position and heading (0 is up) at time `t`, from 0 to 1, on an arc of height `h`. */
  const arc = (t: number, x0: number, y0: number, x1: number, y1: number, h: number) => ({
    x: x0 + (x1 - x0) * t,
    y: y0 + (y1 - y0) * t - 4 * h * t * (1 - t),
    dir: Math.atan2(x1 - x0, -(y1 - y0 - 4 * h * (1 - 2 * t))),
  });

  /** Goes from -1 to 1 as `u` grows by one, and back as it grows by another. */
  function sweep(u: number): number {
    const f = u - 2 * Math.floor(u / 2);
    return f < 1 ? -1 + 2 * f : 3 - 2 * f;
  }

  const isDarts = (darts: unknown, max: number) =>
    Array.isArray(darts) &&
    darts.length <= max &&
    darts.every((label) => bedOf(label).label === label);

  /** Whether a stored record is an unfinished game with these numbers of seats and starting points. */
  function isUnderWay(stored: unknown, seats: number, start: number): stored is Darts {
    const S = fieldsOf(stored) ?? {};
    const last = fieldsOf(S.last) ?? {};
    const isVisit =
      isWhole(last.seat, 0, seats - 1) && isDarts(last.darts, 3) && isWhole(last.total, 0, 180);
    return (
      isWholes(S.rem, seats, 2, start) &&
      isWholes(S.thrown, seats, 0) &&
      isWhole(S.turn, 0, seats - 1) &&
      isDarts(S.darts, 2) &&
      isWhole(S.turnStart, S.rem[S.turn], start) &&
      isWhole(S.turns, 0) &&
      S.winner === -1 &&
      (S.last === null || isVisit)
    );
  }

  return {
    ORDER,
    R,
    SPREAD,
    DART,
    mk,
    bedOf,
    hit,
    aimPoint,
    checkout,
    newGame,
    copy,
    throwDart,
    think,
    land,
    arc,
    sweep,
    isUnderWay,
  };
}

export type DartsEngine = ReturnType<typeof DartsEngineFactory>;
