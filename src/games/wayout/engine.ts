/*
 * Holds the rules of play on a board object that its functions change in place. A tap either
 * removes an arrow or reports what blocks it, and keeps `hearts`, `done` and `over` in step;
 * hints, the extra heart and restarts act on the same fields. `pick` turns a point into the arrow
 * index that `tap` expects, and `restore` rebuilds a board from stored data it doesn't rely on.
 * The factory also passes on the board helpers, so callers need just this one object.
 */
import { fieldsOf, isList, isNumber, isWhole } from "../../game-kit/rules/checks";
import { DIRECTIONS, DX, DY, distanceToBox, lowest } from "../../game-kit/rules/compass";
import { levelDone, progress, type Stock } from "../../game-kit/rules/hint-stock";
import {
  type Arrow,
  atStart,
  type Board,
  bent,
  blocker,
  type Field,
  freeArrows,
  HEARTS,
  isFree,
  left,
  MAX_H,
  MAX_W,
  make,
  ray,
  spotOf,
  stepFrom,
} from "./board";
import { generate } from "./generator";
import { plan } from "./plan";

/** Arrows that leave in quick succession. */
export interface Chain {
  n: number; // arrows so far
  at: number; // when the last one left, ms
}

export function WayOutEngineFactory() {
  const CHAIN_MS = 1000;
  const CHAIN_STEPS = 3;

  function tap(
    board: Board,
    a: number,
  ): { ignored: true } | { out: true } | { by: number; cost: boolean } {
    // Comparing with `false` also turns away an index outside the list, such as -1, where `gone`
    // is undefined.
    if (board.done || board.over || board.gone[a] !== false) return { ignored: true };
    const by = blocker(board, a);
    const cost = !board.struck[a];
    // A blocked arrow stays marked, so tapping it again is free of charge until a restart. An
    // arrow that leaves loses its mark, which is also what `restore` produces.
    board.struck[a] = by >= 0;
    if (by < 0) {
      board.gone[a] = true;
      if (board.hint === a) board.hint = -1;
      board.done = left(board) === 0;
      return { out: true };
    }
    if (cost) {
      board.hearts--;
      board.strikes++;
    }
    board.over = board.hearts === 0;
    return { by, cost };
  }

  function restart(board: Board): void {
    // Changes the same object, so references to the board stay valid. Fields that `atStart` leaves
    // out, such as `cont`, keep their values.
    Object.assign(board, atStart(board.arrows));
  }

  /** Adds a heart, once per level. Returns whether it did. */
  function carryOn(board: Board): boolean {
    if (!board.over || board.cont) return false;
    // `struck` is left alone: arrows already paid for don't cost the new heart.
    Object.assign(board, { cont: true, over: false, hearts: 1 } satisfies Partial<Board>);
    return true;
  }

  /** Spends a hint and returns a free arrow. If no hint can be used, returns -1 and spends nothing. */
  function useHint(board: Board, stock: Stock): number {
    if (board.done || board.over || board.hint >= 0 || stock.hints <= 0) return -1;
    // `order` has to list every arrow after those in its way, so the first one remaining can
    // leave. The hint then stays set until that arrow goes, and no second one can be spent
    // meanwhile.
    board.hint = board.order.filter((a) => !board.gone[a])[0];
    board.hints++;
    stock.hints--;
    return board.hint;
  }

  /** Counts an exit. Returns how brightly to draw it, from 0; -1 for the first of a chain. */
  function chain(combo: Chain, time: number): number {
    combo.n = time - combo.at <= CHAIN_MS ? combo.n + 1 : 1;
    combo.at = time;
    // Exits 1, 2, 3 and 4 of a chain give -1, 0, 1 and 2; later ones stay at 2.
    return Math.min(combo.n - 2, CHAIN_STEPS - 1);
  }

  /** The arrow meant by a tap at this point, in cells; -1 for none. Prefers free arrows close by. */
  function pick(board: Board, x: number, y: number): number {
    const far = Number.POSITIVE_INFINITY;
    // An arrow is as near as its nearest cell. Those that have left are infinitely far, so they
    // can't be chosen.
    const distances = board.arrows.map(({ c }, a) =>
      board.gone[a]
        ? far
        : Math.min(...c.map((cell) => distanceToBox({ x, y }, spotOf(board, cell)))),
    );
    const close = distances.map((distance) => (distance <= 0.25 ? distance : far));
    const free = lowest(
      close.map((distance, a) => (distance < far && isFree(board, a) ? distance : far)),
    );
    if (free >= 0) return free;
    // With no free arrow within 0.25, a tap up to 0.75 away still counts if just one arrow is that
    // near. With two, it would be a guess, so only the close ones are considered.
    const isAlone = distances.filter((distance) => distance <= 0.75).length === 1;
    return lowest(isAlone ? distances : close);
  }

  function readArrows(field: Field, stored: unknown): Arrow[] | null {
    const isCell = (cell: unknown): cell is number =>
      isWhole(cell, 0, field.w * field.h - 1) && !field.hole?.[cell];
    const isArrow = (arrow: unknown): arrow is Arrow => {
      const { d, c } = fieldsOf(arrow) ?? {};
      if (!isWhole(d, 0, 3) || !isList(c, isCell) || c.length < 2) return false;
      // `slice(1)` shifts the index, so `c[i]` is the cell before `cell`. For [2, 6, 10] this
      // checks 2 to 6, then 6 to 10.
      return c
        .slice(1)
        .every((cell, i) => DIRECTIONS.some((way) => stepFrom(field, c[i], way) === cell));
    };
    if (!isList(stored, isArrow) || stored.length === 0) return null;
    const cells = stored.flatMap(({ c }) => c);
    // The set is smaller if a cell occurs twice, in one arrow or in two. The lists are copied so
    // that the board doesn't share them with the stored data.
    return new Set(cells).size === cells.length
      ? stored.map(({ d, c }) => ({ d, c: c.slice() }))
      : null;
  }

  /** Rebuilds a stored board; null if it is damaged. */
  function restore(saved: unknown): Board | null {
    const { w, h, hole, arrows, level, gone, struck, hearts, hint, strikes, hints, cont } =
      fieldsOf(saved) ?? {};
    const isOf = (length: number, list: unknown): list is unknown[] =>
      Array.isArray(list) && list.length === length;
    // Damaged counters fall back to 0, as they don't make a board unplayable.
    const count = (value: unknown) => (isWhole(value, 0) ? value : 0);
    if (!isWhole(w, 2, MAX_W) || !isWhole(h, 2, MAX_H) || (hole !== null && !isOf(w * h, hole))) {
      return null;
    }
    const holes = hole?.map((is) => (is ? 1 : 0)) ?? null;
    const read = readArrows({ w, h, hole: holes }, arrows);
    // `readArrows` checks arrows by their cells only. Arrows that block each other for good are
    // refused by `make`, which returns null.
    const board = read && make(w, h, holes, read, count(level));
    if (!board || !isOf(read.length, gone) || !isOf(read.length, struck)) return null;
    if (!isNumber(hearts, 0, HEARTS) || !isWhole(hint, -1, read.length - 1)) return null;
    const done = gone.every(Boolean);
    // `done` and `over` are worked out afresh, so they can't contradict `gone` and `hearts`. A
    // hint for an arrow that has left is dropped; with -1 the lookup is undefined and -1 stays.
    return {
      ...board,
      gone: gone.map(Boolean),
      struck: struck.map((is, a) => Boolean(is) && !gone[a]),
      hearts: Math.floor(hearts),
      hint: gone[hint] ? -1 : hint,
      strikes: count(strikes),
      hints: count(hints),
      cont: Boolean(cont),
      done,
      over: !done && hearts < 1,
    };
  }

  return {
    HEARTS,
    MAX_W,
    MAX_H,
    DX,
    DY,
    make,
    ray,
    blocker,
    isFree,
    freeArrows,
    left,
    bent,
    tap,
    restart,
    carryOn,
    useHint,
    progress,
    levelDone,
    chain,
    pick,
    plan,
    generate,
    restore,
  };
}
