import { Tavrin } from "../../core/tavrin";
import { makeDrawLoop } from "../../game-kit/time/timing";
import type { Puzzle, Snap, StorekeeperEngine } from "./engine";
import type { Slide } from "./view";
import type { Play } from "./warehouse";

export const STEP_MS = 95;

interface WalkerOptions {
  puzzle(): Puzzle;
  /** Draws only the board. */
  redraw(): void;
  /** Called after a step. `box` is the new cell of a crate that it pushed. */
  onStep(box: number | undefined): void;
}

/** Takes the steps of an input one after another, each animated. A single undo reverts them all. */
export function makeWalker(engine: StorekeeperEngine, { puzzle, redraw, onStep }: WalkerOptions) {
  let queue: number[] = [];
  let pending: Snap | null = null; // the input's undo entry, until its first step succeeds
  let slide: Slide | null = null;
  let startedAt = 0; // of the slide, ms

  const animate = makeDrawLoop((now) => {
    if (!slide) return false;
    slide.progress = Tavrin.ui.reduceMotion() ? 1 : Tavrin.clamp((now - startedAt) / STEP_MS, 0, 1);
    if (slide.progress === 1) {
      slide = null;
      takeNextStep(now);
    }
    redraw();
    return slide !== null;
  });

  function takeNextStep(now: number): void {
    const { lv, st } = puzzle();
    const direction = queue.shift();
    if (direction === undefined || engine.won(lv, st)) return;
    const { player } = st;
    const boxes = st.boxes.slice();
    const slot = boxes.indexOf(player + engine.off(lv, direction));
    const result = engine.step(lv, st, direction);
    if (result === "wall" || result === "blocked") {
      Tavrin.feedback("bad");
      stop();
      return;
    }
    if (pending) engine.remember(puzzle(), pending);
    pending = null;
    slide = { boxes, player, progress: 0 };
    startedAt = now;
    onStep(st.boxes[slot]);
  }

  /** Ends the animation of the current step at once, and drops the queued steps. */
  function stop(): void {
    queue = [];
    slide = null;
    redraw();
  }

  /** Slides everything from where it was, after an undo or a restart. */
  function slideFrom({ boxes, player }: Play): void {
    slide = { boxes, player, progress: 0 };
    startedAt = performance.now();
    pending = engine.snap(puzzle().st); // for a step that is queued during the slide
    animate();
  }

  /** Starts an input, replacing the current one. */
  function act(directions: number[]): void {
    Tavrin.audio.unlock();
    stop();
    queue = directions;
    pending = engine.snap(puzzle().st);
    takeNextStep(performance.now());
    animate();
  }

  /** An arrow key pressed during a step is queued as part of its input, so a held key walks evenly. */
  function steer(direction: number): void {
    if (!slide) act([direction]);
    else if (queue.length === 0) queue.push(direction);
  }

  return { act, steer, stop, slideFrom, slide: () => slide };
}
