/*
 * Runs the memory game as a cycle of phases. begin() calls playRound(), which plans the lights and
 * then opens `input`; tapPad() hands accepted presses to the engine, and a finished round leads
 * through `wait` back to playRound(). The shared `phase` decides which taps count and what draw()
 * shows, while the sequence and the position live in the puzzle's current game. Timers planned
 * with playback.later() move the phases on, so an interruption has to cancel them with
 * playback.stop().
 */
import { Tavrin } from "../../core/tavrin";
import { makePuzzle } from "../../game-kit/frames/puzzle/puzzle";
import { refill } from "../../game-kit/input/focus";
import { typedDigit } from "../../game-kit/input/keys";
import { isPress } from "../../game-kit/input/press-key";
import { openPage } from "../../game-kit/page/page";
import { tutorialPages } from "../../game-kit/page/tutorial";
import { inLine } from "../../game-kit/panels/facts";
import { badgeAbove, boardWithSide, makeStatus } from "../../game-kit/panels/side";
import { isWhole } from "../../game-kit/rules/checks";
import { drawSeed, seeded } from "../../game-kit/rules/draws";
import { about } from "./about";
import { type Echo, SimonEngineFactory } from "./engine";
import { PADS } from "./pads";
import { makePlayback } from "./playback";
import { completed, ending } from "./result";
import { texts } from "./texts";
import { tutorial } from "./tutorial";
import { makeView } from "./view";

interface Game extends Echo {
  seed: number; // of its sequence; a daily uses that of the day instead
}

/** A round is shown, then repeated by the player in `input`. `wait` is the pause between rounds. */
type Phase = "idle" | "show" | "input" | "wait" | "paused" | "over";

/** Nobody repeats a note faster than this on purpose: the finger has trembled. */
const TREMBLE_MS = 120;
/** Within this time, a repeated press only counts if that pad is due; else it is a double tap. */
const DOUBLE_TAP_MS = 220;

const engine = SimonEngineFactory();
const page = openPage(about, texts, { mood: "menu" });
const { t, day } = page;
const { num } = Tavrin;
const view = makeView(t, tapPad, tapHub);
const playback = makePlayback(view.setLit);
const top = badgeAbove(day, t("dailySm"));
top.classList.add("sm-top");
const status = makeStatus();
let phase: Phase = "idle";
let tries = 0; // how often the player has pressed start
let isCovered = false; // whether a dialog covers the board

const puzzle = makePuzzle<Game>(page, {
  newTitle: t("start"),
  create: () => gameAt(1, drawSeed()),
  snapshot: ({ seed, len, best }) => best > 0 && { seed, round: len, tries },
  resume(saved) {
    // The saved round is the one in progress. snapshot() skips games without a completed round, so
    // 2 is the lowest value it writes. The engine sets `best` to one less: round 5 resumes with 4
    // completed.
    if (!isWhole(saved.round, 2, engine.LONG)) return null;
    tries = isWhole(saved.tries, 0) ? saved.tries : 0;
    return gameAt(saved.round, typeof saved.seed === "number" ? saved.seed >>> 0 : 0);
  },
  atStake: () => false,
  isOver: ({ over }) => over,
  end: ({ best }) => ({ ...ending(page, best, tries), onRetry: begin }),
});

function gameAt(round: number, seed: number): Game {
  // A daily ignores the seed and draws by the game's id and the day, so a new game and a resumed
  // one get the same sequence.
  const random = day === null ? seeded(seed) : Tavrin.daily(about.id, day).rng;
  return { ...engine.game(random, round), seed };
}

function draw({ len, best }: Game): void {
  if (phase === "idle" || (phase === "over" && !puzzle.isSheetPending())) view.showStart();
  else view.showRound(len);
  if (day === null) showBest();
  // The Record type makes the compiler ask for a line when a phase is added. In `idle`, `len` is
  // above 1 just for a resumed game, as a new one starts at round 1.
  const lines: Record<Phase, string> = {
    idle: len > 1 ? inLine(t("roundN", { n: num(len) }), t("tapStart")) : t("tapStart"),
    show: t("watch"),
    input: t("yourTurn"),
    wait: "✓",
    paused: t("tapStart"),
    over: t("wrong", { done: completed(t, best) }),
  };
  status.say(lines[phase]);
}

