import { type Rng, withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { begin, COUNTS, clone, type Game, legal, over, play, preview, spread } from "./rules";

/** Guesses at the hidden cards that the hard bot plays out for each face. */
const DEALS = 24;
/** A play-out that is not over after so many turns counts as lost. */
const MOST_TURNS = 400;

/** By face, the cards that a seat does not see: the pile and the other hands. */
export function unseen(game: Game, seat: number): Record<number, number> {
  const counts = { ...COUNTS };
  for (const face of [...game.hands[seat], ...game.table, ...game.discard]) {
    if (face) counts[face]--;
  }
  return counts;
}

/** The face with the highest score, the lower one of two. */
function highest(faces: number[], score: (face: number) => number): number {
  const scores = faces.map(score);
  return faces[scores.indexOf(Math.max(...scores))];
}

/** Spends low cards, and a high one where it knocks down enough. */
const lowBeat = (game: Game, faces: number[]): number =>
  highest(faces, (face) => 3 * preview(game, face).beaten.length - face);

/** The game as it would be if the cards that the seat to move cannot see lay in this order. */
function supposed(game: Game, hidden: number[]): Game {
  const hands = game.hands.map((hand, seat) =>
    seat === game.turn ? hand : hidden.splice(0, hand.length),
  );
  return { ...game, hands, pile: hidden.slice(0, game.pile.length) };
}

/** Whether the seat to move wins with a face, if everybody plays their lowest card from then on. */
function winsWith(start: Game, face: number): boolean {
  const game = clone(start);
  play(game, face);
  for (let turn = 0; turn < MOST_TURNS && !over(game); turn++) {
    begin(game);
    play(game, Math.min(...game.hands[game.turn]));
  }
  return game.winners[0] === start.turn;
}

function rollouts(game: Game, faces: number[], random: Rng): number {
  const hidden = spread(unseen(game, game.turn));
  const guesses = Array.from({ length: DEALS }, () => supposed(game, random.shuffle(hidden)));
  return highest(faces, (face) => guesses.filter((guess) => winsWith(guess, face)).length);
}

/** The face that the seat to move plays; null when it may play none. */
export function botMove(game: Game, level: Level, random: () => number = Math.random) {
  const faces = legal(game);
  if (faces.length < 2) return faces.length ? faces[0] : null;
  if (level === "easy") return withDraws(random).pick(faces);
  return level === "hard" ? rollouts(game, faces, withDraws(random)) : lowBeat(game, faces);
}
