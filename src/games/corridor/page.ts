import { Tavrin } from "../../core/tavrin";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/frames/match/choices";
import { byDialog } from "../../game-kit/frames/match/choosers";
import { type MatchPage, makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import { readSecondName, type SecondName } from "../../game-kit/frames/match/named-seats";
import { makeNumberedSeats } from "../../game-kit/frames/match/numbered-seats";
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
import { makeAim } from "./aim";
import { type CorridorState, FLAG_KEYS, type Flag, type Move } from "./board";
import { CorridorEngineFactory } from "./engine";
import { SIDE } from "./layout";
import { paintBoard } from "./picture";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

interface Choice {
  mode: "bot" | "people";
  level: Level;
  flag: Flag;
}

type Position = StatePosition<CorridorState>;

const COINS = { easy: 6, medium: 12, hard: 20 }; // for a win against the bot
const LOSS_SHARE = 0.3;
const FLAG_TEXTS = {
  none: "flagNone",
  edge: "flagEdge",
  centre: "flagCentre",
  both: "flagBoth",
} as const;

const engine = CorridorEngineFactory();
const game = openPage(about, texts, { mood: "sudoku" });
const { t } = game;
const { num } = Tavrin;

const choices = makeChoices<Choice, SecondName>(
  game.ctx,
  {
    mode: { known: ["bot", "people"], usual: "bot" },
    level: LEVEL_OPTION,
    flag: { known: FLAG_KEYS, usual: "none" },
  },
  readSecondName,
);
const seats = makeNumberedSeats(t);
const moves = makeStatePlay(engine.clone, 80);
const aim = makeAim(engine, { state: () => page.match().S, play: act, redraw: () => page.draw() });
const view = makeBoardView(t, aim);
const status = makeStatusLine("cr");

const page: MatchPage<Position, Choice> = makeMatch<Position, Choice>(
  game,
  {
    ...moves.rules,
    choices,
    daily: { mode: "bot", level: "medium", flag: "none" },
    saving: {
      key: "g",
      write: (match) => ({ ...choices.of(match), S: match.S, moves: engine.stepsOf(match.S) }),
      read(saved) {
        const choice = choices.read(saved);
        const { S } = saved;
        if (!choice || !engine.valid(S) || S.winner !== -1 || S.flag !== choice.flag) return null;
        S.flags = engine.FLAGS[S.flag].slice();
        return engine.path(S, 0) && engine.path(S, 1) ? { ...choice, S } : null;
      },
    },
    create: ({ flag }) => ({ S: engine.newGame(flag) }),
    isOver: ({ S }) => S.winner !== -1,
    botDelay: () => byMotion(420, 200),
    moveBot({ S, level }, random) {
      const move = engine.think(S, level, random);
      if (move) act(move);
    },
    takeBack(match) {
      const isTaken = moves.takeBackAny(match);
      if (isTaken) aim.reset(true);
      return isTaken;
    },
    result,
  },
  {
    screen: makeMatchScreen("cr", view.root, ...view.rows, status.root),
    chooser: byDialog<Choice>(
      t,
      (choice) =>
        seats.summary(choice) +
        (choice.flag === "none"
          ? ""
          : ` · ${t("labelled", { label: t("flagT"), value: t(FLAG_TEXTS[choice.flag]) })}`),
      ({ mode }, pick) => [
        pick(
          "mode",
          [
            { value: "bot", label: t("vsBot") },
            { value: "people", label: t("twoPlayers") },
          ],
          t("modeT"),
        ),
        mode === "bot" && pick("level", levelOptions(), t("levelT")),
        caption(t("flagT")),
        pick(
          "flag",
          FLAG_KEYS.map((value) => ({ value, label: t(FLAG_TEXTS[value]) })),
          t("flagT"),
        ),
      ],
    ),
    daily: { title: t("dailyCr"), rival: t("vsMedium") },
    help: {
      rules: t("rules"),
      keys: [
        ["← ↑ → ↓", t("kCursor")],
        ["Space / Enter", t("kGo")],
        ["W", t("kWall")],
        ["R", t("kRotate")],
        ["Esc", t("kDrop")],
        ["U / Ctrl+Z", t("undoMove")],
      ],
    },
    tutorial: tutorialPages(t, [1, 2, 3], drawings),
    reset() {
      moves.reset();
      aim.reset();
    },
    cards: (match) =>
      match.S.left.map((walls, seat) => ({
        name: nameOf(match, seat),
        color: `var(--cr-p${seat})`,
        note: walls === 1 ? t("oneWall") : t("wallsN", { n: num(walls) }),
        ...page.turnMarks(seat),
      })),
    draw(match) {
      const message = aim.message();
      status.say(message ? t(message) : prompt(match), invitation(match));
      view.show(match.S, page.mayMove());
    },
    useKey: (event) => page.useKeys(event, aim.useKey),
    paint: ({ S }) => fittedBoard({ width: SIDE, height: SIDE }, (pen) => paintBoard(pen, S)),
  },
);

function nameOf(match: Choice, seat: number): string {
  return (
    (match.mode === "people" && seat === 1 && choices.prefs.p2name) || seats.nameOf(match, seat)
  );
}

function invitation({ flag }: Choice): string {
  return t("yourMove") + (flag === "none" ? "" : ` · ${t("flagGoal")}`);
}

function prompt(match: Match<Position, Choice>): string {
  if (match.done) return "";
  if (match.mode === "people") return t("turnOf", { n: nameOf(match, match.S.turn) });
  return page.isBotsTurn() ? t("thinking") : invitation(match);
}

/** Makes a move of the seat to move, or refuses it. */
function act(move: Move): void {
  const sound = move.t === "w" ? "place" : "tap";
  if (!moves.play(page.match(), (state) => engine.play(state, move), sound)) return;
  aim.reset();
  page.changed();
}

function result(match: Match<Position, Choice>): MatchResult {
  const { S, mode, level, flag } = match;
  const isDraw = S.winner === engine.DRAW;
  const { won, title } = seats.verdict(match, isDraw ? null : S.winner);
  const winner = nameOf(match, S.winner);
  return {
    won,
    title: won === null && !isDraw ? t("playerWon", { n: winner }) : title,
    lines: [
      {
        label: t("movesL"),
        value: Tavrin.pair(engine.stepsOf(S).slice(0, mode === "bot" ? 1 : 2)),
      },
      { label: t("wallsL"), value: Tavrin.pair(S.left.map((held) => engine.WALLS - held)) },
    ],
    pay: botPay(mode === "bot" ? COINS[level] : PEOPLE_COINS, won ?? !isDraw, LOSS_SHARE),
    awards: won ? ["cor-win", level === "hard" && "cor-hard", flag !== "none" && "cor-flag"] : [],
    daily: { label: title, win: won },
    shareLine: isDraw ? title : winner,
    pause: byMotion(600, 150),
  };
}

page.start();
