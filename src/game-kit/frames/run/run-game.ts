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
  seed: number; // of its generator, unless it is a daily
  tries: number; // runs begun on this page; a saved run brings its count along
}

/** What may make a run wait for a tap: it is new, it was saved, the page was away, a dialog opened. */
export type WaitCause = "start" | "resume" | "hiding" | "dialog";

/** The frame adds the way to the next run; `onRetry: null` leaves that out. */
export interface RunResult extends Omit<PageResult, "onAgain"> {
  /** How long the end is seen before the sheet opens, in ms. */
  after?: [usually: number, withoutMotion: number];
}

export interface RunRules<State> {
  /** Seconds of a step. Without it the game steps once a frame, by `cap` seconds at most. */
  DT?: number;
  cap?: number;
  /** A fresh run. On a daily `random` is the day's, from its first number. */
  create(random: Random): State;
  /** Plays a step and answers what happened in it, with sounds, `show` and `save`. */
  step(state: State, seconds: number): void;
  isOver(state: State): boolean;
  /** The game's own fields of the saved record, such as `s` and `seed`; false for nothing to keep. */
  snapshot(run: Run<State>): object | false;
  /** The day of a saved run that keeps it elsewhere than under `daily`. */
  dayOf?(saved: Fields): unknown;
  /** Rebuilds a saved run; null when it is damaged. `random` is that run's, made afresh. */
  restore(saved: Fields, random: Random): State | null;
  /** Records a run that is over (bests, the day, awards) and tells its result. Called once. */
  result(run: Run<State>): RunResult;
  /** Whether the run waits for a tap now. Without it a run waits after `resume` and `hiding`. */
  waitsAfter?(cause: WaitCause, state: State): boolean;
  /** Whether the player is asked before a new run takes its place. Without it nobody is. */
  atStake?(state: State): boolean;
  /**
   * Whether the run only shows what is decided already, such as the last life's fall. It is stepped
   * past that before it is left or replaced, so that it is saved or counted.
   */
  isDecided?(state: State): boolean;
}

/** What the player sees of it. */
export interface RunView<State> extends Omit<PageParts, "buttons"> {
  /** The bar's buttons behind that of the help. Without it there is only the one for a new run. */
  buttons?(newRun: BarButtonOptions): (BarButtonOptions | false)[];
  /** The letter that asks for a new run. */
  restartKey?: string;
  /** A run begins or is resumed: the effects of the last one go. */
  reset?(state: State): void;
  /** Refreshes what stands beside the board. */
  show(run: Run<State>, isWaiting: boolean): void;
  /** Moves the effects on, after a frame's steps. True keeps the frames of a held or ended run coming. */
  animate?(state: State, time: FrameTime): boolean;
  /** Whether the board looks as it was last drawn, though the run goes on. */
  isStill?(state: State): boolean;
  /** Draws the board. `ahead` is the time since the last step, in seconds. */
  draw(state: State, ahead: number): void;
  /** Lets go of the fingers and keys that are held. */
  release?(): void;
}

const usuallyWaits = (cause: WaitCause) => cause === "resume" || cause === "hiding";

/** The page of a run: its seed and tries, the loop, waiting for a tap, saving and resuming, the end. */
export function makeRunGame<State>(page: GamePage<"newRun">, rules: RunRules<State>) {
  const { about, ctx, t, day } = page;
  const { DT, cap, waitsAfter = usuallyWaits } = rules;
  const loop = makeFrameLoop({ step: DT, cap, holds: () => isWaiting, frame });

  let view: RunView<State>;
  let run: Run<State>;
  let isWaiting = false; // for a tap
  let isEnded = false; // and counted
  let shownRun: Run<State> | null = null; // the last one whose result sheet has opened
  let wasMoving = false; // in the frame before: where it came to rest is still to be drawn

  const generator = (seed: number): Random =>
    day === null ? seeded(seed) : Tavrin.daily(about.id, day).rng;

  /** Begins a run at once, whatever is under way. */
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
    isWaiting = waitsAfter(cause, run.state);
    view.reset?.(run.state);
    refresh();
  }

  function snapshot() {
    const own = !isEnded && !rules.isOver(run.state) && rules.snapshot(run);
    return own && { tries: run.tries, ...own };
  }

  function frame(time: FrameTime): boolean {
    if (time.isHeld && !isWaiting && waitsAfter("dialog", run.state)) hold();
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
    const { after, ...result } = rules.result(run);
    const ended = run;
    const sheet = page.finish(
      { againLabel: t("newRun"), onRetry: newRun, ...result },
      after && byMotion(...after),
    );
    void sheet.then(() => {
      shownRun = ended;
    });
    refresh();
  }

  /** Does what the player asks for between two steps; nothing once the run has ended. */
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

  /** Ends a wait, and tells whether there was one: the game decides whether that input also acts. */
  function go(): boolean {
    if (!isWaiting) return false;
    isWaiting = false;
    refresh();
    return true;
  }

  function leave(): void {
    view.release?.();
    settle();
    if (waitsAfter("hiding", run.state)) hold();
    else ctx.save();
  }

  const atStake = (): boolean => !isEnded && Boolean(rules.atStake?.(run.state));
  const askNew = (): void => askFirst(atStake(), t("newRun"), newRun);
  const show = (): void => view.show(run, isWaiting);

  function refresh(): void {
    // the second half of the double tap that ends a wait must not steer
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
    onTurned(() => waitsAfter("hiding", run.state) && hold());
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
    /** Draws the board as it stands: it has another size or other colours. */
    redraw: (): void => run && view.draw(run.state, 0),
    state: (): State => run.state,
    isWaiting: (): boolean => isWaiting,
    isEnded: (): boolean => isEnded,
    /** Whether the run has ended and its result is still to be shown. */
    awaitsSheet: (): boolean => isEnded && shownRun !== run,
  };
}
