import { withDraws } from "../../core/random";
import { isList, isWhole } from "../../game-kit/rules/checks";

/** Cards face down on a grid. Their places are numbered row by row. */
export interface Table {
  n: number; // cards
  cols: number;
  rows: number;
  cards: number[]; // the picture on each card; every picture appears twice
  found: boolean[];
  open: number[]; // places face up but not found: the first card of a move, or both of a miss
  seen: boolean[]; // whether each card has been face up
  moves: number; // counted when the second card is turned up
  misses: number; // failed moves where the first card's partner had already been seen
  done: boolean;
}

export type Turn = "first" | "match" | "miss" | "won";

export function PairsEngineFactory() {
  /** Columns and rows, by the number of cards. */
  const SIZES: Record<number, [cols: number, rows: number]> = {
    16: [4, 4],
    24: [4, 6],
    36: [6, 6],
  };
  const ORDER = [16, 24, 36];
  const DAILY_SIZE = 24;
  const SYMBOLS = 18;

  function laidOut(cards: number[]): Table {
    const [cols, rows] = SIZES[cards.length];
    const found = cards.map(() => false);
    const seen = cards.map(() => false);
    const n = cards.length;
    return { n, cols, rows, cards, found, open: [], seen, moves: 0, misses: 0, done: false };
  }

  /** Shuffles all pictures first, then the cards: every daily depends on this order of the draws. */
  function make(n: number, random: () => number): Table {
    const { shuffle } = withDraws(random);
    const all = Array.from({ length: SYMBOLS }, (_, picture) => picture);
    const pictures = shuffle(all).slice(0, (ORDER.includes(n) ? n : 16) / 2);
    return laidOut(shuffle([...pictures, ...pictures]));
  }

  const partner = (cards: number[], place: number): number =>
    cards.findIndex((picture, i) => i !== place && picture === cards[place]);

  /** Turns the two cards of a miss face down again. */
  function settle(table: Table): void {
    if (table.open.length === 2) table.open = [];
  }

  /** Turns a card face up. Returns null, and changes nothing, if it can't be turned. */
  function flip(table: Table, place: number): Turn | null {
    const { cards, found, seen } = table;
    if (found[place] !== false || table.open.includes(place)) return null;
    settle(table);
    table.open.push(place);
    seen[place] = true;
    if (table.open.length === 1) return "first";

    const [first] = table.open;
    table.moves++;
    if (cards[first] !== cards[place]) {
      if (seen[partner(cards, first)]) table.misses++;
      return "miss";
    }
    found[first] = true;
    found[place] = true;
    table.open = [];
    table.done = !found.includes(false);
    return table.done ? "won" : "match";
  }

  const pairsLeft = ({ found }: Table): number => found.filter((is) => !is).length / 2;

  /** The most moves that count as a sharp game: one and a half per pair. */
  const perfect = (n: number): number => Math.ceil((n / 2) * 1.5);

  /** Restores a saved table with every unfound card face down. Returns null if it is damaged. */
  function restore(saved: unknown): Table | null {
    const { n, cards, found, seen, moves, misses } = (saved ?? {}) as Record<string, unknown>;
    const fits = (list: unknown): list is unknown[] => Array.isArray(list) && list.length === n;
    const isPicture = (card: unknown): card is number => isWhole(card, 0, SYMBOLS - 1);
    if (!ORDER.includes(n as number) || !fits(cards) || !fits(found)) return null;
    if (!isList(cards, isPicture)) return null;
    const isPaired = (picture: number, place: number) =>
      cards.filter((card) => card === picture).length === 2 &&
      !found[place] === !found[partner(cards, place)];
    if (!cards.every(isPaired)) return null;
    const count = (value: unknown) => Math.max(0, typeof value === "number" ? value | 0 : 0);
    return {
      ...laidOut(cards.slice()),
      found: found.map(Boolean),
      seen: (fits(seen) ? seen : found).map(Boolean),
      moves: count(moves),
      misses: count(misses),
      done: found.every(Boolean),
    };
  }

  return { SIZES, ORDER, DAILY_SIZE, SYMBOLS, make, flip, settle, pairsLeft, perfect, restore };
}
