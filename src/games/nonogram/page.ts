/*
 * Runs the nonogram page. The current puzzle, the stroke mode and the solved flag are module
 * state, which the view reads through getters, so it needs no notice when one of them is replaced.
 * A puzzle enters play through `show`, whether it is generated, made from a picture or resumed
 * from a save. A stroke reported by the view then leads either to a save or to `finish`, which
 * stops the clock, pays and hands the result to the page. `startPage` comes last, since its layout
 * and callbacks use the view, gallery and choices built above it.
 */
import { Tavrin } from "../../core/tavrin";
import { isArrow } from "../../game-kit/input/arrows";
import { copyOfPrefs, makeChoices } from "../../game-kit/page/choices";
import { startPage } from "../../game-kit/page/life";
import { askFirst, dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { middleRow, sizeText } from "../../game-kit/panels/elements";
import { makeTopRow } from "../../game-kit/panels/top-row";
import { byMotion } from "../../game-kit/time/bot-turn";
import { showTime } from "../../game-kit/time/play-clock";
import { about } from "./about";
import { cardPaint } from "./card";
import { NonogramEngineFactory } from "./engine";
import { makeGallery, pictureName } from "./gallery";
import { help } from "./help";
import { NONOGRAM_PICTURES } from "./pictures";
import { solvedResult } from "./result";
import { type NonogramGame, PREFS, type Prefs, readGame, SIZES } from "./saved";
import type { StrokeKind } from "./strokes";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeView } from "./view";

const DAILY_SIZE = 10;
const RESULT_DELAY_MS = 1200; // leaves time to look at the finished board
const PICTURES = 0; // the option among the sizes that stands for pictures

const engine = NonogramEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { ctx, t, day, clock } = page;
const { el, ui } = Tavrin;

const gallery = makeGallery(NONOGRAM_PICTURES ?? [], ctx.store, t); // the list may not have loaded
const sizes = SIZES.map((value) => ({ value, label: sizeText(value) }));
/**
 * Without pictures the option is left out, so the row offers sizes only.
 */
const pictures = gallery.isEmpty ? [] : [{ value: PICTURES, label: t("pictures") }];

showTime(ctx, clock);
const tutorial = tutorialPages(t, [1, 2, 3], drawings);
const top = makeTopRow({
  choices: [...sizes, ...pictures],
  label: t("size"),
  daily: t("dailyNono"),
  onChoose: askSize,
});
const choices = makeChoices<Prefs>(ctx, PREFS);
const prefs = choices.last;
let mode: StrokeKind = "fill";
/**
 * Unassigned until the first `show`. `atStake` and the view's getters must not be used before
 * `resume` or `fresh` has shown a puzzle.
 */
let game: NonogramGame;
let isSolved = false;

const view = makeView({
  label: about.name[Tavrin.state.settings.lang],
  engine,
  game: () => game,
  isDone: () => isSolved,
  mode: () => mode,
  solvedColour: () => solvedColour(game),
  onStroke() {
    if (engine.isSolved(game)) finish();
    else ctx.save();
  },
});

/**
 * A puzzle whose strokes have all been undone has an empty history, so it can be replaced without
 * a question, like an untouched one.
 */
const atStake = () => !isSolved && game.history.length > 0;

/** Shows a puzzle, new or resumed. */
function show(next: NonogramGame): void {
  // Both variables are set before `view.show()`, because the view gets them through its getters.
  game = next;
  isSolved = false;
  top.show(day, game.pic === null ? game.n : PICTURES);
  view.show();
}

/** Starts a random puzzle; on a daily, always the day's puzzle. */
function newGame(n: number): void {
  const state = engine.newState(engine.generate(dayDraws(page), n));
  page.begin();
  show({ ...state, daily: day, pic: null, elapsed: 0 });
  ctx.save();
}

function newPicture(id: string): void {
  const picture = gallery.find(id);
  if (!picture) {
    newGame(prefs().size);
    return;
  }
  const n = picture.rows.length;
  // Any letter but "." is a filled cell: the rows "A." and ".B" give 1, 0, 0, 1. Letters matter
  // only for the colours, so the clues don't depend on them.
  const grid = Array.from(picture.rows.join(""), (letter) => (letter === "." ? 0 : 1));
  const state = engine.newState({ n, ...engine.cluesOf(grid, n) });
  page.begin();
  show({ ...state, daily: null, pic: id, elapsed: 0 });
  ctx.save();
}

/** Starts another puzzle of the same kind. */
function next({ n, pic }: NonogramGame): void {
  if (pic === null) newGame(n);
  else newPicture(gallery.nextUnsolved(pic));
}

const askNew = () => askFirst(atStake(), t("newPuzzle"), () => next(game));

