import { BlockDropEngineFactory } from "./engine";
import { H, type Mode, W, type Well } from "./well";

/** Creates a game in which an upright I is above the only gap in the lowest rows. */
export function beforeClear(mode: Mode, rows: number): Well {
  const S = BlockDropEngineFactory().create(mode, 1);
  const grid = S.grid.map((_, i) => (i >= (H - rows) * W && i % W > 0 ? 1 + ((i >> 1) % 7) : 0));
  return { ...S, grid, pieces: 9, cur: { t: 0, r: 1, x: -2, y: 5 } };
}
