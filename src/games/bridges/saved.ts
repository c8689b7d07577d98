import { isList, isWhole } from "../../game-kit/rules/checks";
import type { BridgesEngine, Island, Play, Step } from "./engine";

/** A puzzle in progress. */
export interface BridgesGame extends Play {
  size: number; // cells per side
  islands: Island[]; // row by row
  daily: string | null; // day key
  undos: number;
  touched: boolean; // whether a move was made, even if it was undone
  elapsed: number; // ms played when it was saved
}

/**
 * Reads a stored puzzle; null if it can't be continued. Bridges that don't fit its islands are
 * dropped, together with the history.
 */
export function readGame(engine: BridgesEngine, saved: unknown): BridgesGame | null {
  const { size, islands, bridges, history, daily, undos, touched, elapsed } = (saved ??
    {}) as Record<string, unknown>;
  const isCell = (at: unknown) => isWhole(at, 0, Number(size) - 1);
  const isIsland = (island: unknown): island is Island => {
    const { r, c, n } = (island ?? {}) as Partial<Island>;
    return isCell(r) && isCell(c) && isWhole(n, 1, 8);
  };
  if (!engine.SIZES[Number(size)] || !isList(islands, isIsland) || islands.length === 0) {
    return null;
  }
  if (!Array.isArray(bridges)) return null;
  const { edges } = engine.build(Number(size), islands);
  const isCount = (count: unknown): count is number => isWhole(count, 0, 2);
  const isStep = (step: unknown): step is Step => {
    const { e, v } = (step ?? {}) as Partial<Step>;
    return isWhole(e, 0, edges.length - 1) && isCount(v);
  };
  const fits = isList(bridges, isCount) && bridges.length === edges.length;
  return {
    size: Number(size),
    islands,
    daily: typeof daily === "string" ? daily : null,
    bridges: fits ? bridges : edges.map(() => 0),
    history: fits && isList(history, isStep) ? history : [],
    undos: isWhole(undos, 0) ? undos : 0,
    touched: touched === true,
    elapsed: isWhole(elapsed, 0) ? elapsed : 0,
  };
}
