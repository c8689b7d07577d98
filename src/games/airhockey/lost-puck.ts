import type { AirHockeyEngine } from "./engine";
import type { Match } from "./rink";

const LYING = 5; // units a second: slower is as good as still
const PATIENCE = 10; // seconds

/**
 * A puck that comes to rest beside the bot's end line is out of everyone's reach: the bot can't get
 * behind it. Called after every step, this puts it back to the middle when it has lain there too
 * long.
 */
export function makePuckFinder({ H, match }: AirHockeyEngine) {
  let since = 0; // S.t
  let hits = 0;

  return (S: Match): void => {
    const { puck, t } = S;
    const speed = Math.sqrt(puck.vx ** 2 + puck.vy ** 2);
    const lies = puck.y < H / 2 && speed < LYING && S.hits === hits && t >= since;
    if (!lies) {
      since = t;
      hits = S.hits;
    } else if (t - since >= PATIENCE) {
      const start = match();
      Object.assign(S, { puck: start.puck, wait: start.wait, touched: start.touched });
    }
  };
}
