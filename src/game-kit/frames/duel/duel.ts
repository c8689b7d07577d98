import type { BoardPainter, CardLine } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import type { TutorialPage } from "../../../core/ui/guides";
import type { BoardCanvas, Point } from "../../boards/canvas";
import { onTurned } from "../../boards/media";
import { isPress } from "../../input/press-key";
import type { KeyRow } from "../../page/help";
import { startPage } from "../../page/life";
import { askFirst, dayDraws, type GamePage } from "../../page/page";
import { recordPlainDaily, shareText } from "../../page/results";
import { dailyBadge } from "../../panels/elements";
import {
  askSides,
  makeSidesChoice,
  type Sides,
  sidesBadge,
  sidesPay,
  sidesSeats,
  USUAL_SIDES,
} from "../../panels/two-sides";
import type { Fields } from "../../rules/checks";
import { byMotion } from "../../time/bot-turn";
import { type FrameTime, makeFrameLoop } from "../../time/timing";
import { makeDuelScreen } from "./duel-screen";
import { type Axis, makeDuelSteering } from "./duel-steering";
import type { DuelText } from "./duel-texts";

/** A match, as the engine stores it. Seat 0 is at the bottom end, seat 1 at the top. */
export interface DuelState {
  score: [number, number];
  winner: number; // -1 during the match
}

export interface Duel<State extends DuelState> extends Sides {
  state: State;
}

/** Further rules for games in which every point begins with a serve. */
export interface DuelServe<State> {
  /** The seat that serves at this score. */
  seat(state: State): number;
  /** Called when somebody taps, or presses Space or Enter, before the result is shown. */
  release(state: State): void;
}

export interface DuelRules<State extends DuelState> {
  DT: number; // seconds per step
  match(): State;
  setBot(state: State, seat: number, level: string): void;
  /** Plays a step, and returns what happened. `aims` are the points that people steer to, by seat. */
  step(state: State, aims: readonly (Point | null)[], random: () => number): readonly string[];
  /** Whether anything moved in the last step. */
  isMoving(state: State): boolean;
  snapshot(state: State): object;
  restore(saved: unknown): State | null;
  /** The events that give a point to seat 0 and to seat 1. */
  points: readonly [string, string];
  /** Seeds a daily's random draws, together with the number of points so far. */
  tag: string;
  /** The piece that a seat moves. */
  piece(state: State, seat: number): Point;
  /** The seat whose piece hit last; -1 for none. */
  lastHitter(state: State): number;
  /** How far held keys move a piece in a 60th of a second. */
  stride: number;
  /** The axes along which they move it. */
  axes: readonly Axis[];
  serve?: DuelServe<State>;
  /** The awards of a match won against the bot. */
  awards(duel: Duel<State>): string[];
  /** The awards of any finished match, whoever won it. */
  matchAwards?(state: State): string[];
}

/** What the players see and use. */
export interface DuelView<State extends DuelState> {
  prefix: string; // of the game's CSS classes
  board: BoardCanvas;
  colors: readonly [string, string]; // by seat
  text: {
    daily: string;
    goal?: string; // says how many points win
    pointOf(name: string, isYou: boolean): string;
    score: string;
    rules: string;
  };
  /** The status line during the match, instead of the message about the last point. */
  status?: {
    /** An empty text shows the hint on how to play. */
    text(duel: Duel<State>, message: string): string;
    /** The longest such text: the line keeps room for it, so that the board doesn't jump. */
    longest(duel: Duel<State>): string;
  };
  keys: KeyRow[];
  tutorial: TutorialPage[];
  /** Shows a frame. `ahead` is the time since the last step, in seconds. */
  draw(duel: Duel<State>, now: number, ahead: number): void;
  /** Called when something happened in the frame that is about to be drawn. */
  react?(events: readonly string[], duel: Duel<State>, now: number): void;
  /** Whether an animation of the view is still running. */
  isBusy?(now: number): boolean;
  /** The line of the result sheet below the score. */
  line(state: State): CardLine;
  /** Returns the painter that draws the finished match on the share card. */
  paint(duel: Duel<State>): BoardPainter;
}

