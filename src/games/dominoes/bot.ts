import type { Level } from "../../game-kit/rules/levels";
import {
  boardTiles,
  clone,
  countWith,
  type Hand,
  legal,
  type Move,
  moves,
  play,
  scoreOf,
  sides,
} from "./hand";
import { keyOf, pips, set, type Tile } from "./tiles";

const GOING_OUT = 1000; // beats everything else

/**
 * A move for the player whose turn it is, or null if nothing fits. Dailies depend on how many random
 * numbers this uses: one for the easy bot, otherwise one for each legal move.
 */
export function think(H: Hand, level: Level, fives: boolean, random: () => number): Move | null {
  const open = legal(H, H.turn);
  if (level === "easy" && open.length > 0) return open[Math.floor(random() * open.length)];
  let best: Move | null = null;
  let most = Number.NEGATIVE_INFINITY;
  for (const move of open) {
    const value = rate(H, move, level, fives) + 0.5 * random();
    if (value <= most) continue;
    best = move;
    most = value;
  }
  return best;
}

function rate(H: Hand, { i, side }: Move, level: Level, fives: boolean): number {
  const after = clone({ ...H, log: [] });
  const got = play(after, i, side, fives);
  const left = after.hands[H.turn];
  const weight = fives ? 1 : 3; // heavy tiles are worth getting rid of
  let value = 10 * got + weight * pips(H.hands[H.turn][i]) + (after.over ? GOING_OUT : 0);
  if (level === "hard") {
    if (fives && !after.over) value -= 2 * threat(after, left);
    value += 2 * new Set(left.flat()).size; // different halves keep the next moves open
  }
  return value;
}

/**
 * The most that the other player could score next. The bot doesn't know their hand, so they may
 * have any tile that it can't see.
 */
function threat(after: Hand, mine: Tile[]): number {
  const seen = new Set([...mine, ...boardTiles(after)].map(keyOf));
  let worst = 0;
  for (const t of set()) {
    if (seen.has(keyOf(t))) continue;
    const fitting = moves(after, t);
    for (const side of sides(after)) {
      if (fitting.includes(side)) worst = Math.max(worst, scoreOf(countWith(after, side, t)));
    }
  }
  return worst;
}
