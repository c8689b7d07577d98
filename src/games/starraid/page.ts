/*
 * Joins the engine, view, HUD and controls into one playable page, either the daily run (`day`
 * set) or the campaign (`day` null). In `step`, the controls' input goes into the engine, and the
 * events that come out drive sounds, effects, HUD and saving. `stage` picks the next campaign run,
 * while kits, best scores and unlocked stages stay in the store. The view and the controls are
 * built before `run` and reach it only through callbacks, and `run.start` comes last.
 */
import { Tavrin } from "../../core/tavrin";
import { makeRunGame } from "../../game-kit/frames/run/run-game";
import { makeRunScreen } from "../../game-kit/frames/run/run-screen";
import { askFirst, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { settingsButton } from "../../game-kit/panels/settings";
import { drawSeed } from "../../game-kit/rules/draws";
import { about } from "./about";
import { type Campaign, freshCamp, readCamp, recordStage } from "./campaign";
import { COLORS, DROP_COL } from "./colors";
import { makeControls } from "./controls";
import { StarRaidEngineFactory } from "./engine";
import { makeHud } from "./hud";
import { DROP_POINTS, type Raid, type RaidEvent, STAGES } from "./raid";
import { recordResult } from "./result";
import { stageName } from "./stage-names";
import { showStages } from "./stages-dialog";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { gained, makeSkyView } from "./view";

/**
 * Events after which `step` saves the run; the points of a kill wait there for the next of them.
 */
const CHECKPOINTS = ["wave", "cleared", "pick", "shield", "die"];

const engine = StarRaidEngineFactory();
const page = openPage(about, texts, { mood: "tower-defence" });
const { ctx, t, day } = page;
const { el, icon, num, audio } = Tavrin;

/** Read from storage each time, since another tab may have played on. */
const campaign = () => readCamp(ctx.store.get("camp"));
const keepCampaign = (changed: Campaign) => void ctx.store.set("camp", changed);
let stage = campaign().cur; // for the next run
let isTouched = false; // whether the player has pressed a control since the page opened

/**
 * `run` is declared further down, so it may only be read inside callbacks; reading it here
 * directly would throw.
 */
const view = makeSkyView(page, () => run.redraw());
const hud = makeHud(page);
const screen = makeRunScreen("sr", view.board.box, hud.root);
const dayBadge = day !== null && dailyBadge(t("dailySr"), day);
const stageBadge = el("span", { class: "tv-badge tv-badge--accent" });
const bestText = el("span");
const bestBadge = el("span", { class: "tv-badge" }, [icon("trophy", 14), bestText]);
const gear = settingsButton(chooseStage, t("stagesT"));
const controls = makeControls(screen.root, view.board, {
  shipX: () => run.state().p.x,
  onPress(fires) {
    isTouched = true;
    // Any press ends the opening hint, but only a firing one calls `go`.
    if (fires) run.go();
    run.show();
  },
});

const run = makeRunGame<Raid>(page, {
  DT: engine.DT,
  create: () =>
    day === null
      ? engine.newRun(drawSeed(), { stage, kit: campaign().kits[stage] })
      : engine.newRun(Tavrin.daily(about.id, day).seed, { daily: true }),
  step(S) {
    const events = engine.step(S, controls.input());
    if (events.length === 0) return;
    events.forEach(answer);
    hud.show(S);
    if (events.some(({ e }) => CHECKPOINTS.includes(e))) run.save();
  },
  isOver: (S) => S.over,
  shouldWaitAfter: (cause, S) => cause === "resume" || (cause === "hiding" && S.wave > 0),
  atStake: (S) => S.wave > 0,
  // Before the first wave this is false, so there is no state to keep.
  snapshot: ({ state }) => state.wave > 0 && { s: engine.snapshot(state) },
  restore(saved) {
    const S = engine.restore(saved.s);
    // Without a restored run, `S?.daily` is undefined, which equals neither boolean, so null comes
    // back. A daily run fits only the daily page, and with `unlocked` at 3 a saved run of stage 4
    // is turned down.
    return S?.daily === (day !== null) && (S.daily || S.stage <= campaign().unlocked) ? S : null;
  },
  result({ state }) {
    // The run goes into `camp` first, because `recordResult` reads the stage's best score from it.
    // A daily run leaves the campaign as it was.
    const camp = campaign();
    if (day === null) {
      recordStage(camp, state);
      keepCampaign(camp);
    }
    return { ...recordResult(page, state, camp), ...wayOn(state), paint: view.paint(state) };
  },
});

function badges() {
  if (dayBadge) return [dayBadge];
  const best = campaign().best[stage - 1];
  stageBadge.textContent = stageName(t, stage);
  bestText.textContent = t("bestN", { n: num(best) });
  return [stageBadge, best > 0 && bestBadge, gear];
}

function begin(chosen: number): void {
  stage = chosen;
  run.newRun();
}

function chooseStage(): void {
  showStages(page, campaign(), stage, {
    onPick: (chosen) =>
      askFirst(run.atStake(), t("stageN", { n: num(chosen) }), () => begin(chosen)),
    onStartOver: () => askStartOver(),
  });
}

function askStartOver(onCancel?: () => void): void {
  Tavrin.ui.confirm({
    title: t("startOver"),
    body: t("startOverWarn"),
    okLabel: t("startOver"),
    danger: true,
    onCancel,
    onOk() {
      // The fresh campaign must be stored before `begin`, since `create` reads the kit for the
      // stage from the store.
      keepCampaign(freshCamp());
      begin(1);
    },
  });
}

/** What the button on the result sheet says and does. */
function wayOn({ won, daily }: Raid) {
  if (!won || daily) return { againLabel: t("retryStage") };
  if (stage < STAGES) return { againLabel: t("nextStage"), onRetry: () => begin(stage + 1) };
  // Winning the last stage offers a fresh campaign; cancelling that question plays the same stage
  // again through `run.newRun`.
  return { againLabel: t("startOver"), onRetry: () => askStartOver(run.newRun) };
}

/**
 * Events without a case, such as `dive`, `drop` and `eshot`, pass without sound or effect. An
 * event that has a place is itself handed to the effects, which can take x and y from it.
 */
function answer(event: RaidEvent): void {
  const { spark, label } = view.effects;
  switch (event.e) {
    case "shot":
      audio.sfx("shoot");
      return;
    case "hit":
      audio.sfx("hit");
      spark(event, COLORS[event.k], false);
      return;
    case "kill":
      audio.sfx(event.k === "k" ? "boom" : "pop");
      spark(event, COLORS[event.k]);
      return;
    case "pick":
      Tavrin.feedback("good");
      spark(event, DROP_COL[event.k]);
      label(event, t(`pk${event.k}`, gained(DROP_POINTS)), DROP_COL[event.k]);
      return;
    case "shield":
      audio.sfx("thud");
      spark(event, DROP_COL.S);
      return;
    case "die":
      audio.sfx("boom");
      Tavrin.feedback("bad");
      spark(event, "#7FA6FF");
      return;
    case "clean":
      audio.sfx("coin");
      return;
    case "cleared":
      Tavrin.feedback("good");
      return;
    case "wave":
      audio.sfx("select");
  }
}

run.start({
  view: screen.root,
  tutorial: tutorialPages(t, [1, 2, 3, 4], tutorialDrawings),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← →  /  A D", t("kMove")],
      ["Space", t("kFire")],
      ["Space / Enter", t("kGo")],
    ],
  }),
  reset(S) {
    view.effects.clear();
    // `stage` follows the run, so the badges and `wayOn` speak of the stage in play even if S
    // brings another one. The campaign's `cur` follows too, except on the daily page.
    stage = S.stage;
    const camp = campaign();
    if (day === null && camp.cur !== stage) keepCampaign({ ...camp, cur: stage });
  },
  show({ state }, isWaiting) {
    screen.showBadges(badges());
    hud.show(state);
    screen.say(isWaiting ? t("tapGo") : isTouched ? "" : t("how"), t("how"));
  },
  animate: view.effects.isPlaying,
  draw: (S) => view.draw(S, run.isWaiting()),
  release: controls.release,
});
