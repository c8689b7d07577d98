/*
 * Sets up the page of the game and connects the rules engine, the board view and the shared match
 * frame. Taps, keys and bots all end in `move`, which asks the engine for the new state, stores
 * the old one for undo and hands the frame the animation of the bursts. The match object holds the
 * current game, and the other functions read it from there or get it passed in. The view and the
 * screen are built first, and `match.start` comes last because it needs both the screen and the
 * match.
 */
import { Tavrin } from "../../core/tavrin";
import { byDialog } from "../../game-kit/frames/match/choosers";
import { makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import { copyOfPrefs, LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { openPage } from "../../game-kit/page/page";
import { botPay, LOWER_COINS } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { facts } from "../../game-kit/panels/facts";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import type { PlayerCard } from "../../game-kit/panels/players";
import { usualSitter } from "../../game-kit/panels/seats";
import { about } from "./about";
import { ChainEngineFactory } from "./engine";
import { paintBoard, sizeOf } from "./picture";
import {
  type Choice,
  firstPosition,
  type Position,
  readPosition,
  shapeOf,
  writeMatch,
} from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

const COLORS = [1, 2, 3, 4]; // 1 is the player who holds the phone
const PLAYERS = [2, 3, 4];
const COINS_PER_EXTRA_BOT = 3;
const LOSS_SHARE = 0.35;
const LONG_CHAIN = 20; // bursts in one move that earn an award

const engine = ChainEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { t } = page;
const { num } = Tavrin;

const choices = makeChoices<Choice>(page.ctx, {
  players: { allowed: PLAYERS, fallback: 2 },
  mode: { allowed: ["bots", "people"], fallback: "bots" },
  level: LEVEL_OPTION,
  size: { allowed: engine.SIZES.map(({ id }) => id), fallback: "large" },
});
/**
 * `move` can be passed before its declaration because function declarations are hoisted. It uses
 * `match`, so it must not be called until that constant is set below.
 */
const view = makeBoardView(t("boardLabel"), move);
const screen = makeMatchScreen("cr", view.root);

const playersText = (count: number) => t("playersN", { n: num(count) });
const shapeText = ({ cols, rows }: { cols: number; rows: number }) =>
  Tavrin.pair([cols, rows], "×");

const match = makeMatch<Position, Choice>(page, {
  choices,
  daily: { players: 2, mode: "bots", level: "medium", size: "large" },
  saving: {
    key: "g",
    write: writeMatch,
    // The choice is read first because the position is checked against its board size and number
    // of players. If either can't be read, the result is falsy and nothing is resumed.
    read(saved) {
      const choice = choices.read(saved);
      const position = choice && readPosition(choice, saved);
      return position && { ...choice, ...position };
    },
    beside: copyOfPrefs(page.ctx),
  },
  // With a random source the game starts from the mirrored daily position, which is made for two
  // players whatever the choice says; the daily choice above therefore has `players: 2`.
  create(choice, random) {
    const { cols, rows } = shapeOf(choice);
    return firstPosition(
      random ? engine.dailyStart(random, cols, rows) : engine.newGame(cols, rows, choice.players),
    );
  },
  turn: ({ s }) => s.turn,
  seats: ({ players }) => COLORS.slice(0, players),
  // Colours count from 1 but seats are passed from 0, hence the subtraction.
  sitter: ({ mode }, color) => usualSitter(color - 1, mode === "people"),
  ply: ({ s }) => s.moves,
  isOver: ({ s }) => s.winner !== 0,
  botDelay: () => 380 + Math.random() * 220,
  moveBot: ({ s, level }, random) => move(engine.think(s, level, random)),
  // Goes back to a moment when a person was to move, so bot moves in between are undone as well.
  // Nothing is undone during an animation. The moment overwrites `s`, `myMoves` and `last`, while
  // `longest` isn't part of it and keeps its record.
  takeBack(game) {
    const moment = !match.isMoving() && game.history.backTo(({ s }) => !match.seats.isBot(s.turn));
    if (!moment) return false;
    Object.assign(game, moment);
    Tavrin.feedback("select");
    return true;
  },
  result,
});

function summary(choice: Choice): string {
  const rivals = choice.mode === "bots" ? [t("vsBots"), t(choice.level)] : [t("people")];
  return facts(playersText(choice.players), ...rivals, shapeText(shapeOf(choice)));
}

/**
 * During an animation the state already belongs to the next player, so the card to highlight comes
 * from the view, which knows whose bursts are flying. Orb totals are taken from the new state even
 * then.
 */
function cardOf(game: Match<Position, Choice>, color: number): PlayerCard {
  const { owner, orbs, out } = game.s;
  const total = num(
    orbs.reduce((sum, count, cell) => (owner[cell] === color ? sum + count : sum), 0),
  );
  return {
    name: match.seats.cardName(color),
    color: `var(--cr-p${color})`,
    ...(game.players > 2 ? { note: total } : { score: total }),
    ...(match.isMoving() ? { isOn: view.mover() === color } : match.turnMarks(color)),
    isOut: out[color],
  };
}

/** Adds an orb for the colour to move; false if it isn't allowed there. */
function move(cell: number): boolean {
  const game = match.current();
  const { s, myMoves, last } = game;
  // The engine answers null for a move that isn't allowed and leaves `s` untouched otherwise, so
  // the old state can go into the history without a copy.
  const played = engine.play(s, cell);
  Tavrin.feedback(played ? "place" : "bad");
  if (!played) return false;
  const { state, waves, bursts } = played;
  game.history.push({ s, myMoves, last });
  game.s = state;
  game.last = cell;
  // `s` is still the state before the move, so `s.turn` is the colour that moved, not the one that
  // comes next.
  if (s.turn === 1) game.myMoves++;
  // Bots' chains don't count here, but with several people on one device each person's do.
  if (!match.seats.isBot(s.turn)) game.longest = Math.max(game.longest, bursts);
  if (game.mode === "bots" && s.turn === 1 && bursts >= LONG_CHAIN) {
    Tavrin.achievements.unlock("cr-chain");
  }
  // The view gets the old state and replays the waves from it. A move without bursts has nothing
  // to animate and passes undefined.
  match.changed(waves.length > 0 ? view.animate(s, cell, waves) : undefined);
  return true;
}

function result(game: Match<Position, Choice>): MatchResult {
  const { s, mode, level, players, myMoves, longest } = game;
  const { won, title } = match.seats.verdict(s.winner);
  // Each bot beyond the first raises the base by 3: against three bots, with four players, that is
  // 3 * 2 = 6 more than against one.
  const base =
    mode === "bots" ? LOWER_COINS[level] + COINS_PER_EXTRA_BOT * (players - 2) : PEOPLE_COINS;
  return {
    won,
    title,
    lines: [
      { label: t("movesLabel"), value: num(myMoves) },
      { label: t("bestChain"), value: num(longest) },
    ],
    pay: botPay(base, won === true, LOSS_SHARE),
    awards: won ? ["cr-win", level === "hard" && "cr-hard"] : [],
    best: won === true && ["moves", myMoves, true],
    daily: { label: facts(title, won && num(myMoves)), win: won },
    shareLine: match.seats.cardName(s.winner),
    pause: 500,
  };
}

match.start({
  screen,
  chooser: byDialog<Choice>(t, summary, ({ mode }, pick) => [
    pick(
      "players",
      PLAYERS.map((value) => ({ value, label: playersText(value) })),
      t("modeT"),
    ),
    pick("mode", [
      { value: "bots", label: t("vsBots") },
      { value: "people", label: t("people") },
    ]),
    mode === "bots" && pick("level", levelOptions(), t("levelT")),
    pick(
      "size",
      engine.SIZES.map((size) => ({ value: size.id, label: `${t(size.id)} ${shapeText(size)}` })),
    ),
  ]),
  daily: { title: t("dailyChain"), rival: t("vsMedium") },
  help: {
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("moveCursor")],
      ["Space / Enter", t("place")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  // The style sheet gets the board's width divided by its height, about 0.67 for 6 by 9 cells,
  // before the view reshapes its canvas.
  reset({ s }) {
    screen.root.style.setProperty("--fit-ar", String(s.cols / s.rows));
    screen.root.classList.toggle("cr-wrap--many", s.players > 2);
    view.reset(s);
  },
  cards: (game) => COLORS.slice(0, game.players).map((color) => cardOf(game, color)),
  // `mayMove` is passed along with the state so that the view can ignore taps and hide the cursor
  // when it isn't a person's turn to act.
  draw: ({ s, last }) => view.show({ state: s, last, mayMove: match.mayMove() }),
  useKey: (event) => match.useKeys(event, view.useKey),
  paint: ({ s, last }) =>
    fittedBoard(sizeOf(s), (pen) => paintBoard(pen, { board: s, turn: s.turn, last })),
});
