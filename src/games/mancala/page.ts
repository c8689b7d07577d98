/*
 * Connects the engine, the animated board and the shared match frame into the playable page. A
 * person's tap and the bot's choice both end in play, which changes the game at once and then lets
 * the view sow the same move seed by seed. Until that finishes, the game is ahead of what is on
 * screen, so the score cards read the view's board first, and the sound and message for the
 * outcome wait. The note about the last move is shared by the status line, play, taking back and
 * reset.
 */
import { Tavrin } from "../../core/tavrin";
import { byPickers } from "../../game-kit/frames/match/choosers";
import { makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import { AI_OR_2P, makeNamedSeating } from "../../game-kit/frames/match/named-seating";
import { copyOfPrefs, LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { greetNewGames } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { botPay, LOWER_COINS } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { facts } from "../../game-kit/panels/facts";
import { makeFacingScreen } from "../../game-kit/panels/match-screen";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import { about } from "./about";
import type { Sown } from "./board";
import { MancalaEngineFactory } from "./engine";
import { HEIGHT, WIDTH } from "./geometry";
import { paintBoard } from "./picture";
import { type Choice, type Position, readMatch } from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

type MancalaMatch = Match<Position, Choice>;

const PLAYERS = [0, 1];
const DAILY: Choice = { mode: "ai", level: "hard" };
const LOSS_SHARE = 0.35;
const AWARD_CAPTURE = 10; // seeds captured at once that earn an award

const engine = MancalaEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { num } = Tavrin;

const choices = makeChoices<Choice>(page.ctx, { mode: AI_OR_2P, level: LEVEL_OPTION });
const seating = makeNamedSeating(page.ctx, t, [0, 1]);
const tutorial = tutorialPages(t, [1, 2, 3], drawings);
const status = makeStatusLine("mc");
let note = ""; // the message about the last move, shown until the next one

/**
 * The callbacks use match, which is created further down. That works because they run later, not
 * while the view is being made.
 */
const view = makeBoardView({
  label: t("board"),
  onTap: tapPit,
  // A seed that lands in a store changes a score, so the cards are redrawn at that moment; seeds
  // in pits don't need it.
  onSeed(position) {
    Tavrin.audio.sfx("tick");
    if (engine.STORE.includes(position)) match.draw();
  },
});

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  choices,
  daily: DAILY,
  saving: {
    key: "s",
    // On a daily's page the choice is fixed, whatever the save says. If the choice or the position
    // can't be read, the result is empty and there is no match to resume.
    read(saved) {
      const choice = page.day === null ? choices.read(saved) : DAILY;
      const position = choice && readMatch(engine, saved, choice);
      return position && { ...choice, ...position };
    },
    beside: copyOfPrefs(page.ctx),
  },
  // Both kinds of start hold 48 seeds: twelve pits of 4, or two equal random rows of 24.
  create: (_, random) => ({
    board: random ? engine.dailyLayout(random) : engine.newBoard(4),
    turn: 0,
    history: [],
  }),
  turn: ({ turn }) => turn,
  ply: ({ history }) => history.length,
  // The board alone is enough, because sow empties all pits when a match ends.
  isOver: ({ board }) => engine.isOver(board),
  botDelay: () => 420,
  // A bot without a move gives -1, which applyMove refuses like any pit that isn't the player's
  // own.
  moveBot: ({ board, turn, level }, random) => void play(engine.aiMove(board, turn, level, random)),
  // The engine returns 0 if there is no move to take back. Otherwise the note goes too, since it
  // describes a move that no longer stands.
  takeBack(game) {
    const isTaken = engine.takeBack(game) > 0;
    Tavrin.feedback(isTaken ? "tap" : "bad");
    if (!isTaken) return false;
    view.drop();
    note = "";
    return true;
  },
  result,
});

/**
 * The order matters: nothing is said while seeds fall or after the end, and a note takes
 * precedence over whose turn it is.
 */
function statusOf(game: MancalaMatch): string {
  if (game.done || match.isMoving()) return "";
  if (note) return note;
  return match.isBotsTurn() ? t("thinking") : turnOf(game);
}

/**
 * Against the bot this is "your turn" without a look at game.turn, so callers must first rule out
 * that the bot is to move.
 */
function turnOf(game: MancalaMatch): string {
  const { isYou, name } = match.seats;
  const isYours = game.mode === "ai" || isYou(game.turn);
  return isYours ? t("yourTurn") : t("turnOf", { n: name(game.turn) });
}

function extraNote(player: number): string {
  const { isYou, name } = match.seats;
  return isYou(player) ? t("extraYours") : t("extraTurn", { n: name(player) });
}

/**
 * Compares the two messages by their number of characters; a tie gives the second player's.
 */
function longestStatus(): string {
  const [own, theirs] = PLAYERS.map(extraNote);
  return own.length > theirs.length ? own : theirs;
}

/** Skips to the end of the sowing if one of the keys for that is pressed. Returns whether it was. */
function skipBy({ key }: KeyboardEvent): boolean {
  const isSkip = key === " " || key === "Enter" || key === "Escape";
  if (isSkip) view.skip();
  return isSkip;
}

