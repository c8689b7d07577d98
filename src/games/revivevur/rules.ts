import { fieldsOf, isWhole, isWholes } from "../../game-kit/rules/checks";
import { rollDie } from "../../game-kit/rules/dice";
import type { Random } from "../../game-kit/rules/draws";
import { CELLS, COLS, ROWS, SEA } from "./grid";
import { adjacency, connected, generate, type RegionMap } from "./map";
import { MAXD } from "./odds";

/** The most dice that a side can keep in reserve. */
export const RESERVE_MAX = 64;
/** The last round that is played. */
export const ROUND_CAP = 60;

export interface War extends RegionMap {
  cols: number;
  rows: number;
  owner: number[]; // the side that holds each region
  dice: number[]; // on each region, 1 to 8
  sides: number; // 2 to 4
  turn: number; // the side to move
  reserve: number[]; // for each side, the dice that didn't fit on its regions
  round: number; // from 1; 61 once the last one is over
  moves: number; // attacks so far, by all sides
  winner: number; // -1 while the game is running
  capped: boolean; // whether the end of the last round decided it
}

/** The dice rolled in an attack. */
export interface Roll {
  a: number[]; // the attacker's
  d: number[]; // the defender's
}

export interface Attack extends Roll {
  win: boolean;
  sa: number; // the attacker's sum
  sd: number;
  from: number;
  to: number;
  side: number; // the attacking side
  was: number; // the side that held the target
}

export interface TurnEnd {
  side: number;
  gain: number; // the number of new dice: the size of its largest group
  placed: number[]; // the regions that got a die, in this order
  kept: number; // dice in reserve now
}

const sum = (numbers: number[]) => numbers.reduce((total, number) => total + number, 0);

export const regionsOf = (S: War, side: number): number[] =>
  Array.from(S.owner.keys()).filter((region) => S.owner[region] === side);

export const diceOf = (S: War, side: number): number =>
  sum(regionsOf(S, side).map((region) => S.dice[region]));

export const alive = (S: War, side: number): boolean => S.owner.includes(side);

export const living = (S: War): number[] =>
  Array.from({ length: S.sides }, (_, side) => side).filter((side) => alive(S, side));

/** Adds a die to a random region of a side that has room. Returns the region; -1 if all are full. */
function dropDie(S: War, side: number, random: Random): number {
  const room = regionsOf(S, side).filter((region) => S.dice[region] < MAXD);
  if (!room.length) return -1;
  const region = room[Math.floor(random() * room.length)];
  S.dice[region]++;
  return region;
}

function shuffled(length: number, random: Random): number[] {
  const list = Array.from({ length }, (_, i) => i);
  for (let k = length - 1; k > 0; k--) {
    const j = Math.floor(random() * (k + 1));
    [list[k], list[j]] = [list[j], list[k]];
  }
  return list;
}

/**
 * A new map with its regions dealt evenly. Each region starts with one die, and each side spreads as
 * many more over its regions at random.
 */
export function newGame(sides: number, random: Random): War {
  const map = generate(sides, random);
  const owner: number[] = new Array(map.n).fill(0);
  shuffled(map.n, random).forEach((region, k) => {
    owner[region] = k % sides;
  });
  const S: War = {
    cols: COLS,
    rows: ROWS,
    ...map,
    owner,
    dice: new Array(map.n).fill(1),
    sides,
    turn: 0,
    reserve: new Array(sides).fill(0),
    round: 1,
    moves: 0,
    winner: -1,
    capped: false,
  };
  for (let side = 0; side < sides; side++) {
    for (let extra = 0; extra < map.n / sides; extra++) dropDie(S, side, random);
  }
  return S;
}

export const clone = (S: War): War => ({
  ...S,
  cells: S.cells.slice(),
  adj: S.adj.map((others) => others.slice()),
  owner: S.owner.slice(),
  dice: S.dice.slice(),
  reserve: S.reserve.slice(),
});

/** The neighbours held by other sides. */
export const foes = (S: War, region: number): number[] =>
  S.adj[region].filter((next) => S.owner[next] !== S.owner[region]);

export const canAttack = (S: War, region: number): boolean =>
  S.winner < 0 && S.owner[region] === S.turn && S.dice[region] > 1 && foes(S, region).length > 0;

export const legalAttack = (S: War, from: number, to: number): boolean =>
  canAttack(S, from) && foes(S, from).includes(to);

export const attacks = (S: War): [from: number, to: number][] =>
  Array.from(S.owner.keys())
    .filter((from) => canAttack(S, from))
    .flatMap((from) => foes(S, from).map((to): [number, number] => [from, to]));

