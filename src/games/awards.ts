import { GAMES } from "./index";
import type { AwardRows } from "./types";

/** The awards of every game, by its id. */
export const AWARDS: Record<string, AwardRows> = {};
for (const { about, awards } of GAMES) AWARDS[about.id] = awards;
