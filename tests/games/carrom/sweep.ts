import type { OwnWays } from "../../player";

export { firstFlick as begin } from "../../cue-games";

/** A striker that was slid onto a coin is beside it when the game is resumed. */
export const place: OwnWays["place"] = (saved) => {
  const { m, ...game } = saved.g as { m: { b: unknown[] } };
  return { ...game, m: { ...m, b: m.b.slice(1), sx: null } };
};
