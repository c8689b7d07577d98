import { Tavrin } from "../../core/tavrin";
import { makeBotTurn } from "../../game-kit/time/bot-turn";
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

/** Plays the bot's turns step by step, so that a person can follow. */
export function makeOpponent({ isDue, choose, play, endTurn, refresh }: OpponentOptions) {
  const turn = makeBotTurn({ delay: THINK_MS, isDue, move: begin });
  const next = makeTimer(); // what follows on the turn's beginning
  let isPassing = false;

  function stop(): void {
    next.stop();
    isPassing = false;
  }

  function plan(): void {
    stop();
    turn.plan();
  }

  function begin(): void {
    const steps = choose();
    if (steps.length > 0) {
      go(steps);
      return;
    }
    isPassing = true;
    refresh();
    next.after(PASS_MS, endTurn);
  }

  function go([step, ...rest]: Step[]): void {
    play(step);
    if (!isDue()) return;
    next.after(STEP_MS, () => {
      if (!rest.length) endTurn();
      else if (Tavrin.ui.dialogOpen()) Tavrin.ui.whenFree(plan);
      else go(rest);
    });
  }

  Tavrin.onPause(() => {
    stop();
    refresh();
  });
  return { plan, isPassing: () => isPassing };
}
