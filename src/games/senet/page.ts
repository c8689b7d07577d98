/*
 * Runs the page around one current match. Taps, keys, the dock's button and the bot's timer lead
 * to throwSticks or act, which alter match.S through the engine and then call changed. That
 * redraws, saves, and sets or stops the timer, so a bot's turn is a chain of timed steps. show
 * swaps in a whole new or resumed match. When day is not null, the choice of opponent is fixed.
 */
import { Tavrin } from "../../core/tavrin";
import { BOT_OR_TWO, makeNumberedSeating } from "../../game-kit/frames/match/numbered-seating";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { dropFocus } from "../../game-kit/input/focus";
import { isPress } from "../../game-kit/input/press-key";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { startPage } from "../../game-kit/page/life";
import { askFirst, dayDraws, openPage } from "../../game-kit/page/page";
import { makeSeats } from "../../game-kit/panels/seats";
import { wrap } from "../../game-kit/rules/wrap";
import { byMotion } from "../../game-kit/time/bot-turn";
import { makeSeenTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import { makeDock } from "./dock";
import { SenetEngineFactory } from "./engine";
import {
  type Choice,
  DAILY_CHOICE,
  isBotsTurn,
  isOver,
  isUnderWay,
  type Match,
  mayAct,
  readMatch,
} from "./match";
import { settle } from "./result";
import { moveNote } from "./sayings";
import { askPlayers, makeScreen } from "./screen";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeBoardView } from "./view";

const FEEDBACK = { step: "place", swap: "thud", off: "coin", water: "bad" } as const;
const PASS_MS = 1500; // time to look at a throw without a move before the bot throws

const engine = SenetEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { ctx, t, day } = page;

const choices = makeChoices<Choice>(ctx, { mode: BOT_OR_TWO, level: LEVEL_OPTION });
const seating = makeNumberedSeating(t).rules;
const seats = makeSeats(t, {
  seats: seating.seats,
  // Reads match at the time of the call, so it follows every replacement. It must not run before
  // match is set below.
  sitter: (seat) => seating.sitter(match, seat),
  level: () => match.level,
});

/**
 * Gives the callbacks a match to read until show puts in a resumed or new one.
 */
let match = deal(DAILY_CHOICE);
let sel = -1; // the square selected with the keyboard; -1 for none
let missed = ""; // the note that the player's last throw had no move, shown until the next one

const botTimer = makeSeenTimer();
const view = makeBoardView(t, tapSquare);
const dock = makeDock(t("throwBtn"), () => {
  dropFocus();
  throwSticks();
});
const screen = makeScreen(t, seats, view.root, dock.root, askNew);

function deal({ mode, level }: Choice): Match {
  return { mode, level, daily: day, S: engine.newGame(), sticks: null };
}

const renderBoard = () => view.render(match.S, mayAct(match) ? engine.moves(match.S) : [], sel);

/**
 * Clears the selection first, since the squares that can move are different after a throw or a
 * move. missed stays on show beside later notes, through the bot's whole turn.
 */
function changed(note = "", botWait = byMotion(560, 220)): void {
  sel = -1;
  screen.render(match, [missed, note]);
  dock.render(match);
  renderBoard();
  ctx.save();
  if (isBotsTurn(match)) botTimer.after(botWait, stepBot);
  else botTimer.stop();
}

function show(next: Match): void {
  match = next;
  missed = "";
  screen.showTop(match);
  changed();
}

/**
 * A daily game ignores the choice passed in and doesn't store it, so the player's own last choice
 * survives.
 */
function newGame({ mode, level }: Choice): void {
  if (day === null) choices.keep({ mode, level });
  page.begin();
  show(deal(day === null ? { mode, level } : DAILY_CHOICE));
}

/**
 * The daily game has nothing to choose, so it only asks before giving up a game under way.
 */
function askNew(): void {
  if (day === null) askPlayers(t, match, newGame);
  else askFirst(isUnderWay(match), t("newMatch"), () => newGame(match));
}

