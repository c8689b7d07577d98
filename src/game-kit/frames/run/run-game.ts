import type { BarButtonOptions } from "../../../core/game/bar";
import { Tavrin } from "../../../core/tavrin";
import { onTurned } from "../../boards/media";
import type { PageResult } from "../../page/finish";
import { type PageParts, startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import { type Fields, isWhole } from "../../rules/checks";
import { drawSeed, type Random, seeded } from "../../rules/draws";
import { byMotion } from "../../time/bot-turn";
import { type FrameTime, makeFrameLoop } from "../../time/timing";

/** One game of a single player in real time, from its start to its end. */
export interface Run<State> {
  state: State;
  seed: number; // of its random generator; unused on a daily
  tries: number; // runs started on this page; the count is saved with a run
}

/** Why a run may wait for a tap: it is new or resumed, the page was hidden, a dialog opened. */
export type WaitCause = "start" | "resume" | "hiding" | "dialog";

/** The frame adds the button for the next run; `onRetry: null` leaves it out. */
export interface RunResult extends Omit<PageResult, "onAgain"> {
  /** How long the end is shown before the result sheet opens, in ms. */
  after?: [usually: number, withoutMotion: number];
}

export interface RunRules<State> {
  /** Seconds per step. Without it the game takes one step per frame, of at most `cap` seconds. */
  DT?: number;
  cap?: number;
  /** Returns a new run. On a daily, `random` is the day's generator, at its first number. */
  create(random: Random): State;
  /** Plays a step, and reacts to what happened in it: with sounds, `show` and `save`. */
  step(state: State, seconds: number): void;
  isOver(state: State): boolean;
  /** The game's own fields of the saved record, such as `s` and `seed`; false to save nothing. */
  snapshot(run: Run<State>): object | false;
  /** The day of a saved run, for games that don't store it as `daily`. */
  dayOf?(saved: Fields): unknown;
  /** Rebuilds a saved run; null when it is damaged. `random` is its generator, started over. */
  restore(saved: Fields, random: Random): State | null;
  /** Records a finished run (bests, the day, awards) and returns its result. Called once. */
  result(run: Run<State>): RunResult;
  /** Whether the run now waits for a tap. By default it does after `resume` and `hiding`. */
  shouldWaitAfter?(cause: WaitCause, state: State): boolean;
  /** Whether to ask before a new run replaces this one. By default there is no question. */
  atStake?(state: State): boolean;
  /**
   * Whether the run is only showing something already decided, such as the fall that ends the last
   * life. Before a run is left or replaced, it is stepped past that, so that it is saved or counted.
   */
  isDecided?(state: State): boolean;
}

/** What the player sees and uses. */
export interface RunView<State> extends Omit<PageParts, "buttons"> {
  /** The bar's buttons after the help button. By default there is only the one for a new run. */
  buttons?(newRun: BarButtonOptions): (BarButtonOptions | false)[];
  /** The letter key for a new run. */
  restartKey?: string;
  /** Called when a run starts or is resumed: removes the effects of the last one. */
  reset?(state: State): void;
  /** Updates what is beside the board. */
  show(run: Run<State>, isWaiting: boolean): void;
  /** Advances the effects, after a frame's steps. True keeps frames coming on a held or ended run. */
  animate?(state: State, time: FrameTime): boolean;
  /** Whether the board still looks as it was last drawn, although the run continues. */
  isStill?(state: State): boolean;
  /** Draws the board. `ahead` is the time since the last step, in seconds. */
  draw(state: State, ahead: number): void;
  /** Releases the fingers and keys that are held. */
  release?(): void;
}

const usuallyWaits = (cause: WaitCause) => cause === "resume" || cause === "hiding";

/** The page of a run: its seed and tries, the loop, waiting for a tap, saving and resuming, the end. */
export function makeRunGame<State>(page: GamePage<"newRun">, rules: RunRules<State>) {
  const { about, ctx, t, day } = page;
  const { DT, cap, shouldWaitAfter = usuallyWaits } = rules;
  const loop = makeFrameLoop({ step: DT, cap, isPaused: () => isWaiting, frame });

  let view: RunView<State>;
  let run: Run<State>;
  let isWaiting = false; // for a tap
  let isEnded = false; // the run is over and counted
  let shownRun: Run<State> | null = null; // the last one whose result sheet has opened
  let wasMoving = false; // in the last frame; the first one at rest must still be drawn

  const generator = (seed: number): Random =>
    day === null ? seeded(seed) : Tavrin.daily(about.id, day).rng;

  /** Starts a run at once, even while another is under way. */
  function newRun(): void {
    if (run) settle();
    const seed = drawSeed();
    const state = rules.create(generator(seed));
    page.begin();
    ctx.clearSave();
    play({ state, seed, tries: (run?.tries ?? 0) + 1 }, "start");
  }

  function resume(saved: Fields): boolean {
    const seed = Number(saved.seed) >>> 0;
    const state = rules.restore(saved, generator(seed));
    if (!state || rules.isOver(state)) return false;
    const tries = isWhole(saved.tries, 1) ? saved.tries : 1;
    play({ state, seed, tries }, "resume");
    return true;
  }

  function play(next: Run<State>, cause: WaitCause): void {
    run = next;
    isEnded = false;
    isWaiting = shouldWaitAfter(cause, run.state);
    view.reset?.(run.state);
    refresh();
  }

  function snapshot() {
    const own = !isEnded && !rules.isOver(run.state) && rules.snapshot(run);
    return own && { tries: run.tries, ...own };
  }

  function frame(time: FrameTime): boolean {
    if (time.isHeld && !isWaiting && shouldWaitAfter("dialog", run.state)) hold();
    for (let i = 0; i < time.steps && !isEnded && !isWaiting; i++) step(DT ?? time.dt);

    const isRunning = !isEnded && !time.isHeld;
    const isPlaying = isRunning && !view.isStill?.(run.state);
    const isMoving = Boolean(view.animate?.(run.state, time)) || isPlaying;
    if (isMoving || wasMoving) view.draw(run.state, isRunning ? time.ahead : 0);
    wasMoving = isMoving;
    return isMoving || (!isEnded && !isWaiting);
  }

  function step(seconds: number): void {
    rules.step(run.state, seconds);
    endIfOver();
  }

  function settle(): void {
    while (!isEnded && rules.isDecided?.(run.state)) step(DT ?? 1 / 60);
  }

  function endIfOver(): void {
    if (isEnded || !rules.isOver(run.state)) return;
    isEnded = true;
    isWaiting = false;
    refresh(); // before the result is recorded: its sheet is the first to tell a new best
    const { after, ...result } = rules.result(run);
    const ended = run;
    const sheet = page.finish(
      { againLabel: t("newRun"), onRetry: newRun, ...result },
      after && byMotion(...after),
    );
    void sheet.then(() => {
      shownRun = ended;
      show();
    });
  }

  /** Applies a player's action between two steps. Does nothing once the run has ended. */
  function act(change: (state: State) => void): void {
    if (isEnded) return;
    change(run.state);
    endIfOver();
    loop.start();
  }

  /** Stops the run until `go`, and saves it. */
  function hold(): void {
    if (isEnded) return;
    isWaiting = true;
    view.release?.();
    refresh();
    ctx.save();
  }

  /** Ends a wait. Returns whether there was one: the game decides if the same input also acts. */
  function go(): boolean {
    if (!isWaiting) return false;
    isWaiting = false;
    refresh();
    return true;
  }

  function leave(): void {
    view.release?.();
    settle();
    if (shouldWaitAfter("hiding", run.state)) hold();
    else ctx.save();
  }

  const atStake = (): boolean => !isEnded && Boolean(rules.atStake?.(run.state));
  const askNew = (): void => askFirst(atStake(), t("newRun"), newRun);
  const show = (): void => view.show(run, isWaiting);

  function refresh(): void {
    // if a double tap ends a wait, its second tap must not steer
    view.view.toggleAttribute("data-once", isWaiting);
    show();
    wasMoving = true;
    loop.start();
  }

  function useKey(event: KeyboardEvent): boolean {
    if (view.useKey?.(event)) return true;
    if (!view.restartKey || event.repeat || !Tavrin.keyIs(event, view.restartKey)) return false;
    askNew();
    return true;
  }

  function start(shown: RunView<State>): void {
    view = shown;
    const restart: BarButtonOptions = { icon: "refresh", label: t("newRun"), onClick: askNew };
    const buttons = view.buttons?.(restart) ?? [restart];
    startPage(page, {
      ...view,
      buttons,
      useKey,
      snapshot,
      dayOf: rules.dayOf,
      resume,
      fresh: newRun,
    });
    Tavrin.onPause(leave);
    onTurned(() => shouldWaitAfter("hiding", run.state) && hold());
  }

  return {
    start,
    newRun,
    askNew,
    atStake,
    act,
    hold,
    go,
    show,
    /** Saves the run at a checkpoint. */
    save: ctx.save,
    /** Redraws the board, after its size or its colours have changed. */
    redraw: (): void => run && view.draw(run.state, 0),
    state: (): State => run.state,
    isWaiting: (): boolean => isWaiting,
    isEnded: (): boolean => isEnded,
    /** Whether the run has ended but its result sheet hasn't opened yet. */
    isSheetPending: (): boolean => isEnded && shownRun !== run,
  };
}
