import { about as airhockey } from "./airhockey/about";
import { awards as airhockeyAwards } from "./airhockey/awards";
import { about as bridges } from "./bridges/about";
import { awards as bridgesAwards } from "./bridges/awards";
import { about as klondike } from "./klondike/about";
import { awards as klondikeAwards } from "./klondike/awards";
import { about as lights } from "./lights/about";
import { awards as lightsAwards } from "./lights/awards";
import { about as nonogram } from "./nonogram/about";
import { awards as nonogramAwards } from "./nonogram/awards";
import { about as pipes } from "./pipes/about";
import { awards as pipesAwards } from "./pipes/awards";
import { about as reversi } from "./reversi/about";
import { awards as reversiAwards } from "./reversi/awards";
import { about as sudoku } from "./sudoku/about";
import { awards as sudokuAwards } from "./sudoku/awards";
import { about as territories } from "./territories/about";
import { awards as territoriesAwards } from "./territories/awards";
import type { AwardRows, GameAbout } from "./types";

/** The games that are built, in catalogue order. */
export const GAMES: GameAbout[] = [
  sudoku,
  nonogram,
  reversi,
  bridges,
  klondike,
  airhockey,
  lights,
  territories,
  pipes,
];

/** Their awards, by game id. */
export const AWARDS: Record<string, AwardRows> = {
  sudoku: sudokuAwards,
  nonogram: nonogramAwards,
  reversi: reversiAwards,
  bridges: bridgesAwards,
  klondike: klondikeAwards,
  airhockey: airhockeyAwards,
  lights: lightsAwards,
  territories: territoriesAwards,
  pipes: pipesAwards,
};
