import { clamp } from "../../core/random";
import type { CornersState, Placement } from "./board";
import type { CornersEngine } from "./engine";
import type { Cell } from "./pieces";

/** The cell nearest the middle of a shape; the first of them. */
function centreOf(cells: Cell[]): Cell {
  const [rows, columns] = cells.reduce((a, b) => [a[0] + b[0], a[1] + b[1]]);
  const distances = cells.map(
    ([row, column]) =>
      Math.abs(row * cells.length - rows) + Math.abs(column * cells.length - columns),
  );
  return cells[distances.indexOf(Math.min(...distances))];
}

/** The piece that a person holds, and its ghost: where it would lie on the board. */
export function makeHand(engine: CornersEngine, position: () => CornersState) {
  const { N, ORIENT, PIECES } = engine;
  let held: { p: number; o: number } | null = null;
  let middle: Cell | null = null; // the square under the middle of its ghost

  /** The ghost of a piece whose `cell` lies on a square. */
  const over = (piece: { p: number; o: number }, [row, column]: Cell, cell: Cell): Placement => ({
    ...piece,
    r: row - cell[0],
    c: column - cell[1],
  });

  const ghost = (): Placement | null =>
    held && middle && over(held, middle, centreOf(ORIENT[held.p][held.o].cells));

  const isLegal = ({ p, o, r, c }: Placement) =>
    engine.legal(position(), position().turn, p, o, r, c);

  /** The ghost, if the piece may lie there. */
  function fitting(): Placement | null {
    const placement = ghost();
    return placement && isLegal(placement) ? placement : null;
  }

  /** Lays the ghost around a square, as far as the board's edge allows; null takes it off. */
  function putAt(square: Cell | null): void {
    middle = null;
    if (!held || !square) return;
    const { cells, h, w } = ORIENT[held.p][held.o];
    const [row, column] = centreOf(cells);
    middle = [clamp(square[0], row, N - h + row), clamp(square[1], column, N - w + column)];
  }

  /** The same; but where it does not fit so, any of its cells may lie on the square. */
  function fitAt(square: Cell | null): void {
    putAt(square);
    if (!held || !square || fitting()) return;
    const piece = held;
    const { cells } = ORIENT[piece.p][piece.o];
    const found = cells.map((cell) => over(piece, square, cell)).find(isLegal);
    const [row, column] = centreOf(cells);
    if (found) middle = [found.r + row, found.c + column];
  }

  /** The next piece that the side to move has left, going round. */
  function nextFree(): number {
    const { used, turn } = position();
    const from = held?.p ?? -1;
    const round = PIECES.map((_, k) => (from + k + 1) % PIECES.length);
    return round.find((p) => used[turn][p] === 0) ?? 0;
  }

  /** Brings a piece and its ghost out, for those who play by keys. */
  function ensure(): void {
    const state = position();
    held ??= { p: nextFree(), o: 0 };
    const [anchor = engine.START[state.turn]] = engine.anchors(state, state.turn);
    if (!middle) fitAt([Math.floor(anchor / N), anchor % N]);
  }

  return {
    held: () => held,
    ghost,
    fitting,
    putAt,
    fitAt,
    ensure,
    /** Takes a piece; its ghost comes where that of the one before was. */
    take(p: number): void {
      held = { p, o: 0 };
      fitAt(middle);
    },
    takeNext(): void {
      held = { p: nextFree(), o: 0 };
      putAt(middle);
      ensure();
    },
    /** Turns or mirrors the piece around its middle square. */
    reorient(how: (p: number, o: number) => number): void {
      if (held) held = { p: held.p, o: how(held.p, held.o) };
      putAt(middle);
    },
    /** Moves the ghost by a square; without one it only brings one out. */
    shift(right: number, down: number): void {
      if (middle) putAt([middle[0] + down, middle[1] + right]);
      else ensure();
    },
    drop(): void {
      held = null;
      middle = null;
    },
  };
}
