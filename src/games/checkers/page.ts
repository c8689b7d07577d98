/*
 * Builds the playable page by joining the engine to the shared match frame. The match holds the
 * current game; taps go through `hand`, which returns a move once it is complete, and the bot
 * answers with an index into the legal moves. Both end in `doMove`, which applies the move, plays
 * the sounds and starts the slide. Drawing reads the game afresh, so code that changes the game or
 * the pick has to trigger a redraw. `match.start` comes last because its options use the objects
 * created before it.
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
import { openPage } from "../../game-kit/page/page";
import { botPay, LOWER_COINS } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { facts } from "../../game-kit/panels/facts";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import type { Random } from "../../game-kit/rules/draws";
import { makeWorkerBot } from "../../game-kit/time/worker-bot";
import { about } from "./about";
import { type Move, RULE_SETS, type Side } from "./board";
import { CheckersEngineFactory } from "./engine";
import { makeHand } from "./hand";
import { paintBoard, WIDTH } from "./picture";
import { type Choice, type Position, readMatch, writeMatch } from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

const SIDES: Side[] = [1, 2];
const LOSS_SHARE = 0.35;
/**
 * Three rows of four dark squares. This holds for tolvar too, where the Queen takes the place of a
 * man.
 */
const PIECES = 12; // per side at the start
const DAILY_PLIES = 4; // in a daily's opening; an even number, so that the player moves first
/**
 * Maps the engine's reason for the end to a text key. A new reason needs an entry here, with null
 * for no note.
 */
const END_NOTES = {
  queen: "endQueen",
  count: "endCount",
  timer: "endTimer",
  lone: "endLone",
  quiet: "drawNote",
  stuck: null,
} as const;

const engine = CheckersEngineFactory();
/**
 * The method is named by a string, which must match a key of the factory's object.
 */
const workerBot = makeWorkerBot(CheckersEngineFactory, "choose");
const page = openPage(about, texts, { mood: "sudoku" });
const { t } = page;
const { num } = Tavrin;

const stored = makeChoices<Choice>(page.ctx, {
  mode: AI_OR_2P,
  level: LEVEL_OPTION,
  rules: { allowed: RULE_SETS, fallback: "classic" },
  free: { allowed: [false, true], fallback: false },
});
// `tolvar` always makes capturing optional, but keeps the player's own choice for the other rules
const choices = {
  ...stored,
  // Without this, a tolvar game would carry its optional captures over into the next classic or
  // spanish game.
  of: (game: Choice): Choice => ({
    ...stored.of(game),
    free: game.rules === "tolvar" ? stored.last().free : game.free,
  }),
};
const seating = makeNamedSeating(page.ctx, t, [1, 2]);
const view = makeBoardView(t("boardLabel"), tapSquare);
const note = makeStatusLine("ck");
const hand = makeHand(engine, () => {
  Tavrin.haptic("error");
  // The note may hold the reason for the refusal, such as a forced capture. An empty one has
  // nothing to point at.
  if (note.root.textContent) Tavrin.ui.shake(note.root);
});

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  choices,
  daily: { mode: "ai", level: "hard", rules: "classic", free: false },
  saving: {
    key: "s",
    write: writeMatch,
    read: (saved) => readMatch(engine, saved),
    beside: copyOfPrefs(page.ctx),
  },
  // The opening is spread last, so its board, turn and last move replace those of the new state.
  create: ({ mode, rules, free }, random) => ({
    ...engine.newState(mode, rules, free),
    ...(random ? engine.dailyOpening(random, DAILY_PLIES) : { last: null }),
  }),
  turn: ({ turn }) => turn,
  ply: ({ history }) => history.length,
  // The winner is negative during play, 0 for a draw, and otherwise the player's number.
  isOver: ({ winner }) => winner >= 0,
  botDelay: () => 480,
  moveBot,
  takeBack,
  result,
});

function noteOf(game: Position): string {
  const { mode, turn, free, qt } = game;
  // Games without clocks fall back to the full number, so neither of the clock notes below
  // appears.
  const turns = qt?.[turn] ?? engine.EDGE_TURNS; // counts down only while the Queen is on the edge
  if (turns === 0) return t("qMust");
  if (turns < engine.EDGE_TURNS) return t(turns === 1 ? "qEdgeOne" : "qEdge", { n: num(turns) });
  // No hint is needed where capturing is optional or while the bot is to move.
  if (free || (mode === "ai" && turn === 2)) return "";
  // Captures come first in the list, so the first move tells whether there is one. This needs at
  // least one legal move, which is why `draw` doesn't ask once the game is done.
  return engine.legalMoves(game)[0].caps.length > 0 ? t("mustJump") : "";
}

/** Cancels the pick; returns whether there was one. */
function dropPick(): boolean {
  const wasPicked = hand.drop();
  match.draw();
  return wasPicked;
}

function tapSquare(square: number): void {
  if (!match.mayMove()) return;
  const move = hand.tap(match.current(), square);
  // An unfinished tap may still have changed the pick, so the marks are drawn again.
  if (move) doMove(move, true);
  else match.draw();
}

