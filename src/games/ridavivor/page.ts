/*
 * Connects the engine to the page: input, steps, sounds, badges, settings and drawing.
 * `makeRunGame` owns the current ride and calls the functions given to it. `step` advances the car
 * and, in a race, the bot, and collects events in `happened`. Once per frame, `animate` continues
 * a road search, plays those events and refreshes the badges if their text has changed. Pedals,
 * keys and the fuel button all start or continue a ride through `setOff`. Many callbacks use `run`
 * or `screen` before the line that creates them, so they must not be called while the page is
 * still being set up.
 */
import { Tavrin } from "../../core/tavrin";
import { makeFuelButton } from "../../game-kit/boards/fuel-button";
import { makeRunGame } from "../../game-kit/frames/run/run-game";
import { beatsBest } from "../../game-kit/frames/run/run-record";
import { makeRunScreen } from "../../game-kit/frames/run/run-screen";
import { trackKeys } from "../../game-kit/input/held-keys";
import { trackZones } from "../../game-kit/input/held-zones";
import { askFirst, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { settingsButton } from "../../game-kit/panels/settings";
import { makeOwned } from "../../game-kit/rules/owned";
import { about } from "./about";
import { gripText } from "./choice-names";
import type { DriveEvent } from "./drive";
import { RidavivorEngineFactory } from "./engine";
import { makePrefs, type Prefs } from "./prefs";
import { recordRide } from "./result";
import { makeRides, type Ride } from "./ride";
import { showSettings } from "./settings";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeRoadView } from "./view";

const GAS = ["ArrowRight", "ArrowUp", "d", "w"];
const BRAKE = ["ArrowLeft", "ArrowDown", "a", "s"];

type Status = "tryingRoad" | "tapGo" | "noFuel" | "howTo";

const engine = RidavivorEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { num, coins } = Tavrin;
const isDaily = day !== null;

const owned = makeOwned(ctx.store, "cars", engine.CAR_IDS);
const choices = makePrefs(ctx, owned);
const prefs = choices.last;
/**
 * `prefs` is a function, so reading it later gives the choices of that moment.
 */
const rides = makeRides(engine, isDaily, prefs);

const happened = new Set<DriveEvent>(); // in the steps of this frame
let isImpatient = false; // the player wants to start while the search for a road is still running
let speed = 0; // as shown on the dial, m/s; smoothed, or the springs would make it shake
let shownMetres = "";
let shownStatus: Status = "howTo";
let isRowOver = false; // whether the badges cover the road

const dayBadge = day !== null && dailyBadge(t("dailyHr"), day);
const raceBadge = Tavrin.el("span", { class: "tv-badge tv-badge--accent" });
const gear = settingsButton(() => {
  // Taken before the panel opens, so that `followChoices` can tell what was changed in it.
  const before = prefs();
  showSettings({
    t,
    choices,
    owned,
    isDaily,
    redraw: () => run.redraw(),
    onClose: () => followChoices(before),
  });
});

const view = makeRoadView(t("hills"), () => {
  // Kept for `draw`, which moves the flag's distance to the bottom while the badges cover the
  // road.
  isRowOver = screen.coversBoard();
  run.redraw();
});
const screen = makeRunScreen("hr", view.board.box);

const refill = makeFuelButton({
  prefix: "hr",
  label: t("buyFuel", { n: num(engine.FUEL_PRICE) }),
  price: engine.FUEL_PRICE,
  isOffered: isFuelOffered,
  fill() {
    engine.refuel(run.state().S);
    Tavrin.feedback("good");
    Tavrin.ui.toast({ icon: "coin", title: t("fuelBought") });
    // A stranded ride may be waiting, so buying fuel also sets it going.
    setOff();
    run.redraw();
  },
});
view.board.box.append(refill.button);

const pedals = trackZones({
  area: screen.root,
  // The left half of the board brakes and the right half gives gas.
  zoneAt: (event) => (view.board.pointAt(event).x < view.board.width / 2 ? "brake" : "gas"),
  onDown: setOff,
});
const keys = trackKeys([...GAS, ...BRAKE], setOff);

function isFuelOffered(): boolean {
  return !run.isEnded() && engine.fuelOffered(run.state().S);
}

