/*
 * Runs the Minesweeper page: it builds the board, the tools and the rows around them, and turns
 * taps, keys and buttons into changes of one shared `game`. A new board starts empty, and its
 * mines are laid only at the first opening, which also starts the clock. After each opening, the
 * game is either won or saved. Both ways of ending it stop the clock first, because the results
 * read the time from the game. `game` and `nb` are set together when a board is shown, and nothing
 * may use them earlier.
 */
import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import { copyOfPrefs, makeChoices } from "../../game-kit/page/choices";
import { greet, startPage } from "../../game-kit/page/life";
import { askFirst, openPage } from "../../game-kit/page/page";
import { payHint } from "../../game-kit/page/paid-hint";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { showTime } from "../../game-kit/time/play-clock";
import { about } from "./about";
import { makeBoard } from "./board";
import { askCustomSize } from "./custom-size";
import { blowUp, popOpen, sweep } from "./effects";
import { MinesEngineFactory } from "./engine";
import type { Neighbors } from "./field";
import { makeFrame } from "./frame";
import {
  isCleared,
  layField,
  type MinesGame,
  newGame,
  openAround,
  openFrom,
  SIZES,
  toggleFlag,
} from "./game";
import { makeHeldKey } from "./held-key";
import { help } from "./help";
import { lossResult, winResult } from "./result";
import { PREFS, type Prefs, readGame, storedGame } from "./saved";
import { makeSizeRow } from "./size-row";
import { texts } from "./texts";
import { makeTools } from "./tools";
import { drawings } from "./tutorial";

/**
 * The tool button shows this price and `payHint` charges it, so both must use the same constant.
 */
const HINT_COST = 15;

const engine = MinesEngineFactory();
const page = openPage(about, texts, { mood: "minesweeper" });
const { ctx, t, day, clock } = page;
const { el, feedback, ui } = Tavrin;
const { sfx } = Tavrin.audio;

ctx.stat("mines", t("minesLeft"));
showTime(ctx, clock);
const tutorial = tutorialPages(t, [1, 2, 3], drawings);
/**
 * The handlers are function declarations further down, so they can be passed here. They read
 * `game` when they are called, not now.
 */
const board = makeBoard({
  t,
  name: about.name[Tavrin.state.settings.lang],
  onTap: press,
  onHold: flag,
});
const frame = makeFrame(t, engine, board.root);
const top = makeSizeRow(t, askSize);
const tools = makeTools(t, {
  hintPrice: HINT_COST,
  onHint: hint,
  zoom: frame.buttons,
});
const keyPress = makeHeldKey(press, flag);

const choices = makeChoices<Prefs>(ctx, PREFS);
const prefs = choices.last;
let game: MinesGame;
let nb: Neighbors;
let lastAt = 0; // where the player last opened cells

/** Shows a new or a resumed game. */
function show(next: MinesGame): void {
  // `game` and `nb` must change together: neighbours from a board of another size would point to
  // the wrong cells.
  game = next;
  const { rows, cols } = game.spec;
  nb = engine.makeNeighbors(rows, cols);
  board.show(game);
  top.show(game);
  frame.fit(rows, cols);
  countMines();
}

/**
 * There may be more flags than mines. With 10 mines and 12 flags, the counter shows 0, not -2.
 */
const countMines = () => ctx.setStat("mines", Math.max(0, game.spec.mines - game.flags));

function paint(): void {
  board.paint();
  countMines();
}

function start(sizeKey: string, daily: string | null = null): void {
  // The key may come from stored choices, so an unknown one gets the small board. Looking only at
  // own keys keeps a name such as "toString" from finding something inherited.
  const preset = Object.keys(SIZES).includes(sizeKey) ? SIZES[sizeKey] : SIZES.small;
  const size = sizeKey === "custom" ? prefs().custom : preset;
  page.begin();
  clock.stop(); // until the first opening
  show(newGame(sizeKey, size, daily));
  ctx.save();
}