function moveBot(game: Position & Choice, random: Random, isStillAsked: () => boolean): void {
  const { board, turn, level, rules, free } = game;
  const legal = engine.legalMoves(game);
  // The random numbers are drawn here because a function can't be sent to a worker. The choice
  // then depends on this record alone, whether it is made there or on the page.
  const question = {
    board,
    side: turn,
    level,
    rules,
    free,
    legal,
    draws: legal.map(() => random()),
  };
  // A worker's answer can arrive after the game has moved on, so it is dropped if no longer asked
  // for. `k` refers to the list made above, which must not be rebuilt in between.
  const answer = (k: number) => isStillAsked() && doMove(legal[k], false);
  // with flying kings on the board, the hard bot would block a phone for seconds
  if (level === "hard") workerBot.ask([question], answer);
  else answer(engine.choose(question));
}

function doMove(wanted: Move, byHuman: boolean): void {
  const game = match.current();
  // Continues with the move that the engine returns rather than with `wanted`. If there is none,
  // the page stays as it was.
  const move = engine.applyMove(game, wanted)?.move;
  if (!move) return;
  game.last = move;
  Tavrin.audio.sfx(move.caps.length > 1 ? "chain" : move.caps.length === 1 ? "pop" : "place");
  if (byHuman) Tavrin.haptic("tap");
  if (move.crown) Tavrin.feedback("good");
  // The newest history entry describes the move just applied, so this has to come after
  // `applyMove`.
  match.changed(view.slide(game.history[game.history.length - 1]));
}

function takeBack(game: Position): boolean {
  // Undo does nothing while a piece is sliding. If a piece is picked, it just cancels the pick,
  // and no move is taken back.
  if (match.isMoving() || dropPick()) return false;
  const isUndone = engine.takeBack(game) > 0;
  // One undo can remove more than one move, so the last move is read from what remains of the
  // history.
  if (isUndone) game.last = game.history[game.history.length - 1]?.m ?? null;
  Tavrin.feedback(isUndone ? "tap" : "bad");
  return isUndone;
}

function result(game: Match<Position, Choice>): MatchResult {
  const { mode, level, winner, reason } = game;
  // Indexed by player, with slot 0 unused.
  const left = engine.count(game.board).all;
  // Seen from player 1, also when two people play. The title then names the winning seat instead.
  const won = winner === 1;
  const outcome = t(winner === 0 ? "draw" : won ? "won" : "lost");
  const score = Tavrin.pair([left[1], left[2]], " - ");
  const why = reason && END_NOTES[reason];
  return {
    won,
    title: mode === "2p" && winner > 0 ? match.seats.winsTitle(winner) : outcome,
    note: why ? t(why) : null,
    lines: SIDES.map((side) => ({ label: match.seats.cardName(side), value: num(left[side]) })),
    pay: botPay(mode === "ai" ? LOWER_COINS[level] : PEOPLE_COINS, won, LOSS_SHARE),
    awards:
      won && mode === "ai"
        ? ["ck-win", level === "hard" && "ck-hard", left[1] === PIECES && "ck-clean"]
        : [],
    best: won && ["left", left[1]],
    daily: { label: facts(outcome, score), win: won, diff: left[1] - left[2] },
    shareLine: score,
  };
}

match.start({
  screen: makeMatchScreen("ck", view.root, note.root),
  chooser: byPickers<Choice>(t, ({ mode, rules }, pick) => [
    pick("mode", seating.modes),
    mode === "ai" && pick("level", levelOptions()),
    pick(
      "rules",
      RULE_SETS.map((value) => ({ value, label: t(value) })),
    ),
    rules !== "tolvar" &&
      pick("free", [
        { value: false, label: t("capForced") },
        { value: true, label: t("capFree") },
      ]),
  ]),
  daily: { title: t("dailyCheckers"), rival: t("vsHard") },
  help: {
    rules: (
      ["tutText1", "tutText2", "tutText3", "rulesNote", "tolvarNote", "freeNote"] as const
    ).map((key) => t(key)),
    keys: [
      ["← ↑ → ↓", t("move")],
      ["Space / Enter", t("play")],
      ["Esc", t("cancelPick")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  reset: hand.drop,
  cards: (game) => {
    const left = engine.count(game.board).all;
    // until the piece has landed, it is still its side's turn, and nothing has been captured
    const isMoving = match.isMoving();
    // The engine has already passed the turn to the side that lost the pieces. If a double capture
    // leaves it with 7, its card shows 9 until the piece lands.
    if (isMoving && game.last) left[game.turn] += game.last.caps.length;
    return SIDES.map((side) => ({
      name: match.seats.cardName(side),
      color: `var(--ck-p${side})`,
      score: num(left[side]),
      scoreLabel: t("pieces"),
      ...(isMoving ? { isOn: side !== game.turn } : match.turnMarks(side)),
      onTap: seating.onTap(game, side, match.draw),
    }));
  },
  draw(game) {
    const { board, last } = game;
    // During a slide the old note stays, as the new one would give away the next turn early.
    if (!match.isMoving()) note.say(game.done ? "" : noteOf(game));
    view.show({ board, last, marks: match.mayMove() ? hand.marks(game) : null });
  },
  // Keys are ignored unless the player may move. Escape counts as used only if there was a pick to
  // cancel.
  useKey: (event) =>
    match.mayMove() &&
    (match.useUndoKey(event) || (event.key === "Escape" ? dropPick() : view.useKey(event))),
  paint: ({ board, last }) =>
    fittedBoard({ width: WIDTH, height: WIDTH }, (pen) => paintBoard(pen, { board, last })),
});
