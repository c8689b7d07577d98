/*
 * Joins the Hex engine, the board view, the prompt row and the shared match frame into a playable
 * page. The game lives in the match's position as S, which the engine changes in place. Placed
 * stones and swaps, the bot's included, end in place or doSwap, which hand the engine's move to
 * moves.play and then tell the match that something changed. Drawing works the other way, from S
 * to the prompt and the view. Starting the match comes last, when everything its callbacks use has
 * been set up.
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
import { tutorialPages } from "../../game-kit/page/tutorial";
import { caption, captioned } from "../../game-kit/panels/choice-dialog";
import { facts } from "../../game-kit/panels/facts";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { makePromptRow } from "../../game-kit/panels/prompt-row";
import type { Level } from "../../game-kit/rules/levels";
import { byMotion } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import type { HexState } from "./board";
import { HexEngineFactory } from "./engine";
import { geo } from "./layout";
import { paintBoard } from "./picture";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

interface Choice {
  mode: "bot" | "two";
  level: Level;
  swap: boolean; // whether the swap rule is on
}

type Position = StatePosition<HexState>;

const LOSS_SHARE = 0.3;
const MAX_LEAN_STONES = 18; // the most stones in a win that earns the award for a short path

const engine = HexEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { t } = page;

const choices = makeChoices<Choice>(page.ctx, {
  mode: BOT_OR_TWO,
  level: LEVEL_OPTION,
  swap: { allowed: [false, true], fallback: false },
});
const seating = makeNumberedSeating(t);
const moves = makeStatePlay(engine.clone, 140);
/**
 * Function declarations are hoisted, so place can be handed over here and doSwap below. Both read
 * match, so neither may be called before that constant is set.
 */
const view = makeBoardView(t("board"), place);
const status = makePromptRow("hx", [Tavrin.icon("refresh", 16), t("swapBtn")], doSwap);

/**
 * The spread rules come first, so a key written below them replaces one of the same name.
 */
const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  ...moves.rules,
  choices,
  daily: { mode: "bot", level: "medium", swap: false },
  saving: {
    key: "g",
    // Gives null for a bad choice, a state that the rules can't reach or a finished game. The swap
    // rule is stored both in the choice and in the state, so the two must agree: a choice with
    // swap on and a state with it off is turned down.
    read(saved) {
      const choice = choices.read(saved);
      const { S } = saved;
      return choice && engine.valid(S) && S.winner === -1 && S.swap === choice.swap
        ? { ...choice, S }
        : null;
    },
  },
  create({ swap }, random) {
    const S = engine.newGame(swap);
    // The opening is played as red's move, so such a game starts with plies at 1 and blue to move.
    if (random) engine.play(S, engine.dailyOpening(random));
    return { S };
  },
  isOver: ({ S }) => S.winner !== -1,
  botDelay: () => byMotion(420, 200),
  moveBot({ S, level }, random) {
    // The answer can be SWAP in place of a cell, so it has to be told apart before place passes it
    // on as one.
    const move = engine.think(S, level, random);
    if (move === engine.SWAP) doSwap();
    else place(move);
  },
  takeBack: moves.takeBackAny,
  result,
});

/**
 * Empty while the winner is -1, which is no side that path could search for.
 */
const chainOf = (state: HexState): number[] =>
  state.winner === -1 ? [] : engine.path(state, state.winner);

function prompt({ S, mode, done }: Match<Position, Choice>): string {
  if (done) return "";
  if (mode === "bot") return t(match.isBotsTurn() ? "thinking" : "yourMove");
  return t("turnOf", { n: match.seats.name(S.turn), c: t(S.turn === 0 ? "red" : "blue") });
}

/**
 * S is taken only while a swap is possible. At other times it goes to the view, like the other
 * keys.
 */
function useKey(event: KeyboardEvent): boolean {
  if (!Tavrin.keyIs(event, "s") || !engine.canSwap(match.current().S)) return view.useKey(event);
  doSwap();
  return true;
}

/** Places a stone for the side to move. */
function place(cell: number): void {
  // The engine returns false for a taken cell or a finished game. The match is told of a change
  // only if moves.play reports that the move was made.
  if (moves.play(match.current(), (state) => engine.play(state, cell))) match.changed();
}

/** Blue takes over red's first stone. */
function doSwap(): void {
  const game = match.current();
  if (!moves.play(game, engine.swap, "tap")) return;
  // The swap has already passed the turn to red, so blue's seat is named by its number, 1, and not
  // by S.turn.
  Tavrin.ui.toast({ icon: "refresh", title: t("swapDid", { n: match.seats.name(1) }) });
  match.changed();
}

/**
 * The pay treats every verdict but false as a win, while the awards need a truthy one. The award
 * for a short path counts red's stones on the board: 18 still earn it, 19 don't.
 */
function result(game: Match<Position, Choice>): MatchResult {
  const { S, mode, level } = game;
  const { won, title } = match.seats.verdict(S.winner);
  const stones = [0, 1].map((side) => S.cells.filter((cell) => cell === side).length);
  return {
    won,
    title,
    lines: [{ label: t("stonesL"), value: Tavrin.pair(stones) }],
    pay: botPay(mode === "bot" ? HIGHER_COINS[level] : PEOPLE_COINS, won !== false, LOSS_SHARE),
    awards: won
      ? ["hx-win", level === "hard" && "hx-hard", stones[0] <= MAX_LEAN_STONES && "hx-lean"]
      : [],
    daily: { label: title, win: won },
    shareLine: title,
    pause: byMotion(700, 150),
  };
}

match.start({
  screen: makeMatchScreen("hx", view.root, status.root),
  chooser: byDialog<Choice>(
    t,
    (choice) => facts(seating.summary(choice), choice.swap && t("swapT")),
    (choice, pick) => [
      ...seating.rows(choice, pick),
      captioned(
        t("swapT"),
        pick(
          "swap",
          [
            { value: false, label: t("swapOff") },
            { value: true, label: t("swapOn") },
          ],
          t("swapT"),
        ),
      ),
      caption(t("swapNote")),
    ],
  ),
  daily: { title: t("dailyHx"), rival: t("vsMedium") },
  help: {
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("kCursor")],
      ["Space / Enter", t("kGo")],
      ["S", t("kSwap")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  reset() {
    view.reset();
  },
  cards: (_game) =>
    [0, 1].map((seat) => ({
      name: match.seats.cardName(seat),
      color: seat === 0 ? "var(--hx-r)" : "var(--hx-b)",
      note: t(seat === 0 ? "goalR" : "goalB"),
      ...match.turnMarks(seat),
    })),
  draw(game) {
    const { S } = game;
    // The swap is offered only when this player may move, so the button isn't offered during
    // someone else's turn.
    const isOffered = match.mayMove() && engine.canSwap(S);
    status.say(isOffered ? t("swapCan") : prompt(game), isOffered);
    view.show({ state: S, chain: chainOf(S), mayMove: match.mayMove() });
  },
  useKey: (event) => match.useKeys(event, useKey),
  paint({ S }) {
    // The cells are copied because the returned function may run later, after another move has
    // written to S.cells. Without last and cursor, the picture shows neither the mark on the last
    // stone nor a cursor.
    const picture = { cells: S.cells.slice(), chain: chainOf(S) };
    return (pen, width, height) => paintBoard(pen, geo({ width, height }), picture);
  },
});
