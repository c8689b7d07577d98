import { about as airhockey } from "./airhockey/about";
import { awards as airhockeyAwards } from "./airhockey/awards";
import { about as klondike } from "./klondike/about";
import { awards as klondikeAwards } from "./klondike/awards";
import { about as lights } from "./lights/about";
import { awards as lightsAwards } from "./lights/awards";
import { about as reversi } from "./reversi/about";
import { awards as reversiAwards } from "./reversi/awards";
import type { AwardRows, GameAbout } from "./types";

/** The games that are built, in catalogue order. */
export const GAMES: GameAbout[] = [reversi, klondike, airhockey, lights];

/** Their awards, by game id. */
export const AWARDS: Record<string, AwardRows> = {
  reversi: reversiAwards,
  klondike: klondikeAwards,
  airhockey: airhockeyAwards,
  lights: lightsAwards,
};
