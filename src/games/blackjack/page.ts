/*
 * Runs a blackjack match on its page, between the engine's rules and the view. A move changes the
 * hand, then `changed` counts and saves it at once, and only then do the cards fly and the result
 * appear. The shared `match` is therefore ahead of the table during an animation, and the timer
 * tells whether a reveal is still running. `finish` records the tenth hand immediately, while the
 * result sheet waits for the player's button.
 */
import { Tavrin } from "../../core/tavrin";
import { greetUnlessResumed, startPage } from "../../game-kit/page/life";
import { askFirst, dayDraws, openPage } from "../../game-kit/page/page";
import { recordDaily, shareText } from "../../game-kit/page/results";
import { tutorialPages } from "../../game-kit/page/tutorial";
import type { Fields } from "../../game-kit/rules/checks";
import { makeTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import { BlackjackEngineFactory, type Hand } from "./engine";
import { COUNTS, countOf, isOver, type Match, readMatch } from "./match";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeView } from "./view";

const engine = BlackjackEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true, scroll: true });
const { ctx, day, t } = page;
const { achievements, cards, feedback, num, ui } = Tavrin;

const DEAL_MS = 380; // between the dealer's cards
const OPENING_MS = 190; // between the cards of the opening deal
const SOUNDS = { wins: "good", losses: "bad", pushes: "tap" } as const;

const moves = {
  hit: () => act(engine.hit, "tap"),
  stand: () => act(engine.stand, "select"),
  advice,
  next,
};
const view = makeView(engine, t, moves);
const tutorial = tutorialPages(t, [1, 2, 3], drawings);
/** Runs only while the cards of a settled hand are still being revealed. */
const timer = makeTimer();

let match: Match;
/** Opens the result sheet of a finished match. */
let showResult = () => {};

/**
 * The hand number goes into the draws, so the hands of one daily differ from each other.
 */
const dealHand = (n: number): Hand => engine.deal(dayDraws(page, n));

function newMatch(): void {
  page.begin();
  match = { daily: day, n: 1, H: dealHand(1), wins: 0, losses: 0, pushes: 0, bjs: 0 };
  showDeal();
}

function next(): void {
  // Enter can arrive during a reveal, so the pending timer also blocks the next hand.
  if (!match.H.done || timer.isPending()) return;
  if (isOver(engine, match)) {
    view.dropActions();
    showResult();
    return;
  }
  match.n++;
  match.H = dealHand(match.n);
  showDeal();
}

/** Shows a new hand, dealing its opening cards from the shoe in turn. */
function showDeal(): void {
  const { H: hand } = match;
  changed();
  view.begin(match);
  const mine = view.showPlayer(hand);
  // A hand settled at the deal shows both dealer cards; otherwise the second stays face down.
  const theirs = view.showDealer(hand, hand.done ? 2 : 1);
  // The player's cards start at 0 and 380 ms and the dealer's at 190 and 570 ms, which gives the
  // alternating order of a real deal.
  view.flyIn(mine, 0, 2 * OPENING_MS);
  view.flyIn(theirs, OPENING_MS, 2 * OPENING_MS);
  if (hand.done && !ui.reduceMotion()) timer.after(cards.pace(3 * OPENING_MS + DEAL_MS), showEnd);
  else showEnd();
}

function act(move: (hand: Hand) => boolean, sound: "tap" | "select"): void {
  const { H: hand } = match;
  // The engine refuses a move on a settled hand, so a late key press neither counts nor saves
  // anything again.
  if (!move(hand)) return;
  feedback(sound);
  changed();
  view.flyIn(view.showPlayer(hand));
  if (hand.done && !ui.reduceMotion()) {
    // The dealer's hole card is the second card, so the reveal starts with two face up.
    timer.after(cards.pace(DEAL_MS / 2), () => reveal(2));
    return;
  }
  if (hand.done) view.showDealer(hand, hand.dealer.length);
  showEnd();
}

