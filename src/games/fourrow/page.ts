import { Tavrin } from "../../core/tavrin";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/frames/match/choices";
import { byDialog } from "../../game-kit/frames/match/choosers";
import { type MatchPage, makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import { BOT_OR_TWO, makeNumberedSeats } from "../../game-kit/frames/match/numbered-seats";
import { makeStatePlay, type StatePosition } from "../../game-kit/frames/match/state-play";
import { openPage } from "../../game-kit/page/page";
import { botPay } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { caption } from "../../game-kit/panels/choice-dialog";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import { makeStatusLine } from "../../game-kit/panels/status-line";
import type { Level } from "../../game-kit/rules/levels";
import { byMotion } from "../../game-kit/time/bot-turn";
import { about } from "./about";
import type { FourRowState, Seat } from "./board";
import { FourRowEngineFactory } from "./engine";
import { HEIGHT, paintBoard, WIDTH } from "./picture";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

/** Who starts: seat 0, seat 1, or each in turn from match to match. */
const FIRSTS = ["p1", "p2", "alt"] as const;

interface Choice {
  mode: "bot" | "two";
  level: Level;
  first: (typeof FIRSTS)[number];
}

type Position = StatePosition<FourRowState>;

const COINS = { easy: 5, medium: 10, hard: 18 }; // for a win against the bot
const LOSS_SHARE = 0.3;
const THINK_MS = 600;

const engine = FourRowEngineFactory();
const game = openPage(about, texts, { mood: "sudoku" });
const { t } = game;
const { num } = Tavrin;

const choices = makeChoices<Choice, { altNext: Seat }>(
  game.ctx,
  { mode: BOT_OR_TWO, level: LEVEL_OPTION, first: { known: FIRSTS, usual: "p1" } },
  ({ altNext }) => ({ altNext: altNext === 1 ? 1 : 0 }), // who starts next when they take turns
);
const seats = makeNumberedSeats(t);
const moves = makeStatePlay(engine.clone, 50);
const view = makeBoardView(t("board"), drop);
const status = makeStatusLine("fr");

const page: MatchPage<Position, Choice> = makeMatch<Position, Choice>(
  game,
  {
    ...moves.rules,
    choices,
    daily: { mode: "bot", level: "medium", first: "p1" },
    saving: {
      key: "g",
      read(saved) {
        const choice = choices.read(saved);
        const { S } = saved;
        if (!choice || !engine.valid(S) || S.winner !== -1 || S.plies === engine.N) return null;
        return { ...choice, S: { ...S, last: S.b[S.last] >= 0 ? S.last : -1 } };
      },
    },
    create: (choice) => ({ S: engine.newGame(nextStarter(choice)) }),
    isOver: ({ S }) => S.winner !== -1,
    botDelay: () => byMotion(460, 200),
    moveBot: ({ S, level }, random) => drop(engine.think(S, level, random, { ms: THINK_MS })),
    result,
  },
  {
    screen: makeMatchScreen("fr", view.root, status.root),
    chooser: byDialog<Choice>(t, seats.summary, (choice, pick) => [
      caption(t("modeT")),
      pick("mode", seats.modes, t("modeT")),
      choice.mode === "bot" && pick("level", levelOptions(), t("levelT")),
      caption(t("firstT")),
      pick("first", starterOptions(choice), t("firstT")),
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
      moves.reset();
      view.reset();
    },
    cards: (match) =>
      ["var(--fr-a)", "var(--fr-b)"].map((color, seat) => ({
        name: match.mode === "bot" && seat === 1 ? t("bot") : seats.nameOf(match, seat),
        color,
        ...page.turnMarks(seat),
      })),
    draw(match) {
      status.say(prompt(match));
      view.show({ state: match.S, lines: engine.winLines(match.S), mayMove: page.mayMove() });
    },
    useKey: (event) => page.useKeys(event, view.useKey),
    paint({ S }) {
      const picture = { board: S.b.slice(), lines: engine.winLines(S), grown: 1 };
      return fittedBoard({ width: WIDTH, height: HEIGHT }, (pen) => paintBoard(pen, picture));
    },
  },
);

function starterOptions({ mode }: Choice) {
  const names = mode === "bot" ? [t("firstMe"), t("bot")] : [0, 1].map(seats.playerN);
  return FIRSTS.map((value, seat) => ({ value, label: names[seat] ?? t("firstAlt") }));
}

/** The seat that starts a new match. Where they take turns, the next one is noted. */
function nextStarter({ first }: Choice): Seat {
  if (first !== "alt") return first === "p2" ? 1 : 0;
  const { altNext } = choices.prefs;
  choices.save({ altNext: altNext === 0 ? 1 : 0 });
  return altNext;
}

function prompt({ S, mode, done }: Match<Position, Choice>): string {
  if (done) return "";
  if (mode === "two") return t("turnOf", { n: seats.playerN(S.turn) });
  return t(page.isBotsTurn() ? "thinking" : "yourMove");
}

/** Drops a disc of the seat to move. */
function drop(column: number): void {
  const match = page.match();
  if (!moves.play(match, (state) => engine.play(state, column) >= 0)) return;
  view.letFall(match.S.last);
  page.changed();
}

function result(match: Match<Position, Choice>): MatchResult {
  const { S, mode, level } = match;
  const isDraw = S.winner === 2;
  const { won, title } = seats.verdict(match, isDraw ? null : S.winner);
  const base = mode === "bot" ? COINS[level] : PEOPLE_COINS;
  const discs = [0, 1].map((seat) => S.b.filter((disc) => disc === seat).length);
  return {
    won,
    title,
    lines: [{ label: t("discsL"), value: Tavrin.pair(discs) }],
    pay: isDraw
      ? { coins: Math.round(base / 2), points: 2 * base }
      : botPay(base, won !== false, LOSS_SHARE),
    awards: won ? ["fr-win", level === "hard" && "fr-hard", game.day !== null && "fr-daily"] : [],
    daily: { label: title, win: won },
    shareLine: title,
    pause: byMotion(1100, 150),
  };
}

page.start();
