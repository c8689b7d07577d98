import { Tavrin } from "../core/tavrin";
import { type CellGrid, isArrow, makeCellGrid } from "./cell-grid";
import {
  askFirst,
  dailyBadge,
  type GamePage,
  type KeyRow,
  middleRow,
  onKey,
  showRules,
  tellAlreadyDone,
  withModifier,
} from "./page";
import { type Pay, repeatPay, shareText, starPay, starsText } from "./results";

/** A puzzle under way; a game adds fields of its own. */
export interface StarPuzzle {
  n: number; // cells a side
}

/** What a game says of a solved puzzle. */
export interface StarWin {
  title: string;
  note?: string;
  /** Lines of the result between its size or day and its time. */
  lines: { label: string; value: string }[];
  /** Stands before the stars in the shared text. */
  share?: string;
  /** The short result that the calendar shows of a daily, and further fields of its record. */
  daily: { label: string; [field: string]: unknown };
  awards: string[];
  /** Awards that every solve of a daily can earn. */
  dailyAwards: string[];
  /** From the win to the result sheet, in ms. */
  delay: number;
}

/** The rules of a solo puzzle on a square board that grades its solver with one to three stars. */
export interface StarRules<P extends StarPuzzle> {
  sizes: readonly number[];
  defaultSize: number;
  dailySize: number;
  /** What three stars pay, by size. */
  pay: Record<number, Pay>;
  create(n: number, random: () => number): P;
  /** Reads a saved puzzle; null when it is damaged or solved. */
  resume(saved: unknown): P | null;
  /** What is saved of a puzzle; all of it when not given. */
  snapshot?(puzzle: P): object;
  firstFocus(n: number): number;
  /** Whether a new puzzle would throw something away. */
  atStake(puzzle: P): boolean;
  stars(puzzle: P): number;
  win(puzzle: P, stars: number): StarWin;
}

/** What the player sees and touches of it. */
export interface StarView<P extends StarPuzzle> {
  className: string; // of the board
  text: { board: string; daily: string; newPuzzle: string; rules: string };
  tutorial: { title: string; text: string; art: string }[];
  keys: KeyRow[];
  tap(cell: number): void;
  undo?(): void;
  /** A key of the game's own; tells whether it was used. */
  key?(event: KeyboardEvent): boolean;
  /** Stand beside the board, after the row with the size picker. */
  side: HTMLElement[];
  /** Stands in the row of the size picker. */
  topButton?: HTMLElement;
  /** Brings the board and the side up to date. */
  draw(puzzle: P, grid: CellGrid): void;
}

interface Prefs {
  n: number;
  [option: string]: unknown;
}

