import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";

/**
 * Measures the time played. It runs only while the page is visible, and never backwards, even if
 * the device's date is changed. Each page has one, made by `openPage`.
 */
export function makePlayClock() {
  let total = 0; // ms, up to `since`
  let since: number | null = null; // `performance.now` at its start; null while stopped
  let isOn = false; // a game is under way
  let counted = 0; // ms of `total` that results have already reported
  let onSwitch = () => {};

  const played = (): number => Math.round(total + (since === null ? 0 : performance.now() - since));

  function halt(): void {
    total = played();
    since = null;
  }
  function run(): void {
    if (isOn && !document.hidden) since ??= performance.now();
  }
  Tavrin.onPause(halt);
  Tavrin.onResume(run);

  function goOn(): void {
    isOn = true;
    run();
    onSwitch();
  }
  function stop(): number {
    isOn = false;
    halt();
    onSwitch();
    return total;
  }

  return {
    /** Starts timing a new game, or a resumed one that was already played for `from` ms. */
    start(from = 0): void {
      halt();
      total = from;
      counted = 0;
      goOn();
    },
    /**
     * Stops the clock until `goOn`, and returns the time so far. A result that takes its time from
     * here shows the same time as the bar.
     */
    stop,
    goOn,
    /** Whether a game is under way. */
    isOn: (): boolean => isOn,
    /** The time played so far, in ms. */
    played,
    /**
     * The part that no result has reported yet: all of it, unless the game continued after its goal
     * was reached.
     */
    uncounted: (): number => played() - counted,
    /** Stops the clock at the end of a game, and returns the time for its result. */
    count(): number {
      stop();
      const ms = total - counted;
      counted = total;
      return ms;
    },
    /** Calls `show` at once and whenever the clock starts or stops. */
    watch(show: () => void): void {
      onSwitch = show;
      show();
    },
  };
}

export type PlayClock = ReturnType<typeof makePlayClock>;

/** Shows the time played in the bar. */
export function showTime(ctx: GameContext, clock: PlayClock): void {
  const show = () => ctx.setStat("time", Tavrin.time(clock.played()));
  ctx.stat("time", Tavrin.t("time"));
  clock.watch(show);
  setInterval(show, 250);
}
