/*
 * Sets up the darts page when the module is loaded and hands its parts to the shared throw page.
 * `hand` turns pointers and keys into a landing and launches it through `match`; the functions
 * here read the game anew from match.play() whenever they paint or write a text. The order of the
 * constants matters: the canvas needs match.redraw, the hand needs both the canvas and the match,
 * and match.start() comes last because it receives the finished pieces.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import type { Pen } from "../../game-kit/boards/shapes";
import { whoseTurn } from "../../game-kit/frames/throw/sports";
import { makeThrowPage } from "../../game-kit/frames/throw/throw";
import type { Flight } from "../../game-kit/frames/throw/throw-parts";
import { isArrow } from "../../game-kit/input/arrows";
import { greetNewGames } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { choiceBadge, dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { about } from "./about";
import { paintBars, paintBoard, paintDart, paintScores, paintSight, SIDE, stanceAt } from "./art";
import { cardOf, dartText } from "./cards";
import { DartsEngineFactory, type Landing } from "./engine";
import { DAILY_DARTS } from "./game";
import { makeHand } from "./hand";
import { dartsRules, FLIGHT_MS } from "./rules";
import { texts } from "./texts";
import { drawings } from "./tutorial";

const engine = DartsEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { el, num } = Tavrin;

const match = makeThrowPage(page, dartsRules(page, engine));
const board = makeCanvas({
  prefix: "dt",
  label: t("boardLabel"),
  width: SIDE,
  height: SIDE,
  redraw: match.redraw,
});
const stampBoard = board.stamp(SIDE, SIDE, (pen) => paintBoard(pen, engine));
const hand = makeHand(page, engine, match, board);
const finishLine = el("p", { class: "dt-hint" });
const tutorial = tutorialPages(t, [1, 2, 3], drawings);

/** Paints the dart in flight: large and tilted at first, and finally as it will stick in the board. */
function paintFlight(pen: Pen, { x, y, t0 }: Flight<Landing>, now: number): void {
  // With reduced motion the dart is at its landing point from the start. Otherwise the clamp
  // covers times before the throw and after the landing.
  const way = Tavrin.ui.reduceMotion() ? 1 : Tavrin.clamp((now - t0) / FLIGHT_MS, 0, 1);
  // The dart comes from below, where y is positive. Thrown at the centre, it starts at y = 1.3, is
  // at 0.65 - 0.75 = -0.1 halfway and ends at exactly 0.
  const at = engine.arc(way, 0.35 * x, 1.3, x, y, 0.75);
  // 2.8 times the final size at first, about 1.7 times halfway, and 1 on landing.
  const scale = 1 + 1.8 * (1 - way) ** 1.4;
  const end = stanceAt(engine, x, y);
  // The flight's share shrinks to nothing as `way` reaches 1, which leaves exactly the stance of a
  // dart stuck at this point.
  const stance = {
    tilt: at.dir * (1 - way) * 0.6 + end.tilt * way,
    height: 1 - way + end.height * way,
  };
  paintDart(pen, engine, { ...at, seat: match.turn() }, scale, stance);
}

/**
 * The result is true while a sight is shown or the lines are in use, since both depend on `now`.
 */
function draw(now: number): boolean {
  const { G, flight } = match.play();
  const pen = board.begin();
  pen.translate(SIDE / 2, SIDE / 2);
  stampBoard(0, 0);
  // Later shapes cover earlier ones: the scores stay readable on top of the darts, and the dart in
  // flight passes over both.
  for (const mark of G.marks) paintDart(pen, engine, mark);
  paintScores(pen, G.marks);
  if (flight) paintFlight(pen, flight, now);
  if (!match.isAiming()) return false;
  const sight = hand.sight(now);
  if (sight) paintSight(pen, ...sight);
  // hand.bars() also starts a line's sweep if none is running, so it is called only once a throw
  // is possible.
  if (hand.usesBars() && match.canAim()) paintBars(pen, ...hand.bars(now));
  return sight !== null || hand.usesBars();
}

function badges(): HTMLElement[] {
  const { start, s } = match.play().G;
  const way = t(hand.usesBars() ? "aimBars" : "aimDrag");
  const toggle = choiceBadge(t("labelled", { label: t("aimMode"), value: way }), hand.toggle);
  if (day === null) return [match.modeBadge(num(start)), toggle];
  const used = Tavrin.figure(num(`${s.thrown[0]}/${DAILY_DARTS}`));
  const task = el("span", { class: "tv-badge tv-badge--day" }, [
    t("dailySolo"),
    el("span", {}, [t("sep"), used]),
  ]);
  return [dailyBadge(t("dailyDarts"), day), task, toggle];
}

function status(): string {
  const { G, message } = match.play();
  if (message) return message;
  // A message about the last dart goes first, then whose turn it is, and the hint appears only
  // while aiming.
  if (!match.isAiming()) return whoseTurn(t, match);
  return facts(G.mode === "people" && whoseTurn(t, match), t(hand.hint()));
}

function longestStatus(): string {
  const hint = t("aimTouch");
  if (match.play().G.mode === "people") return facts(t("turnOf", { n: match.seats.name(1) }), hint);
  // Compares numbers of characters, not measured widths.
  const bust = `T20 · 60 — ${t("bust")}`;
  return bust.length > hint.length ? bust : hint;
}

function finishHint(): string {
  const { rem, turn, darts } = match.play().G.s;
  // 170 is the highest finish with three darts: T20, T20 and the double bull. Above it no advice
  // is shown, whereas an impossible finish below it, such as 60 with one dart left, gives the
  // "noFinish" text.
  if (match.isOver() || match.seats.isBot(turn) || rem[turn] > 170) return "";
  const way = engine.checkout(rem[turn], 3 - darts.length);
  if (!way) return t("noFinish");
  // `pair` isolates each bed, because Latin letters would reverse their order in Persian
  const beds = way.map((label) => Tavrin.pair([dartText(t, engine.bedOf(label))]));
  return t("labelled", { label: t("finish"), value: facts(...beds) });
}

match.start({
  prefix: "dt",
  board,
  pads: [finishLine],
  badges,
  cards: () => match.play().G.s.rem.map((_, seat) => cardOf(t, engine, match, seat)),
  status: () => [status(), longestStatus()],
  showPads() {
    finishLine.textContent = finishHint();
  },
  draw,
  dropAim: hand.drop,
  useKey: hand.useKey,
  keyOptions: { repeats: isArrow },
  tutorial,
  greet: greetNewGames(page, tutorial),
  help: () => ({
    rules: [t("rules"), t("aimHelp")],
    keys: [
      ["← → ↑ ↓ / Shift", t("aimKey")],
      ["Space / Enter", facts(t("throwKey"), t("stopKey"))],
    ],
  }),
});
