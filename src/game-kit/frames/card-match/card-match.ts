import type { CardLine } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import { isArrow } from "../../input/arrows";
import { readStart, startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import {
  botPay,
  HIGHER_COINS,
  recordDaily,
  recordPlainDaily,
  shareText,
  unlockAll,
} from "../../page/results";
import { openRoundSheet, type RoundSheet } from "../../panels/round-sheet";
import type { Fields } from "../../rules/checks";
import { type Level, readLevel } from "../../rules/levels";
import { type BotTurnOptions, byPace, makeBotTurn } from "../../time/bot-turn";
import { makeTimer } from "../../time/timer";
import type { CardMatchText } from "./card-match-texts";
import { type CardMatchView, makeScreen } from "./card-screen";

/** The state that every card match against bots has. A game adds its cards and scores. */
export interface CardMatch {
  level: Level;
  daily: string | null;
  startedAt: number; // timestamp in ms; the time played is saved separately
}

/** What a game reports about a finished match. */
export interface CardMatchResult {
  won: boolean;
  title: string;
  /** Short result for the daily's record; the title by default. */
  label?: string;
  lines: CardLine[];
  /** Last line of the shared text. */
  shared: string;
  /** False entries are skipped. */
  awards: (string | false)[];
}

/** Additional rules for a match of several rounds. */
export interface Rounds<Match> {
  isOver(match: Match): boolean;
  /** The sheet that shows how the round went. */
  sheet(match: Match): RoundSheet;
  /** Deals the next round. */
  deal(match: Match): void;
  /** Whether a match saved after a round's last move has yet to show that round's sheet. */
  owesSheet?(match: Match): boolean;
  /** Called when the sheet has opened. The match is saved right after. */
  sheetShown?(match: Match): void;
}

/** The rules of a match. Its state `Match` is a plain record, which is saved as it is. */
export interface CardMatchRules<Match> {
  /** The player's choices for the next match, and their rows in the settings. */
  prefs: { last(): { level: Level }; rows(): HTMLElement[] };
  dailyLevel: Level;
  /** Returns a match with its first round dealt. */
  create(base: CardMatch): Match;
  /** Reads a saved match; null when it is damaged. */
  read(saved: Fields, base: CardMatch): Match | null;
  /** Called when a saved round is back on the table. */
  onResume?(match: Match): void;
  /** Whether a round is under way and seat 0 is to move. */
  isPlayersTurn(match: Match): boolean;
  /** What is played automatically after a pause: a bot's move, or the player's if it is forced. */
  bot: BotTurnOptions;
  rounds?: Rounds<Match>;
  isOver(match: Match): boolean;
  /** Whether to ask before a new match replaces this one. */
  atStake(match: Match): boolean;
  result(match: Match): CardMatchResult;
  /** What the result sheet waits for, instead of the usual pause. */
  lastPause?(): number | Promise<unknown>;
}

const LOSS_SHARE = 0.3;
const LANDING_MS = 240;
const SHEET_MS = 700;
const RESULT_MS = 900;

/** A bot's pause before its move, adjusted to the player's card speed. */
export const botPause = (ms: number): number => byPace(ms, 300);

/** Shows a burst of sparks where something was won, once the card that won it has landed. */
export function celebrate(
  at: Element,
  colors: string[],
  size = { count: 22, speed: 240, ring: 30 },
): void {
  setTimeout(() => Tavrin.ui.burst(at, { ...size, colors }), byPace(LANDING_MS));
}

/** The page of a card game against bots: rounds, the bots' turns, saving and resuming, daily, pay. */
export function makeCardMatch<Match extends CardMatch>(
  page: GamePage<CardMatchText>,
  rules: CardMatchRules<Match>,
) {
  const { about, ctx, day } = page;
  const { rounds } = rules;
  const bot = makeBotTurn(rules.bot);
  const sheetTimer = makeTimer();
  let view: CardMatchView<Match>;
  let screen: ReturnType<typeof makeScreen<Match>>;
  let match: Match;
  let news = ""; // message about the last move, shown instead of the prompt

  const redraw = () => screen.draw(match, news);

  function newMatch(): void {
    sheetTimer.stop();
    page.begin();
    const level = day === null ? rules.prefs.last().level : rules.dailyLevel;
    match = rules.create({ level, daily: day, startedAt: Date.now() });
    showDeal();
  }

  function showDeal(): void {
    news = "";
    view.hand.show([]);
    moved(view.dealIn);
  }

  /** Called after every change: shows the match, runs `animate`, saves and continues. */
  function moved(animate?: () => void): void {
    redraw();
    animate?.();
    ctx.save();
    bot.plan();
    if (rules.isOver(match)) finish();
    else if (rounds?.isOver(match)) void showSheet().then(nextRound);
  }

  /**
   * Shows the round's sheet after a pause. The promise resolves when the sheet is closed, but never
   * once a new match has begun.
   */
  function showSheet(pause = byPace(SHEET_MS)): Promise<void> {
    const ended = match;
    return new Promise((resolve) => {
      const open = () => {
        if (!rounds || match !== ended) return;
        openRoundSheet(rounds.sheet(match), () => match === ended && resolve());
        rounds.sheetShown?.(match);
        ctx.save();
      };
      sheetTimer.after(pause, () => Tavrin.ui.whenNoDialog(open));
    });
  }

  function nextRound(): void {
    rounds?.deal(match);
    showDeal();
  }

  /** Records and pays the match right after its last move; only the result sheet waits. */
  function finish(): void {
    const { won, title, label = title, lines, shared, awards } = rules.result(match);
    unlockAll(awards);
    const pay = botPay(HIGHER_COINS[match.level], won, LOSS_SHARE);
    const record = won ? recordDaily : recordPlainDaily;
    void page.finish(
      {
        won,
        title,
        ...record(about.id, day, pay, { label, win: won }),
        lines,
        shareText: shareText(about.name.fa, day, shared),
        onAgain: newMatch,
      },
      rules.lastPause?.() ?? byPace(RESULT_MS),
    );
  }

  function resume(saved: Fields): boolean {
    const startedAt = readStart(saved);
    const stored = rules.read(saved, { level: readLevel(saved.level), daily: day, startedAt });
    if (!stored) return false;
    match = stored;
    redraw();
    if (rules.isOver(match)) finish();
    else if (rounds?.owesSheet?.(match)) void showSheet(0).then(nextRound);
    else if (rounds?.isOver(match)) nextRound();
    else {
      rules.onResume?.(match);
      bot.plan();
    }
    return true;
  }

  function askNew(): void {
    if (Tavrin.ui.dialogOpen()) return;
    askFirst(!rules.isOver(match) && rules.atStake(match), view.text.newMatch, newMatch);
  }

  function useKey(event: KeyboardEvent): boolean {
    if (!(view.takesKeys ?? rules.isPlayersTurn)(match)) return false;
    const letter = view.letters?.find(({ key }) => Tavrin.keyIs(event, key));
    letter?.act();
    return letter !== undefined || view.hand.useKey(event);
  }

  function start(shown: CardMatchView<Match>): void {
    view = shown;
    screen = makeScreen(page, view, rules.prefs.rows);
    startPage(page, {
      view: screen.root,
      get tutorial() {
        return view.tutorial();
      },
      help: screen.help,
      buttons: [{ icon: "refresh", label: view.text.newMatch, onClick: askNew }],
      useKey,
      keyOptions: { repeats: isArrow },
      savedAs: "m",
      snapshot: () => !rules.isOver(match) && match,
      resume,
      fresh: newMatch,
    });
  }

  return {
    start,
    moved,
    redraw,
    showSheet,
    /** The match on the table. */
    current: (): Match => match,
    /** Plans the next automatic move again, after a setting has changed it. */
    replan: bot.plan,
    /** Whether the player may move now. */
    canAct: (): boolean => rules.isPlayersTurn(match) && !Tavrin.ui.dialogOpen(),
    /** Sets the status line from the next redraw on; "" brings back the prompt. */
    say(text: string): void {
      news = text;
    },
    /** Refuses what the player tried, and shows why until the next redraw. */
    refuse(why: string): void {
      Tavrin.feedback("bad");
      news = "";
      screen.draw(match, why);
    },
  };
}
