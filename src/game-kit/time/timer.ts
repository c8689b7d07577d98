import { Tavrin } from "../../core/tavrin";

/** Schedules one action at a time: the next one replaces it. */
export function makeTimer() {
  let handle = 0;

  function stop(): void {
    clearTimeout(handle);
    handle = 0;
  }

  function after(ms: number, act: () => void): void {
    stop();
    handle = window.setTimeout(() => {
      handle = 0;
      act();
    }, ms);
  }

  return { after, stop, isPending: () => handle !== 0 };
}

/**
 * The same for an action that the player has to see, such as a bot's move. If a dialog is open when
 * the time is up, the whole delay starts again after it closes.
 */
export function makeSeenTimer() {
  const timer = makeTimer();
  let planned: (() => void) | null = null;

  function after(ms: number, act: () => void): void {
    const again = () => planned === again && after(ms, act);
    planned = again;
    timer.after(ms, () => {
      if (Tavrin.ui.dialogOpen()) {
        Tavrin.ui.whenNoDialog(again);
        return;
      }
      planned = null;
      act();
    });
  }

  function stop(): void {
    planned = null;
    timer.stop();
  }

  return { after, stop };
}
