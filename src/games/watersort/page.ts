import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { makePicker } from "../../game-kit/frames/puzzle/picker";
import { makePuzzle, type PuzzlePage } from "../../game-kit/frames/puzzle/puzzle";
import { isArrow } from "../../game-kit/input/arrows";
import { withModifier } from "../../game-kit/input/keys";
import type { KeyRow } from "../../game-kit/page/help";
import { openPage } from "../../game-kit/page/page";
import { payHint } from "../../game-kit/page/paid-hint";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { boardRoom, boardWithSide, makeStatus } from "../../game-kit/panels/side";
import type { Level } from "../../game-kit/rules/levels";
import { about } from "./about";
import { type Puzzle, WaterSortEngineFactory } from "./engine";
import { ending } from "./result";
import { texts } from "./texts";
import { EXTRA_COST, HINT_COST, makeTools } from "./tools";
import { tutorial } from "./tutorial";
import { type Marks, makeView } from "./view";

const engine = WaterSortEngineFactory();
const game = openPage(about, texts, { mood: "menu" });
const { t, day } = game;
const { feedback, num, ui } = Tavrin;
const marks: Marks = { lifted: -1, hinted: -1, focusAt: 0 };
const picker = makePicker<Level>(game, {
  key: "level",
  choices: engine.LEVELS,
  name: (level) => t(level),
  usual: "easy",
  daily: "medium",
  badge: t("dailyWs"),
  label: t("difficulty"),
  askNew: (prepare) => page.askNew(prepare),
});
const view = makeView(t, marks, tap);
const status = makeStatus();
const tools = makeTools(t, { restart, hint, addTube });
const rows = [picker.root, status.root, tools.root];
const screen = boardWithSide(view.root, rows);

const page: PuzzlePage<Puzzle> = makePuzzle<Puzzle>(game, {
  newTitle: t("newPuzzle"),
  create(random) {
    const deal = engine.generate(picker.preferred(), random);
    return deal && engine.begin(deal);
  },
  snapshot: (puzzle, stamp) => ({ ...puzzle, ...stamp }),
  resume: engine.restore,
  atStake: ({ moves }) => moves > 0,
  isOver: ({ tubes }) => engine.solved(tubes),
  end: (puzzle, ms) => ending(game, puzzle, engine.stars(puzzle.moves, puzzle.min), ms),
  show: ({ level, tubes }) => showRack(level, tubes.length),
  draw(puzzle, isOver) {
    view.draw(puzzle.tubes, isOver);
    tools.draw(puzzle, isOver);
    status.say(t("movesOf", { m: num(puzzle.moves), b: num(puzzle.min) }));
  },
});

function layout(): void {
  view.layout(boardRoom(screen, rows));
}

function showRack(level: Level, tubes: number): void {
  putDown();
  marks.focusAt = 0;
  picker.show(level);
  view.build(tubes);
  layout();
}

function showEmpty(): void {
  const level = picker.preferred();
  const tubes = Array.from({ length: engine.COLORS[level] + engine.EMPTY }, () => []);
  showRack(level, tubes.length);
  view.draw(tubes, false);
}

function putDown(): void {
  marks.lifted = -1;
  marks.hinted = -1;
}

function tap(place: number): void {
  if (page.isOver()) return;
  const { tubes } = page.puzzle();
  marks.focusAt = place;
  if (engine.canPour(tubes, marks.lifted, place)) {
    pourFrom(marks.lifted, place);
    return;
  }
  if (tubes[place].length === 0 || engine.full(tubes[place])) view.refuse(place);
  else {
    marks.lifted = place === marks.lifted ? -1 : place;
    feedback(marks.lifted < 0 ? "tap" : "select");
  }
  page.draw();
}

function pourFrom(from: number, to: number): void {
  const puzzle = page.puzzle();
  const { tubes } = puzzle;
  const layers = engine.pour(tubes, from, to);
  const isCorked = engine.full(tubes[to]) && !engine.solved(tubes);
  puzzle.moves++;
  puzzle.stack.push([from, to, layers]);
  putDown();
  feedback("place");
  view.showPour(tubes, from, to, layers, () => isCorked && Tavrin.audio.sfx("pop"));
  page.changed();
}

function tookBack(): void {
  putDown();
  view.settle();
  feedback("tap");
  page.changed();
}

function undo(): void {
  const { stack, tubes } = page.puzzle();
  const last = !page.isOver() && stack.pop();
  if (!last) {
    feedback("bad");
    return;
  }
  engine.pourBack(tubes, last);
  marks.focusAt = last[0];
  tookBack();
}

function restart(): void {
  if (!page.atStake()) return;
  engine.restart(page.puzzle());
  tookBack();
}

/** The search comes before the price: that no way is left is told for nothing. */
function hint(): void {
  if (page.isOver()) return;
  const puzzle = page.puzzle();
  const { move, stuck } = engine.hint(puzzle.tubes);
  if (!move) {
    feedback("bad");
    ui.toast({ icon: "info", title: t("stuck"), sub: t(stuck ? "stuckSub" : "noHintSub") });
  } else if (payHint(HINT_COST)) {
    puzzle.hints++;
    [marks.lifted, marks.hinted] = move;
    if (view.root.contains(document.activeElement)) view.focusTube(marks.hinted);
    marks.focusAt = marks.hinted;
    feedback("coin");
    page.changed();
  }
}

function addTube(): void {
  const puzzle = page.puzzle();
  if (page.isOver() || puzzle.extra || !payHint(EXTRA_COST)) return;
  puzzle.extra = true;
  view.build(puzzle.tubes.push([]));
  layout();
  feedback("coin");
  ui.toast({ icon: "plus", title: t("extraAdded") });
  page.changed();
}

/** 0 is the tenth tube. */
function useDigit(digit: number): void {
  const place = (digit + 9) % 10;
  if (place >= page.puzzle().tubes.length) return;
  view.focusTube(place);
  tap(place);
}

function useKey(event: KeyboardEvent): boolean {
  const digit = /^(?:Digit|Numpad)(\d)$/.exec(event.code)?.[1];
  if (Tavrin.undoKey(event)) undo();
  else if (withModifier(event)) return false;
  else if (isArrow(event)) view.useArrow(event);
  else if (digit) useDigit(Number(digit));
  else if (event.key === "Escape" && marks.lifted >= 0) {
    putDown();
    page.draw();
  } else if (Tavrin.keyIs(event, "h")) hint();
  else if (Tavrin.keyIs(event, "r")) restart();
  else if (day === null && Tavrin.keyIs(event, "n")) page.askNew();
  else return false;
  return true;
}

const keys: KeyRow[] = [
  ["1 … 9, 0", t("kPick")],
  ["← ↑ → ↓", t("kMove")],
  ["Space / Enter", t("kPour")],
  ["Esc", t("kDrop")],
  ["U / Ctrl+Z", t("undo")],
  ["H", t("kHint")],
  ["R", t("kRestart")],
];
if (day === null) keys.push(["N", t("kNew")]);

page.start({
  view: screen,
  tutorial: tutorialPages(t, [1, 2, 3], tutorial),
  help: () => ({ rules: t("rules", { h: num(HINT_COST), x: num(EXTRA_COST) }), keys }),
  buttons: [{ icon: "undo", label: t("undo"), onClick: undo }, day === null && page.newButton],
  useKey,
  keyOptions: { repeats: isArrow },
  showEmpty,
});
followSize(screen, layout);
