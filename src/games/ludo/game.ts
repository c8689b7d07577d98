import { Tavrin } from "../../core/tavrin";
import { boardColors } from "../../game-kit/frames/race/race-art";
import {
  agrees,
  isTableBot,
  oneDieWaits,
  readCount,
  readDie,
  readTable,
  type Table,
  tableRows,
} from "../../game-kit/frames/race/race-choice";
import type { RaceSetup } from "../../game-kit/frames/race/race-game";
import { dayDraws, type GamePage } from "../../game-kit/page/page";
import { botPay, recordDaily } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { choiceRow, levelOptions } from "../../game-kit/panels/choice-rows";
import {
  type Fields,
  fieldsOf,
  isList,
  isWhole,
  isWholes,
  oneOf,
} from "../../game-kit/rules/checks";
import { type Level, readLevel } from "../../game-kit/rules/levels";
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

const BASE_PAY = { easy: 5, medium: 10, hard: 18 };

const readChoice = (stored: Fields): Choice => ({
  ...readTable(stored),
  level: readLevel(stored.level),
  tokens: oneOf([2, 4], stored.tokens, 2),
});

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
    const isSeat = (own: unknown): own is number[] =>
      isWholes(own, tokens, -1, engine.HOME) && own.some((p) => p < engine.HOME);
    if (!isList(pos, isSeat) || pos.length !== players || winner !== -1) return null;
    if (!isWhole(turn, 0, players - 1) || !isWhole(sixes, 0, 2) || !isWhole(rolls, 0)) return null;
    return { ...engine.newGame(players, tokens), pos, turn, sixes, rolls };
  }

  function restore(saved: Fields): Game | null {
    const choice = readChoice(saved);
    const s = agrees(saved, choice) && readState(saved.s, choice);
    const counts = { captures: readCount(saved.captures), myRolls: readCount(saved.myRolls) };
    return s ? { ...choice, ...counts, s, roll: readDie(saved.roll) } : null;
  }

  function end({ players, mode, level, tokens, s, captures, myRolls }: Game, won: boolean | null) {
    const base = mode === "bots" ? BASE_PAY[level] + 3 * (players - 2) + (tokens === 4 ? 4 : 0) : 8;
    const win = won === true;
    if (win) Tavrin.achievements.unlock("lu-win");
    if (win && level === "hard") Tavrin.achievements.unlock("lu-hard");
    if (win && tokens === 2) Tavrin.stats.best(about.id, "rolls", myRolls, true);
    const label = win ? `${t("won")} · ${num(myRolls)}` : t("lost");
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
    readChoice,
    choiceOf: (G) => readChoice({ ...G }),
    daily: { players: 2, mode: "bots", level: "medium", tokens: 2 },
    rows,
    fresh(choice) {
      const s = engine.newGame(choice.players, choice.tokens);
      return { ...choice, s, roll: 0, captures: 0, myRolls: 0 };
    },
    restore,
    isBot: isTableBot,
    botName: ({ players, level }, seat) =>
      players > 2 ? `${t("bot")} ${num(seat + 1)}` : `${t("bot")} · ${t(level)}`,
    noRoll: 0,
    throwDice(G) {
      if (G.s.turn === 0) G.myRolls++;
      return engine.roll(dayDraws(page, G.s.rolls));
    },
    waits: oneDieWaits,
    end,
  };
}
