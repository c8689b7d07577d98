import { newPack } from "../../core/cards/code";
import { type Rng, withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { type Deal, DWARF, holder, honourIdx, legal, succ } from "./rules";

const HARD_LAYOUTS = 8;
/** How often the medium bot opens with any card. */
const MEDIUM_WHIM = 0.35;

/** How one sequence would go. */
interface Forecast {
  rem: number[]; // by seat, cards shed
  cash: number[]; // by seat, tokens won
  dwarf: boolean; // the opener sheds the dwarf
  out: number; // the seat that empties its hand; -1 for none
  end: number; // the seat that plays the last card
}

/** The cards that a seat has not seen: the others' hands and the one set aside. */
export const unseen = (deal: Deal, seat: number): number[] =>
  newPack().filter((card) => deal.playedBy[card] < 0 && !deal.hands[seat].includes(card));

/** Forecasts the sequence that a seat opens with a card, if the hands lay so. */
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

/** The opening card that does best over some guesses at how the unseen cards lie. */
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

/** The card of the seat to move; -1 when it has none to play. */
export function botMove(deal: Deal, level: Level, source: () => number = Math.random): number {
  const cards = legal(deal, deal.turn);
  if (cards.length < 2) return cards[0] ?? -1;
  const random = withDraws(source);
  if (level === "hard") return hardLead(deal, deal.turn, random, HARD_LAYOUTS);
  if (level === "easy" || random() < MEDIUM_WHIM) return random.pick(cards);
  return hardLead(deal, deal.turn, random, 1);
}
