import { about as lights } from "./lights/about";
import { awards as lightsAwards } from "./lights/awards";
import type { AwardRows, GameAbout } from "./types";

/** The games that are built, in catalogue order. */
export const GAMES: GameAbout[] = [lights];

/** Their awards, by game id. */
export const AWARDS: Record<string, AwardRows> = {
  lights: lightsAwards,
};
