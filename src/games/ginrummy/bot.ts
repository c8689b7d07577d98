/*
 * Chooses the bot's moves without changing the hand: first where to draw from, then what to
 * discard and whether to knock. Both choices rest on the deadwood found by `best`, and the level
 * decides how much else counts. The caller has to apply the choice with `draw` or `discard` from
 * rules.ts.
 */
import { rank, suit } from "../../core/cards/code";
import { withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { best, deadwood, value, without } from "./melds";
import { type Hand, KNOCK, type Source, top } from "./rules";

/** The easy bot doesn't knock with more deadwood than this. */
const EASY_KNOCK = 5;

/** The difference in rank between two cards of the same suit; infinite for different suits. */
const gap = (a: number, b: number): number =>
  suit(a) === suit(b) ? Math.abs(rank(a) - rank(b)) : Number.POSITIVE_INFINITY;

const isNeighbour = (a: number, b: number): boolean => rank(a) === rank(b) || gap(a, b) === 1;

/** How close a card is to forming melds with a hand. */
function nearValue(card: number, cards: number[]): number {
  let nearness = 0;
  for (const other of without(cards, card)) {
    if (isNeighbour(card, other)) nearness += 2;
    else if (gap(card, other) === 2) nearness += 1;
  }
  return nearness;
}

export function botDraw(hand: Hand, level: Level): Source {
  const cards = hand.hands[hand.turn];
  const upcard = top(hand);
  if (upcard < 0) return "stock";
  const after = best([...cards, upcard]);
  const makesMeld = !after.dead.includes(upcard) && after.points < deadwood(cards) + value(upcard);
  const isPromising = level !== "easy" && value(upcard) <= 3 && nearValue(upcard, cards) >= 2;
  return makesMeld || isPromising || hand.stock.length <= 2 ? "discard" : "stock";
}

export function botDiscard(hand: Hand, level: Level, random: () => number = Math.random) {
  const cards = hand.hands[hand.turn];
  const left = (card: number) => deadwood(without(cards, card));
  // `canDiscard` refuses the upcard just taken, so it is never offered. When `took` is -1, nothing
  // is removed.
  const free = without(cards, hand.took);

  if (level === "easy") {
    const dead = without(best(cards).dead, hand.took);
    const c = withDraws(random).pick(dead.length ? dead : free);
    return { c, knock: left(c) <= EASY_KNOCK };
  }

  const isWanted = (card: number) =>
    level === "hard" && hand.seen[1 - hand.turn].some((taken) => isNeighbour(card, taken));
  // The lowest cost wins, and a tie goes to the lower card code. With KC and QS loose beside three
  // melds, both cost 10 * 10 = 100, so QS goes. If the rival has taken QH, a hard bot adds 6 to QS
  // and discards KC instead.
  const [{ c }] = free
    .map((c) => ({ c, cost: 10 * left(c) + 4 * nearValue(c, cards) + (isWanted(c) ? 6 : 0) }))
    .sort((a, b) => a.cost - b.cost || a.c - b.c);
  return { c, knock: left(c) <= KNOCK };
}
