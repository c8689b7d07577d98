import type { snapshot } from "../../../src/games/wrigglers/saved";

/**
 * A resumed body is fitted to its stored length, which is rounded, so its tail may gain or lose a
 * point.
 */
export function place(saved: Record<string, unknown>): unknown {
  const s = saved.s as ReturnType<typeof snapshot>;
  const snakes = s.snakes.map((snake) => ({ ...snake, pts: snake.pts.slice(0, 16) }));
  return { ...saved, at: 0, s: { ...s, snakes } };
}
