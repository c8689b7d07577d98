import { Tavrin } from "../../../core/tavrin";
import { makeCellGrid } from "../../boards/cell-grid";
import { isArrow } from "../../input/arrows";
import { withModifier } from "../../input/keys";
import type { KeyRow } from "../../page/help";
import type { GamePage } from "../../page/page";
import { starsText } from "../../page/results";
import { tutorialPages } from "../../page/tutorial";
import { boardWithSide } from "../../panels/side";
import { makePicker } from "./picker";
import { type Ending, makePuzzle, type PuzzlePage } from "./puzzle";
import { starEnding } from "./star-ending";
import type { StarPuzzle, StarRules, StarText, StarView } from "./star-game";
import { makeStarSide } from "./star-side";

/** A solo puzzle on a square grid of buttons, in several sizes, that is graded in stars. */
export function makeStarPuzzle<P extends StarPuzzle>(
  game: GamePage<StarText>,
  rules: StarRules<P>,
  view: StarView<P>,
) {
  const { t, day } = game;
  const { text } = view;
  const sizeText = (n: number) => t("sizeN", { n: Tavrin.num(n) });
  const grid = makeCellGrid({
    prefix: view.prefix,
    name: t("board"),
    cellName: (place) => t("cellN", place),
    onTap: tap,
    onHold: rules.hold && hold,
    ...view.grid,
  });
  const picker = makePicker(game, {
    key: "n",
    choices: rules.sizes,
    name: sizeText,
    usual: rules.defaultSize,
    daily: rules.dailySize,
    badge: text.daily,
    label: text.newPuzzle,
    more: view.topButton && [view.topButton],
    askNew: (prepare) => page.askNew(prepare),
  });
  picker.root.classList.add("tv-startop");
  const side = makeStarSide(text, reset);
  const page: PuzzlePage<P> = makePuzzle<P>(game, {
    newTitle: text.newPuzzle,
    create: (random) => rules.create(picker.preferred(), random),
    snapshot: (puzzle, stamp) => ({ ...(rules.snapshot?.(puzzle) ?? puzzle), ...stamp }),
    resume: rules.resume,
    atStake: rules.atStake,
    isOver: rules.solved,
    end,
    show(puzzle) {
      showBoard(puzzle.n);
      view.build?.(puzzle, grid);
    },
    draw(puzzle, isSolved) {
      grid.root.classList.toggle(`${view.prefix}-board--done`, isSolved);
      view.draw(puzzle, grid, isSolved);
      side.draw(rules.stars(puzzle), view.status(puzzle), page.atStake());
    },
  });

  function showBoard(n: number): void {
    grid.build(n, rules.firstFocus(n));
    picker.show(n);
  }

  function showEmpty(): void {
    showBoard(picker.preferred());
    side.draw(3, "", false);
  }

  function tap(cell: number): void {
    if (page.isOver()) return;
    grid.setFocus(cell);
    if (rules.tap(page.puzzle(), cell)) page.changed();
  }

  function hold(cell: number): void {
    if (page.isOver()) return;
    grid.setFocus(cell);
    rules.hold?.(page.puzzle(), cell);
    page.changed();
  }

  function undo(): void {
    const cell = page.isOver() ? null : (rules.undo?.(page.puzzle(), grid.focusCell()) ?? null);
    Tavrin.feedback(cell === null ? "bad" : "tap");
    if (cell === null) return;
    grid.setFocus(cell);
    page.changed();
  }

  function reset(): void {
    if (!page.atStake()) return;
    rules.reset?.(page.puzzle());
    Tavrin.feedback("tap");
    page.changed();
  }

  function end(puzzle: P, timeMs: number): Ending {
    const { n } = puzzle;
    const stars = rules.stars(puzzle);
    const { share = "", ...result } = rules.result(puzzle, stars);
    return starEnding(game, {
      ...result,
      stars,
      pay: rules.pay[n],
      timeMs,
      played: sizeText(n),
      shareLines: [day === null ? `${n}×${n}` : "", share + starsText(stars)],
      againLabel: text.newPuzzle,
    });
  }

  function useKey(event: KeyboardEvent): boolean {
    if (rules.undo && Tavrin.undoKey(event)) undo();
    else if (withModifier(event)) return false;
    else if (view.useKey?.(event)) return true;
    else if (day === null && Tavrin.keyIs(event, "n")) page.askNew();
    else if (isArrow(event) && !grid.hasFocus()) grid.takeFocus();
    else return false;
    return true;
  }

  function start(): void {
    const keys: KeyRow[] = [["← ↑ → ↓", t("kMove")], ...view.keys];
    if (day === null) keys.push(["N", t("kNew")]);
    page.start({
      view: boardWithSide(grid.root, [picker.root, ...side.rows, view.tools]),
      tutorial: tutorialPages(t, [1, 2, 3], view.tutorial),
      help: () => ({ rules: t("rules"), keys }),
      buttons: [
        rules.undo !== undefined && { icon: "undo", label: t("undo"), onClick: undo },
        ...(view.buttons ?? []),
        day === null && page.newButton,
      ],
      useKey,
      keyOptions: { repeats: isArrow },
      showEmpty: rules.isSlow ? showEmpty : undefined,
    });
  }

  const { puzzle, isOver, draw, changed } = page;
  const { prefs, setPrefs } = picker;
  return { start, puzzle, isOver, draw, changed, tap, hold, reset, prefs, setPrefs, grid };
}

export type StarPage<P extends StarPuzzle = StarPuzzle> = ReturnType<typeof makeStarPuzzle<P>>;
