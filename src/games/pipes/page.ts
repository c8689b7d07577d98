import { Tavrin } from "../../core/tavrin";
import { makeStarPuzzle, type StarPage } from "../../game-kit/frames/puzzle/star-puzzle";
import { isPress } from "../../game-kit/input/press-key";
import { openPage } from "../../game-kit/page/page";
import { about } from "./about";
import { PipesEngineFactory, type PipesGame } from "./engine";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView, WAVE_STEP } from "./view";

const engine = PipesEngineFactory();
const game = openPage(about, texts, { mood: "menu" });
const { t } = game;
const { num, feedback } = Tavrin;
const view = makeView(engine, t);

const waterOf = ({ n, base, rot }: PipesGame) => engine.flow(n, base, rot);

const page: StarPage = makeStarPuzzle<PipesGame>(
  game,
  {
    sizes: engine.SIZES,
    defaultSize: 5,
    dailySize: 7,
    pay: {
      5: { coins: 3, points: 10 },
      7: { coins: 5, points: 20 },
      9: { coins: 8, points: 35 },
    },
    create(n, random) {
      const puzzle = engine.generate(n, random);
      return puzzle && { ...puzzle, locked: puzzle.base.map(() => false), moves: 0 };
    },
    resume(saved) {
      if (!engine.valid(saved)) return null;
      const { n, base, rot, locked, moves, par } = saved;
      return { n, base, rot, locked, moves, par };
    },
    firstFocus: engine.source,
    tap(puzzle, i) {
      if (puzzle.locked[i]) {
        feedback("bad");
        view.refuse(i);
        return false;
      }
      const before = waterOf(puzzle).count;
      puzzle.rot[i] = (puzzle.rot[i] + 1) % 4;
      puzzle.moves++;
      feedback(waterOf(puzzle).count > before ? "select" : "tap");
      return true;
    },
    hold({ locked }, i) {
      locked[i] = !locked[i];
      feedback("place");
    },
    atStake: ({ moves }) => moves > 0,
    solved: ({ n, base, rot }) => engine.won(n, base, rot),
    stars: ({ moves, par }) => engine.stars(moves, par),
    result(puzzle, stars) {
      const { n, moves, par } = puzzle;
      const isClean = stars === 3;
      return {
        title: t("solvedPw"),
        note: isClean ? t("perfect") : undefined,
        lines: [
          { label: t("movesL"), value: num(moves) },
          { label: t("parL"), value: num(par) },
        ],
        daily: { label: t("movesN", { m: num(moves) }), moves },
        best: { key: `moves${n}`, value: moves, note: t("fewestN", { n: num(moves) }) },
        awards: [...(isClean && n >= 7 ? ["pw-clean"] : []), ...(n === 9 ? ["pw-big"] : [])],
        dailyAwards: ["pw-daily"],
        delay: 700 + WAVE_STEP * Math.max(...waterOf(puzzle).dist),
        isSkippable: true,
      };
    },
  },
  {
    prefix: "pw",
    text: {
      daily: t("dailyPw"),
      newPuzzle: t("pwNew"),
      stars: (s) => t("starsN", { s }),
    },
    tutorial,
    keys: [
      ["Space / Enter", t("kRotate")],
      ["L", t("kLock")],
    ],
    useKey(event) {
      const { grid } = page;
      if (Tavrin.keyIs(event, "l")) page.hold(grid.focusCell());
      else if (isPress(event)) page.tap(grid.focusCell());
      else return false;
      grid.takeFocus();
      return true;
    },
    status: (puzzle) =>
      [
        t("wetN", { a: num(waterOf(puzzle).count), n: num(puzzle.n ** 2) }),
        t("movesN", { m: num(puzzle.moves) }),
        t("parN", { p: num(puzzle.par) }),
      ].join(" · "),
    build: view.build,
    draw: view.draw,
  },
);

page.start();
