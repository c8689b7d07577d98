import { Tavrin } from "../../core/tavrin";
import { makePicker } from "../../game-kit/frames/puzzle/picker";
import { makePuzzle, type PuzzlePage } from "../../game-kit/frames/puzzle/puzzle";
import { isArrow } from "../../game-kit/input/arrows";
import { arrowNumber } from "../../game-kit/input/directions";
import { withModifier } from "../../game-kit/input/keys";
import type { KeyRow } from "../../game-kit/page/help";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { middleRow } from "../../game-kit/panels/elements";
import { boardWithSide, inLine, makeStatus } from "../../game-kit/panels/side";
import { DIRECTIONS } from "../../game-kit/rules/compass";
import { about } from "./about";
import { type Puzzle, StorekeeperEngineFactory } from "./engine";
import { ending, SIZE_TEXT } from "./result";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";
import { makeWalker } from "./walker";
import type { Play, Size } from "./warehouse";

const SAVED_UNDOS = 200;

const engine = StorekeeperEngineFactory();
const game = openPage(about, texts, { mood: "menu" });
const { t, day } = game;
const { el, feedback, num } = Tavrin;
const picker = makePicker<Size>(game, {
  key: "size",
  choices: engine.ORDER,
  name: (size) => t(SIZE_TEXT[size]),
  usual: "small",
  daily: "medium",
  badge: t("skDaily"),
  label: t("size"),
  askNew: (prepare) => page.askNew(prepare),
});
const walker = makeWalker(engine, {
  puzzle: () => page.puzzle(),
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
const goalLine = el("p", { class: "sk-goal" });
const restartButton = el(
  "button",
  { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", onclick: restart },
  [Tavrin.icon("refresh", 16), t("skRestart")],
);
let stuckSaid = false;

const page: PuzzlePage<Puzzle> = makePuzzle<Puzzle>(game, {
  newTitle: t("skNew"),
  create(random) {
    const lv = engine.build(picker.preferred(), random);
    return lv && { lv, st: engine.start(lv), stack: [] };
  },
  snapshot: ({ lv, st, stack }, stamp) => ({
    lv,
    ...st,
    stack: stack.slice(-SAVED_UNDOS),
    ...stamp,
  }),
  resume: engine.restore,
  atStake: ({ st }) => st.moves > 0,
  isOver: ({ lv, st }) => engine.won(lv, st),
  end: (puzzle, ms) => ending(game, puzzle, engine.stars(puzzle.st.pushes, puzzle.lv.best), ms),
  show(puzzle) {
    stuckSaid = false;
    walker.stop();
    picker.show(puzzle.lv.size);
    view.show(puzzle);
  },
  draw({ lv, st }) {
    const stored = st.boxes.filter((box) => engine.isGoal(lv, box)).length;
    const onGoal = t("skOnGoal", { a: num(stored), n: num(st.boxes.length) });
    status.list([t("skMoves", { n: num(st.moves) }), t("skPushes", { n: num(st.pushes) })]);
    goalLine.textContent = inLine([onGoal, t("skFewest", { n: num(lv.best) })]);
    restartButton.disabled = !page.atStake();
    view.describe(onGoal);
    view.draw();
  },
});

function showEmpty(): void {
  const { cols, rows } = engine.SIZES[picker.preferred()];
  picker.show(picker.preferred());
  view.showEmpty({ w: cols + 2, h: rows + 2 });
}

function onStep(box: number | undefined): void {
  const { lv } = page.puzzle();
  if (box !== undefined) feedback(engine.isGoal(lv, box) ? "select" : "place");
  page.changed();
  if (box === undefined || stuckSaid || !engine.stuck(lv, box)) return;
  stuckSaid = true;
  Tavrin.ui.toast({ icon: "info", title: t("skStuck") });
}

/** Pushes a crate next to the keeper, or walks to a free cell. */
function tap(cell: number): void {
  if (page.isOver()) return;
  const { lv, st } = page.puzzle();
  const next = DIRECTIONS.filter((direction) => st.player + engine.off(lv, direction) === cell);
  const isPush = st.boxes.includes(cell) && next.length > 0;
  const way = isPush ? next : engine.walk(lv, st.boxes, st.player, cell);
  if (!way) feedback("bad");
  walker.act(way ?? []);
}

function goBackTo(play: Play): void {
  page.puzzle().st = play;
  stuckSaid = false;
  feedback("tap");
  page.changed();
}

/** A restart can be undone. */
function restart(): void {
  if (!page.atStake()) return;
  const puzzle = page.puzzle();
  walker.stop();
  engine.remember(puzzle, engine.snap(puzzle.st));
  goBackTo(engine.start(puzzle.lv));
}

function undo(): void {
  if (page.isOver()) return;
  const entry = page.puzzle().stack.pop();
  walker.stop();
  if (entry) goBackTo(engine.unsnap(entry));
  else feedback("bad");
}

function useKey(event: KeyboardEvent): boolean {
  if (Tavrin.undoKey(event)) undo();
  else if (withModifier(event)) return false;
  else if (isArrow(event)) walker.steer(arrowNumber(event));
  else if (Tavrin.keyIs(event, "r")) restart();
  else if (day === null && Tavrin.keyIs(event, "n")) page.askNew();
  else return false;
  return true;
}

const keys: KeyRow[] = [
  ["← ↑ → ↓", t("skKMove")],
  ["U / Ctrl+Z", t("undo")],
  ["R", t("skKRestart")],
];
if (day === null) keys.push(["N", t("skKNew")]);

page.start({
  view: boardWithSide(view.root, [
    picker.root,
    el("div", null, [status.root, goalLine]),
    middleRow(restartButton),
  ]),
  tutorial: tutorialPages(t, [1, 2, 3], tutorial),
  help: () => ({ rules: t("rules"), keys }),
  buttons: [
    { icon: "undo", label: t("undo"), onClick: undo },
    day === null && { ...page.newButton, icon: "plus" },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  showEmpty,
});
