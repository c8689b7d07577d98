/*
 * Connects the engine, the match frame and the table on the page. Taps, keys and the bot all end
 * in `doPlace` or `doGive`, which let the engine accept or refuse the move, report the change to
 * the match and then start the animation. The match calls back into `draw`, which passes the state
 * to the table. The piece selected for handing over is kept here in `picked`, outside the game
 * state, so it has to be cleared whenever the position changes under it.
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
import { HIGHER_COINS } from "../../game-kit/page/results";
import { squareBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { makePromptRow } from "../../game-kit/panels/prompt-row";
import type { Level } from "../../game-kit/rules/levels";
import { byMotion } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import { CELLS, count, type FourfoldState, other, over } from "./board";
import { FourfoldEngineFactory } from "./engine";
import { paintBoard } from "./picture";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeTable } from "./view";

interface Choice {
  mode: "bot" | "two";
  level: Level;
}

type Position = StatePosition<FourfoldState>;

/**
 * Shares of the coins that a win would pay.
 */
const DRAW_SHARE = 0.6;
const LOSS_SHARE = 0.3;
const QUICK_WIN = 10; // a win with at most this many pieces on the board earns an award
const THINK_MS = 500;

const engine = FourfoldEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { t } = page;

const choices = makeChoices<Choice>(page.ctx, { mode: BOT_OR_TWO, level: LEVEL_OPTION });
const seating = makeNumberedSeating(t);
const moves = makeStatePlay(engine.clone, 80);
const table = makeTable(t, { onCell: doPlace, onSlot: pick });
/**
 * The arrow function reads `picked` when the button is pressed. Passing the value itself would
 * throw here, because the variable is declared only afterwards.
 */
const status = makePromptRow("fo", [t("giveBtn")], () => doGive(picked));
let picked = -1; // the piece that a player has selected to hand over

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  ...moves.rules,
  choices,
  daily: { mode: "bot", level: "medium" },
  saving: {
    key: "g",
    // A finished game, a damaged state or an unreadable choice gives null, so none of them is
    // resumed.
    read(saved) {
      const choice = choices.read(saved);
      const { S } = saved;
      return choice && engine.valid(S) && !over(S) ? { ...choice, S } : null;
    },
  },
  // Against the bot seat 1 gives first, so seat 0 starts by placing, as it does in a daily
  // position.
  create: ({ mode }, random) => ({
    S: random ? dailyPosition(random) : engine.newGame(mode === "bot" ? 1 : 0),
  }),
  isOver: ({ S }) => over(S),
  botDelay: ({ S }) => byMotion(S.phase === "place" ? 450 : 550, 150),
  moveBot({ S, level }, random) {
    // One call makes one ply, so a full turn of the bot takes two: placing, then giving. The phase
    // tells which field counts, as the other may be -1.
    const { cell, give } = engine.think(S, level, random, { budget: THINK_MS });
    if (S.phase === "place") doPlace(cell);
    else doGive(give);
  },
  takeBack(game) {
    const isTaken = moves.rules.takeBack(game);
    // The selection belonged to the position that was just undone. If nothing was taken back, it
    // stays.
    if (isTaken) picked = -1;
    return isTaken;
  },
  result,
});

/**
 * A cell on two winning lines appears twice, which does no harm because the list is only searched
 * with `includes`.
 */
const wonCells = ({ board }: FourfoldState): number[] => engine.winningLines(board).flat();

/** Repeats the search until it finds a position, with the same random number generator. */
function dailyPosition(random: () => number): FourfoldState {
  // The generator carries on where the failed search stopped, so each repeat sees new layouts,
  // while the same seed still leads to the same position.
  return engine.dailyPosition(random) ?? dailyPosition(random);
}

