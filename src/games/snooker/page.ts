/*
 * Starts the snooker page. One engine, one page and one set of words are made on loading, and
 * `startPool` receives them with all that is special to snooker: how the cue ball is dragged, the
 * choice of reds, the messages, the awards and the summary of a frame.
 */
import { Tavrin } from "../../core/tavrin";
import { TavrinCue } from "../../cue/cue";
import type { Point } from "../../cue/records";
import { startPool } from "../../game-kit/frames/pool/pool";
import { bothSeats, hasBeatenBot, playsForAwards } from "../../game-kit/frames/pool/pool-seats";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { captionedRow } from "../../game-kit/panels/choice-rows";
import { ahead, angleTo, distance } from "../../game-kit/rules/shots/points";
import { about } from "./about";
import { makeLook } from "./art";
import { SnookerEngineFactory } from "./engine";
import type { Frame, Verdict } from "./frame";
import { texts } from "./texts";
import { drawings } from "./tutorial";
import { makeWords } from "./words";

const engine = SnookerEngineFactory(TavrinCue);
const page = openPage(about, texts, { mood: "menu" });
const { t } = page;
const { num } = Tavrin;
const { T, R, BAULK, DR, REDS_OPTIONS } = engine;
const words = makeWords(engine, t);

/** Returns the nearest point in the D, so that a dragged cue ball slides along its edge. */
function intoD(_: Frame, { x, y }: Point): Point {
  const middle = { x: BAULK, y: T.W / 2 };
  // The D lies on one side of the baulk line, so x is held at the line before the distance is
  // measured.
  const wanted = { x: Math.min(x, BAULK), y };
  if (distance(middle, wanted) <= DR) return wanted;
  // Slightly less than the full radius, since rounding could otherwise put the point just outside
  // the D, where the table refuses the ball.
  const onEdge = ahead(middle, angleTo(middle, wanted), 0.999 * DR);
  return { x: Math.min(onEdge.x, BAULK), y: onEdge.y };
}

function redsRows(choice: { reds: number }): HTMLElement[] {
  const options = REDS_OPTIONS.map((value) => ({ value, label: num(value) }));
  return captionedRow(t("redsCount"), choice, "reds", options);
}

startPool(page, {
  prefix: "sn",
  engine,
  look: makeLook(engine, t("tableLabel")),
  handling: {
    kbPower: 0.45,
    grab: { units: 2.5 * R, pixels: 24 },
    keyStep: 1.5,
    dragged: intoD,
    stepped: intoD,
    aimWhenPlaced: engine.aimDefault,
  },
  more: { options: { reds: { allowed: REDS_OPTIONS, fallback: 6 } }, rows: redsRows },
  triesPerFrame: 4,
  tutorial: tutorialPages(t, [1, 2, 3], drawings),
  ...words,
  // A foul is tested first; a miss without a foul gets no feedback.
  tell: (F, verdict: Verdict) => ({
    message: words.messageOf(F, verdict),
    feedback: verdict.foul ? "bad" : verdict.points > 0 ? "good" : null,
  }),
  // The break belongs to the player of the last shot, hence `last.by`. A miss or foul sets `brk`
  // back to 0, so the frame shows a break of 20 only while that visit lasts.
  awards: (F) => [
    F.brk >= 20 && playsForAwards(F, F.last?.by ?? 0) && "sn-break",
    hasBeatenBot(F) && "sn-win",
    hasBeatenBot(F) && F.level === "hard" && "sn-hard",
  ],
  end(F) {
    if (F.mode === "ai") Tavrin.stats.best(about.id, "highBreak", F.best[0], false);
    const score = bothSeats(F.scores);
    const lines = [
      { label: t("score"), value: score },
      { label: t("highBreak"), value: bothSeats(F.best) },
    ];
    // Longer frames are worth more: 15 reds give 1.6, 10 give 1.3 and 6 give 1.
    return { lines, shared: [score], worth: F.reds >= 15 ? 1.6 : F.reds >= 10 ? 1.3 : 1 };
  },
  daily: { par: 25, lines: (F) => [{ label: t("score"), value: num(F.scores[0]) }] },
});