/** The pedal that is pressed: 1 for the gas, -1 for the brake, 0 for neither or both. */
function control(): number {
  const isGas = pedals.isHeld("gas") || GAS.some(keys.isHeld);
  const isBrake = pedals.isHeld("brake") || BRAKE.some(keys.isHeld);
  return Number(isGas) - Number(isBrake);
}

/** Ends the wait at the start. Returns whether a pedal can be pressed. */
function setOff(): boolean {
  if (run.isEnded()) return false;
  // The road is not known yet, so the wish to start is only noted. `searchOn` starts the ride once
  // the search is done.
  if (run.state().search) {
    isImpatient = true;
    run.show();
  } else run.go();
  return true;
}

const run = makeRunGame<Ride>(page, {
  DT: engine.DT,
  create: rides.create,
  step,
  isOver: ({ S }) => S.over || S.won,
  shouldWaitAfter: (cause) => cause === "start" || cause === "resume",
  // Only a ride without a bot can put a record at stake.
  atStake: ({ S, B }) => !B && beatsBest(page, "metres", engine.metres(S)),
  snapshot: ({ state }) => rides.snapshot(state),
  restore: rides.restore,
  result: (run) => ({
    ...recordRide(page, engine, run),
    after: [900, 200],
    paint: view.card(run.state),
  }),
});

function step(ride: Ride): void {
  const { S, B, level } = ride;
  // Has to come before both cars move, while the ride still holds their previous positions.
  view.remember(ride);
  // players who can pay for fuel may stand without it while they decide
  const mayBuy = engine.fuelOffered(S) && coins.can(engine.FUEL_PRICE);
  // A frame may contain several steps. The set merges equal events, so two coins in one frame make
  // one sound.
  for (const event of engine.step(S, control(), false, mayBuy)) happened.add(event);
  // The bot's events are dropped, so its crashes and coins are not heard.
  if (B) engine.step(B, engine.botControl(B, level));
}

/** Plays the sounds and vibrations for the events of a frame, once for each kind. */
function tell(ride: Ride): void {
  if (happened.size === 0) return;
  const { feedback } = Tavrin;
  const isCrash = happened.has("crash");
  if (happened.has("coin")) Tavrin.audio.sfx("tap");
  if (happened.has("fuel")) feedback("good");
  if (happened.has("flip")) {
    // Remembered on the ride, as the landing usually comes in a later frame. Handling the flip
    // before the landing also covers both in one frame.
    ride.isFlipping = true;
    feedback("whoosh");
  }
  if (happened.has("land")) {
    // A flip only counts if the car lands without a crash in the same frame.
    if (ride.isFlipping && !isCrash) Tavrin.achievements.unlock("hr-flip");
    ride.isFlipping = false;
  }
  if (happened.has("land") || happened.has("bump")) feedback("thud");
  if (happened.has("finish")) feedback("good");
  if (isCrash || happened.has("stall")) feedback("bad");
  happened.clear();
}

/** Continues the search for a road between two frames, for too short a time to be noticed. */
function searchOn(ride: Ride): void {
  // Allows 10 ms per frame, or 40 ms once the player is waiting for the road. The clock is read
  // only after a whole batch, so a frame can run over by one batch.
  const until = performance.now() + (isImpatient ? 40 : 10);
  while (!ride.search?.(200)) if (performance.now() > until) return;
  view.reset(ride);
  if (isImpatient) run.go();
}

/**
 * Both distances in one string, so `animate` can detect a change with one comparison. Without a
 * bot the second part is empty, and the bot's distance stops at the length of the race.
 */
const metresOf = ({ S, B }: Ride): string =>
  `${engine.metres(S)} ${B ? Math.min(engine.RACE, engine.metres(B)) : ""}`;

function statusOf({ S, search }: Ride, isWaiting: boolean): Status {
  if (isImpatient && search) return "tryingRoad";
  // A waiting ride whose clock has already run was interrupted, so it asks for a tap instead of
  // explaining the pedals.
  if (isWaiting && S.t > 0) return "tapGo";
  return S.fuel === 0 ? "noFuel" : "howTo";
}

