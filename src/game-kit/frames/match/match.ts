import type { BoardPainter } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import type { TutorialPage } from "../../../core/ui/guides";
import { isArrow } from "../../input/arrows";
import { onKey } from "../../input/keys";
import { type KeyRow, showRules } from "../../page/help";
import { askFirst, type GamePage, tellAlreadyDone } from "../../page/page";
import { botPay, recordDaily, shareText } from "../../page/results";
import { dailyBadge } from "../../panels/elements";
import { makeMatchScreen } from "../../panels/match-screen";
import type { PlayerCard } from "../../panels/players";
import { type Level, readLevel } from "../../rules/levels";
import { makeBotTurn } from "../../time/bot-turn";
import { timeSince } from "../../time/play-clock";
import { type MatchChoice, MODES, makeMatchChoice } from "./match-choice";
import type { MatchText } from "./match-texts";
import type { OtherPhone } from "./other-phone";

/** Seat 1 moves first. Against the bot and on a shared phone it is the player's. */
export type Seat = 1 | 2;

/** What a game keeps of a match; it adds its board. */
export interface Position {
  turn: Seat;
  history: unknown[]; // moves made on this page, oldest first
}

export type Match<P extends Position> = P &
  MatchChoice & {
    startedAt: number; // wall clock, ms
    done: boolean;
  };

/** The rules of a board game for two. */
export interface MatchRules<P extends Position> {
  /** How well the bot of a daily plays. */
  dailyLevel: Level;
  /** The coins for a win against the bot. */
  coins: Record<Level, number>;
  /** From the beginning of the bot's turn to its move, in ms. */
  botDelay: number;
  /** The first position. On a daily its opening is drawn from `random`. */
  create(random: (() => number) | null): P;
  /** Reads a saved position; null when it is damaged. */
  resume(saved: Record<string, unknown>): P | null;
  /** Who has won, 0 for a draw; null while the match goes on. */
  winner(match: Match<P>): Seat | 0 | null;
  /** What the players see counted. */
  score(match: Match<P>, seat: Seat): number;
  /** Makes the bot's move. */
  moveBot(match: Match<P>, random: () => number): void;
  /** Takes moves back until a person is to move. */
  takeBack(match: Match<P>): void;
  /** The awards of a match won against the bot. */
  awards(match: Match<P>): string[];
  /** The record that a win may set: its key, and the value from both players' scores. */
  best(mine: number, theirs: number): [key: string, value: number];
}

/** What the players see and touch of it. */
export interface MatchView<P extends Position> {
  prefix: string; // of the game's own classes
  board: HTMLElement;
  colors: Record<Seat, string>; // of the pieces
  text: { daily: string; dailyRival: string; score: string; rules: string[] };
  keys: KeyRow[];
  tutorial: TutorialPage[];
  /** Stand between the pickers of mode and level. The page's `choice` makes more of their kind. */
  pickers?(match: Match<P>): HTMLElement[];
  /** Shows the board; called after every change. */
  draw(match: Match<P>): void;
  /** A key of the game's own, while this phone's player may move; tells whether it was used. */
  useKey(event: KeyboardEvent): boolean;
  /** Draws the finished board on the share card. */
  paint(match: Match<P>): BoardPainter;
}

const PEOPLE_COINS = 8; // for a win against a person
const LOSS_SHARE = 0.35;

