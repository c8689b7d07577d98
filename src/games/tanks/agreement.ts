import { hash32 } from "../../core/random";
import { type Match, ORDER } from "./match";

/** Which state of which match a phone has. */
export interface Standing {
  g: number; // number of the match since the phones were paired
  n: number; // shots fired in it
  seed: string;
  sum: string; // digest of the match
}

/** A hash of everything in a match except the aims, as eight hexadecimal digits. */
export function digest(M: Match): string {
  const numbers = [
    ...M.h,
    ...M.tanks.map(({ x }) => x),
    ...M.score,
    ...M.shots,
    ...M.moves,
    ...M.ammo.flatMap((ammo) => ORDER.map((arm) => ammo[arm])),
    M.turn,
    M.wind,
    M.n,
  ];
  const bytes = numbers.map((n) =>
    String.fromCharCode(...[0, 8, 16, 24].map((by) => (n >> by) & 255)),
  );
  return hash32(bytes.join("")).toString(16).padStart(8, "0");
}

/**
 * Decides which phone's match counts: the later one, else the one with more shots, else the host's.
 * "take" means to adopt theirs, "tell" to send mine, "keep" to do nothing.
 */
export function syncPick(mine: Standing, theirs: Standing, isGuest: boolean) {
  const ahead = theirs.g - mine.g || theirs.n - mine.n;
  if (ahead !== 0) return ahead > 0 ? "take" : "tell";
  return isGuest && (mine.seed !== theirs.seed || mine.sum !== theirs.sum) ? "take" : "keep";
}
