import { Tavrin } from "../../core/tavrin";
import { makeTimer } from "./timer";

/**
 * Holds what goes on by itself in a game's turns, one thing at a time. A hidden page drops it and plans
 * nothing: `comeBack` begins it anew when the page shows again. Behind a dialog it goes on: races and
 * throws run their course while somebody reads the rules.
 */
export function makeTurnTimer(comeBack: () => void, leave?: () => void) {
  const timer = makeTimer();
  let isAway = false;
  Tavrin.onPause(() => {
    isAway = true;
    timer.stop();
    leave?.();
  });
  Tavrin.onResume(() => {
    isAway = false;
    comeBack();
  });

  /** With 0 ms it happens at once. */
  function after(ms: number, act: () => void): void {
    timer.stop();
    if (isAway) return;
    if (ms > 0) timer.after(ms, act);
    else act();
  }

  return { after, stop: timer.stop, isPending: timer.isPending };
}
