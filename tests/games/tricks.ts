import { cards, restOfPack } from "../../src/game-kit/rules/test-cards";
import type { Visit } from "../browser";

/** The last trick of a hand. Spades are trumps, so the player's two of spades will take it. */
export function lastTrick(tricks: number[], buried: number[] = []) {
  const trick = cards("AH KH QH");
  const rest = restOfPack(trick, cards("2S"), buried);
  const played = [...rest.splice(0, 4 * (tricks[0] + tricks[1])), ...trick];
  const each = rest.length / 4;
  rest.sort((a, b) => (a % 4) - (b % 4)); // no hearts for the player
  const hands = [0, 1, 2, 3].map(() => rest.splice(0, each));
  hands[0] = [...cards("2S"), ...hands[0]];
  return {
    phase: "play",
    handNo: 2,
    done: false,
    trump: 3,
    turn: 0,
    lastTrick: null,
    lastHand: null,
    hands,
    played,
    tricks,
    trick: trick.map((c, i) => ({ p: i + 1, c })),
  };
}

export const savedGame = async <Game>({ stored }: Visit, id: string): Promise<Game> =>
  ((await stored(`${id}.session`)) as { s: Game }).s;
