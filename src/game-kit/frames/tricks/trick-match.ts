import { Tavrin } from "../../../core/tavrin";
import { isSideways, nextChoice } from "../../cards/card-row";
import { isArrow } from "../../input/arrows";
import { typedDigit } from "../../input/keys";
import { isPress } from "../../input/press-key";
import { readStart, startPage } from "../../page/life";
import { askFirst, dayDraws, type GamePage } from "../../page/page";
import { botPay, HIGHER_COINS, recordDaily, shareText, unlockAll } from "../../page/results";
import { paintScore } from "../../page/share-score";
import { openRoundSheet, type RoundSheet } from "../../panels/round-sheet";
import type { Fields } from "../../rules/checks";
import type { Random } from "../../rules/draws";
import { type Level, readLevel } from "../../rules/levels";
import { SUIT_ORDER } from "../../rules/pack";
import type { Outcome, TrickState } from "../../rules/tricks";
import { makeSeenTimer } from "../../time/timer";
import { scoreText } from "./trick-scores";
import { makeScreen, namesTrump, type Passing, type TrickView } from "./trick-screen";
import type { TrickText } from "./trick-texts";

/** An engine's record, with the fields that the page adds. */
export type TrickMatch<State> = State & {
  level: Level;
  daily: string | null;
  startedAt: number; // timestamp in ms
};

export interface TrickEngine<State, HandResult> {
  newHand(state: State, random: Random): unknown;
  chooseTrump(state: State, suit: number): boolean;
  play(state: State, seat: number, card: number): Outcome<HandResult> | null;
  aiPlay(state: State, seat: number, level: Level, random: Random): number | null;
}

export interface MatchChoice {
  level: Level;
  target: number;
}

/** Something that happens by itself after a pause, which is adjusted to the player's card speed. */
export interface Due {
  ms: number;
  act(): void;
}

export interface TrickRules<State, HandResult> {
  engine: TrickEngine<State, HandResult>;
  /** The scores that end a match: a short one, as on a daily, and a long one. */
  targets: readonly number[];
  /** The player's choice for the next match. */
  choice(): MatchChoice;
  create(target: number): State;
  isSound(saved: Fields): saved is Fields & State;
  /** Further fields to save with a match. */
  savedBeside?(): object;
  /** Whether a match is worth saving. */
  isBegun(match: TrickMatch<State>): boolean;
  /** Whether to ask before a new match replaces this one. */
  atStake(match: TrickMatch<State>): boolean;
  isOver(match: TrickMatch<State>): boolean;
  /** What the bots do before the first card of a hand; null while the player has to decide. */
  beforePlay(match: TrickMatch<State>): Due | null;
  /** The award that a hand has earned, or false. */
  awardOf(hand: HandResult): string | false;
  /** The sheet that shows how a hand went. */
  sheet(
    hand: HandResult,
    match: TrickMatch<State>,
  ): Omit<RoundSheet, "action"> & { isOurs: boolean };
  /** Called once, when the match is over. `pair` is the score by team; false awards are skipped. */
  result(match: TrickMatch<State>): { won: boolean; pair: number[]; awards: (string | false)[] };
  /** Font size of the score on the share card, as a fraction of the picture's height. */
  scoreSize?: number;
}

const LONG_PAY = 1.8; // times the pay of a short match
const LOSS_SHARE = 0.35;
const BOT_MS = 600;
const LANDING_MS = 260; // until the last card of a trick has been seen
const HOLD_MS = 690; // how long a closed trick then stays on the table

/** The page of a trick-taking game: the player and a partner against two bots, hand after hand. */
export function makeTrickMatch<
  HandResult,
  State extends TrickState & { lastHand: HandResult | null },
