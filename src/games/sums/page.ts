/*
 * Connects the rules, the view and the shared puzzle frame, which calls back here to create,
 * resume, press, score and draw. A press goes through decide, which corrects a wrong choice at
 * once and counts it as a mistake, so the marks always agree with the solution. A paid hint ends
 * in the same step, mark. The text in answer is written by presses and hints and read by the
 * status line. Many functions refer to puzzle, which is defined after them, so they must not run
 * before that point.
 */
import { Tavrin } from "../../core/tavrin";
import { makeStarPuzzle } from "../../game-kit/frames/puzzle/star-puzzle";
import { makeChoices } from "../../game-kit/page/choices";
import { openPage } from "../../game-kit/page/page";
import { payHint } from "../../game-kit/page/paid-hint";
import { middleRow } from "../../game-kit/panels/elements";
import { openSettings, settingRow, settingsButton } from "../../game-kit/panels/settings";
import { isWhole } from "../../game-kit/rules/checks";
import { about } from "./about";
import { SumsEngineFactory } from "./engine";
import { KEPT, noMarks, OPEN, rightMark } from "./lines";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { type Game, makeView, type Tool } from "./view";

const HINT_COST = 10;

const engine = SumsEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { feedback, keyIs, num, ui } = Tavrin;
/**
 * The view calls setTool only on a click, by which time puzzle exists.
 */
const view = makeView(engine, t, setTool);

const choices = makeChoices<{ tool: Tool; autoRing: boolean }>(page.ctx, {
  tool: { allowed: ["erase", "keep"], fallback: "erase" },
  autoRing: { allowed: [false, true], fallback: false },
});
const tool = (): Tool => choices.last().tool;
const otherTool = (): Tool => (tool() === "keep" ? "erase" : "keep");
let answer = ""; // text about the last press
const mistakesText = ({ mistakes }: Game) => t("mistakesN", { m: num(mistakes) });

function setTool(next: Tool): void {
  if (next === tool()) return;
  choices.keep({ tool: next });
  feedback("select");
  puzzle.draw();
}

/**
 * With the setting on, this puts a new array in st, so a reference to the marks taken earlier goes
 * stale.
 */
function ringFinishedLines(sums: Game): void {
  if (choices.last().autoRing) sums.st = engine.ringDone(sums, sums.st);
}

/** Whether all extra numbers are gone. */
const onlyRingsLeft = (sums: Game): boolean =>
  sums.st.every((mark, cell) => sums.keep[cell] || mark !== OPEN);

/** What to say besides the mistakes: nothing more about a solved board. */
function note(sums: Game): string {
  if (puzzle.isOver()) return "";
  return onlyRingsLeft(sums) ? t("ringRest") : answer;
}

/** Gives an open cell its mark from the solution. */
function mark(sums: Game, cell: number): void {
  sums.st[cell] = rightMark(sums, cell);
  // One mark can clear the last extra digit of both its row and its column, so the lines are
  // checked after each mark.
  ringFinishedLines(sums);
}

/** Marks an open cell correctly, whichever tool was used. The wrong tool counts as a mistake. */
function decide(sums: Game, cell: number, used: Tool): boolean {
  // A decided cell is left alone: no mistake is counted, and false reports that nothing changed.
  if (sums.st[cell] !== OPEN) return false;
  const isKept = rightMark(sums, cell) === KEPT;
  answer = "";
  // The tool is right when both sides agree. Using erase on a digit that stays gives true against
  // false: a mistake is counted, and the digit is ringed all the same.
  if (isKept === (used === "keep")) feedback(isKept ? "select" : "tap");
  else {
    sums.mistakes++;
    sums.miss.push(cell);
    feedback("bad");
    ui.shake(puzzle.grid().cells()[cell]);
    answer = t(isKept ? "wrongErase" : "wrongKeep");
  }
  mark(sums, cell);
  return true;
}

/** The first key press only shows which cell has the focus, so that no number is marked blindly. */
function decideFocused(used: Tool): void {
  const grid = puzzle.grid();
  if (!grid.hasFocus()) grid.takeFocus();
  else if (decide(puzzle.current(), grid.focusCell(), used)) puzzle.changed();
}

function hint(): void {
  const sums = puzzle.current();
  const found = engine.hint(sums, sums.st);
  // The search comes first, so payHint isn't even called when deduction finds no cell.
  if (!found || !payHint(HINT_COST)) return;
  // Only the cell is needed, as mark takes the value from the solution. Deduction from correct
  // marks gives the same value.
  const [cell] = found;
  sums.hints++;
  sums.hinted.push(cell);
  puzzle.grid().setFocus(cell);
  feedback("coin");
  answer = t("hintUsed");
  mark(sums, cell);
  puzzle.changed();
}