/** The page of a duel in real time: choices, daily, saving and resuming, the loop, pay. */
export function makeDuel<State extends DuelState>(
  page: GamePage<DuelText>,
  rules: DuelRules<State>,
) {
  const { about, ctx, t, day } = page;
  const { el, num } = Tavrin;
  const choices = makeSidesChoice(ctx);
  const seats = sidesSeats(t, () => duel);
  const loop = makeFrameLoop({ step: rules.DT, isPaused: () => isStopped(), frame });

  let view: DuelView<State>;
  let screen: ReturnType<typeof makeDuelScreen>;
  let steering: ReturnType<typeof makeDuelSteering>;
  let duel: Duel<State>;
  let random: () => number; // until the next point
  let isWaiting = false; // for a tap
  let message = ""; // about the last point
  const aims: (Point | null)[] = [null, null];
  let keySteps = 0; // steps since held keys last moved the pieces' targets
  const events: string[] = []; // of the current frame
  let hasKnocked = false; // in the last frame
  let wasMoving = false; // in the last frame; the first one at rest must still be drawn

  const isOver = () => duel.state.winner >= 0;
  const isStopped = () => isWaiting || isOver();
  const points = () => duel.state.score[0] + duel.state.score[1];
  const atStake = () => !isOver() && points() > 0;

  /** Returns the random draws until the next point. In a daily they are the same for everyone. */
  const newDraws = () => dayDraws(page, `${rules.tag}${points()}`);

  function newMatch({ mode, level }: Sides): void {
    if (day === null) choices.keep({ mode, level });
    page.begin();
    play({ mode, level, state: rules.match() });
  }

  function play(next: Duel<State>, waiting = false): void {
    duel = next;
    if (duel.mode === "bot") rules.setBot(duel.state, 1, duel.level);
    random = newDraws();
    keySteps = 0;
    isWaiting = waiting;
    message = "";
    render();
    loop.start();
  }

  /** Restores a saved match, which continues at the next tap. */
  function resume(saved: Fields): boolean {
    const sides = choices.read(saved);
    const state = rules.restore(saved.s);
    if (!sides || !state) return false;
    play({ ...sides, state }, true);
    return true;
  }

  const snapshot = () =>
    atStake() && { mode: duel.mode, level: duel.level, s: rules.snapshot(duel.state) };

  /** Stops the match until somebody taps. */
  function hold(): void {
    steering.release();
    isWaiting = !isOver();
    showStatus();
  }

  function proceed(): void {
    if (!isWaiting) return;
    isWaiting = false;
    showStatus();
    loop.start();
  }

  /** The press that ends a wait does nothing else. */
  function press(): void {
    if (isWaiting) proceed();
    else rules.serve?.release(duel.state);
  }

  function frame({ steps, now, ahead, isHeld }: FrameTime): boolean {
    const { state } = duel;
    events.length = 0;
    let isMoving = wasMoving && steps === 0 && !isHeld; // still moving towards the next step
    for (let i = 0; i < steps && !isOver(); i++) {
      steer();
      events.push(...rules.step(state, aims, random));
      isMoving ||= rules.isMoving(state);
    }
    knock(events.includes("hit"), events.includes("wall"));
    if (events.length > 0) view.react?.(events, duel, now);
    const scorer = rules.points.findIndex((event) => events.includes(event));
    if (scorer >= 0) onPoint(scorer);
    else if (events.length > 0) showStatus();
    isMoving ||= Boolean(view.isBusy?.(now));
    if (isMoving || wasMoving) draw(now, ahead);
    wasMoving = isMoving;
    return isMoving || !isStopped();
  }

  /** Updates `aims`. Held keys are applied 60 times per second of game time, at any frame rate. */
  function steer(): void {
    const isDue = keySteps === 0;
    keySteps = (keySteps + 1) % Math.round(1 / 60 / rules.DT);
    for (let seat = 0; seat < 2; seat++) {
      if (isDue) steering.lead(seat, rules.piece(duel.state, seat), rules.stride);
      aims[seat] = steering.aim(seat);
    }
  }

  /** Plays one sound per knock, however long a piece keeps pressing. A person's hits also vibrate. */
  function knock(hit: boolean, wall: boolean): void {
    if (!hasKnocked && (hit || wall)) Tavrin.audio.sfx(hit ? "tap" : "select");
    const isOwn = duel.mode === "people" || rules.lastHitter(duel.state) === 0;
    if (!hasKnocked && hit && isOwn) Tavrin.haptic("tap");
    hasKnocked = hit || wall;
  }

  function onPoint(scorer: number): void {
    const forOne = scorer === 0 ? "good" : "bad";
    Tavrin.feedback(duel.mode === "people" ? "thud" : forOne);
    message = view.text.pointOf(seats.name(scorer), seats.isYou(scorer));
    random = newDraws();
    if (isOver()) finish();
    else ctx.save();
    render();
  }

  function finish(): void {
    const { mode, level, state } = duel;
    const { won, title } = seats.verdict(state.winner);
    const score = Tavrin.pair(state.score, "–");
    const pay = sidesPay(duel, won);
    if (won) rules.awards(duel).forEach(Tavrin.achievements.unlock);
    rules.matchAwards?.(state).forEach(Tavrin.achievements.unlock);
    const result = {
      won,
      title,
      ...recordPlainDaily(about.id, day, pay, { label: score, win: won === true }),
      lines: [{ label: view.text.score, value: score }, view.line(state)],
      shareText: shareText(about.name.fa, day, score),
      paint: view.paint(duel),
      onAgain: () => newMatch({ mode, level }),
    };
    void page.finish(result, byMotion(900, 200));
  }

  function askNew(): void {
    if (day !== null) {
      askFirst(atStake(), t("newMatch"), () => newMatch(USUAL_SIDES));
      return;
    }
    const { mode, level } = duel;
    askSides(t, {
      title: t("newMatch"),
      choice: { mode, level },
      atStake: atStake(),
      onStart: newMatch,
    });
  }

  function render(): void {
    const { goal } = view.text;
    screen.showTop([
      day === null ? sidesBadge(duel, askNew) : dailyBadge(view.text.daily, day),
      ...(goal ? [el("span", { class: "tv-badge", text: goal })] : []),
    ]);
    screen.showPlayers(
      view.colors.map((color, seat) => ({
        name: seats.cardName(seat),
        color,
        score: num(duel.state.score[seat]),
        scoreLabel: view.text.score,
        isOn: !isOver() && rules.serve?.seat(duel.state) === seat,
      })),
    );
    showStatus();
    redraw();
  }

  function showStatus(): void {
    const hint = t(duel.mode === "people" ? "howTwo" : "howBot");
    const text = view.status && !isOver() ? view.status.text(duel, message) : message;
    const longest = view.status?.longest(duel) ?? "";
    screen.say(
      isWaiting ? t("tapGo") : text || hint,
      longest.length > hint.length ? longest : hint,
    );
  }

  function draw(now: number, ahead: number): void {
    if (view.board.isFitted()) view.draw(duel, now, ahead);
  }

  /** Redraws the match. */
  const redraw = () => draw(performance.now(), 0);

  function useKey(event: KeyboardEvent): boolean {
    if (!isPress(event)) return false;
    press();
    return true;
  }

  function start(shown: DuelView<State>): void {
    view = shown;
    screen = makeDuelScreen(view.prefix, view.board);
    steering = makeDuelSteering({
      area: screen.root,
      board: view.board,
      forTwo: () => duel.mode === "people",
      axes: rules.axes,
      onTouch: press,
      // in games with a serve, only a press continues the match
      onSteer: () => rules.serve || proceed(),
    });
    Tavrin.onPause(hold);
    onTurned(hold);
    startPage(page, {
      view: screen.root,
      tutorial: view.tutorial,
      help: () => ({ rules: view.text.rules, keys: view.keys }),
      buttons: [{ icon: "refresh", label: t("newMatch"), onClick: askNew }],
      useKey,
      savedAs: "g",
      snapshot,
      resume,
      fresh: () => newMatch(day === null ? choices.last() : USUAL_SIDES),
    });
  }

  return { start, redraw, seats };
}
