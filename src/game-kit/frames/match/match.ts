import { Tavrin } from "../../../core/tavrin";
import { isArrow } from "../../input/arrows";
import { withModifier } from "../../input/keys";
import { startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import { recordDaily, shareText } from "../../page/results";
import { dailyBadge } from "../../panels/elements";
import type { Fields } from "../../rules/checks";
import { makeBotTurn } from "../../time/bot-turn";
import { timeSince } from "../../time/play-clock";
import type { MatchChoice } from "./choices";
import type { ChoiceHost } from "./choosers";
import type { Match, MatchRules, MatchView } from "./match-parts";

/**
 * The page of a board game played in turns: choices, daily, the bot's turn, undo, saving, resuming,
 * keys, and the end. `P` is what the game keeps of a position, `C` what the player chooses.
 */
export function makeMatch<P extends object, C extends MatchChoice>(
  game: GamePage<"newMatch" | "undoMove">,
  rules: MatchRules<P, C>,
  view: MatchView<P, C>,
) {
  const { about, ctx, t, day } = game;
  const { choices, saving } = rules;
  let match: Match<P, C>;
  let firstPly = 0; // of the match's first position
  let changes = 0; // of the position so far: what was begun for an earlier one is dropped
  let isMoving = false; // whether the last move is still being shown

  const isBotsTurn = () => !match.done && !isMoving && rules.isBot(match, rules.turn(match));

  /** Whether somebody at this phone may move now. */
  const mayMove = (): boolean =>
    !match.done && !isMoving && !isBotsTurn() && !rules.waitsForOtherPhone?.(match);

  /** Whether there is something to save, and to lose. */
  const isUnderWay = (): boolean => !match.done && rules.ply(match) > firstPly;

  /** On a daily, everyone who comes to the point that `tag` names meets the same draws. */
  const draws = (tag: string | number): (() => number) =>
    day === null ? Math.random : Tavrin.daily(about.id, `${day}|${tag}`).rng;

  const bot = makeBotTurn({
    delay: () => rules.botDelay(match),
    isDue: isBotsTurn,
    move() {
      const asked = changes;
      rules.moveBot(match, draws(rules.ply(match)), () => asked === changes);
    },
  });

  const host: ChoiceHost<C> = {
    current: () => choices.of(match),
    isUnderWay,
    start: newMatch,
    askAgain: () => askFirst(isUnderWay(), t("newMatch"), playAgain),
    showTop,
  };

  function firstPosition(choice: C): Match<P, C> {
    const position = rules.create(choice, day === null ? null : Tavrin.daily(about.id, day).rng);
    return { ...choice, ...position, startedAt: Date.now(), done: false };
  }

  function newMatch(choice: C): void {
    if (day === null) choices.keep(choice);
    match = firstPosition(choice);
    firstPly = rules.ply(match);
    ctx.begin();
    enter();
  }

  /** Another match of the same kind, or the same daily again. */
  function playAgain(): void {
    rules.onAgain?.(match);
    newMatch(day === null ? choices.of(match) : rules.daily);
  }

  function resume(saved: Fields, elapsed: number): boolean {
    const kept = saving.read(saved);
    if (!kept) return false;
    match = { ...kept, startedAt: Date.now() - elapsed, done: false };
    firstPly = day === null ? 0 : rules.ply(firstPosition(rules.daily));
    if (!isUnderWay()) return false;
    enter();
    return true;
  }

  function enter(): void {
    view.reset?.(match);
    showTop();
    changed();
  }

  function snapshot() {
    if (!isUnderWay()) return null;
    const { startedAt, done, ...rest } = match;
    const fields = {
      ...(saving.write?.(match) ?? rest),
      daily: day,
      elapsed: timeSince(startedAt),
    };
    return { [saving.key]: fields, ...saving.beside };
  }

  /**
   * Shows and saves a new position, and goes on from it. A move that takes time hands in the end of
   * its `motion`: the players, the bot and the result sheet wait for that, the save and the pay don't.
   */
  function changed(motion?: Promise<unknown>): void {
    const mine = ++changes;
    match.done = rules.isOver(match);
    isMoving = motion !== undefined;
    ctx.save();
    goOn();
    if (match.done) finish(motion);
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
    if (!match.done && rules.takeBack(match)) changed();
  }

  /** Pays and records the match at once; only its sheet waits. */
  function finish(motion?: Promise<unknown>): void {
    const { pay, awards, best, daily, shareLine, shareName, pause, ...shown } = rules.result(match);
    for (const award of awards) if (award) Tavrin.achievements.unlock(award);
    if (best) Tavrin.stats.best(about.id, ...best);
    const result = {
      ...shown,
      ...recordDaily(about.id, day, pay, daily),
      timeMs: timeSince(match.startedAt),
      shareText: shareText(shareName ?? about.name.fa, day, shareLine),
      paint: view.paint(match),
      onAgain: day === null ? playAgain : null,
    };
    const rest = () => new Promise((done) => setTimeout(done, pause));
    if (motion) ctx.finishAfter(motion.then(rest), result);
    else if (pause) ctx.finishAfter(pause, result);
    else ctx.finish(result);
  }

  function showTop(): void {
    const rival = Tavrin.el("span", { class: "tv-badge", text: view.daily.rival });
    view.screen.showTop(
      day === null ? view.chooser.controls(host) : [dailyBadge(view.daily.title, day), rival],
    );
  }

  /** Shows the players and the board anew. */
  function draw(): void {
    view.screen.showPlayers(view.cards(match));
    view.draw(match);
  }

  /** What the card of a seat shows of the turn. */
  function turnMarks(seat: number) {
    const isOn = !match.done && rules.turn(match) === seat;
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
    useUndoKey(event) || (mayMove() && !withModifier(event) && useOwn(event));

  /** Builds the page, then resumes the saved match or starts a new one. */
  function start(): void {
    const askNew = () => (day === null ? view.chooser.askNew(host) : host.askAgain());
    startPage(game, {
      view: view.screen.root,
      tutorial: view.tutorial,
      greet: view.greet,
      help: () => view.help,
      buttons: [
        { icon: "undo", label: t("undoMove"), onClick: undo },
        { icon: "refresh", label: t("newMatch"), onClick: askNew },
      ],
      useKey: view.useKey,
      keyOptions: { repeats: isArrow },
      snapshot,
      savedAs: saving.key,
      resume,
      fresh: () => newMatch(day === null ? choices.last() : rules.daily),
    });
  }

  return {
    start,
    match: () => match,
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

export type MatchPage<P extends object, C extends MatchChoice> = ReturnType<typeof makeMatch<P, C>>;
