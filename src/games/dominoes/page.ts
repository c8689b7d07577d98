/*
 * Runs a match between the player and the bot by changing one `match` object through the engine
 * and redrawing it. Every move, whether from a tap, a key or the bot's timer, ends in `moved`,
 * which draws, checks the goal, saves and passes on to `goOn`. That function either ends the hand
 * or plans the bot's turn, and so keeps the match going. The lifted tile and the news live in
 * `screen`, which is replaced after each move and isn't part of the snapshot.
 */
import { Tavrin } from "../../core/tavrin";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { typedDigit } from "../../game-kit/input/keys";
import { isPress } from "../../game-kit/input/press-key";
import { makeChoices } from "../../game-kit/page/choices";
import { resultDelay } from "../../game-kit/page/finish";
import { startPage } from "../../game-kit/page/life";
import { dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { askChoice } from "../../game-kit/panels/choice-dialog";
import { openRoundSheet } from "../../game-kit/panels/round-sheet";
import { wrap } from "../../game-kit/rules/wrap";
import { byMotion, makeBotTurn } from "../../game-kit/time/bot-turn";
import { makeTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import { choiceRows } from "./choice-rows";
import { DominoesEngineFactory } from "./engine";
import type { Arm, Hand, Side } from "./hand";
import {
  CHOICE,
  type Choice,
  DAILY_CHOICE,
  hasReachedGoal,
  isUnderWay,
  type Match,
  readMatch,
} from "./match";
import { recordMatch } from "./result";
import { summary } from "./summary";
import { GLIDE_MS, type Lifted } from "./table";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { isBotsTurn, isPersonsTurn, makeView, type ScreenNotes } from "./view";

const engine = DominoesEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { ctx, day, t } = page;
const { feedback, num } = Tavrin;

const RESULT_MS = 500; // with reduced motion
const BIG_COUNT = 20; // points for a single tile that earn an award
const SPARKS = { count: 14, speed: 200, size: 3 };

const choices = makeChoices<Choice>(ctx, CHOICE);
const sheetTimer = makeTimer();
const bot = makeBotTurn({
  delay: () => byMotion(750, 250),
  isDue: () => isBotsTurn(match),
  move: botMove,
});
const view = makeView(engine, t, day, { tap, pick: playLifted, drawOrPass, askNew });

const freshScreen = (): ScreenNotes => ({ lifted: -1, news: "", isScore: false });

/**
 * Has no value until `resume` or `newMatch` sets it. `render`, `lifted` and the bot's callbacks
 * read it, so none of them may run before that.
 */
let match: Match;
let screen = freshScreen();
let botRandom = Math.random;
let pointer = 0; // the ghost selected with the keyboard; wraps around their number
let showsPointer = false; // whether the player has used the keyboard

/** The lifted tile, with the ends where it fits. */
function lifted(): Lifted | null {
  const tile = isPersonsTurn(match) ? match.H.hands[0][screen.lifted] : undefined;
  if (!tile) return null;
  // The cast holds because `tap` lifts only tiles that fit several sides. On an empty table the
  // one side is "root", so the tile is played without being lifted.
  const sides = engine.moves(match.H, tile) as Arm[];
  return { t: tile, sides, pointed: showsPointer ? sides[wrap(pointer, sides.length)] : null };
}

const render = (dealt = false) => view.show(match, screen, lifted(), dealt);

function tell(news: string, isScore = false): void {
  // Starting from fresh notes also puts down a lifted tile. Its index can't outlive a move, since
  // `play` removes a tile from the hand and shifts those behind it.
  screen = { ...freshScreen(), news, isScore };
}

function newMatch(choice: Choice): void {
  page.begin();
  // A planned bot move or a waiting result sheet belongs to the old match and must not reach the
  // new one.
  bot.stop();
  sheetTimer.stop();
  const { rules, goal, level } = day === null ? choice : DAILY_CHOICE;
  if (day === null) choices.keep({ rules, goal, level });
  match = {
    rules,
    goal,
    level,
    daily: day,
    score: [0, 0],
    hands: 0,
    leader: null,
    best: 0,
    done: false,
    H: deal(0, null),
  };
  beginHand();
}

/** Deals a hand, after `hands` earlier ones. */
function deal(hands: number, leader: number | null): Hand {
  // The deal and the bot draw under separate names, each with the hand's number: "deal0" and
  // "bot0" for the first hand, "deal1" and "bot1" for the second.
  botRandom = dayDraws(page, `bot${hands}`);
  return engine.deal(dayDraws(page, `deal${hands}`), leader);
}

function nextHand(): void {
  match.H = deal(match.hands, match.leader);
  beginHand();
}

function beginHand(): void {
  screen = freshScreen();
  render(true);
  ctx.save();
  goOn();
}

/** Continues with whatever comes next: the end of the hand, the bot's move or the player's. */
function goOn(): void {
  // `endHand` raises `match.hands` before `nextHand` deals, and that is what moves the numbering
  // on. The bot is planned on the player's turn too, as `isDue` tells whose turn it is.
  if (match.H.over) endHand();
  else bot.plan();
}

/** Called after every move. Points may end the match in the middle of a hand. */
function moved(dealt = false): void {
  render(dealt);
  // Comes before `goOn`, so that no bonus is added once points in play reach the goal. At 95 of
  // 100, a last tile worth 10 finishes the match at 105, whatever pips the other hand still holds.
  if (hasReachedGoal(match)) {
    finish();
    return;
  }
  ctx.save();
  goOn();
}

function botMove(): void {
  const { H, level, rules, score } = match;
  let drawn = 0;
  // `draw` returns false as soon as a tile fits or the yard is empty. After the loop the bot
  // therefore either has a move or meets both conditions of `engine.pass`.
  while (engine.draw(H)) drawn++;
  const move = engine.think(H, level, rules === "fives", botRandom);
  if (move) {
    const got = engine.play(H, move.i, move.side, rules === "fives");
    score[1] += got;
    feedback("clack");
    // Points take precedence in the news: a bot that drew three tiles and then scored reports only
    // the score.
    if (got) tell(t("botPtsN", { n: num(got) }));
    else tell(drawn ? t("botDrew", { n: num(drawn) }) : "");
  } else {
    engine.pass(H);
    tell(t("botPassed"));
  }
  moved();
}

function play(place: number, side: Side): void {
  if (!isPersonsTurn(match)) return;
  const got = engine.play(match.H, place, side, match.rules === "fives");
  // Only -1 means an illegal move; 0 is a legal one without points.
  if (got < 0) {
    feedback("bad");
    return;
  }
  match.score[0] += got;
  match.best = Math.max(match.best, got);
  tell(got ? t("ptsN", { n: num(got) }) : "", got > 0);
  feedback(got ? "good" : "clack");
  if (got) Tavrin.ui.burst(view.table, SPARKS);
  if (got >= BIG_COUNT) Tavrin.achievements.unlock("dom-big");
  moved();
}

function playLifted(side: Side): void {
  play(screen.lifted, side);
}

/** Plays a tile that fits only one end. If it fits several, lifts it so that the player can choose. */
function tap(place: number): void {
  if (!isPersonsTurn(match)) return;
  const sides = engine.moves(match.H, match.H.hands[0][place]);
  if (sides.length === 1) {
    play(place, sides[0]);
    return;
  }
  if (!sides.length) {
    feedback("bad");
    Tavrin.ui.shake(view.rack.nodeOf(place));
    return;
  }
  // A second tap on the lifted tile puts it down.
  screen.lifted = screen.lifted === place ? -1 : place;
  pointer = 0;
  showsPointer ||= Tavrin.ui.usesKeys();
  feedback("select");
  render();
}

function drawOrPass(): void {
  // The engine would refuse to draw or pass here anyway, but the lines below would still put down
  // a lifted tile and save.
  if (!isPersonsTurn(match) || engine.legal(match.H, 0).length) return;
  // Takes one tile for each press, and passes only when the yard is empty. After a draw it is
  // still the player's turn.
  if (!engine.draw(match.H)) engine.pass(match.H);
  feedback("tap");
  tell("");
  moved(true);
}

/** Scores a finished hand, only once, and shows how it went. */
function endHand(): void {
  const { H, rules, score } = match;
  // Worked out on every call, because the summary needs it even if the hand is already counted.
  // With a difference of 23 pips, All Fives gives 25 and plain dominoes 23.
  const points = engine.bonusPts(H, rules === "fives");
  const winner = H.result?.winner ?? -1;
  // The mark is stored with the hand. Resuming a finished hand comes through here again, and must
  // reopen the sheet without adding the points twice. A blocked tie counts as a hand but leaves
  // the scores and the leader as they were.
  if (!H.counted) {
    H.counted = true;
    match.hands++;
    if (winner >= 0) {
      score[winner] += points;
      match.leader = winner;
    }
  }
  render();
  if (hasReachedGoal(match)) {
    finish();
    return;
  }
  ctx.save();
  // A new match may begin while the sheet waits or is open, so the identity is checked both before
  // opening it and before dealing the next hand.
  const ended = match;
  const isCurrent = () => match === ended;
  const open = () =>
    isCurrent() && openRoundSheet(summary(t, match, points), () => isCurrent() && nextHand());
  sheetTimer.after(byMotion(600, 100), () => Tavrin.ui.whenNoDialog(open));
}

/** Records and pays the match at once. Only the result sheet waits, so that the last tile is seen. */
function finish(): void {
  // From here on `snapshot` returns false, so a finished match is not offered for saving.
  match.done = true;
  bot.stop();
  render();
  const result = recordMatch(page, engine, match, page.clock.stop());
  feedback(result.won ? "win" : "bad");
  const onAgain = () => newMatch(choices.last());
  void page.finish(
    { ...result, againLabel: t("newMatch"), onAgain },
    resultDelay(GLIDE_MS, RESULT_MS),
  );
}

function askNew(): void {
  if (Tavrin.ui.dialogOpen()) return;
  askChoice({
    title: t("settingsT"),
    choice: choices.of(match),
    rows: (choice) => choiceRows(t, choice),
    atStake: isUnderWay(match),
    onStart: newMatch,
  });
}

function useKey(event: KeyboardEvent): boolean {
  const digit = typedDigit(event);
  const tile = lifted();
  if (digit) {
    const place = digit - 1;
    if (place < match.H.hands[0].length) {
      showsPointer = true;
      tap(place);
      view.rack.moveFocus(place);
    }
  } else if (tile && isArrow(event)) {
    const [across, down] = arrowStep(event);
    // May go below zero or past the last side, as `wrap` brings it into range wherever it is used.
    pointer += across + down;
    showsPointer = true;
    render();
  } else if (tile && isPress(event)) playLifted(tile.sides[wrap(pointer, tile.sides.length)]);
  else if (tile && event.key === "Escape") {
    screen.lifted = -1;
    render();
  } else if (Tavrin.keyIs(event, "d")) drawOrPass();
  else if (day === null && Tavrin.keyIs(event, "n")) askNew();
  else return false;
  return true;
}

startPage(page, {
  view: view.root,
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["1 … 9", t("kPick")],
      ["← → / Enter", t("kEnd")],
      ["D", t("kDraw")],
      ...(day === null ? [["N", t("newMatch")] as [string, string]] : []),
    ],
  }),
  buttons: day === null ? [{ icon: "refresh", label: t("newMatch"), onClick: askNew }] : [],
  useKey,
  keyOptions: {
    repeats: isArrow,
    // the lifted tile's button keeps the focus, and would otherwise only put the tile down again
    takesPress: ({ target }) => lifted() !== null && target === view.rack.nodeOf(screen.lifted),
  },
  snapshot() {
    // `done` needn't be stored: only unfinished matches are, and `readMatch` sets it to false.
    const { done, ...saved } = match;
    return !done && saved;
  },
  resume(saved) {
    const stored = readMatch(engine, saved, day);
    if (!stored) return false;
    match = stored;
    // The log's length is passed too, since the hand may be resumed after some of its moves.
    botRandom = dayDraws(page, `bot${match.hands}`, match.H.log.length);
    render();
    // A stored score may already meet the goal, in which case no further move may follow.
    if (hasReachedGoal(match)) finish();
    else goOn();
    return true;
  },
  fresh: () => newMatch(choices.last()),
});
