import type { snapshot } from "../../../src/games/wrigglers/saved";

/** Compares the front of each body: its length is rounded, so the tail may gain or lose a point. */
export function place(saved: Record<string, unknown>): unknown {
  const s = saved.s as ReturnType<typeof snapshot>;
  const snakes = s.snakes.map((snake) => ({ ...snake, pts: snake.pts.slice(0, 16) }));
  return { ...saved, at: 0, s: { ...s, snakes } };
}
