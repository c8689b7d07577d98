import { Tavrin } from "../../core/tavrin";
import { isArrow } from "../../game-kit/input/arrows";
import { refill } from "../../game-kit/input/focus";
import { makeChoices } from "../../game-kit/page/choices";
import { greetUnlessResumed, startPage } from "../../game-kit/page/life";
import { askFirst, openPage } from "../../game-kit/page/page";
import { slowStart } from "../../game-kit/page/slow-start";
import { drawSeed } from "../../game-kit/rules/draws";
import { makeTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import { JigsawEngineFactory, type JigsawState } from "./engine";
import { help, tutorial } from "./guides";
import { makeHand } from "./hand";
import { makeKeys } from "./keys";
import { JigsawPictures } from "./pictures";
import { painted } from "./pieces";
import { type Prefs, prefsFor } from "./prefs";
import { followWindow } from "./resizing";
import { cardPaint, finishedResult } from "./result";
import { texts } from "./texts";
import { type Moves, makeView } from "./view";

const WIN_MS = 900; // time to look at the picture before the result covers it
const SETTLED_MS = 60; // a page may get its final height shortly after it has started

const engine = JigsawEngineFactory();
const pictures = JigsawPictures();
const page = openPage(about, texts, { mood: "sudoku" });
const { ctx, t, day } = page;
const { el, ui } = Tavrin;

const choices = makeChoices<Prefs>(ctx, prefsFor(engine.COUNTS));
const prefs = choices.last;
const redrawing = makeTimer();
let game: JigsawState;
let isFirst = true; // whether the page has had no game yet
let isSheetPending = false; // between the last piece and the result

const view = makeView({ engine, pictures, t, main: ctx.main });
const moves: Moves = { engine, game: () => game, landed, missed };
const hand = makeHand(view, moves);
const keys = makeKeys(view, moves);

const pictureName = () => t(`pic_${game.pic}`);

function offered(): number[] {
  const { w, h } = view.room();
  return engine.offered(w, h);
}

/** The count, reduced to the largest one that is offered in this window. */
const usable = (count: number) => Math.min(count, Math.max(...offered()));

function dealDaily(date: string): JigsawState {
  const { seed, rng } = Tavrin.daily(about.id, date);
  return engine.deal(engine.DAILY_COUNT, seed, rng, rng.pick(engine.picsFor(engine.DAILY_COUNT)));
}

function dealNext(count: number): JigsawState {
  const seed = drawSeed();
  const random = Tavrin.rng(seed);
  const { done, last } = prefs();
  const { id, finished } = engine.pick(count, done[count], last, random);
  choices.keep({ done: { ...done, [count]: finished }, last: id });
  return engine.deal(count, seed, random, id);
}

function newGame(count: number): void {
  page.begin();
  start(day === null ? dealNext(count) : dealDaily(day));
  ctx.save();
}

/** Shows a new or a resumed jigsaw. */
function start(state: JigsawState): void {
  hand.letGo();
  game = state;
  isSheetPending = false;
  renderTop();
  if (isFirst) {
    // painting takes a while, so the page shows the empty frame first
    view.fit(game.count);
    slowStart(() => view.layOut(game));
  } else {
    view.tray.root.scrollTo(0, 0);
    view.layOut(game);
  }
  isFirst = false;
  keys.reset();
  render();
}

function render(): void {
  ctx.setStat("left", game.tray.length);
  view.render(game);
}

function renderTop(): void {
  const badge = (text: string) => el("span", { class: "tv-badge", text });
  const shown = [...offered(), game.count];
  const counts = engine.COUNTS.filter((count) => shown.includes(count));
  const choices = counts.map((value) => ({ value, label: Tavrin.num(value) }));
  refill(view.top, [
    day === null ? ui.segmented(choices, game.count, askCount, t("pieces")) : badge(t("dailyJg")),
    badge(pictureName()),
  ]);
}

/** Lays out the board again, unless the player is holding a piece. Returns whether it did. */
function refit(): boolean {
  if (hand.isBusy()) return false;
  view.layOut(game);
  renderTop();
  keys.show();
  return true;
}

function landed(piece: number, from = view.tray.boxOf(piece)): void {
  if (!engine.place(game, piece)) return;
  if (hand.holds(piece)) hand.letGo();
  if (keys.holds(piece)) keys.reset();
  view.tray.remove(piece);
  view.frame.land(piece, from);
  Tavrin.feedback("place");
  render();
  if (game.done) won();
  else ctx.save();
}

function missed(piece: number): void {
  engine.miss(game);
  Tavrin.feedback("bad");
  view.tray.shake(piece);
  render();
  ctx.save();
}

/** Pays and records the jigsaw as soon as its last piece has landed. */
function won(): void {
  const { count, pic } = game;
  const { done } = prefs();
  const finished = done[count] ?? [];
  isSheetPending = true;
  if (!finished.includes(pic)) choices.keep({ done: { ...done, [count]: [...finished, pic] } });
  Tavrin.feedback("good");
  const result = {
    ...finishedResult(t, game, day, page.clock.stop()),
    paint: cardPaint(pictures, pic),
    againLabel: t("newPicture"),
    onAgain: () => newGame(count),
  };
  void page.finish(result, ui.reduceMotion() ? 0 : WIN_MS).then(() => {
    isSheetPending = false;
  });
}

/** A game with nothing but misses can be given up without asking. */
const atStake = () => !game.done && game.placed.length > 0;

function askNew(): void {
  if (!isSheetPending && day === null) {
    askFirst(atStake(), t("newPicture"), () => newGame(game.count));
  }
}

function askCount(count: number): void {
  if (count === game.count) return;
  renderTop(); // puts the picker back, as the player may still cancel
  if (isSheetPending) return;
  askFirst(atStake(), t("newPicture"), () => {
    choices.keep({ count });
    newGame(count);
  });
}

function showPreview(): void {
  const w = Math.min(260, innerWidth - 120);
  const { canvas } = painted(pictures, game.pic, w, Math.round(w * engine.ASPECT));
  canvas.className = "jg-preview";
  canvas.style.width = "auto"; // so that a low window can make it smaller
  const { box } = ui.modal({
    title: pictureName(),
    body: [canvas],
    actions: [{ label: t("done"), kind: "primary" }],
  });
  box.classList.add("jg-look");
}

function useKey(event: KeyboardEvent): boolean {
  if (game.done) return false;
  if (Tavrin.keyIs(event, "p")) showPreview();
  else if (Tavrin.keyIs(event, "r")) askNew();
  else return keys.useKey(event);
  return true;
}

function snapshot() {
  const { count, seed, pic, tray, placed, misses, done } = game;
  const isUnderWay = !done && (placed.length > 0 || misses > 0);
  return isUnderWay && { s: { count, seed, pic, tray, placed, misses } };
}

const pages = tutorial(t, engine, view.isSide);
ctx.stat("left", t("left"));
startPage(page, {
  view: view.root,
  tutorial: pages,
  help: () => help(t, day !== null),
  buttons: [
    { icon: "eye", label: t("preview"), onClick: showPreview },
    day === null && { icon: "refresh", label: t("newPicture"), onClick: askNew },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  snapshot,
  resume({ s }) {
    const state = engine.restore(s);
    if (!state || state.done) return false;
    start(state);
    return true;
  },
  fresh: () => newGame(usable(prefs().count)),
  greet: greetUnlessResumed(page, pages),
});
followWindow(view.grown, refit);
// a device may discard the canvases of a page that is in the background
view.root.addEventListener("contextrestored", () => redrawing.after(0, refit), true);
setTimeout(() => view.grown().some(Boolean) && refit(), SETTLED_MS);
