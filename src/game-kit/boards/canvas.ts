import { Tavrin } from "../../core/tavrin";
import { followSize } from "./follow-size";
import { followColors } from "./page-colors";

export interface Point {
  x: number;
  y: number;
}

export interface CanvasOptions {
  /** Begins the names of its classes: `ah` makes `ah-canvas` in `ah-box`. */
  prefix: string;
  /** What it shows, for a screen reader. */
  label: string;
  /** The board's size in units of its own, in which everything is drawn and touched. */
  width: number;
  height: number;
  /** Draws the board: its size changed, or its letters have arrived. */
  redraw(): void;
}

/** Draws a part of the board that looks the same in every frame, with its middle at x, y. */
export type Stamp = (x: number, y: number) => void;

/**
 * A board that is drawn: sharp on every screen, and as large as its box allows. Its style is
 * `canvas.css`.
 */
export function makeCanvas({ prefix, label, width, height, redraw }: CanvasOptions) {
  const { el } = Tavrin;
  const look = `tv-canvas ${prefix}-canvas`;
  const canvas = el("canvas", { class: look, role: "img", "aria-label": label, dir: "ltr" });
  const box = el("div", { class: `tv-canvasbox ${prefix}-box` }, canvas);
  const pen = penOf(canvas);
  let high = 0; // in the page's pixels; 0 until the box has its place
  let edition = 0; // of the stamps: another one when they have to be painted anew
  let isResized = false; // whether the drawing under way is the first in its size

  /** Before the page is laid out the canvas has no size: nothing is to be drawn. */
  const isFitted = () => high > 0;
  const wide = () => Math.round((high * width) / height);

  /** Fits the canvas into its box, and draws at once: it must not be seen empty. */
  function fit(): void {
    const room = Math.min(box.clientHeight, (box.clientWidth * height) / width);
    high = Math.max(120, Math.floor(room));
    canvas.style.width = `${wide()}px`;
    canvas.style.height = `${high}px`;
    redraw();
  }

  /** Every drawing begins with it: gives the pen, which draws in the board's units. */
  function begin(): CanvasRenderingContext2D {
    const ratio = Math.min(devicePixelRatio || 1, 2); // finer than this costs and does not show
    isResized = resize(canvas, Math.round(wide() * ratio), Math.round(high * ratio));
    if (isResized) edition++;
    pen.setTransform(canvas.width / width, 0, 0, canvas.height / height, 0, 0);
    return pen;
  }

  /** Where a pointer stands on the board; it may be beside it. */
  function pointAt(event: PointerEvent): Point {
    const seen = canvas.getBoundingClientRect();
    return {
      x: ((event.clientX - seen.left) / (seen.width || 1)) * width,
      y: ((event.clientY - seen.top) / (seen.height || 1)) * height,
    };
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
      const scaleX = canvas.width / width;
      const scaleY = canvas.height / height;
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

  followSize(box, fit);
  // a device may have dropped the drawings of a page that was away
  document.addEventListener("visibilitychange", repaint);
  followColors(repaint);

  return { box, width, height, isFitted, begin, pointAt, stamp };
}

export type BoardCanvas = ReturnType<typeof makeCanvas>;

function penOf(canvas: HTMLCanvasElement): CanvasRenderingContext2D {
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
