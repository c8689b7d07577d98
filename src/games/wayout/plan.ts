import { MAX_H } from "./board";

/** Makes the seeds of the levels differ from those of other games. */
export const SALT = 0x5eed;
/** Every daily is planned like this level. */
export const DAILY_LEVEL = 20;

/** What the board of a level should be like. */
export function plan(asked: number) {
  const level = Math.max(1, Math.floor(asked) || 1);
  const p = ((Math.min(level, 50) - 1) / 49) ** 0.8;
  const grown = 1 - Math.exp(-(level - 1) / 9);
  const w = 3 + Math.round(9 * grown);
  return {
    level,
    p, // from 0 at the first level to 1 at the fiftieth
    w,
    h: Math.min(MAX_H, w + Math.round(6 * grown * grown)),
    minLen: level <= 2 ? 2 : 3,
    shaped: level >= 8 && level % 4 === 0,
    twisty: level % 3 === 0,
    freeTarget: 0.3 - 0.18 * p, // fraction of arrows that should be free at the start
    chain: 0.35 + 0.45 * p, // chance that an arrow points at the previous one
    reach: p < 0.5 ? 3 : 4, // and from how many cells away at most
    chainMax: Math.round(4 + 6 * p),
    lean: 0.8 + 2.2 * p, // how strongly heads prefer a long way out
  };
}

export type Plan = ReturnType<typeof plan>;
