/*
 * Runs the breakout page by joining the engine, the paddle, the canvas view and the shared run
 * frame. A step passes the paddle's position to the engine, turns the returned events into sounds
 * and effects, and shows and saves the run if a brick was hit or a ball lost. A normal run plays
 * the chosen level and a win updates the stored progress, while a daily takes its level from the
 * day's random source and leaves that progress alone. The parts refer to one another through
 * callbacks, so `run.start` comes last, when all of them exist.
 */
import { Tavrin } from "../../core/tavrin";
import { makeRunGame, type Run, type RunResult } from "../../game-kit/frames/run/run-game";
import { makeChoices } from "../../game-kit/page/choices";
import { askFirst, openPage } from "../../game-kit/page/page";
import { recordDaily, shareTextInLine } from "../../game-kit/page/results";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge, middleRow } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { isWhole } from "../../game-kit/rules/checks";
import { about } from "./about";
import { showLevels } from "./chooser";
import { BreakoutEngineFactory } from "./engine";
import type { Field, FieldEvent } from "./field";
import { makePaddle } from "./paddle";
import { readProgress } from "./progress";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeFieldView } from "./view";

const engine = BreakoutEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { el, num, audio, ui, achievements } = Tavrin;
const COUNT = engine.LEVELS.length;

const progress = () => readProgress(ctx.store.get("progress"));
/**
 * Serves both `atStake` and `snapshot`, so a field without hits or lost balls leaves nothing to
 * resume.
 */
const isBegun = (S: Field): boolean => S.hits > 0 || S.lost > 0;
const levelName = (level: number): string => t("levelN", { n: num(level + 1) });
const levelOfAll = (level: number): string => `${num(level + 1)}/${num(COUNT)}`;

/**
 * An unusable stored value becomes 0, the first level.
 */
const choices = makeChoices<{ last: number }>(ctx, {
  last: (stored) => (isWhole(stored, 0) ? stored : 0),
});
/**
 * `unlocked` is a count from 1 and levels start at 0, so with 4 unlocked a stored 9 becomes 3.
 */
let chosen = Math.min(choices.last().last, progress().unlocked - 1); // the next run's level

/**
 * `run` is declared further down, so it may only be read inside callbacks here; passing
 * `run.redraw` itself would throw.
 */
const view = makeFieldView(t("scene"), () => run.redraw());
const paddle = makePaddle(ctx.main, view.board, {
  isPaused: () => run.isWaiting(),
  go: () => run.go(),
  serve,
});
const levelBadge = el("span", { class: "tv-badge" });
ctx.main.classList.add("tv-run");
for (const key of ["level", "lives", "score"] as const) ctx.stat(key, t(key));

const run = makeRunGame<Field>(page, {
  DT: engine.DT,
  create(random) {
    if (day !== null) return engine.createGame(engine.dailyLevel(random));
    // Stored when a normal run is created, so that the next visit offers this level again.
    choices.keep({ last: chosen });
    return engine.createGame(chosen);
  },
  step(S) {
    const events = engine.step(S, paddle.input());
    events.forEach(react);
    // Steps that bring only steel or paddle events, or none, skip the stats and the save.
    if (!events.some(({ type }) => type === "brick" || type === "lost")) return;
    run.show();
    run.save();
  },
  isOver: (S) => S.state !== "play",
  // Only a ball in flight needs a wait, since an attached one stays until `serve` launches it.
  shouldWaitAfter: (_, S) => !S.attached,
  atStake: isBegun,
  snapshot: ({ state }) => isBegun(state) && { s: engine.serialize(state) },
  restore(saved, random) {
    const S = engine.restore(saved.s);
    // A saved daily must have the level that this day's random source gives. If nothing could be
    // restored, `S?.level` matches no level and the result is null too.
    return day === null || S?.level === engine.dailyLevel(random) ? S : null;
  },
  result,
});

function begin(level: number): void {
  // Must be set before the new run, because `create` reads it.
  chosen = level;
  run.newRun();
}

function chooseLevel(): void {
  showLevels(t, progress(), run.state().level, (level) =>
    askFirst(run.atStake(), t("newRun"), () => begin(level)),
  );
}

function serve(): void {
  run.act((S) => {
    if (engine.launch(S)) Tavrin.feedback("tap");
  });
}

