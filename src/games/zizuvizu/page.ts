/*
 * Builds the motorbike game's page by joining the ride engine, the road's view, the controls and
 * the shared run frame. The frame calls back into `step`, which feeds the held gas to the engine,
 * advances the ride and hands its events to `answer` for sounds, awards and words over the road.
 * Presses and keys go the other way, through `run.go`, `run.act` and `run.hold`. Two flags here
 * outlive a single step, `isFresh` and `isLong`, and `reset` sets both from the ride that it is
 * given.
 */
import { Tavrin } from "../../core/tavrin";
import { makeFuelButton } from "../../game-kit/boards/fuel-button";
import { makeRunGame } from "../../game-kit/frames/run/run-game";
import { beatsBest, bestBadge } from "../../game-kit/frames/run/run-record";
import { makeRunScreen } from "../../game-kit/frames/run/run-screen";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { about } from "./about";
import { makeRideChoice, SCENE_NAMES } from "./choices";
import { makeControls } from "./controls";
import { ZizuVizuEngineFactory } from "./engine";
import { recordKey, recordRide, times } from "./result";
import type { Ride, RideEvent } from "./ride";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeRoadView } from "./view";

const LONG_ROAD = 10_000; // metres

const engine = ZizuVizuEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { t, day } = page;
const { el, num, audio, achievements } = Tavrin;

const price = { n: num(engine.NITRO_PRICE) };
const choices = makeRideChoice(page);
/**
 * `run` is declared further down, so it may only be used inside callbacks that run later. Reading
 * it while this line is evaluated would throw.
 */
const view = makeRoadView(t, () => run.redraw());
const screen = makeRunScreen("mr", view.board.box);
const refill = makeFuelButton({
  prefix: "mr",
  label: t("buyNitro", price),
  price: engine.NITRO_PRICE,
  isOffered,
  fill: () => run.act((S) => void engine.buyNitro(S)),
});
view.board.box.append(refill.button);

const dayBadge = day !== null && dailyBadge(t("dailyMr"), day);
const raceBadge = el("span", { class: "tv-badge tv-badge--accent" });
const pause = el("button", { class: "tv-iconbtn", type: "button", onclick: onPause });

let isFresh = true; // whether the ride hasn't moved yet since it was started or resumed
let isLong = false; // whether it has already earned the award for its distance

const controls = makeControls(screen.root, view.board, {
  onPress: () => run.go(),
  isEnded: () => run.isEnded(),
  steer,
});

const run = makeRunGame<Ride>(page, {
  DT: engine.DT,
  create(random) {
    const { diff, scene, bike, mode } = choices.current();
    return engine.newGame(random, day !== null, diff, scene, bike, mode === "race");
  },
  // The gas goes in before the step because the step's speed and score depend on it. The events
  // are drained afterwards, so that they are answered in the same step that caused them.
  step(S) {
    engine.gas(S, controls.holdsGas());
    engine.step(S);
    engine.drain(S).forEach(answer);
    if (!isLong && S.d >= LONG_ROAD) {
      isLong = true;
      achievements.unlock("mo-run");
    }
    // A step is 1/60 s, so the badges are refreshed once per second of riding, not on each step.
    if (S.tick % 60 === 0) run.show();
  },
  isOver: (S) => S.over,
  shouldWaitAfter: () => true,
  // A race has no record to lose. The score is rounded down here just as it is when it is
  // recorded.
  atStake: (S) => !S.race && beatsBest(page, recordKey("score", S), Math.floor(S.score)),
  snapshot: ({ state, seed }) => ({ s: engine.snapshot(state), seed }),
  // A damaged save gives undefined on the left, which equals neither true nor false, so it is
  // refused too. A daily ride can't continue on an ordinary page, nor the reverse.
  restore(saved) {
    const S = engine.restore(saved.s);
    return S?.daily === (day !== null) ? S : null;
  },
  result: (run) => ({ ...recordRide(page, run), paint: view.paint(run.state) }),
});

function isOffered(): boolean {
  return !run.isEnded() && !run.isWaiting() && engine.nitroOffered(run.state());
}

function showTop(S: Ride, isWaiting: boolean): void {
  // Grip is shown only where it is reduced: 0.8 in rain becomes 80, while night has full grip and
  // shows just its name.
  const { grip } = engine.SCENES[S.scene];
  const weather = facts(
    t(SCENE_NAMES[S.scene]),
    grip < 1 && t("gripN", { n: num(Math.round(100 * grip)) }),
  );
  if (S.race) raceBadge.textContent = facts(t("modeRace"), t(S.race));
  showPause(isWaiting);
  screen.showBadges([
    dayBadge,
    [t("kmN", { n: Tavrin.decimal(S.d / 1000, 1) }), t("kmN", { n: Tavrin.decimal(88.8) })],
    S.race ? raceBadge : false,
    S.scene !== "sunny" && weather,
    bestBadge(page, recordKey("score", S)),
    pause,
  ]);
}