/** Lays the mines, away from the first cell. */
function lay(safe: number, rnd: () => number): void {
  // The search ends after 500 layouts or 1500 ms, whichever comes first. It gets the `nb` of the
  // board on show, so that it needn't be built again.
  const options = { ...game.spec, rnd, safe, nb, noGuess: true, budgetMs: 1500, maxTries: 500 };
  // This replaces the lists `mine` and `num` but leaves `flagged` alone, so flags set before the
  // first opening stay.
  layField(game, engine.generate(options));
  if (!game.noGuess) ui.toast({ icon: "info", title: t("guessy"), ms: 2600 });
  clock.start();
  // A new game has `noGuess` off, so the badge can appear only after the mines are laid.
  top.show(game);
}

/** Starts the day's board, which opens by itself at the same cell for everyone. */
function startDaily(date: string): void {
  // The order of the draws is part of the daily board: the first picks the opening cell, the next
  // ones lay the mines. Another draw in between would change the board.
  const { rng } = Tavrin.daily(about.id, date);
  // The board must exist before the cell is drawn, since its length sets the range: 16 x 16 gives
  // cells 0 to 255.
  start("medium", date);
  lastAt = rng.int(game.mine.length);
  lay(lastAt, rng);
  open(openFrom(game, nb, lastAt));
  board.bringIntoView(lastAt);
  goOn();
}

/**
 * False before the first opening and after the end. Such boards are replaced without asking, and
 * no snapshot is made of them.
 */
const atStake = () => game.started && !game.done;
/**
 * Only the size is passed on, so after a daily board this starts an ordinary medium one.
 */
const askNew = () => askFirst(atStake(), t("newBoard"), () => start(game.sizeKey));

function askSize(size: string): void {
  // Choosing "custom" again does go on, because the player may want other numbers.
  if (size === game.sizeKey && size !== "custom") return;
  const change = () => {
    choices.keep({ size });
    if (size === "custom") askCustomSize(t, prefs().custom, startCustom);
    else start(size);
  };
  askFirst(atStake(), t("newBoard"), change);
}

function startCustom(custom: Prefs["custom"]): void {
  // `start` reads the custom size back from the choices, so they must be stored first.
  choices.keep({ size: "custom", custom });
  start("custom");
}

/** Handles a tap on a cell, or a short press of a key on it. */
function press(cell: number): void {
  board.setCursor(cell);
  if (game.done) return;
  // An open cell is chorded even in flag mode. Outside it, a tap on a flagged cell does nothing,
  // which protects the flag.
  if (tools.isFlagging() && !game.revealed[cell]) flag(cell);
  else if (game.revealed[cell]) chord(cell);
  else if (!game.flagged[cell]) dig(cell);
}

function flag(cell: number): void {
  if (game.done || game.revealed[cell]) return;
  toggleFlag(game, cell);
  sfx("flag");
  Tavrin.haptic("select");
  paint();
  if (game.flagged[cell]) board.move(cell, "drop", 0);
  ctx.save();
}

function dig(cell: number): void {
  // This must come before the check for a mine: until then, the list of mines is all zeros.
  if (!game.started) lay(cell, Math.random);
  if (game.mine[cell]) {
    lose(cell);
    return;
  }
  lastAt = cell;
  open(openFrom(game, nb, cell));
  feedback("tap");
  sfx("dig");
  goOn();
}

function chord(cell: number): void {
  if (game.num[cell] === 0) return;
  // With a 2 that has two flags, one of them wrong, a mine is among the unflagged cells.
  // `openAround` then returns its index, and the game is lost there. Safe cells around it may have
  // been opened already.
  const around = openAround(game, nb, cell);
  if (!around) sfx("tap");
  else if (around.mine >= 0) lose(around.mine);
  else {
    lastAt = cell;
    open(around.opened);
    feedback("tap");
    goOn();
  }
}

/** Shows cells that have just been opened. */
function open(cells: number[]): void {
  paint();
  popOpen(board, cells);
}

function goOn(): void {
  if (isCleared(game)) win();
  else ctx.save();
}

function hint(): void {
  if (game.done) return;
  // Before the mines are laid, there is nothing to base a hint on.
  if (!game.started) {
    ui.toast({ icon: "info", title: t("openFirst") });
    return;
  }
  const cell = engine.safeHint(game.mine, game.revealed, game.flagged, nb, null);
  // The order matters: the player is asked to pay only if there is a cell to show.
  if (cell < 0 || !payHint(HINT_COST)) return;
  game.hints++;
  lastAt = cell;
  open(openFrom(game, nb, cell));
  board.bringIntoView(cell);
  board.ring(cell);
  feedback("coin");
  ui.toast({ icon: "bulb", title: t("safeShown") });
  goOn();
}

