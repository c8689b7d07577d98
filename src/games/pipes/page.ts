/*
 * Connects the rules in the engine and the drawing in the view to the shared frame for star
 * puzzles. One object tells the frame how to create, restore, change and judge a game; another
 * adds the texts, keys, status and drawing. A game is changed in place, and its water is worked
 * out anew from its turns whenever it is needed, so the two can't disagree.
 */
import { Tavrin } from "../../core/tavrin";
import { makeStarPuzzle } from "../../game-kit/frames/puzzle/star-puzzle";
import { isPress } from "../../game-kit/input/press-key";
import { openPage } from "../../game-kit/page/page";
import { about } from "./about";
import { PipesEngineFactory, type PipesGame } from "./engine";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView, WAVE_STEP_MS } from "./view";

const engine = PipesEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { num, feedback } = Tavrin;
const view = makeView(engine, t);

const waterOf = ({ n, base, rot }: PipesGame) => engine.flow(n, base, rot);

const puzzle = makeStarPuzzle<PipesGame>(page, {
  sizes: engine.SIZES,
  defaultSize: 5,
  dailySize: 7,
  pay: {
    5: { coins: 3, points: 10 },
    7: { coins: 5, points: 20 },
    9: { coins: 8, points: 35 },
  },
  // Passes on null if the engine finds no puzzle within its tries.
  create(n, random) {
    const game = engine.generate(n, random);
    return game && { ...game, locked: game.base.map(() => false), moves: 0 };
  },
  // Copies the known fields one by one, so that anything else in the record is dropped.
  resume(saved) {
    if (!engine.valid(saved)) return null;
    const { n, base, rot, locked, moves, par } = saved;
    return { n, base, rot, locked, moves, par };
  },
  firstFocus: engine.source,
  tap(game, i) {
    if (game.locked[i]) {
      feedback("bad");
      view.refuse(i);
      return false;
    }
    // This has to be counted before the turn, which changes the game in place.
    const before = waterOf(game).count;
    game.rot[i] = (game.rot[i] + 1) % 4;
    game.moves++;
    feedback(waterOf(game).count > before ? "select" : "tap");
    return true;
  },
  hold({ locked }, i) {
    locked[i] = !locked[i];
    feedback("place");
  },
  atStake: ({ moves }) => moves > 0,
  // Goes by the water, so an arrangement other than the one in `base` wins too.
  solved: ({ n, base, rot }) => engine.won(n, base, rot),
  stars: ({ moves, par }) => engine.stars(moves, par),
  // The delay grows with the distance of the farthest tile, in step with the view's wave of light:
  // 12 steps give 700 + 45 * 12 = 1240 ms.
  result(game, stars) {
    const { n, moves, par } = game;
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
      delay: 700 + WAVE_STEP_MS * Math.max(...waterOf(game).dist),
      isSkippable: true,
    };
  },
});

puzzle.start({
  prefix: "pw",
  text: {
    daily: t("dailyPw"),
    stars: (s) => t("starsN", { s }),
  },
  tutorial,
  keys: [
    ["Space / Enter", t("kRotate")],
    ["L", t("kLock")],
  ],
  // Returns whether the key was used; for other keys the focus is left alone.
  useKey(event) {
    const grid = puzzle.grid();
    if (Tavrin.keyIs(event, "l")) puzzle.hold(grid.focusCell());
    else if (isPress(event)) puzzle.tap(grid.focusCell());
    else return false;
    grid.takeFocus();
    return true;
  },
  status: (game) => [
    t("wetN", { a: num(waterOf(game).count), n: num(game.n ** 2) }),
    t("movesN", { m: num(game.moves) }),
    t("parN", { p: num(game.par) }),
  ],
  build: view.build,
  draw: view.draw,
});
