import { seeded } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import { mix } from "./dice";
import {
  BAR,
  CHECKERS,
  opp,
  other,
  own,
  type Player,
  type Position,
  pips,
  rearmost,
  type Step,
} from "./position";
import type { GameState } from "./state";
import { turnPlays } from "./turns";

const WON = 1_000_000;
const NOISE = 0.01;

/** For each distance, which of the 36 rolls can hit at it, ignoring any checkers in between. */
const SHOTS: number[][] = Array.from({ length: BAR }, () => []);
for (let roll = 0; roll < 36; roll++) {
  const a = Math.floor(roll / 6) + 1;
  const b = (roll % 6) + 1;
  const distances = a === b ? [a, 2 * a, 3 * a, 4 * a] : [a, b, a + b];
  for (const distance of distances) SHOTS[distance].push(roll);
}

/** Returns the places of the rival's checkers in the player's count, ascending; 0 is their bar. */
function shooters(position: Position, player: Player): number[] {
  const places = position.bar[other(player)] > 0 ? [0] : [];
  for (let place = 1; place < BAR; place++) {
    if (opp(position, player, place) > 0) places.push(place);
  }
  return places;
}

const isShot = new Uint8Array(36);

function hittingRolls(blot: number, sources: number[]): number {
  let rolls = 0;
  isShot.fill(0);
  for (const source of sources) {
    if (source >= blot) break;
    for (const roll of SHOTS[blot - source]) {
      rolls += 1 - isShot[roll];
      isShot[roll] = 1;
    }
  }
  return rolls;
}

function roughWorth(position: Position, player: Player): number {
  const [nearest] = shooters(position, player);
  let worth = 5 * position.bar[other(player)];
  for (let place = 1; place < BAR; place++) {
    const checkers = own(position, player, place);
    if (checkers >= 2) worth += place <= 6 ? 3 : place <= 9 ? 2 : 1;
    else if (checkers === 1 && nearest < place) worth -= 4;
  }
  return worth;
}

function pointWorth(place: number): number {
  if (place <= 3) return 4;
  if (place <= 6) return 5;
  if (place <= 9) return 3;
  return place <= 18 ? 1 : 2.5;
}

/** Rewards made points and the longest run of them; penalises tall stacks and exposed blots. */
function fullWorth(position: Position, player: Player): number {
  const sources = shooters(position, player);
  let worth = 6 * position.bar[other(player)];
  let run = 0;
  let prime = 0;
  let risk = 0;
  let closed = 0; // points the rival holds in their home, where a hit checker has to enter
  for (let place = 1; place < BAR; place++) {
    const checkers = own(position, player, place);
    run = checkers >= 2 ? run + 1 : 0;
    prime = Math.max(prime, run);
    if (checkers >= 2) worth += pointWorth(place) - 0.6 * Math.max(0, checkers - 4);
    if (checkers === 1) risk += (hittingRolls(place, sources) / 36) * (29 - place);
    if (place >= 19 && opp(position, player, place) >= 2) closed++;
  }
  return worth + 0.9 * prime * prime - 0.5 * risk * (1 + 0.2 * closed);
}

/** Returns a position's value to a player; higher is better. */
export function evaluate(position: Position, player: Player, level: Level): number {
  if (position.off[player] === CHECKERS) return WON;
  const rival = other(player);
  const lead = pips(position, rival) - pips(position, player);
  const isRace = rearmost(position, player) + rearmost(position, rival) <= BAR;
  if (isRace) return 1.2 * lead + 0.8 * position.off[player];
  return lead + (level === "hard" ? fullWorth : roughWorth)(position, player);
}

/** Chooses the steps for the rest of the turn. Random draws depend only on the seed and the turn. */
export function aiPlay(state: GameState, level: Level): Step[] {
  const { plays } = turnPlays(state, state.turn, state.left);
  const random = seeded(mix(state.seed ^ 0x51ed270b, state.turnNo));
  if (level === "easy") return plays[Math.floor(random() * plays.length)].steps;
  const scores = plays.map(({ B }) => evaluate(B, state.turn, level) + random() * NOISE);
  return plays[scores.indexOf(Math.max(...scores))].steps;
}
