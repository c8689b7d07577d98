import type { BoardPainter } from "../../../core/look/share-card";
import { Tavrin } from "../../../core/tavrin";
import type { TutorialPage } from "../../../core/ui/guides";
import type { Cascade } from "../../cards/cascade";
import { isArrow } from "../../input/arrows";
import { refill } from "../../input/focus";
import type { KeyRow } from "../../page/help";
import { startPage } from "../../page/life";
import { askFirst, type GamePage } from "../../page/page";
import { type Pay, recordDaily, shareText } from "../../page/results";
import { dailyBadge } from "../../panels/elements";
import type { Fields } from "../../rules/checks";

/** Texts that every patience has. */
type PatienceText = "movesN" | "restartDaily";

/** What a patience reports about a won game. */
export interface PatienceWin {
  pay: Pay;
  awards: string[];
  /** Suffix of the record names: `1` makes `timeMs1` and `moves1`. */
  record: string;
  /** The line of the result sheet that says what was played. */
  line: { label: string; value: string };
  /** Heading of the shared text; the game's name by default. */
  shareHead?: string;
  /** Paints the shared picture. */
  paint: BoardPainter;
}

/** The rules of a patience. Its state `G` is a plain record, which is saved as it is. */
export interface PatienceRules<G> {
  /** Deals a game. `random` is the generator of a daily, otherwise null. */
  create(random: (() => number) | null): G;
  /** Reads a saved game; null when it is damaged. */
  resume(saved: unknown): G | null;
  /** Moves made and not undone. At 0 nothing is at stake, and nothing is saved. */
  moves(game: G): number;
  /** Undoes a move. Returns something falsy when there is none. */
  undo(game: G): unknown;
  won(game: G): boolean;
  win(game: G, timeMs: number): PatienceWin;
  /** Whether cards are moving by themselves, so that the player has to wait. */
  isBusy?(game: G): boolean;
}

/** What the player sees and uses. */
export interface PatienceView<G> {
  prefix: string; // of the game's CSS classes
  board: HTMLElement;
  text: { daily: string; rules: string };
  keys: KeyRow[];
  tutorial: TutorialPage[];
  /** The row above the board. `moves` is the badge that counts them. */
  top(game: G, moves: HTMLElement): HTMLElement[];
  /** Puts another game on the board; the cards of a fresh deal fly in. */
  show(game: G, isFresh: boolean): void;
  /** Moves the cards to their current places. */
  draw(): void;
  /** Handles the game's own keys. Returns whether it used this one. */
  useKey(event: KeyboardEvent): boolean;
  /** The same after the game is won; without it, keys do nothing then. */
  useKeyAfterWin?(event: KeyboardEvent): boolean;
  /** Lets the player choose the next deal, instead of the usual question. Not used on a daily. */
  chooseDeal?(atStake: boolean): void;
  /** Celebrates a won game. */
  cascade(): Cascade;
}

/** The page of a patience: deals, daily, saving and resuming, undo, pay. */
export function makePatience<G extends { undos: number }>(
  page: GamePage<PatienceText>,
  rules: PatienceRules<G>,
) {
  const { about, ctx, day, t, clock } = page;
  const { el, num, feedback } = Tavrin;
  const top = el("div");
  const moves = el("span", { class: "tv-badge" });
  let view: PatienceView<G>;
  let game: G;
  let isOver = false;
  let ending: Cascade | null = null;

  const canPlay = () => !isOver && !rules.isBusy?.(game);
  const atStake = () => !isOver && rules.moves(game) > 0;
  const movesText = () =>
    t(rules.moves(game) === 1 ? "oneMove" : "movesN", { n: num(rules.moves(game)) });

  function show(next: G, isFresh: boolean): void {
    ending?.stop();
    game = next;
    isOver = false;
    refill(top, [
      day !== null && el("div", { class: "tv-patience__day" }, dailyBadge(view.text.daily, day)),
      ...view.top(game, moves),
    ]);
    moves.textContent = movesText();
    view.show(game, isFresh);
  }

  function begin(fresh: G): void {
    page.begin();
    Tavrin.audio.sfx("riffle");
    show(fresh, true);
  }

  /** Deals a new game; on a daily it is always the same one. */
  function deal(): void {
    begin(rules.create(day === null ? null : Tavrin.daily(about.id, day).rng));
  }

  function askNew(): void {
    if (day === null && view.chooseDeal) view.chooseDeal(atStake());
    else askFirst(atStake(), t(day === null ? "newDeal" : "restartDaily"), deal);
  }

  /** Called after a move or an undo: shows and saves the game, or ends it. */
  function changed(): void {
    moves.textContent = movesText();
    view.draw();
    if (rules.won(game)) win();
    else if (canPlay()) ctx.save();
  }

  function undo(): void {
    if (!canPlay()) return;
    const step = rules.undo(game);
    feedback(step ? "tap" : "bad");
    if (step) changed();
  }

  /** Records and pays the game right after its last move; the result sheet waits for the cascade. */
  function win(): void {
    isOver = true;
    const timeMs = clock.stop();
    const count = rules.moves(game);
    const { pay, awards, record, line, shareHead, paint } = rules.win(game, timeMs);
    awards.forEach(Tavrin.achievements.unlock);
    Tavrin.stats.best(about.id, `timeMs${record}`, timeMs, true);
    Tavrin.stats.best(about.id, `moves${record}`, count, true);
    const daily = { label: movesText(), win: true };
    const time = Tavrin.time(timeMs);
    ending = view.cascade();
    void page.finish(
      {
        won: true,
        title: t("won"),
        ...recordDaily(about.id, day, pay, daily),
        lines: [line, { label: t("moves"), value: num(count) }, { label: t("time"), value: time }],
        shareText: shareText(shareHead ?? about.name.fa, day, `${num(count)} حرکت در ${time}`),
        paint,
        onAgain: deal,
      },
      ending.over,
    );
    void ending.over.then(view.draw); // puts the cards that leapt off back on their piles
  }

  function useKey(event: KeyboardEvent): boolean {
    if (isOver) return view.useKeyAfterWin?.(event) ?? false;
    if (!canPlay()) return false;
    if (Tavrin.undoKey(event)) undo();
    else if (Tavrin.keyIs(event, "n")) askNew();
    else return view.useKey(event);
    return true;
  }

  function resume(saved: Fields): boolean {
    const resumed = rules.resume(saved);
    if (!resumed) return false;
    show(resumed, false);
    if (rules.won(resumed)) win();
    return true;
  }

  function start(shown: PatienceView<G>): void {
    view = shown;
    top.className = `${view.prefix}-top`;
    const keys: KeyRow[] = [...view.keys, ["U / Ctrl+Z", t("undoMove")], ["N", t("newDeal")]];
    startPage(page, {
      view: el("div", { class: `${view.prefix}-wrap tv-patience` }, [top, view.board]),
      tutorial: view.tutorial,
      help: () => ({ rules: view.text.rules, keys }),
      buttons: [
        { icon: "undo", label: t("undoMove"), onClick: undo },
        { icon: "refresh", label: t("newDeal"), onClick: askNew },
      ],
      useKey,
      keyOptions: { repeats: isArrow },
      savedAs: "s",
      snapshot: () => atStake() && game,
      resume,
      fresh: deal,
    });
  }

  return {
    start,
    begin,
    deal,
    askNew,
    changed,
    canPlay,
    game: () => game,
    /** Whether a game is under way in which no move has been made yet. */
    isUntouched: () => !isOver && rules.moves(game) === 0,
  };
}
