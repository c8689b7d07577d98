import { type Fields, fieldsOf, isWhole } from "../../game-kit/rules/checks";
import { isPile, isWholePack } from "../../game-kit/rules/pack";
import type { BlackjackEngine, Hand } from "./engine";

/** Ten hands against the dealer. Each is counted as soon as it is settled. */
export interface Match {
  daily: string | null;
  n: number; // the hand on the table, from 1
  H: Hand;
  wins: number;
  losses: number;
  pushes: number;
  bjs: number; // wins with a blackjack
}

export const COUNTS = ["wins", "losses", "pushes"] as const;

/** Returns the count that a hand adds to; null while it is still being played. */
export function countOf(engine: BlackjackEngine, { result }: Hand): (typeof COUNTS)[number] | null {
  if (result === null) return null;
  return engine.won(result) ? "wins" : engine.lost(result) ? "losses" : "pushes";
}

export const isOver = (engine: BlackjackEngine, { n, H }: Match): boolean =>
  H.done && n === engine.HANDS;

function readHand(engine: BlackjackEngine, stored: unknown): Hand | null {
  const { deck, player, dealer, done } = fieldsOf(stored) ?? {};
  if (!isPile(deck) || !isPile(player) || !isPile(dealer) || typeof done !== "boolean") return null;
  if (!isWholePack([deck, player, dealer]) || player.length < 2 || dealer.length < 2) return null;
  const hand: Hand = { deck, player, dealer, done, result: null };
  if (done) engine.settle(hand);
  return done || (dealer.length === 2 && engine.total(player).value < 21) ? hand : null;
}

/** Reads a saved match in progress; null if it is damaged. */
export function readMatch(
  engine: BlackjackEngine,
  saved: Fields,
  daily: string | null,
): Match | null {
  const { n } = saved;
  const H = readHand(engine, saved.H);
  if (!H || !isWhole(n, 1, engine.HANDS)) return null;
  const [wins, losses, pushes, bjs] = [saved.wins, saved.losses, saved.pushes, saved.bjs].map(
    (count) => (isWhole(count, 0, n) ? count : 0),
  );
  const match = { daily, n, H, wins, losses, pushes, bjs };
  return isOver(engine, match) ? null : match;
}
