import { Tavrin } from "../../core/tavrin";
import type { Size } from "../../game-kit/boards/canvas";
import { beginLine, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import type { Controls, Zone } from "./controls";
import { LIM, type Ship } from "./flight";
import { windAt } from "./ground";
import type { Palette } from "./palette";

const EDGE = 8; // px

/** Draws the fuel, speeds and tilt. A figure is green while it is safe for a landing. */
export function drawReadouts(pen: Pen, colors: Palette, { width }: Size, S: Ship): void {
  const size = Tavrin.clamp(width / 28, 12, 15);
  const line = 1.45 * size;
  const bar = 0.7 * size;
  const left = EDGE + 10;
  const top = EDGE + 9;
  const panel = Math.round(5.2 * size);
  fillRounded(pen, colors.hud, EDGE, EDGE, panel, 3 * line + size + 16, 10);

  const share = S.L.fuel > 0 ? S.fuel / S.L.fuel : 0;
  pen.globalAlpha = 0.18;
  fillRounded(pen, colors.zone, left, top, panel - 20, bar, bar / 2);
  pen.globalAlpha = 1;
  if (share > 0) {
    const color = share > 0.25 ? colors.good : colors.bad;
    fillRounded(pen, color, left, top, Math.max(bar, share * (panel - 20)), bar, bar / 2);
  }

  pen.font = pageFont(Math.round(size), 700);
  pen.direction = "ltr";
  pen.textAlign = "left";
  pen.textBaseline = "middle";
  const half = 0.34 * size; // half the size of a sign
  const row = (i: number, text: string, isSafe: boolean, addSign: AddSign, way = 1) => {
    const color = isSafe ? colors.good : colors.bad;
    const y = top + bar + 2 + (i + 0.5) * line;
    beginLine(pen, color, 0.11 * size);
    addSign(pen, left + 1.2 * half, y - 0.08 * size, way * half);
    pen.stroke();
    pen.fillStyle = color;
    pen.fillText(text, left + 1.1 * size, y);
  };
  const speed = (v: number) => Tavrin.decimal(Math.abs(v), 1);
  const degrees = Math.round((Math.abs(S.a) * 180) / Math.PI);
  row(0, speed(S.vy), S.vy >= -LIM.vy, addUpright, S.vy < 0 ? 1 : -1);
  row(1, speed(S.vx), Math.abs(S.vx) <= LIM.vx, addLevel, S.vx < 0 ? -1 : 1);
  row(2, `${Tavrin.num(degrees)}°`, Math.abs(S.a) <= LIM.a, addAngle);
}

/**
 * Adds a sign around x, y to the path. Our fonts lack these signs, and the browser's search for a font
 * that has them would delay the first picture.
 */
type AddSign = (pen: Pen, x: number, y: number, half: number) => void;

/** An arrow that points down, or up if `half` is negative. */
const addUpright: AddSign = (pen, x, y, half) => {
  through(pen, x, y - half, x, y + half);
  through(pen, x - 0.6 * half, y + 0.4 * half, x, y + half, x + 0.6 * half, y + 0.4 * half);
};

/** An arrow that points right, or left if `half` is negative. */
const addLevel: AddSign = (pen, x, y, half) => {
  through(pen, x - half, y, x + half, y);
  through(pen, x + 0.4 * half, y - 0.6 * half, x + half, y, x + 0.4 * half, y + 0.6 * half);
};

const addAngle: AddSign = (pen, x, y, half) =>
  through(pen, x + half, y + half, x - half, y + half, x + 0.6 * half, y - half);

/** Draws an arrow whose length shows the strength of the wind. */
export function drawWind(pen: Pen, colors: Palette, { width }: Size, { L, t }: Ship): void {
  const wind = windAt(L, t);
  if (wind === 0) return;
  const way = Math.sign(wind);
  const length = 18 + (60 * Math.abs(wind)) / 0.5;
  const end = width - 54 + (way * length) / 2;
  fillRounded(pen, colors.hud, width - EDGE - 92, EDGE, 92, 44, 10);
  beginLine(pen, colors.text, 3);
  through(pen, end - way * length, 30, end, 30);
  pen.stroke();
  pen.fillStyle = colors.text;
  pen.beginPath();
  through(pen, end + 6 * way, 30, end - 4 * way, 23, end - 4 * way, 37);
  pen.fill();
}

/** Draws the buttons that show where to press. `scale` is in pixels per metre. */
export function drawZones(
  pen: Pen,
  colors: Palette,
  board: Size,
  scale: number,
  controls: Controls,
): void {
  const high = Tavrin.clamp(6 * scale - 12, 30, 48);
  const top = board.height - EDGE - high;
  for (const { zone, from, to } of controls.zones()) {
    const isHeld = controls.isHeld(zone);
    const x = ((from + to) / 2) * board.width;
    const wide = Math.min((to - from) * board.width - 12, zone === "engine" ? 120 : 64);
    pen.globalAlpha = isHeld ? 0.42 : 0.16;
    fillRounded(pen, colors.zone, x - wide / 2, top, wide, high, 12);
    pen.globalAlpha = isHeld ? 0.95 : 0.7;
    drawMark(pen, zone, x, top + high / 2, 0.22 * high);
  }
  pen.globalAlpha = 1;
}

function drawMark(pen: Pen, zone: Zone, x: number, y: number, size: number): void {
  pen.beginPath();
  if (zone === "engine") {
    pen.moveTo(x, y + 1.2 * size);
    pen.quadraticCurveTo(x - size, y, x, y - 1.3 * size);
    pen.quadraticCurveTo(x + size, y, x, y + 1.2 * size);
  } else {
    const tip = zone === "left" ? -size : size;
    through(pen, x + tip, y, x - 0.7 * tip, y - size, x - 0.7 * tip, y + size);
  }
  pen.fill();
}
