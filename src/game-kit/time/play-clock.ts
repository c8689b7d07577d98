import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";

/** The time since a moment, in ms; at least 0, though the device's clock may be set back. */
export const timeSince = (startedAt: number): number => Math.max(0, Date.now() - startedAt);

/** Measures the time since a game began, also while the page is hidden. */
export function makeWallClock() {
  let startedAt = Date.now();

  return {
    /** Starts a game, or goes on with one that was played for some ms. */
    start(played = 0): void {
      startedAt = Date.now() - played;
    },
    played: (): number => timeSince(startedAt),
  };
}

/** Measures the time played. It stands still while the page is hidden. */
export function makePlayClock() {
  let startedAt = Date.now(); // moves on by every pause
  let pausedAt: number | null = document.hidden ? startedAt : null;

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
    /** The time played so far, in ms; at least 0, though the device's clock may be set back. */
    played: (): number => Math.max(0, now() - startedAt),
  };
}

/** A play clock that the bar shows. Until it is started it stands at nothing. */
export function makeBarClock(ctx: GameContext) {
  const clock = makePlayClock();
  let stood: number | null = 0; // the time at which it stands, ms; null while it runs

  const played = () => stood ?? clock.played();
  const show = () => ctx.setStat("time", Tavrin.time(played()));

  /** Stands still at the time played, or at another one, and gives it. */
  function stop(at = played()): number {
    stood = at;
    show();
    return at;
  }

  ctx.stat("time", Tavrin.t("time"));
  setInterval(() => stood === null && show(), 250);

  return {
    /** Starts a game, or goes on with one that was played for some ms. */
    start(from = 0): void {
      clock.start(from);
      stood = null;
      show();
    },
    stop,
    played,
  };
}
