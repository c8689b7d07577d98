/*
 * Adapts the snakes rules to the shared race frame: the choices before a game, a fresh or restored
 * game, the die and the result. The setup object is what the frame works with, while the rules
 * stay in the engine and the drawing in the painter. A Game carries its choice, the engine's state
 * and a few counts for seat 0. Those counts grow partly here, when the die is thrown, and partly
 * in the page, when a token lands on a jump.
 */
import { Tavrin } from "../../core/tavrin";
import { boardColors } from "../../game-kit/frames/race/race-art";
import {
  oneDiePauses,
  readCount,
  readDie,
  TABLE_OPTIONS,
  type Table,
  tableRows,
} from "../../game-kit/frames/race/race-choice";
import type { RaceSetup } from "../../game-kit/frames/race/race-parts";
import type { PageText } from "../../game-kit/page/page";
import type { Pay } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { choiceRow } from "../../game-kit/panels/choice-rows";
import { usualSitter } from "../../game-kit/panels/seats";
import { type Fields, fieldsOf, isWhole, isWholes } from "../../game-kit/rules/checks";
import { type Painter, SIZE } from "./board";
import type { Jumps, SnakesEngine, SnakesState } from "./engine";
import type { Text } from "./texts";

export interface Choice extends Table {
  exact: boolean;
}

/** The counts are for seat 0 only. */
export interface Game extends Choice {
  /**
   * Replaced as a whole after a move, since the engine returns a new state and leaves the old one
   * alone.
   */
  s: SnakesState;
  roll: number;
  myRolls: number;
  ladders: number;
  snakes: number;
  bigSnake: boolean; // whether it slid down the longest snake
}

export const finishKey = (exact: boolean) => (exact ? "exactEnd" : "plainEnd");

/** The square where the longest jump begins. */
export function longest(jumps: Jumps): number {
  // Ladder 4 to 45 spans 41 and is the longest; among the snakes it is 47 to 8, with 39. On a tie
  // the lower square wins, because only a strictly longer span replaces the best. An empty map
  // would throw.
  const span = (from: number) => Math.abs(jumps[from] - from);
  return Object.keys(jumps)
    .map(Number)
    .reduce((best, from) => (span(from) > span(best) ? from : best));
}

function payOf(players: number, won: boolean | null): Pay {
  // Null means neither a win nor a loss, and pays the same for any number of players.
  if (won === null) return { coins: 3, points: 8 };
  // Each player beyond two raises the prize: a win among four pays 6 coins and 18 points.
  return won
    ? { coins: 4 + (players - 2), points: 12 + 3 * (players - 2) }
    : { coins: 2, points: 5 };
}

export function snakesSetup(
  t: PageText<Text>,
  engine: SnakesEngine,
  painter: Painter,
): RaceSetup<Choice, Game> {
  const { num } = Tavrin;

  /** Creates a game, with its counts as stored, if any. */
  const gameOf = (choice: Choice, s: SnakesState, stored: Fields = {}): Game => ({
    ...choice,
    s,
    roll: readDie(stored.roll),
    myRolls: readCount(stored.myRolls),
    ladders: readCount(stored.ladders),
    snakes: readCount(stored.snakes),
    bigSnake: stored.bigSnake === true,
  });

  function restore(saved: Fields, choice: Choice | null): Game | null {
    // Missing or malformed data becomes an empty object, so the next check rejects it along with
    // finished games.
    const { pos, turn, winner, rolls } = fieldsOf(saved.s) ?? {};
    if (!choice || winner !== -1) return null;
    const { players, exact } = choice;
    // A running game can't have a token on the last square, since reaching it wins. The number of
    // positions must match the chosen players too.
    if (!isWholes(pos, players, 0, engine.END - 1) || !isWhole(turn, 0, players - 1)) return null;
    // The finish rule comes from the choice, not from the saved state, so the two can't differ.
    return gameOf(choice, { pos, exact, turn, winner, rolls: readCount(rolls) }, saved);
  }

  function end(G: Game, won: boolean | null) {
    // A null result unlocks nothing either, as it counts as false here.
    if (won) Tavrin.achievements.unlock("sl-win");
    if (won && G.bigSnake) Tavrin.achievements.unlock("sl-snake");
    return {
      ...payOf(G.players, won),
      lines: [
        { label: t("rollsLabel"), value: num(G.myRolls) },
        { label: t("laddersLabel"), value: num(G.ladders) },
        { label: t("snakesLabel"), value: num(G.snakes) },
      ],
      paint: fittedBoard(SIZE, (pen) => {
        const colors = boardColors("sl");
        // No pixel size is given, so the numbers on the shared picture keep their plain
        // proportions.
        painter.paintBoard(pen, colors);
        painter.paintTokens(pen, G.s, colors);
      }),
    };
  }

  return {
    options: { ...TABLE_OPTIONS, exact: (stored) => stored === true },
    // Picks out only these three fields, so passing a whole Game doesn't drag its state and counts
    // along.
    choiceOf: ({ players, mode, exact }) => ({ players, mode, exact }),
    rows(choice) {
      const finishes = [false, true].map((value) => ({ value, label: t(finishKey(value)) }));
      return [...tableRows(t, choice), choiceRow(choice, "exact", finishes)];
    },
    fresh: (choice) => gameOf(choice, engine.newGame(choice.players, choice.exact)),
    restore,
    sitter: ({ mode }, seat) => usualSitter(seat, mode === "people"),
    noRoll: 0,
    throwDice(G) {
      // Counted before the roll is made, and only for seat 0, whose total the result shows.
      if (G.s.turn === 0) G.myRolls++;
      return engine.roll(Math.random);
    },
    pauses: oneDiePauses,
    end,
  };
}
