/*
 * Connects the lights engine to the star puzzle frame, which gets its rules, texts and drawing as
 * callbacks. A game begins in create or resume; tap and undo then change cur in place, while
 * solved, stars, result and draw read it. The start board is left as it was, since reset needs it.
 */
import { Tavrin } from "../../core/tavrin";
import { makeStarPuzzle } from "../../game-kit/frames/puzzle/star-puzzle";
import { openPage } from "../../game-kit/page/page";
import { isWhole } from "../../game-kit/rules/checks";
import { about } from "./about";
import { type Lights, LightsEngineFactory } from "./engine";
import { texts } from "./texts";
import { tutorial } from "./tutorial";

interface LightsGame {
  n: number; // lights along a side
  start: Lights;
  cur: Lights;
  min: number; // the fewest presses that solve it
  moves: number; // presses made, including undone ones
  stack: number[]; // lights pressed, for undo, oldest first
}

const engine = LightsEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { num, feedback } = Tavrin;

const puzzle = makeStarPuzzle<LightsGame>(page, {
  sizes: engine.SIZES,
  defaultSize: 5,
  dailySize: 5,
  pay: {
    3: { coins: 2, points: 8 },
    5: { coins: 6, points: 25 },
    7: { coins: 12, points: 50 },
  },
  // cur has to be a copy: press changes its board in place, and with a shared array the start
  // would change too.
  create(n, random) {
    const { start, min } = engine.generate(n, random);
    return { n, start, cur: start.slice(), min, moves: 0, stack: [] };
  },
  resume(saved) {
    if (!engine.valid(saved)) return null;
    const { n, start, cur, min, moves } = saved;
    // engine.valid doesn't check the stack. If it isn't a list, the game resumes with nothing to
    // undo; entries that aren't on the board are dropped, so a 3 x 3 game keeps only 0 to 8.
    const stack = Array.isArray(saved.stack) ? saved.stack : [];
    return { n, start, cur, min, moves, stack: stack.filter((i) => isWhole(i, 0, n * n - 1)) };
  },
  // The middle light: for n = 5, floor(25 / 2) = 12, in row 2 and column 2 counted from 0.
  firstFocus: (n) => Math.floor((n * n) / 2),
  tap(game, i) {
    engine.press(game.cur, game.n, i);
    game.stack.push(i);
    game.moves++;
    feedback("select");
    return true;
  },
  // Leaves moves as it is, so undoing doesn't win back a star.
  undo({ cur, n, stack }) {
    const i = stack.pop();
    if (i === undefined) return null;
    engine.press(cur, n, i); // a press is its own inverse
    return i;
  },
  reset(game) {
    game.cur = game.start.slice();
    game.moves = 0;
    game.stack = [];
  },
  asksToReset: ({ moves }) => moves > 8, // fewer are quickly made again
  atStake: ({ moves }) => moves > 0,
  solved: ({ cur }) => engine.lit(cur) === 0,
  // With min 7, up to 7 moves give three stars, 8 to 11 give two (1.5 * 7 = 10.5, rounded up) and
  // 12 or more give one.
  stars: ({ moves, min }) => engine.stars(moves, min),
  result({ n, moves, min }, stars) {
    const score = Tavrin.pair([moves, min]);
    const isPerfect = stars === 3;
    return {
      title: t("allOut"),
      note: isPerfect ? t("perfect") : undefined,
      lines: [{ label: `${t("moves")} / ${t("fewest")}`, value: score }],
      share: `${moves} / ${min} `,
      daily: { label: score },
      awards: [...(isPerfect && n >= 5 ? ["lit-perfect"] : []), ...(n === 7 ? ["lit-big"] : [])],
      dailyAwards: isPerfect ? ["lit-daily"] : [],
      delay: 650,
      isSkippable: true,
    };
  },
});

puzzle.start({
  prefix: "lt",
  text: { daily: t("dailyLt"), reset: t("restart") },
  tutorial,
  keys: [
    ["Space / Enter", t("kPress")],
    ["U / Ctrl+Z", t("undo")],
    ["R", t("kRestart")],
  ],
  useKey(event) {
    if (!Tavrin.keyIs(event, "r")) return false;
    puzzle.reset();
    return true;
  },
  status: ({ moves, min }) => [
    t("labelled", { label: t("moves"), value: num(moves) }),
    t("labelled", { label: t("fewest"), value: num(min) }),
  ],
  // a double tap would switch the lights back
  build: (_, { root }) => void root.toggleAttribute("data-once", true),
  draw({ cur }, grid) {
    // The cells must come in board order, because their index is used to look up cur.
    grid.cells().forEach((cell, i) => {
      cell.classList.toggle("lt-cell--lit", cur[i] === 1);
      grid.describe(i, t(cur[i] ? "on" : "off"));
    });
  },
});
