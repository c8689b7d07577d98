import { Tavrin } from "../../../core/tavrin";
import { isArrow } from "../../input/arrows";
import { resultDelay } from "../../page/finish";
import { startPage } from "../../page/life";
import { askFirst, dayDraws, type GamePage } from "../../page/page";
import { recordDaily, shareText, unlockAll } from "../../page/results";
import { dailyBadge } from "../../panels/elements";
import { makeSeats } from "../../panels/seats";
import type { Fields } from "../../rules/checks";
import { makeBotTurn } from "../../time/bot-turn";
import type { ChoiceHost } from "./choosers";
import type { Match, MatchChoice, MatchRules, MatchView } from "./match-parts";

/**
 * The page of a board game played in turns: choices, daily, the bot's turn, undo, saving, resuming,
 * keys, and the end. `P` is the position, `C` what the player chooses.
 */
export function makeMatch<P extends object, C extends MatchChoice>(
  page: GamePage,
  rules: MatchRules<P, C>,
) {
  const { about, ctx, t, day } = page;
  const { choices, saving } = rules;
  let view: MatchView<P, C>;
  let game: Match<P, C>;
  let firstPly = 0; // `ply` of the match's first position
  let changes = 0; // counts positions: anything started for an earlier one is dropped
  let isMoving = false; // the last move is still being shown

  const seats = makeSeats(t, {
    seats: () => rules.seats(game),
    sitter: (seat) => rules.sitter(game, seat),
    level: () => game.level,
  });
  const isBotsTurn = () => !game.done && !isMoving && seats.isBot(rules.turn(game));

  /** Whether a person at this phone may move now. */
  const mayMove = (): boolean =>
    !game.done && !isMoving && !isBotsTurn() && !rules.waitsForOtherPhone?.(game);

  /** Whether there is anything to save or lose. */
  const isUnderWay = (): boolean => !game.done && rules.ply(game) > firstPly;

  /** Returns a random generator. On a daily, everyone gets the same draws for the same `tag`. */
  const draws = (tag: string | number) => dayDraws(page, tag);

  const bot = makeBotTurn({
    delay: () => rules.botDelay(game),
    isDue: isBotsTurn,
    move() {
      const asked = changes;
      rules.moveBot(game, draws(rules.ply(game)), () => asked === changes);
    },
  });

  const host: ChoiceHost<C> = {
    current: () => choices.of(game),
    isUnderWay,
    start: newMatch,
    askAgain: () => askFirst(isUnderWay(), t("newMatch"), playAgain),
    showTop,
  };

  function firstPosition(choice: C): Match<P, C> {
    const position = rules.create(choice, day === null ? null : Tavrin.daily(about.id, day).rng);
    return { ...choice, ...position, done: false };
  }

  function newMatch(choice: C): void {
    if (day === null) choices.keep(choice);
    game = firstPosition(choice);
    firstPly = rules.ply(game);
    page.begin();
    enter();
  }

  /** Starts another match of the same kind, or the same daily again. */
  function playAgain(): void {
    rules.onAgain?.(game);
    newMatch(day === null ? choices.of(game) : rules.daily);
  }

  function resume(saved: Fields): boolean {
    const kept = saving.read(saved);
    if (!kept) return false;
    game = { ...kept, done: false };
    firstPly = day === null ? 0 : rules.ply(firstPosition(rules.daily));
    if (!isUnderWay()) return false;
    enter();
    return true;
  }

  function enter(): void {
    rules.reset?.();
    view.reset?.(game);
    showTop();
    changed();
  }

  function snapshot() {
    if (!isUnderWay()) return null;
    const { done, ...rest } = game;
    return saving.write?.(game) ?? rest;
  }

  /**
   * Shows and saves a new position, and continues from it. A move that takes time to show passes in
   * the promise of its `motion`. The players, the bot and the result sheet wait for that; saving and
   * paying don't.
   */
  function changed(motion?: Promise<unknown>): void {
    const change = ++changes;
    game.done = rules.isOver(game);
    isMoving = motion !== undefined;
    ctx.save();
    proceed();
    if (game.done) finish(motion);
    motion?.then(() => {
      if (change !== changes) return;
      isMoving = false;
      proceed();
    });
  }

  function proceed(): void {
    draw();
    bot.plan();
  }

  function undo(): void {
    if (!game.done && rules.takeBack(game)) changed();
  }

  /** Pays and records the match at once; only the result sheet waits. */
  function finish(motion?: Promise<unknown>): void {
    const {
      pay,
      awards,
      best,
      daily,
      shareLine,
      shareName,
      pause = resultDelay(),
      ...shown
    } = rules.result(game);
    unlockAll(awards);
    if (best) Tavrin.stats.best(about.id, ...best);
    const result = {
      ...shown,
      ...recordDaily(about.id, day, pay, daily),
      shareText: shareText(shareName ?? about.name.fa, day, shareLine),
      paint: view.paint(game),
      onAgain: playAgain,
    };
    const rest = () => new Promise((done) => setTimeout(done, pause));
    void page.finish(result, motion ? motion.then(rest) : pause);
  }

  function showTop(): void {
    const rival = Tavrin.el("span", { class: "tv-badge", text: view.daily.rival });
    view.screen.showTop(
      day === null ? view.chooser.controls(host) : [dailyBadge(view.daily.title, day), rival],
    );
  }

  /** Redraws the players' cards and the board. */
  function draw(): void {
    view.screen.showPlayers(view.cards(game));
    view.draw(game);
  }

  /** How a seat's card shows whose turn it is. */
  function turnMarks(seat: number) {
    const isOn = !game.done && rules.turn(game) === seat;
    return { isOn, isThinking: isOn && isBotsTurn() };
  }

  /** Handles the undo key. Returns whether it was pressed. */
  function useUndoKey(event: KeyboardEvent): boolean {
    if (!Tavrin.undoKey(event)) return false;
    undo();
    return true;
  }

  /** Handles keys as most games do: undo even on the bot's turn, `useOwn` while a person may move. */
  const useKeys = (event: KeyboardEvent, useOwn: (event: KeyboardEvent) => boolean): boolean =>
    useUndoKey(event) || (mayMove() && useOwn(event));

  /** Builds the page, then resumes the saved match or starts a new one. */
  function start(shown: MatchView<P, C>): void {
    view = shown;
    const askNew = () => (day === null ? view.chooser.askNew(host) : host.askAgain());
    startPage(page, {
      view: view.screen.root,
      tutorial: view.tutorial,
      greet: view.greet,
      help: () => view.help,
      buttons: [
        { icon: "undo", label: t("undoMove"), onClick: undo },
        { icon: "refresh", label: t("newMatch"), onClick: askNew },
      ],
      useKey: view.useKey,
      keyOptions: { repeats: isArrow, ...view.keyOptions },
      snapshot,
      savedAs: saving.key,
      savedBeside: saving.beside,
      resume,
      fresh: () => newMatch(day === null ? choices.last() : rules.daily),
    });
  }

  return {
    start,
    /** The match on the table. */
    current: () => game,
    seats,
    newMatch,
    changed,
    draw,
    showTop,
    mayMove,
    isBotsTurn,
    isMoving: () => isMoving,
    turnMarks,
    useUndoKey,
    useKeys,
    draws,
  };
}

export type MatchFlow<P extends object, C extends MatchChoice> = ReturnType<typeof makeMatch<P, C>>;
