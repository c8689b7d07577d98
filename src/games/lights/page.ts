import { Tavrin } from "../../core/tavrin";
import { middleRow, openPage } from "../../game-kit/page";
import { makeStarPuzzle, type StarPage } from "../../game-kit/star-puzzle";
import { about } from "./about";
import { type Lights, LightsEngineFactory } from "./engine";
import { texts } from "./texts";
import { drawLight, tutorialPages } from "./view";

interface LightsGame {
  n: number; // lights a side
  start: Lights;
  cur: Lights;
  min: number; // the fewest presses
  moves: number; // presses made; one taken back still counts
  stack: number[]; // lights pressed, for undo, oldest first
}

const engine = LightsEngineFactory();
const game = openPage(about, texts, { mood: "menu" });
const { t } = game;
const { el, num, feedback } = Tavrin;

const status = el("p", { class: "tv-dim tv-center", role: "status" });
const restartButton = el(
  "button",
  { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", onclick: () => restart() },
  [Tavrin.icon("rotate", 16), t("restart")],
);

const page: StarPage<LightsGame> = makeStarPuzzle<LightsGame>(
  game,
  {
    sizes: engine.SIZES,
    defaultSize: 5,
    dailySize: 5,
    pay: {
      3: { coins: 2, points: 8 },
      5: { coins: 6, points: 25 },
      7: { coins: 12, points: 50 },
    },
    create(n, random) {
      const { start, min } = engine.generate(n, random);
      return { n, start, cur: start.slice(), min, moves: 0, stack: [] };
    },
    resume(saved) {
      if (!engine.valid(saved) || engine.lit(saved.cur) === 0) return null;
      const { n, start, cur, min, moves } = saved;
      const stack = "stack" in saved && Array.isArray(saved.stack) ? saved.stack : [];
      const isLight = (i: unknown) => Number.isInteger(i) && Number(i) >= 0 && Number(i) < n * n;
      return { n, start, cur, min, moves, stack: stack.filter(isLight) };
    },
    firstFocus: (n) => Math.floor((n * n) / 2),
    atStake: ({ moves }) => moves > 0,
    stars: ({ moves, min }) => engine.stars(moves, min),
    win({ n, moves, min }, stars) {
      const score = `${num(moves)} / ${num(min)}`;
      return {
        title: t("allOut"),
        note: stars === 3 ? t("perfect") : undefined,
        lines: [{ label: `${t("movesL")} / ${t("fewest")}`, value: score }],
        share: `${moves} / ${min} `,
        daily: { label: score },
        awards: [
          ...(stars === 3 && n >= 5 ? ["lit-perfect"] : []),
          ...(n === 7 ? ["lit-big"] : []),
        ],
        dailyAwards: stars === 3 ? ["lit-daily"] : [],
        delay: 650,
      };
    },
  },
  {
    className: "lt-board",
    text: {
      board: t("board"),
      daily: t("dailyLt"),
      newPuzzle: t("newPuzzle"),
      rules: t("rules"),
    },
    tutorial: tutorialPages(t),
    keys: [
      ["← ↑ → ↓", t("kMove")],
      ["Space / Enter", t("kPress")],
      ["U / Ctrl+Z", t("undo")],
      ["R", t("kRestart")],
    ],
    side: [status, middleRow(restartButton)],
    tap,
    undo,
    key(event) {
      if (!Tavrin.keyIs(event, "r")) return false;
      restart();
      return true;
    },
    draw({ cur, moves, min }, grid) {
      grid.cells().forEach((cell, i) => {
        const lit = cur[i] === 1;
        drawLight(cell, lit, `${t("cellN", grid.place(i))} · ${t(lit ? "on" : "off")}`);
      });
      status.textContent = t("movesOf", { m: num(moves), b: num(min) });
      restartButton.disabled = moves === 0 || page.solved();
    },
  },
);

function tap(i: number): void {
  if (page.solved()) return;
  const puzzle = page.puzzle();
  engine.press(puzzle.cur, puzzle.n, i);
  puzzle.moves++;
  puzzle.stack.push(i);
  feedback("select");
  page.changed(i);
  if (engine.lit(puzzle.cur) === 0) page.win();
}

/** A press is its own inverse. */
function undo(): void {
  const puzzle = page.puzzle();
  const i = page.solved() ? undefined : puzzle.stack.pop();
  if (i === undefined) {
    feedback("bad");
    return;
  }
  engine.press(puzzle.cur, puzzle.n, i);
  feedback("tap");
  page.changed(i);
}

function restart(): void {
  const puzzle = page.puzzle();
  if (page.solved() || puzzle.moves === 0) return;
  puzzle.cur = puzzle.start.slice();
  puzzle.moves = 0;
  puzzle.stack = [];
  feedback("tap");
  page.changed();
}

page.start();
