import type { AirHockeyEngine } from "./engine";
import type { Match } from "./rink";

const STILL_SPEED = 5; // units per second; anything slower counts as at rest
const MAX_REST = 10; // seconds before a resting puck is moved

/**
 * A puck that comes to rest at the bot's end line is out of everyone's reach, as the bot can't get
 * behind it. The returned function must be called after every step, and moves such a puck back to
 * the middle after a while.
 */
export function makePuckFinder({ H, match }: AirHockeyEngine) {
  let since = 0; // value of `t` when the puck last moved or was hit
  let hits = 0;

  return (S: Match): void => {
    const { puck, t } = S;
    const speed = Math.sqrt(puck.vx ** 2 + puck.vy ** 2);
    const isStuck = puck.y < H / 2 && speed < STILL_SPEED && S.hits === hits && t >= since;
    if (!isStuck) {
      since = t;
      hits = S.hits;
    } else if (t - since >= MAX_REST) {
      const start = match();
      Object.assign(S, {
        puck: start.puck,
        wait: start.wait,
        touched: start.touched,
      } satisfies Partial<Match>);
    }
  };
}
