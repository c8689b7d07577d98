/*
 * Applies the rules of a battle and gathers them, with the path, wave and save functions, into one
 * object. The factory keeps no state of its own: its methods work on the Battle they are given and
 * change it in place. A caller builds and upgrades towers, opens a wave with `startWave` and then
 * calls `step` again and again. A step advances the clock, spawns, moves the enemies and lets the
 * towers fire, in that order, until the wave is cleared or the battle is over.
 */
import type { Random } from "../../game-kit/rules/draws";
import { type Battle, createGame, type Tower } from "./battle";
import { fireTowers } from "./fire";
import { cellKey, GH, GW, genPath, isOnBoard, pathGeometry, posAt, validatePath } from "./path";
import { restore, snapshot } from "./saved";
import { goldPaid, KINDS, type Kind, MAX_LEVEL, TOWERS, towerStats, upgradeCost } from "./towers";
import { TYPES, waveBudget, waveComposition, waveScale } from "./waves";

const PACE = 1.9; // cells per second, for an enemy of speed 1
const REFUND = 0.6; // fraction of the gold paid for a tower and its upgrades

export function TdEngineFactory() {
  const towerAt = (S: Battle, r: number, c: number): Tower | null =>
    S.towers.find((tower) => tower.r === r && tower.c === c) ?? null;

  const canBuild = (S: Battle, r: number, c: number): boolean =>
    isOnBoard({ r, c }) && !S.blocked[cellKey({ r, c })] && !towerAt(S, r, c);

  const inProgress = (S: Battle | null): boolean =>
    !!S && !S.over && (S.wave > 0 || S.towers.length > 0);

  // Takes the whole price or changes nothing, so callers make it their last check: a purchase
  // refused for another reason must not cost gold.
  function pay(S: Battle, price: number): boolean {
    if (S.money < price) return false;
    S.money -= price;
    S.spent += price;
    return true;
  }

  /** What a tower on a cell would be like, and whether it can be bought. */
  function buildPreview(S: Battle | null, r: number, c: number, kind: Kind) {
    if (!S || !KINDS.includes(kind)) return null;
    const { range, cost, color } = TOWERS[kind];
    return { kind, range, cost, color, fits: canBuild(S, r, c) && S.money >= cost };
  }

  function build(S: Battle, r: number, c: number, kind: Kind): Tower | null {
    if (!canBuild(S, r, c) || !pay(S, TOWERS[kind].cost)) return null;
    const tower = { id: S.nextId++, kind, level: 0, r, c, cd: 0, kills: 0 };
    S.towers.push(tower);
    return tower;
  }

  function upgrade(S: Battle, tower: Tower): boolean {
    if (tower.level >= MAX_LEVEL || !pay(S, upgradeCost(tower.kind, tower.level))) return false;
    tower.level++;
    return true;
  }

  const sellValue = (_: Battle, { kind, level }: Tower): number =>
    Math.round(REFUND * goldPaid(kind, level));

  function sell(S: Battle, tower: Tower): number {
    const value = sellValue(S, tower);
    S.money += value;
    // Compares objects, not cells or ids, so the caller must pass the tower held in S.towers and
    // not a copy.
    S.towers = S.towers.filter((other) => other !== tower);
    return value;
  }

  function startWave(S: Battle, random?: Random): boolean {
    if (S.waveActive || S.over) return false;
    // The wave number goes up first, so `random` must have been made for S.wave + 1 as it was
    // before the call.
    const scale = waveScale(++S.wave);
    S.waveActive = true;
    S.queue = waveComposition(S.wave, random).map(({ type, count, gap, delay }) => ({
      type,
      left: count,
      gap,
      next: S.time + delay,
      scale,
    }));
    return true;
  }

  function step(S: Battle, dt: number): void {
    if (S.over) return;
    S.time += dt;
    spawn(S);
    march(S, dt);
    // A battle lost in `march` ends here: no tower fires and no wave bonus is paid.
    if (S.over) return;
    fireTowers(S, dt);
    if (!S.waveActive || S.queue.length > 0 || S.enemies.length > 0) return;
    S.waveActive = false;
    // For example, 28 gold after wave 1 and 100 after wave 10.
    S.money += 20 + 8 * S.wave;
    S.won = S.wave >= S.lastWave && !S.endless;
    S.over = S.won;
  }

  function spawn(S: Battle): void {
    for (const spawner of S.queue) {
      const { type, scale } = spawner;
      const hp = TYPES[type].hp * scale.hp;
      // One step can release several enemies. With a gap of 0.4 and a clock 0.9 past `next`, three
      // come out, for 0, 0.4 and 0.8. Adding the gap to `next`, not to the current time, keeps the
      // rhythm independent of the step length.
      for (; spawner.left > 0 && S.time >= spawner.next; spawner.next += spawner.gap) {
        spawner.left--;
        S.enemies.push({
          id: S.nextId++,
          type,
          t: 0,
          hp,
          max: hp,
          sp: scale.speed,
          ar: scale.armor,
          slow: 0,
          slowT: 0,
        });
      }
    }
    S.queue = S.queue.filter(({ left }) => left > 0);
  }

  /** Any enemy that reaches the keep costs one life, even a boss. */
  function march(S: Battle, dt: number): void {
    // Runs backwards, so that removing an enemy does not shift those still to be moved.
    for (let i = S.enemies.length - 1; i >= 0 && !S.over; i--) {
      const enemy = S.enemies[i];
      if (enemy.slowT > 0) enemy.slowT -= dt;
      else enemy.slow = 0;
      // With a speed and `sp` of 1 and a slow of 0.6, an enemy makes 1.9 x 0.4 = 0.76 cells a
      // second.
      enemy.t += PACE * TYPES[enemy.type].speed * enemy.sp * (1 - enemy.slow) * dt;
      if (enemy.t < S.geo.len) continue;
      S.enemies.splice(i, 1);
      S.leaked++;
      S.over = --S.lives <= 0;
    }
  }

  function stars({ won, lives, maxLives }: Battle): number {
    if (!won) return 0;
    // With 20 lives at the start, 18 or more left give three stars, 10 to 17 give two and fewer
    // give one.
    return lives / maxLives >= 0.9 ? 3 : lives / maxLives >= 0.5 ? 2 : 1;
  }

  return {
    GW,
    GH,
    TYPES,
    TOWERS,
    MAX_LEVEL,
    genPath,
    validatePath,
    pathGeometry,
    posAt,
    waveComposition,
    waveScale,
    waveBudget,
    towerStats,
    upgradeCost,
    createGame,
    canBuild,
    towerAt,
    buildPreview,
    build,
    upgrade,
    sellValue,
    sell,
    startWave,
    step,
    stars,
    inProgress,
    snapshot,
    restore,
  };
}

export type TdEngine = ReturnType<typeof TdEngineFactory>;
