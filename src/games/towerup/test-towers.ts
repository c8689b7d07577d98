import { seeded } from "../../game-kit/rules/draws";
import { type Tower, TowerUpEngineFactory } from "./engine";

const engine = TowerUpEngineFactory();

/** Drops the sliding block when it is so far from the middle of the top. */
export function dropAt(tower: Tower, offset: number) {
  tower.cur = { ...tower.cur, v: 1, t: engine.RANGE + offset * tower.cur.side };
  return engine.drop(tower);
}

/** A tower of so many perfect floors. */
export function perfectTower(floors: number, mode = "normal", random = seeded(1)): Tower {
  const tower = engine.newGame(random, mode);
  while (engine.height(tower) < floors) dropAt(tower, 0);
  return tower;
}