/** Reveals the dealer's cards one by one. */
function reveal(faceUp: number): void {
  view.reveal(match.H, faceUp);
  if (faceUp < match.H.dealer.length) timer.after(cards.pace(DEAL_MS), () => reveal(faceUp + 1));
  else timer.after(cards.pace(0.8 * DEAL_MS), showEnd);
}

function showEnd(): void {
  const count = countOf(engine, match.H);
  view.showEnd(match);
  if (count) feedback(SOUNDS[count]);
}

/** Counts and saves a deal or a move at once, before its animation. */
function changed(): void {
  const count = countOf(engine, match.H);
  // A new match can begin during a reveal; its old timer would otherwise act on the new hand.
  timer.stop();
  view.advise("");
  // A blackjack counts as a win as well as in `bjs`.
  if (count) match[count]++;
  if (match.H.result === "blackjack") {
    match.bjs++;
    achievements.unlock("bj-21");
  }
  ctx.save();
  if (isOver(engine, match)) finish();
}

/** Records and pays the match right after its tenth hand. A button then opens the result sheet. */
function finish(): void {
  const { wins, losses, bjs } = match;
  const won = wins > losses;
  const label = Tavrin.pair([wins, losses], " - ");
  // Six wins, one of them a blackjack, pay 4 + 12 + 2 = 18 coins and 10 + 36 + 4 = 50 points.
  const pay = { coins: 4 + 2 * wins + 2 * bjs, points: 10 + 6 * wins + 4 * bjs };
  // The promise resolves when `next` calls `showResult`, so the player can look at the last hand
  // first.
  const asked = new Promise<void>((resolve) => {
    showResult = resolve;
  });
  if (won) achievements.unlock("bj-win");
  Tavrin.stats.best(about.id, "wins", wins);
  const result = {
    won,
    title: t(won ? "matchWon" : wins < losses ? "matchLost" : "matchDraw"),
    ...recordDaily(about.id, day, pay, { label, win: won }),
    lines: COUNTS.map((count) => ({ label: t(count), value: num(match[count]) })),
    shareText: shareText(about.name.fa, day, label),
    onAgain: newMatch,
  };
  void page.finish(result, asked);
}

function advice(): void {
  const { done, player, dealer } = match.H;
  if (done) return;
  feedback("select");
  // Only the dealer's face-up card is used, so the advice gives nothing away about the hole card.
  view.advise(t(engine.advice(player, dealer[0]) === "hit" ? "adviceHit" : "adviceStand"));
}

function useKey(event: KeyboardEvent): boolean {
  if (Tavrin.keyIs(event, "h")) moves.hit();
  else if (Tavrin.keyIs(event, "s")) moves.stand();
  else if (Tavrin.keyIs(event, "a")) advice();
  else if (event.key === "Enter" && match.H.done) next();
  else return false;
  return true;
}

function snapshot() {
  // An unplayed first hand isn't worth keeping, and a finished match has already been recorded.
  // Both give false instead of the match.
  const isUntouched = match.n === 1 && !match.H.done && match.H.player.length === 2;
  return !isUntouched && !isOver(engine, match) && match;
}

function resume(saved: Fields): boolean {
  const stored = readMatch(engine, saved, day);
  if (!stored) return false;
  // A settled hand was counted before it was saved, so resuming must not go through `changed`,
  // which would count it again.
  match = stored;
  view.begin(match);
  view.showPlayer(match.H);
  view.showDealer(match.H, match.H.done ? match.H.dealer.length : 1);
  view.showEnd(match);
  return true;
}

function askNew(): void {
  askFirst(match.n > 1 && !isOver(engine, match), t("newGame"), newMatch);
}

startPage(page, {
  view: view.root,
  tutorial,
  help: () => ({
    rules: t("rules"),
    keys: [
      ["H", t("hit")],
      ["S", t("stand")],
      ["A", t("advice")],
      ["Enter", t("nextHand")],
    ],
  }),
  buttons: [{ icon: "refresh", label: t("newGame"), onClick: askNew }],
  useKey,
  savedAs: "s",
  snapshot,
  resume,
  fresh: newMatch,
  greet: greetUnlessResumed(page, tutorial),
});
