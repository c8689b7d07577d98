import type { GameContext } from "../../core/game/game-shell";
import { Tavrin } from "../../core/tavrin";

/**
 * Measures the time played. It runs only while the page is shown, and only forwards, whatever happens
 * to the device's date. A page has one, which `openPage` makes.
 */
export function makePlayClock() {
  let total = 0; // ms, up to `since`
  let since: number | null = null; // as `performance.now` counts; null while the clock stands
  let isOn = false; // a game is under way
  let counted = 0; // ms of it that a result has had
  let onTurn = () => {};

  const played = (): number => Math.round(total + (since === null ? 0 : performance.now() - since));

  function stand(): void {
    total = played();
    since = null;
  }
  function run(): void {
    if (isOn && !document.hidden) since ??= performance.now();
  }
  Tavrin.onPause(stand);
  Tavrin.onResume(run);

  function goOn(): void {
    isOn = true;
    run();
    onTurn();
  }
  function stop(): number {
    isOn = false;
    stand();
    onTurn();
    return total;
  }

  return {
    /** Starts a game, or goes on with one that was played for some ms. */
    start(from = 0): void {
      stand();
      total = from;
      counted = 0;
      goOn();
    },
    /**
     * Stands still until the game goes on, and gives the time so far: a result takes it from here, so that
     * it says what the bar says.
     */
    stop,
    goOn,
    /** Whether a game is under way. */
    isOn: (): boolean => isOn,
    /** The time of the game so far, in ms. */
    played,
    /** What no result has had of it: all of it, unless the game goes on after its goal. */
    uncounted: (): number => played() - counted,
    /** The game is over: stops, and gives the time that its result is to have. */
    count(): number {
      stop();
      const ms = total - counted;
      counted = total;
      return ms;
    },
    /** Calls `show` at once and whenever the clock starts or stops. */
    watch(show: () => void): void {
      onTurn = show;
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
