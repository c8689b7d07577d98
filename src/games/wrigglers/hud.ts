/*
 * Draws what lies over the arena, in pixels of the board and not in arena units, so the camera's
 * transform must be undone before. The texts, the steering ring and the veil come from an Overlay
 * that the caller fills for each frame, while the map reads the arena directly. Nothing is kept
 * between frames.
 */
import { Tavrin } from "../../core/tavrin";
import type { Point, Size } from "../../game-kit/boards/canvas";
import { fillOval, type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { writePlain } from "../../game-kit/boards/writing";
import { type Arena, R } from "./arena";
import { addDisc } from "./figures";
import type { Palette } from "./palette";

const RING = 36;

/** The finger that steers: where it touched down, and where it is now. */
export interface Stick {
  from: Point;
  to: Point;
}

/** What is drawn over the arena. */
export interface Overlay {
  length: string;
  best: string | false;
  stick: Stick | null;
  /** The text on the veil over a waiting run. */
  veil: string | false;
}

export function drawHud(
  pen: Pen,
  colors: Palette,
  { width, height }: Size,
  { length, best, stick, veil }: Overlay,
): void {
  // A board 400 wide gets 22. Below 324 the size stays at 18, and above 468 at 26.
  const size = Math.round(Tavrin.clamp(width / 18, 18, 26));
  writePlain(pen, length, 14, 12, { size, weight: 800, fill: colors.text, align: "left" });
  if (best) {
    writePlain(pen, best, 14, 16 + size, {
      size: Math.round(0.6 * size),
      weight: 700,
      fill: colors.dim,
      align: "left",
    });
  }
  if (stick) drawStick(pen, colors, stick);
  // The veil comes last, so that it also dims the length and the steering ring.
  if (!veil) return;
  pen.fillStyle = colors.scrim;
  pen.fillRect(0, 0, width, height);
  writePlain(pen, veil, width / 2, 0.36 * height - size / 2, {
    size,
    weight: 800,
    fill: colors.scrimText,
  });
}

function drawStick(pen: Pen, colors: Palette, { from, to }: Stick): void {
  // Keeps the knob within the ring. A finger 72 away gives 0.5, so the knob sits 36 from the
  // centre; up to 36 away the share is 1 and the knob is right under the finger. The larger of the
  // two also avoids a division by zero when the finger hasn't moved.
  const share = RING / Math.max(RING, Math.hypot(to.x - from.x, to.y - from.y));
  strokeRing(pen, colors.ring, 2, from.x, from.y, RING);
  fillOval(
    pen,
    colors.knob,
    from.x + share * (to.x - from.x),
    from.y + share * (to.y - from.y),
    11,
  );
}

/** Draws a map of the whole arena in the corner, with the bots' heads and the camera's position. */
export function drawMap(
  pen: Pen,
  colors: Palette,
  { width, height }: Size,
  { snakes }: Arena,
  camera: Point,
): void {
  const r = Math.round(Tavrin.clamp(0.1 * Math.min(width, height), 30, 52));
  const x = r + 14;
  const y = height - r - 14;
  // The arena's centre is at 0, 0, so a scaled position only has to be added to the map's centre,
  // and a point on the wall lands on the map's rim.
  const shrink = r / R;
  fillOval(pen, colors.mapFill, x, y, r);
  strokeRing(pen, colors.mapLine, 1.5, x, y, r);
  pen.fillStyle = colors.mapBot;
  pen.beginPath();
  for (const { bot, alive, pts, len } of snakes) {
    if (bot && alive) {
      // Dots grow from a radius of 1.2 to 3.7, which a bot reaches at a length of 300.
      addDisc(pen, x + shrink * pts[0], y + shrink * pts[1], 1.2 + Math.min(2.5, len / 120));
    }
  }
  pen.fill();
  fillOval(pen, colors.player.body, x + shrink * camera.x, y + shrink * camera.y, 3.2);
}
