/*
 * Runs the Trio page by joining the engine, which holds the rules, the table, which shows the
 * cards, and the puzzle frame, which keeps the current game and calls the hooks passed to it here.
 * Clicks arrive in `pick`, which collects places until there are three and then has the engine
 * judge them. `picked` and `revealed` live outside the saved game and are cleared whenever `show`
 * runs. Code that alters the game ends with `puzzle.changed()`, while a mere change of selection
 * only calls `puzzle.draw()`.
 */
import { Tavrin } from "../../core/tavrin";
import { makePicker } from "../../game-kit/frames/puzzle/picker";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { isArrow } from "../../game-kit/input/arrows";
import type { KeyRow } from "../../game-kit/page/help";
import { openPage } from "../../game-kit/page/page";
import { coinsReach, payHint } from "../../game-kit/page/paid-hint";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { makeStatus } from "../../game-kit/panels/side";
import { type Fields, isWhole } from "../../game-kit/rules/checks";
import { about } from "./about";
import { type Mode, TrioEngineFactory, type TrioGame } from "./engine";
import { ending } from "./result";
import { makeTable } from "./table";
import { texts } from "./texts";
import { tutorial } from "./tutorial";

const HINT_COST = 10;

const engine = TrioEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { el, feedback, num } = Tavrin;
const picker = makePicker<Mode>(page, {
  key: "mode",
  choices: ["short", "deck"],
  name: (mode) => t(`${mode}M`),
  fallback: "short",
  daily: "short",
  badge: t("dailyTr"),
  label: t("newGame"),
  // Wrapped in a function because `puzzle` is declared further down; reading it while this object
  // is built would throw.
  askNew: (prepare) => puzzle.askNew(prepare),
});
const table = makeTable(engine, t, pick);
// kept out of the status line, where a screen reader would announce every change
const clock = el("b", { class: "tr-clock", role: "timer" });
const status = makeStatus();
const note = el("p", { class: "tr-note", role: "status" });
const hintButton = el(
  "button",
  { class: "tv-btn tv-btn--soft tv-btn--sm", type: "button", "data-once": true, onclick: hint },
  [Tavrin.icon("bulb", 16), `${t("hint")} `, el("b", { text: num(HINT_COST) })],
);
let picked: number[] = []; // places, in the order picked
let revealed: number[] = []; // places revealed by hints since the last trio

const puzzle = makePuzzle<TrioGame>(page, {
  newTitle: t("newGame"),
  create: (random) => engine.newGame(picker.preferred(), random),
  // `over` is left out since it follows from the cards: `resume` sets it to false and
  // `engine.ensure` in `show` works it out again.
  snapshot: ({ over, ...kept }) => kept,
  resume,
  atStake: ({ found }) => found > 0,
  isOver: ({ over }) => over,
  end: (trio, ms) => ending(page, trio, engine.stars(trio), ms),
});

/**
 * Stricter than `engine.valid`, which accepts fractional counts and a game with fewer than 81
 * cards accounted for.
 */
function resume(saved: Fields): TrioGame | null {
  if (!engine.valid(saved)) return null;
  const { mode, deck, table, found, mistakes, hints } = saved;
  // Each trio found removes three cards for good, so the sum stays at 81: 69 + 12 + 0 after a
  // normal deal, 57 + 12 + 12 after four trios.
  const isComplete = deck.length + table.length + 3 * found === 81;
  if (!isComplete || ![found, mistakes, hints].every((count) => isWhole(count, 0))) return null;
  // `| 0` turns the NaN of a missing `added` into 0.
  return { mode, deck, table, found, mistakes, hints, added: Number(saved.added) | 0, over: false };
}

function showTime(): void {
  clock.textContent = Tavrin.time(page.clock.played());
}

/**
 * Toggles a place. The third one picked is judged at once, so `picked` never holds three places
 * between clicks.
 */