function showSettings(): void {
  const onChange = (autoRing: boolean) => {
    choices.keep({ autoRing });
    // The new choice is stored before this call, which reads it. Switching on rings the lines that
    // are already finished; switching off leaves existing rings in place.
    ringFinishedLines(puzzle.current());
    puzzle.changed();
  };
  const control = ui.switch(choices.last().autoRing, onChange, t("autoRingL"));
  openSettings([settingRow(t("autoRingL"), control)], t("autoRingNote"));
}

function useKey(event: KeyboardEvent): boolean {
  if (keyIs(event, "e") || event.key === "Delete" || event.key === "Backspace") {
    decideFocused("erase");
  } else if (keyIs(event, "k")) decideFocused("keep");
  else if (keyIs(event, "t")) setTool(otherTool());
  else if (keyIs(event, "h")) hint();
  else return false;
  return true;
}

const puzzle = makeStarPuzzle<Game>(page, {
  sizes: engine.SIZES,
  defaultSize: 5,
  dailySize: 6,
  pay: {
    5: { coins: 4, points: 15 },
    6: { coins: 7, points: 28 },
    7: { coins: 12, points: 50 },
  },
  create(n, random) {
    const game = engine.generate(n, random);
    // The engine returns null if none of its tries can be solved by deduction, and that null is
    // passed on.
    return game && { ...game, st: noMarks(n), mistakes: 0, hints: 0, miss: [], hinted: [] };
  },
  resume(saved) {
    // The engine checks the rules' own fields but not miss and hinted, which are cleaned
    // separately below.
    if (!engine.valid(saved)) return null;
    const { n, d, keep, rows, cols, st, mistakes, hints } = saved;
    // A damaged list loses its bad entries, or becomes empty, instead of costing the player the
    // whole game. Cells must lie from 0 to n * n - 1, so 0 to 24 for side 5.
    const cells = (list: unknown): number[] =>
      Array.isArray(list) ? list.filter((cell) => isWhole(cell, 0, n * n - 1)) : [];
    const [miss, hinted] = [saved.miss, saved.hinted].map(cells);
    return { n, d, keep, rows, cols, st, mistakes, hints, miss, hinted };
  },
  firstFocus: () => 0,
  tap: (sums, cell) => decide(sums, cell, tool()),
  // Holding a cell uses the other tool for that one press, without changing the chosen one.
  hold: (sums, cell) => decide(sums, cell, otherTool()),
  atStake: ({ st }) => st.some((mark) => mark !== OPEN),
  solved: (sums) => engine.solved(sums, sums.st),
  stars: ({ mistakes }) => engine.stars(mistakes),
  result(sums) {
    const { n, mistakes, hints } = sums;
    // One hint is enough to lose the clean result. The daily award looks at mistakes alone, so
    // hints don't cost it.
    const isClean = mistakes + hints === 0;
    return {
      title: t("solvedT"),
      note: isClean ? t("clean") : undefined,
      lines: [
        { label: t("mistakesL"), value: num(mistakes) },
        { label: t("hints"), value: num(hints) },
      ],
      daily: { label: mistakesText(sums) },
      awards: [...(isClean && n >= 6 ? ["sum-clean"] : []), ...(n === 7 ? ["sum-big"] : [])],
      dailyAwards: mistakes === 0 ? ["sum-daily"] : [],
      delay: 650,
    };
  },
});

puzzle.start({
  prefix: "su",
  text: { daily: t("dailySu") },
  grid: {
    dir: document.dir,
    makeHead: view.makeHead,
    cellName: (place, cell) => t("cellN", { ...place, v: num(puzzle.current().d[cell]) }),
  },
  tutorial,
  keys: [
    ["Space / Enter", t("kUse")],
    ["E / Delete", t("erase")],
    ["K", t("kKeep")],
    ["T", t("kTool")],
    ["H", t("hint")],
  ],
  useKey,
  topButton: settingsButton(showSettings),
  tools: middleRow(view.tools),
  buttons: [
    {
      icon: "bulb",
      label: t("hintCost", { c: num(HINT_COST) }),
      onClick: hint,
      // a second tap would pay for another hint
      onMade: (button) => button.toggleAttribute("data-once", true),
    },
  ],
  status: (sums) => [mistakesText(sums), note(sums)],
  build(sums, grid) {
    // The text about the last press belongs to the board before this one.
    answer = "";
    view.build(sums, grid);
  },
  // The chosen tool is handed over at each drawing, which is why setTool has to redraw.
  draw: (sums, grid) => view.draw(sums, grid, tool()),
});
