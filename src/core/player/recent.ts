import type { AppStore } from "./state";

const RECENT_MAX = 200;

/** The most recently opened games, and the games that the player has pinned. */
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
      /** Moves a game to the front. */
      touch(gameId: string): void {
        const others = opened().filter((id) => id !== gameId);
        store.set("recent", [gameId, ...others].slice(0, RECENT_MAX));
      },
    },
    pins: {
      list: (): readonly string[] => pinned(),
      has: (gameId: string) => pinned().includes(gameId),
      /** Pins a game, after the others, or unpins it. Returns whether it is pinned now. */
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
