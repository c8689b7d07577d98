/*
 * Times the hard backgammon bot on turns from seeded games, and on one position built to give it
 * very many plays.
 */
import { measure } from "../../../tools/bench/rows";
import { BackgammonEngineFactory } from "./engine";
import type { GameState } from "./state";

const engine = BackgammonEngineFactory();

/** Every turn of fifty games between two hard bots. */
function seededTurns(): GameState[] {
  const turns: GameState[] = [];
  for (let seed = 0; seed < 50; seed++) {
    const game = engine.newGame(seed);
    do {
      // The game plays on in the same object, so without a copy all entries would end up as the
      // final position.
      turns.push(structuredClone(game));
      for (const step of engine.aiPlay(game, "hard")) engine.play(game, step);
    } while (engine.endTurn(game));
  }
  return turns;
}

let turns: GameState[] | undefined; // created in the first run, which isn't measured
let next = 0;

measure("backgammon: a turn of the hard bot", { limit: 1, worst: 20, runs: 3000 }, () => {
  turns ??= seededTurns();
  engine.aiPlay(turns[next++ % turns.length], "hard");
});

measure("backgammon: the hard bot's double 1 from fifteen open points", { limit: 60 }, () => {
  // Fifteen single checkers stand on indexes 9 to 23, with the other side's fifteen stacked on
  // index 0.
  const pts = Array.from({ length: 24 }, (_, i): number => (i >= 9 ? 1 : i === 0 ? -15 : 0));
  engine.aiPlay({ ...engine.newGame(0), pts, turn: 1, left: [1, 1, 1, 1] }, "hard");
});
