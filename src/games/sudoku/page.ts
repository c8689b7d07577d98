import { Tavrin } from "../../core/tavrin";
import {
  askFirst,
  dailyBadge,
  heading,
  middleRow,
  onKey,
  openPage,
  showRules,
  typedDigit,
} from "../../game-kit/page";
import { payHint } from "../../game-kit/paid-hint";
import { makeBarClock } from "../../game-kit/play-clock";
import { dailyPay, shareText, speedPay } from "../../game-kit/results";
import { about } from "./about";
import { makeBoard } from "./board";
import { cardPaint } from "./card";
import { SudokuEngineFactory } from "./engine";
import {
  fillHint,
  hasNotes,
  isSolved,
  type Mode,
  modeOf,
  newGame,
  openCells,
  readGame,
  remember,
  type SudokuGame,
  setDigit,
  takeBack,
  toggleNote,
} from "./game";
import { digitsOf } from "./grid";
import { makePad } from "./pad";
import { openSettings, type Prefs } from "./settings";
import { texts } from "./texts";
import { applyTheme, readTheme } from "./themes";
import { tutorialPages } from "./tutorial";

const HINT_COST = 10;
const PAR_SECONDS = 900;
const FAST_MS = 300_000;
const CENTRE = 40;
/** What a level pays for a solution within the par, in coins. */
const LEVELS: Record<string, number> = { easy: 6, medium: 12, hard: 20, expert: 30 };
const DAILY_LEVELS = ["medium", "hard", "expert"];

const engine = SudokuEngineFactory();
const { ctx, t, day } = openPage(about, texts, { mood: "sudoku" });
const { el, num, ui, feedback } = Tavrin;

const clock = makeBarClock(ctx);
const tutorial = tutorialPages(t);
const board = makeBoard(t, pick);
const pad = makePad(t, HINT_COST, { enter, undo, hint, settings: showSettings, notes: flipNotes });
const top = middleRow();
const view = el("div", { class: "tv-split sd-view" }, [
  el("div", { class: "tv-fit" }, board.root),
  el("div", { class: "tv-side" }, [top, pad.tools, pad.digits]),
]);

let prefs: Prefs = ctx.store.get("prefs") ?? { showErrors: true, difficulty: "medium" };
let game: SudokuGame;
/** The game of the other mode, which waits while this one is played. */
let parked: SudokuGame | null = null;
let selected = -1;
let notesMode = false;

const levelText = (level: string) => t(level as "easy"); // an unknown level shows as it is

function setPrefs(changes: Prefs): void {
  prefs = { ...prefs, ...changes };
  ctx.store.set("prefs", prefs);
}

// ---- showing

/** Puts a game on the board, a new one or one that goes on. */
function show(next: SudokuGame): void {
  ctx.begin();
  game = next;
  selected = -1;
  clock.start(game.elapsed);
  render();
}

function render(): void {
  drawTop();
  paint();
}

function drawTop(): void {
  top.textContent = "";
  const badge = (text: string, look = "") => el("span", { class: `tv-badge ${look}`, text });
  if (game.daily !== null) {
    const level = badge(levelText(game.difficulty));
    top.append(dailyBadge(t("dailySudoku"), game.daily), level);
    return;
  }
  const levels = Object.keys(LEVELS).map((value) => ({ value, label: levelText(value) }));
  const given = game.puzzle.filter((digit) => digit).length;
  top.append(
    ui.segmented(levels, game.difficulty, askLevel, t("difficulty")),
    modeOf(game) === "killer"
      ? badge(t("kKiller"), "tv-badge--accent")
      : badge(`${num(given)} ${t("clues")}`),
  );
}

function paint(): void {
  const clashes = {
    ...engine.conflicts(game.grid),
    ...engine.killerConflicts(game.grid, game.cages ?? []),
  };
  board.paint(game, {
    selected,
    shadesPeers: prefs.highlight !== "digit",
    clashes: prefs.showErrors ? clashes : {},
    notesOf,
  });
  pad.paint(game, notesMode);
  ctx.setStat("mistakes", game.mistakes);
}

/** The player's own notes, or every digit that can still stand in the cell. */
function notesOf(cell: number): number[] {
  if (!prefs.autoNotes) return game.notes[cell];
  const cages = (game.cages ?? []).filter(({ cells }) => cells.includes(cell));
  const possible = cages.reduce(
    (digits, cage) => digits & engine.cageMask(game.grid, cage),
    engine.candidates(game.grid, cell),
  );
  return digitsOf(possible);
}

// ---- starting games

function startNew(difficulty: string, mode: Mode): void {
  show(newGame(engine, Math.random, difficulty, mode, null));
  ctx.save();
}

const preferredMode = (): Mode => (day === null && prefs.mode === "killer" ? "killer" : "classic");

function preferredLevel(mode: Mode): string {
  const stored = mode === "killer" ? prefs.killerDifficulty : prefs.difficulty;
  return Object.keys(LEVELS).find((level) => level === stored) ?? "medium";
}