function showBest(): void {
  const best = Tavrin.stats.getBest(about.id, "rounds");
  const text = t("bestN", { n: num(best) });
  refill(top, [best ? Tavrin.el("span", { class: "tv-badge", text }) : null]);
}

function enter(next: Phase): void {
  phase = next;
  puzzle.draw();
}

/** Plays the current round from its first note. If the game is over, starts a new one first. */
function begin(): void {
  if (phase === "show" || puzzle.isSheetPending()) return;
  if (puzzle.isOver()) puzzle.newPuzzle();
  tries++;
  playRound(500);
}

function playRound(leadIn: number): void {
  const echo = puzzle.current();
  const note = engine.noteMs(echo.len);
  const beat = note + engine.gapMs(echo.len);
  echo.pos = 0;
  // Leftover timers have to go before new ones are planned, or an old light or enter("input")
  // could fire in the middle of the round.
  playback.stop();
  enter("show");
  echo.seq.slice(0, echo.len).forEach((pad, i) => {
    playback.later(leadIn + i * beat, () => playback.light(pad, note));
  });
  // In round 2 a note lasts 524 ms and the gap 236, so the notes start 0 and 760 ms after the
  // lead-in and input opens at 1520, once the last gap has passed too.
  playback.later(leadIn + echo.len * beat, () => enter("input"));
}

function tapHub(): boolean {
  const canStart = phase === "idle" || phase === "over";
  if (canStart) begin();
  return canStart;
}

function tapPad(pad: number, sinceLast = Number.POSITIVE_INFINITY): void {
  if (phase !== "input") return;
  const echo = puzzle.current();
  // A second press on the same pad is dropped after 80 ms, counts after 150 ms if that pad is due
  // again, and counts after 300 ms even if it is wrong. Keys and presses on another pad leave
  // `sinceLast` infinite, so they are judged at once.
  const isMeant = pad === echo.seq[echo.pos] && sinceLast > TREMBLE_MS;
  if (sinceLast < DOUBLE_TAP_MS && !isMeant) return;
  const outcome = engine.press(echo, pad);
  playback.light(pad, 180);
  if (outcome === "ok") return;
  if (outcome === "round") {
    // Leaving `input` here makes tapPad() ignore further presses until the next round has been
    // shown.
    phase = "wait";
    playback.later(750, () => playRound(0));
  } else {
    phase = "over";
    Tavrin.audio.sfx("simonWrong");
    Tavrin.haptic("error");
    view.shake();
    // press() left `pos` at the missed note, so this lights the pad that was due. It goes dark
    // 1150 ms after the mistake, within the delay of 1300 that ending() returns.
    playback.later(450, () => playback.light(echo.seq[echo.pos], 700));
  }
  puzzle.changed();
}

function useKey(event: KeyboardEvent): boolean {
  if (isPress(event)) return tapHub();
  const digit = typedDigit(event);
  const pad = PADS.findIndex(({ letter }, i) => digit === i + 1 || Tavrin.keyIs(event, letter));
  if (pad >= 0) tapPad(pad);
  return pad >= 0;
}

function pause(): void {
  // During `wait` the engine has already moved to the next round, so that is the one resumeRound()
  // will play.
  if (phase !== "show" && phase !== "wait") return;
  playback.stop();
  enter("paused");
}

/** Plays the round again after an interruption, as the player may have missed or forgotten notes. */
function resumeRound(): void {
  if (!isCovered && (phase === "paused" || phase === "input")) playRound(400);
}

Tavrin.onPause(pause);
Tavrin.onResume(resumeRound);
new MutationObserver(() => {
  if (isCovered === Tavrin.ui.dialogOpen()) return;
  // Flipped before the calls below, because resumeRound() does nothing while `isCovered` is true.
  isCovered = !isCovered;
  if (isCovered) pause();
  else resumeRound();
}).observe(document.body, { childList: true });

puzzle.start({
  view: boardWithSide(view.root, [top, status.root]),
  tutorial: tutorialPages(t, [1, 2, 3], tutorial),
  help: () => ({
    rules: t("rules"),
    keys: [
      ["1 2 3 4 / Q W A S", t("kPads")],
      ["Space / Enter", t("kStart")],
    ],
  }),
  buttons: [{ ...puzzle.newButton, onClick: begin }],
  useKey,
  // Timers of the previous game could otherwise light pads or open `input` on the one now shown.
  show() {
    playback.stop();
    phase = "idle";
  },
  draw,
});
