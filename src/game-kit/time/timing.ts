import { Tavrin } from "../../core/tavrin";

/** The most that one frame adds, in seconds: a slow device plays slower and skips nothing. */
const LONGEST_FRAME = 0.1;

/** The time of a frame. The loop fills the same record for every frame: don't keep it. */
export interface FrameTime {
  now: number; // ms, as `performance.now` counts
  dt: number; // seconds since the frame before, capped; it passes also while the game is held
  isHeld: boolean; // the game's time stands still
  steps: number; // to be played; none while the game is held
  ahead: number; // seconds since the last step: what moves has come that much further by now
}

export interface FrameLoopOptions {
  /** Seconds of one step of the game. Without it the game steps once a frame, by `dt`. */
  step?: number;
  /** The most that one frame adds, in seconds. */
  cap?: number;
  /** Whether the game's time stands still, besides under a dialog and on a hidden page. */
  holds?(): boolean;
  /** The game goes on while a dialog is open. */
  underDialogs?: boolean;
  /** Plays the frame's steps, and draws. False ends the loop. */
  frame(time: FrameTime): boolean;
}

/** Plays a game frame by frame. */
export function makeFrameLoop(options: FrameLoopOptions) {
  const { step, cap = LONGEST_FRAME, holds, underDialogs, frame } = options;
  const dialogs = document.getElementsByClassName("tv-scrim"); // stays up to date by itself
  const time: FrameTime = { now: 0, dt: 0, isHeld: false, steps: 0, ahead: 0 };
  let isAsked = false; // whether a frame is to come
  let last: number | null = null; // the time of the frame before, ms; null when none counts

  function ask(): void {
    if (isAsked) return;
    isAsked = true;
    requestAnimationFrame(tick);
  }

  function tick(now: number): void {
    isAsked = false;
    time.now = now;
    time.dt = last === null ? 0 : Math.max(0, Math.min(cap, (now - last) / 1000));
    last = now;
    time.isHeld = document.hidden || (!underDialogs && dialogs.length > 0) || Boolean(holds?.());
    if (step) {
      const owed = time.isHeld ? 0 : time.ahead + time.dt;
      time.steps = Math.floor(owed / step);
      time.ahead = Math.max(0, owed - time.steps * step);
    } else time.steps = time.isHeld ? 0 : 1;
    if (frame(time)) ask();
  }

  // the time that a page was away is no time of the game
  document.addEventListener("visibilitychange", () => {
    last = null;
  });

  return {
    /** Starts the loop; one that runs goes on. The page's first frame never waits for it. */
    start(): void {
      if (!isAsked) last = null;
      Tavrin.ui.afterStart(ask);
    },
  };
}

/**
 * Draws by the clock, also under a dialog, for as long as `draw` tells that something moves. Gives
 * the function to call whenever something begins to move.
 */
export const makeDrawLoop = (draw: (now: number) => boolean): (() => void) =>
  makeFrameLoop({ frame: ({ now }) => draw(now) }).start;
