/*
 * Connects the engine to input, sound, messages and rewards. Swipes, taps and keys end in
 * `askHop`, which hops at once or keeps the direction in `queued` until `step` can use it. Either
 * way the engine's events are drained by `answerEvents`, which plays the feedback, refreshes the
 * badges and saves. When the run is over, `result` records it and pays out.
 */
import { Tavrin } from "../../core/tavrin";
import type { Direction } from "../../core/ui/controls";
import { makeRunGame, type Run, type RunResult } from "../../game-kit/frames/run/run-game";
import { beatsBest, bestBadge, recordRun } from "../../game-kit/frames/run/run-record";
import { makeRunScreen, takePress } from "../../game-kit/frames/run/run-screen";
import { DIRECTION_KEYS, keyDirection } from "../../game-kit/input/directions";
import { readSwipes } from "../../game-kit/input/swipe";
import { openPage } from "../../game-kit/page/page";
import { shareText } from "../../game-kit/page/results";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { about } from "./about";
import { type Crossing, CrossingEngineFactory, type CrossingEvent } from "./engine";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeCrossingView } from "./view";

/**
 * Text keys by cause of a lost life; a new `Cause` needs an entry here.
 */
const MISHAPS = { car: "bump", water: "splash", swept: "swept", time: "timeUp" } as const;

const engine = CrossingEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { t, day } = page;
const { num, achievements } = Tavrin;

/**
 * The callback uses `run`, which is declared further down, so it must not be called before that
 * declaration has run.
 */
const view = makeCrossingView(engine, t("scene"), () => run.redraw());
const screen = makeRunScreen("cx", view.board.box);
const dayBadge = day !== null && dailyBadge(t("dailyCx"), day);

/**
 * Holds one direction: a later request replaces an earlier one.
 */
let queued: Direction | null = null; // requested during a hop, for right after it

const run = makeRunGame<Crossing>(page, {
  DT: engine.DT,
  create: engine.newGame,
  step(S) {
    engine.step(S);
    // `hop` answers the events itself, including those of this step. If the step cost a life,
    // `canHop` is false and the other branch answers them.
    if (queued && engine.canHop(S)) hop(S, queued);
    else answerEvents(S);
  },
  isOver: (S) => S.over,
  atStake: (S) => beatsBest(page, "score", S.score),
  // With no lives left the outcome is settled, though `over` only becomes true when the pause of
  // 54 ticks ends.
  isDecided: (S) => S.lives <= 0 && S.dying > 0,
  snapshot: ({ state, seed }) => ({ s: engine.snapshot(state), seed }),
  restore: (saved) => engine.restore(saved.s),
  result,
});

const swipes = readSwipes({
  area: screen.root,
  distance: 22,
  acts: "once",
  onDown: (event) => takePress(event) && !run.go(),
  onSwipe: askHop,
  onTap: () => askHop("up"),
});

function askHop(direction: Direction): void {
  run.act((S) => {
    if (engine.canHop(S)) hop(S, direction);
    else if (S.dying <= 0) queued = direction;
  });
}

/** Turns the hedgehog in that direction, even if it can't hop there. */
function hop(S: Crossing, direction: Direction): void {
  // Cleared before hopping: a refused hop, say against the board's edge, would otherwise be tried
  // again on every step.
  queued = null;
  view.face(direction);
  engine.hop(S, direction);
  answerEvents(S);
}

function answerEvents(S: Crossing): void {
  // Most steps produce no events, and this spares them the refresh below.
  if (S.ev.length === 0) return;
  const events = engine.drain(S);
  events.forEach(answer);
  run.show();
  // Saves once for the whole batch, after all answers. Filling a level's last burrow gives "home"
  // and "level" together, and the saved state is already in the next level.
  if (events.some((event) => event.t === "home" || event.t === "die")) run.save();
}

function answer(event: CrossingEvent): void {
  if (event.t === "hop") Tavrin.audio.sfx("tap");
  if (event.t === "home") {
    Tavrin.feedback("good");
    view.lightBurrow(event.b);
    view.say(t("inBurrow"));
    view.face("up");
  }
  if (event.t === "level" && event.clean) achievements.unlock("cx-clean");
  // `event.lv` is the level just finished, so the message names the one after it; the last level
  // has none.
  if (event.t === "level" && event.lv < engine.LEVELS) {
    Tavrin.audio.sfx("win");
    view.say(t("levelN", { n: num(event.lv + 1) }), 1.4);
  }
  if (event.t === "die") {
    Tavrin.feedback("bad");
    view.say(t(MISHAPS[event.cause]));
    // Otherwise a direction queued before the accident would be hopped as soon as the next life
    // begins.
    queued = null;
  }
}

/**
 * A lost run pays by burrows: 7 of them give 8 coins and 4 + 28 = 32 points. It can have 24 at
 * most, which gives 24 coins and 100 points, less than a win.
 */
function result({ state, tries }: Run<Crossing>): RunResult {
  const { won, score, homes, lv } = state;
  if (won) achievements.unlock("cx-home");
  if (won && day !== null) achievements.unlock("cx-daily");
  const { line, ...recorded } = recordRun(page, {
    pay: won
      ? { coins: 30, points: 120 }
      : { coins: Math.min(24, 1 + homes), points: Math.min(100, 4 + 4 * homes) },
    tries,
    daily: { label: t("ptsN", { n: num(score) }), win: won },
    best: ["score", score],
  });
  return {
    ...recorded,
    after: [1100, 300],
    won,
    title: t(won ? "allHome" : "outLives"),
    lines: [
      { label: t("score"), value: num(score) },
      { label: t("lvL"), value: num(lv) },
      { label: t("homesL"), value: num(homes) },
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
      [DIRECTION_KEYS, t("kHop")],
      ["Space", t("kFwd")],
      ["R", t("newRun")],
    ],
  }),
  restartKey: "r",
  useKey(event) {
    const direction = event.key === " " ? "up" : keyDirection(event);
    // If `run.go()` returns true, the key doesn't also cause a hop. It still counts as used, since
    // the return value depends on the direction alone.
    if (direction && !run.go()) askHop(direction);
    return direction !== null;
  },
  reset() {
    queued = null;
    view.reset();
  },
  show({ state }, isWaiting) {
    screen.showBadges([
      dayBadge,
      t("levelN", { n: num(state.lv) }),
      t("livesN", { n: num(Math.max(0, state.lives)) }),
      [t("ptsN", { n: num(state.score) }), t("ptsN", { n: num(8888) })],
      bestBadge(page, "score"),
    ]);
    const hint = run.isEnded() ? "" : t("hint");
    screen.say(isWaiting ? t("tapGo") : hint, t("hint"));
  },
  animate: (_, { dt }) => view.age(dt),
  draw: view.draw,
  release: () => swipes.release(),
});
