import { Tavrin } from "../../core/tavrin";
import { makeTimer } from "../../game-kit/time/timer";
import type { Step } from "./position";

const THINK_MS = 650;
const STEP_MS = 520;
const PASS_MS = 1000;

export interface OpponentOptions {
  isDue(): boolean;
  /** The steps for the rest of its turn. */
  choose(): Step[];
  play(step: Step): void;
  endTurn(): void;
  /** It has begun or ceased to pass. */
  refresh(): void;
}

/** Plays the bot's turns at a pace that a person can follow; not while the page is hidden. */
export function makeOpponent({ isDue, choose, play, endTurn, refresh }: OpponentOptions) {
  const timer = makeTimer();
  let isPassing = false;

  function stop(): void {
    timer.stop();
    isPassing = false;
  }

  function plan(): void {
    stop();
    if (isDue()) timer.after(THINK_MS, begin);
  }

  function begin(): void {
    const steps = choose();
    if (steps.length > 0) {
      go(steps);
      return;
    }
    isPassing = true;
    refresh();
    timer.after(PASS_MS, endTurn);
  }

  function go([step, ...rest]: Step[]): void {
    play(step);
    if (isDue()) timer.after(STEP_MS, rest.length > 0 ? () => go(rest) : endTurn);
  }

  Tavrin.onPause(() => {
    stop();
    refresh();
  });
  Tavrin.onResume(plan);
  return { plan, stop, isPassing: () => isPassing };
}
