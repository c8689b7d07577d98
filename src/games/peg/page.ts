/*
 * Runs the peg solitaire page. Pointer input arrives through press and drop, keys through useKey,
 * and both end in jumpTo, select or undo. These change the current game or the selection and then
 * notify the puzzle frame, whose draw callback passes the state to the view. The selection and the
 * cursor live in this module and are not part of the saved game.
 */
import { Tavrin } from "../../core/tavrin";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { arrowStep, isArrow } from "../../game-kit/input/arrows";
import { isPress } from "../../game-kit/input/press-key";
import { greetUnlessResumed } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { facts } from "../../game-kit/panels/facts";
import { badgeAbove, boardWithSide, makeStatus } from "../../game-kit/panels/side";
import { isWhole } from "../../game-kit/rules/checks";
import { about } from "./about";
import { colOf, holeAt, rowOf } from "./board";
import { followPointer } from "./drag";
import { PegEngineFactory } from "./engine";
import { ending, type Game } from "./result";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

const engine = PegEngineFactory();
const page = openPage(about, texts, { mood: "sudoku", accentSoft: about.soft });
const { ctx, t, day } = page;
const { feedback, num } = Tavrin;
const view = makeView();
const status = makeStatus();
/**
 * Fixed for the life of the page: the centre in free play, or the hole drawn for the day.
 */
const start = day === null ? engine.CENTRE : engine.dailyHole(Tavrin.daily(about.id, day).rng);
let selected = -1; // the cell of the selected peg; -1 for none
let cursor = engine.CENTRE;
let usesKeys = false; // whether the cursor is shown

const puzzle = makePuzzle<Game>(page, {
  newTitle: t("newBoard"),
  create: () => ({ ...engine.newGame(start), undos: 0 }),
  // A board without a jump gives false instead of a game, in line with resume, which turns down an
  // empty history.
  snapshot: (peg) => peg.history.length > 0 && peg,
  savedAs: "s",
  resume(saved) {
    const replayed = engine.replay(saved.start, saved.history);
    // Turns down a save that can't be replayed, has no jumps or, for a daily, began with another
    // hole than today's.
    if (!replayed?.history.length || (day !== null && replayed.start !== start)) return null;
    // The undo count can't be checked by replaying, so anything but a whole number from 0 becomes
    // 0.
    return { ...replayed, undos: isWhole(saved.undos, 0) ? saved.undos : 0 };
  },
  atStake: ({ history }) => history.length > 0,
  isOver: ({ board }) => engine.isOver(board),
  end: (peg) => ending(page, engine, peg),
});

function statusText(jumps: number): string {
  if (selected >= 0) return t("pickTarget");
  return t(jumps === 1 ? "oneJump" : "canMove", { n: num(jumps) });
}

const canJump = (cell: number) => engine.movesFrom(puzzle.current().board, cell).length > 0;

function select(cell: number): void {
  selected = cell;
  if (cell >= 0) feedback("select");
  puzzle.draw();
}

/** Jumps with the selected peg. Returns false if it can't land there. */
function jumpTo(cell: number, isDragged = false): boolean {
  const peg = puzzle.current();
  // With nothing selected this is a lookup from -1, which finds no jump, so callers needn't check
  // the selection first.
  const jump = engine.jumpAt(peg.board, selected, cell);
  if (!jump) return false;
  engine.applyMove(peg, jump.from, jump.to);
  selected = -1;
  // Keeps the cursor on the peg, so that the arrow keys go on from where it landed.
  cursor = cell;
  Tavrin.audio.sfx("pop");
  Tavrin.haptic("tap");
  view.playJump(jump, isDragged);
  puzzle.changed();
  return true;
}

/**
 * Returns whether a peg was picked up and a drag may begin. A jump is tried first, as the pressed
 * hole may be a landing place for the selected peg; after a jump there is nothing to drag.
 */
