/*
 * Draws the tank, coins, flag distance, pedals and speed dial over the road. Places and sizes come
 * from a `HudLayout`, whose `u` scales text and lines, while values come from the run and the
 * `Readings`. `drawHud` calls the other functions in turn and nothing is kept between frames.
 * Several helpers depend on the font last set on the pen, so the order of measuring and writing
 * matters.
 */
import { Tavrin } from "../../core/tavrin";
import { beginLine, fillOval, fillRounded, type Pen, through } from "../../game-kit/boards/shapes";
import { pageFont } from "../../game-kit/boards/writing";
import { type Box, dialFrac, type HudLayout, type SpeedUnit, speedOf } from "./dials";
import { FUEL_LOW, type Run } from "./drive";
import type { Palette } from "./palette";
import { drawCan, drawCoin } from "./road-art";

/** What the dials show besides the run. */
export interface Readings {
  speed: number; // m/s
  unit: SpeedUnit;
  unitName: string;
  pedal: number; // 1 for the gas, -1 for the brake
  flag: string; // text with the flag's distance; "" without a flag
  isFlagLow: boolean; // whether to show it at the bottom, as the badges cover the top
}

/** Where the dial's scale begins. It covers three quarters of a turn, clockwise. */
const SCALE_FROM = 0.75 * Math.PI;
/**
 * Canvas angles grow clockwise from the right, so the scale starts at the lower left and ends at
 * the lower right. A share of 0.5 gives 0.75π + 0.75π = 1.5π, which points straight up.
 */
const SCALE_ARC = 1.5 * Math.PI;

/** Draws the dials and pedals on top of the road, in pixels. */
export function drawHud(
  pen: Pen,
  colors: Palette,
  layout: HudLayout,
  S: Run,
  readings: Readings,
): void {
  const { u, tank, brake, gas, dial } = layout;
  const middle = tank.y + tank.h / 2;
  // The coin count ends flush with the right edge of the gas pedal.
  const right = gas.x + gas.w;
  drawTank(pen, colors, layout, S);
  drawCoins(pen, colors, Tavrin.num(S.coins), right, middle, u);
  if (readings.flag && !S.won) {
    const x = (tank.x + right) / 2;
    const low = brake.y + brake.h - 7 * u;
    // The plate goes first, or it would cover the text.
    if (readings.isFlagLow) drawPlate(pen, colors, readings.flag, x, low, u);
    write(pen, colors.text, readings.flag, x, readings.isFlagLow ? low : middle, 13 * u);
  }
  drawPedal(pen, colors.pedal, brake, readings.pedal === -1, false);
  drawPedal(pen, colors.pedal, gas, readings.pedal === 1, true);
  if (readings.unit !== "off") drawDial(pen, colors, dial, u, readings);
}

function write(
  pen: Pen,
  color: string,
  text: string,
  x: number,
  y: number,
  size: number,
  align: CanvasTextAlign = "center",
): void {
  pen.font = pageFont(Math.round(size), 700);
  pen.direction = Tavrin.isRtl() ? "rtl" : "ltr";
  pen.textAlign = align;
  pen.textBaseline = "middle";
  pen.fillStyle = color;
  pen.fillText(text, x, y);
}

/** Draws a background for text over the earth, which is as dark as the text. */
function drawPlate(pen: Pen, colors: Palette, text: string, x: number, y: number, u: number): void {
  // Must match the size and weight that `write` uses for the flag, or the plate would not fit its
  // text.
  pen.font = pageFont(Math.round(13 * u), 700);
  const width = pen.measureText(text).width + 20 * u;
  pen.globalAlpha = 0.88;
  fillRounded(pen, colors.gauge, x - width / 2, y - 11 * u, width, 22 * u, 11 * u);
  pen.globalAlpha = 1;
}

