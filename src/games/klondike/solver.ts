import { isRed, newPack, rank, suit } from "../../core/cards/code";
import type { Klondike, Source, Target } from "./position";

/** A move of a solution; null is a tap on the stock. */
export type SolverMove = { src: Source; dst: Target } | null;

export interface Solution {
  solved: boolean;
  nodes: number; // positions visited
  path: SolverMove[] | null; // from the start to the win
}

/**
 * A position is a row of bytes. A move copies the row and changes a few bytes, so it never has to be
 * undone. The first 52 bytes say where each card is: on another card, or in one of these places.
 */
const COLUMN = 52; // to 58: at the bottom of a column
const HOME = 59;
const TALON = 60; // stock and waste as one pile, part of which has been drawn

/** The offsets of the other fields in the row. */
const FOUND = 52; // to 55: cards home, by suit
const DOWN = 56; // to 62: face-down cards of each column
const DRAWN = 63; // how many cards of the talon are in the waste
/** The bytes before this offset identify a position; the rest follows from them. */
const IDENTITY_END = 64;
const LOWEST = 64; // to 70: the lowest face-up card of each column
const TOP = 71; // to 77: the top card of each column
const TALON_SIZE = 78; // how many cards the talon has
const TALON_CARDS = 79; // to 102: the talon's cards, in the order in which they are drawn
const ROW_LENGTH = 103;

const NONE = 63; // stands for "no card"
const KING = 12;
const COLUMNS = [0, 1, 2, 3, 4, 5, 6];

/** A move is a number too: 8 * from + to. A `from` of 0 to 6 moves all face-up cards of a column. */
const TOPS = 7; // to 13: the top card of a column
const WASTE = 14;
const STOCK = 15;
/** `to` is a column, 0 to 6, or home. */
const TO_HOME = 7;

/** Has a 1 at 64 * card + top if the card may go onto a column with that top card. */
const FITS_ON = new Uint8Array(64 * 64);
for (const card of newPack()) {
  if (rank(card) === KING) FITS_ON[64 * card + NONE] = 1;
  else {
    const higher = 4 * (rank(card) + 1);
    for (let top = higher; top < higher + 4; top++) {
      if (isRed(top) !== isRed(card)) FITS_ON[64 * card + top] = 1;
    }
  }
}

/**
 * Searches for a win, depth first, in at most `limit` positions. Positions seen before are skipped,
 * which also ends the passes through the stock. Every daily deal depends on the order of the moves:
 * never change it.
 */
export function solve(start: Klondike, limit: number): Solution {
  const rows = [rowOf(start)]; // the positions from the start to the current one
  const moves: number[] = []; // the moves between them
  const todo: number[] = []; // moves to try, the next one at the end: 128 * row index + move
  const seen = new Set<number>();
  let at = 0;
  let nodes = 0;
  while (!isWon(rows[at])) {
    nodes++;
    if (nodes > limit) return { solved: false, nodes, path: null };
    const id = signature(rows[at]);
    if (!seen.has(id)) {
      seen.add(id);
      const next = movesOf(rows[at]);
      for (let i = next.length - 1; i >= 0; i--) todo.push(128 * at + next[i]);
    }
    const step = todo.pop();
    if (step === undefined) return { solved: false, nodes, path: null };
    at = step >> 7;
    moves[at] = step & 127;
    rows[at + 1] ??= new Uint8Array(ROW_LENGTH);
    rows[at + 1].set(rows[at]);
    at++;
    play(rows[at], step & 127, start.draw);
  }
  const path = moves.slice(0, at).map((move, i) => describe(rows[i], move));
  return { solved: true, nodes, path };
}

function rowOf({ tab, down, stock, waste, found }: Klondike): Uint8Array {
  const row = new Uint8Array(ROW_LENGTH).fill(HOME, 0, 52);
  const talon = waste.concat(stock.slice().reverse());
  for (const card of talon) row[card] = TALON;
  row.set(found, FOUND);
  row.set(down, DOWN);
  row[DRAWN] = waste.length;
  row[TALON_SIZE] = talon.length;
  row.set(talon, TALON_CARDS);
  tab.forEach((cards, col) => {
    cards.forEach((card, i) => {
      row[card] = i > 0 ? cards[i - 1] : COLUMN + col;
    });
    row[LOWEST + col] = cards.length ? cards[down[col]] : NONE;
    row[TOP + col] = cards.length ? cards[cards.length - 1] : NONE;
  });
  return row;
}

