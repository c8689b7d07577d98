import type { AwardRows } from "../core/game/about";
import { GAMES } from "./index";

/** The awards of every game, by its id. */
export const AWARDS: Record<string, AwardRows> = {};
for (const { about, awards } of GAMES) AWARDS[about.id] = awards;
