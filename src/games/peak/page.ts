/*
 * Runs the game's page: seat 0 belongs to the person playing, the bot moves the others, and
 * `makeCardMatch` calls back into the functions here. Choices from both sides end in `commit`,
 * which changes the game through `engine.play` and then describes and animates the returned
 * events. A turn can take two steps, since `beginTurn` has to discard a standing card before
 * `engine.play` accepts another. `chosen` and `hasCleared` live outside the match, so `create`
 * resets them.
 */
import { Tavrin } from "../../core/tavrin";
import {
  botPause,
  type CardMatch,
  type CardMatchResult,
  celebrate,
  makeCardMatch,
} from "../../game-kit/frames/card-match/card-match";
import { cardsText, seatName } from "../../game-kit/frames/card-match/seats";
import { dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { levelPref, makePrefRows, numberPref } from "../../game-kit/panels/pref-rows";
import type { Level } from "../../game-kit/rules/levels";
import { byPace } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { SNOW } from "./card";
import { PeakEngineFactory } from "./engine";
import type { Game, Happening } from "./rules";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeView } from "./view";

/** A match is a single game. */
export interface Match extends CardMatch {
  S: Game;
}

const engine = PeakEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true, scroll: true });
const { ctx, day, t } = page;
const { num } = Tavrin;

const BOT_MS = 900;
/** Pause between a rival discarding its standing card and playing the next. */
const SECOND_PAUSE_MS = 450;
const RESULT_MS = 1000;
const USUAL_PLAYERS = 4;

/**
 * With limits of 3 and 6 this gives [3, 4, 5, 6].
 */
const tables = Array.from({ length: engine.MAX - engine.MIN + 1 }, (_, i) => engine.MIN + i);
const prefs = makePrefRows<{ players: number; level: Level }>(ctx, {
  players: numberPref(t("players"), tables, USUAL_PLAYERS),
  level: levelPref(t("level")),
});

/** The face that the player is trying out; 0 for none. */
let chosen = 0;
/** Whether the rival to move has just discarded its standing card. */
let hasCleared = false;

const view = makeView(engine, t, { tap: tapCard, choose, playChosen });

const match = makeCardMatch<Match>(page, {
  prefs,
  dailyLevel: "medium",
  create(base) {
    // A daily ignores the chosen number of players and lets seat 0 start, so that everyone gets
    // the same game.
    const players = day === null ? prefs.last().players : USUAL_PLAYERS;
    const first = day === null ? Math.floor(Math.random() * players) : 0;
    chosen = 0;
    hasCleared = false;
    return { ...base, S: engine.newGame(players, dayDraws(page), first) };
  },
  // A stored match is dropped if it is damaged, finished or was played at another level.
  read: ({ S, level }, base) =>
    engine.valid(S) && !engine.over(S) && level === base.level ? { ...base, S } : null,
  onResume({ S }) {
    // The player's own card may still be standing here. If it isn't, `beginTurn` changes nothing.
    if (S.turn === 0) beginTurn("");
  },
  isPlayersTurn: ({ S }) => !engine.over(S) && S.turn === 0,
  bot: {
    isDue: () => !engine.over(game()) && game().turn > 0,
    // A rival with a standing card moves twice in one turn: it discards after the usual pause,
    // then plays after the shorter one.
    delay: () => (hasCleared ? byPace(SECOND_PAUSE_MS) : botPause(BOT_MS)),
    move: botMove,
  },
  isOver: ({ S }) => engine.over(S),
  atStake: ({ S }) => S.moves > 0,
  result,
  lastPause: () => byPace(RESULT_MS),
});

/**
 * Looked up on every call, because a new match brings a new `S`.
 */
const game = (): Game => match.current().S;

const topText = (seat: number): string =>
  seat === 0 ? t("youTop") : t("topN", { n: seatName(seat) });

// a player who returns to the page gets the full pause
Tavrin.onPause(() => {
  hasCleared = false;
});

