import { Tavrin } from "../../core/tavrin";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/frames/match/choices";
import { byPickers } from "../../game-kit/frames/match/choosers";
import { makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import {
  AI_OR_2P,
  makeNamedSeats,
  readSecondName,
  type SecondName,
} from "../../game-kit/frames/match/named-seats";
import { openPage } from "../../game-kit/page/page";
import { botPay } from "../../game-kit/page/results";
import { squareBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import type { PlayerCard } from "../../game-kit/panels/players";
import { type Fields, oneOf } from "../../game-kit/rules/checks";
import { readLevel } from "../../game-kit/rules/levels";
import { about } from "./about";
import { opponent, type Player } from "./board";
import { ReversiEngineFactory } from "./engine";
import { paintBoard } from "./picture";
import { MODES, type ReversiChoice, type ReversiPage, type ReversiPosition } from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeTwoPhones } from "./two-phones";
import { makeBoardView } from "./view";

type ReversiMatch = Match<ReversiPosition, ReversiChoice>;

const OPENING = 4; // moves of a daily's opening, two of each player
const MANY_FLIPS = 5; // that sound like many
const COINS = { easy: 5, medium: 10, hard: 18 }; // for a win against the bot
const LOSS_SHARE = 0.35;

const engine = ReversiEngineFactory();
const game = openPage(about, texts, { mood: "sudoku" });
const { t } = game;
const { num } = Tavrin;

// the mode of two phones is not kept: the next visit may not find the other one
const choices = makeChoices<ReversiChoice, SecondName>(
  game.ctx,
  { mode: AI_OR_2P, level: LEVEL_OPTION },
  readSecondName,
);
const seats = makeNamedSeats(t, choices);
const view = makeBoardView(t("boardLabel"), onTap);
const phones = makeTwoPhones(game, engine, () => page, play);
const netMode = phones.isAvailable() ? [{ value: "net" as const, label: t("twoPhones") }] : [];

const page: ReversiPage = makeMatch<ReversiPosition, ReversiChoice>(
  game,
  {
    choices,
    daily: { mode: "ai", level: "hard" },
    saving: {
      key: "s",
      write: ({ startedAt, done, ...rest }) => ({
        ...rest,
        ...(rest.mode === "net" && phones.snapshot()),
      }),
      read,
      beside: { prefs: choices.prefs },
    },
    create({ mode }, random) {
      phones.onBegin(mode === "net");
      if (!random) return { board: engine.initial(), turn: 1, history: [], last: -1 };
      const { board, turn, moves } = engine.dailyOpening(random, OPENING);
      return { board, turn, history: [], last: moves[moves.length - 1] ?? -1 };
    },
    turn: ({ turn }) => turn,
    isBot: ({ mode }, seat) => mode === "ai" && seat === 2,
    ply: ({ history }) => history.length,
    isOver: ({ board }) => engine.isOver(board),
    botDelay: () => 520,
    moveBot: ({ board, turn, level }, random) => play(engine.aiMove(board, turn, level, random)),
    takeBack(match) {
      const isTaken = match.mode !== "net" && engine.takeBack(match) > 0;
      if (isTaken) match.last = engine.lastSquare(match);
      Tavrin.feedback(isTaken ? "tap" : "bad");
      return isTaken;
    },
    result,
    waitsForOtherPhone: ({ mode, turn }) =>
      mode === "net" && (turn !== phones.ownSeat() || !phones.isConnected()),
    onAgain: ({ mode }) => mode === "net" && phones.onAgain(),
  },
  {
    screen: makeMatchScreen("rv", view.root),
    chooser: byPickers(t, ({ mode }, pick) => [
      pick("mode", [...seats.modes, ...netMode]),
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
    cards: (match) => [cardOf(match, 1), cardOf(match, 2)],
    draw({ board, last, turn, done }) {
      const squares = page.mayMove() ? engine.legalMoves(board, turn) : [];
      view.show({ board, last, open: done ? null : { player: turn, squares } });
    },
    useKey: (event) => page.mayMove() && (page.useUndoKey(event) || view.useKey(event)),
    paint({ board, last }) {
      const picture = { board: board.slice(), last };
      return squareBoard((pen, side) => paintBoard(pen, side, picture));
    },
  },
);

function read(saved: Fields): (ReversiPosition & ReversiChoice) | null {
  const level = readLevel(saved.level);
  const mode = game.day === null ? oneOf(MODES, saved.mode, "2p") : "ai";
  if (!engine.valid(saved) || saved.history.length === 0) return null;
  const { board, turn, history } = saved;
  // where there is no way to the other phone, the two go on at this one
  const isCut = mode === "net" && !phones.resume(saved);
  return { board, turn, history, last: engine.lastSquare(saved), mode: isCut ? "2p" : mode, level };
}

function nameOf(seat: Player): string {
  if (seat === phones.ownSeat()) return seats.ownName();
  return page.match().mode === "net" ? phones.rivalName() : seats.rivalName(page.match());
}

const cardOf = ({ board, mode }: ReversiMatch, seat: Player): PlayerCard => ({
  name: nameOf(seat),
  color: seat === 1 ? "var(--rv-black)" : "var(--rv-white)",
  score: num(engine.count(board)[seat]),
  scoreLabel: t("discs"),
  isOn: page.turnMarks(seat).isOn,
  isThinking: page.turnMarks(seat).isOn && !page.mayMove() && seat !== phones.ownSeat(),
  onTap: mode === "2p" && seat === 2 ? () => seats.rename(page.draw) : null,
});

function result({ board, mode, level }: ReversiMatch): MatchResult {
  if (mode === "net") phones.onFinish();
  const sides = [phones.ownSeat(), opponent(phones.ownSeat())];
  const [mine, theirs] = sides.map((seat) => engine.count(board)[seat]);
  const score = Tavrin.pair([mine, theirs], " - ");
  const won = mine > theirs;
  const hasCorners = engine.CORNERS.every((corner) => board[corner] === 1);
  const title = mode === "2p" ? seats.winsTitle(nameOf(won ? 1 : 2)) : t(won ? "won" : "lost");
  return {
    won,
    title: mine === theirs ? t("draw") : title,
    lines: sides.map((seat) => ({ label: nameOf(seat), value: num(engine.count(board)[seat]) })),
    pay: botPay(mode === "ai" ? COINS[level] : PEOPLE_COINS, won, LOSS_SHARE),
    awards:
      won && mode === "ai"
        ? ["rv-win", level === "hard" && "rv-hard", hasCorners && "rv-corners"]
        : [],
    best: won && ["margin", mine - theirs],
    daily: { label: score, win: won, diff: mine - theirs },
    shareLine: score,
  };
}

/** A tap or a key of this phone's player. */
function onTap(square: number): void {
  if (!page.mayMove()) return;
  const { board, turn, mode } = page.match();
  if (engine.flipsFor(board, square, turn).length === 0) {
    if (board[square] === 0) Tavrin.haptic("error");
    return;
  }
  if (mode === "net") phones.tell(square);
  Tavrin.haptic("tap");
  play(square);
}

/** Plays a square for the side to move. */
function play(square: number): void {
  const match = page.match();
  const move = engine.applyMove(match, square);
  if (!move) return;
  match.last = square;
  view.turn(square, move.flips);
  Tavrin.audio.sfx(move.flips.length >= MANY_FLIPS ? "chain" : "place");
  if (move.passed) tellPass(nameOf(move.passed));
  page.changed();
}

function tellPass(n: string): void {
  const title = n === t("you") ? t("youPass") : t("passNote", { n });
  Tavrin.ui.toast({ icon: "info", title, ms: 2200 });
}

page.start();
