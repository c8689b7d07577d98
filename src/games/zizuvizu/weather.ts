/*
 * Paints the moving effects of a ride: rain or snow by the scene of the palette, and speed
 * streaks. Each particle's place is computed from its index and the tick, so nothing is kept
 * between frames and the same tick gives the same picture. Each effect gathers its shapes in one
 * path and paints them with a single call.
 */
import { type Pen, TURN } from "../../game-kit/boards/shapes";
import { wrap } from "../../game-kit/rules/wrap";
import { HORIZON, VIEW } from "./camera";
import type { Palette } from "./colors";

/** Draws rain or snow. It only moves with the steps of the ride, so it stops while that is paused. */
export function drawWeather(pen: Pen, colors: Palette, tick: number): void {
  if (colors.scene === "rainy") drawRain(pen, colors, tick);
  if (colors.scene === "snowy") drawSnow(pen, colors, tick);
}

function drawRain(pen: Pen, colors: Palette, tick: number): void {
  pen.strokeStyle = colors.drop;
  pen.lineWidth = 1.2;
  pen.beginPath();
  for (let i = 0; i < 70; i++) {
    // The remainder is 0 to 399, so x runs from -20 to 379.
    const x = ((89 * i + 3 * tick) % 400) - 20;
    const y = (137 * i + 17 * tick) % VIEW.height;
    pen.moveTo(x, y);
    pen.lineTo(x - 4, y + 14);
  }
  pen.stroke();
}

function drawSnow(pen: Pen, colors: Palette, tick: number): void {
  pen.fillStyle = colors.drop;
  pen.beginPath();
  for (let i = 0; i < 60; i++) {
    const drift = 61 * i + tick * (0.4 + 0.15 * (i % 4)) + 12 * Math.sin(tick / 40 + i);
    const x = wrap(drift, VIEW.width);
    const y = (97 * i + tick * (1 + 0.6 * (i % 3))) % VIEW.height;
    // Speed and size both depend on `i % 3`, so bigger flakes fall faster: radius 1 falls 1 a
    // tick, radius 2.4 falls 2.2.
    const radius = 1 + 0.7 * (i % 3);
    // Starts a new subpath where the arc begins; without it a line would join each flake to the
    // one before.
    pen.moveTo(x + radius, y);
    pen.arc(x, y, radius, 0, TURN);
  }
  pen.fill();
}

/** Draws streaks on both sides while nitro is burning. */
export function drawRush(pen: Pen, colors: Palette, tick: number): void {
  pen.strokeStyle = "#FFFFFF";
  pen.lineWidth = 2;
  pen.globalAlpha = colors.isDark ? 0.35 : 0.7;
  pen.beginPath();
  for (let i = 0; i < 10; i++) {
    const side = i % 2 ? 1 : -1;
    const y = 192 + ((47 * i + 9 * tick) % 348);
    // The lower a streak is, the further it lies from the middle. For i = 3 and tick 10, y is 192
    // + 231 = 423 and the distance is 109 + 0.5 * (423 - HORIZON), to the right.
    const x = VIEW.width / 2 + side * (70 + ((13 * i) % 60) + 0.5 * (y - HORIZON));
    pen.moveTo(x, y);
    pen.lineTo(x + 22 * side, y + 26);
  }
  pen.stroke();
  // The pen is shared, so what is drawn next would stay translucent without this.
  pen.globalAlpha = 1;
}
