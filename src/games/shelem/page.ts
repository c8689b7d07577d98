/*
 * Runs the game's page by joining the engine, the player's questions and the view to the shared
 * trick match, which holds the current state. Before the cards are played, beforePlay names the
 * next automatic step: a new deal, a bot's bid or a bot's declaration. The player's answers come
 * in through humanBid and humanBury. Each of these steps changes the state through the engine
 * first and only then reports it with moved or dealt.
 */
import { Tavrin } from "../../core/tavrin";
import {
  type Due,
  type MatchChoice,
  makeTrickMatch,
} from "../../game-kit/frames/tricks/trick-match";
import { seatName } from "../../game-kit/frames/tricks/trick-table";
import { dayDraws, openPage } from "../../game-kit/page/page";
import { facts } from "../../game-kit/panels/facts";
import { levelPref, makePrefRows, numberPref } from "../../game-kit/panels/pref-rows";
import { about } from "./about";
import { ShelemEngineFactory } from "./engine";
import { isBurying, makeQuestions } from "./questions";
import type { HandResult, Shelem } from "./rules";
import { isSound } from "./saved";
import { texts } from "./texts";
import { handSheet, makeView } from "./view";

const engine = ShelemEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true, scroll: true });
const { ctx, day, t } = page;
const { audio, cards, feedback, num, ui } = Tavrin;

const TARGETS = [505, 1165];
const BID_MS = 650;
const REDEAL_MS = 900;
const WIDOW_MS = 900;
/** The left seat deals a daily, so that the player opens the bidding. */
const DAILY_DEALER = 3;

const prefs = makePrefRows<MatchChoice>(ctx, {
  level: levelPref(t("level")),
  target: numberPref(t("matchLen"), TARGETS, TARGETS[0]),
});

const questions = makeQuestions(engine, t, {
  bid: humanBid,
  bury: humanBury,
  // Wrapped in a function because match is declared further down and can't be read yet.
  redraw: (): unknown => match.redraw(),
});

const match = makeTrickMatch<HandResult, Shelem>(page, {
  engine,
  targets: TARGETS,
  choice: prefs.last,
  // A dealer of -1 makes newMatch draw one.
  create: (target) => engine.newMatch(dayDraws(page), target, day === null ? -1 : DAILY_DEALER),
  isSound,
  // A pass is stored as -1, so it counts as a beginning just as a bid does.
  isBegun: ({ handNo, bids }) => handNo > 1 || bids.some((bid) => bid !== 0),
  // Unlike isBegun, passes alone put nothing at stake in the first hand; it takes a bid.
  atStake: ({ handNo, phase, high }) => handNo > 1 || phase !== "bid" || high > 0,
  // a daily is a single hand
  isOver: ({ done, phase }) => done || (day !== null && phase === "handover"),
  beforePlay,
  // The player's partner may be the declarer as well, since both are in team 0.
  awardOf: ({ shelem, declarer }) => shelem && engine.team(declarer) === 0 && "sh-shelem",
  sheet: (hand, { score }) => handSheet(t, hand, score),
  result({ score, level }) {
    const won = score[0] > score[1];
    const isMaster = won && level === "hard" && day === null;
    return { won, pair: score, awards: [won && "sh-win", isMaster && "sh-hard"] };
  },
  scoreSize: 0.3,
});

/**
 * Returns what happens by itself next and after how long, or null while the player has to answer.
 */
function beforePlay({ phase, turn }: Shelem): Due | null {
  // Tested before the turn, which stays with the seat that passed last and may be the player's.
  if (phase === "redeal") {
    ui.toast({ icon: "refresh", title: t("allPassed") });
    return { ms: REDEAL_MS, act: redeal };
  }
  if (turn === 0) return null;
  return phase === "bid" ? { ms: BID_MS, act: botBids } : { ms: WIDOW_MS, act: botDeclares };
}

function redeal(): void {
  const game = match.current();
  // The rules have already moved the deal on, while the hand keeps its number, so the dealer sets
  // the keys of successive redeals apart.
  engine.newHand(game, dayDraws(page, `h${game.handNo}r${game.dealer}`), true);
  match.dealt();
}

function botBids(): void {
  const game = match.current();
  const { turn, level, handNo, high } = game;
  // A seat speaks again only after the bid has risen, so the key with the high bid differs for
  // each of its calls in an auction.
  const choice = engine.aiBid(game, turn, level, dayDraws(page, `b${handNo}`, turn, high));
  call(turn, "bid" in choice ? choice.bid : 0);
}

function humanBid(value: number): void {
  if (!call(0, value)) feedback("bad");
}

/** Makes a bid for a seat; 0 passes. Returns false if that isn't allowed. */
function call(seat: number, value: number): boolean {
  const game = match.current();
  if (!(value ? engine.bid(game, seat, value) : engine.pass(game, seat))) return false;
  audio.sfx("tap");
  // True only when this call has won the auction for the player, even if it was a bot's pass.
  if (isBurying(game)) feedback("good");
  match.moved();
  return true;
}

function botDeclares(): void {
  const game = match.current();
  const hand = game.hands[game.declarer];
  const trump = engine.aiTrump(hand);
  // Trump is picked from all sixteen cards first, because aiBury needs it. The rules accept
  // chooseTrump only after bury, and both happen before moved because isSound refuses a bot in the
  // trump phase.
  engine.bury(game, engine.aiBury(hand, trump));
  engine.chooseTrump(game, trump);
  const contract = t("contract", { v: num(game.high), n: seatName(game.declarer) });
  ui.toast({ icon: "crown", title: facts(contract, `${t("trump")} ${cards.GLYPH[trump]}`) });
  match.moved();
}

function humanBury(chosen: number[]): void {
  // The places are read while the cards are still in the hand; after the move they have left it.
  const places = chosen.map((card) => match.screen().placeOf(0, card));
  if (!engine.bury(match.current(), chosen)) {
    feedback("bad");
    return;
  }
  audio.sfx("place");
  match.moved();
  match.screen().table.flyDown(places);
}

match.start(makeView(t, questions, prefs.rows));
