import { Tavrin } from "../../../core/tavrin";
import type { TutorialPage } from "../../../core/ui/guides";
import { isArrow } from "../../input/arrows";
import type { GamePage } from "../../page/page";
import { atLeastOne } from "../../page/results";
import { facts } from "../../panels/facts";
import type { Placement, TrayState } from "../../rules/tray";
import { makeTimer } from "../../time/timer";
import { makeScoreGame } from "./score-game";
import { type Anchor, type HandRules, makeTrayHand, type TraySurface } from "./tray-hand";
import type { trayTexts } from "./tray-texts";

type TrayKey = keyof (typeof trayTexts)["en"] | "board" | "hintIdle" | "rules";

export interface TrayEngine<Move> extends Pick<HandRules, "canPlace" | "coverage"> {
  newGame(seed: number): TrayState;
  place(S: TrayState, slot: number, ...at: Anchor): Move | null;
  valid(stored: unknown): stored is TrayState;
}

export interface TrayView<Move> extends TraySurface {
  /** The element that holds the board, if there is one. */
  box?: HTMLElement;
  /** Shows a game that is new or resumed, and stops the animations of the last one. */
  reset(S: TrayState, isNew: boolean): void;
  play(move: Move): void;
  /** Makes the filled cells pale, when the game is over. */
  fade(): void;
}

export interface TrayGame<Move> {
  /** Prefix of the game's CSS classes and of its awards: `-triple`, `-streak`, `-daily`, `-<feat>`. */
  prefix: string;
  engine: TrayEngine<Move>;
  view: TrayView<Move>;
  tutorial: TutorialPage[];
  /** The text of a daily's badge. */
  daily: string;
  /** The score that wins a daily, and the one that earns an award in any game. */
  dailyGoal: number;
  feat: number;
  /** The score for each coin, and for each league point. */
  perCoin: number;
  perPoint: number;
}

/** Starts a score game in which pieces from a tray of three fill the lines of a board. */
export function startTrayGame<Move extends Placement>(
  page: GamePage<TrayKey>,
  { prefix, engine, view, tutorial, daily, dailyGoal, feat, perCoin, perPoint }: TrayGame<Move>,
): void {
  const { ctx, t, day } = page;
  const { num, ui } = Tavrin;
  const fading = makeTimer();
  let isRefused = false; // the status line says that a piece doesn't fit
  const goalText = () =>
    day === null
      ? ""
      : t("goalN", { g: num(dailyGoal) }) + (game.state().score >= dailyGoal ? " ✓" : "");

  const hand = makeTrayHand(view, {
    ...engine,
    state: () => (game.isEnded() ? null : game.state()),
    place: placeAt,
    onMiss: refuse,
    onAim() {
      if (isRefused) say(goalText());
    },
  });

  const game = makeScoreGame<TrayState>(page, {
    newGame: engine.newGame,
    restore(saved) {
      if (!engine.valid(saved)) return null;
      const { g, tray, score, placed, lines, streak, seed } = saved;
      return { g, tray, score, placed, lines, streak, seed };
    },
    figures: (S) => [
      [t("linesL"), S.lines],
      [t("placedL"), S.placed],
    ],
  });

  function say(message: string): void {
    isRefused = false;
    game.say(message);
  }

  function refuse(): void {
    Tavrin.feedback("bad");
    say(t("noFit"));
    isRefused = true;
  }

  function placeAt(slot: number, at: Anchor): void {
    const S = game.state();
    const before = S.lines;
    const move = engine.place(S, slot, ...at);
    if (!move) {
      refuse();
      ui.shake(view.board);
      return;
    }
    const lines = S.lines - before;
    hand.empty();
    Tavrin.feedback(lines > 0 ? "good" : "place");
    unlockAwards(S, lines);
    view.play(move);
    game.moved(move.gain);
    say(lines > 0 ? praise(lines, S.streak) : goalText());
    if (move.over) over(S);
    else ctx.save();
  }

  function unlockAwards({ streak, score }: TrayState, lines: number): void {
    const unlock = (name: string | number) => Tavrin.achievements.unlock(`${prefix}-${name}`);
    if (lines >= 3) unlock("triple");
    if (streak >= 5) unlock("streak");
    if (score >= feat) unlock(feat);
    if (day !== null && score >= dailyGoal) unlock("daily");
  }

  const praise = (lines: number, streak: number): string =>
    facts(
      lines > 1 && t("clearN", { n: num(lines) }),
      streak > 1 && t("streakN", { n: num(streak) }),
    );

  function over({ score }: TrayState): void {
    const isCalm = ui.reduceMotion();
    const win = score >= dailyGoal;
    const coins = Math.round(score / perCoin);
    const points = Math.min(160, Math.round(score / perPoint));
    const pay = game.recordDay(atLeastOne({ coins, points }), win, 1);
    const won = day === null ? null : win;
    fading.after(isCalm ? 0 : 520, view.fade);
    void game.over({ ...pay, won, wait: isCalm ? 300 : 1300 }).then(() => {
      if (!won) Tavrin.feedback("bad");
    });
  }

  game.start({
    prefix,
    daily,
    tutorial,
    board: view.board,
    box: view.box,
    useKey: hand.useKey,
    keyOptions: { repeats: isArrow, takesTab: page.clock.isOn },
    spoken: (S) => ({ n: num(S.tray.filter((si) => si >= 0).length) }),
    reset(S, isNew) {
      fading.stop();
      view.reset(S, isNew);
      hand.empty();
      say(goalText() || t("hintIdle"));
    },
    help: () => ({
      rules: t("rules"),
      keys: [
        [`${num(1)}–${num(3)} · Tab`, t("kPick")],
        ["← → ↑ ↓", t("kMove")],
        ["Space · Enter", t("kPlace")],
        ["Esc", t("kBack")],
      ],
    }),
  });
}

/** Shows sparks where a piece of this colour has cleared a line. */
export const burstLine = (at: { x: number; y: number }, color: string): void =>
  void Tavrin.ui.burst(at, {
    colors: [color, "#FFFFFF"],
    count: 22,
    speed: 260,
    life: 560,
    ring: 40,
  });
