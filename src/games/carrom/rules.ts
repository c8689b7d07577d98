import {
  atRest,
  type Board,
  left,
  MAX_SHOTS,
  points,
  QUEEN,
  queenOn,
  setStriker,
  sideOf,
  spot,
} from "./board";
import type { Strike } from "./strike";

/** The consequences of a shot under the rules. */
export interface Outcome {
  by: number; // the side that played it
  potted: number[]; // ids
  mine: number; // own coins pocketed
  theirs: number; // the rival's coins pocketed
  queen: boolean; // the queen was pocketed
  foul: boolean; // one of the next three is true
  striker: boolean; // the striker was pocketed
  early: boolean; // the last own coin was pocketed before the queen was covered
  earlyOp: boolean; // the rival's last coin was
  covered: boolean; // the queen was covered
  queenBack: boolean; // the queen was returned to the board
  owe: boolean; // there was no coin to return as a penalty, so the side owes one
  paid: number; // owed coins that were returned
  again: boolean; // the same side shoots again
  win: number; // -1 for nobody
  points: number; // of the winner
  draw: boolean;
}

const coinsOf = (side: number, ids: number[]) => ids.filter((id) => sideOf(id) === side);

/** Applies the rules to a shot that has come to rest, and updates the board. */
export function resolve(M: Board, strike: Pick<Strike, "balls" | "potted">): Outcome {
  const me = M.turn;
  const { potted } = strike;
  const outcome: Outcome = {
    by: me,
    potted: [...potted],
    mine: coinsOf(me, potted).length,
    theirs: coinsOf(1 - me, potted).length,
    queen: potted.includes(QUEEN),
    foul: false,
    striker: potted.includes(0),
    early: false,
    earlyOp: false,
    covered: false,
    queenBack: false,
    owe: false,
    paid: 0,
    again: false,
    win: -1,
    points: 0,
    draw: false,
  };
  M.shots++;
  M.b = atRest(strike.balls);

  if (!outcome.striker) {
    settleQueen(M, outcome);
    outcome.early = isClearedTooSoon(M, me);
    outcome.earlyOp = !outcome.early && isClearedTooSoon(M, 1 - me);
  }
  outcome.foul = outcome.striker || outcome.early || outcome.earlyOp;
  if (outcome.foul) punish(M, outcome);
  else {
    payDebt(M, outcome);
    outcome.again = outcome.mine > 0 || M.pending === me;
  }
  if (!outcome.again) M.turn = 1 - me;

  decide(M);
  if (!M.over) {
    setStriker(M);
    return outcome;
  }
  const won = M.winner < 0 ? 0 : points(M, M.winner);
  return { ...outcome, again: false, draw: M.draw, win: M.winner, points: won };
}

const isClearedTooSoon = (M: Board, side: number) => M.queenBy < 0 && left(M, side) === 0;

function returnQueen(M: Board, outcome: Outcome): void {
  spot(M, QUEEN);
  outcome.queenBack = true;
}

/** The queen is covered by pocketing one of the side's own coins in the same shot or the next. */
function settleQueen(M: Board, outcome: Outcome): void {
  if (M.pending < 0 && !outcome.queen) return;
  M.pending = -1;
  if (outcome.mine > 0) {
    M.queenBy = M.turn;
    outcome.covered = true;
  } else if (outcome.queen) M.pending = M.turn;
  else returnQueen(M, outcome);
}

function punish(M: Board, outcome: Outcome): void {
  const me = M.turn;
  // a rival whose last coin was pocketed too soon gets it back: without coins, they could only foul
  const theirs = isClearedTooSoon(M, 1 - me) ? coinsOf(1 - me, outcome.potted) : [];
  for (const id of [...coinsOf(me, outcome.potted), ...theirs]) spot(M, id);
  if (!queenOn(M) && M.queenBy < 0) returnQueen(M, outcome);
  M.pending = -1;

  const penalty = M.b.find(({ id, inPlay }) => !inPlay && sideOf(id) === me);
  if (penalty) spot(M, penalty.id);
  else {
    M.debt[me]++;
    outcome.owe = true;
  }
}

function payDebt(M: Board, outcome: Outcome): void {
  const paying = coinsOf(M.turn, outcome.potted).slice(0, M.debt[M.turn]);
  for (const id of paying) spot(M, id);
  M.debt[M.turn] -= paying.length;
  outcome.paid = paying.length;
}

/** Ends the game when a side has no coins left and the queen is covered, or after the last shot. */
function decide(M: Board): void {
  const white = left(M, 0);
  const black = left(M, 1);
  if (M.queenBy >= 0 && (white === 0 || black === 0)) M.winner = black === 0 ? 1 : 0;
  else if (M.shots < MAX_SHOTS) return;
  else if (white === black) M.winner = M.queenBy;
  else M.winner = white < black ? 0 : 1;
  M.over = true;
  M.draw = M.winner < 0;
}
