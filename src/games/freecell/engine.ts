import { isRed, newPack, rank, suit } from "../../core/cards/code";
import { fieldsOf, isList, isNumber, isWholes } from "../../game-kit/rules/checks";
import { isPile, isWholePack } from "../../game-kit/rules/pack";
import { BAD_DEAL, deal, MAX_DEAL, pickDeal, validDeal } from "./deals";
import {
  CELL,
  CELLS,
  COLUMNS,
  canMove,
  canStack,
  emptyCols,
  FOUND,
  type Freecell,
  freeCells,
  isNext,
  isRun,
  maxMove,
  pileAt,
  runLength,
  SOURCES,
} from "./position";

type AutoMove = [from: number, to: number, cards: 1];

export function FreecellEngineFactory() {
  const SUITS = "CDHS";
  const RANKS = "A23456789TJQK";

  const name = (card: number): string => RANKS[rank(card)] + SUITS[suit(card)];

  /** The card with a name such as "TD", or -1. */
  const parse = (text: string): number => newPack().map(name).indexOf(text.slice(0, 2));

  /** Starts a deal, with its safe cards already on the foundations. */
  function newGame(number: number): Freecell {
    const state: Freecell = {
      deal: number,
      cols: deal(number),
      cells: [-1, -1, -1, -1],
      found: [0, 0, 0, 0],
      hist: [],
      moves: 0,
      undos: 0,
    };
    autoAll(state);
    return state;
  }

  const clone = (state: Freecell): Freecell => ({
    deal: state.deal,
    cols: state.cols.map((col) => col.slice()),
    cells: state.cells.slice(),
    found: state.found.slice(),
    hist: state.hist.map((step) => [...step]),
    moves: state.moves,
    undos: state.undos,
  });

  function take({ cols, cells, found }: Freecell, from: number, n: number): number[] {
    if (from < CELL) return cols[from].splice(-n);
    if (from < FOUND) return cells.splice(from - CELL, 1, -1);
    return [4 * --found[from - FOUND] + from - FOUND];
  }

  function transfer(state: Freecell, from: number, n: number, to: number): void {
    const cards = take(state, from, n);
    if (to < CELL) state.cols[to].push(...cards);
    else if (to < FOUND) state.cells[to - CELL] = cards[0];
    else state.found[to - FOUND]++;
  }

  /** Moves cards if the rules allow it. */
  function move(state: Freecell, from: number, n: number, to: number, auto = false): boolean {
    if (!canMove(state, from, n, to)) return false;
    transfer(state, from, n, to);
    state.hist.push([from, to, n, auto ? 1 : 0]);
    if (!auto) state.moves++;
    return true;
  }

  const userMoves = ({ hist }: Freecell): boolean => hist.some(([, , , auto]) => !auto);

  /** Takes back the player's last move and the automatic moves after it. Returns how many in all. */
  function undo(state: Freecell): number {
    const last = state.hist.map(([, , , auto]) => !auto).lastIndexOf(true);
    if (last < 0) return 0;
    const steps = state.hist.splice(last).reverse();
    for (const [from, to, n] of steps) transfer(state, to, n, from);
    state.moves--;
    state.undos++;
    return steps.length;
  }

  /** Whether a card can go to its foundation, and no remaining card could need to be placed on it. */
  const isSafe = (state: Freecell, card: number): boolean =>
    isNext(state, card) &&
    (rank(card) <= 1 || state.found.every((n, s) => isRed(s) === isRed(card) || n >= rank(card)));

  /** Moves the first safe card to its foundation, or returns null if there is none. */
  function autoStep(state: Freecell): AutoMove | null {
    for (const from of SOURCES) {
      const [card] = pileAt(state, from).slice(-1);
      if (card === undefined || !isSafe(state, card)) continue;
      move(state, from, 1, FOUND + suit(card), true);
      return [from, FOUND + suit(card), 1];
    }
    return null;
  }

  function autoAll(state: Freecell): AutoMove[] {
    const made: AutoMove[] = [];
    for (let step = autoStep(state); step; step = autoStep(state)) made.push(step);
    return made;
  }

  const filledColumns = ({ cols }: Freecell) => COLUMNS.filter((col) => cols[col].length);
  const emptyColumns = ({ cols }: Freecell) => COLUMNS.filter((col) => !cols[col].length);

  /**
   * Where a tap moves cards, in order of preference: a foundation, a filled column, an empty
   * column, a free cell; -1 if nowhere.
   */
  function bestTarget(state: Freecell, from: number, n: number): number {
    const homes = state.found.map((_, s) => FOUND + s);
    const targets = [...homes, ...filledColumns(state), ...emptyColumns(state), ...CELLS];
    return targets.find((to) => canMove(state, from, n, to)) ?? -1;
  }

  /** How many of the picked cards fit on a place, counted from the exposed one. */
  function fitCount(state: Freecell, from: number, n: number, to: number): number {
    const fewest = from < CELL && to < CELL ? 1 : n;
    for (let k = n; k >= fewest; k--) if (canMove(state, from, k, to)) return k;
    return 0;
  }

  /** The move that a tap makes: all of the cards, or else as many from the end as fit on a column. */
  function bestMove(state: Freecell, from: number, n: number): { to: number; n: number } | null {
    const target = bestTarget(state, from, n);
    if (target >= 0) return { to: target, n };
    if (from >= CELL) return null;
    for (const columns of [filledColumns(state), emptyColumns(state)]) {
      for (let k = n - 1; k >= 1; k--) {
        const to = columns.find((col) => canMove(state, from, k, col));
        if (to !== undefined) return { to, n: k };
      }
    }
    return null;
  }

  /** Whether any move is left. Single cards are enough, since a run only moves if a single card can. */
  const hasMoves = (state: Freecell): boolean =>
    SOURCES.some((from) => bestTarget(state, from, 1) >= 0);

  const won = ({ found }: Freecell): boolean => found.reduce((sum, n) => sum + n) === 52;

  /** Whether a saved game has a valid deal number, every card once, and a history of steps. */
  function validState(saved: unknown): saved is Omit<Freecell, "hist" | "moves" | "undos"> {
    const { deal: number, cols, cells, found, hist } = fieldsOf(saved) ?? {};
    if (!validDeal(number) || !isList(cols, isPile) || cols.length !== COLUMNS.length) return false;
    if (!isWholes(cells, 4, -1, 51) || !isWholes(found, 4, 0, 13)) return false;
    const home = newPack().filter((card) => rank(card) < found[suit(card)]);
    const parked = cells.filter((card) => card >= 0);
    return isWholePack([...cols, parked, home]) && isList(hist ?? [], looksLikeStep);
  }

  return {
    SUITS,
    RANKS,
    MAX_DEAL,
    BAD_DEAL,
    CELL,
    FOUND,
    rank,
    suit,
    isRed,
    name,
    parse,
    validDeal,
    pickDeal,
    deal,
    newGame,
    clone,
    canStack,
    isRun,
    runLength,
    freeCells,
    emptyCols,
    maxMove,
    canMove,
    move,
    userMoves,
    undo,
    isSafe,
    autoStep,
    autoAll,
    bestTarget,
    fitCount,
    bestMove,
    hasMoves,
    won,
    validState,
  };
}

export type FreecellEngine = ReturnType<typeof FreecellEngineFactory>;

const looksLikeStep = (step: unknown): step is unknown[] =>
  Array.isArray(step) &&
  step.length === 4 &&
  isNumber(step[0], 0, 15) &&
  isNumber(step[1], 0, 15) &&
  isNumber(step[2], 1, 13);
