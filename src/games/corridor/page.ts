/*
 * Runs the game's page by joining the engine, the aiming controls, the board view and the shared
 * match frame. Moves from the aim and from the bot both go through act, which lets the engine
 * accept or refuse them and then tells the match. The match holds the current game, whose S is the
 * engine state, and its draw callback passes that state to the status line and the view. Saved
 * games are checked and partly rebuilt before they are resumed.
 */
import { Tavrin } from "../../core/tavrin";
import { byDialog } from "../../game-kit/frames/match/choosers";
import { makeMatch } from "../../game-kit/frames/match/match";
import {
  type Match,
  type MatchResult,
  PEOPLE_COINS,
} from "../../game-kit/frames/match/match-parts";
import { makeSecondName } from "../../game-kit/frames/match/named-seating";
import { makeNumberedSeating } from "../../game-kit/frames/match/numbered-seating";
import { makeStatePlay, type StatePosition } from "../../game-kit/frames/match/state-play";
import { LEVEL_OPTION, makeChoices } from "../../game-kit/page/choices";
import { openPage } from "../../game-kit/page/page";
import { botPay, HIGHER_COINS } from "../../game-kit/page/results";
import { fittedBoard } from "../../game-kit/page/share-board";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { captioned } from "../../game-kit/panels/choice-dialog";
import { levelOptions } from "../../game-kit/panels/choice-rows";
import { facts } from "../../game-kit/panels/facts";
import { makeMatchScreen } from "../../game-kit/panels/match-screen";
import type { Sitter } from "../../game-kit/panels/seats";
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

const LOSS_SHARE = 0.3;
const FLAG_TEXTS = {
  none: "flagNone",
  edge: "flagEdge",
  centre: "flagCentre",
  both: "flagBoth",
} as const;

const engine = CorridorEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { t } = page;
const { num } = Tavrin;

const choices = makeChoices<Choice>(page.ctx, {
  mode: { allowed: ["bot", "people"], fallback: "bot" },
  level: LEVEL_OPTION,
  flag: { allowed: FLAG_KEYS, fallback: "none" },
});
const seating = makeNumberedSeating(t);
const secondName = makeSecondName(page.ctx, t);
/**
 * The engine changes pos, walls and left in place, so a position kept for later has to be a clone
 * with its own arrays.
 */
const moves = makeStatePlay(engine.clone, 80);
const aim = makeAim(engine, {
  // These are functions rather than values because match is declared further down: reading it here
  // at once would throw. The act function is hoisted, so it can be passed directly.
  state: () => match.current().S,
  play: act,
  redraw: () => match.draw(),
});
const view = makeBoardView(t, aim);
const status = makeStatusLine("cr");

