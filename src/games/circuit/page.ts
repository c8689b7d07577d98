import { Tavrin } from "../../core/tavrin";
import { makeRunGame, type Run, type RunGame } from "../../game-kit/frames/run/run-game";
import { makeRunScreen } from "../../game-kit/frames/run/run-screen";
import { withModifier } from "../../game-kit/input/keys";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import type { Random } from "../../game-kit/rules/draws";
import { about } from "./about";
import { fromMs, seconds, toMs } from "./clock";
import { makeControls } from "./controls";
import { CircuitEngineFactory } from "./engine";
import { type Heat, newHeat } from "./heat";
import { askRace, DAILY, type Plan, readChoice, readTrack, TRACK_KEYS } from "./plan";
import type { RaceEvent } from "./race";
import { placeText, recordKey, recordResult } from "./result";
import { texts } from "./texts";
import type { Track } from "./track";
import { layTrack } from "./tracks";
import { tutorialDrawings } from "./tutorial";
import { makeRaceView } from "./view";

const BUMPS_APART = 30; // steps

const engine = CircuitEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { el, num, stats } = Tavrin;
const { LAPS } = engine;

const tracks = new Map<Plan["track"], Track>();
let choice = readChoice(ctx.store); // of the last ordinary race
let plan: Plan = day === null ? choice : DAILY; // of the race that runs and, if nothing is chosen, the next
let shownPlace = 0;

const view = makeRaceView(t("scene"), () => game.redraw());
const screen = makeRunScreen("ci", view.board.box);
const controls = makeControls(screen.root, () => !game.go());
const dayBadge = day !== null && dailyBadge(t("dailyCi"), day);
const trackBadge = el("span", { class: "tv-badge tv-badge--accent" });

const game: RunGame<Heat> = makeRunGame<Heat>(
  page,
  {
    DT: engine.DT,
    create(random) {
      if (plan.track !== "daily") {
        choice = plan;
        ctx.store.set("prefs", choice);
      }
      return newHeat(plan.track, engine.race(trackOf(plan.track, random), plan.level));
    },
    step,
    isOver: ({ S }) => S.over,
    atStake: ({ S }) => S.t > 0,
    snapshot: ({ state: { S, track, isClean } }) => ({
      ...{ s: engine.snapshot(S), track, level: S.level, clean: isClean },
      daily: track === "daily" ? day : null,
    }),
    restore(saved, random) {
      const track = day === null ? readTrack(saved.track) : "daily";
      const S = track && engine.restore(saved.s, trackOf(track, random));
      return S ? { ...newHeat(track, S), isClean: saved.clean !== false } : null;
    },
    result: (run) => ({ ...recordResult(page, run), paint: view.card(run.state.S) }),
  },
  {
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
      if (S.t > 0 && engine.placeOf(S, 0) !== shownPlace) game.show();
      return view.animate(dt);
    },
    draw: ({ S }) => view.draw(S),
    release: controls.release,
  },
);

/** Each track is laid once. */
function trackOf(id: Plan["track"], random: Random): Track {
  const track = tracks.get(id) ?? layTrack(id, random);
  tracks.set(id, track);
  return track;
}

/** A race begins or is resumed. */
function reset({ track, S }: Heat): void {
  plan = track === "daily" ? DAILY : { track, level: S.level };
  if (track !== "daily") trackBadge.textContent = `${t(TRACK_KEYS[track])} · ${t(S.level)}`;
  view.clear();
}

function step(heat: Heat): void {
  const { S } = heat;
  engine.step(S, controls.input());
  if (S.ev.length === 0) return;
  const events = engine.drain(S);
  for (const event of events) answer(heat, event);
  game.show();
  if (events.some((event) => event.t === "lap" && event.car === 0 && !event.last)) game.save();
}

function answer(heat: Heat, event: RaceEvent): void {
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
      if (heat.S.t - heat.bumpAt <= BUMPS_APART) return;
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

/** A record stands from here on, also when the race is not driven to its end. */
function onLap(heat: Heat, { k, time, clean, last }: Extract<RaceEvent, { t: "lap" }>): void {
  if (!clean) heat.isClean = false;
  const isRecord =
    heat.track !== "daily" && stats.best(about.id, recordKey(heat), toMs(time), true);
  if (isRecord) {
    heat.isRecord = true;
    Tavrin.feedback("good");
  }
  if (last) return;
  if (isRecord) view.say(t("bestLap"), 1.3, seconds(time));
  else if (k === LAPS - 1) view.say(t("finalLap"), 1.3, seconds(time));
  else view.say(seconds(time), 1.3);
}

function show({ state }: Run<Heat>, isWaiting: boolean): void {
  const { S, track } = state;
  const isDaily = track === "daily";
  const lap = Tavrin.clamp(S.cars[0].k + 1, 1, LAPS);
  const record = !isDaily && stats.getBest(about.id, recordKey(state));
  shownPlace = engine.placeOf(S, 0);
  screen.showBadges([
    isDaily ? dayBadge : trackBadge,
    t("lapN", { n: num(lap), m: num(LAPS) }),
    placeText(t, shownPlace),
    record ? t("bestLapN", { t: seconds(fromMs(record)) }) : false,
  ]);
  screen.say(isWaiting ? t("tapGo") : t("hint"), t("hint"));
}

function openSettings(): void {
  const current = plan.track === "daily" ? choice : plan;
  askRace(t, current, game.atStake(), (chosen) => {
    plan = chosen;
    game.newRun();
  });
}

/** The day's race is asked about before it is given up; an ordinary one begins anew at once. */
function useKey(event: KeyboardEvent): boolean {
  if (withModifier(event) || !Tavrin.keyIs(event, "r")) return false;
  if (plan.track === "daily") game.askNew();
  else {
    Tavrin.audio.sfx("tap");
    game.newRun();
  }
  return true;
}

game.start();
