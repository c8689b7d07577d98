export const CHECKERS = 15;
/** The bar and borne off in a player's own count, which is the distance still to go. */
export const BAR = 25;
export const OFF = 0;
const HOME = 6;

/** 1 has the light checkers, 2 the dark. Arrays indexed by player have an unused 0 at index 0. */
export type Player = 1 | 2;

export interface Position {
  pts: number[]; // points 1 to 24 in player 1's count: > 0 for player 1's checkers, < 0 for 2's
  bar: number[];
  off: number[];
}

/** One checker moved by one die, with the places in the mover's own count. */
export interface Step {
  from: number;
  to: number;
  die: number;
  hit: boolean;
}

export const other = (player: Player): Player => (player === 1 ? 2 : 1);
const signOf = (player: Player) => (player === 1 ? 1 : -1);

/** Converts a place in a player's own count to a point of the board, or back. */
export const absPoint = (player: Player, place: number): number =>
  player === 1 ? place : 25 - place;

const signed = ({ pts }: Position, player: Player, place: number) =>
  pts[absPoint(player, place) - 1] * signOf(player);

export const own = (position: Position, player: Player, place: number): number =>
  Math.max(0, signed(position, player, place));

export const opp = (position: Position, player: Player, place: number): number =>
  Math.max(0, -signed(position, player, place));

export function initial(): Position {
  const pts = [-2, 0, 0, 0, 0, 5, 0, 3, 0, 0, 0, -5, 5, 0, 0, 0, -3, 0, -5, 0, 0, 0, 0, 2];
  return { pts, bar: [0, 0, 0], off: [0, 0, 0] };
}

export const copy = ({ pts, bar, off }: Position): Position => ({
  pts: pts.slice(),
  bar: bar.slice(),
  off: off.slice(),
});

export const key = ({ pts, bar, off }: Position): string =>
  `${pts.join(",")}|${bar[1]},${bar[2]}|${off[1]},${off[2]}`;

export function count(position: Position, player: Player): number {
  let sum = position.bar[player] + position.off[player];
  for (let place = 1; place < BAR; place++) sum += own(position, player, place);
  return sum;
}

export function pips(position: Position, player: Player): number {
  let sum = BAR * position.bar[player];
  for (let place = 1; place < BAR; place++) sum += place * own(position, player, place);
  return sum;
}

/** Returns the place of the checker with the farthest to go. */
export function rearmost(position: Position, player: Player): number {
  if (position.bar[player] > 0) return BAR;
  let place = BAR - 1;
  while (place > OFF && own(position, player, place) === 0) place--;
  return place;
}

export const allHome = (position: Position, player: Player): boolean =>
  rearmost(position, player) <= HOME;

/** Returns the steps possible with one die, rearmost checker first, ignoring the other dice. */
export function stepsFor(position: Position, player: Player, die: number): Step[] {
  const steps: Step[] = [];
  const rear = rearmost(position, player);

  function offer(from: number): void {
    const to = from - die;
    if (to > OFF) {
      const rivals = opp(position, player, to);
      if (rivals < 2) steps.push({ from, to, die, hit: rivals === 1 });
    } else if (rear <= HOME && (to === OFF || from === rear)) {
      steps.push({ from, to: OFF, die, hit: false });
    }
  }

  if (rear === BAR) offer(BAR);
  else for (let from = rear; from > OFF; from--) if (own(position, player, from) > 0) offer(from);
  return steps;
}

/** Makes a step without checking that it is legal. */
export function applyStep(position: Position, player: Player, { from, to }: Step): void {
  const { pts, bar, off } = position;
  const sign = signOf(player);
  if (from === BAR) bar[player]--;
  else pts[absPoint(player, from) - 1] -= sign;
  if (to === OFF) {
    off[player]++;
    return;
  }
  const target = absPoint(player, to) - 1;
  if (pts[target] === -sign) {
    pts[target] = 0;
    bar[other(player)]++;
  }
  pts[target] += sign;
}
