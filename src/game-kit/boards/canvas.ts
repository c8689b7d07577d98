import { Tavrin } from "../../core/tavrin";
import type { Spot } from "../../core/ui/seen-things";
import { keepMoves } from "../input/pointers";
import { followSize } from "./follow-size";
import { followColors } from "./page-colors";

export interface Point {
  x: number;
  y: number;
}

export interface Size {
  width: number;
  height: number;
}

/** A board's size in its own units, which drawings and touches use, too. */
export interface Shape extends Size {
  /** How far the board is turned on the screen: 0 to 3 quarter turns clockwise. */
  turns?: number;
}

interface CanvasLook {
  /** The prefix of its class names: `ah` gives `ah-canvas` in `ah-box`. */
  prefix: string;
  /** What it shows, for a screen reader. */
  label: string;
  /** The most device pixels per CSS pixel; 2 by default, since more costs time and rarely shows. */
  ratio?: number;
  /** Drawing it takes long: the page is shown first, and the board right after it. */
  isSlow?: boolean;
  /** Pictures are scaled without smoothing. */
  isPixelated?: boolean;
  /** Draws the board. Called whenever its size, its fonts or its colours have changed. */
  redraw(): void;
  /**
   * Called for a tap that makes a move, or part of one; the second tap of a double tap is ignored.
   * A tap counts when the finger lifts, since the swipe back to the menu may start on the board.
   */
  onTap?(point: Point): void;
}

/** A board has a fixed shape, or picks one that suits the room in its box, given in CSS pixels. */
export type CanvasOptions = CanvasLook & (Size | { shape(room: Size): Shape });

/** Draws a part of the board that looks the same in every frame, centred on x, y. */
export type Stamp = (x: number, y: number) => void;

/**
 * A board drawn on a canvas: sharp on every screen, and as large as its box allows. Its style is
 * `canvas.css`.
 */
