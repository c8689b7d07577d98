/*
 * Measures puzzles and turns the measurements into ratings. `traitsOf` goes through the solver's
 * moves and asks the analyst how soon it settles on each of them, and `estimate` weighs the
 * resulting numbers and maps their sum to a rating. `fit` works the other way round: from samples
 * with known ratings it derives weights on the scale that `estimate` expects. The trait names tie
 * these steps together, so a changed trait needs newly fitted weights.
 */
import { attacked, inCheck, legal, make } from "../../src/games/chess/moves";
import { uciOf } from "../../src/games/chess/notation";
import { otherSide, rowOf, VALUE } from "../../src/games/chess/position";
import type { Analyst } from "./analyst";
import { lead, mates, type Ply, type Puzzle, solverPlies } from "./line";
import { TIERS } from "./list";

/**
 * The limit for the first position. Later ones get 4, as they only feed `hiddenAtAGlance`.
 */
const DEPTH = 6;

/** Measures what makes a puzzle hard for people. */
export function traitsOf(analyst: Analyst, puzzle: Puzzle) {
  const plies = solverPlies(puzzle);
  const [first] = plies;
  const count = (is: (ply: Ply) => boolean) => plies.filter(is).length;
  const checks = ({ after }: Ply) => inCheck(after);
  const takes = ({ move }: Ply) => !!(move.captured || move.promo);
  const isQuiet = (ply: Ply) => !checks(ply) && !takes(ply);
  // The moved piece is worth more than what it takes (0 for nothing) and lands on an attacked
  // square.
  const isOffer = ({ move, after, before }: Ply) =>
    VALUE[move.piece.toLowerCase()] > (VALUE[move.captured.toLowerCase()] ?? 0) &&
    attacked(after.board, move.to, otherSide(before.turn));
  // White's move counts if its row number grows, Black's if it shrinks. From row 4 to 6, White
  // gets 2 and Black -2; sideways moves give 0 and don't count.
  const retreats = ({ move, before }: Ply) =>
    (rowOf(move.to) - rowOf(move.from)) * (before.turn === "w" ? 1 : -1) > 0;
  const forcingMoves = (ply: Ply) =>
    legal(ply.before).filter((move) => move.captured || inCheck(make(ply.before, move))).length;

  analyst.forget();
  const views = plies.map(({ before, move }, i) => {
    const seen = analyst.deepen(before, i === 0 ? DEPTH : DEPTH - 2);
    // With right answers at [no, yes, no, yes], the last "no" has index 2, so `found` is 3: a
    // lucky early hit doesn't count. It is 0 if every answer was right. `understood` also demands
    // a score above 180, so it is never less than `found`.
    const isRight = seen.map((best) => best.move === uciOf(move));
    const wins = seen.map((best, d) => isRight[d] && best.score > 180);
    return { found: isRight.lastIndexOf(false) + 1, understood: wins.lastIndexOf(false) + 1 };
  });
  const last = plies[plies.length - 1];
  const isMate = mates(last);
  // Counts that can grow large go through log(1 + n), which dampens them and gives 0 for none.
  // `sacrifice` can't be negative, as the first position is among those compared: leads of 2, -1
  // and 4 give 3.
  return {
    base: 1,
    moves: plies.length,
    oneMove: Number(plies.length === 1),
    mate: Number(isMate),
    mateMoves: isMate ? plies.length : 0,
    firstChecks: Number(checks(first)),
    quietMoves: count(isQuiet),
    offers: count(isOffer),
    sacrifice: Math.min(5, lead(first.before) - Math.min(...plies.map((p) => lead(p.before)))),
    retreats: count(retreats),
    piecesUsed: plies.filter((ply, i) => ply.move.from !== plies[i - 1]?.move.to).length,
    forcingMoves: Math.log(1 + plies.reduce((sum, ply) => sum + forcingMoves(ply), 0)),
    defences: Math.log(1 + legal(first.after).length),
    crowd: first.before.board.filter(Boolean).length / 10,
    depthToFind: views[0].found,
    depthToUnderstand: views[0].understood,
    checksAtHand: Math.log(
      1 + legal(first.before).filter((m) => inCheck(make(first.before, m))).length,
    ),
    prize: isMate ? 0 : (VALUE[last.move.captured.toLowerCase()] ?? 0),
    byPawn: Number(first.move.piece.toLowerCase() === "p"),
    replyChoices: Math.log(1 + plies.reduce((sum, ply) => sum + legal(ply.after).length, 0)),
    hiddenAtAGlance: views.filter(({ found }) => found > 0).length,
  };
}

