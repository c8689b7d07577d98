/** The most that one frame adds, in seconds: a slow device plays slower and skips nothing. */
const LONGEST_FRAME = 0.1;

export interface FrameLoopOptions {
  /** Seconds of one step of the game. */
  step: number;
  /** Whether the game's time stands still, besides under a dialog and on a hidden page. */
  holds(): boolean;
  /**
   * Plays this many steps, none while time stands still, and draws. `ahead` is the time since the
   * last step, in seconds: what moves has come that much further by now. False ends the loop.
   */
  frame(steps: number, now: number, ahead: number): boolean;
}

/** Plays a game in steps of a fixed length, as many a frame as its time holds. */
export function makeFrameLoop({ step, holds, frame }: FrameLoopOptions) {
  const dialogs = document.getElementsByClassName("tv-scrim"); // stays up to date by itself
  let isAsked = false; // whether a frame is to come
  let last: number | null = null; // the time of the frame before, ms; null when none counts
  let owed = 0; // seconds that are not yet stepped

  function ask(): void {
    if (isAsked) return;
    isAsked = true;
    requestAnimationFrame(tick);
  }

  function tick(now: number): void {
    isAsked = false;
    const passed = last === null ? 0 : Math.min(LONGEST_FRAME, (now - last) / 1000);
    last = now;
    owed = document.hidden || dialogs.length > 0 || holds() ? 0 : owed + passed;
    const steps = Math.floor(owed / step);
    owed -= steps * step;
    if (frame(steps, now, owed)) ask();
  }

  // the time that a page was away is no time of the game
  document.addEventListener("visibilitychange", () => {
    last = null;
  });

  return {
    /** Starts the loop; one that runs goes on. */
    start(): void {
      if (!isAsked) last = null;
      ask();
    },
  };
}
