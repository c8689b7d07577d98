import { type Rng, withDraws } from "../../core/random";
import type { Level } from "../../game-kit/rules/levels";
import { begin, COUNTS, clone, type Game, legal, over, play, preview, spread } from "./rules";

/** How many guesses at the hidden cards the hard bot plays out for each face. */
const GUESSES = 24;
/** A play-out that is still running after this many turns counts as lost. */
const MAX_TURNS = 400;

/** How many cards of each face a seat can't see: those in the pile and the other hands. */
export function unseen(game: Game, seat: number): Record<number, number> {
  const counts = { ...COUNTS };
  for (const face of [...game.hands[seat], ...game.table, ...game.discard]) {
    if (face) counts[face]--;
  }
  return counts;
}

/** The face with the highest score; the lowest such face on a tie. */
function highest(faces: number[], score: (face: number) => number): number {
  const scores = faces.map(score);
  return faces[scores.indexOf(Math.max(...scores))];
}

/** Plays low cards, or a higher one if it knocks down enough others. */
const lowBeat = (game: Game, faces: number[]): number =>
  highest(faces, (face) => 3 * preview(game, face).beaten.length - face);

/** The game as if the cards hidden from the seat to move had been dealt in this order. */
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
  for (let turn = 0; turn < MAX_TURNS && !over(game); turn++) {
    begin(game);
    play(game, Math.min(...game.hands[game.turn]));
  }
  return game.winners[0] === start.turn;
}

function rollouts(game: Game, faces: number[], random: Rng): number {
  const hidden = spread(unseen(game, game.turn));
  const guesses = Array.from({ length: GUESSES }, () => supposed(game, random.shuffle(hidden)));
  return highest(faces, (face) => guesses.filter((guess) => winsWith(guess, face)).length);
}

/** Returns the face to play for the seat to move; null if it may not play. */
export function botMove(game: Game, level: Level, random: () => number = Math.random) {
  const faces = legal(game);
  if (faces.length < 2) return faces.length ? faces[0] : null;
  if (level === "easy") return withDraws(random).pick(faces);
  return level === "hard" ? rollouts(game, faces, withDraws(random)) : lowBeat(game, faces);
}
