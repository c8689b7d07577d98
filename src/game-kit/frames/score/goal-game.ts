import { Tavrin } from "../../../core/tavrin";
import type { GamePage } from "../../page/page";
import { atLeastOne, type Pay } from "../../page/results";
import { type Fields, isWhole } from "../../rules/checks";
import { GOAL, type MergeTurn } from "../../rules/merging";
import { makeScoreGame, type ScoreKey, type ScoreView } from "./score-game";

type GoalKey =
  ScoreKey | "goalN" | "chaseN" | "keepGoing" | "reachedT" | "reachedNote" | "maxTileL";

interface GoalState {
  score: number;
  won: boolean;
}

export interface GoalRules<State> {
  newGame(seed: number): State;
  /** Reads a saved game; null when it is damaged. */
  restore(saved: Fields): Omit<State, "won"> | null;
  maxTile(state: State): number;
  moves(state: State): [label: string, count: number];
  /** The award for reaching the goal. */
  award: string;
}

export interface GoalView<State> extends ScoreView<State> {
  /** How long the move that reaches the goal, or the last move, is shown before its sheet, in ms. */
  wait(sheet: "goal" | "over"): number;
  /** Called when no move is left. `sheet` resolves when the result opens. */
  onOver(sheet: Promise<unknown>): void;
}

/**
 * A score game in which numbers merge. Making 2048 wins it, once. The player may keep going, and is
 * paid at the end for what came after.
 */
export function makeGoalGame<State extends GoalState>(
  page: GamePage<GoalKey>,
  rules: GoalRules<State>,
) {
  const { about, ctx, t } = page;
  const goal = { g: Tavrin.num(GOAL) };
  let isHeldUp = false; // the goal was reached, and the player hasn't chosen to keep going yet
  let isStuck = false; // no move is left

  const game = makeScoreGame<State & { winScore: number }>(page, {
    newGame: (seed) => ({ ...rules.newGame(seed), winScore: 0 }),
    restore(saved) {
      const state = rules.restore(saved) as State | null;
      const winScore = isWhole(saved.winScore, 0) ? saved.winScore : 0;
      return state && { ...state, won: Boolean(saved.won), winScore };
    },
    figures: (S) => [[t("maxTileL"), rules.maxTile(S)], rules.moves(S)],
  });
  let view: GoalView<State>;

  function sayGoal(): void {
    game.say(game.state().won && !isHeldUp ? t("chaseN") : t("goalN", goal));
  }

  /** Called when the engine has made a move and the board shows it. */
  function moved({ gain, reached, over: isOver }: MergeTurn): void {
    const S = game.state();
    isStuck = isOver;
    Tavrin.feedback(gain > 0 ? "place" : "tap");
    Tavrin.stats.best(about.id, "tile", rules.maxTile(S));
    game.moved(gain);
    sayGoal();
    if (reached && !S.won) win();
    else if (isOver) over();
    else ctx.save();
  }

  const doublings = () => Math.log2(Math.max(2, rules.maxTile(game.state())));

  const rewards = (): Pay =>
    atLeastOne({
      coins: Math.round(2 * doublings() - 8),
      points: Math.min(160, Math.round(game.state().score / 100)),
    });

  function rewardsAfterGoal(): Pay {
    const { score, winScore } = game.state();
    return {
      coins: Math.max(0, Math.round(5 * (doublings() - Math.log2(GOAL)))),
      points: Tavrin.clamp(Math.round((score - winScore) / 200), 0, 100),
    };
  }

  function win(): void {
    const S = game.state();
    isHeldUp = true;
    S.won = true;
    S.winScore = S.score;
    Tavrin.achievements.unlock(rules.award);
    const result = {
      ...game.recordDay(rewards(), true),
      ...game.summary(),
      won: true,
      title: t("reachedT", goal),
      privateNote: t("reachedNote"),
      againLabel: t("keepGoing"),
      onRetry: keepGoing,
    };
    void page.finish(result, view.wait("goal"));
    ctx.save();
  }

  function keepGoing(): void {
    Tavrin.feedback("select");
    Tavrin.ui.focus(view.board);
    isHeldUp = false;
    page.goOn();
    sayGoal();
    if (isStuck) over();
  }

  function over(): void {
    const continued = game.state().won;
    const pay = continued ? rewardsAfterGoal() : game.recordDay(rewards(), false);
    view.onOver(game.over({ ...pay, won: false, continued, wait: view.wait("over") }));
  }

  function start(shown: GoalView<State>): void {
    view = shown;
    game.start({
      ...view,
      reset(S, isNew) {
        isHeldUp = false;
        view.reset(S, isNew);
        sayGoal();
      },
    });
  }

  return {
    moved,
    start,
    say: game.say,
    state: (): State => game.state(),
    /** Whether the player may move now. */
    isOpen: (): boolean => !isHeldUp && !game.isEnded(),
  };
}
