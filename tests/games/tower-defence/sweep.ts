import type { Battle } from "../../../src/games/tower-defence/battle";

/** Compares only what a wave leaves unchanged, since a resumed wave runs on without a tap. */
export function place(saved: Record<string, unknown>) {
  const { path, wave, spent, towers } = saved.s as Battle;
  return { path, wave, spent, towers: towers.map(({ kind, level, r, c }) => [kind, level, r, c]) };
}
