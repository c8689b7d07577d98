import { withDraws } from "../../core/random";
import { fieldsOf, isList, isNumber, isWhole } from "../../game-kit/rules/checks";
import { autoTarget, hint } from "./advice";
import {
  CARDS,
  COLS,
  COLUMNS,
  type Completion,
  canDeal,
  canTab,
  face,
  legal,
  type MoveStep,
  movable,
  RUN_LENGTH,
  RUNS,
  rank,
  runStart,
  type Source,
  type Spider,
  type Step,
  suitOf,
} from "./position";

export function SpiderEngineFactory() {
  /** Takes 103 random numbers. */
  function deal(random: () => number, suits?: number): Spider {
    const pack = withDraws(random).shuffle(CARDS);
    const tab = COLUMNS.map((col) => pack.splice(0, col < 4 ? 6 : 5));
    return {
      suits: suits === 2 || suits === 4 ? suits : 1,
      tab,
      down: tab.map((cards) => cards.length - 1),
      stock: pack,
      found: [],
      hist: [],
      undos: 0,
    };
  }

  const clone = (state: Spider): Spider => ({
    suits: state.suits,
    tab: state.tab.map((cards) => cards.slice()),
    down: state.down.slice(),
    stock: state.stock.slice(),
    found: state.found.map((run) => run.slice()),
    hist: state.hist.slice(),
    undos: state.undos,
  });

  /** Turns a column's top card face up. Returns false if it already is, or if there is none. */
  function turnUp({ tab, down }: Spider, col: number): boolean {
    if (!tab[col].length || down[col] < tab[col].length) return false;
    down[col] = tab[col].length - 1;
    return true;
  }

  /** Returns cards to a column. `flip` first turns the card that they cover face down again. */
  function putBack({ tab, down }: Spider, col: number, flip: boolean, cards: number[]): void {
    if (flip) down[col] = tab[col].length;
    tab[col].push(...cards);
  }

  /** Removes a finished run from a column. Thirteen cards in a run can only be king to ace. */
  function complete(state: Spider, col: number): Completion | null {
    const cards = state.tab[col];
    if (cards.length - runStart(state, col) < RUN_LENGTH) return null;
    state.found.push(cards.splice(-RUN_LENGTH));
    return { col, flip: turnUp(state, col) };
  }

  function uncomplete(state: Spider, { col, flip }: Completion): void {
    putBack(state, col, flip, state.found.pop() ?? []);
  }

  /** Moves cards; returns null if the rules forbid it. */
  function move(state: Spider, src: Source | null, dst: number): MoveStep | null {
    if (!src || !legal(state, src, dst)) return null;
    const cards = state.tab[src.col].splice(src.i);
    state.tab[dst].push(...cards);
    const step: MoveStep = {
      t: "mv",
      from: src.col,
      to: dst,
      n: cards.length,
      flip: turnUp(state, src.col),
      done: complete(state, dst),
    };
    state.hist.push(step);
    return step;
  }

  /**
   * Deals a card to every column. Returns "empty" if an empty column forbids it, and null if the
   * stock is used up.
   */
  function dealRow(state: Spider): "deal" | "empty" | null {
    if (!state.stock.length) return null;
    if (!canDeal(state)) return "empty";
    for (const cards of state.tab) cards.push(...state.stock.splice(-1));
    state.hist.push({ t: "deal", done: COLUMNS.flatMap((col) => complete(state, col) ?? []) });
    return "deal";
  }

  /** Undoes the last step and returns it; null if there is none. */
  function undo(state: Spider): Step | null {
    const step = state.hist.pop();
    if (!step) return null;
    state.undos++;
    if (step.t === "deal") {
      for (const done of step.done.slice().reverse()) uncomplete(state, done);
      state.stock.push(...state.tab.flatMap((cards) => cards.splice(-1)).reverse());
    } else {
      if (step.done) uncomplete(state, step.done);
      putBack(state, step.from, step.flip, state.tab[step.to].splice(-step.n));
    }
    return step;
  }

  const won = ({ found }: Spider): boolean => found.length === RUNS;

  /** Whether a saved table has every card exactly once, each in a possible place. */
  function validState(saved: unknown): saved is Omit<Spider, "hist" | "undos"> {
    const { suits, tab, down, stock, found } = fieldsOf(saved) ?? {};
    if (suits !== 1 && suits !== 2 && suits !== 4) return false;
    if (!isList(tab, isPile) || !isList(found, isPile) || !isPile(stock)) return false;
    const cards = [...tab.flat(), ...stock, ...found.flat()];
    return (
      tab.length === COLS &&
      Array.isArray(down) &&
      tab.every(
        ({ length }, col) => isNumber(down[col], 0) && (down[col] < length || !down[col]),
      ) &&
      found.every((run) => run.length === RUN_LENGTH) &&
      stock.length % COLS === 0 &&
      cards.length === CARDS.length &&
      new Set(cards).size === CARDS.length
    );
  }

  return {
    COLS,
    RUNS,
    rank,
    suitOf,
    face,
    deal,
    clone,
    runStart,
    movable,
    canTab,
    legal,
    move,
    dealRow,
    undo,
    won,
    autoTarget,
    hint,
    validState,
    canDeal,
  };
}

export type SpiderEngine = ReturnType<typeof SpiderEngineFactory>;

const isPile = (value: unknown): value is number[] =>
  isList(value, (id) => isWhole(id, 0, CARDS.length - 1));
