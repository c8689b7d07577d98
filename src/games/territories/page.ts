/*
 * Runs the page of the puzzle: it gives `makeStarPuzzle` the rules for making, resuming, changing
 * and scoring a game, then starts it. Each game object carries its own regions, marks, mistakes
 * and undo stack, and the callbacks change it in place. The engine makes the boards and judges the
 * marks, while the view draws them. The switch for automatic crosses lives outside the game, so it
 * affects only drawing and is not part of the undo history.
 */
import { Tavrin } from "../../core/tavrin";
import { makeStarPuzzle } from "../../game-kit/frames/puzzle/star-puzzle";
import { makeChoices } from "../../game-kit/page/choices";
import { openPage } from "../../game-kit/page/page";
import { openSettings, settingRow, settingsButton } from "../../game-kit/panels/settings";
import { isWhole } from "../../game-kit/rules/checks";
import { about } from "./about";
import type { Mark } from "./board";
import { TerritoriesEngineFactory, type TerritoriesGame } from "./engine";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

/** A cell and its mark before a tap, or -1 and the whole board before it was cleared. */
type Step = [cell: number, mark: Mark] | [cell: -1, board: Mark[]];

interface Game extends TerritoriesGame {
  stack: Step[]; // for undo, oldest first
}

const SAVED_STEPS = 200;

const engine = TerritoriesEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { num, feedback, ui } = Tavrin;
const view = makeView(engine, t);
const choices = makeChoices<{ auto: boolean }>(page.ctx, {
  auto: { allowed: [false, true], fallback: false },
});

/**
 * Checks one undo step from a saved game. On a 6 x 6 board, a cell must be from 0 to 35, and a
 * step with -1 must hold a list of 36 marks. The check of a single mark relies on `EMPTY` and
 * `ANIMAL` being the lowest and highest marks.
 */
function isStep(step: unknown, n: number): step is Step {
  if (!Array.isArray(step)) return false;
  const [cell, before] = step;
  if (cell === -1) return Array.isArray(before) && before.length === n * n;
  return isWhole(cell, 0, n * n - 1) && isWhole(before, engine.EMPTY, engine.ANIMAL);
}

function showSettings(): void {
  const autoCross = t("autoCross");
  const onChange = (isOn: boolean) => {
    // The choice must be stored before drawing, because `draw` below reads it again through
    // `choices.last()`.
    choices.keep({ auto: isOn });
    puzzle.draw();
  };
  const control = ui.switch(choices.last().auto, onChange, autoCross);
  openSettings([settingRow(autoCross, control)], t("autoNote"));
}

const puzzle = makeStarPuzzle<Game>(page, {
  sizes: engine.SIZES,
  defaultSize: 6,
  dailySize: 7,
  pay: {
    6: { coins: 4, points: 15 },
    7: { coins: 6, points: 25 },
    8: { coins: 9, points: 40 },
  },
  isSlow: true,
  create(n, random) {
    const game = engine.generate(n, random);
    // A failed generation passes on its null. The solution is left out of the game, as clashes and
    // the win are worked out from the regions and marks alone.
    return game && { n, reg: game.reg, g: game.reg.map(() => 0), mistakes: 0, stack: [] };
  },
  resume(saved) {
    if (!engine.valid(saved)) return null;
    const { n, reg, g, mistakes } = saved;
    // A save without a usable stack can still be resumed, only with nothing to undo. Steps that
    // fail the check are dropped one by one.
    const stack = Array.isArray(saved.stack) ? saved.stack : [];
    return { n, reg, g, mistakes, stack: stack.filter((step) => isStep(step, n)) };
  },
  // Only the newest steps are saved. `slice` copies them, so the running game keeps its full
  // history.
  snapshot: (game) => ({ ...game, stack: game.stack.slice(-SAVED_STEPS) }),
  firstFocus: () => 0,
  tap(game, i) {
    const { n, reg, g, stack } = game;
    // The old mark must be stored before `cycle` replaces it, while the clash below has to be
    // judged with the new mark in place.
    stack.push([i, g[i]]);
    g[i] = engine.cycle(g[i]);
    const isAnimal = g[i] === engine.ANIMAL;
    if (isAnimal && engine.conflicts(n, reg, g)[i]) {
      game.mistakes++; // undo doesn't reduce the count: trying out cells has its price
      feedback("bad");
    } else feedback(isAnimal ? "select" : "tap");
    return true;
  },
  undo(game, focus) {
    const step = game.stack.pop();
    if (!step) return null;
    const [cell, before] = step;
    // A number means that a single cell was tapped. Otherwise `before` is the whole board from
    // before a reset, and the focus stays where it was.
    if (typeof before === "number") {
      game.g[cell] = before;
      return cell;
    }
    game.g = before;
    return focus;
  },
  reset(game) {
    // The old array itself goes on the stack, so the marks must be cleared in a new array.
    // Emptying the old one in place would also wipe what undo brings back.
    game.stack.push([-1, game.g]);
    game.g = game.g.map(() => engine.EMPTY);
  },
  atStake: ({ g }) => g.some((mark) => mark !== engine.EMPTY),
  solved: ({ n, reg, g }) => engine.won(n, reg, g),
  stars: ({ mistakes }) => engine.stars(mistakes),
  result({ n, mistakes }) {
    // A 7 x 7 board without mistakes earns only "tr-clean", an 8 x 8 board with mistakes only
    // "tr-big", and an 8 x 8 board without mistakes both.
    const isClean = mistakes === 0;
    return {
      title: t("solvedTr"),
      note: isClean ? t("perfect") : undefined,
      lines: [{ label: t("mistakesL"), value: num(mistakes) }],
      daily: { label: t("mistakesN", { m: num(mistakes) }) },
      awards: [...(isClean && n >= 7 ? ["tr-clean"] : []), ...(n === 8 ? ["tr-big"] : [])],
      dailyAwards: isClean ? ["tr-daily"] : [],
      delay: 900,
      isSkippable: true,
    };
  },
});

puzzle.start({
  prefix: "tr",
  text: {
    daily: t("dailyTr"),
    reset: t("trClear"),
    stars: (s) => t("starsN", { s }),
  },
  tutorial,
  keys: [
    ["Space / Enter", t("kCycle")],
    ["U / Ctrl+Z", t("undo")],
  ],
  topButton: settingsButton(showSettings),
  status({ n, g, mistakes }) {
    const animals = g.filter((mark) => mark === engine.ANIMAL).length;
    return [t("placed", { a: num(animals), n: num(n) }), t("mistakesN", { m: num(mistakes) })];
  },
  build: view.build,
  draw: (game, grid) => view.draw(game, grid, choices.last().auto),
});
