/*
 * Connects the rules engine to the page: the match frame asks it for new games, bot moves, undo,
 * results and drawing. A tap on the board goes to `turn`, which collects a person's move and hands
 * it to `doMove`; the bot's move goes there directly. `doMove` changes the match's state, starts
 * the effects and reports the change. A step that closes a mill stays in `turn` until a removal is
 * chosen, so the engine's state doesn't contain it yet.
 */
import { Tavrin } from "../../core/tavrin";
import { byPickers } from "../../game-kit/frames/match/choosers";
import { makeMatch } from "../../game-kit/frames/match/match";
import { type MatchResult, PEOPLE_COINS } from "../../game-kit/frames/match/match-parts";
import { AI_OR_2P, makeNamedSeating } from "../../game-kit/frames/match/named-seating";
import { copyOfPrefs, LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { greet } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { botPay, LOWER_COINS } from "../../game-kit/page/results";
import { squareBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { facts } from "../../game-kit/panels/facts";
import { makeFacingScreen } from "../../game-kit/panels/match-screen";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import { about } from "./about";
import { type Move, piecesLeft, type Side } from "./board";
import { MorrisEngineFactory } from "./engine";
import { paintBoard, readColors, WIDTH } from "./picture";
import { type Choice, type Position, readMatch, writeMatch } from "./position";
import { texts } from "./texts";
import { makeTurn } from "./turn";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

const SIDES: Side[] = [1, 2];
const LOSS_SHARE = 0.35;
/**
 * Multiples of the base coins: with a base of 10, a draw pays 6 coins and 18 points.
 */
const DRAW_SHARES = { coins: 0.6, points: 1.8 };
const WHY = {
  pieces: "whyPieces",
  blocked: "whyBlocked",
  fifty: "whyFifty",
  repeat: "whyRepeat",
} as const;
const HINTS = { place: "placeHint", move: "pickHint", fly: "flyHint" } as const;

const engine = MorrisEngineFactory();
const page = openPage(about, texts, { mood: "dots" });
const { t } = page;
const { el, num } = Tavrin;

const choices = makeChoices<Choice>(page.ctx, { mode: AI_OR_2P, level: LEVEL_OPTION });
const seating = makeNamedSeating(page.ctx, t, [1, 2]);
const tutorial = tutorialPages(t, [1, 2, 3, 4], drawings);
const status = makeStatusLine("mr");
/**
 * `match` and `turn` are declared further down. That works because this callback uses them only on
 * a tap, after the whole module has run.
 */
const view = makeBoardView(t("boardLabel"), (point) => {
  if (!match.mayMove()) return;
  turn.tap(match.current(), point);
  match.draw();
});
const turn = makeTurn({
  // Shows and sounds the step at once, although the move isn't played before its removal is known.
  // `doMove` is later told that the step is already shown.
  onMill({ board, from, to }) {
    view.effects.step(board, from, to);
    Tavrin.audio.sfx("chain");
    Tavrin.haptic("success");
  },
  onMove: doMove,
  onRefused() {
    Tavrin.feedback("bad");
    if (turn.hasMill()) Tavrin.ui.shake(status.root);
  },
});

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  choices,
  daily: { mode: "ai", level: "hard" },
  saving: {
    key: "s",
    write: writeMatch,
    read: (saved) => readMatch(engine, saved),
    beside: copyOfPrefs(page.ctx),
  },
  // With `random`, the daily opening replaces the chosen mode and level, since `dailyStart` sets
  // up a game against the hard bot. `last` starts as null because the opening's pieces aren't
  // moves.
  create: ({ mode, level }, random) => ({
    ...(random ? engine.dailyStart(random) : engine.newState(mode, level)),
    last: null,
  }),
  turn: (game) => game.turn,
  ply: ({ history }) => history.length,
  isOver: (game) => game.result !== null,
  botDelay: () => 380,
  moveBot(game, random) {
    const move = engine.aiMove(game, game.level, random);
    if (move) doMove(move, false);
  },
  takeBack,
  result,
});

/** A dot for each of a side's pieces, filled for those that it still has to place. */
function pips(inHand: number): HTMLElement {
  const pip = (_: unknown, k: number) =>
    el("i", { class: k < inHand ? "mr-pip" : "mr-pip mr-pip--gone" });
  const label = { role: "img", title: t("inHand"), "aria-label": `${t("inHand")} ${num(inHand)}` };
  return el("span", { class: "mr-hand", ...label }, Array.from({ length: engine.PIECES }, pip));
}

function statusOf(game: Position): string {
  const { mode, board, hand, last, result: end } = game;
  // A draw has winner 0, which is passed on as null. The end is checked first, since the hints
  // below only make sense while a game is running.
  if (end) return facts(match.seats.verdict(end.winner || null).title, t(WHY[end.why]));
  if (match.isBotsTurn()) return t("thinking");
  if (turn.hasMill()) return t("removeHint");
  const phase = engine.phaseOf(board, hand, game.turn);
  const hint = t(phase === "move" && turn.hasPick() ? "toHint" : HINTS[phase]);
  if (mode === "2p") return facts(t("turnOf", { n: match.seats.name(game.turn) }), hint);
  // Here it is the person's turn against the bot, so `last` is the bot's move, and a removal in it
  // means that the person has lost a piece. After an undo `last` is null and the plain hint shows.
  return facts(t(last && last.remove >= 0 ? "lostPiece" : "yourTurn"), hint);
}

