/*
 * Runs the Sudoku page: it builds the board, pad and top row, and keeps the current game, the
 * parked game of the other mode, the selected cell and the notes switch. Taps and keys end in the
 * same few actions. Each action that changes the board calls `remember` first, then alters the
 * game, then calls `changed`, which saves or finishes and repaints. `start` runs last, loads the
 * saved games and passes one of them, or none, to `begin`.
 */
import { Tavrin } from "../../core/tavrin";
import { isArrow } from "../../game-kit/input/arrows";
import { typedDigit } from "../../game-kit/input/keys";
import { makeChoices } from "../../game-kit/page/choices";
import { mountPage, tutorialIfAsked } from "../../game-kit/page/life";
import { askFirst, openPage } from "../../game-kit/page/page";
import { payHint } from "../../game-kit/page/paid-hint";
import { slowStart } from "../../game-kit/page/slow-start";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { boardWithSide } from "../../game-kit/panels/side";
import { makeTopRow } from "../../game-kit/panels/top-row";
import { showTime } from "../../game-kit/time/play-clock";
import { about } from "./about";
import { arrowTarget } from "./arrows";
import { makeBoard } from "./board";
import { showDone } from "./done-sheet";
import { SudokuEngineFactory } from "./engine";
import {
  fillHint,
  hasNotes,
  holds,
  isSolved,
  type Mode,
  modeOf,
  newGame,
  openCells,
  possibleDigits,
  remember,
  type SudokuGame,
  setDigit,
  takeBack,
  toggleNote,
} from "./game";
import { help } from "./help";
import { makePad } from "./pad";
import { solvedResult } from "./result";
import { makeSaves } from "./saved";
import { LEVELS, PREFS, type Prefs, showSettings } from "./settings";
import { texts } from "./texts";
import { applyTheme } from "./themes";
import { drawings } from "./tutorial";

/**
 * Used both for the price on the pad and for the payment, so the two can't differ.
 */
const HINT_COST = 10;
/**
 * The day's seed picks an entry by its remainder, so changing the order or length changes the
 * level of every day.
 */
const DAILY_LEVELS = ["medium", "hard", "expert"];

const engine = SudokuEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { ctx, t, day, clock } = page;
const { el, num, ui, feedback } = Tavrin;

showTime(ctx, clock);
const tutorial = tutorialPages(t, [1, 2, 3], drawings);
/**
 * The handlers passed here and to the pad are function declarations, which exist before their
 * place in the code is reached.
 */
const board = makeBoard(t, pick);
const pad = makePad(t, HINT_COST, { enter, undo, hint, settings: openSettings, notes: flipNotes });
const top = makeTopRow({
  choices: LEVELS.map((value) => ({ value, label: levelText(value) })),
  label: t("difficulty"),
  daily: t("dailySudoku"),
  onChoose: askLevel,
});
const view = boardWithSide(board.root, [top.root, pad.tools, pad.digits], "sd-view");

const choices = makeChoices<Prefs>(ctx, PREFS);
const prefs = choices.last;
const saves = makeSaves(ctx, day);
/**
 * Unassigned until the first `show`, so nothing may paint or save before that.
 */
let game: SudokuGame;
/** The unfinished game of the other mode. */
let parked: SudokuGame | null = null;
/**
 * -1 means that no cell is selected.
 */
let selected = -1;
let notesMode = false;

/** Puts a new or resumed game on the board. */
function show(next: SudokuGame): void {
  ctx.begin();
  game = next;
  selected = -1;
  // Continues from the time already played. While the clock runs, `elapsed` is only brought up to
  // date at a save, a switch of mode or the finish.
  clock.start(game.elapsed);
  showTop();
  paint();
}

function levelText(level: string): string {
  return t(level as "easy"); // an unknown level is shown as it is
}

function showTop(): void {
  const badge = (text: string, look = "") => el("span", { class: `tv-badge ${look}`, text });
  const given = game.puzzle.filter((digit) => digit).length;
  const more =
    game.daily !== null
      ? badge(levelText(game.difficulty))
      : modeOf(game) === "killer"
        ? badge(t("kKiller"), "tv-badge--accent")
        : badge(`${num(given)} ${t("clues")}`);
  top.show(game.daily, game.difficulty, more);
}

function paint(): void {
  // Both results are keyed by cell, so merging them marks a cell once even if it breaks both kinds
  // of rule. A classic game has no cages and adds nothing.
  const clashes = {
    ...engine.conflicts(game.grid),
    ...engine.killerConflicts(game.grid, game.cages ?? []),
  };
  board.paint(game, {
    selected,
    shadesPeers: prefs().highlight !== "digit",
    clashes: prefs().showErrors ? clashes : {},
    notesOf,
  });
  pad.paint(game, notesMode);
  ctx.setStat("mistakes", game.mistakes);
}

