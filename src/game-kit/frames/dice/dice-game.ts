import type { CardLine } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import type { TutorialPage } from "../../../core/ui/guides";
import { typedDigit } from "../../input/keys";
import { isPress } from "../../input/press-key";
import type { Help, KeyRow } from "../../page/help";
import { startPage } from "../../page/life";
import { askFirst, dayDraws, type GamePage } from "../../page/page";
import { dayLine, type Pay, recordPlainDaily, shareText } from "../../page/results";
import type { Fields } from "../../rules/checks";
import { DICE, type DiceRounds } from "../../rules/dice-rounds";
import { drawSeed } from "../../rules/draws";
import { byMotion } from "../../time/bot-turn";
import { type DiceKey, type DiceScreenParts, makeDiceScreen } from "./dice-screen";

export interface DiceRules<State> {
  ROUNDS: number;
  newGame(seed: number): State;
  roll(state: State): number[] | null;
  toggle(state: State, i: number): boolean;
  over(state: State): boolean;
  total(state: State): number;
  /** Reads a saved game; null when it is damaged. */
  restore(saved: Fields): State | null;
  /** The pay, before the limits that all dice games share. */
  pay(total: number): Pay;
  /** Lines of the result sheet, between the score and the previous best. */
  lines(state: State): CardLine[];
  awards: { daily: string; big: string; bigFrom: number };
}

export interface DiceView<State> extends DiceScreenParts {
  tutorial: TutorialPage[];
  render(state: State): void;
  /** Called when the dice have been thrown. */
  onRoll?(state: State): void;
  /** The status line once the dice are of no more use in this round; null before that. */
  deadEnd?(state: State): string | null;
  /** The game's own keys, for the help. */
  keys?: KeyRow[];
  /** Handles a key. Returns whether it was used. `digit` is the number on a digit key. */
  useKey?(event: KeyboardEvent, digit: number | null): boolean;
}

const MIN_SEEN_MS = 400; // how long a throw is shown before the next one can follow

/** The page of a game in which one player fills a sheet from five dice, round by round. */
export function makeDiceGame<State extends DiceRounds>(
  page: GamePage<DiceKey>,
  rules: DiceRules<State>,
) {
  const { about, ctx, t, day } = page;
  const { num, stats, achievements } = Tavrin;
  let view: DiceView<State>;
  let screen: ReturnType<typeof makeDiceScreen>;
  let S: State;
  let seenAt = 0; // timestamp in ms from which the last throw counts as seen

  const best = () => stats.getBest(about.id, "score") ?? 0;

  function render(): void {
    screen.redraw(() => {
      const standing = { rounds: rules.ROUNDS, total: rules.total(S), best: best() };
      screen.render(S, standing, view.deadEnd?.(S) ?? null);
      view.render(S);
    });
  }

  /** Called when the engine has changed the game within a round. */
  function changed(): void {
    render();
    ctx.save();
  }

  function newGame(): void {
    page.begin();
    seenAt = 0;
    screen.clearAir();
    S = rules.newGame(drawSeed(dayDraws(page)));
    changed();
  }

  function resume(saved: Fields): boolean {
    const state = rules.restore(saved);
    if (!state) return false;
    S = state;
    render();
    return true;
  }

  function askNew(): void {
    askFirst(!rules.over(S) && S.round + S.rolls > 0, t("newGame"), newGame);
  }

  /** Throws the dice. Ignored until the last throw has been seen: it would be a slip, and wasted. */
  function doRoll(): void {
    const now = performance.now();
    const thrown = now < seenAt ? null : rules.roll(S);
    if (!thrown) return;
    Tavrin.feedback("clack");
    seenAt = now + Math.max(MIN_SEEN_MS, screen.tumble(thrown, render));
    changed();
    view.onRoll?.(S);
  }

  function hold(i: number): void {
    if (!rules.toggle(S, i)) return;
    Tavrin.feedback("select");
    changed();
  }

  /** Called when the engine has ended a round, perhaps the last one. */
  function roundEnded(): void {
    seenAt = 0;
    if (rules.over(S)) {
      finishGame();
      return;
    }
    changed();
    Tavrin.ui.focus(screen.roll);
  }

  function noteOn(total: number, before: number): string | null {
    if (total === before) return null;
    return total > before ? t("newBest") : t("belowBest", { d: num(before - total) });
  }

  function finishGame(): void {
    const total = rules.total(S);
    const before = best();
    const { coins, points } = rules.pay(total);
    const pay = { coins: Math.max(2, coins), points: Tavrin.clamp(points, 1, 120) };
    const daily = dayLine(day);
    const label = t("scoreN", { s: num(total) });
    stats.best(about.id, "score", total);
    if (total >= rules.awards.bigFrom) achievements.unlock(rules.awards.big);
    if (daily) achievements.unlock(rules.awards.daily);
    render();
    const result = {
      ...recordPlainDaily(about.id, day, pay, { label, win: true }),
      won: true,
      title: t("doneT"),
      note: noteOn(total, before),
      lines: [
        ...(daily ? [daily] : []),
        { label: t("score"), value: num(total) },
        ...rules.lines(S),
        { label: t("prevBest"), value: before > 0 ? num(before) : "–" },
      ],
      shareText: shareText(about.name.fa, day, String(total)),
      againLabel: t("newGame"),
      onAgain: newGame,
    };
    void page.finish(result, byMotion(700, 200));
  }

  function useKey(event: KeyboardEvent): boolean {
    const digit = typedDigit(event);
    if (isPress(event) || Tavrin.keyIs(event, "r")) doRoll();
    else if (digit !== null && digit >= 1 && digit <= DICE) hold(digit - 1);
    else if (day === null && Tavrin.keyIs(event, "n")) askNew();
    else return view.useKey?.(event, digit) ?? false;
    return true;
  }

  function help(): Help {
    const keys: KeyRow[] = [["Space · R", t("kRoll")], ["1–5", t("kHold")], ...(view.keys ?? [])];
    if (day === null) keys.push(["N", t("newGame")]);
    return { rules: t("rules"), keys };
  }

  function start(shown: DiceView<State>): void {
    view = shown;
    screen = makeDiceScreen(page, view, { roll: doRoll, hold });
    startPage(page, {
      help,
      useKey,
      resume,
      view: screen.root,
      tutorial: view.tutorial,
      buttons: [day === null && { icon: "refresh", label: t("newGame"), onClick: askNew }],
      snapshot: () => !rules.over(S) && S,
      fresh: newGame,
    });
  }

  return { start, changed, roundEnded, dice: () => screen.dice, state: (): State => S };
}
