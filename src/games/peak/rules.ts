import { clamp, withDraws } from "../../core/random";
import { takeOut } from "../../game-kit/rules/pack";

/** How many cards of each face the deck has. A card is represented by its face. */
// biome-ignore format: a table
export const COUNTS: Record<number, number> = {
  2: 16, 3: 12, 4: 9, 5: 8, 6: 6, 7: 6, 8: 5, 9: 4, 10: 4, 11: 4,
  12: 3, 13: 3, 14: 3, 15: 2, 16: 1, 17: 1, 18: 1, 19: 1, 20: 1,
};

/** Cards dealt to each player. */
export const HAND = 6;
/** Limits for the number of players. */
export const MIN = 3;
export const MAX = 6;

/** One game. Seat 0 is the player's; the last card of a pile is its top. */
export interface Game {
  n: number; // players
  pile: number[];
  hands: number[][];
  table: number[]; // the card in front of each seat; 0 for none
  discard: number[];
  turn: number;
  winners: number[]; // the one seat that has won; empty while the game is running
  moves: number; // cards played
}

/** Something that happened; `p` is a seat. */
export type Happening =
  | { t: "play"; p: number; face: number; v: number } // `v` is what the card is worth
  | { t: "beat"; p: number; face: number } // the card was knocked down
  | { t: "reshuffle"; k: number } // the discards became a pile of `k` cards
  | { t: "draw"; p: number; face: number }
  | { t: "clear"; p: number; face: number } // the card survived a whole round and was discarded
  | { t: "win"; ps: number[] };

/** What playing a face would do: its worth, the seats it would beat, and those with an equal card. */
export interface Preview {
  v: number;
  beaten: number[];
  partners: number[];
}

/** Lists the cards for a table of counts, in ascending order. */
export const spread = (counts: Record<number, number>): number[] =>
  Object.entries(counts).flatMap(([face, many]) => new Array<number>(many).fill(Number(face)));

export const deck = (): number[] => spread(COUNTS);

/** Creates a game from a given position, with seat 0 to move. */
export const make = (hands: number[][], pile: number[] = [], table?: number[]): Game => ({
  n: hands.length,
  pile: [...pile],
  hands: hands.map((hand) => [...hand]),
  table: table ? [...table] : hands.map(() => 0),
  discard: [],
  turn: 0,
  winners: [],
  moves: 0,
});

export const clone = (game: Game): Game => ({
  ...make(game.hands, game.pile, game.table),
  discard: [...game.discard],
  turn: game.turn,
  winners: [...game.winners],
  moves: game.moves,
});

export function newGame(players: number, random: () => number, first = 0): Game {
  const n = clamp(Math.trunc(players) || 0, MIN, MAX);
  const pile = withDraws(random).shuffle(deck());
  const dealt = pile.splice(-HAND * n).reverse();
  const hands = Array.from({ length: n }, (_, seat) => dealt.filter((_, i) => i % n === seat));
  return { ...make(hands, pile), turn: first > 0 && first < n ? Math.trunc(first) : 0 };
}

type Table = Pick<Game, "table">;

/** How many cards of a face are on the table. */
export function count({ table }: Table, face: number): number {
  let found = 0;
  for (let seat = table.indexOf(face); seat >= 0; seat = table.indexOf(face, seat + 1)) found++;
  return found;
}

/** What a seat's card is worth: its face, times the number of equal cards on the table. */
export const value = (game: Table, seat: number): number =>
  game.table[seat] * count(game, game.table[seat]);

export const over = (game: Game): boolean => game.winners.length > 0;

/**
 * Starts a turn: if the seat's card is still standing, it is discarded. A seat wins when this happens
 * and its hand is empty.
 */
export function begin(game: Game): Happening[] {
  const { turn: p, table } = game;
  const face = table[p];
  if (over(game) || !face) return [];
  game.discard.push(face);
  table[p] = 0;
  const left: Happening = { t: "clear", p, face };
  if (game.hands[p].length > 0) return [left];
  game.winners = [p];
  return [left, { t: "win", ps: [p] }];
}

const mayPlay = (game: Game): boolean => !over(game) && !game.table[game.turn];

/** The faces that the seat to move may play, each once, in ascending order. */
export const legal = (game: Game): number[] =>
  mayPlay(game) ? [...new Set(game.hands[game.turn])].sort((a, b) => a - b) : [];

/** The seats whose cards are worth less than `worth`. Equal cards always fall together. */
function seatsBelow(game: Table, worth: number): number[] {
  const seats: number[] = [];
  for (let seat = 0; seat < game.table.length; seat++) {
    const face = game.table[seat];
    // only counts lower faces, as the hard bot calls this ten thousand times per move
    if (face > 0 && face < worth && value(game, seat) < worth) seats.push(seat);
  }
  return seats;
}

/** Plays a card for the seat to move and passes the turn. Returns null if that isn't allowed. */
export function play(game: Game, face: number): Happening[] | null {
  const { turn, table, hands } = game;
  if (!mayPlay(game) || !hands[turn].includes(face)) return null;
  takeOut(hands[turn], face);
  table[turn] = face;
  game.moves++;
  const v = value(game, turn);
  const events: Happening[] = [{ t: "play", p: turn, face, v }];

  const fallen = seatsBelow(game, v);
  if (fallen.length > 0) knockDown(game, fallen, events);
  game.turn = (turn + 1) % game.n;
  return events;
}

/** Discards all the beaten cards before any of their owners draws. */
function knockDown(game: Game, fallen: number[], events: Happening[]): void {
  const { table, hands } = game;
  for (const p of fallen) {
    events.push({ t: "beat", p, face: table[p] });
    game.discard.push(table[p]);
    table[p] = 0;
  }
  for (const p of fallen) {
    if (game.pile.length === 0) events.push({ t: "reshuffle", k: refill(game) });
    const drawn = game.pile.pop() ?? 0; // never empty: the beaten cards alone are enough for everyone
    hands[p].push(drawn);
    events.push({ t: "draw", p, face: drawn });
  }
}

/** Shuffles the discards into a new pile and returns its size. The position alone is the seed. */
function refill(game: Game): number {
  const cards = game.discard;
  let hash = Math.imul(game.moves, 2654435761);
  for (const card of cards) hash = Math.imul(hash ^ card, 16777619);
  for (let i = cards.length - 1; i > 0; i--) {
    hash = (Math.imul(hash, 1103515245) + 12345) >>> 0;
    const j = (hash >>> 8) % (i + 1);
    [cards[i], cards[j]] = [cards[j], cards[i]];
  }
  game.pile = cards;
  game.discard = [];
  return cards.length;
}

export function preview({ table, turn }: Game, face: number): Preview {
  const tried = { table: table.map((card, seat) => (seat === turn ? face : card)) };
  const v = value(tried, turn);
  const partners = [...table.keys()].filter((seat) => seat !== turn && table[seat] === face);
  return { v, beaten: seatsBelow(tried, v), partners };
}
