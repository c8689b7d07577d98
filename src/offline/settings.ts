import { NS } from "../core/player/storage";

/** The player's settings as they are stored, for scripts that run without the core. */
export function storedSettings(): Record<string, unknown> {
  try {
    const settings: unknown = JSON.parse(localStorage.getItem(`${NS}.app.settings`) ?? "null");
    if (typeof settings === "object" && settings) return settings as Record<string, unknown>;
  } catch {
    // blocked storage or an unreadable record
  }
  return {};
}
