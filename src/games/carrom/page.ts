/*
 * Sets up the carrom page by handing the engine's rules, the pointer and key handling, the board
 * view and the wording to makeFlickPage, then starts it. The striker's position is kept in the
 * board itself, in `M.b[0]`: dragging, keys and the bot's slide all change it through `place`, and
 * `shoot` reads it from there. Once `resolve` has settled a shot, its outcome is turned into a
 * message and a feedback value.
 */
import { Tavrin } from "../../core/tavrin";
import { TavrinCue } from "../../cue/cue";
import { makeFlickPage } from "../../game-kit/frames/flick/flick";
import type { BotAim, Feedback, Flicking } from "../../game-kit/frames/flick/flick-parts";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { byMotion } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { COIN } from "./art";
import type { Board } from "./board";
import { CarromEngineFactory } from "./engine";
import type { Outcome } from "./rules";
import type { Strike } from "./strike";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

const SLIDE_MS = 450; // how long the bot's striker slides to its place
const NEAR_LINE = 8; // a finger this close to the line slides the striker

const engine = CarromEngineFactory(TavrinCue);
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { el, keyIs, num } = Tavrin;
const { RS, XL, XR, canPlace, place } = engine;

const strikerX = (M: Board) => M.b[0].x;
/**
 * Counts from the coins still left, so a coin returned as a penalty or to pay a debt lowers the
 * score again.
 */
const pocketed = (M: Board, side: number) => 9 - engine.left(M, side);

function choose(M: Board, level: string, random: () => number): BotAim {
  const { x: wanted, angle, power } = engine.choose(M, level, random);
  const from = strikerX(M);
  const near = engine.freeX(M, wanted);
  // If even the x from `freeX` can't be used, the striker stays where it is.
  const to = canPlace(M, near) ? near : from;
  // Halfway through a slide from 20 to 30 the striker stands at 25. A negative time counts as the
  // start, and the end uses `to` itself, so the shot starts from exactly that place.
  const approach = (ms: number) => {
    const way = Math.max(0, ms / byMotion(SLIDE_MS, 1));
    place(M, way < 1 ? from + (to - from) * way : to);
  };
  return { id: 0, angle, power, approach };
}

function messageOf(play: Flicking<Board>, outcome: Outcome): string {
  const { by } = outcome;
  const isBots = carrom.seats.isBot(by);
  const covered = t(carrom.seats.isYou(by) ? "cmCoveredYou" : "cmCovered", {
    n: carrom.seats.name(by),
  });
  // Conditions that don't hold leave a falsy entry, which the filter drops before joining.
  // `pending` is read after the shot was resolved, so it means that the queen still waits to be
  // covered.
  const sentences = [
    outcome.striker && t("cmFoul"),
    outcome.early && t("cmEarly"),
    outcome.earlyOp && t("cmEarlyOp"),
    outcome.owe && t("cmOwe"),
    outcome.paid > 0 && t("cmPaid"),
    outcome.covered && covered,
    !isBots && play.M.pending >= 0 && t("cmQueenIn"),
    outcome.queenBack && t("cmQueenBack"),
    !isBots && outcome.again && t("cmAgain"),
  ];
  return sentences.filter(Boolean).join(" ");
}

/**
 * Judged from the person's side: against the bot, its foul is good news and its pocketed coin a
 * thud. The foul is tested first, so coins pocketed in a foul don't count as a success.
 */
function feedbackOf({ mode }: Flicking<Board>, { by, foul, mine }: Outcome): Feedback | null {
  const isBots = mode === "bot" && by === 1;
  if (foul) return isBots ? "good" : "bad";
  if (mine === 0) return null;
  return isBots ? "thud" : "good";
}

/**
 * With no owner and nothing pending both fields are -1, which matches neither side, so no mark is
 * shown.
 */
function queenMark({ queenBy, pending }: Board, side: number): HTMLElement | false {
  if (queenBy !== side && pending !== side) return false;
  const look = pending === side ? "cm-queen cm-queen--pending" : "cm-queen";
  return el("i", { class: look, role: "img", "aria-label": t("tutTitle3") });
}

