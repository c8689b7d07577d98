import { newPack } from "../../core/cards/code";
import { type Rng, withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { type Deal, DWARF, holder, honourIdx, legal, succ } from "./rules";

const HARD_LAYOUTS = 8;
/** Chance that the medium bot starts a sequence with a random card. */
const MEDIUM_RANDOM_CHANCE = 0.35;

/** The expected course of one sequence. */
interface Forecast {
  rem: number[]; // cards that each seat gets rid of
  cash: number[]; // tokens that each seat wins
  dwarf: boolean; // the opener gets rid of the dwarf
  out: number; // the seat that empties its hand; -1 for none
  end: number; // the seat that plays the last card
}

/** The cards that a seat can't see: the other hands and the card set aside. */
export const unseen = (deal: Deal, seat: number): number[] =>
  newPack().filter((card) => deal.playedBy[card] < 0 && !deal.hands[seat].includes(card));

/** Forecasts the sequence that a seat starts with a card, if these are the hands. */
export function simSeq(deal: Deal, hands: number[][], opener: number, first: number): Forecast {
  const none = () => hands.map(() => 0);
  const forecast = { rem: none(), cash: none(), dwarf: false, out: -1, end: opener };
  let card = first;
  let seat = opener;
  while (seat >= 0 && forecast.out < 0) {
    forecast.end = seat;
    if (card === DWARF && seat === opener) forecast.dwarf = true;
    if (card !== first) forecast.cash[seat] += deal.pots[honourIdx(card)] ?? 0;
    if (++forecast.rem[seat] === hands[seat].length) forecast.out = seat;
    card = succ(card);
    seat = deal.playedBy[card] >= 0 ? -1 : holder(hands, card);
  }
  return forecast;
}

function value({ rem, cash, dwarf, out, end }: Forecast, seat: number): number {
  let worth = 1.2 * rem[seat] + 2 * cash[seat] + (end === seat ? 3 : -1.5) + (dwarf ? 4 : 0);
  for (let other = 0; other < rem.length; other++) {
    if (other !== seat) worth -= 0.5 * rem[other] + 1.5 * cash[other];
  }
  if (out < 0) return worth;
  return worth + (out === seat ? 60 : -40);
}

/** Returns the opening card that does best over `samples` random guesses at the other hands. */
function hardLead(deal: Deal, seat: number, random: Rng, samples: number): number {
  const cards = deal.hands[seat];
  const hidden = unseen(deal, seat);
  const scores = cards.map(() => 0);
  for (let sample = 0; sample < samples; sample++) {
    const guess = random.shuffle(hidden);
    const layout = deal.hands.map((hand) => (hand === cards ? hand : guess.splice(0, hand.length)));
    cards.forEach((card, i) => {
      scores[i] += value(simSeq(deal, layout, seat, card), seat);
    });
  }
  return cards[scores.reduce((best, score, i) => (score > scores[best] + 1e-9 ? i : best), 0)];
}

/** Returns the card to play for the seat whose turn it is; -1 if it has none. */
export function botMove(deal: Deal, level: Level, source: () => number = Math.random): number {
  const cards = legal(deal, deal.turn);
  if (cards.length < 2) return cards[0] ?? -1;
  const random = withDraws(source);
  if (level === "hard") return hardLead(deal, deal.turn, random, HARD_LAYOUTS);
  if (level === "easy" || random() < MEDIUM_RANDOM_CHANCE) return random.pick(cards);
  return hardLead(deal, deal.turn, random, 1);
}
