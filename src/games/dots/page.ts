/*
 * Connects the rules, the bot and the board view to the shared match frame, and opens the page. A
 * tap or a key reaches the view, whose callback checks the line and passes it to `drawLine`; the
 * bot's choice goes to the same function. It changes the current match in place through the
 * engine, then tells the frame, which is given `draw` and `cards` to show the position. Saving,
 * undo and the final result are also handed to the frame as functions.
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
import { resultDelay } from "../../game-kit/page/finish";
import { openPage } from "../../game-kit/page/page";
import { botPay, LOWER_COINS } from "../../game-kit/page/results";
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
const LOSS_SHARE = 0.35;
const BOX_MS = 450; // for the animation of the last two boxes
const LONG_RUN = 5; // boxes in a single turn that earn an award

const page = openPage(about, texts, { mood: "dots" });
const { t } = page;
const { num } = Tavrin;

const choices = makeChoices<Choice>(page.ctx, {
  mode: AI_OR_2P,
  level: LEVEL_OPTION,
  size: { allowed: SIZES, fallback: USUAL_SIZE },
});
const seating = makeNamedSeating(page.ctx, t, [1, 2]);
const view = makeBoardView(t("board"), (line) => {
  // `match` is declared below, which works because this runs on a tap or key press, after the
  // setup. The cursor can rest on a drawn line, and drawing it again would put it in the history
  // twice, a save that `readPosition` rejects.
  if (match.mayMove() && match.current().edges[line] === 0) drawLine(line);
});

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  choices,
  daily: { mode: "ai", level: "hard", size: USUAL_SIZE },
  saving: {
    key: "s",
    write: writeMatch,
    // The choice has to be read first, since its size determines the board on which the saved
    // lines are drawn again. If either part is refused, no match is returned.
    read(saved) {
      const choice = choices.read(saved);
      const position = choice && readPosition(choice, saved);
      return position && { ...choice, ...position };
    },
    beside: copyOfPrefs(page.ctx),
  },
  // Without `random`, seat 1 begins. With it, a number below 0.5 gives seat 1 the first move and
  // one from 0.5 up gives it to seat 2.
  create: (choice, random) => emptyPosition(choice, random && random() >= 0.5 ? 2 : 1),
  turn: ({ turn }) => turn,
  // This counts lines, not turns: closing a box gives another move, so an odd or even number
  // doesn't tell whose turn it is.
  ply: ({ history }) => history.length,
  isOver: ({ edges }) => !edges.includes(0),
  botDelay: () => 380,
  moveBot: ({ board, edges, owner, level }, random) =>
    drawLine(engine.aiMove(board, edges, owner, level, random)),
  takeBack(game) {
    // The engine returns 0 when no line has been drawn, which leads to the "bad" feedback. Against
    // the bot, one undo can remove several lines.
    const isTaken = engine.takeBack(game.board, game) > 0;
    game.lastEdge = -1;
    Tavrin.feedback(isTaken ? "tap" : "bad");
    return isTaken;
  },
  result,
});

/** Draws a line for the seat to move. */
function drawLine(line: number): void {
  const game = match.current();
  // Read this before the line is applied, because a line that closes nothing passes the turn and
  // the answer would then be about the other seat.
  const isPersons = match.mayMove();
  const closed = engine.applyEdge(game.board, game, line);
  game.lastEdge = line;
  // `turnBoxes` already includes the boxes just closed, so the third box of a turn changes the
  // sound from "pop" to "chain".
  Tavrin.audio.sfx(!closed ? "place" : game.turnBoxes >= 3 ? "chain" : "pop");
  if (closed || isPersons) Tavrin.haptic(closed ? "success" : "tap");
  // A capture keeps the turn and a miss sets `turnBoxes` to 0, so both conditions together mean a
  // run by seat 1. The test is `>=` because one line can close two boxes and go from 4 to 6.
  if (game.turn === 1 && game.turnBoxes >= LONG_RUN) Tavrin.achievements.unlock("dt-chain");
  match.changed();
}

/**
 * Everything is seen from seat 1. A tie counts as not won, but passes null to `verdict` so that
 * neither seat is named as the winner.
 */
function result(game: Match<Position, Choice>): MatchResult {
  const { mode, level, size, scores } = game;
  const diff = scores[1] - scores[2];
  const won = diff > 0;
  const score = Tavrin.pair([scores[1], scores[2]], " - ");
  // The base applies to a board of the usual size and grows with the side: 8 gives 1.6 times as
  // much, 3 gives 0.6 times.
  const base = mode === "ai" ? LOWER_COINS[level] : PEOPLE_COINS;
  return {
    won,
    title: match.seats.verdict(diff === 0 ? null : won ? 1 : 2).title,
    lines: [
      ...SEATS.map((seat) => ({ label: match.seats.cardName(seat), value: num(scores[seat]) })),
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
    pause: resultDelay(BOX_MS),
  };
}

match.start({
  screen: makeMatchScreen("dt", view.root),
  chooser: byPickers<Choice>(t, ({ mode }, pick) => [
    pick("mode", seating.modes),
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
  cards: (game) =>
    SEATS.map((seat) => ({
      name: match.seats.cardName(seat),
      color: SEAT_COLORS[seat],
      score: num(game.scores[seat]),
      ...match.turnMarks(seat),
      onTap: seating.onTap(game, seat, match.draw),
    })),
  draw: (game) => view.show(game, match.mayMove()),
  // Undo is tried first, and the view gets the event if undo didn't use it. While `mayMove` is
  // false, neither sees it, so the cursor can't be moved either.
  useKey: (event) => match.mayMove() && (match.useUndoKey(event) || view.useKey(event)),
  keyOptions: { takesTab: page.clock.isOn },
  paint: cardPaint,
});
