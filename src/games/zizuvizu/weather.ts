import { type Pen, TURN } from "../../game-kit/boards/shapes";
import { wrap } from "../../game-kit/rules/wrap";
import { HORIZON, VIEW } from "./camera";
import type { Palette } from "./colors";

/** Rain or snow. It follows the ride's steps alone: in a ride that is held it hangs still. */
export function drawWeather(pen: Pen, P: Palette, tick: number): void {
  if (P.scene === "rainy") drawRain(pen, P, tick);
  if (P.scene === "snowy") drawSnow(pen, P, tick);
}

function drawRain(pen: Pen, P: Palette, n: number): void {
  pen.strokeStyle = P.drop;
  pen.lineWidth = 1.2;
  pen.beginPath();
  for (let i = 0; i < 70; i++) {
    const x = ((89 * i + 3 * n) % 400) - 20;
    const y = (137 * i + 17 * n) % VIEW.height;
    pen.moveTo(x, y);
    pen.lineTo(x - 4, y + 14);
  }
  pen.stroke();
}

function drawSnow(pen: Pen, P: Palette, n: number): void {
  pen.fillStyle = P.drop;
  pen.beginPath();
  for (let i = 0; i < 60; i++) {
    const drift = 61 * i + n * (0.4 + 0.15 * (i % 4)) + 12 * Math.sin(n / 40 + i);
    const x = wrap(drift, VIEW.width);
    const y = (97 * i + n * (1 + 0.6 * (i % 3))) % VIEW.height;
    const radius = 1 + 0.7 * (i % 3);
    pen.moveTo(x + radius, y);
    pen.arc(x, y, radius, 0, TURN);
  }
  pen.fill();
}

/** Streaks on both sides while nitro burns. */
export function drawRush(pen: Pen, P: Palette, tick: number): void {
  pen.strokeStyle = "#FFFFFF";
  pen.lineWidth = 2;
  pen.globalAlpha = P.isDark ? 0.35 : 0.7;
  pen.beginPath();
  for (let i = 0; i < 10; i++) {
    const side = i % 2 ? 1 : -1;
    const y = 192 + ((47 * i + 9 * tick) % 348);
    const x = VIEW.width / 2 + side * (70 + ((13 * i) % 60) + 0.5 * (y - HORIZON));
    pen.moveTo(x, y);
    pen.lineTo(x + 22 * side, y + 26);
  }
  pen.stroke();
  pen.globalAlpha = 1;
}
