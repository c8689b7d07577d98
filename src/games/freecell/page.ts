/*
 * Runs the FreeCell page by joining three parts: the engine that knows the rules, the view that
 * draws the table, and the shared patience frame that holds the current game. Taps and drags in
 * the view come back here as tap and move, which read the game from the frame, change it in place
 * through the engine and then report the change. The deal badge is refreshed whenever the table is
 * drawn or a game is shown. The view and the frame refer to each other, so the order in which they
 * are created matters.
 */
import { Tavrin } from "../../core/tavrin";
import { makePatience } from "../../game-kit/frames/patience/patience";
import { openPage } from "../../game-kit/page/page";
import { about } from "./about";
import { paintKings } from "./art";
import { askDeal } from "./deal-dialog";
import { FreecellEngineFactory } from "./engine";
import { type Freecell, pileAt, type Source } from "./position";
import { readGame } from "./saved";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

const engine = FreecellEngineFactory();
const page = openPage(about, texts, { mood: "sudoku", cardSpeed: true });
const { ctx, t } = page;
const { cards, el, feedback, num } = Tavrin;

const dealBadge = el("span", { class: "tv-badge", role: "status" });
const FAST_WIN_MS = 4 * 60 * 1000;

/**
 * canPlay is wrapped in an arrow because patience is a const assigned further down: reading it
 * here directly would throw, while the arrow reads it when the view asks. tap and move are
 * function declarations, so they can be passed before their place in the code.
 */
const view = makeView(engine, t("table"), { canPlay: () => patience.canPlay(), tap, move });

const patience = makePatience<Freecell>(page, {
  create: (random) => engine.newGame(engine.pickDeal(random ?? Math.random)),
  resume: (saved) => readGame(engine, saved),
  moves: ({ moves }) => moves,
  undo: engine.undo,
  won: engine.won,
  // A single undo lowers the coins from 15 to 12 and drops "fc-clean". The time must be below
  // 240000 ms for "fc-fast", so a win in exactly four minutes doesn't get it.
  win: ({ deal, undos }, timeMs) => ({
    pay: { coins: undos ? 12 : 15, points: 48 },
    awards: [
      "fc-win",
      ...(undos ? [] : ["fc-clean"]),
      ...(timeMs < FAST_WIN_MS ? ["fc-fast"] : []),
    ],
    record: "",
    line: { label: t("dealNumber"), value: num(deal) },
    shareHead: `${about.name.fa}، دست ${num(deal)}`,
    paint: paintKings,
  }),
});

function start(deal: number): void {
  patience.begin(engine.newGame(deal));
  ctx.save();
}

function useKeyAfterWin(event: KeyboardEvent): boolean {
  if (!Tavrin.keyIs(event, "n")) return false;
  patience.askNew();
  return true;
}

/** Moves cards to the best place for them. */
function tap({ src, n }: Source): void {
  const game = patience.game();
  const isRun = n <= engine.runLength(pileAt(game, src));
  // If the cards aren't an ordered run, the engine isn't asked and best is false. The best move
  // may carry a different number of cards than was tapped, so best.n is passed on instead of n.
  const best = isRun && engine.bestMove(game, src, n);
  if (best) move({ src, n: best.n }, best.to);
  else feedback("bad");
}

function move({ src, n }: Source, to: number): void {
  const game = patience.game();
  // A refused move ends here, without a sound and without telling the frame.
  if (!engine.move(game, src, n, to)) return;
  feedback("place");
  // The automatic moves follow the player's own and come before changed(), so the frame hears once
  // about both. The second sound waits 120 ms so that it doesn't cover the first.
  if (engine.autoAll(game).length) setTimeout(() => Tavrin.audio.sfx("pop"), 120);
  patience.changed();
}

/** Shows the deal's number or, if no card can move, says so. */
function showDeal(): void {
  const game = patience.game();
  // A won game may have no moves left either, so the win is checked first and the badge keeps the
  // deal number.
  const isStuck = !engine.won(game) && !engine.hasMoves(game);
  dealBadge.textContent = isStuck ? t("noMoves") : t("dealN", { n: num(game.deal) });
  dealBadge.classList.toggle("tv-badge--accent", isStuck);
}

patience.start({
  ...view,
  // draw and show stand after the spread, so they replace the view's own versions. Each calls the
  // view first and then updates the badge; placed before the spread, they would be overwritten and
  // the badge would go stale.
  draw() {
    view.draw();
    showDeal();
  },
  show(game, isFresh) {
    view.show(game, isFresh);
    showDeal();
  },
  prefix: "fc",
  text: { daily: t("dailyFc"), rules: t("rules") },
  top: (_, moves) => [dealBadge, moves, cards.speedGear()],
  tutorial: tutorial(t),
  keys: [
    ["← →", t("kbColumn")],
    ["↑ ↓", t("kbCard")],
    ["Enter", t("kbAuto")],
    ["Space", t("kbPick")],
    ["Esc", t("kbCancel")],
  ],
  chooseDeal: (atStake) => askDeal(t, atStake, start),
  useKeyAfterWin,
});
