/*
 * Runs the game's page: it joins the engine, the board view and the shared match frame into a
 * match against a bot or between two people. The board view and the bot both move through drop,
 * which lets the engine change the state, starts the fall and tells the match. The match gets
 * functions from here for creating, restoring, drawing and paying out a game. The order of the
 * constants matters, since match is built from choices, seating and moves, and match.start comes
 * last because it needs all of them.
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
import { botPay, LOWER_COINS } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { captioned } from "../../game-kit/panels/choice-dialog";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import type { Level } from "../../game-kit/rules/levels";
import { byMotion } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import type { FourRowState, Seat } from "./board";
import { FourRowEngineFactory } from "./engine";
import { FRAME_TOP, HEIGHT, paintBoard, WIDTH } from "./picture";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

/** Who starts: seat 0, seat 1, or both alternately. */
const FIRSTS = ["p1", "p2", "alt"] as const;

interface Choice {
  mode: "bot" | "two";
  level: Level;
  first: (typeof FIRSTS)[number];
}

type Position = StatePosition<FourRowState>;

const LOSS_SHARE = 0.3;
/**
 * Only the hard bot looks at this limit; think settles the easy and medium levels without reading
 * its options.
 */
const THINK_MS = 600;

const engine = FourRowEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { t } = page;
const { num } = Tavrin;

const choices = makeChoices<Choice>(page.ctx, {
  mode: BOT_OR_TWO,
  level: LEVEL_OPTION,
  first: { allowed: FIRSTS, fallback: "p1" },
});
/** Who starts the next match if they alternate. */
const turns = makeChoices<{ altNext: Seat }>(page.ctx, {
  altNext: { allowed: [0, 1], fallback: 0 },
});
const seating = makeNumberedSeating(t);
const moves = makeStatePlay(engine.clone, 50);
/**
 * drop can be passed on before match exists, because it looks match up only when a disc is
 * dropped.
 */
const view = makeBoardView(t("board"), drop);
const status = makeStatusLine("fr");

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  ...moves.rules,
  choices,
  daily: { mode: "bot", level: "medium", first: "p1" },
  saving: {
    key: "g",
    read(saved) {
      const choice = choices.read(saved);
      const { S } = saved;
      // valid accepts a full board that is still marked as undecided, but no move is left there,
      // so it isn't resumed either.
      if (!choice || !engine.valid(S) || S.winner !== -1 || S.plies === engine.N) return null;
      // valid doesn't check last. A value that points to no disc becomes -1, the same as before
      // the first move.
      return { ...choice, S: { ...S, last: S.b[S.last] >= 0 ? S.last : -1 } };
    },
  },
  create: (choice) => ({ S: engine.newGame(nextStarter(choice)) }),
  isOver: ({ S }) => S.winner !== -1,
  botDelay: () => byMotion(460, 200),
  moveBot: ({ S, level }, random) => drop(engine.think(S, level, random, { ms: THINK_MS })),
  result,
});

function starterOptions({ mode }: Choice) {
  const names =
    mode === "bot" ? [t("firstMe"), t("bot")] : [1, 2].map((n) => t("playerN", { n: num(n) }));
  // FIRSTS has three entries and names only two, so the third, alt, falls through to its own
  // label.
  return FIRSTS.map((value, seat) => ({ value, label: names[seat] ?? t("firstAlt") }));
}

/** The seat that starts a new match. If they alternate, this also stores who starts the one after. */
function nextStarter({ first }: Choice): Seat {
  if (first !== "alt") return first === "p2" ? 1 : 0;
  const { altNext } = turns.last();
  // If 0 was stored, seat 0 starts this match and 1 is stored for the next one.
  turns.keep({ altNext: altNext === 0 ? 1 : 0 });
  return altNext;
}

function prompt({ S, mode, done }: Match<Position, Choice>): string {
  if (done) return "";
  if (mode === "two") return t("turnOf", { n: match.seats.name(S.turn) });
  return t(match.isBotsTurn() ? "thinking" : "yourMove");
}

/** Drops a disc for the seat to move. */
function drop(column: number): void {
  const game = match.current();
  // Cell 0 is a legal landing place, so the result is compared with 0 and not tested for truth. A
  // refused move ends here, without a fall and without telling the match.
  if (!moves.play(game, (state) => engine.play(state, column) >= 0)) return;
  view.letFall(game.S.last);
  match.changed();
}

function result(game: Match<Position, Choice>): MatchResult {
  const { S, mode, level } = game;
  const isDraw = S.winner === 2;
  const { won, title } = match.seats.verdict(isDraw ? null : S.winner);
  const base = mode === "bot" ? LOWER_COINS[level] : PEOPLE_COINS;
  const discs = [0, 1].map((seat) => S.b.filter((disc) => disc === seat).length);
  // A draw pays half the base in coins, rounded, and twice the base in points: a base of 5 would
  // give 3 and 10. An award whose condition fails leaves false in the list.
  return {
    won,
    title,
    lines: [{ label: t("discsL"), value: Tavrin.pair(discs) }],
    pay: isDraw
      ? { coins: Math.round(base / 2), points: 2 * base }
      : botPay(base, won !== false, LOSS_SHARE),
    awards: won ? ["fr-win", level === "hard" && "fr-hard", page.day !== null && "fr-daily"] : [],
    daily: { label: title, win: won },
    shareLine: title,
    pause: byMotion(1100, 150),
  };
}

match.start({
  screen: makeMatchScreen("fr", view.root, status.root),
  chooser: byDialog<Choice>(t, seating.summary, (choice, pick) => [
    captioned(t("modeT"), pick("mode", seating.modes, t("modeT"))),
    choice.mode === "bot" && pick("level", levelOptions(), t("levelT")),
    captioned(t("firstT"), pick("first", starterOptions(choice), t("firstT"))),
  ]),
  daily: { title: t("dailyFr"), rival: t("vsMedium") },
  help: {
    rules: t("rules"),
    keys: [
      ["← →", t("kCol")],
      ["Space / Enter / ↓", t("kDrop")],
      [`${num(1)}–${num(engine.W)}`, t("kDigit")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  },
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  reset() {
    view.reset();
  },
  cards: (_game) =>
    ["var(--fr-a)", "var(--fr-b)"].map((color, seat) => ({
      name: match.seats.label(seat),
      color,
      ...match.turnMarks(seat),
    })),
  draw(game) {
    status.say(prompt(game));
    view.show({ state: game.S, lines: engine.winLines(game.S), mayMove: match.mayMove() });
  },
  useKey: (event) => match.useKeys(event, view.useKey),
  paint({ S }) {
    const picture = { board: S.b.slice(), lines: engine.winLines(S), grown: 1 };
    // Only the frame goes into the picture. Its height is 7.2 - 0.8 = 6.4, and the drawing is
    // shifted up by the 0.8 that is kept for the next disc.
    return fittedBoard({ width: WIDTH, height: HEIGHT - FRAME_TOP }, (pen) => {
      pen.translate(0, -FRAME_TOP);
      paintBoard(pen, picture);
    });
  },
});
