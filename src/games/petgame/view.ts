import { Tavrin } from "../../core/tavrin";
import { makeSurface, type Stamp } from "../../game-kit/boards/canvas";
import { fillOval, type Pen, strokeRing } from "../../game-kit/boards/shapes";
import { drawCritter, GLOW_RADIUS, paintGlow } from "./art";
import type { PetEngine } from "./engine";
import type { Field, Ring } from "./field";
import { bitColor, DARK, GLOWS, LIGHT, type Palette } from "./palette";

const DOTS = 28; // on the floor
const QUARTER = Math.PI / 2;

/** The field on the page. `redraw` is called when its size or colours have changed. */
export function makeFieldView(engine: PetEngine, label: string, redraw: () => void) {
  let floor: Stamp | null = null; // cached for the board's current size
  const board = makeSurface({
    prefix: "pg",
    label,
    redraw() {
      const { width, height } = board;
      floor = board.stamp(width, height, (pen) => paintFloor(pen, palette(), width, height));
      redraw();
    },
  });
  const glows = GLOWS.map((glow) =>
    board.stamp(2 * GLOW_RADIUS, 2 * GLOW_RADIUS, (pen) => paintGlow(pen, glow)),
  );

  function draw(field: Field): void {
    if (!board.isFitted()) return;
    const pen = board.begin();
    const colors = palette();
    const look = { colors, glows, isStill: Tavrin.ui.reduceMotion() };
    floor?.(board.width / 2, board.height / 2);
    drawMarkers(pen, colors, field);
    for (const critter of field.critters) drawCritter(pen, critter, look);
    for (const ring of field.rings) drawRing(pen, colors, ring);
    for (const bit of field.bits) {
      const strength = Tavrin.clamp((1.4 * bit.life) / bit.max, 0, 1);
      pen.globalAlpha = strength;
      fillOval(pen, bitColor(bit), bit.x, bit.y, bit.size * (0.5 + 0.5 * strength));
    }
    pen.globalAlpha = 1;
  }

  /** Draws a faint quarter disc in each corner. While all four are held, an arc grows around each. */
  function drawMarkers(pen: Pen, { marker }: Palette, { W, H, hold }: Field): void {
    const radius = 0.62 * engine.zoneSize(W, H);
    const share = Math.min(1, hold / engine.HOLD_S);
    const corners = [
      [0, 0],
      [W, 0],
      [W, H],
      [0, H],
    ];
    corners.forEach(([x, y], i) => {
      const from = i * QUARTER; // each starts a quarter turn after the one before
      pen.beginPath();
      pen.moveTo(x, y);
      pen.arc(x, y, radius, from, from + QUARTER);
      pen.fillStyle = `rgba(${marker}, ${0.07 + 0.1 * share})`;
      pen.fill();
      strokeArc(pen, `rgba(${marker}, .28)`, 2, x, y, radius, from, 1);
      if (share > 0) strokeArc(pen, `rgba(${marker}, .8)`, 5, x, y, radius, from, share);
    });
  }

  return { board, draw };
}

const palette = (): Palette => (Tavrin.isDark() ? DARK : LIGHT);

/** Paints the floor, centred on the origin. */
function paintFloor(pen: Pen, colors: Palette, width: number, height: number): void {
  pen.translate(-width / 2, -height / 2);
  const floor = pen.createLinearGradient(0, 0, 0, height);
  floor.addColorStop(0, colors.floorTop);
  floor.addColorStop(1, colors.floorEnd);
  pen.fillStyle = floor;
  pen.fillRect(0, 0, width, height);
  for (let i = 0; i < DOTS; i++) {
    // these factors keep the dots apart, in portrait and in landscape
    const x = (((75.49 * i) % 100) / 100) * width;
    const y = (((56.98 * i + 13) % 100) / 100) * height;
    fillOval(pen, colors.dots, x, y, 5 + 3 * (i % 4));
  }
}

function drawRing(pen: Pen, colors: Palette, ring: Ring): void {
  const share = ring.t / ring.life;
  const isLight = ring.kind === "light";
  const strength = (isLight ? 0.8 : 0.5) * (1 - share);
  const color = `rgba(${isLight ? GLOWS[ring.variant] : colors.ring}, ${strength})`;
  strokeRing(pen, color, 4 * (1 - share) + 1, ring.x, ring.y, ring.r * (0.6 + 1.2 * share));
}

/** Draws a `share` of a quarter circle, starting at the angle `from`. */
function strokeArc(
  pen: Pen,
  color: string,
  width: number,
  x: number,
  y: number,
  radius: number,
  from: number,
  share: number,
): void {
  pen.strokeStyle = color;
  pen.lineWidth = width;
  pen.lineCap = "round";
  pen.beginPath();
  pen.arc(x, y, radius, from, from + share * QUARTER);
  pen.stroke();
}