function prompt({ S, mode, done }: Match<Position, Choice>): string {
  if (done) return "";
  if (match.isBotsTurn()) return t("thinking");
  const isPlacing = S.phase === "place";
  if (mode === "bot") return isPlacing ? t("yourPlace") : t("yourGive");
  return t(isPlacing ? "placeOf" : "giveOf", {
    n: match.seats.name(S.turn),
    m: match.seats.name(other(S.turn)),
  });
}

function useKey(event: KeyboardEvent): boolean {
  // Without a selected piece, G is left to the table like any other key.
  if (!Tavrin.keyIs(event, "g") || picked < 0) return table.useKey(event);
  doGive(picked);
  return true;
}

/** Handles a tap on a piece in the tray: the first tap selects it, the second hands it over. */
function pick(piece: number, isKey: boolean): void {
  // The slots of placed pieces are disabled for taps, but the arrow cursor can still reach them.
  if (match.current().S.board.includes(piece)) Tavrin.feedback("bad");
  else if (piece === picked) doGive(piece);
  else {
    picked = piece;
    if (!isKey) Tavrin.feedback("tap");
    match.draw();
  }
}

function doGive(piece: number): void {
  // A refused move ends here, and the selection is kept.
  if (!moves.play(match.current(), (state) => engine.give(state, piece))) return;
  picked = -1;
  match.changed();
  // The animation moves the drawing inside the hand, so it comes after the change has been
  // reported.
  table.flyToHand(piece);
}

function doPlace(cell: number): void {
  const game = match.current();
  if (!moves.play(game, (state) => engine.place(state, cell))) return;
  match.changed();
  table.flyToCell(cell);
  // Without a winning line the list is empty and nothing is shown.
  table.celebrate(engine.winningLines(game.S.board));
}

function result(game: Match<Position, Choice>): MatchResult {
  const { S, mode, level } = game;
  const { won, title } = match.seats.verdict(S.draw ? null : S.winner);
  // The reduced shares apply only if `won` is false: a draw then pays 0.6 and a loss 0.3 of the
  // full coins.
  const share = won === false ? (S.draw ? DRAW_SHARE : LOSS_SHARE) : 1;
  const coins = share * (mode === "bot" ? HIGHER_COINS[level] : PEOPLE_COINS);
  const placed = count(S.board);
  // Points are taken from the unrounded coins, so they needn't be four times the coins paid: 4.5
  // would give 5 coins and 18 points.
  return {
    won: S.draw ? null : won,
    title,
    lines: [{ label: t("piecesL"), value: Tavrin.pair([placed, CELLS]) }],
    pay: { coins: Math.round(coins), points: Math.round(4 * coins) },
    awards: won ? ["fo-win", level === "hard" && "fo-hard", placed <= QUICK_WIN && "fo-quick"] : [],
    daily: { label: title, win: won },
    shareLine: title,
    pause: byMotion(900, 150),
  };
}

match.start({
  screen: makeMatchScreen("fo", table.board, status.root, table.tray),
  chooser: byDialog<Choice>(t, seating.summary, seating.rows),
  daily: { title: t("dailyFf"), rival: t("vsMedium") },
  help: {
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("kCursor")],
      ["Space / Enter", t("kGo")],
      ["G", t("kGive")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  // The selection and the cursor aren't part of the match state, so a new match would otherwise
  // inherit them.
  reset() {
    picked = -1;
    table.reset();
  },
  cards(_game) {
    const card = (seat: number) => ({ name: match.seats.cardName(seat), ...match.turnMarks(seat) });
    // The hand sits between the two seats' cards, so the piece being passed is shown between the
    // players.
    return [card(0), table.hand, card(1)];
  },
  draw(game) {
    status.say(prompt(game), picked >= 0);
    table.show({ state: game.S, picked, won: wonCells(game.S), mayMove: match.mayMove() });
  },
  useKey: (event) => match.useKeys(event, useKey),
  paint: ({ S }) => squareBoard((pen, side) => paintBoard(pen, side, S.board, wonCells(S))),
});