export const roll = (S: War, from: number, to: number, random: Random): Roll => ({
  a: Array.from({ length: S.dice[from] }, () => rollDie(random)),
  d: Array.from({ length: S.dice[to] }, () => rollDie(random)),
});

/** Carries out an attack without checking whether it is legal. */
export function resolve(S: War, from: number, to: number, { a, d }: Roll): Attack {
  const sa = sum(a);
  const sd = sum(d);
  const side = S.owner[from];
  const was = S.owner[to];
  const win = sa > sd;
  if (win) {
    S.owner[to] = side;
    S.dice[to] = S.dice[from] - 1;
  }
  S.dice[from] = 1;
  S.moves++;
  const left = living(S);
  if (left.length === 1) S.winner = left[0];
  return { win, a, d, sa, sd, from, to, side, was };
}

export const attack = (S: War, from: number, to: number, random: Random): Attack | null =>
  legalAttack(S, from, to) ? resolve(S, from, to, roll(S, from, to, random)) : null;

/** The size of a side's largest group of connected regions, with `extra` added (-1 for none). */
export function groups(S: War, side: number, extra: number): number {
  const seen = new Set<number>();
  const isIn = (region: number) => S.owner[region] === side || region === extra;
  let largest = 0;
  for (let start = 0; start < S.n; start++) {
    if (!isIn(start) || seen.has(start)) continue;
    const group = new Set([start]);
    for (const region of group) {
      seen.add(region);
      for (const next of S.adj[region]) if (isIn(next)) group.add(next);
    }
    largest = Math.max(largest, group.size);
  }
  return largest;
}

export const largestGroup = (S: War, side: number): number => groups(S, side, -1);

/** The side with the most regions, then the most dice; the first one on a tie. */
function leader(S: War): number {
  const rank = (side: number) => regionsOf(S, side).length * (MAXD * S.n + 1) + diceOf(S, side);
  return living(S).reduce((best, side) => (rank(side) > rank(best) ? side : best));
}

/** Gives the side to move its new dice and passes the turn on. Returns null if the game is over. */
export function endTurn(S: War, random: Random): TurnEnd | null {
  if (S.winner >= 0) return null;
  const side = S.turn;
  const gain = largestGroup(S, side);
  const placed: number[] = [];
  let pool = gain + S.reserve[side];
  while (pool > 0) {
    const region = dropDie(S, side, random);
    if (region < 0) break;
    placed.push(region);
    pool--;
  }
  const kept = Math.min(RESERVE_MAX, pool);
  S.reserve[side] = kept;
  do {
    S.turn = (S.turn + 1) % S.sides;
    if (S.turn === 0) S.round++;
  } while (S.turn !== side && !alive(S, S.turn));
  if (S.round > ROUND_CAP) {
    S.winner = leader(S);
    S.capped = true;
  }
  return { side, gain, placed, kept };
}

/** Whether the map of a stored game is intact. */
function isSoundMap(stored: Partial<Record<keyof War, unknown>>): boolean {
  const { cols, rows, cells, n, adj } = stored;
  if (cols !== COLS || rows !== ROWS || !isWhole(n, 2, 64)) return false;
  if (!isWholes(cells, CELLS, SEA, n - 1)) return false;
  const isSettled = Array.from({ length: n }, (_, region) => region).every((region) =>
    cells.includes(region),
  );
  const real = adjacency(cells, n);
  return (
    isSettled && JSON.stringify(adj) === JSON.stringify(real) && connected({ n, cells, adj: real })
  );
}

/** Whether a stored record is a valid game. */
export function valid(stored: unknown): stored is War {
  const fields = fieldsOf(stored);
  if (!fields || !isSoundMap(fields)) return false;
  const S = fields as unknown as War;
  const isFilled =
    isWhole(S.sides, 2, 4) &&
    isWholes(S.owner, S.n, 0, S.sides - 1) &&
    isWholes(S.dice, S.n, 1, MAXD) &&
    isWholes(S.reserve, S.sides, 0, RESERVE_MAX) &&
    isWhole(S.turn, 0, S.sides - 1) &&
    isWhole(S.round, 1, ROUND_CAP + 1) &&
    isWhole(S.moves, 0) &&
    isWhole(S.winner, -1, S.sides - 1) &&
    typeof S.capped === "boolean";
  if (!isFilled) return false;
  const left = living(S);
  if (S.winner < 0) return !S.capped && left.length > 1 && alive(S, S.turn) && S.round <= ROUND_CAP;
  return alive(S, S.winner) && (S.capped ? S.round > ROUND_CAP : left.length === 1);
}
