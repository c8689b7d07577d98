/*
 * Sets up the gomoku page by joining the engine, the board view and the shared match frame. Taps,
 * keys and the bot all end in place, which asks the engine for the new position, records the move,
 * starts the animation and reports the change to the match. The match object owns the current
 * position, and the functions here read it or change it in place. The engine itself keeps to the
 * rules and never sees the page.
 */
import { Tavrin } from "../../core/tavrin";
import { byPickers } from "../../game-kit/frames/match/choosers";
import { makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import { AI_OR_2P } from "../../game-kit/frames/match/named-seating";
import { BLACK_OR_WHITE, makeStoneSeating } from "../../game-kit/frames/match/stone-seating";
import { copyOfPrefs, LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { resultDelay } from "../../game-kit/page/finish";
import { openPage } from "../../game-kit/page/page";
import { botPay, LOWER_COINS } from "../../game-kit/page/results";
import { squareBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { OPPONENT } from "../../game-kit/page/words";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { sizeText } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { about } from "./about";
import { opponent, type Side } from "./board";
import { GomokuEngineFactory } from "./engine";
import { paintBoard } from "./picture";
import { type Choice, type Position, readMatch, takeBack, writeMatch } from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { END_MS, makeBoardView } from "./view";

const SIDES: Side[] = [1, 2];
const LOSS_SHARE = 0.35;

const engine = GomokuEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
Tavrin.strings(OPPONENT);
const { t } = page;
const { num } = Tavrin;

const choices = makeChoices<Choice>(page.ctx, {
  mode: AI_OR_2P,
  level: LEVEL_OPTION,
  size: { allowed: engine.SIZES, fallback: 15 },
  color: BLACK_OR_WHITE,
});
const seating = makeStoneSeating(page.ctx, t);
/**
 * The view gets place before match exists. That works because place is hoisted and reads match
 * only when a stone is placed.
 */
const view = makeBoardView(t("boardLabel"), place);

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  choices,
  daily: { mode: "ai", level: "medium", size: 15, color: 1 },
  saving: { key: "s", write: writeMatch, read: readMatch, beside: copyOfPrefs(page.ctx) },
  // Without a random source the board starts empty. With one, the four opening stones are on it,
  // the last of them is marked as the latest stone, and history stays empty, so they can't be
  // taken back. With two people, color is set to 1 and has no influence on who won.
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
  ply: ({ history }) => history.length,
  // A line is checked as well as a full board, because most wins leave crossings empty.
  isOver: ({ line, board }) => line !== null || engine.isFull(board),
  botDelay: () => 320 + Math.random() * 200,
  // The bot's stone takes the same path as a person's, so it is recorded, animated and can be
  // taken back.
  moveBot: ({ board, size, turn, level }, random) =>
    place(engine.think(board, size, turn, level, random)),
  // The inner call is the imported function, not this method, as a method's name isn't in scope in
  // its own body.
  takeBack(game) {
    const isTaken = takeBack(game);
    if (isTaken) Tavrin.feedback("tap");
    return isTaken;
  },
  result,
});

/** Places a stone for the side to move. */
function place(i: number): void {
  const game = match.current();
  const move = engine.applyMove(game.board, game.size, i, game.turn);
  if (!move) return;
  // Has to come before the changes below: it keeps the side to move and the previous latest stone,
  // which takeBack restores.
  game.history.push({ i, p: game.turn, last: game.last });
  game.board = move.board;
  game.last = i;
  game.line = move.line;
  // After a win or a draw the turn stays with the side that ended the match. The result relies on
  // this to name the winner.
  if (!move.won && !move.draw) game.turn = opponent(game.turn);
  Tavrin.feedback("tap");
  view.drop(i);
  match.changed();
}

function result(game: Match<Position, Choice>): MatchResult {
  const { mode, level, size, color, history, turn, line } = game;
  const isDraw = line === null;
  // Null means that two people played, so there is no winner or loser from the page's point of
  // view. Against the bot a draw counts as false.
  const won = mode === "ai" ? !isDraw && turn === color : null;
  const winner = match.seats.name(turn);
  const decided = won === null ? t("playerWon", { n: winner }) : t(won ? "won" : "lost");
  const title = isDraw ? t("draw") : decided;
  // Only stones from history count. If black wins with a fifth stone against the bot, "placed"
  // shows 9 and this is 5. In a daily it can be as low as 3, because two black stones are there
  // from the start.
  const mine = history.filter(({ p }) => p === color).length;
  return {
    won,
    title,
    lines: [{ label: t("placed"), value: num(history.length) }],
    pay: botPay(mode === "ai" ? LOWER_COINS[level] : PEOPLE_COINS, won ?? !isDraw, LOSS_SHARE),
    awards: won ? ["gk-win", level === "hard" && "gk-hard"] : [],
    best: won === true && ["stones", mine, true],
    daily: { label: facts(title, won && t("stones", { n: num(mine) })), win: won },
    pause: resultDelay(END_MS),
    shareLine: isDraw ? title : facts(winner, sizeText(size)),
  };
}

// Comes last, since the screen, the cards and the drawing use the match and the view created
// above.
match.start({
  screen: makeMatchScreen("gk", view.root),
  chooser: byPickers<Choice>(t, ({ mode }, pick) => [
    pick("mode", seating.modes),
    pick(
      "size",
      engine.SIZES.map((value) => ({ value, label: sizeText(value) })),
    ),
    mode === "ai" && pick("level", levelOptions()),
    mode === "ai" && pick("color", seating.colors),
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
  cards: (game) =>
    SIDES.map((side) => ({
      name: match.seats.cardName(side),
      color: side === 1 ? "var(--gk-black)" : "var(--gk-white)",
      ...match.turnMarks(side),
      onTap: seating.onTap(game, side, match.draw),
    })),
  // The view gets the finished state and the right to move with each drawing. It uses them to hide
  // the cursor and to ignore taps, so both have to be current.
  draw: ({ board, size, last, line, done }) =>
    view.show({ board, size, last, line, isOver: done, mayMove: match.mayMove() }),
  useKey: (event) => match.useKeys(event, view.useKey),
  paint: ({ board, size, last, line }) =>
    squareBoard((pen, side) => paintBoard(pen, side, { board, size, last, line })),
});
