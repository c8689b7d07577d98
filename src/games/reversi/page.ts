import { Tavrin } from "../../core/tavrin";
import { type MatchPage, makeMatch } from "../../game-kit/frames/match/match";
import { openPage } from "../../game-kit/page/page";
import { squareBoard } from "../../game-kit/page/share-board";
import { about } from "./about";
import { ReversiEngineFactory } from "./engine";
import { paintBoard } from "./picture";
import type { ReversiPosition } from "./position";
import { texts } from "./texts";
import { tutorialPages } from "./tutorial";
import { makeTwoPhones } from "./two-phones";
import { makeBoardView } from "./view";

const OPENING = 4; // moves of a daily's opening, two of each player
const MANY_FLIPS = 5; // that sound like many

const engine = ReversiEngineFactory();
const game = openPage(about, texts, { mood: "sudoku" });
const { t } = game;

const view = makeBoardView(t("boardLabel"), onTap);
const phones = makeTwoPhones(game, engine, () => page, play);

const page: MatchPage<ReversiPosition> = makeMatch<ReversiPosition>(
  game,
  {
    dailyLevel: "hard",
    coins: { easy: 5, medium: 10, hard: 18 },
    botDelay: 520,
    create(random) {
      if (!random) return { ...engine.newState(), last: -1 };
      const { board, turn, moves } = engine.dailyOpening(random, OPENING);
      return { board, turn, history: [], last: moves[moves.length - 1] ?? -1 };
    },
    resume(saved) {
      if (!engine.valid(saved)) return null;
      const { board, turn, history } = saved;
      return { board, turn, history, last: engine.lastSquare(saved) };
    },
    winner({ board }) {
      if (!engine.isOver(board)) return null;
      const [, black, white] = engine.count(board);
      return black === white ? 0 : black > white ? 1 : 2;
    },
    score: ({ board }, seat) => engine.count(board)[seat],
    moveBot: ({ board, turn, level }, random) => play(engine.aiMove(board, turn, level, random)),
    takeBack(match) {
      engine.takeBack(match);
      match.last = engine.lastSquare(match);
    },
    awards: ({ board, level }) => [
      "rv-win",
      ...(level === "hard" ? ["rv-hard"] : []),
      ...(engine.CORNERS.every((corner) => board[corner] === 1) ? ["rv-corners"] : []),
    ],
    best: (mine, theirs) => ["margin", mine - theirs],
  },
  {
    prefix: "rv",
    board: view.root,
    colors: { 1: "var(--rv-black)", 2: "var(--rv-white)" },
    text: {
      daily: t("dailyReversi"),
      dailyRival: t("vsHard"),
      score: t("discs"),
      rules: [t("tutText1"), t("tutText2"), t("tutText3")],
    },
    keys: [
      ["← ↑ → ↓", t("move")],
      ["Space / Enter", t("play")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
    tutorial: tutorialPages(t),
    pickers: ({ mode }) => (mode === "net" ? phones.controls() : []),
    draw({ board, last, turn, done }) {
      const squares = page.mayMove() ? engine.legalMoves(board, turn) : [];
      view.show({ board, last, open: done ? null : { player: turn, squares } });
    },
    useKey: view.useKey,
    paint({ board, last }) {
      const picture = { board: board.slice(), last };
      return squareBoard((pen, side) => paintBoard(pen, side, picture));
    },
  },
  phones.phone,
);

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
  if (move.passed) tellPass(page.nameOf(move.passed));
  page.changed();
}

function tellPass(n: string): void {
  const title = n === t("you") ? t("youPass") : t("passNote", { n });
  Tavrin.ui.toast({ icon: "info", title, ms: 2200 });
}

page.start();
