import { Tavrin } from "../../core/tavrin";
import { makeDrawLoop } from "../../game-kit/time/timing";
import type { Puzzle, Snap, StorekeeperEngine } from "./engine";
import type { Slide } from "./view";

export const STEP_MS = 95;

interface WalkerOptions {
  puzzle(): Puzzle;
  /** Draws the board alone. */
  redraw(): void;
  /** A step was taken; `box` is where it has pushed a crate. */
  onStep(box: number | undefined): void;
}

/** Takes the steps of an input one by one, each after the one before has slid. One input is one undo. */
export function makeWalker(engine: StorekeeperEngine, { puzzle, redraw, onStep }: WalkerOptions) {
  let queue: number[] = [];
  let pending: Snap | null = null; // the input's undo entry, until its first step has moved
  let slide: Slide | null = null;
  let began = 0; // of the slide, ms

  const animate = makeDrawLoop((now) => {
    if (!slide) return false;
    slide.progress = Tavrin.ui.reduceMotion() ? 1 : Tavrin.clamp((now - began) / STEP_MS, 0, 1);
    if (slide.progress === 1) {
      slide = null;
      pump(now);
    }
    redraw();
    return slide !== null;
  });

  function pump(now: number): void {
    const { lv, st } = puzzle();
    const direction = queue.shift();
    if (direction === undefined || engine.won(lv, st)) return;
    const by = engine.off(lv, direction);
    const slot = st.boxes.indexOf(st.player + by);
    const result = engine.step(lv, st, direction);
    if (result === "wall" || result === "blocked") {
      Tavrin.feedback("bad");
      stop();
      return;
    }
    if (pending) engine.remember(puzzle(), pending);
    pending = null;
    slide = { by, slot, progress: 0 };
    began = now;
    onStep(st.boxes[slot]);
  }

  /** The sliding step jumps to its end, and those behind it are dropped. */
  function stop(): void {
    queue = [];
    slide = null;
    redraw();
  }

  /** Begins an input, in place of the one under way. */
  function act(directions: number[]): void {
    Tavrin.audio.unlock();
    stop();
    queue = directions;
    pending = engine.snap(puzzle().st);
    pump(performance.now());
    animate();
  }

  /** An arrow key waits behind a sliding step, as part of its input; a held key so walks evenly. */
  function steer(direction: number): void {
    if (!slide) act([direction]);
    else if (queue.length === 0) queue.push(direction);
  }

  return { act, steer, stop, slide: () => slide };
}