/**
 * Automatic notes are worked out at each paint and never stored, so the player's own marks return
 * when the setting is turned off.
 */
const notesOf = (cell: number): number[] =>
  prefs().autoNotes ? possibleDigits(engine, game, cell) : game.notes[cell];

function startNew(difficulty: string, mode: Mode): void {
  show(newGame(engine, Math.random, difficulty, mode, null));
  ctx.save();
}

/**
 * The page of a daily always uses classic, whatever the player prefers elsewhere.
 */
const preferredMode = (): Mode =>
  day === null && prefs().mode === "killer" ? "killer" : "classic";

const preferredLevel = (mode: Mode): string =>
  mode === "killer" ? prefs().killerDifficulty : prefs().difficulty;

function startFresh(): void {
  const mode = preferredMode();
  startNew(preferredLevel(mode), mode);
  ctx.tutorialIfNew(tutorial);
}

/** Starts the day's puzzle. Its level and digits depend only on the day. */
function startDaily(date: string): void {
  // The remainder chooses the level: a seed of 7 gives 7 % 3 = 1, which is hard. The digits come
  // from the day's `rng` instead of Math.random, so everyone gets the same puzzle.
  const { seed, rng } = Tavrin.daily(about.id, date);
  show(newGame(engine, rng, DAILY_LEVELS[seed % 3], "classic", date));
  ctx.save();
}

/**
 * Goes through `startNew`, so after a daily this is an ordinary puzzle of the same level.
 */
const again = () => startNew(game.difficulty, modeOf(game));

const askNew = () => askFirst(!game.done, t("newPuzzle"), again);

function askLevel(level: string): void {
  if (level === game.difficulty) return;
  const mode = modeOf(game);
  // A game counts as begun after a change that can be undone or more than five seconds of play.
  const isBegun = !game.done && (game.undo.length > 0 || clock.played() > 5000);
  const change = () => {
    choices.keep(mode === "killer" ? { killerDifficulty: level } : { difficulty: level });
    startNew(level, mode);
  };
  askFirst(isBegun, t("newPuzzle"), change);
}

/** Switches to the other mode, and resumes its game if there is one. */
function setMode(mode: Mode): void {
  if (day !== null || mode === modeOf(game)) return;
  choices.keep({ mode });
  // Must come before `show`, which restarts the clock with the other game's time.
  game.elapsed = clock.played();
  // Read before `parked` is overwritten, or the waiting game would be lost. A finished game isn't
  // parked, so coming back to its mode starts a new one.
  const waiting = parked;
  parked = game.done ? null : game;
  if (waiting) {
    show(waiting);
    // Saves the swapped pair; `startNew` does its own saving in the other branch.
    changed();
  } else startNew(preferredLevel(mode), mode);
}

function pick(cell: number): void {
  if (game.done) return;
  selected = cell;
  Tavrin.audio.sfx("select");
  paint();
}

function flipNotes(): void {
  notesMode = !notesMode;
  feedback("select");
  paint();
}

/** Enters a digit or a note in the selected cell; 0 erases. */
function enter(digit: number): void {
  const cell = selected;
  // A given has a nonzero digit in `puzzle` and can't be changed.
  if (game.done || cell < 0 || game.puzzle[cell]) {
    feedback("bad");
    if (!game.done && cell >= 0) board.shake(cell);
    return;
  }
  const isNote = digit > 0 && notesMode;
  // Entering the same digit again would add a useless undo step and count a wrong one as a second
  // mistake. A cell with notes doesn't match, so erasing still clears them.
  if (!isNote && holds(game, cell, digit)) return;
  remember(game);
  if (isNote) {
    toggleNote(game, cell, digit);
    Tavrin.audio.sfx("tap");
    changed();
    return;
  }
  setDigit(game, cell, digit);
  const isRight = digit === game.solution[cell];
  feedback(digit === 0 ? "tap" : isRight ? "place" : "bad");
  // `ripple` starts the animation and returns the time that the result sheet should wait for it.
  changed(isRight ? board.ripple(game, cell) : 0);
  if (digit && !isRight) board.shake(cell);
}

/** Shows and saves the board. If it is solved, the result waits `wave` ms for the last animation. */
function changed(wave = 0): void {
  // `finish` saves by itself. It also clears the selection, which is why painting comes last.
  if (isSolved(game)) finish(wave);
  else ctx.save();
  paint();
}

function undo(): void {
  // The order matters: `takeBack` already changes the game, so it must not run once the game is
  // done.
  if (game.done || !takeBack(game)) {
    feedback("bad");
    return;
  }
  feedback("tap");
  changed();
}

