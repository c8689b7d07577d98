/*
 * Puts the lander on its page by joining the missions, the view, the controls and the run game. A
 * step reads the controls, moves the ship of the current mission and turns the engine's events
 * into sounds, achievements and a new status line. Presses start a waiting flight or go on to the
 * next pad. The mission object is the shared state: the missions change it, while the view draws
 * it and keeps only the last pose and the burst of a crash. Several callbacks use `run` before its
 * declaration, so none of them may be called until that line has run.
 */
import { Tavrin } from "../../core/tavrin";
import { makeRunGame } from "../../game-kit/frames/run/run-game";
import { bestBadge } from "../../game-kit/frames/run/run-record";
import { makeRunScreen } from "../../game-kit/frames/run/run-screen";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { makePrefRows } from "../../game-kit/panels/pref-rows";
import { openSettings } from "../../game-kit/panels/settings";
import { about } from "./about";
import { makeControls, type Side } from "./controls";
import { LanderEngineFactory } from "./engine";
import { type Mission, makeMissions } from "./mission";
import { crashTitle, recordResult } from "./result";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeMoonView } from "./view";

const REST_SECONDS = 0.7; // on a pad, before the player can go on to the next
const JET_SOUND_MS = 150; // between two puffs of the engine
const LOOKS = [0, 1, 2, 3] as const;

const engine = LanderEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { num, achievements } = Tavrin;
const missions = makeMissions(engine, day !== null);

const prefs = makePrefRows<{ ship: number; side: Side }>(ctx, {
  ship: {
    label: t("lnShipT"),
    options: LOOKS.map((value) => ({ value, label: t(`lnShip${value}`) })),
    fallback: 0,
    onChange: () => run.redraw(),
  },
  side: {
    label: t("lnSideT"),
    options: [
      { value: "left", label: t("lnSideL") },
      { value: "right", label: t("lnSideR") },
    ],
    fallback: "right",
    // The hint in the status line depends on the side, so the texts have to be shown again as
    // well. The ship's look changes nothing but the drawing.
    onChange() {
      run.show();
      run.redraw();
    },
  },
});

const view = makeMoonView(t("lnScene"), () => run.redraw());
const screen = makeRunScreen("ln", view.board.box);
const controls = makeControls({
  area: screen.root,
  board: view.board,
  side: () => prefs.last().side,
  onPress: press,
});
/**
 * False without a day. The badges also use it to choose between a pad out of the daily's total and
 * a plain pad number.
 */
const dayBadge = day !== null && dailyBadge(t("lnDaily"), day);

/**
 * The time of the last puff in milliseconds, on the same clock as the frames.
 */
let jetAt = 0;

const run = makeRunGame<Mission>(page, {
  DT: engine.DT,
  create: missions.create,
  step,
  isOver: missions.isOver,
  shouldWaitAfter: (cause) => cause === "start" || cause === "resume",
  snapshot: ({ state }) => missions.snapshot(state),
  restore: missions.restore,
  result: (run) => recordResult(page, run),
});

/**
 * Runs once per step of the run game, also while the ship rests on a pad, which is how `rest`
 * grows.
 */
function step(mission: Mission, seconds: number): void {
  const { S } = mission;
  // The count stops once it reaches 0.7, so the status line is shown anew just once per landing,
  // when the invitation to go on is added to it.
  if (S.landed && mission.rest < REST_SECONDS) {
    mission.rest += seconds;
    if (mission.rest >= REST_SECONDS) run.show();
  }
  view.remember(S);
  // An event other than "empty" or "land" counts as a crash, so a new kind of event would need its
  // own branch here.
  for (const event of engine.step(S, controls.turn(), controls.isHeld("engine"))) {
    if (event === "empty") Tavrin.feedback("thud");
    else if (event === "land") onLanding(mission);
    else onCrash(mission);
    run.show();
  }
}

/**
 * The landing has to be counted first: the grade and the number of landings read below are set by
 * that call. On the tenth landing the number is already 10.
 */
