import { rank } from "../../core/cards/code";
import { isWhole } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";
import { shuffledPack } from "../../game-kit/rules/pack";
import {
  type Outcome,
  playCard,
  SEATS,
  sortHand,
  type TrickState,
  team,
  unplayed,
} from "../../game-kit/rules/tricks";

export interface HandResult {
  team: number; // the winners
  points: number;
  kot: boolean; // the losers took no trick
  hakemKot: boolean; // and the losers were the hakem's team
  tricks: number[]; // by team
  hakem: number; // the hakem of that hand
}

export interface Hokm extends TrickState {
  phase: "trump" | "play" | "handover" | "done";
  hakem: number; // the seat that names trump and leads
  rest: number[]; // the cards to deal once trump is named, in dealing order
  lastHand: HandResult | null;
}

export const TRICKS_TO_WIN = 7;

/** The seat that gets the first ace when cards are dealt round. */
export const firstHakem = (random: Random): number =>
  shuffledPack(random).findIndex((card) => rank(card) === 0) % 4;

/** Deals only the hakem's first five cards, to name trump from. */
function deal(hakem: number, random: Random) {
  const rest = shuffledPack(random);
  const hands = SEATS.map((seat) => (seat === hakem ? sortHand(rest.splice(0, 5)) : []));
  return { ...unplayed(), phase: "trump" as const, hands, rest, turn: hakem };
}

export function newMatch(random: Random, target = 7): Hokm {
  const hakem = firstHakem(random);
  return { target, score: [0, 0], hakem, handNo: 1, done: false, ...deal(hakem, random) };
}

export const newHand = (state: Hokm, random: Random): Hokm =>
  Object.assign(state, deal(state.hakem, random), {
    handNo: state.handNo + 1,
  } satisfies Partial<Hokm>);

/** Names trump and deals the rest: five cards to the other three, then four to everyone, twice. */
export function chooseTrump(state: Hokm, suit: number): boolean {
  if (state.phase !== "trump" || !isWhole(suit, 0, 3)) return false;
  for (let packet = 1; packet < 12; packet++) {
    state.hands[(state.hakem + packet) % 4].push(...state.rest.splice(0, packet < 4 ? 5 : 4));
  }
  state.hands.forEach(sortHand);
  state.trump = suit;
  state.phase = "play";
  return true;
}

export function play(state: Hokm, seat: number, card: number): Outcome<HandResult> | null {
  const outcome = playCard<HandResult>(state, seat, card);
  const winners = state.tricks.indexOf(TRICKS_TO_WIN);
  if (outcome && winners >= 0) outcome.hand = endHand(state, winners);
  return outcome;
}

function endHand(state: Hokm, winners: number): HandResult {
  const { hakem, tricks } = state;
  const hasHakemLost = team(hakem) !== winners;
  const kot = tricks[1 - winners] === 0;
  const hakemKot = kot && hasHakemLost;
  const points = 1 + Number(kot) + Number(hakemKot);
  state.score[winners] += points;
  if (hasHakemLost) state.hakem = (hakem + 1) % 4;
  state.done = state.score[winners] >= state.target;
  state.phase = state.done ? "done" : "handover";
  state.lastHand = { team: winners, points, kot, hakemKot, tricks: [...tricks], hakem };
  return state.lastHand;
}