const isWon = (row: Uint8Array): boolean =>
  row[FOUND] + row[FOUND + 1] + row[FOUND + 2] + row[FOUND + 3] === 52;

/** A hash of the position, of 52 bits. */
function signature(row: Uint8Array): number {
  let a = 1;
  let b = 2;
  for (let i = 0; i < IDENTITY_END; i++) {
    a = Math.imul(a ^ row[i], 0x01000193);
    b = Math.imul(b + row[i], 0x9e3779b1) ^ (b >>> 15);
  }
  return (a >>> 0) * 2 ** 20 + (b >>> 12);
}

const canGoHome = (row: Uint8Array, card: number): boolean =>
  card !== NONE && row[FOUND + suit(card)] === rank(card);

/** The moves worth trying, best first. */
function movesOf(row: Uint8Array): number[] {
  const moves: number[] = [];
  const waste = row[DRAWN] ? row[TALON_CARDS + row[DRAWN] - 1] : NONE;
  if (canGoHome(row, waste)) moves.push(8 * WASTE + TO_HOME);
  let isKingWaiting = waste !== NONE && rank(waste) === KING; // whether a king could use an empty column
  for (const col of COLUMNS) {
    if (canGoHome(row, row[TOP + col])) moves.push(8 * (TOPS + col) + TO_HOME);
    if (row[DOWN + col] && rank(row[LOWEST + col]) === KING) isKingWaiting = true;
  }
  for (const col of COLUMNS) {
    const card = row[LOWEST + col];
    // a run is moved only to uncover a card, or to clear its column for a king
    const isWorthIt = row[DOWN + col] > 0 || (isKingWaiting && rank(card) !== KING);
    if (card !== NONE && isWorthIt) addColumns(moves, row, card, col);
  }
  if (waste !== NONE) addColumns(moves, row, waste, WASTE);
  if (row[TALON_SIZE]) moves.push(8 * STOCK);
  return moves;
}

/** Adds a card's moves onto columns. Empty columns are all alike, so only the first one is added. */
function addColumns(moves: number[], row: Uint8Array, card: number, from: number): void {
  for (const col of COLUMNS) {
    const top = row[TOP + col];
    if (!FITS_ON[64 * card + top]) continue;
    moves.push(8 * from + col);
    if (top === NONE) return;
  }
}

function play(row: Uint8Array, move: number, draw: number): void {
  const from = move >> 3;
  const to = move & 7;
  if (from === STOCK) {
    const drawn = row[DRAWN];
    row[DRAWN] = drawn < row[TALON_SIZE] ? Math.min(drawn + draw, row[TALON_SIZE]) : 0;
  } else if (from === WASTE) {
    const place = TALON_CARDS + --row[DRAWN];
    const card = row[place];
    row.copyWithin(place, place + 1, TALON_CARDS + row[TALON_SIZE]--);
    put(row, card, card, to);
  } else {
    const col = from % TOPS;
    const top = row[TOP + col];
    const card = to === TO_HOME ? top : row[LOWEST + col];
    const under = row[card];
    row[TOP + col] = under < COLUMN ? under : NONE;
    if (card === row[LOWEST + col]) {
      row[LOWEST + col] = row[TOP + col];
      if (under < COLUMN) row[DOWN + col]--;
    }
    put(row, card, top, to);
  }
}

/** Puts a run, given by its lowest and its top card, onto a column or home. */
function put(row: Uint8Array, card: number, top: number, to: number): void {
  if (to === TO_HOME) {
    row[card] = HOME;
    row[FOUND + suit(card)]++;
    return;
  }
  const under = row[TOP + to];
  row[card] = under === NONE ? COLUMN + to : under;
  if (under === NONE) row[LOWEST + to] = card;
  row[TOP + to] = top;
}

/** Translates a move in a position into the engine's terms. */
function describe(row: Uint8Array, move: number): SolverMove {
  const from = move >> 3;
  const to = move & 7;
  if (from === STOCK) return null;
  const dst: Target = to === TO_HOME ? { k: "found" } : { k: "tab", col: to };
  if (from === WASTE) return { src: { k: "waste" }, dst };
  const col = from % TOPS;
  let i = 0;
  for (
    let card = row[from < TOPS ? LOWEST + col : TOP + col];
    row[card] < COLUMN;
    card = row[card]
  ) {
    i++;
  }
  return { src: { k: "tab", col, i }, dst };
}
