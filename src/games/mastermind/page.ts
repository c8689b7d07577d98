/*
 * Runs the page of the code-breaking game by joining the engine's rules, the view and the shared
 * puzzle frame. Taps and keys end up in the same few functions, which change the current game in
 * place and then tell the frame, and the frame calls `show` and `draw` below to update the view.
 * The picker, the view and the frame refer to one another, so the order in which they are made
 * matters. A game is saved without its outcome and passes through the engine's checks before it is
 * resumed.
 */
import { Tavrin } from "../../core/tavrin";
import { makePicker } from "../../game-kit/frames/puzzle/picker";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { typedDigit } from "../../game-kit/input/keys";
import { copyOfPrefs } from "../../game-kit/page/choices";
import { greetUnlessResumed } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { about } from "./about";
import { CodebreakerEngineFactory, type CodeGame, type LevelId } from "./engine";
import { ending } from "./result";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

interface Game extends CodeGame {
  sel: number; // the slot that takes the next colour
}

const engine = CodebreakerEngineFactory();
const page = openPage(about, texts, { mood: "sudoku", scroll: true });
const { ctx, t, day } = page;
const { audio, clamp, el, feedback, haptic, ui } = Tavrin;
const picker = makePicker<LevelId>(page, {
  key: "level",
  choices: engine.LEVEL_IDS,
  name: t,
  fallback: "normal",
  daily: "normal",
  badge: t("dailyCode"),
  label: t("level"),
  more: day === null ? [] : [el("span", { class: "tv-badge", text: t("normal") })],
  // Wrapped in a function because `puzzle` is declared further down and can't be read yet.
  askNew: (prepare) => puzzle.askNew(prepare),
});
/**
 * The controls are function declarations, so they can be passed on before their place in the file.
 */
const view = makeView(t, picker.root, { tapSlot, putColor, erase, submit });
let refit: (() => void) | undefined;

/**
 * An untouched game is neither saved nor at stake; a single colour in the first row is enough to
 * change that.
 */
const isBegun = ({ rows, cur }: Game) => rows.length > 0 || cur.some((color) => color >= 0);

const puzzle = makePuzzle<Game>(page, {
  newTitle: t("newCode"),
  create(random) {
    const level = picker.current();
    return { ...engine.newState(level, engine.makeSecret(random, level)), sel: 0 };
  },
  snapshot(code) {
    // Leaves out `done` and `won`: only a game that isn't over passes `validState`, and `newState`
    // sets both to false on resuming.
    const { level, secret, rows, cur } = code;
    return isBegun(code) && { level, secret, rows, cur };
  },
  savedAs: "s",
  savedBeside: ({ sel }) => ({ sel, ...copyOfPrefs(ctx)() }),
  resume(fields, saved) {
    if (!engine.validState(fields)) return null;
    const { level, secret, rows, cur } = fields;
    // The selection isn't covered by `validState`. A missing or unreadable number becomes 0, and 9
    // becomes the last slot.
    const sel = clamp(Number(saved.sel) | 0, 0, cur.length - 1);
    return { ...engine.newState(level, secret), rows, cur, sel };
  },
  atStake: isBegun,
  isOver: ({ done }) => done,
  end: (code) => ending(page, code, engine.LEVELS[code.level].rows),
});

function tapSlot(slot: number): void {
  const code = puzzle.current();
  // Tapping the selected slot again empties it; tapping another one only selects it. This has to
  // be worked out before `cur` and `sel` change.
  const isClearing = slot === code.sel && code.cur[slot] >= 0;
  if (isClearing) code.cur[slot] = -1;
  code.sel = slot;
  feedback(isClearing ? "tap" : "select");
  puzzle.changed();
}

