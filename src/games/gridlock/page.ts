/*
 * Runs the page of a sliding-car puzzle by joining the engine, the drawn car park and the shared
 * puzzle frame. Pointer presses and keys end in engine calls that change the current board in
 * place; `changed` then tells the frame, and `draw` brings the picture, move count and buttons
 * into line with the board. Key handling, hints and drawing share `cursor`, which a pointer press
 * on the board resets to -1. While a hint is pending, undo, restarts of the hint and moves of
 * other cars are refused with a message.
 */
import { Tavrin } from "../../core/tavrin";
import { makeLadder } from "../../game-kit/frames/puzzle/ladder";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { isArrow } from "../../game-kit/input/arrows";
import { arrowNumber } from "../../game-kit/input/directions";
import { type Drag, followDrags } from "../../game-kit/input/drag";
import { greetUnlessResumed } from "../../game-kit/page/life";
import { askFirst, dayDraws, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { boardWithSide, makeStatus } from "../../game-kit/panels/side";
import { levelSeed } from "../../game-kit/rules/hint-stock";
import { makeTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import { dragCar } from "./drag";
import { type Board, GridlockEngineFactory, type MoveResult } from "./engine";
import { SALT } from "./plan";
import { ending } from "./result";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

const engine = GridlockEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { ctx, t, day } = page;
const { feedback } = Tavrin;
const ladder = makeLadder(page, { dailyText: t("dailyGl"), onHint: showHint });
const view = makeView(t("board"));
const drags = followDrags(view.root, press);
const status = makeStatus();
const makeAhead = makeTimer();
const bar: Partial<Record<"undo" | "restart", HTMLButtonElement>> = {};
let pending: Board | null = null; // the next level, generated while the result is shown
let cursor = -1; // the car picked with the keys; -1 for none

const puzzle = makePuzzle<Board>(page, {
  newTitle: t("nextLevel"),
  // A level ignores `random`, because its seed comes from its number alone. A daily is level 0 and
  // takes its draws from `random`.
  create: (random) => (day === null ? levelBoard() : engine.generate(0, random, true)),
  // An untouched board gives false, so there is nothing to resume until a move or a hint has been
  // made.
  snapshot: (board) => (board.moves > 0 || board.hints > 0) && { s: board },
  resume: ({ s }) => ladder.ifCurrent(engine.restore(s)),
  atStake: ({ moves }) => moves > 0,
  isOver: ({ done }) => done,
  end(board, ms) {
    cursor = -1;
    if (!Tavrin.ui.reduceMotion()) view.driveOut();
    return ending(page, ladder, board, ms);
  },
});

/**
 * Serves both `create` and the timer that works ahead. A board already built for the current level
 * is handed over at once; after a change of level the number no longer matches and a new one is
 * built.
 */
function levelBoard(): Board {
  const level = ladder.level();
  if (pending?.level !== level) {
    pending = engine.generate(level, Tavrin.rng(levelSeed(level, SALT)));
  }
  return pending;
}

/**
 * Shows ground of the right size before there is a board. A plan holds only the number of walls,
 * not their cells, so none are drawn.
 */
function showEmpty(): void {
  const { rows, cols } =
    day === null ? engine.plan(ladder.level()) : engine.dailyPlan(dayDraws(page));
  ladder.show(ladder.level());
  view.showGround({ rows, cols, walls: [] });
}

/**
 * Without a message the status line is emptied, so an earlier warning doesn't outlast the move
 * that answers it.
 */
function changed(message = ""): void {
  status.say(message);
  puzzle.changed();
}

function lockedTry({ hint }: Board): void {
  feedback("bad");
  if (hint) view.shake(hint.v);
  Tavrin.ui.toast({ icon: "bulb", title: t("moveHinted"), ms: 1800 });
  status.say(t("moveHinted"));
}

function moved(result: MoveResult, sound: "place" | "tap"): void {
  const board = puzzle.current();
  if (result.moved) {
    // After a hinted move the board can already hold the next hint. The key cursor then follows to
    // that car, but only if keys are in use: with the pointer it stays at -1.
    if (result.hinted && board.hint && cursor >= 0) cursor = board.hint.v;
    feedback(result.won ? "place" : sound);
    changed();
  } else if (result.locked) lockedTry(board);
  else feedback("bad");
}

function press(event: PointerEvent): Drag | null {
  const board = puzzle.current();
  const point = view.pointAt(event);
  // While a car is held, a second finger is ignored; it would otherwise start a drag of its own.
  if (board.done || !point || (drags.isHeld() && !event.isPrimary)) return null;
  const v = engine.pick(board, point.x, point.y);
  // Redraw before the new drag is returned, because `draw` drops the drag that is held.
  cursor = -1;
  puzzle.draw();
  if (v < 0) return null;
  if (!engine.locked(board, v)) {
    return dragCar(engine, view, board, v, event, (to) =>
      moved(engine.move(board, v, to), "place"),
    );
  }
  lockedTry(board);
  return null;
}

/** Whether a hint must be followed first. If so, the player is told. */
function mustFollowHint(): boolean {
  if (!puzzle.current().hint) return false;
  feedback("bad");
  status.say(t("hintPending"));
  return true;
}

function showHint(): void {
  const board = puzzle.current();
  // The order matters: a pending hint ends the call before `spendHint` is reached, so asking twice
  // doesn't spend a second one.
  if (mustFollowHint() || !ladder.spendHint((stock) => engine.useHint(board, stock))) return;
  cursor = board.hint?.v ?? -1;
  changed(t("hintOn"));
}

function undo(): void {
  if (mustFollowHint()) return;
  const undone = engine.undo(puzzle.current());
  feedback(undone ? "tap" : "bad");
  if (undone) changed();
}

function askRestart(): void {
  askFirst(puzzle.atStake(), t("restartLevel"), () => {
    // Restart works on the same board object, so the picture isn't built again and the cars go
    // back through `draw`.
    engine.restart(puzzle.current());
    cursor = -1;
    page.clock.start();
    changed();
  });
}

function pickCar(v: number): void {
  if (v < 0) return;
  cursor = v;
  feedback("select");
  puzzle.draw();
}

/** An arrow key along the picked car's lane moves it. Any other, or with Shift, picks another car. */
function arrow(direction: number, isPicking: boolean): void {
  const board = puzzle.current();
  const { DX, DY } = engine;
  // With no car picked, the first arrow only picks car 0, the red one, and moves nothing.
  if (cursor < 0) {
    cursor = 0;
    puzzle.draw();
    return;
  }
  // The car's direction selects the axis: DX for a car with h 1, DY for one with h 0. Zero means
  // that the arrow points across the lane.
  const along = (board.cars[cursor].h ? DX : DY)[direction];
  if (along !== 0 && !isPicking) moved(engine.step(board, cursor, along), "tap");
  else pickCar(engine.nearest(board, cursor, direction));
}

/**
 * Returns whether the key was used. A refused move or undo still counts as used; once the board is
 * cleared, no key does.
 */
function useKey(event: KeyboardEvent): boolean {
  if (puzzle.isOver()) return false;
  if (Tavrin.undoKey(event)) undo();
  else if (Tavrin.keyIs(event, "h")) showHint();
  else if (Tavrin.keyIs(event, "r")) askRestart();
  else if (isArrow(event)) arrow(arrowNumber(event), event.shiftKey);
  else if (event.key === " ") {
    pickCar(engine.cycle(puzzle.current(), cursor, event.shiftKey ? -1 : 1));
  } else return false;
  return true;
}

/**
 * Keeps the button when the frame has made it, so that `draw` can switch it on and off.
 */
const keepAs = (name: keyof typeof bar) => (button: HTMLButtonElement) => {
  button.classList.add("gl-off");
  bar[name] = button;
};

const pages = tutorialPages(t, [1, 2, 3], tutorial);
ctx.stat("moves", t("moves"));
puzzle.start({
  view: boardWithSide(view.root, [ladder.badges, ladder.hintRow, status.root]),
  tutorial: pages,
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("keysMove")],
      ["Shift + ← ↑ → ↓ / Space", t("keysPick")],
      ["H", t("hint")],
      ["U / Ctrl+Z", t("undoMove")],
      ["R", t("restartLevel")],
    ],
  }),
  buttons: [
    { icon: "undo", label: t("undoMove"), onClick: undo, onMade: keepAs("undo") },
    { icon: "refresh", label: t("restartLevel"), onClick: askRestart, onMade: keepAs("restart") },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  showEmpty,
  greet: greetUnlessResumed(page, pages),
  show(board) {
    makeAhead.stop();
    // The board now in play changes with each move. If it stayed here, `levelBoard` could hand out
    // a half-played board when the same level is started again.
    pending = null;
    cursor = -1;
    status.say("");
    ladder.show(board.level, t("fewestN", { n: Tavrin.num(board.best) }));
    view.build(board);
  },
  draw(board, isOver) {
    drags.drop(); // the range that the dragged car can move in may have changed
    view.draw(cursor, engine.clear(board));
    ctx.setStat("moves", board.moves);
    ladder.allowHint(!isOver && !board.hint);
    // Follows the same rule as `mustFollowHint`, which is still needed because the undo key
    // doesn't go through this button.
    if (bar.undo) bar.undo.disabled = isOver || board.hint !== null || board.stack.length === 0;
    if (bar.restart) bar.restart.disabled = isOver;
    // Generating blocks the page while it runs, so it waits until no result sheet is pending and
    // then another 700 ms. Dailies have no next level to prepare.
    if (day === null && isOver && !puzzle.isSheetPending()) makeAhead.after(700, levelBoard);
  },
});
