import type { Random } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import { MAXD, pwin } from "./odds";
import { attacks, groups, largestGroup, regionsOf, type War } from "./rules";

type Move = [from: number, to: number];

const odds = (S: War, [from, to]: Move) => pwin(S.dice[from], S.dice[to]);

/** The chance that a region of `side` with this many dice falls to its strongest enemy. */
function threat(S: War, region: number, dice: number, side: number, except = -1): number {
  const dangers = S.adj[region].filter((next) => next !== except && S.owner[next] !== side);
  return Math.max(0, ...dangers.map((next) => pwin(S.dice[next], dice)));
}

/** A random attack with fair odds, or sometimes none. */
function easyMove(S: War, moves: Move[], random: Random): Move | null {
  const fair = moves.filter((move) => odds(S, move) >= 0.45);
  if (!fair.length || random() < 0.25) return null;
  return fair[Math.floor(random() * fair.length)];
}

/** What only the hard bot considers: regions left exposed, and whether the attack defeats a side. */
function foresight(S: War, [from, to]: Move): number {
  const danger =
    0.45 * odds(S, [from, to]) * threat(S, to, S.dice[from] - 1, S.turn) +
    0.2 * threat(S, from, 1, S.turn, to);
  return (regionsOf(S, S.owner[to]).length === 1 ? 0.6 : 0) - danger;
}

/** Returns the next attack for the side to move; null to end its turn. */
export function think(S: War, level: Level, random: Random): Move | null {
  const moves = attacks(S);
  if (!moves.length) return null;
  if (level === "easy") return easyMove(S, moves, random);
  const isHard = level === "hard";
  const now = largestGroup(S, S.turn);
  let best: Move | null = null;
  let highest = Number.NEGATIVE_INFINITY;
  for (const move of moves) {
    const [from, to] = move;
    const chance = odds(S, move);
    if (chance < (S.dice[from] === MAXD ? 0.4 : 0.5)) continue;
    const growth = groups(S, S.turn, to) - now;
    const value =
      chance * (1 + 0.35 * growth) + (isHard ? foresight(S, move) : 0) + 0.05 * random();
    if (value > highest) [best, highest] = [move, value];
  }
  return isHard && highest < 0.3 ? null : best;
}
