import { Tavrin } from "../../core/tavrin";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/frames/match/choices";
import { byPickers } from "../../game-kit/frames/match/choosers";
import { type MatchPage, makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import { AI_OR_2P, readSecondName, type SecondName } from "../../game-kit/frames/match/named-seats";
import { BLACK_OR_WHITE, makeStoneSeats } from "../../game-kit/frames/match/stone-seats";
import { openPage } from "../../game-kit/page/page";
import { botPay } from "../../game-kit/page/results";
import { squareBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { sizeText } from "../../game-kit/panels/elements";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { about } from "./about";
import { opponent, type Side } from "./board";
import { GomokuEngineFactory } from "./engine";
import { paintBoard } from "./picture";
import { type Choice, type Position, readMatch, takeBack, writeMatch } from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

const SIDES: Side[] = [1, 2];
const COINS = { easy: 5, medium: 10, hard: 18 }; // for a win against the bot
const LOSS_SHARE = 0.35;

const engine = GomokuEngineFactory();
const game = openPage(about, texts, { mood: "sudoku" });
const { t } = game;
const { num } = Tavrin;

const choices = makeChoices<Choice, SecondName>(
  game.ctx,
  {
    mode: AI_OR_2P,
    level: LEVEL_OPTION,
    size: { known: engine.SIZES, usual: 15 },
    color: BLACK_OR_WHITE,
  },
  readSecondName,
);
const seats = makeStoneSeats(t, choices);
const view = makeBoardView(t("boardLabel"), place);

const page: MatchPage<Position, Choice> = makeMatch<Position, Choice>(
  game,
  {
    choices,
    daily: { mode: "ai", level: "medium", size: 15, color: 1 },
    saving: { key: "s", write: writeMatch, read: readMatch, beside: { prefs: choices.prefs } },
    create({ mode, size, color }, random) {
      const opening = random && engine.dailyOpening(random, size);
      return {
        color: mode === "ai" ? color : 1,
        board: opening?.board ?? engine.emptyBoard(size),
        turn: 1,
        history: [],
        last: opening?.moves.pop() ?? -1,
        line: null,
      };
    },
    turn: ({ turn }) => turn,
    isBot: seats.isBot,
    ply: ({ history }) => history.length,
    isOver: ({ line, board }) => line !== null || engine.isFull(board),
    botDelay: () => 320 + Math.random() * 200,
    moveBot: ({ board, size, turn, level }, random) =>
      place(engine.think(board, size, turn, level, random)),
    takeBack(match) {
      const isTaken = takeBack(match);
      if (isTaken) Tavrin.feedback("tap");
      return isTaken;
    },
    result,
  },
  {
    screen: makeMatchScreen("gk", view.root),
    chooser: byPickers<Choice>(t, ({ mode }, pick) => [
      pick("mode", seats.modes),
      pick(
        "size",
        engine.SIZES.map((value) => ({ value, label: sizeText(value) })),
      ),
      mode === "ai" && pick("level", levelOptions()),
      mode === "ai" && pick("color", seats.colors),
    ]),
    daily: { title: t("dailyGomoku"), rival: t("vsMedium") },
    help: {
      rules: t("rules"),
      keys: [
        ["← ↑ → ↓", t("moveCursor")],
        ["Space / Enter", t("place")],
        ["U / Ctrl+Z", t("undoMove")],
      ],
    },
    tutorial: tutorialPages(t, [1, 2, 3], drawings),
    reset: ({ size }) => view.reset(size),
    cards: (match) =>
      SIDES.map((side) => ({
        name: seats.nameOf(match, side),
        color: side === 1 ? "var(--gk-black)" : "var(--gk-white)",
        ...page.turnMarks(side),
        onTap: match.mode === "2p" && side === 2 ? () => seats.rename(page.draw) : null,
      })),
    draw: ({ board, size, last, line, done }) =>
      view.show({ board, size, last, line, isOver: done, mayMove: page.mayMove() }),
    useKey: (event) => page.useKeys(event, view.useKey),
    paint: ({ board, size, last, line }) =>
      squareBoard((pen, side) => paintBoard(pen, side, { board, size, last, line })),
  },
);

/** Places a stone of the side to move. */
function place(i: number): void {
  const match = page.match();
  const move = engine.applyMove(match.board, match.size, i, match.turn);
  if (!move) return;
  match.history.push({ i, p: match.turn, last: match.last });
  match.board = move.board;
  match.last = i;
  match.line = move.line;
  if (!move.won && !move.draw) match.turn = opponent(match.turn);
  Tavrin.feedback("tap");
  view.drop(i);
  page.changed();
}

function result(match: Match<Position, Choice>): MatchResult {
  const { mode, level, size, color, board, history, turn, line } = match;
  const isDraw = line === null;
  const won = mode === "ai" ? !isDraw && turn === color : null;
  const winner = seats.nameOf(match, turn);
  const decided = won === null ? t("playerWon", { n: winner }) : t(won ? "won" : "lost");
  const title = isDraw ? t("draw") : decided;
  const mine = history.filter(({ p }) => p === color).length;
  return {
    won,
    title,
    lines: [{ label: t("placed"), value: num(board.filter(Boolean).length) }],
    pay: botPay(mode === "ai" ? COINS[level] : PEOPLE_COINS, won ?? !isDraw, LOSS_SHARE),
    awards: won ? ["gk-win", level === "hard" && "gk-hard"] : [],
    best: won === true && ["stones", mine, true],
    daily: { label: won ? `${title} · ${t("stones", { n: num(mine) })}` : title, win: won },
    shareLine: isDraw ? title : `${winner} · ${sizeText(size)}`,
  };
}

page.start();
