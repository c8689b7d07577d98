/*
 * Runs a deal from the first tile to the result. Taps, keys and buttons change the one deal `S`
 * through the engine; after that the marks are updated, the deal is saved and the page is painted
 * from `S` and `marks`. `play` is where both are set, for a fresh deal and a resumed one alike, so
 * it has to run before anything that reads them. The clock is polled separately and tells the
 * player when the time is up, but doesn't end the deal.
 */
import { Tavrin } from "../../core/tavrin";
import { followMedia } from "../../game-kit/boards/media";
import { dropFocus } from "../../game-kit/input/focus";
import { isPress } from "../../game-kit/input/press-key";
import { copyOfPrefs, makeChoices } from "../../game-kit/page/choices";
import { greet, startPage } from "../../game-kit/page/life";
import { askFirst, dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { wrap } from "../../game-kit/rules/wrap";
import { makeSeenTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import { MahjongEngineFactory } from "./engine";
import { LAYOUT_NAMES, type Layout } from "./layouts";
import { recordDeal, timeLeft } from "./result";
import { type Deal, readDeal } from "./saved";
import { makeSide, type Prefs } from "./side";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { type Marks, makeMahjongView } from "./view";

const MAX_SHUFFLES = 3;
const isNarrow = followMedia("(max-width: 599px)", paint); // the turtle's tiles are small there
const CURSOR_STEPS: Record<string, number> = { ArrowLeft: -1, ArrowRight: 1 };

const engine = MahjongEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { ctx, t, day, clock } = page;
const { el, ui, feedback } = Tavrin;

const choices = makeChoices<Prefs>(ctx, {
  layout: { allowed: LAYOUT_NAMES, fallback: "small" },
  timed: { allowed: [false, true], fallback: false },
});
const prefs = choices.last;

const side = makeSide(t, {
  choose,
  hint: showHint,
  shuffle: doShuffle,
  // The view is made after the side, since it needs `side.offerFit`, so it may be looked up only
  // when the button is pressed.
  fit: (): void => view.fitBoard(),
});
const view = makeMahjongView(engine, t, { tap, onZoom: side.offerFit });
const tutorial = tutorialPages(t, [1, 2, 3], drawings);

const deadEnd = makeSeenTimer(); // tells the player when the last pair has flown
let S: Deal;
let marks: Marks;
let isTimeUpShown = false;

function newGame(layout: Layout): void {
  // The solution is dropped here, so it is neither kept in `S` nor saved with it.
  const { solution: _, ...dealt } = engine.deal(layout, dayDraws(page));
  page.begin();
  play({ ...dealt, daily: day, timed: day === null && prefs().timed });
  ctx.save();
}

const dealAgain = () => newGame(S.layout);
const atStake = () => S.history.length > 0 && !S.done;
const askNew = () => askFirst(atStake(), t("newDeal"), dealAgain);

function play(deal: Deal): void {
  S = deal;
  marks = { sel: -1, cur: -1, hint: [] };
  // A deal resumed after its time ran out must not announce that again.
  isTimeUpShown = timeLeft(S, clock.played()) === 0;
  deadEnd.stop();
  view.build(S);
  render();
  tickClock();
}

/**
 * Whatever isn't in the change comes from the deal on the table, not from the stored choices.
 * Nothing is kept until the player agrees to give up the current deal, so cancelling leaves the
 * choices as they were.
 */
function choose(change: Partial<Prefs>): void {
  const chosen = { layout: S.layout, timed: S.timed, ...change };
  if (chosen.layout === S.layout && chosen.timed === S.timed) return;
  askFirst(atStake(), t("newDeal"), () => {
    choices.keep(chosen);
    newGame(prefs().layout);
  });
}

function render(): void {
  // A resumed deal counts the shuffles in its stored history, which may be more than the maximum,
  // hence the lower bound of 0.
  side.show(S, Math.max(0, MAX_SHUFFLES - S.shuffles));
  paint();
}

function paint(): void {
  const pairs = engine.freePairs(S).length;
  const note = S.layout === "turtle" && isNarrow.matches && !S.done ? t("turtleNote") : "";
  view.paint(marks);
  ctx.setStat("left", engine.left(S));
  ctx.setStat("pairs", pairs);
  side.say(pairs === 0 && !S.done ? t("noPairs") : note, note);
}

function tickClock(): void {
  if (!S.timed || S.done) return;
  const left = timeLeft(S, clock.played());
  side.showTime(left);
  if (left > 0 || isTimeUpShown) return;
  isTimeUpShown = true;
  ui.toast({ icon: "bolt", title: t("timeUp"), sub: t("timeUpSub") });
}

function tap(tile: number): void {
  if (S.gone[tile]) return;
  if (!engine.isFree(S, tile)) {
    feedback("bad");
    view.shake(tile);
    return;
  }
  const { sel } = marks;
  // A hint survives as long as the player taps the tiles it shows.
  if (!marks.hint.includes(tile)) marks.hint = [];
  if (sel >= 0 && engine.remove(S, sel, tile)) {
    pairTaken(sel, tile);
    return;
  }
  // A second tap on the selected tile clears the selection; a tile that can't be taken with the
  // selected one replaces it.
  marks.sel = sel === tile ? -1 : tile;
  feedback(sel < 0 ? "select" : "tap");
  paint();
}

/** Clears the selection and the hint after the tiles have changed. */
function changed(): void {
  // The cursor stays on its tile unless that has gone. With no cursor, `S.gone[-1]` is undefined,
  // so -1 is kept.
  marks = { sel: -1, cur: S.gone[marks.cur] ? -1 : marks.cur, hint: [] };
  deadEnd.stop();
  ctx.save();
}

/** Shows the tiles after an undo or a shuffle. */
function rearranged(): void {
  view.clearClashes();
  changed();
  render();
}

function pairTaken(a: number, b: number): void {
  // The clash starts before the repaint, which marks both tiles as gone.
  const flight = view.clash(a, b);
  changed();
  if (S.done) {
    finish(flight);
    return;
  }
  paint();
  // The message waits until the pair has flown. An undo or a shuffle in the meantime stops the
  // timer through `changed`.
  if (engine.freePairs(S).length === 0) deadEnd.after(flight, stuck);
}

function stuck(): void {
  // A hint can lead here while the timer is still running, and the message would then come twice.
  deadEnd.stop();
  const canShuffle = S.shuffles < MAX_SHUFFLES;
  const wayOut = canShuffle
    ? { label: t("shuffle"), onClick: doShuffle }
    : { label: t("newDeal"), onClick: askNew };
  ui.modal({
    title: t("noPairs"),
    body: t(canShuffle ? "noPairsSub" : "noShufflesSub"),
    actions: [
      { label: t("undo"), onClick: undo },
      { ...wayOut, kind: "primary" },
    ],
  });
}

function showHint(): void {
  if (S.done) return;
  const [pair] = engine.freePairs(S);
  if (!pair) {
    stuck();
    return;
  }
  marks.hint = pair;
  // Asking again for the same pair counts again, and a single hint already costs the bonus for a
  // clean win.
  S.hints++;
  feedback("select");
  ctx.save();
  paint();
  view.showAll(pair);
}

function doShuffle(): void {
  // At the limit the engine isn't asked at all, so the tiles stay put. The draws are named after
  // the shuffles so far: s0, s1, then s2.
  if (S.shuffles >= MAX_SHUFFLES || !engine.reshuffle(S, dayDraws(page, `s${S.shuffles}`))) {
    feedback("bad");
    return;
  }
  Tavrin.audio.sfx("chain");
  rearranged();
}

function undo(): void {
  if (S.done) return;
  if (!engine.undo(S)) {
    feedback("bad");
    return;
  }
  feedback("tap");
  rearranged();
}

/** Ends the deal. The last pair can be seen for `flight` ms. */
function finish(flight: number): void {
  const played = clock.stop();
  // `tickClock` skips a deal that is done, so the final time has to be shown here.
  side.showTime(timeLeft(S, played));
  render();
  view.fitBoard();
  const result = { ...recordDeal(S, played, t), onAgain: dealAgain };
  void page.finish(result, flight);
}

/** Moves the cursor through the free tiles, which are in order from left to right. */
function moveCursor(step: number): void {
  const places = engine.LAYOUTS[S.layout];
  // Tiles with the same x go from top to bottom, and at the same spot the higher layer comes
  // first.
  const free = engine.freeTiles(S).sort((a, b) => {
    const [ax, ay, az] = places[a];
    const [bx, by, bz] = places[b];
    return ax - bx || ay - by || bz - az;
  });
  const at = free.indexOf(marks.cur);
  // With no cursor, or one on a tile that is no longer free, either arrow starts at the leftmost
  // free tile. Otherwise it goes round: with 9 free tiles, a step right from index 8 leads to 0.
  marks.cur = free[at < 0 ? 0 : wrap(at + step, free.length)];
  dropFocus();
  view.showTile(marks.cur);
  paint();
}

/**
 * Returns whether the key was used. Once the deal is done every key is left alone, and Space or
 * Enter counts only while there is a cursor.
 */
function useKey(event: KeyboardEvent): boolean {
  if (S.done) return false;
  if (Tavrin.undoKey(event)) undo();
  else if (Tavrin.keyIs(event, "h")) showHint();
  else if (Tavrin.keyIs(event, "s")) doShuffle();
  else if (event.key in CURSOR_STEPS) moveCursor(CURSOR_STEPS[event.key]);
  else if (isPress(event) && marks.cur >= 0) tap(marks.cur);
  else return false;
  return true;
}

ctx.stat("left", t("left"));
ctx.stat("pairs", t("pairs"));

startPage(page, {
  view: el("div", { class: "tv-split mj-wrap" }, [view.root, side.root]),
  tutorial,
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← →", t("move")],
      ["Space / Enter", t("select")],
      ["H", t("hint")],
      ["S", t("shuffle")],
      ["U / Ctrl+Z", t("undo")],
    ],
  }),
  buttons: [
    { icon: "undo", label: t("undo"), onClick: undo },
    { icon: "refresh", label: t("newDeal"), onClick: askNew },
  ],
  useKey,
  keyOptions: { repeats: (event) => event.key in CURSOR_STEPS },
  savedAs: "s",
  savedBeside: copyOfPrefs(ctx),
  // False for a deal that is untouched or done; `readDeal` turns those down as well.
  snapshot: () => atStake() && S,
  resume(saved) {
    const deal = readDeal(saved, day);
    if (deal) play(deal);
    return deal !== null;
  },
  // The daily deal is medium whatever layout the player prefers.
  fresh: () => newGame(day === null ? prefs().layout : "medium"),
  greet: (isResumed) => isResumed || greet(page, tutorial),
});

setInterval(tickClock, 250);
