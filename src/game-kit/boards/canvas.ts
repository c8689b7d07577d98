import { Tavrin } from "../../core/tavrin";
import type { Spot } from "../../core/ui/seen-things";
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

/** A board's size in units of its own, in which everything is drawn and touched. */
export interface Shape extends Size {
  /** Quarter turns clockwise with which it lies on the screen, 0 to 3. */
  turns?: number;
}

interface CanvasLook {
  /** Begins the names of its classes: `ah` makes `ah-canvas` in `ah-box`. */
  prefix: string;
  /** What it shows, for a screen reader. */
  label: string;
  /** The most device pixels for one of the page's. Finer than 2 costs, and seldom shows. */
  ratio?: number;
  /** Drawing it takes long: the page shows first, and the board right behind it. */
  isSlow?: boolean;
  /** Pictures are scaled without smoothing. */
  isPixelated?: boolean;
  /** Draws the board: its size changed, or its letters have arrived. */
  redraw(): void;
  /**
   * A tap is a move, or part of one, and the second half of a double tap does nothing. It counts as the
   * finger lifts, since the swipe back to the menu may begin on the board.
   */
  onTap?(point: Point): void;
}

/** A board has one shape, or chooses it by the room that its box offers, in the page's pixels. */
export type CanvasOptions = CanvasLook & (Size | { shape(room: Size): Shape });

/** Draws a part of the board that looks the same in every frame, with its middle at x, y. */
export type Stamp = (x: number, y: number) => void;

/**
 * A board that is drawn: sharp on every screen, and as large as its box allows. Its style is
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
  // its size in the page's pixels; 0 until the box has its place
  let wide = 0;
  let high = 0;
  // device pixels for a unit, along the board's own axes
  let scaleX = 1;
  let scaleY = 1;
  let edition = 0; // of the stamps: another one when they have to be painted anew
  let isResized = false; // whether the drawing under way is the first in its size

  /** Before the page is laid out the canvas has no size: nothing is to be drawn. */
  const isFitted = () => high > 0;
  const turns = () => shape.turns ?? 0;
  const isOnItsSide = () => turns() % 2 === 1;

  /** Fits the canvas into its box, and draws at once: it must not be seen empty. */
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
    // on a small board it must not cut what is drawn there
    canvas.style.setProperty("--corner", `${Math.min(24, wide / 15, high / 15)}px`);
    if (isFirst && isSlow) requestAnimationFrame(redraw);
    else redraw();
  }

  /** Every drawing begins with it: gives the pen, which draws in the board's units. */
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

  /** Where a pointer stands on the board; it may be beside it. One that shakes is met where it rests. */
  function pointAt({ clientX, clientY }: Spot): Point {
    const seen = canvas.getBoundingClientRect();
    const { m41: shift } = new DOMMatrix(getComputedStyle(canvas).transform);
    let x = (clientX - seen.left + shift) / (seen.width || 1);
    let y = (clientY - seen.top) / (seen.height || 1);
    for (let turn = 0; turn < turns(); turn++) [x, y] = [y, 1 - x];
    return { x: x * shape.width, y: y * shape.height };
  }

  /**
   * Keeps a drawing of `w` by `h` that takes too long to repeat in every frame, such as a glow.
   * `paint` draws around the point 0, 0; it runs again when the canvas changes size. The first drawing
   * in a size does without the copy: the player waits for it, and the size may not last.
   */
  function stamp(w: number, h: number, paint: (pen: CanvasRenderingContext2D) => void): Stamp {
    const copy = el("canvas");
    let painted = 0; // edition
    // its size in units, a little more than asked for: a canvas has whole pixels
    let copyWidth = 0;
    let copyHeight = 0;

    function renew(): void {
      painted = edition;
      copy.width = Math.ceil(w * scaleX); // which empties it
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
  followSize(box, fit);
  // a device may have dropped the drawings of a page that was away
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
    /** The angle that turns words and dice back, so that they stand upright on a turned board. */
    upright: () => (-turns() * Math.PI) / 2,
    /** The page's pixels for one unit of the board. */
    scale: () => high / (isOnItsSide() ? shape.width : shape.height),
    /** Asks for the shape again, and draws: another board is played, or it was turned. */
    reshape(): void {
      if (isFitted()) fit();
    },
  };
}

/**
 * A canvas that fills the room which its row or column leaves, whatever the shape of that room. Its
 * units are the page's pixels, `least` or more each way, unless `shape` gives others.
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

/** Gives a canvas its size in pixels, which empties it; false when it has that size already. */
function resize(canvas: HTMLCanvasElement, width: number, height: number): boolean {
  if (canvas.width === width && canvas.height === height) return false;
  canvas.width = width;
  canvas.height = height;
  return true;
}
