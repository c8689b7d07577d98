/*
 * Connects the circuit engine to the page: controls, view, sounds, records and the shared frame
 * that runs the game. The frame gets a heat from create or restore, and step() feeds it the held
 * controls and passes the engine's events to react(). Laps of the player go on to onLap(), which
 * keeps the record. The variable plan links the parts: settings replace it, create reads it, and
 * reset() sets it to the race that is really being played.
 */
import { Tavrin } from "../../core/tavrin";
import { makeRunGame, type Run } from "../../game-kit/frames/run/run-game";
import { makeRunScreen } from "../../game-kit/frames/run/run-screen";
import { makeChoices } from "../../game-kit/page/choices";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import type { Random } from "../../game-kit/rules/draws";
import { about } from "./about";
import { fromMs, seconds, toMs } from "./clock";
import { makeControls } from "./controls";
import { CircuitEngineFactory } from "./engine";
import { type Heat, newHeat } from "./heat";
import { askRace, CHOICE, type Choice, DAILY, type Plan, readTrack, TRACK_KEYS } from "./plan";
import type { RaceEvent } from "./race";
import { placeText, recordKey, recordResult } from "./result";
import { texts } from "./texts";
import type { Track } from "./track";
import { layTrack } from "./tracks";
import { tutorialDrawings } from "./tutorial";
import { makeRaceView } from "./view";

const BUMP_GAP = 30; // steps before another bump makes a sound

const engine = CircuitEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { el, num, stats } = Tavrin;
const { LAPS } = engine;

const tracks = new Map<Plan["track"], Track>();
const choices = makeChoices<Choice>(ctx, CHOICE);
/** The plan of the current race, and of the next one unless the player chooses another. */
let plan: Plan = day === null ? choices.last() : DAILY;
let shownPlace = 0;

/**
 * run is declared further down, so it may be used only inside callbacks that are called later,
 * here and in the controls.
 */
const view = makeRaceView(t("scene"), () => run.redraw());
const screen = makeRunScreen("ci", view.board.box);
/**
 * When run.go() returns true, the press isn't passed on as driving.
 */
const controls = makeControls(screen.root, () => !run.go());
const dayBadge = day !== null && dailyBadge(t("dailyCi"), day);
const trackBadge = el("span", { class: "tv-badge tv-badge--accent" });

const run = makeRunGame<Heat>(page, {
  DT: engine.DT,
  create(random) {
    // A daily isn't kept as the last choice, so the settings still offer the player's own track
    // and level.
    if (plan.track !== "daily") {
      choices.keep(plan);
    }
    return newHeat(plan.track, engine.race(trackOf(plan.track, random), plan.level));
  },
  step,
  isOver: ({ S }) => S.over,
  // During the countdown t is still 0, so nothing can be lost yet.
  atStake: ({ S }) => S.t > 0,
  snapshot: ({ state: { S, track, isClean } }) => ({
    s: engine.snapshot(S),
    track,
    level: S.level,
    clean: isClean,
    daily: track === "daily" ? day : null,
  }),
  restore(saved, random) {
    // With a day set, the saved track name is ignored. Otherwise an unreadable name gives no race,
    // and the result is null.
    const track = day === null ? readTrack(saved.track) : "daily";
    const S = track && engine.restore(saved.s, trackOf(track, random));
    return S ? { ...newHeat(track, S), isClean: saved.clean !== false } : null;
  },
  result: (run) => ({ ...recordResult(page, run), paint: view.card(run.state.S) }),
});

/** Returns a track, which is built only once. */
function trackOf(id: Plan["track"], random: Random): Track {
  const track = tracks.get(id) ?? layTrack(id, random);
  tracks.set(id, track);
  return track;
}

/** Called when a race starts or is resumed. */
function reset({ track, S }: Heat): void {
  // A resumed race may differ from the last choice. Taking over its plan makes R and the settings
  // start from what is on the screen.
  plan = track === "daily" ? DAILY : { track, level: S.level };
  if (track !== "daily") trackBadge.textContent = facts(t(TRACK_KEYS[track]), t(S.level));
  view.clear();
}

function step(heat: Heat): void {
  const { S } = heat;
  engine.step(S, controls.input());
  if (S.ev.length === 0) return;
  const events = engine.drain(S);
  for (const event of events) react(heat, event);
  run.show();
  // Saves after each lap of the player but the last. This comes after all events are handled, so
  // the saved heat already knows whether the lap was clean.
  if (events.some((event) => event.t === "lap" && event.car === 0 && !event.last)) run.save();
}

