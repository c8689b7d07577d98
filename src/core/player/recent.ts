import type { AppStore } from "./state";

const RECENT_MAX = 200;

/** The games that were opened last, and those that the player pinned. */
export function makeRecent(app: AppStore) {
  const { state, store } = app;

  /** The ids of the opened games, the latest first. */
  function opened(): string[] {
    const stored = store.get("recent");
    return Array.isArray(stored) ? stored : [];
  }
  const pinned = () => state.settings.pinned;

  return {
    recent: {
      list: opened,
      /** Puts a game first. */
      touch(gameId: string): void {
        const others = opened().filter((id) => id !== gameId);
        store.set("recent", [gameId, ...others].slice(0, RECENT_MAX));
      },
    },
    pins: {
      list: (): readonly string[] => pinned(),
      has: (gameId: string) => pinned().includes(gameId),
      /** Pins a game behind the others or lets it go; true when it is pinned now. */
      toggle(gameId: string): boolean {
        const others = pinned().filter((id) => id !== gameId);
        const pin = !pinned().includes(gameId);
        state.settings.pinned = pin ? [...others, gameId] : others;
        app.saveSettings();
        return pin;
      },
    },
  };
}
