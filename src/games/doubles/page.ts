/*
 * Connects the doubles engine to a goal game, a board view and the inputs. Swipes, arrow buttons
 * and direction keys all end in `go`, which lets the engine change the state in place, draws the
 * turn and then hands it to the game. `game.start` comes last, when the view, the pad and the
 * swipe reader exist.
 */
import { Tavrin } from "../../core/tavrin";
import type { Direction } from "../../core/ui/controls";
import { makeGoalGame } from "../../game-kit/frames/score/goal-game";
import { keyDirection } from "../../game-kit/input/directions";
import { readSwipes } from "../../game-kit/input/swipe";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { about } from "./about";
import { type Doubles, DoublesEngineFactory } from "./engine";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeDoublesView } from "./view";

const SWIPE = 24; // pixels
/** Delay before each sheet: normally, and with reduced motion. */
const SHEET_DELAY_MS = { goal: [450, 150], over: [700, 200] };

const engine = DoublesEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { num, ui, achievements } = Tavrin;
const goal = { g: num(engine.GOAL) };

const view = makeDoublesView(engine.SIZE);
const pad = ui.arrowPad(
  { up: t("mvUp"), down: t("mvDown"), left: t("mvLeft"), right: t("mvRight") },
  go,
);

const game = makeGoalGame<Doubles>(page, {
  newGame: engine.newGame,
  // Copies the fields by name, so anything else in the record is dropped. That includes `won`,
  // which `valid` doesn't vouch for.
  restore(saved) {
    if (!engine.valid(saved)) return null;
    const { b, score, moves, seed } = saved;
    return { b, score, moves, seed };
  },
  maxTile: (S) => engine.maxTile(S.b),
  moves: (S) => [t("movesL"), S.moves],
  award: "db-2048",
});

function go(direction: Direction): void {
  if (!game.isOpen()) return;
  const S = game.state();
  const turn = engine.move(S, direction);
  // Null means that no tile could slide. The engine has then counted no move and added no tile, so
  // there is nothing to draw or report.
  if (!turn) {
    Tavrin.feedback("tap");
    return;
  }
  const biggest = engine.maxTile(S.b);
  if (biggest >= 4096) achievements.unlock("db-4096");
  if (day !== null && biggest >= 1024) achievements.unlock("db-daily");
  view.draw(S.b, turn);
  game.moved(turn);
}

const swipes = readSwipes({
  area: view.board,
  distance: SWIPE,
  acts: "once",
  // Turns away a second finger while a swipe is held. `swipes` is read when an event arrives,
  // after it has been assigned.
  onDown: (event): boolean => event.isPrimary || !swipes.isHeld(),
  onSwipe: go,
});

game.start({
  prefix: "db",
  board: view.board,
  controls: [pad],
  daily: t("dailyDb"),
  reset: (S) => view.draw(S.b),
  spoken: (S) => ({ m: num(engine.maxTile(S.b)) }),
  // With reduced motion the goal sheet waits 150 ms instead of 450, because there are no tile
  // animations to wait for.
  wait: (sheet) => SHEET_DELAY_MS[sheet][ui.reduceMotion() ? 1 : 0],
  onOver: () => Tavrin.feedback("bad"),
  useKey(event) {
    const direction = keyDirection(event);
    if (direction) go(direction);
    return direction !== null;
  },
  keyOptions: { repeats: (event) => keyDirection(event) !== null },
  tutorial: tutorialPages((key) => t(key, goal), [1, 2, 3], drawings),
  help: () => ({
    rules: t("rules", goal),
    keys: [
      ["← ↑ → ↓", t("kSlide")],
      ["W A S D", t("kSlide")],
    ],
  }),
});
