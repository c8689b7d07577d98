import { Tavrin } from "../core/tavrin";

/** Measures the time played. It stands still while the page is hidden. */
export function makePlayClock() {
  let startedAt = Date.now(); // moves on by every pause
  let pausedAt: number | null = null;

  const now = () => pausedAt ?? Date.now();

  // a page that is left pauses twice in a row
  Tavrin.onPause(() => {
    pausedAt ??= Date.now();
  });
  Tavrin.onResume(() => {
    startedAt += Date.now() - now();
    pausedAt = null;
  });

  return {
    /** Starts a game, or goes on with one that was played for some ms. */
    start(played = 0): void {
      startedAt = now() - played;
    },
    /** The time played so far, in ms. */
    played: (): number => now() - startedAt,
  };
}
