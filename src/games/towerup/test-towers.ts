import { seeded } from "../../game-kit/rules/draws";
import { type Tower, TowerUpEngineFactory } from "./engine";

const engine = TowerUpEngineFactory();

/** Drops the sliding block at this offset from the centre of the top. */
export function dropAt(tower: Tower, offset: number) {
  tower.cur = { ...tower.cur, v: 1, t: engine.RANGE + offset * tower.cur.side };
  return engine.drop(tower);
}

/** A tower with this many floors, all perfect. */
export function perfectTower(floors: number, mode = "normal", random = seeded(1)): Tower {
  const tower = engine.newGame(random, mode);
  while (engine.height(tower) < floors) dropAt(tower, 0);
  return tower;
}