function drawTank(pen: Pen, colors: Palette, { u, tank }: HudLayout, { fuel, t }: Run): void {
  drawCan(pen, colors, tank.x + 10 * u, tank.y + 6 * u, 26 * u, -1);
  const x = tank.x + 26 * u;
  const width = tank.w - 26 * u;
  fillRounded(pen, colors.gauge, x, tank.y, width, tank.h, tank.h / 2);
  const isLow = fuel < FUEL_LOW;
  // When fuel is low the bar blinks with the run's time: hidden from 0 to 1/3 s, shown to 2/3 s,
  // and so on. With reduced motion it stays visible.
  const isOff = isLow && Math.floor(3 * t) % 2 === 0 && !Tavrin.ui.reduceMotion();
  if (fuel === 0 || isOff) return;
  const color = isLow ? "#D8382C" : fuel < 0.45 ? "#E8A21A" : "#3E9C3A";
  // The bar is never shorter than it is high, so its rounded ends keep their shape. A nearly empty
  // tank therefore looks a little fuller than it is.
  fillRounded(pen, color, x, tank.y, Math.max(tank.h, width * fuel), tank.h, tank.h / 2);
}

function drawCoins(
  pen: Pen,
  colors: Palette,
  count: string,
  right: number,
  y: number,
  u: number,
): void {
  write(pen, colors.text, count, right, y, 14 * u, "right");
  // `write` has just set the font, so this measures the count at its drawn size, and the coin
  // moves left as the number grows.
  drawCoin(pen, colors, right - 10 * u - pen.measureText(count).width, y, 30 * u);
}

/** Draws a pedal with ridges like a car's. */
function drawPedal(
  pen: Pen,
  color: string,
  { x, y, w, h }: Box,
  isHeld: boolean,
  isGas: boolean,
): void {
  // `color` is an unfinished rgba text, such as "rgba(255,255,255,", which the opacity and bracket
  // complete.
  fillRounded(pen, `${color}${isHeld ? 0.55 : 0.22})`, x, y, w, h, 10);
  beginLine(pen, `${color}${isHeld ? 0.9 : 0.5})`, 2.5);
  for (const share of [0.25, 0.5, 0.75]) {
    if (isGas) through(pen, x + share * w, y + 0.22 * h, x + share * w, y + 0.78 * h);
    else through(pen, x + 0.22 * w, y + share * h, x + 0.78 * w, y + share * h);
  }
  pen.stroke();
}

function drawDial(
  pen: Pen,
  colors: Palette,
  dial: Box,
  u: number,
  { speed, unit, unitName }: Readings,
): void {
  const R = dial.w / 2;
  const x = dial.x + R;
  const y = dial.y + R;
  // `speedOf` may have no value for a unit; the dial then shows 0.
  const shown = speedOf(speed, unit) ?? 0;
  const needle = SCALE_FROM + SCALE_ARC * dialFrac(shown, unit);
  pen.globalAlpha = 0.88;
  fillOval(pen, colors.gauge, x, y, R);
  pen.globalAlpha = 1;
  const arc = (color: string, to: number) => {
    beginLine(pen, color, 4 * u);
    pen.arc(x, y, R - 6 * u, SCALE_FROM, to);
    pen.stroke();
  };
  arc(`${colors.pedal}0.2)`, SCALE_FROM + SCALE_ARC);
  // At a standstill the coloured arc would have no length, so it is left out.
  if (needle > SCALE_FROM + 0.01) arc(colors.body, needle);

  const cos = Math.cos(needle);
  const sin = Math.sin(needle);
  const inner = 0.5 * R;
  const outer = R - 3 * u;
  beginLine(pen, colors.text, 2.5 * u);
  through(pen, x + inner * cos, y + inner * sin, x + outer * cos, y + outer * sin);
  pen.stroke();

  write(pen, colors.text, Tavrin.num(shown), x, y - 0.02 * R, 15 * u);
  pen.font = pageFont(Math.round(8 * u), 700);
  // The name is measured at its full size and shrunk if it is wider than 1.15 R. A name twice that
  // wide gets half the size; a short one is not enlarged.
  const fits = Math.min(1, (1.15 * R) / pen.measureText(unitName).width);
  write(pen, colors.text, unitName, x, y + 0.7 * R, 8 * u * fits);
}
