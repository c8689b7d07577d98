import type { Level } from "../../game-kit/rules/levels";
import {
  type Board,
  isOver,
  isOwnPit,
  legalMoves,
  N,
  newBoard,
  opposite,
  type Sown,
  STORE,
  sideSeeds,
  sow,
  total,
} from "./board";
import { aiMove, evaluate, HARD_BUDGET, searchBest } from "./bot";

/** A move that was played, and the board before it. */
export interface Entry {
  b: Board;
  turn: number;
  pit: number;
}

export interface MatchState {
  mode: "ai" | "2p"; // against the bot, who is player 1, or two people
  level: Level;
  daily: string | null; // the day of a daily
  board: Board;
  turn: number;
  history: Entry[]; // oldest first
  done: boolean;
}

const TOTAL_DAILY = 48;
const MAX_DAILY_PIT = 9;
const MAX_DRAWS = 10_000;

/** Gives both players the same random row, each as seen from their own side. */
function dailyLayout(rnd: () => number): Board {
  const row = [1, 1, 1, 1, 1, 1];
  let left = TOTAL_DAILY / 2 - row.length;
  for (let draws = 0; left > 0 && draws < MAX_DRAWS; draws++) {
    const pit = Math.floor(rnd() * row.length);
    if (row[pit] === MAX_DAILY_PIT) continue;
    row[pit]++;
    left--;
  }
  return [...row, 0, ...row, 0];
}

const newState = (
  mode: MatchState["mode"],
  level: Level,
  board: Board,
  daily: string | null = null,
): MatchState => ({
  mode,
  level,
  daily,
  board: board.slice(),
  turn: 0,
  history: [],
  done: false,
});

/** Plays a pit for the player to move; null, with nothing changed, if that isn't allowed. */
function applyMove(S: Omit<MatchState, "mode" | "level" | "daily">, pit: number): Sown | null {
  const { board, turn } = S;
  if (S.done || !isOwnPit(turn, pit) || !board[pit]) return null;
  S.history.push({ b: board.slice(), turn, pit });
  const sown = sow(board, turn, pit);
  S.turn = sown.next;
  S.done = sown.over;
  return sown;
}

/** Takes back one move or, against the bot, player 0's last move and all after it. Returns how many. */
function takeBack(S: Pick<MatchState, "mode" | "board" | "turn" | "history" | "done">): number {
  let count = 0;
  do {
    const entry = S.history.pop();
    if (!entry) break;
    S.board = entry.b;
    S.turn = entry.turn;
    S.done = false;
    count++;
  } while (S.mode === "ai" && S.turn !== 0);
  return count;
}

export function MancalaEngineFactory() {
  return {
    N,
    STORE,
    HARD_BUDGET,
    newBoard,
    legalMoves,
    sideSeeds,
    total,
    isOwnPit,
    opposite,
    sow,
    isOver,
    evaluate,
    searchBest,
    aiMove,
    dailyLayout,
    newState,
    applyMove,
    takeBack,
  };
}

export type MancalaEngine = ReturnType<typeof MancalaEngineFactory>;
