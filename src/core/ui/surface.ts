import { el } from "../dom";

export interface Surface {
  canvas: HTMLCanvasElement;
  pen: CanvasRenderingContext2D;
  ratio: number; // canvas pixels per page pixel
}

/** Opens a drawing surface that covers the window. It doesn't adapt when the window is resized. */
export function openSurface(className: string): Surface | null {
  const canvas = el("canvas", { class: className, "aria-hidden": "true" });
  const pen = canvas.getContext("2d");
  if (!pen) return null;
  const ratio = Math.min(devicePixelRatio || 1, 2);
  canvas.width = Math.floor(innerWidth * ratio);
  canvas.height = Math.floor(innerHeight * ratio);
  canvas.style.width = `${innerWidth}px`;
  canvas.style.height = `${innerHeight}px`;
  document.body.append(canvas);
  return { canvas, pen, ratio };
}
