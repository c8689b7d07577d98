/*
 * Builds the muncher's page and joins the engine to the screen, the controls and the shared run
 * frame. Swipes, pad arrows and direction keys all end in `turn`, which hands the wanted direction
 * to the engine. The events that a step leaves behind are drained and passed to `answer` for
 * sounds, messages and saves, and then the badges are refreshed. Once a run has ended, `result`
 * turns its state into pay, records and the share card. Several callbacks name parts that are
 * declared further down, so `run.start` comes last, when all of them exist.
 */
import { Tavrin } from "../../core/tavrin";
import type { Direction } from "../../core/ui/controls";
import { makeRunGame, type Run, type RunResult } from "../../game-kit/frames/run/run-game";
import { bestBadge, recordRun } from "../../game-kit/frames/run/run-record";
import { makeRunScreen, takePress } from "../../game-kit/frames/run/run-screen";
import { DIRECTION_KEYS, keyDirection } from "../../game-kit/input/directions";
import { readSwipes } from "../../game-kit/input/swipe";
import { openPage } from "../../game-kit/page/page";
import { shareText } from "../../game-kit/page/results";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { drawSeed } from "../../game-kit/rules/draws";
import { about } from "./about";
import { MuncherEngineFactory } from "./engine";
import { makePad } from "./pad";
import type { MuncherEvent, MuncherRun } from "./run";
import { makeSettings } from "./settings";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeMazeView } from "./view";

const SEED_SOUND_GAP_MS = 90;

const engine = MuncherEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { t, day } = page;
const { el, num, audio, achievements } = Tavrin;
const { STAGES } = engine;

/**
 * These callbacks name `run`, a const declared below, so they must not be called while the
 * settings are being built. `makeSettings` calls them only from its dialog.
 */
const settings = makeSettings(page, {
  isGoing: () => !run.isEnded(),
  onControl: () => run.show(),
  onStart: () => run.newRun(),
});
const view = makeMazeView(engine, { label: t("scene"), ready: t("ready") }, () => run.redraw());
const pad = makePad(
  { up: t("mvUp"), left: t("mvLeft"), right: t("mvRight"), down: t("mvDown") },
  turn,
);
const screen = makeRunScreen("mu", view.board.box, pad.root);
/**
 * On a daily the badge is fixed. Otherwise it starts empty and `reset` fills in the level, which
 * can differ from one run to the next.
 */
const firstBadge =
  day === null ? el("span", { class: "tv-badge tv-badge--accent" }) : dailyBadge(t("dailyMu"), day);

let seedSoundAt = 0;

const run = makeRunGame<MuncherRun>(page, {
  DT: engine.DT,
  // The level is read when a run is created, so changing it in the settings leaves the current run
  // alone.
  create: (random) => engine.newGame(drawSeed(random), settings.level()),
  step(S) {
    engine.step(S);
    // Most of the page's text changes only with an event, so a step without one skips the refresh.
    // With 60 steps to a second, this saves a lot of work.
    if (S.ev.length === 0) return;
    engine.drain(S).forEach(answer);
    run.show();
  },
  isOver: (S) => S.over,
  // In the first maze with all its food in place, nothing is lost by starting again. One eaten
  // seed makes `left` smaller than `M.seeds`, and from the second maze on `stage` alone is enough.
  atStake: (S) => S.stage > 0 || S.left < S.M.seeds,
  // neither a maze without food nor a run without lives could be resumed
  isDecided: (S) => S.clear > 0 || S.lives <= 0,
  snapshot: ({ state }) => ({ s: engine.snapshot(state) }),
  restore(saved) {
    const S = engine.restore(saved.s);
    // A saved run of another level is dropped, and so is one that the engine can't restore:
    // `S?.level` is then undefined and matches no level.
    return S?.level === settings.level() ? S : null;
  },
  result,
});

const swipes = readSwipes({
  area: screen.root,
  distance: 18,
  acts: "again",
  onDown: (event) => takePress(event) && !run.go(),
  onSwipe: turn,
});

function turn(direction: Direction): void {
  run.go();
  // The arrow is marked inside the callback, so the pad shows only directions that were really
  // handed to the engine.
  run.act((S) => {
    engine.setWant(S, direction);
    pad.mark(direction);
  });
}

/**
 * Turns one engine event into sound, vibration, words or a save. `over` has no case here, because
 * the end of a run is read from the state by `isOver`.
 */
