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
import { withModifier } from "../../game-kit/input/keys";
import { openPage } from "../../game-kit/page/page";
import { botPay } from "../../game-kit/page/results";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { sizeText } from "../../game-kit/panels/elements";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { about } from "./about";
import type { Seat } from "./engine";
import { SEAT_COLORS } from "./layout";
import { cardPaint } from "./picture";
import {
  type Choice,
  emptyPosition,
  engine,
  type Position,
  readPosition,
  writeMatch,
} from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

const SEATS: Seat[] = [1, 2];
const SIZES = [3, 4, 5, 6, 8];
const USUAL_SIZE = 5;
const COINS = { easy: 5, medium: 10, hard: 18 }; // for a win against the bot, on the usual board
const LOSS_SHARE = 0.35;
const LONG_RUN = 5; // boxes in one turn that earn an award

const game = openPage(about, texts, { mood: "dots" });
const { t } = game;
const { num } = Tavrin;

const choices = makeChoices<Choice, SecondName>(
  game.ctx,
  { mode: AI_OR_2P, level: LEVEL_OPTION, size: { known: SIZES, usual: USUAL_SIZE } },
  readSecondName,
);
const seats = makeNamedSeats(t, choices);
const view = makeBoardView(t("board"), (line) => {
  if (page.mayMove() && page.match().edges[line] === 0) drawLine(line);
});

const page: MatchPage<Position, Choice> = makeMatch<Position, Choice>(
  game,
  {
    choices,
    daily: { mode: "ai", level: "hard", size: USUAL_SIZE },
    saving: {
      key: "s",
      write: writeMatch,
      read(saved) {
        const choice = choices.read(saved);
        const position = choice && readPosition(choice, saved);
        return position && { ...choice, ...position };
      },
      beside: { prefs: choices.prefs },
    },
    create: (choice, random) => emptyPosition(choice, random && random() >= 0.5 ? 2 : 1),
    turn: ({ turn }) => turn,
    isBot: ({ mode }, seat) => mode === "ai" && seat === 2,
    ply: ({ history }) => history.length,
    isOver: ({ edges }) => !edges.includes(0),
    botDelay: () => 380,
    moveBot: ({ board, edges, owner, level }, random) =>
      drawLine(engine.aiMove(board, edges, owner, level, random)),
    takeBack(match) {
      const isTaken = engine.takeBack(match.board, match) > 0;
      match.lastEdge = -1;
      Tavrin.feedback(isTaken ? "tap" : "bad");
      return isTaken;
    },
    result,
  },
  {
    screen: makeMatchScreen("dt", view.root),
    chooser: byPickers<Choice>(t, ({ mode }, pick) => [
      pick("mode", seats.modes),
      pick(
        "size",
        SIZES.map((value) => ({ value, label: num(value) })),
        t("size"),
      ),
      mode === "ai" && pick("level", levelOptions(), t("difficulty")),
    ]),
    daily: { title: t("dailyDots"), rival: t("vsHard") },
    help: {
      rules: t("tutText2"),
      keys: [
        ["← ↑ → ↓", t("move")],
        ["Space / Enter", t("play")],
        ["U / Ctrl+Z", t("undoMove")],
        ["R / Tab", t("rotate")],
      ],
    },
    tutorial: tutorialPages(t, [1, 2, 3], drawings),
    reset: view.reset,
    cards: (match) =>
      SEATS.map((seat) => ({
        name: nameOf(match, seat),
        color: SEAT_COLORS[seat],
        score: num(match.scores[seat]),
        ...page.turnMarks(seat),
        onTap: match.mode === "2p" && seat === 2 ? () => seats.rename(page.draw) : null,
      })),
    draw: (match) => view.show(match, page.mayMove()),
    useKey: (event) =>
      page.mayMove() && (page.useUndoKey(event) || (!withModifier(event) && view.useKey(event))),
    paint: cardPaint,
  },
);

function nameOf(match: Choice, seat: Seat): string {
  if (seat === 2) return seats.rivalName(match);
  return match.mode === "ai" ? seats.ownName() : Tavrin.state.profile.name || t("player1");
}

/** Draws a line for the seat to move. */
function drawLine(line: number): void {
  const match = page.match();
  const isPersons = page.mayMove();
  const closed = engine.applyEdge(match.board, match, line);
  match.lastEdge = line;
  Tavrin.audio.sfx(!closed ? "place" : match.turnBoxes >= 3 ? "chain" : "pop");
  if (closed || isPersons) Tavrin.haptic(closed ? "success" : "tap");
  if (match.turn === 1 && match.turnBoxes >= LONG_RUN) Tavrin.achievements.unlock("dt-chain");
  page.changed();
}

function result(match: Match<Position, Choice>): MatchResult {
  const { mode, level, size, scores } = match;
  const diff = scores[1] - scores[2];
  const won = diff > 0;
  const decided =
    mode === "2p" ? seats.winsTitle(nameOf(match, won ? 1 : 2)) : t(won ? "won" : "lost");
  const score = Tavrin.pair([scores[1], scores[2]], " - ");
  const base = mode === "ai" ? COINS[level] : PEOPLE_COINS;
  return {
    won,
    title: diff === 0 ? t("draw") : decided,
    lines: [
      ...SEATS.map((seat) => ({ label: nameOf(match, seat), value: num(scores[seat]) })),
      { label: t("size"), value: sizeText(size) },
    ],
    pay: botPay((base * size) / USUAL_SIZE, won, LOSS_SHARE),
    awards:
      won && mode === "ai"
        ? ["dt-win", level === "hard" && "dt-hard", scores[2] === 0 && "dt-shutout"]
        : [],
    best: won && ["margin", diff],
    daily: { label: score, win: won, diff },
    shareName: `${about.name.fa} ${sizeText(size)}`,
    shareLine: score,
  };
}

page.start();
