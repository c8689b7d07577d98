import { withDraws } from "../../core/random";
import { type Fields, isList, isWhole } from "../../game-kit/rules/checks";

/** 0 to 80: colour + 3 × shape + 9 × count + 27 × fill, each of them 0 to 2. */
export type Card = number;

/** Ten trios, or the whole deck. */
export type Mode = "short" | "deck";

export interface TrioGame {
  mode: Mode;
  deck: Card[]; // the last card is drawn first
  table: Card[]; // by place
  found: number; // trios taken
  mistakes: number; // picks of three cards that were no trio
  hints: number;
  over: boolean;
  added: number; // how many times cards were added because there was no trio
}

const CARDS = 81;
const TABLE = 12;
const FEATURES = [0, 1, 2, 3];

export function TrioEngineFactory() {
  const GOAL_SHORT = 10;

  /** A card's colour (0), shape (1), count (2) or fill (3). */
  const feat = (card: Card, k: number): number => Math.floor(card / 3 ** k) % 3;

  /** The only card that makes a trio with these two. */
  const third = (a: Card, b: Card): Card =>
    FEATURES.reduce((card, k) => card + ((6 - feat(a, k) - feat(b, k)) % 3) * 3 ** k, 0);

  const isTrio = (a: Card, b: Card, c: Card): boolean => a !== b && third(a, b) === c;

  /** All trios on a table, each as three ascending places, sorted. A card below 0 is a gap. */
  function trios(table: Card[]): number[][] {
    const placeOf = new Map(table.map((card, place) => [card, place]));
    const found: number[][] = [];
    for (let i = 0; i < table.length; i++) {
      for (let j = i + 1; j < table.length; j++) {
        if (table[i] < 0 || table[j] < 0) continue;
        const k = placeOf.get(third(table[i], table[j])) ?? -1;
        if (k > j) found.push([i, j, k]);
      }
    }
    return found;
  }

  const shuffle = (random: () => number): Card[] =>
    withDraws(random).shuffle(Array.from({ length: CARDS }, (_, card) => card));

  /** Draws up to `count` cards from the deck, in order. */
  const draw = ({ deck }: TrioGame, count: number): Card[] =>
    deck.splice(Math.max(0, deck.length - count)).reverse();

  function newGame(mode: string, random: () => number): TrioGame {
    const game: TrioGame = {
      mode: mode === "deck" ? "deck" : "short",
      deck: shuffle(random),
      table: [],
      found: 0,
      mistakes: 0,
      hints: 0,
      over: false,
      added: 0,
    };
    game.table = draw(game, TABLE);
    ensure(game);
    return game;
  }

  /** Adds cards until there is a trio on the table, then checks whether the game is over. */
  function ensure(game: TrioGame): void {
    const hasNoTrio = () => trios(game.table).length === 0;
    while (game.deck.length > 0 && hasNoTrio()) {
      game.table.push(...draw(game, 3));
      game.added++;
    }
    if (game.mode === "deck" ? hasNoTrio() : game.found >= GOAL_SHORT) game.over = true;
  }

  /** Takes the cards at three places, in the order picked. Returns false if they are no trio. */
  function take(game: TrioGame, places: number[]): boolean {
    if (game.over || places.length !== 3) return false;
    const { table, deck } = game;
    const [a, b, c] = places.map((place) => table[place]);
    if (!places.every((place) => place in table) || !isTrio(a, b, c)) {
      game.mistakes++;
      return false;
    }
    game.found++;
    if (table.length <= TABLE && deck.length >= 3) {
      for (const place of places) [table[place]] = draw(game, 1);
    } else {
      game.table = table.filter((_, place) => !places.includes(place));
      game.table.push(...draw(game, TABLE - game.table.length));
    }
    ensure(game);
    return true;
  }

  /** The next place to reveal in the trio that earlier hints have begun to show; -1 for none. */
  function hint({ table }: TrioGame, shown: number[]): number {
    const all = trios(table);
    const trio = all.find((places) => shown.every((place) => places.includes(place))) ?? all[0];
    return trio?.find((place) => !shown.includes(place)) ?? -1;
  }

  function stars({ mistakes, hints }: TrioGame): number {
    if (mistakes + hints === 0) return 3;
    return mistakes + hints <= 2 ? 2 : 1;
  }

  /** Whether a stored value is a valid game. */
  function valid(saved: unknown): saved is Omit<TrioGame, "over" | "added"> & Fields {
    const { mode, deck, table, found, mistakes, hints } = (saved ?? {}) as Record<string, unknown>;
    const isCard = (card: unknown): card is Card => isWhole(card, 0, CARDS - 1);
    if (!isList(deck, isCard) || !isList(table, isCard)) return false;
    const cards = deck.length + table.length;
    return (
      (mode === "short" || mode === "deck") &&
      new Set([...deck, ...table]).size === cards &&
      typeof found === "number" &&
      cards + 3 * found <= CARDS &&
      table.length >= 3 &&
      typeof mistakes === "number" &&
      typeof hints === "number"
    );
  }

  return {
    GOAL_SHORT,
    feat,
    isTrio,
    third,
    trios,
    shuffle,
    newGame,
    ensure,
    take,
    hint,
    stars,
    valid,
  };
}

export type TrioEngine = ReturnType<typeof TrioEngineFactory>;
