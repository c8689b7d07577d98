/*
 * Sets up the chess page and connects its parts. The engine, view, input, screen and opponent are
 * made once, while `play`, a match or a puzzle trainer, is replaced through `begin` whenever a
 * game or set starts. Each play gets the shared `table`, through which it can call back to render,
 * start something new or change preferences. `render` in turn asks the play for its panel and
 * scene and then has the input repaint the board.
 */
import { Tavrin } from "../../core/tavrin";
import type { SegmentOption } from "../../core/ui/controls";
import { isArrow } from "../../game-kit/input/arrows";
import { makeChoices } from "../../game-kit/page/choices";
import type { Help } from "../../game-kit/page/help";
import { readElapsed, startPage } from "../../game-kit/page/life";
import { askFirst, openPage, tellAlreadyDone } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { askChoice } from "../../game-kit/panels/choice-dialog";
import { captionedRow, levelOptions } from "../../game-kit/panels/choice-rows";
import { type Fields, fieldsOf } from "../../game-kit/rules/checks";
import { LEVELS, type Level } from "../../game-kit/rules/levels";
import { about } from "./about";
import { ChessEngineFactory } from "./engine";
import { readGame } from "./game";
import { makeInput } from "./input";
import { makeMatch } from "./match";
import { makeOpponent } from "./opponent";
import type { Play, Table } from "./play";
import { MODES, type Mode, PREFS, type Prefs, sideFor } from "./prefs";
import { dailySet, nextSet, type PuzzleList, readProgress, readSet } from "./puzzle-set";
import { CHESS_PUZZLES } from "./puzzles";
import { makeScreen } from "./screen";
import { creditKey } from "./set-view";
import { texts } from "./texts";
import { makeTrainer } from "./trainer";
import { drawings } from "./tutorial";
import { makeBoardView } from "./view";

const MODE_TEXT = { ai: "vsAi", two: "twoPlayers", puzzle: "puzzles" } as const;

const engine = ChessEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { ctx, t, clock } = page;

/** The list is a separate script, which may have failed to load. */
const list: PuzzleList = CHESS_PUZZLES ?? { easy: [], medium: [], hard: [] };
/**
 * One empty tier is enough to turn puzzles off, so code that runs with `hasPuzzles` can rely on
 * each tier having some.
 */
const hasPuzzles = LEVELS.every((tier) => list[tier].length > 0);
/**
 * Without puzzles this is null even on a daily's page, so the rest of the code treats it as an
 * ordinary one. `page.day` keeps the real day, and `greet` compares the two.
 */
const day = hasPuzzles ? page.day : null;

const choices = makeChoices<Prefs>(ctx, PREFS);
const prefs = choices.last;
/**
 * Only `begin` sets this. Callbacks read it when they run, and `makeInput` gets a function instead
 * of the value, so none of them holds on to a play that has been replaced.
 */
let play: Play;

const view = makeBoardView(engine, t("board"));
const input = makeInput(engine, view, () => play);
const screen = makeScreen(view.root);
const opponent = makeOpponent(engine);
const tutorial = tutorialPages(t, [1, 2, 3], drawings);
const table: Table = {
  ...page,
  engine,
  prefs,
  prefer: choices.keep,
  select: input.select,
  clearBoard: input.clear,
  render,
  newGame,
  newSet,
  askSetup,
};

function begin(next: Play): void {
  // The order matters. Matches share one opponent, so the old play must stop before a pending
  // reply reaches its `commit`. `play` must be replaced before `start`, because starting a match
  // renders and `render` reads `play`. The marks are cleared in between, as they belong to the old
  // position.
  play?.stop();
  play = next;
  input.clear();
  play.start();
}

function newGame(): void {
  if (prefs().mode === "puzzle" && hasPuzzles) {
    newSet(prefs().tier);
    return;
  }
  // A kept mode of "puzzle" gets here only when there are no puzzles, and it then becomes a game
  // against the bot.
  const mode = prefs().mode === "two" ? "two" : "ai";
  // The side is settled once and stored with the game, so a resumed match doesn't draw it again.
  const human = sideFor(prefs().human, Math.random);
  const line = engine.newLine();
  page.begin();
  const { level } = prefs();
  const paid = { coins: 0, points: 0 };
  begin(makeMatch(table, opponent, { mode, level, human, line, result: null, paid }));
}

function newSet(tier: Level): void {
  page.begin();
  begin(makeTrainer(table, list, nextSet(list, tier, readProgress(ctx.store.get("pzProgress")))));
}