function answer(event: MuncherEvent): void {
  switch (event.t) {
    case "seed":
      // The gap is measured in real time, not in steps, since several steps can run in quick
      // succession. At 7.6 tiles per second, neighbouring tiles are about 132 ms apart, so at an
      // even pace each seed still ticks.
      if (performance.now() - seedSoundAt <= SEED_SOUND_GAP_MS) return;
      seedSoundAt = performance.now();
      audio.sfx("tick");
      return;
    case "berry":
      audio.sfx("pop");
      Tavrin.haptic("tap");
      return;
    case "bug":
      audio.sfx("chain");
      Tavrin.haptic("success");
      view.showPoints(num(event.pts), event);
      return;
    case "feast":
      achievements.unlock("mu-feast");
      return;
    case "die":
      Tavrin.feedback("bad");
      view.say(t("caught"), 1.2);
      // Saves at the death itself, so that the stored run is not one from before it.
      run.save();
      return;
    case "clear":
      audio.sfx("win");
      Tavrin.haptic("success");
      // `stage` counts from 0. With five mazes, the last one gives 4 + 1 < 5, which is false, and
      // the message is left to the `win` event.
      if (event.stage + 1 < STAGES) view.say(t("cleared"), 1.4);
      return;
    case "stage":
      run.save();
      return;
    case "win":
      view.say(t("allClear"), 2);
  }
}

/**
 * A daily is always medium, so one run can't unlock both `mu-hard` and `mu-daily`.
 */
function result({ state, tries }: Run<MuncherRun>): RunResult {
  const { won, score, cleared, bugs, level } = state;
  if (won) achievements.unlock("mu-clear");
  if (won && level === "hard") achievements.unlock("mu-hard");
  if (won && day !== null) achievements.unlock("mu-daily");
  // A lost run is paid by the mazes cleared: three of them give 2 + 12 = 14 coins and 8 + 54 = 62
  // points. The best score is kept separately for each level. `line` is taken out because it
  // belongs among the result's lines, while the rest is spread into the result.
  const { line, ...recorded } = recordRun(page, {
    pay: won
      ? { coins: 30, points: 120 }
      : { coins: Math.min(24, 2 + 4 * cleared), points: Math.min(100, 8 + 18 * cleared) },
    tries,
    daily: { label: t("ptsN", { n: num(score) }), win: won },
    best: [`score_${level}`, score],
  });
  return {
    ...recorded,
    after: [1100, 300],
    won,
    title: t(won ? "allClear" : "outLives"),
    lines: [
      { label: t("score"), value: num(score) },
      { label: t("mazesL"), value: Tavrin.pair([cleared, STAGES]) },
      { label: t("bugsL"), value: num(bugs) },
      line,
    ],
    shareText: shareText(about.name.fa, day, `امتیاز ${score}`),
    paint: view.paint(state),
  };
}

run.start({
  view: screen.root,
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: t("rules"),
    keys: [
      [DIRECTION_KEYS, t("kMove")],
      ["R", t("newRun")],
    ],
  }),
  buttons: (newRun) => [{ icon: "gear", label: t("settings"), onClick: settings.open }, newRun],
  restartKey: "r",
  useKey(event) {
    const direction = keyDirection(event);
    if (direction) turn(direction);
    // A direction key counts as used even if the turn changes nothing. Space counts only when
    // `run.go` reports true, and `run.go` isn't called here for other keys.
    return direction !== null || (event.key === " " && run.go());
  },
  keyOptions: { repeats: (event) => keyDirection(event) !== null },
  reset({ level }) {
    view.words.clear();
    if (day === null) firstBadge.textContent = t(level);
  },
  show({ state }, isWaiting) {
    screen.showBadges([
      firstBadge,
      t("mazeN", { n: num(state.stage + 1), m: num(STAGES) }),
      t("livesN", { n: num(Math.max(0, state.lives)) }),
      [t("ptsN", { n: num(state.score) }), t("ptsN", { n: num(88888) })],
      bestBadge(page, `score_${state.level}`),
    ]);
    // The control is read afresh on each call, so after a change in the settings `run.show` is
    // enough to swap both the hint and the pad.
    const hint = t(settings.usesPad() ? "padHint" : "muHint");
    screen.say(isWaiting ? t("tapGo") : run.isEnded() ? "" : hint, hint);
    pad.show(settings.usesPad());
  },
  animate(_, { dt }) {
    view.words.age(dt);
    return !view.words.isEmpty();
  },
  draw: view.draw,
  release: () => swipes.release(),
});
