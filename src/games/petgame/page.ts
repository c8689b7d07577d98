/*
 * Puts the critter game on its page and runs it. A change of board size leads to `redraw`, which
 * makes the one shared `field` the first time, using the chosen settings, and starts the loop;
 * from then on `frame` steps and draws it. Touches go through `poke` and keys through `takeKeys`,
 * and both count a pop in `onPop`. `frame` also watches for held corners, the way out, after which
 * `hasLeft` keeps it idle until the page is shown again.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point } from "../../game-kit/boards/canvas";
import { mountPage } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { makePrefRows } from "../../game-kit/panels/pref-rows";
import { isWhole } from "../../game-kit/rules/checks";
import { type FrameTime, makeFrameLoop } from "../../game-kit/time/timing";
import { about } from "./about";
import { PetEngineFactory } from "./engine";
import type { Field, Mode, Speed } from "./field";
import { takeKeys } from "./keys";
import { texts } from "./texts";
import { followTouches } from "./touches";
import { cornersDrawing } from "./tutorial";
import { makeFieldView } from "./view";

const FIRST_FRAME_S = 0.016; // as the first frame has no `dt`
const POPS = ["pgPop0", "pgPop1", "pgPop2"] as const;
const MODE_NAMES = {
  mixed: "pgMixed",
  mouse: "pgMice",
  bug: "pgBugs",
  butterfly: "pgButterflies",
  light: "pgLights",
} as const;
const SPEED_NAMES = { slow: "speedSlow", normal: "speedNormal", fast: "speedFast" } as const;

const engine = PetEngineFactory();
const page = openPage(about, texts);
const { ctx, t } = page;
const { el, ui, audio, achievements } = Tavrin;
const { random } = Math;

const prefs = makePrefRows<{ mode: Mode; speed: Speed; sound: boolean }>(ctx, {
  mode: {
    label: t("pgKind"),
    options: engine.MODES.map((value) => ({ value, label: t(MODE_NAMES[value]) })),
    fallback: "mixed",
    wraps: true,
    // Before the board has its size there is no field to change, and `redraw` reads the new choice
    // itself when it makes one.
    onChange: () => field && engine.setMode(field, prefs.last().mode, random),
  },
  speed: {
    label: t("cardSpeed"),
    options: (["slow", "normal", "fast"] as const).map((value) => ({
      value,
      label: t(SPEED_NAMES[value]),
    })),
    fallback: "normal",
    onChange: () => field && engine.setSpeed(field, prefs.last().speed),
  },
  sound: {
    label: t("pgSound"),
    options: [
      { value: true, label: t("motionOn") },
      { value: false, label: t("motionOff") },
    ],
    fallback: true,
  },
});

let field: Field | null = null; // null until the page has its size
let hasLeft = false; // through the corners; false again once the page is shown again

const loop = makeFrameLoop({ cap: 0.05, runsUnderDialogs: true, frame });
/**
 * `redraw` uses `view` and `board`, so it must not be called until both are assigned.
 */
const view = makeFieldView(engine, t("pgScene"), redraw);
const { board } = view;
const touches = followTouches(ctx.main, board, poke);

function redraw(): void {
  const { width, height } = board;
  if (!field) {
    field = engine.newField(width, height, prefs.last().mode, prefs.last().speed);
    engine.fill(field, random);
    loop.start();
  } else if (Math.max(Math.abs(width - field.W), Math.abs(height - field.H)) > 0.5) {
    // Differences of half a unit or less are left alone: from 390 to 390.4 the field keeps its
    // size, to 391 it is resized.
    engine.resize(field, width, height);
  }
  view.draw(field);
}

function frame({ dt, isHeld }: FrameTime): boolean {
  if (!field || hasLeft) return false;
  if (isHeld) return true;
  const seconds = dt || FIRST_FRAME_S;
  engine.step(field, seconds, random);
  const isOnCorners = engine.cornersHeld(touches.points(), field.W, field.H);
  if (engine.holdStep(field, isOnCorners, seconds)) {
    // Set before going back, so that a further frame returns at once and cannot leave a second
    // time.
    hasLeft = true;
    Tavrin.haptic("success");
    Tavrin.back();
    return false;
  }
  view.draw(field);
  return true;
}

function poke({ x, y }: Point): void {
  const critter = field && engine.hit(field, x, y);
  if (!field || !critter) return;
  engine.pop(field, critter, random);
  if (!ui.reduceMotion()) Tavrin.haptic("tap");
  onPop();
}

/**
 * Counts a pop made by touch or by key. The award asks for at least 100, not exactly 100, so a
 * count that is already past it can still unlock it.
 */
function onPop(): void {
  if (prefs.last().sound) audio.sfx(POPS[Math.floor(random() * POPS.length)]);
  const stored = ctx.store.get("pops"); // another tab may have counted further
  const pops = isWhole(stored, 0) ? stored + 1 : 1;
  ctx.store.set("pops", pops);
  // there is no result sheet that would announce the award
  if (pops >= 100 && achievements.unlock("pet-hundred")) achievements.announceAwards();
}

function letGo(): void {
  touches.release();
  if (field) field.hold = 0;
}

const tutorial = [{ title: t("pgTutTitle"), text: t("pgTutText"), art: cornersDrawing() }];

function showSettings(): void {
  const { box } = ui.modal({
    title: t("settings"),
    closeButton: true,
    body: el("div", { class: "tv-list" }, prefs.rows()),
    actions: [{ label: t("done"), kind: "primary" }],
  });
  box.classList.add("pg-settings");
}

mountPage(page, {
  view: board.box,
  tutorial,
  help: () => ({
    rules: t("pgRules"),
    keys: [
      [t("pgKeys"), t("pgKeyWhat")],
      [t("pgCorners"), t("pgCornersWhat")],
    ],
  }),
  buttons: [{ icon: "gear", label: t("settings"), onClick: showSettings }],
});
// A key has no position, so the engine picks the critter; nothing is counted when none was popped.
takeKeys(() => {
  if (field && engine.popAny(field, random)) onPop();
});
Tavrin.onPause(letGo);
// A page restored from the browser's back/forward cache keeps its variables, so `hasLeft` can
// still be true and the loop at rest. On a first load `persisted` is false, and `redraw` starts
// the loop instead.
addEventListener("pageshow", ({ persisted }) => {
  if (!persisted) return;
  hasLeft = false;
  letGo();
  loop.start();
});
ctx.tutorialIfNew(tutorial);
