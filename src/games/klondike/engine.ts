import { isRed, newPack, rank, suit } from "../../core/cards/code";
import { withDraws } from "../../core/random";
import type { Klondike, MoveStep, Source, Step, Target } from "./position";
import { solve } from "./solver";

const KING = 12;

export function KlondikeEngineFactory() {
  /** Deals tried for a daily, and positions that the solver may visit in each of them. */
  const DAILY_TRIES = 40;
  const SOLVE_LIMIT = 20000;

  /** Calls `random` 51 times. */
  function deal(random: () => number, draw: number): Klondike {
    const pack = withDraws(random).shuffle(newPack());
    return {
      tab: [1, 2, 3, 4, 5, 6, 7].map((n) => pack.splice(0, n)),
      down: [0, 1, 2, 3, 4, 5, 6],
      stock: pack,
      waste: [],
      found: [0, 0, 0, 0],
      draw: draw === 3 ? 3 : 1,
      hist: [],
      undos: 0,
      passes: 0,
    };
  }

  const clone = (state: Klondike): Klondike => ({
    tab: state.tab.map((cards) => cards.slice()),
    down: state.down.slice(),
    stock: state.stock.slice(),
    waste: state.waste.slice(),
    found: state.found.slice(),
    draw: state.draw,
    hist: state.hist.slice(),
    undos: state.undos,
    passes: state.passes,
  });

  /** Whether a column accepts a card: one rank lower in the other colour, or a king if it is empty. */
  function canTab({ tab }: Klondike, card: number, col: number): boolean {
    const cards = tab[col];
    if (!cards.length) return rank(card) === KING;
    const top = cards[cards.length - 1];
    return rank(top) === rank(card) + 1 && isRed(top) !== isRed(card);
  }

  const canFound = ({ found }: Klondike, card: number): boolean => found[suit(card)] === rank(card);

  /** The cards that can be taken from a place; null if it is empty or they are face down. */
  function cardsAt({ tab, down, waste, found }: Klondike, source: Source): number[] | null {
    if (source.k === "waste") return waste.length ? waste.slice(-1) : null;
    if (source.k === "found") {
      const { s } = source;
      return found[s] ? [(found[s] - 1) * 4 + s] : null;
    }
    const { col, i } = source;
    return i >= down[col] && i < tab[col].length ? tab[col].slice(i) : null;
  }

  function legal(state: Klondike, source: Source, target: Target): boolean {
    const cards = cardsAt(state, source);
    if (!cards) return false;
    if (target.k === "found") {
      return source.k !== "found" && cards.length === 1 && canFound(state, cards[0]);
    }
    if (source.k === "tab" && source.col === target.col) return false;
    return target.col in state.tab && canTab(state, cards[0], target.col);
  }

  function take({ tab, waste, found }: Klondike, source: Source): void {
    if (source.k === "waste") waste.pop();
    else if (source.k === "found") found[source.s]--;
    else tab[source.col].length = source.i;
  }

  /** Turns a column's top card face up; false if it already is, or if there is none. */
  function turnTop({ tab, down }: Klondike, col: number): boolean {
    const last = tab[col].length - 1;
    if (last < 0 || down[col] <= last) return false;
    down[col] = last;
    return true;
  }

  /** Moves cards; null if the rules don't allow it. */
  function move(state: Klondike, source: Source, target: Target): Step | null {
    const cards = cardsAt(state, source);
    if (!cards || !legal(state, source, target)) return null;
    take(state, source);
    if (target.k === "found") state.found[suit(cards[0])]++;
    else state.tab[target.col].push(...cards);
    const step: Step = {
      t: "mv",
      from: source.k === "tab" ? { k: "tab", col: source.col } : source,
      to: target,
      n: cards.length,
      flip: source.k === "tab" && turnTop(state, source.col),
      c: cards[0],
    };
    state.hist.push(step);
    return step;
  }

  /** Turns up cards from the stock or, if that is empty, turns the waste over to become the stock. */
  function drawStock(state: Klondike): "draw" | "recycle" | null {
    const { stock, waste, hist } = state;
    if (stock.length) {
      const cards = stock.splice(-state.draw);
      waste.push(...cards.reverse());
      hist.push({ t: "draw", n: cards.length });
      return "draw";
    }
    if (!waste.length) return null;
    stock.push(...waste.splice(0).reverse());
    state.passes++;
    hist.push({ t: "rec", n: stock.length });
    return "recycle";
  }

  /** Takes back the last step; null if there is none. */
  function undo(state: Klondike): Step | null {
    const { stock, waste, hist } = state;
    const step = hist.pop();
    if (step?.t === "draw") stock.push(...waste.splice(-step.n).reverse());
    else if (step?.t === "rec") {
      waste.push(...stock.splice(0).reverse());
      state.passes--;
    } else if (step?.t !== "mv" || !undoMove(state, step)) {
      hist.length = 0; // after a damaged step, the earlier ones no longer fit
      return null;
    }
    state.undos++;
    return step;
  }

  /** Takes back a move; false if it can't have led to this position. */
  function undoMove(state: Klondike, { from, to, n, flip, c }: MoveStep): boolean {
    const { tab, down, waste, found } = state;
    const now: Source =
      to?.k === "tab"
        ? { k: "tab", col: to.col, i: tab[to.col]?.length - n }
        : { k: "found", s: suit(c) };
    const cards = cardsAt(state, now);
    const fits = {
      waste: n === 1,
      tab: from?.k === "tab" && from.col in tab,
      found: n === 1 && canFound(state, c),
    };
    if (!cards || cards[0] !== c || !fits[from?.k]) return false;

    take(state, now);
    if (from.k === "waste") waste.push(c);
    else if (from.k === "found") found[suit(c)]++;
    else {
      if (flip) down[from.col] = tab[from.col].length;
      tab[from.col].push(...cards);
    }
    return true;
  }

  const won = ({ found }: Klondike): boolean => [0, 1, 2, 3].every((s) => found[s] === 13);

  /** Where a tap sends cards: home, else onto a column that has cards, else into an empty one. */
  function autoTarget(state: Klondike, source: Source): Target | null {
    if (legal(state, source, { k: "found" })) return { k: "found" };
    const targets = state.tab
      .map((_, col): Target & { k: "tab" } => ({ k: "tab", col }))
      .filter((target) => legal(state, source, target));
    const onCards = targets.find(({ col }) => state.tab[col].length);
    // moving a whole column into an empty one gains nothing
    const isColumn = source.k === "tab" && source.i === 0;
    return onCards ?? (isColumn ? null : (targets[0] ?? null));
  }

  /** Whether all remaining cards can go home without the player. */
  const canFinish = (state: Klondike): boolean =>
    !state.stock.length && !state.waste.length && !state.down.some(Boolean) && !won(state);

  /** The lowest card that can go home now. */
  function nextHome(state: Klondike): Source | null {
    const tops = state.tab.map((cards, col): Source => ({ k: "tab", col, i: cards.length - 1 }));
    let next: Source | null = null;
    let lowest = KING + 1;
    for (const source of [{ k: "waste" } as const, ...tops]) {
      const cards = cardsAt(state, source);
      if (!cards || !canFound(state, cards[0]) || rank(cards[0]) >= lowest) continue;
      next = source;
      lowest = rank(cards[0]);
    }
    return next;
  }

  /** The first deal that the solver can win. Dailies turn up one card at a time. */
  function dailyDeal(random: () => number): Klondike {
    for (let i = 0; i < DAILY_TRIES; i++) {
      const state = deal(random, 1);
      if (solve(state, SOLVE_LIMIT).solved) return state;
    }
    return deal(random, 1);
  }

  /** Whether a saved game is playable: its counts are possible, and every card is there once. */
  function validState(saved: unknown): saved is Klondike {
    const { tab, down, stock, waste, found } = (saved ?? {}) as Partial<Klondike>;
    if (!isList(tab) || !isList(down) || !isList(stock) || !isList(waste) || !isList(found)) {
      return false;
    }
    const fits =
      tab.length === 7 &&
      tab.every(
        (cards, col) => isList(cards) && isCount(down[col], Math.max(0, cards.length - 1)),
      ) &&
      [0, 1, 2, 3].every((s) => isCount(found[s], 13));
    if (!fits) return false;
    const home = newPack().filter((card) => rank(card) < found[suit(card)]);
    const cards = [...tab.flat(), ...stock, ...waste, ...home];
    return cards.length === 52 && newPack().every((card) => cards.includes(card));
  }

  return {
    rank,
    suit,
    isRed,
    deal,
    clone,
    canTab,
    canFound,
    cardsAt,
    legal,
    move,
    drawStock,
    undo,
    won,
    autoTarget,
    canFinish,
    nextHome,
    solve,
    dailyDeal,
    validState,
    DAILY_TRIES,
    SOLVE_LIMIT,
  };
}

export type KlondikeEngine = ReturnType<typeof KlondikeEngineFactory>;

const isList = <T>(value: T[] | undefined): value is T[] => Array.isArray(value);

const isCount = (n: number, most: number): boolean => Number.isInteger(n) && n >= 0 && n <= most;
