/*
 * Runs the game's page: it connects the engine, the view and the shared card-match frame. Taps and
 * automatic plays of the player's forced card go through `humanPlay`, while the rivals' cards go
 * straight to `commit`. There the engine changes the deal, a finished deal is settled, and the
 * event is announced before the match moves on. The match holds the deal itself; the bots' random
 * source and the highlighted card are kept beside it and are set again with each new deal.
 */
import { Tavrin } from "../../core/tavrin";
import { botPause, celebrate, makeCardMatch } from "../../game-kit/frames/card-match/card-match";
import { seatName } from "../../game-kit/frames/card-match/seats";
import { dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { levelPref, makePrefRows, numberPref } from "../../game-kit/panels/pref-rows";
import type { Level } from "../../game-kit/rules/levels";
import { byPace } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { NainJauneEngineFactory } from "./engine";
import { applyDeal, type Match, readMatch } from "./match";
import { dealSheet, matchResult, outText } from "./results";
import type { Deal, Played } from "./rules";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { cardText, makeView } from "./view";

const engine = NainJauneEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true, scroll: true });
const { ctx, day, t } = page;

const BOT_MS = 700;

const prefs = makePrefRows<{ rivals: number; level: Level; auto: boolean }>(ctx, {
  rivals: numberPref(t("rivals"), [2, 3], 2),
  level: levelPref(t("level")),
  auto: {
    label: t("autoPlay"),
    options: [
      { value: true, label: t("motionOn") },
      { value: false, label: t("motionOff") },
    ],
    fallback: true,
    // `match` is declared further down, so it may only be read when the option changes, not while
    // the rows are built.
    onChange: (): void => match.replan(),
  },
});

let botRandom = Math.random;
/** The last card played, which the grid highlights; -1 for none. */
let lastCard = -1;

const view = makeView(engine, t, humanPlay);

const match = makeCardMatch<Match>(page, {
  prefs,
  dailyLevel: "medium",
  create(base) {
    // A daily always has three players and one deal, whatever the preferences say, so that
    // everyone gets the same task.
    const n = day === null ? prefs.last().rivals + 1 : 3;
    const deals = day === null ? engine.DEALS : 1;
    const carry = engine.HONOURS.map(() => 0);
    const tokens = new Array(n).fill(engine.START);
    return { ...base, n, tokens, deals, carry, ...newDeal(n, 1, carry) };
  },
  read: (saved, base) => readMatch(engine, saved, base),
  // The random source isn't part of the saved match and has to be set up again, here with the
  // number of cards already played.
  onResume({ R }) {
    botRandom = dayDraws(page, "bots", R.seq);
  },
  isPlayersTurn: ({ R }) => R.winner < 0 && R.turn === 0,
  bot: {
    // The player's own seat is due only within a sequence, where a single card is legal. After 25,
    // the seven of diamonds, that is 29, the eight. A lead is a choice and stays with the player.
    isDue: () => deal().winner < 0 && (deal().turn > 0 || (prefs.last().auto && deal().last >= 0)),
    delay: () => (deal().turn > 0 ? botPause(BOT_MS) : byPace(450, 250)),
    move() {
      const { R, level } = match.current();
      if (R.turn > 0) commit(engine.botMove(R, level, botRandom));
      else if (match.canAct()) humanPlay(engine.succ(R.last));
      else match.replan(); // a dialog is open: the card is played once it has closed
    },
  },
  rounds: {
    isOver: ({ R }) => R.winner >= 0,
    // `settle` only reads the deal, so calling it again after `applyDeal` gives the same changes
    // without counting them twice.
    sheet: (game) => dealSheet(t, game, engine.settle(game.R).delta),
    // Replaces the round, the deal and the `applied` flag but keeps the tokens. `carry` already
    // holds what the finished deal left in the boxes.
    deal: (game) => Object.assign(game, newDeal(game.n, game.round + 1, game.carry)),
  },
  isOver: ({ R, round, deals }) => R.winner >= 0 && round >= deals,
  atStake: ({ R, round }) => round > 1 || R.seq > 0,
  result: matchResult,
});

/**
 * Looked up on each call, because every new round puts another object in `R`.
 */
const deal = (): Deal => match.current().R;

function newDeal(n: number, round: number, carry: number[]) {
  botRandom = dayDraws(page, "bots");
  lastCard = -1;
  // The first seat moves on with each round: rounds 1, 2 and 3 are opened by seats 0, 1 and 2.
  // `applied` must be false again, or the new deal would never be settled.
  return {
    round,
    applied: false,
    R: engine.newDeal(dayDraws(page), n, (round - 1) % n, carry),
  } satisfies Partial<Match>;
}

function humanPlay(card: number): void {
  if (!match.canAct()) return;
  if (engine.legal(deal(), 0).includes(card)) commit(card);
  else view.hand.refuse(card);
}

function commit(card: number): void {
  // The seat and the card's place are read before the play, which takes the card out of the hand
  // and may pass the turn.
  const seat = deal().turn;
  const from = view.placeOf(seat, card);
  const played = engine.play(deal(), card);
  if (!played) return;
  lastCard = card;
  view.hand.setCursor(-1);
  Tavrin.audio.sfx("place");
  if (seat === 0) Tavrin.haptic("tap");
  if (played.box >= 0) Tavrin.audio.sfx("coin");
  if (played.box === engine.DWARF_BOX && seat === 0) Tavrin.achievements.unlock("nj-dwarf");
  applyDeal(engine, match.current());
  // `duty` reads the deal after the play, so it names the card that follows this one.
  match.say(facts(eventText(seat, card, played), duty()));
  match.moved(() => {
    Tavrin.ui.fly(view.board.cells[card], from, { ms: 240 });
    if (played.box >= 0) celebrate(view.board.boxes[played.box], ["#F2B84B", "#C98A00", "#FFF1C9"]);
  });
}

/** Names the card that the player has to play next, unless forced cards are played automatically. */
function duty(): string {
  const { turn, last, winner } = deal();
  const isDue = winner < 0 && turn === 0 && last >= 0 && !prefs.last().auto;
  // A king ends its sequence and is never kept as `last`, so there is a next card to name here.
  return isDue ? t("yourFollow", { c: cardText(engine.succ(last)) }) : "";
}

function eventText(seat: number, card: number, { box, pot, ended, out }: Played): string {
  if (out) return outText(t, seat);
  const c = cardText(card);
  const b = card === engine.DWARF ? t("dwarfName") : c;
  const told = { n: seatName(seat), k: Tavrin.num(pot), c, b };
  const [played, took, leads] =
    seat === 0
      ? (["youPlayed", "youWonPot", "youLead"] as const)
      : (["playedN", "potWonN", "leadsN"] as const);
  // When a sequence ends without emptying the hand, `play` leaves the turn where it is, so the
  // seat named here is also the one that leads next.
  return facts(t(box < 0 ? played : took, told), ended && t(leads, told));
}

match.start({
  ...view,
  prefix: "nj",
  text: { daily: t("dailyNj"), newMatch: t("newMatch"), enter: t("kbPlay") },
  rules: () => t("rules"),
  tutorial: () => tutorialPages(t, [1, 2, 3], drawings),
  draw: (game) => view.draw(game, lastCard),
});
