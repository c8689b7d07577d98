import { clamp } from "../../core/random";
import type { CornersState, Placement } from "./board";
import type { CornersEngine } from "./engine";
import type { Cell } from "./pieces";

/** The cell nearest the centre of a shape; the first one if there are several. */
function centreOf(cells: Cell[]): Cell {
  const [rows, columns] = cells.reduce((a, b) => [a[0] + b[0], a[1] + b[1]]);
  const distances = cells.map(
    ([row, column]) =>
      Math.abs(row * cells.length - rows) + Math.abs(column * cells.length - columns),
  );
  return cells[distances.indexOf(Math.min(...distances))];
}

/** The piece that a player holds, and its ghost: the place where it would go on the board. */
export function makeHand(engine: CornersEngine, position: () => CornersState) {
  const { N, ORIENT, PIECES } = engine;
  let held: { p: number; o: number } | null = null;
  let middle: Cell | null = null; // the square under the ghost's central cell

  /** The placement that puts a given cell of a piece on a square. */
  const over = (piece: { p: number; o: number }, [row, column]: Cell, cell: Cell): Placement => ({
    ...piece,
    r: row - cell[0],
    c: column - cell[1],
  });

  const ghost = (): Placement | null =>
    held && middle && over(held, middle, centreOf(ORIENT[held.p][held.o].cells));

  const isLegal = ({ p, o, r, c }: Placement) =>
    engine.legal(position(), position().turn, p, o, r, c);

  /** The ghost, if it is a legal placement. */
  function fitting(): Placement | null {
    const placement = ghost();
    return placement && isLegal(placement) ? placement : null;
  }

  /** Centres the ghost on a square, or as near as the board's edge allows. Null removes the ghost. */
  function putAt(square: Cell | null): void {
    middle = null;
    if (!held || !square) return;
    const { cells, h, w } = ORIENT[held.p][held.o];
    const [row, column] = centreOf(cells);
    middle = [clamp(square[0], row, N - h + row), clamp(square[1], column, N - w + column)];
  }

  /** Like `putAt`, but if the piece doesn't fit there, tries each of its cells on the square. */
  function fitAt(square: Cell | null): void {
    putAt(square);
    if (!held || !square || fitting()) return;
    const piece = held;
    const { cells } = ORIENT[piece.p][piece.o];
    const found = cells.map((cell) => over(piece, square, cell)).find(isLegal);
    const [row, column] = centreOf(cells);
    if (found) middle = [found.r + row, found.c + column];
  }

  /** The next unused piece of the side to move, starting over after the last one. */
  function nextFree(): number {
    const { used, turn } = position();
    const from = held?.p ?? -1;
    const round = PIECES.map((_, k) => (from + k + 1) % PIECES.length);
    return round.find((p) => used[turn][p] === 0) ?? 0;
  }

  /** Makes sure that keyboard players have a piece in hand and its ghost on the board. */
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
    /** Takes a piece. Its ghost appears where the previous piece's ghost was. */
    take(p: number): void {
      held = { p, o: 0 };
      fitAt(middle);
    },
    takeNext(): void {
      held = { p: nextFree(), o: 0 };
      putAt(middle);
      ensure();
    },
    /** Turns or mirrors the piece around its central cell. */
    reorient(how: (p: number, o: number) => number): void {
      if (held) held = { p: held.p, o: how(held.p, held.o) };
      putAt(middle);
    },
    /** Moves the ghost; if there is none, only shows it. */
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