function askSize(n: number): void {
  if (n === PICTURES) {
    askPicture();
    return;
  }
  // Choosing the size in play does nothing, unless a picture is shown: then it switches to a
  // random grid of that size.
  if (n === game.n && game.pic === null) return;
  askFirst(atStake(), t("newPuzzle"), () => {
    // Stored inside the callback, together with the start of the puzzle, so that the choice and
    // the board change as one.
    choices.keep({ size: n, pics: false });
    newGame(n);
  });
}

function askPicture(): void {
  gallery.ask((id, close) => {
    askFirst(atStake(), t("newPuzzle"), () => {
      close();
      choices.keep({ pics: true });
      newPicture(id);
    });
  });
}

function undo(): void {
  // Ends a stroke in progress before a step is taken back, as both change the cells. `isSolved` is
  // tested only afterwards, so a puzzle that this very stroke completes stays finished.
  view.endStroke();
  if (isSolved) return;
  if (!engine.undo(game)) {
    Tavrin.feedback("bad");
    return;
  }
  view.tookBack();
  ctx.save();
}

/** The colours of a finished board: those of its picture or, for a random grid, a gradient. */
function solvedColour({ n, cells, pic }: NonogramGame): (cell: number) => string {
  // With `n` = 10, cell 23 is the letter at index 3 of row 2. If the row, the letter or its colour
  // doesn't exist, the cell turns grey.
  const picture = gallery.find(pic);
  // a saved game may be based on an older version of the picture
  if (picture) return (i) => picture.col[picture.rows[Math.floor(i / n)]?.[i % n]] ?? "#888888";
  // Computed once, outside the returned function, so that all cells share one pair.
  const pair = engine.paletteFor(cells);
  return (i) => engine.cellColour(n, i, pair);
}

/** Pays and records the puzzle right after its last stroke. */
function finish(): void {
  // Kept for `onAgain`, which needs the kind of this puzzle even if `game` has been replaced by
  // then.
  const solved = game;
  const picture = gallery.find(game.pic);
  // Set before the redraw, because the view asks `isDone`. From here on, `undo` and `useKey`
  // change nothing.
  isSolved = true;
  game.elapsed = clock.stop();
  // Turns crosses into blanks: FILL, MARK, BLANK becomes FILL, BLANK, BLANK. This precedes the
  // redraw and the card, which both depend on the cells.
  game.cells = game.cells.map((code) => (code === engine.FILL ? code : engine.BLANK));
  view.draw();
  if (picture) gallery.record(picture.id, game.elapsed);
  const result = {
    ...solvedResult(t, game, picture && pictureName(picture)),
    paint: cardPaint(game.n, game.cells, solvedColour(game)),
    onAgain: () => next(solved),
  };
  void page.finish(result, byMotion(RESULT_DELAY_MS, 0));
}

/**
 * Returns whether the key was used. The undo key counts as used even if there is nothing to undo.
 */
function useKey(event: KeyboardEvent): boolean {
  if (isSolved) return false;
  if (!Tavrin.undoKey(event)) return view.useKey(event);
  undo();
  return true;
}

function layOut(): HTMLElement {
  const modes = ui.segmented<StrokeKind>(
    [
      { value: "fill", label: t("fillMode") },
      { value: "mark", label: t("markMode") },
    ],
    mode,
    (value) => {
      mode = value;
    },
  );
  modes.classList.add("ng-modes");
  const hint = el("p", { class: "tv-xs tv-faint tv-center", text: t("longPress") });
  const side = el("div", { class: "tv-side" }, [top.root, middleRow(modes), hint]);
  return el("div", { class: "tv-split" }, [view.root, side]);
}

// The view's functions are passed on their own here and below, so they must work without `this`.
Tavrin.onPause(view.endStroke);
Tavrin.onResume(view.draw); // a device may discard the canvas of a page in the background
startPage(page, {
  view: layOut(),
  tutorial,
  help: () => help(t),
  buttons: [
    { icon: "undo", label: t("undo"), onClick: undo },
    { icon: "refresh", label: t("newPuzzle"), onClick: askNew },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  savedAs: "s",
  savedBeside: copyOfPrefs(ctx),
  // Gives `false` instead of a puzzle if no stroke is left in the history or the puzzle is solved.
  snapshot: () => atStake() && game,
  resume(saved) {
    const resumed = readGame(saved);
    // A picture that the gallery doesn't know is resumed as a random grid. The save holds its own
    // clues and cells, so it stays playable and only loses the picture's name and colours.
    if (resumed) show({ ...resumed, pic: gallery.find(resumed.pic) ? resumed.pic : null });
    return resumed !== null;
  },
  fresh() {
    // The day's puzzle comes before the stored choices, and its size ignores them.
    if (day !== null) newGame(DAILY_SIZE);
    else if (prefs().pics && !gallery.isEmpty) newPicture(gallery.nextUnsolved(null));
    else newGame(prefs().size);
  },
});
