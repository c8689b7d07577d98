/*
 * Joins the card names, the capture rules, the moves and the bot into one engine object. It holds
 * no game: callers pass in the state, and play and undo change it in place.
 */
import { isRed, rank, suit } from "../../core/cards/code";
import { aiMove } from "./bot";
import * as captures from "./captures";
import { moves, newDeal, play, score, undo, undoTo } from "./rules";

/**
 * The order is part of the card code, 4 * rank + suit: clubs must stay 0, as clubsOf counts suit
 * 0.
 */
const SUITS = "CDHS";
const RANKS = ["A", "2", "3", "4", "5", "6", "7", "8", "9", "10", "J", "Q", "K"];

/** "10D" is the ten of diamonds. */
const name = (card: number): string => RANKS[rank(card)] + SUITS[suit(card)];

/** Finds a card by its name; -1 if there is none. */
function parse(text: string): number {
  // The suit is the last character, because "10" takes two. "QH" gives 4 * 11 + 2 = 46.
  const itsRank = RANKS.indexOf(text.slice(0, -1));
  const itsSuit = SUITS.indexOf(text.slice(-1));
  return itsRank < 0 || itsSuit < 0 ? -1 : 4 * itsRank + itsSuit;
}

export function PasurEngineFactory() {
  const cards = { SUITS, RANKS, rank, suit, isRed, name, parse };
  return { ...cards, ...captures, newDeal, play, undo, undoTo, score, moves, aiMove };
}

export type PasurEngine = ReturnType<typeof PasurEngineFactory>;