function tapCard(face: number, index: number): void {
  if (!match.canAct()) return;
  // Compares faces, not positions, so tapping a second card of the same face also plays it.
  if (face === chosen) {
    commit(face);
    return;
  }
  Tavrin.feedback("tap");
  view.hand.setCursor(index);
  choose(face);
}

function choose(face: number): void {
  chosen = face;
  match.say("");
  match.redraw();
}

function playChosen(): void {
  if (chosen && match.canAct()) commit(chosen);
}

/** Each choice has its own random draws, so a daily continues the same wherever it was resumed. */
function botMove(): void {
  const { S, level } = match.current();
  // Discarding doesn't pass the turn, so the same rival is due again and plays on its next call.
  if (S.table[S.turn]) beginTurn("");
  else commit(engine.botMove(S, level, dayDraws(page, S.moves, S.turn)) ?? 0);
}

/** Discards the card that the seat to move still has standing. `told` describes the last play. */
function beginTurn(told: string): void {
  const { turn, table } = game();
  // Has to be read before `engine.begin`, which sets this place in the same array to 0.
  const stayedUp = t("stayedUp", { f: num(table[turn]) });
  const events = engine.begin(game());
  if (!events.length) return;
  hasCleared = turn > 0;
  if (engine.over(game())) match.say(topText(turn));
  else if (turn === 0) match.say(facts(told, stayedUp));
  match.moved(() => view.animate(events));
  if (game().winners[0] === 0) celebrate(view.me, [SNOW, about.color, "#4F8A4B"]);
}

function commit(face: number): void {
  const seat = game().turn;
  // Has to come before `engine.play`, which takes the card out of the hand.
  const from = view.placeOf(seat, face);
  const events = engine.play(game(), face);
  // A refused face, such as 0, ends here with the game and the choice unchanged.
  if (!events) return;
  const told = describe(events, seat, face);
  chosen = 0;
  hasCleared = false;
  view.hand.setCursor(-1);
  Tavrin.feedback("place");
  match.say(told);
  match.moved(() => view.animate(events, from));
  // The player's standing card goes at once, without a tap. Passing `told` keeps the rival's last
  // play in the message.
  if (game().turn === 0) beginTurn(told);
}

function describe(events: Happening[], seat: number, face: number): string {
  const fallen = events.flatMap((event) => (event.t === "beat" ? [event.p] : []));
  // Only a rival's play can get here, since a card is never worth less than itself.
  if (fallen.includes(0)) return t("youFell");
  if (seat === 0) return "";
  const played = t("playedN", { n: seatName(seat), f: num(face) });
  return facts(played, fallen.length > 0 && t("fellN", { k: num(fallen.length) }));
}

function result({ S, level }: Match): CardMatchResult {
  const won = S.winners[0] === 0;
  // A card still standing counts as not yet shed. The winner has 0, as `begin` has removed its
  // last one.
  const left = S.hands.map((hand, seat) => ({
    label: seatName(seat),
    value: cardsText(hand.length + (S.table[seat] ? 1 : 0)),
  }));
  return {
    won,
    title: topText(S.winners[0]),
    lines: [...left, { label: t("turns"), value: num(S.moves) }],
    shared: `${won ? "\u26F0\uFE0F" : "\u{1F9D7}"} ${S.moves}`,
    awards: [
      won && "pk-win",
      won && level === "hard" && day === null && "pk-hard",
      won && day !== null && "pk-daily",
    ],
  };
}

match.start({
  ...view,
  prefix: "pk",
  text: { daily: t("dailyPk"), newMatch: t("newGame"), enter: t("kbPlay") },
  rules: () => t("rules"),
  tutorial: () => tutorialPages(t, [1, 2, 3], drawings),
  badges: ({ level }, daily) => [daily ?? t(level)],
  draw: ({ S }) => view.draw(S, chosen),
  prompt: ({ S }) => view.prompt(S, chosen),
});
