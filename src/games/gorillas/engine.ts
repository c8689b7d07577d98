import { type Aim, isAim } from "../../game-kit/rules/ballistics";
import { fieldsOf, isList, isWhole, isWholes } from "../../game-kit/rules/checks";
import type { Random } from "../../game-kit/rules/draws";
import { apply, best, botAim, canHit, hand, type Shot, SPREAD, shoot } from "./banana";
import { type City, city, GH, GW, gorillaAt, H, isCity, solid, W, WIND } from "./city";

const WIN_ROUNDS = 3;
const MAX_DEALS = 12;

export interface Match {
  round: number; // starts at 1
  score: number[]; // rounds won
  turn: number;
  opener: number; // who threw first in this round
  city: City;
  throws: number[]; // by seat, in the whole match
  misses: number[]; // by seat, in this round
  last: Aim[]; // by seat
  winner: number; // -1 until somebody has won
  roundWinner: number; // set from the hit until the next round begins, otherwise -1
}

export function GorillasEngineFactory() {
  /** A city where both gorillas can hit each other, or failing that the last of `MAX_DEALS` attempts. */
  function fairCity(random: Random): City {
    for (let deal = 1; ; deal++) {
      const dealt = city(random);
      if (deal === MAX_DEALS || (canHit(dealt, 0) && canHit(dealt, 1))) return dealt;
    }
  }

  const match = (random: Random): Match => ({
    round: 1,
    score: [0, 0],
    turn: 0,
    opener: 0,
    city: fairCity(random),
    throws: [0, 0],
    misses: [0, 0],
    last: [0, 1].map(() => ({ angle: 45, power: 50 })),
    winner: -1,
    roundWinner: -1,
  });

  /** Adds a throw to the match. Returns what it decided, if anything: the round or the match. */
  function record(M: Match, seat: number, { end }: Shot, angle: number, power: number) {
    M.throws[seat]++;
    M.last[seat] = { angle, power };
    apply(M.city, end);
    if (end.who === undefined) {
      M.misses[seat]++;
      M.turn = 1 - seat;
      return "next";
    }
    M.roundWinner = 1 - end.who;
    if (++M.score[M.roundWinner] < WIN_ROUNDS) return "round";
    M.winner = M.roundWinner;
    return "match";
  }

  function nextRound(M: Match, random: Random): void {
    M.round++;
    M.turn = M.opener = 1 - M.opener;
    M.city = fairCity(random);
    M.misses = [0, 0];
    M.roundWinner = -1;
  }

  /** Whether a stored record is an unfinished match. */
  function validMatch(stored: unknown): stored is Match {
    const M = fieldsOf(stored) ?? {};
    return (
      isWhole(M.round, 1, 2 * WIN_ROUNDS - 1) &&
      isWholes(M.score, 2, 0, WIN_ROUNDS - 1) &&
      isWholes([M.turn, M.opener], 2, 0, 1) &&
      isCity(M.city) &&
      isWholes(M.throws, 2, 0) &&
      isWholes(M.misses, 2, 0) &&
      isList(M.last, isAim) &&
      M.last.length === 2 &&
      M.winner === -1 &&
      isWhole(M.roundWinner, -1, 1)
    );
  }

  return {
    W,
    H,
    GW,
    GH,
    WIND,
    WIN_ROUNDS,
    SPREAD,
    city,
    solid,
    gorillaAt,
    hand,
    shoot,
    apply,
    fairCity,
    match,
    record,
    nextRound,
    best,
    botAim,
    validMatch,
  };
}

export type GorillasEngine = ReturnType<typeof GorillasEngineFactory>;
