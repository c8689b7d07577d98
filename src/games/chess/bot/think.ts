import { readLevel } from "../../../game-kit/rules/levels";
import { type Board, loadGame, makeMove, unmakeMove } from "./board";
import { BLACK, fromOf, LETTER, promotionOf, squareNumber, toOf } from "./codes";
import { legalMoves } from "./moves";
import { begin, INF, isMateScore, type Search, search } from "./search";

/** `noise` is the largest random amount that is added to or subtracted from a move's score. */
export const LEVELS = {
  easy: { maxDepth: 1, timeMs: 300, noise: 180 },
  medium: { maxDepth: 3, timeMs: 800, noise: 35 },
  hard: { maxDepth: 40, timeMs: 1800, noise: 0 },
};

/** Every level has some noise in the first plies, so that games don't all open in the same way. */
const OPENING = { plies: 8, noise: 12 };
/** After this share of its time the bot starts no deeper search, as it couldn't finish it. */
const LAST_START = 0.55;

export interface ThinkOptions {
  level?: string;
  maxDepth?: number;
  timeMs?: number;
  noise?: number;
  rand?: () => number;
  now?: () => number;
}

export interface BotAnswer {
  from: number;
  to: number;
  promo: string; // in the mover's case; "" for none
  score: number; // for the side to move, including noise
  depth: number; // the deepest completed
  nodes: number;
  ms: number;
}

interface Candidate {
  move: number;
  score: number;
  jitter: number;
}

/** Converts a move's code to the squares and letters of the rules. */
export const decode = ({ side }: Board, move: number) => ({
  from: squareNumber(fromOf(move)),
  to: squareNumber(toOf(move)),
  promo: promotionOf(move) ? LETTER[promotionOf(move) + side * BLACK] : "",
});

/** Scores the candidates at one depth; returns the best one found before the search stopped. */
function iterate(state: Search, candidates: Candidate[], depth: number, isNoisy: boolean) {
  const scoreIn = (low: number, high: number) => 0 - search(state, depth - 1, 0 - high, 0 - low, 1);
  let alpha = -INF;
  let best: Candidate | null = null;
  for (const candidate of candidates) {
    // noise may lift any move to the top, so each needs its exact score
    const isExact = isNoisy || candidate === candidates[0];
    makeMove(state.board, candidate.move);
    let score = isExact ? scoreIn(-INF, INF) : scoreIn(alpha, alpha + 1);
    if (!isExact && score > alpha && !state.stopped) score = scoreIn(alpha, INF);
    unmakeMove(state.board);
    if (state.stopped) break;
    candidate.score = isMateScore(score) ? score : score + candidate.jitter;
    if (!isExact && score <= alpha) candidate.score--;
    if (best && candidate.score <= best.score) continue;
    best = candidate;
    alpha = Math.max(alpha, score);
  }
  return best;
}

export function think(
  state: Search,
  fen: string,
  earlier: string[],
  options: ThinkOptions,
): BotAnswer | null {
  const { rand = Math.random, now = Date.now } = options;
  const level = LEVELS[readLevel(options.level)];
  const maxDepth = options.maxDepth || level.maxDepth;
  const timeMs = options.timeMs || level.timeMs;
  const noise =
    (options.noise ?? level.noise) || (earlier.length < OPENING.plies ? OPENING.noise : 0);

  loadGame(state.board, fen, earlier);
  const started = now();
  begin(state, () => now() > started + timeMs);
  const candidates = legalMoves(state.board).map((move) => ({
    move,
    score: 0,
    jitter: noise ? Math.round((rand() * 2 - 1) * noise) | 0 : 0,
  }));
  if (candidates.length === 0) return null;

  let answer = candidates[0];
  let completed = 0;
  for (let depth = 1; depth <= maxDepth; depth++) {
    const best = iterate(state, candidates, depth, noise !== 0);
    if (best && (!state.stopped || best.score > answer.score || completed === 0)) answer = best;
    if (state.stopped) break;
    completed = depth;
    candidates.sort((a, b) => b.score - a.score);
    if (isMateScore(answer.score) || now() - started > timeMs * LAST_START) break;
  }
  return {
    ...decode(state.board, answer.move),
    score: answer.score,
    depth: completed || 1,
    nodes: state.nodes,
    ms: now() - started,
  };
}
