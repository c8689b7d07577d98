/*
 * Runs the game page, joining the engine, the view and the shared card match frame. A tap, key or
 * due bot turn leads to one of the move functions, which changes the current round through the
 * engine and ends in `after`; that sets the news, scores a finished round and hands over to the
 * frame. The round lives in the match and is changed in place, while `botRandom` is kept beside it
 * and set anew for a new or resumed round.
 */
import { Tavrin } from "../../core/tavrin";
import { botPause, celebrate, makeCardMatch } from "../../game-kit/frames/card-match/card-match";
import { seatName } from "../../game-kit/frames/card-match/seats";
import { dayDraws, openPage } from "../../game-kit/page/page";
import { levelPref, makePrefRows, numberPref } from "../../game-kit/panels/pref-rows";
import type { Level } from "../../game-kit/rules/levels";
import { byPace } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { CrazyEightsEngineFactory } from "./engine";
import { type Match, readMatch } from "./match";
import { matchResult, roundSheet, roundText } from "./results";
import type { Round, Rules } from "./rules";
import { texts } from "./texts";
import { tutorialPages } from "./tutorial";
import { makeView } from "./view";

const engine = CrazyEightsEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true, scroll: true });
const { ctx, day, t } = page;
const { cards, feedback, num } = Tavrin;

const BOT_MS = 750;
/** How long the player sees a drawn card that doesn't fit before the turn passes. */
const PASS_MS = 450;

const prefs = makePrefRows<{ rules: Rules; rivals: number; level: Level }>(ctx, {
  rules: {
    label: t("rulesSet"),
    options: [
      { value: "iran", label: t("rulesIran") },
      { value: "intl", label: t("rulesIntl") },
    ],
    fallback: "iran",
  },
  rivals: numberPref(t("rivals"), [1, 2, 3], 2),
  level: levelPref(t("level")),
});

/** Random numbers for the bots and for reshuffling the stock. */
let botRandom = Math.random;

/**
 * These handlers read `match`, which is assigned further down, so they must not be called while
 * the view is being built.
 */
const view = makeView(engine, t, { play: humanPlay, draw: humanDraw, pass: humanPass });

const match = makeCardMatch<Match>(page, {
  prefs,
  dailyLevel: "medium",
  // A daily ignores the player's settings: three seats and Iranian rules for everyone. Otherwise
  // the seats are the chosen rivals plus the player.
  create(base) {
    const n = day === null ? prefs.last().rivals + 1 : 3;
    const rules = day === null ? prefs.last().rules : "iran";
    const scores = new Array(n).fill(0);
    const R = newRound(n, 0, rules);
    return { ...base, n, rules, scores, round: 1, roundsWon: 0, eightOut: false, R };
  },
  read: (saved, base) => readMatch(engine, saved, base),
  // The random source isn't part of the saved match, so it has to be set again here.
  onResume({ R }) {
    botRandom = dayDraws(page, "bots", R.stock.length);
  },
  isPlayersTurn: ({ R }) => R.winner < 0 && R.turn === 0,
  bot: {
    // Also due on the player's own turn after drawing a card that doesn't fit. Passing is then the
    // only move left, so it is made after the shorter delay.
    isDue: () => round().winner < 0 && (round().turn > 0 || hasDrawnUnplayable(round())),
    delay: () => (round().turn > 0 ? botPause(BOT_MS) : byPace(PASS_MS)),
    move: () => (round().turn > 0 ? botMove() : pass()),
  },
  rounds: {
    isOver: ({ R }) => R.winner >= 0,
    sheet: (game) => roundSheet(t, game, engine.roundPoints(game.R)),
    deal(game) {
      // Uses the number of the finished round, so it must come before the increment. With three
      // seats, round 2 starts at seat 1, round 3 at seat 2 and round 4 at seat 0.
      game.R = newRound(game.n, game.round % game.n, game.rules);
      game.round++;
    },
  },
  // Only the winner of a round gains points, so no other score needs checking.
  isOver: ({ R, scores }) => R.winner >= 0 && (day !== null || scores[R.winner] >= engine.TARGET),
  atStake: (game) => game.round > 1 || !isUntouched(game.R),
  result: (game) => matchResult(t, game),
});

/**
 * Looked up on each call, because a new deal replaces the round object.
 */
const round = (): Round => match.current().R;

const isIranian = (): boolean => round().rules === "iran";

const hasDrawnUnplayable = (now: Round) => now.drawn >= 0 && !engine.canPlay(now, now.drawn);

/**
 * 51 is the pack without the starter. With three seats and 7 cards each, an untouched stock has 51
 * - 21 = 30 cards.
 */
const isUntouched = ({ n, rules, stock, discard }: Round) =>
  discard.length === 1 && stock.length === 51 - n * engine.perHand(n, rules);

/**
 * The deal and the later bot moves and reshuffles use separate draws.
 */
function newRound(n: number, first: number, rules: Rules): Round {
  botRandom = dayDraws(page, "bots");
  return engine.newRound(dayDraws(page), n, first, rules);
}

function humanPlay(card: number): void {
  if (!match.canAct()) return;
  // A wild card isn't played until a suit is chosen, so cancelling the question leaves the round
  // as it was.
  if (!engine.legal(round(), 0).includes(card)) view.hand.refuse(card);
  else if (engine.isWild(round(), card)) view.askSuit((suit) => play(card, suit));
  else play(card, -1);
}

