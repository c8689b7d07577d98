/*
 * Joins the rules, the bot and a check for stored games into one object for the page, the tests
 * and the benchmark. `valid` looks at the shape of the fields first, so that the later steps can
 * spread and sort them.
 */
import { fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import { botMove, unseen } from "./bot";
import * as rules from "./rules";

const isFace = (stored: unknown): stored is number => isWhole(stored, 2, 20);
const isFaces = (stored: unknown): stored is number[] => isList(stored, isFace);

/** Whether a stored game is intact. It may be over. */
function valid(stored: unknown): stored is rules.Game {
  const { n, pile, hands, table, discard, turn, winners, moves } = fieldsOf(stored) ?? {};
  if (!isWhole(n, rules.MIN, rules.MAX) || !isList(hands, isFaces) || hands.length !== n) {
    return false;
  }
  if (!isFaces(pile) || !isFaces(discard) || !isWholes(table, n, 0)) return false;
  // Empty places are dropped here. Comparing the sorted rest with the deck catches missing, extra
  // and altered cards, including impossible faces on the table.
  const cards = [...pile, ...discard, ...hands.flat(), ...table.filter(Boolean)];
  return (
    String(cards.sort((a, b) => a - b)) === String(rules.deck()) &&
    isWhole(turn, 0, n - 1) &&
    isWhole(moves, 0) &&
    Array.isArray(winners) &&
    hands.every((hand, seat) => hand.length > 0 || table[seat] > 0 || winners.includes(seat))
  );
}

export function PeakEngineFactory() {
  return { ...rules, unseen, botMove, valid };
}

export type PeakEngine = ReturnType<typeof PeakEngineFactory>;