function useKey(event: KeyboardEvent): boolean {
  if (run.isEnded()) return false;
  if ([" ", "Enter", "ArrowUp"].includes(event.key)) {
    // The same keys end a pause or serve, never both with one press.
    if (!run.go()) serve();
  } else if (Tavrin.keyIs(event, "p")) {
    // With the ball attached there is nothing to pause, but the key still counts as used.
    if (!run.go() && !run.state().attached) run.hold();
  } else if (Tavrin.keyIs(event, "l") && day === null) chooseLevel();
  else return false;
  return true;
}

function react(event: FieldEvent): void {
  switch (event.type) {
    case "brick":
      audio.sfx(event.destroyed ? "pop" : "hit");
      if (event.destroyed && !ui.reduceMotion()) view.shatter(event);
      return;
    case "steel":
      audio.sfx("tick");
      return;
    case "paddle":
      audio.sfx("tap");
      if (!ui.reduceMotion()) view.squash();
      return;
    case "lost":
      Tavrin.feedback("bad");
      ui.shake(view.board.canvas);
  }
}

function recordWin({ level, score, lost }: Field, stars: number): void {
  if (day === null) ctx.store.set("progress", engine.recordClear(progress(), level, stars, score));
  achievements.unlock("bo-first");
  if (lost === 0) achievements.unlock("bo-flawless");
  // `progress()` reads the store afresh, so this has to follow the `set` above to notice that the
  // last level was just cleared.
  if (progress().complete) achievements.unlock("bo-all");
  Tavrin.stats.best(about.id, `score${level}`, score, false);
}

function result({ state }: Run<Field>): RunResult {
  const { level, score, lives } = state;
  const won = state.state === "won";
  const stars = engine.stars(state);
  const isProgress = won && day === null;
  const hasNext = isProgress && level + 1 < COUNT;
  // Winning level index 4 with 3 stars pays 3 + 2 + 3 = 8 coins and 15 + 12 + 15 = 42 points.
  const pay = won
    ? { coins: 3 + Math.round(level / 2) + stars, points: 15 + 3 * level + 5 * stars }
    : { coins: 1, points: 4 };
  const paid = recordDaily(about.id, day, pay, {
    label: facts(levelName(level), num(score)),
    win: won,
  });
  if (won) recordWin(state, stars);
  const shared = `مرحله‌ی ${num(level + 1)} · ${won ? "تمام شد" : "نیمه‌کاره"} · امتیاز ${num(score)}`;
  return {
    ...paid,
    won,
    title: t(isProgress && !hasNext ? "allClear" : won ? "levelClear" : "outOfBalls"),
    stars: won ? stars : null,
    privateNote: hasNext ? t("nextUp", { n: num(level + 2) }) : null,
    lines: [
      { label: t("level"), value: levelOfAll(level) },
      { label: t("score"), value: num(score) },
      { label: t("ballsLeft"), value: num(lives) },
    ],
    shareText: shareTextInLine(about.name.fa, day, shared),
    paint: view.paint(state),
    againLabel: t(hasNext ? "nextLevel" : "again"),
    // Only a normal win before the last level moves on; otherwise the same level is passed, and in
    // a daily `create` ignores it.
    onRetry: () => begin(hasNext ? level + 1 : level),
  };
}

run.start({
  view: el("div", { class: "bo-wrap" }, [
    day !== null && middleRow(dailyBadge(t("dailyBreakout"), day), levelBadge),
    el("div", { class: "tv-fit" }, view.board.box),
  ]),
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: [t("tutText1"), t("tutText3")].map((text) => el("p", { class: "tv-dim", text })),
    keys: [
      ["← →", t("movePaddle")],
      ["Space / ↑", t("launchKey")],
      ["P", t("pause")],
      ["L", t("chooseLevel")],
    ],
  }),
  buttons: () => [day === null && { icon: "grid", label: t("chooseLevel"), onClick: chooseLevel }],
  useKey,
  reset(S) {
    view.clear();
    paddle.centre();
    levelBadge.textContent = levelName(S.level);
  },
  show({ state }) {
    ctx.setStat("level", levelOfAll(state.level));
    ctx.setStat("lives", state.lives);
    ctx.setStat("score", state.score);
  },
  animate: view.isMoving,
  isStill: view.isStill,
  // The resume hint comes first, as a tap during a wait resumes and doesn't launch.
  draw: (S) => view.draw(S, run.isWaiting() ? t("tapResume") : S.attached ? t("tapLaunch") : null),
  release: paddle.release,
});
