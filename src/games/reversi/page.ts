/*
 * Runs the page of the game: it joins the engine, the board view, the seats and the two-phone link
 * into one match. Taps and keys reach `onTap`, which checks the square, while the bot's choice
 * goes straight to `play`. `play` changes the current game in place, starts the animation and
 * reports the change to the match, whose callbacks below supply the cards, the board and the
 * result. The parts are created in order of need, and `match.start` comes last.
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
import { MEETING_MS } from "../../game-kit/link/phone-link";
import { copyOfPrefs, LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { resultDelay } from "../../game-kit/page/finish";
import { openPage } from "../../game-kit/page/page";
import { botPay, LOWER_COINS } from "../../game-kit/page/results";
import { squareBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import type { PlayerCard } from "../../game-kit/panels/players";
import type { Sitter } from "../../game-kit/panels/seats";
import { type Fields, oneOf } from "../../game-kit/rules/checks";
import { readLevel } from "../../game-kit/rules/levels";
import { about } from "./about";
import { opponent, type Player } from "./board";
import { ReversiEngineFactory } from "./engine";
import { LONGEST_MS } from "./motion";
import { paintBoard } from "./picture";
import { MODES, type ReversiChoice, type ReversiPosition } from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeTwoPhones } from "./two-phones";
import { makeBoardView } from "./view";

type ReversiGame = Match<ReversiPosition, ReversiChoice>;

const OPENING_MOVES = 4; // of a daily, two by each player
/**
 * Counts flipped discs without the new one: 4 flips give the "place" sound, 5 give "chain".
 */
const MANY_FLIPS = 5; // from this many on, a move has a bigger sound
const LOSS_SHARE = 0.35;

const engine = ReversiEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { t } = page;
const { num } = Tavrin;

// the two-phone mode isn't remembered, as the other phone may not be there on the next visit
const choices = makeChoices<ReversiChoice>(page.ctx, { mode: AI_OR_2P, level: LEVEL_OPTION });
const seating = makeNamedSeating(page.ctx, t, [1, 2]);
const view = makeBoardView(t("boardLabel"), onTap);
/**
 * `match` is declared further down and needs `phones` itself, so it is passed as a function to be
 * called later; reading the variable here would throw.
 */
const phones = makeTwoPhones(page, engine, () => match, play);
const netMode = phones.isAvailable() ? [{ value: "net" as const, label: t("twoPhones") }] : [];

/**
 * The spread comes first so that `sitter` replaces the one in `seating.rules`, which it still
 * calls for the modes on one phone.
 */
const match = makeMatch<ReversiPosition, ReversiChoice>(page, {
  ...seating.rules,
  sitter,
  choices,
  daily: { mode: "ai", level: "hard" },
  saving: {
    key: "s",
    // Outside the two-phone mode the second spread is of `false`, which adds nothing.
    write: ({ done, ...rest }) => ({
      ...rest,
      ...(rest.mode === "net" && phones.snapshot()),
    }),
    read,
    beside: copyOfPrefs(page.ctx),
  },
  create({ mode }, random) {
    phones.onBegin(mode === "net");
    // Without a random source this is an ordinary game from the starting position.
    if (!random) return { board: engine.initial(), turn: 1, history: [], last: -1 };
    const { board, turn, moves } = engine.dailyOpening(random, OPENING_MOVES);
    // The opening's moves stay out of the history, so undo can't go behind them and `ply` starts
    // at 0 with 8 discs on the board. `last` still points to the opening's final square.
    return { board, turn, history: [], last: moves[moves.length - 1] ?? -1 };
  },
  turn: ({ turn }) => turn,
  ply: ({ history }) => history.length,
  isOver: ({ board }) => engine.isOver(board),
  botDelay: () => 520,
  // If the bot has no move, `aiMove` gives -1, which `play` ignores because the engine refuses it.
  moveBot: ({ board, turn, level }, random) => play(engine.aiMove(board, turn, level, random)),
  takeBack(game) {
    // The mode is tested first, so a two-phone game stays untouched; nothing here would tell the
    // other phone about an undo.
    const isTaken = game.mode !== "net" && engine.takeBack(game) > 0;
    if (isTaken) game.last = engine.lastSquare(game);
    Tavrin.feedback(isTaken ? "tap" : "bad");
    return isTaken;
  },
  result,
  // A lost connection also holds up this phone's own turn, not just the rival's.
  waitsForOtherPhone: ({ mode, turn }) =>
    mode === "net" && (turn !== phones.ownSeat() || !phones.isConnected()),
  onAgain: ({ mode }) => mode === "net" && phones.onAgain(),
});

function read(saved: Fields): (ReversiPosition & ReversiChoice) | null {
  const level = readLevel(saved.level);
  // On a daily the saved mode is ignored and the opponent is the bot.
  const mode = page.day === null ? oneOf(MODES, saved.mode, "2p") : "ai";
  // A record without moves counts as nothing saved. The check also has to come before
  // `lastSquare`, which relies on a proper history.
  if (!engine.valid(saved) || saved.history.length === 0) return null;
  const { board, turn, history } = saved;
  // if this device can't connect to the other phone, the match continues between two people here
  const isCut = mode === "net" && !phones.resume(saved);
  return { board, turn, history, last: engine.lastSquare(saved), mode: isCut ? "2p" : mode, level };
}

