import type { CardLine } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import { isArrow } from "../../input/arrows";
import { readStart, startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import { botPay, HIGHER_COINS, recordDaily, recordPlainDaily, shareText } from "../../page/results";
import { openRoundSheet, type RoundSheet } from "../../panels/round-sheet";
import type { Fields } from "../../rules/checks";
import { type Level, readLevel } from "../../rules/levels";
import { type BotTurnOptions, byPace, makeBotTurn } from "../../time/bot-turn";
import { makeTimer } from "../../time/timer";
import type { CardMatchText } from "./card-match-texts";
import { type CardMatchView, makeScreen } from "./card-screen";

/** What every match of cards against bots keeps. A game adds its cards and its scores. */
export interface CardMatch {
  level: Level;
  daily: string | null;
  startedAt: number; // when it began, ms; the time played is saved beside it
}

/** What a game says of a match that is over. */
export interface CardMatchResult {
  won: boolean;
  title: string;
  /** The short result of a daily; the title without it. */
  label?: string;
  lines: CardLine[];
  /** The last line of the text that is shared. */
  shared: string;
  /** False ones are skipped. */
  awards: (string | false)[];
}

/** The part of a game whose match has several rounds. */
export interface Rounds<Match> {
  isOver(match: Match): boolean;
  /** Tells how the round went. */
  sheet(match: Match): RoundSheet;
  /** Deals the next round. */
  deal(match: Match): void;
  /** Whether a match that was saved with its round over has yet to show the sheet. */
  owesSheet?(match: Match): boolean;
  /** The sheet is on the page. The match is saved behind it. */
  sheetShown?(match: Match): void;
}

/** The rules of a match over its plain record, which is saved as it is. */
export interface CardMatchRules<Match> {
  /** The player's choices for the next match, and their rows in the settings. */
  prefs: { last(): { level: Level }; rows(): HTMLElement[] };
  dailyLevel: Level;
  /** A match with its first round dealt. */
  create(base: CardMatch): Match;
  /** Reads a saved match; null when it is damaged. */
  read(saved: Fields, base: CardMatch): Match | null;
  /** A saved round is on the table again. */
  onResume?(match: Match): void;
  /** Whether the round runs and seat 0 is to move. */
  isPlayersTurn(match: Match): boolean;
  /** What happens by itself after a pause: a bot's move, or one that leaves the player no choice. */
  bot: BotTurnOptions;
  rounds?: Rounds<Match>;
  isOver(match: Match): boolean;
  /** Whether a new match needs asking while this one runs. */
  atStake(match: Match): boolean;
  result(match: Match): CardMatchResult;
  /** What the result's sheet waits for, in place of the usual pause. */
  lastPause?(): number | Promise<unknown>;
}

const LOSS_SHARE = 0.3;
const SHEET_MS = 700;
const RESULT_MS = 900;

/** A bot's pause before its move, at the player's card pace. */
export const botPause = (ms: number): number => byPace(ms, 300);

/** The sparks of something won. */
export function celebrate(
  at: Element,
  colors: string[],
  size = { count: 22, speed: 240, ring: 30 },
): void {
  Tavrin.ui.burst(at, { ...size, colors });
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
  let news = ""; // what the last move has to tell; it stands in the place of the prompt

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

  /** The match has changed: shows it, with the flights of `dress`, saves it and goes on. */
  function moved(dress?: () => void): void {
    redraw();
    dress?.();
    ctx.save();
    bot.plan();
    if (rules.isOver(match)) finish();
    else if (rounds?.isOver(match)) void showSheet().then(nextRound);
  }

  /** Shows the round's sheet after a pause. Kept when it closes, never after a new match has begun. */
  function showSheet(pause = byPace(SHEET_MS)): Promise<void> {
    const ended = match;
    return new Promise((goOn) => {
      const open = () => {
        if (!rounds || match !== ended) return;
        openRoundSheet(rounds.sheet(match), () => match === ended && goOn());
        rounds.sheetShown?.(match);
        ctx.save();
      };
      sheetTimer.after(pause, () => Tavrin.ui.whenFree(open));
    });
  }

  function nextRound(): void {
    rounds?.deal(match);
    showDeal();
  }

  /** Records and pays the match in the moment of its last move; only the result's sheet waits. */
  function finish(): void {
    const { won, title, label = title, lines, shared, awards } = rules.result(match);
    for (const award of awards) if (award) Tavrin.achievements.unlock(award);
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
    /** Plans anew what happens by itself: a setting has changed it. */
    replan: bot.plan,
    /** Whether the player may move now. */
    canAct: (): boolean => rules.isPlayersTurn(match) && !Tavrin.ui.dialogOpen(),
    /** The status line tells this from the next redraw on; "" gives it back to the prompt. */
    say(text: string): void {
      news = text;
    },
    /** Refuses what the player tried, and tells why until the next redraw. */
    refuse(why: string): void {
      Tavrin.feedback("bad");
      news = "";
      screen.draw(match, why);
    },
  };
}
