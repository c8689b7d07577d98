/*
 * Runs the puzzle's page by connecting the engine, the size picker, the walker, the view and the
 * shared puzzle frame. Taps, swipes and arrow keys become directions for the walker; its steps
 * come back through `onStep`, which tells the frame that the game has changed. The frame's `draw`
 * then refreshes the texts, the restart button and the board. The parts refer to each other
 * through functions, so `puzzle.start` comes last, once all of them exist.
 */
import { Tavrin } from "../../core/tavrin";
import { makePicker } from "../../game-kit/frames/puzzle/picker";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { isArrow } from "../../game-kit/input/arrows";
import { arrowNumber } from "../../game-kit/input/directions";
import type { KeyRow } from "../../game-kit/page/help";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { middleRow } from "../../game-kit/panels/elements";
import { inLine } from "../../game-kit/panels/facts";
import { boardWithSide, makeStatus } from "../../game-kit/panels/side";
import { DIRECTIONS } from "../../game-kit/rules/compass";
import { about } from "./about";
import { type Puzzle, StorekeeperEngineFactory } from "./engine";
import { ending, SIZE_TEXT } from "./result";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";
import { makeWalker } from "./walker";
import type { Play, Size } from "./warehouse";

/**
 * The saved game keeps the latest 200 undo entries, fewer than the 400 the engine allows during
 * play.
 */
const SAVED_UNDOS = 200;

const engine = StorekeeperEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { el, feedback, num } = Tavrin;
const picker = makePicker<Size>(page, {
  key: "size",
  choices: engine.ORDER,
  name: (size) => t(SIZE_TEXT[size]),
  fallback: "small",
  daily: "medium",
  badge: t("skDaily"),
  label: t("size"),
  // `puzzle` is declared further down, so it may be read only when this is called, not while the
  // picker is being made.
  askNew: (prepare) => puzzle.askNew(prepare),
});
const walker = makeWalker(engine, {
  puzzle: () => puzzle.current(),
  redraw: (): void => view.draw(),
  onStep,
});
const view = makeView({
  label: t("skBoard"),
  slide: walker.slide,
  onSwipe: (direction) => walker.act([direction]),
  onTap: tap,
});
const status = makeStatus();
const goalLine = el("p", { class: "sk-goal", role: "status" });
const restartButton = el(
  "button",
  { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", onclick: restart },
  [Tavrin.icon("refresh", 16), t("skRestart")],
);

const puzzle = makePuzzle<Puzzle>(page, {
  newTitle: t("skNew"),
  create(random) {
    const lv = engine.build(picker.preferred(), random);
    // A failed build gives null, which is passed on instead of a game.
    return lv && { lv, st: engine.start(lv), stack: [] };
  },
  // The play state is spread out beside `lv` and `stack`, the form in which `restore` expects it.
  snapshot: ({ lv, st, stack }) => ({ lv, ...st, stack: stack.slice(-SAVED_UNDOS) }),
  resume: engine.restore,
  atStake: ({ st }) => st.moves > 0,
  isOver: ({ lv, st }) => engine.won(lv, st),
  end: (game, ms) => ending(page, game, engine.stars(game.st.pushes, game.lv.best), ms),
});

function showEmpty(): void {
  // The generator's sizes leave out the outer walls, so 5 by 6 becomes a plan of 7 by 8.
  const { cols, rows } = engine.SIZES[picker.preferred()];
  picker.show(picker.preferred());
  view.showEmpty({ w: cols + 2, h: rows + 2 });
}

function onStep(box: number | undefined): void {
  const { lv } = puzzle.current();
  // A step without a push has no crate; a push gives different feedback when the crate lands on a
  // goal.
  if (box !== undefined) {
    feedback(engine.isGoal(lv, box) ? "select" : "place");
  }
  puzzle.changed();
}

/** Pushes a crate next to the keeper, or walks to a free cell. */
function tap(cell: number): void {
  if (puzzle.isOver()) return;
  const { lv, st } = puzzle.current();
  // Holds the one direction that leads to the tapped cell, or nothing if the cell isn't next to
  // the keeper.
  const next = DIRECTIONS.filter((direction) => st.player + engine.off(lv, direction) === cell);
  const isPush = st.boxes.includes(cell) && next.length > 0;
  // A push is a way of one step. Anything else is left to `walk`, which finds no way to some
  // cells.
  const way = isPush ? next : engine.walk(lv, st.boxes, st.player, cell);
  if (!way) feedback("bad");
  walker.act(way ?? []);
}

function goBackTo(play: Play): void {
  const game = puzzle.current();
  // The old state is kept so that the pieces can slide from it to the new one.
  const before = game.st;
  game.st = play;
  walker.slideFrom(before);
  feedback("tap");
  puzzle.changed();
}

/** Restarts the puzzle. This can be undone. */
function restart(): void {
  if (!puzzle.atStake()) return;
  const game = puzzle.current();
  // Stops a walk in progress before the state is saved, so that no leftover steps are played in
  // the restarted game.
  walker.stop();
  engine.remember(game, engine.snap(game.st));
  goBackTo(engine.start(game.lv));
}

function undo(): void {
  if (puzzle.isOver()) return;
  // Taking the entry off the stack also makes its crate list free to be played on.
  const entry = puzzle.current().stack.pop();
  walker.stop();
  if (entry) goBackTo(engine.unsnap(entry));
  else feedback("bad");
}

function useKey(event: KeyboardEvent): boolean {
  // The first match wins. True means that the key belongs to the game, even if there was nothing
  // to undo or restart.
  if (Tavrin.undoKey(event)) undo();
  else if (isArrow(event)) walker.steer(arrowNumber(event));
  else if (Tavrin.keyIs(event, "r")) restart();
  else if (day === null && Tavrin.keyIs(event, "n")) puzzle.askNew();
  else return false;
  return true;
}

const keys: KeyRow[] = [
  ["← ↑ → ↓", t("skKMove")],
  ["U / Ctrl+Z", t("undo")],
  ["R", t("skKRestart")],
];
// Matches `useKey`, which ignores N in a daily puzzle.
if (day === null) keys.push(["N", t("skKNew")]);

puzzle.start({
  view: boardWithSide(view.root, [
    picker.root,
    el("div", null, [status.root, goalLine]),
    middleRow(restartButton),
  ]),
  tutorial: tutorialPages(t, [1, 2, 3], tutorial),
  help: () => ({ rules: t("rules"), keys }),
  buttons: [
    { icon: "undo", label: t("undo"), onClick: undo },
    day === null && { ...puzzle.newButton, icon: "plus" },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  showEmpty,
  show(game) {
    // Steps planned for the previous game must not run in this one.
    walker.stop();
    picker.show(game.lv.size);
    view.show(game);
  },
  draw({ lv, st }) {
    const stored = st.boxes.filter((box) => engine.isGoal(lv, box)).length;
    const onGoal = t("skOnGoal", { a: num(stored), n: num(st.boxes.length) });
    status.list([t("skMoves", { n: num(st.moves) }), t("skPushes", { n: num(st.pushes) })]);
    // One crate in a dead end is enough to replace the progress line with a warning.
    goalLine.textContent = st.boxes.some((box) => engine.stuck(lv, st, box))
      ? t("skStuck")
      : inLine(onGoal, t("skFewest", { n: num(lv.best) }));
    restartButton.disabled = !puzzle.atStake();
    view.describe(onGoal);
    view.draw();
  },
});