function hint(): void {
  if (game.done) return;
  // Wrong cells count as open, so a hint may replace a wrong digit as well as fill a gap.
  const open = openCells(game);
  if (!open.length) {
    ui.toast({ icon: "info", title: t("noMoreEmpty") });
    return;
  }
  // Paying comes before `remember`, so a hint that isn't paid for leaves neither a change nor an
  // undo step.
  if (!payHint(HINT_COST)) return;
  remember(game);
  selected = open[Math.floor(Math.random() * open.length)];
  fillHint(game, selected);
  feedback("coin");
  ui.toast({ icon: "bulb", title: t("hintUsed") });
  changed();
}

/**
 * Returns whether there was anything to clear. It empties only the player's own marks, and can be
 * undone.
 */
function clearNotes(): boolean {
  if (game.done || !hasNotes(game)) {
    feedback("bad");
    return false;
  }
  remember(game);
  game.notes = game.notes.map(() => []);
  feedback("tap");
  changed();
  return true;
}

/** Pays and records the puzzle at once. Only the result sheet waits for the animation. */
function finish(wave = 0): void {
  // Set first, because the input handlers check it to refuse further moves.
  game.done = true;
  game.elapsed = clock.stop();
  selected = -1;
  // Not awaited, so the save below doesn't wait for the result sheet. A wave of 0 becomes
  // undefined, which leaves the delay to `page.finish`.
  void page.finish(
    { ...solvedResult(t, game), day: game.daily, onAgain: again },
    wave || undefined,
  );
  ctx.save(); // the other mode's game: a win has cleared the page's slot, which may hold it
}

/**
 * Returns whether the key was used. Arrows are tried first, then digits, then the letter commands.
 */
function useKey(event: KeyboardEvent): boolean {
  if (game.done) return false;
  if (moveSelection(event.key)) return true;
  const digit = typedDigit(event);
  if (digit !== null) enter(digit);
  else if (event.key === "Backspace" || event.key === "Delete") enter(0);
  else if (Tavrin.undoKey(event)) undo();
  else if (Tavrin.keyIs(event, "n")) flipNotes();
  else if (Tavrin.keyIs(event, "h")) hint();
  else return false;
  return true;
}

function moveSelection(key: string): boolean {
  // Null means that the key doesn't move the selection. The reading direction is passed along
  // because left and right depend on it.
  const cell = arrowTarget(key, selected, Tavrin.isRtl());
  if (cell === null) return false;
  selected = cell;
  paint();
  board.moveFocus(cell);
  return true;
}

function openSettings(): void {
  showSettings(t, {
    mode: day === null ? modeOf(game) : null,
    setMode,
    prefs: prefs(),
    // Changes show at once: the theme is applied to the view, and painting picks up highlights,
    // errors and automatic notes.
    change(changes) {
      choices.keep(changes);
      applyTheme(view, prefs().boardTheme);
      paint();
    },
    hasNotes: hasNotes(game),
    clearNotes,
  });
}

function start(): void {
  ctx.stat("mistakes", t("mistakes"));
  mountPage(page, {
    view,
    tutorial,
    help: () => help(t),
    buttons: [{ icon: "refresh", label: t("newPuzzle"), onClick: askNew }],
    useKey,
    keyOptions: { repeats: isArrow },
  });
  applyTheme(view, prefs().boardTheme);

  const saved = saves.load();
  const mode = preferredMode();
  // Each mode has its own saved game. The one in the preferred mode is resumed and the other is
  // parked, so that `setMode` can bring it back.
  const resumed = saved[mode];
  parked = saved[mode === "killer" ? "classic" : "killer"];
  // Only a new game has to be generated, so only that path goes through `slowStart`.
  if (resumed) begin(resumed);
  else slowStart(() => begin(null));
}

/** Resumes the saved game, or starts a new one. */
function begin(resumed: SudokuGame | null): void {
  // Registered before any game is shown, since starting a new one saves immediately. The callback
  // reads the variables when it runs, so it stores whichever games are current then.
  ctx.autosave(() => {
    game.elapsed = clock.played();
    return saves.keep([game, parked]);
  });
  if (resumed) show(resumed);
  else if (day === null) startFresh();
  else startDaily(day);

  // A board that was saved complete but not marked as done is finished now. A new ordinary game
  // needs nothing more here, as `startFresh` has already offered the tutorial.
  if (isSolved(game)) finish();
  else if (resumed) tutorialIfAsked(page, tutorial);
  else if (day !== null) {
    // The day's puzzle is on the board behind this sheet, and `startFresh` replaces it if the
    // player wants an ordinary one.
    if (Tavrin.stats.dailyDone(about.id, day)) showDone(t, day, startFresh);
    else ctx.tutorialIfNew(tutorial);
  }
}

// Has to stay at the end: the first paint uses constants such as `notesOf`, which have no value
// until their lines have run.
start();
