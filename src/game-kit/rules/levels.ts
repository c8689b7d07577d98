/** How well a bot plays. */
export const LEVELS = ["easy", "medium", "hard"] as const;
export type Level = (typeof LEVELS)[number];

/** Reads a stored level. */
export const readLevel = (stored: unknown): Level =>
  LEVELS.find((level) => level === stored) ?? "medium";
