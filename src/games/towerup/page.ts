/*
 * Runs the tower game on its page by joining the engine's rules, the effects and the canvas view
 * to the shared run frame. Taps and keys both end up in `drop`, which changes the tower inside
 * `run.act` and then passes the outcome to the effects, the sound and the achievements. The view
 * holds on to the same `effects.now` object that the effects change in place, so that object must
 * not be replaced. On a daily page the mode is always normal, and a result counts as won from 25
 * floors.
 */
import { Tavrin } from "../../core/tavrin";
import { makeRunGame, type Run, type RunResult } from "../../game-kit/frames/run/run-game";
import { beatsBest, bestBadge, recordRun } from "../../game-kit/frames/run/run-record";
import { makeRunScreen, takePress } from "../../game-kit/frames/run/run-screen";
import { isPress } from "../../game-kit/input/press-key";
import { openPage } from "../../game-kit/page/page";
import { makeDayBest, type Pay, shareText } from "../../game-kit/page/results";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { makePrefRows } from "../../game-kit/panels/pref-rows";
import { openSettings, settingsButton } from "../../game-kit/panels/settings";
import { about } from "./about";
import { makeEffects } from "./effects";
import { type Drop, type Mode, type Tower, TowerUpEngineFactory } from "./engine";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeTowerView } from "./view";

const DAILY_WIN = 25; // floors
const BOUNCE_MS = 120; // a tap this soon after a drop is ignored, as a bouncing finger taps twice
const NOTES = ["simon0", "simon1", "simon2", "simon3"] as const; // for perfect drops in a row

const engine = TowerUpEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { num, achievements } = Tavrin;
const { height } = engine;

const modeNames = { normal: t("mNormal"), hard: t("hard") };
const prefs = makePrefRows<{ mode: Mode }>(ctx, {
  mode: {
    label: t("difficulty"),
    options: (["normal", "hard"] as const).map((value) => ({ value, label: modeNames[value] })),
    fallback: "normal",
    // `run` is declared further down, so this must not be called before that line has run. On a
    // daily page `runMode` stays normal whatever is chosen, and the current run goes on.
    onChange() {
      if (run.state().mode !== runMode()) run.newRun();
    },
  },
});
const runMode = (): Mode => (day === null ? prefs.last().mode : "normal");
const dayBest = makeDayBest(ctx.store, day, "h");

const effects = makeEffects(engine);
const view = makeTowerView(engine, effects.now, { label: t("scene"), perfect: t("perfect") }, () =>
  run.redraw(),
);
const screen = makeRunScreen("tw", view.board.box);
/**
 * False on a page without a day; `show` picks its set of badges by this.
 */
const dayBadge = day !== null && dailyBadge(t("dailyTw"), day);
const gear = settingsButton(() => openSettings(prefs.rows(), t("modeNote")));

let spawnAt = 0; // when the sliding block appeared, or moved on after a pause

const run = makeRunGame<Tower>(page, {
  cap: 0.05,
  create: (random) => engine.newGame(random, runMode()),
  step: engine.advance,
  isOver: (tower) => tower.over,
  shouldWaitAfter: (cause, tower) => cause !== "dialog" && height(tower) > 0,
  atStake: (tower) => beatsBest(page, tower.mode, height(tower)),
  // A tower without floors is not stored, and `engine.restore` would refuse it anyway, as it wants
  // at least two blocks, the plinth included.
  snapshot: ({ state, seed }) => height(state) > 0 && { s: engine.snapshot(state), seed },
  restore(saved, random) {
    // A tower saved in hard mode is given up when the setting now says normal, and the other way
    // round. A refused one has no mode and also ends as null.
    const tower = engine.restore(saved.s, random);
    return tower?.mode === runMode() ? tower : null;
  },
  result,
});

ctx.main.toggleAttribute("data-once", true); // a second tap would also drop the next block
screen.root.addEventListener("pointerdown", (event) => takePress(event) && drop());

function show({ state }: Run<Tower>, isWaiting: boolean): void {
  const today = dayBest.get() > 0 && t("bestToday", { n: num(dayBest.get()) });
  screen.showBadges(
    dayBadge
      ? [dayBadge, t("dailyGoal", { n: num(DAILY_WIN) }), today]
      : [modeNames[state.mode], bestBadge(page, state.mode), gear],
  );
  const hint = (floors: number) => `${t("tapDrop")} ${t("heightN", { n: num(floors) })}`;
  const said = state.over ? t("missed") : hint(height(state));
  screen.say(isWaiting ? t("tapGo") : said, hint(100));
}