function sitter(choice: ReversiChoice, seat: number): Sitter {
  if (choice.mode !== "net") return seating.rules.sitter(choice, seat);
  return seat === phones.ownSeat() ? "owner" : { is: "afar", name: phones.rivalName() };
}

function cardOf(game: ReversiGame, seat: Player): PlayerCard {
  const { isOn, isThinking } = match.turnMarks(seat);
  // While connected, the rival on the other phone is shown as thinking during their turn, like a
  // bot.
  const isAtPhone = game.mode === "net" && seat !== phones.ownSeat() && phones.isConnected();
  return {
    name: match.seats.cardName(seat),
    color: seat === 1 ? "var(--rv-black)" : "var(--rv-white)",
    score: num(engine.count(game.board)[seat]),
    scoreLabel: t("discs"),
    isOn,
    isThinking: isThinking || (isOn && isAtPhone),
    onTap: seating.onTap(game, seat, match.draw),
  };
}

function result({ board, mode, level }: ReversiGame): MatchResult {
  if (mode === "net") phones.onFinish();
  // Outside the two-phone mode this relies on `ownSeat()` being 1: the title below names seat 1 as
  // the winner if `won` is true, and the person playing the bot is black.
  const sides = [phones.ownSeat(), opponent(phones.ownSeat())];
  const [mine, theirs] = sides.map((seat) => engine.count(board)[seat]);
  const score = Tavrin.pair([mine, theirs], " - ");
  // A draw isn't a win: 32 to 32 gives `won` false and a difference of 0, and the title is
  // replaced below. With 40 to 24 the margin is 16; with 24 to 40 the daily's `diff` is -16.
  const won = mine > theirs;
  // Tests for black, which is enough because the awards are given only in "ai" mode.
  const hasCorners = engine.CORNERS.every((corner) => board[corner] === 1);
  const title = mode === "2p" ? match.seats.winsTitle(won ? 1 : 2) : t(won ? "won" : "lost");
  return {
    won,
    title: mine === theirs ? t("draw") : title,
    lines: sides.map((seat) => ({
      label: match.seats.cardName(seat),
      value: num(engine.count(board)[seat]),
    })),
    pay: botPay(mode === "ai" ? LOWER_COINS[level] : PEOPLE_COINS, won, LOSS_SHARE),
    awards:
      won && mode === "ai"
        ? ["rv-win", level === "hard" && "rv-hard", hasCorners && "rv-corners"]
        : [],
    best: won && ["margin", mine - theirs],
    daily: { label: score, win: won, diff: mine - theirs },
    shareLine: score,
    pause: resultDelay(LONGEST_MS, mode === "net" ? MEETING_MS : 0),
  };
}

/** Called when this phone's player chooses a square, by touch or with the keyboard. */
function onTap(square: number): void {
  if (!match.mayMove()) return;
  const { board, turn, mode } = match.current();
  // No flips means an illegal move. A tap on a disc is ignored silently, while one on an empty
  // square gives the error buzz.
  if (engine.flipsFor(board, square, turn).length === 0) {
    if (board[square] === 0) Tavrin.haptic("error");
    return;
  }
  // Sent from here and not from `play`, so that just the squares chosen on this phone are
  // announced. The check above has already made sure that the move is legal.
  if (mode === "net") phones.tell(square);
  Tavrin.haptic("tap");
  play(square);
}

/** Plays a square for the side to move. */
function play(square: number): void {
  const game = match.current();
  // Updates the board, turn and history of the current game in place; if the move is illegal,
  // nothing has changed.
  const move = engine.applyMove(game, square);
  if (!move) return;
  game.last = square;
  view.turn(square, move.flips);
  Tavrin.audio.sfx(move.flips.length >= MANY_FLIPS ? "chain" : "place");
  if (move.passed) tellPass(move.passed);
  // Comes last, when the board, the turn and `last` agree with each other.
  match.changed();
}

function tellPass(seat: Player): void {
  const { isYou, name } = match.seats;
  const title = isYou(seat) ? t("youPass") : t("passNote", { n: name(seat) });
  Tavrin.ui.toast({ icon: "info", title, ms: 2200 });
}

match.start({
  screen: makeMatchScreen("rv", view.root),
  chooser: byPickers(t, ({ mode }, pick) => [
    pick("mode", [...seating.modes, ...netMode]),
    ...(mode === "net" ? phones.controls() : []),
    mode === "ai" && pick("level", levelOptions()),
  ]),
  daily: { title: t("dailyReversi"), rival: t("vsHard") },
  help: {
    rules: [t("tutText1"), t("tutText2"), t("tutText3")],
    keys: [
      ["← ↑ → ↓", t("move")],
      ["Space / Enter", t("play")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  reset: phones.reopen,
  cards: (game) => [cardOf(game, 1), cardOf(game, 2)],
  draw({ board, last, turn, done }) {
    // While this phone's player may not move, the list is empty, so no square is offered as
    // playable.
    const squares = match.mayMove() ? engine.legalMoves(board, turn) : [];
    view.show({ board, last, open: done ? null : { player: turn, squares } });
  },
  // The undo key is tried first, and the board gets the event only if that didn't use it.
  useKey: (event) => match.mayMove() && (match.useUndoKey(event) || view.useKey(event)),
  paint({ board, last }) {
    // `play` changes the board in place, so the picture keeps a copy for whenever the paint
    // function runs.
    const picture = { board: board.slice(), last };
    return squareBoard((pen, side) => paintBoard(pen, side, picture));
  },
});