function throwSticks(): void {
  const { S } = match;
  // The thrower and byBot are read before setRoll, which hands the turn over when no piece can
  // move.
  const thrower = seats.label(S.turn);
  const byBot = isBotsTurn(match);
  // S.throws goes up only in setRoll, so the first throw draws with 0 and the next with 1. The
  // bot's thinking adds a "b" to keep its key apart.
  const sticks = engine.sticks(dayDraws(page, S.throws));
  const outcome = engine.setRoll(S, engine.count(sticks));
  // Null means that a throw is still waiting to be played or the game is over; the sticks just
  // drawn are dropped.
  if (!outcome) return;
  match.sticks = sticks;
  Tavrin.feedback("roll");
  const note = outcome.passed ? t("noMove", { n: thrower, r: Tavrin.num(outcome.roll) }) : "";
  if (!byBot) missed = note;
  // Passing undefined selects the default wait of changed.
  changed(byBot ? note : "", outcome.passed ? PASS_MS : undefined);
  dock.toss();
}

function act(square: number): void {
  const report = engine.play(match.S, square);
  Tavrin.feedback(report ? FEEDBACK[report.kind] : "bad");
  if (!report) return;
  changed(moveNote(t, seats, report));
  // Comes after changed, because the animation needs the pieces already drawn in their new places.
  view.animate(report);
  if (!isOver(match)) return;
  void page.finish(
    { ...settle(t, match, seats), onAgain: () => newGame(match) },
    byMotion(900, 150),
  );
}

/**
 * Takes one step per call, a throw or a move. Each ends in changed, which sets the timer again
 * while it is still the bot's turn, so additional throws need no loop.
 */
function stepBot(): void {
  const { S, level } = match;
  if (S.roll === 0) throwSticks();
  else act(engine.think(S, level, dayDraws(page, `b${S.throws}`)));
}

function tapSquare(square: number): void {
  const { b, roll, turn } = match.S;
  dropFocus();
  if (!mayAct(match)) return;
  // Before the throw, a tap on one's own piece points to the dock instead of sounding like a
  // mistake.
  if (roll > 0) act(square);
  else if (b[square] === turn) dock.beckon();
}

/** Moves the selection along the path, from one piece that can move to another. */
function moveCursor(event: KeyboardEvent): void {
  // Never empty here: useKey asks for a pending throw, and setRoll keeps one only if some piece
  // can move.
  const movable = engine.moves(match.S);
  const [across, down] = arrowStep(event);
  const by = across + down;
  // With 4, 6 and 9 movable and 6 selected, a step forward selects 9. With nothing selected,
  // indexOf gives -1, so forward starts at the first piece; backward starts from -1 and wraps to
  // the last.
  sel = movable[wrap(sel < 0 && by < 0 ? -1 : movable.indexOf(sel) + by, movable.length)];
  renderBoard();
}

/**
 * Returns whether the key was used. A press after the throw with nothing selected counts as used
 * but does nothing.
 */
function useKey(event: KeyboardEvent): boolean {
  if (!mayAct(match)) return false;
  const isThrown = match.S.roll > 0;
  if (Tavrin.keyIs(event, "t") || (isPress(event) && !isThrown)) throwSticks();
  else if (isArrow(event) && isThrown) moveCursor(event);
  else if (!isPress(event)) return false;
  else if (sel >= 0) act(sel);
  return true;
}

startPage(page, {
  view: screen.root,
  tutorial: tutorial(t),
  help: () => ({
    rules: [
      t("rules"),
      t("rulesSq"),
      Tavrin.el("p", { class: "tv-xs tv-dim", text: t("rulesSrc") }),
    ],
    keys: [
      ["T / Space", t("yourThrow")],
      ["← ↑ → ↓", t("kCursor")],
      ["Space / Enter", t("kGo")],
    ],
  }),
  buttons: [{ icon: "refresh", label: t("newMatch"), onClick: askNew }],
  useKey,
  keyOptions: { repeats: isArrow },
  // Gives false before the first throw and after the end, when there is no game worth resuming.
  snapshot: () => isUnderWay(match) && match,
  savedAs: "g",
  resume(saved) {
    const resumed = readMatch(saved, choices.read(saved), day);
    if (resumed) show(resumed);
    return resumed !== null;
  },
  fresh: () => newGame(choices.last()),
});