function pick(place: number): void {
  if (puzzle.isOver()) return;
  const isPicked = picked.includes(place);
  picked = isPicked ? picked.filter((other) => other !== place) : [...picked, place];
  feedback(isPicked ? "tap" : "select");
  if (picked.length === 3) takePicked();
  else puzzle.draw();
}

function takePicked(): void {
  const trio = puzzle.current();
  const places = picked;
  // A copy, because `engine.take` may replace cards in this very array, and `table.build` needs
  // the old ones to tell which cards left, came or moved.
  const before = trio.table.slice();
  const { added } = trio;
  table.mark(picked, []);
  picked = [];
  if (engine.take(trio, places)) {
    // Places shift or get new cards once a trio is taken, so old hints no longer apply. After a
    // wrong pick the table is unchanged and they stay.
    revealed = [];
    // `take` raises `added` when it had to add cards for lack of a trio, so a higher count than
    // before selects the other message.
    note.textContent = t(trio.added > added ? "more" : "yes");
    feedback("good");
    table.build(trio.table, before);
  } else {
    note.textContent = t("no");
    feedback("bad");
    table.shake(places);
  }
  puzzle.changed();
}

function hint(): void {
  if (puzzle.isOver() || !coinsReach(HINT_COST)) return;
  const trio = puzzle.current();
  const place = engine.hint(trio, revealed);
  // The place is checked before paying: once all three places of a trio are revealed, the engine
  // returns -1 and a fourth hint costs nothing.
  if (place < 0 || !payHint(HINT_COST)) return;
  trio.hints++;
  revealed.push(place);
  feedback("coin");
  puzzle.changed();
}

/**
 * Returns whether the key was used. Escape counts only while something is picked; otherwise it
 * falls through to the table, which accepts nothing but arrows.
 */
function useKey(event: KeyboardEvent): boolean {
  if (event.key === "Escape" && picked.length > 0) {
    picked = [];
    puzzle.draw();
  } else if (Tavrin.keyIs(event, "h")) hint();
  else if (day === null && Tavrin.keyIs(event, "n")) puzzle.askNew();
  else return table.useKey(event);
  return true;
}

const keys: KeyRow[] = [
  ["← ↑ → ↓", t("kbCards")],
  ["Space / Enter", t("kPick")],
  ["Esc", t("kClear")],
  ["H", t("hint")],
];
if (day === null) keys.push(["N", t("newGame")]);

puzzle.start({
  view: el("div", { class: "tr-wrap" }, [
    picker.root,
    el("div", { class: "tr-status" }, [clock, status.root]),
    table.root,
    note,
    el("div", { class: "tr-tools" }, hintButton),
  ]),
  tutorial: tutorialPages(t, [1, 2, 3], tutorial),
  help: () => ({ rules: t("rules"), keys }),
  buttons: [day === null && puzzle.newButton],
  useKey,
  keyOptions: { repeats: isArrow },
  show(trio) {
    // Must come before the table is built, as it can add cards and set `over`. The empty list
    // passed to `build` makes every card grow in and resets the focus to the first.
    engine.ensure(trio);
    picked = [];
    revealed = [];
    note.textContent = "";
    picker.show(trio.mode);
    table.build(trio.table, []);
  },
  draw({ mode, found, deck, mistakes }, isOver) {
    const n = num(found);
    const progress =
      mode === "short"
        ? [t("foundOf", { n, g: num(engine.GOAL_SHORT) })]
        : [t("foundN", { n }), t("leftN", { n: num(deck.length) })];
    status.list([...progress, t("mistakesN", { n: num(mistakes) })]);
    table.mark(picked, revealed);
    hintButton.disabled = isOver;
    showTime();
  },
});
// a saved game with no trio left is over, but hasn't been counted yet
if (puzzle.current().over) puzzle.changed();
// Keeps the time moving between draws, which also refresh it.
setInterval(showTime, 500);
