/*
 * Gathers the melds, the rules and the bot into one engine object, and adds a check for saved
 * hands. That check accepts unknown data and looks at its shape before anything relies on it.
 * `readMatch` calls it before it builds a match.
 */
import { rank, suit } from "../../core/cards/code";
import { fieldsOf, isList, isWhole } from "../../game-kit/rules/checks";
import { isPile, isWholePack } from "../../game-kit/rules/pack";
import { botDiscard, botDraw } from "./bot";
import * as melds from "./melds";
import * as rules from "./rules";

function validResult(stored: unknown): boolean {
  const { draw, knocker, winner, points, kMelds, dMelds, kDead, dDead, off, kPts, dPts } =
    fieldsOf(stored) ?? {};
  // A drawn hand has no showdown fields, so it is settled before they are checked.
  if (draw !== undefined) return draw === true && winner === -1 && points === 0;
  return (
    [knocker, winner].every((seat) => isWhole(seat, 0, 1)) &&
    [points, kPts, dPts].every((number) => isWhole(number, 0)) &&
    [kMelds, dMelds].every((piles) => isList(piles, isPile)) &&
    [kDead, dDead, off].every(isPile)
  );
}

const isPair = (stored: unknown): stored is number[][] =>
  isList(stored, isPile) && stored.length === 2;

/** Whether a stored hand can be resumed. */
function validHand(stored: unknown): stored is rules.Hand {
  const { hands, stock, discard, turn, phase, took, seen, result } = fieldsOf(stored) ?? {};
  if (!isPair(hands) || !isPile(stock) || !isPile(discard) || !isWhole(turn, 0, 1)) return false;
  // Only the seat that has drawn and must still discard holds eleven cards.
  const size = (seat: number) => (phase === "discard" && seat === turn ? 11 : 10);
  const isRunning = (phase === "draw" || phase === "discard") && !result;
  // The four piles must make up the whole pack together, so a lost or doubled card fails even if
  // each pile looks right.
  return (
    isWholePack([...hands, stock, discard]) &&
    hands.every((cards, seat) => cards.length === size(seat)) &&
    isWhole(took, -1, 51) &&
    isPair(seen) &&
    (isRunning || (phase === "over" && validResult(result)))
  );
}

export function GinRummyEngineFactory() {
  return { ...melds, ...rules, rank, suit, score: melds.value, botDraw, botDiscard, validHand };
}

export type GinRummyEngine = ReturnType<typeof GinRummyEngineFactory>;
