/*
 * Connects the rules and view of a star-graded game to the general puzzle flow, the cell grid, the
 * size picker and the side panel. Taps, holds, undo and reset let the rules alter the current
 * puzzle and then call `changed`, which draws and saves it, or ends it through `end`. The closures
 * share `view`, `grid`, `picker` and `side`, which are unset until `start` fills them, so `start`
 * has to run before the other returned functions.
 */
import { Tavrin } from "../../../core/tavrin";
import { type CellGrid, makeCellGrid } from "../../boards/cell-grid";
import { isArrow } from "../../input/arrows";
import type { KeyRow } from "../../page/help";
import { askFirst, type GamePage } from "../../page/page";
import { starsText } from "../../page/results";
import { tutorialPages } from "../../page/tutorial";
import { boardWithSide } from "../../panels/side";
import { makePicker, type Picker } from "./picker";
import { type Ending, makePuzzle } from "./puzzle";
import { starEnding } from "./star-ending";
import type { StarPuzzle, StarRules, StarText, StarView } from "./star-parts";
import { makeStarSide } from "./star-side";

/**
 * A solo puzzle on a square grid of buttons, in several sizes, that is graded in stars. The returned
 * `grid` can't be used before `start`.
 */
export function makeStarPuzzle<P extends StarPuzzle>(
  page: GamePage<StarText>,
  rules: StarRules<P>,
) {
  const { t, day } = page;
  const sizeText = (n: number) => t("sizeN", { n: Tavrin.num(n) });
  let view: StarView<P>;
  let grid: CellGrid;
  let picker: Picker<number>;
  let side: ReturnType<typeof makeStarSide>;

  const puzzle = makePuzzle<P>(page, {
    newTitle: t("newPuzzle"),
    // Reads `preferred`, not `current`: with a resumed puzzle of size 5 and a last choice of 7,
    // the next puzzle has size 7.
    create: (random) => rules.create(picker.preferred(), random),
    snapshot: (game) => rules.snapshot?.(game) ?? game,
    resume: rules.resume,
    atStake: rules.atStake,
    isOver: rules.solved,
    end,
  });
  const { current, isOver, atStake, changed } = puzzle;

  function showBoard(n: number): void {
    grid.build(n, rules.firstFocus(n));
    picker.show(n);
  }

  function showEmpty(): void {
    showBoard(picker.preferred());
    // Three stars, no facts and a disabled reset button stand in until there is a puzzle to grade.
    side.draw(3, [], false);
  }

  function tap(cell: number): void {
    if (isOver()) return;
    // Focus moves before the rules are asked, so even a refused tap moves it.
    grid.setFocus(cell);
    if (rules.tap(current(), cell)) changed();
  }

  function hold(cell: number): void {
    if (isOver()) return;
    grid.setFocus(cell);
    // `hold` reports nothing back, so the puzzle is drawn and saved after every hold.
    rules.hold?.(current(), cell);
    changed();
  }

  function undo(): void {
    // Null covers a finished puzzle, a game without undo and no move to take back. Cell 0 is a
    // valid answer, hence the tests against null.
    const cell = isOver() ? null : (rules.undo?.(current(), grid.focusCell()) ?? null);
    Tavrin.feedback(cell === null ? "bad" : "tap");
    if (cell === null) return;
    grid.setFocus(cell);
    changed();
  }

  function reset(): void {
    if (!atStake()) return;
    askFirst(rules.asksToReset?.(current()) ?? false, view.text.reset ?? "", () => {
      rules.reset?.(current());
      Tavrin.feedback("tap");
      changed();
    });
  }

  function end(game: P, timeMs: number): Ending {
    const { n } = game;
    const stars = rules.stars(game);
    const { share = "", ...result } = rules.result(game, stars);
    // A size 5 puzzle shares "5×5" and then its stars; a daily leaves the size line empty.
    return starEnding(page, {
      ...result,
      stars,
      pay: rules.pay[n],
      timeMs,
      played: sizeText(n),
      shareLines: [day === null ? `${n}×${n}` : "", share + starsText(stars)],
      againLabel: t("newPuzzle"),
    });
  }

  function useKey(event: KeyboardEvent): boolean {
    // The order sets priority: a game's own keys win over N, and an arrow is used here only to
    // bring focus into the grid.
    if (rules.undo && Tavrin.undoKey(event)) undo();
    else if (view.useKey?.(event)) return true;
    else if (day === null && Tavrin.keyIs(event, "n")) puzzle.askNew();
    else if (isArrow(event) && !grid.hasFocus()) grid.takeFocus();
    else return false;
    return true;
  }

  function start(shown: StarView<P>): void {
    view = shown;
    const { text } = view;
    const keys: KeyRow[] = [["← ↑ → ↓", t("kMove")], ...view.keys];
    if (day === null) keys.push(["N", t("newPuzzle")]);
    // `view.grid` is spread last so that a game can replace the default cell names.
    grid = makeCellGrid({
      prefix: view.prefix,
      name: t("board"),
      cellName: (place) => t("cellN", place),
      onTap: tap,
      onHold: rules.hold && hold,
      ...view.grid,
    });
    picker = makePicker(page, {
      key: "n",
      choices: rules.sizes,
      name: sizeText,
      fallback: rules.defaultSize,
      daily: rules.dailySize,
      badge: text.daily,
      label: t("newPuzzle"),
      more: view.topButton && [view.topButton],
      askNew: puzzle.askNew,
    });
    picker.root.classList.add("tv-startop");
    side = makeStarSide(text, reset);
    // Comes last, because showing the first puzzle already uses the grid, picker and side.
    puzzle.start({
      view: boardWithSide(grid.root, [picker.root, ...side.rows, view.tools]),
      tutorial: tutorialPages(t, [1, 2, 3], view.tutorial),
      help: () => ({ rules: t("rules"), keys }),
      buttons: [
        rules.undo !== undefined && { icon: "undo", label: t("undo"), onClick: undo },
        ...(view.buttons ?? []),
        day === null && puzzle.newButton,
      ],
      useKey,
      keyOptions: { repeats: isArrow },
      showEmpty: rules.isSlow ? showEmpty : undefined,
      show(game) {
        showBoard(game.n);
        view.build?.(game, grid);
      },
      draw(game, isSolved) {
        grid.root.classList.toggle(`${view.prefix}-board--done`, isSolved);
        view.draw(game, grid, isSolved);
        // `atStake` is false once the puzzle is over, which disables reset.
        side.draw(rules.stars(game), view.status(game), atStake());
      },
    });
  }

  const { draw } = puzzle;
  // `grid` is returned as a function because it is still unassigned at this point.
  return { start, current, isOver, draw, changed, tap, hold, reset, grid: () => grid };
}
