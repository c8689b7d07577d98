/*
 * Runs the go page by joining the engine, the board view and the note line to the shared match
 * frame. Taps on the board, the pass button, the P key and the bot all end in `move`, which plays
 * on the current game, records the previous state and tells the match that something changed. Two
 * passes lead to the final count, from which `result` makes the texts, coins and awards. The
 * handlers are wired up before `match` exists, which works because they read it only when called.
 */
import { Tavrin } from "../../core/tavrin";
import { byPickers } from "../../game-kit/frames/match/choosers";
import { makeMatch } from "../../game-kit/frames/match/match";
import { type MatchResult, PEOPLE_COINS } from "../../game-kit/frames/match/match-parts";
import { AI_OR_2P } from "../../game-kit/frames/match/named-seating";
import {
  BLACK_OR_WHITE,
  makeStoneSeating,
  type StoneChoice,
} from "../../game-kit/frames/match/stone-seating";
import { copyOfPrefs, LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { openPage } from "../../game-kit/page/page";
import { botPay } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { OPPONENT } from "../../game-kit/page/words";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { middleRow } from "../../game-kit/panels/elements";
import { facts } from "../../game-kit/panels/facts";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import { makeWorkerBot } from "../../game-kit/time/worker-bot";
import { about } from "./about";
import { GoEngineFactory } from "./engine";
import { paintBoard, WIDTH } from "./picture";
import { type Position, readMatch, takeBack, writeMatch } from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

const COINS = { easy: 5, medium: 12, hard: 20 }; // for a win against the bot
const LOSS_SHARE = 0.35;
const FEW_STONES = 27; // of 81 points; with fewer stones a pass needs confirmation

const engine = GoEngineFactory();
/**
 * Takes the factory and the name of the method to run. Only the hard level uses it.
 */
const workerBot = makeWorkerBot(GoEngineFactory, "think");
const page = openPage(about, texts, { mood: "sudoku" });
Tavrin.strings(OPPONENT);
const { t } = page;
const { num, decimal } = Tavrin;

const choices = makeChoices<StoneChoice>(page.ctx, {
  mode: AI_OR_2P,
  level: LEVEL_OPTION,
  color: BLACK_OR_WHITE,
});
const seating = makeStoneSeating(page.ctx, t);
const view = makeBoardView(t("boardLabel"), move);
const note = makeStatusLine("go");
const passButton = Tavrin.el("button", {
  class: "tv-btn tv-btn--soft go-pass tv-ingame",
  type: "button",
  "data-once": true, // a double tap would pass twice
  text: t("pass"),
  onclick: pass,
});

/**
 * The seating's rules are spread first, so a property of the same name below would win.
 */
const match = makeMatch<Position, StoneChoice>(page, {
  ...seating.rules,
  choices,
  daily: { mode: "ai", level: "medium", color: 1 },
  saving: { key: "s", write: writeMatch, read: readMatch, beside: copyOfPrefs(page.ctx) },
  // A game with a random source is a daily and starts from its opening; others start empty. With
  // two players `color` is fixed at 1, so that `result` counts the margin from black's side.
  // `last` is -1 until a stone is played, the same value as for a pass.
  create: ({ mode, color }, random) => ({
    color: mode === "ai" ? color : 1,
    g: random ? engine.dailyOpening(random) : engine.newState(),
    last: -1,
    history: [],
    end: null,
  }),
  turn: ({ g }) => g.turn,
  ply: ({ g }) => g.moves,
  isOver: ({ end }) => end !== null,
  botDelay: () => 260,
  // The worker answers later, when the game may have moved on, so its point is played only if the
  // move is still asked for. The other levels think on the spot with the match's random numbers.
  moveBot({ g, level }, random, isStillAsked) {
    // the hard bot would block a phone for seconds; no daily depends on its random numbers
    if (level === "hard") workerBot.ask([g, level], (point) => isStillAsked() && move(point));
    else move(engine.think(g, level, random));
  },
  // Inside this method `takeBack` is the imported function, not the method itself. False means
  // that nothing was taken back, and then the note stays.
  takeBack(game) {
    if (!takeBack(game)) return false;
    say("");
    Tavrin.feedback("tap");
    return true;
  },
  result,
});

/** Shows a note. The line always has enough space for a long one. */
function say(text: string): void {
  note.say(text, t("koNote"));
}

/**
 * P passes and counts as handled. The board view decides about other keys.
 */
function useKey(event: KeyboardEvent): boolean {
  if (!Tavrin.keyIs(event, "p")) return view.useKey(event);
  pass();
  return true;
}

/** Passes. Asks first if the board is mostly empty, because the game ends if the bot passes too. */
function pass(): void {
  const { g, mode } = match.current();
  const go = () => move(engine.PASS);
  // Empty points are 0, so the filter counts stones: with 26 the player is asked, with 27 the pass
  // goes through. Two players are never asked, nor is the bot, which calls `move` directly.
  if (mode === "2p" || g.board.filter(Boolean).length >= FEW_STONES) go();
  else Tavrin.ui.confirm({ title: t("pass"), body: t("passAsk"), okLabel: t("pass"), onOk: go });
}

/** Plays on an empty point for the side to move, or passes. */
function move(point: number): void {
  const game = match.current();
  const { g, last, mode, color } = game;
  // `play` changes the state in place, so the copy has to be made first. It serves as the history
  // entry, tells who moved, and gives the view the board before any captures.
  const before = engine.clone(g);
  if (!engine.play(g, point)) {
    // A refused point that isn't the ko point is reported as suicide. The state is unchanged, so
    // nothing needs undoing.
    say(t(point === g.ko ? "koNote" : "suicideNote"));
    Tavrin.feedback("bad");
    return;
  }
  // `last` still holds the move before this one, so taking back can restore the mark along with
  // the state.
  game.history.push({ g: before, last });
  game.last = point;
  // The count has to be stored before `match.changed()`, because `isOver` looks only at `end`.
  // Counting uses random numbers, which come from the match.
  if (g.passes >= 2) game.end = engine.finalScore(g, match.draws("end"));

  // Only a first pass gets a note; other moves clear it. The turn has already changed in `g`, so
  // the copy tells who passed.
  if (g.passes !== 1) say("");
  else if (mode === "ai" && before.turn === color) say(t("youPassed"));
  else say(t("passedNote", { n: match.seats.name(before.turn) }));
  Tavrin.feedback(point === engine.PASS ? "select" : "tap");
  // A pass has no stone to drop.
  if (point !== engine.PASS) view.drop(point, before.board);
  match.changed();
}

/**
 * Makes the end screen's content from the stored count, and throws if the game has none.
 */
function result(game: Position & StoneChoice): MatchResult {
  const { mode, level, color, end } = game;
  if (!end) throw new Error("The game has not been counted.");
  const { black, white, winner, dead } = end;
  // Null means two people played, so there is neither a win nor a loss for the player.
  const won = mode === "ai" ? winner === color : null;
  const title =
    won === null ? t("playerWon", { n: match.seats.name(winner) }) : t(won ? "won" : "lost");
  // Seen from the player's colour, with komi included. With 36 for black and 51.5 for white, it is
  // 15.5 for white and -15.5 for black.
  const margin = color === 1 ? black - white : white - black;
  const scoreLine = t("scoreLine", { b: decimal(black), w: decimal(white) });
  // `won !== false` treats a game between two people like a win for the coins, while the awards
  // and the best margin need a real win.
  return {
    won,
    title,
    lines: [
      { label: facts(t("black"), t("score")), value: decimal(black) },
      {
        label: t("noted", {
          text: facts(t("white"), t("score")),
          note: `${Tavrin.pair([`+${decimal(engine.KOMI)}`])} ${t("komi")}`,
        }),
        value: decimal(white),
      },
      ...(dead.length > 0 ? [{ label: t("deadNote"), value: num(dead.length) }] : []),
    ],
    pay: botPay(mode === "ai" ? COINS[level] : PEOPLE_COINS, won !== false, LOSS_SHARE),
    awards: won ? ["go-win", level === "hard" && "go-hard"] : [],
    best: won === true && ["margin", margin],
    daily: { label: facts(title, scoreLine), win: won, diff: margin },
    shareLine: scoreLine,
  };
}

// Comes last, since the screen, the tutorial and the handlers all use what was set up above.
match.start({
  screen: makeMatchScreen("go", view.root, middleRow(passButton), note.root),
  chooser: byPickers<StoneChoice>(t, ({ mode }, pick) => [
    pick("mode", seating.modes),
    mode === "ai" && pick("level", levelOptions()),
    mode === "ai" && pick("color", seating.colors),
  ]),
  daily: { title: t("dailyGo"), rival: t("vsMedium") },
  help: {
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("moveCursor")],
      ["Space / Enter", t("place")],
      ["P", t("pass")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  // Clears the note, so that one from the previous game doesn't stay.
  reset: () => say(""),
  cards: (game) =>
    BLACK_OR_WHITE.allowed.map((side) => ({
      name: match.seats.cardName(side),
      color: side === 1 ? "var(--go-black)" : "var(--go-white)",
      score: num(game.g.caps[side]),
      scoreLabel: t("captured"),
      ...match.turnMarks(side),
      onTap: seating.onTap(game, side, match.draw),
    })),
  draw({ g, last, end }) {
    // The button and the board follow the same condition, so passing and placing are open at the
    // same times.
    passButton.disabled = !match.mayMove();
    view.show({ board: g.board, last, end, mayMove: match.mayMove() });
  },
  useKey: (event) => match.useKeys(event, useKey),
  paint: ({ g, last, end }) =>
    fittedBoard({ width: WIDTH, height: WIDTH }, (pen) =>
      paintBoard(pen, { board: g.board, last, end }),
    ),
});