/** Handles a person's tap or key on a pit. */
function tapPit(pit: number): void {
  // This check belongs here and not in play, which the bot uses as well.
  if (!match.mayMove()) return;
  if (play(pit)) Tavrin.haptic("tap");
  else if (engine.isOwnPit(match.current().turn, pit)) Tavrin.feedback("bad");
}

/** Plays a pit for the player to move; false if that isn't allowed. */
function play(pit: number): boolean {
  // The copy must come before applyMove, which sows on game.board itself; the view needs the
  // position from which the seeds set out.
  const game = match.current();
  const before = game.board.slice();
  const sown = engine.applyMove(game, pit);
  if (!sown) return false;
  Tavrin.audio.sfx("place");
  note = "";
  // not after the sowing, which a new match may cut short
  if (sown.over && isHarvest(sown)) unlockHarvest();
  // The game already holds the final position here. The promise tells the match when the seeds
  // have landed and the outcome has been announced.
  match.changed(view.sow(before, sown).then(() => tellOutcome(game, sown)));
  return true;
}

/** Plays the sound and sets the message for a move once all seeds have fallen. */
function tellOutcome(game: MancalaMatch, sown: Sown): void {
  // A move can't both capture and earn a turn: one needs the last seed in a pit, the other in the
  // store. A last seed in the store that ends the match gets no message, as no turn follows.
  const { player, capture, extra, over } = sown;
  if (capture > 0) {
    Tavrin.audio.sfx("pop");
    if (player === 0 || game.mode === "2p") Tavrin.haptic("success");
    if (isHarvest(sown)) unlockHarvest();
    // After a capture the turn passes, so the bot comes next when a person captures against it,
    // and the note then leaves out the turn.
    const isPersonNext = !over && !match.seats.isBot(game.turn);
    note = facts(t("captured", { n: num(capture) }), isPersonNext && turnOf(game));
  } else if (extra && !over) {
    Tavrin.audio.sfx("chain");
    note = extraNote(player);
  }
}

/**
 * The capturing seed counts too, so 9 seeds opposite are enough for 10. Player 1 doesn't qualify,
 * even in a match of two people.
 */
const isHarvest = ({ player, capture }: Sown): boolean => player === 0 && capture >= AWARD_CAPTURE;
const unlockHarvest = () => Tavrin.achievements.unlock("mc-capture");

/**
 * Everything is seen from player 0's side. The stores already include the seeds left at the end,
 * so they decide the match: 24 to 24 is a tie, which has its own verdict but otherwise counts as
 * not won, and 20 to 28 gives a difference of -8.
 */
function result(game: MancalaMatch): MatchResult {
  const { mode, level, board } = game;
  const [own, theirs] = engine.STORE.map((store) => board[store]);
  const won = own > theirs;
  const score = Tavrin.pair([own, theirs], " - ");
  return {
    won,
    title: match.seats.verdict(own === theirs ? null : won ? 0 : 1).title,
    lines: PLAYERS.map((player) => ({
      label: match.seats.cardName(player),
      value: num(board[engine.STORE[player]]),
    })),
    pay: botPay(mode === "ai" ? LOWER_COINS[level] : PEOPLE_COINS, won, LOSS_SHARE),
    awards: won && mode === "ai" ? ["mc-win", level === "hard" && "mc-hard"] : [],
    best: won && ["margin", own - theirs],
    daily: { label: score, win: won, diff: own - theirs },
    shareLine: score,
  };
}

Tavrin.onPause(view.skip);
match.start({
  screen: makeFacingScreen("mc", view.root, status.root),
  chooser: byPickers<Choice>(t, ({ mode }, pick) => [
    pick("mode", seating.modes),
    mode === "ai" && pick("level", levelOptions()),
  ]),
  daily: { title: t("dailyMc"), rival: t("vsHard") },
  help: {
    rules: [t("tutText1"), t("tutText2")],
    keys: [
      ["← →", t("move")],
      [`${num(1)} – ${num(6)}`, t("pickPit")],
      ["Space / Enter", t("play")],
      ["U / Ctrl+Z", t("undoMove")],
      ["Esc", t("skipSow")],
    ],
  },
  tutorial,
  greet: greetNewGames(page, tutorial),
  reset() {
    view.reset();
    note = "";
  },
  cards(game) {
    // While seeds fall, the score follows the ones that have landed instead of giving away the
    // final count.
    const board = view.falling() ?? game.board;
    return PLAYERS.map((player) => ({
      name: match.seats.cardName(player),
      color: "var(--pc)",
      score: num(board[engine.STORE[player]]),
      scoreLabel: t("inStore"),
      ...match.turnMarks(player),
      onTap: seating.onTap(game, player, match.draw),
    }));
  },
  draw(game) {
    const { board, turn, done } = game;
    status.say(statusOf(game), longestStatus());
    view.show({
      board,
      turn: done ? null : turn,
      legal: match.mayMove() ? engine.legalMoves(board, turn) : null,
    });
  },
  // During a sowing the keys can just skip it, so Space and Enter don't play another pit by
  // accident.
  useKey: (event) => (view.falling() ? skipBy(event) : match.useKeys(event, view.useKey)),
  paint({ board }) {
    // Copied because moves change the board in place; the picture stays the same whenever the
    // callback paints it.
    const picture = { board: board.slice() };
    return fittedBoard({ width: WIDTH, height: HEIGHT }, (pen) => paintBoard(pen, picture));
  },
});
