/*
 * Puts the bowling page together from the shared throw page, the engine, the canvas and the input.
 * `makeHand` yields a throw, `ballOf` turns it into a ball with its roll, and `match.launch`
 * starts the flight. The outcome is thus simulated before it is seen, and `draw` just plays back
 * its samples by the clock. The game state stays in `match.play()` and is read afresh by each
 * callback.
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
import { dailyBadge } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { about } from "./about";
import { PICTURE, paintAim, paintLane, paintPlay, rackOf } from "./art";
import { fillCard } from "./cards";
import { BowlingEngineFactory } from "./engine";
import { type Ball, SAMPLES_PER_MS } from "./game";
import { makeHand } from "./hand";
import { bowlingRules } from "./rules";
import { texts } from "./texts";
import { drawings } from "./tutorial";

const engine = BowlingEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { el, num, feedback } = Tavrin;

const { rules, ballOf } = bowlingRules(page, engine);
/**
 * `match` comes before the board, which needs its `redraw`, and the hand needs both.
 */
const match = makeThrowPage(page, rules);
const board = makeCanvas({ prefix: "bw", label: t("laneLabel"), ...PICTURE, redraw: match.redraw });
const stampLane = board.stamp(PICTURE.width, PICTURE.height, (pen) => {
  // The stamp is placed by its centre in `draw`, so the lane, painted from its top left corner, is
  // moved back by half its size.
  pen.translate(-PICTURE.width / 2, -PICTURE.height / 2);
  paintLane(pen);
});
const area = page.ctx.main;
area.classList.add("bw-main");
const hand = makeHand(t, area, match, board, (thrown) =>
  match.launch(ballOf(match.play().G, thrown)),
);
/**
 * The two elements are kept for the whole visit; `fillCard` refills them instead of replacing
 * them.
 */
const cards = [el("div"), el("div")];
const tutorial = tutorialPages(t, [1, 2, 3], drawings);

function showRoll(pen: Pen, ball: Flight<Ball>, now: number): void {
  const { standing, turn } = match.play().G.s;
  // 0.081 samples fall due per millisecond, so one second into the flight sample 81 is shown. A
  // late frame skips samples rather than slowing the ball, and the clamp holds the last one.
  const due = Math.floor((now - ball.t0) * SAMPLES_PER_MS);
  const { b, p } = ball.frames[Tavrin.clamp(due, 0, ball.frames.length - 1)];
  // Once past the pit the ball is no longer painted, but the pins are.
  paintPlay(pen, p, b[1] < engine.PIT && { x: b[0], y: b[1], seat: turn });
  // Counts pins that stood before this roll and are now down or gone. This relies on `standing`
  // keeping its old value during the flight.
  const hits = p.filter(([, , state], i) => standing[i] && state > 0).length;
  if (hits > ball.hits) feedback("pin");
  // Three or more pins falling between two frames get a second sound 45 ms later, so that they
  // don't sound like one.
  if (hits > ball.hits + 2) setTimeout(() => feedback("pin"), 45);
  // The count never goes down, so a fallen pin isn't heard twice.
  ball.hits = Math.max(hits, ball.hits);
}

function draw(now: number): boolean {
  const { G, flight } = match.play();
  const pen = board.begin();
  const aim = hand.aim();
  // The lane goes first, as it covers the whole picture.
  stampLane(PICTURE.width / 2, PICTURE.height / 2);
  if (aim) paintAim(pen, aim);
  if (flight) showRoll(pen, flight, now);
  else {
    const seat = G.s.turn;
    // While aiming, the ball waits just beyond the foul line, at the aimed x or else where the
    // seat last released it.
    const ball = match.isAiming() && { x: aim?.x ?? G.stand[seat], y: 0.25, seat };
    // After a roll, `shown` keeps the fallen pins in view until the next turn; then the standing
    // rack is painted.
    paintPlay(pen, G.shown?.fallen.p ?? rackOf(G.s.standing), ball);
  }
  return false;
}

function badges(): HTMLElement[] {
  // Frames are counted from 0 in the state.
  const text = t("frameN", { n: num(match.play().G.s.frame + 1) });
  if (day === null) return [match.modeBadge("", text)];
  return [dailyBadge(t("dailyBowling"), day), el("span", { class: "tv-badge", text })];
}

function status(): string {
  const { G, message } = match.play();
  // A message, such as the spin just set, takes precedence over whose turn it is.
  if (message) return message;
  if (!match.isAiming()) return whoseTurn(t, match);
  return facts(G.mode === "people" && whoseTurn(t, match), t("swipe"));
}

function longestStatus(): string {
  if (day !== null) return t("laneOily");
  if (match.play().G.mode !== "people") return t("swipe");
  return facts(t("turnOf", { n: match.seats.name(1) }), t("swipe"));
}

match.start({
  prefix: "bw",
  board,
  badges,
  // One card is filled per seat in the game, so the second stays unused when a player bowls alone.
  cards: () => match.play().G.s.frames.map((_, seat) => fillCard(cards[seat], engine, match, seat)),
  status: () => [status(), longestStatus()],
  showPads: (line) => line.classList.toggle("bw-status--big", match.play().G.shown?.isBig === true),
  draw,
  dropAim: hand.drop,
  useKey: hand.useKey,
  keyOptions: { repeats: isArrow },
  tutorial,
  greet: greetNewGames(page, tutorial),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← →", t("moveKey")],
      ["↑ ↓", t("aimKey")],
      ["Z / X", t("spinKey")],
      ["Space / Enter", t("throwKey")],
    ],
  }),
});
