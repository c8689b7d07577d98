/*
 * Times the depth-4 search on positions from one seeded game that the medium bot plays for both
 * sides.
 */
import { measure } from "../../../tools/bench/rows";
import { seeded } from "../../game-kit/rules/draws";
import { search, think } from "./bot";
import { clone, count, moves, newGame, play, type SenetState, setRoll, sticks } from "./rules";

/** The positions of one game in which the throw leaves a choice. */
function choicesOfAGame(): SenetState[] {
  const choices: SenetState[] = [];
  const random = seeded(1);
  const state = newGame();
  while (state.winner < 0) {
    if (setRoll(state, count(sticks(random)))?.passed) continue;
    // Stores a copy, because play goes on changing the same state.
    if (moves(state).length > 1) choices.push(clone(state));
    play(state, think(state, "medium", random));
  }
  return choices;
}

const choices = choicesOfAGame();
/**
 * Moves on by one position per run, starting again after the last.
 */
let next = 0;

measure(
  "senet: the hard search through depth 4",
  { limit: 25, worst: 75, runs: choices.length },
  () => search(choices[next++ % choices.length], Number.POSITIVE_INFINITY, 4),
);