const again = () => start(game.sizeKey);

function end(won: boolean): void {
  // `done` blocks further taps, flags, hints and keys while the final effects run.
  game.done = true;
  game.won = won;
  game.elapsed = clock.stop();
}

function lose(cell: number): void {
  end(false);
  // Opens the mines too, so that the whole field is shown. Cells that were open stay open.
  game.revealed = game.revealed.map((isOpen, i) => isOpen || game.mine[i]);
  paint();
  // The wait is at least 620 ms and grows with what `blowUp` returns beyond 300: 250 gives 620,
  // and 900 gives 1220.
  const wait = 620 + Math.max(0, blowUp(board, game, cell) - 300);
  ui.shake(frame.root);
  sfx("boom");
  Tavrin.haptic("error");
  void page.finish({ ...lossResult(t, game), day: game.daily, onAgain: again }, wait);
}

function win(): void {
  end(true);
  // A copy, so that the flags and the mines don't share one list. With as many flags as mines, the
  // counter ends at 0.
  game.flagged = game.mine.slice();
  game.flags = game.spec.mines;
  paint();
  const wait = sweep(board, game, lastAt);
  void page.finish({ ...winResult(t, game), day: game.daily, onAgain: again }, wait);
}

const { dataset } = document.documentElement;

/** Whether the player can see which cell the keys act on: it has a ring, or they chose it. */
function seesCursor(): boolean {
  const isKnown = dataset.kb !== undefined || board.isChosen();
  return isKnown && board.seen()[board.cursor()];
}

/**
 * If the player can't see the cursor, a key press only shows it, so that no cell is opened by accident.
 * On a fresh board, every cell is safe.
 */
function useKey(event: KeyboardEvent): boolean {
  if (game.done) return false;
  const cursor = board.cursor();
  const isAction = isPress(event) || Tavrin.keyIs(event, "f");
  // On a fresh board this is false, so the first press opens the cursor's cell even if no ring
  // shows it.
  const isUnseen = isAction && game.started && !seesCursor();
  // Must come before the arrows and letters: `keyPress` only starts the press, and the tap or the
  // flag follows on release or after the long-press time.
  if (isPress(event) && !isUnseen) {
    keyPress(event, cursor);
    return true;
  }
  dataset.kb = "1"; // shows the cursor from now on
  const { rows, cols } = game.spec;
  const to = engine.step(cursor, event.key, rows, cols, Tavrin.isRtl());
  // With Ctrl or Cmd held, plus and minus are left to the browser's own zoom.
  const canZoom = !event.ctrlKey && !event.metaKey;
  if (to >= 0) board.focus(to);
  else if (isUnseen) {
    board.focus(cursor);
    board.bringIntoView(cursor); // it may already have had the focus, but been scrolled out of view
  } else if (Tavrin.keyIs(event, "f")) flag(cursor);
  else if (Tavrin.keyIs(event, "h")) hint();
  else if (canZoom && (event.key === "+" || event.key === "=")) frame.zoomBy(1);
  else if (canZoom && event.key === "-") frame.zoomBy(-1);
  else return false;
  return true;
}

const side = el("div", { class: "tv-side" }, [top.root, tools.root]);
const view = el("div", { class: "ms-view" }, [frame.root, side]);
followSize(view, () => frame.fit(), true);
// Comes last because `resume` and `fresh` show the first board, which needs everything above.
startPage(page, {
  view,
  tutorial,
  help: () => help(t),
  buttons: [{ icon: "refresh", label: t("newBoard"), onClick: askNew }],
  useKey,
  keyOptions: {
    repeats: isArrow,
    // cells are buttons, but the game handles their Space and Enter keys
    takesPress: () => board.root.contains(document.activeElement),
  },
  savedAs: "s",
  savedBeside: copyOfPrefs(ctx),
  // `readGame` refuses games that haven't started or are done, so only a running game is stored.
  snapshot: () => atStake() && storedGame(game),
  resume(saved) {
    const resumed = readGame(saved);
    if (!resumed) return false;
    show(resumed);
    return true;
  },
  fresh: () => (day === null ? start(prefs().size) : startDaily(day)),
  greet: (isResumed) => isResumed || greet(page, tutorial),
});
