import { withDraws } from "../../core/random";
import { handPips, isDouble, pips, set, type Tile } from "./tiles";

/** The lines of play: left and right of the first tile, and up and down if that is a double. */
export const ARMS = ["l", "r", "u", "d"] as const;
export type Arm = (typeof ARMS)[number];
/** Where a tile is played. The first one is the root. */
export type Side = Arm | "root";

/** A tile on a line of play. */
export interface Laid {
  t: Tile;
  out: number; // the number on its outer half
  dbl: boolean; // a double, placed across the line
}

export interface HandResult {
  winner: number; // -1 if the hand is blocked and tied
  how: "out" | "blocked";
  bonus: number; // difference between the pips left in both hands
}

/** A played tile and its points, or a pass. */
export type Entry = { p: number; t: Tile; side: Side; got: number } | { p: number; pass: true };

/** One hand. Player 0 is the person, player 1 the bot. */
export interface Hand {
  hands: Tile[][];
  yard: Tile[]; // the boneyard; tiles are drawn from its end
  root: Tile | null;
  arms: Record<Arm, Laid[]>; // each from the root outwards
  turn: number;
  passes: number; // consecutive
  over: boolean;
  result: HandResult | null;
  log: Entry[];
  counted?: boolean; // its result is included in the match's score
}

export interface Move {
  i: number; // index in the hand of the player to move
  side: Side;
}

const PER_HAND = 7;
const FIVE = 5;

/** Deals a hand. If there is no leader, the highest double leads, or else the heaviest tile. */
export function deal(random: () => number, leader?: number | null): Hand {
  const tiles = withDraws(random).shuffle(set());
  const hands = [tiles.slice(0, PER_HAND), tiles.slice(PER_HAND, 2 * PER_HAND)];
  return {
    hands,
    yard: tiles.slice(2 * PER_HAND),
    root: null,
    arms: { l: [], r: [], u: [], d: [] },
    turn: leader === 0 || leader === 1 ? leader : highest(hands),
    passes: 0,
    over: false,
    result: null,
    log: [],
  };
}

/** Who has the highest double or, if there is none, the heaviest tile. Player 0 in a tie. */
function highest(hands: Tile[][]): number {
  const value = (t: Tile) => pips(t) + (isDouble(t) ? 100 : 0);
  const [mine, theirs] = hands.map((tiles) => Math.max(...tiles.map(value)));
  return theirs > mine ? 1 : 0;
}

/** Whether the first tile is a double, which can have up to four lines. */
export const spinner = (H: Hand): boolean => H.root !== null && isDouble(H.root);

export function sides(H: Hand): Arm[] {
  if (!H.root) return [];
  const { l, r } = H.arms;
  return spinner(H) && l.length > 0 && r.length > 0 ? [...ARMS] : ["l", "r"];
}

const lastOf = (H: Hand, side: Arm): Laid | undefined => H.arms[side][H.arms[side].length - 1];

/** The number that a tile must match on a side. */
export function open(H: Hand, side: Arm): number {
  return lastOf(H, side)?.out ?? H.root?.[side === "r" ? 1 : 0] ?? -1;
}

/** The sides where a tile fits. */
export const moves = (H: Hand, t: Tile): Side[] =>
  H.root ? sides(H).filter((side) => t.includes(open(H, side))) : ["root"];

export const legal = (H: Hand, p: number): Move[] =>
  H.hands[p].flatMap((t, i) => moves(H, t).map((side) => ({ i, side })));

/** A tile as it would be placed on a side. */
export const laidOn = (H: Hand, side: Arm, t: Tile): Laid => ({
  t: [...t],
  out: t[0] === open(H, side) ? t[1] : t[0],
  dbl: isDouble(t),
});

/** What the last tile of a line adds to the count. A double counts with both halves. */
const worth = ({ out, dbl }: Laid): number => (dbl ? 2 * out : out);

/** What a side adds to the count. Up and down add nothing until they have tiles. */
function endWorth(H: Hand, side: Arm): number {
  const last = lastOf(H, side);
  if (last) return worth(last);
  if (side === "u" || side === "d") return 0;
  return (spinner(H) ? 2 : 1) * open(H, side);
}

/** The sum of the open ends. */
export function count(H: Hand): number {
  if (!H.root) return 0;
  if (!H.arms.l.length && !H.arms.r.length) return pips(H.root);
  return ARMS.reduce((sum, side) => sum + endWorth(H, side), 0);
}

/** The count after one more tile, on a table that already has its first tile. */
export const countWith = (H: Hand, side: Arm, t: Tile): number =>
  ARMS.reduce(
    (sum, other) => sum + (other === side ? worth(laidOn(H, side, t)) : endWorth(H, other)),
    0,
  );

export const scoreOf = (c: number): number => (c > 0 && c % FIVE === 0 ? c : 0);

/** Plays a tile for the player to move. Returns its points, or -1 if the move is illegal. */
export function play(H: Hand, i: number, side: Side, fives: boolean): number {
  const mover = H.turn;
  const t = H.hands[mover][i];
  if (H.over || !t || !moves(H, t).includes(side)) return -1;
  H.hands[mover].splice(i, 1);
  if (side === "root") H.root = [...t];
  else H.arms[side].push(laidOn(H, side, t));
  const got = fives ? scoreOf(count(H)) : 0;
  H.passes = 0;
  H.log.push({ p: mover, t: [...t], side, got });
  if (H.hands[mover].length === 0) end(H, mover, "out");
  else H.turn = 1 - mover;
  return got;
}

const isStuck = (H: Hand): boolean => !H.over && legal(H, H.turn).length === 0;

/** Draws a tile for the player to move, but only if none of theirs fits. */
export function draw(H: Hand): boolean {
  const t = isStuck(H) ? H.yard.pop() : undefined;
  if (t) H.hands[H.turn].push(t);
  return t !== undefined;
}

/** Passes, but only if there is nothing to play or draw. The second consecutive pass ends the hand. */
export function pass(H: Hand): boolean {
  if (!isStuck(H) || H.yard.length > 0) return false;
  H.passes++;
  H.log.push({ p: H.turn, pass: true });
  if (H.passes < 2) {
    H.turn = 1 - H.turn;
    return true;
  }
  const [mine, theirs] = H.hands.map(handPips);
  end(H, mine === theirs ? -1 : mine < theirs ? 0 : 1, "blocked");
  return true;
}

function end(H: Hand, winner: number, how: HandResult["how"]): void {
  const left = H.hands.map(handPips);
  H.over = true;
  H.result = { winner, how, bonus: winner < 0 ? 0 : left[1 - winner] - left[winner] };
}

export const round5 = (n: number): number => FIVE * Math.floor(n / FIVE + 0.5);

/** The points that a hand's winner gets at its end. */
export function bonusPts({ result }: Hand, fives: boolean): number {
  if (!result || result.winner < 0) return 0;
  return fives ? round5(result.bonus) : result.bonus;
}

/** The tiles on the table. */
export const boardTiles = (H: Hand): Tile[] => [
  ...(H.root ? [H.root] : []),
  ...ARMS.flatMap((side) => H.arms[side].map(({ t }) => t)),
];

export const clone = (H: Hand): Hand => JSON.parse(JSON.stringify(H));
