/*
 * Connects the rules, the board view and the tool buttons to the shared puzzle frame, which holds
 * the current game. Taps, keys and buttons end in the same few functions: they call
 * `puzzle.changed` after changing the game, and `puzzle.draw` when only the marks moved. `marks`
 * is one object shared with the view, which reads it while drawing and moves `focusAt` itself, so
 * its fields are set in place. `puzzle.start` must stay below everything that its callbacks use.
 */
import { Tavrin } from "../../core/tavrin";
import { followSize } from "../../game-kit/boards/follow-size";
import { makePicker } from "../../game-kit/frames/puzzle/picker";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { isArrow } from "../../game-kit/input/arrows";
import { typedDigit } from "../../game-kit/input/keys";
import type { KeyRow } from "../../game-kit/page/help";
import { askFirst, openPage } from "../../game-kit/page/page";
import { payHint } from "../../game-kit/page/paid-hint";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { boardRoom, boardWithSide, makeStatus } from "../../game-kit/panels/side";
import type { Level } from "../../game-kit/rules/levels";
import { about } from "./about";
import { type Puzzle, WaterSortEngineFactory } from "./engine";
import { ending } from "./result";
import { texts } from "./texts";
import { EXTRA_COST, HINT_COST, makeTools } from "./tools";
import type { Pour } from "./tubes";
import { tutorial } from "./tutorial";
import { type Marks, makeView } from "./view";

const engine = WaterSortEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { feedback, num, ui } = Tavrin;
const marks: Marks = { lifted: -1, hinted: -1, focusAt: 0 };
const picker = makePicker<Level>(page, {
  key: "level",
  choices: engine.LEVELS,
  name: (level) => t(level),
  fallback: "easy",
  daily: "medium",
  badge: t("dailyWs"),
  label: t("difficulty"),
  // Wrapped in a function because `puzzle` is declared further down; reading `puzzle.askNew` here
  // directly would throw while the page loads.
  askNew: (prepare) => puzzle.askNew(prepare),
});
const view = makeView(t, marks, tap);
const status = makeStatus();
const tools = makeTools(t, { restart: askRestart, hint, addTube });
const rows = [picker.root, status.root, tools.root];
const screen = boardWithSide(view.root, rows);

const puzzle = makePuzzle<Puzzle>(page, {
  newTitle: t("newPuzzle"),
  create(random) {
    const deal = engine.generate(picker.preferred(), random);
    return deal && engine.begin(deal);
  },
  snapshot: (game) => game,
  resume: engine.restore,
  // Counts pours only: a hint or a tube bought before the first pour puts nothing at stake.
  atStake: ({ moves }) => moves > 0,
  isOver: ({ tubes }) => engine.solved(tubes),
  end: (game, ms) => ending(page, game, engine.stars(game.moves, game.min), ms),
});

function layout(): void {
  view.layout(boardRoom(screen, rows));
}

function showRack(level: Level, tubes: number): void {
  putDown();
  // The view looks up the tube at `focusAt` without a check, so a place left over from a longer
  // rack would throw on a shorter one.
  marks.focusAt = 0;
  picker.show(level);
  view.build(tubes);
  layout();
}

function showEmpty(): void {
  const level = picker.preferred();
  const tubes = Array.from({ length: engine.COLORS[level] + engine.EMPTY }, () => []);
  showRack(level, tubes.length);
  view.draw(tubes, false);
}

/**
 * Only resets the marks; the caller has to redraw.
 */
function putDown(): void {
  marks.lifted = -1;
  marks.hinted = -1;
}

function tap(place: number): void {
  if (puzzle.isOver()) return;
  const { tubes } = puzzle.current();
  marks.focusAt = place;
  if (engine.canPour(tubes, marks.lifted, place)) {
    pourFrom(marks.lifted, place);
    return;
  }
  // An empty or finished tube can't be lifted. A tube that was already lifted stays up after the
  // refusal.
  if (tubes[place].length === 0 || engine.full(tubes[place])) view.refuse(place);
  else {
    // With tube 2 lifted, a tap on 2 gives -1 and puts it down, while a tap on 5 lifts 5 instead.
    marks.lifted = place === marks.lifted ? -1 : place;
    feedback(marks.lifted < 0 ? "tap" : "select");
  }
  puzzle.draw();
}

function pourFrom(from: number, to: number): void {
  const game = puzzle.current();
  const { tubes } = game;
  const layers = engine.pour(tubes, from, to);
  // Worked out now, because the callback below runs later, when another pour may have changed the
  // tubes. The pour that solves the puzzle makes no pop.
  const isCorked = engine.full(tubes[to]) && !engine.solved(tubes);
  game.moves++;
  // Undo needs the number of layers: if 2 land on 1 of the same colour, the run is 3, but only 2
  // may go back.
  game.stack.push([from, to, layers]);
  game.shown = null;
  putDown();
  feedback("place");
  // Comes before `changed`, as it marks both tubes as waiting, and a redraw then leaves their old
  // layers until the colour flows.
  view.showPour(tubes, from, to, layers, () => isCorked && Tavrin.audio.sfx("pop"));
  puzzle.changed();
}

