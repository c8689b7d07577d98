/*
 * Runs the game's page: it connects the engine, the view and the shared puzzle frame. Pointer
 * presses and keys both end in `tapArrow`, which asks the engine for the outcome, animates it and
 * then calls `changed`. The board itself belongs to `puzzle` and is fetched anew through
 * `puzzle.current()`, while the cursor, the chain and the lock live here and are never saved. When
 * the hearts run out, a timer opens a dialog that leads to `keepGoing` or `restartLevel`.
 */
import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { makeLadder } from "../../game-kit/frames/puzzle/ladder";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { isArrow } from "../../game-kit/input/arrows";
import { arrowNumber } from "../../game-kit/input/directions";
import { type Drag, followFingers } from "../../game-kit/input/drag";
import { isPress } from "../../game-kit/input/press-key";
import { greetUnlessResumed } from "../../game-kit/page/life";
import { askFirst, openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { boardRoom, boardWithSide, makeStatus } from "../../game-kit/panels/side";
import { levelSeed } from "../../game-kit/rules/hint-stock";
import { makeTimer } from "../../game-kit/time/timer";
import { about } from "./about";
import type { Board } from "./board";
import { moveCursor, nearest } from "./cursor";
import { type Chain, WayOutEngineFactory } from "./engine";
import { DAILY_LEVEL, SALT } from "./plan";
import { pressArrow } from "./press";
import { ending, heartsText } from "./result";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

/** How long taps are ignored after a blocked one, as a double tap must not cost two hearts. */
const LOCK_MS = 350;

const engine = WayOutEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { ctx, t, day } = page;
const { feedback } = Tavrin;
const ladder = makeLadder(page, { dailyText: t("dailyWo"), onHint: showHint });
const view = makeView(t("board"));
view.root.toggleAttribute("data-once", true); // a second tap could hit a neighbouring arrow
const presses = followFingers(view.scroll, press);
const status = makeStatus();
const rows = [ladder.badges, ladder.hintRow, status.root];
const screen = boardWithSide(view.root, rows);
const askHearts = makeTimer();
const combo: Chain = { n: 0, at: 0 };
let lockUntil = 0;
let restart: HTMLButtonElement | null = null;
let cursor = -1; // the arrow selected with the keys, or -1

/**
 * `cont` outlasts a restart, so a restarted board that has used its extra heart still counts as
 * touched. Otherwise `snapshot` would yield false for it.
 */
const isTouched = ({ hearts, hints, cont, gone }: Board) =>
  hearts < engine.HEARTS || hints > 0 || cont || gone.includes(true);

const puzzle = makePuzzle<Board>(page, {
  newTitle: t("nextLevel"),
  create(random) {
    // The daily uses the generator it is given; a level derives its own from its number, so it
    // comes out the same each time.
    if (day !== null) return engine.generate(DAILY_LEVEL, random);
    const level = ladder.level();
    return engine.generate(level, Tavrin.rng(levelSeed(level, SALT)));
  },
  snapshot: (board) => isTouched(board) && { s: board },
  resume: ({ s }) => ladder.ifCurrent(engine.restore(s)),
  atStake: isTouched,
  // Running out of hearts is not an end, because the extra heart or a restart can undo it.
  isOver: ({ done }) => done,
  end: (board, ms) => ending(page, ladder, board, ms),
});

function fit(): void {
  view.fit(boardRoom(screen, rows));
}

function show(board: Board): void {
  // The cursor and the chain refer to the previous board, where the same index meant another
  // arrow, so they are cleared before the new one is built.
  combo.n = 0;
  cursor = -1;
  presses.drop();
  status.say("");
  ladder.show(board.level);
  view.build(board);
  fit();
  // A resumed board may already be out of hearts. It ignores taps, so the dialog has to come up
  // again.
  if (board.over) askHearts.after(300, outOfHearts);
}

function changed(message = ""): void {
  status.say(message);
  puzzle.changed();
}

function tapArrow(a: number): void {
  const board = puzzle.current();
  const now = performance.now();
  // This covers keys as well as fingers: after a blocked tap at 1000 ms, nothing counts before
  // 1350 ms.
  if (now < lockUntil) return;
  const result = engine.tap(board, a);
  // An ignored tap has neither key and falls through without sound, message or redraw.
  if ("out" in result) {
    feedback("place");
    view.slideOut(a, engine.chain(combo, now));
    // The engine has already marked `a` as gone, so `nearest` can't return it. It gives -1 after
    // the last arrow, hence the check below.
    if (a === cursor) cursor = nearest(board, a);
    changed();
    if (cursor >= 0) view.showArrow(cursor);
  } else if ("by" in result) {
    // A blocked tap breaks the chain, so the next exit counts as a first one again.
    combo.n = 0;
    lockUntil = now + LOCK_MS;
    feedback("bad");
    view.refuse(a);
    changed(t(result.cost ? "lostHeart" : "blockedAgain"));
    if (board.over) askHearts.after(560, outOfHearts);
  }
}

function press(event: PointerEvent): Drag | null {
  const board = puzzle.current();
  const point = view.cellAt(event);
  if (board.done || board.over || !point) return null;
  const a = engine.pick(board, point.x, point.y);
  // Touching the board drops the key selection, so Enter does nothing until an arrow key selects
  // again.
  cursor = -1;
  puzzle.draw();
  // Nothing is tapped yet: `pressArrow` calls back when the pointer is released, and not if it has
  // moved too far.
  return a < 0 ? null : pressArrow(view, a, event, () => tapArrow(a));
}

function showHint(): void {
  const board = puzzle.current();
  if (board.over || view.isFlying()) return;
  // A hint that is still showing is never paid for twice; the player just gets a reminder.
  if (board.hint >= 0) {
    feedback("bad");
    status.say(t("hintPending"));
  } else if (ladder.spendHint((stock) => engine.useHint(board, stock))) {
    changed(t("hintOn"));
    view.showArrow(board.hint);
  }
}

function keepGoing(): void {
  if (!engine.carryOn(puzzle.current())) return;
  feedback("select");
  changed();
}

function outOfHearts(): void {
  const { cont } = puzzle.current();
  Tavrin.audio.sfx("lose");
  // The board takes no taps while `over` is set, so the dialog demands a choice. Once `cont` is
  // set, restarting is the only one.
  Tavrin.ui.modal({
    title: t("outOfHearts"),
    body: t(cont ? "outSubLast" : "outSub"),
    dismissable: false,
    actions: [
      ...(cont ? [] : [{ label: t("keepGoing"), onClick: keepGoing }]),
      { label: t("tryAgain"), kind: "primary", onClick: restartLevel },
    ],
  });
}

function restartLevel(): void {
  // The engine has to reset the board first, as `show` reads it to build the view and to decide
  // whether to ask about hearts.
  engine.restart(puzzle.current());
  page.clock.start();
  show(puzzle.current());
  puzzle.changed();
}

function askRestart(): void {
  // The pending timer matters here: without it, a restart could be requested just before the
  // dialog about hearts opens.
  if (
    puzzle.isOver() ||
    view.isFlying() ||
    askHearts.isPending() ||
    performance.now() < lockUntil
  ) {
    return;
  }
  askFirst(puzzle.atStake(), t("restartLevel"), restartLevel);
}

function steer(direction: number): void {
  // With no selection, the first key press picks an arrow instead of moving.
  cursor = moveCursor(puzzle.current(), cursor, direction);
  puzzle.draw();
  view.showArrow(cursor);
}

function useKey(event: KeyboardEvent): boolean {
  // Only a cleared board gives up its keys. With no hearts left they are still taken, but the
  // engine ignores the taps.
  if (puzzle.isOver()) return false;
  if (Tavrin.keyIs(event, "h")) showHint();
  else if (Tavrin.keyIs(event, "r")) askRestart();
  else if (isArrow(event)) steer(arrowNumber(event));
  else if (isPress(event) && cursor >= 0) tapArrow(cursor);
  else return false;
  return true;
}

const pages = tutorialPages(t, [1, 2, 3], tutorial);
ctx.stat("left", t("left"));
ctx.stat("hearts", t("hearts"));
puzzle.start({
  view: screen,
  tutorial: pages,
  help: () => ({
    rules: t("rules"),
    keys: [
      ["← ↑ → ↓", t("move")],
      ["Space / Enter", t("send")],
      ["H", t("hint")],
      ["R", t("restartLevel")],
    ],
  }),
  buttons: [
    {
      icon: "refresh",
      label: t("restartLevel"),
      onClick: askRestart,
      onMade: (button) => {
        restart = button;
      },
    },
  ],
  useKey,
  keyOptions: { repeats: isArrow },
  greet: greetUnlessResumed(page, pages),
  show,
  draw(board) {
    view.draw(cursor);
    ctx.setStat("left", engine.left(board));
    ctx.setStat("hearts", heartsText(board));
    ladder.allowHint(board.hint < 0 && !board.done && !board.over);
    // `restart` is null until the button has been made, and a draw may come before that.
    if (restart) restart.disabled = board.done;
  },
});
// The room for the board depends on the screen, so it is fitted again when the size changes.
followSize(screen, fit);