/**
 * The button is rebuilt only when its label changes. `disabled` is set before that check because a
 * paused ride and an ended one share the label "resume".
 */
function showPause(isWaiting: boolean): void {
  const label = t(isWaiting || run.isEnded() ? "resume" : "pause");
  pause.disabled = run.isEnded();
  if (pause.title === label) return;
  pause.title = label;
  pause.setAttribute("aria-label", label);
  pause.textContent = "";
  pause.append(Tavrin.icon(label === t("pause") ? "pause" : "play", 22));
}

function openSettings(): void {
  const { tick } = run.state();
  choices.ask(tick > 0 && !run.isEnded(), run.newRun);
}

/**
 * If `run.go()` returns true, the press was spent on getting the ride going, and the bike keeps
 * its lane. At the road's edge, the engine refuses and there is no sound.
 */
function steer(way: -1 | 1): void {
  if (run.isEnded() || run.go()) return;
  run.act((S) => {
    if (engine.steer(S, way)) audio.sfx("tap");
  });
}

function onPause(): void {
  // Browsers allow sound only after a user's action, and this runs inside one.
  audio.unlock();
  if (!run.go()) run.hold();
}

/**
 * Returns whether the key was used. The gas keys aren't among these, as `step` reads the gas from
 * `controls`.
 */
function useKey(event: KeyboardEvent): boolean {
  const is = (letter: string) => Tavrin.keyIs(event, letter);
  if (event.key === "ArrowLeft" || is("a")) steer(-1);
  else if (event.key === "ArrowRight" || is("d")) steer(1);
  else if (event.key === " " || event.key === "Enter") run.go();
  else if (event.key === "Escape" || is("p")) onPause();
  else if (is("r")) run.askNew();
  else if (is("n")) refill.buy();
  else return false;
  return true;
}

/**
 * Blinking cars need no answer here, so "blink" has no case.
 */
function answer(event: RideEvent): void {
  switch (event.t) {
    case "near": {
      const { combo, lane } = event;
      audio.sfx("whoosh");
      view.pop({ text: combo > 1 ? times(combo) : t("nearPop"), lane, life: 0.9 });
      if (combo >= engine.COMBO_MAX) achievements.unlock("mo-close");
      return;
    }
    case "pick": {
      const { n, m, lane } = event;
      audio.sfx("coin");
      view.glow();
      // `n` is 0 for a can taken while nitro burns, and equals `m` when the can fills the bar,
      // where "boost" brings its own word. With three cans to a bar, only 1 and 2 are shown.
      if (n > 0 && n < m) {
        view.pop({ text: t("nitroN", { n: num(n), m: num(m) }), lane, life: 1.1 });
      }
      return;
    }
    case "boost":
      audio.sfx("nitro");
      Tavrin.haptic("success");
      if (event.bought) Tavrin.ui.toast({ icon: "coin", title: t("nitroBought") });
      view.pop({ text: t("nitroGo"), life: 1.3, kind: "nitro" });
      return;
    case "level":
      audio.sfx("good");
      view.pop({ text: t("lvlUp", { n: num(event.n) }), life: 1.6, kind: "level" });
      return;
    case "crash":
      end("boom", "error");
      return;
    case "rivalWin":
      end("lose", "error");
      return;
    case "finish":
      end("win", "success");
  }
}

/**
 * Only the effects of an ending. The ride itself stops because the engine has set `over`, which
 * `isOver` reads.
 */
function end(sound: "boom" | "lose" | "win", touch: "error" | "success"): void {
  audio.sfx(sound);
  Tavrin.haptic(touch);
  view.end();
}

run.start({
  view: screen.root,
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: [t("rules"), t("nitroHelp", price)],
    keys: [
      ["← → / A D", t("kSteer")],
      ["↑ / W", t("kGas")],
      ["Space", t("start")],
      ["P / Esc", t("pause")],
      ["R", t("newRun")],
      ["N", t("buyNitro", price)],
    ],
  }),
  buttons: (newRun) => [{ icon: "gear", label: t("settings"), onClick: openSettings }, newRun],
  useKey,
  reset(S) {
    isFresh = true;
    // A resumed ride that is already past the distance doesn't earn the award again.
    isLong = S.d >= LONG_ROAD;
    view.reset();
    controls.release();
  },
  show({ state }, isWaiting) {
    if (!isWaiting) isFresh = false;
    showTop(state, isWaiting);
    screen.say(run.isEnded() ? "" : t("hint"), t("hint"));
  },
  animate: (_, { dt }) => view.age(dt),
  draw(S) {
    const message = run.isWaiting() ? t(isFresh ? "tapStart" : "pausedTxt") : null;
    view.draw(S, message);
    refill.show(isOffered() ? view.refillPlace() : null);
  },
  release() {
    // Clears the held input and also the ride's own gas flag, which would otherwise stay on until
    // the next step.
    controls.release();
    engine.gas(run.state(), false);
  },
});