/** The page of a board game for two: choices, daily, turns, undo, saving, resuming, keys, pay. */
export function makeMatch<P extends Position>(
  game: GamePage<MatchText>,
  rules: MatchRules<P>,
  view: MatchView<P>,
  otherPhone: OtherPhone | null = null,
) {
  const { about, ctx, t, day } = game;
  const { el, num } = Tavrin;
  const screen = makeMatchScreen(view.prefix, view.board);
  const bot = makeBotTurn({
    delay: rules.botDelay,
    isDue: () => match.mode === "ai" && match.turn !== ownSeat() && !match.done,
    move: () => rules.moveBot(match, botDraws()),
  });
  const choice = makeMatchChoice(game, {
    netLabel: otherPhone?.label,
    isUnderWay,
    onChoice(next) {
      if (next.mode !== match.mode) phone()?.onLeave();
      newMatch(next);
    },
    redraw: () => render(),
  });
  let match: Match<P>;

  /** The rival's phone, in a match between two phones. */
  const phone = () => (match.mode === "net" ? otherPhone : null);

  const ownSeat = (): Seat => phone()?.ownSeat() ?? 1;

  /** Whether the board waits for somebody who is not at this phone. */
  function isWaiting(): boolean {
    if (match.done || match.mode === "2p") return false;
    return match.turn !== ownSeat() || phone()?.isConnected() === false;
  }

  /** Whether somebody at this phone is to move. */
  const mayMove = () => !match.done && !isWaiting();

  function isUnderWay(): boolean {
    return !match.done && match.history.length > 0;
  }

  function nameOf(seat: Seat): string {
    if (seat === ownSeat()) return Tavrin.state.profile.name || t("you");
    if (match.mode === "ai") return `${t("rival")} · ${t(match.level)}`;
    return phone()?.name() ?? (choice.prefs.p2name || t("player2"));
  }

  function newMatch({ mode, level }: MatchChoice): void {
    const random = day === null ? null : Tavrin.daily(about.id, day).rng;
    match = { ...rules.create(random), mode, level, startedAt: Date.now(), done: false };
    phone()?.onBegin();
    ctx.begin();
    showTop();
    changed();
  }

  /** Another match of the same kind, or the same daily again. */
  function playAgain(): void {
    phone()?.onAsk();
    newMatch(match);
  }

  /** Shows and saves a new position, and goes on from it. */
  function changed(): void {
    const winner = rules.winner(match);
    match.done = winner !== null;
    draw();
    ctx.save();
    bot.plan();
    if (winner !== null) finish(winner);
  }

  /** On a daily, everyone who comes to this point of the match meets the same draws. */
  const botDraws = () =>
    day === null ? Math.random : Tavrin.daily(about.id, `${day}|${match.history.length}`).rng;

  function undo(): void {
    if (match.done) return;
    if (match.history.length === 0 || phone()) {
      Tavrin.feedback("bad");
      return;
    }
    rules.takeBack(match);
    Tavrin.feedback("tap");
    changed();
  }

  /** Pays and records the match, and shows its result. */
  function finish(winner: Seat | 0): void {
    phone()?.onFinish();
    const { mode, level, startedAt } = match;
    const own = ownSeat();
    const rival = own === 1 ? 2 : 1;
    const mine = rules.score(match, own);
    const theirs = rules.score(match, rival);
    const score = `${num(mine)} - ${num(theirs)}`;
    const won = winner === own;
    const pay = botPay(mode === "ai" ? rules.coins[level] : PEOPLE_COINS, won, LOSS_SHARE);
    if (won && mode === "ai") rules.awards(match).forEach(Tavrin.achievements.unlock);
    if (won) Tavrin.stats.best(about.id, ...rules.best(mine, theirs));
    ctx.finish({
      won,
      title: titleOf(winner),
      timeMs: timeSince(startedAt),
      ...recordDaily(about.id, day, pay, { label: score, win: won, diff: mine - theirs }),
      lines: [
        { label: nameOf(own), value: num(mine) },
        { label: nameOf(rival), value: num(theirs) },
      ],
      shareText: shareText(about.name.fa, day, score),
      paint: view.paint(match),
      onAgain: day === null ? playAgain : null,
    });
  }

  function titleOf(winner: Seat | 0): string {
    if (winner === 0) return t("draw");
    const n = nameOf(winner);
    if (match.mode === "2p" && n !== t("you")) return t("playerWon", { n });
    return t(winner === ownSeat() ? "won" : "lost");
  }

  /** Shows everything anew. */
  function render(): void {
    showTop();
    draw();
  }

  const showTop = () => screen.showTop(day === null ? pickers() : badges(day));

  const pickers = () => [
    choice.modePicker(match),
    ...(view.pickers?.(match) ?? []),
    ...(match.mode === "ai" ? [choice.levelPicker(match)] : []),
  ];

  const badges = (day: string) => [
    dailyBadge(view.text.daily, day),
    el("span", { class: "tv-badge", text: view.text.dailyRival }),
  ];

  /** Shows the players and the board. */
  function draw(): void {
    screen.showPlayers([cardOf(1), cardOf(2)]);
    view.draw(match);
  }

  const cardOf = (seat: Seat): PlayerCard => ({
    name: nameOf(seat),
    color: view.colors[seat],
    score: num(rules.score(match, seat)),
    scoreLabel: view.text.score,
    isOn: !match.done && match.turn === seat,
    isThinking: isWaiting() && seat !== ownSeat(),
    onTap: match.mode === "2p" && seat === 2 ? choice.renamePlayer2 : null,
  });

  function snapshot() {
    if (!isUnderWay()) return null;
    const { startedAt, done, ...rest } = match;
    const elapsed = timeSince(startedAt);
    return { s: { ...rest, ...phone()?.snapshot(), daily: day, elapsed }, prefs: choice.prefs };
  }

  /** Goes on with the saved match; false when there is none for this page. */
  function resume(): boolean {
    const saved = (ctx.loadSave()?.s ?? {}) as Record<string, unknown>;
    const position = rules.resume(saved);
    if (!position?.history.length || (saved.daily ?? null) !== day) return false;
    const mode = day === null ? (MODES.find((known) => known === saved.mode) ?? "2p") : "ai";
    const startedAt = Date.now() - (Number(saved.elapsed) || 0);
    match = { ...position, mode, level: readLevel(saved.level), startedAt, done: false };
    // where there is no way to the other phone, the two go on at this one
    if (mode === "net" && !otherPhone?.resume(saved)) match.mode = "2p";
    showTop();
    changed();
    return true;
  }

  function useKey(event: KeyboardEvent): boolean {
    if (!mayMove()) return false;
    if (!Tavrin.undoKey(event)) return view.useKey(event);
    undo();
    return true;
  }

  function buildPage(): void {
    const showHelp = () =>
      showRules(view.text.rules, view.keys, () => ctx.showTutorial(view.tutorial));
    const askNew = () => askFirst(isUnderWay(), t("newMatch"), playAgain);
    ctx.button({ icon: "help", label: t("help"), onClick: showHelp });
    ctx.button({ icon: "undo", label: t("undoMove"), onClick: undo });
    ctx.button({ icon: "refresh", label: t("newMatch"), onClick: askNew });
    ctx.main.append(screen.root);
    ctx.mount();
    onKey(useKey, { repeats: isArrow });
  }

  /** Builds the page, then resumes the saved match or starts a new one. */
  function start(): void {
    buildPage();
    ctx.autosave(snapshot);
    const isResumed = resume();
    if (!isResumed) newMatch(day === null ? choice.prefs : { mode: "ai", level: rules.dailyLevel });
    tellAlreadyDone(about.id, day);
    if (day !== null || !isResumed) ctx.tutorialIfNew(view.tutorial);
  }

  return {
    start,
    match: () => match,
    newMatch,
    changed,
    render,
    mayMove,
    nameOf,
    choice,
  };
}

export type MatchPage<P extends Position> = ReturnType<typeof makeMatch<P>>;