function show({ state }: { state: Ride }, isWaiting: boolean): void {
  const { S, B, level } = state;
  shownMetres = metresOf(state);
  const [own, bot] = shownMetres.split(" ");
  // The record is left out for dailies and races, where `best` is false.
  const best = !isDaily && !B && Tavrin.stats.getBest(about.id, "metres");
  raceBadge.textContent = t("rcBadge", { lv: t(level) });
  screen.showBadges([
    dayBadge,
    [t("distM", { n: num(own) }), t("distM", { n: num(8888) })],
    B !== null && raceBadge,
    B !== null && [t("rcBotM", { n: num(bot) }), t("rcBotM", { n: num(8888) })],
    best ? t("bestM", { n: num(best) }) : false,
    S.scene !== "sun" && gripText(t, S.scene),
    gear,
  ]);
  shownStatus = statusOf(state, isWaiting);
  screen.root.classList.toggle("hr-wrap--hint", run.isEnded() || shownStatus === "howTo");
  screen.say(run.isEnded() ? "" : t(shownStatus), t("howTo"));
}

/** A car without fuel may stand until the player buys some. Starting over ends and pays its run. */
function startOver(): void {
  if (run.state().S.fuel === 0 && !run.isEnded()) run.act(({ S }) => engine.stop(S, "fuel"));
  else run.askNew();
}

/** Starts a ride with the new choices. A daily continues, as its road is the same for everyone. */
function followChoices(before: Readonly<Prefs>): void {
  const { speed, mode, level, car, scene } = prefs();
  const isSameRoad = scene === before.scene && car === before.car && mode === before.mode;
  // The level matters only in a race: changing it in "solo" mode starts nothing new. The speed
  // unit is not compared, as it only affects the dial.
  if (isDaily || (isSameRoad && (mode === "solo" || level === before.level))) return;
  const isUnderWay = run.state().S.t > 0 && !run.isEnded();
  // Going back restores the old choices but keeps the new speed unit, which fits the current ride
  // just as well.
  askFirst(isUnderWay, t("newRun"), run.newRun, () => choices.keep({ ...before, speed }));
}

function useKey(event: KeyboardEvent): boolean {
  if (event.key === " ") setOff();
  else if (Tavrin.keyIs(event, "r")) startOver();
  else return false;
  return true;
}

run.start({
  view: screen.root,
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: [
      t("rules"),
      t("buyRule", { n: num(engine.FUEL_PRICE) }),
      t("sceneRule"),
      t("carRule"),
      t("rcRule"),
    ],
    keys: [
      ["→ ↑ / D W", t("kGas")],
      ["← ↓ / A S", t("kBrake")],
      ["R", t("kAgain")],
    ],
  }),
  buttons: (restart) => [{ ...restart, onClick: startOver }],
  useKey,
  // Space starts the ride, whatever has the focus
  keyOptions: { takesPress: ({ key }) => key === " " },
  reset(ride) {
    // Events left from the previous ride would otherwise be heard in the new one.
    happened.clear();
    isImpatient = false;
    // A resumed ride begins with its real speed, so the needle does not climb from zero.
    speed = Math.abs(ride.S.vx);
    view.reset(ride);
  },
  show,
  animate(ride, time) {
    if (ride.search) searchOn(ride);
    tell(ride);
    // Closes a fifth of the gap in 1/60 s. In 1/30 s it closes 1 - 0.8² = 36%, the same as two
    // shorter frames, so the needle behaves alike at any frame rate.
    if (!time.isHeld) speed += (Math.abs(ride.S.vx) - speed) * (1 - 0.8 ** (60 * time.dt));
    view.animate(ride, time);
    const status = statusOf(ride, run.isWaiting());
    // The badges are rebuilt only when a shown metre or the status changes, not in every frame.
    if (metresOf(ride) !== shownMetres || status !== shownStatus) run.show();
    // With reduced motion this is true only during a search, which advances only when `animate` is
    // called.
    return !run.isEnded() && (ride.search !== null || !Tavrin.ui.reduceMotion());
  },
  draw(ride) {
    const { S } = ride;
    // Checked at each drawing, so the offer follows the tank and the end of the run without
    // separate events.
    refill.show(isFuelOffered() ? view.layout().buy : null);
    view.draw(ride, {
      speed,
      unit: prefs().speed,
      unitName: t(prefs().speed === "mph" ? "optMph" : "optKmh"),
      pedal: run.isEnded() ? 0 : control(),
      flag: S.finish > 0 ? t("flagM", { n: num(S.finish) }) : "",
      isFlagLow: isRowOver,
    });
  },
  release() {
    pedals.release();
    keys.release();
  },
});