function fresh(): void {
  if (day === null) {
    newGame();
    return;
  }
  page.begin();
  begin(makeTrainer(table, list, dailySet(list, day, Tavrin.daily(about.id, day).rng)));
}

function resume(saved: Fields): boolean {
  const pz = fieldsOf(saved.pz);
  const g = fieldsOf(saved.g);
  const set = pz && readSet(list, pz, day);
  // While `day` is set, a saved match is ignored and only a puzzle set can be resumed.
  const game = g && day === null && readGame(engine, g);
  clock.start(readElapsed(pz?.elapsed ?? g?.elapsed));
  if (set) begin(makeTrainer(table, list, set));
  else if (game) begin(makeMatch(table, opponent, game));
  // False means that neither a set nor a match could be read back, and in that case no play has
  // been started here.
  return Boolean(set || game);
}

function render(): void {
  const modes = MODES.filter((mode) => mode !== "puzzle" || hasPuzzles);
  const options = modes.map((value) => ({ value, label: t(MODE_TEXT[value]) }));
  // A daily's page has no picker, since its mode is fixed.
  const picker = day === null ? Tavrin.ui.segmented(options, play.mode, setMode) : null;
  screen.show(picker, play.panel(), play.scene());
  input.paint();
}

function setMode(mode: Mode): void {
  if (mode === play.mode) return;
  render(); // the picker shows the current mode until a new game has started
  const go = () => {
    choices.keep({ mode });
    newGame();
  };
  // The setup dialog keeps the new mode itself once the player starts, so closing it leaves the
  // preferences and the running game as they were. The other modes have no setup and only ask
  // before a game at stake is dropped.
  if (mode === "ai") askSetup();
  else askFirst(play.isAtStake(), t("newMatch"), go);
}

function askSetup(): void {
  const sides: SegmentOption<Prefs["human"]>[] = [
    { value: "w", label: t("white") },
    { value: "b", label: t("black") },
    { value: "r", label: t("randomSide") },
  ];
  askChoice({
    title: t("newMatch"),
    choice: { level: prefs().level, human: prefs().human },
    rows: (choice) => [
      ...captionedRow(t("difficulty"), choice, "level", levelOptions()),
      ...captionedRow(t("yourColor"), choice, "human", sides),
    ],
    atStake: play.isAtStake(),
    onStart(choice) {
      // The mode is written along with the choice because `setMode` can open this dialog from a
      // different mode.
      choices.keep({ mode: "ai", ...choice });
      newGame();
    },
  });
}

function useKey(event: KeyboardEvent): boolean {
  // After the end no key is used here, not even the undo key; the undo button still works.
  if (play.isOver()) return false;
  if (Tavrin.undoKey(event)) play.undo();
  else if (play.mode === "two" && Tavrin.keyIs(event, "f")) {
    choices.keep({ flip: !prefs().flip });
    render();
  } else return input.useKey(event);
  return true;
}

const help = (): Help => ({
  rules: [
    t("rules"),
    t("pzRules"),
    Tavrin.el("p", { class: "tv-dim tv-sm", text: t(creditKey(list)) }),
  ],
  keys: [
    ["← ↑ → ↓", t("move")],
    ["Space / Enter", t("pick")],
    ["Esc", t("cancelPick")],
    ["F", t("flipKey")],
    ["U / Ctrl+Z", t("undoMove")],
  ],
});

function greet(isResumed: boolean): void {
  if (page.day !== day) Tavrin.ui.toast({ icon: "info", title: t("pzMissing") });
  if (isResumed) return;
  if (page.day === null) ctx.tutorialIfNew(tutorial);
  else tellAlreadyDone(about.id, day);
}

// This comes last because the callbacks use constants declared above, such as `help`, which can't
// be read before their declarations have run.
startPage(page, {
  view: screen.root,
  tutorial,
  help,
  buttons: [
    { icon: "undo", label: t("undoMove"), onClick: () => play.undo() },
    { icon: "refresh", label: t("newGame"), onClick: () => play.askNew() },
  ],
  useKey,
  keyOptions: { repeats: isArrow, takesPress: ({ target }) => view.squareOf(target) >= 0 },
  // Before the first `begin` there is no play, and this gives undefined instead of throwing.
  snapshot: () => play?.snapshot(),
  // without the list, a daily's page plays and saves an ordinary game
  dayOf: ({ pz }) => (hasPuzzles ? fieldsOf(pz)?.daily : page.day),
  resume,
  fresh,
  greet,
});
