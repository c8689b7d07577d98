import { cards } from "./test-cards";
import { sortHand } from "./tricks";

/**
 * A position for tests: seat 0 holds `hand` and is to play to `trick`; `gone` was played earlier.
 * Clubs are trumps.
 */
export function toPlay(hand: string, trick = "", gone = "") {
  const lying = cards(trick);
  return {
    phase: "play" as const,
    trump: 0,
    turn: 0,
    hands: [sortHand(cards(hand)), [], [], []],
    trick: lying.map((c, i) => ({ p: 4 - lying.length + i, c })),
    played: [...cards(gone), ...lying],
  };
}