function startFresh(): void {
  const mode = preferredMode();
  startNew(preferredLevel(mode), mode);
  ctx.tutorialIfNew(tutorial);
}

/** The day's puzzle: its level and its digits hang on the day alone. */
function startDaily(date: string): void {
  const { seed, rng } = Tavrin.daily(about.id, date);
  show(newGame(engine, rng, DAILY_LEVELS[seed % 3], "classic", date));
  ctx.save();
}

const again = () => startNew(game.difficulty, modeOf(game));

const askNew = () => askFirst(!game.done, t("newPuzzle"), again);

function askLevel(level: string): void {
  if (level === game.difficulty) return;
  const mode = modeOf(game);
  const isBegun = !game.done && (game.undo.length > 0 || clock.played() > 5000);
  const change = () => {
    setPrefs(mode === "killer" ? { killerDifficulty: level } : { difficulty: level });
    startNew(level, mode);
  };
  askFirst(isBegun, t("newPuzzle"), change);
  drawTop(); // the picker shows the level in play until the answer
}

/** Changes to the game of the other mode, which stands as it was left. */
function setMode(mode: Mode): void {
  if (day !== null || mode === modeOf(game)) return;
  setPrefs({ mode });
  game.elapsed = clock.played();
  const waiting = parked;
  parked = game.done ? null : game;
  if (waiting) {
    show(waiting);
    changed();
  } else startNew(preferredLevel(mode), mode);
}

// ---- playing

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

/** Writes a digit or a note into the selected cell; 0 erases. */
function enter(digit: number): void {
  const cell = selected;
  if (game.done || cell < 0 || game.puzzle[cell]) {
    feedback("bad");
    if (!game.done && cell >= 0) board.shake(cell);
    return;
  }
  remember(game);
  if (digit && notesMode) {
    toggleNote(game, cell, digit);
    Tavrin.audio.sfx("tap");
    changed();
    return;
  }
  setDigit(game, cell, digit);
  const isRight = digit === game.solution[cell];
  feedback(digit === 0 ? "tap" : isRight ? "place" : "bad");
  changed();
  if (isRight) board.ripple(game, cell);
  else if (digit) board.shake(cell);
}

/** Shows and saves the board, or ends the game when it is solved. */
function changed(): void {
  paint();
  if (isSolved(game)) finish();
  else ctx.save();
}

function undo(): void {
  if (game.done || !takeBack(game)) {
    feedback("bad");
    return;
  }
  feedback("tap");
  changed();
}

function hint(): void {
  if (game.done) return;
  const open = openCells(game);
  if (!open.length) {
    ui.toast({ icon: "info", title: t("noMoreEmpty") });
    return;
  }
  if (!payHint(HINT_COST)) return;
  remember(game);
  selected = open[Math.floor(Math.random() * open.length)];
  fillHint(game, selected);
  feedback("coin");
  ui.toast({ icon: "bulb", title: t("hintUsed") });
  changed();
}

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

/** Pays and records the puzzle in the moment of its last digit. */
function finish(): void {
  const solved = game;
  const elapsed = clock.stop();
  const { difficulty, mistakes, hints, daily } = game;
  const isKiller = modeOf(game) === "killer";
  game.done = true;
  game.elapsed = elapsed;
  if (isKiller) ctx.store.remove("killer");

  const time = Tavrin.time(elapsed);
  const bestKey = `${isKiller ? "killer-time" : "time"}-${difficulty}`;
  const isBest = Tavrin.stats.best(about.id, bestKey, elapsed, true);
  const { unlock } = Tavrin.achievements;
  unlock("sd-win");
  if (isKiller) unlock("sd-killer");
  if (difficulty === "expert") unlock("sd-expert");
  if (hints + mistakes === 0) unlock("sd-clean");
  if (!isKiller && difficulty === "medium" && elapsed < FAST_MS) unlock("sd-fast");

  let pay = speedPay(LEVELS[difficulty] ?? LEVELS.medium, elapsed, PAR_SECONDS, 1.6);
  if (daily !== null) {
    const record = { label: time, ms: elapsed, difficulty };
    pay = dailyPay(pay, Tavrin.stats.daily(about.id, daily, record));
  }
  const name = [about.name.fa, isKiller && t("kKiller"), levelText(difficulty)];
  ctx.finish({
    won: true,
    title: t("won"),
    timeMs: elapsed,
    ...pay,
    note: isBest ? `${t("best")}!` : null,
    lines: [
      { label: t("time"), value: time },
      { label: t("mistakes"), value: num(mistakes) },
      { label: t("hints"), value: num(hints) },
      { label: t("difficulty"), value: levelText(difficulty) },
      ...(isKiller ? [{ label: t("kMode"), value: t("kKiller") }] : []),
    ],
    shareText: shareText(
      name.filter(Boolean).join(" "),
      daily,
      `زمان ${time} · خطا ${num(mistakes)} · راهنمایی ${num(hints)}`,
    ),
    paint: cardPaint(solved),
    onAgain: daily === null ? again : null,
  });
}

