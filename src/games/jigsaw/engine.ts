import { withDraws } from "../../core/random";
import { fieldsOf, isList, isNumber, isWhole } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";
import { cut, edges, outline, TAB } from "./cut";
import { FITS, isPicture, PICS, type PictureId, pick, picsFor } from "./fits";
import * as sizes from "./sizes";

/** A jigsaw. Each piece has the number of the cell it belongs in. Cells are numbered row by row. */
export interface JigsawState {
  count: number;
  seed: number; // determines the cut
  pic: PictureId;
  tray: number[]; // the loose pieces, in the order of the tray
  placed: number[]; // in the order in which they landed
  misses: number;
  done: boolean;
  cols: number;
  rows: number;
}

const DAILY_COUNT = 24;
/** How close to its place a piece must be dropped, as a share of a cell's width and height. */
const SNAP = 0.3;

export function JigsawEngineFactory() {
  function whole(game: Omit<JigsawState, "done" | "cols" | "rows">): JigsawState {
    const [cols, rows] = sizes.CUTS[game.count];
    return { ...game, done: game.tray.length === 0, cols, rows };
  }

  function deal(count: number, seed: number, rnd: Random, pic?: string): JigsawState {
    return whole({
      count,
      seed: seed >>> 0,
      pic: isPicture(pic) ? pic : PICS[(seed >>> 0) % PICS.length],
      tray: withDraws(rnd).shuffle(Array.from({ length: count }, (_, piece) => piece)),
      placed: [],
      misses: 0,
    });
  }

  /** Whether a piece lands if it is dropped with the top left corner of its body at x, y. */
  function fits(
    { cols }: JigsawState,
    piece: number,
    x: number,
    y: number,
    cw: number,
    ch: number,
  ): boolean {
    const isNear = (at: number, cell: number, size: number) =>
      Math.abs(at - cell * size) <= SNAP * size;
    return isNear(x, piece % cols, cw) && isNear(y, Math.floor(piece / cols), ch);
  }

  const fitsCell = (_state: JigsawState, piece: number, cell: number): boolean => piece === cell;

  /** Moves a loose piece into the frame; false if it isn't loose. */
  function place(state: JigsawState, piece: number): boolean {
    if (state.done || !state.tray.includes(piece)) return false;
    state.tray.splice(state.tray.indexOf(piece), 1);
    state.placed.push(piece);
    state.done = state.tray.length === 0;
    return true;
  }

  function miss(state: JigsawState): void {
    state.misses++;
  }

  /** Reads a stored jigsaw; null unless it has each of its pieces exactly once. */
  function restore(stored: unknown): JigsawState | null {
    const { count, seed, pic, tray, placed, misses } = fieldsOf(stored) ?? {};
    if (!isNumber(count) || !sizes.COUNTS.includes(count) || !isPicture(pic)) return null;
    if (!isWhole(seed, 0) || !isNumber(misses, 0)) return null;
    const isPiece = (piece: unknown) => isWhole(piece, 0, count - 1);
    if (!isList(tray, isPiece) || !isList(placed, isPiece)) return null;
    const pieces = [...tray, ...placed];
    if (pieces.length !== count || new Set(pieces).size !== count) return null;
    return whole({ count, seed, pic, tray: [...tray], placed: [...placed], misses });
  }

  return {
    ...sizes,
    DAILY_COUNT,
    TAB,
    SNAP,
    FITS,
    PICS,
    cut,
    edges,
    outline,
    picsFor,
    pick,
    deal,
    fits,
    fitsCell,
    place,
    miss,
    restore,
  };
}

export type JigsawEngine = ReturnType<typeof JigsawEngineFactory>;
