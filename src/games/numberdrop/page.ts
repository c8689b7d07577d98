/*
 * Joins the engine, the view and the shared frame for games with a goal. Pointer and keys both end
 * in `dropAt`, where the engine changes the state in place, the view films the returned turn and
 * `game.moved` hands it to the frame. The state is thus ahead of the picture while a film runs,
 * which is why the sheets wait for `view.timeLeft`.
 */
import { Tavrin } from "../../core/tavrin";
import { makeGoalGame } from "../../game-kit/frames/score/goal-game";
import { keyDirection } from "../../game-kit/input/directions";
import { typedDigit } from "../../game-kit/input/keys";
import { isPress } from "../../game-kit/input/press-key";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { scoreCard } from "../../game-kit/panels/score-card";
import { about } from "./about";
import { type NumberDrop, NumberDropEngineFactory } from "./engine";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeDropView } from "./view";

/** How long after the film each sheet opens, normally and with reduced motion. */
const SHEET_DELAYS_MS = { goal: [300, 150], over: [500, 200] };

const engine = NumberDropEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { num, ui, achievements } = Tavrin;
const goal = { g: num(engine.GOAL) };

/**
 * The view and `game` need each other. These callbacks may name `game` before it is declared
 * because they read it only when called, so the view must not call them while it is being made.
 */
const view = makeDropView(engine, {
  dropAt,
  isOpen: (): boolean => game.isOpen(),
  onChain: (merges): void => game.say(t("chainN", { n: num(merges) })),
});

const game = makeGoalGame<NumberDrop>(page, {
  newGame: engine.newGame,
  // Copies just the known fields of a valid record. `won` is left out, as `valid` doesn't vouch
  // for it.
  restore(saved) {
    if (!engine.valid(saved)) return null;
    const { g, cur, next, score, drops, seed } = saved;
    return { g, cur, next, score, drops, seed };
  },
  maxTile: (S) => engine.maxTile(S.g),
  moves: (S) => [t("dropsL"), S.drops],
  award: "nd-2048",
});

function dropAt(column: number): void {
  // The view calls this at the end of a drag without asking again whether the game is still open.
  if (!game.isOpen()) return;
  const S = game.state();
  const turn = engine.drop(S, column);
  view.setHover(column);
  // S is already the game after the turn. A refused drop has no turn, so the board is simply
  // repainted.
  view.show(S, turn ?? undefined);
  if (!turn) {
    Tavrin.feedback("bad");
    view.shake(column);
    game.say(t("fullCol"));
    return;
  }
  if (turn.steps.length >= 4) achievements.unlock("nd-chain");
  // `day` is null outside the daily game.
  if (day !== null && engine.maxTile(S.g) >= 512) achievements.unlock("nd-daily");
  game.moved(turn);
}

function sideStep(event: KeyboardEvent): number {
  const direction = keyDirection(event);
  return direction === "left" ? -1 : direction === "right" ? 1 : 0;
}

function useKey(event: KeyboardEvent): boolean {
  if (!game.isOpen()) return false;
  const digit = typedDigit(event) ?? 0;
  // `setHover` clamps the column, so at the edge the key does nothing but still counts as used.
  if (sideStep(event)) view.setHover(view.hover() + sideStep(event));
  else if (isPress(event) || keyDirection(event) === "down") dropAt(view.hover());
  else if (digit >= 1 && digit <= engine.COLS) dropAt(digit - 1);
  else return false;
  return true;
}

game.start({
  prefix: "nd",
  board: view.board,
  cards: [scoreCard(t("nextL"), view.next)],
  daily: t("dailyNd"),
  reset: (S) => view.show(S),
  spoken: (S) => ({ m: num(engine.maxTile(S.g)), n: num(S.next) }),
  // With 400 ms of film left, the goal sheet opens after 700 ms. With reduced motion there is no
  // film, so it takes 150 ms.
  wait: (sheet) => view.timeLeft() + SHEET_DELAYS_MS[sheet][ui.reduceMotion() ? 1 : 0],
  onOver: (sheet) => void sheet.then(() => Tavrin.feedback("bad")),
  useKey,
  keyOptions: { repeats: (event) => sideStep(event) !== 0 || typedDigit(event) !== null },
  tutorial: tutorialPages((key) => t(key, goal), [1, 2, 3], drawings),
  help: () => ({
    rules: t("rules", goal),
    keys: [
      ["← →", t("kMove")],
      [`${num(1)}–${num(engine.COLS)}`, t("kDrop")],
      ["Space · Enter · ↓", t("kDrop")],
    ],
  }),
});
