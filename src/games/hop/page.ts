/*
 * Joins the engine, the view and the steering into a playable page. The run calls `step` with the
 * steering's current value, then draws, and asks for a result once the climb is over. Whether
 * there is a day decides the summit, and with it the saves that are accepted, the pay and the
 * records. The view and the steering are made before `run` but call it back, so those callbacks
 * mustn't fire until `run` exists.
 */
import { Tavrin } from "../../core/tavrin";
import { makeRunGame, type Run, type RunResult } from "../../game-kit/frames/run/run-game";
import { beatsBest } from "../../game-kit/frames/run/run-record";
import { makeRunScreen } from "../../game-kit/frames/run/run-screen";
import { openPage } from "../../game-kit/page/page";
import { type Pay, recordBest, recordDaily, shareText } from "../../game-kit/page/results";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { dailyBadge } from "../../game-kit/panels/elements";
import { settingsButton } from "../../game-kit/panels/settings";
import { about } from "./about";
import type { Climb } from "./course";
import { HopEngineFactory, type HopEvent } from "./engine";
import { makeSteering } from "./steering";
import { texts } from "./texts";
import { tutorialDrawings } from "./tutorial";
import { makeSkyView } from "./view";

/**
 * In units, so 2000 m. Saved climbs carry their summit, so after a change here the older daily
 * ones are refused.
 */
const DAILY_SUMMIT = 20_000;
/**
 * What a daily climb pays when it ends in a fall, however high it got.
 */
const FALLEN_DAILY: Pay = { coins: 1, points: 2 };
/**
 * Needs an entry for each event except "jump", which `sound` handles apart.
 */
const FEEDBACK = { spring: "whoosh", crumble: "thud", summit: "good", fall: "bad" } as const;

const engine = HopEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;
const { el, num, achievements } = Tavrin;

const summit = day === null ? 0 : DAILY_SUMMIT;
const inMetres = (metres: number) => t("heightM", { n: num(metres) });

const view = makeSkyView(
  engine,
  { label: t("sky"), summit: t("summitM", { n: num(engine.metres(summit)) }) },
  () => run.redraw(),
);
const screen = makeRunScreen("hp", view.board.box);
const steering = makeSteering({
  area: screen.root,
  board: view.board,
  ctx,
  t,
  onPress: () => void run.go(),
  onControl: () => run.show(),
});
const dayBadge = day !== null && dailyBadge(t("dailyHp"), day);
const heightBadge = el("span", { class: "tv-badge", "data-room": inMetres(8888) });
const gear = settingsButton(steering.openSettings);

/**
 * No height gives -1, so the first call of `showHeight` writes the badge.
 */
let shownMetres = -1;

const run = makeRunGame<Climb>(page, {
  DT: engine.DT,
  create: (random) => engine.newGame(random, summit),
  step(S) {
    // Has to come before the engine's step, which changes S in place; afterwards the earlier
    // position would be gone.
    view.remember(S);
    // A step can bring several events: a crumbling platform gives its thud and then the tap of the
    // jump.
    engine.step(S, steering.way()).forEach(sound);
  },
  isOver: (S) => S.over || S.won,
  shouldWaitAfter: (cause) => cause === "resume",
  atStake: ({ best }) => beatsBest(page, "metres", engine.metres(best)),
  // Nothing is saved in the first second. The seed goes along because `restore` needs a fresh
  // generator made from it.
  snapshot: ({ state, seed }) => state.t >= 1 && { s: engine.snapshot(state), seed },
  restore(saved, random) {
    // Refuses a climb of the other sort: an endless one has summit 0 and doesn't fit a daily with
    // 20,000. A damaged save gives null here too.
    const S = engine.restore(saved.s, random);
    return S?.summit === summit ? S : null;
  },
  result,
});

function showHeight({ y }: Climb): void {
  // Runs at each draw, but touches the page only when the whole metre changes: heights 1230 to
  // 1239 all show 123.
  if (engine.metres(y) === shownMetres) return;
  shownMetres = engine.metres(y);
  heightBadge.textContent = inMetres(shownMetres);
}

function sound(event: HopEvent): void {
  if (event === "jump") Tavrin.audio.sfx("tap");
  else Tavrin.feedback(FEEDBACK[event]);
}

function result({ state: { best, won }, tries }: Run<Climb>): RunResult {
  const metres = engine.metres(won ? summit : best); // the last jump went higher than the summit
  if (metres >= 500) achievements.unlock("hop-500");
  // The daily summit is at 2000 m itself and has its own achievement, so this one is for endless
  // climbs.
  if (metres >= 2000 && day === null) achievements.unlock("hop-2k");
  if (won) achievements.unlock("hop-summit");

  // 1000 m give 2 + 6 = 8 coins and 6 + 25 = 31 points. Coins stop growing at 4200 m, points at
  // 4560 m.
  const pay = {
    coins: Math.min(30, 2 + Math.floor(metres / 150)),
    points: Math.min(120, 6 + Math.floor(metres / 40)),
  };
  // `line` is taken out because it belongs in the list of lines below; the rest goes into the
  // result as it is.
  const { line, ...recorded } = day === null ? endless(metres, pay) : daily(won, tries, pay);
  return {
    ...recorded,
    after: [700, 200],
    title: t(won ? "summit" : "fell"),
    lines: [{ label: t("height"), value: inMetres(metres) }, line],
    shareText: shareText(about.name.fa, day, `${metres} متر`),
    ...(won && { onRetry: null }),
  };
}

function endless(metres: number, pay: Pay) {
  const note = () => t("bestM", { n: num(metres) });
  // The key "metres" must stay the same as in `atStake` and `show`, which read this record.
  const best = recordBest(about.id, "metres", metres, { label: t("best"), note, show: inMetres });
  return { won: null, ...pay, ...best };
}

/** Only a climb that reaches the summit counts as the day's result. */
function daily(won: boolean, tries: number, pay: Pay) {
  const record = { label: inMetres(engine.metres(summit)), win: true, tries };
  // A fall never reaches `recordDaily`, so it leaves the day's record alone.
  const paid = won ? recordDaily(about.id, day, pay, record) : FALLEN_DAILY;
  return { won, ...paid, line: { label: t("tries"), value: num(tries) } };
}

run.start({
  view: screen.root,
  tutorial: tutorialPages(t, [1, 2, 3], tutorialDrawings),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← → / A D", t("kSteer")],
      ["R", t("newRun")],
    ],
  }),
  restartKey: "r",
  reset: view.remember,
  show({ state }, isWaiting) {
    // False on a daily, so the best of the endless climbs isn't shown there.
    const best = day === null && Tavrin.stats.getBest(about.id, "metres");
    screen.showBadges([dayBadge, heightBadge, best ? t("bestM", { n: num(best) }) : false, gear]);
    showHeight(state);
    const hint = t(steering.usesTilt() ? "howTilt" : "howTouch");
    screen.say(isWaiting ? t("tapGo") : run.isEnded() ? "" : hint, hint);
  },
  // on the summit there are no more steps
  animate: (S, { dt }) => S.won && engine.straighten(S, dt),
  draw(S, ahead) {
    view.draw(S, ahead);
    showHeight(S);
  },
  release: steering.release,
});
