/*
 * Connects the game to a canvas: it keeps the latest view and the running effects, and paints both
 * together. Calling show replaces the view and paints at once, while slide and tumble start timed
 * effects that the draw loop paints until none is left. Taps are converted to targets with the
 * same geometry as the drawing. Before the first show, taps and paints do nothing.
 */
import { Tavrin } from "../../core/tavrin";
import { makeCanvas } from "../../game-kit/boards/canvas";
import { colorReader } from "../../game-kit/boards/page-colors";
import { makeDrawLoop } from "../../game-kit/time/timing";
import { about } from "./about";
import { type Effects, fxNow, type StepEffect } from "./effects";
import { geo, shapeIn, targetAt } from "./geometry";
import { type BoardColors, type BoardView, drawBoard } from "./picture";
import type { Target } from "./targets";

/**
 * Runs on every paint, so changed page colours appear with the next one. A property that is empty
 * falls back to a fixed colour.
 */
function readColors(): BoardColors {
  const color = colorReader();
  return {
    surface2: color("--c-surface-2") || "#F7F1E8",
    surface3: color("--c-surface-3") || "#EFE6D9",
    text: color("--c-text") || "#2C2620",
    dim: color("--c-text-dim") || "#7C7063",
    game: color("--game") || about.color,
    gold: color("--c-gold") || "#D9A441",
    good: color("--c-good") || "#5C9A6B",
  };
}

export interface ViewOptions {
  label: string;
  /** How far the board is rotated, in quarter turns clockwise. */
  turns(): number;
  onTap(target: Target | null): void;
}

/** The board on the page. It always shows the game's current state; effects only lead up to it. */
export function makeBoardView({ label, turns, onTap }: ViewOptions) {
  let shown: BoardView | null = null;
  let effects: Effects = {};

  const board = makeCanvas({
    prefix: "bg",
    label,
    onTap: (point) => shown && onTap(targetAt(geo(board.width, board.height), point, shown.turn)),
    ratio: 3,
    // Asks for the turns each time, since a quarter turn changes the shape that fits the room.
    shape: (room) => shapeIn(room, turns()),
    redraw: paint,
  });
  const animate = makeDrawLoop(paint);

  /** Returns whether anything is still moving. */
  function paint(): boolean {
    // Becomes null once no effect is running, which is also what tells the loop to stop.
    const fx = fxNow(effects, performance.now());
    if (shown && board.isFitted()) {
      const { width, height } = board;
      const pen = board.begin();
      pen.clearRect(0, 0, width, height);
      drawBoard(pen, geo(width, height), readColors(), { ...shown, fx, upright: board.upright() });
    }
    return fx !== null;
  }

  function start(running: Effects): void {
    // With reduced motion no effect is stored, so show alone brings the new state onto the board.
    if (Tavrin.ui.reduceMotion()) return;
    effects = running;
    animate();
  }

  return {
    box: board.box,
    reshape: board.reshape,
    show(view: BoardView, status: string): void {
      shown = view;
      board.canvas.setAttribute("aria-label", status || label);
      paint();
    },
    // Keeps a roll that is still running and replaces only the step; tumble, in contrast, drops
    // any earlier step.
    slide: (step: StepEffect) => start({ ...effects, step: { ...step, t0: performance.now() } }),
    tumble: () => start({ roll: { t0: performance.now() } }),
    // Doesn't paint by itself; the effects disappear with the next paint.
    rest(): void {
      effects = {};
    },
  };
}
