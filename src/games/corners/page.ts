/*
 * Joins the engine, the table with the player's hand, and a match that holds the current game.
 * Placements from the table and from the bot both go through `act`, which plays them on the
 * current state, empties the hand and tells the match. The match gets callbacks for saving,
 * drawing, key presses and the result. `match.start` comes last, because what it is given uses
 * everything built before it.
 */
import { Tavrin } from "../../core/tavrin";
import { byDialog } from "../../game-kit/frames/match/choosers";
import { makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import { BOT_OR_TWO, makeNumberedSeating } from "../../game-kit/frames/match/numbered-seating";
import { makeStatePlay, type StatePosition } from "../../game-kit/frames/match/state-play";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { openPage } from "../../game-kit/page/page";
import { botPay, HIGHER_COINS } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import { isList, isWhole } from "../../game-kit/rules/checks";
import type { Level } from "../../game-kit/rules/levels";
import { byMotion } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import type { CornersState, Placement } from "./board";
import { CornersEngineFactory } from "./engine";
import { paintBoard, WIDTH } from "./picture";
import { pieceSvg } from "./piece-art";
import { makeTable } from "./table";
import { texts } from "./texts";
import { drawings } from "./tutorial";

interface Choice {
  mode: "bot" | "two";
  level: Level;
}

type Position = StatePosition<CornersState>;

const SIDES = [0, 1];
const LOSS_SHARE = 0.3;
const DRAW = 2; // what the engine returns as winner

const engine = CornersEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { t } = page;
const { el, num } = Tavrin;

const choices = makeChoices<Choice>(page.ctx, { mode: BOT_OR_TWO, level: LEVEL_OPTION });
const seating = makeNumberedSeating(t);
const moves = makeStatePlay(engine.clone, 60);
const status = makeStatusLine("cn");
/**
 * `match` is declared further down, so these callbacks may only run once it exists. Wrapping each
 * use in a function delays the lookup; passing `match.draw` directly would throw here. `act` can
 * be passed as it is, since function declarations are hoisted.
 */
const table = makeTable(engine, t, {
  position: () => match.current().S,
  mayMove: () => match.mayMove(),
  redraw: () => match.draw(),
  askForPiece: () => status.say(t("pickPiece"), t("noFit")),
  act,
});

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  ...moves.rules,
  choices,
  daily: { mode: "bot", level: "medium" },
  saving: {
    key: "g",
    // Returns null for a save with unreadable choices, an invalid state or a finished game. A bad
    // `last` alone doesn't cost the player the game: it is replaced by an empty list, as `valid`
    // ignores it.
    read(saved) {
      const choice = choices.read(saved);
      const { S } = saved;
      if (!choice || !engine.valid(S) || S.over) return null;
      return {
        ...choice,
        S: isList(S.last, (square) => isWhole(square, 0)) ? S : { ...S, last: [] },
      };
    },
  },
  create: () => ({ S: engine.newGame() }),
  isOver: ({ S }) => S.over,
  botDelay: () => byMotion(420, 200),
  // No budget is passed, so the hard bot falls back to its own 700 ms.
  moveBot: ({ S, level }, random) => act(engine.think(S, level, random)),
  // Replaces the `takeBack` spread in from `moves.rules`, and so has to call it. The hand is
  // emptied only if something was taken back, because the held piece was chosen for the position
  // before.
  takeBack(game) {
    const isTaken = moves.rules.takeBack(game);
    if (isTaken) table.hand.drop();
    return isTaken;
  },
  result,
});

const colourName = (side: number): string => t(side === 0 ? "orange" : "blue");

/** Says how many squares a side has left to place. */
function leftOf(state: CornersState, side: number): string {
  // With 72 of the 89 squares placed, 17 are left.
  const left = engine.TOTAL - engine.score(state)[side];
  return t(left === 1 ? "leftOne" : "leftN", { n: num(left) });
}

/**
 * The order of the checks on the hand matters. A fitting piece also has a ghost, and a ghost
 * implies a held piece, so the narrowest case comes first; the other way round, the later ones
 * would never be reached.
 */