export function makeCanvas(options: CanvasOptions) {
  const { prefix, label, ratio: finest = 2, isSlow, isPixelated, redraw, onTap } = options;
  const { el } = Tavrin;
  const look = `tv-canvas ${prefix}-canvas`;
  const canvas = el("canvas", {
    class: look,
    role: "img",
    "aria-label": label,
    dir: "ltr",
  });
  const box = el("div", { class: `tv-canvasbox ${prefix}-box` }, canvas);
  const pen = penOf(canvas);
  let shape: Shape = "shape" in options ? { width: 1, height: 1 } : options;
  // size of the canvas in CSS pixels; 0 until the page is laid out
  let wide = 0;
  let high = 0;
  // device pixels per unit, along the board's own axes
  let scaleX = 1;
  let scaleY = 1;
  let edition = 0; // a new number tells the stamps to paint themselves again
  let isResized = false; // this drawing is the first one at its size

  /** False until the page is laid out. The canvas has no size yet, so there is nothing to draw. */
  const isFitted = () => high > 0;
  const turns = () => shape.turns ?? 0;
  const isOnItsSide = () => turns() % 2 === 1;

  /** Fits the canvas into its box, and draws at once so that it never shows empty. */
  function fit(): void {
    const isFirst = !isFitted();
    const room = { width: box.clientWidth, height: box.clientHeight };
    if ("shape" in options) {
      shape = options.shape(room);
      edition++;
    }
    const across = isOnItsSide() ? shape.height : shape.width;
    const down = isOnItsSide() ? shape.width : shape.height;
    high = Math.max(120, Math.floor(Math.min(room.height, (room.width * down) / across)));
    wide = Math.round((high * across) / down);
    canvas.style.width = `${wide}px`;
    canvas.style.height = `${high}px`;
    // the corners of a small board are less round, so that they don't cut off what is drawn there
    canvas.style.setProperty("--corner", `${Math.min(24, wide / 15, high / 15)}px`);
    if (isFirst && isSlow) requestAnimationFrame(redraw);
    else redraw();
  }

  /** Starts a drawing. Returns the pen, which draws in the board's units. */
  function begin(): CanvasRenderingContext2D {
    const ratio = Math.min(devicePixelRatio || 1, finest);
    isResized = resize(canvas, Math.round(wide * ratio), Math.round(high * ratio));
    if (isResized) edition++;
    const { width, height } = canvas;
    scaleX = (isOnItsSide() ? height : width) / shape.width;
    scaleY = (isOnItsSide() ? width : height) / shape.height;
    if (turns() === 0) pen.setTransform(scaleX, 0, 0, scaleY, 0, 0);
    else if (turns() === 1) pen.setTransform(0, scaleX, -scaleY, 0, width, 0);
    else if (turns() === 2) pen.setTransform(-scaleX, 0, 0, -scaleY, width, height);
    else pen.setTransform(0, -scaleX, scaleY, 0, 0, height);
    if (isPixelated) pen.imageSmoothingEnabled = false;
    return pen;
  }

  /**
   * A pointer's position on the board, or beyond its edges. While the board shakes, the position is
   * relative to where it rests.
   */
  function pointAt({ clientX, clientY }: Spot): Point {
    const seen = canvas.getBoundingClientRect();
    const { m41: shift } = new DOMMatrix(getComputedStyle(canvas).transform);
    let x = (clientX - seen.left + shift) / (seen.width || 1);
    let y = (clientY - seen.top) / (seen.height || 1);
    for (let turn = 0; turn < turns(); turn++) [x, y] = [y, 1 - x];
    return { x: x * shape.width, y: y * shape.height };
  }

  /**
   * Caches a drawing of `w` by `h` that takes too long to repeat in every frame, such as a glow.
   * `paint` draws around the point 0, 0; it runs again when the canvas changes size. The first
   * drawing at a new size doesn't use the cache: the player is waiting for it, and the size may
   * change again at once.
   */
  function stamp(w: number, h: number, paint: (pen: CanvasRenderingContext2D) => void): Stamp {
    const copy = el("canvas");
    let painted = 0; // the edition it was painted for
    // its size in units, slightly more than asked for: a canvas has whole pixels
    let copyWidth = 0;
    let copyHeight = 0;

    function renew(): void {
      painted = edition;
      copy.width = Math.ceil(w * scaleX); // this also clears it
      copy.height = Math.ceil(h * scaleY);
      copyWidth = copy.width / scaleX;
      copyHeight = copy.height / scaleY;
      const copyPen = penOf(copy);
      copyPen.setTransform(scaleX, 0, 0, scaleY, (w / 2) * scaleX, (h / 2) * scaleY);
      paint(copyPen);
    }

    return (x, y) => {
      if (isResized) {
        pen.save();
        pen.translate(x, y);
        paint(pen);
        pen.restore();
        return;
      }
      if (painted !== edition) renew();
      pen.drawImage(copy, x - w / 2, y - h / 2, copyWidth, copyHeight);
    };
  }

  function repaint(): void {
    edition++;
    if (isFitted()) redraw();
  }

  if (onTap) {
    canvas.toggleAttribute("data-once", true);
    canvas.addEventListener("click", (event) => onTap(pointAt(event)));
  }
  keepMoves(canvas, () => true);
  followSize(box, fit);
  // a device may drop the drawings of a hidden page
  document.addEventListener("visibilitychange", repaint);
  followColors(repaint);

  return {
    box,
    canvas,
    get width() {
      return shape.width;
    },
    get height() {
      return shape.height;
    },
    isFitted,
    begin,
    pointAt,
    stamp,
    turns,
    /** The angle by which to rotate words and dice so that they are upright on a turned board. */
    upright: () => (-turns() * Math.PI) / 2,
    /** CSS pixels per unit of the board. */
    scale: () => high / (isOnItsSide() ? shape.width : shape.height),
    /** Asks for the shape again, and redraws. Call it when the board was replaced or turned. */
    reshape(): void {
      if (isFitted()) fit();
    },
  };
}

/**
 * A canvas that fills all the space left in its row or column, whatever its proportions. Its units
 * are CSS pixels, at least `least` each way, unless `shape` returns others.
 */
export function makeSurface(options: CanvasLook & { least?: number; shape?(room: Size): Shape }) {
  const { least = 120 } = options;
  const inPixels = ({ width, height }: Size) => ({
    width: Math.max(least, width),
    height: Math.max(least, height),
  });
  const board = makeCanvas({ ...options, shape: options.shape ?? inPixels });
  board.box.classList.add("tv-canvasbox--fill");
  return board;
}

export type BoardCanvas = ReturnType<typeof makeCanvas>;

export function penOf(canvas: HTMLCanvasElement): CanvasRenderingContext2D {
  const pen = canvas.getContext("2d");
  if (!pen) throw new Error("no drawing surface");
  return pen;
}

/** Sets a canvas's size in pixels, which clears it. Returns false if it already has that size. */
function resize(canvas: HTMLCanvasElement, width: number, height: number): boolean {
  if (canvas.width === width && canvas.height === height) return false;
  canvas.width = width;
  canvas.height = height;
  return true;
}