function humanDraw(): void {
  if (!match.canAct()) return;
  const hasDrawn = round().drawn >= 0;
  // Drawing is refused while a card fits. If none fits and drawing still isn't allowed, the seat
  // has already drawn or no cards are left. A debt from sevens is taken whole instead of one card.
  if (engine.legal(round(), 0).length) match.refuse(t(hasDrawn ? "playDrawn" : "canPlayFirst"));
  else if (!engine.mustDraw(round())) feedback("bad");
  else if (round().pending) takePenalty();
  else draw();
}

function humanPass(): void {
  if (!match.canAct() || !engine.canPass(round())) return;
  feedback("tap");
  pass();
}

function botMove(): void {
  const move = engine.botMove(round(), match.current().level, botRandom);
  if ("play" in move) play(move.play, move.suit);
  else if ("take" in move) takePenalty();
  else if ("draw" in move) draw();
  else pass();
}

function play(card: number, suit: number): void {
  const seat = round().turn;
  // The place must be read before the engine removes the card from the hand, and the seat before
  // the turn moves on.
  const from = view.placeOf(seat, card);
  if (!engine.play(round(), card, suit)) return;
  Tavrin.audio.sfx("place");
  if (seat === 0) {
    Tavrin.haptic("tap");
    view.hand.setCursor(-1);
    // Once true it stays true for the match. It goes by rank, so an eight counts under Iranian
    // rules too, where the jack is the wild card.
    match.current().eightOut ||= round().winner === 0 && engine.rank(card) === engine.EIGHT;
  }
  after(effectText(card, seat), () => {
    view.pile.flyIn(from, seat > 0);
    if (engine.isWild(round(), card)) view.popSuit();
  });
}

/** Says what the card that was just played did. */
function effectText(card: number, seat: number): string {
  const now = round();
  if (seat > 0 && engine.isWild(now, card)) {
    return t("changedN", { n: seatName(seat), s: cards.GLYPH[now.suit] });
  }
  // With -1 none of the effects below match, as international rules have none.
  const rank = isIranian() ? engine.rank(card) : -1;
  // An eight leaves the turn where it was, so this looks for a further card in the same hand.
  if (rank === engine.EIGHT && seat === 0 && engine.legal(now, 0).length) return t("eightAgain");
  // With two seats the next seat is the same in both directions.
  if (rank === engine.TEN && now.n > 2) return t("reversed");
  if (rank !== engine.ACE) return "";
  // An ace that ends the round skips nobody, but `after` then replaces this text with the round's
  // result.
  const skipped = engine.seatAfter(now, seat);
  return skipped === 0 ? t("youSkipped") : t("skippedN", { n: seatName(skipped) });
}

function draw(): void {
  const { turn: seat, suit } = round();
  const card = engine.draw(round(), botRandom);
  // A seat may draw only when nothing fits, so drawing reveals that it lacks the suit to follow.
  engine.noteShort(round(), seat, suit);
  after(seat > 0 ? t("drewN", { n: seatName(seat) }) : "", () => view.flyDrawn(seat, [card]));
}

function takePenalty(): void {
  // Read first, because taking the cards ends the turn.
  const seat = round().turn;
  const taken = engine.takePenalty(round(), botRandom);
  const [one, many] =
    seat === 0 ? (["youDrew", "youTook"] as const) : (["drewN", "tookN"] as const);
  // Fewer cards than owed may have been taken, so the text counts those that really moved.
  const news = t(taken.length === 1 ? one : many, { n: seatName(seat), k: num(taken.length) });
  after(news, () => view.flyDrawn(seat, taken));
}

function pass(): void {
  const seat = round().turn;
  engine.pass(round());
  after(seat > 0 ? t("passedN", { n: seatName(seat) }) : "");
}

/** Whether the player can't choose freely, and needs a hint on what to do more than any news. */
const isBound = (now: Round): boolean =>
  now.turn === 0 && (now.drawn >= 0 || engine.legal(now, 0).length === 0);

/** Called after every move, with news to show and an animation. Scores the round if it has ended. */
function after(news: string, animate?: () => void): void {
  const game = match.current();
  const { winner } = game.R;
  // The player's prompt matters more here, so the news is left out.
  match.say(isBound(game.R) ? "" : news);
  if (winner >= 0) {
    // Must be added before the frame is told of the move, since `isOver` compares this total with
    // the target.
    game.scores[winner] += engine.roundPoints(game.R);
    if (winner === 0) game.roundsWon++;
    match.say(roundText(t, winner));
  }
  match.moved(animate);
  if (winner === 0) celebrate(view.pile.root, ["#F2B84B", about.color, "#FFF1C9"]);
}

match.start({
  ...view,
  prefix: "ce",
  text: { daily: t("dailyCe"), newMatch: t("newMatch"), enter: t("kbPlay") },
  // Follows the rules of the match being played, which may differ from the current setting.
  rules: () => t(isIranian() ? "rulesIranText" : "rules"),
  tutorial: () => tutorialPages(t, isIranian()),
  letters: [
    { key: "d", what: t("kbDraw"), act: humanDraw },
    { key: "p", what: t("passTurn"), act: humanPass },
  ],
  badges: (game, daily) =>
    daily ? [daily] : [t("roundN", { n: num(game.round) }), t("toN", { n: num(engine.TARGET) })],
});
