import { Tavrin } from "../../../core/tavrin";
import { isArrow } from "../../input/arrows";
import { seenAfter } from "../../page/finish";
import { startPage } from "../../page/life";
import { askFirst, dayDraws, type GamePage } from "../../page/page";
import { recordDaily, shareText } from "../../page/results";
import { dailyBadge } from "../../panels/elements";
import { makeSeats } from "../../panels/seats";
import type { Fields } from "../../rules/checks";
import { makeBotTurn } from "../../time/bot-turn";
import type { ChoiceHost } from "./choosers";
import type { Match, MatchChoice, MatchRules, MatchView } from "./match-parts";

/**
 * The page of a board game played in turns: choices, daily, the bot's turn, undo, saving, resuming,
 * keys, and the end. `P` is what the game keeps of a position, `C` what the player chooses.
 */
export function makeMatch<P extends object, C extends MatchChoice>(
  page: GamePage,
  rules: MatchRules<P, C>,
) {
  const { about, ctx, t, day } = page;
  const { choices, saving } = rules;
  let view: MatchView<P, C>;
  let game: Match<P, C>;
  let firstPly = 0; // of the game's first position
  let changes = 0; // of the position so far: what was begun for an earlier one is dropped
  let isMoving = false; // whether the last move is still being shown

  const seats = makeSeats(t, {
    seats: () => rules.seats(game),
    sitter: (seat) => rules.sitter(game, seat),
    level: () => game.level,
  });
  const isBotsTurn = () => !game.done && !isMoving && seats.isBot(rules.turn(game));

  /** Whether somebody at this phone may move now. */
  const mayMove = (): boolean =>
    !game.done && !isMoving && !isBotsTurn() && !rules.waitsForOtherPhone?.(game);

  /** Whether there is something to save, and to lose. */
  const isUnderWay = (): boolean => !game.done && rules.ply(game) > firstPly;

  /** On a daily, everyone who comes to the point that `tag` names meets the same draws. */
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

  /** Another game of the same kind, or the same daily again. */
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
   * Shows and saves a new position, and goes on from it. A move that takes time hands in the end of
   * its `motion`: the players, the bot and the result sheet wait for that, the save and the pay don't.
   */
  function changed(motion?: Promise<unknown>): void {
    const mine = ++changes;
    game.done = rules.isOver(game);
    isMoving = motion !== undefined;
    ctx.save();
    goOn();
    if (game.done) finish(motion);
    motion?.then(() => {
      if (mine !== changes) return;
      isMoving = false;
      goOn();
    });
  }

  function goOn(): void {
    draw();
    bot.plan();
  }

  function undo(): void {
    if (!game.done && rules.takeBack(game)) changed();
  }

  /** Pays and records the game at once; only its sheet waits. */
  function finish(motion?: Promise<unknown>): void {
    const {
      pay,
      awards,
      best,
      daily,
      shareLine,
      shareName,
      pause = seenAfter(),
      ...shown
    } = rules.result(game);
    for (const award of awards) if (award) Tavrin.achievements.unlock(award);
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

  /** Shows the players and the board anew. */
  function draw(): void {
    view.screen.showPlayers(view.cards(game));
    view.draw(game);
  }

  /** What the card of a seat shows of the turn. */
  function turnMarks(seat: number) {
    const isOn = !game.done && rules.turn(game) === seat;
    return { isOn, isThinking: isOn && isBotsTurn() };
  }

  /** Tells whether a key was that of undo. */
  function useUndoKey(event: KeyboardEvent): boolean {
    if (!Tavrin.undoKey(event)) return false;
    undo();
    return true;
  }

  /** The keys of most games: undo also in the bot's turn, and their own while a person may move. */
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
