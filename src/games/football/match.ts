import type { Ball } from "../../cue/records";
import { fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";
import { liesWithin } from "../../game-kit/rules/shots/flicks";
import type { Flick } from "./flick";
import { body, D, type FormId, L, lineup, RB, RD, readForms, W } from "./pitch";

export const WIN_TO = [3, 5];
export const MAX_TURNS = 40; // flicks in regular time, by both teams together

export interface Match {
  b: Ball[]; // the ball and the discs at rest, by id
  form: FormId[]; // by team
  score: number[];
  turn: number;
  kick: boolean; // whether the next flick is a kick-off
  turns: number; // flicks so far
  winTo: number;
  maxTurns: number;
  golden: boolean; // whether the next goal wins
  winner: number; // -1 during the match
}

/** The outcome of a flick under the rules. */
export interface Outcome {
  goal: number; // the team that gets the goal, or -1
  own: boolean; // an own goal
  first: number | null; // the ball or disc hit first
  golden: boolean; // golden goal time begins
  win: number; // the team that has won, or -1
  disallowed?: true; // a goal straight from the kick-off
}

export const readWinTo = (stored: unknown): number => (stored === 5 ? 5 : 3);

export function match(options: { kicker?: number; form?: string[]; winTo?: number } = {}): Match {
  const turn = options.kicker === 1 ? 1 : 0;
  const form = readForms(options.form);
  return {
    b: lineup(turn, form),
    form,
    score: [0, 0],
    turn,
    kick: true,
    turns: 0,
    winTo: readWinTo(options.winTo),
    maxTurns: MAX_TURNS,
    golden: false,
    winner: -1,
  };
}

function kickOff(M: Match, team: number): void {
  M.turn = team;
  M.b = lineup(team, M.form);
}

/** Judges a finished flick and updates the match. */
export function resolve(M: Match, { goal, by, kickoff, balls, ev }: Flick): Outcome {
  const outcome: Outcome = { goal: -1, own: false, first: ev.first, golden: false, win: -1 };
  M.turns++;
  M.b = balls.map(({ id, x, y }) => body(id, x, y));
  M.kick = goal >= 0;
  if (goal < 0) M.turn = 1 - by;
  else if (kickoff) {
    outcome.disallowed = true;
    kickOff(M, 1 - by);
  } else {
    outcome.goal = goal;
    outcome.own = goal !== by;
    M.score[goal]++;
    if (M.golden || M.score[goal] >= M.winTo) M.winner = goal;
    else kickOff(M, 1 - goal);
  }

  if (M.winner < 0 && !M.golden && M.turns >= M.maxTurns) {
    M.golden = M.score[0] === M.score[1];
    outcome.golden = M.golden;
    if (!M.golden) M.winner = M.score[0] > M.score[1] ? 0 : 1;
  }
  return { ...outcome, win: M.winner };
}

export const snapshot = ({ b, score, turn, kick, turns, winTo, golden, form }: Match) => ({
  b: b.map(({ x, y }) => [x, y]),
  score: [...score],
  turn,
  kick,
  turns,
  winTo,
  golden,
  form: readForms(form),
});

function readBody(stored: unknown, id: number): Ball | [] {
  if (!Array.isArray(stored) || stored.length !== 2) return [];
  const [x, y] = stored as unknown[];
  const isOnPitch = typeof y === "number" && y >= -D && y <= L + D;
  return isOnPitch && liesWithin(x, id === 0 ? RB : RD, W) ? body(id, x, y) : [];
}

/** Restores a match from a snapshot, or returns null if anything in it is wrong. */
export function restore(stored: unknown): Match | null {
  const saved = fieldsOf(stored) ?? {};
  const { b, score, turn, turns, golden } = saved;
  const winTo = readWinTo(saved.winTo);
  if (winTo !== saved.winTo || !isWhole(turn, 0, 1) || typeof golden !== "boolean") return null;
  if (!isWhole(turns, golden ? MAX_TURNS : 0, 9999)) return null;
  if (!isList(score, (goals) => isWhole(goals, 0, winTo - 1)) || score.length !== 2) return null;
  if (!Array.isArray(b) || b.length !== 11) return null;
  const bodies = b.flatMap(readBody);
  if (bodies.length !== 11) return null;
  const kick = saved.kick === undefined ? turns === 0 : saved.kick === true;
  const form = readForms(saved.form);
  return { ...match(), b: bodies, form, score: [...score], turn, kick, turns, winTo, golden };
}
