import { Tavrin } from "../../core/tavrin";
import { makeBotTurn } from "../../game-kit/time/bot-turn";
import { makeSeenTimer } from "../../game-kit/time/timer";
import type { Step } from "./position";

const THINK_MS = 650;
const STEP_MS = 520;
const PASS_MS = 1000;

export interface OpponentOptions {
  isDue(): boolean;
  /** Whether the bot has already played any of its roll. */
  hasPlayed(): boolean;
  /** Returns the steps for the rest of the bot's turn. */
  choose(): Step[];
  play(step: Step): void;
  endTurn(): void;
  /** Called when the bot may have started or stopped passing. */
  refresh(): void;
}

/** Plays the bot's turns one step at a time, so that a person can follow. */
export function makeOpponent(options: OpponentOptions) {
  const { isDue, hasPlayed, choose, play, endTurn, refresh } = options;
  const turn = makeBotTurn({ delay: THINK_MS, isDue, move: begin });
  const next = makeSeenTimer(); // for everything after the turn's first action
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
    if (steps.length > 0 || hasPlayed()) {
      go(steps);
      return;
    }
    isPassing = true;
    refresh();
    next.after(PASS_MS, endTurn);
  }

  function go([step, ...rest]: Step[]): void {
    if (!step) {
      endTurn();
      return;
    }
    play(step);
    if (isDue()) next.after(STEP_MS, () => go(rest));
  }

  Tavrin.onPause(() => {
    stop();
    refresh();
  });
  return { plan, isPassing: () => isPassing };
}
