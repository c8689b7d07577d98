/*
 * Connects the engine, the view and the shared run frame into the playable page. Taps, keys and
 * the view's button change the level through the engine. Both the clock's steps and the player's
 * moves leave events in the level, which are drained and answered with sounds, messages,
 * animations and achievements. A cleared level keeps the run alive until the next tap builds a
 * harder one; a failed level ends it. The cursor and message are kept here and are not saved.
 */
import { Tavrin } from "../../core/tavrin";
import { makeRunGame } from "../../game-kit/frames/run/run-game";
import { arrowTarget, isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import { makeChoices } from "../../game-kit/page/choices";
import type { KeyRow } from "../../game-kit/page/help";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { askChoice } from "../../game-kit/panels/choice-dialog";
import { captionedRow } from "../../game-kit/panels/choice-rows";
import { fieldsOf } from "../../game-kit/rules/checks";
import { about } from "./about";
import { FloodEngineFactory } from "./engine";
import { type FloodEvent, SPEED_NAMES, type Speed } from "./level";
import { result } from "./result";
import { buildLevel, DAILY_WIN, type Flood, modeOf, type RunRecord, readRun } from "./run";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

const MESSAGE_SECONDS = 1.4;
/** How long the board ignores taps after a cleared level: players are often still placing pieces. */
const SPILL_MS = 500;
/**
 * Keys of the translated labels for the speeds.
 */
const SPEED_KEY = { calm: "flCalm", normal: "flNormal", brisk: "flBrisk" } as const;

const engine = FloodEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { achievements, audio, feedback } = Tavrin;
const view = makeView(t, {
  lockTime: engine.REPLACE_T,
  onPress(cell) {
    usesKeys = false;
    tapBoard(cell);
  },
  // Outside play the button acts like a tap beside the board: it can start, resume or go on to the
  // next level, but can't place a piece.
  onButton: () => (mode() === "play" ? openTap() : tap(-1)),
});
/** Choices for the next run. */
const choices = makeChoices<{ speed: Speed }>(ctx, {
  speed: { allowed: SPEED_NAMES, fallback: "normal" },
});
let cursor = 0;
let usesKeys = false; // whether to show the cursor
let message = { text: "", seconds: 0 }; // shown over the board, with the time left
/**
 * Minus infinity makes the time since then infinite, so the first tap is never ignored.
 */
let spiltAt = Number.NEGATIVE_INFINITY; // when the last cleared level ended, in ms

const keys: KeyRow[] = [
  ["← ↑ → ↓", t("moveCursor")],
  ["Space / Enter", t("kPlace")],
  ["F", t("kHurry")],
];
// A daily run offers no new run, so its key is left out of the help as well.
if (day === null) keys.push(["N", t("newRun")]);

const run = makeRunGame<Flood>(page, {
  DT: engine.DT,
  create() {
    // The daily run is always at normal speed, whatever speed was last chosen.
    const run: RunRecord = {
      daily: day,
      speed: day === null ? choices.last().speed : "normal",
      cleared: 0,
      bestFill: 0,
    };
    return { run, level: buildLevel(engine, run, 1, 0) };
  },
  // Events are answered after each step, so sounds and the end of a level aren't left until the
  // next move.
  step({ level }, seconds) {
    engine.step(level, seconds);
    answerEvents();
  },
  // A level that ended with its goal met is only a pause between levels, not the end of the run.
  isOver: ({ level }) => level.over && !level.passed,
  snapshot: ({ state: { run, level } }) => ({
    run,
    S: engine.snapshot(level),
    between: level.over,
  }),
  dayOf: ({ run }) => fieldsOf(run)?.daily,
  restore: (saved) => readRun(engine, saved, day),
  result: (run) => result(page, run),
  shouldWaitAfter: (cause) => cause !== "dialog",
  // A run with no cleared level and no placed piece can be dropped without loss.
  atStake: ({ run, level }) => run.cleared > 0 || level.placed > 0,
});

const mode = () => modeOf(run.state().level, run.isWaiting());

function draw(): void {
  view.draw(run.state(), mode(), usesKeys ? cursor : -1, message.seconds > 0 ? message.text : "");
}

function say(text: string): void {
  message = { text, seconds: MESSAGE_SECONDS };
}

/**
 * Runs for a reset as well as for each next level, so a message from the old board can't stay over
 * the new one.
 */
function beginLevel({ level }: Flood): void {
  cursor = level.src;
  message.seconds = 0;
  run.save();
}

function nextLevel(flood: Flood): void {
  // The score goes along to the new level, since it counts for the whole run.
  flood.level = buildLevel(engine, flood.run, flood.level.level + 1, flood.level.score);
  beginLevel(flood);
}

function endLevel({ run: record, level }: Flood): void {
  // Before the check below, so that a failed level can also set the best fill.
  record.bestFill = Math.max(record.bestFill, level.filled);
  if (level.filled >= 25) achievements.unlock("fl-long");
  if (!level.passed) {
    feedback("bad");
    return;
  }
  // Starts the pause in which `tapBoard` ignores taps, so that a late placement doesn't skip to
  // the next level.
  spiltAt = performance.now();
  // Levels are played in order from 1, so the number of this one is also the count of those
  // cleared.
  record.cleared = level.level;
  if (record.cleared >= 5) achievements.unlock("fl-five");
  if (day !== null && record.cleared >= DAILY_WIN) achievements.unlock("fl-daily");
  audio.sfx("win");
  run.hold();
}

function answer(event: FloodEvent): void {
  // Events without a branch, such as "place", get no answer here: `lay` plays that sound itself.
  // Fills are silent once the tap has been opened.
  if (event.t === "count") audio.sfx("tick");
  else if (event.t === "go") audio.sfx("select");
  else if (event.t === "fill" && !run.state().level.hurry) audio.sfx("tap");
  else if (event.t === "replace") view.animate(event.i, "swap");
  else if (event.t === "over") endLevel(run.state());
  else if (event.t === "goal") {
    feedback("good");
    say(t("flGoalHit"));
  } else if (event.t === "cross") {
    audio.sfx("coin");
    say(t("flCrossBonus"));
    achievements.unlock("fl-cross");
  }
}

/**
 * Draining empties the list, so no event is answered twice.
 */
const answerEvents = () => engine.drain(run.state().level).forEach(answer);

function lay({ level }: Flood, cell: number): void {
  cursor = cell;
  const placing = engine.place(level, cell);
  if (placing === "placed") audio.sfx("place");
  else if (placing === "replaced") {
    audio.sfx("dig");
    Tavrin.haptic("tap");
  } else {
    // Covers each refusal: a rock, the source, a wet piece or the lock after a swap.
    audio.sfx("error");
    view.animate(cell, "refuse");
  }
  answerEvents();
  run.save();
}

/** Handles a tap on a cell, or elsewhere with -1. Taps that start or resume a level place nothing. */
function tap(cell: number): void {
  // Checked first, because the cleared level is over and can take no more pieces. The tap that
  // leads on is used up by that.
  if (mode() === "between") nextLevel(run.state());
  else if (!run.go() && mode() === "play" && cell >= 0) lay(run.state(), cell);
  draw();
}

function tapBoard(cell: number): void {
  // Keys that press the cursor's cell come through here too, so they obey the same pause of 500
  // ms.
  if (performance.now() - spiltAt >= SPILL_MS) tap(cell);
}

function openTap(): void {
  const { level } = run.state();
  if (level.over) return;
  // Opening the tap also starts a waiting run, so F works as the first key of a level.
  run.go();
  // Without a change there is nothing to hear or draw, for example when the tap is already open.
  if (!engine.hurry(level)) return;
  audio.sfx("pop");
  answerEvents();
  draw();
}

function askNew(): void {
  if (!run.isSheetPending()) run.askNew();
}

function askSpeed(): void {
  const options = SPEED_NAMES.map((value) => ({ value, label: t(SPEED_KEY[value]) }));
  askChoice<{ speed: Speed }>({
    title: t("settings"),
    choice: choices.last(),
    rows: (choice) => captionedRow(t("flSpeed"), choice, "speed", options),
    atStake: run.atStake(),
    onStart(choice) {
      // The run may have ended while this dialog was open. The choice is then dropped, not kept.
      if (run.isSheetPending()) return;
      // Kept before the new run starts, because `create` reads the speed from the last choice.
      choices.keep(choice);
      run.newRun();
    },
  });
}

/**
 * Returns whether the key was used. In a daily run, N falls through and counts as unused.
 */
function useKey(event: KeyboardEvent): boolean {
  if (isArrow(event)) {
    usesKeys = true;
    cursor = arrowTarget(event, cursor, engine.COLS);
    draw();
    view.focus();
  } else if (isPress(event)) {
    // The cursor appears with the first key and goes again when the board is pressed by pointer.
    usesKeys = true;
    tapBoard(cursor);
  } else if (Tavrin.keyIs(event, "f")) openTap();
  else if (day === null && Tavrin.keyIs(event, "n")) askNew();
  else return false;
  return true;
}

run.start({
  view: view.root,
  tutorial: tutorialPages(t, [1, 2, 3], tutorial),
  help: () => ({ rules: t("rules"), keys }),
  buttons: (newRun) => [
    day === null && { icon: "gear", label: t("settings"), onClick: askSpeed },
    day === null && { ...newRun, onClick: askNew },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  reset: beginLevel,
  show: draw,
  draw,
  // Counts the message down, and returns true while it still has time left. At 60 frames per
  // second, 1.4 seconds last about 84 frames.
  animate(_, { dt }) {
    message.seconds -= dt;
    return message.seconds > 0;
  },
});