function react(heat: Heat, event: RaceEvent): void {
  switch (event.t) {
    case "count":
      Tavrin.audio.sfx("tap");
      return;
    case "go":
      Tavrin.feedback("select");
      view.sayStart(t("goWord"));
      return;
    case "wall":
      if (event.car > 0) return;
      Tavrin.feedback("thud");
      view.flash();
      return;
    case "bump":
      // bumpAt changes only when the sound plays, so cars that keep touching are heard every 31
      // steps, about twice a second. As it starts at 0, bumps in the first 30 steps are silent.
      if (heat.S.t - heat.bumpAt <= BUMP_GAP) return;
      heat.bumpAt = heat.S.t;
      Tavrin.feedback("clack");
      return;
    case "lap":
      if (event.car === 0) onLap(heat, event);
      return;
    case "over":
      view.say(event.place === 1 ? t("youWon") : placeText(t, event.place), 2);
      if (event.place === 1) Tavrin.audio.sfx("win");
  }
}

/** Handles a lap of the player. A record counts at once, even if the race is never finished. */
function onLap(heat: Heat, { k, time, clean, last }: Extract<RaceEvent, { t: "lap" }>): void {
  // One lap off the road settles it for the whole race; a later clean lap doesn't set this back.
  if (!clean) heat.isClean = false;
  const isRecord =
    heat.track !== "daily" && stats.best(about.id, recordKey(heat), toMs(time), true);
  if (isRecord) {
    heat.isRecord = true;
    Tavrin.feedback("good");
  }
  // The engine sends "over" before the last lap's event, so a lap time shown now would follow the
  // message about the result.
  if (last) return;
  if (isRecord) view.say(t("bestLap"), 1.3, seconds(time));
  else if (k === LAPS - 1) view.say(t("finalLap"), 1.3, seconds(time));
  else view.say(seconds(time), 1.3);
}

function show({ state }: Run<Heat>, isWaiting: boolean): void {
  const { S, track } = state;
  const isDaily = track === "daily";
  // k is -1 before the first crossing and 4 after the finish, so k + 1 would show lap 0 or 5
  // without the limits.
  const lap = Tavrin.clamp(S.cars[0].k + 1, 1, LAPS);
  // Records are in ms and are turned back into steps for seconds(). A daily has no record, so its
  // badge is left out.
  const record = !isDaily && stats.getBest(about.id, recordKey(state));
  shownPlace = engine.placeOf(S, 0);
  screen.showBadges([
    isDaily ? dayBadge : trackBadge,
    t("lapN", { n: num(lap), m: num(LAPS) }),
    placeText(t, shownPlace),
    record ? t("bestLapN", { t: seconds(fromMs(record)) }) : false,
  ]);
  const hint = run.isEnded() ? "" : t("hint");
  screen.say(isWaiting ? t("tapGo") : hint, t("hint"));
}

function openSettings(): void {
  const current = plan.track === "daily" ? choices.last() : plan;
  askRace(t, current, run.atStake(), (chosen) => {
    // The plan has to be set first, because create reads it when the new run begins.
    plan = chosen;
    run.newRun();
  });
}

/** R restarts the race. A daily's race asks for confirmation first. */
function useKey(event: KeyboardEvent): boolean {
  if (!Tavrin.keyIs(event, "r")) return false;
  if (plan.track === "daily") run.askNew();
  else {
    Tavrin.audio.sfx("tap");
    run.newRun();
  }
  return true;
}

run.start({
  view: screen.root,
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← → / A D", t("kSteer")],
      ["↓ / S / Space", t("kBrake")],
      ["R", t("newRun")],
    ],
  }),
  buttons: (newRun) => [{ icon: "gear", label: t("settings"), onClick: openSettings }, newRun],
  useKey,
  reset,
  show,
  animate({ S }, { dt }) {
    // Places can change without an event, so each frame compares with the last place shown and
    // refreshes the badges only when it differs.
    if (S.t > 0 && engine.placeOf(S, 0) !== shownPlace) run.show();
    return view.animate(dt);
  },
  draw: ({ S }) => view.draw(S),
  release: controls.release,
});
