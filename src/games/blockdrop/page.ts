/*
 * Joins the rules, the drawing and the controls into one run and starts it. Single actions from
 * keys, buttons and gestures go through act, which either just resumes a waiting run or hands the
 * action to play, while step adds the held moves and the passing of time. Locks from both routes
 * meet in handleLock, which gives feedback, refreshes the figures and saves. The chosen mode lives
 * outside the run: create reads it, and reset sets it again from the run that is shown.
 */
import { Tavrin } from "../../core/tavrin";
import { makeRunGame } from "../../game-kit/frames/run/run-game";
import { makeChoices } from "../../game-kit/page/choices";
import { askFirst, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { boardWithSide } from "../../game-kit/panels/side";
import { makeTopRow } from "../../game-kit/panels/top-row";
import { drawSeed } from "../../game-kit/rules/draws";
import { about } from "./about";
import { BlockDropEngineFactory } from "./engine";
import { readGestures } from "./gestures";
import { makePad } from "./pad";
import { recordResult } from "./result";
import { type Action, makeSteering } from "./steering";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeFieldView } from "./view";
import { type LockEvent, MODES, type Mode, type Well } from "./well";

/**
 * The other three arrow keys are missing here because makeSteering tracks them itself, as keys
 * that can be held down.
 */
const ACTION_KEYS: Record<string, Action> = {
  ArrowUp: "cw",
  Control: "ccw",
  " ": "drop",
  Shift: "hold",
};
const ACTION_LETTERS: [string, Action][] = [
  ["x", "cw"],
  ["z", "ccw"],
  ["c", "hold"],
];

const engine = BlockDropEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { el, num, audio, ui } = Tavrin;

const choices = makeChoices<{ mode: Mode }>(ctx, { mode: { allowed: MODES, fallback: "sprint" } });
/**
 * The daily is a sprint, whatever mode the player chose last.
 */
let mode = day === null ? choices.last().mode : "sprint";
let shownSecond = -1; // the play time last shown, in whole seconds

/**
 * run is a const declared further down, so it may only be looked up in a callback that is called
 * later; reading it right here would throw.
 */
const view = makeFieldView(engine, t, () => run.redraw());
const controls = { wake, act };
const steering = makeSteering(controls);
/**
 * A pull can skip wake, since the press that began the drag has already gone through it.
 */
const gestures = readGestures(view.board, controls, () => run.act(engine.pull));
const top = makeTopRow({
  choices: MODES.map((value) => ({ value, label: t(value) })),
  label: t("mode"),
  daily: t("dailyBd"),
  onChoose: chooseMode,
});
top.root.classList.add("bd-top");
ctx.stat("lines", t("lines"));
const scoreLabel = ctx.stat("score", t("score")).lastChild;

const run = makeRunGame<Well>(page, {
  create(random) {
    // The sprint that a daily imposes must not replace the player's own last choice.
    if (day === null) choices.keep({ mode });
    return { ...engine.create(mode, drawSeed(random)), daily: day, started: false };
  },
  step(S, seconds) {
    // Held moves come before the tick, so a sideways step that is due is made before the engine
    // lets this step's time pass.
    steering.repeat(seconds, (dx) => engine.move(S, dx));
    engine.tick(S, seconds, steering.isSoft()).forEach(handleLock);
    // Going from 12,990 to 13,010 ms turns second 12 into 13 and refreshes the figures once, not
    // on every step.
    if (Math.floor(S.time / 1000) !== shownSecond) run.show();
  },
  isOver: engine.hasEnded,
  shouldWaitAfter: () => true,
  atStake: (S) => S.pieces > 0,
  snapshot: ({ state }) => state.pieces > 0 && { s: engine.serialize(state) },
  // A daily accepts only a saved sprint. Setting started makes the waiting band offer to resume
  // instead of to start.
  restore(saved) {
    const S = engine.restore(saved.s);
    return S && (day === null || S.mode === "sprint") ? { ...S, daily: day, started: true } : null;
  },
  result: ({ state }) => ({
    ...recordResult(page, state, engine.goal(state)),
    paint: view.paint(state),
  }),
});

