/*
 * Connects the sliding engine, the board view and the size picker to the shared puzzle frame. Taps
 * and arrow steps both go through move(), which lets the engine change the current tray in place
 * and then reports the change to the frame. The frame gets its deals, saves and result from the
 * callbacks given to makePuzzle().
 */
import { Tavrin } from "../../core/tavrin";
import { makePicker } from "../../game-kit/frames/puzzle/picker";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { isArrow } from "../../game-kit/input/arrows";
import type { KeyRow } from "../../game-kit/page/help";
import { greetUnlessResumed } from "../../game-kit/page/life";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { sizeText } from "../../game-kit/panels/elements";
import { boardWithSide, makeStatus } from "../../game-kit/panels/side";
import { about } from "./about";
import { type Slide, SlidingEngineFactory, type Tray } from "./engine";
import { ending } from "./result";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

const engine = SlidingEngineFactory();
const page = openPage(about, texts, { mood: "sudoku" });
const { ctx, t, day } = page;
const picker = makePicker(page, {
  key: "size",
  choices: engine.SIZES,
  name: sizeText,
  fallback: 4,
  daily: engine.DAILY_SIZE,
  badge: t("dailySp"),
  label: t("size"),
  // `puzzle` is declared further down, so this has to stay a function that runs later; reading it
  // while the picker is being made would throw.
  askNew: (prepare) => puzzle.askNew(prepare),
});
const view = makeView(t, {
  tap: (cell) => move((tray) => engine.tap(tray, cell)),
  step: (direction) => move((tray) => engine.step(tray, direction)),
});
const status = makeStatus();

const puzzle = makePuzzle<Tray>(page, {
  newTitle: t("newShuffle"),
  create: (random) => engine.make(picker.current(), random),
  // `done` is left out because restore() works it out from the tiles. An untouched deal isn't
  // saved.
  snapshot: ({ n, tiles, start, moves }) => moves > 0 && { s: { n, tiles, start, moves } },
  resume: ({ s }) => engine.restore(s),
  atStake: ({ moves }) => moves > 0,
  isOver: ({ done }) => done,
  end: (tray, ms) => ending(page, tray, ms),
});

function move(slide: (tray: Tray) => Slide): void {
  if (puzzle.isOver()) return;
  const tray = puzzle.current();
  // An empty list means that the tile can't slide, so the tray is unchanged and the move count
  // stays as it was.
  if (slide(tray).moved.length === 0) {
    Tavrin.feedback("bad");
    Tavrin.ui.shake(view.root);
    return;
  }
  Tavrin.feedback("tap");
  ctx.setStat("moves", tray.moves, true);
  puzzle.changed();
}

function useKey(event: KeyboardEvent): boolean {
  if (!Tavrin.keyIs(event, "r")) return !puzzle.isOver() && view.useKey(event);
  // In a daily the key is still reported as used, but it deals nothing.
  if (day === null) puzzle.askNew();
  return true;
}

const keys: KeyRow[] = [
  ["← ↑ → ↓", t("keysMove")],
  ["Tab / Enter", t("keysPick")],
];
if (day === null) keys.push(["R", t("newShuffle")]);
const pages = tutorialPages(t, [1, 2], tutorial);
// Registered before puzzle.start(), whose show() callback sets this stat.
ctx.stat("moves", t("moves"));
puzzle.start({
  view: boardWithSide(view.root, [picker.root, status.root, view.pad]),
  tutorial: pages,
  help: () => ({ rules: t("rules"), keys }),
  buttons: [day === null && puzzle.newButton],
  useKey,
  keyOptions: {
    repeats: (event) => isArrow(event) || event.key === "Tab",
    takesTab: page.clock.isOn,
    takesPress: ({ target }) => target instanceof Node && view.root.contains(target),
  },
  greet: greetUnlessResumed(page, pages),
  show(tray) {
    // A resumed tray may have another size than the one picked, so the picker follows the tray.
    picker.show(tray.n);
    view.show(tray);
    ctx.setStat("moves", tray.moves);
  },
  draw({ n, done }) {
    // The best is kept per size, as under "moves4" for a 4 by 4 tray, and isn't shown in a daily.
    const best = day === null && Tavrin.stats.getBest(about.id, `moves${n}`);
    view.draw();
    if (done) status.say(t("solvedIt"));
    else status.say(best ? t("fewestN", { n: Tavrin.num(best) }) : "");
  },
});
