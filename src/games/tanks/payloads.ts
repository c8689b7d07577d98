import { type Aim, isAim } from "../../game-kit/rules/ballistics";
import { type Fields, fieldsOf, isWhole } from "../../game-kit/rules/checks";
import type { Standing } from "./agreement";
import type { TanksEngine } from "./engine";
import type { Arm, Match } from "./match";

/** An aim for shot `n` of match `g`. */
export interface Aiming extends Aim {
  g: number;
  n: number;
}

/** Everything that a player did in a turn. The other phone works out the outcome itself. */
export interface Turn extends Aiming {
  t: "turn";
  m: number[]; // the tank's steps before the shot, each -1 or 1
  arm: Arm;
  sum: string; // digest of the match after the turn
}

/** A phone's whole match, with the last turn that it sent. */
export interface Sync extends Standing {
  M: Match;
  sent: Turn | null;
}

export function readAiming(payload: unknown): Aiming | null {
  const { g, n } = fieldsOf(payload) ?? {};
  if (!isAim(payload) || !isWhole(g, 0) || !isWhole(n, 0)) return null;
  return { g, n, angle: payload.angle, power: payload.power };
}

export function readTurn({ ORDER, MOVES }: TanksEngine, payload: unknown): Turn | null {
  const { m, sum, arm: named } = fieldsOf(payload) ?? {};
  const aiming = readAiming(payload);
  const arm = ORDER.find((known) => known === named);
  if (!aiming || !arm || !Array.isArray(m) || typeof sum !== "string") return null;
  const steps = m.slice(0, MOVES).map((way) => (isWhole(way, 1) ? 1 : -1));
  return { t: "turn", ...aiming, m: steps, arm, sum };
}

export function readSync(engine: TanksEngine, { g, n, seed, sum, M, sent }: Fields): Sync | null {
  if (!isWhole(g, 0) || typeof seed !== "string" || typeof sum !== "string") return null;
  if (!engine.validMatch(M, true) || n !== M.n) return null;
  return { g, n: M.n, seed, sum, M, sent: readTurn(engine, sent) };
}