/** Fills the selected slot, then selects the next empty one, starting over at the end of the row. */
function putColor(color: number): void {
  const code = puzzle.current();
  const { cur, sel } = code;
  // The keys 7 and 8 get here on levels with six colours too.
  if (color >= engine.LEVELS[code.level].colors) return;
  cur[sel] = color;
  // Looks from the selected slot onwards, then from the start. With slot 3 just filled in [2, -1,
  // 3, 5], the first search finds nothing and the second gives 1.
  const empty = [cur.indexOf(-1, sel), cur.indexOf(-1)].find((slot) => slot >= 0);
  // `??` and not `||`, since slot 0 is a valid answer. In a full row the selection moves on by one
  // and stops at the last slot.
  code.sel = empty ?? Math.min(sel + 1, cur.length - 1);
  feedback("place");
  puzzle.changed();
}

function erase(): void {
  const code = puzzle.current();
  // Works like Backspace in a text: on an empty slot it steps back and clears the one before, so
  // [4, 2, -1, -1] with slot 2 selected loses the 2.
  if (code.cur[code.sel] < 0 && code.sel > 0) code.sel--;
  // Must come before the slot is cleared, as it depends on whether there was a colour to remove.
  feedback(code.cur[code.sel] < 0 ? "bad" : "tap");
  code.cur[code.sel] = -1;
  puzzle.changed();
}

/** In a right-to-left page, the next slot is to the left. */
function moveSelection(toTheRight: number): void {
  const code = puzzle.current();
  const step = document.dir === "rtl" ? -toTheRight : toTheRight;
  code.sel = clamp(code.sel + step, 0, code.cur.length - 1);
  puzzle.draw();
}

function submit(): void {
  const code = puzzle.current();
  // A row with an empty slot is refused, because -1 isn't a colour. An accepted one is copied into
  // `rows`, and `code.cur` becomes a new, empty array.
  const row = engine.submit(code, code.cur);
  if (!row) {
    feedback("bad");
    view.shakeRow();
    ui.toast({ icon: "info", title: t("incomplete") });
    return;
  }
  code.sel = 0;
  audio.sfx(code.won ? "chain" : row.b > 0 ? "pop" : "place");
  if (!code.won) haptic("tap");
  puzzle.changed();
  // Comes last, because the view scrolls to the row made by its latest drawing. After the final
  // guess there is no such row and nothing scrolls.
  view.scrollToRow();
}

function useKey(event: KeyboardEvent): boolean {
  const { key } = event;
  // Returning false means that the key wasn't used here.
  if (puzzle.isOver()) return false;
  // 0 stands for a key that isn't a digit; 0 and 9 themselves match no colour and end up unused.
  const digit = typedDigit(event) ?? 0;
  if (digit >= 1 && digit <= 8) putColor(digit - 1);
  else if (key === "ArrowLeft") moveSelection(-1);
  else if (key === "ArrowRight") moveSelection(1);
  else if (key === "Backspace" || key === "Delete") erase();
  else if (key === "Enter") submit();
  else return false;
  return true;
}

const pages = tutorialPages(t, [1, 2, 3], tutorial);
puzzle.start({
  view: view.root,
  tutorial: pages,
  help: () => ({
    rules: [t("tutText2"), t("levelsText")],
    keys: [
      ["1 – 8", t("putColor")],
      ["← →", t("moveSlot")],
      ["Backspace", t("erase")],
      ["Enter", t("submit")],
    ],
  }),
  buttons: [day === null && puzzle.newButton],
  useKey,
  keyOptions: {
    // Holding an arrow key may keep moving the selection, but a held Enter or Backspace shouldn't
    // submit or erase again and again.
    repeats: ({ key }) => key === "ArrowLeft" || key === "ArrowRight",
    // The focus may be on a colour or a slot, where Enter would otherwise press that button
    // instead of submitting the row.
    takesPress: ({ key, target }) =>
      key === "Enter" && target instanceof Node && view.root.contains(target),
  },
  greet: greetUnlessResumed(page, pages),
  show(code) {
    picker.show(code.level);
    // Builds the board for this level, so it has to run before the zoom is fitted to it. The
    // fitting is set up once and only repeated for later games.
    view.show(code, engine.LEVELS[code.level]);
    if (refit) refit();
    else refit = ui.zoomFit(view.root, ctx.main);
  },
  draw: (code) => view.draw(code, code.sel),
});