function drop(): void {
  // A press that sets the run going restarts the bounce time, so the next line returns and that
  // press drops nothing.
  if (run.go()) spawnAt = performance.now();
  if (performance.now() - spawnAt < BOUNCE_MS) return;
  run.act((tower) => {
    // Floor and axis must be read before the drop, since a block that lands raises the height and
    // puts the next slider, on the other axis, in `tower.cur`.
    const floor = height(tower) + 1;
    const { axis } = tower.cur;
    const dropped = engine.drop(tower);
    if (!dropped) return;
    spawnAt = performance.now();
    effects.onDrop(tower, dropped, floor, axis);
    sound(dropped);
    if (dropped.streak >= 10) achievements.unlock("tw-perfect");
    // The new floor is already counted here, so the 30th one unlocks this at once.
    if (height(tower) >= 30) achievements.unlock("tw-30");
    run.show();
  });
}

/**
 * The first four perfect drops in a row play one note each, and from the fifth on there is a
 * general sound, so the index stays within `NOTES`. It can't go below 0 either, as a perfect drop
 * has a streak of at least 1.
 */
function sound({ kind, streak }: Drop): void {
  if (kind !== "perfect") Tavrin.feedback(kind === "cut" ? "place" : "bad");
  else if (streak > NOTES.length) Tavrin.feedback("good");
  else {
    Tavrin.audio.sfx(NOTES[streak - 1]);
    Tavrin.haptic("success");
  }
}

/**
 * For example, 25 floors in normal mode pay 1 + 4 = 5 coins and 54 points, which hard mode turns
 * into 6 and 68. The hard limits apply after the factor: 30 coins would become 38 and are held at
 * 36.
 */
function payOf(mode: Mode, floors: number): Pay {
  const coins = Math.min(30, 1 + Math.floor(floors / 6));
  const points = Math.min(120, 4 + 2 * floors);
  if (mode === "normal") return { coins, points };
  return {
    coins: Math.min(36, Math.round(1.25 * coins)),
    points: Math.min(140, Math.round(1.25 * points)),
  };
}

function result({ state, tries }: Run<Tower>): RunResult {
  const floors = height(state);
  // Null outside a daily, where there is no goal to reach; the title is then the same as for a
  // daily that fell short.
  const won = day === null ? null : floors >= DAILY_WIN;
  if (won) achievements.unlock("tw-daily");
  const { line, note, ...pay } = recordRun(page, {
    pay: payOf(state.mode, floors),
    tries,
    daily: { label: t("heightN", { n: num(floors) }), win: won },
    best: [state.mode, floors],
  });
  // A note about the day's best takes the place of the one from `recordRun`.
  return {
    ...pay,
    after: [900, 250],
    won,
    title: won ? t("heightN", { n: num(floors) }) : t("missed"),
    note: dayBest.record(floors) ? t("bestToday", { n: num(floors) }) : note,
    lines: [
      { label: t("heightL"), value: num(floors) },
      { label: t("perfectsL"), value: num(state.perfects) },
      line,
    ],
    shareText: shareText(about.name.fa, day, `ارتفاع ${floors}`),
    paint: view.paint(state),
  };
}

run.start({
  view: screen.root,
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: [t("rules"), t("dailyRule", { n: num(DAILY_WIN) })],
    keys: [
      ["Space / Enter / ↓", t("kDrop")],
      ["R", t("newRun")],
    ],
  }),
  restartKey: "r",
  // Returns true even if `drop` ignored the press as a bounce, so the key counts as used either
  // way.
  useKey(event) {
    if (!isPress(event) && event.key !== "ArrowDown") return false;
    drop();
    return true;
  },
  // after a click on a button in the bar, Space must drop the block and not press that button again
  keyOptions: { takesPress: ({ key }) => key === " " },
  // Puts the camera and the sky straight at the tower's height, which matters for a resumed tower,
  // and starts the bounce time, so a tap within 120 ms of a new tower drops nothing.
  reset(tower) {
    effects.reset(tower);
    spawnAt = performance.now();
  },
  show,
  // the last block keeps falling behind the result sheet, and then the animation stops
  animate: (tower, { dt, isHeld }) => (tower.over || !isHeld) && effects.animate(tower, dt),
  draw: view.draw,
});