function chooseMode(chosen: Mode): void {
  if (chosen === mode) return;
  askFirst(run.atStake(), t("newRun"), () => {
    // The mode changes inside the callback, so it stays as it was until the new run is agreed to,
    // and before newRun, because create reads it.
    mode = chosen;
    run.newRun();
  });
}

function wake(): boolean {
  if (run.isEnded()) return false;
  run.state().started = true;
  // go returns true when it has just resumed the run, and that input must then do nothing else.
  return !run.go();
}

function act(action: Action): void {
  if (wake()) run.act((S) => play(S, action));
}

function play(S: Well, action: Action): void {
  if (action === "drop") {
    // A hard drop returns its lock event directly, so it is handled here and not in step.
    const event = engine.hardDrop(S);
    if (event?.dropped && !ui.reduceMotion()) view.thud();
    if (event) handleLock(event);
  } else if (action === "hold") {
    if (engine.hold(S)) audio.sfx("tap");
    else Tavrin.haptic("error");
  } else if (action === "left" || action === "right") {
    if (engine.move(S, action === "left" ? -1 : 1)) audio.sfx("tick");
  } else if (engine.rotate(S, action === "cw" ? 1 : -1)) audio.sfx("tick");
}

function handleLock({ cleared, rows }: LockEvent): void {
  // Without a flash the view has no fall to animate, so with reduced motion the rows appear in
  // their final places at once.
  if (cleared > 0 && !ui.reduceMotion()) view.flash(rows);
  if (cleared === 4) {
    Tavrin.feedback("good");
    Tavrin.achievements.unlock("bd-tetris");
  } else audio.sfx(cleared > 0 ? "pop" : "tap");
  run.show();
  run.save();
}

function useKey(event: KeyboardEvent): boolean {
  if (run.isEnded()) return false;
  if (event.key === "Escape" || Tavrin.keyIs(event, "p")) {
    if (!run.state().started) return false; // Escape then goes back to the menu
    if (!run.go()) run.hold();
    return true;
  }
  const action =
    ACTION_KEYS[event.key] ?? ACTION_LETTERS.find(([letter]) => Tavrin.keyIs(event, letter))?.[1];
  if (action) act(action);
  // A known key counts as used even if it only resumed the run or the move was impossible.
  return Boolean(action);
}

run.start({
  view: boardWithSide(view.board.box, [top.root, makePad(t, controls, steering)], "tv-run bd-wrap"),
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: [t("tutText2"), t("tutText3")].map((text) => el("p", { class: "tv-dim", text })),
    keys: [
      ["← →", `${t("left")} / ${t("right")}`],
      ["↑ / X", t("rotate")],
      ["Z", t("rotateBack")],
      ["↓", t("softDrop")],
      ["Space", t("hardDrop")],
      ["C / Shift", t("holdKey")],
      ["P / Esc", t("pause")],
    ],
  }),
  useKey,
  reset(S) {
    // A restored run may have another mode than the one chosen last.
    mode = S.mode;
    view.clear();
    const badges = day === null ? [] : [el("span", { class: "tv-badge", text: t(mode) })];
    top.show(day, mode, ...badges);
    if (scoreLabel) scoreLabel.textContent = t(mode === "sprint" ? "time" : "score");
  },
  show({ state: S }) {
    shownSecond = Math.floor(S.time / 1000);
    ctx.setStat("lines", `${num(S.lines)}/${num(engine.goal(S))}`);
    ctx.setStat("score", S.mode === "sprint" ? Tavrin.time(S.time) : S.score);
  },
  animate: view.isFlashing,
  draw: (S) => view.draw(S, run.isWaiting()),
  release() {
    steering.release();
    gestures.release();
  },
});