// ---- keys and sheets

function useKey(event: KeyboardEvent): boolean {
  if (game.done) return false;
  const digit = typedDigit(event.key);
  if (digit !== null) enter(digit);
  else if (event.key === "Backspace" || event.key === "Delete") enter(0);
  else if (Tavrin.undoKey(event)) undo();
  else if (Tavrin.keyIs(event, "n")) flipNotes();
  else if (Tavrin.keyIs(event, "h")) hint();
  else return moveSelection(event.key);
  return true;
}

/** Up and down stop at the edges; along the line the selection runs on into the next row. */
function moveSelection(key: string): boolean {
  const onward = Tavrin.isRtl() ? -1 : 1;
  const steps: Record<string, number> = {
    ArrowUp: -9,
    ArrowDown: 9,
    ArrowRight: onward,
    ArrowLeft: -onward,
  };
  if (!(key in steps)) return false;
  const cell = selected < 0 ? CENTRE : selected + steps[key];
  if (cell >= 0 && cell <= 80) {
    selected = cell;
    paint();
    board.moveFocus(cell);
  }
  return true;
}

function showSettings(): void {
  openSettings(t, {
    mode: day === null ? modeOf(game) : null,
    setMode,
    prefs,
    theme: readTheme(prefs.boardTheme),
    change(changes) {
      setPrefs(changes);
      applyTheme(view, readTheme(prefs.boardTheme));
      paint();
    },
    hasNotes: hasNotes(game),
    clearNotes,
  });
}

function showHelp(): void {
  showRules(
    [t("tutText1"), heading(t("kTitle")), t("kRule")],
    [
      ["۱ تا ۹ / 1-9", t("play")],
      ["← ↑ → ↓", t("move")],
      ["N", t("notes")],
      ["U / Ctrl+Z", t("undo")],
      ["H", t("hint")],
      ["Backspace", t("erase")],
    ],
    () => ctx.showTutorial(tutorial),
  );
}

// ---- saving and starting up

/** What the page's slot keeps: the classic game. A killer game has a record of its own. */
function snapshot() {
  game.elapsed = clock.played();
  const games = [game, parked].filter((kept) => kept && !kept.done);
  const classic = games.find((kept) => kept && modeOf(kept) === "classic");
  const killer = games.find((kept) => kept && modeOf(kept) === "killer");
  if (day === null) {
    if (killer) ctx.store.set("killer", { s: killer, at: Date.now() });
    else ctx.store.remove("killer");
  }
  return classic ? { s: classic, prefs } : { inProgress: false };
}

/** The killer game that waits; a daily page leaves it alone. */
function readKiller(): SudokuGame | null {
  if (day !== null) return null;
  const killer = readGame(ctx.store.get<{ s?: unknown } | null>("killer")?.s);
  return killer && modeOf(killer) === "killer" ? killer : null;
}

/** The day is played: the player leaves, or goes on with an ordinary puzzle. */
function tellDone(date: string): void {
  const label = Tavrin.stats.dailyOf(date)[about.id]?.label ?? "";
  ui.modal({
    title: t("dailyDone"),
    body: t("solvedIn", { t: label }),
    dismissable: false,
    actions: [
      { label: t("menu"), onClick: Tavrin.back },
      { label: t("newGame"), kind: "primary", onClick: startFresh },
    ],
  });
}

function buildPage(): void {
  ctx.stat("mistakes", t("mistakes"));
  ctx.button({ icon: "help", label: t("help"), onClick: showHelp });
  ctx.button({ icon: "refresh", label: t("newPuzzle"), onClick: askNew });
  top.classList.add("tv-above");
  ctx.main.appendChild(view);
  ctx.mount();
  onKey(useKey);
}

function start(): void {
  buildPage();
  const saved = ctx.loadSave();
  if (!ctx.store.has("prefs") && saved?.prefs) prefs = saved.prefs;
  applyTheme(view, readTheme(prefs.boardTheme));

  const stored = { classic: readGame(saved?.s), killer: readKiller() };
  const mode = preferredMode();
  const isOfThisPage = stored.classic?.daily === day && modeOf(stored.classic) === "classic";
  const classic = isOfThisPage ? stored.classic : null;
  const [resumed, other] = mode === "killer" ? [stored.killer, classic] : [classic, stored.killer];

  parked = other;
  ctx.autosave(snapshot);
  if (resumed) show(resumed);
  else if (day === null) startFresh();
  else startDaily(day);

  if (isSolved(game)) finish();
  else if (!resumed && day !== null) {
    if (Tavrin.stats.dailyDone(about.id, day)) tellDone(day);
    else ctx.tutorialIfNew(tutorial);
  }
}

start();