/** Cancels the move that a person has started. */
function letGo(): void {
  turn.drop();
  view.effects.stop();
}

function useEscape({ key }: KeyboardEvent): boolean {
  // Returns false when there is nothing to cancel, so that the key is left to the next handler in
  // `useKey`.
  if (key !== "Escape" || !(turn.hasPick() || turn.hasMill())) return false;
  letGo();
  match.draw();
  return true;
}

/** `isShown`: whether the step is already on the board, because it was waiting for a removal. */
function doMove(move: Move, isShown: boolean): void {
  const game = match.current();
  // Must be read before `apply`, which passes the turn to the other side.
  const isBots = match.isBotsTurn();
  const isRemoval = move.remove >= 0;
  engine.apply(game, move);
  game.last = move;
  if (!isShown) view.effects.step(game.board, move.from, move.to);
  // After `apply`, `game.turn` is the rival of the side that moved, and so the owner of the taken
  // piece.
  if (isRemoval) view.effects.take(move.remove, game.turn);
  Tavrin.audio.sfx(isRemoval ? "pop" : "place");
  if (isRemoval) Tavrin.haptic(isBots ? "error" : "success");
  else if (!isBots) Tavrin.haptic("tap");
  match.changed();
}

/** While a mill is waiting for its removal, undo takes back only that step. */
function takeBack(game: Position): boolean {
  const hasMill = turn.hasMill();
  // With a mill waiting, the engine's undo is skipped, because the step was never applied; `letGo`
  // alone removes it. Otherwise 0 means that the history was empty, and nothing changes.
  if (!hasMill && engine.takeBack(game) === 0) {
    Tavrin.feedback("bad");
    return false;
  }
  // The mark belongs to a move that has just been undone. If only a waiting step is dropped, the
  // last played move stays marked.
  if (!hasMill) game.last = null;
  letGo();
  Tavrin.feedback("tap");
  return true;
}

/**
 * Seen from side 1, in a game of two people as well: `won`, `own` and the daily difference are all
 * that side's. Awards are given only for a win against the bot, and "mr-clean" needs side 1 to
 * have all its pieces left. Throws if the game is still running.
 */
function result(game: Position): MatchResult {
  const { mode, level, board, hand, history, result: end } = game;
  if (!end) throw new Error("The game has not ended.");
  const [own, theirs] = SIDES.map((side) => piecesLeft(board, hand, side));
  const won = end.winner === 1;
  const base = mode === "ai" ? LOWER_COINS[level] : PEOPLE_COINS;
  const drawPay = {
    coins: Math.round(DRAW_SHARES.coins * base),
    points: Math.round(DRAW_SHARES.points * base),
  };
  const score = Tavrin.pair([own, theirs], " - ");
  return {
    won,
    title: match.seats.verdict(end.winner || null).title,
    note: t(WHY[end.why]),
    lines: [
      { label: match.seats.cardName(1), value: num(own) },
      { label: match.seats.cardName(2), value: num(theirs) },
      { label: t("moves"), value: num(history.length) },
    ],
    pay: end.winner === 0 ? drawPay : botPay(base, won, LOSS_SHARE),
    awards:
      won && mode === "ai"
        ? ["mr-win", level === "hard" && "mr-hard", own === engine.PIECES && "mr-clean"]
        : [],
    daily: { label: score, win: won, diff: own - theirs },
    shareLine: score,
  };
}

match.start({
  screen: makeFacingScreen("mr", view.root, status.root),
  chooser: byPickers<Choice>(t, ({ mode }, pick) => [
    pick("mode", seating.modes),
    mode === "ai" && pick("level", levelOptions()),
  ]),
  daily: { title: t("dailyMorris"), rival: t("vsHard") },
  help: {
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("move")],
      ["Space / Enter", t("play")],
      ["U / Ctrl+Z", t("undoMove")],
      ["Esc", t("cancelPick")],
    ],
  },
  tutorial,
  greet: (isResumed) => isResumed || greet(page, tutorial),
  reset: letGo,
  cards: (game) =>
    SIDES.map((side) => ({
      name: match.seats.cardName(side),
      color: "var(--pc)",
      mark: pips(game.hand[side]),
      score: num(piecesLeft(game.board, game.hand, side)),
      scoreLabel: t("left"),
      ...match.turnMarks(side),
      onTap: seating.onTap(game, side, match.draw),
    })),
  draw(game) {
    status.say(statusOf(game), facts(t("lostPiece"), t("flyHint")));
    status.root.classList.toggle("mr-status--alert", turn.hasMill());
    view.show({ ...turn.picture(game), isOver: game.done });
  },
  // The first handler that accepts the key ends the chain, so undo and Escape come before the
  // board's own keys. While a person may not move, none of them is asked.
  useKey: (event) =>
    match.mayMove() && (match.useUndoKey(event) || useEscape(event) || view.useKey(event)),
  paint: ({ board }) =>
    squareBoard((pen, side, colors) => {
      // Maps the board's own units to the card: a side of 720 gives a scale of 2. Only `board` is
      // passed on, so the card has no marks or animations.
      pen.scale(side / WIDTH, side / WIDTH);
      paintBoard(pen, { board }, readColors(colors));
    }),
});
