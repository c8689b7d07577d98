/*
 * Runs the page of the game by joining the engine, the view and the shared card match frame. Moves
 * by the player and the bot meet in `draw` and `discard`, which change the hand through the
 * engine, bring the match up to date and then hand the animation to the frame. The frame decides
 * when the bot moves, when a showdown is shown and when the next hand is dealt. The selected card
 * and the bot's random numbers live here, outside the match.
 */
import { Tavrin } from "../../core/tavrin";
import {
  botPause,
  type CardMatchResult,
  celebrate,
  makeCardMatch,
} from "../../game-kit/frames/card-match/card-match";
import { dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { levelPref, makePrefRows } from "../../game-kit/panels/pref-rows";
import type { RoundSheet } from "../../game-kit/panels/round-sheet";
import type { Level } from "../../game-kit/rules/levels";
import { about } from "./about";
import { dragCards } from "./drag";
import { GinRummyEngineFactory } from "./engine";
import { applyHand, type Match, readMatch, syncOrder } from "./match";
import type { Hand, Showdown, Source } from "./rules";
import { endText, handText, showdownBody, sideName } from "./showdown";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeView } from "./view";

const engine = GinRummyEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true, scroll: true });
const { ctx, day, t } = page;
const { feedback, num } = Tavrin;

const BOT_MS = 650;
/**
 * 52 cards less the 20 dealt and the upcard.
 */
const FULL_STOCK = 31;

let botRandom = Math.random;
/** The card that the player has selected to discard, or -1. */
let chosen = -1;

const view = makeView(engine, t, {
  draw: humanDraw,
  tap: tapCard,
  discard: humanDiscard,
  arrange() {
    feedback("tap");
    arrange();
  },
});

const match = makeCardMatch<Match>(page, {
  prefs: makePrefRows<{ level: Level }>(ctx, { level: levelPref(t("level")) }),
  dailyLevel: "hard",
  create: (base) => ({ ...base, scores: [0, 0], ...newHand(1) }),
  read: (saved, base) => readMatch(engine, saved, base),
  // The bot's random source isn't part of the match, so it has to be made again when one is
  // resumed.
  onResume({ H }) {
    botRandom = dayDraws(page, "bot", H.stock.length);
  },
  isPlayersTurn: ({ H }) => H.phase !== "over" && H.turn === 0,
  bot: {
    isDue: () => hand().phase !== "over" && hand().turn === 1,
    delay: () => botPause(BOT_MS),
    move: botMove,
  },
  rounds: {
    isOver: ({ H }) => H.phase === "over",
    owesSheet: ({ owesSheet }) => owesSheet,
    sheet: showdown,
    // `applyHand` sets this flag when a hand ends. Clearing it only now means that a match left
    // before the sheet was shown still owes it.
    sheetShown(game) {
      game.owesSheet = false;
    },
    deal: (game) => Object.assign(game, newHand(game.hand + 1)),
  },
  isOver,
  atStake: (game) => game.hand > 1 || game.H.stock.length !== FULL_STOCK,
  result,
  lastPause: (): Promise<void> => match.showSheet(),
});

dragCards(view.hand, {
  // Needs no turn check: cards may be rearranged while the bot plays, and `tapCard` makes its own
  // check.
  canPress: () => hand().phase !== "over",
  tap: (index) => tapCard(match.current().order[index]),
  drop(from, to) {
    const order = [...match.current().order];
    // The inner splice runs first, so `to` counts positions without the dragged card, just as
    // drag.ts does. Moving the first of A B C to 2 gives B C A.
    order.splice(to, 0, ...order.splice(from, 1));
    reorder(order);
  },
});

/**
 * Callbacks above use this constant, so none of them may run before this line.
 */
const hand = (): Hand => match.current().H;

const scoreText = ({ scores }: Match): string =>
  facts(...scores.map((points, seat) => `${sideName(t, seat)} ${num(points)}`));

/** Deals a hand. The player deals odd hands, so the bot starts them. The player starts a daily. */
function newHand(count: number): Pick<Match, "hand" | "H" | "order" | "owesSheet"> {
  // The seat that doesn't deal starts. Hand 1 gives dealer 0 and the bot moves first, hand 2 gives
  // dealer 1 and the player does.
  const H = engine.newHand(dayDraws(page), day === null ? (count + 1) % 2 : 1);
  botRandom = dayDraws(page, "bot");
  chosen = -1;
  return { hand: count, H, order: engine.arranged(H.hands[0]), owesSheet: false };
}

function reorder(order: number[]): void {
  match.current().order = order;
  match.redraw();
  ctx.save();
}

function arrange(): void {
  reorder(engine.arranged(hand().hands[0]));
}

function humanDraw(from: Source): void {
  if (match.canAct() && hand().phase === "draw") draw(from);
}

/**
 * The first tap selects a card and a second tap on the same card discards it without knocking. The
 * upcard just taken is refused here, so it can't become the selected card.
 */