const carrom = makeFlickPage<Board, Strike, Outcome>(page, {
  prefix: "cm",
  rules: {
    DT: engine.Cue.DT,
    fresh: engine.board,
    snapshot: (M) => ({ m: engine.snapshot(M) }),
    restore: ({ m }) => engine.restore(m),
    played: (M) => M.shots,
    isOver: (M) => M.over,
    shoot: (M, { angle, power }) => engine.shoot(M, strikerX(M), angle, power),
    step: engine.step,
    resolve: engine.resolve,
    // A covered line gives a strike that is already at rest. `resolve` still counts it as a shot
    // with nothing pocketed, so a pending queen goes back to the board.
    forfeit: (M) =>
      canPlace(M, strikerX(M)) ? null : { move: engine.noShot(M), why: t("cmLineCovered") },
    choose,
  },
  handling: {
    pieces: (M) => [M.b[0]],
    reach: { units: 1.8 * RS, pixels: 22 },
    // The first half radius of a pull adds no power. `fullPull` is longer by the same amount, so a
    // full pull gives `powerOf(PULL)`; change both together.
    powerAt: (distance) => engine.powerOf(distance - RS / 2),
    fullPull: engine.PULL + RS / 2,
    // Returns a function that slides the striker, or null when the finger is too far from the line
    // of the side to move. The margin also extends past both ends of the line.
    slideAt(M, { x, y }) {
      const isLevel = Math.abs(y - engine.baseY(M.turn)) < NEAR_LINE;
      return isLevel && x > XL - NEAR_LINE && x < XR + NEAR_LINE ? (to) => place(M, to.x) : null;
    },
    firstAim: (M) => ({ id: 0, angle: engine.straightAhead(M.turn) }),
    keyTurn: 0.05,
    useKey(M, event) {
      // D gives 1, A gives -1 and other keys 0, for which the result is false and the striker
      // stays put. Shift makes the step finer.
      const way = Number(keyIs(event, "d")) - Number(keyIs(event, "a"));
      if (way !== 0) place(M, strikerX(M) + way * (event.shiftKey ? 0.25 : 1.5));
      return way !== 0;
    },
  },
  view: makeBoardView(engine, t("cmBoard"), (): void => carrom.redraw()),
  sounds: { shot: "shoot", hit: "hit" },
  botPace: { shows: SLIDE_MS, grows: 400, shoots: [1100, 150] },
  resultWait: [1100, 300],
  text: { newGame: t("newGame"), daily: t("cmDaily"), refused: t("cmBlocked") },
  help: {
    rules: t("cmRules"),
    keys: [
      ["A D", t("cmKMove")],
      ["← →", t("kAim")],
      ["↑ ↓", t("power")],
      ["Space / Enter", t("cmKShoot")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  // While the game runs this is the number of the coming shot: after 4 shots it shows 5, but 4 if
  // the game ended there.
  badges: ({ shots, over }) => [
    el("span", { class: "tv-badge", text: t("cmShotN", { n: num(over ? shots : shots + 1) }) }),
  ],
  card: (M, side) => ({
    color: COIN[side].fill,
    mark: queenMark(M, side),
    score: num(`${pocketed(M, side)}/9`),
    scoreLabel: t("cmPocketed"),
  }),
  status: (message, prompt) => `${message} ${prompt}`.trim(),
  tell: (play, outcome) => ({
    message: messageOf(play, outcome),
    feedback: feedbackOf(play, outcome),
  }),
  score: (M) => [pocketed(M, 0), pocketed(M, 1)],
  lines: (M, score) => [
    { label: t("cmPocketed"), value: score },
    { label: t("points"), value: num(M.draw ? 0 : engine.points(M, M.winner)) },
    { label: t("cmShots"), value: num(M.shots) },
  ],
  awards: ({ level, M }) => [
    "cm-win",
    level === "hard" && "cm-hard",
    M.queenBy === 0 && "cm-queen",
  ],
});
carrom.start();
