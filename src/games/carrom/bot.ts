/*
 * Chooses a shot for the side to move. Direct pots are found by geometry from several places on
 * the line and sorted by score. The easy level takes one of the best at random; the others play
 * each candidate on a copy of the board and keep the one with the best result. The choice is then
 * blurred by the level's errors of aim and power.
 */
import type { Ball, Point, Shot } from "../../cue/records";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import { bestOf, type Hand, noisy } from "../../game-kit/rules/shots/flicks";
import { lowestValueFor, rollOut } from "../../game-kit/rules/shots/library";
import { angleTo, nearestFirst, sortedBy, wayTo } from "../../game-kit/rules/shots/points";
import {
  type Board,
  baseY,
  canPlace,
  copy,
  freeX,
  left,
  lying,
  MC,
  MS,
  POCKETS,
  QUEEN,
  queenOn,
  RC,
  RS,
  S,
  sideOf,
  straightAhead,
  XL,
  XR,
} from "./board";
import { resolve } from "./rules";
import type { Strikes } from "./strike";

/** A shot, and where the striker starts on its line. */
export interface Choice extends Shot {
  x: number;
}

/**
 * The bot tries `xs` places on its line. It simulates the best `top` pots, or picks one of the best
 * `pick` at random.
 */
type Skill = Hand & { xs: number } & ({ sim: true; top: number } | { sim: false; pick: number });

/**
 * The cost of a decision grows with `top`: hard simulates up to 20 pots at two powers, so 40
 * shots.
 */
const LEVELS: Record<Level, Skill> = {
  easy: { sim: false, xs: 5, pick: 4, aimSd: 0.04, powSd: 0.18 },
  medium: { sim: true, xs: 7, top: 8, aimSd: 0.014, powSd: 0.07 },
  hard: { sim: true, xs: 11, top: 20, aimSd: 0.004, powSd: 0.03 },
};

const ownAndQueen = (M: Board) =>
  lying(M).filter(({ id }) => id === QUEEN || sideOf(id) === M.turn);

export function makeBot({ Cue, T, shoot, run, isOpen }: Strikes) {
  const slide = (speed: number) => rollOut(T, speed);
  const powerFor = (way: number) =>
    lowestValueFor((power) => slide(Cue.speedOf(T, power)), way, 1, 30);

  function pot(M: Board, from: Point, target: Ball, hole: Point) {
    const down = wayTo(target, hole);
    // The striker's centre must be 5.6 behind the coin, seen from the hole. For a coin at (50, 50)
    // and the hole at (4, 4) that is about (53.96, 53.96).
    const contact = { x: target.x - down.x * (RC + RS), y: target.y - down.y * (RC + RS) };
    const there = wayTo(from, contact);
    // The cosine of the angle between the two paths: 1 is a straight hit, and below 0.35, beyond
    // about 69 degrees, the cut is too thin to try.
    const cut = there.x * down.x + there.y * down.y;
    if (cut < 0.35 || [contact.x, contact.y].some((at) => at < RS || at > S - RS)) return [];
    if (!isOpen(M, "striker", from, contact, target.id)) return [];
    if (!isOpen(M, "coin", target, hole, target.id)) return [];
    const gain = (((1 + T.ball) * MS) / (MS + MC)) * cut; // speed of the coin over the striker's
    // The 6 is a reserve for the coin's roll, and the floor of 0.5 at most doubles its share. With
    // ways of 40 and 34 and a gain of 1.25 the need is 40 + 40 / 1.25 = 72.
    const need = there.length + (down.length + 6) / Math.max(0.5, gain);
    return {
      x: from.x,
      angle: Math.atan2(there.y, there.x),
      power: Math.max(0.2, powerFor(need)),
      score: 2 * cut - (there.length + down.length) / 120 + (target.id === QUEEN ? 0.25 : 0),
    };
  }

  /** Returns the direct pots of the side to move, best first. */
  function pots(M: Board, { xs }: { xs: number }): (Choice & { score: number })[] {
    const onlyQueen = queenOn(M) && left(M, M.turn) === 1; // she must go before the last coin
    const targets = onlyQueen ? [M.b[QUEEN]] : ownAndQueen(M);
    // Five places are 20, 35, 50, 65 and 80. `freeX` returns a blocked place when the whole line
    // is covered, so `canPlace` has to check again.
    const found = Array.from({ length: xs }, (_, i) =>
      xs > 1 ? XL + ((XR - XL) * i) / (xs - 1) : S / 2,
    )
      .map((x) => ({ x: freeX(M, x), y: baseY(M.turn) }))
      .filter(({ x }) => canPlace(M, x))
      .flatMap((from) =>
        targets.flatMap((target) => POCKETS.flatMap((hole) => pot(M, from, target, hole))),
      );
    return sortedBy(found, ({ score }) => -score);
  }

  /** Chooses a shot when there is nothing to pot: from a random place at the nearest coin. */
  function fallback(M: Board, random: () => number): Choice {
    const from = { x: freeX(M, XL + (XR - XL) * random()), y: baseY(M.turn) };
    const [target] = nearestFirst(ownAndQueen(M), from);
    if (!target) return { x: from.x, angle: straightAhead(M.turn), power: 0.7 };
    return { x: from.x, angle: angleTo(from, target), power: 0.75 };
  }

  function judge(M: Board, { x, angle, power }: Choice): number {
    // Read before `resolve`, which may pass the turn on.
    const me = M.turn;
    const after = copy(M);
    const strike = shoot(after, x, angle, power);
    // Ranks below a lost game, which is -1000.
    if (!strike) return -1e9;
    const { win, covered, queenBack, foul, again } = resolve(after, run(strike));
    if (win >= 0) return win === me ? 1000 : -1000;
    const gone = (side: number) => left(M, side) - left(after, side);
    const queen = (covered ? 12 : 0) + (after.pending === me ? 5 : 0) - (queenBack ? 3 : 0);
    // Two own coins, one of theirs, the queen covered and another turn give 20 - 6 + 12 + 2 = 28.
    // Coins put back count as negative.
    return 10 * gone(me) - 6 * gone(1 - me) + queen - (foul ? 14 : 0) + (again ? 2 : 0);
  }

  function intend(M: Board, skill: Skill, random: () => number): Choice {
    if (M.shots === 0) {
      return { x: S / 2 + (random() - 0.5) * 6, angle: straightAhead(M.turn), power: 1 };
    }
    const open = pots(M, skill).map(({ x, angle, power }) => ({ x, angle, power }));
    if (!skill.sim) {
      if (open.length === 0) return fallback(M, random);
      return open[Math.floor(random() * Math.min(skill.pick, open.length))];
    }
    const withFirmer = (shot: Choice) => [shot, { ...shot, power: Math.min(1, shot.power * 1.3) }];
    const candidates =
      open.length > 0
        ? open.slice(0, skill.top).flatMap(withFirmer)
        : [fallback(M, random), fallback(M, random)];
    return bestOf(candidates, (shot) => judge(M, shot), random);
  }

  /** Chooses a shot for the side to move. Dailies depend on the order of its draws. */
  function choose(M: Board, level: string, random: () => number = Math.random): Choice {
    const skill = LEVELS[readLevel(level)];
    // The error comes after judging, so a shot is rated as if it were played exactly.
    return noisy(intend(M, skill, random), skill, random);
  }

  return { LEVELS, slide, powerFor, pots, choose };
}