/**
 * Derived from the result, so the compiler demands a weight for each new trait.
 */
export type Traits = ReturnType<typeof traitsOf>;

/**
 * How much each trait adds to a puzzle's hardness, in thousandths of the hardness's standard
 * deviation. These are the results of `fit` for about 2,000 rated puzzles.
 */
const WEIGHTS: Traits = {
  base: -3893,
  moves: 136,
  oneMove: 259,
  mate: 400,
  mateMoves: -193,
  firstChecks: -508,
  quietMoves: 272,
  offers: -35,
  sacrifice: 41,
  retreats: 232,
  piecesUsed: 106,
  forcingMoves: 728,
  defences: 73,
  crowd: 270,
  depthToFind: -53,
  depthToUnderstand: 48,
  checksAtHand: 397,
  prize: -73,
  byPawn: 190,
  replyChoices: 211,
  hiddenAtAGlance: 693,
};

/**
 * Estimates a puzzle's rating. Most puzzles have a hardness close to the average, but the ratings
 * of those 2,000 puzzles were spread evenly over the three tiers. So the rating follows from a
 * puzzle's rank among them. The rank is calculated with the logistic function, which is close to
 * the normal distribution.
 */
export function estimate(traits: Traits, weights = WEIGHTS): number {
  const hardness = keysOf(traits).reduce((sum, key) => sum + traits[key] * weights[key], 0) / 1000;
  // A hardness of 0 gives 0.5, the middle of the whole range; a hardness of 1 gives about 0.85.
  const place = 1 / (1 + Math.exp(-1.7 * hardness));
  return Math.floor(TIERS.easy.from + place * (TIERS.hard.below - TIERS.easy.from));
}

const keysOf = (traits: Traits) => Object.keys(traits) as (keyof Traits)[];
const mean = (values: number[]) => values.reduce((a, b) => a + b, 0) / values.length;

/**
 * Divides by n, not n - 1. With the same list twice, it is the variance.
 */
function covariance(a: number[], b: number[]): number {
  const meanA = mean(a);
  const meanB = mean(b);
  return mean(a.map((value, i) => (value - meanA) * (b[i] - meanB)));
}

/** Calculates the weights by least squares. */
export function fit(samples: Traits[], ratings: number[]): Traits {
  // `base` is 1 in each sample, so its covariances are 0 and it would give a zero pivot.
  const keys = keysOf(samples[0]).filter((key) => key !== "base");
  const columns = keys.map((key) => samples.map((traits) => traits[key]));
  const equations = columns.map((a) => [...columns, ratings].map((b) => covariance(a, b)));
  // Gauss-Jordan elimination: each row clears its column in all other rows, so only the diagonal
  // and the ratings column remain. [2, 1, 5] and [1, 3, 10] become [2, 0, 2] and [0, 2.5, 7.5],
  // with slopes 1 and 3. Each trait must vary and not be a linear combination of others.
  equations.forEach((pivot, i) => {
    for (const row of equations.filter((other) => other !== pivot)) {
      const factor = row[i] / pivot[i];
      for (let k = 0; k < row.length; k++) row[k] -= factor * pivot[k];
    }
  });
  const slopes = equations.map((row, i) => row[keys.length] / row[i]);
  const sums = samples.map((_, n) => slopes.reduce((sum, w, i) => sum + w * columns[i][n], 0));
  const scale = 1000 / Math.sqrt(covariance(sums, sums));
  // Makes the average hardness of the samples 0. With a scale of 20 and a mean sum of 200, it is
  // -4000. The copied sample only supplies the keys; the loop replaces its other values.
  const weights = { ...samples[0], base: Math.round(-scale * mean(sums)) };
  keys.forEach((key, i) => {
    weights[key] = Math.round(slopes[i] * scale);
  });
  return weights;
}

/** How well estimates agree with ratings. */
export const agreement = (estimates: number[], ratings: number[]) => ({
  correlation:
    covariance(estimates, ratings) /
    Math.sqrt(covariance(estimates, estimates) * covariance(ratings, ratings)),
  meanError: mean(estimates.map((value, i) => Math.abs(value - ratings[i]))),
});