function tookBack(): void {
  puzzle.current().shown = null;
  putDown();
  // Ends a running flight first, or the next draw would skip the tubes that still wait for their
  // colour.
  view.settle();
  feedback("tap");
  puzzle.changed();
}

function undo(): void {
  const { stack, tubes } = puzzle.current();
  // Once the puzzle is over the stack stays untouched; an empty stack gives undefined. Both count
  // as nothing to undo.
  const last = !puzzle.isOver() && stack.pop();
  if (!last) {
    feedback("bad");
    return;
  }
  engine.pourBack(tubes, last);
  marks.focusAt = last[0];
  tookBack();
}

function askRestart(): void {
  if (!puzzle.atStake()) return;
  askFirst(true, t("kRestart"), () => {
    engine.restart(puzzle.current());
    tookBack();
  });
}

function showPour(pour: Pour): void {
  [marks.lifted, marks.hinted] = pour;
  // Moves the focus only if it is on the board already, so it isn't pulled away from the hint
  // button. `focusTube` needs the old `focusAt` to clear the previous tab stop, so the assignment
  // follows it.
  if (view.root.contains(document.activeElement)) view.focusTube(marks.hinted);
  marks.focusAt = marks.hinted;
}

/** Searches before it charges: players learn for free that there is no solution left. */
function hint(): void {
  if (puzzle.isOver()) return;
  const game = puzzle.current();
  // A hint that was paid for is shown again for free until a pour, an undo or a restart clears
  // `shown`.
  if (game.shown) {
    showPour(game.shown);
    feedback("select");
    puzzle.draw();
    return;
  }
  const { move, stuck } = engine.hint(game.tubes);
  if (!move) {
    feedback("bad");
    status.say(t(stuck ? "stuck" : "noHintSub"));
  } else if (payHint(HINT_COST)) {
    game.hints++;
    game.shown = move;
    showPour(move);
    feedback("coin");
    puzzle.changed();
  }
}

function addTube(): void {
  const game = puzzle.current();
  // The payment comes last, so nothing is charged when the game is over or already has its extra
  // tube.
  if (puzzle.isOver() || game.extra || !payHint(EXTRA_COST)) return;
  game.extra = true;
  // Added at the end here and in the view, so the places in `stack` and `shown` stay valid.
  game.tubes.push([]);
  view.add(boardRoom(screen, rows));
  feedback("coin");
  ui.toast({ icon: "plus", title: t("extraAdded") });
  puzzle.changed();
}

/** 0 is the tenth tube. */
function useDigit(digit: number): void {
  // 1 gives 10 % 10 = 0, the first tube; 0 gives 9, the tenth.
  const place = (digit + 9) % 10;
  if (place >= puzzle.current().tubes.length) return;
  view.focusTube(place);
  tap(place);
}

/**
 * Returns whether the key was used. Esc with nothing lifted and N on a daily give false. A digit
 * is compared with null, because 0 is a valid one.
 */
function useKey(event: KeyboardEvent): boolean {
  const digit = typedDigit(event);
  if (Tavrin.undoKey(event)) undo();
  else if (isArrow(event)) view.useArrow(event);
  else if (digit !== null) useDigit(digit);
  else if (event.key === "Escape" && marks.lifted >= 0) {
    putDown();
    puzzle.draw();
  } else if (Tavrin.keyIs(event, "h")) hint();
  else if (Tavrin.keyIs(event, "r")) askRestart();
  else if (day === null && Tavrin.keyIs(event, "n")) puzzle.askNew();
  else return false;
  return true;
}

/**
 * Space and Enter have no branch in `useKey`: the tubes are buttons, which the browser clicks for
 * these keys.
 */
const keys: KeyRow[] = [
  ["1 … 9, 0", t("kPick")],
  ["← ↑ → ↓", t("kMove")],
  ["Space / Enter", t("kPour")],
  ["Esc", t("kDrop")],
  ["U / Ctrl+Z", t("undo")],
  ["H", t("hint")],
  ["R", t("kRestart")],
];
if (day === null) keys.push(["N", t("kNew")]);

puzzle.start({
  view: screen,
  tutorial: tutorialPages(t, [1, 2, 3], tutorial),
  help: () => ({ rules: t("rules", { h: num(HINT_COST), x: num(EXTRA_COST) }), keys }),
  buttons: [{ icon: "undo", label: t("undo"), onClick: undo }, day === null && puzzle.newButton],
  useKey,
  keyOptions: { repeats: isArrow },
  showEmpty,
  show({ level, tubes, shown }) {
    showRack(level, tubes.length);
    // After `showRack`, which clears the marks that this sets.
    if (shown) showPour(shown);
  },
  draw(game, isOver) {
    view.draw(game.tubes, isOver);
    tools.draw(game, isOver);
    status.say(t("movesOf", { m: num(game.moves), b: num(game.min) }));
  },
});
followSize(screen, layout);
