import type { Battle } from "./battle";
import { TdEngineFactory } from "./engine";
import { pathOf } from "./maps";
import { KINDS } from "./towers";

const engine = TdEngineFactory();

/** The first map just before a wave, with towers of all kinds but the same level along its path. */
export function fortified(wave: number, towers: number, level: number): Battle {
  const S = { ...engine.createGame({ path: pathOf("m1"), money: 1e6 }), wave: wave - 1 };
  for (const { r, c } of S.path.flatMap((cell) =>
    [-1, 1].map((side) => ({ r: cell.r + (cell.r % 2 ? side : 0), c: cell.c + side })),
  )) {
    const tower = S.towers.length < towers && engine.build(S, r, c, KINDS[S.towers.length % 4]);
    if (tower) tower.level = level;
  }
  return { ...S, money: 100, endless: wave > S.lastWave };
}

/** What is stored when a player leaves a battle on the first map. */
export const savedBattle = (S: Battle) => ({
  "tower-defence.session": {
    inProgress: true,
    at: 1,
    mapId: "m1",
    date: null,
    s: engine.snapshot(S),
  },
});
