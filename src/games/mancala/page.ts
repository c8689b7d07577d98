import { Tavrin } from "../../core/tavrin";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/frames/match/choices";
import { byPickers } from "../../game-kit/frames/match/choosers";
import { type MatchPage, makeMatch } from "../../game-kit/frames/match/match";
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
import { greetNewGames } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { botPay } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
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
const COINS = { easy: 5, medium: 10, hard: 18 }; // for a win against the bot
const LOSS_SHARE = 0.35;
const HARVEST = 10; // seeds captured at once that earn an award

const engine = MancalaEngineFactory();
const game = openPage(about, texts, { mood: "menu" });
const { t } = game;
const { num } = Tavrin;

const choices = makeChoices<Choice, SecondName>(
  game.ctx,
  { mode: AI_OR_2P, level: LEVEL_OPTION },
  readSecondName,
);
const seats = makeNamedSeats(t, choices);
const tutorial = tutorialPages(t, [1, 2, 3], drawings);
const status = makeStatusLine("mc");
let note = ""; // what the last move brought; it stands until the next one

const view = makeBoardView({
  label: t("board"),
  onTap: tapPit,
  onSeed(position) {
    Tavrin.audio.sfx("tick");
    if (engine.STORE.includes(position)) page.draw();
  },
});

const page: MatchPage<Position, Choice> = makeMatch<Position, Choice>(
  game,
  {
    choices,
    daily: DAILY,
    saving: {
      key: "s",
      read(saved) {
        const choice = game.day === null ? choices.read(saved) : DAILY;
        const position = choice && readMatch(engine, saved, choice);
        return position && { ...choice, ...position };
      },
      beside: { prefs: choices.prefs },
    },
    create: (_, random) => ({
      board: random ? engine.dailyLayout(random) : engine.newBoard(4),
      turn: 0,
      history: [],
    }),
    turn: ({ turn }) => turn,
    isBot: ({ mode }, player) => mode === "ai" && player === 1,
    ply: ({ history }) => history.length,
    isOver: ({ board }) => engine.isOver(board),
    botDelay: () => 420,
    moveBot: ({ board, turn, level }, random) =>
      void play(engine.aiMove(board, turn, level, random)),
    takeBack(match) {
      const isTaken = engine.takeBack(match) > 0;
      Tavrin.feedback(isTaken ? "tap" : "bad");
      if (!isTaken) return false;
      view.drop();
      note = "";
      return true;
    },
    result,
  },
  {
    screen: makeFacingScreen("mc", view.root, status.root),
    chooser: byPickers<Choice>(t, ({ mode }, pick) => [
      pick("mode", seats.modes),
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
    greet: greetNewGames(game, tutorial),
    reset() {
      view.reset();
      note = "";
    },
    cards(match) {
      const board = view.falling() ?? match.board;
      return PLAYERS.map((player) => ({
        name: nameOf(match, player),
        color: "var(--pc)",
        score: num(board[engine.STORE[player]]),
        scoreLabel: t("inStore"),
        ...page.turnMarks(player),
        onTap: match.mode === "2p" && player === 1 ? () => seats.rename(page.draw) : null,
      }));
    },
    draw(match) {
      const { board, turn, done } = match;
      status.say(statusOf(match), longestStatus(match));
      view.show({
        board,
        turn: done ? null : turn,
        legal: page.mayMove() ? engine.legalMoves(board, turn) : null,
      });
    },
    useKey: (event) => (view.falling() ? skipBy(event) : page.useKeys(event, view.useKey)),
    paint({ board }) {
      const picture = { board: board.slice() };
      return fittedBoard({ width: WIDTH, height: HEIGHT }, (pen) => paintBoard(pen, picture));
    },
  },
);

const nameOf = (choice: Choice, player: number): string =>
  player === 0 ? seats.ownName() : seats.rivalName(choice);

function statusOf(match: MancalaMatch): string {
  if (match.done || page.isMoving()) return "";
  if (note) return note;
  if (page.isBotsTurn()) return t("thinking");
  const n = nameOf(match, match.turn);
  return match.mode === "ai" || n === t("you") ? t("yourTurn") : t("turnOf", { n });
}

function extraNote(match: Choice, player: number): string {
  const n = match.mode === "ai" && player === 1 ? t("rival") : nameOf(match, player);
  return n === t("you") ? t("extraYours") : t("extraTurn", { n });
}

function longestStatus(match: Choice): string {
  const [own, theirs] = PLAYERS.map((player) => extraNote(match, player));
  return own.length > theirs.length ? own : theirs;
}

/** Keys that end a sowing at once. */
function skipBy({ key }: KeyboardEvent): boolean {
  const isSkip = key === " " || key === "Enter" || key === "Escape";
  if (isSkip) view.skip();
  return isSkip;
}

/** A tap or a key of a person. */
function tapPit(pit: number): void {
  if (!page.mayMove()) return;
  if (play(pit)) Tavrin.haptic("tap");
  else if (engine.isOwnPit(page.match().turn, pit)) Tavrin.feedback("bad");
}

/** Sows a pit of the player to move. False when that is not allowed. */
function play(pit: number): boolean {
  const match = page.match();
  const before = match.board.slice();
  const sown = engine.applyMove(match, pit);
  if (!sown) return false;
  Tavrin.audio.sfx("place");
  note = "";
  if (sown.over && isHarvest(sown)) unlockHarvest(); // a new match may cut the sowing short
  page.changed(view.sow(before, sown).then(() => tellOutcome(match, sown)));
  return true;
}

/** What is heard and said once all seeds lie. */
function tellOutcome(match: MancalaMatch, sown: Sown): void {
  const { player, capture, extra, over } = sown;
  if (capture > 0) {
    Tavrin.audio.sfx("pop");
    if (player === 0 || match.mode === "2p") Tavrin.haptic("success");
    if (isHarvest(sown)) unlockHarvest();
    note = t("captured", { n: num(capture) });
  } else if (extra && !over) {
    Tavrin.audio.sfx("chain");
    note = extraNote(match, player);
  }
}

const isHarvest = ({ player, capture }: Sown): boolean => player === 0 && capture >= HARVEST;
const unlockHarvest = () => Tavrin.achievements.unlock("mc-capture");

function result(match: MancalaMatch): MatchResult {
  const { mode, level, board } = match;
  const [own, theirs] = engine.STORE.map((store) => board[store]);
  const won = own > theirs;
  const score = Tavrin.pair([own, theirs], " - ");
  const decided =
    mode === "2p" ? seats.winsTitle(nameOf(match, won ? 0 : 1)) : t(won ? "won" : "lost");
  return {
    won,
    title: own === theirs ? t("draw") : decided,
    lines: PLAYERS.map((player) => ({
      label: nameOf(match, player),
      value: num(board[engine.STORE[player]]),
    })),
    pay: botPay(mode === "ai" ? COINS[level] : PEOPLE_COINS, won, LOSS_SHARE),
    awards: won && mode === "ai" ? ["mc-win", level === "hard" && "mc-hard"] : [],
    best: won && ["margin", own - theirs],
    daily: { label: score, win: won, diff: own - theirs },
    shareLine: score,
  };
}

Tavrin.onPause(view.skip);
page.start();