/** The page of a star puzzle: sizes, daily, saving and resuming, keys, pay. */
export function makeStarPuzzle<P extends StarPuzzle>(
  { about, ctx, day }: Pick<GamePage, "about" | "ctx" | "day">,
  rules: StarRules<P>,
  view: StarView<P>,
) {
  const { el, t, num, ui } = Tavrin;
  const prefs = readPrefs();
  const grid = makeCellGrid({
    className: view.className,
    label: view.text.board,
    onTap: view.tap,
    onFocus: () => render(),
  });
  const top = middleRow();
  top.classList.add("tv-above");
  let puzzle: P;
  let solved = false;
  let startedAt = 0; // wall clock, ms

  function readPrefs(): Prefs {
    const stored = ctx.store.get<Prefs | null>("prefs");
    const fits = stored && rules.sizes.includes(stored.n);
    return fits ? { ...stored } : { n: rules.defaultSize };
  }

  const savePrefs = () => void ctx.store.set("prefs", prefs);
  const elapsed = () => Date.now() - startedAt;
  const sizeText = (n: number) => `${num(n)}×${num(n)}`;

  function show(next: P, played: number): void {
    puzzle = next;
    solved = false;
    startedAt = Date.now() - played;
    grid.build(puzzle.n, rules.firstFocus(puzzle.n));
    render();
  }

  function newPuzzle(n: number): void {
    const random = day === null ? Math.random : Tavrin.daily(about.id, day).rng;
    show(rules.create(n, random), 0);
    ctx.save();
  }

  function render(): void {
    grid.root.classList.toggle(`${view.className}--solved`, solved);
    drawTop();
    view.draw(puzzle, grid);
  }

  function drawTop(): void {
    top.textContent = "";
    const sizes = rules.sizes.map((value) => ({ value, label: sizeText(value) }));
    top.appendChild(
      day === null ? ui.segmented(sizes, puzzle.n, setSize) : dailyBadge(view.text.daily, day),
    );
    if (view.topButton) top.appendChild(view.topButton);
  }

  const atStake = () => !solved && rules.atStake(puzzle);
  const askNew = () => askFirst(atStake(), view.text.newPuzzle, () => newPuzzle(prefs.n));

  function setSize(n: number): void {
    if (n === puzzle.n) return;
    const change = () => {
      prefs.n = n;
      savePrefs();
      newPuzzle(n);
    };
    askFirst(atStake(), view.text.newPuzzle, change, render);
  }

  /** The puzzle changed: shows and saves it. The cell becomes the focus cell. */
  function changed(cell?: number): void {
    if (cell !== undefined) grid.setFocus(cell);
    render();
    ctx.save();
  }

  /** Grades, pays and records the solved puzzle; the result sheet follows. */
  function win(): void {
    solved = true;
    const stars = rules.stars(puzzle);
    const result = rules.win(puzzle, stars);
    let pay = starPay(rules.pay[puzzle.n], stars);
    result.awards.forEach(Tavrin.achievements.unlock);
    if (day !== null) {
      const first = Tavrin.stats.daily(about.id, day, { ...result.daily, win: true, stars });
      if (!first) pay = repeatPay(pay);
      result.dailyAwards.forEach(Tavrin.achievements.unlock);
    }
    ctx.clearSave();
    Tavrin.feedback("good");
    render();

    const size = { label: sizeText(puzzle.n), value: "" };
    const timeMs = elapsed();
    ctx.finishAfter(ui.reduceMotion() ? 200 : result.delay, {
      won: true,
      title: result.title,
      note: result.note,
      stars,
      timeMs,
      ...pay,
      lines: [
        day === null ? size : { label: t("daily"), value: num(day) },
        ...result.lines,
        { label: t("time"), value: Tavrin.time(timeMs) },
      ],
      shareText: shareText(
        about.name.fa,
        day,
        day === null ? `${puzzle.n}×${puzzle.n}` : "",
        `${result.share ?? ""}${starsText(stars)}`,
      ),
      againLabel: day === null ? view.text.newPuzzle : undefined,
      onAgain: day === null ? () => newPuzzle(prefs.n) : undefined,
    });
  }

  function useKey(event: KeyboardEvent): boolean {
    if (view.undo && Tavrin.undoKey(event)) view.undo();
    else if (withModifier(event)) return false;
    else if (view.key?.(event)) return true;
    else if (day === null && Tavrin.keyIs(event, "n")) askNew();
    else if (isArrow(event) && !grid.hasFocus()) grid.takeFocus();
    else return false;
    return true;
  }

  function buildPage(): void {
    const showHelp = () =>
      showRules(
        view.text.rules,
        day === null ? [...view.keys, ["N", view.text.newPuzzle]] : view.keys,
        () => ctx.showTutorial(view.tutorial),
      );
    ctx.button({ icon: "help", label: t("help"), onClick: showHelp });
    if (view.undo) ctx.button({ icon: "undo", label: t("undo"), onClick: view.undo });
    if (day === null) ctx.button({ icon: "refresh", label: view.text.newPuzzle, onClick: askNew });
    const slot = el("div", { class: "tv-fit" }, grid.root);
    const side = el("div", { class: "tv-side" }, [top, ...view.side]);
    ctx.main.appendChild(el("div", { class: "tv-split" }, [slot, side]));
    ctx.mount();
    onKey(useKey);
  }

  /** Builds the page, then resumes the saved puzzle or makes a new one. */
  function start(): void {
    buildPage();
    ctx.autosave(() =>
      solved
        ? { inProgress: false }
        : { ...(rules.snapshot?.(puzzle) ?? puzzle), daily: day, elapsed: elapsed() },
    );
    const saved = ctx.loadSave();
    const resumed = saved && (saved.daily ?? null) === day ? rules.resume(saved) : null;
    if (resumed) show(resumed, Number(saved?.elapsed) || 0);
    else newPuzzle(day === null ? prefs.n : rules.dailySize);
    tellAlreadyDone(about.id, day);
    ctx.tutorialIfNew(view.tutorial);
  }

  return {
    start,
    render,
    changed,
    win,
    prefs,
    savePrefs,
    grid,
    puzzle: () => puzzle,
    solved: () => solved,
  };
}

export type StarPage<P extends StarPuzzle> = ReturnType<typeof makeStarPuzzle<P>>;
