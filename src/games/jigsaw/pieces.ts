import { penOf } from "../../game-kit/boards/canvas";
import type { Command, Cut } from "./cut";
import type { JigsawEngine } from "./engine";
import type { PictureSet } from "./pictures";
import type { Layout } from "./sizes";

/** A light line on a dark one, so that a piece's edge is visible on any part of any picture. */
const RIMS = [
  ["rgba(0,0,0,.45)", 1.6],
  ["rgba(255,255,255,.35)", 0.7],
] as const;

/** A canvas of `w` by `h` px that is sharp on this screen, and a pen that draws on it in px. */
function surface(w: number, h: number, round = Math.round) {
  const ratio = Math.min(devicePixelRatio || 1, 2);
  const canvas = document.createElement("canvas");
  canvas.width = round(w * ratio);
  canvas.height = round(h * ratio);
  // not `w` and `h`: scaling a canvas by a fraction of a pixel would blur it
  canvas.style.width = `${canvas.width / ratio}px`;
  canvas.style.height = `${canvas.height / ratio}px`;
  const pen = penOf(canvas);
  pen.scale(ratio, ratio);
  return { canvas, pen, ratio };
}

/** A canvas of `w` by `h` px with a whole picture on it. */
export function painted(pictures: PictureSet, id: string, w: number, h: number) {
  const { canvas, pen, ratio } = surface(w, h);
  pictures.draw(id, pen, canvas.width / ratio, canvas.height / ratio);
  return { canvas, ratio };
}

/** An outline as an SVG path. */
export const pathText = (commands: Command[]): string => `${commands.flat().join(" ")}Z`;

/** Cuts the pieces of one layout from its picture, which is painted once. */
export function makeCutter(
  engine: JigsawEngine,
  picture: ReturnType<typeof painted>,
  cut: Cut,
  layout: Layout,
) {
  const { w, h, cols, rows, cw, ch, m } = layout;
  const outlineOf = (piece: number) =>
    new Path2D(pathText(engine.outline(engine.edges(cut, piece), cw, ch)));
  const cornerOf = (piece: number) => [(piece % cols) * cw, Math.floor(piece / cols) * ch];

  /** Draws the part of the picture around a cell. The cell's corner is the pen's origin. */
  function drawWindow(pen: CanvasRenderingContext2D, [x, y]: number[]): void {
    const { canvas, ratio } = picture;
    // some web views paint nothing at all if the part extends beyond the picture
    const [left, top] = [x - m, y - m].map((at) => Math.max(0, at * ratio));
    const wide = Math.min(canvas.width, (x + cw + m) * ratio) - left;
    const high = Math.min(canvas.height, (y + ch + m) * ratio) - top;
    if (wide <= 0 || high <= 0) return;
    pen.drawImage(
      canvas,
      left,
      top,
      wide,
      high,
      left / ratio - x,
      top / ratio - y,
      wide / ratio,
      high / ratio,
    );
  }

  /** A piece at the scale `k`, with the margin around its body. */
  function pieceCanvas(piece: number, k: number): HTMLCanvasElement {
    const { canvas, pen } = surface((cw + 2 * m) * k, (ch + 2 * m) * k, Math.ceil);
    const outline = outlineOf(piece);
    pen.scale(k, k);
    pen.translate(m, m);
    pen.save();
    pen.clip(outline);
    pen.imageSmoothingQuality = k < 1 ? "high" : "low";
    drawWindow(pen, cornerOf(piece));
    pen.restore();
    pen.lineJoin = "round";
    for (const [color, width] of RIMS) {
      pen.strokeStyle = color;
      pen.lineWidth = width / k;
      pen.stroke(outline);
    }
    return canvas;
  }

  /** A full-size piece, positioned at its place in the frame. */
  function placedCanvas(piece: number): HTMLCanvasElement {
    const canvas = pieceCanvas(piece, 1);
    const [x, y] = cornerOf(piece);
    canvas.style.left = `${x - m}px`;
    canvas.style.top = `${y - m}px`;
    return canvas;
  }

  /** The dashed outlines of all pieces. */
  function gridCanvas(color: string): HTMLCanvasElement {
    const { canvas, pen } = surface(w, h);
    pen.strokeStyle = color;
    pen.globalAlpha = 0.3;
    pen.setLineDash([4, 4]);
    for (let piece = 0; piece < cols * rows; piece++) {
      const [x, y] = cornerOf(piece);
      pen.save();
      pen.translate(x, y);
      pen.stroke(outlineOf(piece));
      pen.restore();
    }
    return canvas;
  }

  return { layout, cornerOf, pieceCanvas, placedCanvas, gridCanvas };
}

export type Cutter = ReturnType<typeof makeCutter>;
