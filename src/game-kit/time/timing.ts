import { Tavrin } from "../../core/tavrin";

/**
 * The most game time that one frame adds, in seconds. On a slow device the game slows down instead
 * of skipping ahead.
 */
const LONGEST_FRAME = 0.1;

/** The timing of an animation frame. The loop reuses the record for every frame: don't keep it. */
export interface FrameTime {
  now: number; // ms, comparable to `performance.now`
  dt: number; // seconds since the previous frame, capped; not 0 while the game is held
  isHeld: boolean; // game time is stopped
  steps: number; // game steps to play now; 0 while the game is held
  ahead: number; // seconds since the last step, for drawing moving things further along
}

export interface FrameLoopOptions {
  /** Length of a game step, in seconds. Without it, the game takes one step of `dt` per frame. */
  step?: number;
  /** The most game time that one frame adds, in seconds. */
  cap?: number;
  /** Whether game time is stopped for any reason other than an open dialog or a hidden page. */
  isPaused?(): boolean;
  /** The game keeps running while a dialog is open. */
  runsUnderDialogs?: boolean;
  /** Plays the frame's steps, and draws. Returning false ends the loop. */
  frame(time: FrameTime): boolean;
}

/** Runs a game frame by frame. */
export function makeFrameLoop(options: FrameLoopOptions) {
  const { step, cap = LONGEST_FRAME, isPaused, runsUnderDialogs, frame } = options;
  const dialogs = document.getElementsByClassName("tv-scrim"); // a live collection
  const time: FrameTime = { now: 0, dt: 0, isHeld: false, steps: 0, ahead: 0 };
  let isRequested = false;
  let last: number | null = null; // the previous frame's `now`; null: `dt` starts from 0

  function requestNext(): void {
    if (isRequested) return;
    isRequested = true;
    requestAnimationFrame(tick);
  }

  function tick(now: number): void {
    isRequested = false;
    time.now = now;
    time.dt = last === null ? 0 : Math.max(0, Math.min(cap, (now - last) / 1000));
    last = now;
    time.isHeld =
      document.hidden || (!runsUnderDialogs && dialogs.length > 0) || Boolean(isPaused?.());
    if (step) {
      const owed = time.isHeld ? 0 : time.ahead + time.dt;
      time.steps = Math.floor(owed / step);
      time.ahead = Math.max(0, owed - time.steps * step);
    } else time.steps = time.isHeld ? 0 : 1;
    if (frame(time)) requestNext();
  }

  // time that the page spent hidden doesn't count
  document.addEventListener("visibilitychange", () => {
    last = null;
  });

  return {
    /** Starts the loop unless it is running. It never delays the page's first frame. */
    start(): void {
      if (!isRequested) last = null;
      Tavrin.ui.afterStart(requestNext);
    },
  };
}

/**
 * Calls `draw` for every frame, also under a dialog, until it returns false because nothing moves
 * any more. Returns the function to call whenever something starts to move.
 */
export const makeDrawLoop = (draw: (now: number) => boolean): (() => void) =>
  makeFrameLoop({ frame: ({ now }) => draw(now) }).start;
