import type { Ball, Point, Segment } from "../../cue/records";
import { fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";
import { liesWithin } from "../../game-kit/rules/shots/flicks";
import { ahead } from "../../game-kit/rules/shots/points";

export const S = 100; // side of the playing surface; y grows downwards
export const RC = 2.4; // radius of a coin
export const MC = 1; // mass of a coin
export const RS = 3.2; // radius of the striker
export const MS = 2.4; // mass of the striker
export const PC = 4; // distance from a pocket's centre to the boards
export const PR = 3.7; // a piece drops when its centre is closer than this to a pocket's
export const BASE = 14; // distance from a side's board to its base line
export const XL = 20; // left end of the base lines
export const XR = 80; // right end
export const PULL = 30; // length of a pull for full power
export const MAX_SHOTS = 200;
export const QUEEN = 1;

export const POCKETS: Point[] = [PC, S - PC].flatMap((y) => [PC, S - PC].map((x) => ({ x, y })));
export const SEGS: Segment[] = [
  [0, 0, S, 0],
  [S, 0, S, S],
  [S, S, 0, S],
  [0, S, 0, 0],
];

const CENTRE = { x: S / 2, y: S / 2 };

/** Side 0 plays white from the bottom, side 1 black from the top. */
export interface Board {
  b: Ball[]; // by id: the striker, the queen, nine white coins, nine black ones
  turn: number;
  shots: number; // taken by both sides
  queenBy: number; // the side that covered her; -1 for none
  pending: number; // the side that must cover her with this shot; -1 for none
  debt: number[]; // coins that each side owes
  sx: number[]; // x where each side last placed the striker
  winner: number; // -1 for none
  over: boolean;
  draw: boolean;
}

export function sideOf(id: number): number {
  if (id <= QUEEN) return -1;
  return id <= 10 ? 0 : 1;
}

export const body = (id: number, x: number, y: number, inPlay = true): Ball => ({
  id,
  x,
  y,
  vx: 0,
  vy: 0,
  inPlay: inPlay || id === 0,
  r: id === 0 ? RS : RC,
  m: id === 0 ? MS : MC,
});

export const atRest = (bodies: Ball[]): Ball[] =>
  bodies.map(({ id, x, y, inPlay }) => body(id, x, y, inPlay));

export const baseY = (side: number): number => (side === 0 ? S - BASE : BASE);

/** Returns the angle that points straight across the board for a side. */
export const straightAhead = (side: number): number => (side === 0 ? -Math.PI / 2 : Math.PI / 2);

export function rack(): Ball[] {
  const gap = 2 * RC + 0.04;
  // groups of three coins, 120 degrees apart: distance from the centre, and degrees of the first
  const trios = [
    [gap, 90],
    [2 * gap, 150],
    [gap * Math.sqrt(3), 120],
    [gap, 150],
    [2 * gap, 90],
    [gap * Math.sqrt(3), 180],
  ];
  const coins = trios.flatMap(([far, first]) =>
    [0, 120, 240].map((more) => ahead(CENTRE, (((first + more) % 360) * Math.PI) / 180, far)),
  );
  return [{ x: S / 2, y: baseY(0) }, CENTRE, ...coins].map(({ x, y }, id) => body(id, x, y));
}

export const board = (): Board => ({
  b: rack(),
  turn: 0,
  shots: 0,
  queenBy: -1,
  pending: -1,
  debt: [0, 0],
  sx: [S / 2, S / 2],
  winner: -1,
  over: false,
  draw: false,
});

export const copy = (M: Board): Board => ({
  ...M,
  b: atRest(M.b),
  debt: [...M.debt],
  sx: [...M.sx],
});

/** Returns the coins and the queen that are still on the board. */
export const lying = (M: Board): Ball[] => M.b.filter(({ id, inPlay }) => inPlay && id !== 0);

export const left = (M: Board, side: number): number =>
  lying(M).filter(({ id }) => sideOf(id) === side).length;

export const queenOn = (M: Board): boolean => M.b[QUEEN].inPlay;

export const points = (M: Board, side: number): number =>
  left(M, 1 - side) + (M.queenBy === side ? 3 : 0);

export const powerOf = (pull: number): number => Math.max(0, Math.min(1, pull / PULL));

const onLine = (x: number) => Math.max(XL, Math.min(XR, x));

export function canPlace(M: Board, x: number): boolean {
  if (x < XL - 1e-9 || x > XR + 1e-9) return false;
  const y = baseY(M.turn);
  // the tolerance is for a coin that just touches the striker
  return lying(M).every((coin) => (coin.x - x) ** 2 + (coin.y - y) ** 2 >= (RS + RC) ** 2 - 1e-9);
}

/** Returns the free place on the line closest to `wanted`; `wanted` if coins cover the whole line. */
export function freeX(M: Board, wanted: number): number {
  const x = onLine(wanted);
  for (let off = 0; off <= XR - XL; off += 0.25) {
    if (canPlace(M, x - off)) return x - off;
    if (canPlace(M, x + off)) return x + off;
  }
  return x;
}

/** Puts the striker on the line of the side to move, whether the place is free or not. */
export function place(M: Board, wanted: number): number {
  const x = onLine(wanted);
  M.b[0] = body(0, x, baseY(M.turn));
  M.sx[M.turn] = x;
  return x;
}

/** Gives the striker to the side to move, as close as possible to where that side last had it. */
export const setStriker = (M: Board): number => place(M, freeX(M, M.sx[M.turn]));

/** Returns a piece to the centre of the board, or as close to it as there is room. */
export function spot(M: Board, id: number): Ball {
  const { x, y } = freePoint(lying(M).filter((coin) => coin.id !== id));
  M.b[id] = body(id, x, y);
  return M.b[id];
}

function freePoint(coins: Ball[]): Point {
  const isFree = ({ x, y }: Point) =>
    coins.every((coin) => (coin.x - x) ** 2 + (coin.y - y) ** 2 >= 4 * RC * RC * 1.0001);
  for (let ring = 0; ring < 40; ring++) {
    const count = Math.max(1, 8 * ring);
    for (let i = 0; i < count; i++) {
      const point = ahead(CENTRE, (i * 2 * Math.PI) / count, 1.2 * ring);
      if (isFree(point)) return point;
    }
  }
  return CENTRE;
}

export const snapshot = ({ b, turn, shots, queenBy, pending, debt, sx }: Board) => ({
  b: b.map(({ x, y, inPlay }) => [x, y, inPlay ? 1 : 0]),
  turn,
  shots,
  queenBy,
  pending,
  debt: [...debt],
  sx: [...sx],
});

function readBody(stored: unknown, id: number): Ball | [] {
  if (!Array.isArray(stored) || stored.length !== 3) return [];
  const [x, y, flag] = stored as unknown[];
  const r = id === 0 ? RS : RC;
  const isSound = liesWithin(x, r, S) && liesWithin(y, r, S) && isWhole(flag, 0, 1);
  return isSound ? body(id, x, y, flag === 1) : [];
}

/** Restores a board from a snapshot; null if anything in it is wrong. */
export function restore(stored: unknown): Board | null {
  const { b, turn, shots, queenBy, pending, debt, sx } = fieldsOf(stored) ?? {};
  if (!isWhole(turn, 0, 1) || !isWhole(shots, 0, MAX_SHOTS - 1)) return null;
  if (!isWhole(queenBy, -1, 1) || !isWhole(pending, -1, 1)) return null;
  if (pending >= 0 && (pending !== turn || queenBy >= 0)) return null;
  if (!isList(debt, (owed) => isWhole(owed, 0, MAX_SHOTS)) || debt.length !== 2) return null;
  const isOnLine = (x: unknown): x is number => typeof x === "number" && x === onLine(x);
  if (!isList(sx, isOnLine) || sx.length !== 2) return null;
  if (!Array.isArray(b) || b.length !== 20) return null;
  const bodies = b.flatMap(readBody);
  if (bodies.length !== 20 || bodies[QUEEN].inPlay !== (queenBy < 0 && pending < 0)) return null;

  const M = copy({ ...board(), b: bodies, turn, shots, queenBy, pending, debt, sx });
  setStriker(M);
  return M;
}
