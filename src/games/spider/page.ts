/*
 * Joins the engine, the table's view and the patience frame into a running page. The view turns
 * input into calls to `dealRow`, `tap`, `move` and `hint` here. A step that succeeds changes the
 * game in place and goes on to `afterStep`, which reports it with `patience.changed()`. The frame
 * holds the current game, so handlers ask for it each time instead of keeping a reference that a
 * new deal would outdate. `patience.start` comes last, as it needs the view and the controls.
 */
import { Tavrin } from "../../core/tavrin";
import { paintFour } from "../../game-kit/cards/card-art";
import { makePatience } from "../../game-kit/frames/patience/patience";
import { openPage } from "../../game-kit/page/page";
import { makePrefRows } from "../../game-kit/panels/pref-rows";
import { openSettings, settingsButton } from "../../game-kit/panels/settings";
import { about } from "./about";
import { SpiderEngineFactory } from "./engine";
import type { Source, Spider } from "./position";
import { readGame } from "./saved";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

const engine = SpiderEngineFactory();
const page = openPage(about, texts, { mood: "sudoku", cardSpeed: true });
const { ctx, t } = page;
const { audio, cards, el, feedback, ui } = Tavrin;

/** What a win earns, by the number of suits. */
const WINS = {
  1: { coins: 12, points: 48, awards: ["spi-win"] },
  2: { coins: 18, points: 72, awards: ["spi-win", "spi-two"] },
  4: { coins: 26, points: 108, awards: ["spi-win", "spi-two", "spi-four"] },
};

/**
 * `patience` is declared further down, so it may be read only when the callback runs. Passing
 * `patience.canPlay` itself would throw while the page loads.
 */
const view = makeView(engine, t, { canPlay: () => patience.canPlay(), dealRow, tap, move, hint });

const rules = makePrefRows<{ suits: number }>(ctx, {
  suits: {
    label: t("suitsRule"),
    options: ([1, 2, 4] as const).map((value) => ({ value, label: t(`suits${value}`) })),
    onChange() {
      // Otherwise the current game keeps its own `suits`, and the choice counts from a later deal.
      if (page.day === null && patience.isUntouched()) patience.deal();
    },
    fallback: 1,
  },
});
const gear = settingsButton(() => openSettings(rules.rows(), t("suitsNote"), [cards.speedRow()]));

const hintButton = el(
  "button",
  {
    class: "tv-iconbtn",
    type: "button",
    "aria-label": t("hint"),
    title: t("hint"),
    onclick: hint,
  },
  Tavrin.icon("bulb", 20),
);

const patience = makePatience<Spider>(page, {
  // A deal from a given generator has one suit whatever the preference, so the same numbers lead
  // to the same game.
  create: (random) =>
    random ? engine.deal(random, 1) : engine.deal(Math.random, rules.last().suits),
  resume: (saved) => readGame(engine, saved),
  moves: ({ hist }) => hist.length,
  undo: engine.undo,
  won: engine.won,
  win(game) {
    const { coins, points, awards } = WINS[game.suits];
    // A win without any undo earns two more coins, so 28 instead of 26 with four suits.
    return {
      pay: { coins: coins + (game.undos ? 0 : 2), points },
      awards,
      record: String(game.suits),
      line: { label: t("suitsMode"), value: t(`suits${game.suits}`) },
      paint: paintFour(game.found.slice(0, 4).map(([king]) => engine.face(game, king))),
    };
  },
});

function dealRow(): void {
  const game = patience.game();
  // Must be read before the engine adds finished runs to this same object; `afterStep` compares
  // the two counts.
  const runs = game.found.length;
  const answer = engine.dealRow(game);
  if (answer === "deal") {
    audio.sfx("riffle");
    afterStep(runs);
    return;
  }
  feedback("bad");
  // A used-up stock gives `null` and gets only the feedback above.
  if (answer === "empty") ui.toast({ icon: "info", title: t("emptyCol") });
}

/** Sends cards to their best place. */
function tap(source: Source): void {
  const column = engine.autoTarget(patience.game(), source);
  if (column === null) view.refuse(source);
  else move(source, column);
}

function move(source: Source, column: number): void {
  const game = patience.game();
  const runs = game.found.length;
  if (!engine.move(game, source, column)) return;
  audio.sfx("place");
  Tavrin.haptic("tap");
  afterStep(runs);
}

function afterStep(runsBefore: number): void {
  // One dealt row can finish several runs, but they share one sound and one burst.
  if (patience.game().found.length > runsBefore) {
    audio.sfx("pop");
    view.burst();
  }
  patience.changed();
}

function hint(): void {
  // The button and the H key both come here without asking first.
  if (!patience.canPlay()) return;
  const advice = engine.hint(patience.game());
  if (!advice) {
    ui.toast({ icon: "info", title: t("noHint") });
    return;
  }
  feedback("tap");
  view.showHint(advice);
}

patience.start({
  ...view,
  prefix: "sp",
  text: { daily: t("dailySp"), rules: t("rules") },
  top: (_, moves) => [moves, view.runsBadge, hintButton, cards.backPicker(), gear],
  tutorial: tutorial(t),
  keys: [
    ["← →", t("kbSpot")],
    ["Enter", t("kbAuto")],
    ["Space", t("kbDeal")],
    ["H", t("hint")],
  ],
});