const match = makeMatch<Position, Choice>(page, {
  ...seating.rules,
  sitter,
  ...moves.rules,
  choices,
  daily: { mode: "bot", level: "medium", flag: "none" },
  saving: {
    key: "g",
    // The moves entry is derived from S for the saved record; a resumed game is built from the
    // choice and S alone.
    write: (game) => ({ ...choices.of(game), S: game.S, moves: engine.stepsOf(game.S) }),
    read(saved) {
      const choice = choices.read(saved);
      const { S } = saved;
      // The engine's valid looks at neither winner nor flags, so finished games are turned away
      // here, as are states whose flag differs from the saved choice.
      if (!choice || !engine.valid(S) || S.winner !== -1 || S.flag !== choice.flag) return null;
      // Rebuilt from the flag's name, because the stored list is unchecked. This must come before
      // the path searches, which read flags to find the goal and the cells that pawns can't enter.
      S.flags = engine.FLAGS[S.flag].slice();
      // Walls can pass the clash test one by one and still shut a pawn in together, so both seats
      // need a path to their goal.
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
  takeBack(game) {
    const isTaken = moves.takeBackAny(game);
    // An aim in progress belongs to the position just undone, so it is dropped, but it survives
    // when there was nothing to take back.
    if (isTaken) aim.reset(true);
    return isTaken;
  },
  result,
});

/**
 * Stands after the spread of seating.rules in the match's options, so it replaces the sitter there
 * and falls back on it for all but a named second person.
 */
function sitter(choice: Choice, seat: number): Sitter {
  const name = choice.mode === "people" && seat === 1 && secondName.get();
  return name ? { is: "person", name } : seating.rules.sitter(choice, seat);
}

function invitation({ flag }: Choice): string {
  return facts(t("yourMove"), flag !== "none" && t("flagGoal"));
}

/**
 * Empty once the game is over. With two people it names the seat to move; against the bot it tells
 * whose turn it is by either the thinking text or the invitation.
 */
function prompt(game: Match<Position, Choice>): string {
  if (game.done) return "";
  if (game.mode === "people") return t("turnOf", { n: match.seats.name(game.S.turn) });
  return match.isBotsTurn() ? t("thinking") : invitation(game);
}

/** Plays a move for the seat to move, or refuses it. */
function act(move: Move): void {
  const sound = move.t === "w" ? "place" : "tap";
  // A refused move ends here, leaving the aim as it was and the match untold.
  if (!moves.play(match.current(), (state) => engine.play(state, move), sound)) return;
  aim.reset();
  match.changed();
}

/**
 * A draw goes to verdict as null instead of the engine's 2, which is no seat. If the verdict
 * leaves won null or undefined, the pay counts any game but a draw as won. Walls are shown as
 * used, not as left: stocks of 7 and 10 become 3 and 0. Against the bot, the move count covers
 * seat 0 alone.
 */
function result(game: Match<Position, Choice>): MatchResult {
  const { S, mode, level, flag } = game;
  const isDraw = S.winner === engine.DRAW;
  const { won, title } = match.seats.verdict(isDraw ? null : S.winner);
  return {
    won,
    title,
    lines: [
      {
        label: t("movesL"),
        value: Tavrin.pair(engine.stepsOf(S).slice(0, mode === "bot" ? 1 : 2)),
      },
      { label: t("wallsL"), value: Tavrin.pair(S.left.map((held) => engine.WALLS - held)) },
    ],
    pay: botPay(mode === "bot" ? HIGHER_COINS[level] : PEOPLE_COINS, won ?? !isDraw, LOSS_SHARE),
    awards: won ? ["cor-win", level === "hard" && "cor-hard", flag !== "none" && "cor-flag"] : [],
    daily: { label: title, win: won },
    shareLine: isDraw ? title : match.seats.cardName(S.winner),
    pause: byMotion(600, 150),
  };
}

// Comes last because the callbacks below read aim, status and view, which have to be initialised
// before the first draw.
match.start({
  screen: makeMatchScreen("cr", view.root, ...view.rows, status.root),
  chooser: byDialog<Choice>(
    t,
    (choice) =>
      facts(
        seating.summary(choice),
        choice.flag !== "none" &&
          t("labelled", { label: t("flagT"), value: t(FLAG_TEXTS[choice.flag]) }),
      ),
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
      captioned(
        t("flagT"),
        pick(
          "flag",
          FLAG_KEYS.map((value) => ({ value, label: t(FLAG_TEXTS[value]) })),
          t("flagT"),
        ),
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
    aim.reset();
  },
  cards: (game) =>
    game.S.left.map((walls, seat) => ({
      name: match.seats.cardName(seat),
      color: `var(--cr-p${seat})`,
      note: walls === 1 ? t("oneWall") : t("wallsN", { n: num(walls) }),
      ...match.turnMarks(seat),
    })),
  draw(game) {
    // A message from the aim takes the place of the usual prompt for as long as there is one.
    const message = aim.message();
    status.say(message ? t(message) : prompt(game), invitation(game));
    // Against the bot the wall count stays that of seat 0, the person; between two people it
    // follows the turn.
    view.show(game.S, game.mode === "bot" ? 0 : game.S.turn, match.mayMove());
  },
  useKey: (event) => match.useKeys(event, aim.useKey),
  // No marks are passed, so the shared picture has no targets, preview, cursor or turn ring.
  paint: ({ S }) => fittedBoard({ width: SIDE, height: SIDE }, (pen) => paintBoard(pen, S)),
});
