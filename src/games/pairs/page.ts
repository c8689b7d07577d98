/*
 * Runs the page of the pairs game by joining the engine, the size picker, the board view and the
 * shared puzzle frame. A tap or key press reaches `tap()`, which asks the engine to flip a card,
 * plays the feedback and tells the frame that the table changed. The frame deals, saves, restores
 * and ends tables through the callbacks given here. A single timer turns a miss face down again.
 */
import { Tavrin } from "../../core/tavrin";
import { makePicker } from "../../game-kit/frames/puzzle/picker";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { isArrow } from "../../game-kit/input/arrows";
import type { KeyRow } from "../../game-kit/page/help";
import { greetUnlessResumed } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { boardWithSide, makeStatus } from "../../game-kit/panels/side";
import { makeTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import { PairsEngineFactory, type Table } from "./engine";
import { ending, sizeLabel } from "./result";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

/** How long a miss stays face up, unless the next card is turned sooner. */
const MISS_MS = 900;

const engine = PairsEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { ctx, t, day } = page;
const { num } = Tavrin;
const picker = makePicker(page, {
  key: "size",
  choices: engine.ORDER,
  name: (n) => sizeLabel(...engine.SIZES[n]),
  fallback: 16,
  daily: engine.DAILY_SIZE,
  badge: t("dailyPr"),
  label: t("size"),
  // `puzzle` is defined further down, so it may only be used inside this callback, not while the
  // picker is being made.
  askNew: (prepare) => puzzle.askNew(prepare),
});
const view = makeView(t, tap);
const status = makeStatus();
const turnBack = makeTimer();

const puzzle = makePuzzle<Table>(page, {
  newTitle: t("newDeal"),
  create: (random) => engine.make(picker.current(), random),
  // Nothing is saved until a move is complete. Open cards are left out, as `restore()` puts them
  // face down, and it works out `cols`, `rows` and `done` again from the cards.
  snapshot: ({ n, cards, found, seen, moves, misses }) =>
    moves > 0 && { s: { n, cards, found, seen, moves, misses } },
  resume: ({ s }) => engine.restore(s),
  atStake: ({ moves }) => moves > 0,
  isOver: ({ done }) => done,
  end: (table, ms) => ending(page, table, table.moves <= engine.perfect(table.n), ms),
});

function progress(table: Table): string[] {
  const left = engine.pairsLeft(table);
  // The key must match the one in `ending()`. It contains the number of cards, so each size has
  // its own record, and a daily table shows none.
  const best = day === null && Tavrin.stats.getBest(about.id, `moves${table.n}`);
  const pairs = t(left === 1 ? "pairLeft" : "pairsLeftN", { n: num(left) });
  return best ? [pairs, t("fewestN", { n: num(best) })] : [pairs];
}

function showProgress(): void {
  const table = puzzle.current();
  status.list(table.done ? [t("allPairs")] : progress(table));
}

function tap(place: number): void {
  if (puzzle.isOver()) return;
  const table = puzzle.current();
  const turn = engine.flip(table, place);
  // A refused flip changes nothing, so a miss that is still showing keeps its timer.
  if (!turn) {
    Tavrin.feedback("bad");
    return;
  }
  // The flip has already put an earlier miss face down, so its timer has nothing left to do.
  turnBack.stop();
  Tavrin.audio.sfx("tap");
  // The status is updated when the pair pops, not at the tap, so that the count doesn't give away
  // a match before the second card has turned over.
  if (turn === "match" || turn === "won") view.pop(place, showProgress);
  if (turn === "miss") {
    turnBack.after(MISS_MS, () => {
      engine.settle(table);
      puzzle.draw();
    });
  }
  puzzle.changed();
}

function useKey(event: KeyboardEvent): boolean {
  if (puzzle.isOver()) return false;
  if (!Tavrin.keyIs(event, "r")) return view.useKey(event);
  // On a daily table the key is still used up, but no new deal is offered.
  if (day === null) puzzle.askNew();
  return true;
}

const keys: KeyRow[] = [
  ["← ↑ → ↓", t("keysMove")],
  ["Enter / Space", t("keysFlip")],
];
if (day === null) keys.push(["R", t("newDeal")]);
const pages = tutorialPages(t, [1, 2], tutorial);
ctx.stat("moves", t("moves"));
puzzle.start({
  view: boardWithSide(view.root, [picker.root, status.root]),
  tutorial: pages,
  help: () => ({
    rules: t("rules", { size: sizeLabel(...engine.SIZES[engine.DAILY_SIZE]) }),
    keys,
  }),
  buttons: [day === null && puzzle.newButton],
  useKey,
  keyOptions: {
    repeats: isArrow,
    takesPress: ({ target }) => target instanceof Node && view.root.contains(target),
  },
  greet: greetUnlessResumed(page, pages),
  show(table) {
    // A pending timer belongs to the table shown before, so it must not outlive it.
    turnBack.stop();
    picker.show(table.n);
    view.show(table);
    showProgress();
  },
  draw(table) {
    // `view.draw()` takes no table and updates the one last given to `view.show()`, so a table has
    // to be shown before it is drawn.
    view.draw();
    ctx.setStat("moves", table.moves);
  },
});
