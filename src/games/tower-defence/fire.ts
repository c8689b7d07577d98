/*
 * Lets the towers that are ready fire at the enemies of a battle, once per step. `fireTowers`
 * works out the enemies' positions once, picks a target for each ready tower and passes it to
 * `fire`, which deals the damage and pays for kills. The dead stay in the list until all towers
 * have had their turn. S.effects is replaced at every call, so whoever shows the effects must take
 * them after each step.
 */
import type { Battle, Enemy, Tower } from "./battle";
import { centreOf, posAt, type Spot } from "./path";
import { type TowerStats, towerStats } from "./towers";
import { bountyOf, TYPES } from "./waves";

const SLOW_SECONDS = 1.6;
const SPLASH_SHARE = 0.6; // of the damage, for enemies near the target
const CHAIN_SHARE = 0.72; // of the damage, for enemies that a chain hits after the first
/**
 * Compared with squared distances, so the reach is about 1.61 cells.
 */
const CHAIN_REACH_SQUARED = 2.6; // from the first target
const MAX_ARMOR = 0.75;

/** An enemy and its position in this step. */
interface Mark extends Spot {
  enemy: Enemy;
}

const squaredGap = (a: Spot, b: Spot): number => (a.x - b.x) ** 2 + (a.y - b.y) ** 2;

/** The living enemy in range that has come farthest; in a tie, the one that appeared first. */
function targetOf(marks: Mark[], from: Spot, range: number): Mark | null {
  let target: Mark | null = null;
  for (const mark of marks) {
    // The towers share these marks, which may include enemies killed earlier in the same step;
    // hence the test of hp.
    const isAhead = mark.enemy.hp > 0 && (!target || mark.enemy.t > target.enemy.t);
    if (isAhead && squaredGap(mark, from) <= range * range) target = mark;
  }
  return target;
}

export function fireTowers(S: Battle, dt: number): void {
  const marks = S.enemies.map((enemy) => ({ enemy, ...posAt(S.geo, enemy.t) }));
  S.effects = [];
  for (const tower of S.towers) {
    tower.cd -= dt;
    // Without a target the cooldown runs on below 0, so the tower fires as soon as an enemy comes
    // into range.
    if (tower.cd > 0) continue;
    const stats = towerStats(tower.kind, tower.level);
    const target = targetOf(marks, centreOf(tower), stats.range);
    if (target) {
      fire(
        S,
        tower,
        stats,
        target,
        marks.filter(({ enemy }) => enemy.hp > 0),
      );
    }
  }
  S.enemies = S.enemies.filter(({ hp }) => hp > 0);
}

function fire(S: Battle, tower: Tower, stats: TowerStats, target: Mark, marks: Mark[]): void {
  const { dps, rate, splash, slow, chain, color } = stats;
  const trace = (from: Spot, to: Spot) =>
    S.effects.push({ kind: tower.kind, x1: from.x, y1: from.y, x2: to.x, y2: to.y, color });

  function hit({ enemy, x, y }: Mark, share: number): void {
    const type = TYPES[enemy.type];
    // Chain hits ignore armour. Against other hits the cap lets at least a quarter of the damage
    // through.
    const armor = chain > 0 ? 0 : Math.min(MAX_ARMOR, type.armor + enemy.ar);
    if (slow > 0) {
      enemy.slow = Math.max(enemy.slow, slow);
      enemy.slowT = SLOW_SECONDS;
    }
    // `rate` is the time between shots, so dps x rate is the damage of one shot.
    enemy.hp -= dps * rate * share * (1 - armor);
    if (enemy.hp > 0) return;
    const gain = bountyOf(enemy.type, S.wave);
    S.money += gain;
    S.kills++;
    tower.kills++;
    S.effects.push({ kind: "kill", x, y, r: type.r, color: type.color, gain });
  }

  tower.cd = rate;
  trace(centreOf(tower), target);
  if (splash > 0) {
    const near = marks.filter((mark) => squaredGap(mark, target) <= splash * splash);
    for (const mark of near.reverse()) hit(mark, mark === target ? 1 : SPLASH_SHARE);
    return;
  }
  hit(target, 1);
  if (chain === 0) return;
  const near = marks.filter(
    (mark) => mark !== target && squaredGap(mark, target) <= CHAIN_REACH_SQUARED,
  );
  // The first target counts as one of the chain. The others are taken in list order, not by
  // nearness.
  for (const mark of near.slice(0, chain - 1)) {
    trace(target, mark);
    hit(mark, CHAIN_SHARE);
  }
}
