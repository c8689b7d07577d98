import { Tavrin } from "../../../core/tavrin";
import type { PageResult } from "../../page/finish";
import type { Help } from "../../page/help";
import { type PageParts, startPage } from "../../page/life";
import { askFirst, dayDraws, type GamePage } from "../../page/page";
import { dayLine, type Pay, recordPlainDaily, shareText } from "../../page/results";
import { dailyBadge } from "../../panels/elements";
import type { Fields } from "../../rules/checks";
import { drawSeed } from "../../rules/draws";
import { makeScoreScreen, type ScoreScreenParts } from "./score-screen";

export type ScoreKey = "board" | "boardN" | "scoreN" | "overT" | "newBest";

/** A figure of a game, with the label of its line in the result. */
export type Figure = [label: string, value: number];

export interface ScoreRules<State> {
  /** Starts a game, which depends on nothing but its seed and the moves. */
  newGame(seed: number): State;
  /** Rebuilds a saved game; null when it is damaged. Every field of a state is saved. */
  restore(saved: Fields): State | null;
  /**
   * Two lines of the result: the most notable figure besides the score, which the shared text also
   * has, and the number of moves.
   */
  figures(state: State): [feat: Figure, moves: Figure];
}

/** What the player sees and uses. */
export interface ScoreView<State> extends ScoreScreenParts, Omit<PageParts, "view" | "buttons"> {
  /** The text of a daily's badge. */
  daily: string;
  /** Shows a game that is new or resumed, and stops the animations of the last one. */
  reset(state: State, isNew: boolean): void;
  /** What the text `boardN` tells screen readers besides the score. */
  spoken(state: State): Record<string, string>;
}

/** How a game ends. */
export interface Ending extends Pay, Pick<PageResult, "won" | "continued"> {
  /** How long the last move is shown before the result sheet opens, in ms. */
  wait: number;
}

/**
 * The page of a game for one player, who scores points until no move is left: its seed, the cards for
 * score and best, saving and resuming, the result.
 */
export function makeScoreGame<State extends { score: number }>(
  page: GamePage<ScoreKey>,
  rules: ScoreRules<State>,
) {
  const { about, ctx, t, day } = page;
  const { num, stats } = Tavrin;
  let view: ScoreView<State>;
  let screen: ReturnType<typeof makeScoreScreen>;

  let S: State;
  let isEnded = false;

  const best = () => Math.max(stats.getBest(about.id, "score") ?? 0, S.score);
  const seedFor = () => drawSeed(dayDraws(page)) | 0;

  function play(state: State, isNew: boolean): void {
    S = state;
    isEnded = false;
    view.reset(S, isNew);
    render();
  }

  function newGame(): void {
    page.begin();
    play(rules.newGame(seedFor()), true);
    ctx.save();
  }

  function resume(saved: Fields): boolean {
    const state = rules.restore(saved);
    if (state) play(state, false);
    return state !== null;
  }

  function askNew(): void {
    const [, [, moves]] = rules.figures(S);
    askFirst(!isEnded && moves > 0, t("newGame"), newGame);
  }

  function render(): void {
    const stand = t("boardN", { s: num(S.score), ...view.spoken(S) });
    screen.show(S.score, best(), `${t("board")} — ${stand}`);
  }

  /** Called after a move: shows and records what it scored. */
  function moved(gain: number): void {
    if (gain > 0) screen.floatGain(gain);
    stats.best(about.id, "score", S.score);
    render();
  }

  /** Records a daily, and returns its pay. A repeat pays only a fifth, but at least `least`. */
  const recordDay = (pay: Pay, win: boolean, least = 0): Pay =>
    recordPlainDaily(about.id, day, pay, { label: t("scoreN", { s: num(S.score) }), win }, least);

  /** What every result sheet says about the present state of the game. */
  function summary(): Pick<PageResult, "lines" | "shareText"> {
    const [feat, moves] = rules.figures(S);
    const figures: Figure[] = [[t("score"), S.score], [t("best"), best()], feat, moves];
    const lines = figures.map(([label, value]) => ({ label, value: num(value) }));
    const daily = dayLine(day);
    return {
      lines: daily ? [daily, ...lines] : lines,
      shareText: shareText(about.name.fa, day, `${S.score} · ${feat[1]}`),
    };
  }

  /** Ends and counts the game at once. The promise resolves when the result sheet opens. */
  function over({ wait, ...ending }: Ending): Promise<unknown> {
    isEnded = true;
    const result = {
      ...ending,
      ...summary(),
      title: t("overT"),
      note: S.score > 0 && S.score === best() ? t("newBest") : null,
      againLabel: t("newGame"),
      onAgain: newGame,
    };
    return page.finish(result, wait);
  }

  function useKey(event: KeyboardEvent): boolean {
    if (!isEnded && view.useKey?.(event)) return true;
    if (day !== null || !Tavrin.keyIs(event, "n")) return false;
    askNew();
    return true;
  }

  function help(): Help {
    const { rules, keys } = view.help();
    return { rules, keys: day === null ? [...keys, ["N", t("newGame")]] : keys };
  }

  function start(shown: ScoreView<State>): void {
    view = shown;
    screen = makeScoreScreen(view, day !== null && dailyBadge(view.daily, day));
    startPage(page, {
      help,
      useKey,
      resume,
      view: screen.root,
      tutorial: view.tutorial,
      keyOptions: view.keyOptions,
      buttons: [day === null && { icon: "refresh", label: t("newGame"), onClick: askNew }],
      snapshot: () => !isEnded && S,
      fresh: newGame,
    });
  }

  return {
    start,
    moved,
    recordDay,
    summary,
    over,
    say: (text: string): void => screen.say(text),
    state: (): State => S,
    isEnded: (): boolean => isEnded,
  };
}
