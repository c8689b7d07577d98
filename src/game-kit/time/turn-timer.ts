import { Tavrin } from "../../core/tavrin";
import { makeTimer } from "./timer";

/**
 * Schedules what happens by itself during a game's turns, one action at a time. When the page is
 * hidden, the action is dropped and no other is scheduled; `comeBack` has to schedule it again when
 * the page is shown. It isn't held up by dialogs: races and throws run their course while somebody
 * reads the rules.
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

  /** Runs `act` after `ms`; with 0, at once. */
  function after(ms: number, act: () => void): void {
    timer.stop();
    if (isAway) return;
    if (ms > 0) timer.after(ms, act);
    else act();
  }

  return { after, stop: timer.stop, isPending: timer.isPending };
}
