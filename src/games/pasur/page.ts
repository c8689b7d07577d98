/*
 * Runs the Pasur page: it joins the engine, the view, the bot's timing and saving. Taps, keys and
 * the bot all end in play, which changes `game`, announces the move, saves and then animates it;
 * proceed redraws and plans the bot's next turn. `passing` holds what is only on the screen, and
 * its identity tells callbacks whether they still belong to the current state. Whatever replaces
 * the position must call settle first or right after, then redraw.
 */
import { Tavrin } from "../../core/tavrin";
import { afterFlights, isSideways, nextChoice } from "../../game-kit/cards/card-row";
import { isArrow } from "../../game-kit/input/arrows";
import { typedDigit } from "../../game-kit/input/keys";
import { isPress } from "../../game-kit/input/press-key";
import { copyOfPrefs, LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { readStart, startPage } from "../../game-kit/page/life";
import { askFirst, dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { type Fields, isWhole } from "../../game-kit/rules/checks";
import { type Level, readLevel } from "../../game-kit/rules/levels";
import { makeBotTurn } from "../../game-kit/time/bot-turn";
import { makeTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import { PasurEngineFactory } from "./engine";
import { type Game, isSound } from "./game";
import { recordGame } from "./result";
import type { PlayReport } from "./rules";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { canHumanMove, makeView, type Passing, type Pick, pickable } from "./view";

const engine = PasurEngineFactory();
const page = openPage(about, texts, { mood: "menu", cardSpeed: true, scroll: true });
const { ctx, day, t } = page;
const { audio, cards, feedback, haptic, num } = Tavrin;

const RIFFLE_MS = 1180;
const BOT_MS = 650;
/** The bot's pause before the first card of a game, so that all hands are dealt by then. */
const FIRST_BOT_MS = 1100;
const REVEAL_MS = 1100;

const choices = makeChoices<{ level: Level }>(ctx, { level: LEVEL_OPTION });
/** How many games the player has finished. */
const counts = makeChoices<{ games: number }>(ctx, {
  games: (stored) => (isWhole(stored, 0) ? stored : 0),
});
/** Who leads the next ordinary game. */
const leads = makeChoices<{ next: number }>(ctx, {
  next: { allowed: [0, 1], fallback: counts.last().games % 2 },
});

const view = makeView(engine, t, { tapHand, toggleTable, cancelPick, chooseLevel });
const timer = makeTimer(); // ends the riffle, or the time that the bot's capture is shown
const bot = makeBotTurn({
  delay: () => cards.pace(game.log.length ? BOT_MS : FIRST_BOT_MS),
  // While a capture is shown or cards are sliding, the turn alone isn't enough: the bot would move
  // a second time or too early.
  isDue: () => !game.done && game.turn === 1 && !passing.busy && !passing.reveal,
  move: botMove,
});

/**
 * Makes a new object each time, since show compares identities to notice that its move is out of
 * date.
 */
const calm = (): Passing => ({ pick: null, reveal: null, lastRival: -1, note: "", busy: null });

let game: Game;
/** A new game and an undo replace this object; a slide that began before then no longer continues. */
let passing = calm();

function redraw(): void {
  view.draw(game, passing);
  ctx.setStat("deck", game.deck.length);
}

/** Cancels everything in progress on the screen. */
function settle(): void {
  // Without this, a capture waiting in the timer would be played in the new or restored position.
  timer.stop();
  bot.stop();
  passing = calm();
  view.clear();
}

function newGame(level: Level): void {
  // Player 0 leads every daily game. In ordinary games the lead alternates, and it is stored at
  // the start, so an abandoned game counts too.
  const first = day === null ? leads.last().next : 0;
  if (day === null) leads.keep({ next: 1 - first });
  page.begin();
  settle();
  game = { ...engine.newDeal(dayDraws(page), first), level, daily: day, startedAt: Date.now() };
  passing.note = t(first === 0 ? "youStart" : "rivalStarts");
  view.showTop(game);
  ctx.save();
  if (Tavrin.ui.reduceMotion()) open();
  else riffle();
}

function riffle(): void {
  // Keeps both players from moving until open clears it.
  passing.busy = "dealing";
  audio.sfx("riffle");
  redraw();
  timer.after(cards.pace(RIFFLE_MS), open);
}

function open(): void {
  passing.busy = null;
  // The cards must be drawn before dealIn can make them fly.
  redraw();
  view.dealIn(true);
  bot.plan();
}

const isUnderWay = (): boolean => !game.done && game.log.length > 0;

function chooseLevel(level: Level): void {
  // A game without a move yet has nothing to lose, so it is replaced without asking.
  askFirst(isUnderWay(), t("newDeal"), () => {
    choices.keep({ level });
    newGame(level);
  });
}

function askNew(): void {
  askFirst(isUnderWay(), t("newDeal"), () => newGame(game.level));
}

function tapHand(card: number): void {
  if (!canHumanMove(game, passing)) return;
  // With no capture the card is laid down, and a single one is taken without asking. 5S on 4D 2C
  // 6H has two, so the player must pick.
  const opts = engine.options(game.table, card);
  if (card === passing.pick?.card) cancelPick();
  else if (opts.length < 2) play(card);
  else {
    passing.pick = { card, opts, sel: [], cursor: -1 };
    feedback("select");
    redraw();
  }
}

function toggleTable(card: number): void {
  const { pick } = passing;
  if (!pick) return;
  const sel = pick.sel.includes(card)
    ? pick.sel.filter((one) => one !== card)
    : [...pick.sel, card];
  // A complete set is played at once, without a confirming tap: for 5S, choosing 2C only marks it,
  // and adding 4D makes the play.
  if (pick.opts.some((set) => engine.sameSet(set, sel))) {
    play(pick.card, sel);
    return;
  }
  const fits = pick.opts.some((set) => sel.every((one) => set.includes(one)));
  pick.sel = fits ? sel : [card];
  feedback("tap");
  redraw();
}

function cancelPick(): void {
  passing.pick = null;
  redraw();
}

function botMove(): void {
  // The draws depend on the number of moves made, so each move of a daily game has its own.
  const move = engine.aiMove(game, game.level, dayDraws(page, game.log.length));
  if (move?.set) reveal(move.card, move.set);
  else if (move) play(move.card);
}

function reveal(card: number, take: number[]): void {
  // Has to come before the redraw, which removes one card back from the bot's hand.
  const from = view.placeOf(1, card);
  Object.assign(passing, {
    reveal: { card, take },
    lastRival: -1,
    note: rivalText(card, take),
  } satisfies Partial<Passing>);
  redraw();
  view.flyIn(1, card, from);
  // The engine plays the capture only now. Until then the game is unchanged, so cancelling the
  // timer cancels the move.
  timer.after(cards.pace(REVEAL_MS), () => play(card, take));
}

function rivalText(card: number, { length }: number[]): string {
  const key = length > 1 ? "rivalTook" : length ? "rivalTookOne" : "rivalPut";
  return t(key, { c: Tavrin.pair([cards.label(card)]), n: num(length) });
}

function play(card: number, set?: number[]): void {
  // The game changes here, before any animation; `report` keeps what the screen needs to catch up.
  const report = engine.play(game, card, set);
  if (!report) {
    feedback("bad");
    return;
  }
  tell(report);
  ctx.save();
  // The promise runs show at once. If a new game replaces `passing` during the slide, it never
  // resolves.
  const shown = new Promise<void>((done) => show(report, done));
  if (game.done) finish(shown);
}

/** Announces a move with sound, vibration and a status text. */
function tell({ player, card, take, sur, sweep }: PlayReport): void {
  passing.note = facts(
    player === 1 && rivalText(card, take),
    sur && t("sur"),
    sweep.length > 0 && t("lastSweep"),
  );
  // Only a card that was laid down is marked; after a capture, or a move of the human, the mark
  // goes.
  passing.lastRival = player === 1 && !take.length ? card : -1;
  passing.pick = passing.reveal = null;
  audio.sfx(sur ? "chain" : take.length ? "pop" : "place");
  if (player === 1) return;
  haptic(sur ? "success" : "tap");
  if (game.surs[0] >= 3) Tavrin.achievements.unlock("ps-surs");
}

/** Animates the cards of a move; then redraws the table and lets the game continue. */
function show({ player, card, take, sur, sweep, dealt }: PlayReport, done: () => void): void {
  const mine = passing;
  // Taken before any redraw, because the played card leaves the hand then.
  const from = view.placeOf(player, card);

  function proceed(): void {
    if (passing !== mine) return;
    passing.busy = null;
    redraw();
    if (sur) view.cheer(player);
    if (dealt) view.dealIn(false);
    bot.plan();
    done();
  }

  function slide(taken: number[]): void {
    // The taker is `lastCap` in both cases: a capture has just set it to the player, and the final
    // sweep goes to it.
    if (passing === mine) afterFlights(view.slide(game.lastCap, taken), proceed);
  }

  passing.busy = "sweeping";
  if (take.length) {
    // The screen still shows the position before the move, so these cards can be found there. Any
    // sweep goes to the same player.
    slide([card, ...take, ...sweep]);
  } else if (sweep.length) {
    // first shows the last card, and the scores without what is still on the table
    const caps = game.caps.map((taken) => taken.filter((one) => !sweep.includes(one)));
    view.draw({ ...game, table: sweep, caps }, passing);
    afterFlights([view.flyIn(player, card, from)], () => slide(sweep));
  } else {
    // Redraws first, so that the card is on the table for flyIn to find.
    proceed();
    view.flyIn(player, card, from);
  }
}

/** Records and pays the game right after its last card; only the result sheet waits for `shown`. */
function finish(shown: Promise<void>): void {
  const { level } = game;
  counts.keep({ games: counts.last().games + 1 });
  const result = { ...recordGame(t, game, engine.score(game)), onAgain: () => newGame(level) };
  void page.finish(result, shown);
}

function undo(): void {
  // A finished game has already been recorded and paid, so it can't be taken back.
  if (game.done) return;
  if (!engine.undoTo(game, 0)) {
    feedback("bad");
    return;
  }
  settle();
  feedback("tap");
  ctx.save();
  redraw();
  // Going back to the deal may leave the bot to lead.
  bot.plan();
}

function useKey(event: KeyboardEvent): boolean {
  // Comes before the test for the human's turn, so that undo also works while the bot is thinking
  // or cards are moving.
  if (!game.done && Tavrin.undoKey(event)) {
    undo();
    return true;
  }
  if (!canHumanMove(game, passing)) return false;
  const place = typedDigit(event);
  // Other keys matter only during a pick. A digit from 1 to 4 counts as used even if the hand has
  // fewer cards.
  if (!isWhole(place, 1, 4)) return passing.pick !== null && usePickKey(event, passing.pick);
  if (place > game.hands[0].length) feedback("bad");
  else tapHand(game.hands[0][place - 1]);
  return true;
}

function usePickKey(event: KeyboardEvent, pick: Pick): boolean {
  if (event.key === "Escape") cancelPick();
  else if (isPress(event) && pick.cursor >= 0) toggleTable(pick.cursor);
  else if (isSideways(event)) {
    // The cursor visits only cards that belong to a possible capture.
    pick.cursor = nextChoice(pickable(game, pick), pick.cursor, event);
    redraw();
  } else return false;
  return true;
}

function resume(saved: Fields): boolean {
  // `game` is replaced only after the whole save has passed, including its undo log.
  if (!isSound(saved)) return false;
  game = { ...saved, level: readLevel(saved.level), daily: day, startedAt: readStart(saved) };
  view.showTop(game);
  redraw();
  bot.plan();
  return true;
}

// a capture that was interrupted is chosen and shown again when the player returns
Tavrin.onPause(() => {
  if (!passing.reveal) return;
  settle();
  redraw();
});

ctx.stat("deck", t("deck"));
startPage(page, {
  view: view.root,
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["1 – 4", t("play")],
      ["← →", t("move")],
      ["Space / Enter", t("toggle")],
      ["Esc", t("cancelKey")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  }),
  buttons: [
    { icon: "undo", label: t("undoMove"), onClick: undo },
    { icon: "refresh", label: t("newDeal"), onClick: askNew },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  savedAs: "s",
  savedBeside: copyOfPrefs(ctx),
  // Matches isSound, which refuses finished games and those with an empty log.
  snapshot: () => isUnderWay() && game,
  resume,
  // A daily game is always played against the hard bot; otherwise the last chosen level is used.
  fresh: () => newGame(day === null ? choices.last().level : "hard"),
});