function onLanding(mission: Mission): void {
  missions.countLanding(mission);
  Tavrin.feedback("good");
  achievements.unlock("ln-first");
  if (mission.grade?.ace) achievements.unlock("ln-ace");
  if (day === null && mission.landings >= 10) achievements.unlock("ln-ten");
  // The snapshot of a landed ship names the next pad, so a run restored from this save goes on
  // there with these points.
  run.save();
}

/**
 * With reduced motion, a crash has neither a burst nor the second sound, but the first feedback is
 * still given.
 */
function onCrash({ S }: Mission): void {
  Tavrin.feedback("bad");
  if (Tavrin.ui.reduceMotion()) return;
  view.explode(S);
  Tavrin.audio.sfx("thud");
}

/**
 * The order matters. A crash comes before all else, and a grade, which is null until a landing,
 * hides the hints for flying. An empty tank is mentioned only when the flight isn't waiting.
 */
function status({ S, grade, rest }: Mission, isWaiting: boolean): string {
  if (S.over) return crashTitle(page, S);
  if (grade) {
    const landing = t(grade.ace ? "lnAceT" : "lnLandT", { n: num(grade.points) });
    return rest < REST_SECONDS ? landing : `${landing} ${t("lnTapNext")}`;
  }
  if (isWaiting) return t("lnTapGo");
  if (S.empty) return t("lnEmpty");
  return t(prefs.last().side === "left" ? "lnHowToSw" : "lnHowTo");
}

/** Starts a waiting flight, or goes on to the next pad. Returns whether the press also steers. */
function press(): boolean {
  const mission = run.state();
  if (run.isEnded()) return false;
  // The same press that starts a waiting flight also steers, hence true. In a flight that is under
  // way, `go` is called again with each press.
  if (!mission.S.landed) {
    run.go();
    return true;
  }
  // Earlier presses on a pad do nothing, so a tap meant for steering at touchdown doesn't skip the
  // result.
  if (mission.rest >= REST_SECONDS) {
    missions.nextPad(mission);
    // The next pad has a new ship. Without this reset, its first picture would be drawn partly at
    // the place where the old ship stood.
    view.reset(mission.S);
    run.hold();
  }
  return false;
}

/**
 * Returns whether the key was used. Enter counts as used even when the press had no effect, as in
 * the first 0.7 seconds on a pad.
 */
function useKey(event: KeyboardEvent): boolean {
  if (run.isEnded()) return false;
  if (event.key === "Enter") press();
  else if (Tavrin.keyIs(event, "r")) run.newRun();
  else return false;
  return true;
}

const turn = Tavrin.pair(["◀", "▶"], " "); // the buttons, as the texts show them
run.start({
  view: screen.root,
  tutorial: tutorialPages((key) => t(key, { turn }), [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: t("lnRules", { turn }),
    keys: [
      ["← / A", t("lnKLeft")],
      ["→ / D", t("lnKRight")],
      ["↑ / W / Space", t("lnKThrust")],
      ["R", t("newRun")],
    ],
  }),
  buttons: () => [
    { icon: "gear", label: t("settings"), onClick: () => openSettings(prefs.rows()) },
  ],
  useKey,
  reset: ({ S }) => view.reset(S),
  show({ state }, isWaiting) {
    const n = num(state.n);
    screen.showBadges([
      dayBadge,
      dayBadge
        ? t("lnDailyPad", { n, m: num(engine.DAILY.length) })
        : [t("lnPadN", { n }), t("lnPadN", { n: num(88) })],
      [t("ptsN", { n: num(state.score) }), t("ptsN", { n: num(8888) })],
      bestBadge(page, "score"),
    ]);
    screen.say(status(state, isWaiting), `${t("lnAceT", { n: num(888) })} ${t("lnTapNext")}`);
  },
  // Sounds a puff while the engine burns and time isn't held. With a frame every 20 ms, the puff
  // after one at 0 comes at 160, as 140 isn't over the limit of 150.
  animate({ S }, time) {
    if (S.burn && !time.isHeld && time.now - jetAt > JET_SOUND_MS) {
      jetAt = time.now;
      Tavrin.audio.sfx("jet");
    }
    return view.animate(time);
  },
  isStill: ({ S }) => S.landed,
  draw: (mission) => view.draw(mission, prefs.last().ship, controls),
  release: controls.release,
});
