/*
 * Connects the engine, the view, the controls and the settings to the shared run frame, which
 * decides when to step, draw, save and finish. Each step first lets the view copy the old
 * positions, then moves the arena and collects its events, which are turned into sounds once per
 * frame. The day decides the mode: without one the level comes from the settings and the seed is
 * drawn, with one both are fixed. The callbacks refer to each other's constants, so the run is
 * started only at the end, when all of them exist.
 */
import { Tavrin } from "../../core/tavrin";
import { makeRunGame } from "../../game-kit/frames/run/run-game";
import { beatsBest } from "../../game-kit/frames/run/run-record";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { choiceBadge, dailyBadge, middleRow } from "../../game-kit/panels/elements";
import { levelPref, makePrefRows } from "../../game-kit/panels/pref-rows";
import { settingsButton } from "../../game-kit/panels/settings";
import { drawSeed } from "../../game-kit/rules/draws";
import type { Level } from "../../game-kit/rules/levels";
import { about } from "./about";
import type { Arena, ArenaEvent } from "./arena";
import { makeControls } from "./controls";
import { WrigglersEngineFactory } from "./engine";
import { bestText, recordResult } from "./result";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeArenaView } from "./view";

const SAVED_FROM = 60; // steps; shorter runs aren't saved
const EAT_SOUND_GAP_MS = 140;

const engine = WrigglersEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { el, num } = Tavrin;

const prefs = makePrefRows<{ level: Level }>(ctx, {
  level: {
    ...levelPref(t("difficulty")),
    // Choosing the current level again keeps the run. With a day, runLevel stays at medium, so a
    // changed setting doesn't end that run either.
    onChange() {
      if (runLevel() !== run.state().level) run.newRun();
    },
  },
});
const runLevel = (): Level => (day === null ? prefs.last().level : "medium");

/**
 * The arrow function delays the access to run, which is declared further down; reading it here
 * directly would throw.
 */
const view = makeArenaView(t("arena"), () => run.redraw());
const controls = makeControls(view.board, t("boost"), () => run.go());
const levelButton = choiceBadge("", showSettings);
const gear = settingsButton(showSettings);
const top = day === null ? middleRow(levelButton, gear) : middleRow(dailyBadge(t("dailyWg"), day));
top.classList.add("wg-top");

/**
 * A frame can contain several steps, and the set reduces repeated events to one, so that two kills
 * in a frame sound once.
 */
const heard = new Set<ArenaEvent>(); // events in this frame
const awarded = new Set<string>();
let eatSoundAt = 0;
let share = 1; // how much of a step has passed since the last one
let best: string | false = false;

const run = makeRunGame<Arena>(page, {
  DT: engine.DT,
  // A daily run takes its seed from the game's id and the day, so a further try on that day asks
  // for the same seed.
  create: () =>
    engine.newGame(day === null ? drawSeed() : Tavrin.daily(about.id, day).seed, runLevel()),
  step,
  isOver: (S) => S.over,
  // When the page was hidden, only a run that has already begun has to wait; a resumed one waits
  // in any case.
  shouldWaitAfter: (cause, S) => cause === "resume" || (cause === "hiding" && S.t > 0),
  atStake: (S) => beatsBest(page, S.level, engine.score(S)),
  snapshot: ({ state }) => state.t >= SAVED_FROM && { s: engine.snapshot(state) },
  restore(saved) {
    // A saved run of another level is dropped, since it would contradict the setting. If nothing
    // could be restored, the comparison fails too and the result is also null.
    const S = engine.restore(saved.s);
    return S?.level === runLevel() ? S : null;
  },
  result: (run) => recordResult(page, run),
});

/**
 * Used by the frame during play and by animate after the crash, so both ways remember positions
 * and collect events alike.
 */
function step(S: Arena): void {
  view.remember(S);
  for (const event of engine.step(S, controls.input())) heard.add(event);
  if (S.peak >= 200) award("wg-200");
  if (S.kills >= 5) award("wg-five");
}

/** Unlocking reads the storage, which is too slow to do in every step. */
function award(id: string): void {
  if (!awarded.has(id)) Tavrin.achievements.unlock(id);
  awarded.add(id);
}

function playSounds(): void {
  // Meals that follow within 140 ms stay silent and aren't made up for later, because the set is
  // emptied in any case.
  if (heard.has("eat") && performance.now() - eatSoundAt > EAT_SOUND_GAP_MS) {
    eatSoundAt = performance.now();
    Tavrin.audio.sfx("tap");
  }
  if (heard.has("kill")) Tavrin.feedback("good");
  if (heard.has("die")) Tavrin.feedback("bad");
  heard.clear();
}

function showSettings(): void {
  Tavrin.ui.modal({
    title: t("settings"),
    body: [
      el("div", { class: "tv-list" }, prefs.rows()),
      el("p", { class: "tv-dim wg-note", text: t("levelNote") }),
    ],
    actions: [{ label: t("done"), kind: "primary" }],
  });
}

run.start({
  view: el("div", { class: "tv-run wg-wrap" }, [top, view.board.box]),
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← → / A D", t("kSteer")],
      ["Space / ↑ / W", t("kBoost")],
      ["R", t("newRun")],
    ],
  }),
  restartKey: "r",
  reset: view.reset,
  show({ state }) {
    levelButton.textContent = t(state.level);
    // Kept as text, so that draw doesn't have to look up the record in every frame.
    best = bestText(page, state);
  },
  animate(S, { steps, ahead, isHeld }) {
    // the bots continue after the player's crash
    for (let i = 0; run.isEnded() && i < steps; i++) step(S);
    // Half a step ahead gives 0.5, which draws bodies midway between their last two positions.
    // While the run is held, 1 shows them exactly where they are.
    share = isHeld ? 1 : ahead / engine.DT;
    playSounds();
    return true;
  },
  draw: (S) =>
    view.draw(S, share, {
      length: t("lenN", { n: num(S.over ? engine.score(S) : Math.floor(S.snakes[0].len)) }),
      best,
      stick: controls.stick(),
      veil: run.isWaiting() && t("tapGo"),
    }),
  release: controls.release,
});
