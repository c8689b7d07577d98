import { Tavrin } from "../core/tavrin";
import { isArrow } from "./arrows";
import { type CellGrid, makeCellGrid } from "./cell-grid";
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

/** What a game keeps of a puzzle under way; it adds fields of its own. */
export interface StarPuzzle {
  n: number; // cells a side
}

/** The rules of a solo puzzle on a square board that grades its solver with one to three stars. */
export interface StarRules<P extends StarPuzzle> {
  sizes: readonly number[];
  defaultSize: number;
  dailySize: number;
  /** What three stars pay, by size. */
  pay: Record<number, Pay>;
  /** Makes a puzzle; null when the generator gave up, which is then asked again. */
  create(n: number, random: () => number): P | null;
  /** Reads a saved puzzle; null when it is damaged. */
  resume(saved: unknown): P | null;
  /** What is saved of a puzzle; all of it when not given. */
  snapshot?(puzzle: P): object;
  firstFocus(n: number): number;

  /** The player taps a cell. False when it refuses, so that there is nothing new to save. */
  tap(puzzle: P, cell: number): boolean;
  /** A long press or a right click on a cell. */
  hold?(puzzle: P, cell: number): void;
  /** Takes the last move back. Gives the cell where the focus goes, null when there is no move. */
  undo?(puzzle: P, focus: number): number | null;
  /** Clears the board of all that is at stake. */
  reset?(puzzle: P): void;

  /** Whether the player has done something that a new puzzle would throw away. */
  atStake(puzzle: P): boolean;
  solved(puzzle: P): boolean;
  /** The stars for the puzzle as it stands. */
  stars(puzzle: P): number;
  result(puzzle: P, stars: number): StarResult;
}

/** What a game says of a solved puzzle. */
export interface StarResult {
  title: string;
  note?: string;
  /** Lines of the result between its size or day and its time. */
  lines: { label: string; value: string }[];
  /** Stands before the stars in the shared text. */
  share?: string;
  /** The short result that the calendar shows of a daily, and further fields of its record. */
  daily: { label: string; [field: string]: unknown };
  /** A count whose lowest value is kept, but for dailies; `note` tells of a new one. */
  best?: { key: string; value: number; note: string };
  awards: string[];
  /** Awards that every solve of a daily can earn. */
  dailyAwards: string[];
  /** From the solving move to the result sheet, in ms. */
  delay: number;
}

/** The texts that every star puzzle has under these keys. */
export type StarText =
  | "board" // the board's name
  | "cellN" // a cell's
  | "sizeN"
  | "rules"
  | "kMove"
  | "kNew"
  | `tut${"Title" | "Text"}${1 | 2 | 3}`;

/** What the player sees and touches of it. */
export interface StarView<P extends StarPuzzle> {
  prefix: string; // of the game's own classes
  text: {
    daily: string;
    newPuzzle: string;
    reset?: string;
    /** Names the row of stars that the puzzle would earn now; without it there is no row. */
    stars?(count: string): string;
  };
  /** Drawings of the three pages of the tutorial. */
  tutorial: string[];
  /** Keys besides the arrows, and the one for a new puzzle. */
  keys: KeyRow[];
  /** A key of the game's own; tells whether it was used. */
  useKey?(event: KeyboardEvent): boolean;
  /** Stands in the row of the size picker. */
  topButton?: HTMLElement;
  status(puzzle: P): string;
  /** The board's cells were made anew for this puzzle. */
  build?(puzzle: P, grid: CellGrid): void;
  /** Brings the cells up to date and describes them. */
  draw(puzzle: P, grid: CellGrid, isSolved: boolean): void;
}

interface Prefs {
  n: number; // the size that the player likes
  [option: string]: unknown;
}