function tapCard(card: number): void {
  if (!match.canAct()) return;
  if (hand().phase === "draw") match.refuse(t("drawHint"));
  else if (card === hand().took) {
    match.refuse(t("notTook"));
    Tavrin.ui.shake(view.hand.nodeOf(card));
  } else if (card === chosen) discard(card, false);
  else {
    chosen = card;
    feedback("select");
    match.redraw();
  }
}

function humanDiscard(knock: boolean): void {
  if (!match.canAct() || hand().phase !== "discard") return;
  if (chosen < 0) match.refuse(t("pickFirst"));
  else discard(chosen, knock);
}

function knockByKey(): void {
  // Also false when nothing is selected, because no hand contains -1.
  if (engine.canKnock(hand(), chosen)) humanDiscard(true);
  else feedback("bad");
}

function botMove(): void {
  const { H, level } = match.current();
  if (H.phase === "draw") {
    draw(engine.botDraw(H, level));
    return;
  }
  const { c, knock } = engine.botDiscard(H, level, botRandom);
  discard(c, knock);
}

function draw(from: Source): void {
  const seat = hand().turn;
  const card = engine.draw(hand(), from);
  // The engine returns -1 and leaves the hand unchanged if the draw isn't allowed.
  if (card < 0) {
    feedback("bad");
    return;
  }
  match.say(seat === 0 ? "" : t(from === "stock" ? "botTookStock" : "botTookUp"));
  syncOrder(match.current());
  match.moved(() => view.flyDrawn(seat, card, from));
}

function discard(card: number, knock: boolean): void {
  const game = match.current();
  const { H } = game;
  // Read before the engine call, which passes the turn on.
  const seat = H.turn;
  // The starting place for the animation has to be found while the card is still in the hand.
  const from = view.placeOf(seat, card);
  if (!engine.discard(H, card, knock)) {
    feedback("bad");
    return;
  }
  Tavrin.audio.sfx("place");
  if (seat === 0) Tavrin.haptic("tap");
  chosen = -1;
  syncOrder(game);
  // Must come before `moved`, so that the frame finds the new scores and the showdown that is due.
  // Calling it again adds nothing, as the hand is marked as scored.
  applyHand(game);
  match.say(H.result ? endText(t, H.result) : "");
  match.moved(() => view.pile.flyIn(from, seat === 1));
  if (H.result?.winner === 0) cheer(H.result);
}

function cheer({ gin, undercut }: Showdown): void {
  if (gin) Tavrin.achievements.unlock("gr-gin");
  if (undercut) Tavrin.achievements.unlock("gr-under");
  celebrate(view.pile.root, ["#F2B84B", about.color, "#FFF1C9"], {
    count: 20,
    speed: 230,
    ring: 28,
  });
}

function isOver({ H, scores }: Match): boolean {
  // A daily ends with its only hand, whatever the points. The scores already include the finished
  // hand, so reaching 100 ends a match at once.
  return H.phase === "over" && (day !== null || Math.max(...scores) >= engine.TARGET);
}

function showdown(game: Match): RoundSheet {
  const outcome = game.H.result ?? engine.DRAWN;
  return {
    title: handText(t, outcome),
    body: showdownBody(t, outcome),
    action: t(isOver(game) ? "done" : "nextHand"),
  };
}

function result({ H, scores, hand: hands }: Match): CardMatchResult {
  const outcome = H.result ?? engine.DRAWN;
  // Equal scores don't count as won. This happens when a daily is drawn at 0 to 0, and then the
  // title says so instead of naming the rival as winner.
  const won = scores[0] > scores[1];
  const lost = outcome.winner < 0 ? t("handDraw") : t("matchLost", { n: t("theRival") });
  return {
    won,
    title: won ? t("matchWon") : lost,
    label: handText(t, outcome),
    lines: [
      ...scores.map((points, seat) => ({ label: sideName(t, seat), value: num(points) })),
      { label: t("hands"), value: num(hands) },
    ],
    shared: scores.map(num).join(" - "),
    awards: [won && day === null && "gr-win"],
  };
}

// Comes last, when all the constants above are ready. `view` is spread first so that the `draw`
// below replaces its own and passes on the selected card.
match.start({
  ...view,
  prefix: "gr",
  text: { daily: t("dailyGr"), newMatch: t("newMatch"), enter: t("kbPick") },
  rules: () => t("rules"),
  tutorial: () => tutorialPages(t, [1, 2, 3], drawings),
  letters: [
    { key: "s", what: t("kbStock"), act: () => humanDraw("stock") },
    { key: "p", what: t("kbPile"), act: () => humanDraw("discard") },
    { key: "d", what: t("kbDiscard"), act: () => humanDiscard(false) },
    { key: "k", what: t("kbKnock"), act: knockByKey },
    { key: "a", what: t("kbArrange"), act: arrange },
  ],
  takesKeys: () => true,
  badges: (game, daily) => (daily ? [daily] : [t("handN", { n: num(game.hand) }), scoreText(game)]),
  draw: (game) => view.draw(game, chosen),
});
