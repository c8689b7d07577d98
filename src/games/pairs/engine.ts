import { withDraws } from "../../core/random";
import { isList, isWhole } from "../../game-kit/rules/checks";

/** Cards face down on a grid. Their places are counted row by row. */
export interface Table {
  n: number; // cards
  cols: number;
  rows: number;
  cards: number[]; // the picture of each; every picture lies twice
  found: boolean[];
  open: number[]; // places face up and not found: the first card of a move, or the two of a miss
  seen: boolean[]; // has been face up
  moves: number; // counted at their second card
  misses: number; // failed moves whose first card's partner had been seen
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

  /** Draws: a shuffle of all pictures, then one of the cards. */
  function make(n: number, random: () => number): Table {
    const { shuffle } = withDraws(random);
    const all = Array.from({ length: SYMBOLS }, (_, picture) => picture);
    const pictures = shuffle(all).slice(0, (ORDER.includes(n) ? n : 16) / 2);
    return laidOut(shuffle([...pictures, ...pictures]));
  }

  const partner = (cards: number[], place: number): number =>
    cards.findIndex((picture, i) => i !== place && picture === cards[place]);

  /** Turns a miss that is in view face down. */
  function settle(table: Table): void {
    if (table.open.length === 2) table.open = [];
  }

  /** Turns a card up; null when that is refused, which changes nothing. */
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

  /** The most moves of a sharp game: one and a half a pair. */
  const perfect = (n: number): number => Math.ceil((n / 2) * 1.5);

  /** Rebuilds a stored table, with no card in view; null when it is damaged. */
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