/** The page of a star puzzle: sizes, daily, moves, saving and resuming, keys, pay. */
export function makeStarPuzzle<P extends StarPuzzle>(
  { about, ctx, t, day }: GamePage<StarText>,
  rules: StarRules<P>,
  view: StarView<P>,
) {
  const { el, num, ui } = Tavrin;
  const { text } = view;
  const prefs = readPrefs();
  const grid = makeCellGrid({
    prefix: view.prefix,
    name: t("board"),
    cellName: (place) => t("cellN", place),
    onTap: tap,
    onHold: rules.hold && hold,
  });
  const top = middleRow();
  top.classList.add("tv-startop", "tv-above");
  const stars = el("p", { class: "tv-stars", role: "img" });
  const status = el("p", { class: "tv-starstatus", role: "status" });
  const resetButton = el(
    "button",
    { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", onclick: reset },
    [Tavrin.icon("rotate", 16), text.reset ?? ""],
  );
  let puzzle: P;
  let isSolved = false;
  let startedAt = 0; // wall clock, ms

  function readPrefs(): Prefs {
    const stored = ctx.store.get<Prefs | null>("prefs");
    const fits = stored && rules.sizes.includes(stored.n);
    return fits ? { ...stored } : { n: rules.defaultSize };
  }

  const savePrefs = () => void ctx.store.set("prefs", prefs);
  const elapsed = () => Date.now() - startedAt;
  const sizeText = (n: number) => t("sizeN", { n: num(n) });
  const atStake = () => !isSolved && rules.atStake(puzzle);

  function show(next: P, played: number): void {
    puzzle = next;
    isSolved = false;
    startedAt = Date.now() - played;
    grid.build(puzzle.n, rules.firstFocus(puzzle.n));
    view.build?.(puzzle, grid);
    drawTop();
    draw();
  }

  function newPuzzle(n: number): void {
    const random = day === null ? Math.random : Tavrin.daily(about.id, day).rng;
    let next = rules.create(n, random);
    while (!next) next = rules.create(n, random);
    show(next, 0);
    ctx.save();
  }

  const askNew = () => askFirst(atStake(), text.newPuzzle, () => newPuzzle(prefs.n));

  function setSize(n: number): void {
    if (n === puzzle.n) return;
    const change = () => {
      prefs.n = n;
      savePrefs();
      newPuzzle(n);
    };
    askFirst(atStake(), text.newPuzzle, change, drawTop);
  }

  function drawTop(): void {
    const sizes = rules.sizes.map((value) => ({ value, label: sizeText(value) }));
    top.textContent = "";
    top.append(day === null ? ui.segmented(sizes, puzzle.n, setSize) : dailyBadge(text.daily, day));
    if (view.topButton) top.append(view.topButton);
  }

  function draw(): void {
    grid.root.classList.toggle(`${view.prefix}-board--done`, isSolved);
    view.draw(puzzle, grid, isSolved);
    status.textContent = unbroken(view.status(puzzle));
    resetButton.disabled = !atStake();
    if (text.stars) drawStars(rules.stars(puzzle), text.stars);
  }

  function drawStars(count: number, name: (count: string) => string): void {
    stars.setAttribute("aria-label", name(num(count)));
    stars.textContent = "";
    stars.append(starsText(count), el("span", { text: starsText(3 - count) }));
  }

  function tap(cell: number): void {
    if (isSolved) return;
    grid.setFocus(cell);
    if (rules.tap(puzzle, cell)) changed();
  }

  function hold(cell: number): void {
    if (isSolved) return;
    grid.setFocus(cell);
    rules.hold?.(puzzle, cell);
    changed();
  }

  function undo(): void {
    const cell = isSolved ? null : rules.undo?.(puzzle, grid.focusCell());
    Tavrin.feedback(typeof cell === "number" ? "tap" : "bad");
    if (typeof cell !== "number") return;
    grid.setFocus(cell);
    changed();
  }

  function reset(): void {
    if (!atStake()) return;
    rules.reset?.(puzzle);
    Tavrin.feedback("tap");
    changed();
  }

  function changed(): void {
    if (rules.solved(puzzle)) {
      win();
      return;
    }
    draw();
    ctx.save();
  }

  /** Grades, pays and records the solved puzzle; the result sheet follows. */
  function win(): void {
    isSolved = true;
    const timeMs = elapsed();
    const grade = rules.stars(puzzle);
    const result = rules.result(puzzle, grade);
    const { best } = result;
    let { note } = result;
    let pay = starPay(rules.pay[puzzle.n], grade);
    result.awards.forEach(Tavrin.achievements.unlock);
    if (day !== null) {
      const first = Tavrin.stats.daily(about.id, day, { ...result.daily, win: true, stars: grade });
      if (!first) pay = repeatPay(pay);
      result.dailyAwards.forEach(Tavrin.achievements.unlock);
    } else if (best && Tavrin.stats.best(about.id, best.key, best.value, true)) note ??= best.note;
    ctx.clearSave();
    Tavrin.feedback("good");
    draw();

    const size = { label: sizeText(puzzle.n), value: "" };
    ctx.finishAfter(ui.reduceMotion() ? 200 : result.delay, {
      won: true,
      title: result.title,
      note,
      stars: grade,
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
        `${result.share ?? ""}${starsText(grade)}`,
      ),
      againLabel: day === null ? text.newPuzzle : undefined,
      onAgain: day === null ? () => newPuzzle(prefs.n) : undefined,
    });
  }

  function useKey(event: KeyboardEvent): boolean {
    if (rules.undo && Tavrin.undoKey(event)) undo();
    else if (withModifier(event)) return false;
    else if (view.useKey?.(event)) return true;
    else if (day === null && Tavrin.keyIs(event, "n")) askNew();
    else if (isArrow(event) && !grid.hasFocus()) grid.takeFocus();
    else return false;
    return true;
  }

  function buildPage(): void {
    const keys: KeyRow[] = [["← ↑ → ↓", t("kMove")], ...view.keys];
    if (day === null) keys.push(["N", t("kNew")]);
    const showHelp = () => showRules(t("rules"), keys, () => ctx.showTutorial(tutorial()));
    ctx.button({ icon: "help", label: t("help"), onClick: showHelp });
    if (rules.undo) ctx.button({ icon: "undo", label: t("undo"), onClick: undo });
    if (day === null) ctx.button({ icon: "refresh", label: text.newPuzzle, onClick: askNew });

    const slot = el("div", { class: "tv-fit" }, grid.root);
    const side = [top, text.stars && stars, status, text.reset && middleRow(resetButton)];
    ctx.main.append(
      el("div", { class: "tv-split" }, [slot, el("div", { class: "tv-side" }, side)]),
    );
    ctx.mount();
    onKey(useKey);
  }

  const tutorial = () =>
    ([1, 2, 3] as const).map((page) => ({
      title: t(`tutTitle${page}`),
      text: t(`tutText${page}`),
      art: view.tutorial[page - 1],
    }));

  /** Builds the page, then resumes the saved puzzle or makes a new one. */
  function start(): void {
    buildPage();
    ctx.autosave(() =>
      isSolved
        ? { inProgress: false }
        : { ...(rules.snapshot?.(puzzle) ?? puzzle), daily: day, elapsed: elapsed() },
    );
    const saved = ctx.loadSave();
    const resumed = saved && (saved.daily ?? null) === day ? rules.resume(saved) : null;
    if (resumed && !rules.solved(resumed)) show(resumed, Number(saved?.elapsed) || 0);
    else newPuzzle(day === null ? prefs.n : rules.dailySize);
    tellAlreadyDone(about.id, day);
    ctx.tutorialIfNew(tutorial());
  }

  return { start, draw, tap, hold, reset, prefs, savePrefs, grid };
}

export type StarPage = ReturnType<typeof makeStarPuzzle>;

/** A text that breaks only between its parts. */
const unbroken = (text: string): string =>
  text
    .split(" · ")
    .map((part) => part.replace(/ /g, "\u00a0"))
    .join(" · ");
