import { Tavrin } from "../../../core/tavrin";
import { makeCellGrid } from "../../boards/cell-grid";
import { isArrow } from "../../input/arrows";
import { onKey, withModifier } from "../../input/keys";
import { type KeyRow, showRules } from "../../page/help";
import { askFirst, type GamePage, tellAlreadyDone } from "../../page/page";
import { type Pay, repeatPay, shareText, starPay, starsText } from "../../page/results";
import { slowStart } from "../../page/slow-start";
import { timeSince } from "../../time/play-clock";
import type { StarPuzzle, StarResult, StarRules, StarText, StarView } from "./star-game";
import { makeStarSide } from "./star-side";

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
  const side = makeStarSide({
    day,
    sizes: rules.sizes.map((value) => ({ value, label: sizeText(value) })),
    text,
    topButton: view.topButton,
    onSize: askSize,
    onReset: reset,
  });
  let puzzle: P;
  let isSolved = false;
  let startedAt = 0; // wall clock, ms

  function sizeText(n: number): string {
    return t("sizeN", { n: num(n) });
  }

  function readPrefs(): Prefs {
    const stored = ctx.store.get<Prefs | null>("prefs");
    const fits = stored && rules.sizes.includes(stored.n);
    return fits ? { ...stored } : { n: rules.defaultSize };
  }

  const setPrefs = (change: Partial<Prefs>) =>
    void ctx.store.set("prefs", Object.assign(prefs, change));
  const snapshot = () => ({
    ...(rules.snapshot?.(puzzle) ?? puzzle),
    daily: day,
    elapsed: timeSince(startedAt),
  });
  const atStake = () => !isSolved && rules.atStake(puzzle);

  function show(next: P, played: number): void {
    puzzle = next;
    isSolved = false;
    startedAt = Date.now() - played;
    grid.build(puzzle.n, rules.firstFocus(puzzle.n));
    view.build?.(puzzle, grid);
    side.showSize(puzzle.n);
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

  function askSize(n: number): void {
    if (n === puzzle.n) return;
    askFirst(atStake(), text.newPuzzle, () => {
      setPrefs({ n });
      newPuzzle(n);
    });
  }

  function draw(): void {
    grid.root.classList.toggle(`${view.prefix}-board--done`, isSolved);
    view.draw(puzzle, grid, isSolved);
    side.draw(rules.stars(puzzle), view.status(puzzle), atStake());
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
    const cell = isSolved ? null : (rules.undo?.(puzzle, grid.focusCell()) ?? null);
    Tavrin.feedback(cell === null ? "bad" : "tap");
    if (cell === null) return;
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

  /** Records a solved puzzle. Gives its pay, and the note on its result. */
  function record(result: StarResult, stars: number): { pay: Pay; note?: string } {
    const { awards, daily, dailyAwards, best, note } = result;
    const pay = starPay(rules.pay[puzzle.n], stars);
    awards.forEach(Tavrin.achievements.unlock);
    if (day === null) {
      const isBest = best && Tavrin.stats.best(about.id, best.key, best.value, true);
      return { pay, note: note ?? (isBest ? best.note : undefined) };
    }
    const isFirst = Tavrin.stats.daily(about.id, day, { ...daily, win: true, stars });
    dailyAwards.forEach(Tavrin.achievements.unlock);
    return { pay: isFirst ? pay : repeatPay(pay), note };
  }

  function win(): void {
    isSolved = true;
    const timeMs = timeSince(startedAt);
    const stars = rules.stars(puzzle);
    const result = rules.result(puzzle, stars);
    const { pay, note } = record(result, stars);
    Tavrin.feedback("good");
    draw();

    const isDaily = day !== null;
    const sizeOrDay = isDaily
      ? { label: t("daily"), value: num(day) }
      : { label: sizeText(puzzle.n), value: "" };
    void ctx.finishAfter(ui.reduceMotion() ? 200 : result.delay, {
      won: true,
      title: result.title,
      note,
      stars,
      timeMs,
      ...pay,
      lines: [sizeOrDay, ...result.lines, { label: t("time"), value: Tavrin.time(timeMs) }],
      shareText: shareText(
        about.name.fa,
        day,
        isDaily ? "" : `${puzzle.n}×${puzzle.n}`,
        `${result.share ?? ""}${starsText(stars)}`,
      ),
      againLabel: isDaily ? undefined : text.newPuzzle,
      onAgain: isDaily ? undefined : () => newPuzzle(prefs.n),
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
    ctx.main.append(el("div", { class: "tv-split" }, [slot, side.root]));
    ctx.mount();
    onKey(useKey, { repeats: isArrow });
  }

  const tutorial = () =>
    ([1, 2, 3] as const).map((page) => ({
      title: t(`tutTitle${page}`),
      text: t(`tutText${page}`),
      get art() {
        return view.tutorial()[page - 1];
      },
    }));

  /** Builds the page, then resumes the saved puzzle or makes a new one. */
  function start(): void {
    buildPage();
    const saved = ctx.loadSave();
    const resumed = saved && (saved.daily ?? null) === day ? rules.resume(saved) : null;
    const goesOn = resumed && !rules.solved(resumed);
    const n = day === null ? prefs.n : rules.dailySize;
    const begin = () => {
      ctx.autosave(() => !isSolved && snapshot());
      if (goesOn) show(resumed, Number(saved?.elapsed) || 0);
      else newPuzzle(n);
      tellAlreadyDone(about.id, day);
      ctx.tutorialIfNew(tutorial());
    };
    if (goesOn || !rules.isSlow) begin();
    else {
      showEmpty(n);
      slowStart(begin);
    }
  }

  function showEmpty(n: number): void {
    grid.build(n, rules.firstFocus(n));
    side.showSize(n);
    side.draw(3, "", false);
  }

  return { start, draw, tap, hold, reset, prefs, setPrefs, grid };
}

export type StarPage = ReturnType<typeof makeStarPuzzle>;
