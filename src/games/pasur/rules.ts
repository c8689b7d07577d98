import { rank, suit } from "../../core/cards/code";
import type { Random } from "../../game-kit/rules/draws";
import { shuffledPack, takeOut } from "../../game-kit/rules/pack";
import { isJ, options, sameSet, TEN_DIAMONDS, TWO_CLUBS } from "./captures";

/** What a move changes, and so what undo restores. */
export interface Position {
  deck: number[]; // dealt from the end
  table: number[]; // in the order of arrival
  hands: number[][]; // by player
  caps: number[][]; // cards that each player has taken
  surs: number[]; // by player
  turn: number;
  lastCap: number; // the last player to take cards; -1 before anybody has
  done: boolean;
}

export interface Pasur extends Position {
  first: number; // the player who leads every deal
  log: string[]; // the position before each move, as JSON
}

export interface Move {
  card: number;
  set: number[] | null; // the table cards that it takes; null if it is laid on the table
}

export interface PlayReport {
  player: number;
  card: number;
  take: number[];
  sur: boolean;
  sweep: number[]; // the cards left at the end, which went to the last player to take
  dealt: boolean; // whether new hands were dealt after the move
}

export const SUR_POINTS = 5;

export const clubsOf = (cards: number[]): number => cards.filter((card) => suit(card) === 0).length;

export const without = (cards: number[], gone: number[]): number[] =>
  cards.filter((card) => !gone.includes(card));

/** Whether taking this set with a card is a sur: it clears the table, but not with a jack. */
export const isSur = (table: number[], card: number, set: number[]): boolean =>
  set.length === table.length && !isJ(card);

/** No jack is on the table at the start: any that turns up goes to the bottom of the deck. */
export function newDeal(random: Random, first = 0): Pasur {
  const deck = shuffledPack(random);
  const table: number[] = [];
  while (table.length < 4) {
    const [card] = deck.splice(-1);
    if (isJ(card)) deck.unshift(card);
    else table.push(card);
  }
  const empty = {
    hands: [[], []],
    caps: [[], []],
    surs: [0, 0],
    lastCap: -1,
    log: [],
    done: false,
  };
  const state: Pasur = { deck, table, turn: first, first, ...empty };
  dealFour(state);
  return state;
}

function dealFour(state: Pasur): void {
  state.turn = state.first;
  for (let i = 0; i < 8; i++) state.hands[(state.first + i) % 2].push(...state.deck.splice(-1));
}

const snapshot = ({ deck, table, hands, caps, surs, turn, lastCap, done }: Position): string =>
  JSON.stringify({ deck, table, hands, caps, surs, turn, lastCap, done });

/**
 * The table cards that a card takes; if it can take any, it must. `set` may be left out unless there
 * is a choice. Undefined means that the move isn't allowed.
 */
function takenBy(table: number[], card: number, set?: number[] | null): number[] | undefined {
  const sets = options(table, card);
  if (set?.length) return sets.find((option) => sameSet(option, set));
  return sets.length > 1 ? undefined : (sets[0] ?? []);
}

export function play(state: Pasur, card: number, set?: number[] | null): PlayReport | null {
  const { turn: player, hands } = state;
  const take = !state.done && hands[player].includes(card) && takenBy(state.table, card, set);
  if (!take) return null;
  const sur = take.length > 0 && isSur(state.table, card, take);
  state.log.push(snapshot(state));
  takeOut(hands[player], card);
  if (take.length) {
    state.table = without(state.table, take);
    state.caps[player].push(card, ...take);
    state.surs[player] += Number(sur);
    state.lastCap = player;
  } else {
    state.table.push(card);
  }
  state.turn = 1 - player;

  const isPlayedOut = hands.every((hand) => !hand.length);
  const dealt = isPlayedOut && state.deck.length > 0;
  if (dealt) dealFour(state);
  return { player, card, take, sur, sweep: isPlayedOut && !dealt ? end(state) : [], dealt };
}

/** Ends the game. Returns the cards left on the table, which go to the last player to take. */
function end(state: Pasur): number[] {
  state.done = true;
  if (state.lastCap < 0) return [];
  const sweep = state.table.splice(0);
  state.caps[state.lastCap].push(...sweep);
  return sweep;
}

export function undo(state: Pasur): boolean {
  const before = state.log.pop();
  if (before) Object.assign(state, JSON.parse(before));
  return before !== undefined;
}

/** Undoes the moves back to a player's last one, or to the deal. Returns false if there are none. */
export function undoTo(state: Pasur, player: number): boolean {
  if (!undo(state)) return false;
  if (state.turn !== player) undoTo(state, player);
  return true;
}

export const score = (state: Position) =>
  state.caps.map((cards, player) => {
    const clubs = clubsOf(cards);
    const points = {
      clubPts: clubs >= 7 ? 7 : 0,
      aces: cards.filter((card) => rank(card) === 0).length,
      jacks: cards.filter(isJ).length,
      two: cards.includes(TWO_CLUBS) ? 2 : 0,
      ten: cards.includes(TEN_DIAMONDS) ? 3 : 0,
      surPts: SUR_POINTS * state.surs[player],
    };
    const total = Object.values(points).reduce((sum, part) => sum + part);
    return { ...points, clubs, surs: state.surs[player], cards: cards.length, total };
  });

export type Score = ReturnType<typeof score>[number];

export const moves = ({ hands, turn, table }: Position): Move[] =>
  hands[turn].flatMap((card): Move[] => {
    const sets = options(table, card);
    return sets.length ? sets.map((set) => ({ card, set })) : [{ card, set: null }];
  });
