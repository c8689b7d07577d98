import { Tavrin } from "../../core/tavrin";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/frames/match/choices";
import { byPickers } from "../../game-kit/frames/match/choosers";
import { type MatchPage, makeMatch } from "../../game-kit/frames/match/match";
import { type MatchResult, PEOPLE_COINS } from "../../game-kit/frames/match/match-parts";
import {
  AI_OR_2P,
  makeNamedSeats,
  readSecondName,
  type SecondName,
} from "../../game-kit/frames/match/named-seats";
import { greet } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { botPay } from "../../game-kit/page/results";
import { squareBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { levelOptions } from "../../game-kit/panels/choice-rows";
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
const COINS = { easy: 5, medium: 10, hard: 18 }; // for a win against the bot
const LOSS_SHARE = 0.35;
const DRAW_SHARES = { coins: 0.6, points: 1.8 };
const WHY = {
  pieces: "whyPieces",
  blocked: "whyBlocked",
  fifty: "whyFifty",
  repeat: "whyRepeat",
} as const;
const HINTS = { place: "placeHint", move: "pickHint", fly: "flyHint" } as const;

const engine = MorrisEngineFactory();
const game = openPage(about, texts, { mood: "dots" });
const { t } = game;
const { el, num } = Tavrin;

const choices = makeChoices<Choice, SecondName>(
  game.ctx,
  { mode: AI_OR_2P, level: LEVEL_OPTION },
  readSecondName,
);
const seats = makeNamedSeats(t, choices);
const tutorial = tutorialPages(t, [1, 2, 3, 4], drawings);
const status = makeStatusLine("mr");
const view = makeBoardView(t("boardLabel"), (point) => {
  if (!page.mayMove()) return;
  turn.tap(page.match(), point);
  page.draw();
});
const turn = makeTurn({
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

const page: MatchPage<Position, Choice> = makeMatch<Position, Choice>(
  game,
  {
    choices,
    daily: { mode: "ai", level: "hard" },
    saving: {
      key: "s",
      write: writeMatch,
      read: (saved) => readMatch(engine, saved),
      beside: { prefs: choices.prefs },
    },
    create: ({ mode, level }, random) => ({
      ...(random ? engine.dailyStart(random) : engine.newState(mode, level)),
      last: null,
    }),
    turn: (match) => match.turn,
    isBot: ({ mode }, side) => mode === "ai" && side === 2,
    ply: ({ history }) => history.length,
    isOver: (match) => match.result !== null,
    botDelay: () => 380,
    moveBot(match, random) {
      const move = engine.aiMove(match, match.level, random);
      if (move) doMove(move, false);
    },
    takeBack,
    result,
  },
  {
    screen: makeFacingScreen("mr", view.root, status.root),
    chooser: byPickers<Choice>(t, ({ mode }, pick) => [
      pick("mode", seats.modes),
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
    greet: (isResumed) => isResumed || greet(game, tutorial),
    reset: letGo,
    cards: (match) =>
      SIDES.map((side) => ({
        name: nameOf(match, side),
        color: "var(--pc)",
        mark: pips(match.hand[side]),
        score: num(piecesLeft(match.board, match.hand, side)),
        scoreLabel: t("left"),
        ...page.turnMarks(side),
        onTap: match.mode === "2p" && side === 2 ? () => seats.rename(page.draw) : null,
      })),
    draw(match) {
      status.say(statusOf(match), `${t("lostPiece")} · ${t("flyHint")}`);
      status.root.classList.toggle("mr-status--alert", turn.hasMill());
      view.show({ ...turn.picture(match), isOver: match.done });
    },
    useKey: (event) =>
      page.mayMove() && (page.useUndoKey(event) || useEscape(event) || view.useKey(event)),
    paint: ({ board }) =>
      squareBoard((pen, side, colors) => {
        pen.scale(side / WIDTH, side / WIDTH);
        paintBoard(pen, { board }, readColors(colors));
      }),
  },
);

function nameOf(choice: Choice, side: number): string {
  if (side === 2) return seats.rivalName(choice);
  return choice.mode === "ai" ? seats.ownName() : Tavrin.state.profile.name || t("player1");
}

/** The pieces that a side has still to place. */
function pips(inHand: number): HTMLElement {
  const pip = (_: unknown, k: number) =>
    el("i", { class: k < inHand ? "mr-pip" : "mr-pip mr-pip--gone" });
  const label = { role: "img", title: t("inHand"), "aria-label": `${t("inHand")} ${num(inHand)}` };
  return el("span", { class: "mr-hand", ...label }, Array.from({ length: engine.PIECES }, pip));
}

function statusOf(match: Position): string {
  const { mode, board, hand, last, result: end } = match;
  if (end)
    return `${end.winner === 0 ? t("draw") : seats.winsTitle(nameOf(match, end.winner))} · ${t(WHY[end.why])}`;
  if (page.isBotsTurn()) return t("thinking");
  if (turn.hasMill()) return t("removeHint");
  const phase = engine.phaseOf(board, hand, match.turn);
  const hint = t(phase === "move" && turn.hasPick() ? "toHint" : HINTS[phase]);
  if (mode === "2p") return `${t("playerTurn", { n: nameOf(match, match.turn) })} · ${hint}`;
  return `${t(last && last.remove >= 0 ? "lostPiece" : "yourTurn")} · ${hint}`;
}

/** Forgets the move that a person has begun. */
function letGo(): void {
  turn.drop();
  view.effects.stop();
}

function useEscape({ key }: KeyboardEvent): boolean {
  if (key !== "Escape" || !(turn.hasPick() || turn.hasMill())) return false;
  letGo();
  page.draw();
  return true;
}

/** `isShown`: its step was on the board already, and waited for the removal. */
function doMove(move: Move, isShown: boolean): void {
  const match = page.match();
  const isBots = page.isBotsTurn();
  const takes = move.remove >= 0;
  engine.apply(match, move);
  match.last = move;
  if (!isShown) view.effects.step(match.board, move.from, move.to);
  if (takes) view.effects.take(move.remove, match.turn);
  Tavrin.audio.sfx(takes ? "pop" : "place");
  if (takes) Tavrin.haptic(isBots ? "error" : "success");
  else if (!isBots) Tavrin.haptic("tap");
  page.changed();
}

/** A mill that waits for its removal is all that an undo takes back. */
function takeBack(match: Position): boolean {
  const hasMill = turn.hasMill();
  if (!hasMill && engine.takeBack(match) === 0) {
    Tavrin.feedback("bad");
    return false;
  }
  if (!hasMill) match.last = null;
  letGo();
  Tavrin.feedback("tap");
  return true;
}

function result(match: Position): MatchResult {
  const { mode, level, board, hand, history, result: end } = match;
  if (!end) throw new Error("The game has not ended.");
  const [own, theirs] = SIDES.map((side) => piecesLeft(board, hand, side));
  const won = end.winner === 1;
  const base = mode === "ai" ? COINS[level] : PEOPLE_COINS;
  const drawPay = {
    coins: Math.round(DRAW_SHARES.coins * base),
    points: Math.round(DRAW_SHARES.points * base),
  };
  const decided =
    mode === "2p" ? seats.winsTitle(nameOf(match, end.winner)) : t(won ? "won" : "lost");
  const score = Tavrin.pair([own, theirs], " - ");
  return {
    won,
    title: end.winner === 0 ? t("draw") : decided,
    note: t(WHY[end.why]),
    lines: [
      { label: nameOf(match, 1), value: num(own) },
      { label: nameOf(match, 2), value: num(theirs) },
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

page.start();
