import { fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import { rollDie } from "../../game-kit/rules/dice";
import type { Random } from "../../game-kit/rules/draws";
import { cell, END, GEESE, INN, JUMPS, kind, PRISON, WELL } from "./spiral";

/** The state of a race. All lists are by seat. */
export interface GooseState {
  pos: number[];
  wait: number[]; // turns left to miss
  trap: number[]; // square of the well or prison that holds the pawn, or 0
  moved: boolean[]; // whether the seat has made its first throw
  turn: number;
  winner: number; // -1 during the race
  rolls: number; // throws so far, not counting missed turns
}

export type GooseEvent =
  | { type: "bounce" | "inn" | "well" | "prison" | "win" }
  | { type: "nine"; to: number }
  | { type: "goose" | "bridge" | "maze" | "death"; at: number; to: number }
  | { type: "free" | "skip"; seat: number };

export interface GooseMove {
  state: GooseState;
  steps: { n: number; jump?: true }[]; // the squares visited, without the starting square
  events: GooseEvent[]; // in the order they happened
}

export function GooseEngineFactory() {
  function newGame(n: number): GooseState {
    const all = <T>(value: T) => new Array<T>(n).fill(value);
    return {
      pos: all(0),
      wait: all(0),
      trap: all(0),
      moved: all(false),
      turn: 0,
      winner: -1,
      rolls: 0,
    };
  }

  const copy = (S: GooseState): GooseState => ({
    ...S,
    pos: [...S.pos],
    wait: [...S.wait],
    trap: [...S.trap],
    moved: [...S.moved],
  });

  function valid(stored: unknown): stored is GooseState {
    const { pos, wait, trap, moved, turn, winner, rolls } = fieldsOf(stored) ?? {};
    const n = Array.isArray(pos) ? pos.length : 0;
    if (!isWhole(n, 2, 4) || !isWholes(pos, n, 0, END)) return false;
    if (!isWholes(wait, n, 0, 2) || !isWholes(trap, n, 0)) return false;
    if (!isList(moved, (flag) => typeof flag === "boolean") || moved.length !== n) return false;
    if (!isWhole(turn, 0, n - 1) || !isWhole(winner, -1, n - 1) || !isWhole(rolls, 0)) return false;
    return pos.every((p, seat) => {
      if ((p === END) !== (seat === winner)) return false;
      if (trap[seat] === 0) return wait[seat] === 0 || (wait[seat] === 1 && p === INN);
      return trap[seat] === p && (p === WELL || p === PRISON) && wait[seat] > 0;
    });
  }

  const roll = (random: Random): [number, number] => [rollDie(random), rollDie(random)];
  const waiting = (S: GooseState): boolean => S.wait[S.turn] > 0;
  const nextSeat = (S: GooseState) => (S.turn + 1) % S.pos.length;

  /** Moves a pawn by a throw, including all geese and jumps. Returns the square where it ends. */
  function travel({ steps, events }: GooseMove, from: number, sum: number): number {
    let p = from;
    let direction = 1;

    function walk(): void {
      for (let i = 0; i < sum; i++) {
        if (p === END && direction > 0) {
          direction = -1;
          events.push({ type: "bounce" });
        }
        p = Math.max(0, p + direction);
        steps.push({ n: p });
      }
    }

    walk();
    // a safety limit that no real chain gets close to
    for (let chain = 0; chain < 40; chain++) {
      const type = kind(p);
      if (type === "goose") {
        const event = { type, at: p, to: p };
        events.push(event);
        walk();
        event.to = p;
      } else if (type === "bridge" || type === "maze" || type === "death") {
        events.push({ type, at: p, to: JUMPS[p] });
        p = JUMPS[p];
        steps.push({ n: p, jump: true });
      } else break;
    }
    return p;
  }

  /** The move for a first throw of 9, which would otherwise go from goose to goose to the goal. */
  function takeShortcut({ steps, events }: GooseMove, hasSix: boolean): number {
    const to = hasSix ? 26 : 53;
    steps.push({ n: to, jump: true });
    events.push({ type: "nine", to });
    return to;
  }

  /** Holds a pawn in the well or the prison, and frees the one that was held there. */
  function hold({ state, events }: GooseMove, square: number): void {
    events.push({ type: square === WELL ? "well" : "prison" });
    for (const [seat, trap] of state.trap.entries()) {
      if (trap !== square) continue;
      state.wait[seat] = 0;
      state.trap[seat] = 0;
      events.push({ type: "free", seat });
    }
    state.wait[state.turn] = 2;
    state.trap[state.turn] = square;
  }

  function play(S: GooseState | null, a: number, b: number): GooseMove | null {
    if (!S || S.winner >= 0 || !isWhole(a, 1, 6) || !isWhole(b, 1, 6) || waiting(S)) return null;
    const me = S.turn;
    const state = copy(S);
    const move: GooseMove = { state, steps: [], events: [] };
    const isFirstNine = !S.moved[me] && a + b === 9;
    const to = isFirstNine
      ? takeShortcut(move, a === 6 || b === 6)
      : travel(move, S.pos[me], a + b);
    state.pos[me] = to;
    state.moved[me] = true;
    state.rolls++;
    if (to === INN) {
      state.wait[me] = 1;
      move.events.push({ type: "inn" });
    }
    if (to === WELL || to === PRISON) hold(move, to);
    if (to === END) {
      state.winner = me;
      move.events.push({ type: "win" });
    } else state.turn = nextSeat(S);
    return move;
  }

  /** Skips the turn of a seat that has to wait. */
  function pass(S: GooseState | null): GooseMove | null {
    if (!S || S.winner >= 0 || !waiting(S)) return null;
    const seat = S.turn;
    const state = { ...copy(S), turn: nextSeat(S) };
    state.wait[seat]--;
    if (state.wait[seat] === 0) state.trap[seat] = 0;
    return { state, steps: [], events: [{ type: "skip", seat }] };
  }

  return { END, GEESE, JUMPS, kind, cell, newGame, copy, valid, roll, play, pass, waiting };
}

export type GooseEngine = ReturnType<typeof GooseEngineFactory>;
