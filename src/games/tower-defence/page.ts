/*
 * Runs the game page: it connects the engine with the map view, the builder, the rows beside the
 * board, the saved game and the page's dialogs. The current battle is kept in S, which `play`
 * replaces for a new or resumed game and the engine then changes in place. Controls change S or
 * the preferences and call `show`, which refreshes the display and starts the frame loop. `frame`
 * steps the fight, runs the countdown to the next wave and draws, and `finish` handles the end of
 * a battle.
 */
import { Tavrin } from "../../core/tavrin";
import { isArrow } from "../../game-kit/input/arrows";
import { copyOfPrefs } from "../../game-kit/page/choices";
import { greetUnlessResumed, startPage } from "../../game-kit/page/life";
import { askFirst, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { type Fields, oneOf } from "../../game-kit/rules/checks";
import { makeTimer } from "../../game-kit/time/timer";
import { type FrameTime, makeFrameLoop } from "../../game-kit/time/timing";
import { about } from "./about";
import type { Battle } from "./battle";
import { makeBuilder } from "./builder";
import { TdEngineFactory } from "./engine";
import { makeMapRow } from "./map-row";
import { MAP_IDS, type MapId, MIN_TURNS, pathOf, waveDraws } from "./maps";
import { makeRecords } from "./records";
import { recordResult } from "./result";
import { texts } from "./texts";
import { listOf } from "./tower-panel";
import { KINDS } from "./towers";
import { tutorialDrawings } from "./tutorial";
import { makeMapView } from "./view";
import { makeWaveRow } from "./wave-row";

const AUTO_MS = 3000; // from the end of a wave to the automatic start of the next
const OFFER_MS = 400; // from the result sheet of a won map to the offer to keep going

const engine = TdEngineFactory();
const page = openPage(about, texts, { mood: "tower-defence" });
const { ctx, t, day } = page;
const { el, num, ui } = Tavrin;
const records = makeRecords(ctx);
const { prefs } = records;

let S: Battle;
let map = prefs().map; // the map being played, unless it is a daily
let autoAt: number | null = null; // when the next wave starts by itself, ms

const mapId = () => (day === null ? map : "daily");
/**
 * Made for the wave after the current one, so it must be called before `startWave` raises S.wave.
 * The preview and the launch both use it and therefore agree.
 */
const nextWaveDraws = () => waveDraws(mapId(), day, S.wave + 1);

const loop = makeFrameLoop({ cap: 0.05, runsUnderDialogs: true, frame });
const offer = makeTimer();
/**
 * Until the first battle is set, S is undefined and nothing is drawn.
 */
const view = makeMapView(engine, t("scene"), () => S && view.draw(S, builder.hand));
const mapRow = makeMapRow(page, records, askSwitch);
const waveRow = makeWaveRow(t, { onAuto: switchAuto, onSpeed: switchSpeed, onStart: pressStart });
const builder = makeBuilder(page, engine, view, {
  battle: () => S,
  redraw: loop.start,
  onChange: showAndSave,
});

/**
 * Clears what the previous battle left behind, such as a planned wave, a pending offer and running
 * effects, before showing the new one.
 */
function play(battle: Battle): void {
  S = battle;
  autoAt = null;
  offer.stop();
  view.effects.clear();
  builder.reset();
  mapRow.show(map);
  show();
}

function newGame(): void {
  const path =
    day === null
      ? pathOf(map)
      : engine.genPath(Tavrin.daily(about.id, day).rng, { minTurns: MIN_TURNS });
  page.begin();
  play(engine.createGame({ path }));
  ctx.save();
}

/**
 * Returns false, with the page unchanged, if the save cannot be restored or holds no game in
 * progress.
 */
function resume(saved: Fields): boolean {
  const battle = engine.restore(saved.s);
  if (!battle || !engine.inProgress(battle)) return false;
  map = oneOf(MAP_IDS, saved.mapId, "m1");
  play(battle);
  // Has to follow `play`, which sets `autoAt` to null.
  planWave();
  return true;
}

function askSwitch(chosen: MapId): void {
  // Asks before a started game is thrown away. Towers built before the first wave do not count
  // here.
  askFirst(S.wave > 0 && !S.over, t("restart"), () => {
    map = chosen;
    records.choose({ map });
    newGame();
  });
}

function showCounters(): void {
  ctx.setStat("wave", num(S.wave) + (S.endless ? "∞" : `/${num(S.lastWave)}`));
  ctx.setStat("lives", S.lives);
  ctx.setStat("money", S.money);
  builder.refresh();
}

function show(): void {
  showCounters();
  waveRow.show(S, prefs(), engine.waveComposition(S.wave + 1, nextWaveDraws()));
  loop.start();
}

function showAndSave(): void {
  show();
  ctx.save();
}

function launchWave(): void {
  autoAt = null;
  engine.startWave(S, nextWaveDraws());
  showAndSave();
}

function pressStart(): void {
  // Checked here as well as in the engine, so that a press without effect gives no feedback and
  // causes no save.
  if (S.waveActive || S.over) return;
  Tavrin.feedback("select");
  launchWave();
}

/** The first wave of a game is always started by hand. */
function planWave(): void {
  const isDue = prefs().auto && S.wave > 0 && !S.waveActive && !S.over;
  // Every call sets the full three seconds again or cancels the countdown, so switching auto off
  // stops a wave that was about to start.
  autoAt = isDue ? performance.now() + AUTO_MS : null;
}

function switchAuto(): void {
  records.choose({ auto: !prefs().auto });
  Tavrin.feedback("select");
  planWave();
  show();
}

function switchSpeed(): void {
  records.choose({ speed: prefs().speed === 1 ? 2 : 1 });
  Tavrin.feedback("select");
  show();
}

const isFighting = (): boolean => S.waveActive && !S.over;

/**
 * The result is true while there is still something to animate: a fight, a countdown or an effect.
 * After that, a change has to start the loop again, as `show` does.
 */
function frame({ dt, isHeld }: FrameTime): boolean {
  if (!isHeld && isFighting()) fight(dt);
  // Tested after the fight, so a wave that ends in this frame begins its countdown at once.
  if (!isHeld && autoAt !== null) {
    const left = autoAt - performance.now();
    if (left > 0) waveRow.countDown(left);
    else launchWave();
  }
  view.draw(S, builder.hand);
  return isFighting() || autoAt !== null || view.effects.isPlaying();
}

function fight(dt: number): void {
  const { lives, money } = S;
  // Double speed takes two steps of dt, not one of twice the length, so the fight is computed just
  // as finely. The second step is dropped if the first ends the wave.
  for (let i = 0; i < prefs().speed && isFighting(); i++) {
    engine.step(S, dt);
    // Needed after each step, because the next one replaces S.effects.
    view.effects.take(S);
  }
  // Compared with the count before the steps, so several enemies getting through in one frame
  // shake the board once.
  if (S.lives < lives) {
    Tavrin.feedback("bad");
    ui.shake(view.board.canvas);
  }
  if (S.over) void finish();
  else if (!S.waveActive) {
    planWave();
    showAndSave();
  } else if (S.lives !== lives || S.money !== money) showCounters();
}

async function finish(): Promise<void> {
  const stars = engine.stars(S);
  // Comes before the map row is shown, so that the row can include the new stars.
  records.raiseStars(mapId(), stars);
  builder.reset();
  mapRow.show(map);
  show();
  await page.finish({ ...recordResult(page, S, stars), paint: view.paint(S), onRetry: newGame });
  // S is read again after the wait. If a new game has replaced it by then, `won` is false and no
  // offer follows.
  if (!S.won) return;
  offer.after(OFFER_MS, () =>
    ui.confirm({
      title: t("endless"),
      body: t("endlessRule"),
      okLabel: t("endlessGo"),
      onOk: keepGoing,
    }),
  );
}

function keepGoing(): void {
  // With `endless` set, `step` no longer declares a win. `over` has to be cleared too, or
  // `startWave` and `step` would refuse to go on. No countdown is planned here.
  S.endless = true;
  S.over = false;
  S.won = false;
  page.goOn();
  showAndSave();
}

function useKey(event: KeyboardEvent): boolean {
  // After the end of a battle, keys are reported as unused.
  if (S.over) return false;
  if (event.key === " ") pressStart();
  else if (Tavrin.keyIs(event, "s")) switchSpeed();
  else return builder.useKey(event);
  return true;
}

const tutorial = tutorialPages(t, [1, 2, 3], tutorialDrawings);
for (const key of ["wave", "lives", "money"] as const) ctx.stat(key, t(key));

// Stands last because `resume` and `newGame` need the view, the builder and the rows, which are
// constants and cannot be used before their declarations have run.
startPage(page, {
  view: el("div", { class: "tv-split td-wrap" }, [
    el("div", { class: "tv-fit td-canvasbox" }, view.board.box),
    el("div", { class: "tv-side" }, [mapRow.root, ...builder.parts, waveRow.root]),
  ]),
  tutorial,
  help: () => ({
    rules: [
      el("p", { class: "tv-dim td-intro", text: t("tutText1") }),
      listOf(KINDS.map((kind) => [t(kind), t(`${kind}D`)])),
    ],
    keys: [
      ["← ↑ → ↓ / Enter", t("kBuild")],
      ["Space", t("startWave")],
      ["S", t("cardSpeed")],
    ],
  }),
  buttons: [
    {
      icon: "refresh",
      label: t("restart"),
      onClick: () => askFirst(engine.inProgress(S), t("restart"), newGame),
    },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  savedBeside: copyOfPrefs(ctx),
  // Gives false, not a save, for a battle that is over or has neither a tower nor a wave yet.
  snapshot: () => engine.inProgress(S) && { mapId: mapId(), date: day, s: engine.snapshot(S) },
  dayOf: (saved) => saved.date,
  resume,
  fresh: newGame,
  greet: greetUnlessResumed(page, tutorial),
});
