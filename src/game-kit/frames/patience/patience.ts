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

/** What a patience says of a won game. */
export interface PatienceWin {
  pay: Pay;
  awards: string[];
  /** Ends the names of its records: `1` makes `timeMs1` and `moves1`. */
  record: string;
  /** What was played, for the result. */
  line: { label: string; value: string };
  /** Heads the text that is shared, where it says more than the game's name. */
  shareHead?: string;
  /** Paints the picture that is shared. */
  paint: BoardPainter;
}

/** The rules of a patience over its plain record, which is saved as it is. */
export interface PatienceRules<G> {
  /** Deals: a daily from the draws of its day, any other game from chance. */
  create(random: (() => number) | null): G;
  /** Reads a saved game; null when it is damaged. */
  resume(saved: unknown): G | null;
  /** Steps that stand. With none, nothing is at stake and nothing is saved. */
  moves(game: G): number;
  /** Takes back a step; null when there is none. */
  undo(game: G): unknown;
  won(game: G): boolean;
  win(game: G, timeMs: number): PatienceWin;
  /** Whether the game plays on by itself, and the player waits. */
  isBusy?(game: G): boolean;
}

/** What the player sees and touches of it. */
export interface PatienceView<G> {
  prefix: string; // of the game's own classes
  board: HTMLElement;
  text: { daily: string; rules: string };
  keys: KeyRow[];
  tutorial: TutorialPage[];
  /** The row above the board. `moves` is the badge that counts them. */
  top(game: G, moves: HTMLElement): HTMLElement[];
  /** Shows another game; the cards of a fresh deal fly in. */
  show(game: G, isFresh: boolean): void;
  /** Moves the cards to where they lie now. */
  draw(): void;
  /** A key of the game's own; tells whether it was used. */
  useKey(event: KeyboardEvent): boolean;
  /** The same once the game is won; without it the keys rest then. */
  useKeyAfterWin?(event: KeyboardEvent): boolean;
  /** Lets the player choose the next deal, in place of the plain question; never on a daily. */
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
  let over = false;
  let ending: Cascade | null = null;

  const canPlay = () => !over && !rules.isBusy?.(game);
  const atStake = () => !over && rules.moves(game) > 0;
  const movesText = () =>
    t(rules.moves(game) === 1 ? "oneMove" : "movesN", { n: num(rules.moves(game)) });

  function show(next: G, isFresh: boolean): void {
    ending?.stop();
    game = next;
    over = false;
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

  /** A fresh deal; on a daily always the same. */
  function deal(): void {
    begin(rules.create(day === null ? null : Tavrin.daily(about.id, day).rng));
  }

  function askNew(): void {
    if (day === null && view.chooseDeal) view.chooseDeal(atStake());
    else askFirst(atStake(), t(day === null ? "newDeal" : "restartDaily"), deal);
  }

  /** A step was made or taken back: shows and saves it, or ends the game. */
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

  /** Records and pays the game in the moment of its last step; its sheet waits for the cascade. */
  function win(): void {
    over = true;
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
    void ending.over.then(view.draw); // the cards that leapt off lie on their piles again
  }

  function useKey(event: KeyboardEvent): boolean {
    if (over) return view.useKeyAfterWin?.(event) ?? false;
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
    /** Whether another deal would take nothing from the player. */
    isUntouched: () => !over && rules.moves(game) === 0,
  };
}