function press(cell: number): boolean {
  if (puzzle.isOver()) return false;
  usesKeys = false;
  if (jumpTo(cell)) return false;
  const takes = canJump(cell);
  // Only a peg that can't move gets the bad signal. An empty hole or a press beside the board just
  // clears the selection.
  if (!takes && puzzle.current().board[cell]) feedback("bad");
  select(takes ? cell : -1);
  return takes;
}

function drop(cell: number): void {
  // A peg dropped on its own hole stays selected, so the jump can still be finished with a tap.
  if (cell !== selected && !jumpTo(cell, true)) select(-1);
}

function undo(): void {
  if (puzzle.isOver()) return;
  const peg = puzzle.current();
  // Read before engine.undo removes it from the history, because playBack needs its cells.
  const last = peg.history[peg.history.length - 1];
  const isUndone = engine.undo(peg);
  feedback(isUndone ? "tap" : "bad");
  if (!isUndone) return;
  // Never lowered when play goes on; ending checks it for pg-clean.
  peg.undos++;
  selected = -1;
  view.playBack(last);
  puzzle.changed();
}

function moveCursor(event: KeyboardEvent): void {
  const [across, down] = arrowStep(event);
  // Gives -1 beyond the edge or in a corner, and the cursor then stays put. From cell 24, a step
  // to the right leads to 25.
  const next = holeAt(rowOf(cursor) + down, colOf(cursor) + across);
  if (next >= 0) cursor = next;
  usesKeys = true;
  puzzle.draw();
  view.root.focus();
}

function pressCursor(): void {
  usesKeys = true;
  if (jumpTo(cursor)) return;
  // Pressing the selected peg again deselects it, unlike a pointer press, which keeps it.
  if (canJump(cursor)) select(cursor === selected ? -1 : cursor);
  else {
    feedback("bad");
    puzzle.draw();
  }
}

/**
 * Returns whether the key was used. Escape counts only while a peg is selected.
 */
function useKey(event: KeyboardEvent): boolean {
  if (puzzle.isOver()) return false;
  if (Tavrin.undoKey(event)) undo();
  else if (event.key === "Escape" && selected >= 0) select(-1);
  else if (isArrow(event)) moveCursor(event);
  else if (isPress(event)) pressCursor();
  else return false;
  return true;
}

const pages = tutorialPages(t, [1, 2, 3], tutorial);
followPointer(view, { press, drop });
ctx.stat("pegs", t("pegs"));
puzzle.start({
  view: boardWithSide(view.root, [day !== null && badgeAbove(day, t("dailyPeg")), status.root]),
  tutorial: pages,
  help: () => ({
    rules: [t("tutText1"), t("tutText2")],
    keys: [
      ["← ↑ → ↓", t("move")],
      ["Space / Enter", t("selectJump")],
      ["Esc", t("deselect")],
      ["U / Ctrl+Z", t("undoMove")],
    ],
  }),
  buttons: [{ icon: "undo", label: t("undoMove"), onClick: undo }, puzzle.newButton],
  useKey,
  keyOptions: { repeats: isArrow },
  greet: greetUnlessResumed(page, pages),
  show() {
    selected = -1;
  },
  draw({ board }, isOver) {
    // With -1 selected there are no moves, so no landing places are marked.
    const landings = engine.movesFrom(board, selected).map(({ to }) => to);
    const shown = usesKeys && !isOver ? cursor : -1;
    // Counted from 1 for the reader: cell 24 is row 4, column 4.
    const place = t("cellN", { r: num(rowOf(cursor) + 1), c: num(colOf(cursor) + 1) });
    const label = shown < 0 ? t("pegs") : facts(place, t(board[cursor] ? "peg" : "hole"));
    view.draw({ board, selected, landings, cursor: shown, isOver, label });
    ctx.setStat("pegs", engine.pegCount(board));
    status.say(isOver ? "" : statusText(engine.legalMoves(board).length));
  },
});