function prompt({ S, mode, done }: Match<Position, Choice>): string {
  const { hand } = table;
  if (done) return "";
  if (match.isBotsTurn()) return t("thinking");
  const isFirst = !S.used[S.turn].includes(1);
  if (hand.fitting()) return t("tapAgain");
  if (hand.ghost()) return t(isFirst ? "firstHint" : "noFit");
  if (hand.held()) return t("pickPiece");
  if (isFirst) return t("firstHint");
  return mode === "two"
    ? t("turnOf", { n: match.seats.name(S.turn), c: colourName(S.turn) })
    : t("pickPiece");
}

/** Places a piece for the side to move. */
function act(placement: Placement | null): void {
  const game = match.current();
  const { S } = game;
  // Worked out before the play, which can change `S.turn`. If the other side has to pass, the turn
  // doesn't go to it.
  const other = 1 - S.turn;
  // Remembered so that the toast appears only on the move that makes the other side pass. A pass
  // lasts for the rest of the game, and would otherwise be announced after every later move.
  const hadPassed = S.passed[other];
  // A refused placement ends here, with the piece still in hand.
  if (!moves.play(game, (state) => engine.play(state, placement))) return;
  table.hand.drop();
  // Reads `S` again after the play, which relies on the engine changing that object in place.
  if (S.passed[other] && !hadPassed && !S.over) {
    const isPlayer = game.mode === "bot" && other === 0;
    Tavrin.ui.toast({
      icon: "info",
      title: isPlayer ? t("youPass") : t("passToast", { n: match.seats.name(other) }),
    });
  }
  match.changed();
}

function result(game: Match<Position, Choice>): MatchResult {
  const { S, mode, level } = game;
  const winner = engine.winner(S);
  const { won, title } = match.seats.verdict(winner === DRAW ? null : winner);
  // Against the bot the player is side 0. The award for placing everything doesn't depend on
  // winning.
  const hasPlacedAll = mode === "bot" && !S.used[0].includes(0);
  return {
    won: winner === DRAW ? null : won,
    title,
    lines: SIDES.map((side) => ({
      label: t("noted", { text: match.seats.label(side), note: colourName(side) }),
      value: leftOf(S, side),
    })),
    pay: botPay(mode === "bot" ? HIGHER_COINS[level] : PEOPLE_COINS, won !== false, LOSS_SHARE),
    awards: [
      won === true && "cn-win",
      won === true && level === "hard" && "cn-hard",
      hasPlacedAll && "cn-all",
    ],
    daily: { label: title, win: won },
    shareLine: title,
    pause: byMotion(700, 150),
  };
}

match.start({
  screen: makeMatchScreen("cn", table.board, status.root, table.tools, table.tray),
  chooser: byDialog<Choice>(t, seating.summary, seating.rows),
  daily: { title: t("dailyCn"), rival: t("vsMedium") },
  help: {
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("kMove")],
      ["R", t("kRotate")],
      ["F", t("kFlip")],
      ["Enter / Space", t("kPlace")],
      ["Tab", t("kNext")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  // A piece held in the previous game may already be used in the next one.
  reset() {
    table.hand.drop();
  },
  cards: (game) =>
    SIDES.map((side) => ({
      name: match.seats.cardName(side),
      piece: el("span", { class: "cn-swatch", html: pieceSvg(engine.ORIENT[0][0], side, 1) }),
      note: facts(leftOf(game.S, side), game.S.passed[side] && !game.done && t("passedT")),
      ...match.turnMarks(side),
    })),
  draw(game) {
    status.say(prompt(game), t("noFit"));
    // Against the bot the table stays with side 0, even during the bot's turn; with two players it
    // follows the side to move.
    table.show(game.mode === "bot" ? 0 : game.S.turn);
  },
  useKey: (event) => match.useKeys(event, table.useKey),
  keyOptions: { takesTab: page.clock.isOn },
  // Only the squares are passed on, so the picture is painted without the ghost or the latest
  // placement.
  paint: ({ S }) =>
    fittedBoard({ width: WIDTH, height: WIDTH }, (pen) => paintBoard(pen, { cells: S.cells })),
});