>(page: GamePage<TrickText>, rules: TrickRules<State, HandResult>) {
  const { about, ctx, day, t } = page;
  const { engine } = rules;
  const timer = makeSeenTimer(); // bots' pauses and closed tricks; it keeps running when hidden
  let view: TrickView<TrickMatch<State>>;
  let screen: ReturnType<typeof makeScreen<TrickMatch<State>>>;
  const passing: Passing = { held: null, cursor: -1 };
  const dailyChoice: MatchChoice = { level: "hard", target: rules.targets[0] };
  let match: TrickMatch<State>;

  const redraw = () => screen.draw(match, passing);

  function newMatch(): void {
    page.begin();
    const { level, target } = day === null ? rules.choice() : dailyChoice;
    match = { ...rules.create(target), level, daily: day, startedAt: Date.now() };
    dealt();
  }

  /** Called when a new hand has been dealt. */
  function dealt(): void {
    passing.held = null;
    passing.cursor = -1;
    screen.clear(match);
    moved();
  }

  /** Called after every change except a played card: shows the match, saves it and continues. */
  function moved(): void {
    screen.dealIn(redraw());
    ctx.save();
    step();
  }

  function step(): void {
    timer.stop();
    if (match.phase === "handover") {
      showHandOver();
      return;
    }
    const due = match.phase === "play" ? botsCard() : rules.beforePlay(match);
    if (due) timer.after(Tavrin.cards.pace(due.ms), due.act);
  }

  function botsCard(): Due | null {
    const { turn, level, handNo, played } = match;
    const act = () => {
      const card = engine.aiPlay(match, turn, level, dayDraws(page, handNo, played.length));
      if (card !== null) play(turn, card);
    };
    return turn === 0 ? null : { ms: BOT_MS, act };
  }

  function pickTrump(suit: number): void {
    if (!namesTrump(match) || !engine.chooseTrump(match, suit)) return;
    Tavrin.feedback("select");
    moved();
  }

  function tapCard(card: number): void {
    if (view.picking?.isOn(match)) view.picking.toggle(card);
    else if (!passing.held) play(0, card);
  }

  function play(seat: number, card: number): void {
    const from = screen.placeOf(seat, card);
    const outcome = engine.play(match, seat, card);
    if (!outcome) return;
    Tavrin.audio.sfx("place");
    if (seat === 0) Tavrin.haptic("tap");
    passing.cursor = -1;
    passing.held = outcome.trickDone ? match.lastTrick : null;
    const award = outcome.hand && rules.awardOf(outcome.hand);
    if (award) Tavrin.achievements.unlock(award);
    ctx.save();
    redraw();
    screen.table.flyIn(card, from, seat > 0);
    if (!outcome.trickDone) step();
    else if (rules.isOver(match)) finish(new Promise<void>(holdTrick));
    else holdTrick(step);
  }

  /** Leaves a closed trick on the table, then slides it to its winner. A new match cancels `next`. */
  function holdTrick(next: () => void): void {
    const { held } = passing;
    if (!held) return;
    const swept = () => {
      if (passing.held !== held) return;
      passing.held = null;
      redraw();
      next();
    };
    timer.after(Tavrin.cards.pace(LANDING_MS), () => {
      screen.table.markWinner(held);
      timer.after(Tavrin.cards.pace(HOLD_MS), () => screen.sweep(held, swept));
    });
  }

  function showHandOver(): void {
    const ended = match;
    if (!ended.lastHand) return;
    const { isOurs, ...sheet } = rules.sheet(ended.lastHand, ended);
    const isCurrent = () => match === ended && match.phase === "handover";
    Tavrin.ui.whenNoDialog(() => {
      if (!isCurrent()) return;
      if (isOurs) Tavrin.feedback("good");
      openRoundSheet({ ...sheet, action: t("nextHand") }, () => {
        if (!isCurrent()) return;
        engine.newHand(match, dayDraws(page, `h${match.handNo}`));
        dealt();
      });
    });
  }

  /** Records and pays the match right after its last card; only the result sheet waits. */
  function finish(wait: Promise<void> | number): void {
    const { level, target } = match;
    const { won, pair, awards } = rules.result(match);
    unlockAll(awards);
    const base = Math.round(HIGHER_COINS[level] * (target === rules.targets[0] ? 1 : LONG_PAY));
    const label = Tavrin.pair(pair.map(scoreText), " - ");
    const result = {
      won,
      title: t(won ? "won" : "lost"),
      ...recordDaily(about.id, day, botPay(base, won, LOSS_SHARE), { label, win: won }),
      lines: [
        { label: Tavrin.pair([t("us"), t("them")], " - "), value: label },
        { label: t("handN", { n: Tavrin.num(match.handNo) }), value: t(level) },
      ],
      shareText: shareText(about.name.fa, day, label),
      paint: paintScore(label, rules.scoreSize),
      onAgain: newMatch,
    };
    void page.finish(result, wait);
  }

  function resume(saved: Fields): boolean {
    if (!rules.isSound(saved) || !rules.targets.includes(saved.target)) return false;
    const level = readLevel(saved.level);
    const startedAt = readStart(saved);
    match = { ...saved, level, daily: day, startedAt };
    screen.clear(match);
    redraw();
    if (rules.isOver(match)) finish(0);
    else step();
    return true;
  }

  function snapshot() {
    return !rules.isOver(match) && rules.isBegun(match) && match;
  }

  /** Starts a new match, after asking if one is at stake. `choose` runs just before the start. */
  function askNew(choose?: () => void): void {
    if (day !== null) {
      Tavrin.feedback("bad");
      return;
    }
    askFirst(!rules.isOver(match) && rules.atStake(match), t("newMatch"), () => {
      choose?.();
      newMatch();
    });
  }

  function useKey(event: KeyboardEvent): boolean {
    if (view.useKey?.(event, match)) return true;
    const suit = SUIT_ORDER[(typedDigit(event) ?? 0) - 1];
    const choices = screen.choicesOf(match, passing);
    if (namesTrump(match) && suit !== undefined) pickTrump(suit);
    else if (isPress(event) && choices.includes(passing.cursor)) tapCard(passing.cursor);
    else if (isSideways(event) && choices.length) moveCursor(choices, event);
    else return false;
    return true;
  }

  function moveCursor(choices: number[], event: KeyboardEvent): void {
    passing.cursor = nextChoice(choices, passing.cursor, event);
    redraw();
  }

  function start(shown: TrickView<TrickMatch<State>>): void {
    view = shown;
    screen = makeScreen(page, view, { tapCard, pickTrump });
    startPage(page, {
      view: screen.root,
      tutorial: view.tutorial,
      help: screen.help,
      buttons: [{ icon: "refresh", label: t("newMatch"), onClick: () => askNew() }],
      useKey,
      keyOptions: { repeats: isArrow },
      savedAs: "s",
      snapshot,
      savedBeside: rules.savedBeside,
      resume,
      fresh: newMatch,
    });
  }

  return { start, moved, dealt, redraw, askNew, screen: () => screen, current: () => match };
}
