/*
 * Adapts the Ludo engine to the shared race page: the options and their rows, a new game,
 * restoring a saved one, throwing the die and the result at the end. The engine's state sits in
 * the field s of a game, next to the choice it was started with and the counts kept for seat 0.
 * Saved data is checked field by field before it becomes a game again.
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
import { LEVEL_OPTION } from "../../game-kit/page/choices";
import { dayDraws, type GamePage } from "../../game-kit/page/page";
import { botPay, LOWER_COINS, recordDaily } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { choiceRow, levelOptions } from "../../game-kit/panels/choice-rows";
import { facts } from "../../game-kit/panels/facts";
import { usualSitter } from "../../game-kit/panels/seats";
import { type Fields, fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { Level } from "../../game-kit/rules/levels";
import { paintBoard, paintTokens, SIDE, spotsOf } from "./board";
import type { LudoEngine, LudoState } from "./engine";
import type { Text } from "./texts";

export interface Choice extends Table {
  level: Level;
  tokens: number;
}

export interface Game extends Choice {
  s: LudoState;
  roll: number;
  captures: number; // by seat 0
  myRolls: number;
}

export const lengthKey = (tokens: number) => (tokens === 2 ? "quick" : "full");

export function ludoSetup(page: GamePage<Text>, engine: LudoEngine): RaceSetup<Choice, Game> {
  const { about, t, day } = page;
  const { num } = Tavrin;

  function rows(choice: Choice, rebuild: () => void): HTMLElement[] {
    const lengths = [2, 4].map((value) => ({ value, label: t(lengthKey(value)) }));
    return [
      ...tableRows(t, choice, rebuild),
      ...(choice.mode === "bots" ? [choiceRow(choice, "level", levelOptions())] : []),
      choiceRow(choice, "tokens", lengths),
    ];
  }

  function readState(stored: unknown, { players, tokens }: Choice): LudoState | null {
    const { pos, turn, sixes, winner, rolls } = fieldsOf(stored) ?? {};
    // One position from -1 to 56 for each token. A seat with all tokens at home has won, so it
    // can't be part of a running game.
    const isSeat = (own: unknown): own is number[] =>
      isWholes(own, tokens, -1, engine.HOME) && own.some((p) => p < engine.HOME);
    // Only unfinished games are restored.
    if (!isList(pos, isSeat) || pos.length !== players || winner !== -1) return null;
    if (!isWhole(turn, 0, players - 1) || !isWhole(sixes, 0, 2) || !isWhole(rolls, 0)) return null;
    // Colours, token count and winner come from a new game, so they always fit the choice.
    return { ...engine.newGame(players, tokens), pos, turn, sixes, rolls };
  }

  // Without a valid choice and state there is no game. The counts and the roll go through their
  // own readers and don't decide this.
  function restore(saved: Fields, choice: Choice | null): Game | null {
    const s = choice && readState(saved.s, choice);
    const counts = { captures: readCount(saved.captures), myRolls: readCount(saved.myRolls) };
    return s ? { ...choice, ...counts, s, roll: readDie(saved.roll) } : null;
  }

  function end({ players, mode, level, tokens, s, captures, myRolls }: Game, won: boolean | null) {
    // Against bots the pay grows with rivals and length: four players with four tokens add 6 + 4
    // to the level's coins. Games between people have a flat base of 8.
    const base =
      mode === "bots" ? LOWER_COINS[level] + 3 * (players - 2) + (tokens === 4 ? 4 : 0) : 8;
    // A result of null counts as not won.
    const win = won === true;
    if (win) Tavrin.achievements.unlock("lu-win");
    if (win && level === "hard") Tavrin.achievements.unlock("lu-hard");
    // Roll counts are compared for the short game only, since four tokens take longer to bring
    // home.
    if (win && tokens === 2) Tavrin.stats.best(about.id, "rolls", myRolls, true);
    const label = win ? facts(t("won"), num(myRolls)) : t("lost");
    return {
      ...recordDaily(about.id, day, botPay(base, win, 0.35), { label, win }),
      lines: [
        { label: t("rollsLabel"), value: num(myRolls) },
        { label: t("capturesLabel"), value: num(captures) },
      ],
      paint: fittedBoard({ width: SIDE, height: SIDE }, (pen) => {
        const colors = boardColors("lu");
        paintBoard(pen, s.colours, colors);
        paintTokens(pen, s, spotsOf(s), colors);
      }),
    };
  }

  return {
    options: {
      ...TABLE_OPTIONS,
      level: LEVEL_OPTION,
      tokens: { allowed: [2, 4], fallback: 2 },
    },
    // A game carries more fields than a choice, so just these four are picked.
    choiceOf: ({ players, mode, level, tokens }) => ({ players, mode, level, tokens }),
    daily: { players: 2, mode: "bots", level: "medium", tokens: 2 },
    rows,
    fresh(choice) {
      const s = engine.newGame(choice.players, choice.tokens);
      // Roll 0 is the value that noRoll stands for below.
      return { ...choice, s, roll: 0, captures: 0, myRolls: 0 };
    },
    restore,
    sitter: ({ mode }, seat) => usualSitter(seat, mode === "people"),
    level: ({ level }) => level,
    noRoll: 0,
    throwDice(G) {
      // Only seat 0's rolls are counted, for the result and the best.
      if (G.s.turn === 0) G.myRolls++;
      // The draw is tied to the number of rolls so far. The engine raises that number on every
      // play and pass, and it is saved with the state, so a restored game goes on from the same
      // count.
      return engine.roll(dayDraws(page, G.s.rolls));
    },
    pauses: oneDiePauses,
    end,
  };
}
