/*
 * Runs the Klondike page by joining the engine, the view and the shared patience frame. The view
 * reports draws, taps and moves to the functions below, which apply them to the frame's current
 * game through the engine. A step that succeeds ends in changed(), which tells the frame and, once
 * the engine says the game can be finished, starts a chain of timed moves to the foundations.
 * While that chain runs, selfPlaying holds its game, and the frame's busy check reads it. The view
 * and the frame need each other, so the view is made first, with callbacks, and patience.start
 * comes last.
 */
import { Tavrin } from "../../core/tavrin";
import { paintFour } from "../../game-kit/cards/card-art";
import { makePatience } from "../../game-kit/frames/patience/patience";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { makePrefRows } from "../../game-kit/panels/pref-rows";
import { openSettings, settingsButton } from "../../game-kit/panels/settings";
import { about } from "./about";
import { KlondikeEngineFactory } from "./engine";
import type { Klondike, Source, Target } from "./position";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeView } from "./view";

const engine = KlondikeEngineFactory();
const page = openPage(about, texts, { mood: "sudoku", cardSpeed: true });
const { ctx, t } = page;
const { cards, el, feedback } = Tavrin;

/**
 * Five minutes, or 300,000 ms. The comparison in win() is strict, so a win at exactly this time
 * doesn't earn "kl-fast".
 */
const FAST_MS = 5 * 60 * 1000;

/** The game that is being finished automatically, since all its cards are open. */
let selfPlaying: Klondike | null = null;

const view = makeView(engine, t, {
  // Must stay wrapped in a function: patience is a const declared further down, and reading it at
  // this point would throw a ReferenceError. The three functions after it are hoisted, so they can
  // be passed directly.
  canPlay: () => patience.canPlay(),
  draw,
  tap,
  move,
});

const rules = makePrefRows<{ draw: number }>(ctx, {
  draw: {
    label: t("drawRule"),
    options: [
      { value: 1, label: t("draw1") },
      { value: 3, label: t("draw3") },
    ],
    onChange() {
      // A new choice replaces the current game only if that isn't a daily one and nothing has been
      // done in it yet. Otherwise the game keeps its own draw count, and the choice is read when
      // create() next makes an ordinary deal.
      if (page.day === null && patience.isUntouched()) patience.deal();
    },
    fallback: 1,
  },
});
const gear = settingsButton(() => openSettings(rules.rows(), t("drawNote"), [cards.speedRow()]));

const drawText = ({ draw }: Klondike) => t(draw === 3 ? "draw3" : "draw1");

const patience = makePatience<Klondike>(page, {
  // With a random source this is a daily deal, and the player's draw setting isn't passed on: the
  // deal must not depend on it, since it is the same for everyone. Without one, the setting
  // decides how many cards a tap turns up.
  create: (random) =>
    random ? engine.dailyDeal(random) : engine.deal(Math.random, rules.last().draw),
  resume(saved) {
    // Null refuses a saved game that the engine doesn't accept. An accepted one still has four
    // fields normalised below: a draw other than 3 becomes 1, a history that isn't an array
    // becomes empty, so there is nothing to take back, and a count that isn't a number becomes 0.
    // For example, Number(undefined) is NaN, and NaN || 0 gives 0.
    if (!engine.validState(saved)) return null;
    const { draw, hist, undos, passes } = saved;
    return engine.clone({
      ...saved,
      draw: draw === 3 ? 3 : 1,
      hist: Array.isArray(hist) ? hist : [],
      undos: Number(undos) || 0,
      passes: Number(passes) || 0,
    });
  },
  // Counts the steps still in the history, so a step taken back no longer counts. The number of
  // steps taken back is kept apart, in undos.
  moves: ({ hist }) => hist.length,
  undo: engine.undo,
  won: engine.won,
  // Compares the game objects themselves. If a new game is dealt during the automatic finish,
  // selfPlaying still holds the old one, but the new game isn't busy and can be played at once.
  isBusy: (game) => game === selfPlaying,
  win(game, timeMs) {
    const isThree = game.draw === 3;
    // Drawing three without an undo pays 12 + 4 + 2 = 18 coins and 64 points; drawing one with at
    // least one undo pays 12 coins and 48 points. The number of undos makes no difference beyond
    // the first, and taking steps back never lowers it, so the bonus can't be regained within a
    // game.
    return {
      pay: { coins: 12 + (isThree ? 4 : 0) + (game.undos ? 0 : 2), points: isThree ? 64 : 48 },
      awards: [
        "kl-win",
        ...(isThree ? ["kl-three"] : []),
        ...(timeMs < FAST_MS ? ["kl-fast"] : []),
      ],
      record: String(game.draw),
      line: { label: t("drawMode"), value: drawText(game) },
      paint: paintFour([48, 49, 50, 51]), // the kings
    };
  },
});

function draw(): void {
  const done = engine.drawStock(patience.game());
  if (!done) {
    feedback("bad");
    return;
  }
  Tavrin.audio.sfx(done === "draw" ? "hit" : "riffle");
  Tavrin.haptic("tap");
  changed();
}

/** Sends tapped cards to the best place for them. */
function tap(source: Source): void {
  const target = engine.autoTarget(patience.game(), source);
  if (target) {
    move(source, target);
    return;
  }
  feedback("bad");
  view.shake(source);
}

function move(source: Source, target: Target): void {
  // The engine decides whether the move is allowed. If it refuses, there is no sound and the frame
  // isn't told, so a drop in a wrong place doesn't count as a change.
  if (!engine.move(patience.game(), source, target)) return;
  Tavrin.audio.sfx(target.k === "found" ? "pop" : "place");
  Tavrin.haptic("tap");
  changed();
}

function changed(): void {
  // The frame hears of the player's own step before the automatic finish adds more. The game is
  // then marked as self-playing before the first card goes home, so it is already busy when the
  // frame is told of that card.
  patience.changed();
  const game = patience.game();
  if (!engine.canFinish(game)) return;
  selfPlaying = game;
  sendHome(game);
}

/** Sends the remaining cards home one after another. Stops if another game has been dealt. */
function sendHome(game: Klondike): void {
  // The timer keeps the game it was started for. Without this check, cards would go on moving in a
  // game that has left the table, and the frame would be told of changes to the wrong one.
  if (game !== patience.game()) return;
  const next = engine.nextHome(game);
  if (!next) {
    selfPlaying = null;
    return;
  }
  engine.move(game, next, { k: "found" });
  Tavrin.audio.sfx("pop");
  // Calls the frame directly and not changed() above, which would find that the game can be
  // finished and start a second chain of timers at every card.
  patience.changed();
  // One card moves per timer, so that the cards leave one by one. Even a delay of 0 runs the next
  // step in a later task, so the calls don't nest.
  setTimeout(() => sendHome(game), Tavrin.ui.reduceMotion() ? 0 : cards.pace(70));
}

// Comes after everything that it uses has been set up, since the consts above can't be read before
// their lines have run. The view's members are spread first, so a field given here would replace
// one of the same name.
patience.start({
  ...view,
  prefix: "kl",
  text: { daily: t("dailyKl"), rules: t("rules") },
  // The badge shows the draw count of the game itself, not the setting, so it stays right when the
  // setting is changed in the middle of a game.
  top: (game, moves) => [
    el("span", { class: "tv-badge", text: drawText(game) }),
    moves,
    cards.backPicker(),
    gear,
  ],
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  keys: [
    ["← →", t("kbSpot")],
    ["Enter", t("kbAuto")],
    ["Space", t("kbDraw")],
  ],
});
