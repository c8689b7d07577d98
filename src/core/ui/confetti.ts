/*
 * Draws a short burst of paper strips on a canvas of its own. Each strip gets a random place,
 * speed and colour once, and every animation frame then moves and redraws them all. The strips
 * fade near the end, and the last frame removes the canvas.
 */
import { clamp } from "../random";
import { openSurface } from "./surface";

export interface ConfettiOptions {
  colors?: string[];
  count?: number;
}

/** A paper strip. Lengths in canvas pixels, speeds per frame. */
interface Piece {
  x: number;
  y: number;
  vx: number;
  vy: number;
  width: number;
  height: number;
  angle: number;
  spin: number;
  color: string;
}

const COLORS = ["#E07A5F", "#6A8CBF", "#E4A853", "#7BAE7F", "#A57BD1", "#D9A441"];
const FADE_AT_MS = 1500;
const FADE_MS = 900;
const END_MS = 2500;

/** Throws paper strips up from the middle of the window. */
export function throwConfetti({ colors = COLORS, count }: ConfettiOptions): void {
  const surface = openSurface("tv-confetti");
  if (!surface) return;
  const { canvas, pen, ratio } = surface;
  const { width, height } = canvas;
  const random = Math.random;
  const pieces = Array.from(
    { length: count || 110 },
    (): Piece => ({
      x: width * (0.2 + 0.6 * random()),
      y: height * (0.28 + 0.12 * random()),
      vx: (random() - 0.5) * 9 * ratio,
      vy: (-7 - 9 * random()) * ratio,
      width: (5 + 7 * random()) * ratio,
      height: (8 + 10 * random()) * ratio,
      angle: Math.PI * random(),
      spin: (random() - 0.5) * 0.34,
      color: colors[Math.floor(random() * colors.length)],
    }),
  );

  const start = performance.now();
  function frame(now: number): void {
    const age = now - start;
    // `draw` leaves the last strip's rotation set, which would make `clearRect` clear a tilted
    // area.
    pen.setTransform(1, 0, 0, 1, 0, 0);
    pen.clearRect(0, 0, width, height);
    // Fully opaque until 1500 ms, half at 1950 and invisible from 2400, shortly before the loop
    // ends.
    pen.globalAlpha = clamp(1 - (age - FADE_AT_MS) / FADE_MS, 0, 1);
    for (const piece of pieces) {
      fall(piece, ratio);
      draw(piece, pen);
    }
    if (age < END_MS) requestAnimationFrame(frame);
    else canvas.remove();
  }
  frame(start);
}

function fall(piece: Piece, ratio: number): void {
  // Gravity: at ratio 1, a strip starting at -7 rises for 16 frames, then falls.
  piece.vy += 0.42 * ratio;
  piece.vx *= 0.995;
  piece.x += piece.vx;
  piece.y += piece.vy;
  piece.angle += piece.spin;
}

function draw(piece: Piece, pen: CanvasRenderingContext2D): void {
  const cos = Math.cos(piece.angle);
  const sin = Math.sin(piece.angle);
  // Moves the origin to the strip's centre, so it spins around its middle.
  pen.setTransform(cos, sin, -sin, cos, piece.x, piece.y);
  pen.fillStyle = piece.color;
  pen.fillRect(-piece.width / 2, -piece.height / 2, piece.width, piece.height);
}
