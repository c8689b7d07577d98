import type { GameAbout } from "./types";

/** The games that are built, in catalogue order. */
export const GAMES: GameAbout[] = [];
